/*
 * Runs the shops for each player on the local server. The state of a player holds one stall for
 * each shop he has looked into; stallOf renews it when its round is over, and the other functions
 * reach it through there. laidOut decides which goods lie there, goodsOf turns them into message
 * records, and buy checks and books a purchase, whether asked for or automatic. Goods are known by
 * their number in the shop, counted from 1, which is itemIndex in the messages. Most requests end
 * in tell, which sends the whole shop again.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { affords, give, pay } from '../../../../server/bag';
import { DAY, now, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { itemRecord } from '../../../../server/world/items';
import { type Shop, shops } from '../../../../server/world/shops';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import type { GOODS } from '../../../net';
import { SEPARATOR } from '../../../net/separators';
import { exchangeShops, SHOP_TYPE_MARKET, SHOP_TYPE_ZHANFA } from '../shopTypes';

/** So long purchases are remembered. */
const DAYS = 3;
/** Records of one message. */
const PART = 20;

/** What a shop has at the moment, and what the player has bought of it. */
interface Stall {
  /** Of the days, or of the shop's own time. */
  round: number;
  /** How often the player has refreshed it in this round. */
  turn: number;
  /**
   * Keyed by the number of the goods, not by the item id. A missing entry means that none was
   * bought.
   */
  bought: Record<number, number>;
}

/** The shops as one player finds them. */
class Stalls {
  static readonly kept = 'stalls';
  stalls = new Map<number, Stall>();
  isActive = false;
  /** What is bought by itself. */
  chosen: number[] = [];
  /**
   * Times are in seconds, and count is in pieces of the item, not in purchases.
   */
  records: { time: number; item: number; count: number }[] = [];

  /** Who has played for some weeks has earned something in each feature. */
  begin(session: Session): void {
    // A fresh player starts without the currencies handed out below.
    if (session.isNew) return;
    const { ITEM_ZUANSHI, ITEM_PATH_110, ITEM_JINGHUA } = ItemDefine;
    const earned = Object.values(exchangeShops).map(({ currency }) => currency);
    // Ingots are taken out of the list, so this gives 20,000 of the other currencies but no
    // ingots.
    give(
      session,
      [...earned, ITEM_PATH_110, ITEM_JINGHUA].filter(id => id !== ITEM_ZUANSHI).map(id => [id, 20_000]),
    );
  }
}

/**
 * A changing shop counts whole periods of the clock: with 7200 seconds, each moment from 14400 to
 * 21599 is in round 2. Other shops use the day, so their limits start afresh daily.
 */
const roundOf = ({ changing }: Shop) => (changing ? Math.floor(now() / changing.every) : today());

/**
 * The shop must exist, since its entry is used unchecked. Reading a stall can begin a new round,
 * which forgets the purchases and refreshes of the old one.
 */
function stallOf(session: Session, type: number): Stall {
  const { stalls } = session.state(Stalls);
  const round = roundOf(shops.get(type)!);
  const known = stalls.get(type);
  if (known?.round === round) return known;
  const stall = { round, turn: 0, bought: {} };
  stalls.set(type, stall);
  // The new stall must be stored before this, because buyChosen comes back here through laidOut
  // and buy. Without the stored stall each call would start another round and never end.
  if (type === SHOP_TYPE_ZHANFA) buyChosen(session);
  return stall;
}

/** The numbers of the goods that lie there. */
function laidOut(session: Session, type: number): number[] {
  const { goods, changing } = shops.get(type)!;
  const { round, turn } = stallOf(session, type);
  const numbers = goods.map((_, i) => i + 1);
  if (!changing) return numbers;
  // The order is computed and not stored, so the same round and turn give the same goods at each
  // call. In round 5 with turn 0 the factor is 6, and the numbers 1, 2, 3 get 7486, 4965, 2444;
  // with two places, 3 and 2 lie there. After one refresh the factor is 37, the lots are 2800,
  // 5600, 8400, and 1 and 2 lie there. The added 1 keeps the factor from being 0, where all lots
  // would be equal.
  const lot = (number: number) => (number * (((round + turn * 31) % 9973) + 1) * 7919) % 10_007;
  return numbers.sort((a, b) => lot(a) - lot(b)).slice(0, changing.places);
}

function goodsOf(session: Session, type: number, number: number) {
  const { item, count, limit, discount, currency, price } = shops.get(type)!.goods[number - 1];
  return {
    itemData: itemRecord(item, count),
    itemIndex: number,
    needItemID: currency,
    price,
    maxCanBuy: limit,
    nowBuy: stallOf(session, type).bought[number] ?? 0,
    zhekou: discount,
  } satisfies Partial<Record<keyof GOODS, unknown>>;
}

