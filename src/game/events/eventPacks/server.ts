/*
 * Builds the server side of the events that sell packs. `packEvent` turns a description into an
 * event: it registers a product for each pack, counts purchases in the current run and hands out
 * the daily gift. `sendPacks` makes the function that puts the resulting state into the client's
 * message. Both work out the event id from the screen in the same way and must agree on it. The
 * table at the end lists the events of this module, which are built once when it loads.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisWeek } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';
import { TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_EXP } = ItemDefine;
const { ITEM_SHENJIANGLING } = ItemDefine;

/** How the client knows the marks on what is in a pack. */
const BARGAIN = 1;
const DOUBLE = 2;

interface Pack {
  name: string;
  /** In money. */
  cost: number;
  /** How often it can be bought. */
  times: number;
  /**
   * Pairs of item and count, handed over in full with each purchase.
   */
  items: Pieces;
  /** The item that makes it worth its price, and how it is marked. */
  badge?: readonly [item: number, kind: number];
}

/** Each event sells some of these. */
export const wares = {
  silver: {
    name: '银两礼包',
    cost: 6,
    times: 3,
    items: [
      [ITEM_ZUANSHI, 60],
      [ITEM_GOLD, 200_000],
    ],
  },
  ingots: {
    name: '元宝礼包',
    cost: 6,
    times: 1,
    items: [[ITEM_ZUANSHI, 120]],
    badge: [ITEM_ZUANSHI, DOUBLE],
  },
  training: {
    name: '练将礼包',
    cost: 18,
    times: 2,
    items: [
      [ITEM_ZUANSHI, 180],
      [ITEM_YINGHUN, 2000],
      [ITEM_JINJIEGUO, 2000],
      [ITEM_EXP, 20_000],
    ],
  },
  hurry: {
    name: '神行礼包',
    cost: 30,
    times: 2,
    items: [
      [ITEM_ZUANSHI, 300],
      [ITEM_SPEEDCARD, 8],
    ],
  },
  recruits: {
    name: '求贤礼包',
    cost: 30,
    times: 3,
    items: [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 10],
    ],
    badge: [ITEM_ZHAOJINLIN, BARGAIN],
  },
  guests: {
    name: '神将礼包',
    cost: 68,
    times: 2,
    items: [
      [ITEM_ZUANSHI, 680],
      [ITEM_SHENJIANGLING, 10],
    ],
    badge: [ITEM_SHENJIANGLING, BARGAIN],
  },
  treasure: {
    name: '珍宝礼包',
    cost: 128,
    times: 1,
    items: [
      [ITEM_ZUANSHI, 1280],
      [ITEM_ZHAOJINLIN, 30],
      [ITEM_SHENJIANGLING, 5],
      [ITEM_SPEEDCARD, 10],
    ],
    badge: [ITEM_ZHAOJINLIN, BARGAIN],
  },
} as const satisfies Record<string, Pack>;

/**
 * The description that `packEvent` works from; `screen` also decides the event id, so two events
 * cannot share a screen.
 */
export interface PackEvent {
  group: number;
  screen: number;
  name: string;
  icon?: number;
  packs: readonly Pack[];
  /** Free, once a day. */
  daily?: Pieces;
  /** There all week: another event leads to it. Others take turns. */
  isWeekly?: true;
}

/**
 * What one player sees at this moment. The `left` outside belongs to the run, while the one inside
 * `packs` is how many of that pack can still be bought.
 */
export interface PackState {
  left: number;
  isReady: boolean;
  packs: readonly (Pack & { id: number; left: number; product: ReturnType<typeof sell> })[];
}

