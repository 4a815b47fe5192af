/*
 * Draws weapons, armour and ornaments as strings of SVG, each from a metal and an accent tone. A
 * drawing is a sum of pieces, and what is added later covers what came before, so the order of the
 * terms is the depth from back to front. Most weapons are drawn upright and then turned as a
 * whole. The table at the end sorts the drawings by slot, with the variants of armour, helmet and
 * boots as entries of their own.
 */
import { C, clipped, disc, fade, glow, icon, light, line, rod, shadow, shape } from '../kit';
import { fan, type Tone, tones } from './objects';

// Weapons, armour and ornaments in a box of 100 x 100 units: one metal, one accent.

const paint = (t: Tone) => fade(t.light, t.base, t.deep);
/**
 * Turns clockwise about the middle of the box, so upright content may stick out of it beforehand.
 * The sword's tip at (50, -8) comes to about (89, 7) after 42 degrees.
 */
const tilted = (turn: number, content: string) => `<g transform="rotate(${turn} 50 50)">${content}</g>`;
/**
 * Hangs from (x, y): 7 units of cord, then cloth that widens from 10 to 16 and ends some 24 below
 * the point. Inside `tilted` it turns along with the rest.
 */
const tassel = (x: number, y: number, t: Tone) =>
  rod(`M${x} ${y}v7`, t.base, 3, 4) +
  shape(`M${x - 5} ${y + 7}h10l3 15q-8 5-16 0Z`, paint(t), 3) +
  line(`M${x - 2} ${y + 11}v9M${x + 2} ${y + 11}v9`, t.deep, 1.6);

/**
 * The half-transparent path over the right side of the blade darkens it from x = 50 on, which
 * gives the blade its ridge.
 */
function sword(metal: Tone, accent: Tone): string {
  return tilted(
    42,
    shape('M43 58L44 8L50 -8L56 8L57 58Z', fade('#ffffff', metal.light, metal.base)) +
      `<path d="M50 -4L55 9L56 57H50Z" fill="${metal.deep}" fill-opacity=".45"/>` +
      line('M50 12V52', metal.deep, 2) +
      shape('M30 56Q50 50 70 56L67 66Q50 61 33 66Z', paint(tones.gold)) +
      disc(50, 60, 4, accent.base, 2.5) +
      shape('M45 65H55V90H45Z', paint(accent), 3.5) +
      line('M46 71H54M46 77H54M46 83H54', tones.gold.light, 2) +
      disc(50, 94, 6.5, glow(tones.gold.light, tones.gold.base), 3) +
      tassel(50, 99, accent),
  );
}

function sabre(metal: Tone, accent: Tone): string {
  return tilted(
    42,
    shape('M42 60Q36 24 50 -10Q70 10 62 40Q60 52 58 60Z', fade('#ffffff', metal.light, metal.base)) +
      line('M47 54Q43 26 52 4', metal.deep, 2.5, 0.7) +
      disc(54, 24, 2.5, metal.deep, 0) +
      disc(54, 35, 2.5, metal.deep, 0) +
      shape('M32 58Q50 64 68 58L66 68Q50 72 34 68Z', paint(tones.gold)) +
      shape('M45 68H55L57 92H45Z', paint(accent), 3.5) +
      line('M46 74H55M46 80H56M46 86H56', tones.gold.light, 2) +
      `<circle cx="51" cy="97" r="6" fill="none" stroke="${C.ink}" stroke-width="7"/><circle cx="51" cy="97" r="6" fill="none" stroke="${tones.gold.base}" stroke-width="3"/>`,
  );
}

/**
 * Goes in first, since its upper end at y = 34 has to vanish under the collar of the weapon's
 * head.
 */
const shaft = (accent: Tone) => rod('M50 34V116', accent.deep, 5.5) + line('M48.5 40V112', accent.light, 1.5, 0.6);

/**
 * The red tuft comes before blade and collar, which cover its upper edge.
 */