/** Where an item can be bought at the moment. */
export function sellersOf(session: Session, item: number) {
  return [...shops].flatMap(([shopType, { goods }]) =>
    laidOut(session, shopType)
      .filter(number => goods[number - 1].item === item)
      .map(number => ({ shopType, goods: goodsOf(session, shopType, number) })),
  );
}

const refreshesOf = (type: number) => `refreshShop${type}`;

function freeRefreshes(session: Session, type: number): number {
  // Paid refreshes are counted under the same deed, so the difference can fall below zero: 3 free
  // and 5 done would give -2.
  return Math.max((shops.get(type)?.refresh?.free ?? 0) - done(session, refreshesOf(type), 'today'), 0);
}

function tell(session: Session, type: number): void {
  const shop = shops.get(type);
  if (!shop) return;
  const { changing, refresh } = shop;
  const used = done(session, refreshesOf(type), 'today');
  // A shop without changes or refreshes leaves those fields out altogether. With 7200 seconds a
  // round and the clock at 15000, 6600 remain. With 3 free refreshes and 5 used, diamondCnt is 2.
  session.push('GC_SHOP_QUERY', {
    shopType: type,
    list: laidOut(session, type).map(number => goodsOf(session, type, number)),
    ...(changing && { nextRefreshTime: changing.every - (now() % changing.every) }),
    ...(refresh && {
      refreshItemID: refresh.item,
      refreshItemCnt: refresh.count,
      freeMax: refresh.free,
      diamondMax: refresh.paid,
      freeCnt: freeRefreshes(session, type),
      diamondCnt: Math.max(used - refresh.free, 0),
    }),
    notice: type in exchangeShops ? 74 : 0,
  });
}

/** Tells who lacks something where there is more of it. */
function refuse(session: Session, currency: number, price: number): void {
  if (currency === ItemDefine.ITEM_ZUANSHI) session.push('GC_BAG_NORMB', {});
  else session.push('GC_ITEM_QUERY', { item: itemRecord(currency, price) });
}

/**
 * Either everything is booked or nothing changes and the result is false. The caller finds out the
 * reason itself.
 */
function buy(session: Session, type: number, number: number, times: number): boolean {
  const { item, count, limit, currency, price } = shops.get(type)!.goods[number - 1];
  const { bought } = stallOf(session, type);
  const before = bought[number] ?? 0;
  // A count below 1 would turn the price around and bring money in. A limit of 0 means no limit;
  // with a limit of 5 and 3 bought, 2 more pass and 3 do not.
  if (times < 1 || (limit > 0 && before + times > limit)) return false;
  // This is the last check because it already takes the money.
  if (!pay(session, [[currency, price * times]])) return false;
  bought[number] = before + times;
  give(session, [[item, count * times]]);
  did(session, 'shop', times);
  return true;
}

/** As much as there is and the player can pay. */
function buyChosen(session: Session): void {
  const state = session.state(Stalls);
  if (!state.isActive) return;
  for (const number of laidOut(session, SHOP_TYPE_ZHANFA).filter(each => state.chosen.includes(each))) {
    let times = 0;
    // Pieces are bought one by one until the limit or the purse stops it: with a limit of 5 and
    // money for 3, times ends at 3. The goods of this shop therefore need a limit or a price above
    // zero, or the loop would not end.
    while (buy(session, SHOP_TYPE_ZHANFA, number, 1)) times++;
    const { item, count } = shops.get(SHOP_TYPE_ZHANFA)!.goods[number - 1];
    if (times > 0) state.records.push({ time: now(), item, count: count * times });
  }
  // Old records go when automatic buying runs, not when they are read.
  state.records = state.records.filter(({ time }) => time > now() - DAYS * DAY);
}

/** In one piece: the record has a form of its own. */
function plainName(item: number): string {
  // A name can be a template followed by its arguments: {1} takes the first part after the
  // template, hence the minus one.
  const [template, ...parts] = itemRecord(item).name.split(SEPARATOR);
  return template.replace(/\{(\d)\}/g, (_, number) => parts[number - 1]);
}

/**
 * Seconds go in and come out, while Date counts in milliseconds. The day begins by the server's
 * local time.
 */
