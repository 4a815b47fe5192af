/*
 * Draws what a cell of a grid is put together from: grounds, locks, ticks, stars, count plates,
 * grade letters and the card frames of generals. Most pieces have a fixed name and go through
 * `grid`; those with a number in the address call `rule` themselves and turn the number into an
 * index of a colour table. Drawing runs only when a picture's `svg` is called, so a piece may use
 * a helper that is declared further down.
 */
import {
  at,
  bands,
  box,
  C,
  cell,
  corners,
  darker,
  disc,
  fade,
  glow,
  icon,
  letters,
  lighter,
  line,
  padlock,
  picture,
  plate,
  question,
  rarity,
  shape,
  star,
  sweep,
  tick,
} from '../kit';
import { rule } from '../rules';
import { redDot } from './house';

/**
 * Takes a function because `fade`, `glow`, `sweep` and `bands` throw when called before the
 * picture is being drawn.
 */
const grid = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/grid/${name}.png`, () => picture(width, height, draw));

// Grade 1 is common, 2 and up follow the rarities.
rule('com/grid/image_gridBg{grade:0-8}.png', ({ grade }) =>
  picture(110, 110, () => cell(110, rarity[Math.min(Math.max(Number(grade) - 1, 0), 6)])),
);
/**
 * The fill covers all but 2 units of the half-transparent ink, which remains as a soft rim. Build
 * `fill` inside the drawing function, as the callers do.
 */
const slot = (fill: string) =>
  box(0, 0, 110, 110, 12, C.ink, '', 0, 'fill-opacity=".55"') +
  box(2, 2, 106, 106, 10.5, fill) +
  box(5, 5, 100, 100, 8, 'none', C.gold3, 2, 'stroke-opacity=".8"') +
  corners(9, 9, 92, 92, line('M1 16V1H16', C.gold2, 2, 0.7));
grid('image_gridBgKong', 110, 110, () => slot(fade('#3a2a20', '#5a4535')));
grid('image_gridBgGray', 110, 110, () => cell(110, ['#a39d92', '#5f594f']));
grid('image_gridBgBF', 110, 110, () => cell(110, ['#d9c08a', '#9a7a48']));
// `plus` is declared below this line. That works because the arrow function runs only after the
// whole module has loaded.
grid('image_gridAdd', 110, 110, () => slot(fade('#3a2a20', '#5a4535')) + at(30, 30, plus(50)));

/**
 * The bars run from 0.14 to 0.86 of the size, and the round caps of the ink add 0.15 at both ends,
 * so the sign fills its square. At 50 the ink is 15 wide.
 */
const plus = (size: number) => {
  const d = `M${size / 2} ${size * 0.14}V${size * 0.86}M${size * 0.14} ${size / 2}H${size * 0.86}`;
  return line(d, C.ink, size * 0.3) + line(d, '#f3d38a', size * 0.17);
};
grid('cm_icon_jia', 50, 50, () => plus(50));
// 9 + 32 + 9 make 50, which centres the smaller plus on the disc.
grid('cm_icon_jia2', 50, 50, () => disc(25, 25, 22, fade('#7cc79a', '#2c6c4a'), 3) + at(9, 9, plus(32)));

/**
 * Dark but see-through, so that what lies under it can still be made out.
 */
const mask = (size: number) => box(0, 0, size, size, 10, '#0f0805', '', 0, 'fill-opacity=".58"');
grid('image_mask1', 106, 106, () => mask(106));
grid('image_mask2', 98, 98, () => mask(98));
for (const [name, size] of [
  ['image_lock1', 44],
  ['image_lock2', 52],
  ['image_lock3', 52],
  ['image_lock5', 52],
] as const)
  grid(name, size, size, () => padlock(0, 0, size));
// Size 30 spans x 7 to 37. The strokes' centre line runs from about y 12 down to 35, since a tick
// rises above its `y`.
grid('image_gou', 44, 44, () => tick(7, 14, 30));
grid('frame_tishi', 32, 32, () => redDot(32));
grid('image_unknowncat', 96, 96, () => question(12, 14, 68, '#f3d38a'));
// The order matters: the disc with the tick lies over the upper left corner piece and must come
// after `corners`. `gold` is made in here because it is a gradient of this picture.
grid('frame_select', 122, 122, () => {
  const gold = fade('#fff6cf', '#f2bd4a');
  const corner = shape('M2 34V14Q2 2 14 2H34V9H16Q9 9 9 16V34Z', gold, 2.6);
  return (
    box(6, 6, 110, 110, 14, 'none', C.ink, 7) +
    box(6, 6, 110, 110, 14, 'none', gold, 3.4) +
    corners(1, 1, 120, 120, corner) +
    disc(24, 24, 19, fade('#7fdca4', '#2f8a5c'), 3.5) +
    line('M15 24L22 31L34 17', '#0e3a24', 9) +
    line('M15 24L22 31L34 17', '#fff', 5)
  );
});
// Has the same rectangle as `frame_select`, so the two frames lie exactly over each other.
grid(
  'frame_zuanzhong',
  122,
  122,
  () => box(6, 6, 110, 110, 14, 'none', C.ink, 8) + box(6, 6, 110, 110, 14, 'none', '#7fe0a4', 4.5),
);
grid('image_suipian', 40, 40, () => {
  return (
    shape('M6 8L16 3L22 8L34 6L37 18L32 24L35 33L22 37L15 33L5 35L3 22L9 16Z', fade('#e0bcfa', '#a264d6', '#5c2b8a'), 3) +
    icon('puzzle', 10, 10, 20, '#fff')
  );
});

// The slots of the gear, as quiet silhouettes.
['broadsword', 'chest-armor', 'boots', 'gem-pendant', 'crystal-growth', 'crystal-ball'].forEach((name, i) => {
  // The order of the list is the numbering: the broadsword is `image_equip1`, the ball
  // `image_equip6`.
  grid(`image_equip${i + 1}`, 80, 80, () => icon(name, 4, 4, 72, '#e9cf9b', 'fill-opacity=".38"'));
});

/**
 * Light, base and deep, in the order in which `star` runs them from top to bottom. `satisfies`
 * checks the triples and still keeps the exact names as keys.
 */
export const starTones = {
  grey: ['#b5aca0', '#7d7468', '#544c42'],
  gold: ['#fff6b8', '#ffd23f', '#e08a12'],
  red: ['#ffc0a0', '#f2503a', '#a31a12'],
  violet: ['#f0ccff', '#b764ea', '#6a2b9c'],
  blue: ['#cdf1ff', '#4cb4f5', '#1a62ab'],
  jade: ['#d6ffdf', '#55cf8c', '#1d7a4a'],
  rose: ['#ffd9e6', '#ff6fa1', '#b5285c'],
  white: ['#ffffff', '#fff1c4', '#f0b93c'],
} as const satisfies Record<string, readonly [string, string, string]>;
/**
 * The index is the tier: 0 is grey, 1 gold, 7 white. The large stars 7 to 9 begin again with gold,
 * red and violet, so a new order here changes them too.
 */
const tiers = [
  starTones.grey,
  starTones.gold,
  starTones.red,
  starTones.violet,
  starTones.blue,
  starTones.jade,
  starTones.rose,
  starTones.white,
];
/**
 * A star reaches `r` up but only about 0.81 `r` down, so its centre lies a little below the
 * middle. At size 28 that leaves 3.6 units above the shape and 4.1 below, before the outline.
 */
const starPicture = (size: number, tone: readonly [string, string, string]) =>
  picture(size, size, () => star(size / 2, size * 0.53, size * 0.4, tone));
rule('com/grid/image_xingxing.png', () => starPicture(28, starTones.gold));
// Tier 1 is left out, as the name without a number already is the gold star. 8 and 9 are held at
// 7, white.
rule('com/grid/image_xingxing{tier:0|2-9}.png', ({ tier }) => starPicture(28, tiers[Math.min(Number(tier), 7)]));
rule('com/grid/image_xingxingV.png', () => starPicture(28, starTones.gold));
// From the seventh on one large star stands for all.
rule('com/grid/cm_star_{tier:0-6}.png', ({ tier }) => starPicture(36, tiers[Number(tier)]));
// The number stands at its right.
rule('com/grid/cm_star_{tier:7-9}.png', ({ tier }) =>
  picture(60, 60, () => star(24, 32, 23, tiers[[1, 2, 3][Number(tier) - 7]])),
);
rule('com/common/icon_xingxing.png', () => starPicture(32, starTones.gold));
rule('com/common/icon_xingxingweixuan.png', () => starPicture(32, starTones.grey));
grid('xinghun', 40, 40, () => disc(20, 20, 17, glow('#6a4a9c', '#1f1440'), 3) + star(20, 21, 11, starTones.violet));

// Plates of counts and levels in the corners of a cell.
grid(
  'frame_shuliang',
  108,
  25,
  () => `<path d="M0 0H108V17Q108 25 100 25H8Q0 25 0 17Z" fill="${sweep('#0f080500', '#0f0805b0')}"/>`,
);
// Lies in the upper right corner, mirrored.
grid('cm_dengjibg', 60, 36, () => '');
// Four colours stand at 0, 1/3, 2/3 and 1, so the middle third is solid and the ends fade out.
grid('bg_bannerzi', 130, 24, () => box(0, 0, 130, 24, 0, sweep('#1c100b00', C.ink, C.ink, '#1c100b00')));
grid('frame_jindutiaodi1', 48, 20, () => box(1, 1, 46, 18, 9, fade('#140a06', '#3a251a'), C.gold3, 2));
grid('frame_jindutiao1', 108, 16, () => {
  // The white strip is shorter than the bar by 6 units at either end, which keeps it clear of the
  // round ends.
  return box(0, 1, 106, 14, 7, fade('#a4e6be', '#4fae7c', '#2c6c4a')) + box(6, 3, 94, 4, 2, '#fff', '', 0, 'fill-opacity=".4"');
});

// Grades of generals as letters, plain and on a small plate.
const grades: Record<string, [light: string, deep: string]> = {
  SSS: ['#fff0a0', '#e2541c'],
  SS: ['#ffe48a', '#d87a12'],
  S: ['#ffd9a0', '#c8641c'],
  A: ['#f0c8ff', '#8a3fc0'],
  B: ['#bfe6ff', '#2f74b5'],
  C: ['#c6f5cf', '#2f8a55'],
  D: ['#eee6da', '#7d7468'],
};
// The width grows with the letters: `S` is 42 wide, `SS` 58, `SSS` 74.
for (const [grade, [high, deep]] of Object.entries(grades)) {
  const wide = 26 + grade.length * 16;
  // The letters are set at 0 0 and moved by the group, so the slant leaves their baseline in
  // place. Set directly at y 35, they would slip about 6 units to the left.
  const mark = (x: number, y: number, size: number) =>
    `<g transform="translate(${x} ${y}) skewX(-10)">${letters(grade, 0, 0, size, fade(high, lighter(deep, 0.15), deep), { width: 7 })}</g>`;
  grid(grade, wide, 44, () => mark(wide / 2 + 2, 35, 38));
  // Same width as the plain mark but lower, with smaller letters; the plate comes first so that it
  // lies under them.
  grid(`${grade}2`, wide, 36, () => plate(wide, 36, 10) + mark(wide / 2 + 2, 28, 27));
}

// Card frames of generals by rating, and the ground that shows through.
rule('com/grid/image_heroKuang_{rating:0-7}.png', ({ rating }) =>
  picture(160, 200, () => {
    // Ratings start at the second rarity and stop at the seventh: 0 takes index 1, and 5, 6 and 7
    // all take index 6.
    const [high, deep] = rarity[Math.min(Number(rating) + 1, 6)];
    // The boxes shrink by 2, 3 and 2 units a side, so ink, gold and a dark line stay visible as
    // rims. The band at the bottom darkens from clear to 0.85, and the corner pieces come last to
    // lie over the rims.
    return (
      box(0, 0, 160, 200, 14, C.ink) +
      box(2, 2, 156, 196, 12.5, fade('#fff0bf', C.gold, C.gold2)) +
      box(5, 5, 150, 190, 10, darker(deep, 0.45)) +
      box(7, 7, 146, 186, 9, glow(lighter(high, 0.25), deep, 0.8, 0.4)) +
      `<path d="M8 17Q8 8 17 8H143Q152 8 152 17V60Q80 84 8 60Z" fill="#fff" fill-opacity=".13"/>` +
      box(7, 150, 146, 43, 9, bands([0, darker(deep, 0.6), 0], [1, darker(deep, 0.6), 0.85])) +
      box(9, 9, 142, 182, 7.5, 'none', lighter(high, 0.4), 1.5, 'stroke-opacity=".6"') +
      corners(2, 2, 156, 196, shape('M0 26V12Q0 0 12 0H26Q28 5 22 6H14Q6 6 6 14V22Q5 28 0 26Z', fade('#fff4c9', '#e0a94a'), 2))
    );
  }),
);
