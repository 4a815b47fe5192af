/*
 * Defines the guild's traffic: membership, daily tasks, donations, the wall, prayers, red
 * envelopes, group buying, the dungeon and guild events. GC_UNION_QUERY gives the starting
 * picture, with the guild, its members and a dot value for each of several areas, and the other
 * queries fetch one area in detail. Replies go to UnionHandler except GC_ABS_ACT_UINON_ZHULI_BUY,
 * which is numbered in the same range but handled by AbsActHandler. Section comments give the word
 * that the message names use for each area, such as BUILING for the wall.
 */
import { schema } from './format';

/**
 * Several values in the membership records are markers and need a test before use. An empty
 * unionIdentity means there is no guild, so the other fields of UnionMsg should not be read as
 * one. A maxExp of 0 marks the top level, and a progress bar that divides exp by maxExp would
 * divide by zero there. In UnionMember, lastLogoutTime 0 or -1 is a member who is online, while
 * 3600 is one who left an hour ago. Member counts are i8, so curCnt and maxCnt can't go beyond
 * 127.
 */
export default schema({
  records: {
    UnionMsg: {
      unionIdentity: 'string', // empty without a guild
      unionUuid: 'string',
      name: 'string',
      lv: 'i8',
      curCnt: 'i8',
      maxCnt: 'i8',
      bannerID: 'i32',
      notice: 'string',
      exp: 'i32',
      maxExp: 'i32', // 0 top level
      svrName: 'string',
    },
    UnionMember: {
      roleBase: 'RoleBase',
      post: 'i8', // 1 leader, 2 officer, 3 member
      inUnionWar: 'i8',
      lastLogoutTime: 'i32', // seconds ago, 0 or less online
    },

    // Daily tasks
    UnionWarUnionTaskMsg: {
      reward: 'ItemData[]',
      needCnt: 'i32',
      nowCnt: 'i32',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      id: 'i8',
      desc: 'string',
      panelID: 'i32',
      needLv: 'i8', // guild level
    },

    // Donations (BUILD) and help with research
    UnionBuild: {
      id: 'i32',
      reward: 'ItemData[]',
      need: 'i16', // donations
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    UnionHelp: { id: 'i32', name: 'string', role: 'RoleBase', cnt: 'i32', maxCnt: 'i32' }, // cnt: helps still missing

    // The guild wall (BUILING)

    // A pass of the wall
    UnionBuiling: {
      id: 'i32',
      name: 'string',
      icon: 'string',
      lv: 'i32',
      cur: 'i32', // progress
      max: 'i32',
      attrs: 'Attr[]',
      buildAttr: 'BusinessAttr[]',
      helpCnt: 'i16',
      leftTime: 'i32', // extra help time
      nattrs: 'Attr[]', // at the next level, like the other names with an n
      nbuildAttr: 'BusinessAttr[]',
      nhelpCnt: 'i16',
      nleftTime: 'i32',
    },
    UnionBuilingAttr: { id: 'i32', attrs: 'Attr[]', buildAttr: 'BusinessAttr[]', helpCnt: 'i16', leftTime: 'i32' }, // id: level

    // Prayers (PRAY)
    PrayInfo: {
      role: 'RoleBase',
      items: 'ItemData[]',
      supportCnt: 'i32',
      maxSupportCnt: 'i32',
      state: 'i8', // 0 none made yet
    },

    // Red envelopes (REDBAG)
    UnionRedBagNet: {
      id: 'i8',
      redBagType: 'i8',
      bg: 'i8',
      time: 'i32',
      roleBase: 'RoleBase',
      redBagItem: 'ItemData',
      state: 'i8', // 0 not offered, 1 can be grabbed, 2 grabbed
    },
    RedBagSendNet: {
      sendRedID: 'i8',
      name: 'string',
      desc: 'string',
      bg: 'i8',
      sendItem: 'ItemData[]',
      redItem: 'ItemData',
      vipExp: 'i16',
      totalRedCnt: 'i16', // shares
      state: 'i8', // 0 not yet, 1 can be sent, 2 and 4 sent, 5 can be sent again if free
    },
    RedBagCntNet: {
      getItemCnt: 'i32', // taken by the player
      totalRedCnt: 'i16',
      isGetRedCnt: 'i16', // shares taken
      totalItemCnt: 'i32',
      isGetItemCnt: 'i32', // amount taken
    },
    RedBagSendListNet: { needItem: 'ItemData[]', redBag: 'RedBagSendNet' },
    RedBagGetNet: { time: 'i32', roleBase: 'RoleBase', getItemCnt: 'i32' },

    // The guild dungeon (COPY) and the territory (LING_DI)
    UnionOneEctypeRankReward: { reward: 'ItemData[]' },
    UnionOneEctypeRankList: { roleBase: 'RoleBase', damage: 'f64', reward: 'ItemData[]' },

    // Guild events
    UnionZhuLiLibaoNet: {
      id: 'i16',
      items: 'ItemData[]',
      biaoQian: 'i16[]', // tags
      limitCnt: 'i8',
      nowCnt: 'i8',
      buyID: 'BuyItem[]',
      cost: 'ItemData[]',
      order: 'i8',
    },
    SWRankInfo: {
      rank: 'i8',
      unionUuid: 'string',
      unionName: 'string',
      unionFlag: 'i32',
      shengwang: 'i32', // prestige
    },
  },
  client: {
    CG_UNION_QUERY: [2393, {}],
    CG_UNION_FIND: [2380, { name: 'string' }],
    CG_UNION_CREATE: [464, { name: 'string', bannerID: 'i32', notice: 'string' }],
    CG_UNION_APPLY_JOIN: [459, { unionUuid: 'string' }],
    CG_UNION_APPLY_MSG: [2371, {}],
    CG_UNION_AGREE_JOIN: [458, { uuid: 'string', svrIndex: 'i32', flag: 'i8' }],
    CG_UNION_ONE_KEY_DISAGREE: [485, {}],
    CG_UNION_CHANGE_MSG: [461, { notice: 'string', bannerID: 'i8' }],
    CG_UNION_CHANGE_NAME: [462, { name: 'string' }],
    // op: 1 expels, 2 makes or unmakes an officer, 3 hands the lead over
    CG_UNION_MEMBER_MAN: [2389, { op: 'i32', uuid: 'string' }],
    CG_UNION_IMPEACH: [1491, {}],
    CG_UNION_LEAVE: [2386, {}],
    CG_UNION_DISMISS: [2379, {}],
    CG_UNION_SIGN_IN: [2399, {}],
    CG_UNION_GET_LOG: [2385, {}],
    CG_UNION_MAIL: [476, { content: 'string' }],
    CG_UNION_RECRUIT: [2394, { content: 'string' }],

    // Daily tasks
    CG_UNION_DAILY_TASK_QUERY: [2378, {}],
    CG_UNION_DAILY_TASK_GET_REWARD: [465, { id: 'i32' }],

    // Donations (BUILD) and help with research
    CG_UNION_BUILD_QUERY: [481, {}],
    CG_UNION_BUILD: [2372, { type: 'i32' }], // type: 1 free after an advertisement
    CG_UNION_BUILD_GET: [477, { id: 'i32' }],
    CG_UNION_BUILD_HELP_QUERY: [2374, {}],
    CG_UNION_BUILD_HELP_DO: [2373, {}],

    // The guild wall (BUILING)
    CG_UNION_BUILING_QUERY: [2377, {}],
    CG_UNION_BUILING_ATTR: [2375, { id: 'i32' }],
    CG_UNION_BUILING_LV_UP: [2376, { type: 'i32', cnt: 'i32' }], // type: 0 money, 1 items

    // Prayers (PRAY)
    CG_UNION_PRAY_QUERY: [2392, {}],
    CG_UNION_PRAY_MY_QUERY: [2391, {}],
    CG_UNION_PRAY_ITEMS: [2390, {}],
    CG_UNION_PRAY_DO: [2021, { itemIDs: 'i32[]' }],
    CG_UNION_PRAY_STATE: [2030, { uuid: 'string' }],
    CG_UNION_SUPPORT_DO: [2023, { uuid: 'string' }],

    // Red envelopes (REDBAG)
    CG_UNION_REDBAG_QUERY: [2396, {}],
    CG_UNION_REDBAG_CHECK: [2395, { id: 'i32' }],
    CG_UNION_REDBAG_SEND_NORMAL_QUERY: [2398, {}],
    CG_UNION_REDBAG_SEND_DO: [2397, { sendRedID: 'i32' }],

    // Group buying (GALMORETE)
    CG_UNION_GALMORETE_QUERY: [2384, {}],
    CG_UNION_GALMORETE_CUT: [2382, {}],
    CG_UNION_GALMORETE_NOT_CUT: [2383, {}],
    CG_UNION_GALMORETE_BUY: [2381, {}],

    // The guild dungeon (COPY) and the territory (LING_DI)
    CG_UNION_COPY_QUERY: [1202, {}],
    CG_UNION_COPY_BUY_QUERY: [1205, {}],
    CG_UNION_COPY_BUY_CNT: [1204, { cnt: 'i16' }],
    CG_UNION_LING_DI_QUERY: [2388, {}],
    CG_UNION_LING_DI_BOSS_QUERY: [2387, {}],

    // Guild events
    CG_ABS_ACT_UINON_ZHULI_BUY: [345, { id: 'i16' }],
    CG_ABS_ACT_UINON_ZHULI_CHECK: [1122, { day: 'i8' }],
    CG_ABS_ACT_UNION_SW_TARGET_GET: [1216, { absActID: 'i32', id: 'i32' }],
  },
  server: {
    // signIn: seconds until it opens
    GC_UNION_QUERY: [
      6601,
      'UnionHandler',
      {
        post: 'i32',
        unionMember: 'UnionMember[]',
        unionMsg: 'UnionMsg',
        signIn: 'i32',
        hasApply: 'i32',
        unionWarDot: 'i32',
        ectypeDot: 'i32',
        taskDot: 'i32',
        lingDiDot: 'i32',
        redBagDot: 'i32',
        buildDot: 'i32',
        buildingDot: 'i32',
        helpDot: 'i32',
        groupBuyDot: 'i32',
      },
    ],
    GC_UNION_RECOMMEND: [6602, 'UnionHandler', { type: 'i32', unionMsg: 'UnionMsg[]' }],
    GC_UNION_APPLY_JOIN: [6603, 'UnionHandler', {}],
    GC_UNION_APPLY_MSG: [6604, 'UnionHandler', { applyMsg: [{ roleBase: 'RoleBase' }] }],
    GC_UNION_AGREE_JOIN_UPDATE_APPLY: [6605, 'UnionHandler', { applyMsg: [{ roleBase: 'RoleBase' }] }],
    GC_UNION_AGREE_JOIN_UPDATE_MEMBER: [6606, 'UnionHandler', { unionMember: 'UnionMember[]' }],
    GC_UNION_CHANGE_MSG: [6607, 'UnionHandler', { unionMsg: 'UnionMsg' }],
    GC_UNION_SIGN_IN: [6608, 'UnionHandler', { unionMsg: 'UnionMsg', nextTime: 'i32', item: 'ItemData' }],
    GC_UNION_LEAVE: [6609, 'UnionHandler', {}],
    GC_UNION_GET_LOG: [6610, 'UnionHandler', { logMsg: [{ logMsg: 'string' }] }],
    GC_UNION_MAIL: [6611, 'UnionHandler', { flag: 'i32' }],
    GC_UNION_DAILY_TASK_QUERY: [
      6612,
      'UnionHandler',
      { unionTaskMsg: 'UnionWarUnionTaskMsg[]', allTaskMsg: 'UnionWarUnionTaskMsg', leftTime: 'i32' },
    ],
    // zuanshi: diamonds
    GC_UNION_BUILD_QUERY: [
      6613,
      'UnionHandler',
      { list: 'UnionBuild[]', total: 'i32', reward: 'ItemData[]', zuanshi: 'i32', adCnt: 'i32', adMaxCnt: 'i32', leftCnt: 'i32' },
    ],
    GC_UNION_BUILD_HELP_QUERY: [6614, 'UnionHandler', { isEnd: 'i32', list: 'UnionHelp[]' }],
    GC_UNION_BUILD_HELP_DOT: [6615, 'UnionHandler', { helpCnt: 'i32' }],
    GC_UNION_BUILING_QUERY: [
      6616,
      'UnionHandler',
      { index: 'i32', needPrice: 'i32', reward: 'ItemData[]', needItem: 'ItemData', list: 'UnionBuiling[]' },
    ],
    GC_UNION_BUILING_ATTR: [6617, 'UnionHandler', { isEnd: 'i32', list: 'UnionBuilingAttr[]' }],
    GC_UNION_BUILING_BILLBOARD: [6618, 'UnionHandler', { isEnd: 'i32', list: [{ roleBase: 'RoleBase', jifen: 'i32' }] }],
    GC_UNION_PRAY_QUERY: [6619, 'UnionHandler', { isEnd: 'i32', list: 'PrayInfo[]', myPray: 'PrayInfo[]', supportCnt: 'i32' }],
    GC_UNION_PRAY_MY_QUERY: [6620, 'UnionHandler', { myPray: 'PrayInfo' }],
    GC_UNION_PRAY_ITEMS: [6621, 'UnionHandler', { items: [{ list: 'ItemData[]' }] }],
    GC_UNION_PRAY_DO: [6622, 'UnionHandler', { myPray: 'PrayInfo' }],
    GC_UNION_PRAY_STATE: [6623, 'UnionHandler', { state: 'i32' }],
    GC_UNION_REDBAG_QUERY: [6624, 'UnionHandler', { redBag: 'UnionRedBagNet[]', isEnd: 'i32' }],
    GC_UNION_REDBAG_NEW: [6625, 'UnionHandler', { redBag: 'UnionRedBagNet' }],
    GC_UNION_REDBAG_GET: [6626, 'UnionHandler', { id: 'i32' }],
    GC_UNION_REDBAG_CHECK: [
      6627,
      'UnionHandler',
      { redBag: 'UnionRedBagNet', redBagCnt: 'RedBagCntNet', getList: 'RedBagGetNet[]' },
    ],
    GC_UNION_REDBAG_SEND_NORMAL_QUERY: [6628, 'UnionHandler', { redBagList: 'RedBagSendListNet[]' }],
    GC_UNION_REDBAG_SEND_DO: [6629, 'UnionHandler', { sendRedID: 'i32', state: 'i32' }],
    GC_UNION_GALMORETE_QUERY: [
      6630,
      'UnionHandler',
      {
        price: 'i32',
        curPrice: 'i32',
        isEnd: 'i32',
        isCut: 'i32',
        isBuy: 'i32',
        item: 'ItemData[]',
        list: [{ role: 'RoleBase', price: 'i32' }],
      },
    ],
    GC_UNION_GALMORETE_NOT_CUT: [6631, 'UnionHandler', { unionMember: 'UnionMember[]' }],
    // comEff: the boss's power
    GC_UNION_COPY_QUERY: [
      6632,
      'UnionHandler',
      {
        showLv: 'i32',
        realLv: 'i32',
        isHuanJin: 'i8',
        bossName: 'string',
        bossBody: 'string',
        bossHead: 'i32',
        isDie: 'i8',
        curHp: 'f64',
        maxHp: 'f64',
        comEff: 'f64',
        killReward: 'ItemData[]',
        fightReward: 'ItemData[]',
        rankReward: 'UnionOneEctypeRankReward[]',
        rankList: 'UnionOneEctypeRankList[]',
        curFightCnt: 'i32',
        maxFightCnt: 'i32',
      },
    ],
    // needItemPriceList: price of each purchase of the day
    GC_UNION_COPY_BUY_QUERY: [
      6633,
      'UnionHandler',
      { needItemID: 'i32', needItemPriceList: 'i32[]', curBuyCnt: 'i32', maxBuyCnt: 'i32' },
    ],
    GC_UNION_COPY_BUY_CNT: [6634, 'UnionHandler', { curFightCnt: 'i32', maxFightCnt: 'i32' }],
    GC_UNION_ECTYPE_REWARD: [6635, 'UnionHandler', { result: 'i32', hurt: 'f64', reward: 'ItemData[]' }],
    GC_UNION_LING_DI_QUERY: [6636, 'UnionHandler', { bossHpCur: 'f64', bossHpMax: 'f64', bossStatus: 'i32', showBody: 'string' }],
    GC_UNION_LING_DI_BOSS_QUERY: [6637, 'UnionHandler', { heroList: 'HeroSimple[]', reward: 'ItemData[]' }],
    GC_ABS_ACT_UINON_ZHULI_BUY: [6638, 'AbsActHandler', { id: 'i32', nowCnt: 'i32', panelID: 'i32', isRed: 'i32' }],
  },
});