const midnight = (time: number) => new Date(time * 1000).setHours(0, 0, 0, 0) / 1000;

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID307]: session => freeRefreshes(session, SHOP_TYPE_MARKET) > 0,
  [RoleSystemId.ROLE_SYSTEM_ID315]: session => freeRefreshes(session, SHOP_TYPE_ZHANFA) > 0,
};

export const deeds: Feature['deeds'] = { shop: ['在商店购买{1}次', 2, 1] };
export const path: Feature['path'] = [[5, 'shop', 1, '在杂货铺购买一件货物']];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    for (const type of [SHOP_TYPE_MARKET, SHOP_TYPE_ZHANFA])
      session.watch(
        () => stallOf(session, type).round,
        () => tell(session, type),
      );
  },

  CG_SHOP_QUERY: (session, { shopType }) => tell(session, shopType),

  CG_SHOP_BUY(session, { shopType, itemID, itemIndex, buyCnt }) {
    const goods = shops.get(shopType)?.goods[itemIndex - 1];
    // Number and item must belong together. This also ends requests for a shop or a number that
    // does not exist.
    if (goods?.item !== itemID) return;
    if (!laidOut(session, shopType).includes(itemIndex)) {
      // They have changed while he was asked how many.
      announce(session, '货架已换新，请重新挑选');
      return;
    }
    // Where buy fails although the player could pay, the limit or the count was the reason. Then
    // no hint is sent, and the fresh list below shows what is left.
    if (buy(session, shopType, itemIndex, buyCnt))
      session.push('GC_SHOP_BUY', { shopType, item: itemRecord(itemID, goods.count * buyCnt) });
    else if (!affords(session, [[goods.currency, goods.price * buyCnt]])) refuse(session, goods.currency, goods.price * buyCnt);
    tell(session, shopType);
  },

  CG_SHOP_REFRESH(session, { shopType }) {
    const refresh = shops.get(shopType)?.refresh;
    // Free and paid refreshes share one daily count: 3 free and 10 paid allow 13.
    if (!refresh || done(session, refreshesOf(shopType), 'today') >= refresh.free + refresh.paid) return;
    // Payment is asked for once the free ones are used up, and a failed payment leaves goods and
    // count as they were.
    if (freeRefreshes(session, shopType) === 0 && !pay(session, [[refresh.item, refresh.count]])) return;
    did(session, refreshesOf(shopType));
    const stall = stallOf(session, shopType);
    // The turn changes the order in laidOut. The purchases are cleared with it, so limits begin
    // again, and both must happen before the automatic buying.
    stall.turn++;
    stall.bought = {};
    if (shopType === SHOP_TYPE_ZHANFA) buyChosen(session);
    tell(session, shopType);
  },

  CG_SHOP_ACTIVE_QUERY(session, { shopType }) {
    session.push('GC_SHOP_ACTIVE_QUERY', { isActive: Number(session.state(Stalls).isActive), shopType });
  },

  CG_SHOP_AUTO_BUY_ACTIVE(session, { isActive }) {
    // This sets the switch and buys nothing; the next round or refresh does.
    session.state(Stalls).isActive = isActive === 1;
  },

  CG_SHOP_AUTO_LIST_QUERY(session, { shopType }) {
    const { chosen } = session.state(Stalls);
    // All goods of the shop are offered for choice, not just those that lie there now, as others
    // may come up later.
    const autoBuyList = (shops.get(shopType)?.goods ?? []).map(({ item, count, currency, price }, i) => ({
      item: itemRecord(item, count),
      shopIndex: i + 1,
      needItemID: currency,
      price,
      state: Number(chosen.includes(i + 1)),
    }));
    session.push('GC_SHOP_AUTO_LIST_QUERY', { autoBuyList, shopType });
  },

  CG_SHOP_AUTO_LIST_SELECT(session, { select }) {
    // The text 4,2 becomes the numbers 4 and 2. Pieces that give 0 or no number are dropped, which
    // covers an empty choice.
    session.state(Stalls).chosen = select.split(',').map(Number).filter(Boolean);
  },

  CG_SHOP_AUTO_LIST_RECORD(session, { shopType }) {
    // Each line carries its own midnight, so lines can be grouped by day even when a day is split
    // between messages.
    const lines = session.state(Stalls).records.map(({ time, item, count }) => ({
      day: midnight(time),
      record: [time, '购得', plainName(item), 'x', count].join('|'),
    }));
    for (const { part, isEnd } of inParts(lines, PART))
      session.push('GC_SHOP_AUTO_LIST_RECORD', { recordList: part, isLast: isEnd, shopType });
  },
};
