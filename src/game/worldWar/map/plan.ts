// Where everything lies on the map of the world war. Shared by its pictures and the game server. A new town gets a row at the
// end, roads to others, and a look in towns/art.ts.

/** The map and its tiles, in px. The thumbnail is the whole map at a tenth. */
export const mapSize = { width: 2880, height: 3240 };
export const TILE = 360;

/**
 * What happens in a town. A village may be swept in a week after that in which it was taken, a city is fought for each week.
 * Monsters come to one lair at a time.
 */
export type TownKind = 'village' | 'city' | 'chief' | 'quiz' | 'treasury' | 'market' | 'lair' | 'lord';

export interface Town {
  id: number;
  name: string;
  x: number;
  y: number;
  kind: TownKind;
  /** From 1 to 10: how strong its defenders are. */
  grade: number;
}

const rows: readonly (readonly [name: string, x: number, y: number, kind: TownKind, grade: number])[] = [
  ['桃溪渡', 1450, 2860, 'village', 1],
  ['稻香村', 1920, 2850, 'village', 1],
  ['翠竹寨', 990, 2870, 'village', 2],
  ['莲塘镇', 1230, 2500, 'city', 2],
  ['听雨阁', 1700, 2500, 'quiz', 1],
  ['栖霞港', 2380, 2830, 'village', 3],
  ['枫林寨', 500, 2850, 'village', 3],
  ['红叶寺', 770, 2500, 'treasury', 1],
  ['铁索关', 290, 2480, 'city', 4],
  ['麦浪集', 1000, 2110, 'market', 1],
  ['中州城', 1500, 2070, 'city', 4],
  ['望海楼', 1940, 2110, 'quiz', 1],
  ['蓬莱岛', 2600, 2330, 'treasury', 1],
  ['沉船湾', 2250, 2430, 'lair', 3],
  ['流沙驿', 430, 2100, 'village', 4],
  ['月牙集', 690, 1770, 'market', 1],
  ['荒冢', 240, 1720, 'lair', 5],
  ['鹿鸣原', 1150, 1690, 'village', 5],
  ['演武城', 1680, 1690, 'city', 5],
  ['镇海堡', 2520, 1860, 'chief', 6],
  ['黄沙堡', 330, 1310, 'city', 6],
  ['千佛窟', 810, 1390, 'treasury', 1],
  ['冰河关', 1260, 1280, 'city', 6],
  ['狼烟台', 1790, 1280, 'village', 6],
  ['龙门港', 2320, 1420, 'village', 7],
  ['寒霜城', 430, 890, 'city', 7],
  ['雪狼堡', 930, 920, 'village', 7],
  ['玄冰塔', 1090, 480, 'chief', 8],
  ['天池', 560, 470, 'quiz', 1],
  ['鬼哭岭', 1500, 690, 'lair', 8],
  ['焦骨原', 1890, 860, 'village', 8],
  ['熔铁营', 2440, 980, 'city', 9],
  ['天魔城', 2260, 470, 'lord', 10],
];

/** Their ids count from 1: the client sends some of them in one signed byte. */
export const towns: readonly Town[] = rows.map(([name, x, y, kind, grade], i) => ({ id: i + 1, name, x, y, kind, grade }));

export const townOf = (id: number): Town | undefined => towns[id - 1];

/** Which towns a road joins, or a way over the sea. Whoever has taken one of them reaches the other. */
export const roads: readonly (readonly [from: number, to: number])[] = [
  [1, 2],
  [1, 3],
  [1, 4],
  [2, 5],
  [2, 6],
  [3, 7],
  [4, 5],
  [4, 8],
  [4, 10],
  [4, 11],
  [6, 13],
  [7, 9],
  [8, 9],
  [9, 15],
  [10, 11],
  [10, 18],
  [11, 12],
  [11, 18],
  [11, 19],
  [12, 20],
  [15, 16],
  [15, 21],
  [16, 18],
  [18, 22],
  [18, 23],
  [19, 24],
  [20, 25],
  [21, 22],
  [21, 26],
  [23, 27],
  [24, 25],
  [24, 31],
  [25, 32],
  [26, 27],
  [26, 29],
  [27, 28],
  [28, 29],
  [31, 32],
  [31, 33],
  [32, 33],
];

export const neighbours = (id: number): number[] => roads.flatMap(([from, to]) => (from === id ? [to] : to === id ? [from] : []));

/** The first town lies open from the beginning. */
export const FIRST = 1;

/** The number of a town's picture. The client gives some of them effects of their own. */
export const LAIR_PICTURE = 9;
export const LORD_PICTURE = 10;
export const pictureOf = ({ id, kind }: Town): number =>
  kind === 'lair' ? LAIR_PICTURE : kind === 'lord' ? LORD_PICTURE : 100 + id;
