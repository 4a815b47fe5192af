import type { Shown } from '../features';

declare global {
  interface Features {
    /** Packs that the server offers at the right moment, by the kind of the moment. */
    GiftPanel: { isOpen(kind: string): boolean; getTime(kind: string): number; openByType(kind: string): void };
    TuisongGiftPanel: { close(): void };
    MJFightPanel: { getFightResult(result: number): void };
    // Tokens for them have been bought.
    DragonTreasurePanel: { updateCnt(): void };
    DragonTreasurePanel2: { updateCnt(): void };
    /** The exchange of gear for heroes of a class. */
    LongYuExchange: Shown & { updateNum(): void };
  }
}
