import type { Attrs } from '../attributes';

/** What is cut into the jade, and what it brings for each square of its rarity. A hero wears one of each. */
export const pendantKinds: readonly (readonly [name: string, attr: keyof Attrs, value: number, text: string])[] = [
  ['龙纹佩', 'ATK', 60, '龙行云中，见首不见尾。佩之者，战意如潮。'],
  ['凤纹佩', 'HP', 600, '凤栖梧桐，浴火而生。佩之者，气血绵长。'],
  ['龟纹佩', 'DEF', 20, '龟蛇相抱，岿然不动。佩之者，刀枪难入。'],
  ['鹤纹佩', 'SPEED', 0.5, '鹤舞松风，来去无踪。佩之者，步履轻快。'],
  ['麟纹佩', 'BAOJI', 10, '麒麟踏火，百兽低头。佩之者，一击必中。'],
];

/** From green to red. */
export const PENDANT_GRADES = [2, 3, 4, 5, 6];

/** The number of the item. Kinds count from 1. */
export const pendantID = (kind: number, rare: number) => 30_000 + kind * 100 + rare;
export const kindOfPendant = (id: number) => Math.floor((id % 1000) / 100);
export const rarityOfPendant = (id: number) => id % 100;
export const allPendants = pendantKinds.flatMap((_, i) => PENDANT_GRADES.map(rare => pendantID(i + 1, rare)));

export function pendantAttrs(id: number, lv: number): Attrs {
  const [, attr, value] = pendantKinds[kindOfPendant(id) - 1];
  return { [attr]: Math.round(value * rarityOfPendant(id) ** 2 * (1 + lv / 10)) };
}
