/*
 * Resets a strengthened pendant in two exchanges with the server: a query that brings the price
 * and the returns, then the deed itself. The pendant picked in the selection dialog is kept in
 * data while the query runs, and the deed is sent for that same pendant. Both answers arrive in
 * GC_YUPEI_REMAKE, told apart by isQuery. Showing the page, cancelling and a finished reset clear
 * data.
 */
import { Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type ItemData, Msg } from '../../net';
import { type DataYuPei, Panel, RewardCommonPanel, showCost } from '../../ui';
import { YuPeiSelectPanel } from './YuPeiSelectPanel';

/** The workshop's tab where a strengthened pendant becomes plain again, and returns what it has taken. */
export class YuPeiResetPanel extends Panel {
  static readonly instance = new YuPeiResetPanel();
  uiClass = view('smithy/peishi/YuPeiResetPanel');

  private data: DataYuPei | null = null;

  override onFirst(): void {
    const { addBackHero, btnCancelBack, btnReset } = this.ui;
    addBackHero.on(Event.CLICK, this, () => YuPeiSelectPanel.instance.show(pendant => this.choose(pendant)));
    btnCancelBack.on(Event.CLICK, this, this.empty);
    btnReset.on(Event.CLICK, this, this.reset);
  }

  override onShow(): void {
    this.empty();
  }

  private empty(): void {
    // With no pendant kept, the answer to a query still under way opens no terms.
    this.data = null;
    this.ui.boxNull.visible = true;
    this.ui.boxReset.visible = false;
  }

  choose(pendant: DataYuPei): void {
    this.data = pendant;
    Msg.CG_YUPEI_REMAKE(1, pendant.index);
  }

  private reset(): void {
    const { data } = this;
    // askOnce gets the name of the awaited answer, so a second tap before it arrives sends
    // nothing.
    if (data) askOnce('GC_YUPEI_REMAKE', () => Msg.CG_YUPEI_REMAKE(0, data.index));
  }

  /** The answer to the question, and then to the deed. */
  GC_YUPEI_REMAKE(isQuery: number, costItem: ItemData, resultList: readonly ItemData[]): void {
    if (!this.inStage()) return;
    if (!isQuery) {
      RewardCommonPanel.instance.show(resultList);
      this.empty();
    } else if (this.data) this.propose(this.data, costItem, resultList);
  }

  private propose({ lv, name, icon }: DataYuPei, cost: ItemData, returned: readonly ItemData[]): void {
    const { boxNull, boxReset, imgIcon, nowLV, backLV, txtName, rewards, costIcon, txtMoney } = this.ui;
    boxNull.visible = false;
    boxReset.visible = true;
    Utils.setItemIcon(imgIcon, icon);
    nowLV.text = `Lv.${lv}`;
    backLV.text = 'Lv.0';
    txtName.text = name;
    rewards.show(returned);
    Utils.setItemIcon(costIcon, cost.icon);
    showCost(txtMoney, cost, { alone: true });
  }
}
