/*
 * Draws the pictures of the jumping game as SVG: the sky, the landing mark and nine blocks. Each
 * rule ties a file name to a function that returns the markup. The blocks are built from two
 * bodies, crate and tub, whose tops share one size and place, so that the game can treat them
 * alike; small helpers draw what lies on the tops and sides.
 */
import { at, bands, C, darker, fade, icon, land, light, lighter, line, picture, random, rule, shadow, shape, sweep } from '#art';

const folder = 'com/subGame/subGame_jump';

/** High above the clouds, where the path leads up. */
rule(`${folder}/bg.jpg`, () =>
  picture(720, 1560, () => {
    const next = random('above the clouds');
    const clouds = Array.from({ length: 34 }, (_, i) => {
      // The clouds go from the top down to y = 1565, just past the lower edge. Further down they
      // get larger and denser: the first has size 0.6 and opacity 0.2, the last about 1.76 and
      // 0.47. From the nineteenth on they are pure white.
      const y = 80 + i * 45;
      const nearness = i / 34;
      return land.cloud(next() * 720, y, 0.6 + nearness * 1.2, nearness > 0.5 ? '#ffffff' : '#fdf2e4', 0.2 + nearness * 0.28);
    });
    // What comes later covers what comes earlier: sky, mountains, clouds.
    return (
      `<rect width="720" height="1560" fill="${bands([0, '#5f9fc4'], [0.45, '#a9d3e0'], [1, '#e6efe4'])}"/>` +
      at(0, 300, land.mountains(720, 330, 300, '#86b3c4', '#a8d1e1', 'peaks above')) +
      clouds.join('')
    );
  }),
);

/** Where he would come down. */
rule(`${folder}/mark.png`, () =>
  picture(
    64,
    42,
    () =>
      `<ellipse cx="32" cy="21" rx="26" ry="15" fill="#ffd75e" fill-opacity=".5" stroke="${C.ink}" stroke-width="9"/><ellipse cx="32" cy="21" rx="26" ry="15" fill="none" stroke="#ffd75e" stroke-width="5"/>`,
  ),
);

/** All tops are 140 by 84, around (80, 50). */
const DEPTH = 62;

/** Something with corners; what decorates its top and its right side lies flat on them. */
const crate = (top: string, side: string, onTop = '', onSide = '') =>
  shadow(80, 110 + DEPTH / 2, 62, 20, 0.2) +
  shape(`M10 50L80 92V${92 + DEPTH}L10 ${50 + DEPTH}Z`, fade(side, darker(side, 0.2))) +
  shape(`M150 50L80 92V${92 + DEPTH}L150 ${50 + DEPTH}Z`, fade(darker(side, 0.18), darker(side, 0.4))) +
  `<g transform="matrix(1 -.6 0 1 80 92)">${onSide}</g><g transform="matrix(1 .6 0 1 10 50)">${onSide}</g>` +
  shape('M80 8L150 50L80 92L10 50Z', fade(lighter(top, 0.2), top)) +
  light('M80 14L136 48L130 50L80 21L24 54L20 50Z', 0.3) +
  `<g transform="matrix(.7 .42 -.7 .42 80 50)">${onTop}</g>`;

/** Something round. */
const tub = (top: string, side: string, onTop = '', onSide = '') =>
  shadow(80, 82 + DEPTH, 66, 18, 0.2) +
  shape(`M10 50V${50 + DEPTH}A70 42 0 0 0 150 ${50 + DEPTH}V50Z`, sweep(lighter(side, 0.15), side, darker(side, 0.35))) +
  onSide +
  `<ellipse cx="80" cy="50" rx="70" ry="42" fill="${fade(lighter(top, 0.2), top)}" stroke="${C.ink}" stroke-width="4"/>` +
  `<g transform="matrix(1 0 0 .6 80 50)">${onTop}</g>`;

/**
 * An arc with the radii of the tub's top, bowed downwards, so that it seems to run around the
 * front. Its ends stay 2 inside the edge on both sides.
 */
const hoop = (y: number, colour: string, width = 6) => line(`M12 ${y}A70 42 0 0 0 148 ${y}`, colour, width);
/**
 * Drawn about the origin, because tub moves it to the middle of the top and flattens it to 0.6,
 * which makes the circle an ellipse like the rim: 70 across, 42 down.
 */
