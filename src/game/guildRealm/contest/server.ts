/*
 * Answers the client's messages about the contest for the treasure, turning the reckoning of
 * war/server into the fields the panels read. What is told follows momentOf: while it is below 0
 * the ways can be shown but no duels, and from 0 on standings supplies the counts, results and
 * records. Changes of way or order go into the kept Contest and are accepted only during
 * exploration. A tick each second after log-in sends the call to arms and settles the treasure
 * once the last duel is decided.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { fight, type Side } from '../../../../server/battle';
import { ownRole } from '../../../../server/player';
import type { Partly } from '../../../../server/session';
import { powerOfSide } from '../../../../server/sides';
import type { ServerFields } from '../../../generated/net/fields';
import { SEPARATOR } from '../../../net/separators';
import { teamRecord } from '../../arena/server';
import { showBattle } from '../../battle/server';
import { speak, speakAs } from '../../chat/server';
import { Guild, present } from '../../guild/members/server';
import { energyOf, gather, isRunning, Phase, season, starsOf } from '../server';
import { contestOf, foeOf, LINE_UP, momentOf, ownTeams, PRIZE, type Standing, settle, standings } from './war/server';

const SCREEN = 135;
const SECOND = 1000;
const SERVER = '本地';
const NO_GUILD = '尚未加入联盟';
const OVER = -1;
const GUILD_CHANNEL = 4;
const INVITATION = 6;
const DUELS_IN_ONE_MESSAGE = 8;
const OWN_TEAM_FALLS = 2;
const RIVAL_FALLS = 1;
const [OWN, RIVAL] = [0, 1] as const;
const RIVAL_CHEST = 2;
/** When a fellow calls to arms, in seconds before the contest. */
const CALL = 90;

/**
 * Ways count from 0 in here but from 1 in the messages, hence the way - 1 wherever a request is
 * read.
 */
const ways = [0, 1, 2];
const isPreparing = (session: Session) => season(session).phase === Phase.EXPLORATION;
const powerOfAll = (sides: readonly Side[]) => sides.reduce((sum, side) => sum + powerOfSide(side), 0);

type Team = ServerFields['GC_UNION_TERR_WAY_QUERY']['terrTeamInfo'][number];
type Duel = ServerFields['GC_UNION_TERR_WAR_RECORD_QUERY']['record'][number];

/** What is told of one of the two guilds wherever it is named. */
function guildOf(session: Session, side: typeof OWN | typeof RIVAL) {
  const { name, banner: bannerID } = side === OWN ? session.state(Guild) : foeOf(session);
  return { name, bannerID, svrName: SERVER };
}

const leftOf = (fronts: readonly Standing[], side: number) => fronts.map(({ sides }) => sides[side].left);

function tell(session: Session): void {
  const { id, most: maxTeamCnt } = session.state(Guild);
  if (!id) {
    announce(session, NO_GUILD);
    return;
  }
  // contestOf comes first because it starts a new round when the season or guild has changed, so
  // the teams below are those of the current contest.
  const isPlaced = contestOf(session).ways.flat().includes(ownRole(session).uuid);
  const teams = ways.map(way => ownTeams(session, way));
  const counts = teams.map(({ length }) => length);
  const state = { teamSetStatus: Number(isPlaced), maxTeamCnt, nowTeamCnt: teams.flat().length };
  const ourUnion = { ...guildOf(session, OWN), zdl: powerOfAll(teams.flat()), teamCnt: counts, teamAllCnt: counts };
  const { left } = season(session);
  // Below 0 covers both exploration and the seeking of a rival. Exploration has to be told apart
  // first, as momentOf is then -Infinity and no use as rivalTime. While seeking, a moment of -6 is
  // sent as a rivalTime of 6 seconds.
  if (momentOf(session) < 0) {
    const time = isPreparing(session) ? { startTime: left } : { endTime: left, rivalTime: -momentOf(session) };
    session.push('GC_UNION_TERR_WAR_QUERY', { ...state, ...time, ourUnion, emyUnion: { teamCnt: ways.map(() => -1) } });
    return;
  }
  // Here left counts to the end of the last duel, which can come before the season's contest phase
  // ends. At 0 startTime turns to -1, which marks the contest as over.
  const { left: endTime, fronts } = standings(session);
  const foes = fronts.map(({ sides }) => sides[RIVAL].teams);
  session.push('GC_UNION_TERR_WAR_QUERY', {
    ...state,
    startTime: endTime > 0 ? 0 : OVER,
    endTime,
    ourUnion: { ...ourUnion, teamCnt: leftOf(fronts, OWN), result: fronts.map(({ result }) => result) },
    emyUnion: {
      ...guildOf(session, RIVAL),
      zdl: powerOfAll(foes.flat()),
      teamCnt: leftOf(fronts, RIVAL),
      teamAllCnt: foes.map(({ length }) => length),
    },
  });
}

