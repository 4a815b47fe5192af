/*
 * Paints items as SVG strings in a square of 100 units, using ink, fill and icon helpers from the
 * kit. A painter usually takes a Tone, spreads its three colours over the parts and joins the
 * parts with +, so the order of the terms is the stacking order: what comes later covers what came
 * before. No state is kept between calls. itemIcon scales the result to 94% of the icon's size.
 * For an id without an entry it calls a painter with a tone alone, which is why the further
 * parameters of those painters need defaults.
 */
import { C, darker, disc, fade, glow, icon, letters, light, lighter, line, mix, rod, shadow, shape } from '../kit';

// Every object stands in a box of 100 x 100 units.

/** The tones that a thing of one material is painted in. */
export interface Tone {
  /**
   * Tone colours are six-digit #rrggbb, since gem, sack and others pass them to mix, which reads
   * the digits by position. A short #fff would give 255, 15 and NaN there.
   */
  light: string;
  base: string;
  /**
   * Signs such as those in cutGem and ticket are drawn in this colour on a pale ground, so it has
   * to stay well apart from the light one.
   */
  deep: string;
}
const tone = (light: string, base: string, deep: string): Tone => ({ light, base, deep });

/**
 * The satisfies clause checks each entry against Tone but keeps the literal keys. A plain Record
 * annotation would turn ToneName into string.
 */
export const tones = {
  gold: tone('#ffe9a0', '#f0b93c', '#b06f16'),
  silver: tone('#f7f9fa', '#c3ccd4', '#76828e'),
  copper: tone('#f3c08c', '#c97a3e', '#7c3f18'),
  bronze: tone('#b6cf9f', '#6f9a78', '#3a5c4c'),
  iron: tone('#c9d0d8', '#808b98', '#474f5b'),
  jade: tone('#c9f2d2', '#5fb98a', '#2a7353'),
  red: tone('#ff9d86', '#d8412f', '#8c1d18'),
  blue: tone('#a8dcfb', '#4a92d4', '#1f4f86'),
  purple: tone('#e0bcfa', '#a264d6', '#5c2b8a'),
  pink: tone('#ffd0dc', '#ec7f9f', '#a83a63'),
  orange: tone('#ffd08a', '#f08a2c', '#a04c0e'),
  wood: tone('#cf9a66', '#9a6237', '#5c3419'),
  paper: tone('#fffaeb', '#f4e3bd', '#cba970'),
  white: tone('#ffffff', '#e9eef2', '#aab6c2'),
  dark: tone('#8a8492', '#4d4757', '#262230'),
} satisfies Record<string, Tone>;
export type ToneName = keyof typeof tones;

const paint = (t: Tone) => fade(t.light, t.base, t.deep);

export function coin(t: Tone = tones.gold): string {
  // Details scale with r while stroke widths stay fixed. For r = 26 the square is 13.52 wide, the
  // ticks run from 10.92 to 16.12 from the centre and the ring lies at 20.28. The square is filled
  // with the deep tone, not cut out.
  const one = (x: number, y: number, r: number) =>
    disc(x, y, r, glow(t.light, t.base, 0.8, 0.25)) +
    `<circle cx="${x}" cy="${y}" r="${r * 0.78}" fill="none" stroke="${t.deep}" stroke-width="2.5"/>` +
    `<rect x="${x - r * 0.26}" y="${y - r * 0.26}" width="${r * 0.52}" height="${r * 0.52}" fill="${t.deep}" stroke="${C.ink}" stroke-width="3"/>` +
    line(
      `M${x} ${y - r * 0.62}V${y - r * 0.42}M${x} ${y + r * 0.42}V${y + r * 0.62}M${x - r * 0.62} ${y}H${x - r * 0.42}M${x + r * 0.42} ${y}H${x + r * 0.62}`,
      t.deep,
      3,
    ) +
    line(`M${x - r * 0.62} ${y - r * 0.6}A${r * 0.88} ${r * 0.88} 0 0 1 ${x} ${y - r * 0.88}`, '#fff', 3, 0.7);
  // The largest coin comes last because it lies in front and overlaps both others.
  return shadow(52, 88, 38, 7) + one(66, 36, 23) + one(33, 46, 24) + one(57, 63, 26);
}

/** The boat-shaped ingot. */
export function ingot(t: Tone = tones.gold): string {
  // The hump is painted after the hull so that it hides the dip of the rim behind it; swapped, the
  // rim would cut across the hump's foot.
  return (
    shadow(50, 84, 40, 7) +
    shape('M8 38Q6 66 26 78Q50 88 74 78Q94 66 92 38Q88 30 78 40Q66 54 50 54Q34 54 22 40Q12 30 8 38Z', paint(t)) +
    shape('M24 46Q26 20 50 20Q74 20 76 46Q66 58 50 58Q34 58 24 46Z', glow(t.light, t.base, 0.9, 0.2)) +
    light('M34 34Q40 24 54 26Q44 30 40 42Q34 42 34 34Z', 0.7) +
    line('M15 48Q18 66 32 73', '#fff', 4, 0.55) +
    line('M64 75Q82 68 85 50', t.deep, 4, 0.7)
  );
}

