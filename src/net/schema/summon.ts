import { schema } from './format';

export default schema({
  records: {
    // A pool of heroes
    DrawCardNet: {
      id: 'i8',
      time: 'i32', // until the next free draw
      adCnt: 'i8',
      adMaxCnt: 'i8',
      isRed: 'i32', // red dot
      drawCnt: 'i8', // draws left before several at once open
      items: 'ItemData[]', // price of one draw, then of several
      zuanshi: 'ItemData[]', // the diamonds it costs
    },
    DrawCardOpNet: {
      id: 'i8',
      op: 'i8', // 1 one draw, 2 several
      heros: 'HeroNiceNet[]',
      time: 'i32',
      adCnt: 'i8',
      adMaxCnt: 'i8',
      drawSc: 'i8', // 0 until the first draw of several
      drawCnt: 'i8',
      items: 'ItemData[]', // what the draw gave besides
    },
    // A hero drawn
    HeroNiceNet: {
      heroSimple: 'HeroSimple[]',
      itemData: 'ItemData[]', // fragments in place of the hero
      body: 'string',
      weightLv: 'i8', // tier mark
      isNew: 'i8',
    },
    DrawCardPreNet: {
      id: 'i8',
      name: 'string',
      weight: 'i16', // chance of the hero
      weightSuiPian: 'i16', // chance of its fragments
    },
    BlessNet: {
      point: 'i32', // gathered
      pointNode: 'i32', // next milestone
      heros: 'HeroSimple[]',
      openCnt: 'i16', // draws left before it opens
      isOpen: 'i8',
    },
    // A milestone of the blessing
    BlessDataNet: {
      field: 'i8', // its wish pool
      point: 'i32',
      weightLv: 'i8',
      isLock: 'i8', // 0 locked
      isReward: 'i8', // 0 not reached, 1 claimable, 2 claimed
      heros: 'HeroSimple[]',
    },
    WishPoolNet: {
      id: 'i8',
      field: 'i8', // place that it fills
      isLock: 'i8', // 0 locked
      weightLv: 'i8',
      unlockDesc: 'string',
      unlockCnt: 'i16',
      name: 'string',
      heros: 'HeroSimpleWishNet[]',
    },
    // A place of the wish list
    WishHeroNet: {
      idx: 'i8', // its pool's field
      isLock: 'i8', // 0 locked
      weightLv: 'i8',
      hero: 'HeroSimple[]',
    },
    WishCardNet: { drawCnt: 'i32', unlockCnt: 'i32', wishHeros: 'WishHeroNet[]' },
    HeroSimpleWishNet: { hero: 'HeroSimple', idx: 'i8' }, // idx: above 0 chosen
    RecommendLineupNet: {
      id: 'i8',
      name: 'string',
      desc: 'string',
      reward: 'ItemData',
      flag: 'i8', // 0 not reached, 1 claimable, 2 claimed
      like: 'i32',
      progress: 'i8', // heroes collected
      maxProgress: 'i8',
      heros: 'HeroSimpleNet[]',
      isLike: 'i8',
    },
    HeroSimpleNet: { hero: 'HeroSimple' },

    // The wishing wheel (ZHUANPAN)
    RewardData: { id: 'i32', item: 'ItemData', chance: 'i32', getCnt: 'i8', maxCnt: 'i8' }, // maxCnt: 0 no limit
  },
  client: {
    CG_DRAWCARD_QUERY: [2211, {}],
    CG_DRAWCARD_OP: [136, { id: 'i8', op: 'i8' }], // op: 1 one draw, 2 several, 3 free after an advertisement
    CG_DRAWCARD_OP_PREVIEW: [2210, {}],
    CG_DRAWCARD_WISH_QUERY: [2213, {}],
    CG_DRAWCARD_WISH_OP: [1994, { id: 'i8', field: 'i8', heroID: 'i32', op: 'i8' }],
    CG_DRAWCARD_WISH_BLESS: [2212, {}],
    CG_DRAWCARD_WISH_BLESS_OP: [2000, { id: 'i8', field: 'i8', heroID: 'i32', op: 'i8' }],
    CG_DRAWCARD_WISH_BLESS_REWARD: [2001, { field: 'i8' }],
    CG_DRAWCARD_WISH_RECOMMEND: [2214, {}],
    CG_DRAWCARD_WISH_RECOMMEND_REWARD: [2002, { id: 'i32' }],
    CG_DRAWCARD_WISH_RECOMMEND_LIKE: [2003, { id: 'i32' }],

    // Summoning and replacing heroes by camp (XIANZHI)
    CG_XIANZHI_ZHAOHUAN_DO: [2443, { camp: 'i32', cnt: 'i32' }],
    CG_XIANZHI_DETAIL: [547, { camp: 'i8' }],
    CG_XIANZHI_QUERY: [548, { type: 'i8' }],
    CG_XIANZHI_ZHIHUAN_QUERY: [552, { heroID: 'i32', heroIndex: 'i32' }],
    CG_XIANZHI_ZHIHUAN_PREVIEW: [2444, { camp: 'i32', star: 'i32' }],
    CG_XIANZHI_ZHIHUAN_DO: [550, { heroID: 'i32', heroIndex: 'i32' }],

    // The limited elite summon
    CG_ABS_ACT_SUMMON_ELITE_XINYI: [1716, { absActID: 'i32' }], // the wished hero
    CG_ABS_ACT_SUMMON_ELITE_CHOOSE: [1715, { absActID: 'i32', heroID: 'i32' }],
    CG_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY: [2117, { absActID: 'i32' }],
    CG_ABS_ACT_SUMMON_ELITE_DRAW: [2118, { absActID: 'i32', op: 'i32' }], // op: 1 one draw, 2 ten
    CG_FIRST_CHARGE_REPEAT_VIDEO: [1533, { absActID: 'i32', heroID: 'i32' }], // shows the hero in a battle

    // The thousand draws
    CG_THOUSAND_DRAWCARD_GET: [1358, { absActID: 'i32', idx: 'i8' }],
    CG_THOUSAND_DRAWCARD_SELECTED: [1359, { absActID: 'i32', idx: 'i32' }],

    // The wishing wheel (ZHUANPAN)
    CG_ZHUANPAN_QUERY: [2447, { type: 'i32' }],
    CG_ZHUANPAN_REFRESH: [556, { type: 'i32' }],
    CG_ZHUANPAN_GET_REWARD: [553, { type: 'i8', cnt: 'i16' }],
    CG_ZHUANPAN_RECORD_QUERY: [555, { type: 'i8' }],
    CG_BUY_ZHUANPAN_CNT: [2163, { type: 'i32', cnt: 'i32' }],
  },
  server: {
    GC_DRAWCARD_QUERY: [
      5201,
      'DrawCardHandler',
      { list: 'DrawCardNet[]', drawSc: 'i32', wishCard: 'WishCardNet', bless: 'BlessNet' },
    ],
    GC_DRAWCARD_OP: [5202, 'DrawCardHandler', { data: 'DrawCardOpNet' }],
    GC_DRAWCARD_OP_PREVIEW: [5203, 'DrawCardHandler', { isEnd: 'i32', list: 'DrawCardPreNet[]', heroList: 'HeroSimple[]' }],
    GC_DRAWCARD_WISH_QUERY: [
      5204,
      'DrawCardHandler',
      { wishCard: 'WishCardNet', wishPool: 'WishPoolNet[]', recommendFlag: 'i32' },
    ],
    GC_DRAWCARD_WISH_BLESS: [
      5205,
      'DrawCardHandler',
      { point: 'i32', maxPoint: 'i32', leftTime: 'i32', bless: 'BlessDataNet[]', wishPool: 'WishPoolNet[]', drawCnt: 'i32' },
    ],
    GC_DRAWCARD_WISH_RECOMMEND: [5206, 'DrawCardHandler', { list: 'RecommendLineupNet[]' }],
    GC_XIANZHI_ZHAOHUAN_DO: [5207, 'XianzhiHandler', { camp: 'i32', list: 'HeroNiceNet[]' }],
    GC_XIANZHI_DETAIL: [5208, 'XianzhiHandler', { list: 'ItemData[]' }],
    GC_XIANZHI_QUERY: [5209, 'XianzhiHandler', { type: 'i32', itemID: 'i32' }],
    GC_XIANZHI_ZHIHUAN_QUERY: [
      5210,
      'XianzhiHandler',
      { heroID: 'i32', heroIndex: 'i32', hero: 'HeroSimple', heroStatic: 'HeroStatic' },
    ],
    GC_XIANZHI_ZHIHUAN_PREVIEW: [5211, 'XianzhiHandler', { list: 'HeroSimple[]' }],
    GC_XIANZHI_ZHIHUAN_DO: [5212, 'XianzhiHandler', { hero: 'HeroSimple' }],
    GC_ABS_ACT_SUMMON_ELITE_QUERY: [
      5213,
      'AbsActHandler',
      {
        id: 'i32',
        nextFreeTime: 'i32',
        leftCnt: 'i32',
        heroItems: 'HeroSimple[]',
        items: 'ItemData[]',
        zuanshi: 'ItemData[]',
        leftTime: 'i32',
      },
    ],
    GC_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY: [
      5214,
      'AbsActHandler',
      { heros: 'HeroSimple[]', details: [{ str: 'string' }], beginTime: 'i32', endTime: 'i32', newHero: 'i32' },
    ],
    GC_ABS_ACT_SUMMON_ELITE_XINYI: [
      5215,
      'AbsActHandler',
      { absActID: 'i32', heroItems: 'HeroSimple[]', heroID: 'i32', newHero: 'i32[]' },
    ],
    // status: group chosen, 0 none; heroList: the groups kept
    GC_THOUSAND_QUERY: [
      5216,
      'AbsActHandler',
      { leftCnt: 'i32', leftTime: 'i32', endTime: 'i32', idx: 'i32', status: 'i32', heroList: [{ heros: 'HeroNiceNet[]' }] },
    ],
    GC_THOUSAND_DRAWCARD_GET: [5217, 'AbsActHandler', { heroList: 'HeroNiceNet[]', idx: 'i32', leftCnt: 'i32' }],
    GC_THOUSAND_DRAWCARD_REWARD: [5218, 'AbsActHandler', { heroList: 'HeroNiceNet[]' }],
    // itemCnt: cost of one wish, then of ten
    GC_ZHUANPAN_QUERY: [
      5219,
      'ZhuanpanHandler',
      {
        type: 'i32',
        refreshTime: 'i32',
        freeRefreshTime: 'i32',
        item: 'ItemData', // what a wish costs
        itemCnt: 'i32[]',
        zuanshiNeed: 'i32',
        list: 'RewardData[]',
      },
    ],
    GC_ZHUANPAN_GET_REWARD: [5220, 'ZhuanpanHandler', { type: 'i32', list: 'i32[]' }],
    GC_ZHUANPAN_RECORD_QUERY: [5221, 'ZhuanpanHandler', { type: 'i32', record: [{ record: 'string' }] }],
    GC_BUY_ZHUANPAN_CNT: [5222, 'ZhuanpanHandler', {}],
  },
});
