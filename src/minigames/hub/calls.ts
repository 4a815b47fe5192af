declare global {
  interface Features {
    /** The hub of the stand-alone mini games. */
    RodaRozeVovuvir: {
      /** Opens the build's own game, unless it was shown before; that game connects when it ends. */
      getStandAloneGames(): boolean;
      openZavoGame(): void;
    };
    /** The end of a tower that the server keeps. */
    ShenmoEnd: { inStage(): boolean };
  }
}

export {};
