/**
 * Builds the table and its type from one list of numbers, so the two cannot drift apart; a number
 * left out, such as 17, has no key.
 */
const types = [
  ...[
    1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 31, 32, 33, 34, 35, 36, 37,
  ],
  ...[38, 39, 43, 44, 45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56, 57, 60, 61, 62, 63, 64, 65, 66, 67, 68],
] as const;

type Type = (typeof types)[number];

/** What is fought for: `COMBAT_TYPE15` is 15, and so on. */
export const CombatDefine = Object.fromEntries(types.map(type => [`COMBAT_TYPE${type}`, type])) as {
  readonly [type in Type as `COMBAT_TYPE${type}`]: type;
};
