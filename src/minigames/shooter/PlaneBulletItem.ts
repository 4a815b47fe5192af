/*
 * Flies a bullet upward until its range is used up or it meets an enemy, then gives it back to the
 * pool. PlaneHeroItem takes and sets the bullets of a volley, PlaneWarPanel steps them, and the
 * enemies to test come from the shared `field`.
 */
import { pool, view } from '../../engine';
import { Widget } from '../../ui';
import { colliderDis, field } from './field';
import { PlaneConfig } from './PlaneConfig';
import type { PlaneEnemyItem } from './PlaneEnemyItem';

const { getAttribute, BULLET_SPEED_LIST, BULLET_DISTANCE_LIST, BULLET_ATTACK_LIST } = PlaneConfig;

export class PlaneBulletItem extends view('planeWar/PlaneBulletItem', Widget) {
  speed = 0;
  /** Px that it still flies. */
  distance = 0;
  attack = 0;

  static getInstance(): PlaneBulletItem {
    return pool.take('PlaneBulletItem', () => new PlaneBulletItem());
  }

  /** By the hero's stats. */
  setData(speed: number, distance: number, attack: number): void {
    this.speed = getAttribute(BULLET_SPEED_LIST, speed);
    this.distance = getAttribute(BULLET_DISTANCE_LIST, distance);
    this.attack = getAttribute(BULLET_ATTACK_LIST, attack);
  }

  step(): void {
    this.y -= this.speed;
    this.distance -= this.speed;
    // With 420 px at 12 px a step, 35 steps leave 0, which still hits; the 36th ends the bullet
    // without a test.
    if (this.distance < 0) {
      this.recover();
      return;
    }
    const enemies = field.enemyNode!.children as PlaneEnemyItem[];
    // One enemy at most takes the damage, and those that are fading let the bullet through.
    const hit = enemies.findLast(enemy => !enemy.isDead && colliderDis(this, enemy));
    if (!hit) return;
    hit.lostHP(this.attack);
    this.recover();
  }

  recover(): void {
    pool.give('PlaneBulletItem', this);
  }
}
