import { ItemDefine } from '../../core/ids/ItemDefine';

// The shops that the server keeps, by their numbers.

export const SHOP_TYPE_MARKET = 1;
/** Runes for the tactics of heroes. */
export const SHOP_TYPE_ZHANFA = 2;

/** Each sells for the currency of one feature. */
export const JITAN_SHOP = 3;
export const TURNTABLESHOP = 4;
export const SPORTS_SHOP = 5;
export const TRIALS_SHOP = 6;
export const GUILD_SHOP = 8;
export const ZHEKOU_SHOP = 14;
export const FOG_SHOP = 15;
export const CAOYUN_SHOP = 16;
export const HUFU_SHOP = 17;
export const LONGMAI_SHOP = 18;
export const FISH_SHOP = 19;

/** The two tabs of the rune shop. */
export const RUNE_SHOPS = [7, 9] as const;

/** That of the battle of kings. */
export const SHOP_TYPE10 = 10;

/** Below the secret realm, one for each layer. */
export const SHOP_TYPE_UNION_TERR_RELIC_1 = 11;
export const SHOP_TYPE_UNION_TERR_RELIC_2 = 12;
export const SHOP_TYPE_UNION_TERR_RELIC_3 = 13;

interface ExchangeShop {
  title: string;
  currency: number;
}

export const exchangeShops: Readonly<Record<number, ExchangeShop>> = {
  [ZHEKOU_SHOP]: { title: '元宝商店', currency: ItemDefine.ITEM_ZUANSHI },
  [SPORTS_SHOP]: { title: '竞技商店', currency: ItemDefine.ITEM_PATH_106 },
  [TRIALS_SHOP]: { title: '斩将商店', currency: ItemDefine.ITEM_PATH_107 },
  [GUILD_SHOP]: { title: '联盟商店', currency: ItemDefine.ITEM_UNION_COIN },
  [FOG_SHOP]: { title: '沙场兑换', currency: ItemDefine.ITEM_FOG },
  [CAOYUN_SHOP]: { title: '漕运商店', currency: ItemDefine.ITEM_YUSHI },
  [HUFU_SHOP]: { title: '通宝商店', currency: ItemDefine.ITEM_HUFU_COIN },
  [LONGMAI_SHOP]: { title: '矿脉商店', currency: ItemDefine.ITEM_LONGMAI },
  [FISH_SHOP]: { title: '渔场商店', currency: ItemDefine.ITEM_FISH_SHOP },
  [JITAN_SHOP]: { title: '将魂商店', currency: ItemDefine.ITEM_PATH_105 },
  [TURNTABLESHOP]: { title: '许愿商店', currency: ItemDefine.ITEM_PATH_108 },
  [SHOP_TYPE10]: { title: '巅峰商店', currency: 500 },
};
