import type { HECHENG_DATA, ItemData } from '../../net';
import type { TabPage } from '../../ui';

declare global {
  interface Features {
    /** A tab of the forge: artifacts, where the campaign's heroes go first. */
    LianbaoPanel: TabPage & { teamList: readonly number[] };
    /** A tab of its synthesis. */
    SGemPanel: TabPage;
    /** Heroes made of others, and heroes who retire. */
    DianJiangTaiUpPanel: {
      GC_HECHENG_QUERY(camp: number, list: readonly HECHENG_DATA[]): void;
      GC_HECHENG_REDS(reds: readonly number[], redOnekey: number): void;
    };
    DianJiangTaiRetirePanel: { GC_FENJIE(type: number, items: readonly ItemData[]): void };
  }
}