export function gem(t: Tone = tones.blue): string {
  // The facets share their corner points, so moving one point means changing its neighbours and
  // the ink lines too. They paint over the inner half of the first outline, hence the second shape
  // with fill none, which draws the outline again on top.
  return (
    shadow(50, 90, 30, 6) +
    shape('M26 16H74L94 42L50 90L6 42Z', t.base) +
    `<path d="M26 16H74L66 42H34Z" fill="${t.light}"/><path d="M6 42L26 16L34 42Z" fill="${lighter(t.base, 0.25)}"/><path d="M94 42L74 16L66 42Z" fill="${mix(t.base, t.deep, 0.35)}"/><path d="M6 42H34L50 90Z" fill="${t.base}"/><path d="M34 42H66L50 90Z" fill="${lighter(t.base, 0.12)}"/><path d="M66 42H94L50 90Z" fill="${t.deep}"/>` +
    line('M6 42H94M34 42L50 88L66 42M26 16L34 42L50 16L66 42L74 16', C.ink, 2, 0.55) +
    shape('M26 16H74L94 42L50 90L6 42Z', 'none') +
    light('M30 20H46L36 34H24Z', 0.75)
  );
}

/** The outline of a gem and of its table, by its shape: a triangle, a square, a circle. */
const cuts = [
  ['M50 8Q54 8 56 12L95 80Q98 88 90 88H10Q2 88 5 80L44 12Q46 8 50 8Z', 'M50 34L74 74H26Z', 'M50 10V34M6 86L26 74M94 86L74 74'],
  [
    'M18 10H82Q90 10 90 18V82Q90 90 82 90H18Q10 90 10 82V18Q10 10 18 10Z',
    'M28 28H72V72H28Z',
    'M12 12L28 28M88 12L72 28M12 88L28 72M88 88L72 72',
  ],
  [
    'M50 6A44 44 0 1 1 49.9 6Z',
    'M50 24A26 26 0 1 1 49.9 24Z',
    'M50 6V24M50 76V94M6 50H24M76 50H94M19 19L32 32M81 19L68 32M19 81L32 68M81 81L68 68',
  ],
] as const;

/** A gem for setting, with its kind's sign in it. */
export function cutGem(type: number, t: Tone, sign = ''): string {
  // The type counts from 1: triangle, square, circle. Another number finds no row and the
  // destructuring throws. The circles in the table end at x 49.9 instead of 50 because SVG drops
  // an arc whose start and end coincide.
  const [outline, table, facets] = cuts[type - 1];
  // The triangle's table is narrow at the top and ends at y 74, so its sign sits lower and is
  // smaller: it fills y 40 to 72. The other two tables are centred, and 31 + 38 / 2 gives 50.
  const y = type === 1 ? 40 : 31;
  const size = type === 1 ? 32 : 38;
  // With an empty sign the && yields the empty string, which adds nothing to the sum, so the table
  // stays blank.
  return (
    shadow(50, 92, 36, 6) +
    shape(outline, fade(lighter(t.base, 0.2), t.base, t.deep)) +
    line(facets, C.ink, 2, 0.45) +
    shape(table, fade(t.light, t.base), 2.5) +
    (sign && icon(sign, 50 - size / 2, y, size, t.deep)) +
    light('M50 12L58 26L40 30L34 26Z', 0.5)
  );
}

/** A cut stone that stands, for refining and setting. */
export function crystal(t: Tone = tones.purple): string {
  // The two side stones come first and the tall one overlaps their inner edges. The right one is
  // in the deep tone, away from the light.
  return (
    shadow(50, 90, 34, 6) +
    shape('M22 88L12 56L24 42L38 60L36 88Z', t.base) +
    shape('M64 88L66 50L80 36L92 54L84 88Z', t.deep) +
    shape('M32 88L28 34L50 8L70 34L68 88Z', sweepOf(t)) +
    line('M50 10V88M28 34L50 42L70 34', C.ink, 2, 0.5) +
    light('M33 36L47 18V38L34 40Z', 0.6)
  );
}
/**
 * Being a const, this is not hoisted with a value. crystal may refer to it from above because its
 * body runs only when called, but a call placed above this line at module level would throw.
 */
const sweepOf = (t: Tone) => fade(t.light, t.base);

export function pearl(t: Tone = tones.white, mark = ''): string {
  // The mark is drawn twice, first deep and half clear, then pale and 2 units higher, so that it
  // seems raised. Both copies are centred on x 50 (27 + 46 / 2). The white glint comes last and
  // lies over the mark.
  return (
    shadow(50, 90, 26, 6) +
    disc(50, 50, 37, glow(t.light, t.deep, 0.85, 0.3)) +
    `<circle cx="50" cy="50" r="31" fill="none" stroke="${t.light}" stroke-width="2.5" stroke-opacity=".45"/>` +
    (mark && icon(mark, 27, 29, 46, t.deep, 'fill-opacity=".55"') + icon(mark, 27, 27, 46, lighter(t.light, 0.6))) +
    `<ellipse cx="33" cy="30" rx="10" ry="6" fill="#fff" fill-opacity=".85" transform="rotate(-38 33 30)"/>`
  );
}

export function lotus(t: Tone = tones.pink): string {
  // The tip stands at y 76 - length and the petal turns about (50, 76), close to its foot. With
  // length 64 the tip is at y 12 and the side controls at y 46. A quadratic curve goes only
  // halfway to its control, so the petal is 22 wide, not 44.
  const petal = (turn: number, length: number) =>
    `<g transform="rotate(${turn} 50 76)">${shape(`M50 78Q28 ${78 - length * 0.5} 50 ${76 - length}Q72 ${78 - length * 0.5} 50 78Z`, fade(t.deep, t.base, t.light), 3.5)}</g>`;
  // The petals go from the widest turn inwards, and the two short ones at 20 degrees come last, in
  // front of the upright one.
  return (
    shadow(50, 90, 36, 5) +
    shape('M10 80Q30 66 50 78Q70 66 90 80Q70 94 50 86Q30 94 10 80Z', fade(tones.jade.light, tones.jade.deep)) +
    petal(-72, 44) +
    petal(72, 44) +
    petal(-42, 58) +
    petal(42, 58) +
    petal(0, 64) +
    petal(-20, 48) +
    petal(20, 48)
  );
}

