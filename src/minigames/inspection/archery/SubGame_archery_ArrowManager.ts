/*
 * Turns the shots announced on the game's `EventNode` into flying arrows and deals out damage
 * where they land. A shot takes a node from the pool and sends it off; `onUpdate` then moves the
 * arrows while the game runs, picks out those that have come down, raises two events for each and
 * gives its node back. `arrow_hit` comes back to this class and hurts the monsters near the
 * landing place, while `Evt_MonsterHit` carries just the position. The prefabs and
 * `monsterManager` start as null and have to be set before shots arrive.
 */
import { Component, type Prefab, pool, registerComponent } from '../../../engine';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { SubGame_archery_Arrow } from './SubGame_archery_Arrow';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import type { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import type { Place3D } from './SubGame_Coordinate3D';

/** How far from where an arrow comes down it still hits, across the field and along it. */
const RANGE = 15;

/** The arrows in the air, and what they do when they come down. */
export class SubGame_archery_ArrowManager extends Component {
  monsterManager: SubGame_archery_MonsterManager | null = null;
  arrowPrefab: Prefab | null = null;
  /** For arrows that a treasure has made stronger. */
  arrowPrefab1: Prefab | null = null;

  private arrows: SubGame_archery_Arrow[] = [];

  override onEnable(): void {
    sys.EventNode.on(sys.Evt_ArrowShot, this, this.onArrowShot);
    sys.EventNode.on('arrow_hit', this, this.onArrowHit);
  }

  override onDisable(): void {
    sys.EventNode.offOwner(this);
    this.recoverAllArrows();
  }

  private onArrowShot({ startPos3D, target }: { startPos3D: Place3D; target: Readonly<Place3D> }): void {
    if (!sys.isRunning) return;
    SubGame_SoundManager.playSound('archery_fire');
    this.createArrow(startPos3D, target);
  }

  createArrow(start: Place3D, target: Readonly<Place3D>): void {
    const node = SubGame_archery_KillReward.isRewardActive('DAMAGE_BOOST')
      ? pool.take('archery_arrow_advanced', () => this.arrowPrefab1!.create())
      : pool.take('archery_arrow', () => this.arrowPrefab!.create());
    // Comes before `fire`, which hangs the arrow's trail into the parent of this node.
    this.owner.addChild(node);
    const arrow = node.getComponent(SubGame_archery_Arrow)!;
    // The damage is fixed at the shot: a boost that runs out during the flight still counts for
    // this arrow.
    arrow.fire(start, target, sys.arrowBaseDamage);
    this.arrows.push(arrow);
  }

  override onUpdate(): void {
    if (!sys.isRunning) return;
    const landed = this.arrows.filter(arrow => arrow.fly());
    // Landed arrows leave the list before their events go out, so a listener that ends in
    // `recoverAllArrows` can't give one back a second time.
    this.arrows = this.arrows.filter(arrow => !landed.includes(arrow));
    for (const arrow of landed) {
      sys.EventNode.emit(sys.Evt_MonsterHit, { position: arrow.get3DPosition() });
      sys.EventNode.emit('arrow_hit', arrow);
      // Comes last, as the listeners still read the arrow's place and damage.
      arrow.recover();
    }
  }

  private onArrowHit(arrow: SubGame_archery_Arrow): void {
    const { x, z } = arrow.get3DPosition();
    const hit = this.monsterManager!.getMonstersInRange(x, z, RANGE);
    for (const monster of hit) monster.takeDamage(arrow.getDamage());
    if (hit.length > 0) SubGame_SoundManager.playSound('archery_hit');
  }

  recoverAllArrows(): void {
    for (const arrow of this.arrows) arrow.recover();
    this.arrows = [];
  }
}

registerComponent('SubGame_archery_ArrowManager', SubGame_archery_ArrowManager);

declare global {
  interface SceneComponents {
    SubGame_archery_ArrowManager: SubGame_archery_ArrowManager;
  }
}
