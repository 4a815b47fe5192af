/** Kinds of plots: requests name a plot by its kind and its number. */
export const Plot = { GARDEN_CITY: 1, GARDEN_MINE: 2, GARDEN_BUILD: 3 } as const;

/** What can stand there: the hall, three mines, and what helps the city. */
export const Building = {
  GARDEN_CITY: 1,
  GARDEN_JIN: 2,
  GARDEN_YIN: 3,
  GARDEN_SHUIJING: 4,
  GARDEN_JUMU: 5,
  GARDEN_MOFANG: 6,
  GARDEN_SHILIAO: 7,
  GARDEN_LIANTONG: 8,
  GARDEN_YETIE: 9,
  GARDEN_ZHENGLIU: 10,
  GARDEN_ZHANMA: 11,
  GARDEN_SHAIZHI: 12,
} as const;

/** The level of the hall that opens each plot, and each place on the map of expeditions. */
export const opening = {
  mines: [1, 1, 2, 3, 4, 5, 6, 8, 10],
  builds: [1, 2, 4, 6, 7, 9],
  treasures: [1, 3, 5],
  manors: [1, 3, 6, 9],
};

export const LAST_LEVEL = 10;
/** Hostile ships on the map of expeditions. */
export const FLEETS = 10;

const openAt = (levels: readonly number[], level: number) => levels.filter(needed => needed <= level).length;

/** What a hall of this level is worth, in the order in which the client names it: plots, ships, their level, and orders. */
export const hallValues = (level: number) => [
  openAt(opening.mines, level),
  openAt(opening.builds, level),
  openAt(opening.manors, level),
  level,
  10 + 2 * level,
];

/** What it improves in the city, as numbers of its attributes and hundredths of a percent. */
export const hallBonuses = (level: number): (readonly [attribute: number, value: number])[] => [
  [22, 100 * level],
  [23, 50 * level],
];
