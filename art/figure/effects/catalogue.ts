import { weapons } from '../../../server/world';
import { C, pick } from '../../kit';
import { battleEffects, divineWeapon } from '../battle';
import type { Puppet } from '../puppet';
import { Actor } from './actor';
import * as f from './families';
import { petal, sparkle } from './lights';
import * as props from './props';
import { signs } from './signs';
import { cardGlow, cardSparkle, jackpot, summoning } from './summoning';

const tones = {
  gold: '#f0b440',
  red: '#e8503a',
  blue: '#4aa0f0',
  purple: '#b060e8',
  jade: '#4fc98a',
  white: '#dfe8f4',
  pink: '#f08ab0',
  sand: '#e2cda6',
} as const;
type ToneName = keyof typeof tones;

type Entry = [family: f.Family, size: number, tone: ToneName];

const cell = f.outline(108, 108, 14);
const falling = f.drift(petal);
const glimmer = f.drift(size => sparkle(size), { up: true, solid: false, count: 18 });
const glory = f.drift(size => sparkle(size), { up: true, solid: false, count: 8, width: 230, height: 170 });

/** Effects whose place in the game is known. */
const known: Record<string, Entry> = {
  dianjitexiao: [f.touch, 46, 'gold'],
  2001: [f.shine, 60, 'jade'],
  2002: [f.shine, 60, 'gold'],
  // Over towns that were taken.
  2003: [glory, 11, 'gold'],
  2004: [glory, 14, 'red'],
  2006: [f.water, 320, 'blue'],
  2018: [f.cloud(false), 200, 'white'],
  2019: [f.water, 110, 'blue'],
  // Behind the marks of titles.
  8101: [f.shine, 74, 'red'],
  8102: [f.shine, 74, 'purple'],
  8103: [f.shine, 74, 'blue'],
  91001: [f.shine, 80, 'gold'],
  91002: [f.shine, 74, 'purple'],
  91003: [f.shine, 74, 'blue'],
  7000029: [f.shine, 74, 'white'],
  7000030: [f.shine, 74, 'blue'],
  7000031: [f.shine, 74, 'jade'],
  10030: [f.outline(130, 54, 12), 54, 'gold'],
  10040: [f.shine, 70, 'gold'],
  10051: [f.marker, 52, 'gold'],
  10152: [f.burst, 190, 'gold'],
  10160: [f.burst, 230, 'gold'],
  10161: [f.sweep(1200, 200), 200, 'gold'],
  10171: [f.burst, 170, 'blue'],
  10172: [f.burst, 240, 'gold'],
  10181: [f.burst, 130, 'gold'],
  10182: [f.burst, 120, 'gold'],
  10183: [f.burst, 360, 'gold'],
  10190: [f.burst, 100, 'gold'],
  10191: [cell, 108, 'gold'],
  10193: [f.burst, 90, 'gold'],
  10194: [cell, 108, 'purple'],
  10195: [f.shine, 90, 'gold'],
  10200: [f.marker, 70, 'red'],
  // Behind pictures of titles, which have the words.
  10210: [f.burst, 260, 'gold'],
  10211: [f.burst, 80, 'gold'],
  10214: [f.burst, 460, 'gold'],
  10215: [f.shine, 420, 'gold'],
  10221: [f.shine, 110, 'jade'],
  10350: [f.cloud(true), 190, 'sand'],
  10410: [f.rise, 90, 'gold'],
  10420: [f.shine, 86, 'gold'],
  10440: [cell, 108, 'gold'],
  10441: [cell, 108, 'red'],
  10443: [cell, 108, 'purple'],
  10457: [f.burst, 240, 'red'],
  10468: [f.rise, 150, 'gold'],
  10476: [f.burst, 80, 'gold'],
  10483: [f.burst, 80, 'blue'],
  10484: [f.burst, 150, 'gold'],
  10485: [f.burst, 200, 'purple'],
  10487: [f.shine, 260, 'purple'],
  10488: [cell, 108, 'jade'],
  whjihuo2: [f.burst, 420, 'gold'],
  10491: [f.shine, 110, 'blue'],
  10492: [f.pointing, 80, 'gold'],
  10495: [f.marker, 50, 'gold'],
  10496: [glimmer, 12, 'gold'],
  10497: [f.shine, 250, 'gold'],
  10499: [glimmer, 12, 'gold'],
  10504: [f.shine, 56, 'gold'],
  10510: [f.confetti, 300, 'gold'],
  10513: [f.burst, 150, 'gold'],
  10514: [f.shine, 90, 'jade'],
  10515: [f.shine, 70, 'gold'],
  // On the brook of the fief.
  jianzaochangjing: [f.water, 44, 'blue'],
  10519: [f.shine, 90, 'gold'],
  10522: [f.sweep(90, 24), 24, 'gold'],
  // Behind the tiers of the ladder, the lowest first, and around the two who meet there.
  7000100: [f.shine, 150, 'sand'],
  7000101: [f.shine, 150, 'jade'],
  7000102: [f.shine, 150, 'blue'],
  7000103: [f.shine, 160, 'purple'],
  7000104: [f.shine, 160, 'pink'],
  7000105: [f.shine, 170, 'red'],
  7000106: [f.shine, 170, 'gold'],
  7000107: [f.shine, 180, 'gold'],
  toukuanghou1: [f.shine, 80, 'red'],
  toukuanghou2: [f.shine, 80, 'blue'],
  900510: [f.marker, 90, 'red'],
  xuanyun: [f.daze, 70, 'gold'],
  bingdong: [f.ice, 110, 'blue'],
  tongyongshifa: [f.rise, 100, 'gold'],
  buff_tuteng: [f.blessing, 90, 'purple'],
  HuanYing_skill: [f.slash, 170, 'purple'],
  HuanYing_skill2: [f.slash, 170, 'blue'],
  'zhengzhan/qunjiayanwu': [f.cloud(false), 230, 'sand'],
  'createRole/luoye': [falling, 12, 'red'],
  'createRole/yinghuochong': [
    f.drift(size => sparkle(size), { up: true, solid: false, count: 12, width: 220, height: 220 }),
    14,
    'jade',
  ],
  'createRole/shanguang': [
    f.drift(size => sparkle(size), { up: true, solid: false, count: 10, width: 560, height: 420 }),
    10,
    'gold',
  ],
  'createRole/guangshu': [f.shine, 420, 'gold'],
  // Over a city that burns: sparks in all the sky.
  'guide/shanguang': [f.drift(size => sparkle(size), { up: true, solid: false, count: 26, width: 720, height: 1280 }), 16, 'red'],
  // Over the grounds of the guild: its falling blossoms, what glimmers in front, and the clouds.
  'family/screen': [glimmer, 10, 'gold'],
  'family/scene_tree': [falling, 12, 'pink'],
  'family/far1': [f.cloud(false), 120, 'white'],
  'family/bg_cloud': [f.cloud(false), 90, 'white'],
  'family/daoyidao': [f.shine, 90, 'gold'],
  // Over the pond of the gods, and at their altar.
  'god/lianhua': [f.shine, 110, 'pink'],
  'god/shenxianqiyuanchangjing': [f.drift(size => sparkle(size), { up: true, solid: false, count: 26, height: 680 }), 12, 'gold'],
  'god/cangwuqiu': [f.shine, 200, 'jade'],
  'god/gonghuijueseguang': [f.shine, 90, 'white'],
  'main/lizi': [f.drift(size => sparkle(size), { up: true, solid: false, count: 9, width: 130, height: 110 }), 9, 'gold'],
  // Around the button of a building that can be raised.
  'build/anniu': [f.outline(144, 60, 12), 60, 'gold'],
  // Behind the words that the hall has learnt more.
  'consultant/guwen-xsdc': [f.shine, 150, 'gold'],
  // Over an event icon, and over the box of the main task.
  'main/saoguang2': [f.sweep(72, 62), 62, 'gold'],
  'consultant/saoguang3': [f.sweep(160, 160), 160, 'gold'],
  // Of cards that were drawn, by their worth.
  'drawCard/zhaomukapai': [cardGlow, 130, 'purple'],
  'drawCard/effect/zhaomukapai': [cardSparkle, 90, 'purple'],
  'drawCard/daguang': [cardGlow, 170, 'gold'],
  'drawCard/xingxing': [cardSparkle, 100, 'gold'],
  'drawCard/anniu': [f.touch, 110, 'gold'],
  'drawCard/paimiansaoguang': [f.sweep(160, 160), 160, 'gold'],
  // Over the banner of a value that has risen.
  piaozi: [f.sweep(440, 60), 60, 'gold'],
  // Where two teams meet, and over a town that has fallen.
  mijingtiaozhan_tx: [f.slash, 70, 'gold'],
  mijingshengli_tx: [f.burst, 70, 'gold'],
  mijingshibai_tx: [f.cloud(true), 70, 'white'],
  yan: [f.fire, 64, 'red'],
  // Parts over a cave that is entered.
  20000: [f.cloud(true), 640, 'white'],
  fx_yun: [f.cloud(true), 640, 'white'],
  saoguang4: [f.sweep(400, 84), 84, 'gold'],
  // In the relic of the guild's realm: a tap, a slab that bursts, the barred gate and the open one.
  mj_dianji: [f.touch, 60, 'gold'],
  mj_zhakai: [f.burst, 110, 'sand'],
  mj_menguan: [f.shine, 60, 'red'],
  mj_menkai: [f.shine, 90, 'gold'],
  'boxPanel/baoxiangxuanzhong': [f.shine, 110, 'gold'],
};

