/*
 * Turns a person's look into SVG pieces for whatever sits on the head, hair included. `headwear`
 * chooses one case by `look.headgear` and hands back closures, so no markup is built until the
 * caller runs `back`, `front` or a tail's `draw`. Strings are joined in paint order: a later term
 * lies over an earlier one, and swapping two changes the picture. Coordinates share one frame in
 * which y grows downwards, with the brow near y -40 and the top of a helmet near -87. The small
 * builders around the switch supply parts that several cases share, and those for tails return
 * functions that fit `draw` directly.
 */
import { C, clipped, darker, disc, light, lighter, line, shape } from '../../kit';
import { hair as outlines } from './hair';
import type { Look } from './look';

/** Something that hangs or stands out and follows late. It is drawn along its y from (0, 0). */
export interface Tail {
  x: number;
  y: number;
  /**
   * In degrees: 0 leaves the tail hanging straight down and values near 180 stand it upright. The
   * cap's ribbons use 66 at x -22 and -66 at x 22, so they stick out to opposite sides.
   */
  turn: number;
  /**
   * Has to agree with what `draw` paints, and nothing checks it. Cases that use a builder
   * therefore write the number twice, such as 58 for the crest and again for its plume.
   */
  length: number;
  draw: () => string;
  /** Behind the head, below it in front of the body, or over the face. */
  over?: boolean | 'face';
  stiff?: boolean;
}

export interface Headwear {
  /**
   * Left out where nothing shows behind the head, as with the turban, the pot or the straw hat, so
   * a caller must allow for its absence.
   */
  back?: () => string;
  front: () => string;
  tails?: Tail[];
}

/**
 * Used twice by `helmet`, as the visible bowl and as the clip for its shading, so both change
 * together.
 */
const dome = 'M-40-29Q-44-84 0-87Q44-84 41-29Q22-41 0-41Q-22-41-40-29Z';

/** Hair as it falls over the brow, parted to one side. */
const fringe = (hair: string) => shape('M-37-22Q-46-76 0-79Q46-77 37-24Q32-46 12-52Q-10-50-22-46Q-33-38-37-22Z', hair);
const strand = (hair: string) => line('M-24-66Q-4-76 20-66', lighter(hair, 0.22), 3, 0.7);

/**
 * The shading paths run past the bowl, to x -46 where the dome ends near -40, and would spill over
 * the outline without the clip. The trim band comes after them and covers the lower edge of the
 * bowl.
 */
function helmet({ plate, trim, accent }: Look): string {
  return (
    shape(dome, plate) +
    clipped(
      `<path d="${dome}"/>`,
      light('M-44-90H-18Q-30-60-24-26H-46Z', 0.3, darker(plate, 0.5)) + light('M4-82Q26-78 30-54Q16-70 2-72Z', 0.4),
    ) +
    shape('M-41-33Q0-53 42-33L41-24Q0-43-40-24Z', trim, 3.4) +
    shape('M0-72L8-54L0-40L-8-54Z', trim, 3.2) +
    disc(0, -54, 4.5, accent, 2.4)
  );
}

const hairBehind = (hair: string) => shape('M-34-44Q-48-10-38 16Q-26 18-20 4Z', hair);

/** A ribbon with a notched end. */
const ribbon = (length: number, colour: string) => () =>
  shape(`M-5 0H5Q9 ${length * 0.5} 7 ${length}L0 ${length - 8}L-7 ${length}Q-8 ${length * 0.5}-5 0Z`, colour, 3);

/**
 * Every height is a share of `length`, so one outline serves 58 for the crest and 20 for the pot.
 * It starts at y -2, a little before the anchor, which keeps the root from showing a gap.
 */
const plume = (length: number, colour: string) => () =>
  shape(
    `M-4-2Q-16 ${length * 0.4}-8 ${length * 0.8}Q-4 ${length} 4 ${length}Q16 ${length * 0.6} 12 ${length * 0.3}Q10 0 4-2Z`,
    colour,
  ) + line(`M2 6Q4 ${length * 0.5} 2 ${length * 0.8}`, darker(colour, 0.35), 2.4);

/** The long tail feather of a pheasant. */
const feather = (length: number) => () => {
  // The bars sit at 12% steps and end at 84% of the length, before the feather narrows to its tip.
  // For a length of 112 they run from about 13.4 to 94.1.
  const bars = Array.from({ length: 7 }, (_, i) => line(`M-3.5 ${(i + 1) * length * 0.12}h7`, '#7a4a26', 3)).join('');
  return shape(`M-4 0Q-7 ${length * 0.6} 0 ${length}Q7 ${length * 0.6} 4 0Z`, '#d9a25a', 2.8) + bars;
};

