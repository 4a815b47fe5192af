/*
 * Adds a panel to the global Features, typed by one shop answer.
 */
import type { Handlers } from '../../net';

declare global {
  interface Features {
    kingwarShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