/** Rice wrapped in leaves. */
export function dumpling(t: Tone = tones.jade): string {
  // The cord follows the leaf creases so that it runs over them, and it stays red whatever the
  // tone.
  return (
    shadow(50, 88, 38, 6) +
    shape('M50 10Q58 12 62 20L92 74Q94 86 82 86H18Q6 86 8 74L38 20Q42 12 50 10Z', fade(t.light, t.base, t.deep)) +
    line('M50 12L38 84M50 12L66 84M30 36L56 84', t.deep, 3, 0.8) +
    rod('M20 58Q50 70 80 58', tones.red.base, 4, 4) +
    rod('M44 66Q34 76 40 82M46 66Q56 74 54 82', tones.red.base, 3, 4)
  );
}

export function chest(t: Tone = tones.gold, body: Tone = tones.wood, open = false): string {
  // A band is 11 wide. Placed at 19 and 70 the two cover 19 to 30 and 70 to 81, mirror images
  // about x 50, and they line up with the straps of the closed lid.
  const band = (x: number) => shape(`M${x} 44H${x + 11}V84H${x}Z`, paint(t), 3);
  // The open form shows a dark inside with a heap on it. The heap takes its gold from tones.gold,
  // not from t, so a chest with silver mounts still holds gold.
  const lid = open
    ? shape('M10 38L16 10Q50 0 84 10L90 38Z', darker(body.deep, 0.3)) +
      shape('M12 42Q24 26 34 36Q44 22 54 34Q66 22 74 36Q84 30 88 42Z', glow(tones.gold.light, tones.gold.base)) +
      line('M50 30V6M34 30L26 12M66 30L74 12', '#fff6c8', 4, 0.85)
    : shape('M8 46Q8 14 34 14H66Q92 14 92 46Z', fade(body.light, body.base)) +
      shape('M19 46Q19 18 32 14H43Q31 20 31 46ZM81 46Q81 18 68 14H57Q69 20 69 46Z', paint(t), 3) +
      light('M18 30Q22 19 34 18H64Q48 20 36 22Q24 24 18 30Z', 0.35);
  // The lid goes in before the body, whose front and the cross strip at y 41 to 51 hide the lid's
  // lower edge. The lock plate and keyhole come last because they lie across the seam.
  return (
    shadow(50, 88, 44, 7) +
    lid +
    shape('M8 44H92V78Q92 86 84 86H16Q8 86 8 78Z', fade(body.base, body.deep)) +
    band(19) +
    band(70) +
    shape('M6 41H94V51H6Z', paint(t), 3.5) +
    shape('M39 40H61V58Q61 66 50 68Q39 66 39 58Z', glow(t.light, t.base, 0.9, 0.2), 3.5) +
    `<circle cx="50" cy="52" r="4" fill="${C.ink}"/><path d="M48.5 53h3v8h-3z" fill="${C.ink}"/>`
  );
}

export function scroll(t: Tone = tones.red, emblem = ''): string {
  // Here the emblem parameter hides the module's emblem helper, so the sign is a plain icon
  // without an ink rim; with an empty name, four written lines take its place. The rollers cover y
  // 12 to 24 and 78 to 90, over the ends of the paper, and the shade strip starts at 24, right
  // under the upper one.
  return (
    shadow(52, 92, 34, 5) +
    shape('M24 16H76V84H24Z', fade(tones.paper.light, tones.paper.base)) +
    (emblem ? icon(emblem, 32, 29, 36, t.base) : line('M34 34H66M34 44H66M34 54H58M34 64H62', tones.paper.deep, 3.5)) +
    `<path d="M24 24H76V30H24Z" fill="#000" opacity=".12"/>` +
    [12, 78]
      .map(
        y =>
          shape(`M14 ${y}H86V${y + 12}H14Z`, paint(t), 3.5) +
          shape(`M7 ${y + 1}H15V${y + 11}H7ZM85 ${y + 1}H93V${y + 11}H85Z`, paint(tones.gold), 3),
      )
      .join('')
  );
}

/** A letter or scroll rolled up and tied. */
export function roll(t: Tone = tones.blue): string {
  // The whole group is turned about the centre, so the coordinates inside describe a level roll. A
  // ground shadow put in here would be tilted with it.
  return `<g transform="rotate(-32 50 50)">${
    shape('M10 34H90V66H10Z', fade(tones.paper.light, tones.paper.base, tones.paper.deep)) +
    `<ellipse cx="90" cy="50" rx="8" ry="16" fill="${tones.paper.base}" stroke="${C.ink}" stroke-width="4"/><path d="M90 42q5 8 0 15q-4-4-1-9" fill="none" stroke="${tones.paper.deep}" stroke-width="3"/>` +
    shape('M38 32H58V68H38Z', paint(t), 3.5) +
    disc(48, 50, 9, glow(tones.gold.light, tones.gold.base), 3) +
    line('M16 40H34', '#fff', 4, 0.7)
  }</g>`;
}

