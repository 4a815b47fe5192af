import { Action, Hero, LangManager, type Magic, Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import type { YunYingFuncNet } from '../../net';
import { Widget } from './Widget';

/** The tab of the packs, which some shops call by another name. */
const PACKS = 3764;

/** The tab of an event, in the list of those that the server has named. */
export class WonderfulWelfareItem extends view('yuying/welfare/WonderfulWelfareItem', Widget) {
  dataSource: YunYingFuncNet | null = null;
  /** What the server has asked to play on it. */
  magic: Magic | null = null;
  private denglong: Magic | null = null;

  constructor() {
    super();
    this.btn.on(Event.CHANGE, this, this.hangLantern);
  }

  setData(_picture: string, name: string, selected: boolean, red = false, effect = 0, lift = 0): void {
    const isCheap = this.dataSource?.panelID === PACKS && Hero.showPriceType === 1;
    this.itemName.text = isCheap ? LangManager.getLang('特惠礼包') : name;
    this.itemName.color = selected ? '#84201a' : '#e8cf9f';
    this.btn.selected = selected;
    this.redPoint.visible = red;
    this.magic?.dispose();
    this.magic =
      effect === 0 ? null : Utils.playMagic(this, this.width / 2, this.height / 2 - lift, effect, Action.DEFAULT, true);
    // The name is read through all that shines.
    this.addChild(this.itemName);
  }

  private hangLantern(): void {
    const { boxAni } = this;
    this.denglong?.dispose();
    this.denglong = this.btn.selected
      ? Utils.playMagic(boxAni, boxAni.width / 2 + 10, boxAni.height / 2 - 15, 'yunying/denglong', Action.DEFAULT, true, 0.4)
      : null;
  }
}

registerNode('yuying/welfare/WonderfulWelfareItem', WonderfulWelfareItem);

declare global {
  interface SceneClasses {
    'yuying/welfare/WonderfulWelfareItem': WonderfulWelfareItem;
  }
}
