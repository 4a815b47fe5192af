/*
 * Draws the clothed parts of a body as SVG strings, from trunk and limbs to shoulder plates and
 * cape. Parts are drawn around the joint they belong to, and the caller has to move and turn them
 * into place. The dress in the Look picks the cut, its other fields give colours and widths.
 * Several parts share one recipe: fill the silhouette, lay details clipped to it, then stroke the
 * silhouette once more, because the details would otherwise cover the inner half of its outline.
 */
import { C, clipped, darker, disc, light, lighter, line, mix, shape } from '../../kit';
import type { Look } from './look';

/**
 * The woman's form draws in at the waist and ends 27 to either side of the middle, the other
 * widens evenly to 32. The belt in torso is 66 long to reach across both, and the clip trims it.
 */
const torsoForm = (woman: boolean) =>
  woman ? 'M-23-62Q0-72 23-62Q27-48 24-34Q20-22 27-6Q0 5-27-6Q-20-22-24-34Q-27-48-23-62Z' : 'M-27-62Q0-74 27-62L32-6Q0 6-32-6Z';

/**
 * One tile more than the width needs, to fill the gap that the shift to the left leaves: 72 by 12
 * gives 7 tiles, 84 wide, which with a shift of 6 run from -42 to 42. So a shift must not exceed
 * one step. The row sticks out at the ends and has to be clipped by the caller. A tile is 10 deep,
 * 6 straight and 4 for the curve, whose control point at 8 is reached only halfway.
 */
const scaleRow = (y: number, width: number, step: number, shift: number, colours: [string, string]) =>
  Array.from(
    { length: Math.ceil(width / step) + 1 },
    (_, i) =>
      `<path d="M${-width / 2 + i * step - shift} ${y}h${step}v6q${-step / 2} 8-${step} 0z" fill="${colours[i % 2]}" stroke="${C.ink}" stroke-width="1.5"/>`,
  ).join('');

