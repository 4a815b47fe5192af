/*
 * Draws the pictures of the towns on the map as SVG text. Small helpers place, pair and scale
 * ready-made drawings, and `looks` combines them into one function for a town, found by its name.
 * The rule at the end ties those functions to picture numbers and runs one when its picture is
 * drawn, with the lair as the fallback. The pieces are strings joined with +, so whatever comes
 * later in a sum is painted over what came before.
 */
import { at, C, disc, fade, land, light, line, picture, rod, rule, shape, structures, things, yard } from '#art';
import { pictureOf, towns } from '../map/plan';
import { deadTree, dune, ice, junk, peak, sight } from '../map/sights/art';

const { house, gate, pagoda, pavilion, stall, tent, tower, wall } = structures;
const { archway, cart, censer, crane, fence, furnace, jars, lion, palisade, rack } = yard;
const { painted, tones } = things;

/** The name stands below the foot of the town, and its picture around the middle. */
const WIDTH = 280;
/**
 * The rule moves the origin to x 140 and y 200 of the picture. Drawings therefore have room from
 * -140 to 140 across, 200 upwards (negative y) and 100 downwards; what goes beyond is outside the
 * picture.
 */
const HEIGHT = 300;
const FOOT = 200;

/**
 * The ground is centred on the origin and reaches from y -27 at the back to 27 in front, with a
 * slightly larger shadow 6 lower. Things with a negative y thus seem to stand further back, and
 * those with a positive y nearer.
 */
const base = (colour: string) =>
  `<ellipse cy="6" rx="128" ry="30" fill="#000" fill-opacity=".2"/><ellipse rx="122" ry="27" fill="${colour}" stroke="#000" stroke-opacity=".22" stroke-width="3"/>`;
const soil = {
  grass: '#b7d977',
  earth: '#dcc089',
  sand: '#f0d9a0',
  snow: '#f6fafb',
  ash: '#7a5850',
  leaf: '#e3b864',
  stone: '#cfc4ae',
};

/**
 * Both sides get the same drawing, moved but not mirrored; `draw` is called once for each side.
 */
const pair = (x: number, y: number, size: number, draw: () => string) => at(-x, y, draw(), size) + at(x, y, draw(), size);
/** Things of the items' kit are drawn in 100 by 100. */
const put = (art: string, x: number, y: number, size: number) => at(x - size / 2, y - size, art, size / 100);
/**
 * Here x is the middle and y the bottom edge, thanks to put(). The windmill at 62, -2 with size
 * 112 is scaled by 1.12 and fills the square from x 6 to 118 and from y -114 to -2.
 */
const thing = (name: string, x: number, y: number, size: number, tone = tones.gold) => put(painted(name, tone), x, y, size);

/** A flag on its pole. */
const flag = (x: number, y: number, colour: string, height = 70) =>
  rod(`M${x} ${y}V${y - height}`, '#8a5a34', 3, 4) +
  shape(
    `M${x + 2} ${y - height}Q${x + 18} ${y - height - 8} ${x + 36} ${y - height}L${x + 30} ${y - height + 11}L${x + 36} ${y - height + 23}Q${x + 18} ${y - height + 15} ${x + 2} ${y - height + 23}Z`,
    colour,
    3,
  );

