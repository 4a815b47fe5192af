import { Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../core';
import { askOnce, ItemData, Msg } from '../../net';
import { CenterBroadcast, CountDialog } from '../../ui';

const { ITEM_ZUANSHI } = ItemDefine;

/** Buys further challenges of the daily copies. */
export class CopyBuyPanel extends CountDialog {
  static readonly instance = new CopyBuyPanel();

  GC_COPY_BUY_CHALLENGE_QUERY(type: number, _item: number, price: number, curBuyCnt: number, maxBuyCnt: number): void {
    const left = maxBuyCnt - curBuyCnt;
    if (left <= 0) {
      CenterBroadcast.show(LangManager.getLang('今日购买次数已用完'));
      return;
    }
    // Read anew each time: who runs short may get more and come back here.
    const held = () => Hero.getAttr(RoleAttr.ZUANSHI);
    this.choose({
      item: Object.assign(new ItemData(), { id: ITEM_ZUANSHI, icon: ITEM_ZUANSHI, name: LangManager.getLang('挑战次数') }),
      price: {
        icon: `res/image/com/equipment/${ITEM_ZUANSHI}.png`,
        text: count => `${Utils.numberFix(held())}/${Utils.numberFix(price * count)}`,
        isShort: count => held() < price * count,
      },
      // Who can't pay for one has no choice.
      get most() {
        return held() < price ? 1 : left;
      },
      start: 1,
      note: LangManager.getLangArg('今日可兑换次数：{1}', [left]),
      label: '购买',
      stays: true,
      done(count) {
        if (held() < price) CenterBroadcast.show(LangManager.getLang('元宝不足'));
        else askOnce('GC_COPY_BUY_CHALLENGE_CNT', () => Msg.CG_COPY_BUY_CHALLENGE_CNT(type, count));
      },
    });
  }
}
