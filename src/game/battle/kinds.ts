// What types of combat have in common when they are over, by the numbers of `CombatDefine`. How the editor of line-ups
// differs for them stands in lineup/modes.ts.

/** Against another player. */
export const duels: readonly number[] = [2, 7, 11, 12, 22, 25, 31, 47, 54, 56, 61, 63, 67];
/** What counts is how much was done to one who cannot be beaten, or not at once. */
export const bosses: readonly number[] = [8, 9, 14, 18, 28, 39];
/** Won or lost, these are shown as won. */
export const gentle: readonly number[] = [8, 9, 14];
/** Can be fought again as often as the player likes to. */
export const repeatable: readonly number[] = [4, 5, 8, 9, 14, 18, 32, 33, 34, 35, 36, 37, 39, 60];
/** Towers: who has won fights on the next floor from now on. */
export const climbs: readonly number[] = [5, 32, 33, 34, 35, 36, 37, 60];
/** The result shows one hero. */
export const trials: readonly number[] = [53, 57];
/** Fought in several bouts. */
export const series: readonly number[] = [11, 12, 47];
/** Of these the last bout also tells how the match has ended. The ladder has a screen for that. */
export const matches: readonly number[] = [11, 12];
/** They lead back to the ladder. */
export const kingWar: readonly number[] = [46, 47, 48, 49, 50, 51];
/** They lead back to the championship, without a result. */
export const championships: readonly number[] = [43, 44, 45];
