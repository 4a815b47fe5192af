/** A level: level n is row n − 1. */
export interface Level {
  /** The gate falls when so many soldiers have come through. */
  hp: number;
  /** The waves: a kind of soldier, and how many. */
  dogface: readonly (readonly [type: number, count: number])[];
  /** How often a recruit is of each quality. */
  probability: readonly number[];
}

/** The waves as in '1×4 2×5': four of the first kind, then five of the second. */
function level(hp: number, waves: string, ...chances: number[]): Level {
  const dogface = waves.split(' ').map(wave => wave.split('×').map(Number) as [number, number]);
  return { hp, dogface, probability: [0, 1, 2, 3, 4].map(quality => chances[quality] ?? 0) };
}

export const LevelConfig: readonly Level[] = [
  level(10, '1×5 1×8 2×6', 80, 20),
  level(10, '1×6 2×6 2×8 3×6', 70, 25, 5),
  level(10, '1×6 2×8 3×6 3×8 4×6', 60, 28, 12),
  level(10, '1×6 2×6 3×8 5×6 7×6', 55, 28, 14, 3),
  level(10, '1×8 2×8 3×6 4×6 5×6 7×8', 50, 28, 16, 6),
  level(10, '1×8 2×8 3×5 5×5 6×6 8×8', 45, 28, 18, 8, 1),
  level(10, '1×8 2×8 4×5 6×5 7×6 9×8', 40, 28, 20, 10, 2),
  level(10, '1×8 3×6 5×5 8×5 9×6 11×8', 36, 28, 22, 11, 3),
  level(10, '1×8 2×8 4×6 6×5 8×6 10×8 11×8', 32, 28, 24, 12, 4),
  level(10, '1×8 3×6 5×5 7×5 9×6 10×8 11×10', 28, 28, 25, 14, 5),
  level(10, '1×8 2×8 4×5 6×5 8×6 10×8 11×12', 25, 27, 26, 16, 6),
  level(10, '1×8 3×6 6×5 8×5 10×6 11×8 11×14', 22, 26, 27, 18, 7),
];

/** The map of each level. */
export const LevelPrefabUrl: readonly string[] = LevelConfig.map((_, i) => `MiniGame/Prefabs/level_${(i % 4) + 1}`);

export interface Dogface {
  id: number;
  name: string;
  spineName: string;
  hpMax: number;
  /** In px a second. */
  moveSpeed: number;
  /** What he is worth, in coins. */
  price: number;
}

const dogface = (id: number, spineName: string, hpMax: number, moveSpeed: number, price: number): Dogface => ({
  id,
  name: `小兵${id}`,
  spineName,
  hpMax,
  moveSpeed,
  price,
});

export const DogfaceConfig: readonly Dogface[] = [
  dogface(1, 'xiaobin_1', 70, 80, 3),
  dogface(2, 'xiaobin_1', 150, 80, 2),
  dogface(3, 'xiaobin_2', 250, 100, 2),
  dogface(4, 'xiaobin_2', 350, 110, 2),
  dogface(5, 'xiaobin_3', 450, 110, 4),
  dogface(6, 'xiaobin_3', 550, 110, 6),
  dogface(7, 'xiaobin_4', 650, 110, 8),
  dogface(8, 'xiaobin_4', 750, 110, 8),
  dogface(9, 'xiaobin_5', 850, 110, 8),
  dogface(10, 'xiaobin_5', 950, 110, 8),
  dogface(11, 'xiaobin_5', 1050, 110, 8),
];

export interface HeroRow {
  id: number;
  name: string;
  /** The number of his figure. */
  spineName: number;
  /** What a blow takes, and the seconds from one to the next, by his level. */
  attackValue: readonly number[];
  attackSpeed: readonly number[];
  quality: number;
}

const hero = (id: number, name: string, spineName: number, quality: number, attackValue: number[]): HeroRow => ({
  id,
  name,
  spineName,
  attackValue,
  attackSpeed: [1, 1, 1, 1, 1],
  quality,
});

export const HeroConfig: readonly HeroRow[] = [
  hero(1, '花照影', 104016, 0, [30, 70, 80, 90, 100]),
  hero(2, '秦横槊', 204015, 0, [30, 70, 80, 90, 100]),
  hero(3, '独孤城', 405002, 0, [30, 70, 80, 90, 100]),
  hero(4, '楚惊澜', 204018, 1, [40, 80, 90, 100, 110]),
  hero(5, '黎青鸾', 105032, 1, [40, 80, 90, 100, 110]),
  hero(6, '燕孤鸿', 105002, 2, [50, 90, 100, 110, 120]),
  hero(7, '马啸川', 305011, 2, [50, 90, 100, 110, 120]),
  hero(8, '谢流霜', 205010, 3, [60, 100, 110, 120, 130]),
  hero(9, '霍惊霆', 305001, 3, [60, 100, 110, 120, 130]),
  hero(10, '萧夜阑', 305008, 4, [60, 110, 120, 130, 140]),
];

/** Of a hero's name, by his quality. */
export const qualityColours = ['#ffffff', '#71f608', '#0897f6', '#c608f6', '#f6ec08'] as const;