/** An event that sells packs for money. `send` puts its state into the message that the page knows. */
export function packEvent(kind: PackEvent, send: (session: Session, state: PackState) => void): [number, Event] {
  const { group, screen, name, icon, packs, daily, isWeekly } = kind;
  // Screen 309 gives 309001.
  const id = screen * 1000 + 1;
  // The id is part of the name, so taking the gift of one event leaves those of the others.
  const gift = `gift${id}`;
  // Without a daily gift this is never true, which also keeps the red dot off.
  const isReady = (session: Session) => daily !== undefined && done(session, gift, 'today') === 0;
  // Purchases are counted under the pack's position plus one. With 3 allowed and 1 bought, 2 are
  // left. Reordering the packs during a run would give their counts to other packs.
  const leftOf = (session: Session, i: number) => packs[i].times - (runOf(session, id).counts[i + 1] ?? 0);
  // `products` is declared further down; that works because `tell` is called only after
  // `packEvent` has got past it.
  const tell = (session: Session) =>
    send(session, {
      left: runOf(session, id).left,
      isReady: isReady(session),
      packs: packs.map((pack, i) => {
        // A payment can arrive when none is left, as it is still honoured, so the number is kept
        // from going below zero.
        return { ...pack, id: i + 1, left: Math.max(leftOf(session, i), 0), product: products[i] };
      }),
    });
  // What is paid is handed over, even if the event has just ended.
  const products = packs.map((pack, i) =>
    sell(
      { name: pack.name, cost: pack.cost, icon: ITEM_ZUANSHI },
      session => {
        // The run is looked up when the payment arrives, not when the product is made, so the
        // purchase counts for the run of that moment. Counting comes before `tell`, which would
        // otherwise send the old number.
        const { counts } = runOf(session, id);
        counts[i + 1] = (counts[i + 1] ?? 0) + 1;
        give(session, pack.items);
        tell(session);
      },
      session => leftOf(session, i) <= 0,
    ),
  );
  const event: Event = {
    group,
    screen,
    name,
    icon,
    level: 15,
    inTurn: isWeekly ? undefined : true,
    left: leftThisWeek,
    red: isReady,
    tell,
    take(session, index) {
      // Index 0 is the daily gift, the only thing that can be claimed here; packs are handed over
      // through their product.
      if (index !== 0 || !isReady(session)) return null;
      // Noted before the items are returned, so that a second claim on the same day finds the gift
      // taken.
      did(session, gift);
      return daily ?? null;
    },
  };
  return [id, event];
}

/** The message that most pages of packs know. `together` is the number of a pack that holds all others. */
export const sendPacks =
  ({ screen, daily = [] }: PackEvent, model = 0, together = 0) =>
  (session: Session, { left, isReady, packs }: PackState) =>
    session.push('GC_ABS_ACT_PREMIUM_GIFT_QUERY', {
      panelID: screen,
      absActId: screen * 1000 + 1,
      premiumGiftLeftTime: left,
      status: Number(isReady),
      dayReward: records(daily),
      premiumGiftMsg: packs.map(pack => ({
        id: pack.id,
        item: records(pack.items),
        cnt: pack.left,
        buyMsg: pack.product,
        model,
      })),
      jiaoBiaos: packs.flatMap(({ id, badge }) => (badge ? { id, jiaoBiao: [{ itemID: badge[0], jiaoBiao: badge[1] }] } : [])),
      yjBuyID: together,
    });

/**
 * Several events sell the same ware, but each makes its own products and counts its own purchases.
 */
const { silver, ingots, training, hurry, recruits, guests, treasure } = wares;
const some: Pieces = [[ITEM_ZUANSHI, 20]];

/**
 * The order of `packs` fixes their numbers in the event: for screen 309 the ingots are pack 1 and
 * the silver is pack 2.
 */
const kinds: readonly PackEvent[] = [
  {
    group: TIMED,
    screen: PanelDefine.PANEL_ID_309,
    name: '寻宝礼包',
    packs: [ingots, silver, hurry, treasure],
    daily: [[ITEM_GOLD, 20_000]],
  },
  {
    group: TIMED,
    screen: PanelDefine.PANEL_ID_115,
    name: '招将礼包',
    packs: [ingots, recruits, guests, treasure],
    daily: some,
    isWeekly: true,
  },
  {
    group: TIMED,
    screen: PanelDefine.PANEL_ID_5002,
    name: '中秋礼包',
    icon: 104012,
    packs: [ingots, training, recruits, hurry],
    daily: some,
  },
  {
    group: TIMED,
    screen: PanelDefine.PANEL_ID_5052,
    name: '国庆礼包',
    icon: 104014,
    packs: [silver, recruits, guests, treasure],
    daily: some,
  },
  {
    group: TIMED,
    screen: PanelDefine.PANEL_ID_406,
    name: '开服特惠',
    packs: [ingots, silver, training, recruits, guests],
    daily: some,
  },
  { group: TIMED, screen: PanelDefine.PANEL_ID_173, name: '佳节商城', packs: [silver, hurry, recruits, treasure], daily: some },
  { group: TIMED, screen: PanelDefine.PANEL_ID_184, name: '合服礼包', packs: [ingots, training, hurry, guests], daily: some },
  {
    group: TIMED,
    screen: PanelDefine.PANEL_ID_204,
    name: '深宫礼包',
    packs: [ingots, silver, training, hurry, recruits, guests],
    daily: some,
  },
];

/**
 * Entries are keyed by event id, so of two kinds with the same screen only the later would remain.
 */
export const events: Feature['events'] = Object.fromEntries(kinds.map(kind => packEvent(kind, sendPacks(kind))));
