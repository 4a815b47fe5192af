/*
 * Lays out the tables of the advisors and spreads the twelve seats into one flat list of 48
 * people, four to a seat. Order carries meaning: the index of a seat becomes `place`, the index
 * within `people` becomes `quality`, and both together make the picture number, so a row put in
 * the middle renumbers those after it. Bonds refer to people by name alone, so a name changed in
 * `seats` has to change in `bonds` too.
 */
import { attributes as hero } from '../../src/core/ids/attributes';

/**
 * Each row of `seats` fills in exactly one of `city` and `heroes`, and the bonus of its four
 * people follows from that.
 */
interface Seat {
  post: string;
  /** The learning that opens the seat. */
  learning: number;
  /** What an advisor in it improves: the city by one of its attributes, or the heroes. */
  city?: number;
  /**
   * Just the key at the front is used; the rest of the attribute's row is ignored.
   */
  heroes?: readonly [key: number, ...unknown[]];
  /** Who may sit there, from the plain to the best. */
  people: readonly [string, string, string, string];
}

/**
 * Sorted by `learning`, from 1 up to 15.
 */
export const seats: readonly Seat[] = [
  { post: '主簿', learning: 1, city: 22, people: ['陆文简', '裴守正', '顾临川', '温如晦'] },
  { post: '功曹', learning: 1, heroes: hero.ATK_RATE, people: ['石敢', '韩破虏', '燕长风', '霍云旗'] },
  { post: '仓曹', learning: 1, city: 1, people: ['田五谷', '米有余', '廪仲和', '丰年公'] },
  { post: '兵曹', learning: 2, heroes: hero.HP_RATE, people: ['牛大壮', '铁如兰', '岳镇山', '盘石翁'] },
  { post: '户曹', learning: 3, city: 15, people: ['丁口清', '籍无双', '安宅仁', '怀远君'] },
  { post: '决曹', learning: 4, heroes: hero.GEDANG, people: ['明察', '包不平', '律子衡', '獬豸先生'] },
  { post: '工曹', learning: 5, city: 23, people: ['鲁小班', '梁榫', '墨玄机', '天工叟'] },
  { post: '贼曹', learning: 6, heroes: hero.BAOJI, people: ['快手阿七', '追影', '断案娘子', '铁面阎三'] },
  { post: '金曹', learning: 8, city: 4, people: ['钱串子', '铜老六', '冶子阳', '欧冶传人'] },
  { post: '塞曹', learning: 10, heroes: hero.POJIA, people: ['烽火郎', '边月娘', '雁门客', '大漠孤鹰'] },
  { post: '学官', learning: 12, city: 13, people: ['孟童生', '许三余', '谢蕴章', '青藜老人'] },
  { post: '谒者', learning: 15, heroes: hero.SPEED_RATE, people: ['腿子张', '传令小乙', '飞鸿', '千里神行'] },
];

/** From the plain to the best: what they are called, their colour on dark ground, and how much they improve. */
const qualities = [
  { title: '良吏', colour: '#8fdc78', city: 300, heroes: 100 },
  { title: '能吏', colour: '#7cbcf5', city: 700, heroes: 250 },
  { title: '贤才', colour: '#d49bf2', city: 1500, heroes: 500 },
  { title: '国士', colour: '#ffb84f', city: 3000, heroes: 1000 },
];

/**
 * The third person of the second seat gets quality 3, place 2 and body 400022. The last digit runs
 * from 0 to 3, so no two people share a number.
 */
export const advisors = seats.flatMap(({ people, city, heroes }, i) =>
  people.map((name, j) => {
    // The amounts stay together in `value`, because `city` and `heroes` already name the
    // attributes of the seat. A seat for city attribute 22 gives its best person [22, 3000] and no
    // hero bonus.
    const { title, colour, ...value } = qualities[j];
    return {
      name,
      title,
      colour,
      quality: j + 1,
      place: i + 1,
      /** One number for the head and the figure. */
      body: String(400000 + (i + 1) * 10 + j),
      cityBonus: city ? [city, value.city] : null,
      heroBonus: heroes ? [heroes[0], value.heroes] : null,
    };
  }),
);

/** The degrees of learning that advisors have, each in three steps told by stars. */
const degrees = [
  ['蒙童', '#d8d2c4'],
  ['童生', '#8fdc78'],
  ['秀才', '#7cbcf5'],
  ['举人', '#d49bf2'],
  ['贡士', '#ffb84f'],
  ['进士', '#ff7a6b'],
  ['翰林', '#ffe27a'],
];
/**
 * Seven degrees with three steps each make 21 rows, from the lowest up; the three steps of a
 * degree share its picture. Index 4 is the second degree with 3 stars and picture 2.
 */
