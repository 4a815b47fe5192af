/** Whom a skill reaches: one foe, a row of them, all, or the own side. */
type Reach = 'one' | 'front' | 'back' | 'all' | 'friends';

type Row = readonly [id: number, name: string, reach: Reach, attack: number, buff: number];

/** The skills of heroes, with their share of the attack in percent, and the buff that they leave. */
const rows: readonly Row[] = [
  [101, '横扫千军', 'front', 130, 0],
  [102, '突阵', 'one', 200, 1],
  [103, '回春', 'friends', 100, 0],
  [104, '万箭齐发', 'all', 90, 0],
  [105, '火烧连营', 'all', 75, 2],
  [106, '踏雪寻梅', 'one', 190, 3],
  [107, '穿云箭', 'back', 130, 0],
  [108, '裂地', 'front', 110, 1],
  [109, '瘴雾', 'back', 105, 5],
  [110, '力劈华山', 'one', 240, 0],
  [111, '连珠', 'one', 220, 6],
  [112, '一线天', 'one', 250, 0],
  [113, '落花雨', 'all', 80, 6],
  [114, '千里奔袭', 'back', 135, 0],
  [115, '龙吟破', 'front', 140, 0],
  [116, '燎原', 'front', 115, 2],
  [117, '惊雷', 'all', 90, 0],
  [118, '点石成阵', 'front', 100, 4],
  [119, '奇门遁甲', 'one', 170, 4],
  [120, '月华', 'friends', 120, 7],
];

export const skills = rows.map(([id, name, reach, attack, buff]) => ({ id, name, reach, attack, buff }));
export type Skill = (typeof skills)[number];

/** Every third star makes a hero's skills better. */
export const skillLevel = (star: number): number => 1 + Math.floor(star / 3);

/** The share of the attack that a skill of this level has. */
export const attackShare = ({ attack }: Skill, lv: number): number => Math.round(attack * (0.95 + 0.05 * lv));
