/*
 * Holds the divine weapons and reckons what they give at a level and a number of stars. Nothing is
 * remembered here: callers pass both in, and 0 stars means that the weapon sleeps. Levels bring
 * flat values and stars bring rates, with 100 standing for one percent. weaponAttrs joins the two
 * for display, while bornAttrs gives the bearer's own share and adds the talents awake by then.
 */
import { SEPARATOR } from '../../src/net/separators';
import { type Attrs, addAttrs, attrList } from '../attributes';
import { powerOf } from './heroes';

type Kind = 'sword' | 'sabre' | 'spear' | 'hammer' | 'snake' | 'bow' | 'fan' | 'axe' | 'halberd' | 'glaive' | 'staff';
/** In percent, for its bearer. */
type Talent = readonly [name: string, attr: keyof typeof talentTexts, percent: number];
/**
 * At least one talent, since weaponLook reads the first, and at most three, as talentStars has no
 * threshold for a fourth.
 */
type Row = readonly [name: string, kind: Kind, rare: number, glow: string, trait: keyof Attrs, ...talents: Talent[]];

const talentTexts = {
  ATK_RATE: '佩戴者攻击提升{1}%',
  HP_RATE: '佩戴者生命提升{1}%',
  DEF_RATE: '佩戴者防御提升{1}%',
  SPEED_RATE: '佩戴者速度提升{1}%',
};

/** Divine weapons: each there is once. The first talent is what battles tell of it. */
const rows: readonly Row[] = [
  ['霜天剑', 'sword', 5, '#7cc8ff', 'BAOJI', ['霜刃', 'ATK_RATE', 4], ['寒芒', 'SPEED_RATE', 3]],
  ['断江刀', 'sabre', 5, '#8ae0a0', 'POJIA', ['断流', 'ATK_RATE', 5], ['平波', 'DEF_RATE', 6]],
  ['惊雷枪', 'spear', 5, '#c99aff', 'POJIA', ['奔雷', 'ATK_RATE', 4], ['疾电', 'SPEED_RATE', 4]],
  ['镇岳锤', 'hammer', 5, '#ffb02e', 'GEDANG', ['撼岳', 'ATK_RATE', 3], ['厚土', 'HP_RATE', 6]],
  ['盘蛇矛', 'snake', 6, '#8ae0a0', 'POJIA', ['吐信', 'ATK_RATE', 6], ['缠绞', 'DEF_RATE', 8], ['蜕鳞', 'HP_RATE', 8]],
  ['逐日弓', 'bow', 6, '#ff8a6a', 'BAOJI', ['追日', 'ATK_RATE', 7], ['流火', 'SPEED_RATE', 5], ['不落', 'HP_RATE', 6]],
  ['听风扇', 'fan', 6, '#7cc8ff', 'GEDANG', ['乘风', 'SPEED_RATE', 6], ['借势', 'ATK_RATE', 6], ['止澜', 'DEF_RATE', 8]],
  ['开山斧', 'axe', 6, '#ffb02e', 'POJIA', ['劈岭', 'ATK_RATE', 8], ['裂石', 'DEF_RATE', 6], ['不移', 'HP_RATE', 8]],
  ['裂云戟', 'halberd', 7, '#ff8a6a', 'BAOJI', ['裂云', 'ATK_RATE', 10], ['破阵', 'SPEED_RATE', 6], ['无双', 'ATK_RATE', 8]],
  ['赤霞偃月', 'glaive', 7, '#ff8a6a', 'POJIA', ['赤霞', 'ATK_RATE', 9], ['偃月', 'HP_RATE', 10], ['义胆', 'DEF_RATE', 12]],
  ['照胆剑', 'sword', 7, '#ffb02e', 'BAOJI', ['照胆', 'ATK_RATE', 9], ['明心', 'HP_RATE', 10], ['同辉', 'SPEED_RATE', 7]],
  ['定海杖', 'staff', 7, '#7cc8ff', 'GEDANG', ['定海', 'HP_RATE', 12], ['安澜', 'DEF_RATE', 12], ['归潮', 'ATK_RATE', 9]],
];

/**
 * Numbers come from the place in the list, so new weapons belong at its end. A row put in between
 * would also change the figures, the talent pictures and the gear that starAttrs picks by id.
 */
export const weapons = rows.map(([name, kind, rare, glow, trait, ...talents], i) => {
  return { id: i + 1, order: i + 1, body: 5001 + i, head: 5001 + i, name, kind, rare, glow, trait, talents };
});
export type Weapon = (typeof weapons)[number];

/** What wakes one, by how rare it is. */
const wakers: Record<number, number> = { 5: 406, 6: 148, 7: 218 };
/**
 * What is needed and how many: one of 406 for rarity 5, two of 148 for 6, three of 218 for 7.
 * Another rarity needs its own entry in wakers.
 */
export const wakingCost = ({ rare }: Weapon) => [wakers[rare], rare - 4] as const;

/**
 * The last talent wakes at 6 stars, so those from 7 on raise only what starAttrs gives.
 */
