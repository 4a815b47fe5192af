import type { DataHero, Panel } from '../../ui';

declare global {
  interface Features {
    CavePanel: Panel & { readonly isInCave: boolean; pause(): void; hide(): void; resume(): void };
    /** Who can still fight there: the player's own heroes, and lent ones. */
    CaveMonsterDialog: { readonly heroList: readonly DataHero[]; readonly helpheros: readonly DataHero[] };
    /** Heroes whom allies lend: `listID` names them to the server. */
    CaveHelpHeroDialog: { readonly listID: readonly number[] };
  }
}
