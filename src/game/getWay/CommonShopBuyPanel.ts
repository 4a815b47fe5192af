import { LangManager, Utils } from '../../core';
import { type GetWayShop, Msg } from '../../net';
import { BagData, CountDialog, heldOf } from '../../ui';

/** Buys what a shop offers of something that is missing. */
export class CommonShopBuyPanel extends CountDialog {
  static readonly instance = new CommonShopBuyPanel();

  show({ shopType, item: goods, name, desc }: GetWayShop): void {
    const { itemData: item, itemIndex, needItemID: id, price, maxCanBuy, nowBuy } = goods;
    const money = () => heldOf({ id });
    const left = maxCanBuy > 0 ? maxCanBuy - nowBuy : Number.POSITIVE_INFINITY;
    this.choose({
      item,
      title: name,
      desc: LangManager.getLang(desc),
      label: '购买',
      start: 1,
      // Who cannot pay for a single one hears from the server what he lacks.
      get most() {
        return Math.max(Math.min(left, Math.floor(money() / price)), 1);
      },
      price: {
        icon: `res/image/com/equipment/${id}.png`,
        text: count => `${Utils.formatNumber(money())}/${price * count}`,
        isShort: count => money() < price * count,
      },
      note: LangManager.getLangArg('拥有:{1}', [Utils.formatNumber(BagData.getCountByID(item.id))]),
      done: count => Msg.CG_SHOP_BUY(shopType, item.id, itemIndex, count),
    });
  }
}
