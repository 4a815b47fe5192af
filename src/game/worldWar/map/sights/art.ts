/*
 * Builds landscape pieces as SVG strings by joining the results of the '#art' helpers. The ground
 * line is y = 0 and heights are negative, so a caller only has to move a finished piece to its
 * place. What is joined first lies underneath, so the order of the sums matters: shadow or glow,
 * then body, then shade and details. Shapes that share an edge repeat its points, as the dune's
 * lit hill, shaded side and crest line do, so a moved point has to move in each of them.
 */
import { at, C, darker, disc, fade, light, lighter, line, rod, shadow, shape, things } from '#art';

// What stands in the lands between the towns. Everything stands on (0, 0).

const { painted, tones } = things;

/** An icon of the set as a thing of the landscape, `size` wide. */
export const sight = (name: string, size: number, tone = tones.wood) =>
  shadow(0, 0, size * 0.4, size * 0.09, 0.25) + at(-size / 2, -size * 0.93, painted(name, tone), size / 100);

/** A peak with its lit and its dark side. `cap` is the snow or the ash on it. */
export function peak(width: number, height: number, colour: string, cap = '', lean = 0): string {
  const w = width / 2;
  // The summit moves sideways by this much, while the foot stays where it is. Width 200 and lean
  // 0.2 give w = 100 and top = 20.
  const top = lean * w;
  // Points take a smaller share of `top` the lower they lie: all of it near the summit, 0.4 of it
  // at the left shoulder, none at the foot. With w = 100 and top = 20 that shoulder stands at -44
  // + 8 = -36. The control point at 1.07 of the height is not reached; the curve peaks at about
  // 0.99 of it.
  const outline = `M${-w} 0Q${-w * 0.62} ${-height * 0.2} ${-w * 0.44 + top * 0.4} ${-height * 0.52}Q${-w * 0.3 + top * 0.7} ${-height * 0.66} ${-w * 0.16 + top} ${-height * 0.93}Q${top} ${-height * 1.07} ${w * 0.15 + top} ${-height * 0.9}Q${w * 0.34 + top * 0.6} ${-height * 0.6} ${w * 0.5} ${-height * 0.44}Q${w * 0.66} ${-height * 0.16} ${w} 0Q0 ${height * 0.1} ${-w} 0Z`;
  // Left open on purpose: the shaded side below goes on from its last point, round the right flank
  // and back up to the summit.
  const ridge = `M${top + w * 0.02} ${-height * 0.98}L${w * 0.1 + top * 0.7} ${-height * 0.7}L${-w * 0.06} ${-height * 0.46}L${w * 0.14} ${-height * 0.24}L${w * 0.04} ${height * 0.04}`;
  // The upper edge follows the summit of the outline, so both need the same change; the lower edge
  // is the zigzag where the snow ends.
  const snow = `M${-w * 0.29 + top * 0.8} ${-height * 0.72}Q${-w * 0.2 + top} ${-height * 0.88} ${-w * 0.15 + top} ${-height * 0.93}Q${top} ${-height * 1.07} ${w * 0.15 + top} ${-height * 0.9}L${w * 0.3 + top * 0.7} ${-height * 0.66}L${w * 0.16 + top * 0.7} ${-height * 0.72}L${w * 0.08 + top * 0.6} ${-height * 0.58}L${-w * 0.04 + top * 0.7} ${-height * 0.72}L${-w * 0.14 + top * 0.6} ${-height * 0.6}Z`;
  // The cap comes after the shaded side, so the shade does not darken it. An empty `cap` leaves
  // the rock bare up to the top.
  return (
    shadow(w * 0.12, 2, w * 1.02, height * 0.09, 0.22) +
    shape(outline, fade(lighter(colour, 0.3), colour, lighter(colour, 0.12)), 4.5) +
    light(
      `${ridge}Q${w * 0.6} ${height * 0.05} ${w * 0.95} -1Q${w * 0.62} ${-height * 0.18} ${w * 0.48} ${-height * 0.43}Q${w * 0.34 + top * 0.6} ${-height * 0.6} ${w * 0.14 + top} ${-height * 0.89}Z`,
      0.3,
      darker(colour, 0.65),
    ) +
    (cap ? shape(snow, cap, 3) : '') +
    line(
      `M${-w * 0.5} ${-height * 0.3}L${-w * 0.34} ${-height * 0.12}M${-w * 0.28} ${-height * 0.42}L${-w * 0.16} ${-height * 0.2}M${w * 0.42} ${-height * 0.3}L${w * 0.54} ${-height * 0.1}`,
      darker(colour, 0.4),
      4,
      0.55,
    )
  );
}

