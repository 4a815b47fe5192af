import { attributes } from '../../src/core/ids/attributes';
import { ItemDefine } from '../../src/core/ids/ItemDefine';
import { SEPARATOR } from '../../src/net/separators';
import { type Attrs, addAttrs } from '../attributes';

/**
 * The kinds of runes: number, name, rarity, how many attributes and skills. The first five are melted into one another;
 * each of the others is refined from the one before.
 */
export const runeKinds = [
  [80001, '二品兵符', 2, 1, 1],
  [80002, '三品兵符', 3, 2, 1],
  [80003, '四品兵符', 4, 2, 2],
  [80004, '五品兵符', 5, 2, 2],
  [80005, '六品兵符', 6, 2, 3],
  [80006, '天龙符', 6, 2, 3],
  [80007, '天龙宝符', 6, 2, 3],
  [80008, '天龙神符', 7, 3, 3],
  [80009, '天龙圣符', 7, 3, 3],
] as const;

export const REFINED_FROM = 80006;
export const REFINED_TO = 80009;

/** What a rune may add, for each square of its rarity. Whatever lies beyond the speed is rare, and comes third. */
export const plain: Attrs = { ATK: 30, DEF: 10, HP: 300, SPEED: 1 };
export const rare: Attrs = { JINGZHUN: 8, GEDANG: 8, BAOJI: 8, JIANSHANG_RATE: 5, BAOJI_HURT_RATE: 12 };

/** What runes can do besides, for each grade from 0 to 3. */
export const runeSkills: readonly (readonly [
  id: number,
  name: string,
  text: string,
  attr: keyof Attrs,
  value: number,
  isRare: 0 | 1,
])[] = [
  [401, '破阵', '佩戴者攻击提升{1}%', 'ATK_RATE', 100, 0],
  [402, '坚壁', '佩戴者防御提升{1}%', 'DEF_RATE', 200, 0],
  [403, '常青', '佩戴者生命提升{1}%', 'HP_RATE', 120, 0],
  [404, '疾风', '佩戴者速度提升{1}%', 'SPEED_RATE', 60, 0],
  [405, '锐目', '佩戴者精准提升{1}%', 'JINGZHUN', 80, 0],
  [406, '铁盾', '佩戴者格挡提升{1}%', 'GEDANG', 80, 0],
  [407, '龙威', '佩戴者攻击提升{1}%', 'ATK_RATE', 250, 1],
  [408, '不灭', '佩戴者生命提升{1}%', 'HP_RATE', 300, 1],
  [409, '神行', '佩戴者速度提升{1}%', 'SPEED_RATE', 150, 1],
  [410, '天眼', '佩戴者暴击提升{1}%', 'BAOJI', 200, 1],
];

/** One of the player's. No two are alike. */
export interface Rune {
  /** For ever, also while a hero wears it. */
  index: number;
  id: number;
  lv: number;
  /** How often it has broken through to further levels. */
  steps: number;
  attrs: string[];
  skills: { id: number; lv: number }[];
}

export const kindOfRune = (id: number) => {
  const [, name, rarity, attrCount, skillCount] = runeKinds.find(([kind]) => kind === id)!;
  return { name, rarity, attrCount, skillCount };
};

/** What a rune of this kind may be given, by chance. */
export function rollRune(id: number, chance: () => number = Math.random): Pick<Rune, 'attrs' | 'skills'> {
  const { rarity, attrCount, skillCount } = kindOfRune(id);
  const some = <T>(list: readonly T[], count: number): T[] => {
    const left = [...list];
    return Array.from({ length: count }, () => left.splice(Math.floor(chance() * left.length), 1)[0]);
  };
  const skills = some(runeSkills, skillCount).map(([id]) => ({ id, lv: Math.min(Math.floor(chance() * (rarity - 1)), 3) }));
  return {
    attrs: [...some(Object.keys(plain), Math.min(attrCount, 2)), ...some(Object.keys(rare), Math.max(attrCount - 2, 0))],
    skills,
  };
}

export function runeAttrs({ id, lv, attrs }: Pick<Rune, 'id' | 'lv' | 'attrs'>): Attrs {
  const refined = Math.max(id - REFINED_FROM, 0);
  const size = kindOfRune(id).rarity ** 2 * (1 + lv / 10) * (1 + refined / 5);
  const bases: Attrs = { ...plain, ...rare };
  return Object.fromEntries(attrs.map(name => [name, Math.round(bases[name as keyof Attrs]! * size)]));
}

const skillOf = (id: number) => runeSkills.find(([skill]) => skill === id)!;

/** All that it does for whoever wears it. */
export function runeBonus(rune: Rune): Attrs {
  const all = runeAttrs(rune);
  for (const { id, lv } of rune.skills) {
    const [, , , attr, value] = skillOf(id);
    addAttrs(all, { [attr]: value * (lv + 1) });
  }
  return all;
}

export function runeSkillRecord(id: number, lv: number) {
  const [, skillName, text, , value, isRare] = skillOf(id);
  return { skillID: id, skillIcon: id, skillName, skillDesc: [text, (value * (lv + 1)) / 100].join(SEPARATOR), isRare, lv };
}

/** For breaking it down. */
export const fragmentsOfRune = ({ id, lv }: Rune) => kindOfRune(id).rarity * (10 + 2 * lv);

/** What a rune of this kind is like. */
export const exampleOfRune = (id: number) => runeRecord({ index: 0, id, lv: 1, steps: 0, ...rollRune(id, () => 0.5) });

/** As messages carry it: in the bag, on a hero (-1), or as an example of its kind (0). */
export function runeRecord(rune: Rune, index = rune.index) {
  const { id, lv, skills } = rune;
  const { name, rarity } = kindOfRune(id);
  const { ATK = 0, DEF = 0, HP = 0 } = runeAttrs(rune);
  const power = 3 * ATK + DEF + HP / 2 + skills.reduce((sum, skill) => sum + 800 * rarity * (skill.lv + 1), 0);
  const details = {
    id,
    index,
    lv,
    fenjieGet: fragmentsOfRune(rune),
    zhanli: String(Math.round(power)),
    attrs: Object.entries(runeAttrs(rune)).map(([key, value]) => ({ key: attributes[key as keyof Attrs][0], value })),
    skills: skills.map(skill => runeSkillRecord(skill.id, skill.lv)),
  };
  return {
    id,
    icon: 1070 + rarity,
    name,
    rare: rarity,
    cnt: 1,
    mainType: ItemDefine.MAINTYPE_ITEM,
    subType: 1,
    desc1: '纹路随呼吸明灭，佩于武将身上方显其力。',
    fuwen: [details],
  };
}
