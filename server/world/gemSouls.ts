import type { Attrs } from '../attributes';

/** What the first line of a gem soul may bring. */
export const soulAttrs: readonly (readonly [attr: keyof Attrs, value: number])[] = [
  ['ATK_RATE', 500],
  ['DEF_RATE', 900],
  ['HP_RATE', 600],
  ['SPEED_RATE', 300],
  ['JINGZHUN', 500],
  ['GEDANG', 500],
  ['BAOJI', 500],
  ['BAOJI_HURT_RATE', 900],
  ['JIANSHANG_RATE', 300],
  ['POJIA', 400],
];

/** And the second. */
export const soulSkills: readonly (readonly [id: number, name: string, text: string, attr: keyof Attrs, value: number])[] = [
  [501, '剑魄', '宝物共鸣，佩戴者攻击提升{1}%', 'ATK_RATE', 900],
  [502, '山魂', '宝物共鸣，佩戴者防御提升{1}%', 'DEF_RATE', 1500],
  [503, '海心', '宝物共鸣，佩戴者生命提升{1}%', 'HP_RATE', 1000],
  [504, '风骨', '宝物共鸣，佩戴者速度提升{1}%', 'SPEED_RATE', 500],
  [505, '雷目', '宝物共鸣，佩戴者暴击提升{1}%', 'BAOJI', 800],
  [506, '玉壁', '宝物共鸣，佩戴者减伤提升{1}%', 'JIANSHANG_RATE', 600],
];

/** A soul as it is kept. */
export interface Soul {
  attr: keyof Attrs;
  skill: number;
  /** How many triangular, square and round gems each line needs: "102". */
  needs: [string, string];
}

/** In how many holes the gems of each line lie. */
const sizes = [2, 3];

function rollNeed(size: number, chance: () => number): string {
  const counts = [0, 0, 0];
  for (let i = 0; i < size; i++) counts[Math.floor(chance() * counts.length)]++;
  return counts.join('');
}

/** Never the same again. */
function other<Row extends readonly [unknown, ...unknown[]]>(list: readonly Row[], old: unknown, chance: () => number): Row[0] {
  const others = list.filter(([key]) => key !== old);
  return others[Math.floor(chance() * others.length)][0];
}

/** Another soul; a `kept` line, 1 or 2, stays as it is. */
export function rollSoul(old?: Soul, kept = 0, chance: () => number = Math.random): Soul {
  const [first, second] = sizes.map(size => rollNeed(size, chance));
  return {
    attr: old && kept === 1 ? old.attr : other(soulAttrs, old?.attr, chance),
    skill: old && kept === 2 ? old.skill : other(soulSkills, old?.skill, chance),
    needs: [old && kept === 1 ? old.needs[0] : first, old && kept === 2 ? old.needs[1] : second],
  };
}
