/*
 * Runs two seven-day login weeks and two series of daily packs as events, with shortcuts to their
 * screens. The Weeks state holds the day on which each week begins; dayOf and leftOfWeek turn it
 * into a day number and the seconds left. What was taken or bought is kept as counts under the
 * event's id, and the states sent to the client are computed from them. A gift goes out through
 * take, a pack through the callback handed to sell.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { DAY, leftToday, today } from '../../../../server/clock';
import type { Event } from '../../../../server/feature';
import { heroRecord } from '../../../../server/roster';
import { VIP_RATE } from '../../../../server/vip';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_EXP, ITEM_YINGHUN, ITEM_JINJIEGUO } = ItemDefine;
const { ITEM_ZHAOJINLIN, ITEM_SHENGLINGJZ, ITEM_SPEEDCARD, ITEM_XUANSHANGZHI } = ItemDefine;
const { PANEL_ID_102, PANEL_ID_178, PANEL_ID_180, PANEL_ID_509 } = PanelDefine;
/** So many days each of these weeks has. */
const DAYS = 7;
/** So many fragments make a general. */
const WHOLE = 50;

const { OPEN, READY, TAKEN } = ClaimState;

/** The weeks that are there once for each player. */
class Weeks {
  static readonly kept = 'sevenDays';
  /** The first day of his first week, and that on which his server becomes one with another. */
  first = today();
  /**
   * For a new player this week opens on the day after the first one ends: dayOf gives -6 for it on
   * his day 1, and 1 on his day 8.
   */
  merged = today() + DAYS;

  /** A player of some weeks is shown the third day of both. */
  begin(session: Session): void {
    if (session.isNew) return;
    // With this, dayOf gives today - (today - 2) + 1 = 3, so the gifts of days 1 to 3 can be taken
    // at once.
    this.first = today() - 2;
    this.merged = this.first;
  }
}

/**
 * These are field names of Weeks, by which dayOf reads the state, so both must change together.
 */
type Which = 'first' | 'merged';

/** The day of such a week, from 1 on. Before it the number is 0 or less, afterwards it is more than 7. */
export const dayOf = (session: Session, which: Which = 'first'): number => today() - session.state(Weeks)[which] + 1;

/** Seconds until it ends, for events that last as long. */
export function leftOfWeek(session: Session, which: Which = 'first'): number {
  const day = dayOf(session, which);
  // On day 3 this is the rest of today plus 4 whole days, on day 7 only the rest of today. It is 0
  // before the week as well as after it.
  return day < 1 || day > DAYS ? 0 : leftToday() + (DAYS - day) * DAY;
}

// Gifts for logging in.

interface Logins {
  id: number;
  screen: number;
  name: string;
  which: Which;
  query: 'GC_PRESENT_SEVENDAY_LOGIN_QUERY' | 'GC_MERGE_SEVENDAY_LOGIN_QUERY';
  taken: 'GC_PRESENT_SEVENDAY_LOGIN_GIFT' | 'GC_MERGE_SEVENDAY_LOGIN_GIFT';
  gifts: readonly (readonly [title: string, items: Pieces])[];
}

const gift = (title: string, ...items: Pieces): readonly [string, Pieces] => [title, items];

const logins: readonly Logins[] = [
  {
    id: 102_001,
    screen: PANEL_ID_102,
    name: '七日登录',
    which: 'first',
    query: 'GC_PRESENT_SEVENDAY_LOGIN_QUERY',
    taken: 'GC_PRESENT_SEVENDAY_LOGIN_GIFT',
    gifts: [
      gift('元宝', [ITEM_ZUANSHI, 100], [ITEM_GOLD, 10_000]),
      gift('招贤', [ITEM_ZHAOJINLIN, 2], [ITEM_EXP, 500]),
      gift('武将', [204018, WHOLE]),
      gift('练将', [ITEM_YINGHUN, 1000], [ITEM_JINJIEGUO, 1000]),
      gift('加速', [ITEM_SPEEDCARD, 2], [ITEM_GOLD, 50_000]),
      gift('招贤', [ITEM_ZHAOJINLIN, 3], [ITEM_ZUANSHI, 100]),
      gift('武将', [405010, WHOLE], [ITEM_ZUANSHI, 300]),
    ],
  },
  {
    id: 178_001,
    screen: PANEL_ID_178,
    name: '合服庆典',
    which: 'merged',
    query: 'GC_MERGE_SEVENDAY_LOGIN_QUERY',
    taken: 'GC_MERGE_SEVENDAY_LOGIN_GIFT',
    gifts: [
      gift('元宝', [ITEM_ZUANSHI, 200]),
      gift('招贤', [ITEM_ZHAOJINLIN, 2]),
      gift('练将', [ITEM_YINGHUN, 1500], [ITEM_EXP, 1500]),
      gift('加速', [ITEM_SPEEDCARD, 3]),
      gift('阵营', [ITEM_SHENGLINGJZ, 1]),
      gift('招贤', [ITEM_ZHAOJINLIN, 5]),
      gift('武将', [605004, 25], [ITEM_ZUANSHI, 300]),
    ],
  },
];

