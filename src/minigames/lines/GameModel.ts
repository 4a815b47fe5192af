import { storage } from '../../engine';

const LEVEL_KEY = 'Level';
const TIPS_KEY = 'Tips';

/** What stays of the line puzzle on the device. */
export const GameModel = {
  /** Levels that were won. */
  get won(): number {
    return Math.max(Number.parseInt(storage.get(LEVEL_KEY) ?? '', 10) || 0, 0);
  },

  PassLevel(): void {
    storage.set(LEVEL_KEY, String(GameModel.won + 1));
  },

  /** Whether the rules are still to be shown; from then on they are not. */
  takeTips(): boolean {
    const isNew = (storage.get(TIPS_KEY) ?? '0') === '0';
    storage.set(TIPS_KEY, '1');
    return isNew;
  },
};
