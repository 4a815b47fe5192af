/** What the log tells: of the player's own ships, of those that he wanted, and of those who wanted his. */
export const News = {
  ARRIVED: 1,
  /** It has arrived too, but raiders have met it. */
  ROBBED: 2,
  TAKEN: 3,
  REPELLED: 4,
  LOST: 5,
  HELD: 6,
  LEFT: 7,
} as const;
