/*
 * Declares the messages of the world war: the map of towns, what a single town offers, the attack
 * tickets, the rewards for towns taken and the ranking. GC_WORLDWAR_QUERY brings the list of towns
 * together with the player's own standing, and GC_WORLDWAR_BUILD_UPDATE later carries one town in
 * the same record, so its `id` tells which entry it concerns. CG_WORLDWAR_BUILD_QUERY has no
 * answer of its own name; details of a town are spread over the COMMON, SHOP, BAOKU and QUESTION
 * messages, which differ in shape. Shapes that serve one message only, such as log lines and
 * answers, are spelled out in place as `[{ ... }]`.
 */
import { schema } from './format';

/**
 * The `state` fields do not share one scale: 2 means a waiting reward in both town records but an
 * already claimed one in WorldWarRewardNet, and 4 means news in WorldWarBuildNet but nothing in
 * WorldWarBuildCommonNet. Compare a state only with the values of its own record. A buff's `value`
 * of 1500 is 15 percent, and as an i16 it ends at 327.67 percent. A `zhe` of 80 on a full price of
 * 50 makes 40. Since `value2` is 0 where a town has no goal, check it before dividing `value1` by
 * it. `mydata` has the shape of a ranking row, so both can be read alike.
 */
export default schema({
  records: {
    WorldWarInfo: {
      worldLv: 'i16',
      leftTime: 'i32',
      cnt: 'i8', // attack tickets
      cntMax: 'i8',
      cntTime: 'i32', // until the next ticket
      rewardRed: 'i8',
      mobaiRed: 'i8', // red dot of the ranking
      bufList: 'WorldWarBufNet[]',
      shuaguaiID: 'i16', // town where monsters appear
    },
    WorldWarBuildNet: {
      id: 'i16',
      x: 'i16',
      y: 'i16',
      source: 'i32',
      name: 'string',
      state: 'i8', // 1 fought over, 2 reward waits, 3 taken, 4 news
    },
    WorldWarBuildCommonNet: {
      buildType: 'i8',
      id: 'i16',
      name: 'string',
      icon: 'i32',
      diff: 'i8',
      desc: 'string',
      limitDesc: 'string',
      ownerRewards: 'ItemData[]',
      ownerBuffs: 'WorldWarBufNet[]',
      singleReward: 'ItemData[]',
      monsters: 'MonsterSimpleData[]',
      zhandouli: 'i32', // power
      value1: 'i32', // progress
      value2: 'i32', // goal, 0 none
      state: 'i8', // 1 to fight, 2 reward waits, 3 reward taken, 4 nothing, 5 can be swept
    },
    WorldWarBufNet: {
      id: 'i8',
      icon: 'i32', // 1 attack, else health
      value: 'i16', // in hundredths of a percent
      leftTime: 'i32',
    },
    WorldWarBoardNet: { rank: 'i32', gongxun: 'i32', rewards: 'ItemData[]', roleBase: 'RoleBase' }, // gongxun: merit
    WorldWarLastTopNet: {
      uuid: 'string',
      name: 'string',
      head: 'i32',
      headFrame: 'i32',
      lv: 'i32',
      todayCnt: 'i32',
      totalCnt: 'i32',
      hasMobai: 'i8', // 1 already worshipped
    },
    WorldWarRewardNet: {
      id: 'i8',
      cnt: 'i16', // towns to take
      rewards: 'ItemData[]',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
    },
    // An offer of a town's market
    ShopItemNet: {
      id: 'i16',
      item: 'ItemData',
      costItem: 'ItemData',
      buyCnt: 'i32',
      buyCntMax: 'i32',
      zhe: 'i8', // price in percent of the full one
    },
  },
  client: {
    CG_WORLDWAR_QUERY: [2440, {}],
    CG_WORLDWAR_REFRESH_CNT: [2441, {}],
    CG_WORLDWAR_BUYCNT_QUERY: [2438, {}],
    CG_WORLDWAR_BUYCNT: [2437, { cnt: 'i32' }],
    CG_WORLDWAR_LOGS: [2439, {}],
    CG_WORLDWAR_BUILD_QUERY: [884, { id: 'i16' }],
    CG_WORLDWAR_BUILD_GET: [883, { id: 'i16' }],
    CG_WORLDWAR_BUILD_GET_QUICK: [2436, {}],
    CG_WORLDWAR_BUILD_SAODANG: [885, { id: 'i8' }],
    CG_WORLDWAR_QUESTION_QUERY: [890, { id: 'i16' }],
    CG_WORLDWAR_QUESTION_ANSWER: [889, { id: 'i16', selectIndex: 'i8' }],
    CG_WORLDWAR_BAOKU_GET: [600, { id: 'i16' }], // the treasury
    CG_WORLDWAR_SHOP_BUY: [894, { id: 'i16', index: 'i8' }],
    CG_WORLDWAR_REWARD_LIST: [2442, {}],
    CG_WORLDWAR_REWARD_GET: [892, { id: 'i8' }],
    CG_WORLDWAR_BOARD_LIST: [2433, {}],
    CG_WORLDWAR_BOARD_REWARD_LIST: [2435, {}],
    CG_WORLDWAR_BOARD_MOBAI: [2434, {}],
  },
  server: {
    GC_WORLDWAR_QUERY: [7801, 'WorldWarHandler', { list: 'WorldWarBuildNet[]', info: 'WorldWarInfo' }],
    GC_WORLDWAR_REFRESH: [7802, 'WorldWarHandler', {}],
    GC_WORLDWAR_REFRESH_CNT: [7803, 'WorldWarHandler', { cnt: 'i32', cntTime: 'i32' }],
    GC_WORLDWAR_BUYCNT_QUERY: [7804, 'WorldWarHandler', { itemData: 'ItemData', price: 'i32', curCnt: 'i32', maxCnt: 'i32' }],
    GC_WORLDWAR_BUYCNT: [7805, 'WorldWarHandler', {}],
    GC_WORLDWAR_LOGS: [7806, 'WorldWarHandler', { logs: [{ txt: 'string', buildID: 'i32' }] }],
    GC_WORLDWAR_BUILD_UPDATE: [7807, 'WorldWarHandler', { data: 'WorldWarBuildNet' }],
    GC_WORLDWAR_BUILD_COMMON: [7808, 'WorldWarHandler', { data: 'WorldWarBuildCommonNet' }],
    GC_WORLDWAR_BUILD_SHOP: [7809, 'WorldWarHandler', { id: 'i32', list: 'ShopItemNet[]' }],
    GC_WORLDWAR_BUILD_BAOKU: [
      7810,
      'WorldWarHandler',
      { id: 'i32', leftCnt: 'i32', items: [{ index: 'i32', item: 'ItemData', isGet: 'i32' }] },
    ],
    GC_WORLDWAR_BAOKU_GET: [7811, 'WorldWarHandler', { id: 'i32', index: 'i32', items: 'ItemData[]', leftCnt: 'i32' }],
    GC_WORLDWAR_QUESTION_QUERY: [
      7812,
      'WorldWarHandler',
      { id: 'i32', question: 'string', answers: [{ index: 'i32', answer: 'string' }] },
    ],
    GC_WORLDWAR_QUESTION_ANSWER: [7813, 'WorldWarHandler', { id: 'i32' }],
    GC_WORLDWAR_SHOP_BUY: [7814, 'WorldWarHandler', { id: 'i32', index: 'i32', items: 'ItemData[]' }],
    GC_WORLDWAR_REWARD_LIST: [
      7815,
      'WorldWarHandler',
      { list: 'WorldWarRewardNet[]', nowCnt: 'i32', cityItems: 'ItemData[]', cityHadGet: 'i32' },
    ],
    GC_WORLDWAR_REWARD_GET: [7816, 'WorldWarHandler', { id: 'i32', rewardRed: 'i32' }],
    GC_WORLDWAR_BOARD_LIST: [
      7817,
      'WorldWarHandler',
      { list: 'WorldWarBoardNet[]', lastTop: 'WorldWarLastTopNet[]', mydata: 'WorldWarBoardNet' },
    ],
    GC_WORLDWAR_BOARD_REWARD_LIST: [
      7818,
      'WorldWarHandler',
      { list: [{ rankMin: 'i32', rankMax: 'i32', rewards: 'ItemData[]' }] },
    ],
    GC_WORLDWAR_BOARD_MOBAI: [7819, 'WorldWarHandler', { mobaiRed: 'i32' }],
  },
});
