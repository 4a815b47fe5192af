/** The soldiers of a barracks, level by level. */
interface Troop {
  building: number;
  /** 1 bowmen, 2 spearmen, 3 cavalry, 4 shieldmen. */
  type: number;
  /** Attack and life next to those of other troops of the same level. */
  attack: number;
  life: number;
  names: readonly string[];
}

export const troops: readonly Troop[] = [
  {
    building: 14,
    type: 2,
    attack: 1,
    life: 1,
    names: [
      ...['乡勇枪手', '县兵枪手', '郡国枪兵', '长矛手', '铁戟士', '重枪步卒'],
      ...['大戟士', '虎牙枪兵', '龙骧枪兵', '镇北枪卫', '御林枪卫', '擎天枪卫'],
    ],
  },
  {
    building: 15,
    type: 1,
    attack: 1.25,
    life: 0.7,
    names: [
      ...['猎户弓手', '县兵弓手', '材官射士', '长弓手', '连弩手', '蹶张士'],
      ...['射声士', '破甲弩士', '落雁射手', '镇南弓卫', '御林弓卫', '贯日弓卫'],
    ],
  },
  {
    building: 16,
    type: 4,
    attack: 0.7,
    life: 1.4,
    names: [
      ...['藤牌乡勇', '县兵盾手', '木盾步卒', '长盾手', '铁盾步卒', '重盾甲士'],
      ...['玄甲盾士', '虎贲盾士', '铁壁甲士', '镇西盾卫', '御林盾卫', '不动盾卫'],
    ],
  },
  {
    building: 17,
    type: 3,
    attack: 1.15,
    life: 1.1,
    names: [
      ...['驿卒骑手', '县兵骑手', '郡国骑兵', '轻骑斥候', '突骑', '屯骑'],
      ...['越骑', '重甲骑兵', '骁骑', '镇东骑卫', '御林骑卫', '追风骑卫'],
    ],
  },
];

/** The grade whose technology a level of soldiers needs. Those of the first level need none. */
const groups = [1, 1, 1, 1, 2, 2, 2, 3, 3, 4, 5, 6];

/** Of a soldier by his level. */
const strength = [10, 16, 26, 42, 66, 105, 165, 260, 410, 640, 1000, 1600];

export const soldierNames = ['', '弓兵', '枪兵', '骑兵', '盾兵'];

/** The kinds follow one another, each with its levels from 1. */
export const soldiers = troops.flatMap(({ building, type, attack, life, names }) =>
  names.map((name, i) => ({
    name,
    building,
    type,
    level: i + 1,
    /** The grade from which it can be trained. */
    group: groups[i],
    body: String(900000 + type * 10000 + i + 1),
    attack: Math.round(strength[i] * attack),
    life: Math.round(strength[i] * life * 8),
  })),
);
