/*
 * Runs the local arena on the server: it answers the client's queries, names the sides of a fight,
 * settles the result and pays the rewards. The player's own standing is kept in a LocalContest,
 * which most paths fetch through current, so that an overdue daily reward is sent first. Ranks are
 * worked out from standing and ownPlace when needed. Free challenges are not stored but derived
 * from the 'arena' deeds done today, which ended must therefore record after each fight.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { affords, give, pay, records } from '../../../../server/bag';
import { fight, play } from '../../../../server/battle';
import { now, phaseOf, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { shuffled } from '../../../../server/random';
import { ownPlace } from '../../../../server/ranking';
import { rivalSide } from '../../../../server/sides';
import { rival, rivalOf, roleOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { loveIcons } from '../../confidant/server';
import { sidesOf } from '../../lineup/server';
import { send } from '../../mail/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import {
  type Arena,
  around,
  awaitEnd,
  boxesFor,
  Contest,
  contestOf,
  pointsOf,
  prizesOf,
  settle,
  standing,
  tierRecords,
} from '../server';

const FIGHT = 2;
const DEFENCE = 3;
const PANEL = 46;
const FREE = 5;
const SHOWN = 50;
const TARGETS = 5;
const TICKET = [[ItemDefine.ITEM_JJC_TICKET_ID, 1]] as const;
/** Before the number of a fight, where replays of all kinds are asked for. */
const REPLAY = 'arena-';

/**
 * A new contest counts today as paid, so its first daily reward comes on the next day at the
 * earliest.
 */
export class LocalContest extends Contest {
  static readonly kept = 'localArena';
  /** The last day whose reward has been sent. */
  paid = today();
}

const arena: Arena<LocalContest> = {
  title: '竞技场赛季奖励',
  state: LocalContest,
  phases: [900],
  // The second argument selects the season's prizes; the daily reward in current calls prizesOf
  // without it.
  prizes: rank => prizesOf(rank, 2),
  raiders: foe => [rivalSide(foe)],
  defenders: session => sidesOf(session, DEFENCE),
};

export const helps: Feature['helps'] = {
  22: () => [
    '每日可免费挑战五次，之后每次消耗一张竞技门票。',
    '胜者得积分，败者失积分；对手越强，所得越多。',
    '其他主公也会来挑战，请布好防守阵容。',
  ],
};

/**
 * Held at zero, as paid fights count as deeds too: after seven fights 5 - 7 would give -2.
 */
const freeLeft = (session: Session) => Math.max(FREE - done(session, 'arena', 'today'), 0);
const mayFight = (session: Session) => freeLeft(session) > 0 || affords(session, TICKET);

/**
 * Fetches the contest and settles the daily reward on the first use after a change of day. Setting
 * paid to today keeps later calls from sending it twice. After several days away a single letter
 * is sent, for the rank held at this moment.
 */
function current(session: Session): LocalContest {
  const contest = contestOf(session, arena);
  if (contest.paid < today()) {
    const { rank } = ownPlace(standing(session, contest));
    send(session, '竞技场每日奖励', ['昨日主公位列竞技场第{1}名，奖励在此，请查收。', rank].join(SEPARATOR), prizesOf(rank));
    contest.paid = today();
  }
  return contest;
}

/** Among all players of the server. */
export const localRank = (session: Session): number => ownPlace(standing(session, current(session))).rank;

export const plays: Feature['plays'] = {
  [PANEL](session) {
    const { rank, role } = ownPlace(standing(session, current(session)));
    return { rank, zhandouli: role.zhandouli, zlType: 1, titleID: 1 };
  },
};
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_JJC]: {
    // The player's points are stored, while those of a rival are computed for the current round.
    own: session => current(session).points,
    other: rival => pointsOf(rival, phaseOf(arena.phases).round),
  },
};

