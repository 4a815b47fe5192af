/*
 * Keeps the table of the player's daily goals and tells the client which are reached or taken. A
 * goal's id is its place in the table plus 1, and taken stores those ids, so reordering the table
 * would change what a player has already received.
 */
import type { Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { today } from '../../../../server/clock';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { FIRST_GOAL, Lair, lairOf } from '../season/server';

// The player's own goals.

const { ITEM_LONGMAI: COIN, ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINJIEGUO } = ItemDefine;

/** Each day: the points, and what they bring. */
export const goals: readonly (readonly [points: number, prize: Pieces])[] = [
  [
    FIRST_GOAL,
    [
      [COIN, 20],
      [ITEM_GOLD, 5000],
    ],
  ],
  [
    40,
    [
      [COIN, 40],
      [ITEM_GOLD, 10_000],
    ],
  ],
  [
    80,
    [
      [COIN, 60],
      [ITEM_ZUANSHI, 20],
    ],
  ],
  [
    150,
    [
      [COIN, 80],
      [ITEM_ZUANSHI, 30],
    ],
  ],
  [
    250,
    [
      [COIN, 120],
      [ITEM_JINJIEGUO, 100],
    ],
  ],
  [
    400,
    [
      [COIN, 200],
      [ITEM_ZUANSHI, 80],
    ],
  ],
];

/**
 * Points left over from another day don't count.
 */
export const hasGoal = (session: Session) => {
  const { day, points, taken } = session.state(Lair);
  return day === today() && goals.some(([need], i) => points >= need && !taken.includes(i + 1));
};

export function tellGoals(session: Session): void {
  const { points, taken } = lairOf(session);
  // Status 2 is taken, 1 reached, 0 still open. With 50 points and goal 1 taken the list reads 2,
  // 1, 0, 0, 0, 0.
  const list = goals.map(([need, prize], i) => ({
    id: i + 1,
    items: records(prize),
    jifen: need,
    status: taken.includes(i + 1) ? 2 : Number(points >= need),
  }));
  // The first goal not yet taken is put forward; once all are taken it is the last.
  const next = list.find(({ status }) => status !== 2) ?? list.at(-1)!;
  session.push('GC_LONGXUE_DABIAO', { list, jifen: points, id: next.id });
}
