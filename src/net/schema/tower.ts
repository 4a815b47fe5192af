/*
 * Declares the records and messages of four tower modes: a climbing tower, camp towers, a trial
 * tower with stars and a shop, and a timed climb with a ranking board. All four sit in one object
 * passed to schema(), and the server entries keep them apart by handler name: 7401 to 7406, 7407
 * to 7410, 7411 to 7418 and 7419 to 7427 each go to a different one. The modes follow a similar
 * path, from an overview query through the details of a floor to the rewards for progress. They
 * also lean on shared records, such as ItemData for rewards and HeroSimple for enemy teams.
 */
import { schema } from './format';

/**
 * Some values need a check before use. A maxRank of -1 means open-ended, so a plain range test
 * fails: for minRank 101 and maxRank -1, rank 150 belongs to the row although 150 <= -1 is false.
 * In TPHJBoardItem the roleBase list serves as an optional value, so test its length before
 * reading the first element. Quoted names must match their keys exactly, and HuanJingTowerData and
 * HuangJingTowerReward differ in spelling. ShilianTowerRewardNet serves both star rewards and
 * giftList, and buyData uses the BuyItem record of the shop schema, so edits there reach this
 * tower too. Power is i32 in CampTowerFightNet but f64 in the other modes.
 */
export default schema({
  records: {
    // The climbing tower (HUANGJINGTOWER)
    HuanJingTowerData: { bodyID: 'string', lv: 'i16' },
    HuangJingTowerReward: { id: 'i32', reward: 'ItemData[]', status: 'i8', needLv: 'i16' }, // needLv: floor to pass

    // The camp towers
    CampTowerCopyNet: {
      copyID: 'i8',
      camp: 'i8', // 0 the climbing tower
      name: 'string',
      desc: 'string',
      isRed: 'i8',
      nowLv: 'i16',
      isOpen: 'i8',
      panelID: 'i16',
    },
    CampTowerNet: { copyID: 'i8', list: 'CampTowerLvNet[]', leftCnt: 'i8', hasReward: 'i8', boardPanelID: 'i16' },
    CampTowerLvNet: { bodyID: 'string', lv: 'i16' },
    CampTowerFightNet: {
      copyID: 'i8',
      lv: 'i16',
      zhandouli: 'i32', // power
      monsterList: 'HeroSimple[]',
      rewardList: 'ItemData[]',
      combatType: 'i16',
    },
    CampTowerTGNet: { lv: 'i16', items: 'ItemData[]', state: 'i8' },

    // The trial tower (SHILIAN)
    ShilianTowerData: { lv: 'i16', bodyIDs: 'ShilianBodyData[]', items: 'ItemData[]' },
    ShilianBodyData: { body: 'string' },
    ShilianTowerRewardNet: { id: 'i32', reward: 'ItemData[]', status: 'i8', needStar: 'i16' }, // needStar: stars gathered
    // An offer of the trial tower's shop
    GoodNet: {
      order: 'i16', // number of the offer
      itemData: 'ItemData',
      needItem: 'ItemData',
      nowBuyCnt: 'i16',
      maxBuyCnt: 'i16',
      zhekou: 'i32', // price in percent of the full one
      needLv: 'i32', // floor that unlocks it
    },
    ShilianTeamNet: { monsterList: 'HeroSimple[]', zhandouli: 'f64' },

    // The timed climb (TPHUANJING)
    TPHJReward: { id: 'i32', reward: 'ItemData[]', status: 'i8', needLv: 'i16' }, // needLv: floor to clear
    TPHJBoardItem: { rank: 'i16', roleBase: 'RoleBase[]', needValue: 'u32', value: 'u32' }, // roleBase: empty for a vacant place
    TPHJBoardReward: {
      id: 'i8',
      minRank: 'i32',
      maxRank: 'i32', // -1 open-ended
      value: 'u32', // needed to enter the board
      items: 'ItemData[]',
    },
  },
  client: {
    // The climbing tower (HUANGJINGTOWER)
    CG_HUANGJINGTOWER_QUERY: [2292, {}],
    CG_HUANGJINGTOWER_FIGHT_QUERY: [250, { lv: 'i32' }],
    CG_HUANGJINGTOWER_QUERY_FIGHT_DATA: [253, { lv: 'i32' }],
    CG_HUANGJINGTOWER_SAODANG: [254, { lv: 'i32' }],
    CG_HUANGJINGTOWER_REWARD_QUERY: [2293, {}],
    CG_HUANGJINGTOWER_REWARD_GET: [381, { id: 'i32' }],
    CG_HUANGJINGTOWER_BUY_TILI_QUERY: [2291, {}],
    CG_HUANGJINGTOWER_BUY_TILI_DO: [248, { buyCnt: 'i8' }],

    // The camp towers
    CG_CAMPTOWER_LIST: [1221, {}],
    CG_CAMPTOWER_QUERY: [1222, { copyID: 'i8' }],
    CG_CAMPTOWER_FIGHT_QUERY: [1220, { copyID: 'i8', lv: 'i16' }],
    CG_CAMPTOWER_SAODANG: [1223, { copyID: 'i8', lv: 'i16' }],
    CG_CAMPTOWER_TONGGUAN_QUERY: [1225, { copyID: 'i32' }],
    CG_CAMPTOWER_TONGGUAN_GET: [1224, { copyID: 'i8', lv: 'i16' }],

    // The trial tower (SHILIAN)
    CG_SHILIAN_TOWER_QUERY: [2358, {}],
    CG_SHILIAN_TOWER_DETAIL_QUERY: [1614, { lv: 'i16' }],
    CG_SHILIAN_TOWER_SAODANG: [1672, { lv: 'i16' }],
    CG_SHILIAN_STAR_SELECT: [1613, { star: 'i8' }],
    CG_SHILIAN_TOWER_REWARD_QUERY: [2359, {}],
    CG_SHILIAN_TOWER_REWARD_GET: [1670, { id: 'i16' }],
    CG_SHILIAN_TOWER_GIFT_QUERY: [2357, {}],
    CG_SHILIAN_TOWER_GIFT_GET: [2356, {}],
    CG_SHILIAN_TOWER_SHOP_QUERY: [2360, {}],
    CG_SHILIAN_TOWER_SHOP_BUY: [1673, { order: 'i32', itemID: 'i32', buyCnt: 'i16' }],

    // The timed climb (TPHUANJING)
    CG_TPHUANJING_BOARD_QUERY: [305, {}],
    CG_TPHUANJING_BOARD_RANK_QUERY: [309, {}],
    CG_TPHUANJING_DAYRANK_REWARD_QUERY: [311, {}],
    CG_TPHUANJING_FIGHT_QUERY: [313, { lv: 'i32' }],
    CG_TPHUANJING_REWARD_QUERY: [2370, {}],
    CG_TPHUANJING_REWARD_GET: [315, { id: 'i32' }],
  },
  server: {
    // tili: stamina
    GC_HUANGJINGTOWER_QUERY: [
      7401,
      'HuanjingTowerHandler',
      { tili: 'i32', refreshTiliTime: 'i32', list: 'HuanJingTowerData[]', hasReward: 'i32', loveIcon: 'LoveIcon[]' },
    ],
    GC_HUANGJINGTOWER_FIGHT_QUERY: [
      7402,
      'HuanjingTowerHandler',
      { lv: 'i32', zhandouli: 'f64', monsterList: 'HeroSimple[]', rewardList: 'ItemData[]' },
    ],
    GC_HUANGJINGTOWER_QUERY_FIGHT_DATA: [
      7403,
      'HuanjingTowerHandler',
      { lv: 'i32', list: [{ roleBase: 'RoleBase', videoUuid: 'string' }] },
    ],
    GC_HUANGJINGTOWER_REWARD_QUERY: [7404, 'HuanjingTowerHandler', { list: 'HuangJingTowerReward[]', lvMax: 'i32' }],
    GC_HUANGJINGTOWER_REWARD_GET: [7405, 'HuanjingTowerHandler', { hasReward: 'i32' }],
    GC_HUANGJINGTOWER_BUY_TILI_QUERY: [
      7406,
      'HuanjingTowerHandler',
      { needItemID: 'i32', needItemCnt: 'i32', buyItem: 'ItemData' },
    ],
    GC_CAMPTOWER_LIST: [7407, 'CampTowerHandler', { list: 'CampTowerCopyNet[]', isQuery: 'i32' }],
    GC_CAMPTOWER_QUERY: [7408, 'CampTowerHandler', { data: 'CampTowerNet' }],
    GC_CAMPTOWER_FIGHT_QUERY: [7409, 'CampTowerHandler', { data: 'CampTowerFightNet' }],
    GC_CAMPTOWER_TONGGUAN_QUERY: [7410, 'CampTowerHandler', { copyID: 'i32', nowLv: 'i32', list: 'CampTowerTGNet[]' }],
    GC_SHILIAN_TOWER_QUERY: [
      7411,
      'ShilianTowerHandler',
      { saodangCnt: 'i32', nowLv: 'i32', list: 'ShilianTowerData[]', combatType: 'i32' },
    ],
    GC_SHILIAN_TOWER_DOT: [7412, 'ShilianTowerHandler', { redState: 'i32' }],
    // starCond: JSON
    GC_SHILIAN_TOWER_DETAIL_QUERY: [
      7413,
      'ShilianTowerHandler',
      {
        lv: 'i32',
        saodangCnt: 'i32',
        teamList: 'ShilianTeamNet[]',
        firstReward: 'ItemData[]',
        rewardList: 'ItemData[]',
        starCond: 'string',
      },
    ],
    GC_SHILIAN_STAR_SELECT: [7414, 'ShilianTowerHandler', { star: 'i32', lvList: 'i32[]' }],
    GC_SHILIAN_TOWER_REWARD_QUERY: [7415, 'ShilianTowerHandler', { sumStar: 'i32', list: 'ShilianTowerRewardNet[]' }],
    GC_SHILIAN_TOWER_GIFT_QUERY: [
      7416,
      'ShilianTowerHandler',
      { isBuy: 'i32', buyData: 'BuyItem', vipExp: 'i32', giftList: 'ShilianTowerRewardNet[]' },
    ],
    GC_SHILIAN_TOWER_SHOP_QUERY: [7417, 'ShilianTowerHandler', { nowLv: 'i32', list: 'GoodNet[]', isFirst: 'i32' }],
    GC_SHILIAN_TOWER_SHOP_BUY: [7418, 'ShilianTowerHandler', { item: 'ItemData' }],
    GC_TPHUANJING_QUERY: [
      7419,
      'TaipinghuanjingHandler',
      {
        leftTime: 'i32',
        tarLv: 'i32',
        maxLv: 'i32',
        finishLv: 'i32',
        list: [{ lv: 'i32' }],
        top: [{ roleBase: 'RoleBase', lv: 'i32' }],
        myRank: 'i32',
      },
    ],
    GC_TPHUANJING_SHOW_REWARD: [7420, 'TaipinghuanjingHandler', { showItems: 'ItemData[]', showNeedLv: 'i32', hasReward: 'i32' }],
    GC_TPHUANJING_DAYRANK_REWARD: [7421, 'TaipinghuanjingHandler', { items: 'ItemData[]' }],
    GC_TPHUANJING_DAYRANK_REWARD_QUERY: [7422, 'TaipinghuanjingHandler', { list: 'TPHJBoardReward[]' }],
    GC_TPHUANJING_FIGHT_QUERY: [7423, 'TaipinghuanjingHandler', { lv: 'i32', zhandouli: 'f64', monsterList: 'HeroSimple[]' }],
    GC_TPHUANJING_REWARD_QUERY: [7424, 'TaipinghuanjingHandler', { list: 'TPHJReward[]', finishLv: 'i32' }],
    GC_TPHUANJING_REWARD_GET: [7425, 'TaipinghuanjingHandler', {}],
    GC_TPHUANJING_BOARD_QUERY: [
      7426,
      'TaipinghuanjingHandler',
      {
        top: 'TPHJBoardItem[]',
        myData: 'TPHJBoardItem',
        leftTime: 'i32',
        desc: 'string',
        mydesc: 'string',
        rewards: 'TPHJBoardReward[]',
      },
    ],
    GC_TPHUANJING_BOARD_RANK_QUERY: [7427, 'TaipinghuanjingHandler', { list: 'TPHJBoardItem[]' }],
  },
});
