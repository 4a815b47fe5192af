import type { DrawCardOpNet } from '../../net';

declare global {
  interface Features {
    LimitHeroPanel: {
      GC_DRAWCARD_OP(result: DrawCardOpNet): void;
      onBuyAgain(): void;
      /** The panel to come back to after a trial of the featured hero; 0 without one. */
      bLimitHeroVideo: number;
      showBigPic: boolean;
      getLimitHeroData(): { readonly body: string | number } | undefined;
    };
    // Tokens for them have been bought.
    DrawcardPanel: { GC_ITEM_BUY(id: number): void; onBuyAgain(): void };
  }
}
