import type { Screen, Shown } from '../../features';

declare global {
  interface Features {
    /** `jinji_flag`: the last match has decided on a promotion. `video_back_flag`: the player comes back from a replay. */
    KingWarMainPanel: Screen & Shown & { readonly data?: { teamCnt: number }; jinji_flag: boolean; video_back_flag: boolean };
    KingWarEndPanel: { open(): void };
    KingWarJinjiPanel: { JinjiSuccess: boolean };
  }
}
