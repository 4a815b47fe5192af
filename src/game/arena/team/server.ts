import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import type { Side } from '../../../../server/battle';
import { now, phaseOf } from '../../../../server/clock';
import { did, reached } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { shuffled } from '../../../../server/random';
import { ownPower } from '../../../../server/roster';
import { rivalSide } from '../../../../server/sides';
import { type Rival, rival, rivalOf, roleOf } from '../../../../server/world';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { hasSaved, isQuick, sidesOf } from '../../lineup/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { ALLIES } from '../kinds';
import {
  type Arena,
  BETWEEN_SEASONS,
  boutRecords,
  boxesFor,
  Contest,
  contestOf,
  isWon,
  keptBout,
  pointsOf,
  powerOfSides,
  prizesOf,
  settle,
  startPoints,
  teamRecord,
  tierRecords,
} from '../server';
import { operations } from './operations';
import { formingTeams, loners, rankedTeams, type Team, teamNear, teamPoints } from './others/server';

const FIGHT = 12;
const DEFENCE = 13;
const PANEL = 48;
const RUNS = 1;
const LAST = 8;
const OWN_ID = 9001;
const MOST = 3;
const PAGE = 5;
const CHALLENGES = 5;
const TARGETS = 5;
/** Seconds until a further challenge, and until others make up their minds. */
const REFILL = 180;
const DECISION = 4;

/** The player himself among the members. */
const OWN = 'own';

/** Who fights together. */
interface OwnTeam {
  /** 0 without a team. */
  team: number;
  name: string;
  /** By uuid, in the order in which they fight. */
  members: string[];
  leader: string;
}

const nobody = (): OwnTeam => ({ team: 0, name: '', members: [], leader: '' });

class TeamContest extends Contest implements OwnTeam {
  static readonly kept = 'teamArena';
  team = 0;
  name = '';
  joinZdl = 1;
  members: string[] = [];
  leader = '';
  /** The one that was in the last season. */
  lastTeam = nobody();
  isRanked = false;
  challenges = CHALLENGES;
  refilled = now();
  /** When it last became another team. */
  changed = now();
  /** Whom he has invited, and when they will have made up their minds. */
  invited = new Map<string, number>();
  /** Players and teams that he does not want. */
  refused: string[] = [];

  override begin(session: Session): void {
    super.begin(session);
    if (session.isNew) return;
    const power = ownPower(session);
    const friends = [...loners].sort((a, b) => Math.abs(a.power - power) - Math.abs(b.power - power)).slice(0, 2);
    this.team = OWN_ID;
    this.name = '云中三友';
    this.leader = OWN;
    this.isRanked = true;
    this.members = [OWN, ...friends.map(({ uuid }) => uuid)];
  }
}

const sideOf = (session: Session, uuid: string): Side =>
  uuid === OWN ? sidesOf(session, DEFENCE)[0] : rivalSide(rivalOf(uuid)!);
const ownSides = (session: Session, { members }: OwnTeam = session.state(TeamContest)) =>
  members.map(uuid => sideOf(session, uuid));

const arena: Arena<TeamContest> = {
  title: '组队竞技赛季奖励',
  state: TeamContest,
  phases: [840, 60],
  prizes: rank => prizesOf(rank, 3),
  raiders: foe => teamNear(foe).members.map(rivalSide),
  defenders: session => (session.state(TeamContest).isRanked ? ownSides(session) : []),
  rankOf: (_session, contest) => places(contest).find(({ team }) => !team)?.rank ?? 0,
};

export const helps: Feature['helps'] = {
  23: () => [
    '三位主公结成一队，各出一套阵容，依次交锋，胜两阵者为胜。',
    '队长提交队伍后即参加本赛季，其间队伍不可更改。',
    '挑战次数随时间恢复，赛季结束后须重新提交。',
  ],
};

const isRunning = () => phaseOf(arena.phases).phase === 0;

/** With a new season every team has to enter anew. Whoever has followed another leader is free: later he cannot leave. */
function current(session: Session): TeamContest {
  const { round } = session.state(TeamContest);
  const contest = contestOf(session, arena);
  if (round && round !== contest.round) {
    const { isRanked, team, name, members, leader } = contest;
    contest.isRanked = false;
    contest.lastTeam = isRanked ? { team, name, members, leader } : nobody();
    if (leader !== OWN) Object.assign(contest, nobody());
  }
  const more = Math.floor((now() - contest.refilled) / REFILL);
  contest.challenges = Math.min(contest.challenges + more, CHALLENGES);
  contest.refilled = contest.challenges < CHALLENGES ? contest.refilled + more * REFILL : now();
  return contest;
}

