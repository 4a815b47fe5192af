/*
 * Fills a goods cell with its offer and, once a count is chosen, sends the purchase with the shop
 * type, the item's id and its shelf index.
 */
import { registerNode, view } from '../../engine';
import { type GOODS, Msg } from '../../net';
import { offerOf, Widget } from '../../ui';

/** Something that a shop sells. */
export class ShopGrid1 extends view('shop/ShopGrid1', Widget) {
  setData(value: GOODS, type: number): void {
    const { itemData, itemIndex } = value;
    this.goods.show({ ...offerOf(value), tells: true }, count => Msg.CG_SHOP_BUY(type, itemData.id, itemIndex, count));
  }
}

registerNode('shop/ShopGrid1', ShopGrid1);

declare global {
  interface SceneClasses {
    'shop/ShopGrid1': ShopGrid1;
  }
}
