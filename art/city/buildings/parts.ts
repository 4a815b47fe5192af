/*
 * Draws the smaller pieces that city buildings are put together from, as strings of SVG markup
 * computed from sizes and colours alone. hall() chooses by stage between hut(), which carries a
 * roof from thatch(), and the tiled house() of the scenery. Where edges look irregular, the
 * variation comes from the loop index and not from chance, so the same arguments give the same
 * picture. The order in which strings are joined is the order of painting, which is why shadows
 * come first.
 */
import { at, C, darker, disc, fade, light, lighter, line, rod, shadow, shape } from '../../kit';
import { house, roof, type Style } from '../../scenery/buildings';

// Everything stands on (0, 0), like the houses.

const STRAW = '#d9b25c';

/** A roof of straw whose eaves lie on y = 0. */
export function thatch(width: number, height: number, straw = STRAW): string {
  const half = width / 2;
  // Runs from the left eave over the ridge to the right eave and back along a sagging lower edge.
  // For a width of 100 the eaves reach from -58 to 58 and the ridge from -20 to 20, with its
  // middle 7 above the height.
  const edge = `M${-half - 8} -4Q${-half * 0.7} ${-height * 0.7} ${-width * 0.2} ${-height}Q0 ${-height - 7} ${width * 0.2} ${-height}Q${half * 0.7} ${-height * 0.7} ${half + 8} -4Q${half * 0.5} 8 0 7Q${-half * 0.5} 8 ${-half - 8} -4Z`;
  let stalks = '';
  // One stalk every 9 units, leaving out both corners: a width of 112 gives twelve.
  for (let i = 1; i < width / 9; i++) {
    const x = -half + i * 9;
    // The upper end is drawn in to 0.42 of x, so the stalks lean together towards the ridge. The
    // remainders by 3 and 2 stagger the ends, which would otherwise form straight rows.
    stalks += `M${(x * 0.42).toFixed(0)} ${-height + 5 + (i % 3) * 3}L${x} ${-3 + (i % 2) * 5}`;
  }
  // The dark strip is the shade below the eaves. It falls on the wall only because hut() adds its
  // roof after the wall.
  return (
    light(`M${-half + 8} 4H${half - 8}V13H${-half + 8}Z`, 0.28, '#000') +
    shape(edge, fade(lighter(straw, 0.25), straw, darker(straw, 0.32))) +
    line(stalks, darker(straw, 0.45), 2.4, 0.55) +
    rod(`M${-width * 0.2} ${-height - 1}Q0 ${-height - 8} ${width * 0.2} ${-height - 1}`, darker(straw, 0.25), 6, 5)
  );
}

/** How everything begins: clay, posts and straw. */
export const hut = (width = 112) =>
  shadow(0, 4, width * 0.62, 12, 0.28) +
  shape(`M${-width * 0.42} -44H${width * 0.42}V0H${-width * 0.42}Z`, fade('#cfa974', '#e2c492')) +
  line(`M${-width * 0.3} -28h10M${width * 0.16} -14h12M${-width * 0.12} -34h9`, '#a97f4c', 3, 0.6) +
  shape(`M${-width * 0.14} 0V-34H${width * 0.1}V0Z`, '#4a2c1a', 3) +
  [-0.42, 0.42].map(x => rod(`M${width * x} 2V-46`, '#8a5a34', 5, 5)).join('') +
  at(0, -42, thatch(width * 1.12, width * 0.44));

/** Straw first, then tiles, then another floor, then wings and gold. */
export function hall(stage: number, style: Style): string {
  // The style has no effect on a hut. Leaving here also keeps stage - 1 below from becoming zero
  // floors.
  if (stage === 1) return hut(126);
  // The values after the spread overrule the style, so a flag or extra floors of the main house
  // are not repeated on its wings.
  const wing = (x: number) => at(x, -10, house({ ...style, width: 96, floors: 1, terrace: 8, flag: '' }), 0.72);
  const grand = stage === 4;
  // The wings come first so that the main house covers their inner ends: one on the left at stage
  // 3, both at stage 4. The style is spread last, so a caller can limit the floors: the logging
  // camp stays at two at stage 4, where stage - 1 would give three.
  return (
    (grand ? wing(-86) + wing(86) : stage === 3 ? wing(-76) : '') +
    house({ width: 128 + stage * 8, floors: stage - 1, terrace: 6 + stage * 4, ...style })
  );
}

