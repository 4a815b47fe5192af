/*
 * Draws the pictures of the guild realm as SVG markup and registers each under its file name in
 * com/familyMj. Every drawing is handed over as a function, not as a finished string. All of them
 * go through piece: place adds a landscape and a double frame, and two tables at the end turn cell
 * numbers into file names. Shapes are painted in the order in which their strings are joined, so
 * what comes later covers what comes before.
 */
import {
  at,
  box,
  C,
  clipped,
  disc,
  fade,
  glow,
  padlock,
  picture,
  random,
  rule,
  shadow,
  shape,
  star,
  structures,
  things,
  view,
} from '#art';

const { painted, tones } = things;
const { gate, stall, tent, wall } = structures;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/familyMj/${name}`, () => picture(width, height, draw));

// The valley of the realm, and the two places in it.

piece('ghmj_bg.jpg', 720, 1640, () =>
  view(720, 1640, 'secret realm', { mood: 'dusk', place: 'peaks', horizon: 0.2, open: true }),
);
piece('relic_bg.jpg', 720, 1640, () => {
  // The brown sheet comes after the landscape and darkens it by 45 percent, so that the cells
  // stand out against it.
  return (
    view(720, 1640, 'relic', { mood: 'dusk', place: 'peaks', horizon: 0.12, open: true }) +
    '<rect width="720" height="1640" fill="#1c0f0a" opacity=".45"/>'
  );
});

const place = (name: string, mood: 'dawn' | 'dusk', draw: () => string) =>
  piece(name, 640, 400, () => {
    // Land and drawing are clipped together to the rounded card. The two frames are joined after
    // that, outside the clip, so nothing drawn can cover them or cut their strokes.
    const land = view(640, 400, name, { mood, place: 'peaks', horizon: 0.45, open: true });
    return (
      clipped('<rect x="3" y="3" width="634" height="394" rx="20"/>', land + draw()) +
      box(3, 3, 634, 394, 20, 'none', C.ink, 5) +
      box(9, 9, 622, 382, 16, 'none', C.gold, 2.5)
    );
  });
const weathered = '#7d8a8c';
place('relic.png', 'dawn', () => {
  // Height counts upward from the ground at y 310. For a height of 130 the shaft runs from 180 to
  // 310 and its cap from 172 to 186, so the cap overlaps the shaft by 6 and leaves no gap.
  const pillar = (x: number, height: number) =>
    `<rect x="${x - 14}" y="${310 - height}" width="28" height="${height}" fill="${fade('#c9c6b6', '#77756c')}" stroke="${C.ink}" stroke-width="4"/>` +
    `<rect x="${x - 20}" y="${302 - height}" width="40" height="14" rx="3" fill="#b3b0a2" stroke="${C.ink}" stroke-width="4"/>`;
  return (
    shadow(320, 312, 260, 20) +
    at(320, 310, gate(320, weathered), 1.1) +
    pillar(90, 130) +
    pillar(150, 74) +
    pillar(500, 96) +
    pillar(560, 150)
  );
});
place('contest.png', 'dusk', () => {
  return (
    at(150, 300, tent('#c4453a'), 1.5) +
    at(490, 300, tent('#3f6fa8'), 1.5) +
    at(320, 310, wall(160), 0.8) +
    at(270, 190, things.chest(tones.gold, tones.red, true), 1)
  );
});

piece('treasure.png', 576, 300, () =>
  clipped(
    '<rect width="576" height="300" rx="16"/>',
    view(576, 300, 'treasure', { mood: 'dusk', place: 'peaks', horizon: 0.5, open: true }) +
      `<circle cx="288" cy="130" r="190" fill="${glow('#ffe9b0', '#ffe9b000', 0.5, 0.5)}"/>` +
      at(198, 24, things.chest(tones.gold, tones.red, true), 1.8),
  ),
);

/**
 * Drawn for a field of 64 by 64. Cell 14 uses it again at scale 1.44, moved by 9, which brings its
 * middle to 32 * 1.44 + 9, about 55, the centre of the disc there.
 */
const bolt = 'M36 6L16 36H29L24 58L48 26H34L42 6Z';
piece(
  'icon_shandianqiu.png',
  64,
  64,
  () => disc(32, 32, 28, glow('#c9f1ff', '#2f6fc4', 0.7, 0.35), 4) + shape(bolt, '#ffe27a', 3),
);
piece('star0.png', 60, 60, () => star(30, 31, 27, ['#8a7a68', '#6d5d4c', '#4f4236']));
piece('star1.png', 60, 60, () => star(30, 31, 27, ['#fff2b0', '#f4c23c', '#c97f16']));
piece('cleared.png', 130, 130, () => at(5, 5, things.medal(tones.gold, 'laurel-crown'), 1.2));
piece('lock.png', 44, 44, () => padlock(4, 4, 36));

for (const [name, draw] of [
  ['way_boxes', () => things.chest(tones.gold, tones.wood)],
  ['way_help', () => painted('shaking-hands', tones.paper)],
  ['way_shop', () => things.pouch(tones.red, 'two-coins')],
] as const)
  piece(`${name}.png`, 72, 72, () => disc(36, 36, 33, fade('#a8764a', '#5c3722'), 4) + at(12, 10, draw(), 0.48));

// What the cells of the relic hold: slabs cover the floor, all else stands on it.

piece('floor.png', 964, 832, () => {
  const chance = random('relic floor');
  // Seven columns and six rows, 132 apart: stone 16 is in column 2 and row 2, so at 284, 284. The
  // last column ends at 941, still inside the inner frame, which ends at 953.
  const stones = Array.from({ length: 42 }, (_, i) => {
    const x = 20 + (i % 7) * 132;
    const y = 20 + Math.floor(i / 7) * 132;
    // Each stone takes two numbers, first for its tone and then for its crack. One more call in
    // between would change the look of the stones after it.
    const tone = ['#6b5d50', '#72645a', '#645749'][Math.floor(chance() * 3)];
    const crack =
      chance() < 0.4 ? `<path d="M${x + 30} ${y + 20}l22 34l-12 26l26 30" fill="none" stroke="#3d3028" stroke-width="3"/>` : '';
    return `<rect x="${x + 3}" y="${y + 3}" width="126" height="126" rx="8" fill="${tone}" stroke="#3d3028" stroke-width="3"/>${crack}`;
  });
  return box(4, 4, 956, 824, 18, '#4a3c32', C.ink, 6) + box(11, 11, 942, 810, 14, 'none', '#b08a4a', 3) + stones.join('');
});

/**
 * The dark box reaches down to 131 and the light one to 121, so a strip of 10 shows below and
 * gives the slab its thickness.
 */
const slab = (light: string, deep: string, sign: string) =>
  box(5, 9, 126, 122, 14, '#3d2c1e', C.ink, 4) +
  box(5, 5, 126, 116, 14, fade(light, deep), C.ink, 4) +
  box(14, 14, 108, 98, 9, 'none', '#fff4d8', 2) +
  at(33, 28, painted(sign, tones.gold), 0.7);
/**
 * The keys become part of the file names. Slabs and objects share one series of names, so a number
 * may stand in just one of the two tables.
 */
const slabs: Record<number, () => string> = {
  1: () => slab('#9a8a78', '#6d5d4c', 'rune-stone'),
  3: () => slab('#f2d690', '#c08a3c', 'rune-stone'),
  5: () =>
    shadow(68, 118, 58, 12) +
    shape('M12 112Q4 78 30 56Q38 22 70 20Q104 16 110 52Q134 74 124 112Q68 128 12 112Z', fade('#b9b2a6', '#6a645c'), 5) +
    shape('M40 58Q58 40 78 46M84 72Q100 66 110 78', 'none', 4),
};
for (const [status, draw] of Object.entries(slabs)) piece(`map_modules_${status}.png`, 136, 136, draw);

/**
 * Both states share the stone arch. The open one has a lit doorway with three steps that narrow
 * upward, the closed one wood and a padlock.
 */
const door = (isOpen: boolean) =>
  shape('M10 104V44Q10 8 55 8Q100 8 100 44V104Z', fade('#c9c6b6', '#77756c'), 5) +
  shape('M26 104V50Q26 26 55 26Q84 26 84 50V104Z', isOpen ? glow('#fff2b0', '#e09a2c') : fade('#8a5a34', '#4f2f1a'), 4) +
  (isOpen ? shape('M30 104H80L74 92H36ZM38 90H72L67 80H43ZM46 78H64L61 70H49Z', '#a8845a', 2.5) : padlock(35, 50, 40));
const objects: Record<number, () => string> = {
  2: () => at(5, 5, things.drumstick()),
  7: () => at(5, 5, things.gourd(tones.jade)),
  9: () => at(55, 104, stall('#3f8a5a'), 0.86),
  10: () =>
    shadow(55, 102, 46, 8) +
    `<rect x="16" y="84" width="78" height="20" rx="4" fill="${fade('#b8b6a8', '#6f6f68')}" stroke="${C.ink}" stroke-width="4"/>` +
    at(10, 0, painted('stone-bust', tones.silver), 0.9),
  11: () => at(5, 5, things.chest(tones.silver, tones.wood)),
  12: () => door(false),
  13: () => door(true),
  14: () => disc(55, 55, 44, glow('#c9f1ff', '#2f6fc4', 0.7, 0.35), 5) + at(9, 9, shape(bolt, '#ffe27a', 3), 1.44),
  15: () => shadow(55, 102, 36, 7) + at(5, 4, painted('hooded-figure', tones.purple)),
  // The same chest as 17, with a padlock painted over it; change both together.
  16: () => at(5, 5, things.chest(tones.gold, tones.red)) + padlock(33, 46, 44),
  17: () => at(5, 5, things.chest(tones.gold, tones.red)),
};
for (const [status, draw] of Object.entries(objects)) piece(`map_modules_${status}.png`, 110, 110, draw);
