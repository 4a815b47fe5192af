import type { Panel } from '../../ui';
import type { Screen } from '../features';

declare global {
  interface Features {
    H5DownloadPanel: { show(status: number): void };
    DyRecommendPanel: Screen;
    GamerecommendPanel: { onMainPanelOpen(): void };
    WxFirstSharePanel: { show(): void };
    /** The floating button that records the screen. */
    GameMaskPanel: Panel;
  }
}
