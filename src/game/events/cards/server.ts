/*
 * Sells the cards, keeps track of their rewards and answers for their events. A table describes
 * each card; eventOf turns a row into a product for the shop and an event with its state, red dot
 * and claim. What a player holds lives in the session, as cards and as deeds, and the state is
 * worked out from these whenever it is asked for. Most rewards are claimed on the page, but those
 * of month cards go out by mail through payOut, at login, every hour and after a purchase.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { type Card, cardDays, giveCard, hasCard } from '../../../../server/cards';
import { did, done } from '../../../../server/deeds';
import { VIP_RATE, withVip } from '../../../../server/vip';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ProductId } from '../../../core/ids/ProductId';
import { PanelDefine } from '../../../ui/PanelDefine';
import { send } from '../../mail/server';
import { sell } from '../../shop/server';
import { HELD, READY, UNSOLD } from './states';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_YINGHUN, ITEM_SPEEDCARD, ITEM_EXP, ITEM_JINJIEGUO, ITEM_FISH_SHOP } =
  ItemDefine;
const {
  PANEL_ID_45,
  PANEL_ID_87,
  PANEL_ID_88,
  PANEL_ID_90,
  PANEL_ID_207,
  PANEL_ID_516,
  PANEL_ID_3069,
  PANEL_ID_3073,
  PANEL_ID_3074,
  PANEL_ID_6001,
  PANEL_ID_8060,
} = PanelDefine;
const MONTH = 30;
const HOUR = 3600 * 1000;
/** The item that recruits heroes of one camp. */
const CAMP_ORDER = 124;

interface Kind {
  /** The number of its page. */
  screen: number;
  /**
   * The key for hasCard and giveCard. The name of the deed is built from it as well, so two rows
   * must not share one.
   */
  card: Card;
  name: string;
  /**
   * The price. Times VIP_RATE it is also the VIP experience that the page promises.
   */
  cost: number;
  /** How long it lasts. Without it the card is permanent. */
  days?: number;
  /** For so many days it can be tried once, before it is bought. */
  trial?: number;
  /** The rewards of the purchase, and those of each day. */
  first: Pieces;
  /**
   * If this is empty, the card is never READY: it is either unsold or held.
   */
  daily: Pieces;
  /** The kind of a month card, as the client counts them. Its daily rewards are sent by mail. */
  type?: number;
  /** Not sold before something answers this request. */
  serves?: keyof Answers;
}

/**
 * The place in this list makes the number of the event, 45001 for the first row. A row put in the
 * middle shifts the numbers of all rows after it.
 */
const kinds: readonly Kind[] = [
  {
    screen: PANEL_ID_3074,
    card: 'lifetime',
    name: '终身卡',
    cost: 128,
    first: [
      [ITEM_ZUANSHI, 1280],
      [ITEM_SPEEDCARD, 20],
    ],
    daily: [
      [ITEM_ZUANSHI, 80],
      [ITEM_GOLD, 20_000],
    ],
  },
  {
    screen: PANEL_ID_3073,
    card: 'month',
    name: '月卡',
    cost: 25,
    days: MONTH,
    trial: 3,
    first: [[ITEM_ZUANSHI, 250]],
    daily: [],
    type: 3,
  },
  {
    screen: PANEL_ID_88,
    card: 'honour',
    name: '荣耀月卡',
    cost: 30,
    days: MONTH,
    first: [[ITEM_ZUANSHI, 300]],
    daily: [[ITEM_ZUANSHI, 60]],
    type: 2,
  },
  {
    screen: PANEL_ID_87,
    card: 'supreme',
    name: '至尊月卡',
    cost: 98,
    days: MONTH,
    first: [[ITEM_ZUANSHI, 980]],
    daily: [[ITEM_ZUANSHI, 300]],
    type: 1,
  },
  {
    screen: PANEL_ID_3069,
    card: 'recruiting',
    name: '招募特权',
    cost: 68,
    first: [
      [ITEM_ZUANSHI, 680],
      [CAMP_ORDER, 5],
    ],
    daily: [
      [ITEM_ZHAOJINLIN, 3],
      [CAMP_ORDER, 1],
    ],
  },
  {
    screen: PANEL_ID_207,
    card: 'training',
    name: '天选特权',
    cost: 30,
    days: MONTH,
    first: [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 5],
    ],
    daily: [
      [ITEM_YINGHUN, 50],
      [ITEM_JINJIEGUO, 50],
      [ITEM_EXP, 20_000],
    ],
  },
  {
    screen: PANEL_ID_8060,
    card: 'ingots',
    name: '元宝卡',
    cost: 98,
    first: [],
    daily: [[ITEM_ZUANSHI, 100]],
  },
  {
    screen: PANEL_ID_90,
    card: 'sweep',
    name: '扫荡特权',
    cost: 30,
    first: [
      [ITEM_ZUANSHI, 300],
      [ITEM_SPEEDCARD, 10],
    ],
    daily: [],
  },
  {
    screen: PANEL_ID_6001,
    card: 'fishing',
    name: '渔乐特权',
    cost: 30,
    first: [
      [ITEM_ZUANSHI, 300],
      [ITEM_FISH_SHOP, 200],
    ],
    daily: [],
  },
  {
    screen: PANEL_ID_516,
    card: 'shipping',
    name: '漕运特权',
    cost: 30,
    first: [
      [ITEM_ZUANSHI, 300],
      [ProductId.SHIWU, 20_000],
    ],
    daily: [],
    serves: 'CG_CAOYUN_QUERY',
  },
];

