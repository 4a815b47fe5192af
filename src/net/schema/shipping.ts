/*
 * Declares the data that client and server exchange for a ship transport feature: ships in lanes,
 * interception, wreck salvage, altar offerings, a points board, a log and privileges. One object
 * literal goes to schema(), and the result is the default export. The records group names reusable
 * field sets, which messages and other records refer to by quoted name, with [] for a list. A
 * client entry pairs a number with its fields, while a server entry puts a handler name between
 * them, here the same one throughout. A request and its reply may share a name stem but not a
 * number: CG_CAOYUN_LOG is 2169, GC_CAOYUN_LOG is 9018.
 */
import { schema } from './format';

/**
 * CaoyunShipNet travels both in the list of GC_CAOYUN_LIST and singly in GC_CAOYUN_ADD_SHIP, so a
 * changed field affects both messages. Salvage sends one id but gets a list back, because 0 asks
 * for all wrecks: with wrecks 4 and 7, a request of 0 can be answered by [4, 7]. The board, reward
 * and altar replies carry a tag as their requests do, which lets an answer be matched to its tab.
 * Shapes and widths hold per declaration: myRank is a whole CaoyunBoardNet in GC_CAOYUN_BOARD but
 * an i32 in GC_CAOYUN_REWARD, and quality is i8 in CaoyunShipNet but i32 in GC_CAOYUN_SHIP_DETAIL.
 */
