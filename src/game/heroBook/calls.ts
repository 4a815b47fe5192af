import type { HeroDynamic, SkillNet } from '../../net';
import type { DataHero } from '../../ui';
import type { Screen, Shown } from '../features';

declare global {
  interface Features {
    HeroBookListPanel: Screen;
    /** A hero that another player has shown. */
    HeroShareTipPanel: Shown & { skillData: readonly SkillNet[]; heroDynamic: HeroDynamic };
    /** The page of one hero. */
    HeroBookPanel: { show(hero: DataHero): void };
  }
}
