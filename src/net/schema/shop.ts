import { schema } from './format';

export default schema({
  records: {
    // An offer of a shop
    GOODS: {
      itemData: 'ItemData',
      itemIndex: 'i32', // number of the offer
      needItemID: 'i32', // currency
      price: 'i32',
      nowBuy: 'i16',
      maxCanBuy: 'i16', // 0 no limit
      missTime: 'i32', // when the offer goes
      zhekou: 'i32', // price in percent of the full one
      order: 'i16',
      vipLv: 'i8',
      arg: 'i32[]',
    },
    AutoBuyItem: {
      item: 'ItemData',
      shopIndex: 'i32', // number of the offer
      needItemID: 'i32', // currency
      price: 'i32',
      state: 'i8', // 1 chosen for automatic purchase
    },
    // A purchase with real money
    BuyItem: {
      buyID: 'i32', // product id of the host
      region: 'string',
      cost: 'f64',
      icon: 'i32',
      name: 'string',
      desc: 'string',
      firstCost: 'f64',
      isFirst: 'i8', // 1 firstCost applies
      noCash: 'i8', // 1 not payable with vouchers
      notRefund: 'i8', // 1 asks before paying
    },
  },
  client: {
    CG_SHOP_QUERY: [416, { shopType: 'i8' }],
    CG_SHOP_BUY: [415, { shopType: 'i8', itemID: 'i32', itemIndex: 'i32', buyCnt: 'i16' }],
    CG_SHOP_REFRESH: [417, { shopType: 'i8' }],
    CG_SHOP_ACTIVE_QUERY: [1756, { shopType: 'i8' }],
    CG_SHOP_AUTO_BUY_ACTIVE: [1757, { isActive: 'i8', shopType: 'i8' }],
    CG_SHOP_AUTO_LIST_QUERY: [1758, { shopType: 'i8' }],
    CG_SHOP_AUTO_LIST_SELECT: [1760, { select: 'string', shopType: 'i8' }], // select: numbers of the offers joined by commas
    CG_SHOP_AUTO_LIST_RECORD: [1759, { shopType: 'i8' }],
    CG_ITEM_BUY_QUERY: [257, { id: 'i32' }],
    CG_ITEM_BUY: [256, { id: 'i32', buyType: 'i32', cnt: 'i32' }], // buyType: 1 or 10 at once
    CG_ITEM_COMMON_BUY_QUERY: [243, { itemID: 'i32' }],
    CG_ITEM_COMMON_BUY: [2294, { itemID: 'i32', cnt: 'i32' }],

    // Gold for diamonds
    CG_JINBI_EXCHANGE_QUERY: [260, {}],
    CG_JINBI_EXCHANGE_DO: [259, { type: 'i8' }], // type: 1 free, 2 and 3 paid

    // Purchases with real money
    CG_BUY_CHECK: [2160, { buyID: 'i32' }],
    CG_BUY_VOUCHER: [2162, { buyID: 'i32' }],
    CG_BUY_TOKEN: [2161, { buyID: 'i32' }],
    // Sent after the host has taken the payment; yuanbao: amount in the host's currency
    CG_TENCENT_BUY: [446, { logintype: 'i32', openid: 'string', openkey: 'string', pf: 'string', yuanbao: 'i32', buyID: 'i32' }],
  },
  server: {
    // diamondCnt: refreshes paid with diamonds
    GC_SHOP_QUERY: [
      1801,
      'ShopHandler',
      {
        shopType: 'i32',
        list: 'GOODS[]',
        refreshItemID: 'i32',
        refreshItemCnt: 'i32',
        nextRefreshTime: 'i32',
        freeCnt: 'i32',
        freeMax: 'i32',
        diamondCnt: 'i32',
        diamondMax: 'i32',
        notice: 'i32',
      },
    ],
    GC_SHOP_BUY: [1802, 'ShopHandler', { shopType: 'i32', item: 'ItemData' }],
    GC_SHOP_DOT: [1803, 'ShopHandler', { dotList: 'i32' }], // one bit a shop
    GC_SHOP_ACTIVE_QUERY: [1804, 'ShopHandler', { isActive: 'i32', shopType: 'i32' }],
    GC_SHOP_AUTO_LIST_QUERY: [1805, 'ShopHandler', { autoBuyList: 'AutoBuyItem[]', shopType: 'i32' }],
    // record: time and texts joined by "|"
    GC_SHOP_AUTO_LIST_RECORD: [
      1806,
      'ShopHandler',
      { recordList: [{ day: 'i32', record: 'string' }], isLast: 'i32', shopType: 'i32' },
    ],
    // jinbiCnt: gold of each tier; leftExchange: uses left of each; needItemCnt: costs of the two paid ones
    GC_JINBI_EXCHANGE_QUERY: [1807, 'ShopHandler', { jinbiCnt: 'f64[]', leftExchange: 'i32[]', needItemCnt: 'i32[]' }],
    GC_ITEM_BUY_QUERY: [
      1808,
      'ItemHandler',
      { item: 'ItemData[]', costOne: 'ItemData[]', costTen: 'ItemData[]', buyCnt: 'i32', maxCnt: 'i32' },
    ],
    GC_ITEM_BUY: [1809, 'ItemHandler', { id: 'i32' }],
    GC_ITEM_COMMON_BUY_QUERY: [1810, 'ItemHandler', { item: 'ItemData', price: 'f64' }],
    GC_ITEM_COMMON_BUY: [1811, 'ItemHandler', { itemID: 'i32' }],
    GC_BUY_CHECK: [1812, 'ShopHandler', { item: 'BuyItem' }],
  },
});
