import type { Attrs } from '../attributes';

type Row = readonly [id: number, name: string, species: string, rare: number, skill: string, camp: number];

/** Spirits that fight beside a line-up. Their number is that of the figure and the head. */
const rows: readonly Row[] = [
  [90021, '玄龟', 'turtle', 1, '玄甲震', 4],
  [90022, '墨竹', 'panda', 1, '竹影乱', 6],
  [90023, '雪牙', 'wolf', 1, '寒月啸', 3],
  [90024, '白鹿', 'deer', 2, '灵泽', 6],
  [90025, '赤狐', 'fox', 2, '狐火', 5],
  [90026, '山君', 'bear', 2, '崩山掌', 4],
  [90027, '追风', 'horse', 3, '千里踏', 3],
  [90028, '夔牛', 'ox', 3, '雷鼓', 2],
  [90029, '金猊', 'lion', 3, '吞日吼', 1],
  [90030, '巨岳', 'elephant', 4, '撼地', 4],
  [90031, '啸天', 'tiger', 4, '风雷斩', 2],
  [90032, '麒麟', 'qilin', 4, '祥瑞天降', 6],
];

export const pets = rows.map(([id, name, species, rare, skill, camp], i) => {
  return { id, name, species, rare, skill, camp, order: i + 1, body: String(id) };
});
export type Pet = (typeof pets)[number];

/** What a pet learns with every second star. */
const petTalents = ['利爪', '怒吼', '灵光', '天威'] as const;
/** By how many percent each of them makes its strike heavier. */
export const TALENT = 10;
export const talentsOf = (star: number) => petTalents.slice(0, Math.floor(star / 2));

/** A pet awakens after so many levels, and strikes harder by so many percent. */
export const AWAKENS_AFTER = 20;
export const AWAKENING = 10;
export const awakeningsOf = (lv: number) => Math.floor((lv - 1) / AWAKENS_AFTER);

/** Its strike reaches all enemies. */
export const petAttack = ({ rare }: Pet, lv: number, star: number): number => {
  const percent = 100 + talentsOf(star).length * TALENT + awakeningsOf(lv) * AWAKENING;
  return Math.round((30 * (lv + 4) * (1 + rare / 5) * (1 + star / 10) * percent) / 100);
};

/** What it gives to all heroes. */
export const petBonus = ({ rare }: Pet, lv: number, star: number): Attrs => {
  const strength = (lv + 5) * (1 + rare / 4) * (1 + star / 10);
  return { ATK: Math.round(2 * strength), HP: Math.round(20 * strength), DEF: Math.round(strength * 0.7) };
};

/** Those who belong together, and what each of their stars brings when all are there: hundredths of a percent. */
export const petSets: readonly (readonly [name: string, members: readonly number[], attr: keyof Attrs, value: number])[] = [
  ['山中三友', [90021, 90022, 90023], 'HP_RATE', 40],
  ['青丘之约', [90024, 90025], 'SPEED_RATE', 30],
  ['开山辟路', [90026, 90027, 90028], 'DEF_RATE', 60],
  ['龙虎风云', [90031, 90032], 'ATK_RATE', 80],
  ['孤峰独步', [90030], 'HP_RATE', 50],
  ['万灵来朝', [90022, 90025, 90028, 90029, 90032], 'ATK_RATE', 100],
];
