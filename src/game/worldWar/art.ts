/*
 * Draws the pictures of the world war as SVG text and ties each to the path under which it is
 * asked for. `piece` serves those that are the same in all languages, while paths with a language
 * in them are given to `rule` directly. Parts are joined as strings, and what comes later in the
 * string lies over what came before, so their order matters. `badge` and `scenery` hold what
 * several pictures share.
 */
import {
  at,
  box,
  C,
  clipped,
  darker,
  disc,
  fade,
  glow,
  land,
  lighter,
  line,
  picture,
  rule,
  shape,
  stamp,
  structures,
  things,
  view,
} from '#art';
import { peak, volcano } from './map/sights/art';

const { painted, tones } = things;
/**
 * The name becomes the path, so 'lair' answers for `com/worldwar/lair.png`. Width and height are
 * also the space in which `draw` places its shapes; what reaches beyond is cut off.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/worldwar/${name}.png`, () => picture(width, height, draw));

// On the map.

/** Under a town's name, to be stretched. */
piece(
  'wenzidi',
  64,
  32,
  () => box(1.5, 1.5, 61, 29, 9, fade('#fffaf0', '#f1dfb8'), C.ink, 3) + box(4.5, 4.5, 55, 23, 6, 'none', C.gold2, 1.5),
);
/** A pennant for one word. */
const badge = (name: string, colour: string) =>
  piece(
    name,
    50,
    76,
    () =>
      shape('M9 24V72L25 60L41 72V24Z', fade(colour, darker(colour, 0.3)), 3.5) +
      disc(25, 27, 22.5, glow(lighter(colour, 0.35), colour, 0.8, 0.3), 3.5) +
      `<circle cx="25" cy="27" r="17.5" fill="none" stroke="${C.gold}" stroke-width="2"/>`,
  );
// The three differ in colour alone. No word is drawn: the ring leaves 35 px across for a text laid
// over it.
badge('icon_jiang', '#e0902a');
badge('icon_zhan', C.red);
badge('icon_gantanhao', '#3f7fb8');
piece('lair', 64, 64, () => at(2, 2, painted('horned-skull', tones.red), 0.6));

// What a buff raises.
rule('{language:cn|tw|us|vi|kr|ru|en}/worldwar/icon_{kind:1-2}.png', ({ kind }) =>
  picture(60, 60, () =>
    at(3, 2, kind === '1' ? painted('crossed-swords', tones.orange) : painted('heart-plus', tones.jade), 0.54),
  ),
);

// In the dialogs.

piece('box', 100, 100, () => things.chest());
// From the bottom up: shadow, rim, lighter top. The shadow is the rim moved down by 6, so it ends
// at 122 + 20 + 6 = 148, just inside the 150 px.
piece('base', 150, 150, () => {
  // Left open on purpose: each use adds its own colours and closes the tag.
  const rim = '<ellipse cx="75" cy="122" rx="66" ry="20"';
  return (
    `${rim} fill="#000" fill-opacity=".22" transform="translate(0 6)"/>` +
    `${rim} fill="${fade('#e9c98a', '#a9763c')}" stroke="${C.ink}" stroke-width="4"/>` +
    `<ellipse cx="75" cy="116" rx="55" ry="14" fill="${fade('#fff0c8', '#e6c07a')}" stroke="${C.gold3}" stroke-width="2"/>`
  );
});
// The stamp bears a word, so the languages are split between this rule and the next. A language
// belongs in exactly one of them; one left out of both would match neither.
rule('{language:cn|tw|vi|kr|ru}/worldwar/won.png', () => stamp('已抽中', '#2c8a5a', 26));
rule('{language:us|en}/worldwar/won.png', () => stamp('Won', '#2c8a5a', 26));

/** A strip for an answer: at rest, pressed and chosen. */
piece('answer', 560, 216, () =>
  [
    ['#fffaf0', '#f1e0ba', '#c7a56b'],
    ['#f1e0ba', '#e6cf9c', '#c7a56b'],
    ['#e2f4d8', '#b4dfa6', C.jade],
  ]
    .map(([high, low, edge], i) =>
      at(
        0,
        i * 72,
        box(2, 2, 556, 66, 16, fade(high, low), edge, 3.5) + (i === 2 ? box(7, 7, 546, 56, 12, 'none', '#fff', 2) : ''),
      ),
    )
    .join(''),
);
// The dark ring is painted after the clipped picture and covers radii from 48.5 to 53.5, which
// hides the cut edge at 51 and still fits into the half width of 55.
piece(
  'trader',
  110,
  110,
  () =>
    clipped(
      '<circle cx="55" cy="55" r="51"/>',
      box(0, 0, 110, 110, 0, fade('#f6dca4', '#d59a4c')) + at(6, 8, things.people(), 0.98),
    ) +
    `<circle cx="55" cy="55" r="51" fill="none" stroke="${C.ink}" stroke-width="5"/><circle cx="55" cy="55" r="48" fill="none" stroke="${C.gold}" stroke-width="2.5"/>`,
);

/** Framed like a painting, with round corners only where the paper can show behind them. */
const scenery = (draw: () => string, corner = 16) =>
  picture(
    576,
    260,
    () =>
      clipped(`<rect x="3" y="3" width="570" height="254" rx="${corner}"/>`, draw()) +
      box(3, 3, 570, 254, corner, 'none', C.ink, 6) +
      box(6.5, 6.5, 563, 247, corner * 0.8, 'none', C.gold2, 2.5),
  );

/** The lord's castle under a burning sky. */
rule('{language:cn|tw|us|vi|kr|ru|en}/worldwar/image_guankacatu4.png', () =>
  scenery(
    () =>
      view(576, 260, 'the last town', { mood: 'war', place: 'plain', horizon: 0.6 }) +
      at(96, 230, volcano(240, 170)) +
      at(486, 234, volcano(200, 136)) +
      at(214, 240, peak(150, 150, '#6a4450', '#3a2430')) +
      at(368, 240, peak(150, 164, '#6a4450', '#3a2430')) +
      at(288, 246, structures.gate(240, '#6a2a5a'), 0.94) +
      at(246, 78, painted('horned-skull', tones.red), 0.84) +
      line('M0 250H576', darker('#6d3a33', 0.2), 14, 0.5),
  ),
);
/** A pavilion in which somebody wise waits. */
rule('com/worldwar/image_guankacatu3.jpg', () =>
  scenery(
    () =>
      view(576, 260, 'a question', { mood: 'spring', place: 'garden', horizon: 0.5 }) +
      at(150, 240, structures.pavilion('#4a7f9a'), 1.3) +
      at(40, 244, land.bamboo(), 1.2) +
      at(420, 240, land.blossom(), 1.7) +
      at(332, 140, things.scroll(tones.red, 'uncertainty'), 0.96) +
      shape('M470 246L478 224H520L528 246Z', fade('#d8c5a0', '#a8906a'), 3.5) +
      at(474, 176, painted('teapot', tones.jade), 0.5),
    0,
  ),
);