/** By the name of the town, from the back to the front. */
const looks: Record<string, () => string> = {
  桃溪渡: () =>
    base(soil.grass) +
    at(-78, -8, land.blossom(), 1.1) +
    at(76, -14, land.blossom(), 1.3) +
    at(0, -8, house({ tile: '#d86a8a', width: 140 }), 0.86) +
    at(-66, 14, land.blossom(), 0.7) +
    at(70, 24, junk('#f7c3cf'), 0.56),
  稻香村: () =>
    base(soil.earth) +
    thing('windmill', 62, -2, 112, tones.wood) +
    at(-52, -14, yard.hut(), 0.9) +
    at(6, 2, yard.hut(), 0.96) +
    thing('wheat', -88, 16, 44) +
    at(70, 16, cart(), 0.7),
  翠竹寨: () =>
    base(soil.grass) +
    pair(76, -8, 0.84, land.bamboo) +
    at(0, -16, tower('#5a8a4a'), 0.98) +
    pair(46, -4, 0.74, () => yard.hut()) +
    at(0, 14, palisade(170), 0.86),
  // A pond with a pale shore takes the place of base(), as wide as the shadow there, so the town
  // keeps the same footprint.
  莲塘镇: () =>
    '<ellipse cy="4" rx="128" ry="30" fill="#5fb4cc" stroke="#efe2b4" stroke-width="7"/>' +
    pair(62, -10, 0.68, () => house({ tile: '#5a9a8a', width: 130 })) +
    at(0, -2, house({ tile: '#4a8f7a', floors: 2, terrace: 16 }), 0.8) +
    put(things.lotus(), -88, 16, 34) +
    put(things.lotus(), 90, 18, 34) +
    put(things.lotus(tones.white), 44, 28, 26),
  听雨阁: () =>
    base(soil.grass) +
    at(84, -4, land.pine(), 0.96) +
    at(-6, 0, pavilion('#4a7f9a'), 1.2) +
    at(-90, 8, land.bamboo(), 0.7) +
    thing('scroll-unfurled', 66, 20, 46, tones.paper),
  栖霞港: () =>
    base(soil.earth) +
    at(-50, -10, house({ tile: '#c8713a', floors: 2, width: 120 }), 0.74) +
    thing('lighthouse', 50, -2, 128, tones.white) +
    at(6, 20, junk('#f0d9a8'), 0.66) +
    at(94, 10, jars(2), 0.8),
  枫林寨: () =>
    base(soil.leaf) +
    pair(84, -12, 1.2, land.maple) +
    at(0, -8, gate(190, '#a8483a'), 0.78) +
    at(0, 14, palisade(210), 0.7) +
    flag(-66, 8, '#e07a3a', 78),
  红叶寺: () =>
    base(soil.leaf) +
    at(52, -8, pagoda(4, '#b5362a'), 0.82) +
    at(-34, -2, house({ tile: '#d89c35', width: 130, terrace: 20 }), 0.78) +
    at(-98, 4, land.maple(), 0.86) +
    at(20, 18, censer(), 0.9) +
    put(things.chest(), 82, 22, 46),
  铁索关: () =>
    at(-84, 8, peak(108, 140, '#b08048')) +
    at(84, 8, peak(108, 152, '#a8743c')) +
    at(0, 4, gate(160, '#5a6a74'), 0.82) +
    line('M-74 -60Q0 -24 74 -64', C.ink, 9) +
    `<path d="M-74 -60Q0 -24 74 -64" fill="none" stroke="#b9c2c8" stroke-width="5" stroke-dasharray="9 5"/>`,
  麦浪集: () =>
    base(soil.earth) +
    at(-58, -18, stall('#e0a030'), 0.82) +
    at(56, -18, stall('#4b9a6e'), 0.82) +
    at(0, 4, stall(), 1) +
    put(things.sack(), -92, 18, 42) +
    at(76, 16, cart(), 0.7) +
    flag(98, -14, C.gold, 84),
  中州城: () =>
    base(soil.stone) +
    at(0, -28, house({ floors: 3, tile: '#d89c35', width: 150, terrace: 6 }), 0.66) +
    pair(82, -12, 0.6, () => house({ floors: 2, tile: '#c8912f', width: 110 })) +
    at(0, 16, gate(290, '#b5362a'), 0.66) +
    pair(52, 22, 0.7, () => lion(1)),
  望海楼: () =>
    base(soil.grass) +
    at(0, 0, house({ floors: 3, tile: '#3f7fa8', width: 150, terrace: 18 }), 0.78) +
    at(-90, 6, land.pine(), 0.8) +
    thing('spyglass', 84, 12, 54, tones.copper),
  // cloud() takes its place and size itself and needs no at(). The clouds come after the pagoda,
  // so they drift in front of it.
  蓬莱岛: () =>
    at(-60, 0, peak(130, 130, '#6fae8a'), 1) +
    at(62, 2, peak(120, 108, '#7fbe98'), 1) +
    at(0, 2, pagoda(5, '#8a6ac0'), 0.74) +
    land.cloud(-70, -40, 0.5, '#fff', 0.9) +
    land.cloud(72, -64, 0.42, '#fff', 0.9) +
    at(-84, 12, land.blossom(), 0.7) +
    put(things.chest(tones.gold, tones.purple), 66, 20, 48),
  流沙驿: () =>
    at(-60, 8, dune(150)) +
    at(68, 12, dune(130)) +
    at(-40, -4, tent('#e0c08a', '#d8553f'), 0.92) +
    at(36, 2, tent('#d0a86e'), 0.8) +
    sightAt('camel', 88, 14, 70, tones.copper),
  月牙集: () =>
    '<ellipse cy="8" rx="120" ry="24" fill="#5fc0c4" stroke="#f3e3b4" stroke-width="8"/>' +
    sightAt('palm-tree', -88, 4, 104, tones.jade) +
    sightAt('palm-tree', 92, 8, 88, tones.jade) +
    at(-32, 0, stall('#4a7fb0'), 0.84) +
    at(40, 6, stall('#c8713a'), 0.84) +
    flag(4, -62, C.gold, 40),
  鹿鸣原: () =>
    base(soil.grass) +
    at(-40, -10, tent('#f0e4c8', '#4b9a6e'), 1) +
    at(34, -4, tent('#e0cda4', '#4b9a6e'), 0.86) +
    sightAt('deer', 88, 14, 72, tones.copper) +
    sightAt('deer', -92, 14, 54, tones.wood) +
    at(0, 18, fence(150), 0.8),
  演武城: () =>
    base(soil.stone) +
    at(0, -20, house({ floors: 2, tile: '#5a4a6a', width: 150 }), 0.86) +
    at(0, 12, wall(250), 0.5) +
    at(-82, 16, rack(), 0.86) +
    at(82, 16, yard.target(), 1.1) +
    thing('crossed-swords', 0, -92, 50, tones.silver) +
    flag(-104, -14, C.red, 84) +
    flag(92, -24, C.red, 84),
  镇海堡: () =>
    base(soil.stone) +
    pair(72, -6, 0.86, () => tower('#4a6a8a')) +
    at(0, 4, gate(170, '#3b5f86'), 0.84) +
    thing('pirate-flag', 0, -96, 54, tones.iron) +
    at(-94, 22, junk('#3a3440'), 0.6) +
    thing('cannon', 92, 24, 50, tones.iron),
  // The side towers are 104 high and stand at y 2, so their tops lie at -102. The poles start at
  // -98, a little lower, and so seem planted in the wall. A change of the height must move the
  // flags too.
  黄沙堡: () =>
    at(0, 8, dune(250)) +
    at(0, -14, mud(150, 78)) +
    pair(72, 2, 1, () => mud(46, 104)) +
    flag(-72, -98, '#d8553f', 50) +
    flag(72, -98, '#d8553f', 50),
  // The niches alternate between two rows: at x -66, -22, 22 and 66 their feet are at y -30, -60,
  // -30 and -60. The upper ones end near -98, still below the ridge of the cliff. The archway
  // comes later and covers whatever it overlaps.
  千佛窟: () =>
    at(0, 10, cliff()) +
    [-66, -22, 22, 66].map((x, i) => at(x, -30 - (i % 2) * 30, niche(), 0.8)).join('') +
    at(0, 12, archway(110, '#c8912f'), 0.8) +
    put(things.chest(), 84, 24, 50),
  冰河关: () =>
    base(soil.snow) +
    at(0, 6, gate(230, '#7fa8c4'), 0.86) +
    pair(94, 12, 0.9, ice) +
    flag(-84, -66, '#4a7fb0', 50) +
    flag(70, -66, '#4a7fb0', 50),
  // The brick tower is 104 high with a coping of 12 on top, so it ends at -116. The fire starts at
  // -112, within that coping, and leaves no gap.
  狼烟台: () =>
    base(soil.stone) +
    at(0, 4, wall(200), 0.66) +
    at(0, 0, brick(84, 104)) +
    flames(0, -112, 1.15) +
    pair(80, 6, 1, () => brick(40, 64)),
  龙门港: () =>
    base(soil.earth) +
    at(-60, -12, house({ tile: '#3f7f8a', width: 120 }), 0.76) +
    at(34, -6, archway(150, '#3f7f8a'), 1) +
    thing('dragon-head', 34, -84, 50, tones.gold) +
    at(70, 22, junk('#d8553f'), 0.68) +
    at(-94, 14, crane(), 0.66),
  寒霜城: () =>
    base(soil.snow) +
    at(0, -26, house({ floors: 3, tile: '#a9cfe6', wall: '#e6eff4', pillar: '#4a7fb0', width: 140, terrace: 4 }), 0.68) +
    at(0, 14, gate(270, '#7fb4d4'), 0.62) +
    pair(98, 10, 0.86, () => land.pine('#7fa8a4')),
  雪狼堡: () =>
    base(soil.snow) +
    at(-40, -10, tent('#c9d6de', '#6a7f8a'), 1) +
    at(40, -6, tent('#b4c4ce'), 0.92) +
    at(0, 16, palisade(200), 0.8) +
    thing('wolf-head', 0, -62, 66, tones.white),
  // Tall ice stands behind the pagoda and small ice before it, which is why pair() is called on
  // both sides of it in the sum.
  玄冰塔: () => base(soil.snow) + pair(64, -2, 1.5, ice) + at(0, 2, pagoda(6, '#5a9fd0'), 0.68) + pair(30, 14, 0.9, ice),
  天池: () =>
    at(-70, -4, peak(140, 126, '#9fb4c6', '#ffffff')) +
    at(70, -4, peak(140, 138, '#a9bccb', '#ffffff')) +
    '<ellipse cy="4" rx="100" ry="22" fill="#7cc6e4" stroke="#ffffff" stroke-width="7"/>' +
    at(0, 2, pavilion('#6a58a0'), 0.84) +
    thing('paper-crane', 76, 12, 42, tones.white),
  焦骨原: () =>
    base(soil.ash) +
    thing('animal-skull', 0, 4, 122, tones.paper) +
    pair(88, 4, 1, () => deadTree('#4a3430')) +
    at(-54, 16, tent('#7a5a50', '#d8553f'), 0.5) +
    at(58, 18, tent('#6a4c44', '#d8553f'), 0.5),
  熔铁营: () =>
    base(soil.ash) +
    at(-62, -6, furnace(96), 0.98) +
    at(62, -6, furnace(96), 0.98) +
    at(0, 2, house({ tile: '#5a4444', wall: '#b08a74', pillar: '#4a2c24', width: 120, lit: true }), 0.8) +
    flames(-62, -104, 0.7) +
    flames(62, -104, 0.7) +
    thing('anvil', 0, 26, 44, tones.iron),
  天魔城: () =>
    base('#4a2f34') +
    pair(72, -4, 1, () => peak(110, 128, '#6a4450', '#3a2430')) +
    pair(92, 4, 1, () => spire(150)) +
    at(0, 6, gate(190, '#6a2a5a'), 0.84) +
    thing('horned-skull', 0, -74, 74, tones.red) +
    flames(-104, 14, 0.6) +
    flames(104, 14, 0.6),
};
/** Where monsters come and go. */
const lair = () =>
  base('#6a5a6a') +
  shape(
    'M-104 6Q-112 -54 -66 -82Q-40 -126 12 -112Q70 -118 84 -70Q114 -46 104 6Q0 26 -104 6Z',
    fade('#8a7a90', '#5a4a62', '#443850'),
    4.5,
  ) +
  shape('M-46 10V-26Q-40 -70 0 -70Q42 -70 46 -26V10Q0 20 -46 10Z', '#1c1222', 4) +
  [-18, 18]
    .map(
      x => `<ellipse cx="${x}" cy="-34" rx="9" ry="6" fill="#ffd23f"/><ellipse cx="${x}" cy="-34" rx="3" ry="6" fill="#c23a2e"/>`,
    )
    .join('') +
  shape('M-40 -50L-30 -28L-20 -62M40 -50L30 -28L20 -62', '#e6dcc6', 3) +
  thing('skull-crossed-bones', -82, 20, 46, tones.paper) +
  pair(96, 12, 0.8, () => deadTree('#4a3848'));