export function book(t: Tone = tones.blue, emblem = 'yin-yang'): string {
  // The pages lie 6 units to the right of the cover and 4 below it, which leaves them showing
  // along those two edges. The label is 28 wide and the emblem 24, so 2 units stay free on either
  // side.
  return (
    shadow(52, 92, 36, 5) +
    shape('M22 14H82V90H22Z', tones.paper.base) +
    line('M80 20V84M76 18V86', tones.paper.deep, 2) +
    shape('M16 10H72V86H16Z', fade(t.light, t.base, t.deep)) +
    `<path d="M16 10H28V86H16Z" fill="#000" opacity=".2"/>` +
    line('M28 12V84', tones.paper.light, 2.5) +
    line('M18 22H28M18 40H28M18 58H28M18 75H28', tones.paper.light, 2.5) +
    `<rect x="36" y="20" width="28" height="46" rx="2" fill="${tones.paper.light}" stroke="${C.ink}" stroke-width="2.5"/>` +
    icon(emblem, 38, 30, 24, t.deep)
  );
}

export function sack(t: Tone = tones.paper, mark = 'wheat'): string {
  // The red tie is painted over the join of body and neck. The mark is mixed towards the text
  // colour to stand out on pale cloth: for the paper tone, #cba970 becomes #846441.
  return (
    shadow(50, 90, 38, 6) +
    shape('M34 30Q8 46 12 74Q14 90 50 90Q86 90 88 74Q92 46 66 30Z', glow(t.light, mix(t.base, t.deep, 0.45), 0.85)) +
    shape('M30 14Q40 20 50 12Q60 20 70 14L64 32H36Z', t.base) +
    shape('M32 28Q50 36 68 28V36Q50 43 32 36Z', tones.red.base, 3) +
    icon(mark, 30, 43, 40, mix(t.deep, C.text, 0.55)) +
    line('M22 58Q20 70 26 78', '#fff', 4, 0.55)
  );
}

export function pouch(t: Tone = tones.purple, mark = 'cloud-ring'): string {
  // The gold tie hides the seam between bag and frill. Tie, cord and mark keep their gold on any
  // tone, and the bead at (78, 60) hangs on the cord's end at (78, 56).
  return (
    shadow(50, 90, 34, 6) +
    shape('M36 34Q10 50 14 74Q18 90 50 90Q82 90 86 74Q90 50 64 34Z', glow(t.light, t.deep, 0.95, 0.35)) +
    shape('M28 18Q36 26 42 14Q50 26 58 14Q64 26 72 18L64 36H36Z', fade(t.light, t.base)) +
    shape('M33 32Q50 39 67 32V40Q50 47 33 40Z', paint(tones.gold), 3) +
    rod('M66 37Q80 40 78 56', tones.gold.base, 3, 4) +
    disc(78, 60, 5, tones.red.base, 3) +
    icon(mark, 33, 49, 34, tones.gold.light)
  );
}

export function logs(): string {
  // The point (x, y) is the centre of the cut end, not a corner: a log reaches from x - 10 to x +
  // 54 and 13 up and down.
  const one = (x: number, y: number) =>
    shape(
      `M${x} ${y - 13}H${x + 46}Q${x + 54} ${y - 13} ${x + 54} ${y}Q${x + 54} ${y + 13} ${x + 46} ${y + 13}H${x}Z`,
      paint(tones.wood),
    ) +
    `<ellipse cx="${x}" cy="${y}" rx="10" ry="13" fill="#e9c48e" stroke="${C.ink}" stroke-width="4"/><ellipse cx="${x}" cy="${y}" rx="5" ry="7" fill="none" stroke="${tones.wood.base}" stroke-width="2.5"/>` +
    line(`M${x + 18} ${y - 5}H${x + 34}M${x + 24} ${y + 4}H${x + 44}`, tones.wood.deep, 2.5, 0.8);
  // The lower rows are 26 apart, exactly one log's height, so they touch; the top log sinks 2
  // units into the row below.
  return shadow(50, 88, 42, 6) + one(14, 72) + one(34, 72) + one(24, 46) + one(36, 22);
}

export function ore(t: Tone = tones.iron): string {
  // The point (x, y) is the left end of the front edge. A bar is 52 wide, rises 16 above y and
  // drops 14 below it.
  const bar = (x: number, y: number) =>
    shape(`M${x} ${y}L${x + 10} ${y - 16}H${x + 42}L${x + 52} ${y}V${y + 14}H${x}Z`, t.base) +
    `<path d="M${x + 2} ${y}L${x + 11} ${y - 14}H${x + 41}L${x + 50} ${y}Z" fill="${t.light}"/><path d="M${x + 2} ${y + 6}H${x + 50}V${y + 12}H${x + 2}Z" fill="${t.deep}" opacity=".6"/>` +
    line(`M${x + 14} ${y - 9}H${x + 30}`, '#fff', 3, 0.8);
  // Starting at -1 and 49, two bars of 52 overlap by 2 units in the middle. The third, at 24,
  // straddles that joint.
  return shadow(50, 88, 46, 6) + bar(-1, 70) + bar(49, 70) + bar(24, 38);
}

