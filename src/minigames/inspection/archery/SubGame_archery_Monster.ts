import { Component, Ease, Point, pool, registerComponent, Skeleton, Sprite, Tween, timer } from '../../../engine';
import { played } from '../../played';
import type { SubGame_archery_EffectManager } from './SubGame_archery_EffectManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import { type Place3D, placeAt } from './SubGame_Coordinate3D';
import { FIELD_DEPTH, GAME_TIME, type KillReward, type MonsterId, type MonsterType, monsterConfigs } from './values';

/** It looks larger than what stands beside it. */
const SIZE = 2;
const BAR = 58;
/** How much of its height the health bar stands above its middle. */
const BAR_HEIGHT = 0.6;
/** How far from its middle it can be touched. */
const RADIUS = 60;

/** Who walks towards the archers. The node lives on in the pool, for another of its kind. */
export class SubGame_archery_Monster extends Component {
  skUrl = '';
  /** Of the skeleton. */
  size = 0.25;

  private prefabId: MonsterId = '11001';
  private effects!: SubGame_archery_EffectManager;
  private reward: KillReward | null = null;
  private place: Place3D = { x: 0, y: 0, z: 0 };
  private health = 0;
  private maxHealth = 0;
  private isHit = false;
  private sk!: Skeleton;
  private readonly bar = new Sprite();
  /** Around the feet of who would be shot at now. */
  private readonly ring = new Sprite();

  override onAwake(): void {
    const { owner, ring } = this;
    owner.addChild(ring);
    ring.drawing.circle(0, 0, 40, '#FFF4D866', '#FFFFFF', 6);
    ring.scaleY = 0.4;
    this.sk = owner.addChild(new Skeleton(this.skUrl));
    this.sk.x = ring.x = owner.width / 2;
    this.sk.y = ring.y = owner.height;
    this.bar.pivotX = BAR / 2 + 1;
    this.bar.pivotY = 4;
  }

  /** Begins a life at the far end. */
  initMonster(id: MonsterId, x: number, reward: KillReward | null, effects: SubGame_archery_EffectManager): void {
    this.prefabId = id;
    this.reward = reward;
    this.effects = effects;
    // The later, the tougher.
    const progress = Math.min(sys.currentGameTime / GAME_TIME, 1);
    this.health = this.maxHealth = Math.floor(monsterConfigs[id].health * (1 + 2 * progress));
    this.isHit = false;
    this.ring.visible = false;
    this.owner.alpha = 1;
    this.place = { x, y: 0, z: FIELD_DEPTH };
    this.sk.scaleX = x > 0 ? -this.size : this.size;
    this.sk.scaleY = this.size;
    this.sk.play('run');
    effects.bars.addChild(this.bar);
    this.updateBar();
    this.move();
  }

  /** It moves with the monster. The next life has another: arrows fly on to where their target was. */
  get3DPosition(): Readonly<Place3D> {
    return this.place;
  }

  getMonsterType(): MonsterType {
    return monsterConfigs[this.prefabId].type;
  }

  /** Whether it is there to be touched at this place of the stage. */
  checkHit(x: number, y: number): boolean {
    const { width, height } = this.owner;
    const at = this.owner.fromStage(new Point(x, y));
    return this.isAlive && Math.hypot(at.x - width / 2, at.y - height / 2) <= RADIUS;
  }

  showAimed(aimed: boolean): void {
    this.ring.visible = aimed && !this.isHit;
  }

  /** Whether it can be aimed at. */
  get isAlive(): boolean {
    return !this.isHit && this.owner.parent !== null;
  }

  override onUpdate(): void {
    if (this.isHit || !sys.isRunning) return;
    this.place.z -= (monsterConfigs[this.prefabId].moveSpeed * played()) / 16;
    this.move();
    if (this.place.z <= 0) this.vanish(500);
  }

  private move(): void {
    const { owner, bar } = this;
    const scale = SIZE * placeAt(owner, this.place);
    owner.scaleX = owner.scaleY = scale;
    // Who is nearer stands in front.
    owner.zOrder = owner.y;
    bar.x = owner.x;
    bar.y = owner.y - BAR_HEIGHT * owner.height * scale;
    bar.scaleX = bar.scaleY = Math.min(Math.max(0.8 * scale, 0.5), 1.5);
  }

  takeDamage(damage: number, isCritical = false): void {
    if (!this.isAlive) return;
    this.health = Math.max(this.health - damage, 0);
    this.updateBar();
    this.effects.showDamage(this.place, damage, isCritical);
    if (this.health === 0) this.onHit();
  }

  /** It falls, however much health it had. */
  onHit(): void {
    if (!this.isAlive) return;
    const { type, scoreValue } = monsterConfigs[this.prefabId];
    this.vanish(300);
    if (type === 'BOSS') this.effects.showBossKill(this.place);
    if (type === 'TREASURE') {
      const reward = this.reward ?? SubGame_archery_KillReward.getRandomReward();
      SubGame_archery_KillReward.activateReward(reward);
      this.effects.showTreasure(this.place, reward.name);
    }
    sys.EventNode.emit(sys.Evt_TargetHit, scoreValue);
  }

  private vanish(ms: number): void {
    this.isHit = true;
    Tween.to(this.owner, { alpha: 0.2 }, 300, Ease.linear);
    timer.once(ms, this, this.recover);
  }

  recover(): void {
    pool.give(poolKey(this.prefabId), this.owner);
  }

  /** It goes back to its pool: the next use begins afresh. */
  override onDisable(): void {
    timer.clearAll(this);
    Tween.clearAll(this.owner);
    this.bar.removeSelf();
  }

  /** Green, yellow, red; a whole one is not shown. */
  private updateBar(): void {
    const left = this.health / this.maxHealth;
    this.bar.visible = left < 1;
    this.bar.drawing
      .clear()
      .rect(0, 0, BAR + 2, 8, '#333333')
      .rect(1, 1, BAR, 6, '#666666');
    if (left > 0) this.bar.drawing.rect(1, 1, BAR * left, 6, left > 0.6 ? '#00FF00' : left > 0.3 ? '#FFFF00' : '#FF0000');
  }
}

export const poolKey = (id: MonsterId) => `archery_monster_${id}`;

registerComponent('SubGame_archery_Monster', SubGame_archery_Monster);

declare global {
  interface SceneComponents {
    SubGame_archery_Monster: SubGame_archery_Monster;
  }
}
