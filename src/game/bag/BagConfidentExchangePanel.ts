/*
 * Offers the confidants of a box for exchange. The server's list goes to show, which takes the
 * number of the box from BagExchangePanel.
 */
import { handle } from '../../net';
import { BagExchangePanel } from './BagExchangePanel';
import { BoxChoice, type Choice } from './BoxChoice';

/** A confidant out of a box. */
export class BagConfidentExchangePanel extends BoxChoice {
  static readonly instance = new BagConfidentExchangePanel();
  protected readonly refusal = '未选择兑换红颜';

  override onShow(): void {
    super.onShow();
    // The exchange button starts out disabled at every showing.
    this.ui.btnExchange.disabled = true;
  }

  show(choices: readonly Choice[]): void {
    this.boxID = BagExchangePanel.instance.itemID;
    this.choices = choices;
    this.showAnswer();
  }
}

BagConfidentExchangePanel.instance.answersTo('CG_ITEM_USE');

handle('ItemHandler', {
  GC_BOX_CONFIDANT_QUERY: list => BagConfidentExchangePanel.instance.show(list),
});
