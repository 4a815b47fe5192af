/*
 * Runs the events in which a player reaches up to five targets and takes a prize for each.
 * `targetEvent` turns every entry of `kinds` into one `Event`, whose red mark, message and claims
 * all go through `goalsOf`, and that works out the targets afresh on each call. Progress is the
 * difference between a running count and a starting count, kept in the current run beside the
 * marks of what was taken. The starting count is set at the first look, so even a mere query
 * writes to the run.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { ClaimState, claimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { opensAt } from '../../roleSystem/server';
import { openDeeds, textOf } from '../../task/server';
import { FAIR, TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN } = ItemDefine;
const {
  PANEL_ID_121,
  PANEL_ID_296,
  PANEL_ID_297,
  PANEL_ID_298,
  PANEL_ID_405,
  PANEL_ID_418,
  PANEL_ID_419,
  PANEL_ID_3084,
  PANEL_ID_3760,
  PANEL_ID_3762,
  PANEL_ID_3772,
  PANEL_ID_3782,
} = PanelDefine;

const { READY } = ClaimState;

/** From the first target of an event to the last. */
const prizes: readonly Pieces[] = [
  [
    [ITEM_ZUANSHI, 30],
    [ITEM_GOLD, 10_000],
  ],
  [
    [ITEM_ZHAOJINLIN, 1],
    [ITEM_YINGHUN, 100],
  ],
  [
    [ITEM_ZUANSHI, 60],
    [ITEM_SPEEDCARD, 1],
  ],
  [
    [ITEM_ZHAOJINLIN, 2],
    [ITEM_JINJIEGUO, 300],
  ],
  [
    [ITEM_ZUANSHI, 150],
    [ITEM_ZHAOJINLIN, 3],
  ],
];

/** What is to be done, by the name under which it is counted, and how often. */
type Goals = readonly (readonly [deed: string, need: number])[];

/**
 * Makes a ladder of one deed: `often('climb', 1, 3)` gives [['climb', 1], ['climb', 3]]. The steps
 * share one starting count, as that is kept by deed, so three climbs reach both.
 */
const often = (deed: string, ...needs: readonly number[]): Goals => needs.map(need => [deed, need]);

/**
 * Needs at least one goal, since `Headway` takes the first apart, and no more goals than `prizes`
 * has rows, since the two are matched by position.
 */
export interface Kind {
  id: number;
  group: number;
  screen: number;
  name: string;
  goals: Goals;
  /** The event beside it in which they are reached, if that one is not always there. */
  beside?: number;
  /** From which level on it is there, if none of its goals can be reached before. */
  level?: number;
  tell(session: Session, kind: Kind): void;
}

/** A player of some weeks has reached the first target of an event when he sees it for the first time. */
class Headway {
  static readonly kept = 'eventTargets';
  seen: number[] = [];

  /**
   * Returns by how much the starting count is lowered: the need of the first goal, once per event,
   * or 0 for a new player, another deed or an event already in `seen`. With a first need of 3 and
   * a count of 12 the start becomes 9, so the player stands at 3 at once.
   */
  of(session: Session, { id, goals }: Kind, deed: string): number {
    const [[first, need]] = goals;
    if (session.isNew || deed !== first || this.seen.includes(id)) return 0;
    this.seen.push(id);
    return need;
  }
}

/** How often the player has done it since the event began. */
function timesOf(session: Session, kind: Kind, deed: string): number {
  const { counts } = runOf(session, kind.id);
  const now = done(session, deed, 'own');
  // Set only while the run has no start for this deed; otherwise `of` is not even called. The
  // start may be negative: with 0 done and a first need of 1 it is -1, which counts as 1 done.
  counts[deed] ??= now - session.state(Headway).of(session, kind, deed);
  return Math.max(now - counts[deed], 0);
}

/**
 * These marks lie in the same `counts` as the deeds, so no deed may be named like `taken1`.
 */
const takenAs = (number: number) => `taken${number}`;

/** Those that the player can reach by now. */
export function goalsOf(session: Session, kind: Kind) {
  const deeds = session.reckon(openDeeds);
  return kind.goals.flatMap(([deed, need], i) => {
    const [text, screen] = deeds.get(deed) ?? [];
    // A target whose deed is not open is left out, and no start is set for it yet. The others keep
    // their ids, because `i` is the place in `goals`: without the second of five, the ids are 1,
    // 3, 4 and 5.
    if (!text) return [];
    const now = Math.min(timesOf(session, kind, deed), need);
    const isTaken = runOf(session, kind.id).counts[takenAs(i + 1)] > 0;
    const state = claimState(now, need, isTaken);
    return { id: i + 1, desc: textOf(text, need), screen: screen ?? 0, now, need, state, prize: prizes[i] };
  });
}

const tellTargets = (session: Session, kind: Kind) =>
  session.push('GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY', {
    leftTime: runOf(session, kind.id).left,
    absActId: kind.id,
    panelID: kind.screen,
    sunWinScoreMsg: goalsOf(session, kind).map(({ id, desc, now, need, state, prize }) => ({
      id,
      desc,
      cur: now,
      max: need,
      state,
      reward: records(prize),
    })),
  });

/**
 * Unlike `tellTargets` it sends a screen with each target, as the deeds of a festival differ from
 * one target to the next; 0 stands for no screen.
 */