/** From the hips up: drawn at the hips. */
export function torso(look: Look): string {
  const { cloth, under, plate, plate2, trim, accent, woman, dress, skin } = look;
  const form = torsoForm(woman);
  // A table of functions, of which only the one for this dress is called, at the closing brace. A
  // new kind of dress needs an entry here, or there is nothing to call. What they return is
  // clipped to the form, so the pieces may run past the body.
  const inside = {
    mirror: () =>
      `<path d="M-34-72H34V-30Q0-13-34-30Z" fill="${plate}"/>` +
      light('M-34-72H-12Q-20-44-12-20L-34-26Z', 0.3, darker(plate, 0.5)) +
      line('M-34-30Q0-13 34-30', C.ink, 3) +
      line('M-34-26Q0-9 34-26', trim, 3) +
      [-11, 14]
        .map(x => disc(x, -42, 9.5, plate2, 2.6) + disc(x, -42, 5.6, trim, 1.8) + light(`M${x - 3}-45q4-3 6 1z`, 0.7))
        .join('') +
      line('M1-70V-22', darker(plate, 0.35), 2.4),
    // Rows are 10 apart, exactly the depth of a scale, and every second one is shifted by 6, half
    // a scale, so that the joints alternate as in brickwork.
    lamellar: () =>
      [-68, -58, -48, -38, -28].map((y, i) => scaleRow(y, 72, 12, i % 2 ? 6 : 0, [plate, lighter(plate, 0.15)])).join('') +
      light('M-34-72H-14Q-20-44-14-10L-36-10Z', 0.28, darker(plate2, 0.5)) +
      shape('M-9-72H10L7-34L1-28L-6-34Z', cloth, 2.6) +
      disc(1, -46, 5, accent, 2.4),
    // The collar is one path stroked three times, from wide to narrow: 12 in ink, 7.5 in the under
    // colour, 1.8 in trim. That leaves 2.25 of ink on either side as an outline; in another order
    // the wide stroke would bury the rest.
    robe: () =>
      light('M-34-72H-14Q-20-44-16-6L-36-6Z', 0.35, darker(cloth, 0.4)) +
      shape('M-14-74L3-44L20-74Z', '#fbf4e4', 2.4) +
      line('M-20-74L4-34L2-4M24-74L4-38', C.ink, 12) +
      line('M-20-74L4-34L2-4M24-74L4-38', under, 7.5) +
      line('M-20-74L4-34L2-4M24-74L4-38', trim, 1.8),
    // Only the plate below the pelt is made here. The pelt itself is added at the end of torso,
    // outside the clip, since it reaches beyond the shoulders.
    fur: () =>
      `<path d="M-34-50H34V-30Q0-16-34-30Z" fill="${plate}"/>` +
      line('M-34-30Q0-14 34-30', trim, 4) +
      light('M-34-72H-14Q-20-44-14-10L-36-10Z', 0.3, darker(cloth, 0.5)) +
      disc(2, -36, 7, accent, 2.6),
    // The skin is laid over the cloth that torso fills in for every dress, hence a rectangle
    // larger than the body. The disc at (0, -41) sits on the exact middle of the strap.
    bare: () =>
      `<path d="M-40-80H40V4H-40Z" fill="${skin}"/>` +
      light('M-34-72H-14Q-20-44-16-6L-36-6Z', 0.35, darker(skin, 0.35)) +
      line('M-18-44Q-8-36 3-43Q14-36 24-45M3-60V-14M-8-28H-2M8-28H14M-7-19H-1M7-19H13', darker(skin, 0.4), 3) +
      line('M-26-66L26-16', C.ink, 12) +
      line('M-26-66L26-16', under, 7) +
      disc(0, -41, 6, trim, 2.6),
    plain: () =>
      light('M-34-72H-14Q-20-44-14-10L-36-10Z', 0.3, darker(cloth, 0.5)) +
      shape('M-14-74L2-48L18-74Z', '#f3ead6', 2.2) +
      line('M-18-74L5-38L8-4M22-75L5-43', C.ink, 10) +
      line('M-18-74L5-38L8-4M22-75L5-43', under, 6) +
      line('M-25-30Q-17-24-19-12M24-30Q18-24 21-14', darker(cloth, 0.35), 2.4),
  }[dress]();
  // One curve serves as ink outline and as belt, and sags to -4 in the middle. A plain coat gets a
  // sash in its place and no buckle; for the others the buckle follows after the last outline, so
  // that nothing crosses it.
  const belt = 'M-33-10Q0 2 33-10';
  return (
    shape(form, cloth) +
    clipped(
      `<path d="${form}"/>`,
      inside +
        line(belt, C.ink, 15) +
        (dress === 'plain' ? line(belt, sash(look), 10) : line(belt, under, 9.5) + line('M-33-14Q0-2 33-14', trim, 1.8)),
    ) +
    shape(form, 'none') +
    (dress === 'plain'
      ? ''
      : `<rect x="-7" y="-13" width="17" height="14" rx="3.5" fill="${trim}" stroke="${C.ink}" stroke-width="3"/>` +
        disc(1.5, -6, 3.4, accent, 1.6)) +
    (dress === 'fur'
      ? shape(
          'M-34-66L-30-56L-24-58L-20-48L-12-54L-4-46L4-54L12-47L19-55L26-49L29-58L35-66Q18-78 0-76Q-20-78-34-66Z',
          '#e9dcc3',
          3.4,
        )
      : '')
  );
}

/** What ties a plain coat. */
const sash = ({ accent, cloth }: Look) => mix(accent, darker(cloth, 0.3), 0.35);

