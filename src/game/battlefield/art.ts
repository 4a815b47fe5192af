/*
 * Draws the battlefield's pictures in code and registers them by path: the maps, three strongholds
 * with their actions, and the small pieces of the screens. Helpers return markup as strings; piece
 * and button wrap it into pictures of a fixed size, while the strongholds become actors built of
 * layers. Importing the module is enough, since its loops and calls run at once and hand the
 * drawing to rule and skeleton as callbacks.
 */
import {
  Actor,
  at,
  box,
  C,
  camp,
  cell,
  clipped,
  darker,
  disc,
  emblem,
  fade,
  glow,
  keys,
  lighter,
  line,
  picture,
  portrait,
  rod,
  rule,
  shape,
  skeleton,
  structures,
  things,
  tick,
  view,
  wave,
  yard,
} from '#art';
import { drawMap } from '../isometric/art';
import './chapters/art';
import { battlefields, FIRST_MAP } from './maps';

// A map's number is its place in the list counted from FIRST_MAP, so a battlefield inserted
// anywhere but at the end renumbers those after it.
battlefields.forEach((map, i) => void drawMap(FIRST_MAP + i, map));

// Strongholds, from a camp at the roadside to a fortress. Like other figures they shake when they are struck. What burns down stays.

const flag = (x: number, y: number, size: number, colour: string) => [
  { draw: () => at(0, 0, rod('M0 0V-84', '#7a4c30', 4, 5), size), solid: true, x, y },
  {
    // The cloth is a layer of its own because it moves and the pole does not. Both share the
    // origin at x and y, and the cloth begins 2 beside it, so it stretches and turns about the
    // pole without coming off.
    draw: () =>
      at(
        0,
        0,
        shape(
          'M2 -82Q24 -94 46 -82Q60 -74 74 -80L66 -62L74 -44Q58 -40 44 -48Q22 -58 2 -46Z',
          fade(lighter(colour, 0.15), darker(colour, 0.2)),
          4,
        ),
        size,
      ),
    solid: true,
    x,
    y,
    moves: { scaleX: wave(30, 0.08, 0, 2, 0.94), turn: wave(60, 2) },
  },
];

/**
 * The keys become the file names of the skeletons. Flags are listed apart from the body, as x, y
 * and size, because they wave while the body stands still.
 */
const strongholds: Record<number, { body: () => string; flags: [x: number, y: number, size: number][] }> = {
  20021: {
    body: () =>
      at(-70, -14, structures.tent('#b98a6a'), 1.9) +
      at(74, -6, structures.tent('#c9a07a'), 2.2) +
      at(0, 22, camp.barricade(), 1.5),
    flags: [[-6, -20, 2.2]],
  },
  20022: {
    body: () =>
      at(0, -20, structures.tent('#b98a6a'), 2.4) +
      at(-120, 0, structures.tower('#7a4a5a'), 1.7) +
      at(120, 0, structures.tower('#7a4a5a'), 1.7) +
      at(0, 22, yard.palisade(210), 1.5),
    flags: [[0, -222, 1.6]],
  },
  20023: {
    body: () => at(0, 10, structures.gate(250, '#6a4a78'), 1.6),
    flags: [
      [-170, -130, 1.7],
      [150, -130, 1.7],
    ],
  },
};

// The entry's own body is renamed to draw, as the loop already uses that name for the key: 20021
// registers spine/hero/20021.sk.
for (const [body, { body: draw, flags }] of Object.entries(strongholds))
  skeleton(`spine/hero/${body}.sk`, () => {
    const all = flags.flatMap(([x, y, size]) => flag(x, y, size, '#7d57a8'));
    // Three puffs that start 4 frames apart. The third (i = 2) stays low and small until frame 8,
    // is densest at frame 14 and has faded out at frame 40 together with the others.
    const smoke = [-60, 10, 70].map((x, i) => ({
      draw: () => `<circle r="46" fill="${glow('#3a2c2a', '#3a2c2a00', 0.5, 0.5)}"/>`,
      solid: true,
      x,
      y: -60,
      moves: {
        y: keys([i * 4, 0], [40, -150]),
        scale: keys([i * 4, 0.6], [40, 1.8]),
        alpha: keys([0, 0], [i * 4 + 6, 0.9], [40, 0]),
      },
    }));
    // Walking and entering share the picture of standing, so a stronghold told to run stays as it
    // is. A blow shifts the body by 6, -5 and 3 and has it back at 0 by frame 16 of 20, so no
    // offset is left over; the flags do not shake with it. In death the flags are left out and the
    // smoke lies over the tinted body.
    return new Actor()
      .action(['stand', 'idle', 'animation', 'run', 'show', 'enter'], 60, [{ draw, solid: true }, ...all])
      .action(
        ['hit', 'hit2', 'hit3', 'stun'],
        20,
        [{ draw, solid: true, moves: { x: keys([0, 0], [3, 6], [7, -5], [11, 3], [16, 0]) } }, ...all],
        { once: true },
      )
      .action(['dead', 'dead2', 'die'], 40, [{ draw, solid: true, tint: '#7a6a64' }, ...smoke], { once: true })
      .done();
  });

