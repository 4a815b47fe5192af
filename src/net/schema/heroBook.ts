import { schema } from './format';

export default schema({
  records: {
    HeroBook: {
      canUp: 'i8', // 1 a star can be gained
      itemList: 'ItemData[]', // fragments needed
      hero: 'HeroSimple',
      pos: 'i16',
      getExp: 'i16', // experience to collect
    },
    // A recommended line-up
    ZHENRONGTUIJIAN_INFO: {
      id: 'i32',
      heroList: 'HeroSimple[]',
      name: 'string',
      desc: 'string',
      curProcess: 'i8', // heroes collected
      maxProcess: 'i8',
      needItem: 'ItemData', // reward for collecting it
      flag: 'i8', // 0 not reached, 1 claimable, 2 claimed
      item: 'ItemData', // the pack offered with it
      buyItem: 'BuyItem[]',
      limitCnt: 'i8', // purchases left
    },
  },
  client: {
    CG_HERO_BOOK_QUERY: [228, { camp: 'i8' }],
    CG_HERO_BOOK_DYNAMIC_QUERY: [227, { id: 'i32' }],
    CG_HERO_BOOK_ACTIVE: [1894, { id: 'i32', camp: 'i8' }],
    CG_HERO_BOOK_GET_REWARD: [1200, { id: 'i32' }],
    CG_HERO_BOOK_GET_EXP: [2286, { id: 'i32' }],
    CG_HERO_BOOK_GET_LV: [2287, {}],
    CG_HERO_BOOK_GET_QUERY: [2288, {}], // the rewards of each level
    CG_HERO_LIKE: [2289, {}],

    // Recommended line-ups
    CG_ZHENRONGTUIJIAN_QUERY: [1259, {}],
    CG_ZHENRONGTUIJIAN_GET: [1258, { id: 'i32' }],
  },
  server: {
    GC_HERO_BOOK_QUERY: [
      4201,
      'HeroHandler',
      { camp: 'i32', list: 'HeroBook[]', attr: 'Attr[]', lv: 'i32', exp: 'f64', expMax: 'f64', isEnd: 'i32' },
    ],
    // isget: state of the activation reward
    GC_HERO_BOOK_DYNAMIC_QUERY: [4202, 'HeroHandler', { id: 'i32', data: 'HeroDynamic', isget: 'i32', actReward: 'ItemData' }],
    GC_HERO_BOOK_GET_REWARD: [4203, 'HeroHandler', { id: 'i32' }],
    GC_HERO_BOOK_GET_EXP: [4204, 'HeroHandler', { hero: 'HeroBook', exp: 'f64' }],
    GC_HERO_BOOK_GET_LV: [4205, 'HeroHandler', { attr: 'Attr[]', lv: 'i32', exp: 'f64', expMax: 'f64' }],
    GC_HERO_BOOK_GET_QUERY: [
      4206,
      'HeroHandler',
      { isEnd: 'i32', lv: 'i32', list: [{ lv: 'i32', attr: 'Attr[]', itemList: 'ItemData[]' }] },
    ],
    GC_ZHENRONGTUIJIAN_QUERY: [4207, 'HeroHandler', { list: 'ZHENRONGTUIJIAN_INFO[]' }],
    GC_ZHENRONGTUIJIAN_GET: [4208, 'HeroHandler', { id: 'i32' }],
  },
});