/**
 * Unlike thing(), this hands the size to sight() and places the result unscaled.
 */
function sightAt(name: string, x: number, y: number, size: number, tone = tones.wood): string {
  return at(x, y, sight(name, size, tone));
}

/** Walls of rammed earth. */
function mud(width: number, height: number): string {
  // The battlements are short strokes 18 apart, starting 9 in from the left edge: a width of 150
  // gives 8 of them, from x -66 to 60. They are drawn twice, first 13 wide in ink and then 7 wide
  // in the colour of earth, which leaves a dark rim of 3 on either side.
  const w = width / 2;
  return (
    shape(`M${-w - 6} 0L${-w} ${-height}H${w}L${w + 6} 0Z`, fade('#f0d9a0', '#d4a868', '#b98848'), 4) +
    line([...Array(Math.floor(width / 18)).keys()].map(i => `M${-w + 9 + i * 18} ${-height - 5}v2`).join(''), C.ink, 13) +
    line([...Array(Math.floor(width / 18)).keys()].map(i => `M${-w + 9 + i * 18} ${-height - 5}v2`).join(''), '#e6c88c', 7) +
    shape(`M-9 0V-22Q0 -34 9 -22V0Z`, '#4a2c1a', 3) +
    line(`M${-w * 0.6} ${-height * 0.6}h8M${w * 0.4} ${-height * 0.7}h8`, '#6b4428', 5)
  );
}