interface Place {
  rank: number;
  points: number;
  /** None is the player's. */
  team: Team | null;
}

function places(contest: TeamContest, isLast = false): Place[] {
  const { round, isRanked, points, lastPoints, lastTeam } = contest;
  const others = rankedTeams.map(team => ({ team, points: teamPoints(team, isLast ? round - 1 : round) }));
  const isThere = isLast ? lastTeam.team > 0 : isRanked;
  return [...(isThere ? [{ team: null, points: isLast ? lastPoints : points }] : []), ...others]
    .sort((a, b) => b.points - a.points)
    .map((place, i) => ({ rank: i + 1, ...place }));
}

// As messages tell it.

const roleFrom = (player: Rival) => ({ ...roleOf(player), svrName: `S${player.guild}` });
const memberOf = (player: Rival, i: number) => ({ roleBase: roleFrom(player), isMaster: Number(i === 0) });

const ownMembers = (session: Session, { members, leader }: OwnTeam = session.state(TeamContest)) =>
  members.map(uuid => ({
    roleBase: uuid === OWN ? ownRole(session) : roleFrom(rivalOf(uuid)!),
    isMaster: Number(uuid === leader),
  }));

const teamOf = (team: Team, points = 0, rank = 0) => ({
  identityMax: team.id,
  teamName: team.name,
  joinZdl: team.joinZdl,
  jifen: points,
  rank,
  svrName: `S${team.members[0].guild}`,
  zhandouli: team.members.reduce((sum, { power }) => sum + power, 0),
  member: team.members.map(memberOf),
});

function ownTeam(session: Session, own: OwnTeam = session.state(TeamContest)) {
  const { joinZdl, points } = session.state(TeamContest);
  const zhandouli = powerOfSides(ownSides(session, own));
  const member = ownMembers(session, own);
  return { identityMax: own.team, teamName: own.name, joinZdl, jifen: points, svrName: '本地', zhandouli, member };
}

function tellTeam(session: Session): void {
  const { identityMax, zhandouli, teamName, member } = ownTeam(session);
  session.push('GC_JJC_CROSS_TEAM_QUERY', { identityMax, zhandouli, teamName, member, tiLi: current(session).challenges });
}

function tellSeason(session: Session, isLast = 0): void {
  const contest = current(session);
  const list = places(contest, isLast === 1);
  session.push('GC_JJC_CROSS_QUERY_TEAM', {
    jjcType: ALLIES,
    isLast,
    leftSec: phaseOf(arena.phases).left,
    ownJifen: contest.isRanked ? contest.points : 0,
    ownRank: list.find(({ team }) => !team)?.rank ?? 0,
    ownZDL: powerOfSides(ownSides(session)),
    topList: list.map(({ team, points, rank }) =>
      team ? teamOf(team, points, rank) : { ...ownTeam(session, isLast ? contest.lastTeam : contest), jifen: points, rank },
    ),
  });
}

/** The last one is told where the player sees the arena. */
const notify = (session: Session, tip: string) => session.push('GC_JJC_CROSS_TEAM_EXIT', { tip });

// What becomes of a team.

function leave(session: Session, tip: string): void {
  const contest = session.state(TeamContest);
  Object.assign(contest, nobody(), { isRanked: false });
  contest.invited.clear();
  tellTeam(session);
  notify(session, tip);
}

function join(session: Session, uuid: string): void {
  const contest = session.state(TeamContest);
  if (contest.members.length >= MOST || contest.members.includes(uuid) || contest.isRanked || !contest.team) return;
  contest.members.push(uuid);
  // Others who want to join the player still do.
  if (contest.leader !== OWN) contest.changed = now();
  tellTeam(session);
}

function joinOther(session: Session, team: Team | undefined): void {
  const contest = session.state(TeamContest);
  if (contest.team) return;
  if (!team) announce(session, '没有这支队伍');
  else if (ownPower(session) < team.joinZdl) announce(session, '战力不足，未能入队');
  else {
    const members = [...team.members.map(({ uuid }) => uuid), OWN];
    contest.team = team.id;
    contest.name = team.name;
    contest.joinZdl = team.joinZdl;
    contest.members = members;
    contest.leader = members[0];
    contest.changed = now();
    did(session, 'joinTeam');
    tellTeam(session);
  }
}

function submit(session: Session): void {
  const contest = session.state(TeamContest);
  contest.isRanked = true;
  contest.points = startPoints(session, arena);
}

