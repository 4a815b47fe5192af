import { schema } from './format';

export default schema({
  records: {
    AbsShopNet: {
      id: 'i32',
      items: 'ItemData[]',
      name: 'string',
      buyItem: 'BuyItem',
      leftCnt: 'i8', // 0 or less sold out
      color: 'i8',
    },
    AbsActShop: {
      item: 'ItemData',
      cnt: 'i32', // exchanges left
      needItem: 'ItemData',
      id: 'i32',
      zhekou: 'i32', // price in percent of the full one
    },
    AbsActDiamondBox: { id: 'i16', price: 'f64', reward: 'ItemData[]', cnt: 'i8' }, // price: in diamonds; cnt: purchases left
    OwnShopItemNet: {
      index: 'i32', // number of the offer
      item: 'ItemData',
      nowCnt: 'i8', // purchases made
      maxCanBuy: 'i8', // 0 no limit
      costItem: 'ItemData[]', // empty when it costs real money
      BuyItem: 'BuyItem[]',
      needZhanDouLi: 'i32', // power needed
      jiaoBiao: 'i8', // corner badge
      order: 'i8',
    },
    // A pack of chosen items
    NdCustomNet: {
      id: 'i32',
      fixed: 'ItemData[]', // always in it
      buyItem: 'BuyItem[]',
      first: 'ItemData[]', // choices of place 1
      second: 'ItemData[]',
      third: 'ItemData[]',
      one: 'ItemData[]', // item chosen for place 1, or none
      two: 'ItemData[]',
      three: 'ItemData[]',
      limitCnt: 'i8',
      nowCnt: 'i8',
      price: 'i32',
      state: 'i8', // 2 sold out
      name: 'string',
    },
    PremiumGift: {
      id: 'i32',
      item: 'ItemData[]',
      cnt: 'i8', // purchases left
      giftVipExp: 'i32', // VIP experience gained
      buyMsg: 'BuyItem',
      model: 'i32', // figure of the hero shown
    },
    GiftBadges: { id: 'i32', jiaoBiao: 'GiftBadge[]' }, // id: pack
    GiftBadge: { itemID: 'i32', jiaoBiao: 'i32' }, // jiaoBiao: 1 great value, 2 double
    // A pack offered at the right moment
    TuiSongLiBao: {
      id: 'i32',
      leftTime: 'i32',
      desc: 'string',
      reward: 'ItemData[]',
      bg: 'i16',
      fanli: 'i16', // grade of the rebate
      buyItem: 'BuyItem',
      giftVipExp: 'i32',
      type: 'i8',
      isBuy: 'i8', // 1 bought
      event: 'string',
    },
  },
  client: {
    CG_OWNSHOP_DAY_REWARD: [1497, { absActID: 'i32' }],
    // One choice a place, counted from 1, 0 none; id: event
    CG_ABS_ND_CUSTOM_CHOSE_ITEM: [1938, { id: 'i32', giftId: 'i32', first: 'i8', second: 'i8', third: 'i8' }],
    CG_ABS_ND_CUSTOM_GET: [1939, { id: 'i32', args: 'i32' }], // id: pack; args: event
    CG_PRESENT_TUISONGLIBAO_QUERY: [1834, { absActID: 'i32', id: 'i32' }],
  },
  server: {
    GC_ABS_SHOP_QUERY: [
      11401,
      'AbsActHandler',
      { leftTime: 'i32', isBoxGet: 'i32', list: 'AbsShopNet[]', panelID: 'i32', itemData: 'ItemData[]' },
    ],
    GC_ABS_ACT_ITEM_EXCHANGE_QUERY: [
      11402,
      'AbsActHandler',
      { absActShop: 'AbsActShop[]', absActCake: 'ItemData', panelID: 'i32', ad: 'i32', adDesc: 'string', leftTime: 'i32' },
    ],
    GC_ABS_ACT_DIAMOND_BOX_QUERY: [
      11403,
      'AbsActHandler',
      { panelID: 'i32', diamondBoxMsg: 'AbsActDiamondBox[]', diaLeftTime: 'i32' },
    ],
    // limitBuy: kind of limit
    GC_OWNSHOP_QUERY: [
      11404,
      'AbsActHandler',
      { panelID: 'i32', desc: 'string', limitBuy: 'i32', items: 'OwnShopItemNet[]', dayState: 'i32' },
    ],
    GC_OWNSHOP_DAY_REWARD: [11405, 'AbsActHandler', {}],
    GC_ABS_ND_CUSTOM_QUERY: [11406, 'AbsActHandler', { giftList: 'NdCustomNet[]' }],
    GC_ABS_ND_CUSTOM_SELECT: [11407, 'AbsActHandler', { ret: 'i32' }],
    GC_ABS_ACT_PREMIUM_GIFT_QUERY: [
      11408,
      'AbsActHandler',
      {
        premiumGiftMsg: 'PremiumGift[]',
        premiumGiftLeftTime: 'i32',
        panelID: 'i32',
        absActId: 'i32',
        status: 'i32',
        param: 'i32',
        ad: 'i32',
        jiaoBiaos: 'GiftBadges[]',
        yjBuyID: 'i32',
        dayReward: 'ItemData[]',
      },
    ],
    GC_ABS_ACT_HERO_GIFT_QUERY: [11409, 'AbsActHandler', { status: 'i32', actId: 'i32', body: 'i32', gift: 'PremiumGift[]' }],
    // status: 1 bought; fakePrice: former price; mrItems: given on each login day
    GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY: [
      11410,
      'AbsActHandler',
      {
        status: 'i32',
        panelID: 'i32',
        fakePrice: 'i32',
        gift: 'PremiumGift',
        mrItems: 'ItemData[]',
        leftTime: 'i32',
        bg: 'i32',
        jiaoBiaos: 'GiftBadges[]',
      },
    ],
    // libao: pack
    GC_PRESENT_TUISONGLIBAO_QUERY: [11411, 'AbsActHandler', { absActID: 'i32', isEnd: 'i32', libao: 'TuiSongLiBao[]' }],
    GC_PRESENT_TUISONGLIBAO_BUY: [11412, 'AbsActHandler', { id: 'i32' }],
    GC_PRESENT_TUISONGLIBAO_LIST: [
      11413,
      'AbsActHandler',
      { idList: [{ id: 'i32', eventType: 'string', time: 'i32' }], absActID: 'i32', eventType: 'string' },
    ],
  },
});
