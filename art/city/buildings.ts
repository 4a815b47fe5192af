/*
 * Turns a body number into the SVG markup of one city building. building() splits the number into
 * a stage and a kind, takes the kind's entry from the table by its position and calls the draw
 * function with the stage. Many entries are made by hall(), which puts a house, some goods beside
 * it and a signpost together. Nothing is stored between calls, so the same body gives the same
 * picture.
 */
import { logs, ore, painted, sack, stones, type Tone, tones } from '../items/objects';
import { at, C, disc, line, rod, shape } from '../kit';
import { gate, house, pagoda, pavilion, stall, tower } from '../scenery/buildings';

// The buildings of the city. A body number is stage * 100 + kind: the kinds below count from 1, and they grow from stage 1 to 4.

type Draw = (stage: number) => string;

/**
 * Here x is the middle of the thing and y its lower edge, for art drawn in a box of 100 units.
 * With (-66, 6, 40) the box starts at (-86, -34) and is scaled by 0.4.
 */
const beside = (x: number, y: number, size: number, content: string) => at(x - size / 2, y - size, content, size / 100);
/**
 * The icon's box runs from y -48 to -24, so its middle lies at (98, -36), exactly on the centre of
 * the disc.
 */
const sign = (icon: string, tone: Tone = tones.gold) =>
  rod('M78 0V-58', '#8a5a34', 4, 4) +
  rod('M78 -54H98', '#8a5a34', 3, 4) +
  disc(98, -36, 16, '#3a2115', 3.5) +
  beside(98, -24, 24, painted(icon, tone));

/**
 * Returns a draw function, so the stage is filled in later. The options in `more` are spread last
 * and win over the computed ones: with floors: 2 a hall has two floors even at stage 1. The extras
 * and the sign follow the house in the markup and therefore lie over it.
 */
const hall =
  (tile: string, icon: string, more: Partial<Parameters<typeof house>[0]> = {}, extra: Draw = () => ''): Draw =>
  stage =>
    house({ width: 138 + stage * 8, floors: stage > 2 ? 2 : 1, tile, terrace: 8 + stage * 4, ...more }) +
    extra(stage) +
    sign(icon);

/**
 * The position is the kind, so inserting or moving an entry changes what existing body numbers
 * show. The length matters as well, because kinds beyond the end wrap around.
 */
const kinds: [name: string, draw: Draw][] = [
  [
    '主城',
    stage =>
      house({ width: 176 + stage * 10, floors: Math.min(stage + 1, 4), tile: '#c8912f', terrace: 22 + stage * 4, flag: C.red }),
  ],
  [
    '民居',
    stage =>
      at(-34, -8, house({ width: 104, tile: '#6f8a96' }), 0.8) +
      at(30, 0, house({ width: 110, tile: '#5f7f8e', floors: stage > 2 ? 2 : 1 }), 0.95),
  ],
  [
    '粮仓',
    hall(
      '#b58a3c',
      'wheat',
      { wall: '#e2c48e', pillar: '#7a4a28' },
      () => beside(-66, 6, 40, sack()) + beside(-40, 10, 34, sack()),
    ),
  ],
  ['伐木场', hall('#7a5a38', 'wood-axe', { wall: '#c49a64', pillar: '#6b4128' }, () => beside(-62, 8, 56, logs()))],
  ['采石场', hall('#8a8478', 'war-pick', { wall: '#d2c8b4', pillar: '#6b5a48' }, () => beside(-60, 8, 58, stones()))],
  ['冶铁坊', hall('#5a5f6a', 'anvil', { wall: '#bfae96', pillar: '#5a3622', lit: true }, () => beside(-60, 8, 54, ore()))],
  [
    '织造坊',
    hall(
      '#b5668a',
      'rolled-cloth',
      {},
      () => shape('M-88 -52L-46 -60V-16L-88 -10Z', '#f2a8bf', 3) + rod('M-90 0V-56M-44 0V-62', '#8a5a34', 3, 4),
    ),
  ],
  [
    '集市',
    stage =>
      at(40, -22, house({ width: 110, tile: '#c8793a', floors: stage > 2 ? 2 : 1 }), 0.86) +
      at(-52, 0, stall(), 0.86) +
      at(46, 8, stall('#3b6c94'), 0.8),
  ],
  ['书院', hall('#4f6a9a', 'scroll-quill', { floors: 2 })],
  ['医馆', hall('#4f9a7a', 'medicines', { wall: '#f4ecd8' })],
  [
    '铁匠铺',
    hall('#8a4a3a', 'hammer-nails', { lit: true, pillar: '#5a3622' }, () => beside(-62, 6, 46, painted('anvil', tones.iron))),
  ],
  ['酒馆', hall('#a8483a', 'beer-stein', { lit: true, floors: 2 })],
  ['招贤馆', hall('#3f7d5a', 'three-friends', { floors: 2, flag: '#3f7d5a' })],
  ['枪兵营', hall('#43934f', 'spears', { wall: '#d8c5a0', pillar: '#5a3622', flag: '#43934f' })],
  [
    '弓兵营',
    hall('#b4533f', 'high-shot', { wall: '#d8c5a0', pillar: '#5a3622', flag: '#b4533f' }, () =>
      beside(-62, 4, 50, painted('archery-target', tones.paper)),
    ),
  ],
  ['盾兵营', hall('#3c7f92', 'checked-shield', { wall: '#d8c5a0', pillar: '#5a3622', flag: '#3c7f92' })],
  [
    '骑兵营',
    hall(
      '#3b7fb4',
      'horse-head',
      { wall: '#d8c5a0', pillar: '#5a3622', flag: '#3b7fb4' },
      () =>
        line('M-92 -4V-30M-70 0V-28M-48 4V-26M-94 -20L-46 -14', C.ink, 8) +
        line('M-92 -4V-30M-70 0V-28M-48 4V-26M-94 -20L-46 -14', '#a9794c', 4),
    ),
  ],
  ['箭楼', stage => at(0, 0, tower(), 0.9 + stage * 0.08)],
  ['宗庙', stage => house({ width: 180, floors: 2, tile: '#8a3f3a', terrace: 26 + stage * 3 })],
  ['驿站', hall('#8a6f4a', 'saddle', { wall: '#e2cfa8', pillar: '#7a4a28' })],
  ['宝塔', stage => pagoda(Math.min(3 + stage, 7))],
  ['园林', () => pavilion()],
  ['城门', () => at(0, 0, gate(220), 0.86)],
];

/** A building of the city, standing on (0, 0) and some 200 units wide. Unknown bodies are one of the kinds as well. */
export function building(body: string): string {
  // Text gives NaN and an empty string gives 0. Both are falsy, so the sum of the character codes
  // takes over, which is the same each time for the same text.
  const number = Number(body) || [...body].reduce((sum, char) => sum + char.charCodeAt(0), 0);
  // The hundreds digit, held between 1 and 4: 314 gives 3, 7 gives 1 and 900 gives 4.
  const stage = Math.min(Math.max(Math.floor(number / 100) % 10, 1), 4);
  // With 23 entries, 314 gives (14 + 22) % 23 = 13, the fourteenth entry. Adding the length first
  // keeps kind 0 from reaching index -1: it lands on the last entry instead.
  return kinds[((number % 100) + kinds.length - 1) % kinds.length][1](stage);
}
