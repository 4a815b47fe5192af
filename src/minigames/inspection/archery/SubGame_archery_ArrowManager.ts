import { Component, type Prefab, pool, registerComponent } from '../../../engine';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { SubGame_archery_Arrow } from './SubGame_archery_Arrow';
import type { SubGame_archery_EffectManager } from './SubGame_archery_EffectManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import type { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import type { Place3D } from './SubGame_Coordinate3D';

/** How far from where an arrow comes down it still hits, across the field and along it. */
const RANGE = 15;

/** The arrows in the air, and what they do when they come down. */
export class SubGame_archery_ArrowManager extends Component {
  monsterManager: SubGame_archery_MonsterManager | null = null;
  effectManager: SubGame_archery_EffectManager | null = null;
  arrowPrefab: Prefab | null = null;
  /** For arrows that a treasure has made stronger. */
  arrowPrefab1: Prefab | null = null;

  private arrows: SubGame_archery_Arrow[] = [];

  override onDisable(): void {
    this.recoverAllArrows();
  }

  createArrow(start: Place3D, target: Readonly<Place3D>): void {
    SubGame_SoundManager.playSound('archery_fire');
    const node = SubGame_archery_KillReward.isRewardActive('DAMAGE_BOOST')
      ? pool.take('archery_arrow_advanced', () => this.arrowPrefab1!.create())
      : pool.take('archery_arrow', () => this.arrowPrefab!.create());
    this.owner.addChild(node);
    const arrow = node.getComponent(SubGame_archery_Arrow)!;
    arrow.fire(start, target, sys.arrowBaseDamage);
    this.arrows.push(arrow);
  }

  override onUpdate(): void {
    if (!sys.isRunning) return;
    const landed = this.arrows.filter(arrow => arrow.fly());
    this.arrows = this.arrows.filter(arrow => !landed.includes(arrow));
    for (const arrow of landed) this.land(arrow);
  }

  private land(arrow: SubGame_archery_Arrow): void {
    const place = arrow.getTarget();
    this.effectManager!.playHitEffect(place);
    const hit = this.monsterManager!.getMonstersInRange(place.x, place.z, RANGE);
    for (const monster of hit) monster.takeDamage(arrow.getDamage());
    if (hit.length > 0) SubGame_SoundManager.playSound('archery_hit');
    this.recover(arrow);
  }

  recoverAllArrows(): void {
    for (const arrow of this.arrows) this.recover(arrow);
    this.arrows = [];
  }

  private recover({ poolKey, owner }: SubGame_archery_Arrow): void {
    pool.give(poolKey, owner);
  }
}

registerComponent('SubGame_archery_ArrowManager', SubGame_archery_ArrowManager);

declare global {
  interface SceneComponents {
    SubGame_archery_ArrowManager: SubGame_archery_ArrowManager;
  }
}
