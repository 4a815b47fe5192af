import type { Handlers } from '../../net';

declare global {
  interface Features {
    /** The arena of teams of three players. */
    JingjiTeamPanel: { show(tab: number): void };
    /** Results of matches that have no bout to show. */
    JJCTeamEndPanel: { open(): void };
    kingwarShopPanel: Pick<Handlers['ShopHandler'], 'GC_SHOP_QUERY'>;
  }
}
