import type { Handlers } from '../../net';
import type { TabScreen } from '../features';

declare global {
  interface Features {
    FamilyPanel: TabScreen;
    // The dialogs of those who need help in the secret realm: whose place it is. `type` is 1 for one who comes from the chat.
    FamilyMjMonsterInfo: { gridID: number; uuID: string; type: number };
    FamilyMjHeroAssistDialog: { gridID: number; uuID: string };
    /** The shops below the secret realm. */
    FamilyMjShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
