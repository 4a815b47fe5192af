/*
 * Draws hair, hats and helms as strings of SVG in the colours of a Look. Small makers at the top
 * give fringes, back hair, ornaments and hanging pieces, and the table at the end combines them
 * into one Headwear for each name. An entry returns a front, mostly a back, and often tails, which
 * are hanging pieces with a root, a turn and a length of their own. Within one string the later
 * shape covers the earlier, so the order of the joined parts is their depth and can't be changed
 * freely.
 */
import { C, darker, disc, light, lighter, line, shape } from '../../kit';
import type { Headwear, Tail } from './headgear';
import type { Look } from './look';

// Who is somebody is known by his outline: hair, crowns and hats that few share. The skull reaches from -33 to 33, up to -67.

type Dresser = (look: Look) => Headwear;

/** Hair over the brow: parted in the middle, swept to one side, combed back, or in points. */
const parted = (hair: string) =>
  shape('M-37-14Q-46-76 0-79Q46-77 37-16Q34-44 4-62Q-28-50-30-26Q-32-18-37-14Z', hair, 3.6) +
  line('M4-76V-64M-22-64Q-30-54-31-44M26-64Q32-54 33-46', lighter(hair, 0.25), 2.6, 0.7);
/**
 * The lower edge slants, from about -46 on the right to -32 on the left, so one side of the brow
 * stays open.
 */
const swept = (hair: string) =>
  shape('M-37-18Q-48-78 2-80Q48-76 38-20Q36-36 28-46Q4-30-26-32Q-32-28-37-18Z', hair, 3.6) +
  line('M-20-66Q4-74 26-56M-26-50Q0-44 22-54', lighter(hair, 0.25), 2.8, 0.7);
/**
 * The edge stays high, near -54 in the middle, and leaves the brow bare. The streaks are darker
 * than the hair here, where the other fringes use lighter ones.
 */
const backwards = (hair: string) =>
  shape('M-37-22Q-44-76 0-79Q44-76 37-26Q32-50 2-54Q-26-52-30-30Z', hair, 3.6) +
  line('M-22-52Q-18-68-6-76M2-56V-78M24-52Q20-68 8-76', darker(hair, 0.3), 2.4);
/**
 * A closed zigzag: the first half of the points stands up along the crown and the rest hangs over
 * the brow, the lowest to -24.
 */
const pointed = (hair: string) =>
  shape(
    'M-38-16L-46-40L-40-48L-46-64L-32-66L-30-82L-14-76L-2-92L10-77L28-84L30-68L46-64L39-48L46-38L37-20L30-42L18-30L14-46L-2-30L-8-46L-24-28L-28-42Z',
    hair,
    3.6,
  ) + line('M-20-62L-12-70M4-62L8-74M24-58L30-64', lighter(hair, 0.3), 2.8, 0.8);

/**
 * Shows only at the nape on the left. The closing edge runs straight from (-20, 4) up to (-34,
 * -44), which is no outline to be seen, so this belongs in a back.
 */
const short = (hair: string) => shape('M-34-44Q-48-10-38 12Q-26 14-20 4Z', hair);
/** Falls down the back to the belt. */
const long = (hair: string, length = 60) =>
  shape(`M-35-44Q-58 10-44 ${length}Q-30 ${length - 8}-24 ${length + 6}Q-10 ${length - 4} 8 ${length}Q24 20 26-20Z`, hair) +
  line(`M-38-10Q-42 20-34 ${length - 14}M-22 10Q-24 30-18 ${length - 8}`, lighter(hair, 0.22), 2.6, 0.6);

/**
 * The glint keeps its size and offset whatever r is, so it looks larger on a small stone.
 */
const jewel = (x: number, y: number, colour: string, r = 4.4) =>
  `${disc(x, y, r, colour, 2.4)}<circle cx="${x - 1}" cy="${y - 1.4}" r="1.2" fill="#fff"/>`;

/**
 * Hangs from (0, 0) down to length, as the draw of a tail must. The number wide is half the width
 * at the lower end, and the end is notched by 8: ribbon(66, accent, 5) is 10 across there, with
 * its corners at 66 and its notch at 58.
 */
const ribbon =
  (length: number, colour: string, wide = 6) =>
  () =>
    shape(
      `M${-wide + 1} 0H${wide - 1}Q${wide + 4} ${length * 0.5} ${wide} ${length}L0 ${length - 8}L${-wide} ${length}Q${-wide - 2} ${length * 0.5}${-wide + 1} 0Z`,
      colour,
      3,
    );

/** A plait that ends in a bow. */
const plait = (length: number, hair: string, bow: string) => () => {
  // Only whole links of 13 are drawn, so the length is rounded. Both 64 and 60 give 5 links, while
  // 54 and 52 give 4.
  const knots = Math.round(length / 13);
  // Each link starts 2 above the end of the one before it, so no gap shows, and every second one
  // is a little lighter to keep them apart.
  const links = Array.from({ length: knots }, (_, i) =>
    shape(
      `M-7 ${i * 13 - 2}Q-11 ${i * 13 + 8} 0 ${i * 13 + 13}Q11 ${i * 13 + 8} 7 ${i * 13 - 2}Z`,
      i % 2 ? lighter(hair, 0.1) : hair,
      2.6,
    ),
  ).join('');
  // The lower end of the last link. The loose tip reaches 15 further, so plait(64) ends at 80, and
  // the bow is painted last to cover the joint.
  const y = knots * 13;
  return (
    links +
    shape(`M-5 ${y}Q-9 ${y + 10} 0 ${y + 15}Q9 ${y + 10} 5 ${y}Z`, hair, 2.6) +
    shape(`M-7 ${y - 3}H7V${y + 4}H-7Z`, bow, 2.4)
  );
};

/**
 * A strand that is widest a little below its middle and ends in a point at length. All heights are
 * shares of the length, so a longer lock is stretched and not extended; wide sets how far both
 * sides stand out.
 */
const lock =
  (length: number, hair: string, wide = 12) =>
  () =>
    shape(
      `M-5-4Q${-wide - 5} ${length * 0.3}${-wide} ${length * 0.62}Q-9 ${length * 0.88} 0 ${length}Q${wide - 3} ${length * 0.8} ${wide} ${length * 0.55}Q${wide + 3} ${length * 0.24} 6-4Z`,
      hair,
    ) + line(`M-3 ${length * 0.2}Q-7 ${length * 0.5}-1 ${length * 0.84}`, lighter(hair, 0.25), 2.6, 0.7);