/** The duels that go on; when there are none left, that the contest is over. */
function tellDuels(session: Session): void {
  if (!session.state(Guild).id || momentOf(session) < 0) return;
  const { left, fronts } = standings(session);
  session.push('GC_UNION_TERR_WAR_ONLINE_MSG', {
    bodyArray: fronts.map(({ now, left: leftTime }) => {
      // A way without a running duel still gets an empty entry, so that the places in bodyArray
      // keep matching the ways.
      if (!now) return {};
      const [ourBody, enemyBody] = now.sides.map(({ fighters }) => Number(fighters[0]?.body));
      // The outcome of the running duel is sent along while it still goes on; leftTime says in how
      // many seconds it is decided.
      return { fightBody: { ourBody, enemyBody }, result: now.won ? RIVAL_FALLS : OWN_TEAM_FALLS, honor: 1, leftTime };
    }),
    wayCnt: fronts.map(({ sides: [own, foes] }) => ({
      ourMaxCnt: own.teams.length,
      ourNowCnt: own.left,
      enemyMaxCnt: foes.teams.length,
      enemyNowCnt: foes.left,
    })),
    result: fronts.map(({ result }) => result),
  });
  // With nothing left to fight the full state follows, which carries the final results and the -1
  // in startTime.
  if (left === 0) tell(session);
}

const roleOf = ({ role }: Side) => role as Team['roleBase'];
const teamInfo = (side: Side, i: number): Partly<Team> => ({
  index: i + 1,
  roleBase: roleOf(side),
  zhanli: powerOfSide(side),
  heroInfo: teamRecord(side).defence,
});

function tellWay(session: Session, way: number): void {
  if (!ways.includes(way - 1)) return;
  const teams = ownTeams(session, way - 1);
  session.push('GC_UNION_TERR_WAY_QUERY', { way, terrTeamInfo: teams.map(teamInfo), totalZdl: powerOfAll(teams) });
}

/** The ways, once the guilds have met there. */
function begunFronts(session: Session): Standing[] | null {
  // Returns null after announcing why, so callers can simply stop. After the contest phase
  // momentOf is Infinity, so the fronts can still be asked for and show all duels as done.
  if (momentOf(session) >= 0 && session.state(Guild).id) return standings(session).fronts;
  announce(session, '争夺尚未开始');
  return null;
}

function tellSituation(session: Session, way: number): void {
  const fronts = begunFronts(session);
  if (!fronts) return;
  const { sides, now } = fronts[way - 1];
  // nowIndex is the number of the team now fighting, counted from 1. With 5 teams, 3 of them left
  // and a duel going on it is 5 - 3 + 1 = 3; with no duel going on it is just the number of fallen
  // teams, here 2.
  const [ourUnion, emyUnion] = ([OWN, RIVAL] as const).map(side => ({
    ...guildOf(session, side),
    teamCnt: leftOf(fronts, side),
    teamList: sides[side].teams.map(teamInfo),
    nowIndex: sides[side].teams.length - sides[side].left + Number(now !== undefined),
  }));
  session.push('GC_UNION_TERR_WAR_LOGBUCH_QUERY', { way, ourUnion, emyUnion });
}

