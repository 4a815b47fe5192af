/*
 * Runs the funds on the server: a player buys one, gets ingots at once and then a reward for each
 * day on which he comes. eventOf turns a row of kinds into an event with its product, its daily
 * claims and its weekly gifts for everybody. What a player holds is kept in Funds, which
 * purchases, claims and the daily count all change. A purchase must create the entry before tell
 * is called, because tell derives the states from it.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { type Card, hasCard } from '../../../../server/cards';
import { leftThisWeek, today, WEEK } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { VIP_RATE } from '../../../../server/vip';
import { PLAYERS } from '../../../../server/world';
import { itemRecord, worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD, ITEM_YINGHUN } = ItemDefine;
const { PANEL_ID_44, PANEL_ID_67, PANEL_ID_68 } = PanelDefine;

const { OPEN, READY, TAKEN } = ClaimState;
/**
 * The values of canBuy in the message. The third one is 0, for a player who lacks the card.
 */
const FOR_SALE = 1;
const BOUGHT = 2;

interface Kind {
  screen: number;
  name: string;
  cost: number;
  /** Only who has this card can buy it. */
  card?: Card;
  /**
   * The number of rewards, and also the number of claims after which the fund ends.
   */
  days: number;
  /** What the reward of a day is worth, in ingots. */
  value: number;
}

const kinds: readonly Kind[] = [
  { screen: PANEL_ID_67, name: '超值基金', cost: 68, days: 15, value: 250 },
  { screen: PANEL_ID_68, name: '至尊基金', cost: 128, card: 'lifetime', days: 20, value: 375 },
];

/** The rewards of the days take turns. */
const turns = [ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD, ITEM_YINGHUN];

/** What everybody gets when so many players have bought a fund in this week. */
const gifts: readonly (readonly [players: number, gift: Pieces])[] = [
  [20, [[ITEM_GOLD, 20_000]]],
  [
    50,
    [
      [ITEM_JINJIEGUO, 100],
      [ITEM_GOLD, 20_000],
    ],
  ],
  [
    80,
    [
      [ITEM_ZUANSHI, 50],
      [ITEM_GOLD, 30_000],
    ],
  ],
  [
    110,
    [
      [ITEM_ZHAOJINLIN, 1],
      [ITEM_ZUANSHI, 50],
    ],
  ],
];

/** A fund that the player has bought. */
interface Held {
  /** The days on which he came, and the last of them. */
  days: number;
  last: number;
  /** The days whose rewards he has claimed. */
  taken: number[];
}

class Funds {
  static readonly kept = 'superFunds';
  /**
   * The key is the screen of the fund. No entry means that the player does not hold it.
   */
  held = new Map<number, Held>();

  /** Who has played for some weeks is in the middle of one. */
  begin(session: Session): void {
    // Four days counted and two taken leave days 3 and 4 ready to claim.
    if (!session.isNew) this.held.set(PANEL_ID_67, { days: 4, last: today(), taken: [1, 2] });
  }
}

/** The player is here today. */
function countDay(session: Session): void {
  for (const held of session.state(Funds).held.values()) {
    // A second login on the same day adds nothing. Days of absence are not made up for either:
    // coming back after three days counts as one more day.
    if (held.last === today()) continue;
    held.last = today();
    held.days++;
  }
}

/**
 * Builds all that belongs to one fund. The inner functions share its row and work out every state
 * from the session when they are called, so nothing here is stored per player.
 */
