import type { GetWayShop } from '../../net';

declare global {
  interface Features {
    /** The count dialog of offers of shops. */
    CommonShopBuyPanel: { show(offer: GetWayShop): void };
    /** Packs of resources on sale; the tabs count from 1. */
    ResourceLBPanel: { show(tab: number): void };
  }
}
