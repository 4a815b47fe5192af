import type { Screen } from '../features';

declare global {
  interface Features {
    BillboardMainPanel: Screen;
    /** The numbers of the rankings. */
    BillboardDefine: { readonly DIANFENG_NORMAL: number };
  }
}