const circle = (r: number, colour: string, width = 5) =>
  `<circle r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
/**
 * Also about the origin; crate's matrix turns the square into a diamond. A half side of 50 would
 * fill the top exactly: (50, 50) goes to (80, 92), the front corner, so r has to stay below that.
 */
const frame = (r: number, colour: string) =>
  `<rect x="${-r}" y="${-r}" width="${2 * r}" height="${2 * r}" fill="none" stroke="${colour}" stroke-width="5"/>`;
const sign = (name: string, colour: string, size = 56) => icon(name, -size / 2, -size / 2, size, colour);
/**
 * A parabola that follows the front rim closely enough: the stud at x = 80 sits at y = 92, the one
 * at x = 30 at about 77.
 */
const studs = (colour: string) =>
  [30, 55, 80, 105, 130].map(x => `<circle cx="${x}" cy="${92 - ((x - 80) / 70) ** 2 * 30}" r="4" fill="${colour}"/>`).join('');

/** In the order of their looks: a stone, a drum, a box, a cake, books, a steamer, a gift, a melon, and a jar. */
const blocks: readonly (() => string)[] = [
  () => crate('#cfc8b8', '#a39a8a', frame(34, '#8d8576') + sign('yin-yang', '#8d8576', 46)),
  () =>
    tub(
      '#f4e6c8',
      C.red,
      circle(56, C.gold2) + sign('yin-yang', '#c7a56b'),
      hoop(70, C.gold) + hoop(104, C.gold) + studs(C.gold),
    ),
  () =>
    crate(
      '#d9a866',
      '#b98a4c',
      frame(38, '#8a5a2a') + line('M-38 -38L38 38M38 -38L-38 38', '#8a5a2a', 5),
      line('M4 20H66M4 42H66', '#7a4e30', 4),
    ),
  () =>
    tub(
      '#eab060',
      '#c98238',
      circle(54, '#a9622a') + sign('lotus', '#a9622a', 64),
      [24, 46, 68, 92, 114, 136].map(x => line(`M${x} ${88 - ((x - 80) / 70) ** 2 * 26}v44`, '#a9622a', 4, 0.7)).join(''),
    ),
  () =>
    crate(
      '#4a7fb0',
      '#f4e6c8',
      frame(36, C.cream) + sign('scroll-unfurled', C.cream, 44),
      line('M2 12H68M2 24H68M2 36H68M2 48H68', '#b59a6a', 2.5),
    ),
  () =>
    tub(
      '#ecd09a',
      '#d2a66a',
      [18, 36, 54].map(r => circle(r, '#b98a4c', 4)).join(''),
      hoop(66, '#8a5c2c', 7) + hoop(106, '#8a5c2c', 7),
    ),
  () =>
    crate(
      C.red,
      C.red,
      `${line('M-50 0H50M0 -50V50', C.gold, 14)}<circle r="14" fill="${C.gold}"/>`,
      line('M35 2V60', C.gold, 12),
    ),
  () =>
    tub(
      '#e8574a',
      '#3f8f4e',
      circle(62, '#e9f3d0', 9) +
        [0, 60, 120, 180, 240, 300]
          .map(turn => `<ellipse transform="rotate(${turn}) translate(0 -34)" rx="4" ry="8" fill="${C.ink}"/>`)
          .join(''),
      [34, 66, 98, 128].map(x => line(`M${x} ${90 - ((x - 80) / 70) ** 2 * 26}q8 20 0 44`, '#23562e', 7, 0.8)).join(''),
    ),
  () =>
    tub(
      '#e6edf2',
      '#dfe8f0',
      circle(54, '#4a7fb0') + sign('lotus-flower', '#4a7fb0', 60),
      hoop(70, '#4a7fb0') + hoop(104, '#4a7fb0', 10),
    ),
];

// The number in the file name is the index in blocks. A further look needs a wider range here, an
// entry there, and its shape at the same place in tops of values.ts.
rule(`${folder}/block{look:0-8}.png`, ({ look }) => picture(160, 170, blocks[Number(look)]));