// On the screens.

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/battlefield/${name}.png`, () => picture(width, height, draw));
const button = (name: string, sign: string, colour: string) => piece(name, 88, 88, () => emblem(88, sign, colour));

button('reward', 'open-treasure-chest', '#b06a1c');
button('ranking', 'laurels-trophy', '#8a5a1e');
button('support', 'shaking-hands', '#2e7d5b');
button('log', 'scroll-quill', '#2f6ea6');
button('map', 'treasure-map', '#84501a');
button('quick', 'crossed-swords', '#a8362b');
button('recall', 'return-arrow', '#7a4a2c');
piece('time', 40, 40, () => at(0, 0, things.hourglass(things.tones.gold), 0.4));
piece('own', 90, 10, () => box(0, 0, 90, 10, 4, fade('#9df0b0', '#3fa868'), '', 0));
piece('foe', 90, 10, () => box(0, 0, 90, 10, 4, fade('#ff9a80', '#c93a28'), '', 0));

/** A board whose end points to another chapter. */
const board = 'M8 8H206L236 44L206 80H8Z';
// The left board is the right one mirrored: x becomes 242 - x, so the tip at 236 lands at 6 and
// the blunt end at 8 lands at 234. The 242 has to stay equal to the width of the picture.
for (const [side, way] of [
  ['right', ''],
  ['left', 'translate(242 0) scale(-1 1)'],
] as const)
  piece(
    `sign-${side}`,
    242,
    88,
    () =>
      `<g transform="${way}">${shape(board, fade('#a06a3c', '#6f4526'), 5)}${line('M18 18H200M18 70H200', C.gold2, 2.5, 0.8)}</g>`,
  );

/**
 * The content is cut to the rounded inner area first. The two borders come afterwards and cover
 * the cut edge, so this order matters.
 */
const framed = (width: number, height: number, content: string) =>
  clipped(`<rect x="4" y="4" width="${width - 8}" height="${height - 8}" rx="16"/>`, content) +
  box(4, 4, width - 8, height - 8, 16, 'none', C.ink, 6) +
  box(8, 8, width - 16, height - 16, 13, 'none', C.gold2, 3);

piece('leader', 64, 64, () => at(0, 0, emblem(64, 'imperial-crown', '#af1741')));
piece('chosen', 118, 118, () => box(4, 4, 110, 110, 16, 'none', '#ffd75e', 7));
piece('tick', 48, 48, () => tick(24, 24, 40));
piece('army-chosen', 80, 80, () => box(3, 3, 74, 74, 16, 'none', '#e8a52c', 6));
for (const [state, colour] of [
  ['idle', '#3fa868'],
  ['away', '#3b6fa8'],
  ['hurt', '#c2412f'],
] as const)
  piece(`state-${state}`, 82, 32, () => box(2, 2, 78, 28, 9, fade(lighter(colour, 0.2), colour), C.ink, 3));
piece('place', 98, 98, () => cell(98, ['#cbb48a', '#a98c5e']) + shape('M44 26H54V44H72V54H54V72H44V54H26V44H44Z', C.cream, 3));
piece('recruits', 80, 80, () => emblem(80, 'spears', '#2e7d5b'));
piece('heroes', 80, 80, () => emblem(80, 'samurai-helmet', '#a8362b'));
piece('next', 34, 34, () => shape('M8 4L28 17L8 30Z', fade('#f0705a', '#a8281c'), 3.4));
piece('nobody', 600, 130, () => box(3, 3, 594, 124, 18, '#e9d6ac', '#b99a62', 3, 'stroke-dasharray="12 9"'));
piece(
  'fold',
  56,
  120,
  () => shape('M4 6H34Q52 20 52 60Q52 100 34 114H4Z', fade('#a06a3c', '#6f4526'), 5) + shape('M34 42L18 60L34 78Z', C.gold, 3),
);

const scenes = [
  ['won', 560, 200, 'dawn', 'camp', 960004],
  ['lost', 560, 200, 'dusk', 'plain', 960042],
  ['dzc_banner_zcjl01', 640, 180, 'autumn', 'camp', 960010],
  ['dzc_banner_zcbk02', 640, 180, 'dusk', 'city', 960006],
] as const;
// The figure is placed from the lower right corner, at 450, 196 in a picture of 560 by 200. It is
// part of the framed content, so whatever reaches beyond the frame is cut off.
for (const [name, width, height, mood, place, figure] of scenes)
  piece(name, width, height, () =>
    framed(
      width,
      height,
      view(width, height, name, { mood, place, horizon: 0.5, open: true }) +
        at(width - 110, height - 4, portrait(String(figure)), 0.5),
    ),
  );

// An army's way, with an arrow on each cell: 1 leads to the lower right, 2 to the upper right. Mirrored they lead to the left.

const ways: Record<string, string> = { 1: 'matrix(.63 .315 -.63 .315 46 24)', 2: 'matrix(.63 -.315 .63 .315 46 24)' };
// The pattern covers four pictures, two armies by two ways. The matrices lay a flat arrow onto the
// slanted cell around the centre 46, 24: the tip at 42, 0 comes to about 72, 37 for way 1 (lower
// right) and to about 72, 11 for way 2 (upper right).
rule('com/battlefield/{army:own|enemy}Way{way:1-2}.png', ({ army, way }) =>
  picture(92, 48, () => {
    const colour = army === 'own' ? C.gold : C.red;
    // Drawn pointing along the x axis around 0, 0, since the matrix does the turning, the
    // flattening and the shift to the centre.
    const arrow = shape('M-40 -13H4V-30L42 0L4 30V13H-40Z', fade(lighter(colour, 0.4), colour), 5);
    return `<g transform="${ways[way]}">${arrow}</g>`;
  }),
);

// Above a stronghold that can be taken again at once.
rule('{language:cn|tw|us|en|vi|kr|ru}/battlefield/dzc_kesuzhan.png', () =>
  picture(
    74,
    64,
    () =>
      disc(37, 32, 28, fade('#fff0a8', C.gold, '#b9741c'), 4) + shape('M18 18L36 32L18 46ZM36 18L56 32L36 46Z', '#c2412f', 3.4),
  ),
);
