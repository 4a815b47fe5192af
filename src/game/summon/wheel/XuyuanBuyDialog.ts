import { features, Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { askOnce, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, CountDialog } from '../../../ui';

const MOST = 9999;
/** Coins of the better wheel are not for sale. */
const BETTER = 2;

/** Buys coins for the plain wheel. It stays until the server has confirmed. */
export class XuyuanBuyDialog extends CountDialog {
  static readonly instance = new XuyuanBuyDialog();

  show(type: number, pri: number, item: ItemData): void {
    // Read anew each time: who runs short may leave to get more ingots, and then comes back here.
    const held = () => Hero.getAttr(RoleAttr.ZUANSHI);
    this.choose({
      item,
      price: {
        icon: `res/image/com/equipment/${ItemDefine.ITEM_ZUANSHI}.png`,
        text: count => `${Utils.numberFix(held())}/${Utils.numberFix(pri * count)}`,
        isShort: count => held() < pri * count,
      },
      get most() {
        return Math.min(Math.floor(held() / pri), MOST) || 1;
      },
      start: 1,
      stays: true,
      done: count => this.buy(type, count),
    });
  }

  GC_BUY_ZHUANPAN_CNT(): void {
    this.close();
    CenterBroadcast.show(LangManager.getLang('兑换成功'));
    features.XuyuanPanel?.GC_BUY_ZHUANPAN_CNT();
  }

  private buy(type: number, count: number): void {
    if (type === BETTER) CenterBroadcast.show(LangManager.getLang('高级许愿币暂时不可兑换'));
    else if (count === 0) this.close();
    else askOnce('GC_BUY_ZHUANPAN_CNT', () => Msg.CG_BUY_ZHUANPAN_CNT(type, count));
  }
}
