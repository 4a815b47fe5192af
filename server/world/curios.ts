/*
 * Builds the list of curios from two short tables, one for curios that help all heroes and one for
 * those bound to a single hero. Both are brought to the same Curio form, joined with the common
 * ones first, and only then numbered by position. The lookup by id and the item records in
 * items.ts rest on that list, so the order of the rows decides the ids.
 */
import type { Attrs } from '../attributes';
import { heroOf } from './heroes';

/**
 * The amount counts for one star: 30 attack a star makes 300 at all ten.
 */
type Bonus = readonly [attr: keyof Attrs, perStar: number];

/** Half of the stars are won, the others awakened. */
export const CURIO_STARS = 10;

/** What a curio for all heroes gives them, and what it improves in the city. `icon` names its drawing. */
type Common = readonly [
  name: string,
  icon: string,
  rare: number,
  first: Bonus,
  second: Bonus,
  city: readonly [attribute: number, perStar: number],
];

/**
 * The last pair names a row of cityAttributes, whose kind sets the unit: [16, 2] adds 2 food a
 * second for each star, while [13, 100] is a rate in hundredths of a percent, thus 1%.
 */
const commons: readonly Common[] = [
  ['竹笛', 'flute', 3, ['ATK', 30], ['SPEED', 1], [16, 2]],
  ['铜铃', 'ringing-bell', 3, ['HP', 300], ['DEF', 8], [17, 2]],
  ['骰子', 'dice-six-faces-four', 3, ['DEF', 12], ['ATK', 15], [18, 2]],
  ['木梳', 'comb', 3, ['HP', 320], ['SPEED', 1], [21, 1]],
  ['螺号', 'spiral-shell', 3, ['ATK', 32], ['HP', 120], [19, 2]],
  ['香炉', 'incense', 4, ['HP', 520], ['DEF', 16], [13, 100]],
  ['算盘', 'abacus', 4, ['DEF', 22], ['HP', 240], [23, 30]],
  ['铜镜', 'mirror-mirror', 4, ['ATK', 52], ['SPEED', 2], [15, 100]],
  ['紫砂壶', 'teapot', 4, ['HP', 560], ['ATK', 24], [9, 100]],
  ['战鼓', 'drum', 4, ['ATK', 56], ['DEF', 14], [24, 30]],
  ['青花瓶', 'porcelain-vase', 5, ['HP', 900], ['DEF', 28], [22, 30]],
  ['司南', 'compass', 5, ['ATK', 90], ['SPEED', 3], [30, 100]],
  ['念珠', 'prayer-beads', 5, ['DEF', 38], ['HP', 420], [13, 200]],
  ['日晷', 'sundial', 5, ['SPEED', 4], ['ATK', 42], [25, 50]],
  ['夜明珠', 'crystal-ball', 6, ['HP', 1500], ['HP_RATE', 40], [22, 60]],
  ['浑天仪', 'astrolabe', 6, ['ATK', 150], ['ATK_RATE', 40], [25, 100]],
  ['九鼎', 'cauldron', 6, ['DEF', 62], ['DEF_RATE', 60], [23, 60]],
  ['长明灯', 'magic-lamp', 6, ['SPEED', 6], ['SPEED_RATE', 30], [15, 200]],
];

/** Those that belong to one hero. */
const exclusives: readonly (readonly [hero: number, name: string, icon: string])[] = [
  [405010, '无衣铁面', 'iron-mask'],
  [305011, '逐日马蹄', 'horseshoe'],
  [204018, '惊澜金冠', 'queen-crown'],
  [205012, '破阵铜锣', 'gong'],
  [305001, '惊霆鸣镝', 'feather'],
  [405011, '闻人残卷', 'tied-scroll'],
  [105002, '孤鸿箜篌', 'harp'],
  [105034, '惊弦扳指', 'ring'],
  [505011, '九幽魂灯', 'lantern-flame'],
  [505012, '赤眉鬼面', 'carnival-mask'],
  [605011, '摘星璇玑', 'polar-star'],
  [605010, '紫霄拂尘', 'broom'],
];

export interface Curio {
  id: number;
  name: string;
  icon: string;
  /** From 3 to 6. */
  rare: number;
  /** The only hero whom it helps; 0 if it helps all. */
  hero: number;
  bonuses: readonly Bonus[];
  /**
   * Null for a curio that belongs to one hero.
   */
  city: readonly [attribute: number, perStar: number] | null;
}

/**
 * Keepsakes in items.ts count up from 8001 and share one map with curios, so they must stay below
 * this number.
 */
const FIRST = 8100;

/**
 * The 18 common ones take 8100 to 8117 and the exclusive ones follow from 8118; another common row
 * would shift the id of each exclusive one.
 */
export const curios: readonly Curio[] = [
  ...commons.map(([name, icon, rare, first, second, city]) => ({ name, icon, rare, hero: 0, bonuses: [first, second], city })),
  ...exclusives.map(([hero, name, icon]) => {
    // Hero 405010 is of grade 5, so his rating is 4 and the curio's rarity 6. An unknown hero
    // makes heroOf throw while the module loads.
    const rare = heroOf(hero).rating + 2;
    // Without `as const` the pairs would widen to plain arrays and no longer fit Bonus.
    return { name, icon, rare, hero, bonuses: [['ATK', 120] as const, ['HP', 1200] as const], city: null };
  }),
].map((curio, i) => ({ id: FIRST + i, ...curio }));

export const curioOf = new Map(curios.map(curio => [curio.id, curio]));

/** What the exclusive ones teach their hero, and from which star on. */
export const curioSkills: readonly (readonly [star: number, text: string, attr: keyof Attrs, value: number])[] = [
  [1, '攻击提升{1}%', 'ATK_RATE', 400],
  [4, '生命提升{1}%', 'HP_RATE', 600],
  [7, '速度提升{1}%', 'SPEED_RATE', 500],
  [10, '防御提升{1}%', 'DEF_RATE', 1000],
];
