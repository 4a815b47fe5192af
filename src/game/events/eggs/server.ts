/*
 * Runs the egg event on the server: players spend hammers on eight eggs, win prizes, and open
 * boxes once enough eggs are broken. All progress lives in the counters of the current run, which
 * the functions here read and change in place. After a blow or a refresh the handlers call `tell`,
 * which first gives any hammers that are due and then sends the whole state anew.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, countOf, give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { now } from '../../../../server/clock';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { oddsOf } from '../../summon/server';
import { draw, isWelcomed, news, note, type Prize, welcome } from '../draws/server';
import { FAIR, ownPages } from '../numbers';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SHENJIANGLING } = ItemDefine;
const HAMMER = 360;
const ID = 8080_001;
const EGGS = 8;
const WHAT = '砸蛋获得';
const ODDS = 8080;

/** A hammer comes back every so many seconds, up to some at once. */
const REGAIN = 600;
const MOST = 3;

/**
 * Each row starts with an item and its count. A broken egg is stored as the row's position plus
 * one, so reordering the rows during a run changes what eggs already broken seem to hold.
 */
const prizes: readonly Prize[] = [
  [101, 20_000, 20],
  [101, 60_000, 8],
  [111, 60, 16],
  [112, 60, 16],
  [117, 20, 12],
  [102, 28, 12],
  [102, 188, 2],
  [1003, 1, 8],
  [130, 5, 10],
  [ITEM_ZHAOJINLIN, 1, 8],
  [ITEM_SHENJIANGLING, 1, 1],
];

/**
 * The needs count all eggs broken in the run, not those of one set: with eight eggs in a set, the
 * last box at 120 takes fifteen full sets.
 */
const boxes: readonly (readonly [need: number, prize: Pieces])[] = [
  [8, [[ITEM_ZUANSHI, 50]]],
  [24, [[ITEM_ZHAOJINLIN, 2]]],
  [48, [[ITEM_ZUANSHI, 288]]],
  [80, [[ITEM_SHENJIANGLING, 1]]],
  [120, [[505026, 30]]],
];

const { OPEN, READY, TAKEN } = ClaimState;

/** What was counted in this run: eggs broken, the boxes taken, and for each broken egg the number of its prize. */
const countsOf = (session: Session) => runOf(session, ID).counts;

/**
 * `box` counts from 1 and must exist, since its row is read without a check. The mark of a taken
 * box is looked at first, because the count stays above the need afterwards.
 */
function boxState(session: Session, box: number): number {
  const counts = countsOf(session);
  if (counts[`box${box}`]) return TAKEN;
  return (counts.smashed ?? 0) >= boxes[box - 1][0] ? READY : OPEN;
}

/** Gives the hammers that have come back. Returns the seconds until the next one. */
function regain(session: Session): number {
  const counts = countsOf(session);
  counts.since ??= now();
  const back = Math.floor((now() - counts.since) / REGAIN);
  // The clock moves on by every full interval, even those beyond the cap. After 1500 seconds 2
  // hammers come, and the next is due in 300; after 6000 seconds 3 come instead of 10, and the
  // other 7 are lost.
  if (back > 0) {
    give(session, [[HAMMER, Math.min(back, MOST)]]);
    counts.since += back * REGAIN;
  }
  return counts.since + REGAIN - now();
}

function tell(session: Session): void {
  welcome(session, ID, [[HAMMER, 5]]);
  const leftTime = regain(session);
  const counts = countsOf(session);
  session.push('GC_ABS_ACT_EGG_QUERY', {
    panelID: ownPages.eggs,
    eggNet: {
      id: ID,
      tips: ODDS,
      smashCnt: counts.smashed ?? 0,
      smashCost: itemRecord(HAMMER),
      freeCntMax: MOST,
      leftTime,
      eggInfo: Array.from({ length: EGGS }, (_, i) => {
        // A whole egg has no number, which gives index -1 and so no prize; its flag is then 0 and
        // its item list empty.
        const prize = prizes[(counts[`egg${i + 1}`] ?? 0) - 1];
        return { id: i + 1, flag: Number(prize !== undefined), item: prize ? [itemRecord(prize[0], prize[1])] : [] };
      }),
      boxInfo: boxes.map(([maxCnt, prize], i) => ({ id: i + 1, maxCnt, item: records(prize), flag: boxState(session, i + 1) })),
      record: news(session, ID, WHAT, prizes),
    },
  });
}

export const events: Feature['events'] = {
  [ID]: {
    group: FAIR,
    screen: ownPages.eggs,
    name: '欢乐砸金蛋',
    inTurn: true,
    // The dot shows before the first welcome, when there are hammers enough for a full set, or
    // when a box is ready.
    red: session =>
      !isWelcomed(session, ID) || countOf(session, HAMMER) >= EGGS || boxes.some((_, i) => boxState(session, i + 1) === READY),
    tell,
    take(session, box) {
      // The row is checked first, because `boxState` would fail on a box that does not exist.
      if (!boxes[box - 1] || boxState(session, box) !== READY) return null;
      countsOf(session)[`box${box}`] = 1;
      return boxes[box - 1][1];
    },
  },
};

export const helps: Feature['helps'] = {
  [ODDS]: () => ['每砸一枚金蛋消耗幸运锤一把，每十分钟赠一把。', '金蛋中各种奖励的概率：', ...oddsOf(prizes)],
};

export const answers: Answers = {
  CG_ABS_ACT_SMASH_EGG(session, { id, eggId, type }) {
    if (id !== ID || !stillRuns(session, ID)) return;
    const counts = countsOf(session);
    // Eggs already broken drop out here, so a repeated request for the same egg chooses nothing
    // and costs nothing.
    const all = Array.from({ length: EGGS }, (_, i) => i + 1).filter(egg => !counts[`egg${egg}`]);
    const chosen = type === 1 ? all : all.filter(egg => egg === eggId);
    // Hammers are charged last, for exactly the eggs chosen: all of them are paid for or none is
    // broken.
    if (chosen.length === 0 || !charge(session, [[HAMMER, chosen.length]])) return;
    const won = draw(session, prizes, chosen.length);
    chosen.forEach((egg, i) => {
      // `indexOf` compares rows by identity, so `draw` must return the very rows of `prizes`; a
      // copy would give 0, which reads as a whole egg.
      counts[`egg${egg}`] = prizes.indexOf(won[i]) + 1;
    });
    counts.smashed = (counts.smashed ?? 0) + chosen.length;
    note(session, ID, WHAT, won);
    tell(session);
  },

  CG_ABS_ACT_REFRESH_EGG(session, { absActID }) {
    if (absActID !== ID || !stillRuns(session, ID)) return;
    const counts = countsOf(session);
    // Only the eggs are made whole. The count of broken eggs and the taken boxes stay, so progress
    // towards the boxes goes on.
    for (let egg = 1; egg <= EGGS; egg++) delete counts[`egg${egg}`];
    tell(session);
  },

  CG_ABS_ACT_SUPER_FUND_REWARD_QUERY(session, { absId }) {
    if (absId !== ID) return;
    session.push('GC_ABS_ACT_SUPER_FUND_REWARD_QUERY', {
      reward: prizes.map(([item, count], i) => ({ index: i + 1, item: itemRecord(item, count) })),
    });
  },
};