const titles: Record<string, [text: string, size: number, glum?: boolean]> = {
  Win: ['胜利', 130],
  Lose: ['战败', 130, true],
  10100: ['胜利', 130],
  10101: ['失败', 130, true],
  10213: ['失败', 62, true],
  10218: ['晋级失败', 78, true],
  10219: ['晋级成功', 78],
  dengjitisheng: ['等级提升', 74],
  chuanqi: ['传奇', 40],
  xiyou: ['稀有', 34],
  'qdlx-wenzhi': ['群雄逐鹿', 80],
  // What is shouted in a debate.
  zifugongji: ['此言差矣', 40],
  xinpinjiedadao: ['品阶提升', 70],
  shengzhi: ['圣旨', 90],
  DiLao_ShiTou: ['大破敌阵', 110],
  7000011: ['第一战', 72],
  7000012: ['第二战', 72],
  7000013: ['决战', 84],
};

/** Those that are asked for by language, in English. */
const englishTitles: Record<string, string> = {
  Win: 'Victory',
  Lose: 'Defeat',
  10100: 'Victory',
  10101: 'Defeat',
  10213: 'Lost',
  10218: 'Knocked out',
  10219: 'Promoted',
  dengjitisheng: 'Level up',
  chuanqi: 'Legend',
  xiyou: 'Rare',
  'qdlx-wenzhi': 'To arms!',
  zifugongji: 'Not so!',
  7000011: 'Battle 1',
  7000012: 'Battle 2',
  7000013: 'Decider',
  xinpinjiedadao: 'New rank',
  DiLao_ShiTou: 'All beaten',
};
const languages = ['cn', 'tw', 'us', 'en', 'vi', 'kr', 'ru'];

