import type { Screen } from '../features';

declare global {
  interface Features {
    /** What players say of a hero: `openType` 0 is the one of the hero screen. */
    HeroCommentPanel: Screen & { openType: number };
  }
}
