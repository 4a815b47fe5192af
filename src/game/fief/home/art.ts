/*
 * Draws the pictures of the fief: the landscape, the empty plots, the bubble with its frame and
 * the buildings in their stages. Each rule ties a file path to a function that puts the drawing
 * together from back to front. The points of the hall, builds and mines come from ./plots, which
 * the scene uses as well; paths, grounds and clearings are worked out from them, so moving a plot
 * moves these too.
 */
import {
  at,
  bands,
  box,
  building,
  C,
  clipped,
  curve,
  darker,
  disc,
  fade,
  glow,
  land,
  light,
  lighter,
  line,
  picture,
  random,
  rod,
  rule,
  shadow,
  shape,
  things,
  view,
  yard,
} from '#art';
import { builds, hall, mines } from './plots';

const { tones } = things;
/**
 * Scales art from 100 units to size and sets the middle of its foot at x, y: size 52 at 72, 12
 * starts at 46, -40 with scale 0.52.
 */
const thing = (x: number, y: number, size: number, art: string) => at(x - size / 2, y - size, art, size / 100);

// The landscape: the fields before the mountains, with a path from the hall to every plot.

const WIDTH = 1440;
const HEIGHT = 1575;
const HORIZON = 330;

type Point = readonly [x: number, y: number];

/** Where the paths part. */
const square: Point = [720, 760];
/**
 * Every path shares a point with another, so that the network hangs together; a fork such as 560,
 * 690 has to change in both places.
 */
const paths: readonly (readonly Point[])[] = [
  [hall, square, mines[2], [720, 1300]],
  [square, [560, 690], builds[0], builds[4]],
  [square, [880, 690], builds[1], builds[5]],
  [[560, 690], builds[2]],
  [[880, 690], builds[3]],
  [square, mines[0], mines[3], mines[7]],
  [square, mines[1], mines[4], mines[8]],
  [mines[5], [720, 1300], mines[6]],
];
const brook: readonly (readonly [x: number, y: number, width: number])[] = [
  [40, 340, 30],
  [90, 560, 40],
  [60, 760, 52],
  [150, 930, 96],
  [110, 1080, 66],
  [60, 1280, 70],
  [130, 1600, 96],
];
const plots: readonly Point[] = [hall, ...builds, ...mines];

const trodden = paths.flatMap(path => curve.along(path));
/**
 * A tree may stand where it keeps clear of plots, paths and brook. Around a plot the box reaches
 * 120 px up and 96 down. A path's widest stroke is 52 px, so the 46 px from its middle leave 20
 * beside it. The brook is tested at its listed points: where it is 96 wide, 48 + 44 = 92 px to
 * either side.
 */
const isFree = (x: number, y: number) =>
  plots.every(([px, py]) => Math.abs(px - x) > 130 || y < py - 120 || y > py + 96) &&
  trodden.every(([px, py]) => Math.hypot(px - x, py - y) > 46) &&
  brook.every(([bx, by, width]) => Math.abs(bx - x) > width / 2 + 44 || Math.abs(by - y) > 120);

const fields = [
  [1330, 860, '#e3c86a'],
  [1190, 960, '#9fca5e'],
  [300, 930, '#e3c86a'],
  [1340, 1060, '#c6dc84'],
  [330, 1390, '#9fca5e'],
  [1110, 1390, '#e3c86a'],
] as const;

/**
 * Tries 900 random spots and keeps those that pass the tests. A size is drawn only for a tree that
 * is kept, so changing any test shifts the later random numbers and with them the rest of the
 * groves.
 */
