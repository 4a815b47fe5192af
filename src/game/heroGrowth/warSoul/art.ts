/*
 * Draws the pictures of the war souls and registers each under its path, singly through `piece` or
 * for the five kinds at once through a pattern in `rule`. A pattern hands its kind to `kindOf`,
 * whose icon and colour serve all pictures of that kind. The drawings are strings of SVG joined in
 * order, so a later part lies over an earlier one.
 */
import {
  at,
  bands,
  box,
  C,
  corners,
  darker,
  disc,
  emblem,
  fade,
  glow,
  icon,
  lighter,
  picture,
  random,
  rule,
  star,
  wanted,
} from '#art';

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/wuhun/${name}.png`, () => picture(width, height, draw));

/** The beasts of the sky, each in its own light. */
const kinds: readonly (readonly [icon: string, colour: string])[] = [
  ['dragon-spiral', '#3f9d78'],
  ['tiger-head', '#b9a26a'],
  ['eagle-emblem', '#d0523c'],
  ['turtle-shell', '#3f78b8'],
  ['unicorn', '#9358c0'],
];
/**
 * The kind comes out of the path as text and counts from 1: '1' gives index 0, the dragon. The
 * patterns admit 1 to 5 alone, as another number would give undefined and fail when taken apart.
 */
const kindOf = (kind: string) => kinds[Number(kind) - 1];

/**
 * The gradient runs from the colour to the same colour with alpha 00, so it fades without turning
 * grey. The two digits are appended, so `colour` has to be in a hex form that can take them.
 */
const light = (x: number, y: number, r: number, colour: string, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity="${opacity}"/>`;

/** The night in which its stars stand, with the beast itself far behind them. */
rule('com/wuhun/image_wuhunbg{kind:1-5}.jpg', ({ kind }) =>
  picture(720, 840, () => {
    const [name, colour] = kindOf(kind);
    // The kind is part of the seed, so the five skies are seeded apart. Each star draws four
    // numbers in a fixed order: x, y, radius, opacity. Another call between them would shift all
    // the stars that follow.
    const next = random(`sky ${kind}`);
    const stars = Array.from({ length: 90 }, () => {
      const x = next() * 720;
      const y = next() * 840;
      const r = 0.7 + next() * 1.9;
      return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r.toFixed(1)}" fill="#fff6dc" fill-opacity="${(0.25 + next() * 0.6).toFixed(2)}"/>`;
    });
    return (
      box(0, 0, 720, 840, 0, fade(darker(colour, 0.84), darker(colour, 0.62), darker(colour, 0.8))) +
      light(360, 420, 430, lighter(colour, 0.1), 0.5) +
      icon(name, 110, 150, 500, lighter(colour, 0.35), 'fill-opacity=".13"') +
      stars.join('')
    );
  }),
);

rule('com/wuhun/icon_wuhun{kind:1-5}.png', ({ kind }) => picture(60, 60, () => emblem(60, ...kindOf(kind))));

rule('com/wuhun/logo{kind:1-5}.png', ({ kind }) =>
  picture(456, 456, () => {
    const [name, colour] = kindOf(kind);
    // `dash` is optional: without it no `stroke-dasharray` is written and the circle is unbroken.
    const ring = (r: number, width: number, opacity: number, dash = '') =>
      `<circle cx="228" cy="228" r="${r}" fill="none" stroke="${lighter(colour, 0.45)}" stroke-width="${width}" stroke-opacity="${opacity}"${dash && ` stroke-dasharray="${dash}"`}/>`;
    // From back to front. The icon is drawn twice, first in ink 6 lower and then in light colours,
    // so the ink shows below it as a shadow.
    return (
      light(228, 228, 226, lighter(colour, 0.2), 0.65) +
      disc(228, 228, 172, fade(darker(colour, 0.5), darker(colour, 0.78)), 5) +
      ring(170, 4, 1) +
      ring(156, 2, 0.6, '3 12') +
      ring(196, 3, 0.5, '40 14') +
      icon(name, 100, 106, 256, C.ink) +
      icon(name, 100, 100, 256, fade('#ffffff', lighter(colour, 0.62), lighter(colour, 0.15)))
    );
  }),
);

/**
 * A coloured band around a hole of radius `inner`. For size 104 and inner 36, `r` is 52 and `wide`
 * is 13, so the band runs from 36 to 49. The ink beneath is 5 wider, from 33.5 to 51.5, and so
 * stays within the picture.
 */
