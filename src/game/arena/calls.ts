import type { CombatPosNetList, Handlers } from '../../net';

declare global {
  interface Features {
    /** Sets the order of three teams. */
    JunZhuAdjustPanel: {
      inStage(): boolean;
      show(combatType: number, para: string): void;
      GC_COMBAT_POS_QUERY(teamType: number, list: readonly CombatPosNetList[], isQuick: number): void;
    };
    /** The arena of three teams, and that of three players. */
    JunZhuJJPanel: { show(): void; GC_JJC_BUY_TICKET(): void };
    JingjiTeamPanel: { show(tab: number): void };
    /** The last season's rankings; `type` tells which is wanted. */
    JunZhuRankPanel: { show(type: number): void };
    JJTeamLastRankPanel: { show(type: number): void };
    // Tickets have been bought.
    JunZhuEnemyPanel: { GC_JJC_BUY_TICKET(): void };
    /** Results of matches that have no bout to show. */
    JJCChampionEndPanel: { open(): void };
    JJCTeamEndPanel: { open(): void };
    kingwarShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
