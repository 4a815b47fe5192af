import type { TabScreen } from '../features';

declare global {
  interface Features {
    GamePlayListPanel: TabScreen;
  }
}
