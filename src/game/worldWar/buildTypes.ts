/** How a town's progress is told, and which dialog tells it. Shared with the game server. */
export const BuildType = { TOWN: 1, CHIEF: 3, SHUAGUAI: 4, FINALBOSS: 5, QA: 6 } as const;

/** How far a town is, for the player. */
export const TownState = {
  CLOSED: 0,
  OPEN: 1,
  /** Taken, and its reward waits. */
  READY: 2,
  TAKEN: 3,
  /** There is something to see. */
  NEWS: 4,
  /** It falls without a fight. Of a market or a treasury: nothing there is new. */
  SWEEP: 5,
} as const;