export function stones(t: Tone = tones.iron): string {
  // The two rear stones leave out the light tone, so the front one, which runs from light to base,
  // stands out from them.
  return (
    shadow(50, 88, 44, 6) +
    shape('M8 84L6 62L22 46L44 50L52 84Z', fade(t.base, t.deep)) +
    shape('M46 84L50 54L72 44L94 60L92 84Z', fade(t.base, t.deep)) +
    shape('M24 56L28 28L50 14L74 24L76 52L54 62Z', fade(t.light, t.base)) +
    light('M32 32L49 19L64 25L48 34Z', 0.5) +
    line('M54 60L50 38M12 64L24 62M72 60L84 66', C.ink, 2, 0.4)
  );
}

export function wine(t: Tone = tones.wood): string {
  // Cloth and label stay red and only the jar follows the tone. The label is centred on (50, 60),
  // and the character has to move with it.
  return (
    shadow(50, 91, 30, 5) +
    shape('M36 26Q12 40 16 66Q20 90 50 90Q80 90 84 66Q88 40 64 26Z', glow(t.light, t.deep, 0.9, 0.35)) +
    shape('M32 16Q50 8 68 16L66 30Q50 36 34 30Z', paint(tones.red)) +
    rod('M33 29Q50 36 67 29', tones.gold.base, 3, 4) +
    `<path d="M50 40L70 60L50 80L30 60Z" fill="${tones.red.base}" stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"/>` +
    letters('酒', 50, 69, 24, C.cream) +
    line('M25 50Q22 62 27 72', '#fff', 4, 0.5)
  );
}

export function gourd(t: Tone = tones.orange): string {
  // The two discs overlap between y 41 and 50, where their outlines would cross. The patch in the
  // base tone covers that crossing, and the cord then hides the patch's edges.
  return (
    shadow(50, 92, 28, 5) +
    disc(50, 66, 25, glow(t.light, t.deep, 0.9, 0.3)) +
    disc(50, 34, 16, glow(t.light, t.base, 0.9, 0.3)) +
    `<path d="M40 46Q50 52 60 46L62 50Q50 56 38 50Z" fill="${t.base}"/>` +
    rod('M36 48Q50 55 64 48', tones.red.base, 4, 4) +
    rod('M64 49Q78 54 74 70', tones.red.base, 3, 4) +
    shape('M45 20L46 9H54L55 20Z', tones.wood.base, 3.5) +
    light('M34 58Q38 48 48 47Q40 54 38 66Q33 64 34 58Z', 0.6)
  );
}

export function peach(t: Tone = tones.pink): string {
  // The leaves come after the fruit and its crease to cover the foot of both, and they stay jade
  // on any tone.
  return (
    shadow(50, 90, 32, 6) +
    shape('M50 90Q8 78 12 46Q16 20 38 22Q46 22 52 12Q54 22 62 22Q86 20 88 46Q92 78 50 90Z', glow(t.light, t.base, 0.9, 0.3)) +
    line('M52 24Q40 50 50 86', t.deep, 3.5, 0.7) +
    shape('M50 86Q20 90 10 74Q34 62 50 86ZM50 86Q80 90 90 74Q66 62 50 86Z', paint(tones.jade), 3.5) +
    light('M22 44Q24 30 36 29Q28 38 28 52Q22 52 22 44Z', 0.7)
  );
}

export function flask(t: Tone = tones.red): string {
  // The liquid covers the inner half of the glass outline, so the same path is drawn once more
  // with fill none. The two path strings must stay identical, or a second edge shows.
  return (
    shadow(50, 92, 28, 5) +
    shape('M40 26V40Q18 50 20 70Q22 90 50 90Q78 90 80 70Q82 50 60 40V26Z', '#eef6f2') +
    `<path d="M25 60Q50 68 75 60Q80 86 50 86Q20 86 25 60Z" fill="${fade(t.base, t.deep)}"/><path d="M25 60Q50 50 75 60Q50 69 25 60Z" fill="${t.light}"/>` +
    shape('M40 26V40Q18 50 20 70Q22 90 50 90Q78 90 80 70Q82 50 60 40V26Z', 'none') +
    shape('M38 10H62V26H38Z', paint(tones.wood), 3.5) +
    line('M28 66Q28 76 34 80', '#fff', 4, 0.8) +
    disc(58, 74, 3.5, t.light, 0) +
    disc(48, 68, 2.5, t.light, 0)
  );
}

/** No words on tokens: every language sees them. */
const emblem = (mark: string, x: number, y: number, size: number, colour: string) =>
  icon(mark, x, y, size, C.ink, `stroke="${C.ink}" stroke-width="60" stroke-linejoin="round"`) + icon(mark, x, y, size, colour);

/** A commander's tablet: calls, permits and entry tokens. */
export function tablet(t: Tone = tones.wood, mark = 'round-star'): string {
  // The mark goes through emblem, which lays a thickly stroked ink copy beneath the coloured one;
  // this keeps the gold readable on light tones as well.
  return (
    shadow(50, 93, 26, 5) +
    shape('M50 6L76 24V78Q76 90 50 92Q24 90 24 78V24Z', fade(t.light, t.base, t.deep)) +
    `<path d="M50 15L68 28V76Q66 84 50 85Q34 84 32 76V28Z" fill="none" stroke="${tones.gold.base}" stroke-width="3.5"/>` +
    emblem(mark, 32, 36, 36, tones.gold.light) +
    light('M28 26L48 11V15L31 28V50H28Z', 0.5)
  );
}

