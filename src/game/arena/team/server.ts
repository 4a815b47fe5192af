/*
 * Answers the client's messages about the team contest and registers its fights, red dot, play
 * entry, ranking and tasks. The TeamContest in the session holds the state: handlers read it
 * directly or through current, change it in place, and report it with tellTeam or tellSeason. A
 * team is founded or joined first and submitted by its leader once it has MOST members; from then
 * on CG_JJC_CORSS_OPER_TEAM lets it only hand over the lead. A fight is checked by refuses,
 * staffed by foes and own, and settled in ended.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import { now, phaseOf } from '../../../../server/clock';
import { did, reached } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { shuffled } from '../../../../server/random';
import { untilNext } from '../../../../server/regrowth';
import { ownPower } from '../../../../server/roster';
import { rivalSide } from '../../../../server/sides';
import { rival, rivalOf, roleOf } from '../../../../server/world';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { hasSaved, isQuick } from '../../lineup/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { ALLIES } from '../kinds';
import {
  awaitEnd,
  BETWEEN_SEASONS,
  boutRecords,
  boxesFor,
  isWon,
  keptBout,
  pointsOf,
  powerOfSides,
  settle,
  teamRecord,
  tierRecords,
} from '../server';
import { applicants, decide, invite, join, joinOther, leave, MOST, submit, tellApplicants } from './joining/server';
import { linedUp, memberOf, ownMembers, ownTeam, teamOf, tellSeason, tellTeam } from './messages/server';
import { operations } from './operations';
import { formingTeams, nearby, rankedTeams, type Team, teamNear, teamPoints } from './others/server';
import {
  arena,
  CHALLENGES,
  challengesLeft,
  current,
  DEFENCE,
  GROWTH,
  isRunning,
  OWN,
  OWN_ID,
  ownSides,
  sideOf,
  TeamContest,
} from './season/server';

const FIGHT = 12;
const PANEL = 48;
const RUNS = 1;
const LAST = 8;
/**
 * The client sends the index of the first team it wants: 5 yields teams 5 to 9 of formingTeams. A
 * negative index counts as 0, and one past the end yields an empty page.
 */
const PAGE = 5;
const TARGETS = 5;

export const helps: Feature['helps'] = {
  23: () => [
    '三位主公结成一队，各出一套阵容，依次交锋，胜两阵者为胜。',
    '队长提交队伍后即参加本赛季，其间队伍不可更改。',
    '挑战次数随时间恢复，赛季结束后须重新提交。',
  ],
};

const { TEAM_OPER_DEL_QUEST, TEAM_OPER_DISS, TEAM_OPER_SUBMIT } = operations;
const { TEAM_OPER_LIVE, TEAM_OPER_TRANSFER, TEAM_OPER_KICK_OUT } = operations;