function groves(): string {
  const next = random('fief');
  // The index worked out below is at least 0 and stays under (2 + 2 + 0.8) * 1.04 = 4.992, so it
  // needs just these five entries.
  const kinds = [land.blossom, land.tree, () => land.tree('#74b453'), land.pine, land.tree];
  const trees: { x: number; y: number; draw: () => string; size: number }[] = [];
  for (let i = 0; i < 900; i++) {
    const x = Math.round(next() * WIDTH);
    const y = Math.round(HORIZON + 24 + next() * (HEIGHT - HORIZON));
    // Each kind grows in its own part of the land.
    const draw = kinds[Math.floor((Math.sin(x / 170) + Math.cos(y / 210) + 2 + next() * 0.8) * 1.04)];
    // Height counts 1.4 times, so about 44 px are enough between trees one above the other,
    // against 62 side by side.
    const isApart = trees.every(tree => Math.hypot(tree.x - x, (tree.y - y) * 1.4) > 62);
    const isField = fields.some(([fx, fy]) => Math.abs(fx - x) < 120 && y > fy - 50 && y < fy + 130);
    if (isApart && !isField && isFree(x, y)) trees.push({ x, y, draw, size: 0.74 + next() * 0.26 });
  }
  // Three of each five trees stay. This goes by the order in which they were found, before the
  // sort, so the gaps are scattered over the land; after it, nearer trees are painted over farther
  // ones.
  const thinned = trees.filter((_, i) => i % 5 < 3).sort((a, b) => a.y - b.y);
  return thinned.map(({ x, y, draw, size }) => at(x, y, draw(), size.toFixed(2))).join('');
}

function field(x: number, y: number, colour: string): string {
  const rows = Array.from({ length: 6 }, (_, i) => `M${-64 + i * 5} ${-26 + i * 11}H${64 + i * 5}`).join('');
  return at(
    x,
    y,
    shape('M-76 -36H62L92 40H-48Z', colour, 3.5) +
      line(rows, darker(colour, 0.22), 5, 0.6) +
      line(rows, lighter(colour, 0.4), 2, 0.6),
  );
}

rule('com/fief/bg_fengdichangjing.jpg', () =>
  picture(WIDTH, HEIGHT, () => {
    const water = curve.band(brook);
    // Joined into one string, so that each stroke runs over all paths before the narrower one
    // covers it, and no edge is left across a crossing.
    const ways = paths.map(path => curve.smooth(path)).join('');
    return (
      view(WIDTH, 640, 'fief', { mood: 'spring', place: 'peaks', horizon: HORIZON / 640, open: true }) +
      box(-10, HORIZON, WIDTH + 20, HEIGHT, 0, bands([0, '#b7d482'], [0.5, '#a3c96c'], [1, '#8cb85a']), C.ink, 0) +
      land.meadow(WIDTH, HORIZON + 40, HEIGHT, 'fief meadow', '#cbe58c', '#6fa445') +
      [field(1330, 860, '#e3c86a'), field(1190, 960, '#9fca5e'), field(300, 930, '#e3c86a'), field(1330, 1060, '#c6dc84')].join(
        '',
      ) +
      `<path d="${water}" fill="#4fa9c6" stroke="#e8d9a4" stroke-width="12"/><path d="${water}" fill="#4fa9c6" stroke="#2f7f9c" stroke-width="4"/>` +
      clipped(`<path d="${water}"/>`, land.waves(0, HORIZON, 220, 1300, 'brook')) +
      line(ways, '#5f7a34', 52, 0.25) +
      line(ways, '#c9ad72', 42) +
      line(ways, '#ead9a8', 32) +
      plots
        .map(
          ([x, y]) =>
            `<ellipse cx="${x}" cy="${y + 2}" rx="${y === hall[1] ? 156 : 96}" ry="${y === hall[1] ? 46 : 30}" fill="#ead9a8" stroke="#c9ad72" stroke-width="5"/>`,
        )
        .join('') +
      groves()
    );
  }),
);

// Plots.

const stakes = (): string =>
  [
    [-78, 0],
    [-40, -24],
    [40, -24],
    [78, 0],
    [40, 24],
    [-40, 24],
  ]
    .map(([x, y]) => rod(`M${90 + x} ${44 + y}v-22`, '#a1703f', 5, 4))
    .join('');
const plot = (colour: string, sign: () => string) =>
  picture(
    180,
    96,
    () =>
      `<ellipse cx="90" cy="50" rx="84" ry="34" fill="${fade(lighter(colour, 0.2), colour)}" stroke="${C.ink}" stroke-width="3.5"/>` +
      at(68, 26, sign(), 0.44) +
      stakes() +
      line('M12 28Q50 -6 90 6Q130 -6 168 28M12 28Q50 56 90 52Q130 56 168 28', '#f4e2b0', 3),
  );
