export interface PlaneLevel {
  id: number;
  mapName: string;
  level: string;
  showBody: number;
  /** Lane and distance of each object. */
  site: string[];
  /** What it is: "1,type,value" for a power-up, "2,body,hit points" for an enemy, "3" for the finish. */
  siteModel: string[];
}

/** From one row of objects to the next. */
const GAP = 2.5;

/**
 * The rows of each level, with what stands on the left and on the right: an enemy by his hit points; range, attack, fire or
 * speed that grows (r, a, f, s) or shrinks (R, A, F, S); or nothing (.). The general who is shown leads the last row.
 */
const maps: readonly [name: string, levels: readonly [general: number, rows: string][]][] = [
  [
    '桃林',
    [
      [305007, '8 f, a 18, s 26, 7 41, 42 ., a 26, 56 s, 15 80'],
      [305008, '6 f, a 16, 36 ., 6 35, r 28, s 37, 47 r, 41 11'],
      [305011, '7 s, . 9, 2 7, F a, 20 s, f 23, 42 ., 11 41'],
      [305012, '9 f, 3 19, 13 ., f 14, R s, . 29, 34 7, 23 s, 8 30'],
    ],
  ],
  [
    '虎牢关',
    [
      [105002, 'f 9, 3 13, f a, 5 21, f 18, f s, 31 a, F a, 29 131'],
      [105032, 'f 8, f 15, 5 24, 16 f, 30 8, a s, 41 ., f 29, 12 37'],
      [105034, '8 s, f S, 4 19, r s, 16 f, 27 r, s 41, s 40, 12 44, 47 13'],
      [105035, '5 r, S r, s f, 11 3, 8 r, 10 r, 3 12, f 15, 20 ., 33 7'],
    ],
  ],
  [
    '官渡',
    [
      [204015, '7 r, a 8, 4 19, 15 a, s 24, r F, a 30, 39 s, 47 r, 17 58'],
      [204018, 'r 9, 9 r, s f, 12 3, 13 ., r 13, f 10, 29 6, a S, a 42, 77 23'],
      [205010, 'a 7, a 12, f R, 36 f, r 80, 81 a, R s, 31 155, 96 a, 44 149, 173 46'],
      [205011, 'f 8, f a, F s, F a, a 40, 76 18, 73 r, r f, f a, r 137, 131 39'],
    ],
  ],
  [
    '赤壁',
    [
      [405010, '9 r, 8 2, R r, 9 ., 11 s, 12 3, a 8, 20 f, f 37, 65 s, a 59, 38 106'],
      [405011, 'r 6, A a, s f, 23 5, s r, 22 s, 7 24, r 21, 35 8, 24 a, 41 12, 14 54'],
      [405035, 's 9, r F, a 8, 17 6, s 19, 6 29, a 27, 10 34, f F, . 73, A a, 31 106'],
      [405002, 's 8, . 8, 10 3, r A, 12 ., s 9, . 15, s 14, r R, 19 ., r 12, 19 5, 17 6'],
    ],
  ],
  [
    '长坂坡',
    [
      [505011, '8 s, 8 3, 10 ., 3 9, 11 f, f 18, 30 9, 22 a, r a, s f, 79 18, a 55, 36 139'],
      [505012, 's 7, 9 a, 21 ., r 18, 6 23, f F, . 36, s F, R a, 86 f, 92 35, 85 ., 110 37'],
      [504007, '9 a, s r, 5 17, . 14, a f, s a, 34 f, 71 19, 54 s, s A, . 104, a f, 83 f, 117 49'],
      [503009, 'a 6, 13 ., 4 15, 12 r, 17 ., 5 17, s F, 6 25, a s, 8 19, 29 ., 28 8, s S, 34 10'],
    ],
  ],
  [
    '祁山',
    [
      [604007, '5 f, . 18, s a, A s, r a, 18 r, 21 s, r 34, 12 31, 28 a, a r, s 68, 94 ., 91 29'],
      [605004, '6 f, 4 18, 19 ., 18 r, 20 5, 14 a, 37 10, f 25, 16 50, f a, 89 20, f 73, 75 26, s 67, 113 38'],
      [605010, '6 f, 17 a, 33 11, a 33, r 35, 55 17, s 58, a f, f 60, . 129, 116 35, s r, 46 120, 159 s, 60 131'],
      [605011, 'a 6, f s, 21 5, S s, 17 7, 22 s, 18 s, 33 9, 32 f, 57 20, 53 ., 73 20, 45 a, 80 ., 32 93'],
    ],
  ],
];

const names = ['前锋', '左翼', '中军', '大营'];
const powerUps = ['r', 'a', 'f', 's'];
const enemies = [900001, 90005, 900002, 90003, 900003, 90006, 900004, 90007, 900005, 90008];

function modelOf(sign: string, row: number, general: number, isLast: boolean): string {
  const type = powerUps.indexOf(sign.toLowerCase()) + 1;
  if (type > 0) return `1,${type},${sign === powerUps[type - 1] ? 1 : -1}`;
  return `2,${isLast ? general : enemies[(row + Number(sign)) % enemies.length]},${sign}`;
}

function lay(general: number, text: string): Pick<PlaneLevel, 'site' | 'siteModel'> {
  const rows = text.split(', ');
  const site: string[] = [];
  const siteModel: string[] = [];
  for (const [row, signs] of rows.entries())
    for (const [lane, sign] of signs.split(' ').entries()) {
      if (sign === '.') continue;
      site.push(`${lane + 1},${GAP * (row + 1)}`);
      siteModel.push(modelOf(sign, row, general, row === rows.length - 1));
    }
  site.push(`1,${GAP * (rows.length + 1)}`);
  siteModel.push('3');
  return { site, siteModel };
}

/** The levels, and what the hero's shots are like by his four stats. */
export class PlaneConfig {
  static readonly CONFIG_LIST: readonly PlaneLevel[] = maps.flatMap(([mapName, levels], map) =>
    levels.map(([showBody, rows], i) => {
      return { id: map * names.length + i + 1, mapName, level: names[i], showBody, ...lay(showBody, rows) };
    }),
  );

  /** Bullets in a volley. */
  static readonly BULLET_NUM_LIST = [1, 2, 3, 4, 5];
  /** Px in a step. */
  static readonly BULLET_SPEED_LIST = [12, 14, 16, 18, 20];
  /** Steps from volley to volley. */
  static readonly HERO_BULLET_SPEED = [26, 22, 19, 16, 14];
  /** Px until a bullet ends. */
  static readonly BULLET_DISTANCE_LIST = [420, 480, 540, 600, 660];
  static readonly BULLET_ATTACK_LIST = [1, 2, 3, 4, 5];

  /** A stat may have left its list on either side. */
  static getAttribute(list: readonly number[], level: number): number {
    return list[Math.min(Math.max(level, 1), list.length) - 1];
  }
}
