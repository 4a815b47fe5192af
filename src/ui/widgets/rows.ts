/*
 * Gives the row layouts their behaviour: each class extends the view of one layout path and writes
 * into the nodes named there. A list hands its data to setTime or setData, while the two marks
 * need no data and start their animation as they are built. The registration below ties the same
 * paths to the classes.
 */
import { Action, Utils } from '../../core';
import { registerNode, view } from '../../engine';
import { Widget } from './Widget';

/** Stands between messages of different minutes. */
export class ChatListTimeItem extends view('chat/ChatListTimeItem', Widget) {
  setTime(time: string): void {
    this.timeText.text = time;
  }
}

/** The tab of one ranking. */
export class BillboardTypeItem extends view('billboard/BillboardTypeItem', Widget) {
  setData(name: string, selected: boolean): void {
    this.txt0.text = name;
    // Colour, stroke and state are set in both cases, so a row that is used again for another
    // ranking keeps nothing of its former look.
    this.txt0.color = selected ? '#fff4d8' : '#8a6543';
    this.txt0.stroke = selected ? 4 : 0;
    this.btnItem.selected = selected;
  }
}

/** The mark of a legend. */
export class RatingItem extends view('component/RatingItem', Widget) {
  constructor() {
    super();
    Utils.playMagic(this, 60, 180, 'cn/chuanqi', Action.DEFAULT, true);
  }
}

/** The mark of something rare. */
export class RareItem extends view('component/RareItem', Widget) {
  constructor() {
    super();
    // 30 and 20 are half of the 60 by 40 box in the layout, so a new size there needs new numbers
    // here.
    Utils.playMagic(this, 30, 20, 'cn/xiyou', Action.DEFAULT, true);
  }
}

export class ExpeditionGiftItem extends view('expedition/ExpeditionGiftItem', Widget) {
  data: unknown = null;

  setData(_record: unknown): void {}
}

registerNode('chat/ChatListTimeItem', ChatListTimeItem);
registerNode('billboard/BillboardTypeItem', BillboardTypeItem);
registerNode('component/RatingItem', RatingItem);
registerNode('component/RareItem', RareItem);
registerNode('expedition/ExpeditionGiftItem', ExpeditionGiftItem);

declare global {
  interface SceneClasses {
    'chat/ChatListTimeItem': ChatListTimeItem;
    'billboard/BillboardTypeItem': BillboardTypeItem;
    'component/RatingItem': RatingItem;
    'component/RareItem': RareItem;
    'expedition/ExpeditionGiftItem': ExpeditionGiftItem;
  }
}
