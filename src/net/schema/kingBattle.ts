/*
 * Describes the messages of a ranked ladder with its idle rewards and battle pass, and of a
 * championship with bets, cheers and a hall of fame. Ladder replies go to KingBattleHandler and
 * championship replies to KingWarHandler, so moving an entry between the two groups also means
 * changing its handler name. A ladder fight is followed by its videoUuid, which comes with the
 * result and the log and is sent back to query the details. A championship fight is found by its
 * stage and pairsIndex instead, with index added to pick one bout.
 */
import { schema } from './format';

/**
 * Championship states 2 to 8 halve the field each time: state 4 is the last 32, since 128 / 2 / 2
 * = 32, and state 8 is the final two. A claim state of 2 ends a KingBattleTaskNet, but in
 * HeroGrowUpRewardNet it covers just the plain reward, and 3 marks all claimed. maxJifen is 0 at
 * the top level, so a progress bar must not divide by it. Odds of 150 in pei mean 1.5.
 * KingWarTeamNet.roleBase is a KingWarRoleNet, so the player's RoleBase lies one step deeper.
 * jingCaiBi is an ItemData in GC_KINGWAR_GOD_JINGCAI but a plain number after a bet.
 */
export default schema({
  records: {
    // The ladder (KINGBATTLE)
    KingBattleNet: {
      state: 'i8',
      leftTime: 'i32',
      rank: 'i32',
      score: 'i32',
      maxScore: 'i32',
      lvIcon: 'i32', // tier, from 1
      lvName: 'string',
      lvNameNext: 'string',
      rewardRed: 'i8',
      dfState: 'i8', // state of the championship
      tiliCnt: 'i32', // fights left
      tiliVipLv: 'i8',
      tiliCost: 'i32',
      tiliLeftBuyCnt: 'i8',
      cacheScore: 'i32', // second bar over score
      cacheMaxScore: 'i32',
      hangOutCnt: 'i32', // idle reward so far
      hangOutCntMax: 'i32',
      hangTime: 'i32', // seconds since it was taken, -1 none
      hangOutPer: 'i32', // idle reward an hour
      warOrderRed: 'i8', // red dot of the pass
      upgradeResults: 'i8[]', // bouts of the promotion series
      teamCnt: 'i8', // own line-ups
    },
    KingBattleRoleNet: {
      roleBase: 'RoleBase',
      lvIcon: 'i32', // tier
      lvName: 'string',
      chenghaoIcon: 'i16', // title's badge
      score: 'i32',
    },
    KingBattleTaskNet: {
      id: 'i16',
      desc: 'string',
      nowValue: 'i32',
      maxValue: 'i32',
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      items: 'ItemData[]',
    },
    KingBattleLogNet: {
      time: 'i32',
      roleBase: 'RoleBase',
      isWin: 'i8',
      videoUuid: 'string',
      jifenChange: 'i32', // points won or lost
      teamCnt: 'i8',
    },
    // The battle pass
    KingBattleWarOrderNet: {
      leftTime: 'i32',
      lv: 'i32',
      jifen: 'i32', // points
      maxJifen: 'i32', // 0 top level
      buyItem: 'BuyItem[]', // empty once the advanced pass is bought
    },
    // A level of the battle pass
    HeroGrowUpRewardNet: {
      lv: 'i32',
      items: 'ItemData[]',
      itemsKing: 'ItemData[]', // rewards of the advanced pass
      state: 'i8', // 0 not reached, 1 claimable, 2 the plain reward claimed, 3 all claimed
      isRed: 'i8',
    },

    // The championship (KINGWAR_GOD)
    KingWarGodDoorNet: {
      actState: 'i8',
      actLeftTime: 'i32',
      state: 'i8', // 0 closed, 1 getting ready, 2 to 8 last 128 to final, 9 over
      stateName: 'string',
      stateDesc: 'string',
      stateStartTS: 'i32',
      stateEndTS: 'i32',
      stateLeftTS: 'i32',
    },
    KingWarRoleNet: { roleBase: 'RoleBase', svrName: 'string' },
    KingWarTeamNet: {
      roleBase: 'KingWarRoleNet',
      teamList: 'KingWarTeamSubNet[]',
      zhuWeiCnt: 'i16', // cheers received
    },
    KingWarTeamSubNet: { heroList: 'HeroSimple[]' },
    KingWarRecord: { roles: 'KingWarRoleNet[]', isWin: 'i8', state: 'i8', pairsIndex: 'i8' },
    // A bet
    KingWarJingCaiRecord: {
      roles: 'KingWarRoleNet[]',
      state: 'i8',
      win: 'i8', // 0 undecided, 1 left, 2 right
      jingCai: 'i8', // side backed
      yaCnt: 'i16', // coins staked
      yaWinCnt: 'i16', // coins won
      yaLosCnt: 'i16', // coins lost
      pairsIndex: 'i8',
    },
    KingWarJingCaiBoardNet: {
      rank: 'i16',
      roleBase: 'KingWarRoleNet',
      jingCaiBi: 'i32', // bet coins
      jingCaiWin: 'i16', // bets won
    },

    // Cheers (ZHUWEI)
    ZhuWeiRoleNet: { role: 'KingWarRoleNet', rank: 'i16', cnt: 'i16', totalCnt: 'i16' }, // cnt: cheers that count

    // The hall of fame (MINGREN) and its fireworks (LIHUA)
    KingWarBoardNet: {
      rank: 'i16',
      roleBase: 'KingWarRoleNet',
      mobaiCnt: 'i32', // times worshipped
      isMobai: 'i8', // 1 already worshipped
    },
    KingWarTopRole: { roleBase: 'KingWarRoleNet', body: 'i32', mobaiCnt: 'i32', isMobai: 'i8' },

    // The older ladder, which no screen uses
    KingLadderData: {
      state: 'i8',
      leftTime: 'i32',
      list: 'KingLadderRankNet[]',
      myRank: 'i32',
      leftCnt: 'i32',
      leftBuyCnt: 'i32',
      buyCost: 'i32',
    },
    KingLadderRankNet: {
      rank: 'i32',
      uuid: 'string',
      name: 'string',
      svrName: 'string',
      body: 'i32',
      zhandouli: 'i32', // power
      svrIndex: 'i32',
    },
    KingLadderLogNet: { time: 'i32', content: 'string', isWin: 'i8', index: 'i32' },
  },
  client: {
    // The ladder (KINGBATTLE)
    CG_KINGBATTLE_QUERY: [1385, {}],
    CG_KINGBATTLE_MATCH: [1383, {}],
    CG_KINGBATTLE_MATCH_OK: [1384, {}],
    CG_KINGBATTLE_LOGS: [1382, {}],
    CG_KINGBATTLE_LOG_QUERY: [1487, { videoUuid: 'string' }],
    CG_KINGBATTLE_TILI_BUY: [1388, {}],
    CG_KINGBATTLE_HANG_GET: [1381, {}],
    CG_KINGBATTLE_REWARD_QUERY: [1387, { rtype: 'i8' }], // rtype: 1 tiers, 2 ranking
    CG_KINGBATTLE_REWARD_GET: [1386, { rtype: 'i8', id: 'i8' }],
    CG_KINGBATTLE_WARORDER_QUERY: [1391, {}],
    CG_KINGBATTLE_WARORDER_BUY_QUERY: [1389, {}],
    CG_KINGBATTLE_WARORDER_GET: [1390, { lv: 'i32' }],
    CG_KINGBATTLE_DO_SURE: [1373, {}],

    // The championship (KINGWAR_GOD)
    CG_KINGWAR_MAIN: [1418, {}],
    CG_KINGWAR_DOOR: [1392, {}],
    CG_KINGWAR_GOD_DOOR_QUERY: [1396, {}],
    CG_KINGWAR_GOD_MYMATCH_QUERY: [1405, {}],
    CG_KINGWAR_GOD_MATCH_SCHEDULE_QUERY: [1403, { group: 'i32' }],
    CG_KINGWAR_SAICHENG_QUERY: [1423, {}], // the timetable
    CG_KINGWAR_GOD_COMBATVIDEO_QUERY: [1395, { state: 'i8', pairsIndex: 'i16' }],
    CG_KINGWAR_GOD_COMBATVIDEO: [1394, { state: 'i32', pairsIndex: 'i32', index: 'i32' }], // index: bout
    CG_KINGWAR_GOD_RANK_REWARD: [1406, {}],
    CG_KINGWAR_GOD_RECORD: [1407, {}],
    CG_KINGWAR_GOD_MAIN_QUERY: [1402, {}],
    CG_KINGWAR_GOD_BOARD_QUERY: [1393, {}],
    CG_KINGWAR_GOD_ZHANBAO: [1408, {}],

    // Bets (JINGCAI)
    CG_KINGWAR_GOD_JINGCAI: [1397, {}],
    CG_KINGWAR_GOD_JINGCAI_CHECK: [1399, {}],
    CG_KINGWAR_GOD_JINGCAI_DO: [1400, { uuid: 'string', yaCnt: 'i16' }],
    CG_KINGWAR_GOD_JINGCAI_RECORD: [1401, {}],
    CG_KINGWAR_GOD_JINGCAI_BOARD: [1398, {}],

    // Cheers (ZHUWEI)
    CG_KINGWAR_ZHUWEI_QUERY: [1426, {}],
    CG_KINGWAR_ZHUWEI_DO_QUERY: [1425, {}],
    CG_KINGWAR_ZHUWEI_DO: [1424, { uuid: 'string', type: 'i32' }],
    CG_KINGWAR_ZHUWEI_RECORD: [1427, {}],

    // The hall of fame (MINGREN) and its fireworks (LIHUA)
    CG_KINGWAR_MINGREN_QUERY: [1422, { type: 'i8' }], // type: 1 own server, 2 all
    CG_KINGWAR_GOD_MOBAI_DO: [1404, { rank: 'i32' }], // worships
    CG_KINGWAR_MINGREN_LIHUA_QUERY: [1421, { type: 'i32' }],
    CG_KINGWAR_MINGREN_LIHUA_DO: [1419, {}],
    CG_KINGWAR_MINGREN_LIHUA_GET: [1420, { rank: 'i8' }],

    // The older ladder, which no screen uses
    CG_KINGWAR_LADDER_QUERY: [1414, {}],
    CG_KINGWAR_LADDER_BUYCNT: [1410, {}],
    CG_KINGWAR_LADDER_RANK_REWARD: [1415, {}],
    CG_KINGWAR_LADDER_REFRESH: [1416, {}],
    CG_KINGWAR_LADDER_VIDEO: [1417, { index: 'i32' }],
    CG_KINGWAR_LADDER_BOARD: [1409, {}],
    CG_KINGWAR_LADDER_COMBAT_ONEKEY: [1411, {}],
    CG_KINGWAR_LADDER_DEF: [1412, {}],
    CG_KINGWAR_LADDER_LOG: [1413, {}],
  },
  server: {
    GC_KINGBATTLE_QUERY: [6401, 'KingBattleHandler', { data: 'KingBattleNet', loveIcon: 'LoveIcon[]' }],
    GC_KINGBATTLE_MATCH: [6402, 'KingBattleHandler', { me: 'KingBattleRoleNet', target: 'KingBattleRoleNet' }],
    GC_KINGBATTLE_MATCH_ERR: [6403, 'KingBattleHandler', { ret: 'i32', teamIndex: 'i32' }], // ret: 1 no line-up saved
    GC_KINGBATTLE_AFTER_FIGHT_TEAM: [6404, 'KingBattleHandler', { videoUuid: 'string', teamCnt: 'i32' }],
    GC_KINGBATTLE_LOGS: [6405, 'KingBattleHandler', { list: 'KingBattleLogNet[]' }],
    GC_KINGBATTLE_LOG_QUERY: [
      6406,
      'KingBattleHandler',
      { atkRoleBase: 'RoleBase', defRoleBase: 'RoleBase', objAtk: 'BoutTeam[]', objDef: 'BoutTeam[]', comBatRes: 'BoutResult[]' },
    ],
    GC_KINGBATTLE_TILI_BUY: [6407, 'KingBattleHandler', {}],
    GC_KINGBATTLE_REWARD_QUERY: [
      6408,
      'KingBattleHandler',
      { rtype: 'i32', score: 'i32', lvName: 'string', lvNameMax: 'string', list: 'KingBattleTaskNet[]', reds: 'i32' },
    ],
    GC_KINGBATTLE_REWARD_RANK: [
      6409,
      'KingBattleHandler',
      {
        score: 'i32',
        lvName: 'string',
        rank: 'i32',
        list: [{ minRank: 'i32', maxRank: 'i32', items: 'ItemData[]' }],
        reds: 'i32',
      },
    ],
    GC_KINGBATTLE_WARORDER_QUERY: [
      6410,
      'KingBattleHandler',
      { data: 'KingBattleWarOrderNet', rewardList: 'HeroGrowUpRewardNet[]' },
    ],
    GC_KINGBATTLE_WARORDER_BUY_QUERY: [
      6411,
      'KingBattleHandler',
      { items: 'ItemData[]', items2: 'ItemData[]', buyItem: 'BuyItem[]' },
    ],
    GC_KINGBATTLE_WARORDER_BUY_OK: [6412, 'KingBattleHandler', { data: 'KingBattleWarOrderNet' }],
    GC_KINGBATTLE_WARORDER_RED: [6413, 'KingBattleHandler', { warOrderRed: 'i32' }],
    GC_KINGBATTLE_DO_SURE: [6414, 'KingBattleHandler', { tip: 'string' }],
    // isMingRen: 1 the hall of fame is open
    GC_KINGWAR_GOD_DOOR_QUERY: [6415, 'KingWarHandler', { data: 'KingWarGodDoorNet', isMingRen: 'i32' }],
    GC_KINGWAR_GOD_MYMATCH_QUERY: [
      6416,
      'KingWarHandler',
      {
        state: 'i32',
        leftTime: 'i32',
        round: 'i32',
        teamInfo: 'KingWarTeamNet[]',
        in32: 'i32',
        end32: 'i32',
        end32Win: 'i32',
        pairsIndex: 'i32',
        pairsState: 'i32',
      },
    ],
    // myZu: own group
    GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY: [
      6417,
      'KingWarHandler',
      {
        queryType: 'i32',
        roles: 'KingWarRoleNet[]',
        myZu: 'i32',
        pairsList: 'i32[]',
        state: 'i32',
        leftTime: 'i32',
        round: 'i32',
        jingCaiIndex: 'i32',
      },
    ],
    GC_KINGWAR_SAICHENG_QUERY: [6418, 'KingWarHandler', { list: [{ day: 'i32', startTS: 'i32', desc: 'string' }], day: 'i32' }],
    GC_KINGWAR_GOD_COMBATVIDEO_QUERY: [
      6419,
      'KingWarHandler',
      { state: 'i32', pairsIndex: 'i32', roleBase: 'KingWarRoleNet[]', isWin: 'i32' },
    ],
    GC_KINGWAR_GOD_RANK_REWARD: [
      6420,
      'KingWarHandler',
      { godWarReward: [{ minRank: 'i32', maxRank: 'i32', rewards: 'ItemData[]' }] },
    ],
    // pei: odds in hundredths; isGuess: side backed
    GC_KINGWAR_GOD_JINGCAI: [
      6421,
      'KingWarHandler',
      {
        state: 'i32',
        leftTime: 'i32',
        round: 'i32',
        teamInfo: 'KingWarTeamNet[]',
        pei: 'i32[]',
        isGuess: 'i32',
        jingCaiBi: 'ItemData',
        isWin: 'i32',
        pairsIndex: 'i32',
      },
    ],
    GC_KINGWAR_GOD_JINGCAI_CHECK: [6422, 'KingWarHandler', { pei: 'i32[]' }],
    GC_KINGWAR_GOD_JINGCAI_DO: [6423, 'KingWarHandler', { uuid: 'string', pei: 'i32[]', isGuess: 'i32', jingCaiBi: 'i32' }],
    GC_KINGWAR_GOD_JINGCAI_RECORD: [6424, 'KingWarHandler', { jingcaiRecord: 'KingWarJingCaiRecord[]' }],
    GC_KINGWAR_GOD_JINGCAI_WIN: [6425, 'KingWarHandler', { state: 'i32', items: 'ItemData', jingcaiBi: 'i32', isWin: 'i32' }],
    // isZhuWei: who was cheered today
    GC_KINGWAR_ZHUWEI_QUERY: [
      6426,
      'KingWarHandler',
      {
        list: 'ZhuWeiRoleNet[]',
        isFirst: 'i32',
        isEnd: 'i32',
        zhuWeiMax: 'i32',
        isZhuWei: 'string',
        zwlist: [{ desc: 'string' }],
      },
    ],
    // add: cheers that each gift counts for
    GC_KINGWAR_ZHUWEI_DO_QUERY: [6427, 'KingWarHandler', { list: [{ cnt: 'i32', icon: 'i32' }], add: 'i32[]' }],
    GC_KINGWAR_ZHUWEI_RECORD: [6428, 'KingWarHandler', { list: [{ time: 'i32', desc: 'string' }] }],
    GC_KINGWAR_MINGREN_LOGIC: [
      6429,
      'KingWarHandler',
      {
        list: 'KingWarBoardNet[]',
        showReward: 'ItemData[]',
        descList: [{ desc: 'string' }],
        giftList: 'ItemData[]',
        liHuaRank: 'i32',
        liHuaRankRed: 'i32',
      },
    ],
    GC_KINGWAR_MINGREN_MIDDLE: [6430, 'KingWarHandler', { list: [{ roleBase: 'RoleBase' }], maxRank: 'i32' }],
    GC_KINGWAR_GOD_MOBAI_DO: [6431, 'KingWarHandler', { rank: 'i32', descList: [{ desc: 'string' }] }],
    GC_KINGWAR_MINGREN_LIHUA_QUERY: [6432, 'KingWarHandler', { items1: 'ItemData[]', items2: 'ItemData[]', leftCnt: 'i32' }],
    GC_KINGWAR_MINGREN_LIHUA_DO: [6433, 'KingWarHandler', { liHuaRank: 'i32', liHuaRankRed: 'i32' }],
    GC_KINGWAR_MINGREN_LIHUA_GET: [6434, 'KingWarHandler', { desc: 'string', item: 'ItemData[]' }],
  },
});
