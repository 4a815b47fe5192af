import type { Shown } from '../features';

declare global {
  interface Features {
    /** Packs that the server offers at the right moment, by the kind of the moment. */
    GiftPanel: { isOpen(kind: string): boolean; getTime(kind: string): number; openByType(kind: string): void };
    TuisongGiftPanel: { close(): void };
    /** Holds the pages of events. */
    AbsActiviytPanel: Shown & { updatePanel(): void };
    MJFightPanel: { getFightResult(result: number): void };
  }
}
