/** What a statue asks for: a given hero, or anybody of a camp or of a troop type. */
export const [HERO, CAMP, JOB] = [1, 2, 3];