/** Below the belt: drawn at the hips, down to some 40. */
export function skirt(look: Look): string {
  // The order of the cases matters: plain is asked first, so a woman in a plain coat gets the
  // short skirt, while in any other dress, armour included, she gets the long one. What is left,
  // bare among them, ends up with the skirt of scales.
  const { cloth, under, plate, plate2, trim, accent, woman, dress } = look;
  if (dress === 'plain') {
    const form = 'M-32-9Q0 3 32-9L40 25Q24 34 6 29Q-14 36-40 26Z';
    return (
      shape(form, cloth) +
      clipped(
        `<path d="${form}"/>`,
        light('M-34-9L-16-5L-18 34L-42 30Z', 0.3, darker(cloth, 0.5)) +
          line('M10-4Q14 12 8 32M-14 2Q-18 14-17 32M24-4Q28 10 28 28', darker(cloth, 0.32), 2.6) +
          line('M-42 23Q-14 32 6 26Q24 31 42 22', lighter(cloth, 0.4), 4),
      ) +
      shape(form, 'none') +
      line('M-9-3Q-14 9-10 20M-6-3Q-2 8-3 17', C.ink, 8) +
      line('M-9-3Q-14 9-10 20M-6-3Q-2 8-3 17', sash(look), 4.4) +
      disc(-8, -4, 4.6, sash(look), 2.6)
    );
  }
  if (dress === 'robe' || woman) {
    // The hem is measured from this one number, and so are the shade, the folds and the trim that
    // follow it. For 42 the corners lie at 36 and the waves between them swing around 42.
    const low = woman ? 44 : 42;
    // The waist is written three times and must stay the same in all of them, or the path won't
    // close on its start. A minus sign in the template also parts two numbers, as in 50-14, so the
    // values put behind one have to be positive.
    const form = `M-${woman ? 28 : 33}-8Q0 4 ${woman ? 28 : 33}-8Q40 14 46 ${low - 6}Q30 ${low + 4} 16 ${low - 1}Q2 ${low + 8}-14 ${low}Q-30 ${low + 4}-46 ${low - 6}Q-40 12-${woman ? 28 : 33}-8Z`;
    return (
      shape(form, cloth) +
      clipped(
        `<path d="${form}"/>`,
        light(`M-40-10H-18Q-26 20-24 ${low + 6}H-52Z`, 0.3, darker(cloth, 0.5)) +
          line(`M-12 0Q-18 22-16 ${low}M26-4Q32 16 32 ${low}`, darker(cloth, 0.28), 2.6) +
          shape(`M-5-10H14L20 ${low + 10}H-6Z`, under, 2.8) +
          line(`M4.5 2L6 ${low}`, trim, 2.4) +
          line(`M-48 ${low - 5}Q-30 ${low + 4}-14 ${low - 1}Q2 ${low + 7} 16 ${low - 2}Q30 ${low + 3} 48 ${low - 7}`, trim, 5),
      ) +
      shape(form, 'none') +
      (woman ? line('M12-4Q22 14 16 30', C.ink, 7) + line('M12-4Q22 14 16 30', accent, 3.4) : '')
    );
  }
  // Four rows of scales start at -4, 7, 18 and 29, every second one shifted by 6.5, half a scale.
  // The cloth panel comes after them and covers their middle.
  const form = 'M-33-8Q0 4 33-8L42 28Q20 39 0 35Q-20 39-42 28Z';
  return (
    shape(form, cloth) +
    clipped(
      `<path d="${form}"/>`,
      [0, 11, 22, 33]
        .map((y, i) => scaleRow(y - 4, 96, 13, i % 2 ? 6.5 : 0, [plate, i % 2 ? lighter(plate, 0.12) : plate2]))
        .join('') +
        light('M-44-10H-20Q-26 14-24 44H-48Z', 0.26, darker(plate2, 0.5)) +
        shape('M-8-10H11L15 42H-11Z', cloth, 3) +
        disc(2, 14, 5, trim, 2.2) +
        line('M-44 28Q-20 39 0 34.5Q20 39 44 28', C.ink, 9.5) +
        line('M-44 28Q-20 39 0 34.5Q20 39 44 28', trim, 5),
    ) +
    shape(form, 'none')
  );
}

