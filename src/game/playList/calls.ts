declare global {
  interface Features {
    /** The teams that led the last season. */
    JJTeamLastRankPanel: { show(boardType: number): void };
  }
}

export {};
