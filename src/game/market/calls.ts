/*
 * Types two entries of the shared features registry as tab pages.
 */
import type { TabPage } from '../../ui';

declare global {
  interface Features {
    StockPanel: TabPage;
    StockMemorialGate: TabPage;
  }
}
