import type { TabScreen } from '../features';

declare global {
  interface Features {
    ZhengZhanPanel: TabScreen & { techAutoBattle: number };
  }
}
