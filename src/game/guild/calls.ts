import type { Handlers } from '../../net';
import type { TabScreen } from '../features';

declare global {
  interface Features {
    FamilyPanel: TabScreen;
    /** The shops below the secret realm. */
    FamilyMjShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