/**
 * Every headgear without a case of its own falls to the default, where the type leaves only the
 * keys of `outlines`. A new name therefore needs either a case here or an entry there.
 */
export function headwear(look: Look): Headwear {
  const { hair, cloth, under, trim, accent, plate } = look;
  switch (look.headgear) {
    case 'crest':
      return {
        back: () => hairBehind(hair),
        front: () => helmet(look) + shape('M-6-86H6L4-97H-4Z', trim, 3),
        tails: [{ x: 0, y: -96, turn: 118, length: 58, draw: plume(58, accent), over: true }],
      };
    case 'wings': {
      // `side` is 1 or -1 and mirrors both the offset and the shape. The transform has no
      // separator before -50, which parses only because of the minus sign: `translate(34-50)` is
      // two numbers, but a positive second value would fuse with the first.
      const wing = (side: number) =>
        `<g transform="translate(${side * 34}-50) scale(${side} 1)">${shape('M0 12Q2-16 26-38Q24-20 18-14Q30-18 32-16Q26-2 14 2Q22 4 22 6Q12 16 0 12Z', trim, 3.4)}</g>`;
      return {
        // One wing goes behind the head and the other over the helmet in `front`, which gives the
        // head depth.
        back: () => hairBehind(hair) + wing(1),
        front: () => helmet(look) + wing(-1) + disc(0, -88, 6, accent, 3),
        tails: [{ x: 0, y: -92, turn: 160, length: 34, draw: plume(34, accent), over: true, stiff: true }],
      };
    }
    case 'horns':
      return {
        back: () => hairBehind(hair) + shape('M26-64Q50-70 50-98Q64-70 40-50Z', '#efe2c4', 3.6),
        // The second horn is painted over the helmet while its partner stays in `back`. The brown
        // strip shades its outer edge.
        front: () =>
          helmet(look) +
          shape('M-28-62Q-54-68-54-98Q-70-68-42-46Z', '#efe2c4', 3.6) +
          light('M-50-88Q-52-70-36-58L-42-50Q-62-66-50-88Z', 0.3, '#8a6a42'),
      };
    case 'plumes':
      return {
        back: () => hairBehind(hair),
        // The trim piece at the top reaches y -104, so it surrounds the feathers' anchors at y
        // -92. Only one feather is marked `over`, which puts the pair on different layers.
        front: () =>
          fringe(hair) +
          strand(hair) +
          shape('M-20-66Q-22-92-6-90L0-104L6-90Q22-92 20-66Q0-76-20-66Z', trim, 3.6) +
          disc(0, -80, 5, accent, 2.6) +
          shape('M-38-46Q0-62 38-46L37-38Q0-54-37-38Z', trim, 3.2),
        tails: [
          { x: -8, y: -92, turn: 132, length: 112, draw: feather(112), over: true, stiff: true },
          { x: 8, y: -92, turn: 158, length: 112, draw: feather(112), stiff: true },
        ],
      };
    case 'pin':
      return {
        back: () => hairBehind(hair),
        // The pin is one path stroked twice. Ink 7 wide under trim 3.4 wide leaves an edge of 1.8
        // on each side, so the two paths must stay identical.
        front: () =>
          fringe(hair) +
          strand(hair) +
          disc(0, -84, 14, hair) +
          shape('M-13-86Q0-104 13-86L10-78Q0-84-10-78Z', trim, 3.2) +
          line('M-24-82H25', C.ink, 7) +
          line('M-24-82H25', lighter(trim, 0.2), 3.4),
        tails: [{ x: -12, y: -76, turn: 26, length: 46, draw: ribbon(46, accent) }],
      };
    case 'cap':
      return {
        back: () => hairBehind(hair),
        // Plain hair is laid first and the cap over it. The band follows the cap's lower edge and
        // hides the seam between them.
        front: () =>
          shape('M-38-30Q-42-70 0-74Q42-70 38-30Q0-48-38-30Z', hair) +
          shape('M-25-60Q-24-100 2-100Q26-100 25-60Q0-70-25-60Z', under) +
          light('M4-94Q18-92 19-68L8-68Q10-84 4-94Z', 0.22) +
          line('M-25-63Q0-74 25-63', C.ink, 10) +
          line('M-25-63Q0-74 25-63', trim, 5) +
          disc(0, -69, 5, accent, 2.6),
        tails: [
          { x: -22, y: -70, turn: 66, length: 40, draw: ribbon(40, under), stiff: true },
          { x: 22, y: -70, turn: -66, length: 34, draw: ribbon(34, under), stiff: true },
        ],
      };
    case 'scarf':
      return {
        back: () => hairBehind(hair),
        // No fringe here, since the cloth covers the whole top of the head. Two ribbons, 4 apart
        // and unlike in length and shade, read as the two ends of one knot.
        front: () =>
          shape('M-38-30Q-44-70-22-80Q-18-98 6-98Q28-96 24-78Q44-68 38-30Q0-48-38-30Z', lighter(cloth, 0.25)) +
          line('M-22-78Q0-88 24-77M-12-92Q4-84 20-92', darker(cloth, 0.15), 3) +
          shape('M-39-36Q0-56 39-36L38-28Q0-46-38-28Z', accent, 3.2),
        tails: [
          { x: -34, y: -34, turn: 22, length: 52, draw: ribbon(52, accent) },
          { x: -30, y: -32, turn: 4, length: 42, draw: ribbon(42, darker(accent, 0.2)) },
        ],
      };
    case 'crown': {
      // Four beads stand 7 apart, at y -70, -63, -56 and -49, and `i % 2` alternates accent and
      // cream. The board is painted after them, so their strings seem to hang from its lower edge.
      const beads = (x: number) =>
        line(`M${x}-74V-50`, C.ink, 4.6) +
        [0, 1, 2, 3].map(i => `<circle cx="${x}" cy="${-70 + i * 7}" r="2.6" fill="${[accent, '#fff4d8'][i % 2]}"/>`).join('');
      return {
        back: () => hairBehind(hair),
        front: () =>
          fringe(hair) +
          shape('M-24-62Q-24-88 0-90Q24-88 24-62Q0-72-24-62Z', under) +
          disc(0, -74, 5, accent, 2.6) +
          [20, 30, 40].map(beads).join('') +
          shape('M-44-90L48-84L46-74L-46-80Z', C.ink, 3) +
          line('M-42-85L45-79', trim, 4),
      };
    }
    case 'band':
      return {
        back: () => hairBehind(hair),
        // The tuft of hair among the tails is the `plume` builder given the hair colour.
        front: () =>
          fringe(hair) + strand(hair) + shape('M-38-42Q0-60 38-42L37-32Q0-50-37-32Z', accent, 3.4) + disc(8, -46, 5, trim, 2.6),
        tails: [
          { x: -34, y: -38, turn: 52, length: 52, draw: ribbon(52, accent) },
          { x: -6, y: -78, turn: 112, length: 58, draw: plume(58, hair), over: true },
        ],
      };
    case 'bun':
      return {
        back: () => shape('M-36-44Q-52 20-36 46Q-20 32-20 0Z', hair),
        // The flower comes last, at (21, -96), to cover the end of the hairpin at (20, -95).
        front: () =>
          fringe(hair) +
          strand(hair) +
          disc(-6, -87, 15, hair) +
          line('M-13-93Q-6-99 2-94', lighter(hair, 0.22), 3, 0.7) +
          line('M-30-92Q-6-76 20-95', C.ink, 8) +
          line('M-30-92Q-6-76 20-95', trim, 4) +
          flower(21, -96, accent),
      };
    case 'rings':
      return {
        back: () => shape('M-36-44Q-50 16-38 40Q-22 28-20 0Z', hair),
        // The rings come first so that the fringe covers their lower parts, and the flowers then
        // hide where they meet the head.
        front: () =>
          ring(-22, -86, hair) +
          ring(20, -87, hair) +
          fringe(hair) +
          strand(hair) +
          flower(-24, -66, accent) +
          flower(24, -66, accent),
        tails: [
          { x: -30, y: -66, turn: 14, length: 62, draw: ribbon(62, accent) },
          { x: 30, y: -64, turn: -10, length: 56, draw: ribbon(56, accent) },
        ],
      };
    case 'tail':
      return {
        front: () => fringe(hair) + strand(hair) + shape('M-12-84Q-2-92 8-84L6-74Q-2-78-10-74Z', accent, 3),
        tails: [
          {
            x: -4,
            y: -84,
            turn: 66,
            length: 104,
            // This outline has fixed coordinates down to y 106 and takes no length, so a change to
            // `length` above needs the path redrawn as well.
            draw: () =>
              shape('M-5-4Q-22 30-15 66Q-11 92 0 106Q10 86 14 60Q18 26 6-4Z', hair) +
              line('M-3 20Q-7 54-1 86M5 18Q9 46 5 70', lighter(hair, 0.2), 2.6, 0.7),
            over: true,
          },
        ],
      };
    case 'phoenix':
      return {
        back: () =>
          shape('M-36-44Q-50 18-37 46Q-20 32-20 0Z', hair) +
          shape('M8-80Q34-112 58-96Q44-94 46-86Q36-88 34-76Q24-80 18-70Z', trim, 3.2),
        // The crown's lower corners lie at x -34 and 34, y -52, and the bead strings are anchored
        // just beside them at y -50. Move one and the other has to follow.
        front: () =>
          fringe(hair) +
          strand(hair) +
          disc(-2, -80, 12, hair) +
          shape('M-34-52Q-26-72-12-70L-6-84L0-72L6-84L12-70Q28-72 34-52Q0-68-34-52Z', trim, 3.2) +
          disc(0, -65, 4.5, accent, 2.4) +
          disc(-17, -61, 3.4, accent, 2) +
          disc(17, -61, 3.4, accent, 2),
        tails: [
          { x: -33, y: -50, turn: 8, length: 32, draw: beadString(32, trim, accent), over: true },
          { x: 33, y: -50, turn: -4, length: 32, draw: beadString(32, trim, accent), over: true },
        ],
      };
    case 'tiara':
      return {
        back: () => shape('M-36-44Q-56 26-38 62Q-16 46-18 0Z', hair),
        front: () =>
          fringe(hair) +
          strand(hair) +
          shape('M-38-44Q0-62 38-44L36-38Q20-46 10-47L3-36L-4-48Q-22-46-37-38Z', trim, 3) +
          disc(3, -47, 4, accent, 2.2),
      };
    case 'turban':
      return {
        front: () =>
          shape('M-40-28Q-48-72-4-80Q44-78 40-28Q0-48-40-28Z', cloth) +
          line('M-38-42Q-6-62 24-70M-37-55Q-18-69 0-76M-16-42Q12-50 36-47', darker(cloth, 0.3), 3) +
          disc(14, -62, 8, lighter(cloth, 0.15), 3.2),
        tails: [{ x: -32, y: -36, turn: 28, length: 34, draw: ribbon(34, cloth) }],
      };
    case 'pot':
      return {
        // The rim is wider than the bowl, about 46 against 41 to each side, and is painted later
        // to cover its edge.
        front: () =>
          shape('M-40-28Q-42-66 0-84Q42-66 41-28Q0-46-40-28Z', plate) +
          light('M4-76Q28-62 30-44Q18-60 2-64Z', 0.4) +
          shape('M-46-27Q0-50 47-27L44-18Q0-40-43-18Z', darker(plate, 0.25), 3.6) +
          disc(0, -86, 5, accent, 3),
        tails: [{ x: 0, y: -88, turn: 176, length: 20, draw: plume(20, accent), over: true, stiff: true }],
      };
    case 'straw':
      return {
        // The straw colours are fixed, so nothing but the fringe depends on the look. Its sides
        // reach down to y -22 and show below the brim.
        front: () =>
          fringe(hair) +
          shape('M-62-36Q-30-56 0-92Q32-56 62-36Q0-56-62-36Z', '#d9b36a') +
          line('M-40-44L-4-82M-16-50L0-84M14-50L4-84M40-44L6-82', '#a27c3c', 2.4),
      };
    case 'bald':
      // `front` is required even with nothing worn, so it gives only the gloss on the scalp.
      return { front: () => light('M6-60Q22-56 24-44Q14-52 4-52Z', 0.4) };
    default:
      return outlines[look.headgear](look);
  }
}

