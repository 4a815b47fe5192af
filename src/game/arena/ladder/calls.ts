import type { Screen } from '../../features';

declare global {
  interface Features {
    /** `jinji_flag`: the last match has decided on a promotion. */
    KingWarMainPanel: Screen & { readonly data?: { teamCnt: number }; jinji_flag: boolean };
    KingWarEndPanel: { open(): void };
    KingWarJinjiPanel: { JinjiSuccess: boolean };
  }
}
