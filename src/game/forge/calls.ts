import type { HECHENG_DATA, ItemData } from '../../net';

declare global {
  interface Features {
    /** Heroes made of others, and heroes who retire. */
    DianJiangTaiUpPanel: {
      GC_HECHENG_QUERY(camp: number, list: readonly HECHENG_DATA[]): void;
      GC_HECHENG_REDS(reds: readonly number[], redOnekey: number): void;
    };
    DianJiangTaiRetirePanel: { GC_FENJIE(type: number, items: readonly ItemData[]): void };
  }
}