function spear(metal: Tone, accent: Tone): string {
  return tilted(
    42,
    shaft(accent) +
      shape('M36 36Q50 46 64 36L68 56Q60 50 56 58Q50 50 44 58Q40 50 32 56Z', paint(tones.red), 3.5) +
      shape('M50 -18L62 12Q60 28 54 36H46Q40 28 38 12Z', fade('#ffffff', metal.light, metal.base)) +
      line('M50 -10V32', metal.deep, 2.5) +
      shape('M43 34H57V42H43Z', paint(tones.gold), 3),
  );
}

function glaive(metal: Tone, accent: Tone): string {
  return tilted(
    42,
    shaft(accent) +
      shape('M42 38Q32 10 46 -16Q50 -4 62 -8Q76 14 64 38Q56 44 42 38Z', fade('#ffffff', metal.light, metal.base)) +
      line('M47 32Q40 12 48 -4', metal.deep, 2.5, 0.7) +
      shape('M36 36H66L62 48H40Z', paint(tones.gold)) +
      disc(51, 42, 3.5, tones.red.base, 2.5),
  );
}

function halberd(metal: Tone, accent: Tone): string {
  // Drawn to the right of x = 0 and moved to the middle afterwards, so a side of -1 mirrors it:
  // the bars end at x = 66 or at 34. The blade is added later and hides their inner ends.
  const moon = (side: number) =>
    `<g transform="translate(50 0) scale(${side} 1)">${rod('M2 14H16M2 32H16', tones.gold.base, 3, 4)}${shape('M14 0Q40 22 14 46Q24 22 14 0Z', fade('#ffffff', metal.light, metal.base), 3.5)}</g>`;
  return tilted(
    42,
    shaft(accent) +
      moon(1) +
      moon(-1) +
      shape('M50 -20L60 4L55 30H45L40 4Z', fade('#ffffff', metal.light, metal.base)) +
      line('M50 -12V26', metal.deep, 2.5) +
      shape('M41 30H59V42H41Z', paint(tones.gold), 3),
  );
}

/**
 * Lies slantwise already and needs no `tilted`. The arrow crosses the string at a right angle in
 * its middle, (53, 47); moving an end of either means moving the other.
 */
function bow(metal: Tone, accent: Tone): string {
  const limb = 'M14 8Q34 12 40 26Q64 42 74 60Q88 66 92 86';
  return (
    line('M14 8L92 86', C.ink, 4) +
    line('M14 8L92 86', '#fff7e4', 1.8) +
    rod(limb, accent.base, 9, 7) +
    line(limb, accent.light, 2.5, 0.6) +
    shape('M48 26L62 38L72 54L62 58L44 38Z', paint(tones.gold), 3.5) +
    disc(14, 8, 5, metal.base, 3) +
    disc(92, 86, 5, metal.base, 3) +
    rod('M16 84L78 22', tones.wood.base, 3, 4) +
    shape('M88 12L66 22L78 34Z', fade('#ffffff', metal.base), 3.5) +
    shape('M8 92L10 72L22 78L28 90Z', paint(tones.red), 3)
  );
}

const plume = (t: Tone) => shape('M50 14Q20 -12 4 18Q20 10 30 24Q40 22 50 20Z', paint(t));

function helmet(metal: Tone, accent: Tone, crest = 0): string {
  // 0 is a plume and 1 a crest in the accent; any other number gives the two horns.
  const top =
    crest === 0
      ? plume(accent) + shape('M50 2L57 16L50 28L43 16Z', paint(tones.gold), 3.5)
      : crest === 1
        ? shape('M50 4Q56 -2 58 6Q70 4 62 16L54 24H46L38 16Q30 4 42 6Q44 -2 50 4Z', paint(accent), 3.5)
        : rod('M34 20Q22 4 8 2M66 20Q78 4 92 2', tones.gold.base, 6) + disc(50, 16, 7, accent.base, 3.5);
  // The crest has to come before the dome, which covers its foot, and the golden brim after the
  // dome, to hide its lower edge.
  return (
    shadow(50, 94, 36, 4) +
    shape('M14 54L8 84Q22 94 34 88L32 54ZM86 54L92 84Q78 94 66 88L68 54Z', paint(accent)) +
    shape('M30 50H70V84Q50 92 30 84Z', '#3a221a', 3.5) +
    line('M12 66Q22 72 33 68M10 77Q22 84 34 79M88 66Q78 72 67 68M90 77Q78 84 66 79', tones.gold.base, 3) +
    top +
    shape('M12 56Q10 20 50 18Q90 20 88 56Q70 48 50 48Q30 48 12 56Z', fade(metal.light, metal.base, metal.deep)) +
    line('M50 20V46M30 25Q24 36 26 50M70 25Q76 36 74 50', metal.deep, 2.5, 0.7) +
    shape('M9 52Q50 32 91 52L90 65Q50 46 10 65Z', paint(tones.gold)) +
    disc(50, 47, 6.5, glow(accent.light, accent.deep), 3) +
    light('M24 40Q28 26 44 23Q34 30 32 42Z', 0.6)
  );
}

