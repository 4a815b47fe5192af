/*
 * Adds two panels to the global `Features` interface, for type checking only.
 */
import type { Screen } from '../features';

declare global {
  interface Features {
    H5DownloadPanel: { show(status: number): void };
    DyRecommendPanel: Screen;
  }
}