const ring = (size: number, colour: string, inner: number) => {
  const r = size / 2;
  const circle = (radius: number, stroke: string, width: number) =>
    `<circle cx="${r}" cy="${r}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
  const wide = r - inner - 3;
  return (
    circle(inner + wide / 2, C.ink, wide + 5) +
    circle(inner + wide / 2, fade(lighter(colour, 0.55), colour, darker(colour, 0.3)), wide) +
    circle(inner + 1.5, C.gold, 2.5) +
    circle(r - 5, lighter(colour, 0.7), 1.4)
  );
};
rule('com/wuhun/icon_bg{kind:1-5}.png', ({ kind }) => picture(104, 104, () => ring(104, kindOf(kind)[1], 36)));
rule('com/wuhun/icon_max{kind:1-5}.png', ({ kind }) =>
  picture(124, 124, () => {
    // Eight spikes, 45 degrees apart. Their bases lie at 48 from the centre and the ring of 108
    // reaches 53.5, so the ring, drawn after them, covers the bases and leaves the tips at 61
    // standing out.
    const spikes = Array.from({ length: 8 }, (_, i) =>
      at(62, 62, `<path d="M-9 -48L0 -61L9 -48Z" fill="${C.gold}" stroke="${C.ink}" stroke-width="3"/>`, 1, i * 45),
    );
    return spikes.join('') + at(8, 8, ring(108, kindOf(kind)[1], 36)) + star(62, 14, 11, ['#fff6b8', '#ffd23f', '#e08a12']);
  }),
);
piece('round', 76, 76, () => '<circle cx="38" cy="38" r="38" fill="#fff"/>');
piece(
  'chosen',
  148,
  148,
  () => `${light(74, 74, 74, '#ffe9a0', 0.95)}<circle cx="74" cy="74" r="57" fill="none" stroke="#fff4c4" stroke-width="4"/>`,
);
piece('halo', 720, 720, () => light(360, 360, 360, '#ffe9b0', 0.35));

// Between two nodes.
const thread = (colour: string, core: string) =>
  box(0, 1, 48, 12, 6, colour, '', 0, 'fill-opacity=".35"') + box(1, 4, 46, 6, 3, core);
// As large as the lit lines, 48 by 14, because `drawLines` swaps one for the other as the skin of
// the same picture.
piece(
  'line_bg',
  48,
  14,
  () =>
    box(1, 4, 46, 6, 3, '#0e0a12', '', 0, 'fill-opacity=".75"') + box(2, 5.5, 44, 3, 1.5, '#9a94a8', '', 0, 'fill-opacity=".8"'),
);
piece('line', 48, 14, () => thread('#ffd75e', '#fff2c0'));
rule('com/wuhun/line_{kind:1-5}.png', ({ kind }) =>
  picture(48, 14, () => thread(kindOf(kind)[1], lighter(kindOf(kind)[1], 0.65))),
);

/** Around the sky. */
piece(
  'frame',
  80,
  80,
  () =>
    box(1.5, 1.5, 77, 77, 4, 'none', C.ink, 3) +
    box(4.5, 4.5, 71, 71, 3, 'none', fade('#ffe6a4', C.gold, C.gold2), 3) +
    corners(6, 6, 68, 68, `<path d="M0 0H20L0 20Z" fill="${C.gold}" stroke="${C.ink}" stroke-width="2"/>`),
);

piece('raise', 72, 72, () => emblem(72, 'upgrade', '#a8362b'));

// Numbers of levels: those that are reached, and those to come.
const plate = (fill: string, edge: string) => box(1.5, 1.5, 47, 33, 9, fill, edge, 2.5);
// Both plates have one shape and differ in colour alone, so a mark keeps its size when its level
// is reached.
piece('cm_frame_shuzidi', 50, 36, () => plate(bands([0, '#fff0c0'], [1, '#f0c877']), C.gold2));
piece('cm_frame_shuzhuiidi', 50, 36, () => plate('#ddd2bd', '#b0a48c'));

// Five icons for each kind. The server names them by the kind's first icon plus the node's index,
// so the last node of the first kind has 411 + 4 = 415.
wanted('com/skill/{icon:411-415|421-425|431-435|441-445|451-455}.png');
