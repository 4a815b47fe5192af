/*
 * Exports a table of one function, which opens the shared buying panel on a fixed offer: 50 of
 * item 112 for 3750, up to 5 times.
 */
import { GetWayShop, GOODS, ItemData } from '../../net';
import { CommonShopBuyPanel } from './CommonShopBuyPanel';

const fruit = Object.assign(new ItemData(112, 50), { icon: 112, name: '进阶果', rare: 4 });

export default {
  CommonShopBuyPanel: () =>
    CommonShopBuyPanel.instance.show(
      Object.assign(new GetWayShop(), {
        shopType: 1,
        name: '杂货铺',
        desc: '每次可得50个',
        item: Object.assign(new GOODS(), { itemData: fruit, needItemID: 101, price: 3750, maxCanBuy: 5 }),
      }),
    ),
};