export const MOST_WEAPON_STARS = 10;
/** Of the talents, in their order. */
const talentStars = [1, 3, 6];

/** What raises the gear of all heroes, by the place where they wear it. */
export const gearRates = {
  1: ['SHENBING_WEAPON_ATK_RATE', 'ATK_RATE'],
  2: ['SHENBING_CLOTH_HP_RATE', 'HP_RATE'],
  3: ['SHENBING_SHOES_HP_RATE', 'HP_RATE'],
  4: ['SHENBING_SHIPING_ATK_RATE', 'ATK_RATE'],
} as const;

/**
 * Grows evenly from nothing: rarity 5 at level 10 gives 5000 HP, 500 ATK and 200 DEF_SHOW.
 */
export const levelAttrs = ({ rare }: Weapon, lv: number): Attrs => ({
  HP: 100 * rare * lv,
  ATK: 10 * rare * lv,
  DEF_SHOW: 4 * rare * lv,
});

/** The first two are for the hero who bears the weapon, the others for all heroes. */
export const starAttrs = ({ id, rare }: Weapon, star: number): Attrs => ({
  SHENBING_OWN_ATK_RATE: 50 * (rare - 4) * star,
  SHENBING_OWN_HP_RATE: 50 * (rare - 4) * star,
  [gearRates[((id % 4) + 1) as 1][0]]: 30 * star,
  ...(rare === 7 && { SHENBING_ALL_WS_ATK_RATE: 200 * star }),
});

/**
 * Later keys replace earlier ones, so a trait must not be one of the names that levelAttrs or
 * starAttrs give. Talents are not counted in.
 */
export const weaponAttrs = (weapon: Weapon, lv: number, star: number): Attrs => ({
  ...levelAttrs(weapon, lv),
  [weapon.trait]: 2 * weapon.rare * lv,
  ...starAttrs(weapon, star),
});

/**
 * Compares places: 3 stars wake the first two, none wakes nothing.
 */
export const wakeTalents = ({ talents }: Weapon, star: number) => talents.filter((_, i) => star >= talentStars[i]);

/** What its bearer gains by it. */
export function bornAttrs(weapon: Weapon, lv: number, star: number): Attrs {
  const { HP, ATK, DEF_SHOW } = levelAttrs(weapon, lv);
  const { SHENBING_OWN_ATK_RATE, SHENBING_OWN_HP_RATE } = starAttrs(weapon, star);
  // DEF_SHOW is turned into DEF here. The trait's formula is the same as in weaponAttrs, and the
  // two have to change together.
  const attrs: Attrs = { HP, ATK, DEF: DEF_SHOW, [weapon.trait]: 2 * weapon.rare * lv };
  // Only the bearer's two rates are taken over, under their common names; what stars give to all
  // heroes stays out.
  addAttrs(attrs, { ATK_RATE: SHENBING_OWN_ATK_RATE, HP_RATE: SHENBING_OWN_HP_RATE });
  // Percent becomes hundredths here. One rate may come up repeatedly: 裂云戟 at 6 stars hands over
  // ATK_RATE as 900 from its stars, then 1000 and 800 from talents.
  for (const [, attr, percent] of wakeTalents(weapon, star)) addAttrs(attrs, { [attr]: percent * 100 });
  return attrs;
}

/** Talents have the pictures of heroes' skills. */
const FIRST_PICTURE = 101;

/**
 * Lists sleeping talents too, each with the stars it needs.
 */
export const talentRecords = ({ id, talents }: Weapon) =>
  talents.map(([name, attr, percent], i) => {
    // Stays within 101 to 120, the numbers in the table of skills, by starting over: weapon 6 gets
    // 119, 120 and 101. Weapons can share a number, so it does not identify a talent.
    const icon = FIRST_PICTURE + ((id * 3 + i) % 20);
    return {
      id: icon,
      icon: String(icon),
      name,
      desc: [talentTexts[attr], percent].join(SEPARATOR),
      needStar: talentStars[i],
      lv: 1,
    };
  });

/** As battles tell of it. */
export const weaponLook = ({ id, name, body, head, rare, talents }: Weapon) => ({
  id,
  name,
  body,
  head,
  rare,
  skill: talents[0][0],
});

/** One that sleeps has no stars. */
export function weaponRecord(weapon: Weapon, lv: number, star: number) {
  const { id, order, name, body, head, rare, talents } = weapon;
  const { HP = 0, ATK = 0, DEF_SHOW = 0 } = levelAttrs(weapon, lv);
  // The strength in zhandouli counts the level alone, not stars or talents. With two talents
  // skillStar is [1, 3].
  return {
    shenBingID: id,
    order,
    status: Number(star > 0),
    name,
    lv,
    star,
    body,
    head,
    rare,
    zhandouli: powerOf({ atk: ATK, def: DEF_SHOW, hp: HP, speed: 0 }),
    attrs: attrList(weaponAttrs(weapon, lv, star)),
    skill: talentRecords(weapon),
    skillStar: talentStars.slice(0, talents.length),
  };
}
