/** What a statue asks for: a given hero, or anybody of a camp or of a troop type. */
export const HERO = 1;
export const CAMP = 2;
export const JOB = 3;
