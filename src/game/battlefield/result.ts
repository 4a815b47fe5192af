/** How an army fares. Shared with the game server. */
export const Result = {
  /** It is on its way, or fights. */
  NONE: 0,
  WON: 1,
  LOST: 2,
  /** It was called back, or another one was faster. */
  HOME: 3,
} as const;