export const classes = degrees.flatMap(([name, colour], i) => [1, 3, 5].map(stars => ({ name, colour, stars, picture: i + 1 })));

/**
 * The members of a bond all have the quality that equals its tier: tier 1 joins the plainest of
 * their seats, tier 4 the best.
 */
interface Bond {
  name: string;
  /** The bonds of a tier are listed together. */
  tier: number;
  text: string;
  /**
   * Spelled exactly as in `people`; nothing checks that a name exists there.
   */
  members: readonly string[];
  /**
   * Pairs of the same form as `cityBonus` and `heroBonus`.
   */
  bonuses: readonly (readonly [attribute: number, value: number])[];
}

/**
 * Nobody belongs to two bonds, and eight of the 48 advisors belong to none.
 */
export const bonds: readonly Bond[] = [
  { name: '丰衣足食', tier: 1, text: '仓中有粟，机上有布。', members: ['田五谷', '丁口清'], bonuses: [[1, 500]] },
  { name: '令行禁止', tier: 1, text: '一人传令，一人执法。', members: ['明察', '腿子张'], bonuses: [[28, 200]] },
  { name: '能工巧匠', tier: 1, text: '木有榫，铁有锋。', members: ['鲁小班', '钱串子'], bonuses: [[23, 200]] },
  { name: '市井三杰', tier: 1, text: '同饮一井水，同吃一锅饭。', members: ['石敢', '牛大壮', '快手阿七'], bonuses: [[29, 300]] },
  {
    name: '鱼米之乡',
    tier: 2,
    text: '米满仓，人满堂。',
    members: ['米有余', '籍无双'],
    bonuses: [
      [1, 1000],
      [15, 500],
    ],
  },
  { name: '铁骨柔肠', tier: 2, text: '边关明月，照见铁衣。', members: ['铁如兰', '边月娘'], bonuses: [[154, 200]] },
  {
    name: '铁面双璧',
    tier: 2,
    text: '一个断案，一个拿人。',
    members: ['包不平', '追影'],
    bonuses: [
      [28, 400],
      [24, 300],
    ],
  },
  { name: '三更灯火', tier: 2, text: '同窗十载，共一盏青灯。', members: ['裴守正', '许三余', '梁榫'], bonuses: [[13, 1500]] },
  {
    name: '经世济民',
    tier: 3,
    text: '治大国，若烹小鲜。',
    members: ['顾临川', '廪仲和', '安宅仁'],
    bonuses: [
      [22, 500],
      [27, 800],
    ],
  },
  {
    name: '墨冶之争',
    tier: 3,
    text: '一矛一盾，争了半生。',
    members: ['墨玄机', '冶子阳'],
    bonuses: [
      [4, 2000],
      [11, 2000],
    ],
  },
  {
    name: '塞外风云',
    tier: 3,
    text: '大漠孤烟，长河落日。',
    members: ['燕长风', '雁门客', '飞鸿'],
    bonuses: [
      [153, 400],
      [155, 200],
    ],
  },
  { name: '山高水长', tier: 3, text: '山不言高，水不言深。', members: ['岳镇山', '谢蕴章'], bonuses: [[154, 400]] },
  {
    name: '国之柱石',
    tier: 4,
    text: '有此数人，可安天下。',
    members: ['温如晦', '霍云旗', '盘石翁', '獬豸先生'],
    bonuses: [
      [153, 800],
      [154, 800],
    ],
  },
  {
    name: '物阜民丰',
    tier: 4,
    text: '野无旷土，市无游民。',
    members: ['丰年公', '怀远君', '天工叟'],
    bonuses: [
      [22, 1200],
      [23, 800],
    ],
  },
  {
    name: '江湖夜雨',
    tier: 4,
    text: '桃李春风一杯酒。',
    members: ['铁面阎三', '大漠孤鹰', '千里神行'],
    bonuses: [
      [2002, 300],
      [155, 500],
    ],
  },
  {
    name: '薪火相传',
    tier: 4,
    text: '炉中之火与灯下之书，皆传后世。',
    members: ['欧冶传人', '青藜老人'],
    bonuses: [
      [13, 5000],
      [4, 5000],
      [25, 800],
    ],
  },
];