/** Fire runs down its sides. */
export const volcano = (width: number, height: number) => {
  const w = width / 2;
  const lava = fade('#fff0a0', '#ffb23c', '#e8481c');
  // The smoke is joined before the cone and so stands behind it. For width 200 and height 150 the
  // puffs sit at (-20, -176), (28, -206) and (4, -236) with radii 26, 35 and 44; the lowest just
  // touches the level of the crater. The lava comes last, since it has to run over the front lip
  // of the crater and the shaded side.
  return (
    shadow(0, 2, w * 1.05, height * 0.1, 0.3) +
    [-0.1, 0.14, 0.02]
      .map((x, i) => disc(x * width, -height - 26 - i * 30, 26 + i * 9, i === 1 ? '#8a6a66' : '#6f5452', 0))
      .join('') +
    shape(
      `M${-w} 0Q${-w * 0.5} ${-height * 0.34} ${-w * 0.24} ${-height}H${w * 0.24}Q${w * 0.5} ${-height * 0.34} ${w} 0Q0 ${height * 0.1} ${-w} 0Z`,
      fade('#8a5a50', '#5c3a36', '#47302f'),
      4.5,
    ) +
    light(
      `M${w * 0.05} ${-height}H${w * 0.24}Q${w * 0.5} ${-height * 0.34} ${w} 0Q${w * 0.4} ${height * 0.05} ${w * 0.16} 4Z`,
      0.3,
      '#1a0e0c',
    ) +
    shape(
      `M${-w * 0.24} ${-height}Q0 ${-height * 1.1} ${w * 0.24} ${-height}Q0 ${-height * 0.92} ${-w * 0.24} ${-height}Z`,
      '#ffd75e',
      3.4,
    ) +
    shape(
      `M${-w * 0.12} ${-height * 0.96}Q${-w * 0.1} ${-height * 0.6} ${-w * 0.3} ${-height * 0.3}Q${-w * 0.14} ${-height * 0.3} ${-w * 0.05} ${-height * 0.56}Q${w * 0.06} ${-height * 0.3} ${w * 0.02} 2H${w * 0.16}Q${w * 0.22} ${-height * 0.4} ${w * 0.1} ${-height * 0.95}Z`,
      lava,
      3,
    )
  );
};

/** A hill of sand with its sharp crest. */
export const dune = (width: number) =>
  light(
    `M${-width / 2} 0Q${-width * 0.12} ${-width * 0.26} ${width * 0.08} ${-width * 0.2}Q${width * 0.3} ${-width * 0.1} ${width / 2} 0Q0 ${width * 0.08} ${-width / 2} 0Z`,
    1,
    '#f3dba6',
  ) +
  light(
    `M${width * 0.08} ${-width * 0.2}Q${width * 0.3} ${-width * 0.1} ${width / 2} 0Q${width * 0.2} ${width * 0.05} ${-width * 0.04} ${width * 0.03}Q${width * 0.12} ${-width * 0.08} ${width * 0.08} ${-width * 0.2}Z`,
    1,
    '#cfa469',
  ) +
  line(
    `M${-width / 2} 0Q${-width * 0.12} ${-width * 0.26} ${width * 0.08} ${-width * 0.2}Q${width * 0.12} ${-width * 0.08} ${-width * 0.04} ${width * 0.03}`,
    '#a87c45',
    3.5,
    0.8,
  );

/** Fields with their furrows, seen at an angle. */
export function fields(colours: readonly string[], rows = 2): string {
  let content = '';
  for (let row = 0; row < rows; row++)
    for (let col = 0; col < 3; col++) {
      // A field is 66 wide in a step of 72, which leaves a gap of 6. Each row starts 14 further
      // right, close to the slant of the fields, so the columns run on in one direction.
      const x = -108 + col * 72 + row * 14;
      // Centres the block on the origin: two rows start at -40 and 0, and the last one ends at 35.
      const y = row * 40 - rows * 20;
      // The row counts double, so that neighbours in a column differ: five colours give 0, 1, 2 in
      // the first row and 2, 3, 4 in the second. The list must not be empty, or the remainder is
      // NaN and there is no colour.
      const colour = colours[(row * 2 + col) % colours.length];
      // Four furrows per field, each shifted right as it goes down, so that they keep to the slant
      // of the field's sides.
      content +=
        `<path d="M${x} ${y}h66l13 35h-66Z" fill="${colour}" stroke="${darker(colour, 0.35)}" stroke-width="3" stroke-linejoin="round"/>` +
        line([0, 1, 2, 3].map(i => `M${x + 8 + i * 2.6} ${y + 6 + i * 7.6}h56`).join(''), darker(colour, 0.22), 3, 0.7);
    }
  return content;
}

