import { storage } from '../../engine';

const numberOf = (key: string): number => Number.parseInt(storage.get(key) ?? '', 10) || 0;

/** How far the player has come, on this device. */
export const progress = {
  /** The highest level that he has won. */
  get level(): number {
    return numberOf('planeWarId');
  },

  /** He has won the first level, and knows how to play. */
  get isGuided(): boolean {
    return numberOf('planeWarGuide') === 1;
  },

  win(level: number): void {
    if (progress.level >= level) return;
    storage.set('planeWarId', String(level));
    if (level === 1) storage.set('planeWarGuide', '1');
  },
};
