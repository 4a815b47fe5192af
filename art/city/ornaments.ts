/*
 * Draws the small things between the buildings and lists where they stand. The drawings are
 * strings of SVG about their own foot at (0, 0), and the two tables pair them with a place on the
 * map and sometimes a size. The ground of the city sorts the ornaments among its plants by y and
 * keeps plants away from them, while what is afloat goes down soon after the water, below streets
 * and bridges. The tables hold functions, so nothing is drawn until the ground is painted.
 */
import { lantern } from '../items/objects';
import { at, C, disc, fade, light, line, rod, shadow, shape } from '../kit';
import { house, pavilion, roof, stall } from '../scenery/buildings';
import { blossom, tree } from '../scenery/land';
import { cart, fence, jars } from './buildings/parts';

// What fills the gaps between the buildings. Everything stands on (0, 0).

const well = () =>
  shadow(0, 4, 34, 9, 0.28) +
  rod('M-22 -4V-52M22 -4V-52', '#a1703f', 4.6, 4) +
  rod('M-22 -40H22', '#8a5a34', 3, 4) +
  line('M4 -40V-16', C.ink, 2.6) +
  shape('M-28 -20Q0 -30 28 -20V-2Q0 12 -28 -2Z', fade('#d6cab2', '#a29478'), 3.4) +
  `<ellipse cy="-20" rx="21" ry="6" fill="#2d5a6e" stroke="${C.ink}" stroke-width="3"/>` +
  at(0, -50, roof(58, 18, '#8a6a4a'));

/**
 * The table comes first, then a stool at 34 on either side, and the two cups last so that they lie
 * on its top.
 */
const table = () =>
  shape('M-20 -12H20L16 2H12L14 -8H-14L-12 2H-16Z', '#9a6a3c', 2.8) +
  [-34, 34].map(x => shape(`M${x - 7} -8H${x + 7}V2H${x - 7}Z`, '#b07c48', 2.6)).join('') +
  disc(-6, -15, 3.6, '#f4ecd8', 2) +
  disc(6, -15, 3.6, '#7fc0d8', 2);

/** An old tree with wishes in its branches, and tea below it. */
const wishingTree = () =>
  at(0, 0, tree('#5fa64a'), 2) +
  [-34, -12, 14, 40].map((x, i) => line(`M${x} ${-84 - (i % 2) * 16}v20`, C.red, 4.4)).join('') +
  at(-66, 14, table(), 0.9) +
  at(56, 20, table(), 0.8);

/**
 * Four beds from back to front with seven plants each. The index of the bed picks its colour, so
 * another bed needs another colour in the list.
 */
const garden = () =>
  [0, 1, 2, 3]
    .map(i => {
      // Beds lie at y -36, -22, -8 and 6, and each is moved 3 to the right of the one behind it,
      // which slants the plot.
      const y = -36 + i * 14;
      return (
        line(`M${-52 + i * 3} ${y}H${52 + i * 3}`, '#8a6238', 8) +
        Array.from({ length: 7 }, (_, k) =>
          disc(-44 + i * 3 + k * 15, y - 4, 5, ['#7fc25a', '#f08a3c', '#8fd06a', '#d85a7a'][i], 2),
        ).join('')
      );
    })
    .join('') + at(4, 18, fence(124), 0.9);

/**
 * Takes the tile first and returns the drawing, the form the table below asks for. The farther
 * house is drawn first so that the nearer one overlaps it.
 */
const homestead = (tile: string) => () =>
  at(-34, -8, house({ width: 96, tile: '#8a7a68', terrace: 4 }), 0.62) +
  at(22, 0, house({ width: 108, tile, terrace: 4 }), 0.7) +
  at(-46, 8, jars(2), 0.8);

const streetLamp = () => rod('M0 2V-52M0 -50H14', '#7a4e2c', 4, 4) + at(2, -50, lantern(), 0.24);

/**
 * Leaves are circles pressed flat to lie on the water: a radius of 12 becomes 18 by 7.4. The
 * flowers come after them and stand on top.
 */
