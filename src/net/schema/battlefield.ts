/*
 * Declares the garden battle's messages as plain data: maps and their points, marching armies,
 * sweeps, battle orders, lent heroes, rewards and logs. The client side asks by number and fields;
 * the answers all go to GardenBattleHandler, to the method named like the message. Several records
 * serve more than one answer: GBPointNet comes with the whole map and in a list of its own, and
 * GBRewardNet fills both the reward and the charge list. A field added to such a record therefore
 * alters each of these messages at once, and client and server have to change together.
 */
import { schema } from './format';

/**
 * Fields are told apart by position alone. GBPointNet has isCanSaodang before canSaodangCnt and
 * GBSaodangNet has them the other way round; both are i8, so a swap would raise no error and only
 * give wrong values. Widths differ too: posX is i16 in a point but i32 in a GBFightLine.
 * leftSaodangCnt needs a signed type for its -1, which a u32 would read as 4294967295. A list
 * starts with a short for its count: CG_GARDEN_BATTLE_SAODANG_DO_BATCH with 7 and 9 is 000A 06C8
 * 0002 00000007 00000009, where 000A counts the ten bytes after the number 1736.
 */
export default schema({
  records: {
    GBMapNet: {
      mapID: 'i32',
      mapBinID: 'i32', // map file
      mapName: 'string',
      progress: 'i8', // in percent
      campLimit: 'i8[]',
    },
    GBPointNet: {
      id: 'i32',
      body: 'string',
      name: 'string',
      monsterType: 'i8', // 1 plain, 2 elite
      posX: 'i16',
      posY: 'i16',
      way: 'i8', // facing
      wallX: 'i16',
      wallY: 'i16',
      wallWay: 'i8', // facing of the wall, 0 none
      isCanSaodang: 'i8', // 1 can be swept
      canSaodangCnt: 'i8', // sweeps left
    },
    // An army on the march
    GBFightLine: {
      id: 'i32',
      ts: 'i32',
      totalTs: 'i32',
      posX: 'i32',
      posY: 'i32',
      initPosX: 'i32',
      initPosY: 'i32',
      body: 'string',
      name: 'string',
      result: 'i8',
      defBody: 'string',
      aMaxHp: 'f64', // attacker's health
      dMaxHp: 'f64', // defender's health
      aDelHp: 'f64', // attacker's health lost
      dDelHp: 'f64', // defender's health lost
    },
    // The troop of a point
    GBAmry: {
      id: 'i32',
      name: 'string',
      desc: 'string',
      num: 'f64',
      icon: 'string',
      type: 'i8', // product kind of its barracks
      rare: 'i8',
    },
    GBSaodangNet: { battleID: 'i32', head: 'i32', canSaodangCnt: 'i8', isCanSaodang: 'i8' },
    GBRecordNetPer: {
      ts: 'i32',
      desc: 'string',
      isWin: 'i8',
      self: 'RoleBase[]',
      target: 'RoleBase[]',
      result: 'CombatResultNet[]',
    },
    GBRewardNet: {
      id: 'i32',
      reward: 'ItemData[]',
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
      needCnt: 'i16',
      desc: 'string',
    },
    GBRewardBag: { id: 'i32', body: 'string', name: 'string', item: 'ItemData[]' },
    // An own army
    GBArmyNet: {
      id: 'i32', // row of the army table
      num: 'f64',
      product: 'i32', // product kind of its barracks
      body: 'string',
      lv: 'i32',
      name: 'string',
    },
    CaoyunRewardNet: { range: 'i32[]', items: 'ItemData[]' }, // A reward for a range of ranks

    // Heroes lent and borrowed
    HeroHelpNet: {
      friendName: 'string',
      friendUuid: 'string',
      hisHero: 'HeroSimple',
      isUsingHero: 'i8', // 0 free, 1 borrowed by the player, else by another
    },
  },
  client: {
    CG_GARDEN_BATTLE_OPEN: [2252, {}],
    CG_GARDEN_BATTLE_CLOSE: [2248, {}],
    CG_GARDEN_BATTLE_QUERY: [2253, {}],
    CG_GARDEN_BATTLE_QUERY_LIST: [2254, {}],
    CG_GARDEN_BATTLE_MAP_CHANGE: [1728, { mapID: 'i32' }],
    CG_GARDEN_BATTLE_MONSTER_DEATIL: [1730, { id: 'i32', posX: 'i16', posY: 'i16' }],
    CG_GARDEN_BATTLE_POS_DEATIL: [1960, { id: 'i32' }],
    CG_GARDEN_BATTLE_POS_HUIFU: [1971, { id: 'i32', product: 'i32' }], // heals an army
    CG_GARDEN_BATTLE_FIGHT_LINE_DEL: [1959, { product: 'i8' }],
    CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY: [2260, {}],
    CG_GARDEN_BATTLE_SAODANG_DO_BATCH: [1736, { battleIDList: 'i32[]' }],
    CG_GARDEN_BATTLE_SAODANG_DO_SINGLE: [1737, { battleID: 'i32' }],

    // Battle orders (ZCL)
    CG_GARDEN_BATTLE_ZCL_QUERY: [2261, {}],
    CG_GARDEN_BATTLE_BUY_ZCL_QUERY: [2245, {}],
    CG_GARDEN_BATTLE_BUY_ZCL_DO: [1720, { buyCnt: 'i8' }],

    // Heroes lent and borrowed
    CG_GARDEN_BATTLE_HELP_SEND_QUERY: [2249, {}],
    CG_GARDEN_BATTLE_HELP_SEND_DO: [1724, { heroIndex: 'i32', heroID: 'i32' }],
    CG_GARDEN_BATTLE_HELP_USE_QUERY: [2250, {}],
    CG_GARDEN_BATTLE_HELP_USE_DO: [1726, { selectUuid: 'string' }],

    // Rewards, ranking and log
    CG_GARDEN_BATTLE_REWARD_QUERY: [2259, {}],
    CG_GARDEN_BATTLE_REWARD_GET: [2258, {}],
    CG_GARDEN_BATTLE_REWARD_BAG_GET: [2257, {}],
    CG_GARDEN_BATTLE_CHARGE_QUERY: [2247, {}],
    CG_GARDEN_BATTLE_CHARGE_GET: [2246, {}],
    CG_GARDEN_BATTLE_BOARD_LIST: [2244, {}],
    CG_GARDEN_BATTLE_BOARD_REWARD_QUERY: [1719, { rank: 'i32' }],
    CG_GARDEN_BATTLE_MOBAI: [2251, {}],
    CG_GARDEN_BATTLE_RECORD: [2255, {}],
    CG_GARDEN_BATTLE_RECORD_PERSON: [2256, {}],
  },
  server: {
    // nextFightID: 0 every point is beaten
    GC_GARDEN_BATTLE_QUERY: [
      8201,
      'GardenBattleHandler',
      {
        heroX: 'i32',
        heroY: 'i32',
        nextFightID: 'i32',
        pointList: 'GBPointNet[]',
        nowMap: 'GBMapNet',
        lastMap: 'GBMapNet[]',
        nextMap: 'GBMapNet[]',
        showCloud: 'i32',
        openLeftTime: 'i32',
      },
    ],
    GC_GARDEN_BATTLE_QUERY_LIST: [
      8202,
      'GardenBattleHandler',
      { nowMap: 'GBMapNet', listMap: 'GBMapNet[]', atkArmy: 'GBArmyNet[]', mountX: 'i32', mountY: 'i32' },
    ],
    GC_GARDEN_BATTLE_POINT_LIST: [8203, 'GardenBattleHandler', { pointList: 'GBPointNet[]' }],
    GC_GARDEN_BATTLE_FIGHT_LINE: [8204, 'GardenBattleHandler', { fightLine: 'GBFightLine[]' }],
    // zhandouli: power; leftSaodangCnt: -1 no limit
    GC_GARDEN_BATTLE_MONSTER_DEATIL: [
      8205,
      'GardenBattleHandler',
      {
        id: 'i32',
        monsterName: 'string',
        monsterType: 'i32',
        zhandouli: 'f64',
        list: 'HeroSimple[]',
        isCanSaodang: 'i32',
        leftSaodangCnt: 'i32',
        firstReward: 'ItemData[]',
        randReward: 'ItemData[]',
        reward: 'ItemData[]',
        army: 'GBAmry',
      },
    ],
    // isKill: 1 the point cannot resist
    GC_GARDEN_BATTLE_POS_DEATIL: [
      8206,
      'GardenBattleHandler',
      {
        atkArmy: [{ army: 'GBArmyNet', status: 'i32', cdTime: 'i32' }],
        defenceList: 'HeroSimple[]',
        fightTime: 'i32',
        cdPrice: 'i32',
        isKill: 'i32',
        teamLimit: 'i32[]',
      },
    ],
    GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY: [8207, 'GardenBattleHandler', { isEnd: 'i32', list: 'GBSaodangNet[]' }],
    GC_GARDEN_BATTLE_ZCL_QUERY: [8208, 'GardenBattleHandler', { ZCL: 'ItemData', ZCLMaxCnt: 'i32', ZCLFreshTime: 'i32' }],
    GC_GARDEN_BATTLE_BUY_ZCL_QUERY: [8209, 'GardenBattleHandler', { price: 'i32', curBuyCnt: 'i32', maxBuyCnt: 'i32' }],
    GC_GARDEN_BATTLE_HELP_SEND_QUERY: [8210, 'GardenBattleHandler', { needHeroLv: 'i32', sendHero: 'HeroSimple[]' }],
    GC_GARDEN_BATTLE_HELP_USE_QUERY: [8211, 'GardenBattleHandler', { maxUseCnt: 'i32', heroList: 'HeroHelpNet[]' }],
    GC_GARDEN_BATTLE_REWARD_RED: [8212, 'GardenBattleHandler', { redFlag: 'i32' }],
    GC_GARDEN_BATTLE_REWARD_QUERY: [8213, 'GardenBattleHandler', { usedCnt: 'i32', isEnd: 'i32', list: 'GBRewardNet[]' }],
    GC_GARDEN_BATTLE_REWARD_BAG_QUERY: [8214, 'GardenBattleHandler', { list: 'GBRewardBag[]' }],
    // isWin: 0 gathered, 1 won, 2 lost
    GC_GARDEN_BATTLE_REWARD_BAG_GET: [8215, 'GardenBattleHandler', { list: 'GBRewardBag[]', isWin: 'i32' }],
    GC_GARDEN_BATTLE_CHARGE_QUERY: [
      8216,
      'GardenBattleHandler',
      { usedCnt: 'i32', isBuy: 'i32', vipExp: 'i32', buyData: 'BuyItem', isEnd: 'i32', list: 'GBRewardNet[]' },
    ],
    GC_GARDEN_BATTLE_BOARD_LIST: [8217, 'GardenBattleHandler', { isMobai: 'i32' }], // isMobai: 1 already worshipped
    GC_GARDEN_BATTLE_BOARD_REWARD_QUERY: [8218, 'GardenBattleHandler', { rank: 'i32', list: 'CaoyunRewardNet[]' }],
    GC_GARDEN_BATTLE_RECORD: [8219, 'GardenBattleHandler', { recordList: [{ ts: 'i32', desc: 'string' }] }],
    GC_GARDEN_BATTLE_RECORD_PERSON: [8220, 'GardenBattleHandler', { recordList: 'GBRecordNetPer[]' }],
  },
});
