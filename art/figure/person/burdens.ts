/*
 * Draws, as SVG markup, the things a figure carries or that float behind it. An entry of the table
 * joins strings from the kit's helpers, and since SVG paints in document order, whatever comes
 * later in a sum covers what came before. Entries that follow the wearer's colours take them from
 * the Look; the others ignore it, yet can be called with one all the same. Burden is derived from
 * the table's keys, so the table alone decides which names exist.
 */
import { C, darker, disc, fade, light, lighter, line, rod, shape } from '../../kit';
import type { Look } from './look';

const wicker = () => fade('#e3bd7c', '#a9773c');
/**
 * Two strokes, 9 and 18 below y, the lower one 4 shorter because the basket narrows. With y at -20
 * they fall at -11 and -2, within a basket that runs from -22 to about 6.
 */
const weave = (x: number, y: number) => line(`M${x - 15} ${y + 9}H${x + 15}M${x - 13} ${y + 18}H${x + 13}`, '#8a5c2c', 2);

/**
 * The load isn't moved to x here: the caller must build it around the same x, as pole does with
 * -66 and 66. It goes between ropes and basket so that the wicker hides its foot: heap's discs
 * reach down to -17.5, while the rim lies at -22.
 */
const hanging = (x: number, load: string) =>
  line(`M${x} -64L${x - 14} -20M${x} -64L${x + 14} -20`, '#7a5a34', 2.6) +
  load +
  shape(`M${x - 19} -22H${x + 19}L${x + 14} 4Q${x} 8 ${x - 14} 4Z`, wicker(), 3.4) +
  weave(x, -20);

const heap = (x: number, colour: string, y = -25) =>
  [-10, 0, 10].map((dx, i) => disc(x + dx, y - (i === 1 ? 5 : 0), 7.5, colour, 2.8)).join('');

/**
 * Content is drawn upright around its own origin, pointing to negative y; the group turns it
 * clockwise first and then moves it to (x, y). A ray of the halo with its tip at (0, -84) and a
 * turn of 90 ends at (85, -98). Content gets the index, not the angle, so flags can tell its two
 * left banners by i < 2.
 */
const around = (turns: readonly number[], content: (i: number) => string, x = 1, y = -98) =>
  turns.map((turn, i) => `<g transform="translate(${x} ${y}) rotate(${turn})">${content(i)}</g>`).join('');
const eight = [0, 45, 90, 135, 180, 225, 270, 315];