/** What the words of a name tell about an effect that is not listed. */
const hints: [pattern: RegExp, family: f.Family, size: number, tone: ToneName][] = [
  [/huo|fire|yan(?!wu)|ran/i, f.fire, 110, 'red'],
  [/bing|ice|xue|shuang/i, f.ice, 110, 'blue'],
  [/lei|dian(?!ji)|thunder/i, f.thunder, 110, 'purple'],
  [/zhan(?!li)|dao|jian(?!zao)|slash|attack|hit/i, f.slash, 130, 'white'],
  [/jian(?=_)|gong|arrow|fly|zidan|feixing/i, f.missile, 60, 'gold'],
  [/buff|hudun|dun|shield|jiaxue|heal|zhiliao|tuteng/i, f.blessing, 90, 'jade'],
  [/saoguang|sweep/i, f.sweep(160, 160), 160, 'gold'],
  [/xuanzhong|select/i, cell, 108, 'gold'],
  [/yun|yan|wu$|chen/i, f.cloud(false), 150, 'white'],
  [/denglong|zhufu/i, f.hanging(f.lantern(70)), 60, 'gold'],
  [/yanhua|lihua/i, f.confetti, 260, 'gold'],
  [/hua|luoye|ye$/i, falling, 12, 'pink'],
  [/shui|river/i, f.water, 140, 'blue'],
  [/jinbi|coin|qian/i, f.coins, 200, 'gold'],
  [/shanguang|baozha|boom|zhakai|jihuo|dianji/i, f.burst, 200, 'gold'],
  [/shou|hand|zhiyin|yindao/i, f.pointing, 80, 'gold'],
  [/guang|light|anniu|qianxi|lizi|xingxing/i, f.shine, 90, 'gold'],
];

/** Skills that only have a number. */
const combat: Entry[] = [
  [f.slash, 130, 'white'],
  [f.slash, 130, 'red'],
  [f.fire, 130, 'red'],
  [f.fire, 130, 'purple'],
  [f.ice, 130, 'blue'],
  [f.thunder, 130, 'purple'],
  [f.thunder, 130, 'gold'],
  [f.burst, 130, 'gold'],
  [f.rise, 130, 'jade'],
];

function starRows(): Puppet {
  const actor = new Actor();
  for (let count = 1; count <= 7; count++)
    actor.action([`animation${count}`], 96, f.stars(Math.min(count, 6), count > 1 ? C.gold : '#cfd6de'));
  return actor.done();
}

