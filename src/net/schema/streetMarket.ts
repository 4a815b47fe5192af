import { schema } from './format';

export default schema({
  records: {
    // The stock market
    StockNet: { countryID: 'i8', avgPrice: 'i32', nowPrice: 'i32', myGet: 'i16' }, // myGet: shares held
    StockRankRewardNet: { id: 'i8', rankMin: 'i32', rankMax: 'i32', item: 'ItemData[]' },
    StockTrendNet: { priceList: 'i32[]' }, // oldest first

    // The memorial gate (PAIFANG), a game of matching cards
    PAIFANG_CARDS: {
      id: 'i8',
      show: 'i32', // picture on its face
      camp: 'i8',
      grade: 'i8', // hero grade
      state: 'i8', // 0 face down, 1 waits for its pair, 2 matched
    },
    PAIFANG_REWARD: {
      id: 'i8',
      item: 'ItemData',
      need: 'i8', // pairs matched
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
  },
  client: {
    CG_JIESHI_ENTER_QUERY: [2295, {}],

    // The stock market
    CG_STOCK_QUERY: [1550, { countryID: 'i32' }],
    CG_STOCK_EXCHANGE: [1549, { countryID: 'i32', cnt: 'i32' }], // cnt: below 0 sells
    CG_STOCK_RANK_REWARD: [2364, {}],
    CG_STOCK_BIGYUEKA_TIP_QUERY: [1548, {}],

    // The memorial gate (PAIFANG), a game of matching cards
    CG_PAIFANG_QUERY: [2330, {}],
    CG_PAIFANG_SELECT: [2331, { id: 'i32' }],
    CG_PAIFANG_SELECT_YJ: [2332, {}], // turns every card
    CG_PAIFANG_GET: [2329, { id: 'i32' }],
  },
  server: {
    GC_JIESHI_ENTER_QUERY: [3801, 'StockMarketHandler', { paiFangOpen: 'i32' }], // paiFangOpen: 1 for who may enter the gate
    // isBigYueKa: has the large month card
    GC_STOCK_QUERY: [
      3802,
      'StockMarketHandler',
      {
        countryID: 'i32',
        isCanExchange: 'i32',
        refreshTime: 'i32',
        txtMsg: 'string',
        buyLimit: 'i32',
        buyCnt: 'i32',
        isBigYueKa: 'i32',
        stockList: 'StockNet[]',
        trendList: 'StockTrendNet',
        tips: 'string',
      },
    ],
    GC_STOCK_EXCHANGE: [3803, 'StockMarketHandler', { countryID: 'i32', stock: 'StockNet', buyCnt: 'i32' }],
    GC_STOCK_RANK_REWARD: [3804, 'StockMarketHandler', { list: 'StockRankRewardNet[]' }],
    GC_STOCK_BIGYUEKA_TIP_QUERY: [3805, 'StockMarketHandler', { state: 'i32', txtBigYueKa: 'string', panelID: 'i32' }],
    // nowUse: diamonds spent today; nowCnt: kerchiefs held; yjCost: cost of turning every card; rongyaoyk: has the honour
    // card; costAdd: diamonds and the kerchiefs they bring
    GC_PAIFANG_QUERY: [
      3806,
      'StockMarketHandler',
      {
        leftTime: 'i32',
        nowUse: 'f64',
        nowCnt: 'i32',
        list: 'PAIFANG_CARDS[]',
        reward: 'PAIFANG_REWARD[]',
        matchCnt: 'i32',
        yjCost: 'ItemData',
        rongyaoyk: 'i32',
        costAdd: 'i32[]',
      },
    ],
    GC_PAIFANG_SELECT: [3807, 'StockMarketHandler', { id: 'i32[]', state: 'i32', nowCnt: 'i32', matchCnt: 'i32' }],
    GC_PAIFANG_GET: [3808, 'StockMarketHandler', { id: 'i32' }],
  },
});
