/*
 * Draws the pictures for both charm pages and registers them under the paths by which they are
 * loaded: two backdrops, the window and gloss of a reel, a strip of digits and the moving cat. The
 * cat's parts are functions that return markup around their own origin, and the skeleton at the
 * end places and moves them.
 */
import {
  Actor,
  at,
  bands,
  box,
  C,
  disc,
  fade,
  glow,
  keys,
  letters,
  light,
  line,
  picture,
  rule,
  shape,
  skeleton,
  things,
  wave,
} from '#art';
import { backdrop } from '../art';

/**
 * The cord is drawn first, so the lantern covers its lower end. It shifts with the scale: [30, 60,
 * 1] hangs at x = 30 + 55 = 85 and reaches down to y = 70.
 */
const lanterns = (...places: [x: number, y: number, scale: number][]) =>
  places.map(([x, y, scale]) => line(`M${x + 55 * scale} 0V${y + 10}`, C.ink, 4) + at(x, y, things.lantern(), scale)).join('');

backdrop(
  'com/merge/bg_zcjb.jpg',
  { mood: 'dusk', place: 'city', horizon: 0.3 },
  { shade: '#3a0e12', draw: () => lanterns([30, 60, 1], [590, 40, 1.1], [120, 10, 0.6], [510, 16, 0.6]) },
);
backdrop(
  'com/merge/festival.jpg',
  { mood: 'snow', place: 'village', horizon: 0.34, bare: true },
  { shade: '#10243c', draw: () => lanterns([20, 110, 0.8], [610, 90, 0.9]) },
);

/** Where the digits turn. */
rule('com/merge/window.png', () =>
  picture(
    110,
    110,
    () =>
      box(0, 0, 110, 110, 16, C.ink) +
      box(3, 3, 104, 104, 14, fade('#ffeab0', '#e6b653', '#a9702a')) +
      box(7, 7, 96, 96, 10, C.ink) +
      box(9, 9, 92, 92, 9, fade('#a32a22', '#c9402f', '#8c1f18')),
  ),
);
/** They are round like a drum: darker above and below. */
rule('com/merge/gloss.png', () =>
  picture(100, 110, () =>
    box(0, 0, 100, 110, 9, bands([0, '#1a0608', 0.75], [0.28, '#1a0608', 0], [0.72, '#1a0608', 0], [1, '#1a0608', 0.75])),
  ),
);

// Ten cells of 70 make up the 700, with a digit in the middle of its cell: 3 stands at 35 + 210 =
// 245. DigitPicture takes this as its skin, so keep the order and the equal widths.
rule('com/merge/font_hefuziti.png', () =>
  picture(700, 110, () =>
    [...'0123456789'].map((digit, i) => letters(digit, 35 + 70 * i, 92, 104, '#ffe9a8', { line: '#5a120e', width: 10 })).join(''),
  ),
);

/** A cat that beckons with its paw. Its feet stand at 0, 0. */
const fur = () => fade('#ffffff', '#fff4e0', '#ecd3b0');
/**
 * Drawn upwards from y = 0, so that a change of scaleY keeps the feet on the ground.
 */
const body = () =>
  shape('M-92 0Q-118 -88 -70 -150H70Q118 -88 92 0Q50 12 0 12Q-50 12 -92 0Z', fur()) +
  shape('M-60 8Q-72 -16 -48 -22Q-24 -22 -24 8ZM60 8Q72 -16 48 -22Q24 -22 24 8Z', fur(), 3.5) +
  at(-42, -104, things.coin(), 0.78) +
  light('M-84 -20Q-100 -86 -64 -140Q-80 -80 -66 -20Z', 0.5);
/**
 * The ears come first because the face has to cover their lower edge. At y = -172 the chin, 44
 * below the origin, reaches -128 and overlaps the top of the body at -150.
 */
const head = () =>
  shape('M-92 -40L-84 -110L-40 -84ZM92 -40L84 -110L40 -84Z', fur()) +
  shape('M-82 -58L-77 -92L-54 -78ZM82 -58L77 -92L54 -78Z', '#f08a8a', 2.5) +
  shape('M0 -92Q104 -92 104 -16Q104 44 0 44Q-104 44 -104 -16Q-104 -92 0 -92Z', fur()) +
  line('M-66 -20Q-48 -42 -30 -20M30 -20Q48 -42 66 -20', C.ink, 7) +
  shape('M-9 0H9L0 10Z', '#e06a6a', 3) +
  line('M0 10V16M0 16Q-12 28 -24 18M0 16Q12 28 24 18', C.ink, 4.5) +
  disc(-72, 10, 13, '#f8b0a8', 0.1) +
  disc(72, 10, 13, '#f8b0a8', 0.1) +
  line('M-84 -2L-118 -8M-84 12L-116 18M84 -2L118 -8M84 12L116 18', C.ink, 3) +
  shape('M-84 34Q0 70 84 34L80 52Q0 84 -80 52Z', C.red) +
  disc(0, 66, 15, fade('#fff0a8', C.gold, C.gold2), 4) +
  light('M-70 -62Q-20 -88 30 -80Q-30 -70 -70 -62Z', 0.8);
/**
 * The origin lies near the lower end, so a turn swings the raised tip.
 */
const paw = () =>
  shape('M-22 20Q-34 -70 -14 -96Q14 -116 34 -90Q44 -40 24 20Z', fur()) +
  line('M-4 -94Q-6 -78 0 -72M16 -94Q18 -80 12 -72', C.ink, 4);

// Three names share one action. Its moves run over the same length of 90, and the paw begins and
// ends at 0, so the loop has no jump; it beckons twice a round, at 22 and 67.
skeleton('spine/activity/zhaocaimao.sk', () =>
  new Actor()
    .action(['animation', 'idle', 'stand'], 90, [
      {
        draw: () => `<circle cx="0" cy="0" r="210" fill="${glow('#ffd978', '#ffd97800', 0.5, 0.5)}"/>`,
        solid: true,
        y: -140,
        moves: { scale: wave(90, 0.05, 0, 1, 1) },
      },
      { draw: body, solid: true, moves: { scaleY: wave(90, 0.012, 0, 1, 1) } },
      { draw: head, solid: true, y: -172, moves: { turn: wave(90, 2.2), y: wave(90, 2, 0.25) } },
      { draw: paw, solid: true, x: 96, y: -120, turn: 8, moves: { turn: keys([0, 0], [22, 34], [45, 0], [67, 34], [90, 0]) } },
    ])
    .done(),
);