const nameOf = (day: number) => `day${day}`;

function stateOf(session: Session, { id, which }: Logins, day: number): number {
  // The count is checked first, for a taken day would otherwise pass the next test and be READY
  // again. Missed days can still be taken: on day 3, untaken days 1 to 3 are READY and 4 to 7 are
  // OPEN.
  if (runOf(session, id).counts[nameOf(day)]) return TAKEN;
  return day <= dayOf(session, which) ? READY : OPEN;
}

function loginEvent(kind: Logins): [number, Event] {
  const { id, screen, name, which, query, taken, gifts } = kind;
  const event: Event = {
    group: screen,
    screen,
    name,
    left: session => leftOfWeek(session, which),
    red: session => gifts.some((_, i) => stateOf(session, kind, i + 1) === READY),
    tell: session =>
      session.push(query, {
        list: gifts.map(([desc, items], i) => ({ day: i + 1, state: stateOf(session, kind, i + 1), desc, item: records(items) })),
      }),
    take(session, day) {
      // A day without a gift, such as 0 or 8, gives undefined here, which leads to null without an
      // announcement.
      const state = gifts[day - 1] && stateOf(session, kind, day);
      if (state === OPEN) announce(session, '登录天数未到，改日再来领取');
      if (state !== READY) return null;
      // Set before the items are returned: the caller gives them and then tells the state again,
      // which must say TAKEN by then.
      runOf(session, id).counts[nameOf(day)] = 1;
      session.push(taken, { day });
      return gifts[day - 1][1];
    },
  };
  return [id, event];
}

// Packs on sale.

interface Packs {
  id: number;
  screen: number;
  /** As the client numbers it. */
  type: number;
  name: string;
  cost: number;
  /** Who sells them. */
  body: number;
  days: readonly (readonly [title: string, items: Pieces])[];
}

const sales: readonly Packs[] = [
  {
    id: 509_001,
    screen: PANEL_ID_509,
    type: 1,
    name: '每日特惠',
    cost: 6,
    body: 305012,
    days: [
      gift('元宝', [ITEM_ZUANSHI, 120]),
      gift('练将', [ITEM_ZUANSHI, 60], [ITEM_YINGHUN, 600]),
      gift('招贤', [ITEM_GOLD, 10_000], [ITEM_ZHAOJINLIN, 1]),
      gift('进阶', [ITEM_ZUANSHI, 60], [ITEM_JINJIEGUO, 600]),
      gift('加速', [ITEM_GOLD, 10_000], [ITEM_SPEEDCARD, 1]),
      gift('悬赏', [ITEM_ZUANSHI, 60], [ITEM_XUANSHANGZHI, 600]),
      gift('招贤', [ITEM_ZUANSHI, 60], [ITEM_ZHAOJINLIN, 1]),
    ],
  },
  {
    id: 180_001,
    screen: PANEL_ID_180,
    type: 2,
    name: '超值特惠',
    cost: 30,
    body: 204015,
    days: [
      gift('元宝', [ITEM_ZUANSHI, 900]),
      gift('招贤', [ITEM_ZUANSHI, 300], [ITEM_ZHAOJINLIN, 5]),
      gift('练将', [ITEM_ZUANSHI, 300], [ITEM_EXP, 3000], [ITEM_YINGHUN, 3000]),
      gift('加速', [ITEM_ZUANSHI, 300], [ITEM_SPEEDCARD, 5]),
      gift('阵营', [ITEM_ZUANSHI, 300], [ITEM_SHENGLINGJZ, 1]),
      gift('招贤', [ITEM_ZUANSHI, 300], [ITEM_ZHAOJINLIN, 5]),
      gift('武将', [ITEM_ZUANSHI, 300], [204015, WHOLE]),
    ],
  },
];

