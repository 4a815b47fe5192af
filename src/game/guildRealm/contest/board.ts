import type { view } from '../../../engine';

export type Board = InstanceType<ReturnType<typeof view<'familyMj/FamilyMjTreasureFight'>>>;

export const WAYS = [1, 2, 3] as const;
export type Way = (typeof WAYS)[number];

export const wayNames = ['上路', '中路', '下路'] as const;

/** Of the two sides one has the numbers of the ways, the other one these. */
export const second = { 1: 4, 2: 5, 3: 6 } as const;

/** How a way has ended for the player's guild. */
export const UNDECIDED = -1;
export const LOST = 0;
export const WON = 1;

/** Whoever loses a way loses the treasure there. */
export function showChests(board: Board, results: readonly number[]): void {
  const picture = (way: Way, isOpen: boolean) => `res/image/com/familyMj/baoxiang${way}${isOpen ? '_kai' : ''}.png`;
  for (const way of WAYS) {
    board[`btnOurBox${way}`].skin = picture(way, results[way - 1] === LOST);
    board[`btnEnemyBox${way}`].skin = picture(way, results[way - 1] === WON);
  }
}
