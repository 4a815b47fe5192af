/** What a cell shows of its datum and does with it: flags, to be added up. */
export const GRID_TYPE0 = 0;
/** A tap opens the tip. */
export const GRID_TYPE1 = 1 << 0;
/** A row of stars. */
export const GRID_TYPE2 = 1 << 1;
/** The datum's first mark, at the upper left. */
export const GRID_TYPE3 = 1 << 2;
/** Its second mark, at the upper right. */
export const GRID_TYPE4 = 1 << 3;
/** A bar for hit points or fragments, with its numbers. */
export const GRID_TYPE5 = 1 << 4;
/** The name below. */
export const GRID_TYPE6 = 1 << 5;
/** The bar without numbers. */
export const GRID_TYPE7 = 1 << 6;
/** A column of stars, for the level of equipment. */
export const GRID_TYPE8 = 1 << 7;
/** The level. */
export const GRID_TYPE9 = 1 << 8;
/** Grey while the progress is 0: a hero without hit points. */
export const GRID_TYPE10 = 1 << 9;
/** The class of a hero. */
export const GRID_TYPE11 = 1 << 10;
/** No effect around the picture. */
export const GRID_TYPE12 = 1 << 11;
/** The second mark at the upper left, in place of the first. */
export const GRID_TYPE13 = 1 << 12;
/** Counts of 0 and 1 as well. */
export const GRID_TYPE14 = 1 << 13;

const item = GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE4 + GRID_TYPE8;
const hero = GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE9;

/** The usual sets. Those with a 1 open the tip. */
export const GridType = {
  ITEM1: item + GRID_TYPE1,
  ITEM2: item,
  HERO1: hero + GRID_TYPE1,
  HERO2: hero,
} as const;

/** The size of every cell. */
export const WIDTH = 110;
export const HEIGHT = 110;

/** Where a row of stars begins: on the lower edge, below the chin of a hero. */
export const STARS = { x: 15, y: 96 };
