/*
 * Turns a merchant's good into an offer for the shelves and asks the player whether to buy it.
 * Both ways share offerOf, so shelf and dialog show the same price and currency.
 */
import { ItemDefine } from '../../core';
import { askOnce, type DilaoShopNet, Msg } from '../../net';
import { CommonBuyPanel, heldOf, type Offer } from '../../ui';

const { ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;

/** Something of the merchants, of a tier from 1 on. There is one of each. */
export const offerOf = (good: DilaoShopNet, tier: number): Offer => ({
  item: good.item,
  currency: good.zuanshi ? ITEM_ZUANSHI : ITEM_GOLD,
  price: good.zuanshi || good.jinbi,
  discount: good.zhekou,
  // Runs when the offer is opened, not while it is built; otherwise offerOf and askToBuy would
  // call each other without end.
  open: () => askToBuy(good, tier),
});

export function askToBuy(good: DilaoShopNet, tier: number): void {
  const { item, currency, price } = offerOf(good, tier);
  const buy = (count: number) => {
    // A count of 0 buys nothing. The count is not sent, as there is just one of each.
    if (count > 0) askOnce('GC_DILAO_SHOP_BUY', () => Msg.CG_DILAO_SHOP_BUY(tier, good.index));
  };
  CommonBuyPanel.instance.setMaxCnt(1);
  CommonBuyPanel.instance.show(
    item,
    `res/image/com/equipment/${currency}.png`,
    price,
    heldOf({ id: currency }),
    buy,
    1,
    false,
    true,
  );
}
