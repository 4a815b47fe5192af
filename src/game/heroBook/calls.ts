import type { HeroDynamic, SkillNet } from '../../net';
import type { Screen, Shown } from '../features';

declare global {
  interface Features {
    HeroBookListPanel: Screen;
    /** A hero that another player has shown. */
    HeroShareTipPanel: Shown & { skillData: readonly SkillNet[]; heroDynamic: HeroDynamic };
  }
}
