/*
 * Declares the messages and records of the dragon lair, where players hold seats on sites that
 * yield items and earn points for a ranking and for goals. What a site is and who holds it travel
 * apart: GC_LONGXUE_ONCE brings names, positions and capacity, and GC_LONGXUE_CITY_LIST brings the
 * holders, so a reader joins the two by site id. GC_LONGXUE_CITY_CHANGE then carries a single site
 * in the same LongxueCityNet layout. GC_LONGXUE_DETAIL adds the seats and yields of one site.
 * Eight server messages, these first three among them, have no request of the same name, so their
 * handler must accept them unasked.
 */
import { schema } from './format';

/**
 * A site is named by index and id together, so keep both: GC_LONGXUE_MOVE carries two such pairs,
 * index1 with id1 and index2 with id2. Requests send index as i8 where the replies use i32, so a
 * type can't be copied from one side to the other. In LongxueRewardNet a sec of 600 means 3600 /
 * 600 = 6 yields an hour. A goal can be claimed while its status is 1, by sending its id in
 * CG_LONGXUE_DABIAO_GET. The two SELECT_REWARD requests have identical fields and differ just by
 * name and number, so swapping them would not show up in the fields.
 */
export default schema({
  records: {
    // A site
    LongxueCityOnceNet: {
      id: 'i16',
      type: 'i8', // 1 a city, 2 to 5 mines
      maxCnt: 'i16',
      x: 'i16',
      y: 'i16',
      name: 'string',
    },
    // A seat of a site
    LongxueSubNet: {
      subID: 'i8',
      uuid: 'string', // empty for a free seat
      name: 'string',
      unionUuid: 'string',
      unionName: 'string',
      zhandouli: 'f64', // power
      rewardTime: 'i32', // until its output is full
      svrName: 'string',
      bannerID: 'i32',
      body: 'string',
    },
    LongxueBoardNet: { rank: 'i16', bannerID: 'i32', name: 'string', svrName: 'string', jifen: 'i32' }, // jifen: points
    // A goal
    LongxueDabiaoNet: {
      id: 'i16',
      items: 'ItemData[]',
      jifen: 'i32',
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    LongxueLogNet: {
      logTime: 'i32',
      logType: 'i8', // what happened
      svrName: 'string',
      name: 'string',
      uuid: 'string',
      id: 'i32',
      newId: 'i32', // site the player moved to
    },
    LongxueCityNet: { id: 'i32', uuidList: 'LongxueUuidNet[]' },
    LongxueUuidNet: { uuid: 'string', unionUuid: 'string' },
    LongxueRewardNet: { item: 'ItemData', sec: 'i32', index: 'i32' }, // sec: seconds for one yield
    LongxuePreviewNet: { rank1: 'i32', rank2: 'i32', items: 'ItemData[]' },
  },
  client: {
    CG_LONGXUE_DETAIL: [509, { index: 'i8', id: 'i16' }],
    CG_LONGXUE_MOVE: [561, { index: 'i8', id: 'i16', status: 'i8' }],
    CG_LONGXUE_TARGET: [562, { combatType: 'i8', args: 'string' }],
    CG_LONGXUE_LEAVE: [558, {}],
    CG_LONGXUE_GET_REWARD: [557, {}],
    CG_LONGXUE_SELECT_REWARD: [1952, { selectIndex: 'i8', id: 'i16', index: 'i16' }],
    CG_LONGXUE_SELECT_REWARD_TWO: [1953, { selectIndex: 'i8', id: 'i16', index: 'i16' }],
    CG_LONGXUE_BUYCNT_QUERY: [2313, {}],
    CG_LONGXUE_BUYCNT: [2312, { cnt: 'i32' }],
    CG_LONGXUE_BOARD: [2311, {}],
    CG_LONGXUE_MOBAI: [2315, {}],
    CG_LONGXUE_DABIAO: [2314, {}],
    CG_LONGXUE_DABIAO_GET: [457, { id: 'i16' }],
    CG_LONGXUE_LOG: [559, {}],
  },
  server: {
    GC_LONGXUE_ONCE: [
      9201,
      'LongxueHandler',
      {
        index: 'i32',
        list: 'LongxueCityOnceNet[]',
        link: 'i32[]',
        uuid: 'string',
        unionUuid: 'string',
        unionName: 'string',
        bannerID: 'i32',
        head: 'i32',
        rewardMaxTime: 'i32',
      },
    ],
    GC_LONGXUE_FIRST: [9202, 'LongxueHandler', {}],
    GC_LONGXUE_INFO: [
      9203,
      'LongxueHandler',
      {
        index: 'i32',
        id: 'i32',
        tiliCnt: 'i32',
        tiliCntMax: 'i32',
        tiliCost: 'i32',
        tiliCD: 'i32',
        leftTime: 'i32',
        rewardTime: 'i32',
        actLeftTime: 'i32',
        canBuy: 'i32',
      },
    ],
    GC_LONGXUE_CITY_LIST: [9204, 'LongxueHandler', { index: 'i32', list: 'LongxueCityNet[]' }],
    GC_LONGXUE_CITY_CHANGE: [9205, 'LongxueHandler', { maxIndex: 'i32', index: 'i32', city: 'LongxueCityNet' }],
    GC_LONGXUE_MOVE: [9206, 'LongxueHandler', { ts: 'i32', index1: 'i32', id1: 'i32', index2: 'i32', id2: 'i32' }],
    GC_LONGXUE_DETAIL: [
      9207,
      'LongxueHandler',
      {
        index: 'i32',
        id: 'i32',
        rewardList: 'LongxueRewardNet[]',
        selectList: 'LongxueRewardNet[]',
        selectIndex: 'i32',
        selectIndex1: 'i32',
        list: 'LongxueSubNet[]',
        unionRate: 'i32',
      },
    ],
    GC_LONGXUE_CLOSE_DETAIL: [9208, 'LongxueHandler', {}],
    GC_LONGXUE_TARGET: [9209, 'LongxueHandler', { roleBase: 'RoleBase', data: 'ChatPlayInfo' }],
    GC_LONGXUE_BUYCNT_QUERY: [
      9210,
      'LongxueHandler',
      { itemData: 'ItemData', price: 'i32', curCnt: 'i32', maxCnt: 'i32', tiliMax: 'i32' },
    ],
    GC_LONGXUE_BUYCNT: [9211, 'LongxueHandler', {}],
    GC_LONGXUE_DOT: [9212, 'LongxueHandler', { flag: 'i32' }],
    GC_LONGXUE_SIMPLE_BOARD: [9213, 'LongxueHandler', { list: [{ name: 'string' }] }],
    GC_LONGXUE_BOARD: [
      9214,
      'LongxueHandler',
      { list: 'LongxueBoardNet[]', myRank: 'LongxueBoardNet', preview: 'LongxuePreviewNet[]' },
    ],
    GC_LONGXUE_DABIAO: [9215, 'LongxueHandler', { list: 'LongxueDabiaoNet[]', jifen: 'i32', id: 'i32' }],
    GC_LONGXUE_LOG: [9216, 'LongxueHandler', { list: 'LongxueLogNet[]' }],
  },
});
