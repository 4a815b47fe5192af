import type { Handlers } from '../../net';
import type { Screen, TabScreen } from '../features';

declare global {
  interface Features {
    /** `YISHI` is the tab where its teams are drawn up. */
    GuildBattlePanel: TabScreen & { YISHI: number };
    FamilyMjMain: Screen;
    // The dialogs of those who need help in the secret realm: whose place it is. `type` is 1 for one who comes from the chat.
    FamilyMjMonsterInfo: { gridID: number; uuID: string; type: number };
    FamilyMjHeroAssistDialog: { gridID: number; uuID: string };
    /** The shops below the secret realm. */
    FamilyMjShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
