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
    /** The heroes of the campaign and of the defence, by their bag index. */
    QunYingJJPanel: { teamList: readonly number[]; teamList1: readonly number[]; GC_JJC_BUY_TICKET(): void };
    // Tickets have been bought.
    ChooseEnemyPanel: { GC_JJC_BUY_TICKET(): void };
    JunZhuEnemyPanel: { GC_JJC_BUY_TICKET(): void };
    /** Results of matches that have no bout to show. */
    JJCChampionEndPanel: { open(): void };
    JJCTeamEndPanel: { open(): void };
    kingwarShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
