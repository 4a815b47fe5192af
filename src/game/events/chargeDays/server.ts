/*
 * Runs the weekly gifts for days with a purchase. The days come from the deeds noted for the
 * player, and the gifts already taken from the counts of the event's run; stateOf joins the two,
 * and the red dot, the list and the claim all rely on it.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisWeek } from '../../../../server/clock';
import { done, hadDone } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD } = ItemDefine;
const ID = 82_001;

const { OPEN, READY, TAKEN } = ClaimState;

/** For so many days of a week on which the player has bought something. */
const gifts: readonly (readonly [days: number, items: Pieces])[] = [
  [
    1,
    [
      [ITEM_ZUANSHI, 50],
      [ITEM_GOLD, 20_000],
    ],
  ],
  [2, [[ITEM_ZHAOJINLIN, 1]]],
  [
    3,
    [
      [ITEM_ZUANSHI, 100],
      [ITEM_SPEEDCARD, 1],
    ],
  ],
  [5, [[ITEM_ZHAOJINLIN, 3]]],
  [
    7,
    [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 5],
    ],
  ],
];

/** A player of some weeks has bought something in the week in which he joins. */
class Customer {
  static readonly kept = 'chargeDays';

  /**
   * Gives an older player one day to begin with; a new one gets none.
   */
  begin(session: Session): void {
    if (!session.isNew) hadDone(session, 'chargeDay', 1);
  }
}

/**
 * The state is fetched for its effect alone: it lets begin add the first day before the days are
 * counted.
 */
function daysOf(session: Session): number {
  session.state(Customer);
  return done(session, 'chargeDay', 'week');
}

/**
 * Taken is asked first, because the days stay reached after the claim. With two days, the gifts
 * for 1 and 2 are ready and the one for 3 is still open.
 */
function stateOf(session: Session, index: number): number {
  if (runOf(session, ID).counts[index]) return TAKEN;
  return daysOf(session) < gifts[index][0] ? OPEN : READY;
}

export const events: Feature['events'] = {
  [ID]: {
    group: PanelDefine.PANEL_ID_43,
    screen: PanelDefine.PANEL_ID_82,
    name: '积天好礼',
    left: leftThisWeek,
    red: session => gifts.some((_, i) => stateOf(session, i) === READY),
    tell(session) {
      // Progress stops at the goal: after four days the gift for 3 shows 3, the one for 5 shows 4.
      const weekPay = gifts.map(([max, items], i) => ({
        id: i + 1,
        cur: Math.min(daysOf(session), max),
        max,
        state: stateOf(session, i),
        reward: records(items),
      }));
      session.push('GC_JITIANGIFT_QUERY', { weekPay });
    },
    // Gifts are numbered from 1, as in the list. A number outside it finds no gift, and that test
    // must come before stateOf, which reads the gift's days. The count is set before the items are
    // handed back, so a second claim gets null.
    take(session, number) {
      const index = number - 1;
      if (!gifts[index] || stateOf(session, index) !== READY) return null;
      runOf(session, ID).counts[index] = 1;
      return gifts[index][1];
    },
  },
};
