import { Utils } from '../../core';
import { Ease, registerNode, Tween, timer, view } from '../../engine';
import { features } from '../../game/features';
import { Widget } from '../../ui';
import { field } from './field';
import { PlaneBulletItem } from './PlaneBulletItem';
import { PlaneConfig } from './PlaneConfig';
import { LOST } from './PlaneWarResultPanel';

const { getAttribute, BULLET_NUM_LIST, HERO_BULLET_SPEED } = PlaneConfig;
const BODY = '205012';
/** From bullet to bullet in a volley. */
const APART = 40;
/** From his left edge to the middle of the lane he stands in. */
const MIDDLE = 40;
/** Px in a second, to the side. */
const PACE = 480;

/** He fires by himself. The player only says where he stands. */
export class PlaneHeroItem extends view('planeWar/PlaneHeroItem', Widget) {
  hp = 1;
  fireLevel = 1;
  fireSpeed = 1;
  fireDistance = 1;
  fireAttack = 1;

  /** Comes in from below, and begins to fire. */
  init(width: number, line: number, bottom: number, done: () => void): void {
    this.hp = this.fireLevel = this.fireSpeed = this.fireDistance = this.fireAttack = 1;
    this.figure.body = BODY;
    this.x = width / 2 - MIDDLE;
    this.y = bottom + 100;
    Tween.to(this, { y: line }, 500, Ease.circOut, () => {
      this.reload();
      done();
    });
  }

  /** False when he stands there already. */
  moveTo(lane: number): boolean {
    const x = lane - MIDDLE;
    if (this.x === x) return false;
    Tween.to(this, { x }, (Math.abs(x - this.x) / PACE) * 1000);
    return true;
  }

  /** While the guide waits nothing is fired: its end fires, and so goes on. */
  fireBullet(): void {
    if (field.isPause) return;
    const count = getAttribute(BULLET_NUM_LIST, this.fireLevel);
    const first = this.x + this.width / 2 - (APART / 2) * (count - 1);
    for (let i = 0; i < count; i++) {
      const bullet = PlaneBulletItem.getInstance();
      bullet.setData(this.fireSpeed, this.fireDistance, this.fireAttack);
      bullet.x = first + APART * i - bullet.width / 2;
      bullet.y = this.y;
      field.bulletNode!.addChild(bullet);
    }
    this.reload();
  }

  private reload(): void {
    timer.frameOnce(getAttribute(HERO_BULLET_SPEED, this.fireSpeed), this, this.fireBullet);
  }

  heroHit(value: number): void {
    this.hp -= value;
    if (this.hp <= 0) features.PlaneWarPanel?.gameOver(LOST);
  }

  showBuffEffect(): void {
    Utils.playMagic(this, 40, 60, 10160, undefined, false, 0.2);
  }

  dispose(): void {
    timer.clearAll(this);
    Tween.clearAll(this);
    this.figure.body = '';
  }
}

registerNode('planeWar/PlaneHeroItem', PlaneHeroItem);

declare global {
  interface SceneClasses {
    'planeWar/PlaneHeroItem': PlaneHeroItem;
  }
}