/** The one large star of a hero who has more than five rows would hold. Its number stands at the lower right. */
function oneStar(): Puppet {
  const actor = new Actor();
  for (const [name, colour] of [
    ['animation', C.gold],
    ['huangxing', C.gold],
    ['hongxing', C.red],
    ['caixing', '#c080f0'],
  ])
    actor.action(
      [name],
      96,
      f.stars(1, colour, 26).map(show => ({ ...show, x: -25, y: -52 })),
    );
  return actor.done();
}

/** The same effect in several colours, by the names of its actions. The first is the usual one. */
const coloured =
  (size: number, actions: Record<string, ToneName>) =>
  (seed: string): Puppet => {
    const [first, ...others] = Object.entries(actions).map(([action, tone]): [string, Puppet] => [
      action,
      f.burst({ size, colour: tones[tone], seed }),
    ]);
    const [action, usual] = first;
    const merged = { ...usual, motions: [{ ...usual.motions[0], names: [action, ...usual.motions[0].names] }] };
    return others.reduce(addColour, merged);
  };

function addColour(all: Puppet, [action, { joints, parts, motions }]: [string, Puppet]): Puppet {
  const own = (name: string) => `${action}-${name}`;
  const moves = Object.entries(motions[0].moves).map(([channel, curve]) => [own(channel), curve]);
  return {
    ...all,
    joints: [...all.joints, ...joints.map(joint => ({ ...joint, name: own(joint.name) }))],
    parts: [...all.parts, ...parts.map(part => ({ ...part, joint: own(part.joint), name: own(part.name!) }))],
    motions: [...all.motions, { ...motions[0], names: [action], moves: Object.fromEntries(moves) }],
  };
}

const putOn = coloured(260, { animation_lan: 'blue', animation_huang: 'gold' });

/** Effects with several actions. */
const composed: Record<string, (name: string) => Puppet> = {
  ...signs,
  10192: summoning,
  'drawCard/jinguang': jackpot,
  10150: starRows,
  'grid/xingxing': oneStar,
  10162: putOn,
  yingxiongzhuangbei_uitx: putOn,
  // A node of a war soul awakens: behind it the sky takes its colour.
  whjihuobg: coloured(460, {
    animation1: 'jade',
    animation2: 'white',
    animation3: 'red',
    animation4: 'blue',
    animation5: 'purple',
  }),
};

const things: [pattern: RegExp, make: () => Puppet][] = [
  [/^10082$/, props.guardianEgg],
  [/^10801$/, () => props.fishingRod(false)],
  [/^10802$/, () => props.fishingRod(true)],
  [/^10478$|(?<!scene_)tree/, props.moneyTree],
  [/^10332$/, props.hammer],
  [/^10461$/, props.verdict],
  [/qiaogu|zhangu/, props.warDrum],
  [/niao|^20056$|effect_20056/, () => props.birds(4, 34)],
  [/bubble|paopao/i, () => props.bubble(tones.blue)],
  [/boat/i, () => props.boat('#f0e2c0', true)],
  [/chuan/, () => props.boat('#d9553f', false)],
];

/** `path` is what follows `res/spine/`, without its ending. */
export function effect(path: string): Puppet {
  const name = path.replace(/^.*\//, '');
  const own = composed[path] ?? composed[name] ?? battleEffects[name];
  if (own) return own(name);
  if (/^skill\/5\d{3}$/.test(path)) return divineWeapon(name);
  const words = titles[name];
  const text = /^(us|en|vi|kr|ru)\//.test(path) && englishTitles[name];
  if (words) return f.title(text || words[0], words[2])({ size: words[1], colour: tones.gold, seed: name });
  const thing = things.find(([pattern]) => pattern.test(name));
  if (thing) return thing[1]();
  const [family, size, tone] = known[path] ?? known[name] ?? guess(path, name);
  return family({ size, colour: tones[tone], seed: name });
}

function guess(path: string, name: string): Entry {
  const hint = hints.find(([pattern]) => pattern.test(name));
  if (hint) return [hint[1], hint[2], hint[3]];
  if (path.startsWith('skill/')) return pick(combat, name);
  return [f.shine, 90, pick(['gold', 'red', 'blue', 'purple', 'jade'] as const, name)];
}

/** The addresses of the effects that are known by name. */
export const knownEffects = (): string[] => [
  ...Object.keys({ ...known, ...composed }).flatMap(name => (name.includes('/') ? name : [name, `ui/${name}`])),
  ...['xuanyun', 'tongyongshifa', 'buff_tuteng', ...Object.keys(battleEffects)].map(name => `skill/${name}`),
  ...Object.keys(titles)
    .filter(name => !(name in englishTitles))
    .map(name => `cn/${name}`),
  ...languages.flatMap(language => Object.keys(englishTitles).map(name => `${language}/${name}`)),
  'createRole/niao',
  ...weapons.map(({ body }) => `skill/${body}`),
];
