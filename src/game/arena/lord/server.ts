/*
 * Runs the server's side of the lords' arena, in which two players meet with three teams each. The
 * season's common rules come from the arena server one level up; this code gives them their
 * settings through arena and reads the player's contest through current. A challenge passes
 * through the fights entry, which turns it away between seasons, hands out the rival's teams if it
 * can be paid for, and afterwards settles points, cost and reward. The answers serve the panels
 * from that same contest and ignore requests for another jjcType.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { affords, give, pay, records } from '../../../../server/bag';
import { now, phaseOf } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { ownPlace, type Ranked } from '../../../../server/ranking';
import { rivalTeams } from '../../../../server/sides';
import { type Rival, rival, rivalOf, roleOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { hasSaved, isQuick, sidesOf, teamsOf } from '../../lineup/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import {
  type Arena,
  around,
  awaitEnd,
  BETWEEN_SEASONS,
  boutRecords,
  boxesFor,
  Contest,
  contestOf,
  isWon,
  keptBout,
  lastStanding,
  pointsOf,
  powerOfSides,
  prizesOf,
  settle,
  standing,
  teamRecord,
  tierRecords,
} from '../server';

const DEFENCE = 10;
/**
 * Both the line-up the player attacks with and the key under which fights is registered.
 */
const FIGHT = 11;
const LORDS = 1;
const PANEL = 47;
const FREE = 1;
const SHOWN = 50;
/**
 * The client shows one out of each third, so nine give three different views before the first
 * returns.
 */
const TARGETS = 9;
/**
 * Added to the phase for the client: 0 becomes 1 while the season runs, 1 becomes 2 in the pause.
 */
const RUNS = 1;
const LAST = 9;
const TICKETS = [[ItemDefine.ITEM_JJC_TICKET_ID, 3]] as const;

class LordContest extends Contest {
  static readonly kept = 'lordArena';
}

/**
 * The first of the phases is the season and the second the pause; isRunning relies on that order.
 */
const arena: Arena<LordContest> = {
  title: '君主争锋赛季奖励',
  state: LordContest,
  phases: [840, 60],
  // The 3 has to match the one given to tierRecords below, or the rewards listed would differ from
  // those handed out.
  prizes: rank => prizesOf(rank, 3),
  raiders: rivalTeams,
  defenders: session => sidesOf(session, DEFENCE),
};

/**
 * The texts state the price and the free challenge in words, so they have to change together with
 * TICKETS and FREE.
 */
export const helps: Feature['helps'] = {
  24: () => [
    '每位主公各率三队，依次交锋，胜两阵者为胜。',
    '每次挑战消耗三张竞技门票，每日首次免费。',
    '调整三队的先后，可避实击虚。',
  ],
};

const current = (session: Session) => contestOf(session, arena);
/**
 * Paid challenges count as well, so after three of them 1 - 3 would be negative; the result stops
 * at 0.
 */
const freeLeft = (session: Session) => Math.max(FREE - done(session, 'lordArena', 'today'), 0);
const isRunning = () => phaseOf(arena.phases).phase === 0;
const server = ({ guild }: Rival) => `S${guild}`;

/** With the numbers of his heroes, by which the player sends another order. */
const ownDefence = (session: Session) => {
  // Both lists are read for the same line-up, so team i and its place mean the same hero in each.
  // Without index the client could not name the heroes when it sends a new order.
  const teams = teamsOf(session, DEFENCE);
  return sidesOf(session, DEFENCE).map((side, i) => ({
    defence: teamRecord(side).defence.map((hero, place) => ({ ...hero, index: teams[i][place] })),
  }));
};

/**
 * An entry without a rival is the player, whose server reads '本地'.
 */
const memberOf = ({ rank, role, value, rival }: Ranked) => ({
  rank,
  roleBase: role,
  jifen: value,
  svrName: rival ? server(rival) : '本地',
});

export const fights: Feature['fights'] = {
  [FIGHT]: {
    refuses(session) {
      if (!isRunning()) announce(session, BETWEEN_SEASONS);
      return !isRunning();
    },

    // An empty list means no fight: the rival is unknown, or there is neither a free challenge nor
    // enough tickets. Nothing is paid yet.
    foes(session, param) {
      const foe = rivalOf(param);
      return foe && (freeLeft(session) > 0 || affords(session, TICKETS)) ? rivalTeams(foe) : [];
    },

    ended(session, bouts, param) {
      const foe = rivalOf(param)!;
      // Must come before did, which uses up the free challenge. The other way round, the first
      // fight of the day would already cost tickets.
      if (!freeLeft(session)) pay(session, TICKETS);
      did(session, 'lordArena');
      const contest = current(session);
      // The rival's points from before the fight; settle needs them, and the message derives his
      // new ones from them.
      const points = pointsOf(foe, contest.round);
      const { id, won, change } = settle(contest, { bouts, rival: foe.number, points });
      const boxes = won ? boxesFor(2 * contest.points) : [];
      // Only the first box goes into the bag, though the message lists them all. A lost fight has
      // none.
      give(session, boxes.slice(0, 1));
      // What one side wins the other loses: with 1500 points for the rival and a change of 12, he
      // is shown with 1488 and -12. An atkLen of 0 after a quick fight tells the client to show
      // the result at once.
      session.push('GC_JJC_CROSS_AFTER_FIGHT', {
        result: Number(isWon(bouts)),
        identityMax: id,
        items: records(boxes),
        atkRoleBase: ownRole(session),
        atkPoint: contest.points,
        atkPointChange: change,
        defRoleBase: roleOf(foe),
        defPoint: points - change,
        defPointChange: -change,
        atkLen: isQuick(session, FIGHT) ? 0 : bouts.length,
      });
      return { panelIDs: [PANEL] };
    },

    kept: (session, id, bout) => keptBout(current(session), id, bout, PANEL),
  },
};