rule('com/fief/fd_kongdi_zyjz.png', () => plot('#c4a27a', things.ore));
rule('com/fief/fd_kongdi_gnjz.png', () => plot('#c9b06a', things.logs));
rule('com/fief/build.png', () =>
  picture(64, 64, () => disc(32, 32, 29, glow('#fff6dc', '#e6c07a'), 4) + at(10, 9, things.hammer(), 0.44)),
);

/** Over a building, with what it has made. */
rule('com/fief/bubble.png', () =>
  picture(92, 92, () => {
    const body = 'M14 3H78Q89 3 89 14V66Q89 77 78 77H57L46 89L35 77H14Q3 77 3 66V14Q3 3 14 3Z';
    return shape(body, fade('#fffaf0', '#f0dfb8'), 3.5) + box(8, 8, 76, 64, 7, 'none', C.gold2, 1.6);
  }),
);
rule('com/fief/full.png', () => picture(92, 80, () => box(3, 3, 86, 74, 11, 'none', '#e8503a', 5)));

// What stands there.

/** A hole in the rocks, and what lies in there. */
function mine(stage: number, rock: string, heap: (x: number, y: number, size: number) => string): string {
  // Grows from 90 at stage 1 to 126 at stage 4; the second heap, the cart and the hut join at
  // stages 2, 3 and 4.
  const high = 78 + stage * 12;
  const post = (x: number) => rod(`M${x} 2V-46`, '#a1703f', 9, 5);
  return (
    shadow(0, 4, 92, 14) +
    shape(
      `M-92 4L-78 -36L-50 ${-high * 0.8}L-16 ${-high}L26 ${-high * 0.9}L58 -56L92 4Z`,
      fade(lighter(rock, 0.3), darker(rock, 0.15)),
    ) +
    light(`M-50 ${-high * 0.8}L-16 ${-high}L-24 -56L-60 -34Z`, 0.3) +
    shape('M-28 4V-40Q0 -58 28 -40V4Z', '#2a1a12') +
    post(-28) +
    post(28) +
    rod('M-38 -48H38', '#b58a54', 10, 5) +
    heap(-66, 10, 40 + stage * 5) +
    (stage > 1 ? heap(66, 12, 36 + stage * 5) : '') +
    (stage > 2 ? at(0, 14, yard.cart(), 0.7) : '') +
    (stage > 3 ? at(-4, -high + 6, yard.hut(70), 0.7) : '')
  );
}

const smithy = (stage: number, tile: string, load: string) =>
  at(16, -8, yard.hall(stage, { floors: Math.min(stage, 2), tile, wall: '#e2c9a0', pillar: '#5a3622', lit: true }), 0.86) +
  at(-62, 4, yard.furnace(58 + stage * 10)) +
  thing(72, 12, 52, load);

/**
 * Keyed by the number of the kind; a kind named in the rule below but absent here would fail when
 * drawn.
 */
const drawn: Record<number, (stage: number) => string> = {
  1: stage => at(0, 0, building(`${stage}01`), 1.16),
  2: stage => mine(stage, '#b59a6a', (x, y, size) => thing(x, y, size, things.ingot())),
  3: stage => mine(stage, '#9aa2ad', (x, y, size) => thing(x, y, size, things.ore(tones.silver))),
  4: stage => mine(stage, '#8d83a8', (x, y, size) => thing(x, y, size, things.crystal())),
  5: stage => building(`${stage}04`),
  6: stage => building(`${stage}03`),
  7: stage => building(`${stage}05`),
  8: stage => smithy(stage, '#b0673a', things.ore(tones.copper)),
  9: stage => building(`${stage}06`),
  10: stage => building(`${stage}12`),
  11: stage => building(`${stage}20`),
  12: stage => building(`${stage}07`),
};

// For 1203 the stage is 2 and the kind 03, which gives key 3 and so a mine with silver ore. The
// foot stands 18 px above the lower edge.
rule('com/fief/building/1{stage:1-4}{kind:01|02|03|04|05|06|07|08|09|10|11|12}.png', ({ stage, kind }) => {
  const isHall = kind === '01';
  const [width, height] = isHall ? [360, 270] : [190, 176];
  return picture(width, height, () => at(width / 2, height - 18, drawn[Number(kind)](Number(stage)), isHall ? 1 : 0.82));
});