/** Who wants to join: others of his strength, some time after the team was founded. */
function applicants(session: Session): Rival[] {
  const { team, members, leader, isRanked, refused, changed, joinZdl } = session.state(TeamContest);
  if (team !== OWN_ID || leader !== OWN || isRanked || members.length === MOST) return [];
  const count = Math.min(Math.floor((now() - changed) / (2 * DECISION)), MOST);
  return nearby(session)
    .filter(({ uuid, power }) => !members.includes(uuid) && !refused.includes(uuid) && power >= joinZdl)
    .slice(0, count);
}

const tellApplicants = (session: Session) =>
  session.push('GC_JJC_CROSS_QUEST_APPLY_LIST', { member: applicants(session).map(player => ({ roleBase: roleOf(player) })) });

const nearby = (session: Session): Rival[] => {
  const power = ownPower(session);
  return [...loners].sort((a, b) => Math.abs(a.power - power) - Math.abs(b.power - power)).slice(0, 10);
};

/** Those invited make up their minds; other leaders fill their teams, and enter the season. */
function decide(session: Session): void {
  const contest = session.state(TeamContest);
  for (const [uuid, due] of contest.invited)
    if (due <= now()) {
      contest.invited.delete(uuid);
      join(session, uuid);
    }
  if (!contest.team || contest.leader === OWN || contest.isRanked || now() < contest.changed + 3 * DECISION) return;
  const friend = nearby(session).find(({ uuid }) => !contest.members.includes(uuid));
  if (contest.members.length < MOST && friend) join(session, friend.uuid);
  else if (isRunning()) {
    submit(session);
    notify(session, '队伍已参加本赛季');
  }
}

const { TEAM_OPER_DEL_QUEST, TEAM_OPER_DISS, TEAM_OPER_SUBMIT } = operations;
const { TEAM_OPER_LIVE, TEAM_OPER_TRANSFER, TEAM_OPER_KICK_OUT } = operations;

/** What the leader does, and what only the others can do. */
const asLeader: Record<number, (session: Session, contest: TeamContest, uuid: string) => void> = {
  [TEAM_OPER_DEL_QUEST]: (session, { refused }) => void refused.push(...applicants(session).map(({ uuid }) => uuid)),
  [TEAM_OPER_DISS]: session => leave(session, '队伍已解散'),
  [TEAM_OPER_SUBMIT](session, { members }) {
    if (members.length !== MOST) return;
    submit(session);
    tellSeason(session);
    tellTeam(session);
  },
  [TEAM_OPER_TRANSFER](session, contest, uuid) {
    if (!contest.members.includes(uuid)) return;
    contest.leader = uuid;
    contest.changed = now();
    tellTeam(session);
  },
  [TEAM_OPER_KICK_OUT](session, contest, uuid) {
    if (!rivalOf(uuid)) return;
    contest.members = contest.members.filter(member => member !== uuid);
    contest.changed = now();
    tellTeam(session);
  },
};

// Fights.

const opponent = (id: string) => rankedTeams.find(team => String(team.id) === id);

