import type { CopyList, JJCActNet } from '../../net';
import type { TabScreen } from '../features';

declare global {
  interface Features {
    GamePlayListPanel: TabScreen & { GC_JJC_ACT_LIST(list: readonly JJCActNet[], copyList: readonly CopyList[]): void };
  }
}
