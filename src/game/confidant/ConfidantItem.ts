/*
 * Takes cards from a pool and fills them from a confidant's record. Its owner calls `getInstance`,
 * then `setData` as often as the record changes, and `dispose` to hand the card back.
 */
import { Utils } from '../../core';
import { Event, pool, registerNode, view } from '../../engine';
import type { LoveLy } from '../../net';
import { Widget } from '../../ui';
import { ConfidantDetailPanel } from './ConfidantDetailPanel';

const KEY = 'ConfidantItem';

/** The card of a confidant. A tap leads to him, unless he is another player's. */
export class ConfidantItem extends view('confidant/ConfidantItem', Widget) {
  static getInstance(): ConfidantItem {
    return pool.take(KEY, () => new ConfidantItem());
  }

  setData(love: LoveLy, isReadOnly = false): void {
    const { name, rating, icon, desc, lv, status } = love;
    const { instance } = ConfidantDetailPanel;
    // `dispose` leaves the click handler on, so a card that had one in an earlier use must lose it
    // here.
    if (isReadOnly) this.off(Event.CLICK, instance, instance.show);
    else this.on(Event.CLICK, instance, instance.show, [love]);
    Utils.loadImage(this.imgBg, `res/image/com/confidant/bg${rating}.png`);
    Utils.loadImage(this.imgHero, `res/image/com/confidant/heroImg/${icon}.png`);
    this.txtName.text = name;
    this.txtDesc.text = desc;
    this.txtLv.text = lv;
    this.boxLv.visible = status === 1;
    // Status 0 greys the portrait and shows the lock in place of the level row; another status
    // than 0 or 1 shows neither.
    this.imgLock.visible = this.imgHero.gray = status === 0;
  }

  dispose(): void {
    pool.give(KEY, this);
  }
}

registerNode('confidant/ConfidantItem', ConfidantItem);

declare global {
  interface SceneClasses {
    'confidant/ConfidantItem': ConfidantItem;
  }
}
