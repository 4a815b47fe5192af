import type { Panel } from '../../ui';

/** What the `game.ts` in the folder of a stand-alone game exports by default. */
export interface Game {
  /** All its screens. The first opens the game. */
  screens: readonly [Panel & { show(): void }, ...Panel[]];
  /** Before it opens. Games that have two looks are told the number they were chosen by. */
  begin?(id: number): void;
  /** When it is left: ends what runs beside its screens, and lets go of what it remembers only while it is played. */
  end?(): void;
}

/** The folder of each stand-alone game, by the number that builds name it by. 1 and 2 are the towers of the city. */
export const folders: Record<number, string> = {
  3: 'shooter',
  4: 'archery',
  5: 'slidingBlocks',
  6: 'towerDefence',
  7: 'pictures',
  8: 'lines',
  9: 'idle',
  10: 'runner',
  11: 'runner',
  12: 'pictures',
  13: 'bear',
  14: 'matchThree',
};
