import { schema } from './format';

export default schema({
  records: {
    // Opening of a server: flash sale (MIAOSHA) and rank race (CHONGBANG)
    OpenActMiaoshaNet: {
      id: 'i32',
      name: 'string',
      buyItem: 'BuyItem[]', // empty for the free pack
      items: 'ItemData[]',
      isBuy: 'i8', // 1 bought
    },
    OpenActChongBangNet: {
      rank: 'i16', // 0 or less not ranked
      roleBase: 'RoleBase[]', // empty for a vacant place
      needValue: 'i32',
      desc: 'string',
      value: 'i32',
    },
    OpenActChongBangReward: { id: 'i32', minRank: 'i32', maxRank: 'i32', items: 'ItemData[]', desc: 'string' },

    // Holidays
    HolidayTask: {
      id: 'i32',
      desc: 'string',
      have: 'i32',
      need: 'i32',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      item: 'ItemData[]',
    },
    // A gift for a number of makes
    HolidayGiftTask: {
      id: 'i32',
      index: 'i8',
      reward: 'ItemData[]',
      need: 'i32',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },

    // The theme pass

    // A level of the pass
    THEMETOKEN_REWARD_INFO: {
      id: 'i32',
      rewardFree: 'ItemData[]',
      rewardLock: 'ItemData[]', // rewards of the paid tier
      status: 'i8', // 0 not reached, 1 free tier claimable, 2 free tier claimed, 3 both claimed
      needProcess: 'i32', // points
    },
    THEMETOKEN_TASK: {
      id: 'i32',
      desc: 'string',
      curCnt: 'i32',
      maxCnt: 'i32',
      panelID: 'i32',
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
      reward: 'ItemData[]',
    },

    // The timed hero event
    KingWorldNet: {
      id: 'i32',
      maxCnt: 'i32',
      nowCnt: 'i32',
      state: 'i8', // 0 runs, 1 claimable, 2 done
      desc: 'string',
      item: 'ItemData[]',
      panelID: 'i32',
    },
  },
  client: {
    // Holidays
    CG_HOLIDAY_MAKE: [357, { absActID: 'i32', op: 'i8' }], // op: makes at once
    CG_HOLIDAY_GET_TASK: [356, { absActID: 'i32', id: 'i32' }],
    CG_HOLIDAY_GET_GIFT: [355, { absActID: 'i32', index: 'i32' }],
    CG_HOLIDAY_REWARD_QUERY: [359, { absActID: 'i32' }],

    // The theme pass
    CG_THEMETOKEN_QUERY: [1763, { absActID: 'i32', type: 'i8' }],
    CG_THEMETOKEN_REWARD_GET: [1764, { absActID: 'i32', id: 'i32' }],
    CG_THEMETOKEN_TASK_GET: [1765, { absActID: 'i32', type: 'i8', id: 'i32' }],
    CG_THEMETOKEN_BUY_PROCESS_QUERY: [1762, { absActID: 'i32' }],
    CG_THEMETOKEN_BUY_PROCESS_DO: [1761, { absActID: 'i32', buyProcessCnt: 'i32' }],
  },
  server: {
    GC_OPENACT_MIAOSHA_QUERY: [
      11801,
      'AbsActHandler',
      { list: 'OpenActMiaoshaNet[]', buyItemAll: 'BuyItem', oldPrice: 'i32', buyState: 'i32', leftTime: 'i32' },
    ],
    GC_OPENACT_CHONGBANG_QUERY: [
      11802,
      'AbsActHandler',
      {
        list: 'OpenActChongBangNet[]',
        listDc: 'OpenActChongBangReward[]',
        myData: 'OpenActChongBangNet',
        leftTime: 'i32',
        desc: 'string',
        panelID: 'i32',
        mainPanelID: 'i32',
      },
    ],
    GC_OPENACT_CHONGBANG_REWARD: [11803, 'AbsActHandler', { list: 'OpenActChongBangReward[]' }],
    // opDesc1 and opDesc2: labels of the two buttons; cnt: makes so far; needItem: cost of one make, then of ten
    GC_HOLIDAY_QUERY: [
      11804,
      'AbsActHandler',
      {
        absActID: 'i32',
        leftTime: 'i32',
        cnt: 'i32',
        task: 'HolidayTask[]',
        giftTask: 'HolidayGiftTask[]',
        needItem: 'ItemData[]',
        panelID: 'i32',
        ad: 'i32',
        opDesc1: 'string',
        opDesc2: 'string',
        cntDesc: 'string',
        strokeColor: 'string',
        offsetY: 'i32',
      },
    ],
    // weight: chance in hundredths of a percent
    GC_HOLIDAY_REWARD_QUERY: [11805, 'AbsActHandler', { list: [{ id: 'i32', item: 'ItemData', weight: 'i32' }] }],
    // adItem: the player's points; buyQOB: 1 the paid tier is bought; reds: red dot of each tab
    GC_THEMETOKEN_REWARD_QUERY: [
      11806,
      'AbsActHandler',
      {
        absActID: 'i32',
        ad: 'i32',
        adDesc: 'string',
        adItem: 'ItemData',
        tsBegin: 'i32',
        tsEnd: 'i32',
        list: 'THEMETOKEN_REWARD_INFO[]',
        buyQOB: 'i32',
        reds: 'i32[]',
      },
    ],
    GC_THEMETOKEN_TASK_QUERY: [
      11807,
      'AbsActHandler',
      { absActID: 'i32', type: 'i32', tsBegin: 'i32', tsEnd: 'i32', taskList: 'THEMETOKEN_TASK[]', reds: 'i32[]' },
    ],
    GC_THEMETOKEN_TASK_GET: [11808, 'AbsActHandler', { absActID: 'i32', type: 'i32', id: 'i32' }],
    GC_THEMETOKEN_QOB_QUERY: [
      11809,
      'AbsActHandler',
      { absActID: 'i32', rewardNow: 'ItemData[]', rewardOther: 'ItemData[]', buyItem: 'BuyItem', payBack: 'ItemData[]' },
    ],
    GC_THEMETOKEN_QOB_BUY: [11810, 'AbsActHandler', { reward: 'ItemData[]' }],
    GC_THEMETOKEN_BUY_PROCESS_QUERY: [
      11811,
      'AbsActHandler',
      {
        absActID: 'i32',
        nowProcessLv: 'i32',
        maxProcessLv: 'i32',
        processPrice: 'i32',
        processItem: 'ItemData',
        processItemMaxBuyCnt: 'i32',
      },
    ],
    GC_PRESENT_KING_WORLD_QUERY: [
      11812,
      'AbsActHandler',
      { leftTime: 'i32', list: 'KingWorldNet[]', finalReward: 'ItemData[]', finalState: 'i32' },
    ],
    GC_PRESENT_KING_WORLD_GET: [11813, 'AbsActHandler', { id: 'i32', heroReward: 'ItemData' }],
    GC_PRESENT_KING_WORLD_GETFINAL: [11814, 'AbsActHandler', { heroReward: 'ItemData' }],
  },
});