export const plays: Feature['plays'] = {
  [PANEL](session) {
    const { phase, left: leftTime } = phaseOf(arena.phases);
    return { actType: 2, state: phase + RUNS, leftTime, boardType: LAST, args: [Number(hasSaved(session, DEFENCE))] };
  },
};
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_CHAMPION]: {
    own: session => current(session).points,
    other: rival => pointsOf(rival, phaseOf(arena.phases).round),
  },
};
/**
 * The key has to be the one given to did and done, or challenges would not be counted here.
 */
export const deeds: Feature['deeds'] = { lordArena: ['挑战君主{1}次', PANEL, 1] };
export const path: Feature['path'] = [[42, 'lordArena', 1, '列出三队人马，挑战一位君主']];

export const answers: Answers = {
  CG_ASK_LOGIN: session => awaitEnd(session, arena, () => current(session)),

  CG_JJC_CROSS_QUERY(session, { jjcType, isLast }) {
    if (jjcType !== LORDS) return;
    const contest = current(session);
    // Kept whole, because the player's own place may lie beyond the 50 that are sent.
    const list = (isLast ? lastStanding : standing)(session, contest);
    session.push('GC_JJC_CROSS_QUERY', {
      isLast,
      leftSec: phaseOf(arena.phases).left,
      topList: list.slice(0, SHOWN).map(memberOf),
      myData: memberOf(ownPlace(list)),
    });
  },

  CG_JJC_CROSS_TARGET_FIND(session, { jjcType }) {
    if (jjcType !== LORDS) return;
    const contest = current(session);
    session.push('GC_JJC_CROSS_TARGET_FIND', {
      targetList: around(session, contest, TARGETS).map(foe => ({ roleBase: roleOf(foe), jifen: pointsOf(foe, contest.round) })),
      leftFreeCnt: freeLeft(session),
    });
  },

  CG_JJC_CROSS_TARGET_DETAIL(session, { jjcType, targetUuid }) {
    if (jjcType !== LORDS) return;
    const foe = rivalOf(targetUuid);
    // A uuid that belongs to no rival, such as the player's own, yields his own defence. Only that
    // one carries hero numbers.
    const sides = foe ? rivalTeams(foe) : sidesOf(session, DEFENCE);
    const { name, identity, unionName } = foe ? roleOf(foe) : ownRole(session);
    session.push('GC_JJC_CROSS_TARGET_DETAIL', {
      jjcType,
      targetUuid,
      targetName: name,
      identity,
      unionName,
      zhandouli: powerOfSides(sides),
      defenceList: foe ? sides.map(teamRecord) : ownDefence(session),
    });
  },

  CG_JJC_CROSS_RECORD_QUERY(session, { jjcType }) {
    if (jjcType !== LORDS) return;
    // Here a loss is 2, not 0 as in the message after a fight, and time is how long ago it was.
    session.push('GC_JJC_CROSS_RECORD_QUERY', {
      recordList: current(session).fights.map(({ id, rival: number, won, change, time }) => ({
        identityMax: id,
        roleBase: roleOf(rival(number)),
        result: won ? 1 : 2,
        jifenChange: change,
        time: now() - time,
      })),
    });
  },

  CG_JJC_CROSS_RECORD_QUERY_LIST(session, { jjcType, identityMax }) {
    const fought = current(session).fights.find(({ id }) => id === identityMax);
    if (jjcType !== LORDS || !fought) return;
    // The first bout names both players, the attacker first, so a kept fight needs at least one
    // replay.
    const [atkRoleBase, defRoleBase] = fought.replays[0].map(side => (side as { role: object }).role);
    session.push('GC_JJC_CROSS_RECORD_QUERY_LIST', { jjcType, atkRoleBase, defRoleBase, ...boutRecords(fought) });
  },

  CG_JJC_CROSS_REWARD_QUERY(session, { jjcType, type }) {
    if (jjcType !== LORDS) return;
    const { best: bestRank } = current(session);
    const { left: leftSec } = phaseOf(arena.phases);
    session.push('GC_JJC_CROSS_DAY_REWARD_QUERY', { jjcType, type, bestRank, leftSec, list: tierRecords(3) });
  },
};
