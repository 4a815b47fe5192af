/*
 * Fills one cell from a board entry and keeps that entry, so that a tap on the icon opens the tip
 * for the item last set; before the first entry a tap does nothing. Selecting toggles the light,
 * and winning also lifts the cell. The registration at the end ties the class to its scene name.
 */
import { GameEvent, GameEventManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import type { AbsDrawTreasure } from '../../../net';
import { Widget } from '../../../ui';

/** A cell of a treasure board. The light that runs round the board makes it shine. */
export class LotteryGrid extends view('dragonTreasure/Control_LotteryGrid', Widget) {
  private data: AbsDrawTreasure | null = null;

  constructor() {
    super();
    this.imgIcon.on(Event.CLICK, this, () => this.data && GameEventManager.event(GameEvent.OPEN_TIP, this.data.item));
  }

  setData(data: AbsDrawTreasure): void {
    const { rare, icon, cnt } = data.item;
    this.data = data;
    this.imgBg.skin = `res/image/com/grid/image_gridBg${rare}.png`;
    this.imgRare.visible = data.isRare === 1;
    Utils.setItemIcon(this.imgIcon, icon);
    // A single piece shows no number: a count of 1 hides the plate and clears what an earlier
    // entry left.
    this.bgCount.visible = cnt > 1;
    this.txtCount.text = cnt > 1 ? Utils.numberFix(cnt) : '';
  }

  select(select = true): void {
    this.imgSelect.visible = select;
  }

  showSelect(select = true): void {
    this.select(select);
  }

  /** Its light covers the edges of its neighbours. */
  win(): void {
    this.select();
    // Adding it again makes it the last child, drawn over its siblings.
    this.parent?.addChild(this);
  }
}

registerNode('dragonTreasure/Control_LotteryGrid', LotteryGrid);

declare global {
  interface SceneClasses {
    'dragonTreasure/Control_LotteryGrid': LotteryGrid;
  }
}
