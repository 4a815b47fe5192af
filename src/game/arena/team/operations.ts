/** What can be done with a team, as the server numbers it. */
export const operations = {
  TEAM_OPER_DEL_QUEST: 1, // refuse all who have applied
  TEAM_OPER_DISS: 2, // dismiss it
  TEAM_OPER_SUBMIT: 3, // enter the season
  TEAM_OPER_LIVE: 4, // leave
  TEAM_OPER_TRANSFER: 5, // hand the lead over
  TEAM_OPER_KICK_OUT: 6, // expel
} as const;
