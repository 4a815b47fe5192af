/*
 * Turns a table of clothes into the records that others use, once on loading. Each skin takes its
 * id from its hero's number and holds the hero that heroOf finds for it. The shops sell fragments
 * under that same id, so a row added here also appears on the shelf of ZHEKOU_SHOP.
 */
import { attributes } from '../../src/core/ids/attributes';
import { heroOf } from './heroes';

const { ATK, HP, DEF, SPEED, BAOJI, GEDANG, JINGZHUN } = attributes;
/**
 * Only the key at the front is read; whatever else an attribute holds is dropped when skins is
 * built.
 */
type Attribute = readonly [key: number, ...unknown[]];
type Row = readonly [hero: number, name: string, colour: string, desc: string, attrs: readonly [Attribute, number][]];

/**
 * One row for each hero: the id is the hero's number plus 50000, 405010 giving 455010, so a second
 * row would repeat it.
 */
const rows: readonly Row[] = [
  [
    405010,
    '赤焰战铠',
    '#c8401c',
    '以熔岩淬火的重铠，行处如烈日临城。',
    [
      [ATK, 300],
      [HP, 2400],
    ],
  ],
  [
    105002,
    '寒江独钓',
    '#4a7fb0',
    '一蓑烟雨，满弓霜雪。',
    [
      [ATK, 260],
      [SPEED, 12],
    ],
  ],
  [
    105034,
    '秋原猎装',
    '#b8741c',
    '草枯鹰眼疾，正是开弓时。',
    [
      [ATK, 240],
      [BAOJI, 60],
    ],
  ],
  [
    204018,
    '惊鸿舞衣',
    '#c9577e',
    '枪花与水袖，一样叫人移不开眼。',
    [
      [ATK, 220],
      [HP, 1800],
    ],
  ],
  [
    205033,
    '流云道袍',
    '#8fb4c9',
    '枪出无痕，人去无踪。',
    [
      [ATK, 280],
      [GEDANG, 60],
    ],
  ],
  [
    305001,
    '雷霆金甲',
    '#c9981c',
    '马蹄所至，先闻雷声。',
    [
      [ATK, 320],
      [SPEED, 10],
    ],
  ],
  [
    305011,
    '大漠孤烟',
    '#a8733c',
    '风沙磨亮了甲片，也磨亮了眼睛。',
    [
      [ATK, 240],
      [HP, 2000],
    ],
  ],
  [
    405002,
    '玄武重装',
    '#2f5a5c',
    '城在人在，甲厚三寸。',
    [
      [HP, 3600],
      [DEF, 120],
    ],
  ],
  [
    504007,
    '幽谷花冠',
    '#6aa83c',
    '百花开处，毒香袭人。',
    [
      [ATK, 220],
      [JINGZHUN, 60],
    ],
  ],
  [
    605011,
    '星河霓裳',
    '#5a4a9c',
    '裁一段夜空，披在肩头。',
    [
      [HP, 2200],
      [SPEED, 14],
    ],
  ],
];

/** Other clothes for heroes. Their number is also that of the figure that wears them, and of the fragments they are sewn from. */
export const skins = rows.map(([hero, name, colour, desc, attrs]) => ({
  id: hero + 50_000,
  hero: heroOf(hero),
  name,
  colour,
  desc,
  attrs: attrs.map(([[key], value]) => ({ key, value })),
}));

/** Fragments that make a skin. */
export const CLOTHS = 20;
