import type { DataHero } from '../../ui';

declare global {
  interface Features {
    /** One hero, and the list through which the player pages on from him; `army` is the troop type of that list, or 0. */
    HeroMainPanel: { readonly TRAIN: number; show(hero: DataHero, list: readonly DataHero[], tab: number, army: number): void };
    HeroTrainPanel: { techHeroOneKeyUp: number };
  }
}