/**
 * Drawn hanging, with its tip at y length, like the other tail pieces; it is the turn of the tail
 * that makes it stand up. The bright core ends at about two thirds of the length.
 */
const flame = (length: number, colour: string, core: string) => () =>
  shape(
    `M-13 0Q-20 ${length * 0.4}-8 ${length * 0.62}Q-12 ${length * 0.8} 2 ${length}Q2 ${length * 0.74} 12 ${length * 0.56}Q20 ${length * 0.3} 13 0Z`,
    colour,
    3.4,
  ) + light(`M-6 0Q-10 ${length * 0.34}-1 ${length * 0.66}Q10 ${length * 0.34} 7 0Z`, 0.9, core);

/**
 * Roots at x and 58 above the origin. A side of -1 mirrors the drawing for the left, and rise is
 * how far the tip stands above the root: a rise of 36 puts it at -94.
 */
const horn = (x: number, side: number, rise: number, colour = '#efe2c4') =>
  `<g transform="translate(${x}-58) scale(${side} 1)">${shape(`M-7 8Q24 4 20 ${-rise}Q44-14 12 20Z`, colour, 3.4)}${line('M8 4L15 12M16-4L24 3', '#a58a5c', 2.4)}</g>`;

/**
 * A side of 1 gives the right antler and -1 the left one, mirrored.
 */
const antler = (side: number, size: number, colour: string) => {
  // Four open strokes, the beam and three tines, kept in one path so that outline and colour can't
  // drift apart.
  const d = 'M0 0Q4-18 18-28Q26-38 24-54M10-20Q2-32 4-44M19-30Q32-36 42-34M24-44Q34-50 38-58';
  // The ink is stroked at 12 and the colour at 6 over it, which leaves an edge of 3. The scale
  // applies to the strokes too, so at size 1.1 the edge is 3.3. The root stays 15 from the middle
  // whatever the size, since the translate comes first.
  return `<g transform="translate(${side * 15}-68) scale(${side * size} ${size})">${line(d, C.ink, 12)}${line(d, colour, 6)}</g>`;
};

/**
 * Later flowers in the list lie over earlier ones where they touch.
 */
const flowers = (list: [x: number, y: number, colour: string][]) =>
  list
    .map(([x, y, colour]) => {
      // Five petals, 72 degrees apart. The translate stands before the rotate, so each petal turns
      // about the middle of its own flower and not about that of the head.
      const petals = [0, 72, 144, 216, 288].map(
        a =>
          `<ellipse transform="translate(${x} ${y}) rotate(${a})" cy="-5.4" rx="4.2" ry="5.4" fill="${colour}" stroke="${C.ink}" stroke-width="1.8"/>`,
      );
      // Painted last, because all five petals meet in the middle and the disc hides the joint.
      return petals.join('') + disc(x, y, 3, '#ffe9a8', 1.5);
    })
    .join('');

/**
 * Returns path data alone, not an element, so the caller can outline it with shape or put it in a
 * plain path.
 */
const starform = (x: number, y: number, r: number) => {
  // Corners are numbered from 0 to 9 clockwise, the even ones being the points of the star.
  const corner = (i: number) => {
    // The inner corners stand at 0.45 of the radius; a larger share would make the star fatter.
    const reach = i % 2 ? r * 0.45 : r;
    // A tenth of a turn for each corner, less a quarter turn so that corner 0 points straight up.
    const angle = (i / 10) * Math.PI * 2 - Math.PI / 2;
    // For starform(2, -76, 17) corner 0 is 2.0 -93.0, and corner 1, at a reach of 7.65, is 6.5
    // -82.2. One decimal keeps the markup short.
    return `${(x + Math.cos(angle) * reach).toFixed(1)} ${(y + Math.sin(angle) * reach).toFixed(1)}`;
  };
  // The M goes before the first corner and the L between the others, and Z draws the last side.
  return `M${Array.from({ length: 10 }, (_, i) => corner(i)).join('L')}Z`;
};

/** The head of a beast worn as a hood: its jaw above the brow. */
const pelt = (fur: string, dark: string, { hair }: Look, stripes = ''): Headwear => ({
  // The wearer's own hair goes under the skin of the beast, which hangs down the back in rags to
  // about 34.
  back: () =>
    short(hair) +
    shape('M-38-50Q-60-10-50 30L-40 22L-34 34L-26 20L-14 26Q-10-20-14-50Z', fur) +
    line('M-44-20L-36-16M-48 2L-38 4', dark, 3),
  // The stripes arrive as finished markup and are put in between hood and muzzle, so the muzzle
  // covers whatever part of them reaches it. The teeth come last, over the jagged edge above the
  // brow.
  front: () =>
    shape('M-40-58L-46-94Q-30-92-18-76ZM24-74Q34-92 50-92L42-54Z', fur, 3.6) +
    light('M-38-66L-41-84Q-32-82-25-74ZM30-72Q36-82 44-84L39-62Z', 0.8, '#e59a8a') +
    shape('M-42-22Q-50-80 0-84Q50-80 45-24L38-34L33-26L26-38L18-32L10-42L0-34L-9-42L-17-32L-25-38L-32-24L-37-34Z', fur, 3.8) +
    stripes +
    shape('M-4-62Q10-70 26-62Q34-50 24-44Q10-38-2-44Q-10-52-4-62Z', lighter(fur, 0.4), 3) +
    shape('M6-62Q12-66 18-62L12-55Z', C.ink, 2) +
    shape('M-14-68L-4-64L-13-60ZM38-66L28-63L36-58Z', '#ffd75e', 2.4) +
    light('M-30-32L-25-22L-21-34ZM22-34L27-22L31-34Z', 1),
});

/**
 * The rim is one curve stroked in ink at 10 and in trim at 5. Anything that should stand on the
 * helm has to be joined after this.
 */