/** Half of a tiger-shaped seal by which troops are moved. */
export function tally(t: Tone = tones.bronze): string {
  // The head is at the left. Eye, mouth and stripes are separate strokes at fixed points, so they
  // have to be moved along with the outline.
  return (
    shadow(50, 86, 40, 6) +
    shape(
      'M10 48Q8 28 24 26Q30 14 40 24Q58 30 72 28Q88 26 92 12Q98 30 84 42Q90 54 86 78H72L70 62Q54 66 42 62L40 78H26L24 62Q12 60 10 48Z',
      fade(t.light, t.base, t.deep),
    ) +
    line('M46 32L50 42M58 33L62 43M70 33L74 44M30 58Q34 50 42 50', C.ink, 4, 0.7) +
    disc(24, 40, 3, C.ink, 0) +
    line('M12 50Q18 54 24 50', C.ink, 3) +
    line('M26 33Q34 28 42 33', '#fff', 3, 0.6) +
    line('M48 54H70', tones.gold.base, 4)
  );
}

export function banner(t: Tone = tones.red, mark = 'crossed-swords'): string {
  // The shadow sits at x 36, nearer to the pole than to the cloth. The cloth overlaps the pole,
  // and the gold line repeats its swallowtail further in, with the notch at x 72 instead of 78.
  return (
    shadow(36, 92, 20, 5) +
    rod('M24 92V10', tones.wood.base, 5) +
    disc(24, 9, 5, tones.gold.base, 3) +
    shape('M26 18Q54 10 88 22L78 42L90 62Q54 54 26 64Z', fade(t.light, t.base, t.deep)) +
    `<path d="M30 23Q54 16 80 25L72 42L81 57Q54 50 30 58Z" fill="none" stroke="${tones.gold.base}" stroke-width="2.5"/>` +
    emblem(mark, 37, 24, 30, C.cream)
  );
}

export function envelope(t: Tone = tones.red): string {
  // The flap's control point is at y 56, but the curve reaches only y 45, midway between 34 and
  // 56. The seal at y 46 therefore sits on the flap's tip.
  return (
    shadow(50, 92, 30, 5) +
    shape('M20 10H80V90H20Z', fade(lighter(t.base, 0.15), t.base, t.deep)) +
    shape('M20 10H80V34Q50 56 20 34Z', fade(t.light, t.base), 3.5) +
    disc(50, 46, 13, glow(tones.gold.light, tones.gold.base), 3.5) +
    `<rect x="45.5" y="41.5" width="9" height="9" fill="${t.base}" stroke="${C.ink}" stroke-width="2"/>` +
    line('M30 70H70M36 78H64', tones.gold.base, 3) +
    line('M26 16H60', '#fff', 3, 0.5)
  );
}

export function lantern(t: Tone = tones.red): string {
  // The glow starts from a fixed warm yellow instead of the light tone, so a lantern of any tone
  // looks lit. The gold caps follow the ribs to hide where they meet.
  return (
    shadow(50, 94, 20, 4) +
    line('M50 2V14', C.ink, 5) +
    `<ellipse cx="50" cy="46" rx="38" ry="29" fill="${glow('#ffd98a', t.base, 0.75, 0.5)}" stroke="${C.ink}" stroke-width="4"/>` +
    line('M50 18Q22 46 50 74M50 18Q78 46 50 74M50 18V74', t.deep, 2.5, 0.8) +
    shape('M34 12H66V21H34ZM34 71H66V79H34Z', paint(tones.gold), 3.5) +
    rod('M42 80V92M50 80V96M58 80V92', tones.gold.base, 2, 4) +
    light('M20 40Q24 28 36 24Q28 34 26 46Q20 46 20 40Z', 0.5)
  );
}

export function key(t: Tone = tones.gold): string {
  // The ring is one circle stroked twice: ink 17 wide, then the tone 9 wide, which leaves 4 units
  // of ink on both sides. Its band spans x 41.5 to 58.5 on the right and so hides the shaft's end
  // at x 44.
  return `<g transform="rotate(-40 50 50)">${
    shape('M44 44H96V54H90V66H82V54H76V62H68V54H44Z', paint(t)) +
    `<circle cx="28" cy="49" r="22" fill="none" stroke="${C.ink}" stroke-width="17"/><circle cx="28" cy="49" r="22" fill="none" stroke="${t.base}" stroke-width="9"/>` +
    line('M12 40Q18 28 30 28', '#fff', 3.5, 0.8) +
    disc(28, 49, 6, tones.red.base, 3)
  }</g>`;
}

export function hourglass(t: Tone = tones.gold): string {
  // The wooden plates come after the glass and cover its ends at y 16 and 84. The tone colours the
  // sand alone.
  return (
    shadow(50, 94, 30, 4) +
    shape('M28 16H72Q72 40 54 50Q72 60 72 84H28Q28 60 46 50Q28 40 28 16Z', '#e8f3f6') +
    `<path d="M34 30H66Q62 42 50 47Q38 42 34 30Z" fill="${t.base}"/><path d="M32 82Q36 66 50 62Q64 66 68 82Z" fill="${t.base}"/>` +
    line('M50 47V64', t.base, 3) +
    shape('M20 8H80V19H20ZM20 81H80V92H20Z', paint(tones.wood)) +
    line('M34 26Q36 38 44 44', '#fff', 4, 0.9)
  );
}