export default schema({
  records: {
    CaoyunShipConf: {
      quality: 'i8', // kind of ship
      body: 'i32',
      name: 'string',
      sailTime: 'i32',
      yunshuCost: 'ItemData[]', // cost of a shipment
      yunshuItems: 'ItemData[]', // its reward
      lanjieItems: 'ItemData[]', // reward for intercepting one
    },
    CaoyunShipNet: {
      id: 'i32',
      quality: 'i8',
      sailTime: 'i32', // seconds left
      status: 'i8', // 1 sails, 2 wreck, 3 salvaged wreck
      pos: 'i8',
      head: 'i32', // -1 none
    },
    // A ship to intercept
    CaoyunLanjieNet: {
      id: 'i32',
      roleBase: 'RoleBase',
      svrName: 'string',
      quality: 'i8',
      choudi: 'i8', // a foe's
    },
    CaoyunLogNet: {
      logTime: 'i32',
      quality: 'i8',
      logType: 'i8', // what happened
      itemDesc: 'string',
      svrName: 'string',
      name: 'string',
      uuid: 'string',
      id: 'i32',
    },
    CaoyunBoardNet: { rank: 'i8', roleBase: 'RoleBase', svrName: 'string', jifen: 'i32' }, // jifen: points
    // An offering
    CaoyunJitanNet: {
      id: 'i8',
      icon: 'i32',
      name: 'string',
      item: 'ItemData',
      back: 'ItemData', // what it returns
    },
    CaoyunTequanNet: { id: 'i8', name: 'string', desc: 'string', status: 'i8' }, // A privilege; status: 1 active
    CaoyunFriendNet: { roleBase: 'RoleBase', heros: 'HeroSimple[]', status: 'i32' },
    CaoyunJitanBuffNet: { cnt: 'i32', name: 'string' }, // cnt: offerings needed
  },
  client: {
    CG_CAOYUN_QUERY: [2170, {}],
    CG_CAOYUN_SHIP_DETAIL: [1574, { id: 'i32' }],
    CG_CAOYUN_YUNSHU_QUERY: [2173, {}],
    CG_CAOYUN_YUNSHU_REFRESH: [2174, {}],
    CG_CAOYUN_YUNSHU_DO: [1576, { uuid: 'string', quality: 'i8' }], // uuid: friend who escorts, if any
    CG_CAOYUN_FRIEND_QUERY: [2166, {}],
    CG_CAOYUN_LANJIE_QUERY: [2167, {}],
    CG_CAOYUN_LANJIE_REFRESH: [2168, {}],
    CG_CAOYUN_DALAO: [2165, { id: 'i32' }], // salvages a wreck, 0 all
    CG_CAOYUN_JITAN_QUERY: [1568, { tag: 'i8' }], // tag: altar 1 or 2
    CG_CAOYUN_JITAN_DO: [1567, { tag: 'i8', id: 'i8' }],
    CG_CAOYUN_BOARD: [2164, { tag: 'i32' }],
    CG_CAOYUN_REWARD: [2171, { tag: 'i32' }],
    CG_CAOYUN_LOG: [2169, {}],
    CG_CAOYUN_TEQUAN: [2172, {}],
  },
  server: {
    GC_CAOYUN_SHIP_CONF: [9001, 'CaoyunHandler', { list: 'CaoyunShipConf[]', shipMax: 'i32' }],
    GC_CAOYUN_LIST: [9002, 'CaoyunHandler', { ind: 'i32', list: 'CaoyunShipNet[]', isFirst: 'i32' }], // ind: lane
    // beiLanjieCnt: times intercepted today
    GC_CAOYUN_INFO: [
      9003,
      'CaoyunHandler',
      { yunshuCnt: 'i32', yunshuMax: 'i32', lanjieCnt: 'i32', lanjieMax: 'i32', beiLanjieCnt: 'i32', dotList: 'i32' },
    ],
    GC_CAOYUN_ADD_SHIP: [9004, 'CaoyunHandler', { riverInd: 'i32', ship: 'CaoyunShipNet', yunshuCnt: 'i32' }],
    GC_CAOYUN_SHIP_DETAIL: [
      9005,
      'CaoyunHandler',
      {
        id: 'i32',
        quality: 'i32',
        roleBase: 'RoleBase',
        svrName: 'string',
        choudi: 'i32',
        status: 'i32',
        lanjieCnt: 'i32',
        lanjieMax: 'i32',
        heros: 'HeroSimple[]',
      },
    ],
    GC_CAOYUN_DALAO: [9006, 'CaoyunHandler', { id: 'i32[]' }],
    GC_CAOYUN_YUNSHU_QUERY: [
      9007,
      'CaoyunHandler',
      { quality: 'i32', yunshuCnt: 'i32', yunshuMax: 'i32', lucky: 'i32', effect: 'i32', yunshuCD: 'i32' },
    ],
    GC_CAOYUN_YUNSHU_REFRESH: [9008, 'CaoyunHandler', { quality: 'i32' }],
    GC_CAOYUN_YUNSHU_DO: [9009, 'CaoyunHandler', {}],
    GC_CAOYUN_FRIEND_QUERY: [9010, 'CaoyunHandler', { list: 'CaoyunFriendNet[]', isEnd: 'i32', svrName: 'string' }],
    GC_CAOYUN_SET_TEAM: [9011, 'CaoyunHandler', { combatType: 'i32' }],
    GC_CAOYUN_LANJIE_QUERY: [9012, 'CaoyunHandler', { list: 'CaoyunLanjieNet[]', lanjieCnt: 'i32', lanjieMax: 'i32' }],
    GC_CAOYUN_LANJIE_REFRESH: [9013, 'CaoyunHandler', {}],
    // jisiCnt: offerings left
    GC_CAOYUN_JITAN_QUERY: [
      9014,
      'CaoyunHandler',
      { tag: 'i32', list: 'CaoyunJitanNet[]', jitanBuffList: 'CaoyunJitanBuffNet[]', cnt: 'i32', maxCnt: 'i32', jisiCnt: 'i32' },
    ],
    GC_CAOYUN_JITAN_DO: [9015, 'CaoyunHandler', {}],
    GC_CAOYUN_BOARD: [9016, 'CaoyunHandler', { tag: 'i32', list: 'CaoyunBoardNet[]', myRank: 'CaoyunBoardNet' }],
    GC_CAOYUN_REWARD: [9017, 'CaoyunHandler', { tag: 'i32', list: 'CaoyunRewardNet[]', myRank: 'i32' }],
    GC_CAOYUN_LOG: [9018, 'CaoyunHandler', { list: 'CaoyunLogNet[]' }],
    GC_CAOYUN_TEQUAN: [9019, 'CaoyunHandler', { list: 'CaoyunTequanNet[]', panelID: 'i32' }],
  },
});