/** Seconds that the card is still sold. */
const saleOf = (session: Session, { serves }: Kind) =>
  !serves || session.features.some(({ answers }) => answers?.[serves]) ? Number.POSITIVE_INFINITY : 0;

/**
 * One deed serves two ends. Counted for today it says that the daily reward was given; counted
 * without a limit it says that the trial is used up. The one card with a trial has no daily
 * rewards, so the two do not clash.
 */
const deedOf = ({ card }: Kind) => `${card}Card`;

function stateOf(session: Session, kind: Kind): number {
  if (!hasCard(session, kind.card)) return UNSOLD;
  // The first claim of the day turns READY into HELD, and the next day it is READY again.
  return kind.daily.length > 0 && done(session, deedOf(kind), 'today') === 0 ? READY : HELD;
}

/**
 * Trying or buying the card once ends the offer, even after the card has run out.
 */
const canTry = (session: Session, kind: Kind): boolean =>
  kind.trial !== undefined && !hasCard(session, kind.card) && done(session, deedOf(kind)) === 0;

/** Sends the daily rewards of the month cards, once a day. */
function payOut(session: Session): void {
  for (const kind of kinds) {
    if (!kind.type || stateOf(session, kind) !== READY) continue;
    // Noted before the mail is sent. It makes the state HELD, so later calls on the same day skip
    // this card.
    did(session, deedOf(kind));
    // VIP players get more with the best of them.
    const items = kind.daily.map(([item, count]) => [item, kind.card === 'supreme' ? withVip(session, count) : count] as const);
    send(session, kind.name, '今日的份例，请主公收下。', items);
  }
}

function eventOf(kind: Kind, index: number) {
  const { screen, card, name, cost, days, trial, first, daily, type } = kind;
  // The tabs are sorted by these numbers.
  const id = PANEL_ID_45 * 1000 + index + 1;
  // Here buyCnt only says whether the card is held, also during a trial: a card bought twice still
  // has 1.
  const tellMonthCard = (session: Session) =>
    session.push('GC_TEQUAN_CARD_QUERY', {
      card: {
        type,
        yueKaReward: records(first),
        dailyGift: records(daily),
        giftVipExp: { cnt: cost * VIP_RATE },
        buyItem: product,
        leftDays: cardDays(session, card),
        buyCnt: Number(hasCard(session, card)),
        isReward: Number(canTry(session, kind)),
      },
    });
  const tellCard = (session: Session) =>
    session.push('GC_LIFE_QUERY', {
      id,
      itemListFirst: records(first),
      item: records(daily),
      buyItem: [product],
      vipExp: cost * VIP_RATE,
      state: stateOf(session, kind),
    });
  // With UNSOLD as 2, READY as 0 and HELD as 1, the sum below gives 0, 1 and 2.
  const tellIngots = (session: Session) =>
    session.push('GC_LIFEYUANBAOKA2_QUERY', {
      item: records(daily)[0],
      // This page counts them from the unsold card on.
      state: (stateOf(session, kind) + 1) % 3,
      buyItem: product,
    });
  const tell = type ? tellMonthCard : card === 'ingots' ? tellIngots : tellCard;
  // The functions above use this product before it is declared, which works because they run only
  // once a session asks or pays. The last function is true for a permanent card that is already
  // held; for one with days it stays false, so it can be bought again to add time.
  const product = sell(
    { name, cost, icon: ITEM_ZUANSHI },
    session => {
      // Whoever buys without trying first has no trial left afterwards.
      if (trial) did(session, deedOf(kind));
      giveCard(session, card, days);
      give(session, first);
      // Has to follow giveCard, as payOut skips cards that are not held. This way a month card
      // brings its first mail on the day it is bought.
      payOut(session);
      tell(session);
    },
    session => !days && hasCard(session, card),
  );
  // Month cards get a red dot for the trial alone, since their daily rewards need no claim.
  const isRed = (session: Session) => canTry(session, kind) || (!type && stateOf(session, kind) === READY);
  const take = (session: Session) => {
    // Without this check a claim could be repeated, or made for a card that is not held.
    if (!isRed(session)) return null;
    if (trial) giveCard(session, card, trial);
    // Uses up either the trial or today's reward. For the trial the list returned is empty: the
    // days themselves are the gift.
    did(session, deedOf(kind));
    return daily;
  };
  return [
    id,
    { group: PANEL_ID_45, screen, name, left: (session: Session) => saleOf(session, kind), red: isRed, tell, take },
  ] as const;
}

/**
 * Runs once when the module loads, and map passes the index that the event numbers are made of.
 */
export const events: Feature['events'] = Object.fromEntries(kinds.map(eventOf));

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    payOut(session);
    // Whoever stays logged in into a new day gets its mail within the hour.
    session.every(HOUR, () => payOut(session));
  },
};
