import type { Attrs } from '../attributes';

/**
 * The kinds of gems: their number with grade 0, their shape (triangle, square, circle), what they add for each grade, and the sign in them. Gems of
 * seven grades follow the number.
 */
export const gemKinds: readonly (readonly [
  base: number,
  type: number,
  name: string,
  attr: keyof Attrs,
  value: number,
  sign: string,
])[] = [
  [1210, 1, '赤炎石', 'ATK_RATE', 40, 'flame'],
  [1220, 1, '惊雷石', 'BAOJI', 30, 'lightning-trio'],
  [1230, 2, '玄岩石', 'DEF_RATE', 60, 'mountains'],
  [1240, 2, '铁壁石', 'GEDANG', 30, 'checked-shield'],
  [1039, 3, '碧波石', 'HP_RATE', 40, 'water-drop'],
  [1250, 3, '流云石', 'SPEED_RATE', 20, 'feather'],
];

/** The picture of one whose kind is still open, by its shape. */
export const anyGem = (type: number): number => 1200 + type;

/** Another grade of the same kind. */
export const betterGem = (id: number): number => id + 1;

export const gemKindOf = (id: number) => gemKinds.find(([base]) => id > base && id <= base + 7);
