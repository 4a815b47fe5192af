/** Bits by which the server tells what is red on the map of the lair. */
export const Dot = { REWARD: 2, NEWS: 4, BOTH: 8 } as const;
