/** What holds a point: troops are three soldiers on the map, everything else is one figure. Shared with the game server. */
export const PointType = { TROOP: 1, STRONGHOLD: 2, LEADER: 3 } as const;
export type PointType = (typeof PointType)[keyof typeof PointType];