function armour(metal: Tone, accent: Tone, style = 0): string {
  // Used three times: as the filled ground, as the clip for the pattern, and at the end unfilled,
  // to bring back the outline that the pattern has painted over.
  const body = 'M28 22L38 16Q50 26 62 16L72 22L76 66Q78 82 82 92Q50 100 18 92Q22 82 24 66Z';
  let scales = '';
  // Odd rows start half a scale further in, at 13.5 instead of 8, and take the darker tone. The
  // rows run past the body on both sides; the clip cuts them off.
  for (let row = 0; row < 9; row++)
    for (let x = 8 + (row % 2) * 5.5; x < 94; x += 11)
      scales += `<path d="M${x} ${26 + row * 8}h11v3q-5.5 8-11 0z" fill="${row % 2 ? metal.base : metal.light}" stroke="${metal.deep}" stroke-width="1.6"/>`;
  // By style: scales, bands or a middle seam. The style has to be 0, 1 or 2, as another would
  // print `undefined` into the drawing. For 2 the accent panel below becomes transparent, or it
  // would hide the seam.
  const inside = [
    scales,
    line('M20 46H80M20 58H80M18 70H82M17 82H84', metal.deep, 3) + line('M20 49H80M20 61H80M18 73H82', '#fff', 2, 0.5),
    `<path d="M50 20V96" stroke="${metal.deep}" stroke-width="3"/>`,
  ][style];
  const shoulder = (side: number) =>
    `<g transform="translate(50 0) scale(${side} 1)">${shape('M20 20Q38 14 46 34Q44 46 30 48Q20 38 20 20Z', paint(accent)) + line('M24 42Q36 42 43 32', tones.gold.base, 3)}</g>`;
  return (
    shadow(50, 96, 36, 4) +
    shape(body, fade(metal.light, metal.base, metal.deep)) +
    clipped(
      `<path d="${body}"/>`,
      `${inside}<path d="M40 20H60V96H40Z" fill="${accent.base}" fill-opacity="${style === 2 ? 0 : 0.85}"/>`,
    ) +
    shape(body, 'none') +
    disc(50, 42, 13, fade(tones.gold.light, tones.gold.deep)) +
    disc(50, 42, 7.5, glow(accent.light, accent.deep), 2.5) +
    light('M42 36Q46 31 52 32Q46 35 44 41Z', 0.8) +
    rod('M23 66Q50 73 77 66', accent.deep, 7, 5) +
    shape('M42 60H58V76H42Z', paint(tones.gold), 3.5) +
    shoulder(1) +
    shoulder(-1)
  );
}

/**
 * The jade ring is a circle without fill and with a thick stroke, so its hole stays open: radius
 * 17 and stroke 13 reach from 10.5 to 23.5. The wider stroke in ink beneath leaves an outline of
 * 3.5 on either edge.
 */
function pendant(metal: Tone, accent: Tone): string {
  return (
    rod('M50 6Q30 16 38 28Q44 34 50 30Q56 34 62 28Q70 16 50 6', tones.red.base, 3, 4) +
    `<circle cx="50" cy="52" r="17" fill="none" stroke="${C.ink}" stroke-width="20"/><circle cx="50" cy="52" r="17" fill="none" stroke="${fade(accent.light, accent.base, accent.deep)}" stroke-width="13"/>` +
    line('M34 46Q38 37 48 36', '#fff', 3.5, 0.8) +
    line('M40 64l5-3M60 64l-5-3M63 46l-4 3', accent.deep, 2.5) +
    disc(50, 76, 4.5, metal.base, 3) +
    tassel(50, 78, tones.red)
  );
}

