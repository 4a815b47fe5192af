/*
 * Shows the goods that merchants have left, one tab for each tier. Selecting a tab stores its
 * index and asks the server, and the answer fills the shelves; a purchase asks again for the open
 * tab.
 */
import { Handler, view } from '../../engine';
import { type DilaoShopNet, Msg } from '../../net';
import { fillShelves, Panel } from '../../ui';
import { offerOf } from './goods';

/** What the merchants have left behind, by tiers. */
export class DilaoBoxPanel extends Panel {
  static readonly instance = new DilaoBoxPanel();
  static readonly LOW = 0;
  uiClass = view('copy/dilao/DilaoBoxPanel');

  private type = DilaoBoxPanel.LOW;

  show(type = DilaoBoxPanel.LOW): void {
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnTab.selectHandler = new Handler(this, this.onTab);
  }

  override onShow(): void {
    this.ui.btnTab.selectedIndex = this.type;
  }

  override onHide(): void {
    // Takes the selection away, so that reopening on the same tab is a change again and asks for
    // fresh goods.
    this.ui.btnTab.selectedIndex = -1;
  }

  GC_DILAO_SHOP_QUERY(tier: number, list: readonly DilaoShopNet[]): void {
    // Tabs count from 0 and tiers from 1. A late answer for a tab that the player has left is
    // dropped.
    if (!this.inStage() || tier !== this.type + 1) return;
    fillShelves(
      this.ui.listPanel,
      list.map(good => offerOf(good, tier)),
      () => {},
    );
  }

  GC_DILAO_SHOP_BUY(): void {
    if (this.inStage()) Msg.CG_DILAO_SHOP_QUERY(this.type + 1);
  }

  private onTab(index: number): void {
    // The reset in onHide must not overwrite the type or ask for tier 0.
    if (index < 0) return;
    this.type = index;
    Msg.CG_DILAO_SHOP_QUERY(index + 1);
  }
}
