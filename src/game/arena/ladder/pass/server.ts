/*
 * Keeps the pass of each session, pays its rewards and answers the client's messages about it.
 * Matches add points through `train`, the level follows from the points, and `open` decides from
 * the level, the purchase and the lists of taken levels what can be claimed. The code reads the
 * pass through `passOf`, which starts it afresh when the week has changed.
 */
import type { Answers, Pieces, Session } from '../../../../../server';
import { give, records, summed } from '../../../../../server/bag';
import { leftThisWeek, thisWeek } from '../../../../../server/clock';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { sell } from '../../../shop/server';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO } = ItemDefine;
const COIN = 500;
const LEVELS = 20;
/** Points from one level to the next, and those for a match. */
const STEP = 50;
const FOR_VICTORY = 25;
const FOR_DEFEAT = 15;

/** The pass of the ladder. It lasts a week. */
class Pass {
  static readonly kept = 'ladderPass';
  week = thisWeek();
  points = 0;
  isBought = false;
  /** Levels whose rewards have been taken. */
  free: number[] = [];
  paid: number[] = [];

  begin({ isNew }: Session): void {
    if (!isNew) {
      // 170 points make level 3 with 20 towards the next, and its free reward is still waiting.
      this.points = 3 * STEP + 20;
      this.free = [1, 2];
    }
  }

  get level(): number {
    // Points go on growing after the last level; 1000 and more all give 20.
    return Math.min(Math.floor(this.points / STEP), LEVELS);
  }
}

const passOf = (session: Session): Pass => {
  const pass = session.state(Pass);
  if (pass.week === thisWeek()) return pass;
  // The same object is changed in place, so the session goes on holding it. Unclaimed rewards and
  // the purchase end with the week.
  return Object.assign(pass, { week: thisWeek(), points: 0, isBought: false, free: [], paid: [] });
};

/** A match takes the player further, won or lost. */
export function train(session: Session, won: boolean): void {
  passOf(session).points += won ? FOR_VICTORY : FOR_DEFEAT;
}

const levels = Array.from({ length: LEVELS }, (_, i) => i + 1);
const freePrize = (lv: number): Pieces => [lv % 5 === 0 ? [ITEM_ZHAOJINLIN, 1] : [ITEM_GOLD, 5000 * lv]];
/**
 * Fives are tested before even numbers, so level 10 gives `ITEM_ZHAOJINLIN`. Level 4 gives 90
 * `COIN` and 40 `ITEM_JINJIEGUO`, level 3 80 and 60 `ITEM_ZUANSHI`.
 */
const paidPrize = (lv: number): Pieces => [
  [COIN, 50 + 10 * lv],
  lv % 5 === 0 ? [ITEM_ZHAOJINLIN, 3] : lv % 2 === 0 ? [ITEM_JINJIEGUO, 10 * lv] : [ITEM_ZUANSHI, 20 * lv],
];

/** What the level still has for the player. */
function open({ level, isBought, free, paid }: Pass, lv: number): { free: boolean; paid: boolean } {
  return { free: lv <= level && !free.includes(lv), paid: lv <= level && isBought && !paid.includes(lv) };
}
const isRed = (pass: Pass, lv: number): boolean => Object.values(open(pass, lv)).includes(true);

/** 0 not reached, 1 nothing taken, 2 the free reward taken, 3 all. */
const stateOf = ({ level, free, paid }: Pass, lv: number): number =>
  lv > level ? 0 : paid.includes(lv) ? 3 : free.includes(lv) ? 2 : 1;

export function isPassReady(session: Session): boolean {
  const pass = passOf(session);
  return levels.some(lv => isRed(pass, lv));
}

const product = sell(
  { name: '巅峰战令', cost: 68, icon: COIN },
  session => {
    // Set before `record` builds the message, whose `buyItem` is therefore already empty.
    passOf(session).isBought = true;
    session.push('GC_KINGBATTLE_WARORDER_BUY_OK', { data: record(session) });
    tellRed(session);
  },
  session => passOf(session).isBought,
);

const record = (session: Session) => {
  const { level: lv, points, isBought } = passOf(session);
  // At the last level both numbers are 0, which the panel shows as full.
  const isFull = lv === LEVELS;
  return {
    leftTime: leftThisWeek(),
    lv,
    jifen: isFull ? 0 : points % STEP,
    maxJifen: isFull ? 0 : STEP,
    buyItem: isBought ? [] : [product],
  };
};

const tellRed = (session: Session) => session.push('GC_KINGBATTLE_WARORDER_RED', { warOrderRed: Number(isPassReady(session)) });

function tell(session: Session): void {
  const pass = passOf(session);
  session.push('GC_KINGBATTLE_WARORDER_QUERY', {
    data: record(session),
    rewardList: levels.map(lv => ({
      lv,
      state: stateOf(pass, lv),
      isRed: Number(isRed(pass, lv)),
      items: records(freePrize(lv)),
      itemsKing: records(paidPrize(lv)),
    })),
  });
  tellRed(session);
}

/** Everything of these levels. */
const sumOf = (chosen: readonly number[]) => summed(chosen.flatMap(paidPrize));

export const answers: Answers = {
  CG_KINGBATTLE_WARORDER_QUERY: tell,

  CG_KINGBATTLE_WARORDER_BUY_QUERY(session) {
    const { level, isBought } = passOf(session);
    // At level 3 the first list sums the paid rewards of levels 1 to 3, the second those of 4 to
    // 20.
    session.push('GC_KINGBATTLE_WARORDER_BUY_QUERY', {
      items: records(sumOf(levels.slice(0, level))),
      items2: records(sumOf(levels.slice(level))),
      buyItem: isBought ? [] : [product],
    });
  },

  CG_KINGBATTLE_WARORDER_GET(session, { lv }) {
    // `open` has no lower bound, so negative or broken levels must stop here.
    if (!levels.includes(lv)) return;
    const pass = passOf(session);
    const ready = open(pass, lv);
    if (ready.free) {
      pass.free.push(lv);
      give(session, freePrize(lv));
    }
    if (ready.paid) {
      // The free reward has gone just before if it was still open, so a level in `paid` has
      // nothing left and `stateOf` may test it first.
      pass.paid.push(lv);
      give(session, paidPrize(lv));
    }
    // Sent even when nothing was ready, as the client waits for this answer.
    tell(session);
  },
};
