import type { Handlers } from '../../net';
import type { Screen } from '../features';

declare global {
  interface Features {
    FamilyMjMain: Screen;
    /** The contest for the realm's treasures, to which a duel that was seen again leads back, and the way whose duels are shown. */
    FamilyMjTreasureFight: { isBattleBack: number };
    MjFightDetail: { way: number };
    // The dialogs of those who need help in the secret realm: whose place it is. `type` is 1 for one who comes from the chat.
    FamilyMjMonsterInfo: { gridID: number; uuID: string; type: number };
    FamilyMjHeroAssistDialog: { gridID: number; uuID: string };
    /** The shops below the secret realm. */
    FamilyMjShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
