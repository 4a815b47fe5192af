// How messages number what happens in a scene. Shared with the game server.

/** How somebody moves. */
export const Move = { WALK: 1, JUMP: 2 } as const;

/** What the camera does. */
export const Camera = { FOLLOW: 1, SHOW_CELL: 2, PAN: 3, SHOW_UNIT: 4 } as const;

/** Where an effect plays. */
export const AT_CELL = 1;