function brick(width: number, height: number): string {
  const w = width / 2;
  // There is a row of bricks for every full 15 of height, and odd rows are shifted by 9 so that
  // the joints don't line up. A height of 104 gives 6 rows, from y -10 up to -85.
  const rows = Array.from(
    { length: Math.floor(height / 15) },
    (_, i) => `M${-w + 8 + (i % 2) * 9} ${-10 - i * 15}h12m12 0h12`,
  ).join('');
  return (
    shape(`M${-w} 0L${-w * 0.8} ${-height}H${w * 0.8}L${w} 0Z`, fade('#d6c3a0', '#a48c66'), 4) +
    line(rows, '#7d6a4c', 2.6, 0.6) +
    shape(`M${-w * 0.96} ${-height}H${w * 0.96}V${-height - 12}H${-w * 0.96}Z`, '#e0cda4', 3.6)
  );
}

/**
 * The fire rises from the point given, about 64 high before scaling, with a bright core laid over
 * it.
 */
function flames(x: number, y: number, size: number): string {
  return at(
    x,
    y,
    shape(
      'M-24 0Q-32 -24 -14 -36Q-14 -22 -6 -24Q-10 -50 10 -64Q6 -42 20 -34Q32 -20 22 0Q0 8 -24 0Z',
      fade('#ffd23f', '#f07a2c', '#d8341c'),
      3.4,
    ) + light('M-10 0Q-14 -14 -2 -24Q2 -12 10 -14Q14 -4 8 1Q0 4 -10 0Z', 1, '#fff3b0'),
    size,
  );
}

