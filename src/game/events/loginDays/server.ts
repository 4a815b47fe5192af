/*
 * Gives a gift for each day of login within a week or a month. Both events are built by eventOf
 * from the table, and they differ in their span, clock and gifts. A day's state comes from the
 * claims of the current run and the number of logins in the span; the red dot, the answer and the
 * claim all rely on it.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisMonth, leftThisWeek } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_YINGHUN } = ItemDefine;

const { OPEN, READY, TAKEN } = ClaimState;

interface Kind {
  screen: number;
  name: string;
  span: 'week' | 'month';
  /**
   * This has to fit the span, or the time shown would end at another moment than the count of
   * logins.
   */
  left(): number;
  /** From the first day to the last. */
  gifts: readonly Pieces[];
}

const kinds: readonly Kind[] = [
  {
    screen: PanelDefine.PANEL_ID_165,
    name: '登录有礼',
    span: 'week',
    left: leftThisWeek,
    gifts: [
      [
        [ITEM_ZUANSHI, 20],
        [ITEM_GOLD, 20_000],
      ],
      [[ITEM_SPEEDCARD, 1]],
      [
        [ITEM_ZHAOJINLIN, 1],
        [ITEM_YINGHUN, 100],
      ],
      [[ITEM_ZUANSHI, 50]],
      [
        [ITEM_ZHAOJINLIN, 2],
        [ITEM_SPEEDCARD, 1],
      ],
    ],
  },
  {
    screen: PanelDefine.PANEL_ID_400,
    name: '佳节登录',
    span: 'month',
    left: leftThisMonth,
    gifts: [
      [[ITEM_ZUANSHI, 30]],
      [[ITEM_ZHAOJINLIN, 1]],
      [[ITEM_ZUANSHI, 40]],
      [[ITEM_SPEEDCARD, 2]],
      [[ITEM_ZHAOJINLIN, 2]],
      [[ITEM_ZUANSHI, 80]],
      [
        [ITEM_ZHAOJINLIN, 5],
        [ITEM_ZUANSHI, 100],
      ],
    ],
  },
];

function eventOf({ screen, name, span, left, gifts }: Kind): [number, Event] {
  // The number is derived from the screen: 165 becomes 165001.
  const id = screen * 1000 + 1;
  const stateOf = (session: Session, day: number) => {
    if (runOf(session, id).counts[day]) return TAKEN;
    // Days are counted by logins and not by the calendar: after three logins days 1 to 3 can be
    // claimed and day 4 is open, even if the player stayed away in between.
    return day <= done(session, 'login', span) ? READY : OPEN;
  };
  const event: Event = {
    group: TIMED,
    screen,
    name,
    left,
    red: session => gifts.some((_, i) => stateOf(session, i + 1) === READY),
    tell: session =>
      session.push('GC_ABS_ACT_DAY_SEVEN_QUERY', {
        panelID: screen,
        leftTime: left(),
        daySeven: gifts.map((items, i) => ({ id: i + 1, day: i + 1, items: records(items), status: stateOf(session, i + 1) })),
      }),
    take(session, day) {
      // The gift is checked as well as the state, because logins can outrun the list: a sixth
      // login in the week would make day 6 ready, though there are five gifts.
      if (!gifts[day - 1] || stateOf(session, day) !== READY) return null;
      // Marked before the gift is returned, so asking again finds the day taken.
      runOf(session, id).counts[day] = 1;
      return gifts[day - 1];
    },
  };
  return [id, event];
}

export const events: Feature['events'] = Object.fromEntries(kinds.map(eventOf));
