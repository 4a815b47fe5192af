/** Which attribute of the heroes a trophy raises, in percent. */
type Raised = 'atk' | 'def' | 'hp' | 'speed';

/** A troop type, from 1 on, or one of the camps 5 to 7. */
type Whom = { job?: number; camp?: number };

type Row = readonly [name: string, emblem: string, raises: Raised, percent: number, whom?: Whom];

const BLUE = 3;
const PURPLE = 4;
const ORANGE = 5;
const RED = 6;

/** What the player may take on the way, by worth. Each lasts until the adventure ends. */
const rows: Record<number, readonly Row[]> = {
  [BLUE]: [
    ['磨石', 'anvil', 'atk', 6],
    ['干粮', 'meat', 'hp', 8],
    ['皮甲', 'leather-armor', 'def', 10],
    ['草鞋', 'sandal', 'speed', 6],
    ['雕翎箭', 'high-shot', 'atk', 10, { job: 1 }],
    ['白蜡杆', 'spears', 'atk', 10, { job: 2 }],
    ['铁蹄', 'horseshoe', 'atk', 10, { job: 3 }],
    ['铁箍', 'checked-shield', 'hp', 14, { job: 4 }],
  ],
  [PURPLE]: [
    ['战鼓', 'drum', 'atk', 10],
    ['金疮药', 'health-potion', 'hp', 14],
    ['锁子甲', 'chain-mail', 'def', 18],
    ['连珠弩', 'crossbow', 'atk', 18, { job: 1 }],
    ['长矛阵图', 'treasure-map', 'atk', 18, { job: 2 }],
    ['西凉骏马', 'horse-head', 'atk', 18, { job: 3 }],
    ['塔盾', 'round-shield', 'hp', 24, { job: 4 }],
  ],
  [ORANGE]: [
    ['兵法残卷', 'scroll-unfurled', 'atk', 16],
    ['虎骨酒', 'amphora', 'hp', 22],
    ['疾行令', 'wingfoot', 'speed', 16],
    ['鹰扬旗', 'eagle-emblem', 'atk', 26, { camp: 5 }],
    ['龙骧旗', 'dragon-head', 'atk', 26, { camp: 6 }],
  ],
  [RED]: [
    ['天书残页', 'spell-book', 'atk', 24],
    ['麒麟甲', 'chest-armor', 'hp', 32],
  ],
};

export interface Trophy {
  /** From 1 on. */
  id: number;
  name: string;
  /** Its picture. */
  emblem: string;
  /** 3 blue, 4 purple, 5 orange, 6 red. */
  color: number;
  raises: Raised;
  percent: number;
  whom: Whom;
}

export const trophies: readonly Trophy[] = Object.entries(rows)
  .flatMap(([color, list]) => list.map(row => [Number(color), ...row] as const))
  .map(([color, name, emblem, raises, percent, whom = {}], i) => ({ id: i + 1, name, emblem, color, raises, percent, whom }));

export const words: Record<Raised, string> = {
  atk: '攻击提升{1}%',
  def: '防御提升{1}%',
  hp: '生命提升{1}%',
  speed: '速度提升{1}%',
};