/** Duels that were fought, the last ones first. */
function tellRecords(session: Session, way: number): void {
  const fronts = begunFronts(session);
  if (!fronts) return;
  const { done, now, result } = fronts[way - 1];
  const [ourUnion, emyUnion] = ([OWN, RIVAL] as const).map(side => ({
    ...guildOf(session, side),
    teamCnt: leftOf(fronts, side),
  }));
  const member = (side: Side, isWon: boolean) => {
    return { roleBase: roleOf(side), heroList: teamRecord(side).defence, result: Number(isWon) };
  };
  // index counts through all duels of the way and not through one message, because the client
  // sends it back to have that duel replayed.
  const duels = done.map(({ sides: [own, foe], won }, i): Partly<Duel> => {
    return { index: i + 1, ourTeam: member(own, won), enemyTeam: member(foe, !won) };
  });
  const [own, foe] = now?.sides ?? [];
  const ingTb = own &&
    foe && { ourMem: roleOf(own), enemyMem: roleOf(foe), ourTeam: teamRecord(own).defence, enemyTeam: teamRecord(foe).defence };
  // Messages go from the last page to the first, while the duels within each stay in ascending
  // order. 18 duels make 3 pages: 17 to 18 with isBegin, then 9 to 16, then 1 to 8 with isEnd. The
  // minimum of one page lets a way without finished duels still get an answer, with both marks
  // set.
  const pages = Math.max(Math.ceil(duels.length / DUELS_IN_ONE_MESSAGE), 1);
  for (let page = pages - 1; page >= 0; page--) {
    const record = duels.slice(page * DUELS_IN_ONE_MESSAGE, (page + 1) * DUELS_IN_ONE_MESSAGE);
    const place = { isBegin: Number(page === pages - 1), isEnd: Number(page === 0) };
    session.push('GC_UNION_TERR_WAR_RECORD_QUERY', { way, result, record, ourUnion, emyUnion, ingTb, ...place });
  }
}

const invitation = { desc: '宝藏争夺即将开战，点此布阵，与盟友共夺宝藏！' };

function tick(session: Session): void {
  if (!session.state(Guild).id || !isRunning(session)) return;
  const { number, left } = season(session);
  const [fellow] = present(session);
  // The exact comparison makes the call go out in one second of the countdown and not in each one
  // after it. Nobody calls if no fellow is present.
  if (isPreparing(session) && left === CALL && fellow) speakAs(session, fellow, invitation, INVITATION);
  // This holds on every tick after the last duel, but settle marks the contest as settled and
  // returns 0 from then on, so the treasure changes once. Two ways won out of three bring 30 * (2
  // - 1) = 30, one way costs 30.
  if (momentOf(session) >= 0 && standings(session).left === 0) gather(session, settle(session, number));
}