export const fights: Feature['fights'] = {
  [FIGHT]: {
    refuses(session) {
      const { isRanked, leader, challenges } = current(session);
      const reasons = [
        !isRunning() && BETWEEN_SEASONS,
        !isRanked && '队伍尚未参加本赛季',
        leader !== OWN && '须由队长发起挑战',
        challenges === 0 && '挑战次数已用完',
      ];
      const reason = reasons.find(Boolean);
      if (reason) announce(session, reason);
      return Boolean(reason);
    },

    foes: (_session, param) => opponent(param)?.members.map(rivalSide) ?? [],

    own: session => ownSides(session),

    ended(session, bouts, param) {
      const team = opponent(param)!;
      const contest = current(session);
      if (contest.challenges-- === CHALLENGES) contest.refilled = now();
      did(session, 'teamArena');
      const points = teamPoints(team, contest.round);
      const { id, won, change } = settle(contest, { bouts, rival: team.members[0].number, points });
      const boxes = won ? boxesFor(2 * contest.points) : [];
      give(session, boxes.slice(0, 1));
      session.push('GC_JJC_CROSS_AFTER_FIGHT_TEAM', {
        jjcType: ALLIES,
        result: Number(isWon(bouts)),
        identityMax: id,
        items: records(boxes),
        atkName: contest.name,
        atkPoint: contest.points,
        atkPointChange: change,
        atkMem: ownMembers(session),
        defName: team.name,
        defPoint: points - change,
        defPointChange: -change,
        defMem: team.members.map(memberOf),
        atkLen: isQuick(session, FIGHT) ? 0 : bouts.length,
      });
      return { panelIDs: [PANEL] };
    },

    kept: (session, id, bout) => keptBout(session.state(TeamContest), id, bout, PANEL),
  },
};

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10009](session) {
    const { isRanked, leader, challenges } = session.state(TeamContest);
    return isRanked && leader === OWN && challenges > 0;
  },
};
export const plays: Feature['plays'] = {
  [PANEL](session) {
    const { phase, left: leftTime } = phaseOf(arena.phases);
    const rank = arena.rankOf!(session, current(session));
    const args = [Number(hasSaved(session, DEFENCE))];
    return { actType: 2, state: phase + RUNS, leftTime, boardType: LAST, args, rank, zhandouli: powerOfSides(ownSides(session)) };
  },
};
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_JJC_ZUDUI]: {
    own: session => current(session).points,
    other: other => pointsOf(other, phaseOf(arena.phases).round),
  },
};
export const deeds: Feature['deeds'] = {
  teamArena: ['组队竞技{1}次', PANEL, 1],
  joinTeam: ['加入或组建竞技队伍{1}次', PANEL],
};
export const path: Feature['path'] = [[45, 'joinTeam', 1, '结交两位主公，加入一支竞技队伍']];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.every(1000, () => decide(session));
    session.watch(
      () => applicants(session).map(({ uuid }) => uuid),
      () => tellApplicants(session),
    );
  },

  CG_JJC_CROSS_QUERY(session, { jjcType, isLast }) {
    if (jjcType !== ALLIES) return;
    // Whoever has a team has joined one, be it long ago.
    if (current(session).team) reached(session, 'joinTeam', 1);
    tellSeason(session, isLast);
    if (!isLast) tellTeam(session);
  },

  // Founding a team, and finding one.

  CG_JJC_CROSS_TEAM_QUERY_LIST: (session, { index }) =>
    session.push('GC_JJC_CROSS_TEAM_QUERY_LIST', {
      memList: formingTeams.slice(Math.max(index, 0), Math.max(index, 0) + PAGE).map(team => teamOf(team)),
    }),

  CG_JJC_CROSS_TEAM_CREATE(session, { teamName, joinZdl }) {
    const contest = session.state(TeamContest);
    const name = teamName.trim().slice(0, 12);
    if (contest.team || !name) return;
    contest.team = OWN_ID;
    contest.name = name;
    contest.joinZdl = joinZdl;
    contest.members = [OWN];
    contest.leader = OWN;
    contest.isRanked = false;
    contest.changed = now();
    did(session, 'joinTeam');
    tellTeam(session);
  },

  CG_JJC_CROSS_TEAM_APPLY: (session, { identityMax }) =>
    joinOther(
      session,
      formingTeams.find(({ id }) => id === identityMax),
    ),

  CG_JJC_CROSS_QUEST_INIV_LIST(session) {
    const { team, refused } = session.state(TeamContest);
    const power = ownPower(session);
    const open = formingTeams.filter(({ id, joinZdl }) => joinZdl <= power && !refused.includes(String(id)));
    session.push('GC_JJC_CROSS_QUEST_INIV_LIST', { teamList: team ? [] : open.slice(0, 2).map(each => teamOf(each)) });
  },

  CG_JJC_CROSS_TEAM_AGREE(session, { uuid, isAgree, type }) {
    const { refused } = session.state(TeamContest);
    if (type === 1) {
      if (!applicants(session).some(player => player.uuid === uuid)) return;
      if (isAgree) join(session, uuid);
      else refused.push(uuid);
      return;
    }
    const team = formingTeams.find(({ members }) => members[0].uuid === uuid);
    if (isAgree) joinOther(session, team);
    else if (team) refused.push(String(team.id));
  },

  // The own team.

  CG_JJC_CROSS_QUEST_APPLY_LIST: tellApplicants,

  CG_JJC_CROSS_QUEST_MAY_LIST(session) {
    const { members } = session.state(TeamContest);
    const free = nearby(session).filter(({ uuid }) => !members.includes(uuid));
    session.push('GC_JJC_CROSS_QUEST_MAY_LIST', { member: free.map(player => ({ roleBase: roleOf(player) })) });
  },

  CG_JJC_CROSS_TEAM_INV(session, { uuid }) {
    if (loners.some(player => player.uuid === uuid)) session.state(TeamContest).invited.set(uuid, now() + DECISION);
  },

  CG_JJC_CORSS_OPER_TEAM(session, { uuid, operCode }) {
    const contest = session.state(TeamContest);
    // In the season the lead alone can change.
    if (!contest.team || (contest.isRanked && operCode !== TEAM_OPER_TRANSFER)) return;
    if (operCode === TEAM_OPER_LIVE && contest.leader !== OWN) leave(session, '你已退出队伍');
    else if (contest.leader === OWN) asLeader[operCode]?.(session, contest, uuid);
  },

  CG_JJC_CROSS_TARGET_DETAIL(session, { jjcType, targetUuid }) {
    if (jjcType !== ALLIES) return;
    const player = rivalOf(targetUuid);
    const side = sideOf(session, player ? targetUuid : OWN);
    const { name, identity, unionName } = player ? roleOf(player) : ownRole(session);
    session.push('GC_JJC_CROSS_TARGET_DETAIL', {
      jjcType,
      targetUuid,
      targetName: name,
      identity,
      unionName,
      zhandouli: powerOfSides([side]),
      defenceList: [teamRecord(side)],
    });
  },

  CG_JJC_CROSS_TARGET_DETAIL_TEAM: session =>
    session.push('GC_JJC_CROSS_TARGET_DETAIL_TEAM', { member: linedUp(ownMembers(session), ownSides(session)) }),

  CG_JJC_CROSS_TARGET_DETAIL_TEAM_INFO(session, { identityMax }) {
    const own = session.state(TeamContest).team === identityMax;
    const team = [...rankedTeams, ...formingTeams].find(({ id }) => id === identityMax);
    if (own) {
      const data = ownTeam(session);
      session.push('GC_JJC_CROSS_TARGET_DETAIL_TEAM_INFO', {
        data: { ...data, member: linedUp(data.member, ownSides(session)) },
      });
    } else if (team) {
      const data = teamOf(team);
      const member = linedUp(data.member, team.members.map(rivalSide));
      session.push('GC_JJC_CROSS_TARGET_DETAIL_TEAM_INFO', { data: { ...data, member } });
    }
  },

  CG_JJC_CROSS_TEAM_CHANGE(session, { uuid1, uuid2, uuid3 }) {
    const contest = session.state(TeamContest);
    const order = [uuid1, uuid2, uuid3].map(uuid => (rivalOf(uuid) ? uuid : OWN));
    if (contest.leader !== OWN || [...order].sort().join() !== [...contest.members].sort().join()) return;
    contest.members = order;
    tellTeam(session);
  },

  // Other teams.

  CG_JJC_CROSS_TARGET_FIND(session, { jjcType }) {
    if (jjcType !== ALLIES) return;
    const { points, round, challenges, refilled } = current(session);
    const distance = (team: Team) => Math.abs(teamPoints(team, round) - points);
    const near = [...rankedTeams].sort((a, b) => distance(a) - distance(b)).slice(0, TARGETS + 2);
    session.push('GC_JJC_CROSS_TEAM_TARGET_FIND', {
      jjcType,
      leftFreeCnt: challenges,
      isQuick: Number(isQuick(session, FIGHT)),
      leftFreeTime: challenges < CHALLENGES ? refilled + REFILL - now() : 0,
      targetList: shuffled(near)
        .slice(0, TARGETS)
        .map(team => teamOf(team, teamPoints(team, round))),
    });
  },

  CG_JJC_CROSS_RECORD_QUERY(session, { jjcType }) {
    if (jjcType !== ALLIES) return;
    session.push('GC_JJC_CROSS_RECORD_QUERY_TEAM', {
      recordList: current(session).fights.map(({ id, rival: number, won, change, time }) => {
        const team = teamNear(rival(number));
        return {
          identityMax: id,
          name: team.name,
          member: team.members.map(memberOf),
          teamIdent: team.id,
          result: won ? 1 : 2,
          jifenChange: change,
          time: now() - time,
        };
      }),
    });
  },

  CG_JJC_CROSS_RECORD_QUERY_LIST(session, { jjcType, identityMax }) {
    const fought = session.state(TeamContest).fights.find(({ id }) => id === identityMax);
    if (jjcType !== ALLIES || !fought) return;
    session.push('GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM', {
      memberAtk: fought.replays.map(([{ role }]) => ({ roleBase: role })),
      memberDef: fought.replays.map(([, { role }]) => ({ roleBase: role })),
      ...boutRecords(fought),
    });
  },

  CG_JJC_CROSS_REWARD_QUERY(session, { jjcType, type }) {
    if (jjcType !== ALLIES) return;
    const { best: bestRank } = current(session);
    session.push('GC_JJC_CROSS_DAY_REWARD_QUERY', {
      jjcType,
      type,
      bestRank,
      leftSec: phaseOf(arena.phases).left,
      list: tierRecords(3),
    });
  },
};

const linedUp = <Member extends object>(members: Member[], sides: Side[]) =>
  members.map((member, i) => ({ ...member, ...teamRecord(sides[i]) }));
