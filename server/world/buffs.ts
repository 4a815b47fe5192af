type Row = readonly [id: number, name: string, effect: string, turns: number, loss: number];

/** What stays on a fighter for some of his turns: the effect on his figure, and the percent of his life that each turn costs. */
const rows: readonly Row[] = [
  [1, '眩晕', 'xuanyun', 1, 0],
  [2, '灼烧', 'huo', 2, 5],
  [3, '冰冻', 'bingdong', 1, 0],
  [4, '石化', 'shihua', 1, 0],
  [5, '中毒', 'zhongdu', 3, 4],
  [6, '流血', 'liuxue', 2, 6],
  // Not for the one who is struck: the bearer of the skill himself comes back once.
  [7, '轮回', 'revive', 1, 0],
];

/** Who bears one of these misses his turn. */
const holding = [1, 3, 4];

export const buffs = rows.map(([id, name, effect, turns, loss]) => ({
  id,
  name,
  effect,
  turns,
  loss,
  stops: holding.includes(id),
}));
export type Buff = (typeof buffs)[number];
