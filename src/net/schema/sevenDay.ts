import { schema } from './format';

export default schema({
  records: {
    // Targets of the first seven days
    SevenDayTargetDay: { day: 'i32', tags: 'SevenDayTargetTag[]' },
    SevenDayTargetTag: {
      tag: 'i8',
      tagName: 'string',
      state: 'i8', // 1 red dot, 2 finished
      aims: 'SevenDayTargetAim[]',
      libaos: 'SevenDayTargetLibao[]', // packs
      buys: 'SevenDayTargetBuy[]',
    },
    SevenDayTargetAim: {
      id: 'i32',
      desc: 'string',
      items: 'ItemData[]',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      panelID: 'i32',
      nowValue: 'i32',
      maxValue: 'i32',
    },
    SevenDayTargetLibao: {
      id: 'i32',
      desc: 'string',
      items: 'ItemData[]',
      oldPrice: 'i32',
      newPrice: 'i32',
      needVipLv: 'i8',
      state: 'i8', // 2 bought
      needItem: 'ItemData',
      maxCnt: 'i16',
      curCnt: 'i16',
    },
    SevenDayTargetBuy: {
      id: 'i32',
      desc: 'string',
      items: 'ItemData[]',
      itemJBs: 'i8[]', // corner badge of each item
      state: 'i8',
      maxCnt: 'i16',
      curCnt: 'i16',
      giftVipExp: 'i32', // VIP experience gained
      buyMsg: 'BuyItem',
    },
    // A chest
    SevenDayTargetJifen: {
      id: 'i32',
      items: 'ItemData[]',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      needJifen: 'i32', // points needed
    },

    // Login gifts and daily offers
    SevenDayLogin: {
      day: 'i8',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      desc: 'string',
      title: 'i32',
      item: 'ItemData[]',
      showIcon: 'MixHeroItem',
    },
    SevenDayGift: {
      id: 'i16',
      giftVipExp: 'i32',
      item: 'ItemData[]',
      buyMsg: 'BuyItem',
      status: 'i8', // 1 bought
      title: 'i32',
      desc: 'string',
      showIcon: 'MixHeroItem',
    },
    MixHeroItem: { hero: 'HeroSimple[]', item: 'ItemData[]' }, // The first hero is shown, else the first item
  },
  client: {
    // Targets of the first seven days
    CG_SEVENDAYTARGET_DAY_QUERY: [2350, { absActID: 'i32', day: 'i32' }],
    CG_SEVENDAYTARGET_AIM_GET: [221, { absActID: 'i32', id: 'i32' }],
    CG_SEVENDAYTARGET_JIFEN_GET: [2351, { absActID: 'i32', id: 'i32' }], // id: chest
    CG_SEVENDAYTARGET_LIBAO_BUY: [2352, { absActID: 'i32', id: 'i32' }], // id: pack

    // Login gifts and daily offers
    CG_SEVENDAYGIFT_QUERY: [310, { absActID: 'i32', giftType: 'i8' }],
  },
  server: {
    // dayReds: red dot of each day
    GC_SEVENDAYTARGET_QUERY: [
      11601,
      'AbsActHandler',
      {
        leftTime: 'i32',
        jifenList: 'SevenDayTargetJifen[]',
        nowJifen: 'i32',
        nowDay: 'i32',
        data: 'SevenDayTargetDay',
        dayReds: 'i32[]',
        showItems: 'ItemData[]',
      },
    ],
    GC_SEVENDAYTARGET_DAY_QUERY: [11602, 'AbsActHandler', { data: 'SevenDayTargetDay' }],
    GC_SEVENDAYTARGET_AIM_GET: [11603, 'AbsActHandler', { id: 'i32' }],
    GC_SEVENDAYTARGET_JIFEN_GET: [11604, 'AbsActHandler', { id: 'i32' }],
    GC_SEVENDAYTARGET_LIBAO_BUY: [11605, 'AbsActHandler', { id: 'i32' }],
    GC_PRESENT_SEVENDAY_LOGIN_QUERY: [11606, 'AbsActHandler', { list: 'SevenDayLogin[]' }],
    GC_PRESENT_SEVENDAY_LOGIN_GIFT: [11607, 'AbsActHandler', { day: 'i32' }],
    // heroId: figure shown
    GC_SEVENDAYGIFT_QUERY: [11608, 'AbsActHandler', { today: 'i32', giftMsg: 'SevenDayGift[]', heroId: 'i32' }],
    GC_SEVENDAYGIFT_UPDATE: [11609, 'AbsActHandler', { data: 'SevenDayGift' }],
    GC_MERGE_SEVENDAY_LOGIN_QUERY: [11610, 'AbsActHandler', { list: 'SevenDayLogin[]' }],
    GC_MERGE_SEVENDAY_LOGIN_GIFT: [11611, 'AbsActHandler', { day: 'i32' }],
    GC_MERGE_SEVENDAYGIFT_QUERY: [11612, 'AbsActHandler', { today: 'i32', giftMsg: 'SevenDayGift[]' }],
    GC_MERGE_SEVENDAYGIFT_UPDATE: [11613, 'AbsActHandler', { data: 'SevenDayGift' }],
  },
});
