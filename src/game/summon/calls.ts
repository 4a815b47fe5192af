import type { HeroNiceNet } from '../../net';

declare global {
  interface Features {
    /** Shows off one hero. */
    NiceHeroPanel: { show(hero: HeroNiceNet): void };
  }
}
