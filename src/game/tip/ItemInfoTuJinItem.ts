/*
 * Shows one source of an item and leads there when tapped. The list fills each row through
 * setData, which must come before a tap because follow reads the stored data.
 */
import { GameEvent, GameEventManager } from '../../core';
import { Event, registerNode, timer, view } from '../../engine';
import type { GetWayNomal } from '../../net';
import { PanelManager, Widget } from '../../ui';

/** A place where an item comes from. */
export class ItemInfoTuJinItem extends view('bag/ItemInfoTuJinItem', Widget) {
  private data!: GetWayNomal;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.follow);
  }

  setData(data: GetWayNomal): void {
    this.data = data;
    this.txtName.text = data.name;
  }

  private follow(): void {
    const { panel, arg } = this.data;
    if (!PanelManager.isOpen(panel)) return;
    // Panel and argument are read before the delay, so refilling the row can't redirect it.
    timer.after(1, this, () => GameEventManager.event(GameEvent.OPEN_TUJIN, [panel, arg]));
  }
}

registerNode('bag/ItemInfoTuJinItem', ItemInfoTuJinItem);

declare global {
  interface SceneClasses {
    'bag/ItemInfoTuJinItem': ItemInfoTuJinItem;
  }
}