/**
 * The height is that of the wall alone. The roof rises 44 above it and the knob a little more, so
 * a silo of 68 has the tip of its roof at y -112. The hoops follow the height, but the door is
 * always 24 high.
 */
export const silo = (height: number, tile: string, width = 58) =>
  shadow(0, 4, width * 0.6, 9, 0.28) +
  shape(`M${-width / 2} ${-height}V-4Q0 8 ${width / 2} -4V${-height}Z`, fade('#f2dfb4', '#d9b987')) +
  light(`M${-width / 2 + 3} ${-height}V-4Q${-width / 4} 2 ${-width / 4} 2V${-height}Z`, 0.16, '#7a4a20') +
  line(
    `M${-width / 2} ${-height * 0.34}Q0 ${-height * 0.34 + 11} ${width / 2} ${-height * 0.34}M${-width / 2} ${-height * 0.72}Q0 ${-height * 0.72 + 11} ${width / 2} ${-height * 0.72}`,
    '#a8362b',
    4,
  ) +
  shape('M-9 -6V-30H9V-6Z', '#6b3d22', 3) +
  shape(
    `M${-width * 0.66} ${-height + 4}Q${-width * 0.2} ${-height - 14} 0 ${-height - 44}Q${width * 0.2} ${-height - 14} ${width * 0.66} ${-height + 4}Q0 ${-height + 16} ${-width * 0.66} ${-height + 4}Z`,
    fade(lighter(tile, 0.25), darker(tile, 0.25)),
  ) +
  line(
    `M0 ${-height - 40}L${-width * 0.3} ${-height + 6}M0 ${-height - 40}V${-height + 10}M0 ${-height - 40}L${width * 0.3} ${-height + 6}`,
    darker(tile, 0.4),
    2.4,
    0.6,
  ) +
  disc(0, -height - 45, 5, C.gold, 3);

/** A furnace of brick with a glowing mouth. */
export const furnace = (height: number) =>
  shadow(0, 4, 40, 9, 0.3) +
  shape(`M-34 0L-22 ${-height}H22L34 0Z`, fade('#c98a66', '#8f4f38')) +
  line(
    Array.from({ length: Math.floor(height / 14) }, (_, i) => {
      // The sides draw in by 12 over the whole height, and each course narrows at the same rate,
      // one unit inside the outline. At a height of 70 the first course has a half width of 30.6.
      const half = 33 - ((i + 1) * 14 * 12) / height;
      // Every other course shifts its upright joints, so that they do not meet in one line.
      return `M${-half} ${-14 - i * 14}H${half}M${i % 2 ? -12 : -3} ${-14 - i * 14}v13M${i % 2 ? 8 : 16} ${-14 - i * 14}v13`;
    }).join(''),
    '#6b3424',
    2.2,
    0.6,
  ) +
  shape(`M-27 ${-height}H27V${-height - 9}H-27Z`, '#7a5a48') +
  shape('M-15 0V-20Q0 -36 15 -20V0Z', '#2a120a', 3.4) +
  shape('M-10 0V-14Q0 -26 10 -14V0Z', fade('#ffd75e', '#f07a2c'), 0);

/** A wooden crane that lifts blocks. */
export const crane = () =>
  rod('M-26 2L0 -96L26 2M-16 -34H16', '#9a6a3c', 6, 5) +
  rod('M-34 -78L52 -112', '#b07c48', 6, 5) +
  line('M50 -110V-58', C.ink, 3) +
  shape('M34 -58H66V-34H34Z', fade('#d8d0c0', '#9a917e'), 3.4);

/**
 * There is one post more than there are gaps, so both ends have one: a width of 48 gives posts at
 * -24, 0 and 24. The width must be at least 11, or the number of gaps rounds to zero and the
 * division gives no position.
 */
export const fence = (width: number) =>
  rod(`M${-width / 2} -9H${width / 2}M${-width / 2} -20H${width / 2}`, '#b58a54', 3.4, 4) +
  Array.from({ length: Math.round(width / 22) + 1 }, (_, i) =>
    rod(`M${(-width / 2 + (i * width) / Math.round(width / 22)).toFixed(0)} 2V-28`, '#a1703f', 5, 4),
  ).join('');

