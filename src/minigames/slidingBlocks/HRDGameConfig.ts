/**
 * Holds the rules and the ten starting layouts of the sliding block puzzle as plain data. A
 * block's type gives its size through the shapes table, and a direction gives its step as columns
 * and rows, so the panel and the blocks can test and make moves without a case for each kind.
 * Positions are cells counted from zero at the upper left, and a block is placed by its upper left
 * cell.
 */
export const HeroType = { BOSS: 0, GENERAL: 1, GENERAL2: 2, SOLDIERS: 3 } as const;
export type HeroType = (typeof HeroType)[keyof typeof HeroType];

/** Columns and rows that a block covers, by its type. */
export const shapes: Record<HeroType, [columns: number, rows: number]> = {
  [HeroType.BOSS]: [2, 2],
  [HeroType.GENERAL]: [2, 1],
  [HeroType.GENERAL2]: [1, 2],
  [HeroType.SOLDIERS]: [1, 1],
};

/**
 * The numbers are keys into the steps table. UP is 0 and therefore falsy, so a direction that may
 * be missing has to be compared with null.
 */
export const MoveType = { UP: 0, DOWN: 1, LEFT: 2, RIGHT: 3 } as const;
export type MoveType = (typeof MoveType)[keyof typeof MoveType];

/** One step in each direction. */
export const steps: Record<MoveType, [columns: number, rows: number]> = {
  [MoveType.UP]: [0, -1],
  [MoveType.DOWN]: [0, 1],
  [MoveType.LEFT]: [-1, 0],
  [MoveType.RIGHT]: [1, 0],
};

/** A block at the start of a level: its left column, upper row, type and picture. */
export type Entry = readonly [column: number, row: number, type: HeroType, icon: number];

const { BOSS, GENERAL, GENERAL2, SOLDIERS } = HeroType;

/**
 * The board is 4 by 5 cells, 600 by 750 px. In each level ten blocks cover 18 of the 20 cells
 * without overlap, which leaves two free to move into, and exactly one block is the BOSS. He
 * covers 2 by 2 cells, so at the exit he fills columns 1 and 2 of rows 3 and 4, the middle of the
 * lower edge. In the first level he starts at column 2, row 3, one step right of it. The icon is
 * part of the picture's file name, with "_2" added for GENERAL2, so a new entry needs a picture
 * for its pair of type and icon. The order of the levels counts as well, since progress is stored
 * as a level's number.
 */
export const HRDGameConfig = {
  /** The side of a cell, in px. */
  HERO_ITEM_WIDTH: 150,
  MAP_X: 4,
  MAP_Y: 5,
  /** Where the leader has to stand to leave the board. */
  EXIT: { column: 1, row: 3 },
  CONFIG_LIST: [
    [
      [0, 0, GENERAL2, 5],
      [1, 0, GENERAL2, 2],
      [2, 0, GENERAL2, 4],
      [3, 1, GENERAL2, 3],
      [0, 2, SOLDIERS, 6],
      [1, 2, GENERAL, 1],
      [0, 3, SOLDIERS, 6],
      [1, 3, SOLDIERS, 6],
      [2, 3, BOSS, 0],
      [0, 4, SOLDIERS, 6],
    ],
    [
      [0, 0, SOLDIERS, 6],
      [1, 0, BOSS, 0],
      [3, 0, SOLDIERS, 6],
      [0, 1, SOLDIERS, 6],
      [3, 1, SOLDIERS, 6],
      [0, 2, GENERAL, 2],
      [2, 2, GENERAL, 3],
      [0, 3, GENERAL, 4],
      [2, 3, GENERAL, 5],
      [1, 4, GENERAL, 1],
    ],
    [
      [0, 0, GENERAL, 1],
      [2, 0, BOSS, 0],
      [0, 1, GENERAL, 2],
      [0, 2, GENERAL, 3],
      [2, 2, GENERAL, 4],
      [0, 3, SOLDIERS, 6],
      [2, 3, SOLDIERS, 6],
      [3, 3, GENERAL2, 5],
      [0, 4, SOLDIERS, 6],
      [2, 4, SOLDIERS, 6],
    ],
    [
      [0, 0, SOLDIERS, 6],
      [1, 0, BOSS, 0],
      [3, 0, SOLDIERS, 6],
      [0, 1, SOLDIERS, 6],
      [3, 1, SOLDIERS, 6],
      [1, 2, GENERAL, 1],
      [3, 2, GENERAL2, 5],
      [0, 3, GENERAL2, 4],
      [1, 3, GENERAL2, 2],
      [2, 3, GENERAL2, 3],
    ],
    [
      [0, 0, GENERAL2, 4],
      [1, 0, BOSS, 0],
      [3, 0, GENERAL2, 5],
      [0, 2, GENERAL2, 2],
      [1, 2, GENERAL, 1],
      [3, 2, GENERAL2, 3],
      [1, 3, SOLDIERS, 6],
      [2, 3, SOLDIERS, 6],
      [0, 4, SOLDIERS, 6],
      [2, 4, SOLDIERS, 6],
    ],
    [
      [0, 0, GENERAL2, 4],
      [1, 0, BOSS, 0],
      [3, 0, SOLDIERS, 6],
      [3, 1, SOLDIERS, 6],
      [0, 2, GENERAL2, 5],
      [1, 2, GENERAL, 1],
      [1, 3, GENERAL, 3],
      [3, 2, GENERAL2, 2],
      [0, 4, SOLDIERS, 6],
      [3, 4, SOLDIERS, 6],
    ],
    [
      [0, 0, GENERAL2, 4],
      [1, 0, BOSS, 0],
      [3, 0, GENERAL2, 5],
      [0, 2, SOLDIERS, 6],
      [1, 2, GENERAL2, 2],
      [3, 2, SOLDIERS, 6],
      [0, 3, SOLDIERS, 6],
      [3, 3, SOLDIERS, 6],
      [0, 4, GENERAL, 1],
      [2, 4, GENERAL, 3],
    ],
    [
      [1, 0, GENERAL2, 4],
      [2, 0, SOLDIERS, 6],
      [3, 0, GENERAL2, 5],
      [0, 1, SOLDIERS, 6],
      [0, 2, GENERAL2, 2],
      [1, 2, SOLDIERS, 6],
      [2, 2, BOSS, 0],
      [1, 3, SOLDIERS, 6],
      [0, 4, GENERAL, 1],
      [2, 4, GENERAL, 3],
    ],
    [
      [0, 0, GENERAL2, 4],
      [1, 0, SOLDIERS, 6],
      [2, 0, SOLDIERS, 6],
      [3, 0, GENERAL2, 5],
      [1, 1, BOSS, 0],
      [0, 2, SOLDIERS, 6],
      [3, 2, GENERAL2, 3],
      [0, 3, GENERAL2, 2],
      [1, 3, GENERAL, 1],
      [3, 4, SOLDIERS, 6],
    ],
    [
      [0, 0, GENERAL2, 4],
      [1, 0, BOSS, 0],
      [3, 0, GENERAL2, 2],
      [0, 2, GENERAL2, 3],
      [1, 2, GENERAL, 1],
      [3, 2, GENERAL2, 5],
      [1, 3, SOLDIERS, 6],
      [2, 3, SOLDIERS, 6],
      [0, 4, SOLDIERS, 6],
      [3, 4, SOLDIERS, 6],
    ],
  ] as readonly (readonly Entry[])[],
};