/**
 * The outline has fixed numbers, and the niches of 千佛窟 are placed to suit them; a new outline
 * needs new places for those.
 */
function cliff(): string {
  return (
    shape(
      'M-124 6L-112 -70L-88 -104L-40 -116L-8 -132L44 -118L90 -108L114 -66L126 6Q0 24 -124 6Z',
      fade('#ecc98a', '#cf9c5c', '#b07c42'),
      4.5,
    ) + line('M-104 -64H-70M-50 -98H-8M30 -100H76M76 -20H112M-112 -16H-84', '#8a5a30', 3.4, 0.5)
  );
}

/** A figure that sits in the rock. */
function niche(): string {
  return (
    shape('M-20 0V-34Q0 -60 20 -34V0Z', '#5a3822', 3.4) +
    shape('M-15 0Q-14 -16 -6 -18H6Q14 -16 15 0Z', C.gold, 2.6) +
    disc(0, -26, 8, '#ffe29a', 2.6)
  );
}

/**
 * The heights follow `height` while the widths are fixed, so a taller spire is also more slender.
 * At 150 the shaft ends at -99, the brim flares out at -105 and the tip is at -150; the lit window
 * starts at -39.
 */
function spire(height: number): string {
  return (
    shape(
      `M-20 0L-15 ${-height * 0.66}L-24 ${-height * 0.7}L0 ${-height}L24 ${-height * 0.7}L15 ${-height * 0.66}L20 0Z`,
      fade('#7a4a6a', '#3a2438'),
      4,
    ) + shape(`M-6 ${-height * 0.4}Q0 ${-height * 0.54} 6 ${-height * 0.4}V${-height * 0.26}H-6Z`, '#ffb23c', 3)
  );
}

// Each is a file of its own: only those in view are loaded.
const drawn = new Map(towns.map(town => [String(pictureOf(town)), looks[town.name] ?? lair]));
// The number comes out of the file name as a string, hence the String() around the keys of
// `drawn`. A town whose name has no entry in `looks` gets the lair, and so does a number that
// belongs to no town. A town renamed in the plan must be renamed in `looks` too, or it turns into
// a lair without an error.
rule(
  'com/worldwar/{number}.png',
  ({ number }) => picture(WIDTH, HEIGHT, () => at(WIDTH / 2, FOOT, (drawn.get(number) ?? lair)())),
  () => drawn.keys(),
);