const tellFestival = (session: Session, kind: Kind) =>
  session.push('GC_ABS_DABIAO_QUERY', {
    leftTime: runOf(session, kind.id).left,
    absActId: kind.id,
    panelID: kind.screen,
    tasks: goalsOf(session, kind).map(({ id, desc, screen, now, need, state, prize }) => ({
      id,
      desc,
      nowValue: now,
      maxValue: need,
      panelID: screen,
      state,
      items: records(prize),
    })),
  });

/**
 * Where one deed is repeated, its needs rise, so the head start of `Headway` reaches the first
 * target alone.
 */
export const kinds: readonly Kind[] = [
  {
    id: 121_001,
    group: TIMED,
    screen: PANEL_ID_121,
    name: '升星大典',
    goals: often('heroStar', 1, 2, 4, 6, 10),
    tell: tellTargets,
  },
  {
    // The client knows by this number where these targets are reached, and those of 525.
    id: 92,
    group: TIMED,
    screen: PANEL_ID_3084,
    name: '招将有礼',
    goals: often('eliteSummon', 1, 5, 10, 20, 40),
    tell: tellTargets,
  },
  {
    id: 525,
    group: FAIR,
    screen: PANEL_ID_3084,
    name: '寻宝有礼',
    goals: often('tryLuck', 5, 20, 50, 100, 200),
    beside: 307_001,
    tell: tellTargets,
  },
  {
    id: 405_001,
    group: TIMED,
    screen: PANEL_ID_405,
    name: '讨逆有功',
    goals: often('march', 3, 10, 20, 40, 80),
    tell: tellTargets,
  },
  {
    id: 418_001,
    group: TIMED,
    screen: PANEL_ID_418,
    name: '登塔有礼',
    goals: often('climb', 1, 3, 6, 10, 15),
    level: opensAt(RoleSystemId.ROLE_SYSTEM_ID309),
    tell: tellTargets,
  },
  {
    id: 419_001,
    group: TIMED,
    screen: PANEL_ID_419,
    name: '竞技有礼',
    goals: often('arena', 1, 3, 5, 8, 12),
    tell: tellTargets,
  },
  {
    id: 296_001,
    group: TIMED,
    screen: PANEL_ID_296,
    name: '商路通达',
    goals: often('shop', 1, 3, 5, 8, 12),
    tell: tellTargets,
  },
  {
    id: 297_001,
    group: TIMED,
    screen: PANEL_ID_297,
    name: '副本目标',
    goals: often('copy', 1, 2, 4, 6, 8),
    level: opensAt(RoleSystemId.ROLE_SYSTEM_ID8050),
    tell: tellTargets,
  },
  {
    id: 298_001,
    group: TIMED,
    screen: PANEL_ID_298,
    name: '夺宝目标',
    goals: often('treasure', 1, 5, 10, 20, 40),
    tell: tellTargets,
  },
  {
    id: 3762_001,
    group: PANEL_ID_3760,
    screen: PANEL_ID_3762,
    name: '佳节同庆',
    goals: [
      ['tour', 3],
      ['march', 5],
      ['recruit', 2],
      ['arena', 3],
      ['heroLevel', 20],
    ],
    tell: tellFestival,
  },
  {
    id: 3772_001,
    group: PANEL_ID_3760,
    screen: PANEL_ID_3772,
    name: '庆典目标',
    goals: [
      ['raise', 3],
      ['bounty', 1],
      ['copy', 2],
      ['climb', 3],
      ['strengthen', 5],
    ],
    tell: tellFestival,
  },
  {
    id: 3782_001,
    group: PANEL_ID_3760,
    screen: PANEL_ID_3782,
    name: '盛典目标',
    goals: [
      ['sweep', 1],
      ['shop', 1],
      ['drill', 3],
      ['dungeon', 3],
      ['wish', 3],
    ],
    tell: tellFestival,
  },
];

export function targetEvent(kind: Kind): [number, Event] {
  const { id, group, screen, name, beside, level, tell } = kind;
  // Reckons the state anew at the moment of the claim. A number that fits no target, such as 0 or
  // 6, is simply not ready.
  const isReady = (session: Session, number: number) =>
    goalsOf(session, kind).some(goal => goal.id === number && goal.state === READY);
  // With `beside` 307_001 the place is 307_002; without it the place stays undefined and `inTurn`
  // is true.
  const event: Event = {
    group,
    screen,
    name,
    place: beside && beside + 1,
    inTurn: beside ?? true,
    level,
    red: session => goalsOf(session, kind).some(({ state }) => state === READY),
    tell: session => tell(session, kind),
    take(session, number) {
      if (!isReady(session, number)) return null;
      // The mark makes the next claim of this number fail in `isReady`, so it is set before the
      // prize is returned.
      runOf(session, id).counts[takenAs(number)] = 1;
      return prizes[number - 1];
    },
  };
  return [id, event];
}

export const events: Feature['events'] = Object.fromEntries(kinds.map(targetEvent));
export const helps: Feature['helps'] = {
  114: () => [
    '一、活动期间达成目标，即可领取奖励。',
    '二、点击“前往”，可直达目标所在之处。',
    '三、奖励须在活动结束前领取，逾期不候。',
  ],
};
