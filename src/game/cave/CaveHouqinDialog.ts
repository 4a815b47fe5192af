/*
 * Shows two lists under two tabs, each filled from its own server answer. `show` asks for the
 * trophies, and their answer leads to the first list; the items are asked for when their tab is
 * chosen. Each answer is stored in a field, and the cell drawers read that field by index, so the
 * stored order has to be the order on screen.
 */
import { HelpDefine } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type CaveBufferNet, type ItemData, Msg } from '../../net';
import { CommonHelpPanel, type Grid, GridType, Panel } from '../../ui';
import { CaveTrophyDetailDialog } from './CaveTrophyDetailDialog';
import type { CaveTrophyItem } from './CaveTrophyItem';

const NONE = -1;
const TROPHIES = 0;
const ITEMS = 1;

/** The supplies of an adventure: the trophies that the player has taken, and what he has found. */
export class CaveHouqinDialog extends Panel {
  static readonly instance = new CaveHouqinDialog();
  uiClass = view('cave/CaveHouqinDialog');
  override res = ['cave'];

  private list: readonly CaveBufferNet[] = [];
  private itemList: readonly ItemData[] = [];
  private mapID = 0;
  /** The tab. */
  private seleIndex = NONE;
  /** The trophy. */
  private selectIndex = NONE;

  show(mapID: number): void {
    this.mapID = mapID;
    this.request(() => Msg.CG_CAVE_BUFFER_LIST(mapID));
  }

  GC_CAVE_BUFFER_LIST(list: readonly CaveBufferNet[]): void {
    // Sorted on a copy, since the received list is readonly. `drawTrophy` and `choose` look cells
    // up here by index.
    this.list = [...list].sort((a, b) => a.bufferID - b.bufferID);
    this.showAnswer(() => this.showTrophies());
  }

  GC_CAVE_ITEM_LIST(list: readonly ItemData[]): void {
    this.itemList = list;
    // An answer that comes after closing is only stored.
    if (this.inStage()) this.showItems();
  }

  override onFirst(): void {
    this.setDialog();
    const { tab, list, list1, btnRule } = this.ui;
    tab.selectHandler = new Handler(this, this.onTab);
    list.renderHandler = new Handler(this, this.drawTrophy);
    list.selectHandler = new Handler(this, this.choose);
    list1.renderHandler = new Handler(this, this.drawItem);
    btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_198));
  }

  override onShow(): void {
    // Set before the tab, so that `onTab` sees an unchanged index and does not ask the server
    // again.
    this.seleIndex = TROPHIES;
    this.ui.tab.selectedIndex = TROPHIES;
    this.showTrophies();
  }

  override onHide(): void {
    this.seleIndex = NONE;
  }

  private onTab(index: number): void {
    if (index === this.seleIndex || index === NONE) return;
    this.seleIndex = index;
    if (index === ITEMS) Msg.CG_CAVE_ITEM_LIST(this.mapID);
    else this.show(this.mapID);
  }

  private showTrophies(): void {
    this.ui.list1.visible = false;
    this.ui.list.visible = true;
    this.ui.list.array = [...this.list];
  }

  private showItems(): void {
    this.ui.list.visible = false;
    this.ui.list1.visible = true;
    this.ui.list1.array = [...this.itemList];
  }

  private drawTrophy({ trophy }: { trophy: CaveTrophyItem }, index: number): void {
    trophy.setData(this.list[index]);
    trophy.isSelect(index === this.selectIndex);
  }

  private drawItem({ cell }: { cell: Grid }, index: number): void {
    cell.setType(GridType.ITEM1);
    cell.setItemData(this.itemList[index]);
  }

  /** The first tap chooses a trophy, the second one shows it by itself. */
  private choose(index: number): void {
    if (index === NONE) return;
    if (index === this.selectIndex) CaveTrophyDetailDialog.instance.show(this.list[index]);
    this.selectIndex = index;
    // Clearing the list's own selection lets a second tap on the same cell count as a new one.
    // With `selectIndex` at -1, a tap on cell 2 stores 2, and the next tap on it opens the details
    // of `list[2]`. The -1 set here is what the first check turns away.
    this.ui.list.selectedIndex = NONE;
    this.ui.list.refresh();
  }
}
