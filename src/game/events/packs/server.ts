/*
 * Offers packs for the day, the week and the month, the first of each free and the rest for money.
 * eventOf makes an event of each period and puts its priced packs up for sale. Free packs leave
 * through the event's take and priced ones through the callback given to sell, but both add to the
 * same counts in the player's run, from which the number left is worked out.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisMonth, leftThisWeek, leftToday } from '../../../../server/clock';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { PANEL_ID_43, PANEL_ID_79, PANEL_ID_80, PANEL_ID_81 } = PanelDefine;
const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_XUANSHANGZHI } = ItemDefine;

interface Pack {
  /** In money. At 0 the pack is free. */
  cost: number;
  /** How often it can be had. */
  times: number;
  /**
   * Given in full each time the pack is had.
   */
  items: Pieces;
}

interface Period {
  screen: number;
  /** As the client knows it. */
  type: number;
  name: string;
  left(): number;
  /**
   * The position in this list is what purchases are counted by, and the client's id is that
   * position plus 1.
   */
  packs: readonly Pack[];
}

/** Those of the day hold twice what they cost. */
const periods: readonly Period[] = [
  {
    screen: PANEL_ID_79,
    type: 1,
    name: '每日礼包',
    left: leftToday,
    packs: [
      {
        cost: 0,
        times: 1,
        items: [
          [ITEM_ZUANSHI, 20],
          [ITEM_GOLD, 10000],
        ],
      },
      {
        cost: 6,
        times: 1,
        items: [
          [ITEM_ZUANSHI, 60],
          [ITEM_YINGHUN, 600],
        ],
      },
      {
        cost: 12,
        times: 1,
        items: [
          [ITEM_ZUANSHI, 120],
          [ITEM_SPEEDCARD, 1],
        ],
      },
      {
        cost: 30,
        times: 2,
        items: [
          [ITEM_ZUANSHI, 300],
          [ITEM_ZHAOJINLIN, 2],
          [ITEM_JINJIEGUO, 500],
        ],
      },
    ],
  },
  {
    screen: PANEL_ID_80,
    type: 2,
    name: '每周礼包',
    left: leftThisWeek,
    packs: [
      {
        cost: 0,
        times: 1,
        items: [
          [ITEM_ZUANSHI, 50],
          [ITEM_YINGHUN, 200],
        ],
      },
      {
        cost: 30,
        times: 2,
        items: [
          [ITEM_ZUANSHI, 300],
          [ITEM_ZHAOJINLIN, 1],
          [ITEM_XUANSHANGZHI, 300],
        ],
      },
      {
        cost: 68,
        times: 2,
        items: [
          [ITEM_ZUANSHI, 680],
          [ITEM_ZHAOJINLIN, 3],
        ],
      },
      {
        cost: 128,
        times: 1,
        items: [
          [ITEM_ZUANSHI, 1280],
          [ITEM_ZHAOJINLIN, 4],
          [ITEM_SPEEDCARD, 2],
        ],
      },
    ],
  },
  {
    screen: PANEL_ID_81,
    type: 3,
    name: '每月礼包',
    left: leftThisMonth,
    packs: [
      {
        cost: 0,
        times: 1,
        items: [
          [ITEM_ZUANSHI, 100],
          [ITEM_ZHAOJINLIN, 1],
        ],
      },
      {
        cost: 98,
        times: 3,
        items: [
          [ITEM_ZUANSHI, 980],
          [ITEM_ZHAOJINLIN, 5],
        ],
      },
      {
        cost: 328,
        times: 2,
        items: [
          [ITEM_ZUANSHI, 3280],
          [ITEM_ZHAOJINLIN, 15],
        ],
      },
    ],
  },
];

/**
 * The functions inside share the id and the packs of one period. tell and products refer to each
 * other, which works because tell is only called after both are set.
 */
function eventOf({ screen, type, name, left, packs }: Period) {
  const id = screen * 1000 + 1;
  // A pack never had has no entry yet and counts as 0. One with 2 times that was had once has 1
  // left.
  const leftOf = (session: Session, index: number) => packs[index].times - (runOf(session, id).counts[index] ?? 0);
  // Only counts; whether any are left must be checked before.
  const take = (session: Session, index: number) => {
    const { counts } = runOf(session, id);
    counts[index] = (counts[index] ?? 0) + 1;
  };
  const tell = (session: Session) =>
    session.push('GC_RICHANGLIBAO_QUERY', {
      type,
      richang: packs.map(({ items }, i) => ({
        id: i + 1,
        item: records(items),
        cnt: leftOf(session, i),
        buyItem: products[i] ? [products[i]] : [],
      })),
      nextRefreshTime: left(),
    });
  // Keeps a null for the free pack, so that positions match those of packs. The last function
  // tells sell when none are left.
  const products = packs.map(({ cost, items }, i) =>
    cost === 0
      ? null
      : sell(
          { name, cost, icon: ITEM_ZUANSHI },
          session => {
            // Counted before tell runs, so that the message already shows one less.
            take(session, i);
            give(session, items);
            tell(session);
          },
          session => leftOf(session, i) <= 0,
        ),
  );
  // A position outside the list has no cost and so is not free, which spares a check of the range.
  const isFree = (session: Session, index: number) => packs[index]?.cost === 0 && leftOf(session, index) > 0;
  const event = {
    group: PANEL_ID_43,
    screen,
    name,
    left,
    // The red mark stands only for a free pack that is still to be had, not for those on sale.
    red: (session: Session) => packs.some((_, i) => isFree(session, i)),
    tell,
    take(session: Session, number: number) {
      // The client counts from 1: number 1 is the pack at 0, and number 0 becomes -1, which is
      // refused below.
      const index = number - 1;
      // Priced packs are refused here too, so they can be had only by paying.
      if (!isFree(session, index)) return null;
      // This is the function above that counts, not the method it stands in.
      take(session, index);
      return packs[index].items;
    },
  };
  return [id, event] as const;
}

/**
 * Runs once on loading, so each priced pack is put up for sale a single time for all players.
 */
export const events: Feature['events'] = Object.fromEntries(periods.map(eventOf));
