import { type Strength, strengthOf } from './heroes';

type Row = readonly [id: number, name: string, army: number, species?: string];

/** From the plain to the terrible; the robbers who bar the new player's way come first. Numbers of five digits are beasts, those of six are brigands. */
const rows: readonly Row[] = [
  [900001, '山贼', 2],
  [90005, '苍狼', 3, 'wolf'],
  [90003, '野猪', 4, 'boar'],
  [900002, '响马', 3],
  [90006, '黑熊', 4, 'bear'],
  [900003, '弓贼', 1],
  [90007, '猛虎', 3, 'tiger'],
  [900004, '水寇', 2],
  [900005, '悍匪', 4],
  [90008, '雄狮', 3, 'lion'],
  [900006, '叛军', 2],
  [900007, '寨主', 1],
  [90009, '雪狐', 1, 'fox'],
  [900008, '马贼头领', 3],
  [90010, '镇山兽', 4, 'qilin'],
  [900009, '黑风大王', 2],
];

export const monsters = rows.map(([id, name, army, species]) => ({ id, name, army, species, body: String(id), icon: id }));
export type Monster = (typeof monsters)[number];

export interface Foe extends Monster {
  /** Their place in the line-up, 1 to 6; 1 and 2 are the front row. */
  pos: number;
  lv: number;
  star: number;
  strength: Strength;
}

/** A line-up of monsters: the higher the level, the more of them, and the worse. */
export function enemies(level: number, count = Math.min(3 + Math.floor(level / 6), 6)): Foe[] {
  const lv = Math.max(1, Math.round(level));
  const first = Math.floor(lv / 8);
  return Array.from({ length: count }, (_, i) => {
    const monster = monsters[(first + i * 3) % monsters.length];
    return { ...monster, pos: i + 1, lv, star: 1, strength: strengthOf({ grade: 2, army: monster.army }, lv, 1) };
  });
}

/** From each of these stages on the enemies gain so many levels with every further one: as fast as heroes can grow. */
const paces = [
  [150, 1.2],
  [500, 0.6],
  [1000, 0.25],
] as const;

/** Level of the enemies in a stage of the campaign. */
export function levelOfStage(stage: number): number {
  const [[first]] = paces;
  return paces.reduce(
    (level, [from, gain], i) => level + gain * Math.max(Math.min(stage, paces[i + 1]?.[0] ?? stage) - from, 0),
    4 * Math.min(stage, first) ** 0.75,
  );
}
