// As the server tells the two arenas across servers apart: lords with three teams, and teams of three players.
export const LORDS = 1;
export const ALLIES = 2;

/** What a challenge among lords costs. */
export const TICKETS = 3;
