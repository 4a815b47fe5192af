/** What has become of a ship on the river. Shared with the game server. */
export const Status = { SAILING: 1, WRECK: 2, SALVAGED: 3 } as const;
