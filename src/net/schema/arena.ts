/*
 * Declares the messages of the local arena, the arenas across servers and the six thrones as plain
 * data, handed to schema in one piece. Names under records serve as field types in the messages
 * and in one another, so a team holds its members and each member a RoleBase. A client entry pairs
 * a number with fields and is sent by calling the method of that name on Msg. A server entry also
 * names the handler whose method of that name gets the fields. RoleBase, ItemData, HeroSimple and
 * others are used without being declared here, so the table cannot stand alone.
 */
import { schema } from './format';

/**
 * The bytes carry no names or types: order and width of the fields are the format, and their order
 * is also that of the arguments. CG_JJC_CROSS_QUERY with 1 and 0 is 0002 0109 01 00, a body of two
 * bytes for message 265. The width of jjcType depends on the message, i8 there but i32 in
 * CG_JJC_CROSS_TARGET_FIND, so a width copied from a neighbour shifts all that follows.
 * JJC_CROSS_MEMBER_TEAM and JJC_CROSS_MEMBER_TEAM_DETAIL differ only in member, whose entries in
 * the latter also hold a defence. Changing a record changes each message that nests it.
 */
export default schema({
  records: {
    // A mode of the arena hubs
    JJCActNet: {
      id: 'i8',
      panelID: 'i16',
      titleID: 'i8', // 1 shows the arena shop
      bg: 'i8',
      actType: 'i8', // 1 always open, 2 by season
      desc: 'string',
      state: 'i8', // 0 no countdown, 1 season runs, 2 between seasons
      leftTime: 'i32',
      boardType: 'i8', // ranking behind its button
      chenghaoIcon: 'i32', // title's badge
      rank: 'i16',
      zhandouli: 'f64', // power
      zlType: 'i8', // 1 the power of the defence
      lv: 'i16',
      args: 'i32[]', // [0] 0 no defence saved yet
      reward: 'ItemData[]',
    },

    // The local arena
    JJC_RECORD: {
      identity: 'string', // replay
      roleBase: 'RoleBase',
      result: 'i8',
      jifenChange: 'i32', // points won or lost
      time: 'i32', // seconds ago
    },
    JJC_MEMBER: { rank: 'i32', roleBase: 'RoleBase', jifen: 'i32' }, // rank: 0 not ranked; jifen: points

    // Across servers: jjcType 1 is the lord arena, 2 the team arena
    JJC_CROSS_MEMBER: { rank: 'i32', roleBase: 'RoleBase', jifen: 'i32', svrName: 'string' },
    JJC_CROSS_RECORD: {
      identityMax: 'i32', // record
      roleBase: 'RoleBase',
      result: 'i8', // 1 won, 2 lost
      jifenChange: 'i32',
      time: 'i32', // seconds ago
    },
    JJC_CROSS_RECORD_TEAM: {
      identityMax: 'i32', // record
      name: 'string',
      member: 'JJC_CROSS_TEAM[]',
      result: 'i8',
      jifenChange: 'i32',
      teamIdent: 'i32', // the other team
      time: 'i32', // seconds ago
    },
    JJC_CROSS_MEMBER_TEAM: {
      identityMax: 'i32', // team
      rank: 'i32',
      zhandouli: 'f64',
      jifen: 'i32',
      teamName: 'string',
      joinZdl: 'i32', // power that joining takes
      svrName: 'string',
      member: 'JJC_CROSS_TEAM[]',
    },
    JJC_CROSS_MEMBER_TEAM_DETAIL: {
      identityMax: 'i32',
      rank: 'i32',
      zhandouli: 'f64',
      jifen: 'i32',
      teamName: 'string',
      joinZdl: 'i32',
      svrName: 'string',
      member: 'JJC_CROSS_DEFENCE_TEAM[]',
    },
    JJC_CROSS_TEAM: { roleBase: 'RoleBase', isMaster: 'i32' },
    JJC_CROSS_DEFENCE_TEAM: { roleBase: 'RoleBase', defence: 'HeroSimple[]', isMaster: 'i32' },
    BoutTeam: { defence: 'HeroSimple[]' }, // A line-up of one bout
    BoutResult: { result: 'i32' }, // result: 1 the attacker won

    // The six thrones (THE_STARS)
    ThroneMsg: { bodyID: 'string', name: 'string', id: 'i8', vestId: 'string', chenghaoIcon: 'i32' }, // vestId: key of the throne
    TheStarsRecordList: {
      atkData: 'RoleBase',
      defData: 'RoleBase',
      time: 'i32',
      videoUuid: 'string',
      result: 'i8', // 1 the attacker won
    },
  },
  client: {
    // The local arena
    CG_JJC_ACT_LIST: [2296, {}],
    CG_JJC_QUERY: [2304, {}],
    CG_JJC_TARGET_FIND: [2307, {}],
    CG_JJC_RECORD_QUERY: [2305, {}],
    CG_JJC_REWARD_QUERY: [2306, { type: 'i32' }], // type: 1 daily, 2 season

    // Across servers: jjcType 1 is the lord arena, 2 the team arena
    CG_JJC_CROSS_QUERY: [265, { jjcType: 'i8', isLast: 'i8' }], // isLast: 1 the past season's ranking
    CG_JJC_CROSS_REWARD_QUERY: [271, { jjcType: 'i8', type: 'i8' }],
    CG_JJC_CROSS_RECORD_QUERY: [269, { jjcType: 'i8' }],
    CG_JJC_CROSS_RECORD_QUERY_LIST: [270, { jjcType: 'i8', identityMax: 'i32' }],
    CG_JJC_CROSS_TARGET_FIND: [2298, { jjcType: 'i32' }],
    CG_JJC_CROSS_TARGET_DETAIL: [272, { jjcType: 'i8', targetUuid: 'string' }],
    CG_JJC_CROSS_HERO_INFO: [263, { uuid: 'string', heroIndex: 'i32', heroId: 'i32', type: 'i8', identityMax: 'i32' }],
    CG_JJC_CROSS_TEAM_CREATE: [278, { teamName: 'string', joinZdl: 'i32' }],
    CG_JJC_CORSS_OPER_TEAM: [262, { uuid: 'string', operCode: 'i8' }],
    CG_JJC_CROSS_TEAM_APPLY: [2300, { identityMax: 'i32' }],
    CG_JJC_CROSS_TEAM_AGREE: [2299, { uuid: 'string', isAgree: 'i32', type: 'i32' }], // type: 1 an application, 2 an invitation
    CG_JJC_CROSS_TEAM_INV: [2302, { uuid: 'string' }],
    CG_JJC_CROSS_TEAM_CHANGE: [2301, { uuid1: 'string', uuid2: 'string', uuid3: 'string' }], // the new order
    CG_JJC_CROSS_TEAM_QUERY_LIST: [2303, { index: 'i32' }], // index: first team of the page
    CG_JJC_CROSS_TARGET_DETAIL_TEAM: [2297, {}],
    CG_JJC_CROSS_TARGET_DETAIL_TEAM_INFO: [274, { identityMax: 'i32' }],
    CG_JJC_CROSS_QUEST_APPLY_LIST: [266, { identityMax: 'i32' }],
    CG_JJC_CROSS_QUEST_INIV_LIST: [267, {}],
    CG_JJC_CROSS_QUEST_MAY_LIST: [268, {}],

    // The six thrones (THE_STARS)
    CG_THE_STARS_QUERY: [2368, {}],
    CG_THE_STARS_THRONE_QUERY: [453, { id: 'i8', vestId: 'string' }],
    CG_THE_STARS_CHALLENGE: [449, { id: 'i8', lv: 'i8', vestId: 'string' }],
    CG_THE_STARS_RECORD_QUERY: [452, { vestId: 'string' }],
  },
  server: {
    GC_JJC_ACT_LIST: [6201, 'JjcHandler', { list: 'JJCActNet[]', copyList: 'CopyList[]' }],
    // ownZDL: own power
    GC_JJC_QUERY: [
      6202,
      'JjcHandler',
      {
        leftSec: 'i32',
        topList: 'JJC_MEMBER[]',
        ownJifen: 'i32',
        ownRank: 'i32',
        ownZDL: 'f64',
        maxCnt: 'i32',
        leftFreeCnt: 'i32',
        loveIcon: 'LoveIcon[]',
      },
    ],
    GC_JJC_TARGET_FIND: [6203, 'JjcHandler', { targetList: [{ roleBase: 'RoleBase', jifen: 'i32' }], leftFreeCnt: 'i32' }],
    GC_JJC_RECORD_QUERY: [6204, 'JjcHandler', { recordList: 'JJC_RECORD[]', leftFreeCnt: 'i32' }],
    GC_JJC_DAY_REWARD_QUERY: [
      6205,
      'JjcHandler',
      { type: 'i32', bestRank: 'i32', leftSec: 'i32', list: [{ minRank: 'i32', maxRank: 'i32', items: 'ItemData[]' }] },
    ],
    GC_JJC_AFTER_FIGHT: [6206, 'JjcHandler', { items: 'ItemData[]', techAdd: 'i32', loveAdd: 'i32' }],
    GC_JJC_SEASON_END: [6207, 'JjcHandler', {}],
    GC_JJC_CROSS_QUERY: [
      6208,
      'JjcCrossHandler',
      { leftSec: 'i32', topList: 'JJC_CROSS_MEMBER[]', myData: 'JJC_CROSS_MEMBER', isLast: 'i32' },
    ],
    GC_JJC_CROSS_QUERY_TEAM: [
      6209,
      'JjcCrossHandler',
      {
        jjcType: 'i32',
        leftSec: 'i32',
        topList: 'JJC_CROSS_MEMBER_TEAM[]',
        ownJifen: 'i32',
        ownRank: 'i32',
        ownZDL: 'f64',
        isLast: 'i32',
      },
    ],
    GC_JJC_CROSS_DAY_REWARD_QUERY: [
      6210,
      'JjcCrossHandler',
      {
        jjcType: 'i32',
        type: 'i32',
        bestRank: 'i32',
        leftSec: 'i32',
        list: [{ minRank: 'i32', maxRank: 'i32', items: 'ItemData[]' }],
      },
    ],
    GC_JJC_CROSS_RECORD_QUERY: [6211, 'JjcCrossHandler', { recordList: 'JJC_CROSS_RECORD[]' }],
    GC_JJC_CROSS_RECORD_QUERY_TEAM: [6212, 'JjcCrossHandler', { recordList: 'JJC_CROSS_RECORD_TEAM[]' }],
    // One entry a bout in each list
    GC_JJC_CROSS_RECORD_QUERY_LIST: [
      6213,
      'JjcCrossHandler',
      {
        jjcType: 'i32',
        atkRoleBase: 'RoleBase',
        defRoleBase: 'RoleBase',
        objAtk: 'BoutTeam[]',
        objDef: 'BoutTeam[]',
        comBatRes: 'BoutResult[]',
      },
    ],
    GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM: [
      6214,
      'JjcCrossHandler',
      {
        memberAtk: 'JJC_CROSS_TEAM[]',
        memberDef: 'JJC_CROSS_TEAM[]',
        objAtk: 'BoutTeam[]',
        objDef: 'BoutTeam[]',
        comBatRes: 'BoutResult[]',
      },
    ],
    GC_JJC_CROSS_TARGET_FIND: [
      6215,
      'JjcCrossHandler',
      { targetList: [{ roleBase: 'RoleBase', jifen: 'i32' }], leftFreeCnt: 'i32' },
    ],
    GC_JJC_CROSS_TARGET_DETAIL: [
      6216,
      'JjcCrossHandler',
      {
        jjcType: 'i32',
        targetUuid: 'string',
        targetName: 'string',
        identity: 'string',
        unionName: 'string',
        zhandouli: 'f64',
        defenceList: 'JJC_CROSS_DEFENCE_TEAM[]',
      },
    ],
    GC_JJC_CROSS_TARGET_DETAIL_TEAM: [6217, 'JjcCrossHandler', { member: 'JJC_CROSS_DEFENCE_TEAM[]' }],
    GC_JJC_CROSS_TARGET_DETAIL_TEAM_INFO: [6218, 'JjcCrossHandler', { data: 'JJC_CROSS_MEMBER_TEAM_DETAIL' }],
    GC_JJC_CROSS_HERO_INFO: [6219, 'JjcCrossHandler', { info: 'HeroShareData', lianbao: 'HeroLianbaoData', queryType: 'i32' }],
    // tiLi: stamina
    GC_JJC_CROSS_TEAM_QUERY: [
      6220,
      'JjcCrossHandler',
      { identityMax: 'i32', zhandouli: 'f64', teamName: 'string', member: 'JJC_CROSS_TEAM[]', tiLi: 'i32' },
    ],
    GC_JJC_CROSS_TEAM_QUERY_LIST: [6221, 'JjcCrossHandler', { memList: 'JJC_CROSS_MEMBER_TEAM[]' }],
    GC_JJC_CROSS_TEAM_TARGET_FIND: [
      6222,
      'JjcCrossHandler',
      { jjcType: 'i32', targetList: 'JJC_CROSS_MEMBER_TEAM[]', leftFreeCnt: 'i32', leftFreeTime: 'i32', isQuick: 'i32' },
    ],
    GC_JJC_CROSS_TEAM_EXIT: [6223, 'JjcCrossHandler', { tip: 'string' }],
    GC_JJC_CROSS_QUEST_APPLY_LIST: [6224, 'JjcCrossHandler', { member: 'JJC_CROSS_TEAM[]' }],
    GC_JJC_CROSS_QUEST_INIV_LIST: [6225, 'JjcCrossHandler', { teamList: 'JJC_CROSS_MEMBER_TEAM[]' }],
    GC_JJC_CROSS_QUEST_MAY_LIST: [6226, 'JjcCrossHandler', { member: 'JJC_CROSS_TEAM[]' }],
    GC_JJC_CROSS_AFTER_FIGHT: [
      6227,
      'JjcCrossHandler',
      {
        result: 'i32',
        atkRoleBase: 'RoleBase',
        atkPoint: 'i32',
        atkPointChange: 'i32',
        defRoleBase: 'RoleBase',
        defPoint: 'i32',
        defPointChange: 'i32',
        identityMax: 'i32',
        items: 'ItemData[]',
        atkLen: 'i32',
      },
    ],
    // identityMax: replay; atkLen: bouts
    GC_JJC_CROSS_AFTER_FIGHT_TEAM: [
      6228,
      'JjcCrossHandler',
      {
        jjcType: 'i8',
        isRepeat: 'i8',
        result: 'i8',
        atkName: 'string',
        defName: 'string',
        atkPoint: 'i16',
        atkPointChange: 'i16',
        defPoint: 'i16',
        defPointChange: 'i16',
        identityMax: 'i32',
        atkMem: 'JJC_CROSS_TEAM[]',
        defMem: 'JJC_CROSS_TEAM[]',
        items: 'ItemData[]',
        atkLen: 'i8',
      },
    ],
    GC_JJC_CROSS_SEASON_END: [6229, 'JjcCrossHandler', {}],
    GC_THE_STARS_QUERY: [6230, 'TheStarsHandler', { throneMsg: 'ThroneMsg[]' }],
    GC_THE_STARS_THRONE_QUERY: [
      6231,
      'TheStarsHandler',
      {
        bodyID: 'string',
        lv: 'i32',
        chenghaoIcon: 'i32',
        roleData: 'RoleBase',
        attrs: 'Attr[]',
        rank: 'i32',
        needRank: 'i32',
        maxLv: 'i32',
      },
    ],
    GC_THE_STARS_RECORD_QUERY: [6232, 'TheStarsHandler', { recordList: 'TheStarsRecordList[]' }],
    GC_THE_STARS_CHALLENGE: [6233, 'TheStarsHandler', { atkData: 'RoleBase', defData: 'RoleBase', result: 'i32' }],
  },
});