/** Hangs from the hip joint, 24 and 24 long. */
export function leg({ under, woman, dress }: Look): string {
  // Half the width of the thigh. The shade on the left is cut off at 0.3 of it: for 10 it runs
  // from -10 to -3.
  const w = woman ? 8.5 : 10;
  if (dress === 'plain') {
    // The trousers end around the knee, at 24 to 27. The pale shin starts higher, at 18, and is
    // drawn first, so the trousers cover its upper edge.
    const trousers = `M-${w + 1}-8Q0-14 ${w + 1}-8L${w} 24Q0 30-${w} 24Z`;
    return (
      shape(`M-${w - 2} 18H${w - 2}V44Q0 48-${w - 2} 44Z`, '#e9dcc0') +
      line(`M-${w - 2} 30L${w - 2} 26M-${w - 2} 37L${w - 2} 33`, '#b09a72', 2) +
      shape(trousers, lighter(under, 0.12)) +
      light(`M-${w + 1}-8H-${w * 0.3}V27H-${w}Z`, 0.25, '#000')
    );
  }
  const form = `M-${w}-8Q0-14 ${w}-8L${w - 1} 44Q0 48-${w - 1} 44Z`;
  return shape(form, under) + light(`M-${w}-8H-${w * 0.3}V46H-${w}Z`, 0.3, '#000');
}

/** Drawn at the ankle; the sole is 11 below. */
export function boot({ trim, under, dress }: Look): string {
  if (dress === 'plain')
    return (
      shape('M-9-8Q0-11 9-8L12-2Q22 1 22 8Q22 12 17 12H-9Q-12 4-9-8Z', '#5a4634', 3.6) +
      line('M-8-5Q2-7 10-2', '#e9dcc0', 3) +
      line('M-9 10H20', '#d8bd84', 3.4)
    );
  // Taken from the colour of the trousers, so that boots always go with them. The shaft rises
  // about 17 above the ankle and overlaps the end of the leg.
  const leather = darker(under, 0.62);
  return (
    shape('M-10-15Q0-19 10-15L11-3Q23 0 23 8Q23 12 17 12H-10Q-14 6-10-15Z', leather, 3.8) +
    light('M2-13Q7-13 8-4Q4-6 2-13Z', 0.22) +
    line('M-10-11Q0-14 10-11', trim, 3.4) +
    line('M-11 10H20', '#120a06', 3)
  );
}

/** Hangs from the shoulder, 16 and 15 long, and ends at the wrist. */
export function sleeve({ cloth, plate, trim, dress, woman, skin }: Look): string {
  const w = woman ? 8 : 10;
  // The lower edge comes to 31, the 16 and 15 of both halves of the arm. A bare arm differs only
  // in its fill: below the elbow it falls into the last case and wears a plate like the armoured
  // ones.
  const form = `M-${w}-4Q0-14 ${w}-4L${w - 0.5} 29Q0 33-${w - 0.5} 29Z`;
  return (
    shape(form, dress === 'bare' ? skin : cloth) +
    clipped(
      `<path d="${form}"/>`,
      light(`M-${w + 2}-12H-${w * 0.3}V34H-${w + 2}Z`, 0.28, darker(dress === 'bare' ? skin : cloth, 0.5)) +
        (dress === 'robe'
          ? `<path d="M-14 23H14V34H-14Z" fill="${trim}"/>${line('M-12 23H12', C.ink, 2.2)}`
          : dress === 'plain'
            ? // Rolled up.
              `<path d="M-14 16H14V34H-14Z" fill="${skin}"/>${line('M-13 15H13', C.ink, 9) + line('M-13 15H13', lighter(cloth, 0.35), 5)}`
            : `<path d="M-14 15H14V34H-14Z" fill="${plate}"/>${line('M-12 15H12M-12 28H12', C.ink, 2.4)}${line('M-12 18H12M-12 25.5H12', trim, 2)}`),
    ) +
    shape(form, 'none')
  );
}

/** The wide end of a robe's sleeve, hanging from the wrist. */
export const cuff = ({ cloth, trim }: Look) =>
  shape('M-11-6Q0-10 11-6Q16 12 13 30Q0 36-13 28Q-17 12-11-6Z', cloth, 3.6) +
  light('M-11-6Q-6-8-3-8Q-8 12-6 31Q-12 30-13 28Q-17 12-11-6Z', 0.3, darker(cloth, 0.5)) +
  line('M-12 24Q0 31 12 26', trim, 3.6);

