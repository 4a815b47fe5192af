/*
 * Offers a table of functions, each of which opens one shop screen when called. Keys with a colon
 * name a variant of the same screen, opened with another argument. The buying screen needs goods
 * to show, so two sample items are built once when the module loads and wrapped in an offer at
 * each call.
 */
import { Attr, Equip, GOODS, ItemData } from '../../net';
import { ZahuopuPanel } from '../market/ZahuopuPanel';
import { ExchangeShopPanel } from './ExchangeShopPanel';
import { ShopBuyPanel } from './ShopBuyPanel';
import { ShopBuyRecordDialog } from './ShopBuyRecordDialog';
import { ShopZidongListDialog } from './ShopZidongListDialog';
import { GUILD_SHOP, SHOP_TYPE_ZHANFA } from './shopTypes';

/**
 * Object.assign fills a real Attr and returns that same instance, so whatever the class defines
 * stays on it.
 */
const attr = (key: number, value: number) => Object.assign(new Attr(), { key, value });
const sword = Object.assign(new ItemData(21601, 1), {
  icon: 21601,
  name: '绝世长剑',
  rare: 6,
  mainType: 2,
  subType: 1,
  opflag: 3,
  equip: [Object.assign(new Equip(), { attr: [attr(101, 4320), attr(103, 960)], job: 2, jobAttr: [attr(110, 300)] })],
});
const chest = Object.assign(new ItemData(1005, 3), { icon: 1005, name: '绝世宝箱', rare: 6, mainType: 1, opflag: 1 });
chest.desc2 = '沉甸甸的，摇一摇叮当作响。';
/**
 * Each call makes a new GOODS around the item it is given; the item itself is shared between
 * calls.
 */
const offer = (itemData: ItemData) => Object.assign(new GOODS(), { itemData, needItemID: 110, price: 500 });

export default {
  ShopPanel: () => ZahuopuPanel.instance.show(),
  'ShopPanel:tactics': () => ZahuopuPanel.instance.show(ZahuopuPanel.ZHANFA),
  'ExchangeShopPanel:guild': () => ExchangeShopPanel.instance.show(GUILD_SHOP),
  ShopZidongListDialog: () => ShopZidongListDialog.instance.show(SHOP_TYPE_ZHANFA),
  ShopBuyRecordDialog: () => ShopBuyRecordDialog.instance.show(SHOP_TYPE_ZHANFA),
  ShopBuyPanel: () => ShopBuyPanel.instance.show(offer(sword), 9),
  'ShopBuyPanel:item': () => ShopBuyPanel.instance.show(offer(chest), 9),
};