/**
 * Built once at load, by type and then by day - 1. The callbacks use packRecord, which is defined
 * further down, so they can't run before the module has loaded.
 */
const products = new Map(sales.map(sale => [sale.type, sale.days.map((_, i) => productOf(sale, i))]));

function productOf(sale: Packs, index: number) {
  return sell(
    { name: sale.name, cost: sale.cost, icon: ITEM_ZUANSHI },
    session => {
      // The count must be set before packRecord reads it, or the update would carry status 0 and
      // the client would still show the pack as not bought.
      runOf(session, sale.id).counts[nameOf(index + 1)] = 1;
      give(session, sale.days[index][1]);
      session.push('GC_SEVENDAYGIFT_UPDATE', { data: packRecord(session, sale, index) });
    },
    session => runOf(session, sale.id).counts[nameOf(index + 1)] > 0,
  );
}

/** A general whose fragments make him whole is shown himself. */
function showIcon(session: Session, items: Pieces) {
  // The last piece stands for the whole pack, so the list can't be empty and its order matters. A
  // count of exactly 50 means a general, whatever the id: [204015, 50] gives a hero,
  // [ITEM_ZUANSHI, 900] an item.
  const [id, count] = items.at(-1)!;
  if (count !== WHOLE) return { item: records([items.at(-1)!]) };
  return { hero: [heroRecord(session, { index: 0, id, lv: 1, star: 1, quality: 1, gear: {}, isLock: 0 })] };
}

/**
 * The id joins type and day: the third pack of type 1 is 13, that of type 2 is 23. The client
 * sorts by it and replaces a bought pack by it. An eleventh day would collide, as 1 * 10 + 10 + 1
 * = 21 is also the first of type 2.
 */
const packRecord = (session: Session, { id, type, cost, days }: Packs, index: number) => ({
  id: type * 10 + index + 1,
  giftVipExp: cost * VIP_RATE,
  item: records(days[index][1]),
  buyMsg: products.get(type)![index],
  status: runOf(session, id).counts[nameOf(index + 1)] ?? 0,
  desc: days[index][0],
  showIcon: showIcon(session, days[index][1]),
});

const tellPacks = (session: Session, sale: Packs) =>
  session.push('GC_SEVENDAYGIFT_QUERY', {
    today: dayOf(session),
    giftMsg: sale.days.map((_, i) => packRecord(session, sale, i)),
    heroId: sale.body,
  });

/**
 * Without take and red, a request to claim gives nothing and the event's record isn't marked red;
 * the items come through the product's callback.
 */
const saleEvent = (sale: Packs): [number, Event] => [
  sale.id,
  {
    group: sale.screen,
    screen: sale.screen,
    name: sale.name,
    left: leftOfWeek,
    tell: session => tellPacks(session, sale),
  },
];

export const events: Feature['events'] = Object.fromEntries([...logins.map(loginEvent), ...sales.map(saleEvent)]);

const ends = (which: Which) => (session: Session) => leftOfWeek(session, which);
export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_102]: { name: '七日登录', icon: 17, isLeft: true, place: 4, left: ends('first') },
  [PANEL_ID_509]: { name: '每日特惠', icon: 20, isLeft: true, place: 11, level: 5, left: ends('first') },
  [PANEL_ID_180]: { name: '超值特惠', icon: 47, isLeft: true, place: 12, level: 8, left: ends('first') },
  [PANEL_ID_178]: { name: '合服庆典', icon: 18, isLeft: true, place: 13, left: ends('merged') },
};

export const answers: Answers = {
  // Picks the packs by type instead of event id, as the client needs when the player changes the
  // tab. An unknown type or a week that has ended gets no reply.
  CG_SEVENDAYGIFT_QUERY(session, { giftType }) {
    const sale = sales.find(({ type }) => type === giftType);
    if (sale && leftOfWeek(session) > 0) tellPacks(session, sale);
  },
};
