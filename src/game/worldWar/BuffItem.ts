/*
 * Shows one buff with its icon, its amount and a countdown, on a widget that is borrowed from a
 * pool and given back by dispose. Nothing here runs a timer, so the countdown moves only when the
 * owner calls updateTime.
 */
import { LangManager, Utils } from '../../core';
import { pool, registerNode, view } from '../../engine';
import type { WorldWarBufNet } from '../../net';
import { Widget } from '../../ui';

const ATTACK = 1;
const SIGN = 'BuffItem';

/** What a town that was taken adds to the player's heroes, and for how long. */
export class BuffItem extends view('worldwar/BuffItem', Widget) {
  /**
   * The moment when the buff ends, in milliseconds on the local clock, and not a duration.
   */
  private leftTime = 0;

  static getInstance(): BuffItem {
    return pool.take(SIGN, () => new BuffItem());
  }

  dispose(): void {
    pool.give(SIGN, this);
  }

  setData({ icon, value, leftTime }: WorldWarBufNet): void {
    const isAttack = icon === ATTACK;
    Utils.loadLangImage(this.imgIcon, `worldwar/icon_${icon}.png`);
    const name = LangManager.getLang(isAttack ? '攻击' : '生命');
    // The value counts hundredths of a percent: 1000 is shown as 10%.
    this.txtValue.text = `${name}${LangManager.gap}${value / 100}%`;
    this.leftTime = Date.now() + leftTime * 1000;
    this.updateTime();
  }

  /** A buff that has run out is gone. */
  updateTime(): void {
    if (!this.onStage) return;
    const left = this.leftTime - Date.now();
    this.txtLeftTime.text = left > 0 ? Utils.toClockHMS(Math.floor(left / 1000)) : '';
    if (left <= 0) this.visible = false;
  }
}

registerNode('worldwar/BuffItem', BuffItem);

declare global {
  interface SceneClasses {
    'worldwar/BuffItem': BuffItem;
  }
}
