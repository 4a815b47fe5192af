type Row = readonly [id: number, name: string, sex: '男' | '女', skill: number];

/** The generals, ten to a camp. 405010 belongs to camp 4, is of grade 5 and has the number 10. */
const rows: readonly Row[] = [
  [102021, '苗小燕', '女', 107],
  [102022, '石阿弓', '男', 111],
  [103023, '柳穿云', '男', 112],
  [103024, '温碧箫', '女', 103],
  [104016, '花照影', '女', 113],
  [105002, '燕孤鸿', '男', 104],
  [105032, '黎青鸾', '女', 105],
  [105034, '段惊弦', '男', 107],
  [105035, '姬望舒', '女', 106],
  [104025, '乌衡', '男', 109],

  [202021, '高望北', '男', 110],
  [202022, '丁阿枪', '男', 102],
  [203023, '顾长枪', '男', 114],
  [204015, '秦横槊', '男', 101],
  [204018, '楚惊澜', '女', 101],
  [205010, '谢流霜', '女', 106],
  [205011, '庞镇岳', '男', 108],
  [205012, '裴破阵', '男', 115],
  [205033, '云无渡', '男', 104],
  [205034, '杜红缨', '女', 116],

  [302021, '齐踏雪', '男', 114],
  [302022, '牧野儿', '女', 111],
  [303023, '卓横野', '男', 102],
  [304024, '贺兰朔', '男', 114],
  [304025, '申屠烈', '男', 110],
  [305001, '霍惊霆', '男', 117],
  [305007, '沈问天', '男', 115],
  [305008, '萧夜阑', '女', 109],
  [305011, '马啸川', '男', 102],
  [305012, '拓跋凌', '男', 105],

  [402021, '陶大斧', '男', 110],
  [402022, '牛石头', '男', 108],
  [403023, '梁截江', '男', 101],
  [403024, '卫小满', '女', 103],
  [404025, '石破军', '男', 108],
  [404026, '雷千钧', '男', 117],
  [405002, '独孤城', '男', 118],
  [405010, '铁无衣', '男', 103],
  [405011, '闻人策', '男', 119],
  [405035, '岳青盾', '女', 118],

  [502021, '胡三刀', '男', 110],
  [502022, '鸦九', '女', 109],
  [503009, '骨力支', '男', 101],
  [503024, '夜摩罗', '男', 116],
  [504007, '幽兰若', '女', 113],
  [504025, '炎无烬', '男', 105],
  [505011, '墨九幽', '男', 109],
  [505012, '赤眉老祖', '男', 117],
  [505026, '苍梧君', '男', 115],
  [505027, '冥月姬', '女', 120],

  [602021, '松下童', '男', 103],
  [602022, '采薇子', '女', 119],
  [603023, '白鹿儿', '女', 106],
  [603024, '青牛客', '男', 108],
  [604007, '凌虚子', '男', 117],
  [604025, '扫雪翁', '男', 106],
  [605004, '瑶台月', '女', 120],
  [605010, '紫霄真人', '男', 105],
  [605011, '摘星娘子', '女', 104],
  [605026, '无名剑', '男', 112],
];

export const heroes = rows.map(([id, name, sex, skill]) => {
  const camp = Math.floor(id / 100_000);
  const grade = Math.floor(id / 1000) % 10;
  return {
    id,
    name,
    sex,
    skill,
    camp,
    grade,
    /** The first four camps are the troop types: bowmen, spearmen, cavalry, shieldmen. The others have all of them. */
    army: camp < 5 ? camp : (id % 4) + 1,
    /** As records count the grades. */
    rating: grade - 1,
    /** One number for the head, the figure and the fragments. */
    body: String(id),
    icon: id,
  };
});
export type Hero = (typeof heroes)[number];

const byId = new Map(heroes.map(hero => [hero.id, hero]));

/** The elite summon has another one of them each week. */
export const guests = [505027, 605026, 505026];

export function heroOf(id: number): Hero {
  const hero = byId.get(id);
  if (!hero) throw new Error(`There is no hero ${id}`);
  return hero;
}

/** What the records of a hero say of him, whoever has him. */
export const portrayed = ({ id, name, icon, body, rating, camp, army }: Hero) => ({
  id,
  fatherID: id,
  name,
  icon,
  body,
  rating,
  camp,
  job: army,
  isPhy: army % 2,
});

export interface Strength {
  atk: number;
  def: number;
  hp: number;
  speed: number;
}

/** Attack and life of a troop type next to the others. */
const armies = [
  [1.2, 0.8],
  [1, 1],
  [1.1, 0.9],
  [0.85, 1.3],
];

/** What a hero has by himself, before equipment and all that improves him. */
export function strengthOf({ grade, army }: Pick<Hero, 'grade' | 'army'>, lv: number, star: number): Strength {
  const base = 100 * (lv + 4) * (1 + (grade - 1) / 5) * (1 + star / 10);
  const [attack, life] = armies[army - 1];
  return { atk: Math.round(base * attack), def: Math.round(base / 3), hp: Math.round(base * 10 * life), speed: 100 + lv };
}

export const powerOf = ({ atk, def, hp }: Strength) => Math.round(3 * atk + def + hp / 2);
