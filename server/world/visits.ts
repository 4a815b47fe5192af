// Who comes to the city because of the player's tours, and why.

/** Who wants to play says nothing: the games follow at once. */
export const VisitType = { FIGHT: 1, RELIEF: 2, ERRAND: 3, GAME: 4 } as const;
/**
 * Unpacked so that the rows below can name their type in one word.
 */
const { FIGHT, RELIEF, ERRAND, GAME } = VisitType;

/**
 * One caller and his request. Which texts are filled depends on the type, so whoever shows them
 * must allow for empty ones.
 */
interface Visit {
  /**
   * One of the values of VisitType. It is declared as a plain number, so the compiler does not
   * catch others.
   */
  type: number;
  /** A figure of the streets. */
  body: string;
  name: string;
  /** Pages are parted by "@". */
  content: string;
  title: string;
  /**
   * Empty for errands, which have only what the caller says; fights, reliefs and the game have
   * one.
   */
  desc: string;
  /** The number of an item. */
  reward: number;
}

/**
 * Each spoken text here has one "@" and so two pages. The game's content is empty, and splitting
 * that still gives one empty page, not none. A reward names the item only, without an amount.
 */
export const visits: readonly Visit[] = [
  {
    type: FIGHT,
    body: 'escort',
    name: '镖师',
    title: '山道劫镖',
    reward: 123,
    content: '主公留步！我等护镖三十年，从未失手。@昨夜山道上火把一亮，镖车便没了。求主公发兵！',
    desc: '强人占住山口，把镖车推进了寨子。趁他们分赃，一鼓作气。',
  },
  {
    type: RELIEF,
    body: 'physician',
    name: '郎中',
    title: '疫病将起',
    reward: 125,
    content: '城西接连有人发热，药铺的柜子都空了。@多一石粮，便能多熬一锅药粥。',
    desc: '病人挤满了祠堂，粮食或银两，都能救急。',
  },
  {
    type: ERRAND,
    body: 'merchant',
    name: '商贾',
    title: '护送商队',
    reward: 307,
    content: '三十匹骆驼，满载西域香料。@只缺几位将军压阵，盗匪见了旗号，自会让路。',
    desc: '',
  },
  {
    type: FIGHT,
    body: 'farmer',
    name: '佃农',
    title: '野兽下山',
    reward: 112,
    content: '庄稼才抽穗，夜里就被拱了个精光！@小的们不敢追进林子，里头的眼睛绿油油的。',
    desc: '林中野兽成群，毁田伤人。除去它们，秋收才有指望。',
  },
  {
    type: RELIEF,
    body: 'schoolmaster',
    name: '塾师',
    title: '学堂漏雨',
    reward: 308,
    content: '昨日讲到“屋漏偏逢连夜雨”，梁上的水正好滴在书上。@孩子们都笑了，老夫笑不出来。',
    desc: '修一修屋顶，添几张书案，花不了多少。',
  },
  {
    type: ERRAND,
    body: 'stargazer',
    name: '历算师',
    title: '登山观星',
    reward: 111,
    content: '今夜荧惑守心，百年难遇！@山路难行，仪器又重，请主公派人相助。',
    desc: '',
  },
  {
    type: FIGHT,
    body: 'duellist',
    name: '剑客',
    title: '以武会友',
    reward: 206,
    content: '听闻主公帐下猛将如云。@我带了几个徒弟来，点到为止，如何？',
    desc: '他的徒弟已在校场上站定，个个不像是来点到为止的。',
  },
  {
    type: ERRAND,
    body: 'horseMaster',
    name: '相马师',
    title: '寻访良驹',
    reward: 116,
    content: '有牧人说，草原深处有匹白马，一日千里。@我认得马，可追不上它。',
    desc: '',
  },
  {
    type: GAME,
    body: 'peddler',
    name: '货郎',
    title: '庙会嬉游',
    reward: 110,
    content: '',
    desc: '货郎的担子前围满了孩童。随意玩上一局，得分越高，彩头越厚。',
  },
];
