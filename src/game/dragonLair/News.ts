/** What the reports tell: of the player's seat, of those that he wanted, and of his revenge. Shared with the game server. */
export const News = { LOST: 1, HELD: 2, WON: 3, BEATEN: 4, FOUND: 5, AVENGED: 6, NOT_AVENGED: 7 } as const;
