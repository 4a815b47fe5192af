import type { Shown } from '../features';

declare global {
  interface Features {
    /**
     * Makes heroes of others. What comes of it is its own to show. It knows the line-ups of the campaign and of the arena's
     * defence, by bag index.
     */
    DianJiangTaiPanel: Shown & {
      teamType: number;
      teamList: readonly number[];
      teamType1: number;
      teamList1: readonly number[];
    };
  }
}
