/*
 * Runs two events of the server: the packs of the day, one free and the others sold, and the gifts
 * for days of the week. The free pack is claimed through take, while the paid ones are registered
 * with sell and delivered by handOver. Whether a pack is taken is read from today's deeds. The
 * weekly gifts depend on Attendance instead, which attend must have filled before giftState finds
 * a day READY.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { thisWeek, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD, ITEM_YINGHUN, ITEM_EXP } = ItemDefine;
const { PANEL_ID_43, PANEL_ID_195, PANEL_ID_3068 } = PanelDefine;
const SALE = 3068_001;
const WORK = 195_001;

// The packs of the day.

interface Pack {
  name: string;
  /** 0 is free. */
  cost: number;
  items: Pieces;
}

const packs: readonly Pack[] = [
  {
    name: '今日薄礼',
    cost: 0,
    items: [
      [ITEM_GOLD, 10_000],
      [ITEM_ZUANSHI, 10],
    ],
  },
  {
    name: '银两礼包',
    cost: 6,
    items: [
      [ITEM_ZUANSHI, 60],
      [ITEM_GOLD, 200_000],
      [ITEM_SPEEDCARD, 1],
    ],
  },
  {
    name: '练将礼包',
    cost: 18,
    items: [
      [ITEM_ZUANSHI, 180],
      [ITEM_YINGHUN, 3000],
      [ITEM_JINJIEGUO, 3000],
      [ITEM_EXP, 2000],
    ],
  },
  {
    name: '求贤礼包',
    cost: 30,
    items: [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 10],
      [ITEM_SPEEDCARD, 2],
    ],
  },
];
/**
 * Bought alone the three cost 6 + 18 + 30 = 54, the sum that tellSale sends as oldPrice, so all
 * together save 9.
 */
const ALL_TOGETHER = 45;

/**
 * The cost is what tells the deeds apart, from dayPack0 for the free pack to dayPack30. Two packs
 * of the same cost would be marked as taken together.
 */
const deedOf = ({ cost }: Pack) => `dayPack${cost}`;
const isTaken = (session: Session, pack: Pack) => done(session, deedOf(pack), 'today') > 0;

/**
 * Records a deed for each pack, even when all are bought at once, so every pack then shows as
 * bought.
 */
function handOver(session: Session, ...bought: readonly Pack[]): void {
  for (const pack of bought) {
    did(session, deedOf(pack));
    give(session, pack.items);
  }
  // Comes after the loop, so the list that goes out already shows the whole purchase.
  tellSale(session);
}

const forMoney = packs.filter(({ cost }) => cost > 0);
const icon = ITEM_ZUANSHI;
/**
 * The keys are the pack objects themselves, so tellSale finds a product by the same object. The
 * free pack has no entry.
 */
const products = new Map(
  forMoney.map(pack => [
    pack,
    sell(
      { name: pack.name, cost: pack.cost, icon },
      session => handOver(session, pack),
      session => isTaken(session, pack),
    ),
  ]),
);
const together = sell(
  { name: '全部礼包', cost: ALL_TOGETHER, icon },
  session => handOver(session, ...forMoney),
  session => forMoney.every(pack => isTaken(session, pack)),
);

/**
 * The id is the place in packs counted from 1, which take turns back into an index. For the free
 * pack the missing product becomes an empty buyItem, and by that the client recognises it.
 */
const tellSale = (session: Session) =>
  session.push('GC_OPENACT_MIAOSHA_QUERY', {
    list: packs.map((pack, i) => ({
      id: i + 1,
      name: pack.name,
      buyItem: [products.get(pack) ?? []].flat(),
      items: records(pack.items),
      isBuy: Number(isTaken(session, pack)),
    })),
    buyItemAll: together,
    oldPrice: forMoney.reduce((sum, { cost }) => sum + cost, 0),
  });

// The gifts of the week.

const gifts: readonly (readonly [day: number, items: Pieces])[] = [
  [
    1,
    [
      [ITEM_GOLD, 50_000],
      [ITEM_JINJIEGUO, 200],
    ],
  ],
  [
    3,
    [
      [ITEM_SPEEDCARD, 1],
      [ITEM_YINGHUN, 200],
    ],
  ],
  [
    5,
    [
      [ITEM_ZHAOJINLIN, 1],
      [ITEM_ZUANSHI, 50],
    ],
  ],
];

const { OPEN, READY, TAKEN } = ClaimState;

/** The days of this week on which the player came, and those whose gifts he has claimed. */
class Attendance {
  static readonly kept = 'attendance';
  week = thisWeek();
  came: number[] = [];
  taken: number[] = [];

  /** Who has played for some weeks comes every day. */
  begin(session: Session): void {
    // On a Wednesday this gives [1, 2, 3]. A new player starts with an empty list and gets his
    // first day from attend.
    if (!session.isNew) this.came = Array.from({ length: weekday() }, (_, i) => i + 1);
  }
}

/** Monday is 1. */
const weekday = () => new Date().getDay() || 7;

/**
 * May run several times on one day, at each login, without entering the day twice.
 */
function attend(session: Session): void {
  const attendance = session.state(Attendance);
  // The lists of an old week are emptied before today is added; in the other order today would be
  // lost with them.
  if (attendance.week !== thisWeek()) Object.assign(attendance, { week: thisWeek(), came: [], taken: [] });
  if (!attendance.came.includes(weekday())) attendance.came.push(weekday());
}

/**
 * A claimed day is still in came, so taken has to be checked first. A day the player missed stays
 * OPEN for the rest of the week: if he came on days 1 and 4, the gift of day 3 cannot be claimed.
 */
function giftState(session: Session, day: number): number {
  const { came, taken } = session.state(Attendance);
  if (taken.includes(day)) return TAKEN;
  return came.includes(day) ? READY : OPEN;
}

export const events: Feature['events'] = {
  [SALE]: {
    group: PANEL_ID_43,
    screen: PANEL_ID_3068,
    name: '限时秒杀',
    red: session => !isTaken(session, packs[0]),
    tell: tellSale,
    take(session, index) {
      const pack = packs[index - 1];
      // For a number outside the list pack?.cost is undefined, which is not 0 either, so this
      // refuses unknown numbers as well as packs for money.
      if (pack?.cost !== 0 || isTaken(session, pack)) return null;
      did(session, deedOf(pack));
      return pack.items;
    },
  },
  [WORK]: {
    group: PANEL_ID_43,
    screen: PANEL_ID_195,
    name: '开工好礼',
    red: session => gifts.some(([day]) => giftState(session, day) === READY),
    tell: session =>
      session.push('GC_WORKGIFT_QUERY', {
        panelID: PANEL_ID_195,
        bg: 1,
        gifts: gifts.map(([day, items]) => ({ id: day, day, items: records(items), state: giftState(session, day) })),
      }),
    // The number is the day itself, not a place in the list: 3 finds the second gift, and 2 finds
    // none.
    take(session, day) {
      const gift = gifts.find(([on]) => on === day);
      if (!gift || giftState(session, day) !== READY) return null;
      // Marks the day before the items are returned, so a repeated claim fails. The message after
      // it tells the client which single gift to mark.
      session.state(Attendance).taken.push(day);
      session.push('GC_WORKGIFT_GET', { id: day });
      return gift[1];
    },
  },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    attend(session);
    // A session that lasts past midnight has no new login, so the change of day has to enter the
    // attendance.
    session.watch(today, () => attend(session));
  },
};