export const palisade = (width: number) =>
  Array.from({ length: Math.round(width / 13) }, (_, i) => {
    // Stakes are 12 wide at steps of 13. A width of 66 gives five, with their middles from -27 to
    // 25.
    const x = -width / 2 + 6 + i * 13;
    return shape(`M${x - 6} 2V-38L${x} -48L${x + 6} -38V2Z`, i % 2 ? '#a9794c' : '#96683c', 2.8);
  }).join('') + line(`M${-width / 2} -14H${width / 2}`, '#5f3d22', 5);

/** Weapons that wait in their stand. */
export const rack = () =>
  rod('M-30 2V-30M30 2V-30', '#7a4e2c', 5, 4) +
  [-20, -7, 7, 20]
    .map(
      x =>
        line(`M${x} 2L${x + 3} -58`, C.ink, 7) +
        line(`M${x} 2L${x + 3} -56`, '#c49a64', 3) +
        shape(`M${x - 2} -56L${x + 3} -74L${x + 8} -56Z`, '#dfe6ec', 2.4),
    )
    .join('') +
  rod('M-34 -24H34', '#8a5a34', 5, 4);

/**
 * The rings share one centre and must be painted from the largest to the smallest, or the inner
 * ones would be hidden.
 */
export const target = () =>
  rod('M-12 2L0 -40M12 2L0 -40', '#8a5a34', 4, 4) +
  disc(0, -34, 20, '#f6e9cb', 3.4) +
  `<circle cy="-34" r="13" fill="#d8453a"/><circle cy="-34" r="7.5" fill="#f6e9cb"/><circle cy="-34" r="3" fill="#d8453a"/>`;

/** The gate of honour before a place that receives guests. */
export const archway = (width: number, tile: string) =>
  [-0.5, -0.2, 0.2, 0.5]
    .map(x => shape(`M${width * x - 5} 2V-${Math.abs(x) > 0.3 ? 62 : 80}H${width * x + 5}V2Z`, fade('#c8453a', '#8f2a22'), 3))
    .join('') +
  shape(`M${-width * 0.22} -62H${width * 0.22}V-80H${-width * 0.22}Z`, fade('#3f6f8a', '#2b4d62'), 3) +
  shape('M-24 -64H24V-78H-24Z', C.gold, 2.6) +
  at(-width * 0.36, -60, roof(width * 0.34, 18, tile)) +
  at(width * 0.36, -60, roof(width * 0.34, 18, tile)) +
  at(0, -80, roof(width * 0.5, 26, tile));

/**
 * The row is centred on 0: three jars stand at -19, 0 and 19. Every second one is 5 lower and so
 * seems nearer. A count of 0 gives an empty string.
 */
export const jars = (count: number) =>
  Array.from({ length: count }, (_, i) =>
    at(
      i * 19 - (count - 1) * 9.5,
      (i % 2) * 5,
      shape('M-9 0Q-14 -14 -6 -22H6Q14 -14 9 0Q0 4 -9 0Z', fade('#b9703c', '#7a4222'), 3) +
        shape('M-7 -21H7V-27H-7Z', '#e8574a', 2.4),
    ),
  ).join('');

export const cart = () =>
  shape('M-40 -22H32L38 -38H-44Z', fade('#b57d4b', '#8a5a34'), 3.4) +
  rod('M30 -24L62 -14', '#a1703f', 4, 4) +
  disc(-6, -12, 14, '#d9b98a', 4) +
  line('M-6 -24V0M-18 -12H6M-14 -20L2 -4M2 -20L-14 -4', '#7a4e2c', 2.6) +
  disc(-6, -12, 3.4, C.ink, 0);

/** A bronze vessel for incense. */
export const censer = () =>
  shape('M-14 2L-10 -8H10L14 2Z', '#8a6a32', 3) +
  shape('M-20 -8Q-24 -28 0 -28Q24 -28 20 -8Z', fade('#e0b45c', '#9a7030'), 3.4) +
  rod('M-17 -27Q-22 -38 -14 -38M17 -27Q22 -38 14 -38', C.gold, 3, 3.4);

/**
 * Drawn with its eye on the right, at x = 8. A side of -1 mirrors it around its own middle, so the
 * caller's position is not affected.
 */
export const lion = (side: 1 | -1) =>
  `<g transform="scale(${side} 1)">${shape('M-12 2V-12H12V2Z', '#b9a888', 3) + shape('M-8 -12Q-12 -26 -2 -32Q-6 -44 6 -44Q16 -42 13 -32Q12 -22 9 -12Z', fade('#e6dcc6', '#b0a288'), 3) + disc(8, -36, 1.8, C.ink, 0)}</g>`;