const steelHood = (plate: string, trim: string) =>
  shape('M-41-14Q-48-86 0-89Q48-86 43-16L34-8Q36-30 34-40Q0-54-30-40Q-34-26-30-4Z', plate, 3.8) +
  light('M6-84Q30-78 34-54Q20-72 4-75Z', 0.45) +
  line('M-32-39Q0-54 35-40', C.ink, 10) +
  line('M-32-39Q0-54 35-40', trim, 5);

/**
 * Sets both flags after the spread, and the Omit keeps a caller from passing them, so such a tail
 * can't be made without them.
 */
const stiff = (tail: Omit<Tail, 'stiff' | 'over'>): Tail => ({ ...tail, over: true, stiff: true });

/**
 * Inside the entries the name hair means a colour taken from the look, which hides this table.
 * Where an ornament comes in pairs, the right one mostly goes into the back and the left one into
 * the front, which gives the head its depth. Tails at the left have a positive turn and those at
 * the right a negative one, so that they lean outwards. The satisfies checks each entry and still
 * keeps the exact names as keys.
 */
export const hair = {
  // Men.
  /** A warrior's knot, sides combed back. */
  knot: ({ hair, accent }) => ({
    back: () => short(hair),
    front: () =>
      backwards(hair) + shape('M-12-78Q-22-104 2-106Q24-104 13-78Z', hair, 3.6) + shape('M-13-82H14L12-73H-11Z', accent, 3),
    tails: [{ x: -10, y: -78, turn: 40, length: 44, draw: ribbon(44, accent) }],
  }),
  /** Wild hair that stands off like a lion's. */
  mane: ({ hair }) => ({
    // One jagged shape all round the head, from -76 down to 44, far outside the skull on both
    // sides, so that it frames the face from behind.
    back: () =>
      shape(
        'M-30-70L-56-74L-50-56L-70-46L-54-34L-72-16L-52-10L-62 12L-42 12L-44 34L-26 26L-10 44L2 26L22 36L28 16L46 18L42-4L58-14L44-30L60-44L42-54L50-72L28-70Z',
        hair,
      ) + line('M-52-40L-40-32M-52-6L-40-6M-36 18L-30 8', lighter(hair, 0.25), 3, 0.7),
    front: () => pointed(hair),
  }),
  /** Hair of fire. */
  fire: ({ accent }) => ({
    // The flames have fixed colours, and of the look only the accent is used, for the jewel. A
    // turn of 176 sends the flame of the tail almost straight up from the crown.
    back: () => shape('M-34-40L-58-58L-50-34L-66-20L-46-12L-54 8L-34 4L-20-4Z', '#e8502c'),
    front: () =>
      shape(
        'M-38-18Q-50-50-40-66L-30-58Q-34-92-14-108Q-12-90-2-84Q2-108 20-118Q18-98 28-84Q36-92 44-92Q36-76 42-62Q48-44 37-20Q34-42 20-34Q18-46 8-50Q-2-36-14-34Q-16-44-26-44Q-32-34-38-18Z',
        '#f0702c',
        3.8,
      ) +
      light('M-28-44Q-34-66-18-86Q-14-72-4-68Q2-84 14-92Q14-76 26-68Q34-56 32-42Q20-54 8-60Q-10-48-28-44Z', 0.95, '#ffd24a') +
      jewel(8, -44, accent),
    tails: [stiff({ x: -2, y: -98, turn: 176, length: 34, draw: flame(34, '#f0702c', '#ffe27a') })],
  }),
  /** Shaven, with the dots of his vows, and long ears. */
  monk: ({ skin }) => ({
    // There is no back, since no hair would show. The dots are two rows of three, at x -4, 8 and
    // 20, in a darker shade of the skin so that they suit each face.
    front: () =>
      light('M6-62Q24-58 27-42Q16-54 4-55Z', 0.45) +
      [-12, 0, 12]
        .flatMap(x => [-58, -49].map(y => `<circle cx="${x + 8}" cy="${y}" r="2.3" fill="${darker(skin, 0.42)}"/>`))
        .join('') +
      shape('M-36-20Q-46-18-42-2Q-38 14-32 6Z', skin, 3.4),
  }),
  /** The high brow of the very old; his brows hang to his chest. */
  ancient: ({ skin, hair, accent }) => ({
    // Only this piece is in the hair colour; brows and tails take the accent.
    back: () => shape('M-34-30Q-54-6-42 26Q-30 24-22 6Z', hair),
    // The brow is raised from -67 to -110 by a patch of skin without an outline. The ink line
    // after it runs only over the top and leaves the lower edge open, so patch and face look like
    // one surface. The two tails start at the outer ends of the brows drawn here.
    front: () =>
      light('M-33-34Q-44-108 2-110Q48-108 34-34Q0-40-33-34Z', 1, skin) +
      line('M-33-32Q-44-108 2-110Q48-108 34-32', C.ink, 4) +
      light('M-30-44Q-38-98-8-104Q-24-76-20-42Z', 0.3, darker(skin, 0.3)) +
      light('M10-100Q30-96 31-74Q22-88 8-90Z', 0.5) +
      line('M-14-58Q4-64 22-58M-10-68Q4-73 18-68', darker(skin, 0.35), 2.6) +
      shape('M-30-36Q-12-42 3-25Q-12-30-28-24ZM39-36Q24-42 11-25Q24-30 38-24Z', accent, 3) +
      disc(6, -82, 5.5, accent, 2.6),
    tails: [
      { x: -26, y: -31, turn: 16, length: 78, draw: lock(78, accent, 7), over: 'face' },
      { x: 35, y: -31, turn: -14, length: 72, draw: lock(72, accent, 7), over: 'face' },
    ],
  }),
  /** Shaven sides and a stiff comb. */
  comb: ({ hair, accent, skin }) => ({
    // The shaven sides are a dark tint at 0.28, so the skin shows through them. The comb is
    // painted over their inner edges.
    front: () =>
      light('M-34-40Q-34-66-14-68L-16-44ZM34-40Q34-62 20-66L20-46Z', 0.28, darker(hair, 0.2)) +
      shape('M-16-48L-26-72L-16-76L-24-98L-6-92L0-114L12-94L28-100L22-78L32-70L20-48Q2-58-16-48Z', hair, 3.8) +
      line('M-10-62L-12-80M2-62V-92M14-62L16-84', lighter(hair, 0.35), 3, 0.8) +
      line('M-37-12Q-40-4-38 0', accent, 5) +
      light('M24-58Q30-52 30-46L24-50Z', 0.3, lighter(skin, 0.4)),
  }),
  /** Straight, long and open under a thin circlet. */
  loose: ({ hair, trim, accent }) => ({
    back: () => long(hair),
    // The circlet is stroked twice, ink under trim, and comes after the hair so that it lies on
    // top. The jewel then covers a part of the band.
    front: () =>
      parted(hair) + line('M-36-44Q0-58 37-44', C.ink, 7) + line('M-36-44Q0-58 37-44', trim, 3.4) + jewel(5, -51, accent),
    tails: [{ x: 32, y: -40, turn: -5, length: 56, draw: lock(56, hair, 7), over: true }],
  }),
  /** A lotus crown on a high knot, hair down the back: those who live on mountains. */
  lotus: ({ hair, trim, accent }) => ({
    back: () => long(hair, 52),
    // The disc is the knot of hair. It goes before the crown, whose petals hide its lower part.
    front: () =>
      backwards(hair) +
      disc(1, -92, 11, hair) +
      shape('M-26-80Q-30-98-14-100Q-10-114 1-120Q12-114 16-100Q32-98 28-80Q0-66-26-80Z', trim, 3.4) +
      line('M-12-80Q-14-94-12-99M14-80Q16-94 14-99M1-76V-112', darker(trim, 0.35), 2.4) +
      jewel(1, -84, accent),
    tails: [
      { x: -20, y: -76, turn: 20, length: 66, draw: ribbon(66, accent, 4.4) },
      { x: 22, y: -74, turn: -14, length: 60, draw: ribbon(60, accent, 4.4) },
    ],
  }),
  /** The tall black hat of those who judge the dead. */
  judge: ({ hair, accent, trim }) => ({
    back: () => long(hair, 64),
    // The hat is painted over the parted hair, and the accent band after the hat, to hide the edge
    // where the two meet. The hat reaches up to about -147, more than twice the height of the
    // skull, so it needs free room above the head.
    front: () =>
      parted(hair) +
      shape('M-34-50L-24-142Q0-152 26-142L36-50Q0-66-34-50Z', '#2a2433', 3.8) +
      light('M12-142Q20-142 23-138L30-60L22-62Z', 0.2) +
      shape('M-36-46Q0-64 38-46L37-36Q0-52-35-36Z', accent, 3.2) +
      shape('M-10-128H12V-78L1-70L-10-78Z', trim, 3) +
      line('M1-120V-84M-5-112H7M-5-100H7', '#7a1a20', 3),
    tails: [
      { x: -34, y: -44, turn: 10, length: 66, draw: ribbon(66, accent, 5) },
      { x: 35, y: -44, turn: -8, length: 58, draw: ribbon(58, accent, 5) },
    ],
  }),
  /** A wide hat, low over the eyes. */
  traveller: ({ hair, cloth, accent }) => ({
    // Besides the hair this holds the underside of the brim in darker straw, so the far part of
    // the brim shows behind the head.
    back: () => long(hair, 44) + shape('M-70-30Q0-70 74-32Q40-16 0-16Q-44-16-70-30Z', darker('#b78f4e', 0.4)),
    // The dark band comes first and is the shadow on the face; the hat is painted over its upper
    // part. The straw has a fixed colour, and the look gives only the cord and the knob.
    front: () =>
      light('M-34-42H36V-20Q0-8-34-20Z', 0.4, '#1c0f14') +
      shape('M-74-30Q-30-58-2-98Q6-100 10-96Q38-58 78-32Q40-20 4-22Q-40-20-74-30Z', '#b78f4e', 3.8) +
      line('M-52-32L-2-92M-24-26L1-90M4-24V-92M32-26L7-90M58-32L10-92', '#7c5a2a', 2.4) +
      line('M-40-28Q4-16 46-28', darker(cloth, 0.2), 4) +
      disc(4, -96, 5, accent, 2.8),
    tails: [{ x: -36, y: -26, turn: 6, length: 58, draw: ribbon(58, accent, 5) }],
  }),
  /** A hood that hides half the face. */
  hood: ({ cloth, trim, hair }) => ({
    // The inside of the hood, in much darker cloth, fills the space between the head and the
    // opening drawn in front.
    back: () => shape('M-34-60Q-62-20-48 34Q-20 44 6 40Q36 34 40 0Z', darker(cloth, 0.4)),
    // The strip of hair goes first, so that the edge of the hood cuts it off and it seems to come
    // out from under the cloth.
    front: () =>
      shape('M-28-40Q-20-50 6-50Q28-48 34-36Q36-46 28-56H-24Z', hair, 3) +
      shape(
        'M-46 12Q-58-40-38-72Q-24-92-2-108Q2-94 14-88Q46-76 47-36Q48-4 38 14Q42-24 32-42Q6-62-24-42Q-36-24-30 14Q-38 18-46 12Z',
        cloth,
        3.8,
      ) +
      line('M-33 10Q-38-24-25-40Q6-60 32-39', trim, 3.4) +
      line('M-40-44Q-34-66-16-80', lighter(cloth, 0.3), 3, 0.7),
  }),
  // The whole look is passed on, as pelt takes the colour of the wearer's hair from it; the fur
  // has its own fixed colours.
  wolf: look => pelt('#8f98a6', '#59616e', look, line('M-24-72L-18-62M24-76L20-68M2-82V-70', '#59616e', 4)),
  tiger: look =>
    pelt('#e8973a', '#4a2a16', look, line('M-30-66L-18-60M-22-76L-12-68M2-82V-70M26-76L18-68M36-64L28-60', '#4a2a16', 4.6)),
  /** Fur against the winds of the steppe. */
  furcap: ({ cloth, hair, accent }) => ({
    // The nape is all that shows of the hair, as fur covers the brow and the side of the face.
    back: () => short(hair),
    front: () =>
      shape('M-30-54Q-30-96 2-98Q34-96 33-54Z', cloth, 3.6) +
      line('M1-96V-60M-16-90Q-20-74-19-60M19-90Q23-74 22-60', darker(cloth, 0.3), 2.6) +
      disc(1, -100, 7, accent, 3.2) +
      shape(
        'M-44-36L-50-48L-42-54L-46-64L-34-64L-32-74L-20-68L-12-77L-2-69L8-78L16-69L28-75L32-65L46-64L42-54L50-46L42-38Q0-52-44-36Z',
        '#ecdcc0',
        3.6,
      ) +
      shape('M-44-40L-32-42Q-26-16-32 2L-38-4L-44 4L-46-6L-52-6Q-50-24-44-40Z', '#ecdcc0', 3.4),
  }),
  /** The skull of a beast. */
  skull: ({ hair }) => ({
    // The right horn stands behind the head. Its twin in front is joined before the skull, which
    // covers its root in the same way.
    back: () => long(hair, 36) + horn(28, 1, 36, '#cbbba0'),
    front: () =>
      horn(-26, -1, 36, '#cbbba0') +
      shape('M-40-30Q-48-82 2-86Q50-82 44-30L34-38L26-22L17-36L8-24L-1-36L-10-22L-18-36L-27-24L-32-38Z', '#f0e6d0', 3.8) +
      shape('M-22-64Q-10-70-4-60Q-6-48-16-48Q-26-52-22-64ZM12-60Q20-70 32-62Q34-50 24-48Q14-48 12-60Z', '#2b1a24', 2.8) +
      shape('M0-50L4-58L9-50Z', '#2b1a24', 2) +
      line('M-20-74Q0-80 20-76', '#fff', 3, 0.8),
  }),
  /** Lord of a forest. */
  antlers: ({ hair, accent }) => ({
    back: () => long(hair, 50) + antler(1, 1.1, '#c9a06a'),
    // The left antler comes after the hair and before the leaves, which hide its root. Six leaves
    // follow the curve of the brow: the four inner ones are raised by 6 and each sinks by 0.3 of
    // its distance from the middle, so the leaf at x -32 lies at -48.4 and the one at x 7 at
    // -61.9. Each also tilts outwards by 1.6 degrees for every px.
    front: () =>
      parted(hair) +
      antler(-1, 1.1, '#c9a06a') +
      [-32, -20, -7, 7, 20, 32]
        .map(
          (x, i) =>
            `<g transform="translate(${x} ${-58 - (i > 0 && i < 5 ? 6 : 0) + Math.abs(x) * 0.3}) rotate(${x * 1.6})">${shape('M0 8Q-9 0 0-12Q9 0 0 8Z', i % 2 ? accent : '#7fb24a', 2.6)}</g>`,
        )
        .join(''),
  }),
  /** A closed helm like a fortress: only its eyes burn. */
  keep: ({ plate, trim, accent }) => ({
    // No hair is drawn at all, as the helm is closed; the dark plate is the inside of its neck.
    back: () => shape('M-36-40Q-50 0-42 26H20L30-30Z', darker(plate, 0.45)),
    // The dark slit is cut out of nothing but colour: it lies over the plate, and the eyes in the
    // accent are painted on top of it. They belong to the helm, so they do not come from the face
    // beneath.
    front: () =>
      shape('M-41-62Q-46 0-30 22Q2 34 32 22Q46 0 43-62Q0-74-41-62Z', plate, 3.8) +
      light('M-41-62H-20Q-28-20-16 26L-30 22Q-46 0-41-62Z', 0.35, darker(plate, 0.55)) +
      shape('M-46-60V-92H-32V-80H-20V-92H-6V-80H8V-92H22V-80H34V-92H48V-60Q0-72-46-60Z', trim, 3.6) +
      shape('M-26-22Q-10-30 6-18Q20-30 36-22L33-8Q20-14 8-4V16L2 18L-2-4Q-12-14-24-8Z', '#1a1216', 3) +
      `<ellipse cx="-11" cy="-15" rx="6" ry="3.4" fill="${accent}"/><ellipse cx="22" cy="-15" rx="5.4" ry="3.4" fill="${accent}"/><circle cx="-10" cy="-15" r="1.8" fill="#fff"/><circle cx="23" cy="-15" r="1.8" fill="#fff"/>` +
      line('M-20 8V18M-12 12V22M20 12V22M28 8V17', darker(plate, 0.5), 3),
  }),
  /** Two bolts of lightning above an open helm. */
  bolt: ({ hair, plate, trim, accent }) => {
    // The bolt is written once and used for both sides, so the two stay alike.
    const fork = 'M0 10L16-18L8-20L34-60L28-30L38-28L16 14Z';
    return {
      // The right bolt rises from behind the helm.
      back: () => `${short(hair)}<g transform="translate(20-62)">${shape(fork, trim, 3.4)}</g>`,
      // The left bolt is mirrored by its scale and joined after the plate, so it stands before the
      // helm; the trim on the brow then covers its foot.
      front: () =>
        shape('M-38-16Q-34-40-22-46L-14-34L-4-48L8-34L18-48L30-36Q36-30 37-18L42-48H-42Z', hair, 3.2) +
        shape('M-41-34Q-44-86 0-88Q44-86 42-34Q0-52-41-34Z', plate, 3.8) +
        light('M4-82Q28-78 31-54Q18-70 2-73Z', 0.45) +
        `<g transform="translate(-20-62) scale(-1 1)">${shape(fork, trim, 3.4)}</g>` +
        shape('M-43-36Q0-58 44-36L34-30L6-44L0-28L-6-44L-34-29Z', trim, 3.2) +
        jewel(0, -56, accent, 6),
    };
  },
  /** A horse's mane runs over the helm. */
  horsetail: ({ hair, plate, trim, accent }) => ({
    // The mane streams down behind to the left in the accent colour, and the crest in front
    // continues it over the top.
    back: () =>
      short(hair) +
      shape('M-6-104Q-66-96-64-20L-52-30L-50 4L-38-14L-28 12L-20-20Z', accent) +
      line('M-22-88Q-50-74-52-36M-20-76Q-40-60-40-22', darker(accent, 0.35), 3),
    // The helm has to come first: ears, crest and jewel are all laid upon it.
    front: () =>
      steelHood(plate, trim) +
      shape('M-40-62L-52-92L-26-80ZM28-80L54-90L44-60Z', plate, 3.4) +
      shape('M22-74L30-92L16-90L18-112L2-98L-10-112L-16-94L-34-98L-28-74Q-4-92 22-74Z', accent, 3.6) +
      line('M-14-84L-8-98M4-84L6-100', lighter(accent, 0.3), 3, 0.8) +
      jewel(3, -58, C.gold, 5),
  }),
  /** Cheeks and nose in iron. */
  visor: ({ plate, plate2, trim, accent }) => ({
    back: () => shape('M-40-30Q-50 4-42 26L-14 22V-30Z', plate2),
    // The cheek pieces are joined before the helm, so the lower rim of the helm lies over their
    // tops. The nose guard is part of the path of the helm, the narrow tongue that runs down to
    // -12. The ribbon of the tail is fixed on the spike.
    front: () =>
      shape('M-42-36L-34-36Q-28-12-12 4L-16 20Q-42 10-42-36ZM43-36L37-36Q38-12 27 4L29 18Q44 8 43-36Z', plate2, 3.4) +
      shape('M-42-34Q-46-78 0-84Q46-78 44-34Q24-46 9-44L11-12L3-12L0-44Q-20-46-42-34Z', plate, 3.8) +
      light('M8-78Q30-72 33-50Q18-66 6-68Z', 0.45) +
      line('M-40-38Q-20-48 0-47M10-47Q26-46 42-38', trim, 4) +
      shape('M-3-82L1-122L7-82Z', trim, 3.2),
    tails: [{ x: 2, y: -96, turn: 64, length: 46, draw: ribbon(46, accent, 9), over: true }],
  }),
  /** The cap of an official: wings that nod as he does. */
  gauze: ({ hair, trim, accent }) => ({
    // The wings of the cap are not here but in the tails, so that they can move. Turns of 96 and
    // -96 lay them almost level, and stiff is set on both.
    back: () => short(hair),
    front: () =>
      shape('M-38-28Q-42-66 0-70Q42-66 38-28Q0-46-38-28Z', hair) +
      shape('M-36-46Q-38-80-20-82Q-18-106 8-106Q32-104 30-80Q40-78 38-46Q0-62-36-46Z', '#2b2731', 3.6) +
      light('M10-100Q24-98 25-82H14Q14-94 10-100Z', 0.25) +
      line('M-20-80Q4-90 30-79', trim, 3.2) +
      jewel(4, -64, accent, 5.4),
    tails: [
      { x: -30, y: -68, turn: 96, length: 52, draw: () => shape('M-4 0H4L8 46Q0 58-8 46Z', '#2b2731', 3.2), stiff: true },
      { x: 32, y: -68, turn: -96, length: 52, draw: () => shape('M-4 0H4L8 46Q0 58-8 46Z', '#2b2731', 3.2), stiff: true },
    ],
  }),
  /** A kerchief tied behind. */
  kerchief: ({ hair, accent, trim }) => ({
    back: () => short(hair),
    // The dots step down by 12 at every second place, to -60 and -48 in turn. Both tails start
    // near one spot at the left, where the knot is, and the second is darker so that they can be
    // told apart.
    front: () =>
      shape('M-38-32Q-44-78 2-80Q46-78 38-34Q0-54-38-32Z', accent, 3.7) +
      [-22, -4, 15, 28].map((x, i) => `<circle cx="${x}" cy="${-60 + (i % 2) * 12}" r="3.4" fill="${trim}"/>`).join('') +
      line('M-37-34Q0-55 37-35', darker(accent, 0.35), 4),
    tails: [
      { x: -36, y: -40, turn: 50, length: 36, draw: ribbon(36, accent, 7) },
      { x: -36, y: -38, turn: 22, length: 30, draw: ribbon(30, darker(accent, 0.2), 6) },
    ],
  }),
  /** Leather with the horns of an ox. */
  ox: ({ hair, plate }) => ({
    // The right horn is drawn behind the head and the left one in front, over the leather; they
    // are two separate shapes, not one mirrored.
    back: () => short(hair) + shape('M28-58Q70-60 66-24Q56-42 30-40Z', '#efe2c4', 3.6),
    front: () =>
      shape('M-40-28Q-46-80 0-83Q46-80 41-28Q0-46-40-28Z', plate, 3.8) +
      line('M0-82V-42M-26-74Q-20-56-22-38M26-74Q20-56 22-38', darker(plate, 0.4), 3) +
      shape('M-30-60Q-74-62-70-24Q-58-44-32-42Z', '#efe2c4', 3.6) +
      line('M-50-58L-47-46M-60-48L-54-40', '#a58a5c', 2.6) +
      line('M-38-34Q0-52 39-34', darker(plate, 0.3), 5),
  }),
  /** A child's two tufts. */
  tufts: ({ hair, accent }) => ({
    back: () => short(hair),
    // A thin tint of the hair colour stands for the cropped scalp. Both tufts come from the same
    // two shapes, each a disc with a band of the accent below it.
    front: () =>
      light('M-34-44Q-30-66 0-67Q30-66 34-44Q0-60-34-44Z', 0.3, hair) +
      [-24, 24].map(x => disc(x, -72, 13, hair) + shape(`M${x - 10}-64H${x + 10}L${x + 7}-57H${x - 7}Z`, accent, 2.8)).join('') +
      shape('M-8-66Q-10-48 2-42Q14-48 12-66Q2-72-8-66Z', hair, 3),
  }),

  // Women.
  plaits: ({ hair, accent }) => ({
    back: () => short(hair),
    // The scarf is laid over the hair, and the plaits hang from the tails with over set.
    front: () => parted(hair) + shape('M-37-42Q0-62 38-42L37-34Q0-52-37-34Z', accent, 3),
    tails: [
      { x: -32, y: -18, turn: 14, length: 74, draw: plait(64, hair, accent), over: true },
      { x: 33, y: -18, turn: -8, length: 70, draw: plait(60, hair, accent), over: true },
    ],
  }),
  /** Cut at the chin. */
  bob: ({ hair, trim, accent }) => ({
    back: () => shape('M-36-50Q-56 0-42 20Q-28 24-10 16L20 14Q44 10 40-30Z', hair),
    // The fringe is followed by the two side pieces that end beside the chin, so these overlap it
    // at the temples.
    front: () =>
      swept(hair) +
      shape('M-38-34Q-48-6-40 14Q-28 14-26 0Q-32-14-29-32ZM34-38Q46-8 38 10Q30 10 30-4Z', hair, 3.4) +
      shape('M20-62L34-74L32-58L44-52L28-48Z', trim, 2.8) +
      jewel(30, -58, accent, 3.6),
  }),
  /** Two high tails in ribbons. */
  twintails: ({ hair, accent }) => ({
    // There is no back, because all of the long hair is gathered in the tails. In the bows x is
    // followed at once by a negative y, whose minus sign parts the two numbers; a positive y there
    // would need a space. The tails start a little outside the bows.
    front: () =>
      parted(hair) +
      [-30, 30]
        .map(
          x =>
            shape(`M${x}-66L${x - 13}-78Q${x - 16}-62 ${x}-66L${x + 13}-78Q${x + 16}-58 ${x}-66Z`, accent, 3) +
            disc(x, -67, 4.4, accent, 2.6),
        )
        .join(''),
    tails: [
      { x: -34, y: -68, turn: 42, length: 104, draw: lock(104, hair, 13) },
      { x: 34, y: -68, turn: -38, length: 96, draw: lock(96, hair, 13) },
    ],
  }),
  /** Two tall loops, as those wear it who walk on clouds. */
  loops: ({ hair, trim, accent }) => {
    // A side of 1 or -1 turns each offset about x, so one formula gives both loops.
    const loop = (x: number, side: number) => {
      // For x -6 and side -1 the path starts at (-6, -74), rises to (-30, -122) and comes back
      // down to (-16, -72).
      const d = `M${x} -74Q${x + side * 6} -126 ${x + side * 24} -122Q${x + side * 40} -112 ${x + side * 10} -72`;
      // Ink at 17 and hair at 10 leave an edge of 3.5, and a thin lighter stroke follows the inner
      // side of the rise.
      return (
        line(d, C.ink, 17) +
        line(d, hair, 10) +
        line(`M${x + side * 4} -92Q${x + side * 10} -118 ${x + side * 22} -117`, lighter(hair, 0.3), 2.6, 0.8)
      );
    };
    return {
      // The right loop goes behind the head, while the left one opens the front, where hair and
      // crown cover its foot.
      back: () => long(hair, 54) + loop(6, 1),
      front: () =>
        loop(-6, -1) +
        parted(hair) +
        shape('M-26-60Q-24-74-12-72L-4-90L2-98L8-90L16-72Q28-74 30-60Q0-74-26-60Z', trim, 3.2) +
        jewel(2, -76, accent, 5),
      tails: [
        { x: -34, y: -54, turn: 8, length: 40, draw: ribbon(40, accent, 3.6), over: true },
        { x: 34, y: -54, turn: -5, length: 40, draw: ribbon(40, accent, 3.6), over: true },
      ],
    };
  },
  /** The silver horns of the mountain people, with bells. */
  silver: ({ hair, accent }) => ({
    back: () => short(hair),
    // The great horns and the band are one fixed silver, whatever the look has as trim. The bells
    // hang lower the further they are from the middle, so that they follow the band: at x 9 they
    // lie at about -46 and at x 26 at about -42.
    front: () =>
      swept(hair) +
      shape('M-24-56Q-62-84-52-124Q-40-94-14-86L-9-98L2-106L13-98L18-86Q44-94 56-124Q66-84 28-56Q2-66-24-56Z', '#e8eef2', 3.6) +
      line('M-40-92Q-28-78-16-74M44-92Q32-78 20-74M2-98V-72M-6-90L2-84L10-90', '#93a4b2', 2.8) +
      shape('M-38-46Q0-66 39-46L38-36Q0-54-37-36Z', '#e8eef2', 3) +
      [-26, -9, 9, 26].map(x => disc(x, -42 + Math.abs(x) * 0.22 - 6, 3.6, accent, 2)).join(''),
    tails: [{ x: 32, y: -18, turn: -6, length: 60, draw: plait(52, hair, accent), over: true }],
  }),
  /** Open to the hips, a crescent on the brow. */
  moonlit: ({ hair, trim, accent }) => ({
    // Longer than most, to 92, so the hair reaches far below the belt line that the default of 60
    // is made for.
    back: () => long(hair, 92),
    front: () =>
      parted(hair) + shape('M-17-84Q-22-56 4-54Q30-56 25-84Q20-66 4-66Q-12-66-17-84Z', trim, 3) + jewel(4, -74, accent, 4.6),
    tails: [
      { x: -33, y: -34, turn: 8, length: 78, draw: lock(78, hair, 7), over: true },
      { x: 34, y: -34, turn: -6, length: 74, draw: lock(74, hair, 7), over: true },
    ],
  }),
  wreath: ({ hair, accent }) => ({
    back: () => long(hair, 60),
    // The green line is the stem of the wreath, and the flowers hide most of it. Their heights,
    // from -50 at the sides to -62 in the middle, are set by hand to follow its curve, so a change
    // to the stem needs the list changed too.
    front: () =>
      swept(hair) +
      line('M-38-46Q0-66 39-46', '#4f8a4c', 7) +
      flowers([
        [-32, -50, '#ffd0dc'],
        [-17, -58, accent],
        [0, -62, '#ffe9a8'],
        [17, -59, accent],
        [32, -51, '#ffd0dc'],
      ]),
    tails: [{ x: 34, y: -34, turn: -8, length: 62, draw: plait(54, hair, accent), over: true }],
  }),
  /** A fan of peacock feathers above a small crown. */
  peacock: ({ hair, trim, accent }) => {
    // One feather, drawn upright and then turned about a point on the crown. The quill ends 8
    // below the middle of the eye, inside the coloured leaf, which is painted over it. With length
    // 50 the tip of the leaf lies 66 from that point.
    const eye = (turn: number, length: number) =>
      `<g transform="translate(0-66) rotate(${turn})">${line(`M0 0V${-length + 8}`, C.ink, 6)}${line(`M0 0V${-length + 8}`, '#2f9a86', 2.6)}${shape(`M0 ${-length - 16}Q15 ${-length - 2} 0 ${-length + 16}Q-15 ${-length - 2} 0 ${-length - 16}Z`, '#2f9a86', 3)}<ellipse cy="${-length}" rx="5.6" ry="7" fill="#ffd75e"/><ellipse cy="${-length + 1}" rx="3" ry="4" fill="#23417a"/></g>`;
    return {
      // Six feathers spread from -64 to 64 degrees. They are 44 and 50 long by turns, which keeps
      // their eyes from standing in one even arc.
      back: () => long(hair, 56) + [-64, -39, -13, 13, 39, 64].map((turn, i) => eye(turn, i % 2 ? 50 : 44)).join(''),
      front: () =>
        parted(hair) +
        shape('M-30-56Q-30-74-16-70L-8-82L2-70L12-82L20-70Q34-74 34-56Q2-72-30-56Z', trim, 3.2) +
        jewel(2, -64, accent, 5),
    };
  },
  /** One eye is enough to be afraid of. */
  ghost: ({ hair, accent }) => ({
    back: () => long(hair, 86),
    // The fringe is a single shape whose right part falls to 26 and covers one side of the face.
    // The flowers sit on the other side, and the second is a paler form of the accent.
    front: () =>
      shape('M-37-10Q-48-78 2-80Q50-76 40 16Q34 26 24 18Q10 10 12-18Q10-44-6-56Q-28-46-31-24Q-33-16-37-10Z', hair, 3.6) +
      line('M14-70Q34-50 32 6M4-66Q22-44 22 4', lighter(hair, 0.3), 2.6, 0.6) +
      flowers([
        [-24, -64, accent],
        [-34, -52, lighter(accent, 0.4)],
      ]),
  }),
  /** Half a deer. */
  fawn: ({ hair, skin, accent }) => ({
    // The right antler and the right ear are behind the head, at 0.72 of the full antler size.
    back: () =>
      shape('M-36-50Q-56 0-42 30Q-24 30-12 10Z', hair) +
      antler(1, 0.72, '#e3c493') +
      shape('M30-50Q56-62 60-44Q48-34 34-38Z', hair, 3.4),
    // The left antler and ear are laid over the hair, and the ear covers the side of the fringe.
    // The three pale dots are the spots of a fawn, and the flower is joined last.
    front: () =>
      swept(hair) +
      antler(-1, 0.72, '#e3c493') +
      shape('M-32-50Q-60-64-64-44Q-50-34-34-38Z', hair, 3.4) +
      light('M-38-48Q-52-56-56-46Q-48-40-38-42Z', 0.9, lighter(skin, 0.2)) +
      [
        [-14, -66],
        [2, -72],
        [16, -66],
      ]
        .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="3" fill="#fff4d8"/>`)
        .join('') +
      flowers([[27, -58, accent]]),
  }),
  /** Pins like stars around two knots. */
  stars: ({ hair, trim }) => ({
    back: () => long(hair, 70),
    // The two knots go before the fringe, which covers their lower parts, and the large stars are
    // pinned over all of it. The small stars down the left side are plain paths with no ink around
    // them, so they read as glints in the long hair.
    front: () =>
      disc(-24, -82, 15, hair) +
      disc(26, -82, 15, hair) +
      swept(hair) +
      [starform(-24, -86, 14), starform(26, -86, 14), starform(2, -76, 17)].map(d => shape(d, trim, 2.8)).join('') +
      [
        [-30, 6],
        [-34, 24],
        [-28, 42],
        [-38, -8],
      ]
        .map(([x, y]) => `<path d="${starform(x, y, 4.6)}" fill="#fff6c0"/>`)
        .join(''),
    tails: [{ x: 35, y: -36, turn: -8, length: 64, draw: lock(64, hair, 8), over: true }],
  }),
  /** A plait laid round the head, and wings of gold. */
  valkyrie: ({ hair, trim, accent }) => {
    // A side of -1 mirrors the wing for the left; x is where it is fastened.
    const wing = (x: number, side: number) =>
      `<g transform="translate(${x}-48) scale(${side} 1)">${shape('M0 12Q-2-18 14-54Q20-40 18-28Q30-40 36-40Q34-22 24-14Q34-18 38-16Q26 8 0 12Z', trim, 3.4)}${line('M6 2L18-26M10 4L26-12', darker(trim, 0.35), 2.4)}</g>`;
    return {
      back: () => short(hair) + wing(30, 1),
      // The plait is six ellipses that tilt 24 degrees one way and the other, every second one
      // lighter. Each lies lower by 0.42 of its distance from the middle, so the one at x -30 is
      // at -55.4 and the one at x -5 at -65.9. The band is joined after them and the left wing
      // last, over its end.
      front: () =>
        swept(hair) +
        [-30, -18, -5, 8, 21, 32]
          .map(
            (x, i) =>
              `<ellipse cx="${x}" cy="${-68 + Math.abs(x) * 0.42}" rx="9" ry="7" transform="rotate(${i % 2 ? 24 : -24} ${x} ${-68 + Math.abs(x) * 0.42})" fill="${i % 2 ? lighter(hair, 0.12) : hair}" stroke="${C.ink}" stroke-width="2.8"/>`,
          )
          .join('') +
        shape('M-38-42Q0-60 39-42L37-34L8-46L2-34L-4-46L-36-34Z', trim, 3) +
        jewel(2, -47, accent, 4) +
        wing(-30, -1),
    };
  },
  /** Horns like a waning moon. */
  eclipse: ({ hair, trim, accent }) => ({
    // Both horns stand behind the head here, after the long hair so that they are not lost in it.
    // The translate moves the axis of the mirror to x 2, which makes them even about that line and
    // not about 0.
    back: () =>
      long(hair, 92) +
      [-1, 1]
        .map(
          side =>
            `<g transform="translate(2 0) scale(${side} 1)">${shape('M12-62Q84-66 66-146Q56-104 8-84Z', '#3a2450', 3.8)}${line('M26-74Q62-86 64-122', '#a07ad8', 3)}</g>`,
        )
        .join(''),
    // The crescent of trim is laid over the fringe, and the jewel covers the dip in its middle.
    front: () =>
      swept(hair) + shape('M-36-48Q-14-62 2-46Q18-62 38-48Q20-44 4-30Q-14-44-36-48Z', trim, 3) + jewel(3, -46, accent, 5),
    tails: [{ x: 35, y: -34, turn: -6, length: 76, draw: lock(76, hair, 8), over: true }],
  }),
} satisfies Record<string, Dresser>;
