// What the build writes the game's files from: the game itself reads those.

/** Generals by stars, and how many of a hundred draws bring one of them. */
export const heroes = [
  { star: 1, weight: 40, ids: [102021, 202021, 302022, 402021, 502022, 602021] },
  { star: 2, weight: 27, ids: [103023, 203023, 303023, 403023, 503009, 603023] },
  { star: 3, weight: 18, ids: [104025, 204015, 304024, 404025, 504025, 604007] },
  { star: 4, weight: 10, ids: [105032, 205012, 305012, 405011, 505026, 605011] },
  { star: 5, weight: 5, ids: [105002, 205033, 305001, 405002, 505012, 605004] },
];

/**
 * In the order in which they are played: a mission opens only when the one before it has been
 * passed. A save holds one entry for each of the five.
 */
export const missions = ['荒村寻粮', '江上护船', '大漠追马', '雪岭采药', '古寺夺宝'];

/**
 * Messages by key. A mark such as #{0} is replaced by a value, so chapter with 2 becomes 第2回. The
 * tests look for some of these messages word for word.
 */
export const texts: Record<string, string> = {
  gold: '元宝',
  coin: '铜钱',
  not_enough_gold: '元宝不足',
  not_enough_coin: '铜钱不足',
  in_mission: '正在远征',
  mission_complete: '凯旋，请领取',
  mission_time: '整装待发',
  mission_tips: '先完成上一回',
  one: '一级封地',
  two: '二级封地',
  three: '三级封地',
  four: '四级封地',
  five: '五级封地',
  unlock_tips: '花费#{0}铜钱解锁#{1}？',
  unlock_success: '新封地归你了',
  fight_tips: '一击推一格，花费越少星越多',
  chapter: '第#{0}回',
  move_role: '走到妖怪跟前，面朝它',
  attack_monster: '用这件兵器',
  all_cost: '总花费',
  cost_under: '花费不超过',
};

/**
 * One level of the fight. The floor has seven rows of seven marks, to match the seven columns of
 * the board, and the three limits are ingots spent on blows.
 */
interface Chapter {
  /** `@` is the hero, `#` a block, and a number a monster that takes so many blows. */
  floor: string;
  /** Read in a second. */
  guide?: string;
  /**
   * The most that may be spent and still win. Above it the chapter is lost and no ingots are
   * taken.
   */
  star1: number;
  /**
   * Must lie below star1 and above star3, since a cheaper win earns more stars.
   */
  star2: number;
  /**
   * The limit itself still counts: in chapter 2 a single blow for 70 earns three stars.
   */
  star3: number;
}

/**
 * The position is the chapter's number less one, and saves refer to that number, so new chapters
 * belong at the end. The floors carry line breaks and indentation that are not part of the board.
 */
export const chapters: Chapter[] = [
  {
    floor: `
      #.....#
      .......
      ...1...
      .......
      .......
      #..@..#
      ##...##`,
    guide: '短剑：身前一格',
    star1: 150,
    star2: 100,
    star3: 50,
  },
  {
    floor: `
      ##...##
      #.....#
      ...1...
      ...1...
      .......
      #..@..#
      ##...##`,
    guide: '长枪：身前两格',
    star1: 170,
    star2: 120,
    star3: 70,
  },
  {
    floor: `
      .......
      .......
      ..111..
      .......
      .#...#.
      ...@...
      #.....#`,
    guide: '大斧：横扫三格',
    star1: 200,
    star2: 130,
    star3: 80,
  },
  {
    floor: `
      .......
      ..###..
      ..#1#..
      ..###..
      .......
      ...@...
      #.....#`,
    guide: '弓：隔一格射',
    star1: 160,
    star2: 70,
    star3: 60,
  },
  {
    floor: `
      .......
      .......
      ...#...
      ##...##
      ..121..
      .......
      ...@...`,
    guide: '一击多中更省钱',
    star1: 250,
    star2: 180,
    star3: 130,
  },
  {
    floor: `
      .......
      .......
      ...3...
      ..1.1..
      .##.##.
      .......
      ...@...`,
    star1: 300,
    star2: 230,
    star3: 180,
  },
  {
    floor: `
      .......
      .#...#.
      ...#...
      .#.1.#.
      ..131..
      .......
      ...@...`,
    star1: 330,
    star2: 260,
    star3: 200,
  },
  {
    floor: `
      ..#.#..
      ...1...
      .......
      ..222..
      .......
      #.....#
      ...@...`,
    star1: 380,
    star2: 290,
    star3: 220,
  },
  {
    floor: `
      ..#.#..
      .#...#.
      .......
      .1...1.
      ..2.2..
      #.....#
      ...@...`,
    star1: 350,
    star2: 280,
    star3: 230,
  },
  {
    floor: `
      .2...2.
      ...3...
      .......
      .......
      .#...#.
      ..###..
      ...@...`,
    star1: 400,
    star2: 330,
    star3: 270,
  },
  {
    floor: `
      .......
      .......
      #.....#
      1.3.3.1
      ..#.#..
      .......
      ...@...`,
    star1: 450,
    star2: 360,
    star3: 290,
  },
  {
    floor: `
      .......
      ..###..
      .......
      ..3.3..
      ...3...
      .#.#.#.
      ...@...`,
    star1: 500,
    star2: 400,
    star3: 320,
  },
];
