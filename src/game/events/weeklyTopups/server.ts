/*
 * Records what a player buys in a week and gives out the rewards, for single days and for the sum.
 * Each kind keeps its taken marks in the counts of its own run; the daily run also holds the sum
 * paid on each day and the player's first day. A watcher started at login books purchases onto the
 * current day. Queries derive each row's state from these figures, and a claim checks that state,
 * marks the row, gives the prize and sends the list again.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { DAY, leftThisWeek } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { ownPages } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN } = ItemDefine;
const { PANEL_ID_293, PANEL_ID_294 } = PanelDefine;

const { OPEN, READY, TAKEN } = ClaimState;

/**
 * The type matches topupType in the requests, and the id names the run that holds the counts. A
 * row's index plus 1 is its id for the client, so the order of rows must not change while marks
 * exist.
 */
interface Kind {
  type: number;
  id: number;
  screen: number;
  name: string;
  /** What is to be paid, and what it brings. The daily ones stand for a day each; 1 is any sum. */
  rows: readonly (readonly [amount: number, prize: Pieces])[];
}

/**
 * Seven rows, one for each day of the week; the fourth and seventh ask for 30.
 */
const daily: Kind = {
  type: 1,
  id: 294_001,
  screen: PANEL_ID_294,
  name: '每日充值',
  rows: [
    [1, [[ITEM_ZUANSHI, 50]]],
    [1, [[ITEM_ZHAOJINLIN, 1]]],
    [1, [[ITEM_YINGHUN, 200]]],
    [30, [[ITEM_ZHAOJINLIN, 3]]],
    [1, [[ITEM_SPEEDCARD, 1]]],
    [1, [[ITEM_JINJIEGUO, 200]]],
    [
      30,
      [
        [ITEM_ZUANSHI, 200],
        [ITEM_ZHAOJINLIN, 3],
      ],
    ],
  ],
};
/**
 * All rows measure the same weekly sum, so 100 makes the first three ready together.
 */
const total: Kind = {
  type: 2,
  id: 8096_001,
  screen: ownPages.totalTopups,
  name: '累计充值',
  rows: [
    [6, [[ITEM_GOLD, 50_000]]],
    [30, [[ITEM_ZUANSHI, 100]]],
    [100, [[ITEM_ZHAOJINLIN, 3]]],
    [300, [[ITEM_ZHAOJINLIN, 8]]],
    [
      600,
      [
        [ITEM_ZUANSHI, 1000],
        [ITEM_ZHAOJINLIN, 15],
      ],
    ],
  ],
};
const kinds = [daily, total];

/** Of this week, from 1 on. */
const dayNow = () => 8 - Math.ceil(leftThisWeek() / DAY);

class Customer {
  static readonly kept = 'weeklyTopups';

  /** In his first week he has missed no day. A player of some weeks has bought something today. */
  begin(session: Session): void {
    const { counts } = runOf(session, daily.id);
    // With six and a half days left, dayNow() is 8 - 7 = 1; in the last hours it is 8 - 1 = 7.
    counts.firstDay = dayNow();
    // A sum of 6 is enough for a day that takes any amount, but not for one that asks for 30.
    if (!session.isNew) counts[`paid${dayNow()}`] = 6;
  }
}

function paidOn(session: Session, day: number): number {
  // Called for its effect alone: Customer has to have begun, and so filled in the counts, before
  // they are read.
  session.state(Customer);
  return runOf(session, daily.id).counts[`paid${day}`] ?? 0;
}

function stateOf(session: Session, kind: Kind, index: number): number {
  // Comes first because the sum paid stays high enough after a claim and would make the row READY
  // again.
  if (runOf(session, kind.id).counts[`taken${index + 1}`]) return TAKEN;
  const paid = kind === daily ? paidOn(session, index + 1) : done(session, 'charge', 'week');
  return paid < kind.rows[index][0] ? OPEN : READY;
}

function tell(session: Session, kind: Kind): void {
  const rows = kind.rows.map(([amount, prize], i) => ({
    id: i + 1,
    items: records(prize),
    status: stateOf(session, kind, i),
    amount,
  }));
  // Read after the rows are built, since building the daily ones makes Customer set firstDay.
  // Someone who starts on day 3 is then sent rows 3 to 7.
  const { firstDay = 1 } = runOf(session, daily.id).counts;
  session.push('GC_TRANSFER_TOPUP_QUERY', {
    weekPay: kind === daily ? rows.filter(({ id }) => id >= firstDay) : rows,
    day: dayNow(),
    totalTopup: done(session, 'charge', 'week'),
    leftTime: leftThisWeek(),
  });
}

const eventOf = (kind: Kind): [number, Event] => [
  kind.id,
  {
    group: PANEL_ID_293,
    screen: kind.screen,
    name: kind.name,
    left: leftThisWeek,
    red: session => kind.rows.some((_, i) => stateOf(session, kind, i) === READY),
    tell: session => tell(session, kind),
  },
];
export const events: Feature['events'] = Object.fromEntries(kinds.map(eventOf));

export const shortcuts: Feature['shortcuts'] = { [PANEL_ID_293]: { name: '充值好礼', icon: 13, isLeft: true, place: 12 } };

export const answers: Answers = {
  CG_ASK_LOGIN: session =>
    session.watch(
      () => done(session, 'charge'),
      (now, before) => {
        const { counts } = runOf(session, daily.id);
        // Adds only the increase: a total going from 50 to 80 books 30 onto today.
        counts[`paid${dayNow()}`] = paidOn(session, dayNow()) + now - before;
      },
    ),

  CG_TRANSFER_TOPUP_QUERY(session, { topupType }) {
    const kind = kinds.find(({ type }) => type === topupType);
    if (kind) tell(session, kind);
  },

  CG_TRANSFER_TOPUP_GET(session, { topupType, idx }) {
    const kind = kinds.find(({ type }) => type === topupType);
    if (!kind) return;
    // idx counts from 1. The row is looked up first because stateOf() would fail on an index
    // without one.
    if (kind.rows[idx - 1] && stateOf(session, kind, idx - 1) === READY) {
      // This mark makes a repeated request find TAKEN and get nothing.
      runOf(session, kind.id).counts[`taken${idx}`] = 1;
      give(session, kind.rows[idx - 1][1]);
    }
    // Sent even if nothing was given, as the panel's claim waits for this answer.
    tell(session, kind);
  },
};