export function ticket(t: Tone = tones.orange, mark = 'round-star'): string {
  // The side notches are 4 units deep, half the way to their control points, and the pale field
  // repeats them 8 units further in. The mark is centred on the pivot (50, 50), so the turn does
  // not shift it.
  return `<g transform="rotate(-14 50 50)">${
    shape('M6 26H94V42Q86 50 94 58V74H6V58Q14 50 6 42Z', fade(t.light, t.base, t.deep)) +
    `<path d="M14 33H86V44Q80 50 86 56V67H14V56Q20 50 14 44Z" fill="${tones.paper.light}" opacity=".85"/>` +
    icon(mark, 34, 34, 32, t.deep) +
    line('M22 42V58M78 42V58', t.base, 3)
  }</g>`;
}

/** A broken piece of something larger. */
export function shard(t: Tone = tones.purple, emblem = 'round-star'): string {
  // As in scroll, the parameter hides the emblem helper. The sign is drawn after the cracks so
  // that they do not cut through it.
  return (
    shadow(50, 90, 34, 5) +
    shape('M18 22L44 8L60 18L84 16L90 44L78 58L86 78L56 92L40 80L16 84L10 54L22 42Z', fade(t.light, t.base, t.deep)) +
    light('M22 26L44 13L58 22L40 34L28 44Z', 0.35) +
    line('M60 18L52 34M90 44L72 46M40 80L44 68M10 54L24 54', C.ink, 2.5, 0.5) +
    icon(emblem, 28, 28, 44, lighter(t.light, 0.5))
  );
}

/** An engraved stone. */
export function rune(t: Tone = tones.blue, mark = 'rune-stone'): string {
  return (
    shadow(50, 92, 34, 5) +
    shape('M50 6L88 28V72L50 94L12 72V28Z', fade(t.light, t.base, t.deep)) +
    shape('M50 18L78 34V66L50 82L22 66V34Z', glow(mix(t.base, t.deep, 0.3), t.deep), 3) +
    `<path d="M12 28L50 6L88 28L78 34L50 18L22 34Z" fill="#fff" opacity=".35"/>` +
    icon(mark, 28, 28, 44, t.light)
  );
}

export function hammer(t: Tone = tones.iron): string {
  // The handle starts at y 34, under the head that ends at 38, so no gap can show between them.
  return `<g transform="rotate(38 50 50)">${
    rod('M50 34V96', tones.wood.base, 9) +
    shape('M20 10H74L86 22L74 38H20Q14 38 14 32V16Q14 10 20 10Z', fade(t.light, t.base, t.deep)) +
    shape('M40 8H60V41H40Z', paint(tones.gold), 3.5) +
    line('M20 17H34', '#fff', 4, 0.7)
  }</g>`;
}

export function gift(t: Tone = tones.red, ribbon: Tone = tones.gold): string {
  // The upright ribbon comes after box and lid because it runs over both, and the two loops of the
  // bow meet at its upper end, (50, 28).
  return (
    shadow(50, 90, 40, 6) +
    shape('M14 42H86V88H14Z', fade(t.base, t.deep)) +
    shape('M8 28H92V46H8Z', fade(t.light, t.base)) +
    shape('M42 28H58V88H42Z', paint(ribbon), 3) +
    shape('M50 28Q26 30 24 16Q26 6 38 12Q48 18 50 28Q52 18 62 12Q74 6 76 16Q74 30 50 28Z', paint(ribbon), 3.5) +
    line('M14 34H36', '#fff', 4, 0.5)
  );
}

export function firework(t: Tone = tones.red): string {
  return (
    shadow(50, 94, 22, 4) +
    shape('M34 40H66V92H34Z', fade(t.light, t.base, t.deep)) +
    shape('M34 48H66V56H34ZM34 76H66V84H34Z', paint(tones.gold), 3) +
    shape('M28 42L50 12L72 42Z', paint(tones.gold)) +
    line('M22 22L14 14M78 22L86 14M16 36H6M84 36H94', tones.gold.base, 4) +
    letters('福', 50, 73, 17, C.cream)
  );
}

export function drumstick(): string {
  // The bone is painted first so that the meat covers its upper end; the two knobs sit on either
  // side of its lower end.
  return (
    shadow(54, 88, 30, 5) +
    rod('M66 66L86 86', '#fff7e4', 8) +
    disc(87, 80, 6, '#fff7e4', 3.5) +
    disc(81, 88, 6, '#fff7e4', 3.5) +
    shape('M18 22Q38 2 62 18Q84 36 76 62Q64 78 44 72Q20 66 12 46Q8 32 18 22Z', glow('#f2a860', '#9c4a1c', 0.9, 0.3)) +
    light('M22 30Q34 14 52 20Q36 24 30 40Q20 40 22 30Z', 0.45)
  );
}

export function feather(t: Tone = tones.jade): string {
  return (
    shape('M14 92Q16 40 78 8Q94 30 72 54Q52 74 26 74Z', fade(t.light, t.base, t.deep)) +
    rod('M10 94Q34 56 72 18', t.light, 2, 4) +
    line('M40 56L62 56M50 44L72 40M34 66L50 68M44 40V24M32 54L32 42', C.ink, 2.5, 0.5)
  );
}

/** The strategist's fan of white feathers. */
export function fan(t: Tone = tones.white): string {
  // Plumes turn about (50, 78), near the foot they share, so they spread from one point.
  const plume = (turn: number) =>
    `<g transform="rotate(${turn} 50 78)">${shape('M50 78Q34 50 40 22Q44 6 50 4Q56 6 60 22Q66 50 50 78Z', fade(t.light, t.base), 3.5)}${line('M50 72V14', t.deep, 2.5)}</g>`;
  // Outer plumes come first and the upright one last, so each inner one overlaps its neighbour.
  // Note that map also passes an index: a second parameter added to plume would receive it.
  return (
    [-50, 50, -26, 26, 0].map(plume).join('') +
    rod('M50 76V94', tones.wood.base, 6) +
    shape('M36 70Q50 60 64 70L58 82H42Z', paint(tones.gold), 3.5) +
    disc(50, 74, 4, tones.red.base, 2.5)
  );
}

