/*
 * Previews what the chosen pendants turn into and waits for a yes. The caller hands over the items
 * and a callback; the button for going on just runs that callback, and closing afterwards is left
 * to the caller.
 */
import { Event, view } from '../../engine';
import type { ItemData } from '../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../ui';

/** What breaking down the chosen pendants returns, before it is done. */
export class YuPeiBackPanel extends Panel {
  static readonly instance = new YuPeiBackPanel();
  uiClass = view('smithy/peishi/YuPeiBackPanel');

  private itemList: readonly ItemData[] = [];
  private callback!: () => void;
  private list!: RapidScrollView<ItemData>;

  /** It stays open until the server has done it. */
  show(itemList: readonly ItemData[], callback: () => void): void {
    this.itemList = itemList;
    this.callback = callback;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnCancle, btnSure } = this.ui;
    this.list = cellList(list, { type: GridType.ITEM1, paddingLeft: 6, spacingX: 25, spacingY: 35 });
    btnCancle.on(Event.CLICK, this, () => this.close());
    // Looks the callback up at the click, so the one from the latest `show` is run.
    btnSure.on(Event.CLICK, this, () => this.callback());
  }

  override onShow(): void {
    this.list.updateView([...this.itemList], 'top');
  }
}