/** What hangs on somebody's back or floats behind him: drawn at the hips like the body, the head's middle at (1, -98). */
export const burdens = {
  // Both heaps come before the basket, whose front covers their lower part. The last call of light
  // lays a shade, as its colour is dark.
  basket: () =>
    heap(-46, '#7fae4a', -68) +
    heap(-28, '#e0705a', -66) +
    shape('M-68-64H-10L-16-12Q-38-4-60-12Z', wicker(), 3.6) +
    line('M-66-48H-12M-64-34H-14M-62-21H-16', '#8a5c2c', 2.4) +
    light('M-66-62H-52L-50-12Q-58-10-60-12Z', 0.25, '#5a3a18'),
  // The two strings cross near (-27, -47), and the red disc is painted last to sit on that
  // crossing.
  bundle: () =>
    shape('M-48-62Q-26-78-6-62Q4-44-8-28Q-28-20-46-30Q-58-46-48-62Z', fade('#f0e2c4', '#c3a578'), 3.6) +
    line('M-50-52Q-28-40-6-54M-28-72Q-24-48-30-24', '#9c7c50', 3) +
    disc(-28, -48, 4.5, C.red, 2.6),
  // The rod comes last to cover the upper ends of the ropes: at x = -66 and 66 its curve passes at
  // about -64, just where hanging starts them.
  pole: () => hanging(-66, heap(-66, '#e88a3c')) + hanging(66, heap(66, '#7fae4a')) + rod('M-78-62Q0-74 78-62', '#a1703f', 6, 4),
  /** The four banners of a general on the stage. */
  flags: ({ cloth, accent, trim }: Look) =>
    around(
      [-50, -25, 24, 48],
      i =>
        rod('M0 0V-128', trim, 3, 5) +
        shape(`M0-126L${i < 2 ? -44 : 44}-104L${i < 2 ? -38 : 38}-62L0-74Z`, i % 3 ? accent : lighter(cloth, 0.15), 3.4) +
        shape(`M0-118L${i < 2 ? -30 : 30}-100L${i < 2 ? -27 : 27}-76L0-84Z`, i % 3 ? lighter(cloth, 0.15) : accent, 2) +
        disc(0, -130, 4.4, trim, 2.4),
      0,
      -44,
    ),
  /** More than one can draw. */
  blades: ({ trim, accent }: Look) =>
    around(
      [-58, -36, -14, 14, 36, 58],
      () =>
        shape('M-5-60L-4-116L0-128L4-116L5-60Z', '#dfe6ec', 3) +
        line('M0-64V-114', '#8fa0ae', 2) +
        shape('M-11-62H11L9-54H-9Z', trim, 2.6) +
        rod('M0-52V-40', accent, 4, 4),
      0,
      -40,
    ),
  // Drawn upright and then tilted as a whole, 28 degrees to the left. The shafts start at -12,
  // below the rim at -20, so the case has to follow them to hide their ends.
  quiver: ({ trim, cloth }: Look) =>
    `<g transform="translate(-30-58) rotate(-28)">${
      [-8, 0, 8]
        .map(
          x =>
            rod(`M${x}-12V-40`, '#c99a5c', 2.6, 4) +
            shape(`M${x - 5}-50L${x}-42L${x + 5}-50V-32L${x}-26L${x - 5}-32Z`, '#e8574a', 2.2),
        )
        .join('') +
      shape('M-14-20H14L11 46Q0 52-11 46Z', darker(cloth, 0.3), 3.4) +
      line('M-13-10H13M-11 34H11', trim, 4)
    }</g>`,
  /** A disc of light behind the head. */
  halo: ({ trim, accent }: Look) =>
    `<circle cx="1" cy="-98" r="64" fill="${lighter(trim, 0.45)}" fill-opacity=".5"/><circle cx="1" cy="-98" r="62" fill="none" stroke="${C.ink}" stroke-width="10"/><circle cx="1" cy="-98" r="62" fill="none" stroke="${trim}" stroke-width="5"/>` +
    around(eight, i => shape('M-6-66L0-84L6-66Z', i % 2 ? accent : trim, 2.8)),
  moon: () =>
    disc(1, -100, 66, '#fdf6d4', 4) +
    light('M-40-128q14-12 22 2q-10 14-22-2ZM22-70q16-8 22 6q-14 10-22-6ZM-34-76q8-6 13 2q-6 7-13-2Z', 0.5, '#e4d39a'),
  // The hollow opens to the right with its inner edge near x = -38, which leaves room for the head
  // around (1, -98).
  crescent: ({ accent }: Look) =>
    shape('M-8-172Q-84-148-76-84Q-62-22 14-30Q-34-50-38-98Q-38-142-8-172Z', accent, 3.8) +
    line('M-34-148Q-66-124-62-82Q-54-50-24-40', lighter(accent, 0.5), 3.4, 0.8),
  /** Dark and light, turning into one another. */
  balance: ({ trim }: Look) =>
    disc(1, -98, 66, trim, 4) +
    disc(1, -98, 57, '#fbf7ea', 3) +
    `<path d="M1-154A56 56 0 0 1 1-42A28 28 0 0 0 1-98A28 28 0 0 1 1-154Z" fill="#2f2a3c"/><circle cx="1" cy="-126" r="8" fill="#2f2a3c"/><circle cx="1" cy="-70" r="8" fill="#fbf7ea"/>`,
  /** Struck in the clouds when it thunders. */
  drums: ({ trim, accent }: Look) =>
    `<circle cx="1" cy="-84" r="64" fill="none" stroke="${C.ink}" stroke-width="10"/><circle cx="1" cy="-84" r="64" fill="none" stroke="${trim}" stroke-width="4.4"/>` +
    around(
      [-112, -75, -38, 0, 38, 75, 112],
      () => disc(0, -64, 15, accent, 3.4) + disc(0, -64, 9.5, '#f6ead0', 2.4) + line('M2-70L-3-63H2L-2-57', C.ink, 2.2),
      1,
      -84,
    ),
  /** The wings of a bat. */
  batwings: ({ accent, cloth }: Look) =>
    [-1, 1]
      .map(
        side =>
          `<g transform="translate(0-50) scale(${side} 1)">${shape('M6 4Q30-60 92-78Q84-56 98-38Q80-34 82-10Q62-16 56 8Q40-4 28 16Z', darker(cloth, 0.45), 3.8)}${line('M10 2Q44-40 90-74M14 4Q50-24 94-38M16 6Q46-4 80-10', accent, 3)}</g>`,
      )
      .join(''),
  /** Silk that no wind can reach, and yet it flies. */
  silks: ({ accent, trim }: Look) =>
    [
      'M-28-44Q-96-62-80-120Q-60-176 4-172Q58-170 66-196Q70-214 52-214',
      'M28-46Q88-60 84-16Q80 14 104 16Q118 14 114 2',
      'M-28-40Q-70-30-72 0Q-74 22-92 18',
    ]
      .map(d => line(d, C.ink, 14) + line(d, accent, 8.4) + line(d, lighter(trim, 0.4), 2, 0.8))
      .join(''),
  /** Nine tails: an old fox. */
  tails: ({ hair }: Look) =>
    around(
      [-112, -84, -58, 58, 84, 112],
      () =>
        shape('M-7 0Q-26-50-10-84Q0-100 10-84Q24-50 7 0Z', lighter(hair, 0.1), 3.4) +
        light('M-12-74Q-8-96 0-98Q8-96 12-74Q4-64 0-70Q-5-64-12-74Z', 0.95),
      0,
      -14,
    ),
  /** Flames around the shoulders. */
  blaze: () =>
    shape(
      'M-36-10Q-84-30-70-78Q-62-66-54-66Q-72-108-44-136Q-44-118-34-112H36Q48-118 46-138Q76-108 58-66Q68-66 74-80Q88-30 38-10Z',
      '#e8502c',
      3.8,
    ) +
    light(
      'M-34-14Q-66-34-58-58Q-46-50-42-56Q-56-92-42-112Q-34-100-24-98H26Q36-100 44-114Q58-92 46-56Q50-50 62-60Q68-34 36-14Z',
      0.9,
      '#ffb63a',
    ),
  // The two discs overlap between -12 and -6, and the cord at -8 covers that seam. It is stroked
  // twice, 9 wide in ink and 4.6 in the accent, which leaves a rim of 2.2 on either side.
  gourd: ({ accent }: Look) =>
    `<g transform="translate(-36-30) rotate(-16)">${disc(0, 10, 22, '#d8923c') + disc(0, -20, 14, '#d8923c') + light('M4-30Q12-28 11-18Q8-24 3-24ZM6-4Q18 0 17 14Q12 2 5 2Z', 0.5) + shape('M-5-40H5V-31H-5Z', '#7a4a26', 2.8) + line('M-13-8H13', C.ink, 9) + line('M-13-8H13', accent, 4.6)}</g>`,
} satisfies Record<string, (look: Look) => string>;
/**
 * The table is checked with satisfies and not annotated as a Record, which would widen the keys to
 * string and this type with them.
 */
export type Burden = keyof typeof burdens;
