import { schema } from './format';

export default schema({
  records: {
    // Cards
    TeQuanCard: {
      yueKaReward: 'ItemData[]', // given at the purchase
      dailyGift: 'ItemData[]', // given every day
      leftDays: 'i32',
      giftVipExp: 'ItemData', // VIP experience as an item
      buyCnt: 'i8', // 1 bought
      buyItem: 'BuyItem',
      priceOrg: 'i32',
      type: 'i8', // 1 and 2 month cards, 3 privilege card
      isReward: 'i8', // 1 a free trial waits
    },

    // Funds

    // A level fund
    TequanZSJinjinNet: {
      buyItem: 'BuyItem',
      fundFlag: 'i8', // 1 bought
      lvRewardMsg: 'FundReward[]',
      buyReward: 'ItemData[]',
      desc: 'string', // title and value joined by "|"
    },
    FundReward: {
      id: 'i32',
      lv: 'i16',
      lvReward: 'ItemData', // free
      reward: 'ItemData[]', // paid
      state: 'i8', // of the paid rewards
      freeState: 'i8', // of the free reward
    },
    SuperFundNet: {
      panelID: 'i16',
      canBuy: 'i8', // 1 can be bought, 2 bought
      list: 'SuperFundRewardNet[]',
      vipexp: 'i32',
      zuanshi: 'i32', // diamonds
      buyItem: 'BuyItem',
      fuliRed: 'i8', // not 0 a welfare reward waits
      worth: 'i32',
    },
    SuperFundRewardNet: {
      day: 'i32', // login days
      reward: 'ItemData',
      isGet: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    // A welfare reward
    SuperFundFuliNet: {
      id: 'i32',
      needCnt: 'i32', // funds bought
      items: 'ItemData[]',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    SaodangFundNet: {
      panelID: 'i16',
      isBuy: 'i8',
      buyItem: 'BuyItem',
      list: 'SaodangFundRewardNet[]',
      desc: 'string',
      vipExp: 'i32',
      goPanelID: 'i16',
      bg: 'i16',
      buyReward: 'ItemData[]',
    },
    SaodangFundRewardNet: {
      id: 'i32',
      nowValue: 'i32',
      maxValue: 'i32',
      state: 'i8',
      items: 'ItemData[]',
      reward: 'ItemData[]',
      freeState: 'i8',
    },

    // Top-ups
    TopupItemNet: {
      id: 'i32',
      icon: 'i32',
      vipExp: 'i32',
      isDouble: 'i8',
      buyItem: 'BuyItem',
      cnt: 'i32', // amount it gives
    },
    // A pack of the day, week or month
    RiChangLibao: {
      id: 'i32',
      item: 'ItemData[]',
      cnt: 'i8', // purchases left
      buyItem: 'BuyItem[]', // empty when it is free
    },
    DailyTopUpBoardNet: {
      rank: 'i16',
      roleBase: 'RoleBase[]', // empty for a vacant place
      needValue: 'i32',
      value: 'i32', // tenths of the money unit, like needValue
      isAnonymous: 'i8', // 1 hides the player
    },
    DTBRewardNet: {
      id: 'i32',
      minRank: 'i32',
      maxRank: 'i32', // -1 open-ended
      items: 'ItemData[]',
      needValue: 'i32', // needed to enter the board
    },
    TransferTopupNet: {
      id: 'i8',
      items: 'ItemData[]',
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
      amount: 'i32', // in money
    },
    // A reward for days with a top-up
    JiTianGiftList: {
      id: 'i32',
      cur: 'i32',
      max: 'i32',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      reward: 'ItemData[]',
      desc: 'string',
    },
    VIP_POWER_ITEM: {
      id: 'i8',
      desc: 'string',
      items: 'ItemData[]',
      fakeZuanshi: 'i32', // former price
      needZuanshi: 'i32', // diamonds needed
      needLv: 'i8',
      state: 'i8',
    },
  },
  client: {
    // Funds
    CG_SUPER_FUND_FULI_QUERY: [2367, { absActID: 'i32' }],
    CG_SUPER_FUND_FULI_GET: [445, { absActID: 'i32', id: 'i32' }],

    // Top-ups
    CG_DAILY_TOPUP_BOARD_RANK_QUERY: [1334, { absActID: 'i32' }],
    CG_DAILY_TOPUP_BOARD_ANONYMOUS: [2004, { absActID: 'i32', isAnonymous: 'i8' }],
    CG_TRANSFER_TOPUP_QUERY: [1707, { topupType: 'i8' }],
    CG_TRANSFER_TOPUP_GET: [1706, { topupType: 'i8', idx: 'i8' }],
  },
  server: {
    GC_TEQUAN_CARD_QUERY: [12001, 'AbsActHandler', { card: 'TeQuanCard' }],
    GC_TEQUAN_ZSJIJIN_QUERY: [12002, 'AbsActHandler', { absActID: 'i32', data: 'TequanZSJinjinNet' }],
    // itemListFirst: given at the purchase; item: given every day; state: 0 a reward waits, 1 nothing to claim, 2 not bought
    GC_LIFE_QUERY: [
      12003,
      'AbsActHandler',
      {
        id: 'i32',
        itemListFirst: 'ItemData[]',
        item: 'ItemData[]',
        buyItem: 'BuyItem[]',
        activeNeed: 'i32',
        vipExp: 'i32',
        state: 'i32',
      },
    ],
    GC_LIFEYUANBAOKA2_QUERY: [12004, 'AbsActHandler', { item: 'ItemData', state: 'i32', buyItem: 'BuyItem' }],
    GC_LIFEYUANBAOKA_GET: [12005, 'AbsActHandler', {}],
    GC_TIANXUAN_ACTIVE: [12006, 'AbsActHandler', {}],
    GC_TIANXUAN_GET: [12007, 'AbsActHandler', {}],
    GC_SUPER_FUND_QUERY: [12008, 'AbsActHandler', { data: 'SuperFundNet' }],
    GC_SUPER_FUND_FULI_QUERY: [
      12009,
      'AbsActHandler',
      { panelID: 'i32', buyCnt: 'i32', leftTime: 'i32', list: 'SuperFundFuliNet[]' },
    ],
    GC_SUPER_FUND_FULI_GET: [12010, 'AbsActHandler', { panelID: 'i32', id: 'i32' }],
    // type: 1 day, 2 week, 3 month
    GC_RICHANGLIBAO_QUERY: [12011, 'AbsActHandler', { type: 'i32', richang: 'RiChangLibao[]', nextRefreshTime: 'i32' }],
    GC_TOPUP_QUERY: [12012, 'AbsActHandler', { list: 'TopupItemNet[]' }],
    GC_DAILY_TOPUP_BOARD_QUERY: [
      12013,
      'AbsActHandler',
      {
        panelID: 'i32',
        top3: 'DailyTopUpBoardNet[]',
        reward: 'DTBRewardNet[]',
        myRank: 'i32',
        leftTime: 'i32',
        panelID2: 'i32',
        mainPanelID: 'i32',
      },
    ],
    GC_DAILY_TOPUP_BOARD_RANK_QUERY: [
      12014,
      'AbsActHandler',
      { panelID: 'i32', list: 'DailyTopUpBoardNet[]', myData: 'DailyTopUpBoardNet', desc: 'string', descArg: 'string' },
    ],
    GC_TRANSFER_TOPUP_QUERY: [
      12015,
      'AbsActHandler',
      { weekPay: 'TransferTopupNet[]', day: 'i32', totalTopup: 'i32', leftTime: 'i32' },
    ],
    GC_JITIANGIFT_QUERY: [12016, 'AbsActHandler', { weekPay: 'JiTianGiftList[]' }],
    // list: each day; status: 0 not reached, 1 claimable, 2 claimed
    GC_FIRST_CHARGE_GIFT_QUERY: [
      12017,
      'AbsActHandler',
      {
        list: [{ status: 'i32', items: 'ItemData[]' }],
        value: 'i32',
        actID: 'i32',
        model: 'i32',
        desc: 'string',
        open: 'i32',
        buyItem: 'BuyItem',
        buyReward: 'ItemData[]',
      },
    ],
  },
});