const lotus = () =>
  [
    [-40, 4, 12],
    [-14, -8, 10],
    [10, 8, 13],
    [40, -4, 11],
  ]
    .map(
      ([x, y, r]) =>
        `<ellipse cx="${x}" cy="${y}" rx="${r * 1.5}" ry="${r * 0.62}" fill="#5aa868" stroke="#2f6f4a" stroke-width="2.4"/>`,
    )
    .join('') +
  [
    [-14, -14],
    [34, -10],
  ]
    .map(([x, y]) =>
      shape(
        `M${x - 9} ${y + 4}Q${x - 10} ${y - 8} ${x} ${y - 13}Q${x + 10} ${y - 8} ${x + 9} ${y + 4}Q${x} ${y + 9} ${x - 9} ${y + 4}Z`,
        fade('#ffd3e0', '#f08fae'),
        2.4,
      ),
    )
    .join('');

/** The island of the pagoda and the way to it, over the lake. */
const island = () =>
  `<ellipse cy="-8" rx="128" ry="50" fill="#2f7f9c" fill-opacity=".5"/><ellipse cy="-14" rx="118" ry="44" fill="#e8d9a4" stroke="#a98a52" stroke-width="4"/><ellipse cy="-18" rx="102" ry="35" fill="#a6d069"/>` +
  at(-76, -20, blossom(), 0.9) +
  at(82, -12, blossom(), 0.8);

/**
 * One path stroked four times, from wide to narrow: shadow, outline, planks and the seam in the
 * middle. The outline of 28 around planks of 20 leaves a rim of 4 on both sides.
 */
const zigzag = (points: string) =>
  line(points, '#1d4f62', 30, 0.35) + line(points, C.ink, 28) + line(points, '#d9a86c', 20) + line(points, '#8a5a34', 2.4, 0.7);

/**
 * The order of the entries is free, since they are sorted by y before drawing, and a missing size
 * counts as 1. In the city an entry also keeps plants from a box reaching 84 to each side and 90
 * up and down, so moving one changes where trees grow.
 */
export const ornaments: readonly (readonly [x: number, y: number, draw: () => string, size?: number])[] = [
  [420, 772, well],
  [800, 720, homestead('#7d97a3')],
  [1560, 724, wishingTree, 0.85],
  [1740, 948, () => pavilion('#4a9a74'), 0.78],
  [1905, 1010, garden, 0.9],
  [1600, 1400, homestead('#9a7a62')],
  [2800, 864, homestead('#7a8f7a')],
  [2280, 680, () => stall('#e0a030'), 0.6],
  [1290, 968, cart, 0.7],
  [80, 900, garden, 0.9],
  [1720, 690, homestead('#8a7a9a')],
  ...[
    [300, 598],
    [700, 632],
    [1000, 648],
    [1420, 606],
    [1640, 630],
    [2060, 640],
    [640, 946],
    [900, 922],
    [1330, 890],
    [1700, 860],
    [2140, 848],
    [1910, 1230],
    [300, 1164],
    [780, 1150],
    [1260, 1160],
  ].map(([x, y]) => [x, y, streetLamp, 0.9] as const),
];

/** What lies on the water. */
export const afloat: readonly (readonly [x: number, y: number, draw: () => string, size?: number])[] = [
  [2490, 1190, () => zigzag('M-30 0L20 -8L44 18L92 4')],
  [2660, 1200, island],
  [2560, 1440, lotus],
  [2790, 1080, lotus],
  [2760, 1560, lotus, 1.2],
  [2620, 1030, lotus, 0.8],
  [1100, 1560, lotus, 0.9],
  [1150, 1090, lotus, 0.6],
];

/** The arch through which the river comes into the city. */
export const waterGate = () =>
  shape('M-48 0V-66H48V0Z', fade('#d6c3a0', '#a08a64'), 4) +
  shape('M-34 2V-24Q0 -58 34 -24V2Z', '#1f4a5c', 4) +
  light('M-30 2V-6H30V2Z', 0.9, '#4fa9c6') +
  line('M-20 2V-34M-7 2V-42M7 2V-42M20 2V-34', '#8a6a48', 4) +
  at(0, -64, roof(104, 24, '#8a6a5a'));
