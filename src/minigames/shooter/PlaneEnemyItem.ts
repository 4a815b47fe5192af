/*
 * Carries an enemy down its lane with its hit points, from the pool and back to it. PlaneWarPanel
 * sets and steps it; bullets call `lostHP`, which pulses the number or, at 0, starts a fade that
 * ends in `recover`. An enemy that passes the bottom is recovered by `step`, even in mid-fade.
 */
import { Ease, pool, Tween, view } from '../../engine';
import { Widget } from '../../ui';
import { playSound } from '../playSound';
import { SPEED } from './field';

/** Above this it is not shown. */
const UNSEEN = -150;

export class PlaneEnemyItem extends view('planeWar/PlaneEnemyItem', Widget) {
  hp = 0;
  /** It fades, and nothing touches it any more. */
  isDead = false;
  /** Its number pulses. */
  private isHit = false;

  static getInstance(): PlaneEnemyItem {
    return pool.take('PlaneEnemyItem', () => new PlaneEnemyItem());
  }

  setData(body: string, hp: number): void {
    this.hp = hp;
    // A pooled enemy may have been recovered in mid-pulse or mid-fade, so flags, alpha and scale
    // all start afresh.
    this.isDead = this.isHit = false;
    this.alpha = 1;
    this.visible = false;
    this.figure.body = body;
    this.numHp.text = hp;
    this.numHp.scaleX = this.numHp.scaleY = 1;
  }

  step(bottom: number): void {
    this.y += SPEED;
    this.visible = this.y >= UNSEEN;
    if (this.y >= bottom + this.height) this.recover();
  }

  lostHP(value: number): void {
    if (this.hp <= 0) return;
    this.hp = Math.max(this.hp - value, 0);
    this.numHp.text = this.hp;
    if (this.hp === 0) this.showDead();
    else if (!this.isHit) this.pulse();
  }

  private pulse(): void {
    this.isHit = true;
    Tween.to(this.numHp, { scaleX: 1.45, scaleY: 1.45 }, 100, Ease.circOut, () =>
      Tween.to(this.numHp, { scaleX: 1, scaleY: 1 }, 50, Ease.circOut, () => {
        this.isHit = false;
      }),
    );
  }

  showDead(): void {
    this.isDead = true;
    playSound('attack2');
    Tween.clearAll(this.numHp);
    Tween.to(this, { alpha: 0 }, 500, Ease.circOut, () => this.recover());
  }

  recover(): void {
    Tween.clearAll(this.numHp);
    // Otherwise the end of a fade could recover the enemy a second time, when it may already be in
    // use again.
    Tween.clearAll(this);
    pool.give('PlaneEnemyItem', this);
  }
}
