/*
 * Turns a held finger into a volley. A press sets the hit band moving and has the archers draw;
 * while the finger is down, the monsters inside the band are marked anew in every update. Letting
 * go stops the band and, if the game runs and the hold was long enough, sends an Evt_ArrowShot for
 * each arrow. The row of archers is kept here too, and its length follows sys.playerCount up to
 * MAX_PLAYER_COUNT.
 */
import { Component, clock, Event, type Prefab, type Press, registerComponent, stage } from '../../../engine';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import type { SubGame_archery_HitArea } from './SubGame_archery_HitArea';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import type { SubGame_archery_Monster } from './SubGame_archery_Monster';
import type { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import { SubGame_archery_player } from './SubGame_archery_player';

const MAX_PLAYER_COUNT = 5;
const PLAYER_SPACING = 120;
const PLAYER_Y = 80;
const PLAYER_Z = -50;
/** In ms: a shorter touch is no aim. */
const SHORTEST_HOLD = 100;

/** The archers draw while the player holds a finger down, and shoot when he lets go. */
export class SubGame_archery_input_controller extends Component {
  playerPrefab: Prefab | null = null;
  hitArea: SubGame_archery_HitArea | null = null;
  monsterManager: SubGame_archery_MonsterManager | null = null;

  /** From left to right. */
  private players: SubGame_archery_player[] = [];
  /** When the finger came down; null while nobody aims. */
  private aimedSince: number | null = null;

  override onEnable(): void {
    sys.EventNode.on(SubGame_archery_KillReward.Evt_ArcherCountChanged, this, this.showPlayers);
    stage.on(Event.MOUSE_DOWN, this, this.onPress);
    stage.on(Event.MOUSE_UP, this, this.onRelease);
    stage.on(Event.MOUSE_OUT, this, this.onRelease);
    stage.on(Event.RESIZE, this, this.rearrangePlayers);
  }

  override onDisable(): void {
    sys.EventNode.offOwner(this);
    stage.offOwner(this);
  }

  /** As many as there are now, side by side. */
  showPlayers(): void {
    const count = Math.min(sys.playerCount, MAX_PLAYER_COUNT);
    // splice(count) cuts off and returns those beyond the count: with three archers and a count of
    // 1, the last two go. The others are kept, not made anew, so their animations run on.
    for (const { owner } of this.players.splice(count)) owner.destroy();
    while (this.players.length < count) {
      const node = this.owner.addChild(this.playerPrefab!.create());
      this.registerPlayer(node.getComponent(SubGame_archery_player)!);
    }
    this.rearrangePlayers();
  }

  clearPlayers(): void {
    for (const { owner } of this.players.splice(0)) owner.destroy();
  }

  /** From now on he draws and shoots with the others. */
  registerPlayer(player: SubGame_archery_player): void {
    if (!this.players.includes(player)) this.players.push(player);
  }

  unregisterPlayer(player: SubGame_archery_player): void {
    this.players = this.players.filter(each => each !== player);
  }

  private rearrangePlayers(): void {
    this.players.forEach((player, i) => {
      // The row begins half its length to the left: two archers stand at -120 and 0, five from
      // -300 to 180.
      player.setPosition3D({ x: (i - this.players.length / 2) * PLAYER_SPACING, y: PLAYER_Y, z: PLAYER_Z });
    });
  }

  playAll(animation: string, loop = false): void {
    for (const player of this.players) player.playAnimation(animation, loop);
  }

  private onPress(): void {
    // A second finger must not set aimedSince anew or restart the band.
    if (!sys.isRunning || this.isAiming()) return;
    this.aimedSince = clock.now;
    SubGame_SoundManager.playSound('archery_draw');
    this.hitArea!.show();
    this.hitArea!.startMoving();
    this.playAll('xuli');
  }

  private onRelease({ calledOff }: Press): void {
    if (this.aimedSince === null) return;
    // Reckoned before stopAiming, which sets aimedSince to null. If MOUSE_UP and MOUSE_OUT both
    // come for one touch, the second finds null and shoots nothing.
    const held = clock.now - this.aimedSince;
    this.stopAiming();
    if (sys.isRunning && held > SHORTEST_HOLD && !calledOff) this.shoot();
    else this.playAll('move', true);
  }

  override onUpdate(): void {
    if (this.isAiming()) this.monsterManager!.showAimed(this.aimedAt());
  }

  isAiming(): boolean {
    return this.aimedSince !== null;
  }

  /**
   * shoot reads the band's range after this, so stopping and hiding the band must leave its range
   * as it was.
   */
  stopAiming(): void {
    this.aimedSince = null;
    this.hitArea!.stopMoving();
    this.hitArea!.hide();
    // onUpdate marks nobody from here on, so the last marks have to be taken off now.
    this.monsterManager!.showAimed([]);
  }

  private aimedAt(): SubGame_archery_Monster[] {
    const { min, max } = this.hitArea!.getZRange();
    return this.monsterManager!.getMonstersInZRange(min, max);
  }

  /** Each archer at who stands nearest to him in the band, or at its middle. */
  private shoot(): void {
    const places = this.aimedAt().map(monster => monster.get3DPosition());
    const arrows = SubGame_archery_KillReward.hasMultiArrowEffect() ? 2 : 1;
    for (const player of this.players) {
      const { x, y, z } = player.get3DPosition();
      const start = { x: x + 50, y, z };
      // toSorted leaves places as it is for the next archer. With an archer at x = -60 and
      // monsters at -100, 30 and 200, the distances are 40, 90 and 260, so two arrows go to the
      // first two. A lone monster gets one arrow from him, even with the multi-arrow effect.
      const targets = places.toSorted((a, b) => Math.abs(a.x - x) - Math.abs(b.x - x)).slice(0, arrows);
      if (targets.length === 0) targets.push({ x: start.x, y: 0, z: this.hitArea!.getCurrentCenterZ() });
      targets.forEach((target, i) => {
        sys.EventNode.emit(sys.Evt_ArrowShot, { startPos3D: { ...start, y: y + i * 10 }, target });
      });
      player.shoot();
    }
  }
}

registerComponent('SubGame_archery_input_controller', SubGame_archery_input_controller);

declare global {
  interface SceneComponents {
    SubGame_archery_input_controller: SubGame_archery_input_controller;
  }
}
