/*
 * Lays out the server's messages for target events and for login rewards, with the records they
 * carry. A reply names its records by string, so a list such as 'SumWinScore[]' is read with the
 * fields given under records. ItemData is used throughout but declared elsewhere, and the
 * generator, which knows all schema files, is what resolves it. Every reply goes to AbsActHandler
 * under its own id, from 11201 to 11218. The schema call returns the object unchanged, so at
 * compile time it checks shapes and adds nothing at run time.
 */
import { schema } from './format';

/**
 * The order of fields is the order on the wire, so moving, adding or removing one changes what
 * both ends must read. Shared records widen that effect: SumWinScore is part of three replies
 * (11201, 11202 and 11203), MonthData of three more (11204 to 11206) and AbsActDaySeven of two
 * (11213 and 11214). A new field in SumWinScore therefore shifts the bytes of three messages at
 * once, even though only one event may need it.
 */
export default schema({
  records: {
    // Targets
    SWTargetInfo: {
      id: 'i32',
      cur: 'i32',
      max: 'i32',
      reward: 'ItemData[]',
      desc: 'string',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    SumWinScore: {
      id: 'i32',
      cur: 'i32',
      max: 'i32',
      reward: 'ItemData[]',
      desc: 'string',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    AbsDabiaoNet: {
      id: 'i32',
      nowValue: 'i32',
      maxValue: 'i32',
      desc: 'string',
      panelID: 'i16',
      mainPanelID: 'i16',
      state: 'i8', // 0 not reached, 1 claimable, 2 and 3 claimed
      items: 'ItemData[]',
    },
    // A target of the whole server
    AbsQuanMingTarget: {
      id: 'i32',
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
      desc: 'string',
      curCnt: 'i32',
      maxCnt: 'i32',
      items: 'ItemData[]',
    },
    haoQiChouTask: {
      id: 'i32',
      taskType: 'i8', // 1 a player level, else a login day
      panelID: 'i32',
      nowCnt: 'i16',
      needCnt: 'i16',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      reward: 'ItemData',
    },
    MonthData: {
      id: 'i32',
      desc: 'string',
      cur: 'i32',
      max: 'i32',
      reward: 'ItemData[]',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    AbsActHeroUpgrade: { id: 'i32', desc: 'string', status: 'i8', heroId: 'i32', star: 'i32', reward: 'ItemData[]' },
    AbsWeekPayScore: { id: 'i32', cur: 'i32', max: 'i32', reward: 'ItemData[]', desc: 'string' },
    // A stage against a famous general
    MingJiangFightInfo: {
      id: 'i32',
      zhandouli: 'i32', // power
      reward: 'ItemData[]',
      desc: 'string',
      state: 'i8', // 1 open, 2 cleared
    },
    LvGiftTask: { index: 'i16', reward: 'ItemData[]', state: 'i8', needLv: 'i8' }, // state: 0 not reached, 1 claimable, 2 claimed

    // Login rewards
    AbsActDaySeven: { items: 'ItemData[]', status: 'i8', id: 'i32', day: 'i8' }, // status: 0 not reached, 1 claimable, 2 claimed
    VNLoginNet: {
      id: 'i32',
      day: 'i8',
      desc: 'string',
      items: 'ItemData[]',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    WorkGiftNet: { id: 'i32', day: 'i8', items: 'ItemData[]', state: 'i8' }, // state: 0 not reached, 1 claimable, 2 claimed
  },
  server: {
    GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY: [
      11201,
      'AbsActHandler',
      { leftTime: 'i32', absActId: 'i32', panelID: 'i32', ad: 'i32', sunWinScoreMsg: 'SumWinScore[]' },
    ],
    GC_ABS_ACT_CONSUME_TARGET_QUERY: [
      11202,
      'AbsActHandler',
      {
        absActId: 'i32',
        leftTime: 'i32',
        panelID: 'i32',
        ad: 'i32',
        curNum: 'i32',
        maxNum: 'i32',
        sunWinScoreMsg: 'SumWinScore[]',
      },
    ],
    GC_MONTHACT_SUMMON_WIN_SCORE_QUERY: [
      11203,
      'AbsActHandler',
      { leftTime: 'i32', sunWinScoreMsg: 'SumWinScore[]', curCnt: 'i32', cnt: 'i32' },
    ],
    GC_MONTHACT_DRUNK_QUERY: [11204, 'AbsActHandler', { leftTime: 'i32', list: 'MonthData[]' }],
    GC_MONTHACT_HZZ_QUERY: [11205, 'AbsActHandler', { leftTime: 'i32', list: 'MonthData[]' }],
    GC_MONTHACT_HCJX_QUERY: [11206, 'AbsActHandler', { leftTime: 'i32', list: 'MonthData[]' }],
    GC_ABS_DABIAO_QUERY: [11207, 'AbsActHandler', { tasks: 'AbsDabiaoNet[]', leftTime: 'i32', panelID: 'i32', absActId: 'i32' }],
    GC_ABS_ACT_QUANMING_TARGET_QUERY: [11208, 'AbsActHandler', { bg: 'i32', leftTime: 'i32', list: 'AbsQuanMingTarget[]' }],
    GC_ABS_ACT_LV_GIFT_QUERY: [11209, 'AbsActHandler', { task: 'LvGiftTask[]', endTime: 'i32', icon: 'i32' }],
    GC_HAOQICHOU_QUERY: [11210, 'AbsActHandler', { taskList: 'haoQiChouTask[]' }],
    GC_HAOQICHOU_GET: [11211, 'AbsActHandler', { id: 'i32' }],
    GC_ABS_ACT_MING_JIANG_FIGHT_QUERY: [
      11212,
      'AbsActHandler',
      { leftTime: 'i32', panelID: 'i32', ad: 'i32', infos: 'MingJiangFightInfo[]' },
    ],
    GC_ABS_ACT_DAY_SEVEN_QUERY: [
      11213,
      'AbsActHandler',
      { daySeven: 'AbsActDaySeven[]', panelID: 'i32', leftTime: 'i32', bg: 'i32' },
    ],
    GC_ZV_DAY_SEVEN_QUERY: [11214, 'AbsActHandler', { daySeven: 'AbsActDaySeven[]', panelID: 'i32', bg: 'i32' }],
    GC_VNLOGIN_QUERY: [11215, 'AbsActHandler', { panelID: 'i32', list: 'VNLoginNet[]', leftTime: 'i32' }],
    GC_WORKGIFT_QUERY: [11216, 'AbsActHandler', { panelID: 'i32', bg: 'i32', gifts: 'WorkGiftNet[]' }],
    GC_WORKGIFT_GET: [11217, 'AbsActHandler', { id: 'i32' }],
    // curCnt: days signed
    GC_LOGIN_SIGN_QUERY: [
      11218,
      'AbsActHandler',
      {
        list: [{ item: 'ItemData', state: 'i32' }],
        nextTime: 'i32',
        curCnt: 'i32',
        maxCnt: 'i32',
        actID: 'i32',
        bg: 'i32',
        btnState: 'i32',
      },
    ],
  },
});
