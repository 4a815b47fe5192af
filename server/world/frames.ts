/** The frames around portraits, numbered from 1: the level that opens each. */
export const frames = Array.from({ length: 18 }, (_, i) => i * 8);