/**
 * Two strokes on one radius: hair covers 8 to 16 from the centre and ink 4.5 to 19.5, which leaves
 * an edge of 3.5 inside and out. Like the two builders below, this constant is set after
 * `headwear` is defined, which works because it is read only when a closure runs.
 */
const ring = (x: number, y: number, hair: string) =>
  `<circle cx="${x}" cy="${y}" r="12" fill="none" stroke="${C.ink}" stroke-width="15"/><circle cx="${x}" cy="${y}" r="12" fill="none" stroke="${hair}" stroke-width="8"/>`;

/**
 * Five petals of radius 5 are centred 5 from the middle, the first at (x + 5, y), so they overlap
 * there. The pale disc goes on last to cover the place where they meet.
 */
const flower = (x: number, y: number, colour: string) =>
  [0, 72, 144, 216, 288]
    .map(
      angle =>
        `<circle cx="${x + 5 * Math.cos((angle * Math.PI) / 180)}" cy="${y + 5 * Math.sin((angle * Math.PI) / 180)}" r="5" fill="${colour}" stroke="${C.ink}" stroke-width="2"/>`,
    )
    .join('') + disc(x, y, 3.4, '#ffe9a8', 1.6);

/**
 * For a length of 32 the small bead sits at 16 and the jewel at 32, so the jewel hangs past the
 * end by its own radius.
 */
const beadString = (length: number, metal: string, jewel: string) => () =>
  line(`M0 0V${length}`, C.ink, 5) +
  line(`M0 0V${length}`, metal, 2) +
  disc(0, length * 0.5, 3.4, metal, 2) +
  disc(0, length, 4.6, jewel, 2.2);
