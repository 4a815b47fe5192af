/** In s: steps get longer as it runs out. */
export const COUNTDOWN_TIME = 90;
/** In steps of the game, until the charge is full. Half of it leaps exactly onto the next block. */
export const MAX_JUMP_POWER = 72;
/** Between two blocks, at first and at most. */
export const NEAREST = 150;
export const FARTHEST = 300;
/** So many blocks stay, as far as they can still be seen. */
export const MOST_BLOCKS = 7;

/** The tops of the blocks, by their looks. */
export const tops = ['square', 'round', 'square', 'round', 'square', 'round', 'square', 'round', 'round'] as const;
/** Kinds of blocks; they take the looks in turn. */
export const KINDS = 22;
/** Half the width and half the height of every top. */
export const TOP = { x: 70, y: 42 };