export const deeds: Feature['deeds'] = { treasureContest: ['参加宝藏争夺{1}次', SCREEN] };
/** Nobody is fought from the line-up itself. */
export const fights: Feature['fights'] = { [LINE_UP]: { editor: () => ({ isQuick: -1 }), foes: () => [], ended: () => null } };
export const helps: Feature['helps'] = {
  49: () => [
    '遗迹探索期间，各成员布阵并选定一路；会长与官员可调整各路出战次序。',
    '探索结束后，系统匹配一个实力相近的联盟，三路同时开战。',
    '每路双方队伍依次交锋，胜者留守再战，一方再无队伍则失守。',
    '攻下一路，可夺得对方此路宝箱；失守一路，己方宝箱被夺。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN: session => session.every(SECOND, () => tick(session)),

  CG_UNION_TERR_WAR_QUERY: tell,
  CG_UNION_TERR_WAR_ONLINE_MSG: tellDuels,
  CG_UNION_TERR_WAY_QUERY: (session, { way }) => tellWay(session, way),
  CG_UNION_TERR_WAR_LOGBUCH_QUERY: (session, { way }) => tellSituation(session, way),
  CG_UNION_TERR_WAR_RECORD_QUERY: (session, { way }) => tellRecords(session, way),

  CG_UNION_TERR_WAR_ALL_WAY_QUERY(session) {
    const teamList = ways.map(way => ({ terrTeamList: ownTeams(session, way).map(teamInfo) }));
    session.push('GC_UNION_TERR_WAR_ALL_WAY_QUERY', { teamList });
  },

  CG_UNION_TERR_CHANGE_WAY(session, { newWay }) {
    const contest = contestOf(session);
    const { uuid } = ownRole(session);
    // Who is there already keeps his place in the order.
    if (!isPreparing(session) || !contest.ways[newWay - 1] || contest.ways[newWay - 1].includes(uuid)) return;
    // The player is taken off whichever way he was on and put last on the new one, so he never
    // stands on two. If he moves from [a, me] to [b, c], the ways become [a] and [b, c, me].
    contest.ways = contest.ways.map((uuids, way) => [
      ...uuids.filter(each => each !== uuid),
      ...(way === newWay - 1 ? [uuid] : []),
    ]);
    tell(session);
  },

  /** Each team on the way is told its new number. */
  CG_UNION_TERR_CHANGE_ORDER(session, { way, newOrderList }) {
    const contest = contestOf(session);
    const uuids = contest.ways[way - 1];
    if (!uuids) return;
    // The list must hold each number from 1 to the count of teams exactly once, or a team would be
    // lost or doubled. Its entry at a place is the new number of the team standing there now: [2,
    // 3, 1] turns a, b, c into c, a, b.
    const isWhole = uuids.every((_, i) => newOrderList.includes(i + 1)) && newOrderList.length === uuids.length;
    if (!session.state(Guild).leads || !isPreparing(session)) announce(session, '现在不能调整次序');
    else if (isWhole) contest.ways[way - 1] = uuids.map((_, i) => uuids[newOrderList.indexOf(i + 1)]);
    // Sent after a refusal as well, so the client gets the order that really holds.
    tellWay(session, way);
  },

  CG_UNION_TERR_REWARD_QUERY(session, { type }) {
    // The level comes from the energy of the player's own guild, whichever of the two chests is
    // asked about.
    const rewardLv = starsOf(energyOf(session));
    const isPillage = type === RIVAL_CHEST;
    session.push('GC_UNION_TERR_REWARD_QUERY', { rewardLv, isPillage: Number(isPillage) });
    // The client shows nothing of it.
    const stake = isPillage ? '攻下此路，联盟宝藏增加{1}点能量' : '失守此路，联盟宝藏减少{1}点能量';
    announce(session, [stake, PRIZE].join(SEPARATOR));
  },

  CG_UNION_TERR_WAR_INVITE(session) {
    if (session.state(Guild).leads) speak(session, GUILD_CHANNEL, invitation, INVITATION);
  },

  CG_UNION_TERR_WAR_GET_INVITE(session) {
    const isMember = session.state(Guild).id > 0;
    const isOpen = isPreparing(session);
    // Lacking a guild outweighs the phase: type 2 is sent for it even during exploration,
    // otherwise 1 while teams can still be placed and 3 afterwards.
    session.push('GC_UNION_TERR_WAR_GET_INVITE', {
      type: !isMember ? 2 : isOpen ? 1 : 3,
      str: !isMember ? NO_GUILD : isOpen ? '' : '宝藏争夺已经开始',
    });
  },

  CG_UNION_TERR_WAR_RECORD_PLAY(session, { way, index }) {
    // Both numbers count from 1. Only finished duels are in done, so neither a running duel nor a
    // number out of range shows a battle; the duel is fought again from the arguments kept in
    // replay.
    const duel = begunFronts(session)?.[way - 1]?.done[index - 1];
    if (duel) showBattle(session, fight(...duel.replay), { type: LINE_UP, isVideo: 1, panelIDs: [SCREEN] });
  },
};
