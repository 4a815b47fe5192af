import type { Handlers } from '../../net';

type Tower = Handlers['BattleHandler'];

declare global {
  interface Features {
    /** The hub of the stand-alone mini games. */
    RodaRozeVovuvir: {
      /** Opens the build's own game, unless it was shown before; that game connects when it ends. */
      getStandAloneGames(): boolean;
      openZavoGame(): void;
      /** The screens of the game with the tower, where that is the build's own. */
      getEnterPanel(): Pick<Tower, 'GC_SHENMOHUANJING_MAIN' | 'GC_SHENMOHUANJING_QUERY'> | null;
      getBattlePanel(): Pick<
        Tower,
        | 'GC_SHENMOHUANJING_COPY_DO'
        | 'GC_SHENMOHUANJING_COPY_FIGHT'
        | 'GC_SHENMOHUANJING_COPY_GRID_SHOW'
        | 'GC_SHENMOHUANJING_COPY_ISWIN'
      > | null;
    };
    /** The end of a tower that the server keeps. */
    ShenmoEnd: { inStage(): boolean };
  }
}