export function mooncake(t: Tone = tones.orange): string {
  const rim = Array.from({ length: 12 }, (_, i) => {
    // Twelve steps of 30 degrees set the scallops 34 units from the centre. For i = 1 the sums are
    // 79.44 and 67, rounded to (79, 67).
    const a = (i / 12) * Math.PI * 2;
    return disc(Math.round(50 + Math.cos(a) * 34), Math.round(50 + Math.sin(a) * 34), 10, t.base);
  });
  // The scallops reach out to 44 and the face covers them up to 37, so about 7 units of each
  // remain as the rim.
  return (
    shadow(50, 92, 36, 5) +
    rim.join('') +
    `<circle cx="50" cy="50" r="37" fill="${glow(t.light, t.base, 0.8, 0.3)}"/><circle cx="50" cy="50" r="25" fill="none" stroke="${t.deep}" stroke-width="3.5"/>` +
    icon('lotus-flower', 33, 32, 34, t.deep)
  );
}

/** A round medal with an emblem. */
export function medal(t: Tone = tones.gold, mark = 'round-star'): string {
  // The ribbons are painted first and their ends at y 50 vanish behind the disc, which begins at y
  // 33. The icon shares the disc's centre, (50, 62).
  return (
    shadow(50, 93, 26, 5) +
    shape('M24 6H44L54 42L40 50ZM76 6H56L46 42L60 50Z', paint(tones.red)) +
    disc(50, 62, 29, glow(t.light, t.base, 0.9, 0.2)) +
    `<circle cx="50" cy="62" r="21" fill="${mix(t.base, t.deep, 0.35)}" stroke="${t.deep}" stroke-width="2.5"/>` +
    icon(mark, 34, 46, 32, t.light) +
    line('M29 50Q35 40 46 37', '#fff', 3.5, 0.8)
  );
}

/** A disc of jade on a cord, with a tassel. */
export function pendant(t: Tone = tones.jade, mark = 'dragon-head'): string {
  // Cord and tassel go behind the disc, and the two gold beads at y 14 and 81 cover the places
  // where they meet its edge.
  return (
    line('M50 4V18', tones.red.deep, 5) +
    rod('M50 78V92M44 78L41 91M56 78L59 91', tones.red.base, 3, 4) +
    disc(50, 47, 34, glow(t.light, t.base, 0.9, 0.25)) +
    `<circle cx="50" cy="47" r="26" fill="${mix(t.base, t.deep, 0.45)}" stroke="${t.light}" stroke-width="2.5"/>` +
    icon(mark, 31, 28, 38, t.light) +
    disc(50, 14, 5, tones.gold.base, 3) +
    disc(50, 81, 5, tones.gold.base, 3) +
    line('M24 36Q30 22 44 18', '#fff', 4, 0.8)
  );
}

/** Any icon of the set as a painted thing of one material. */
export function painted(name: string, t: Tone = tones.silver): string {
  const outline = `stroke="${C.ink}" stroke-width="30" stroke-linejoin="round"`;
  // Three copies of one icon: a faint black one 3 units lower as the shadow, an ink one widened by
  // the stroke as the rim, and the painted one on top. The shadow has the same stroke width so
  // that it matches the rimmed shape.
  return (
    icon(name, 6, 9, 88, '#000', `stroke="#000" stroke-width="30" opacity=".28"`) +
    icon(name, 6, 6, 88, C.ink, outline) +
    icon(name, 6, 6, 88, fade(t.light, t.base, t.deep))
  );
}

/** Three townsfolk, the middle one in front. */
export const people = (): string => {
  // A figure is drawn around its own origin, near the middle of the face. Scaling applies before
  // the move, so x and y are in box units whatever k is. The coat must be #rrggbb, as it goes
  // through lighter and darker.
  const person = (x: number, y: number, k: number, coat: string, hair: string) =>
    `<g transform="translate(${x} ${y}) scale(${k})">${
      shape('M-24 50Q-26 20 -10 15H10Q26 20 24 50Z', fade(lighter(coat, 0.25), coat, darker(coat, 0.3)), 5) +
      line('M-7 17L0 28L7 17', C.cream, 4) +
      disc(0, -16, 6.5, hair, 4.5) +
      disc(0, 2, 16.5, '#f3c79b', 5) +
      `<path d="M-16.5 1Q-18 -15 0 -15Q18 -15 16.5 1Q8 -7 0 -7Q-8 -7 -16.5 1Z" fill="${hair}"/>` +
      `<circle cx="-5.5" cy="5" r="2.2" fill="${C.ink}"/><circle cx="5.5" cy="5" r="2.2" fill="${C.ink}"/>`
    }</g>`;
  // The outer two are smaller and end near y 85, the middle one at y 96; it has to come last to
  // stand in front.
  return (
    person(24, 42, 0.86, '#3f8a5a', '#3a2418') +
    person(76, 42, 0.86, '#3b78b4', '#5a5148') +
    person(50, 46, 1, '#d8742a', '#24150e')
  );
};
