import type { DataHero } from '../../ui';
import type { Screen } from '../features';

declare global {
  interface Features {
    HeroBookListPanel: Screen;
    HeroRecommendPanel: Screen;
    /** The page of one hero. */
    HeroBookPanel: { show(hero: DataHero): void };
  }
}
