import type { Shown } from '../features';

declare global {
  interface Features {
    /** Makes heroes of others. What comes of it is its own to show. */
    DianJiangTaiPanel: Shown;
  }
}
