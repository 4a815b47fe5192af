/*
 * Declares the messages of a guild feature with two halves, a relic explored cell by cell and a
 * treasure contested on several ways, and passes them to schema. Relic messages address a cell by
 * gridId, and a helper's request adds the uuid of the player being helped and the index of the
 * wanted hero. Contest messages either name one way or send arrays with an entry for each way. All
 * server messages go to UnionTerrHandler. ItemData, RoleBase, UnionMember and the hero records are
 * used by name without being declared here, so a change to HeroSimple or MonsterSimpleData reaches
 * these messages too.
 */
import { schema } from './format';

/**
 * Several answers don't repeat what was asked: 7012 and 7017 lack gridId, and 7020 lacks type and
 * way, so the receiver must remember its request. Help runs from 7013, whose entries give uuid and
 * gridId, through request 2405 for one index, to 7017 with a single cond, then 504 with the chosen
 * bagIndex. In 7022 the entries of bodyArray, wayCnt and result hold no way number, so only their
 * position tells the ways apart; 7024, 7026 and 7027 do name the way. UnionTerrReward wraps one
 * item list so that UnionTerrReward[] can express a list of lists, as the inline record in 7023
 * does for teams.
 */
export default schema({
  records: {
    // The relic, explored layer by layer (RELIC)
    TerrRelicGrid: { id: 'i32', status: 'i8', icon: 'i32', isLock: 'i8', showBody: 'string' }, // status: what the cell holds
    // A hero that a cell asks for
    TerrSjCond: {
      type: 'i8', // 1 a given hero, 2 of a camp, 3 of a job
      id: 'i32',
      icon: 'i32',
      camp: 'i8',
      star: 'i8',
      status: 'i8', // 0 missing, 1 own hero, 2 a helper's
      index: 'i8',
      bagIndex: 'i16',
      father: 'i32', // base id of a given hero
      oldStar: 'i8',
    },
    TerrHelpInfo: {
      type: 'i8', // 1 a statue, 2 a hero
      uuid: 'string',
      roleBase: 'RoleBase',
      layer: 'i8',
      gridId: 'i16',
      grid: 'string', // JSON
      info: 'string',
      time: 'i32', // seconds since the logout
    },

    // The treasure and the contest for it on three ways (TREASURE, WAR)
    UnionTerrReward: { node: 'ItemData[]' },
    UnionTerrSimpleMsg: {
      teamCnt: 'i8[]', // left on each way
      teamAllCnt: 'i8[]', // placed on each way
      result: 'i8[]', // of each way
      bannerID: 'i8',
      name: 'string',
      svrName: 'string',
      zdl: 'i32', // power
    },
    UnionTerrLogbuch: {
      teamCnt: 'i8[]',
      bannerID: 'i8',
      name: 'string',
      svrName: 'string',
      teamList: 'TerrTeamWayInfo[]',
      nowIndex: 'i8', // team that fights now
    },
    TerrTeamWayInfo: {
      index: 'i8',
      roleBase: 'RoleBase',
      heroInfo: 'MonsterSimpleData[]',
      zhanli: 'i32', // power
      moshou: 'i32', // pet
    },
    UnionTerrRecordMemMsg: { roleBase: 'RoleBase', heroList: 'MonsterSimpleData[]', result: 'i8', moshou: 'i32' },
    UnionTerrWarRecord: { index: 'i32', ourTeam: 'UnionTerrRecordMemMsg', enemyTeam: 'UnionTerrRecordMemMsg' },
    UnionTerrWarSummary: { teamCnt: 'i8[]', bannerID: 'i32', name: 'string', svrName: 'string' },
    // The bout in progress
    IngTb: {
      ourMem: 'RoleBase',
      enemyMem: 'RoleBase',
      ourTeam: 'MonsterSimpleData[]',
      enemyTeam: 'MonsterSimpleData[]',
      ourMoshou: 'i8',
      enemyMoshou: 'i8',
    },
    BodyArray: {
      fightBody: 'FightBodyList',
      ourWaitBody: 'WaitBodyList[]',
      enemyWaitBody: 'WaitBodyList[]',
      result: 'i8', // 2 the own fighter fell
      honor: 'i8', // 1 shows the victory
      leftTime: 'i32',
    },
    FightBodyList: { ourBody: 'i32', enemyBody: 'i32' },
    WaitBodyList: { body: 'i32' },
    WayCnt: { ourMaxCnt: 'i8', ourNowCnt: 'i8', enemyMaxCnt: 'i8', enemyNowCnt: 'i8' },
  },
  client: {
    CG_UNION_TERR_QUERY: [2401, {}],
    CG_UNION_TERR_HERO_QUERY: [2400, { index: 'i32' }],
    CG_UNION_TERR_BUY_TICKET_QUERY: [494, { type: 'i8' }], // type: 1 stamina, 2 statue orders
    CG_UNION_TERR_BUY_TICKET: [493, { type: 'i8', buyCnt: 'i16' }],

    // The relic, explored layer by layer (RELIC)
    CG_UNION_TERR_RELIC_QUERY: [2407, {}],
    CG_UNION_TERR_RELIC_TURN: [2410, { gridId: 'i32' }],
    CG_UNION_TERR_RELIC_TURN_AUTO: [2032, { gridId: 'i16', buyTili: 'i8', buyShop: 'i8' }],
    CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO: [2402, { gridId: 'i32', oper: 'i32' }],
    CG_UNION_TERR_RELIC_SJ_SUBMIT: [2409, { gridId: 'i32', index: 'i32', bagIndex: 'i32' }], // bagIndex: 0 takes the hero back
    CG_UNION_TERR_RELIC_SJ_CONFIRM: [2408, { gridId: 'i32' }],
    CG_UNION_TERR_RELIC_HELP: [2403, { type: 'i32', gridId: 'i32', index: 'i32' }], // asks the guild for help
    CG_UNION_TERR_RELIC_HELP_LIST: [2404, {}],
    CG_UNION_TERR_RELIC_HELP_QUERY: [502, { uuid: 'string', gridId: 'i32' }],
    CG_UNION_TERR_RELIC_HELP_INDEX_QUERY: [500, { gridId: 'i32', index: 'i8' }],
    CG_UNION_TERR_RELIC_HELP_UNION_QUERY: [2406, { gridId: 'i32' }],
    CG_UNION_TERR_RELIC_HELP_SJ_QUERY: [2405, { uuid: 'string', gridId: 'i32', index: 'i32' }],
    CG_UNION_TERR_RELIC_HELP_SJ_SUBMIT: [504, { uuid: 'string', gridId: 'i32', index: 'i8', bagIndex: 'i16' }],

    // The treasure and the contest for it on three ways (TREASURE, WAR)
    CG_UNION_TERR_TREASURE_QUERY: [512, { type: 'i8' }],
    CG_UNION_TERR_TREASURE_REWARD: [2411, {}],
    CG_UNION_TERR_REWARD_QUERY: [511, { type: 'i8', way: 'i8' }],
    CG_UNION_TERR_WAR_QUERY: [2416, {}],
    CG_UNION_TERR_WAR_ONLINE_MSG: [2415, {}],
    CG_UNION_TERR_WAR_ALL_WAY_QUERY: [2412, {}],
    CG_UNION_TERR_WAY_QUERY: [2418, { way: 'i32' }],
    CG_UNION_TERR_CHANGE_WAY: [496, { newWay: 'i8' }],
    CG_UNION_TERR_CHANGE_ORDER: [495, { way: 'i8', newOrderList: 'i8[]' }],
    CG_UNION_TERR_WAR_INVITE: [2414, {}],
    CG_UNION_TERR_WAR_GET_INVITE: [2413, {}],
    CG_UNION_TERR_WAR_LOGBUCH_QUERY: [517, { way: 'i8' }],
    CG_UNION_TERR_WAR_RECORD_QUERY: [2417, { way: 'i32' }],
    CG_UNION_TERR_WAR_RECORD_PLAY: [520, { way: 'i8', index: 'i32' }],
  },
  server: {
    GC_UNION_TERR_QUERY: [
      7001,
      'UnionTerrHandler',
      { relicTiLi: 'i32', relicTiLiMax: 'i32', relicTiLiTime: 'i32', relicStatus: 'i32', isEnd: 'i32', leftTime: 'i32' },
    ],
    GC_UNION_TERR_MAIN_BUTTON: [7002, 'UnionTerrHandler', { type: 'i32', isDisplay: 'i32' }],
    GC_UNION_TERR_BUY_TICKET_QUERY: [7003, 'UnionTerrHandler', { type: 'i32', item: 'ItemData', price: 'i32' }],
    GC_UNION_TERR_BUY_TICKET: [7004, 'UnionTerrHandler', { curSy: 'i32' }],
    // flag: 0 the whole layer, else the changed cells
    GC_UNION_TERR_RELIC_QUERY: [
      7005,
      'UnionTerrHandler',
      {
        flag: 'i32',
        layer: 'i32',
        relicTiLi: 'i32',
        relicTiLiMax: 'i32',
        relicTiLiTime: 'i32',
        heroList: 'HeroSimple[]',
        gridList: 'TerrRelicGrid[]',
        boxStatus: 'i32',
      },
    ],
    GC_UNION_TERR_RELIC_TURN_AUTO: [
      7006,
      'UnionTerrHandler',
      { gridId: 'i32', items: 'ItemData[]', desc: 'string', status: 'i32' },
    ],
    GC_UNION_TERR_RELIC_NEXT_LAYER_REWARD: [
      7007,
      'UnionTerrHandler',
      { energy: 'i32', relicStatus: 'i32', reward: 'ItemData[]' },
    ],
    GC_UNION_TERR_RELIC_REWARD_TIPS: [7008, 'UnionTerrHandler', { type: 'i32', reward: 'ItemData[]' }],
    GC_UNION_TERR_RELIC_MONSTER: [7009, 'UnionTerrHandler', { heroList: 'HeroSimple[]', reward: 'ItemData[]', status: 'i32' }],
    // curSy: statue orders held
    GC_UNION_TERR_RELIC_BOSS_INFO: [
      7010,
      'UnionTerrHandler',
      { curSy: 'i32', needSy: 'i32', name: 'string', gridId: 'i32', mode: 'i32' },
    ],
    GC_UNION_TERR_RELIC_BOSS_FIGHT_INFO: [
      7011,
      'UnionTerrHandler',
      { heroList: 'HeroSimple[]', reward: 'ItemData[]', status: 'i32' },
    ],
    GC_UNION_TERR_RELIC_SJ_QUERY: [
      7012,
      'UnionTerrHandler',
      { cond: 'TerrSjCond[]', reward: 'ItemData[]', status: 'i32', bagIndex: [{ bagIndex: 'i32', id: 'i32' }] },
    ],
    GC_UNION_TERR_RELIC_HELP_LIST: [7013, 'UnionTerrHandler', { list: 'TerrHelpInfo[]' }],
    GC_UNION_TERR_RELIC_HELP_QUERY: [
      7014,
      'UnionTerrHandler',
      { heroList: 'HeroSimple[]', reward: 'ItemData[]', helpCnt: 'i32' },
    ],
    GC_UNION_TERR_RELIC_HELP_INDEX_QUERY: [
      7015,
      'UnionTerrHandler',
      { head: 'i32', name: 'string', headFrame: 'i32', lv: 'i32' },
    ],
    GC_UNION_TERR_RELIC_HELP_UNION_QUERY: [
      7016,
      'UnionTerrHandler',
      { gridId: 'i32', list: [{ unionMember: 'UnionMember', status: 'i32' }] },
    ],
    // bagIndex: heroes given today
    GC_UNION_TERR_RELIC_HELP_SJ_QUERY: [
      7017,
      'UnionTerrHandler',
      { bagIndex: [{ bagIndex: 'i32', id: 'i32' }], cond: 'TerrSjCond', reward: 'ItemData[]' },
    ],
    GC_UNION_TERR_TREASURE_QUERY: [
      7018,
      'UnionTerrHandler',
      {
        type: 'i32',
        energy: 'i32',
        energyMax: 'i32',
        energyLv: 'i32',
        desc: 'string',
        reward: 'UnionTerrReward[]',
        energyAtkLv: 'i32',
        rewardAtk: 'UnionTerrReward[]',
        gdItem: 'ItemData[]',
      },
    ],
    GC_UNION_TERR_TREASURE_REWARD: [7019, 'UnionTerrHandler', { list: [{ id: 'i32', reward: 'UnionTerrReward[]' }] }],
    GC_UNION_TERR_REWARD_QUERY: [7020, 'UnionTerrHandler', { reward: 'ItemData[]', rewardLv: 'i32', isPillage: 'i32' }],
    // startTime: -1 over; rivalTime: matching seconds left
    GC_UNION_TERR_WAR_QUERY: [
      7021,
      'UnionTerrHandler',
      {
        teamSetStatus: 'i32',
        startTime: 'i32',
        endTime: 'i32',
        maxTeamCnt: 'i32',
        nowTeamCnt: 'i32',
        ourUnion: 'UnionTerrSimpleMsg',
        emyUnion: 'UnionTerrSimpleMsg',
        rivalTime: 'i32',
      },
    ],
    GC_UNION_TERR_WAR_ONLINE_MSG: [7022, 'UnionTerrHandler', { bodyArray: 'BodyArray[]', wayCnt: 'WayCnt[]', result: 'i32[]' }],
    GC_UNION_TERR_WAR_ALL_WAY_QUERY: [7023, 'UnionTerrHandler', { teamList: [{ terrTeamList: 'TerrTeamWayInfo[]' }] }],
    GC_UNION_TERR_WAY_QUERY: [7024, 'UnionTerrHandler', { way: 'i32', terrTeamInfo: 'TerrTeamWayInfo[]', totalZdl: 'f64' }],
    GC_UNION_TERR_WAR_GET_INVITE: [7025, 'UnionTerrHandler', { type: 'i32', str: 'string' }],
    GC_UNION_TERR_WAR_LOGBUCH_QUERY: [
      7026,
      'UnionTerrHandler',
      { way: 'i32', ourUnion: 'UnionTerrLogbuch', emyUnion: 'UnionTerrLogbuch' },
    ],
    GC_UNION_TERR_WAR_RECORD_QUERY: [
      7027,
      'UnionTerrHandler',
      {
        way: 'i32',
        result: 'i32',
        record: 'UnionTerrWarRecord[]',
        ourUnion: 'UnionTerrWarSummary',
        emyUnion: 'UnionTerrWarSummary',
        ingTb: 'IngTb',
        isBegin: 'i32',
        isEnd: 'i32',
      },
    ],
  },
});
