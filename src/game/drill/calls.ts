import type { DataHero } from '../../ui';

declare global {
  interface Features {
    /** The heroes who can still fight there. */
    GuoguanData: { getFightHeros(): DataHero[] };
  }
}
