import type { Shown } from '../features';

declare global {
  interface Features {
    // Tokens for them have been bought.
    DragonTreasurePanel: { updateCnt(): void };
    DragonTreasurePanel2: { updateCnt(): void };
    /** The exchange of gear for heroes of a class. */
    LongYuExchange: Shown & { updateNum(): void };
  }
}