/** What the leader does, and what only the others can do. */
const asLeader: Record<number, (session: Session, contest: TeamContest, uuid: string) => void> = {
  // Turns down everybody who is waiting at this moment by adding their uuids to refused.
  [TEAM_OPER_DEL_QUEST]: (session, { refused }) => void refused.push(...applicants(session).map(({ uuid }) => uuid)),
  [TEAM_OPER_DISS]: session => leave(session, '队伍已解散'),
  [TEAM_OPER_SUBMIT](session, { members }) {
    // Only a full team can be submitted; with any other number of members the request ends without
    // an answer.
    if (members.length !== MOST) return;
    // It would be out of the next season at once.
    if (!isRunning()) {
      announce(session, BETWEEN_SEASONS);
      return;
    }
    submit(session);
    tellSeason(session);
    tellTeam(session);
  },
  [TEAM_OPER_TRANSFER](session, contest, uuid) {
    // The lead can go only to somebody in the team, so that leader stays one of members.
    if (!contest.members.includes(uuid)) return;
    contest.leader = uuid;
    contest.changed = now();
    tellTeam(session);
  },
  [TEAM_OPER_KICK_OUT](session, contest, uuid) {
    // A uuid that rivalOf cannot resolve changes nothing. One that it resolves but that is not in
    // the team leaves the same players, yet still stamps changed.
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
    // Announces the first reason that holds, so their order decides what the player reads: a
    // season that is not running comes before a team that is not ranked, and spent challenges come
    // last. True means the fight is refused.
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

    // The fight's parameter is the team's id as text, which is why opponent compares it with
    // String(team.id). An id that no ranked team has gives an empty list of foes.
    foes: (_session, param) => opponent(param)?.members.map(rivalSide) ?? [],

    own: session => ownSides(session),

    ended(session, bouts, param) {
      const team = opponent(param)!;
      const contest = current(session);
      // The comparison sees the number before it is lowered. Only the fight that leaves the full
      // stock starts the regrowth clock; the next one, starting from CHALLENGES - 1, leaves
      // refilled alone, so time already waited is not lost.
      if (contest.challenges-- === CHALLENGES) contest.refilled = now();
      did(session, 'teamArena');
      const points = teamPoints(team, contest.round);
      const { id, won, change } = settle(contest, { bouts, rival: team.members[0].number, points });
      const boxes = won ? boxesFor(2 * contest.points) : [];
      // The message below lists all the boxes as items, but only the first goes into the bag.
      // After a defeat the list is empty and nothing is given.
      give(session, boxes.slice(0, 1));
      // What the own team gains, the other is shown to lose: with 1000 points and a change of 12,
      // defPoint is 988 and defPointChange is -12.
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
  // The dot needs three things at once: a ranked team, the own player as its leader, and a
  // challenge left as challengesLeft counts it.
  [RoleSystemId.ROLE_SYSTEM_ID10009](session) {
    const contest = session.state(TeamContest);
    return contest.isRanked && contest.leader === OWN && challengesLeft(contest) > 0;
  },
};
export const plays: Feature['plays'] = {
  [PANEL](session) {
    // One call supplies both the phase, which is sent raised by RUNS, and the time left in it.
    // args tells as 1 or 0 whether a DEFENCE lineup has been saved.
    const { phase, left: leftTime } = phaseOf(arena.phases);
    const rank = arena.rankOf!(session, current(session));
    const args = [Number(hasSaved(session, DEFENCE))];
    return { actType: 2, state: phase + RUNS, leftTime, boardType: LAST, args, rank, zhandouli: powerOfSides(ownSides(session)) };
  },
};
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_JJC_ZUDUI]: {
    // The own score is read from the contest, while that of others is computed from the round.
    own: session => current(session).points,
    other: other => pointsOf(other, phaseOf(arena.phases).round),
  },
};
/**
 * The keys are the names reported through did and reached: teamArena when a fight has ended,
 * joinTeam for instance on founding a team.
 */
export const deeds: Feature['deeds'] = {
  teamArena: ['组队竞技{1}次', PANEL, 1],
  joinTeam: ['加入或组建竞技队伍{1}次', PANEL],
};
export const path: Feature['path'] = [[45, 'joinTeam', 1, '结交两位主公，加入一支竞技队伍']];