function eventOf({ screen, name, cost, card, days, value }: Kind, index: number) {
  // The tabs are sorted by these numbers.
  const id = PANEL_ID_44 * 1000 + index + 1;
  const rewards = Array.from({ length: days }, (_, i): Pieces[number] => {
    // Five items take turns, so day 6 (i = 5) brings the first one again.
    const item = turns[i % turns.length];
    // The amount follows from the worth of the item: with a value of 250, an item worth 50 would
    // come 5 times.
    return [item, Math.round(value / worth(item))];
  });
  const heldBy = (session: Session) => session.state(Funds).held.get(screen);

  const stateOf = (session: Session, day: number) => {
    const held = heldBy(session);
    // Must come first, since a claimed day also lies within the days counted and would look ready
    // again.
    if (held?.taken.includes(day)) return TAKEN;
    // Without the fund all days are merely open. With 4 days counted, day 4 is ready and day 5 is
    // not.
    return held && day <= held.days ? READY : OPEN;
  };

  /** The others buy it one by one in the course of the week. */
  const buyers = (session: Session) => Math.floor(PLAYERS * (1 - leftThisWeek() / WEEK)) + Number(heldBy(session) !== undefined);
  // The screen is part of the key, so that the same gift of the two funds is counted separately.
  const deedOf = (gift: number) => `fundGift${screen}-${gift}`;
  const giftState = (session: Session, gift: number) => {
    // Looks at this week's deeds only, so the gifts can be claimed anew in the next week.
    if (done(session, deedOf(gift), 'week') > 0) return TAKEN;
    // Gifts are numbered from 1 but stored from 0. Gift 2 is ready from 50 buyers on.
    return buyers(session) >= gifts[gift - 1][0] ? READY : OPEN;
  };
  const hasGift = (session: Session) => gifts.some((_, i) => giftState(session, i + 1) === READY);

  const saleOf = (session: Session) => {
    // A running fund counts as bought before the card is looked at.
    if (heldBy(session)) return BOUGHT;
    return !card || hasCard(session, card) ? FOR_SALE : 0;
  };
  const tell = (session: Session) =>
    session.push('GC_SUPER_FUND_QUERY', {
      data: {
        panelID: screen,
        canBuy: saleOf(session),
        list: rewards.map((reward, i) => ({
          day: i + 1,
          reward: itemRecord(...reward),
          isGet: stateOf(session, i + 1),
        })),
        vipexp: cost * VIP_RATE,
        zuanshi: cost * 10,
        buyItem: product,
        fuliRed: Number(hasGift(session)),
      },
    });
  // tell above reads product, which works because it is first called after this line has run. The
  // last callback is true while the fund is not for sale, be it held already or the card missing.
  const product = sell(
    { name, cost, icon: ITEM_ZUANSHI },
    session => {
      // One day is counted from the start, so the first reward is ready at once. Setting last to
      // today keeps countDay from adding a second day before tomorrow.
      session.state(Funds).held.set(screen, { days: 1, last: today(), taken: [] });
      give(session, [[ITEM_ZUANSHI, cost * 10]]);
      tell(session);
    },
    session => saleOf(session) !== FOR_SALE,
  );

  return {
    id,
    tell,
    event: {
      group: PANEL_ID_44,
      screen,
      name,
      red: (session: Session) => hasGift(session) || rewards.some((_, i) => stateOf(session, i + 1) === READY),
      isBought: (session: Session) => heldBy(session) !== undefined,
      tell,
      take(session: Session, day: number) {
        // Refuses a day outside the list, such as 0 or 16 of 15, and one that is not ready. A
        // ready day implies a held fund, which the next line relies on.
        if (!rewards[day - 1] || stateOf(session, day) !== READY) return null;
        const { taken } = heldBy(session)!;
        // Each day gets in here once, as a taken one is no longer ready. That is why the length
        // can tell when all are claimed.
        taken.push(day);
        // It has paid out, and can be bought again.
        if (taken.length === days) session.state(Funds).held.delete(screen);
        // The pieces go back to the caller; takeGift below hands out its own instead.
        return [rewards[day - 1]];
      },
    },

    tellGifts(session: Session) {
      session.push('GC_SUPER_FUND_FULI_QUERY', {
        panelID: screen,
        buyCnt: buyers(session),
        leftTime: leftThisWeek(),
        list: gifts.map(([needCnt, items], i) => ({
          id: i + 1,
          needCnt,
          items: records(items),
          state: giftState(session, i + 1),
        })),
      });
    },

    takeGift(session: Session, gift: number) {
      if (!gifts[gift - 1] || giftState(session, gift) !== READY) return;
      // Records the claim, which is what turns the state into taken.
      did(session, deedOf(gift));
      give(session, gifts[gift - 1][1]);
      session.push('GC_SUPER_FUND_FULI_GET', { panelID: screen, id: gift });
    },
  };
}

const funds = kinds.map(eventOf);
const find = (id: number) => funds.find(fund => fund.id === id);

export const events: Feature['events'] = Object.fromEntries(funds.map(({ id, event }) => [id, event]));
export const shortcuts: Feature['shortcuts'] = { [PANEL_ID_44]: { name: '基金', icon: 30, isLeft: true, place: 12 } };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    countDay(session);
    // Login counts the day, and the watch counts the next one for a player who stays on past the
    // change of date.
    session.watch(today, () => countDay(session));
  },

  // An id that belongs to no fund is ignored.
  CG_SUPER_FUND_FULI_QUERY: (session, { absActID }) => find(absActID)?.tellGifts(session),
  CG_SUPER_FUND_FULI_GET: (session, { absActID, id }) => find(absActID)?.takeGift(session, id),
};
