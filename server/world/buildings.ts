/*
 * Lists the places of the city as one table and works out which picture a place shows. A place has
 * no id field: its number is its position counted from 1, so bodyOf reads index id - 1, and
 * guide.ts points at places 1, 3, 13 and 14 by the same count. A new entry therefore belongs at
 * the end, since one put in the middle would renumber those after it. The four names of a growing
 * building run parallel to the four limits in lookLevels: level 9 still has the first look, level
 * 10 the second.
 */
import { ProductId as p } from '../../src/core/ids/ProductId';

/**
 * The kind goes with the form of the entry, though the type does not enforce it: production,
 * residence and barracks carry four names and some talk, while collect and wonder carry a single
 * name and no talk.
 */
type Kind = 'production' | 'residence' | 'barracks' | 'collect' | 'wonder';

/**
 * Holds what is fixed about a place. Its number is not stored here, so code that filters or sorts
 * the table must take the number from the position first.
 */
interface Building {
  /**
   * Does not identify a place, as several share each kind; places 2 and 13 are both residences.
   */
  kind: Kind;
  /** The grade from which it can be built, counted from 1. */
  group: number;
  /**
   * A product number, or 0 at the wonders. It is not unique either: 911 stands at place 11 and at
   * the barracks 14 and 15, so a search by product alone may find the wrong place.
   */
  product: number;
  /** Its names as it grows. A collect point and a wonder stay as they are. */
  names: readonly string[];
  /**
   * Left out at collect points and wonders, so whoever reads it must allow for undefined.
   */
  talk?: readonly string[];
  /** The number of its picture, where it is not its own. */
  picture?: number;
}

/** Up to which level a building keeps each of its looks. */
export const lookLevels = [9, 29, 59, 200];