export const answers: Answers = {
  // Sets up the work that goes on during the session: decide is called every 1000 ms, and two
  // watches tie the applicants to tellApplicants and the challenges to tellTeam. Mapping the
  // applicants to uuids gives the watch plain strings instead of player objects.
  CG_ASK_LOGIN(session) {
    awaitEnd(session, arena, () => current(session));
    session.every(1000, () => decide(session));
    session.watch(
      () => applicants(session).map(({ uuid }) => uuid),
      () => tellApplicants(session),
    );
    session.watch(
      () => challengesLeft(session.state(TeamContest)),
      () => tellTeam(session),
    );
  },

  CG_JJC_CROSS_QUERY(session, { jjcType, isLast }) {
    // The message carries the kind of contest it is about. Here, and in the handlers below that
    // test jjcType, another kind gets no answer.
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
    // Blanks are trimmed before the cut to 12 characters, so they do not use up the length, and a
    // name of nothing but blanks becomes empty and founds no team.
    const name = teamName.trim().slice(0, 12);
    if (contest.team || !name) return;
    contest.team = OWN_ID;
    contest.name = name;
    contest.joinZdl = joinZdl;
    contest.members = [OWN];
    contest.leader = OWN;
    // Must be reset with the rest: a value of true kept from an earlier team would block the new
    // one from everything but handing over the lead.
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
    // Teams that ask for more power than the player has, or that he has refused, drop out before
    // the first two are taken. refused holds uuids of players and ids of teams side by side, hence
    // the conversion to text.
    const open = formingTeams.filter(({ id, joinZdl }) => joinZdl <= power && !refused.includes(String(id)));
    session.push('GC_JJC_CROSS_QUEST_INIV_LIST', { teamList: team ? [] : open.slice(0, 2).map(each => teamOf(each)) });
  },

  // Handles two kinds of answer. With type 1 the uuid is a player who applies to the own team;
  // otherwise it is the first member of a forming team that was offered to the player. A refusal
  // is remembered as uuid or as team id accordingly.
  CG_JJC_CROSS_TEAM_AGREE(session, { uuid, isAgree, type }) {
    const { refused } = session.state(TeamContest);
    if (type === 1) {
      // The applicants may have changed since the client got its list, so an answer about somebody
      // who no longer applies is dropped before it reaches join.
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

  CG_JJC_CROSS_TEAM_INV: (session, { uuid }) => invite(session, uuid),

  CG_JJC_CORSS_OPER_TEAM(session, { uuid, operCode }) {
    const contest = session.state(TeamContest);
    // In the season the lead alone can change.
    if (!contest.team || (contest.isRanked && operCode !== TEAM_OPER_TRANSFER)) return;
    // A leader who wants to leave falls through to asLeader, which has no entry for that code, so
    // nothing happens; he must dissolve the team or hand over the lead first.
    if (operCode === TEAM_OPER_LIVE && contest.leader !== OWN) leave(session, '你已退出队伍');
    else if (contest.leader === OWN) asLeader[operCode]?.(session, contest, uuid);
  },

  CG_JJC_CROSS_TARGET_DETAIL(session, { jjcType, targetUuid }) {
    if (jjcType !== ALLIES) return;
    // A uuid that rivalOf does not resolve is taken for the player himself, and the lineup and
    // name sent are then his own.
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
    // The own team is kept in the session, so its id is compared separately and goes before a
    // match in the two lists. An id found nowhere gets no answer.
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
    // The members are stored with OWN in place of the player's uuid, so one that rivalOf does not
    // know becomes OWN: a, me, b turns into a, OWN, b.
    const order = [uuid1, uuid2, uuid3].map(uuid => (rivalOf(uuid) ? uuid : OWN));
    // Comparing sorted copies lets through only a new order of the same three players; a missing,
    // foreign or doubled one makes the texts differ. Sorting the array itself would lose the order
    // that was asked for.
    if (contest.leader !== OWN || [...order].sort().join() !== [...contest.members].sort().join()) return;
    contest.members = order;
    tellTeam(session);
  },

  // Other teams.

  CG_JJC_CROSS_TARGET_FIND(session, { jjcType }) {
    if (jjcType !== ALLIES) return;
    const { points, round, challenges, refilled } = current(session);
    const distance = (team: Team) => Math.abs(teamPoints(team, round) - points);
    // The seven teams nearest in points, TARGETS + 2, are shuffled below and cut to five, so
    // repeated searches vary but stay close. The copy matters because sort works in place and
    // rankedTeams is shared.
    const near = [...rankedTeams].sort((a, b) => distance(a) - distance(b)).slice(0, TARGETS + 2);
    session.push('GC_JJC_CROSS_TEAM_TARGET_FIND', {
      jjcType,
      leftFreeCnt: challenges,
      isQuick: Number(isQuick(session, FIGHT)),
      leftFreeTime: untilNext(challenges, refilled, GROWTH),
      targetList: shuffled(near)
        .slice(0, TARGETS)
        .map(team => teamOf(team, teamPoints(team, round))),
    });
  },

  CG_JJC_CROSS_RECORD_QUERY(session, { jjcType }) {
    if (jjcType !== ALLIES) return;
    session.push('GC_JJC_CROSS_RECORD_QUERY_TEAM', {
      recordList: current(session).fights.map(({ id, rival: number, won, change, time }) => {
        // The fight keeps its rival as a number, that of the first member as ended passed it to
        // settle, so the team around him is found again here. The time below goes out as an age,
        // not as a moment.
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
    // Each replay is a pair with the attacking side first. Both lists follow the order of the
    // replays, so the same position in each belongs to the same bout.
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
