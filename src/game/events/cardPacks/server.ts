/*
 * Offers two cards as events of the group `TIMED` and delivers what they bring. `eventOf` turns a
 * card into an event and a product; a purchase gives the items at once and adds the card's days to
 * `Blessings`. From there `payOut` mails one share a day, called by the purchase, at login and
 * when `today` changes.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { today } from '../../../../server/clock';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { send } from '../../mail/server';
import { sell } from '../../shop/server';
import { ownPages, TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_SHENJIANGLING } = ItemDefine;
/** As the client knows the marks on what comes at once. */
const AT_ONCE = 2;
const BARGAIN = 1;

interface Card {
  screen: number;
  name: string;
  cost: number;
  /** What it is said to have cost before. */
  old: number;
  items: Pieces;
  /** For so many days. */
  days: number;
  daily: Pieces;
}

const cards: readonly Card[] = [
  {
    screen: ownPages.blessingCard,
    name: '祈福卡',
    cost: 30,
    old: 0,
    items: [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 3],
    ],
    days: 7,
    daily: [
      [ITEM_ZUANSHI, 50],
      [ITEM_GOLD, 20_000],
    ],
  },
  {
    screen: ownPages.mergeSeal,
    name: '霸王封印',
    cost: 68,
    old: 198,
    items: [
      [ITEM_ZUANSHI, 680],
      [ITEM_SHENJIANGLING, 10],
      [ITEM_ZHAOJINLIN, 10],
      [ITEM_SPEEDCARD, 5],
    ],
    days: 0,
    daily: [],
  },
];

/** The cards that still bring something, by their screens. */
class Blessings {
  static readonly kept = 'cardPacks';
  days = new Map<number, number>();
  /**
   * The day of the last share by screen, which keeps a second call on the same day from paying
   * again.
   */
  paidOn = new Map<number, number>();
}

/** What a card brings each day comes by mail. */
function payOut(session: Session): void {
  const { days, paidOn } = session.state(Blessings);
  for (const { screen, name, daily } of cards) {
    const left = days.get(screen) ?? 0;
    if (left === 0 || paidOn.get(screen) === today()) continue;
    // The count falls only with a payment, so days on which the player stays away don't use up
    // shares.
    days.set(screen, left - 1);
    paidOn.set(screen, today());
    send(session, name, '今日的份例，请主公收下。', daily);
  }
}

function eventOf({ screen, name, cost, old, items, days, daily }: Card): [number, Event] {
  // Screen 8072 gives the event 8072001.
  const id = screen * 1000 + 1;
  const isBought = (session: Session) => runOf(session, id).counts.bought > 0;
  // `tell` reads `product`, which is set further down, so it may run only after `sell` has
  // returned.
  const tell = (session: Session) =>
    session.push('GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY', {
      panelID: screen,
      status: Number(isBought(session)),
      fakePrice: old,
      gift: { id: 1, item: records(items), cnt: days, buyMsg: product },
      mrItems: records(daily),
      leftTime: runOf(session, id).left,
      jiaoBiaos: [{ id: AT_ONCE, jiaoBiao: [{ itemID: ITEM_ZHAOJINLIN, jiaoBiao: BARGAIN }] }],
    });
  const product = sell(
    { name, cost, icon: ITEM_ZUANSHI },
    session => {
      runOf(session, id).counts.bought = 1;
      give(session, items);
      const blessings = session.state(Blessings);
      // Adds to what is left instead of replacing it: 3 days left and 7 new ones make 10.
      blessings.days.set(screen, (blessings.days.get(screen) ?? 0) + days);
      // Pays the first share now, unless this screen has already paid today; a card with 0 days
      // sends nothing.
      payOut(session);
      tell(session);
    },
    isBought,
  );
  return [id, { group: TIMED, screen, name, inTurn: true, isBought, tell }];
}

export const events: Feature['events'] = Object.fromEntries(cards.map(eventOf));

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    payOut(session);
    // Covers a session that stays open when the day changes, since login alone would miss it.
    session.watch(today, () => payOut(session));
  },
};
