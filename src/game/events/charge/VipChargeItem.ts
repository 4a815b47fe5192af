/*
 * Fills one row of the shop from a pack and its place in the list. It keeps nothing between calls,
 * so setData must set each part anew, also the ones it hides, when a row gets another pack.
 */
import { registerNode, view } from '../../../engine';
import type { TopupItemNet } from '../../../net';
import { Widget } from '../../../ui';
import { ShopDefine } from '../../shop/ShopDefine';

/** So many ingots for so much money. */
export class VipChargeItem extends view('vip/VipChargeItem', Widget) {
  setData({ buyItem, icon, cnt }: TopupItemNet, index: number): void {
    // Places 0, 2 and 4 get the stripe.
    this.imgLine.visible = index % 2 === 0;
    this.imgDouble.visible = buyItem.isFirst === 1;
    this.txtYuanbao.text = cnt;
    this.imgZuanshi.skin = `res/image/com/vip/${icon}.png`;
    this.btnPrice.label = ShopDefine.getPrice(buyItem);
  }
}

registerNode('vip/VipChargeItem', VipChargeItem);

declare global {
  interface SceneClasses {
    'vip/VipChargeItem': VipChargeItem;
  }
}
