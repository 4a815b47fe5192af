declare global {
  interface Features {
    /** Rankings of the last season. */
    JunZhuRankPanel: { show(boardType: number): void };
    JJTeamLastRankPanel: { show(boardType: number): void };
  }
}

export {};