/** The places of the city, in the order of their numbers from 1. */
export const buildings: readonly Building[] = [
  {
    kind: 'production',
    group: 1,
    product: p.LINGTU,
    names: ['草堂', '官署', '府衙', '王府'],
    talk: ['主公，四境安宁。', '今日可有政令颁行？', '新垦的田亩已造册。'],
  },
  {
    kind: 'residence',
    group: 2,
    product: p.RENKOU,
    names: ['茅舍', '民居', '里坊', '朱门大宅'],
    talk: ['今年收成好，娃娃也胖了。', '城里越来越热闹了。', '要是再宽敞些就好了。'],
  },
  {
    kind: 'production',
    group: 1,
    product: p.SHIWU,
    names: ['打谷场', '粮囤', '粮仓', '太仓'],
    talk: ['仓廪实而知礼节。', '新米入仓啦！', '老鼠又来偷吃了……'],
  },
  {
    kind: 'production',
    group: 1,
    product: p.MUCAI,
    names: ['樵棚', '伐木场', '木作坊', '良木监'],
    talk: ['小心，树要倒了！', '这根梁木笔直。', '砍一棵，种两棵。'],
  },
  {
    kind: 'production',
    group: 2,
    product: p.SHITOU,
    names: ['碎石坡', '采石场', '石作坊', '将作石监'],
    talk: ['嘿哟！嘿哟！', '这块石头可雕成狮子。', '城墙就靠它了。'],
  },
  {
    kind: 'production',
    group: 2,
    product: p.TIEKUANG,
    names: ['土炉', '冶铁坊', '高炉铁坊', '铁官'],
    talk: ['火候正好！', '百炼方成钢。', '添炭，添炭！'],
  },
  {
    kind: 'production',
    group: 3,
    product: 904,
    names: ['纺车棚', '织造坊', '锦坊', '织室'],
    talk: ['唧唧复唧唧。', '这匹锦缎真好看。', '丝线又用完了。'],
  },
  {
    kind: 'production',
    group: 3,
    product: 905,
    names: ['货担', '集市', '大市', '九市'],
    talk: ['走过路过，莫要错过！', '三文钱一斗盐！', '童叟无欺。'],
  },
  {
    kind: 'production',
    group: 4,
    product: 917,
    names: ['私塾', '书院', '郡学', '太学'],
    talk: ['学而时习之……', '先生，我背会了！', '书中自有天地。'],
  },
  {
    kind: 'production',
    group: 4,
    product: 914,
    names: ['药棚', '医馆', '药局', '太医署'],
    talk: ['良药苦口。', '按时服药，莫要忘了。', '这株灵芝有百年了。'],
  },
  {
    kind: 'production',
    group: 5,
    product: 911,
    names: ['铁匠铺', '兵器坊', '武库作坊', '考工室'],
    talk: ['叮当，叮当！', '这把刀吹毛断发。', '将军的枪修好了。'],
  },
  {
    kind: 'production',
    group: 5,
    product: 906,
    names: ['酒肆', '酒馆', '酒楼', '望江楼'],
    talk: ['客官里边请！', '好酒不怕巷子深。', '再来一坛！'],
  },
  {
    kind: 'residence',
    group: 1,
    product: p.RENKOU,
    names: ['安民棚', '招贤馆', '归义坊', '万民堂'],
    talk: ['听说这里有田可种。', '一路辛苦，总算到了。', '多谢主公收留！'],
  },
  {
    kind: 'barracks',
    group: 1,
    product: 911,
    names: ['枪兵棚', '枪兵营', '枪兵大营', '长枪都督府'],
    talk: ['刺！收！再刺！', '枪如林，阵如山。', '随时可以出战！'],
  },
  {
    kind: 'barracks',
    group: 2,
    product: 911,
    names: ['靶场', '弓兵营', '弓兵大营', '神射都督府'],
    talk: ['百步穿杨！', '风向偏东，抬高三寸。', '箭羽要选雁翎。'],
  },
  {
    kind: 'barracks',
    group: 3,
    product: 912,
    names: ['藤牌棚', '盾兵营', '盾兵大营', '铁壁都督府'],
    talk: ['举盾！', '一步也不退！', '有我们在，阵脚不乱。'],
  },
  {
    kind: 'barracks',
    group: 4,
    product: 910,
    names: ['马厩', '骑兵营', '骑兵大营', '骁骑都督府'],
    talk: ['驾！', '这匹马日行千里。', '先喂马，再吃饭。'],
  },
  { kind: 'wonder', group: 6, product: 0, names: ['烽火台'] },
  { kind: 'wonder', group: 7, product: 0, names: ['宗庙'] },
  {
    kind: 'production',
    group: 5,
    product: 910,
    names: ['车马店', '驿站', '大驿', '皇华馆'],
    talk: ['八百里加急！', '换马不换人。', '北边来了个商队。'],
  },
  { kind: 'wonder', group: 8, product: 0, names: ['浮屠塔'] },
  {
    kind: 'production',
    group: 6,
    product: 907,
    names: ['茶圃', '茶园', '名园', '上林苑'],
    talk: ['明前茶，最是清香。', '园中牡丹开了。', '偷得浮生半日闲。'],
  },
  { kind: 'wonder', group: 9, product: 0, names: ['朱雀门'] },
  { kind: 'collect', group: 1, product: p.SHIWU, names: ['麦田'], picture: 3 },
  { kind: 'collect', group: 1, product: p.MUCAI, names: ['竹林'], picture: 4 },
  { kind: 'collect', group: 2, product: p.SHITOU, names: ['石山'], picture: 5 },
  { kind: 'collect', group: 2, product: p.TIEKUANG, names: ['铁山'], picture: 6 },
  { kind: 'collect', group: 3, product: p.TONGKUANG, names: ['铜山'], picture: 6 },
  { kind: 'wonder', group: 10, product: 0, names: ['功臣阁'], picture: 19 },
];

/** The picture of a building at one of its looks, counted from 0. */
export const bodyOf = (id: number, look: number): string => String((look + 1) * 100 + (buildings[id - 1].picture ?? id));
