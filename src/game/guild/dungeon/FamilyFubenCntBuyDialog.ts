/*
 * Works out what further boss fights cost and lets the player choose how many to buy.
 * FamilyFubenPanel passes the server's terms to `show` and closes the dialog when the purchase is
 * answered.
 */
import { LangManager, Utils } from '../../../core';
import { askOnce, ItemData, Msg } from '../../../net';
import { BagData, CenterBroadcast, CountDialog } from '../../../ui';

/** Buys further fights. Each one costs what its place in the day's list says. */
export class FamilyFubenCntBuyDialog extends CountDialog {
  static readonly instance = new FamilyFubenCntBuyDialog();

  show(needItemID: number, prices: readonly number[], curBuyCnt: number, maxBuyCnt: number): void {
    const left = maxBuyCnt - curBuyCnt;
    if (left <= 0) {
      CenterBroadcast.show(LangManager.getLang('今日购买次数已用完'));
      return;
    }
    // A function, so that the count is read anew each time the price is drawn or checked.
    const held = () => BagData.getCountByID(needItemID);
    // Where the list ends, its last price stays.
    const priceOf = (count: number) => {
      // The day's earlier purchases have used up the front of the list. With prices 10, 20, 30 and
      // two bought, three more find only the 30 listed; the other two cost 30 each, 90 in all. An
      // empty list makes the price 0.
      const listed = prices.slice(curBuyCnt, curBuyCnt + count);
      return listed.reduce((sum, price) => sum + price, (count - listed.length) * (prices.at(-1) ?? 0));
    };
    this.choose({
      item: Object.assign(new ItemData(), { id: needItemID, icon: needItemID, name: LangManager.getLang('挑战次数') }),
      price: {
        icon: `res/image/com/equipment/${needItemID}.png`,
        text: count => `${Utils.numberFix(held())}/${Utils.numberFix(priceOf(count))}`,
        isShort: count => held() < priceOf(count),
      },
      most: left,
      start: 1,
      note: LangManager.getLangArg('今日可兑换次数：{1}', [left]),
      label: '购买',
      stays: true,
      done(count) {
        if (held() < priceOf(count)) CenterBroadcast.show(LangManager.getLang('货币不足'));
        else askOnce('GC_UNION_COPY_BUY_CNT', () => Msg.CG_UNION_COPY_BUY_CNT(count));
      },
    });
  }
}
