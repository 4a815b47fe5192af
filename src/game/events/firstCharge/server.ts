/*
 * Sells the first purchase offers and hands out their rewards, one for each day from the purchase
 * on. Every offer becomes an event with a product: paying stores the day in Bought, and statusOf
 * works out each reward's state from that day and the number already taken. Nothing else is
 * stored, so the states move on by themselves as the days pass.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { today } from '../../../../server/clock';
import { heroOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD } = ItemDefine;

const { OPEN, READY, TAKEN } = ClaimState;

interface Offer {
  name: string;
  cost: number;
  /** The hero whose fragments the first day gives. */
  hero: number;
  /** The other rewards of each day. */
  days: readonly Pieces[];
}

const PIECES = 50;

const offers: readonly Offer[] = [
  {
    name: '初见之礼',
    cost: 6,
    hero: 205011,
    days: [[[ITEM_ZUANSHI, 60]], [[ITEM_ZHAOJINLIN, 5]], [[ITEM_SPEEDCARD, 10]]],
  },
  {
    name: '知遇之礼',
    cost: 30,
    hero: 305008,
    days: [[[ITEM_ZUANSHI, 300]], [[ITEM_ZHAOJINLIN, 10]], [[ITEM_JINJIEGUO, 200]]],
  },
  {
    name: '君臣之礼',
    cost: 98,
    hero: 505027,
    days: [[[ITEM_ZUANSHI, 980]], [[ITEM_ZHAOJINLIN, 20]], [[ITEM_JINJIEGUO, 500]]],
  },
];

/** The offers that the player has bought, by the numbers of their events. */
class Bought {
  static readonly kept = 'firstCharge';
  /** The day of the purchase, and how many rewards were claimed. */
  day = new Map<number, number>();
  /**
   * Rewards are claimed strictly in order, so a count is enough: 2 means that days 0 and 1 are
   * taken.
   */
  taken = new Map<number, number>();
}

function eventOf({ name, cost, hero, days }: Offer, index: number) {
  // The number depends on the position in offers, and both maps of Bought use it as their key.
  // Reordering the offers would give a player's purchase to another offer.
  const id = PanelDefine.PANEL_ID_50 * 1000 + index + 1;
  // Day 0 of the first offer gives 50 fragments of 205011, 60 ITEM_ZUANSHI and 6 * 1000 = 6000
  // gold.
  const rewards = days.map(
    (more, day): Pieces => [...(day === 0 ? [[hero, PIECES] as const] : []), ...more, [ITEM_GOLD, cost * 1000]],
  );

  const takenOf = (session: Session) => session.state(Bought).taken.get(id) ?? 0;
  const isBought = (session: Session) => session.state(Bought).day.has(id);
  const statusOf = (session: Session, day: number) => {
    if (day < takenOf(session)) return TAKEN;
    // Without a purchase this is minus infinity, so no day is ready. Bought today it is 0 and only
    // day 0 is ready; two days later it is 2 and all three are.
    const since = today() - (session.state(Bought).day.get(id) ?? Number.POSITIVE_INFINITY);
    return day <= since ? READY : OPEN;
  };
  const isRed = (session: Session) => rewards.some((_, day) => statusOf(session, day) === READY);

  const tell = (session: Session) =>
    session.push('GC_FIRST_CHARGE_GIFT_QUERY', {
      actID: id,
      list: rewards.map((items, day) => ({ status: statusOf(session, day), items: records(items) })),
      model: Number(heroOf(hero).body),
      buyItem: product,
    });
  // The callback tells the player at once, so the first reward turns ready without a new query.
  const product = sell(
    { name, cost, icon: ITEM_ZUANSHI },
    session => {
      session.state(Bought).day.set(id, today());
      tell(session);
    },
    isBought,
  );

  const event = {
    group: PanelDefine.PANEL_ID_50,
    screen: PanelDefine.PANEL_ID_50,
    name,
    left: (session: Session) => (takenOf(session) < rewards.length ? Number.POSITIVE_INFINITY : 0),
    red: isRed,
    isBought,
    tell,
    /** Gives the reward of the first day that is not claimed yet. */
    take(session: Session) {
      if (!isRed(session)) return null;
      // A ready day exists here, and the first unclaimed day is the earliest of those, so it is
      // ready too.
      const day = takenOf(session);
      session.state(Bought).taken.set(id, day + 1);
      return rewards[day];
    },
  };
  return [id, event] as const;
}

export const events: Feature['events'] = Object.fromEntries(offers.map(eventOf));