/**
 * The origin is the wrist: the disc's middle lies 4 below it, so the upper part of the hand
 * overlaps the end of the arm.
 */
export const hand = (skin: string) => disc(0, 4, 8.6, skin, 3.6) + line('M3 1Q7 4 4 8', darker(skin, 0.35), 2.2);

/** Over the shoulder joint. */
export function pauldron({ plate, plate2, trim, accent, dress, mark }: Look): string {
  // So mark counts here only for mirror, lamellar and fur. Below 0.4 gives a single plate, from
  // there to below 0.75 two plates, and the rest the beast's head; 0.4 itself already gets two.
  // The head reads the same number, so shoulders and face are not independent of each other.
  if (dress === 'robe' || dress === 'plain' || dress === 'bare') return '';
  if (mark < 0.4)
    return (
      shape('M-17 8Q-19-17 1-18Q20-16 18 8Q0 17-17 8Z', plate) +
      light('M-2-14Q12-13 13 0Q6-6-4-7Z', 0.45) +
      line('M-16 5Q0 13 17 5', trim, 3.6) +
      disc(1, -4, 4.5, accent, 2.4)
    );
  // The lower plate goes first, since the upper one overlaps its edge.
  if (mark < 0.75)
    return (
      shape('M-16 16Q-18-4-10-8H13Q19-2 18 16Q0 24-16 16Z', plate2, 3.6) +
      shape('M-17 7Q-19-17 1-18Q20-16 18 7Q0 15-17 7Z', plate) +
      light('M-2-14Q12-13 13 0Q6-6-4-7Z', 0.45) +
      line('M-16 4Q0 12 17 4', trim, 3)
    );
  // A beast's head.
  return (
    shape('M-18 9Q-24-6-15-12L-14-21L-5-17Q1-20 8-17L16-21L17-11Q25-4 19 9Q11 19 1 19Q-10 19-18 9Z', trim) +
    light('M-14 8Q-19-4-12-10Q-14 2-6 14Z', 0.3, '#7a4e17') +
    light('M-10 4Q1-3 12 4L9 15Q1 19-7 15Z', 0.45, '#fff') +
    line('M-12-8L-3-4M15-8L6-4', C.ink, 3.2) +
    `<circle cx="-6" cy="-2" r="2.4" fill="${C.ink}"/><circle cx="9" cy="-2" r="2.4" fill="${C.ink}"/>` +
    line('M-8 13Q-4 8 1 9Q7 8 11 13', C.ink, 2.6) +
    light('M-5 10L-3 15L0 9.6ZM3 9.6L6 15L8 10Z', 1)
  );
}

/** Hangs from the shoulders behind the body, 118 long. */
export function cape({ cloth, trim }: Look): string {
  // The folds are darkened from this colour and not from the cloth, as they must stand out against
  // what the cape is really filled with.
  const colour = darker(cloth, 0.36);
  // The hem swings through (20, 112), (-4, 113), (-28, 114) and (-52, 112). The trim repeats these
  // waves about 5 higher as a path of its own, so whoever changes one has to change the other. It
  // runs past both edges and relies on the clip.
  const form = 'M-20-4Q0-12 21-4Q27 36 26 78Q26 102 20 112Q8 104-4 113Q-16 104-28 114Q-40 106-52 112Q-48 72-36 36Q-28 12-20-4Z';
  return (
    shape(form, colour) +
    clipped(
      `<path d="${form}"/>`,
      light('M-24-6Q-44 50-56 116L-36 120Q-28 60-14-6Z', 0.28, lighter(cloth, 0.1)) +
        line('M-8 8Q-18 60-24 108M6 12Q4 62-3 108', darker(colour, 0.45), 3) +
        line('M-54 107Q-40 101-28 109Q-16 99-4 108Q8 99 24 107', trim, 4),
    ) +
    shape(form, 'none')
  );
}