/** A ship with ribbed sails. */
export const junk = (sail = '#d8553f') => {
  // One mast with its sail; x is the mast, y the lower edge of the sail. The mast rises 6 above
  // the sail, and the ribs drop a little less on the right than on the left because the top edge
  // slopes too.
  const cloth = (x: number, y: number, w: number, h: number) =>
    rod(`M${x} 0V${y - h - 6}`, '#7a4e2c', 4, 4) +
    shape(
      `M${x - w * 0.4} ${y}Q${x - w * 0.62} ${y - h * 0.6} ${x - w * 0.26} ${y - h}L${x + w * 0.42} ${y - h * 0.86}Q${x + w * 0.66} ${y - h * 0.4} ${x + w * 0.5} ${y}Z`,
      fade(lighter(sail, 0.25), sail),
      3.4,
    ) +
    line(
      [0.25, 0.5, 0.75].map(t => `M${x - w * 0.46} ${y - h * t}L${x + w * 0.54} ${y - h * t * 0.92}`).join(''),
      darker(sail, 0.45),
      3,
      0.7,
    );
  // The hull follows the sails, so it hides the feet of the masts, which end at y = 0 inside it.
  return (
    '<ellipse cy="8" rx="66" ry="12" fill="#fff" fill-opacity=".35"/>' +
    cloth(-24, -16, 44, 52) +
    cloth(20, -16, 54, 72) +
    shape('M-62 -18Q-40 -10 0 -10Q44 -10 64 -28L52 6Q0 18 -46 6Z', fade('#b57d4b', '#6b4128'), 3.8) +
    line('M-52 -6Q0 4 56 -12', C.gold, 3, 0.8)
  );
};

/** A leafless tree. */
export const deadTree = (colour = '#5a4038') =>
  shadow(0, 2, 22, 5, 0.25) +
  rod('M0 2Q-5 -26 2 -48M1 -26L20 -46M-1 -34L-20 -54M2 -48L-7 -70M2 -48L14 -66M13 -40L26 -42', colour, 5, 5);

/** Ice that has grown out of the ground. */
export const ice = () =>
  shadow(0, 2, 34, 7, 0.2) +
  [
    [-16, 20, 44],
    [14, 22, 58],
    [-2, 16, 30],
  ]
    .map(
      ([x, w, h]) =>
        shape(
          `M${x - w / 2} 2L${x - w * 0.34} ${-h * 0.7}L${x} ${-h}L${x + w * 0.4} ${-h * 0.6}L${x + w / 2} 2Z`,
          fade('#f2fcff', '#8fcde8'),
          3.2,
        ) + light(`M${x} ${-h}L${x + w * 0.4} ${-h * 0.6}L${x + w / 2} 2H${x + 2}Z`, 0.3, '#3f8fc0'),
    )
    .join('');

/** A crack in the ground that glows. */
export const rift = (width: number) => {
  const w = width / 2;
  // The side cracks start at corners of the main one, so a single path holds them all and no seam
  // shows where they meet.
  const d = `M${-w} 6L${-w * 0.66} -8L${-w * 0.4} 4L${-w * 0.1} -10L${w * 0.2} 6L${w * 0.5} -4L${w} 8M${-w * 0.1} -10L${w * 0.04} -26L${w * 0.26} -30M${w * 0.2} 6L${w * 0.1} 24L${w * 0.3} 34M${-w * 0.4} 4L${-w * 0.5} 20`;
  // The same path four times, from the widest stroke to the narrowest: a faint glow of 26, then
  // 13, 8 and 3.5. In another order the wide strokes would cover the narrow ones.
  return line(d, '#ff8a3c', 26, 0.2) + line(d, '#3a2220', 13) + line(d, '#e8481c', 8) + line(d, '#ffd75e', 3.5);
};
