import { features, Global, ItemDefine, LangManager } from '../../core';
import { pointer } from '../../engine';
import { askOnce, type BuyItem, DOUBLE_TAP, handle, isAsked, Msg } from '../../net';
import { PlatformManager, priceOf } from '../../platform';
import { Alert, BagData, Panel } from '../../ui';

declare global {
  interface Features {
    ShopDefine: typeof ShopDefine;
  }
}

/** Purchases with real money. Whether one has succeeded shows only in what the server then adds to the player's things. */
export class ShopDefine {
  /** The product that the player has chosen last. */
  static nowItem: BuyItem | null = null;
  /** The number of the click with which he has chosen it. */
  private static click = 0;

  /** One at a time: the answer to a second tap would order the product again. */
  static payItem(item: BuyItem): void {
    if (isAsked('GC_BUY_CHECK')) return;
    ShopDefine.nowItem = item;
    const check = () => {
      ShopDefine.click = pointer.clicks;
      askOnce('GC_BUY_CHECK', () => Msg.CG_BUY_CHECK(item.buyID), DOUBLE_TAP);
    };
    if (Global.GLOBAL_LANG === LangManager.KR && item.notRefund === 1) ShopDefine.specialShopAlert(check);
    else check();
  }

  /** The server lets the player buy it, who may have left the shop since. */
  static GC_BUY_CHECK(item: BuyItem): void {
    const { nowItem } = ShopDefine;
    if (nowItem?.buyID !== item.buyID || Panel.hasGoneOn(ShopDefine.click)) return;
    const vouchers = BagData.getCountByID(ItemDefine.ITEM_DJQ);
    // Vouchers are worth the normal price, also where the first purchase costs less.
    if (vouchers > 0 && vouchers >= nowItem.cost && item.noCash !== 1) ShopDefine.offerVouchers(item, vouchers);
    else PlatformManager.pay(item);
  }

  private static offerVouchers(item: BuyItem, count: number): void {
    const question = LangManager.getLang('当前剩余') + count + LangManager.getLang('张代金券，是否使用代金券进行购买？');
    const pay = (answer: number) => {
      if (answer === Alert.CONFIRM) Msg.CG_BUY_VOUCHER(item.buyID);
      else if (answer === Alert.CANCEL) PlatformManager.pay(item);
    };
    Alert.show(question, pay, Alert.TWO, false, '', '直接付款', '使用代金券');
  }

  /** Laws of some places want it said before. */
  static specialShopAlert(callback: () => void): void {
    Alert.show(LangManager.getLang('购买产品后无法退款/取消'), answer => {
      if (answer === Alert.CONFIRM) callback();
    });
  }

  static getPriceNumber(item: BuyItem): number {
    return priceOf(item);
  }

  static getPrice(item: BuyItem): string {
    return LangManager.PriceChar + priceOf(item);
  }

  /** Without the discount of a first purchase. */
  static getSourcePrice(item: BuyItem): string {
    return LangManager.PriceChar + item.cost;
  }
}

features.ShopDefine = ShopDefine;
handle('ShopHandler', { GC_BUY_CHECK: ShopDefine.GC_BUY_CHECK });
