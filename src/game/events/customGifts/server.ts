/*
 * Sells gifts in which the player picks part of the content. His picks arrive by
 * CG_ABS_ND_CUSTOM_CHOSE_ITEM and are stored as numbers; a paid order, through sell, or the free
 * request CG_ABS_ND_CUSTOM_GET then ends in deliver, which gives the pieces, counts the purchase
 * and sends the list again. Counts belong to the run of the event, picks to a state of their own,
 * and both are keyed by the index in gifts.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { sell } from '../../shop/server';
import { ownPages, TIMED } from '../numbers';
import { SOLD } from './slots';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_EXP } = ItemDefine;
const ID = ownPages.customGifts * 1000 + 1;

interface Gift {
  name: string;
  /** In money. At 0 the gift is free. */
  cost: number;
  limit: number;
  fixed: Pieces;
  /** For each place what the player may choose from. */
  choices: readonly Pieces[];
}

/**
 * A pick is stored as a position in this list, so moving a piece changes what players have already
 * chosen.
 */
const basics: Pieces = [
  [ITEM_GOLD, 20_000],
  [ITEM_EXP, 5000],
  [ITEM_YINGHUN, 100],
  [ITEM_JINJIEGUO, 100],
];
const treasures: Pieces = [
  [ITEM_ZHAOJINLIN, 3],
  [ITEM_SPEEDCARD, 3],
  [ITEM_YINGHUN, 600],
  [ITEM_JINJIEGUO, 600],
  [ItemDefine.ITEM_SHENJIANGLING, 2],
];

/**
 * The index here is part of the stored keys, and the client knows it as index + 1, so new gifts
 * belong at the end. Three places are the most that tell can send.
 */
const gifts: readonly Gift[] = [
  { name: '每日小礼', cost: 0, limit: 1, fixed: [[ITEM_ZUANSHI, 20]], choices: [basics] },
  { name: '随心礼包', cost: 6, limit: 3, fixed: [[ITEM_ZUANSHI, 60]], choices: [basics, basics] },
  { name: '如意礼包', cost: 30, limit: 2, fixed: [[ITEM_ZUANSHI, 300]], choices: [treasures, basics] },
  { name: '称心礼包', cost: 68, limit: 1, fixed: [[ITEM_ZUANSHI, 680]], choices: [treasures, treasures, basics] },
];

/** What the player has chosen. It outlives the event: an order may be paid when that is over. */
class Choices {
  static readonly kept = 'giftChoices';
  /** By gift and place, from 1 on. */
  numbers: Record<string, number> = {};
}
/**
 * Keys count from 0, values from 1: '1-0' with 3 is the third offer in the first place of the
 * second gift.
 */
const choicesOf = (session: Session) => session.state(Choices).numbers;

const countsOf = (session: Session) => runOf(session, ID).counts;
const boughtOf = (session: Session, index: number) => countsOf(session)[`bought${index}`] ?? 0;
const isSold = (session: Session, index: number) => boughtOf(session, index) >= gifts[index].limit;

/** What the player has chosen for a place, if anything. */
function chosen(session: Session, index: number, slot: number): Pieces {
  // Nothing stored counts as 0, which looks up index -1 and finds no piece.
  const number = choicesOf(session)[`${index}-${slot}`] ?? 0;
  const item = gifts[index].choices[slot]?.[number - 1];
  return item ? [item] : [];
}

/** What is not chosen is the first that is offered: nobody pays for an empty place. */
function contentOf(session: Session, index: number): Pieces {
  const { fixed, choices } = gifts[index];
  return [...fixed, ...choices.map((offers, slot) => chosen(session, index, slot)[0] ?? offers[0])];
}

/**
 * Tests neither the limit nor the run, so an order paid late still arrives; the free way is tested
 * by its caller. Unfilled places are set to 1 after giving, the same first offer that contentOf
 * has just used.
 */
function deliver(session: Session, index: number): void {
  give(session, contentOf(session, index));
  // The player is shown what he has got.
  for (const slot of gifts[index].choices.keys()) choicesOf(session)[`${index}-${slot}`] ??= 1;
  countsOf(session)[`bought${index}`] = boughtOf(session, index) + 1;
  tell(session);
}

/**
 * Same indexes as gifts; null marks a free one, which tell sends with an empty buyItem.
 */
const products = gifts.map(({ name, cost }, index) =>
  cost > 0
    ? sell(
        { name, cost, icon: ITEM_ZUANSHI },
        session => deliver(session, index),
        session => isSold(session, index),
      )
    : null,
);

function tell(session: Session): void {
  session.push('GC_ABS_ND_CUSTOM_QUERY', {
    giftList: gifts.map(({ name, limit, fixed, choices: [first = [], second = [], third = []] }, i) => ({
      id: i + 1,
      name,
      fixed: records(fixed),
      buyItem: products[i] ? [products[i]] : [],
      first: records(first),
      second: records(second),
      third: records(third),
      one: records(chosen(session, i, 0)),
      two: records(chosen(session, i, 1)),
      three: records(chosen(session, i, 2)),
      // The client shows how many are left.
      limitCnt: limit - boughtOf(session, i),
      state: isSold(session, i) ? SOLD : 0,
    })),
  });
}

/**
 * An index outside the list gives undefined, not 0, and so false before isSold reads the gift.
 */
const isFree = (session: Session, index: number) => gifts[index]?.cost === 0 && !isSold(session, index);

export const events: Feature['events'] = {
  [ID]: {
    group: TIMED,
    screen: ownPages.customGifts,
    name: '自选礼包',
    inTurn: true,
    red: session => gifts.some((_, i) => isFree(session, i)),
    tell,
  },
};

export const answers: Answers = {
  CG_ABS_ND_CUSTOM_CHOSE_ITEM(session, { id, giftId, first, second, third }) {
    const index = giftId - 1;
    const { choices = [] } = gifts[index] ?? {};
    // Places the gift lacks are cut off, and a missing number fails the comparison with 0 below.
    const wanted = [first, second, third].slice(0, choices.length);
    const isGood = choices.length > 0 && wanted.every((number, slot) => number > 0 && number <= choices[slot].length);
    const isTaken = id === ID && stillRuns(session, ID) && isGood && !isSold(session, index);
    if (isTaken)
      wanted.forEach((number, slot) => {
        choicesOf(session)[`${index}-${slot}`] = number;
      });
    session.push('GC_ABS_ND_CUSTOM_SELECT', { ret: Number(isTaken) });
  },

  CG_ABS_ND_CUSTOM_GET(session, { id, args }) {
    // Here args is the event and id the gift, from 1 on.
    if (args !== ID || !stillRuns(session, ID)) return;
    if (isFree(session, id - 1)) deliver(session, id - 1);
    else tell(session);
  },
};