export const fights: Feature['fights'] = {
  [FIGHT]: {
    // A param may carry more after a '|', as a revenge does, and just the first part names the
    // rival. An unknown rival, or neither a free challenge nor a ticket, gives an empty list.
    foes(session, param) {
      const foe = rivalOf(param.split('|')[0]);
      return foe && mayFight(session) ? [rivalSide(foe)] : [];
    },

    ended(session, bouts, param) {
      // The assertion holds for a param in which foes has found a rival.
      const foe = rivalOf(param.split('|')[0])!;
      // Payment must come before the deed is recorded. With four fights done, one is still free
      // and nothing is paid; recorded first, that fifth fight would cost a ticket.
      if (!freeLeft(session)) pay(session, TICKET);
      did(session, 'arena');
      const contest = current(session);
      const { won, change } = settle(contest, { bouts, rival: foe.number, points: pointsOf(foe, contest.round) });
      const boxes = won ? boxesFor(contest.points) : [];
      // The client is told of all the boxes, but just the first goes into the bag. After a defeat
      // the list is empty and nothing is given.
      give(session, boxes.slice(0, 1));
      session.push('GC_JJC_AFTER_FIGHT', { items: records(boxes) });
      // The rival's change mirrors the player's: 12 becomes '12|-12'.
      return { param: `${change}|${-change}`, panelIDs: [PANEL] };
    },
  },
};

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10006]: session => freeLeft(session) > 0,
};
export const deeds: Feature['deeds'] = { arena: ['参加竞技{1}次', PANEL, 2] };
export const path: Feature['path'] = [[12, 'arena', 1, '在竞技场挑战一次']];

/**
 * Sends the whole state of the arena panel. The list stops after 50 places, so the own rank and
 * points travel separately and are right for a player further down too.
 */
function tell(session: Session): void {
  const contest = current(session);
  const list = standing(session, contest);
  const { rank, value, role } = ownPlace(list);
  session.push('GC_JJC_QUERY', {
    leftSec: phaseOf(arena.phases).left,
    topList: list.slice(0, SHOWN).map(({ rank, role, value }) => ({ rank, roleBase: role, jifen: value })),
    ownJifen: value,
    ownRank: rank,
    ownZDL: role.zhandouli,
    maxCnt: FREE,
    leftFreeCnt: freeLeft(session),
    loveIcon: loveIcons(session, 'arena'),
  });
}

export const answers: Answers = {
  /** With a new season the old one's standing is over, also for who looks at it. */
  CG_ASK_LOGIN: session => awaitEnd(session, arena, () => tell(session)),

  CG_JJC_QUERY: tell,

  CG_JJC_TARGET_FIND(session) {
    const contest = current(session);
    // Asks for 15 rivals near the player and sends five of them in random order, so that asking
    // again can bring others.
    const near = shuffled(around(session, contest, 3 * TARGETS));
    session.push('GC_JJC_TARGET_FIND', {
      targetList: near.slice(0, TARGETS).map(foe => ({ roleBase: roleOf(foe), jifen: pointsOf(foe, contest.round) })),
      leftFreeCnt: freeLeft(session),
    });
  },

  // The prefix in identity must match the one CG_COMBAT_LOOK_VIDEO compares with. The time goes
  // out as an age, not as a moment, and the result as 1 for a victory or 2 for a defeat.
  CG_JJC_RECORD_QUERY(session) {
    session.push('GC_JJC_RECORD_QUERY', {
      recordList: current(session).fights.map(({ id, rival: number, won, change, time }) => ({
        identity: REPLAY + id,
        roleBase: roleOf(rival(number)),
        result: won ? 1 : 2,
        jifenChange: change,
        time: now() - time,
      })),
      leftFreeCnt: freeLeft(session),
    });
  },

  CG_JJC_REWARD_QUERY(session, { type }) {
    const { best } = current(session);
    const { left } = phaseOf(arena.phases);
    session.push('GC_JJC_DAY_REWARD_QUERY', { type, bestRank: best, leftSec: left, list: tierRecords(type) });
  },

  // Runs the fight again from the arguments kept with the record, while the outcome shown is the
  // recorded one. An id that fits no kept fight is ignored.
  CG_COMBAT_LOOK_VIDEO(session, { videoUuid, type: lookType }) {
    const fought = session.state(LocalContest).fights.find(({ id }) => REPLAY + id === videoUuid);
    if (!fought) return;
    const ret = Number(fought.won);
    play(session, fight(...fought.replays[0]), { ret, type: FIGHT, isVideo: 1, lookType, panelIDs: [PANEL] });
  },
};
