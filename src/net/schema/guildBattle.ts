/*
 * Declares the messages of a guild contest as plain data and hands them to schema: shared record
 * shapes, client requests and server messages. A request pairs a number with its fields, and {}
 * means it carries none; a server message puts a handler name, here always UnionHandler, between
 * the two. Field types are strings, either a basic type or a record name, with [] for a list.
 * HeroSimple and RoleBase are used but not declared among these records; HeroSimple comes from the
 * hero schema. Requests and answers are tied only by similar names, since their numbers come from
 * unrelated ranges.
 */
import { schema } from './format';

/**
 * Records are named by string, so one may be used above its declaration, as UnionWarFinalUnionMsg
 * does with UnionWarFinalRecordMsg. Changing a record changes each message that names it:
 * UnionInfo serves 6802 twice and 6803 once. Widths differ between records, for instance bannerID
 * is i8 in UnionWarRankMsg but i32 in UnionWarSummary, so take them from the record at hand. A
 * replay's detail comes in two messages: 6812 gives vestId, both guilds and the win and loss
 * counts, 6813 the bouts with isEnd. As 6813 has no vestId, its bouts can be matched to a replay
 * only through what was asked or received before.
 */
export default schema({
  records: {
    UnionWarTeamList: {
      roleBase: 'RoleBase',
      team: 'HeroSimple[]', // a hero id of 0 is an empty place
      zhanli: 'i32', // power
      moshou: 'i32', // pet
    },
    UnionWarTeamInfo: {
      heroInfo: 'HeroSimple[]',
      hide: 'i32', // 1 the line-up stays hidden
      moshou: 'i32',
      zhandouli: 'f64', // power
    },
    UnionInfo: {
      name: 'string',
      rankArea: 'string',
      rank: 'i32',
      server: 'string',
      bannerId: 'i32', // 0 or less no rival
    },
    UnionWarRankMsg: { srvName: 'string', unionName: 'string', score: 'i32', rank: 'i32', bannerID: 'i8' },
    UnionWarReplayData: {
      vestId: 'string', // match
      bannerID: 'i32',
      serName: 'string',
      result: 'i32',
      name: 'string',
      score: 'i32',
    },
    UnionWarFinalUnionMsg: { ourUnion: 'UnionWarFinalRecordMsg', enemyUnion: 'UnionWarFinalRecordMsg', vestId: 'string' },
    UnionWarFinalRecordMsg: { bannerID: 'i8', name: 'string', srvName: 'string', result: 'i8' },
    UnionWarRecordMemMsg: { roleBase: 'RoleBase', heroList: 'HeroSimple[]', result: 'i8', moshou: 'i8' },
    UnionWarRecord: { ourTeam: 'UnionWarRecordMemMsg', enemyTeam: 'UnionWarRecordMemMsg' }, // A bout
    UnionWarTeamMsg: { uuid: 'string', hide: 'i32' },
    UnionWarSummary: { bannerID: 'i32', name: 'string', server: 'string' },
  },
  client: {
    CG_UNION_WAR_QUERY: [2425, {}],
    CG_UNION_WAR_HALL_QUERY: [2423, {}],
    CG_UNION_WAR_APPLIED: [2419, {}],
    CG_UNION_WAR_SET_TEAM: [2431, {}],
    CG_UNION_WAR_SELECT_TEAM: [536, { teamUuidStr: 'string', teamHide: 'i8[]' }], // teamUuidStr: players joined by "|"
    CG_UNION_WAR_RIVAL: [2430, {}],
    CG_UNION_WAR_BATTLE: [2420, {}],
    CG_UNION_WAR_INVITE: [2424, {}],
    CG_UNION_WAR_GET_INVITE: [2422, {}],
    CG_UNION_WAR_RANK_QUERY: [2426, {}],
    CG_UNION_WAR_REWARD_QUERY: [2429, {}],
    CG_UNION_WAR_FINAL_RECORD_QUERY: [2421, { flag: 'i32' }],
    CG_UNION_WAR_REPLAY_QUERY: [2428, {}],
    CG_UNION_WAR_REPLAY_DETAIL_QUERY: [531, { vestId: 'string', unionUuid: 'string', flag: 'i32' }],
    CG_UNION_WAR_REPLAY_PLAY: [2427, { vestId: 'string', index: 'i32' }],
  },
  server: {
    // zongzhanli: power of all teams
    GC_UNION_WAR_QUERY: [
      6801,
      'UnionHandler',
      {
        endTime: 'i32',
        score: 'i32',
        rank: 'i32',
        applied: 'i32',
        teamList: 'UnionWarTeamList[]',
        curTeamCnt: 'i32',
        selectedCnt: 'i32',
        zongzhanli: 'f64',
        fightFlag: 'i32',
      },
    ],
    // tili: stamina
    GC_UNION_WAR_NORMOL_QUERY: [
      6802,
      'UnionHandler',
      {
        tili: 'i32',
        tiliMax: 'i32',
        unionInfo: 'UnionInfo',
        ownTeamMsg: 'UnionWarTeamInfo[]',
        rivalInfo: 'UnionInfo',
        rivalTeamMsg: 'UnionWarTeamInfo[]',
      },
    ],
    GC_UNION_WAR_RIVAL: [6803, 'UnionHandler', { simpleMsg: 'UnionInfo', simpleTeam: 'UnionWarTeamInfo[]' }],
    GC_UNION_WAR_REST_QUERY: [6804, 'UnionHandler', { finalMsg: 'UnionWarFinalUnionMsg[]', time: 'i32' }],
    // paiweiState: round of the final 1 to 4
    GC_UNION_WAR_FINAL_MATCH: [6805, 'UnionHandler', { leftTime: 'i32', paiweiState: 'i32' }],
    GC_UNION_WAR_SET_TEAM: [6806, 'UnionHandler', { flag: 'i32', teamMsg: 'UnionWarTeamMsg[]' }],
    GC_UNION_WAR_GET_INVITE: [6807, 'UnionHandler', { type: 'i32', str: 'string' }],
    GC_UNION_WAR_RANK_QUERY: [6808, 'UnionHandler', { rankMsg: 'UnionWarRankMsg[]', ownRank: 'UnionWarRankMsg' }],
    GC_UNION_WAR_REWARD_QUERY: [6809, 'UnionHandler', { curLv: 'i32', leftTime: 'i32', reward: [{ item: 'ItemData[]' }] }],
    GC_UNION_WAR_FINAL_RECORD_QUERY: [6810, 'UnionHandler', { flag: 'i32', finalResult: 'UnionWarFinalUnionMsg[]' }],
    GC_UNION_WAR_REPLAY_QUERY: [6811, 'UnionHandler', { replayData: 'UnionWarReplayData[]' }],
    GC_UNION_WAR_REPLAY_DETAIL_QUERY: [
      6812,
      'UnionHandler',
      {
        flag: 'i32',
        vestId: 'string',
        ourUnion: 'UnionWarSummary',
        enemyUnion: 'UnionWarSummary',
        winCnt: 'i32',
        loseCnt: 'i32',
        result: 'i32',
      },
    ],
    GC_UNION_WAR_REPLAY_DETAIL_FENBAO: [6813, 'UnionHandler', { isEnd: 'i32', unionRecordMsg: 'UnionWarRecord[]' }],
  },
});
