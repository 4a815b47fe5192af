/*
 * Shows what forgetting a tactic gives back and what it costs, and asks for the reset when the
 * button is tapped. The query's answer fills the fields that onShow reads and the button sends.
 * The panel stays until the reset is answered, and closes then.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import { BagData, cellList, GridType, Panel, type RapidScrollView } from '../../../ui';

/** So many items stand side by side. */
const IN_ROW = 4;

/** Asks before a tactic is forgotten, with what it gives back. */
export class TacticsResetPanel extends Panel {
  static readonly instance = new TacticsResetPanel();
  uiClass = view('heroSystem/tactics/TacticsResetPanel');

  private ind = 0;
  private pos = 0;
  private list: readonly ItemData[] = [];
  private resetCost: readonly ItemData[] = [];
  private items!: RapidScrollView<ItemData>;

  GC_ZHANFA_RESET_QUERY(ind: number, pos: number, list: readonly ItemData[], resetCost: readonly ItemData[]): void {
    this.ind = ind;
    this.pos = pos;
    this.list = list;
    this.resetCost = resetCost;
    this.showAnswer();
  }

  GC_ZHANFA_RESET_DO(): void {
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    this.items = cellList(this.ui.panelItems, { type: GridType.ITEM1, spacingX: 10, spacingY: 10 });
    this.ui.btnReset.on(Event.CLICK, this, () => {
      askOnce('GC_ZHANFA_RESET_DO', () => Msg.CG_ZHANFA_RESET_DO(this.ind, this.pos));
    });
  }

  override onShow(): void {
    const { rewards, panelItems, txtCost, imgCost } = this.ui;
    // Up to four items fit into the centred row; from five on the scrolling panel takes over. The
    // view that is not used gets an empty list, so that it keeps nothing from an earlier tactic.
    const isRow = this.list.length <= IN_ROW;
    rewards.visible = isRow;
    panelItems.visible = !isRow;
    rewards.show(isRow ? this.list : []);
    this.items.updateView(isRow ? [] : [...this.list], 'top');
    // Only the first cost is shown. With an empty list the text and icon are hidden and nothing
    // more is set.
    const [cost] = this.resetCost;
    txtCost.visible = imgCost.visible = cost !== undefined;
    if (!cost) return;
    txtCost.text = LangManager.getLang('本次重置消耗：') + cost.cnt;
    // Red when the bag holds less than the cost: 99 of 100 is red, 100 is not.
    txtCost.color = BagData.getCountByID(cost.id) >= cost.cnt ? '#6a5853' : '#a82a20';
    Utils.setItemIcon(imgCost, cost.icon);
  }
}
