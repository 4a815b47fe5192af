import { LangManager } from '../../core';
import { pool, view } from '../../engine';
import { Widget } from '../../ui';
import { playSound } from '../playSound';
import { field, SPEED } from './field';

const UNSEEN = -180;

/** Something beside the way that changes one of the hero's stats, for better or worse. */
export class PlaneBuffItem extends view('planeWar/PlaneBuffItem', Widget) {
  /** 1 range, 2 attack, 3 width of the volley, 4 speed. */
  type = 0;
  /** 1 or -1. */
  buffValue = 0;

  static getInstance(): PlaneBuffItem {
    return pool.take('PlaneBuffItem', () => new PlaneBuffItem());
  }

  setData(type: number, value: number): void {
    this.type = type;
    this.buffValue = value > 0 ? 1 : -1;
    this.visible = false;
    const look = value > 0 ? 1 : 2;
    for (const [i, part] of [this.bg, this.bg1, this.bg2].entries())
      part.skin = `res/image/com/planeWar/bgBuffType${look}_${i}.png`;
    this.icon.skin = LangManager.getPath(`planeWar/buffType${type}_${look}.png`);
  }

  step(bottom: number): void {
    this.y += SPEED;
    this.visible = this.y >= UNSEEN;
    if (this.y >= bottom + this.height) this.recover();
  }

  /** The hero takes it. It counts from his next volley on. */
  eatBuff(): void {
    const { type, buffValue } = this;
    const hero = field.hero!;
    if (type === 1) hero.fireDistance += buffValue;
    else if (type === 2) hero.fireAttack += buffValue;
    else if (type === 3) hero.fireLevel += buffValue;
    else hero.fireSpeed += buffValue;
    playSound(buffValue > 0 ? 'score' : 'err');
    this.recover();
  }

  recover(): void {
    pool.give('PlaneBuffItem', this);
  }
}
