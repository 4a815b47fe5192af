import type { DrawCardOpNet, HeroNiceNet } from '../../net';

declare global {
  interface Features {
    /** Shows off one hero. */
    NiceHeroPanel: { show(hero: HeroNiceNet): void };
    LimitHeroPanel: {
      GC_DRAWCARD_OP(result: DrawCardOpNet): void;
      /** The panel to come back to after a trial of the featured hero; 0 without one. */
      bLimitHeroVideo: number;
      showBigPic: boolean;
      getLimitHeroData(): { readonly body: string | number } | undefined;
    };
    // Tokens for them have been bought.
    DrawcardPanel: { GC_ITEM_BUY(id: number): void };
    SGDraw: { updateCnt(): void };
  }
}