/**
 * The stone comes after the band and covers its top, so the band can be a whole ellipse.
 */
function ring(metal: Tone, accent: Tone): string {
  return (
    shadow(50, 95, 26, 4) +
    `<ellipse cx="50" cy="62" rx="28" ry="26" fill="none" stroke="${C.ink}" stroke-width="18"/><ellipse cx="50" cy="62" rx="28" ry="26" fill="none" stroke="${fade(metal.light, metal.base, metal.deep)}" stroke-width="10.5"/>` +
    line('M24 56Q27 46 36 41', '#fff', 3, 0.8) +
    shape('M30 16H70L78 30L50 52L22 30Z', fade(accent.light, accent.base, accent.deep)) +
    line('M22 30H78M38 30L50 50L62 30L56 17M38 30L44 17', C.ink, 2, 0.5) +
    light('M33 19H44L38 28H28Z', 0.7)
  );
}

/**
 * The golden rims repeat the curves of the outline at top and bottom, so a change to one has to be
 * made in the other.
 */
function bracer(metal: Tone, accent: Tone): string {
  return tilted(
    24,
    shadow(50, 93, 22, 4) +
      shape('M24 12Q50 2 76 12L70 84Q50 94 30 84Z', fade(metal.light, metal.base, metal.deep)) +
      shape('M24 12Q50 2 76 12L75 24Q50 14 25 24ZM31 74Q50 84 69 74L70 84Q50 94 30 84Z', paint(tones.gold), 3) +
      shape('M50 28L64 46L50 66L36 46Z', paint(accent), 3.5) +
      icon('dragon-spiral', 40, 37, 20, tones.gold.light) +
      line('M31 30L34 68', '#fff', 3.5, 0.5),
  );
}

/**
 * Style 1 has golden laces and shows no metal; the others have a metal plate on the shin, and 2
 * adds a wing to it.
 */
function boots(metal: Tone, accent: Tone, style = 0): string {
  const one = (x: number) =>
    `<g transform="translate(${x} 0)">${
      shape('M6 12H34V56Q52 62 54 78V86H4Z', fade(accent.light, accent.base, accent.deep)) +
      shape('M4 84H55V92H4Z', '#fff4dc', 3.5) +
      shape('M4 10H36V22H4Z', paint(tones.gold), 3) +
      (style === 1 ? line('M8 32H32M8 42H32M8 52H34', tones.gold.base, 3) : shape('M8 30H33V52Q20 58 8 52Z', paint(metal), 3)) +
      (style === 2 ? shape('M8 44Q-14 40 -8 20Q0 28 12 28Q4 34 14 40Z', '#fff7e4', 3) : '') +
      line('M34 62Q44 66 46 76', '#fff', 3, 0.5)
    }</g>`;
  // The boots overlap between x = 44 and 57, and the one added last stands in front.
  return shadow(50, 95, 42, 4) + one(2) + one(40);
}

/**
 * Callers pass just two tones. A drawing with a third parameter therefore stands bare for its
 * default 0 and wrapped in a function for 1 and 2.
 */
type Gear = (metal: Tone, accent: Tone) => string;

/** What is worn, by slot. */
export const gear: Record<'weapon' | 'clothes' | 'shoes' | 'ornament', Gear[]> = {
  weapon: [sword, glaive, spear, sabre, bow, halberd, metal => fan(metal)],
  clothes: [
    armour,
    (metal, accent) => armour(metal, accent, 1),
    (metal, accent) => armour(metal, accent, 2),
    helmet,
    (metal, accent) => helmet(metal, accent, 1),
    (metal, accent) => helmet(metal, accent, 2),
  ],
  shoes: [boots, (metal, accent) => boots(metal, accent, 1), (metal, accent) => boots(metal, accent, 2)],
  ornament: [pendant, ring, bracer],
};
