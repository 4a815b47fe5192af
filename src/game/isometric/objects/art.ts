/*
 * Builds SVG markup, as strings, for the objects that stand or lie on a map cell. The `drawings`
 * table leads from an object's name to its draw function, which gets a Look and joins shapes and
 * ready pieces from `#art`, directly or through the helpers above the table. Coordinates are
 * relative to the object's foot at (0, 0) and y grows downwards, so heights are negative. Later
 * markup paints over earlier markup, so the order in which parts are joined runs from back to
 * front. Where chance plays a part, the number and order of the `next()` calls decide the result.
 */
import {
  at,
  C,
  camp,
  darker,
  disc,
  fade,
  glow,
  land,
  light,
  lighter,
  line,
  type MoodName,
  mix,
  moods,
  rod,
  shadow,
  shape,
  structures,
  things,
  yard,
} from '#art';

// What can stand on a map. `mapSource.ts` gives each of them a character.

export interface Look {
  /**
   * A key of `moods`, which supplies the trees, the tint of a crag and whether a house is lit. The
   * name "snow" also puts a cap on the crag.
   */
  mood: MoodName;
  /** Colour of the army. */
  colour: string;
  /** Random numbers that are the same at each build. */
  next(): number;
  /** 0 to 3. For objects that continue in the next cells: bits for the upper right, lower right, lower left and upper left side. */
  variant: number;
}

/**
 * An entry of `drawings`. The flags only describe the object to whoever places it: the draw
 * functions here do not read them, so a fire draws its own glow whether or not `shines` is set.
 */
export interface Drawing {
  /** Draws the object standing on (0, 0). */
  draw(look: Look): string;
  /** It continues in the next cells if they hold the same object, or this other one. */
  continuesTo?: string;
  /** It is part of the ground, and lies around (0, 0). */
  isFlat?: boolean;
  /** It gives light, and is as bright at night as by day. */
  shines?: boolean;
}

const blossoms = ['#ffe27a', '#ffffff', '#f79ab6', '#c9a2f2'];

/**
 * Takes 13 numbers from `next()`: one for the colour, which all six blossoms share, then x and y
 * for each. The patch is 54 wide and 24 high, flattened like ground seen at a slant.
 */
const flowers = (next: () => number) => {
  // `next()` has to stay below 1, or the index runs past the last colour. For example 0.6 gives
  // 2.4, so index 2, the pink one.
  const colour = blossoms[Math.floor(next() * blossoms.length)];
  return Array.from({ length: 6 }, () => {
    const x = (next() - 0.5) * 54;
    const y = (next() - 0.5) * 24;
    // Both circles round the same x and y, so the yellow middle stays centred in its blossom.
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="4.4" fill="${colour}" stroke="#3f6a2a" stroke-opacity=".5" stroke-width="1.6"/><circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="1.6" fill="#e8a13a"/>`;
  }).join('');
};

/**
 * `y` is the foot of the fire. The glow comes first so that the flames paint over it, and it adds
 * `y` by itself because it lies outside the `at` that moves the flames. A change to one offset
 * needs the same change to the other.
 */
const flames = (y: number) =>
  `<circle cy="${y - 14}" r="56" fill="${glow('#ffb84f', '#ffb84f00', 0.5, 0.5)}" fill-opacity=".55"/>` +
  at(
    0,
    y,
    shape('M-18 -8Q-26 -34 -6 -48Q-4 -34 4 -38Q2 -58 12 -66Q10 -46 20 -36Q28 -20 16 -8Z', fade('#ffd75e', '#f0782c'), 3) +
      shape('M-8 -8Q-10 -24 2 -32Q12 -20 9 -8Z', '#fff2b0', 0),
  );

/**
 * The crossed logs come first, so the flames rise in front of them.
 */
const fire = () => rod('M-24 2L20 -10M24 2L-20 -10', '#7a4e2c', 6, 5) + flames(0);

/**
 * The three blocks are stacked by hand: each starts at the height where the one below ends, at -16
 * and -32, and the censer sits near the top at -56. To change one height, move everything above it
 * as well.
 */
const altar = (colour: string) =>
  shadow(0, 4, 82, 16, 0.3) +
  shape('M-78 0L-70 -16H70L78 0Z', fade('#cbbfa6', '#9a8c72')) +
  shape('M-60 -16L-54 -32H54L60 -16Z', fade('#ddd2ba', '#ab9d82')) +
  shape('M-26 -32V-56H26V-32Z', fade('#d8b04a', '#a8781e')) +
  at(0, -52, yard.censer(), 0.9) +
  at(-62, -14, camp.banner(colour, -3), 0.7) +
  at(62, -14, camp.banner(colour, 3), 0.7);

/** Towards the upper right, lower right, lower left and upper left side. */
const directions = [
  [1, -1],
  [1, 1],
  [-1, 1],
  [-1, -1],
] as const;

/** Stakes from the middle of the cell to each side where the palisade continues. */
const palisade = (joins: number) => {
  // Five stakes per side, 13 across and 6.5 down from each other, which keeps the 2:1 slope of the
  // cell edges. Towards the lower right they stand at (2, 1), (15, 7.5) and so on to (54, 27).
  const stakes = (across: number, down: number) =>
    Array.from({ length: 5 }, (_, i) => {
      const x = across * (2 + i * 13);
      const y = down * (1 + i * 6.5);
      // The y is kept beside the markup because the stakes of all sides are sorted by it later.
      return { y, art: at(x, y, shape('M-7 3V-50L0 -62L7 -50V3Z', i % 2 ? '#a9794c' : '#96683c', 2.8)) };
    });
  // Bit i of `joins` belongs to `directions[i]`. For example 5 has bits 0 and 2 set, so stakes go
  // to the upper right and lower left, ten in all. With 0 only the post is left.
  const all = directions.flatMap(([across, down], i) => (joins & (1 << i) ? stakes(across, down) : []));
  // Sorting by y paints the far stakes first and the near ones over them. At 2 the post falls
  // after the innermost stakes, at -1 and 1, and before the next lower ones at 7.5, so it covers
  // the spot where the sides meet.
  const post = { y: 2, art: shape('M-9 7V-58L0 -72L9 -58V7Z', '#8a5c34', 3) };
  return [...all, post]
    .sort((a, b) => a.y - b.y)
    .map(({ art }) => art)
    .join('');
};

/** A stone wall from the middle of the cell to each side where it continues. */
const rampart = (joins: number, stone: string) => {
  // Height of the face from foot to walk. The walk, the joints and the teeth are all derived from
  // it.
  const height = 66;
  // One arm of the wall, from the middle of the cell to 36 across and 18 down or up. Towards the
  // lower right the face has its foot at (0, 6) and (36, 24), and its top at (0, -60) and (36,
  // -42).
  const part = ([across, down]: readonly [number, number]) => {
    const x = across * 36;
    const y = down * 18;
    const face = `M0 6L${x} ${6 + y}V${6 + y - height}L0 ${6 - height}Z`;
    // Each k gives a line along the wall at that share of its height, and an upright joint at the
    // same share of its length, reaching down to the line below. The joints therefore climb like
    // stairs instead of standing above each other.
    const joints = [0.25, 0.5, 0.75]
      .map(k => `M0 ${6 - height * k}L${x} ${6 + y - height * k}M${x * k} ${6 + y * k - height * k}v${height * 0.25}`)
      .join('');
    // The walk on top lies behind the face.
    const walk = `M0 ${6 - height}L${x} ${6 + y - height}L${x} ${y - height - 12}L0 ${-height - 12}Z`;
    // Two teeth, 15 high and 11 wide, at 0.2 and 0.7 of the arm. The second ends at 25.2 + 11 =
    // 36.2, practically the end of the arm, so a wider one would stick out into the next cell's
    // part. They start 1 below the top of the face, which hides the seam.
    const teeth = [0.2, 0.7]
      .map(k => `M${x * k} ${7 + y * k - height}v-15l${across * 11} ${down * 5.5}v15Z`)
      .map(d => shape(d, lighter(stone, across > 0 ? 0.16 : 0.3), 2.6));
    // The face has to follow the walk, whose front edge it meets, and the teeth come last because
    // they stand in front of both. Arms to the right get darker colours than those to the left, so
    // the two directions look differently lit.
    return (
      shape(walk, lighter(stone, 0.42), 2.6) +
      shape(face, fade(across > 0 ? stone : lighter(stone, 0.14), darker(stone, across > 0 ? 0.3 : 0.18)), 2.8) +
      line(joints, darker(stone, 0.5), 2, 0.4) +
      teeth.join('')
    );
  };
  // The upper sides, 0 and 3, are farther away and come first, so the lower ones, 1 and 2, paint
  // over them in the middle. If nothing joins, 0 is replaced by 2, which is bit 1, and the single
  // arm goes to the lower right.
  const order = [0, 3, 1, 2];
  return (
    order
      // What is left of a wall that has fallen goes on for half a cell.
      .filter(i => (joins || 2) & (1 << i))
      .map(i => part(directions[i]))
      .join('')
  );
};

/** A tower of a stone wall, beside a gate or at a corner. */
const bastion = (stone: string, colour: string) =>
  shadow(0, 8, 56, 14, 0.3) +
  shape('M-42 6L-36 -112H36L42 6Z', fade(lighter(stone, 0.22), stone, darker(stone, 0.25)), 3.6) +
  line(
    'M-40 -20H40M-39 -44H39M-38 -68H38M-37 -92H37M-14 -20V4M16 -20V4M-24 -44V-20M4 -44V-20M-10 -68V-44M20 -68V-44',
    darker(stone, 0.45),
    2.2,
    0.45,
  ) +
  shape('M-9 -58V-74Q0 -84 9 -74V-58Z', '#3a2115', 2.8) +
  shape('M-44 -110H44V-126H34V-118H20V-126H8V-118H-8V-126H-20V-118H-34V-126H-44Z', lighter(stone, 0.3), 3.2) +
  at(0, -122, structures.roof(74, 32, mix('#4f5f6a', colour, 0.45)));

/** A steep rock, with snow on it where it is cold. */
const crag = (mood: MoodName, next: () => number) => {
  // The stone takes on some of the mood's `near` colour, so that the rock fits its surroundings.
  const rock = mix('#8f877a', moods[mood].near, 0.3);
  // From -12 to 12. It shifts only the peak and the points next to it, while the foot keeps its
  // place on the cell. Draws of 0.75 and 0.5 give a lean of 6 and a top of -135, so the peak is at
  // (6, -135).
  const lean = (next() - 0.5) * 24;
  // The peak is 112 to 158 high. Outline, shade, cracks and snow all repeat these peak
  // coordinates, so a change to the outline has to be carried through to the others.
  const top = -112 - next() * 46;
  const isCold = mood === 'snow';
  return (
    shadow(0, 6, 74, 15, 0.3) +
    shape(
      `M-66 4L-54 -34L-34 -48L${-22 + lean} ${top + 22}L${lean} ${top}L${20 + lean} ${top + 30}L38 -58L56 -40L68 4Q0 16 -66 4Z`,
      fade(lighter(rock, 0.3), rock, darker(rock, 0.28)),
      3.8,
    ) +
    light(`M${lean} ${top}L${20 + lean} ${top + 30}L38 -58L56 -40L68 4Q40 11 14 11L22 -30L4 -58Z`, 0.2, '#1a1420') +
    line(`M-34 -46L-20 -22M${lean - 6} ${top + 34}L-8 -52M30 -40L24 -18`, darker(rock, 0.5), 3, 0.5) +
    (isCold
      ? shape(
          `M${lean} ${top}L${20 + lean} ${top + 30}L${10 + lean} ${top + 26}L${2 + lean} ${top + 38}L${-10 + lean} ${top + 26}L${-22 + lean} ${top + 26}Z`,
          '#fbfdff',
          2.6,
        )
      : '')
  );
};

/**
 * The rope is painted before the stone ring and the water, which hide its lower end, so it seems
 * to hang down into the well.
 */
const well = () =>
  shadow(0, 4, 34, 9, 0.28) +
  rod('M-22 -4V-52M22 -4V-52', '#a1703f', 4.6, 4) +
  line('M4 -46V-16', C.ink, 2.6) +
  shape('M-28 -20Q0 -30 28 -20V-2Q0 12 -28 -2Z', fade('#d6cab2', '#a29478'), 3.4) +
  `<ellipse cy="-20" rx="21" ry="6" fill="#2d5a6e" stroke="${C.ink}" stroke-width="3"/>` +
  at(0, -50, structures.roof(58, 18, '#8a6a4a'));

/** A low table with wine that is kept warm. */
const wineTable = () =>
  shadow(0, 6, 54, 11, 0.3) +
  shape('M-48 -22L-40 -34H40L48 -22Z', fade('#c98a52', '#a8693a'), 3.4) +
  shape('M-48 -22H48V-14H40L36 4H28V-14H-28V4H-36L-40 -14H-48Z', fade('#9a5c30', '#6b3d22'), 3.2) +
  at(-20, -30, yard.censer(), 0.6) +
  shape('M10 -30Q6 -46 14 -50V-58H22V-50Q30 -46 26 -30Z', fade('#d8b04a', '#9a7030'), 2.8) +
  [38, -38].map(x => shape(`M${x - 5} -38H${x + 5}L${x + 3} -29H${x - 3}Z`, '#e8d9b0', 2.4)).join('') +
  line('M16 -64Q10 -72 16 -80Q22 -88 16 -96M-20 -56Q-26 -64 -20 -72', '#ffffff', 3.4, 0.6);

/**
 * Only the pennant at the masthead shows the army's colour. The hull follows the mast and the
 * sail, so its edge covers the foot of the mast.
 */
const boat = (colour: string) =>
  `<ellipse cy="4" rx="78" ry="16" fill="#0d2c38" fill-opacity=".25"/>` +
  rod('M4 -14V-118', '#8a5a34', 4, 4) +
  shape('M8 -112Q52 -104 58 -30Q32 -36 8 -30Z', fade('#fff4dc', '#e2cfa6'), 3.4) +
  line('M9 -92Q38 -86 50 -76M9 -72Q40 -68 55 -58M9 -52Q40 -50 57 -42', '#b58a54', 2.6, 0.7) +
  shape('M4 -118L-26 -110L4 -102Z', colour, 3) +
  shape('M-80 -24Q-50 -14 0 -14Q50 -14 80 -30Q72 4 44 8H-44Q-70 4 -80 -24Z', fade('#b57d4b', '#7a4a2a'), 3.8) +
  line('M-70 -8Q0 2 70 -12', '#5f3d22', 2.8, 0.7) +
  shape('M-52 -16V-36Q-34 -48 -16 -36V-15Z', fade('#d9b25c', '#a8843c'), 3);

/**
 * Four leaves side by side, of which only the second and fourth can carry a flower, each with a
 * chance of 0.8. The first and third never ask for that extra number, so a patch takes 4 × 3 + 2 =
 * 14 from `next()`.
 */
const lotus = (next: () => number) =>
  Array.from({ length: 4 }, (_, i) => {
    // The leaves are 20 apart and each moves by up to 6 either way, so neighbouring middles stay
    // at least 8 apart and keep their order.
    const x = (i - 1.5) * 20 + (next() - 0.5) * 12;
    const y = (next() - 0.5) * 22;
    const r = 9 + next() * 4;
    const flower =
      i % 2 && next() < 0.8
        ? shape(
            `M${x - 8} ${y}Q${x - 9} ${y - 11} ${x} ${y - 15}Q${x + 9} ${y - 11} ${x + 8} ${y}Q${x} ${y + 5} ${x - 8} ${y}Z`,
            fade('#ffd3e0', '#f08fae'),
            2.2,
          )
        : '';
    // The leaf is wider than high because it lies flat on the water: a radius of 10 gives 15 by 7.
    // The flower follows it and so sits on top.
    return (
      `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="${(r * 1.5).toFixed(0)}" ry="${(r * 0.66).toFixed(0)}" fill="#5aa868" stroke="#2f6f4a" stroke-width="2.4"/>` +
      flower
    );
  }).join('');

/**
 * The trunk is one path drawn twice, 17 wide in ink and then 11 wide in brown, which leaves an
 * outline of 3 on each side. Both copies of the path have to stay equal.
 */
const willow = () =>
  shadow(0, 3, 46, 9, 0.28) +
  line('M-2 2Q8 -34 -4 -70Q-10 -92 2 -112', C.ink, 17) +
  line('M-2 2Q8 -34 -4 -70Q-10 -92 2 -112', '#7a5a3a', 11) +
  shape(
    'M-64 -62Q-72 -132 0 -144Q72 -132 64 -62Q62 -28 52 -20Q48 -46 39 -54Q36 -16 25 -8Q20 -44 12 -56Q8 -20 -3 -12Q-10 -46 -16 -56Q-20 -14 -32 -8Q-36 -46 -42 -54Q-48 -22 -56 -22Q-63 -36 -64 -62Z',
    fade('#cfe78e', '#a4cf68', '#7fae50'),
    3.6,
  ) +
  line(
    'M-44 -100Q-52 -70 -52 -44M-26 -112Q-34 -70 -31 -32M-6 -116Q-8 -70 -3 -36M14 -114Q20 -76 23 -34M34 -104Q46 -76 49 -44M-12 -84V-66M30 -76L32 -60',
    '#5f8f3a',
    3,
    0.6,
  ) +
  line('M-40 -118Q-22 -134 4 -135', '#ffffff', 4, 0.45);

/**
 * The list holds a single path, and `map` merely gives it a name so that it can be used twice: 13
 * wide in ink, then 7 wide in brown, for an outline of 3 on each side.
 */
const bareTree = () =>
  shadow(0, 2, 30, 7, 0.25) +
  ['M0 2Q-6 -30 2 -58L-4 -104M1 -46L-30 -78L-36 -102M-18 -66L-42 -72M2 -58L30 -84L34 -108M20 -76L44 -80'].map(
    d => line(d, C.ink, 13) + line(d, '#7d6858', 7),
  )[0];

/** The round felt tent of the riders of the steppe. */
const yurt = (colour: string) =>
  shadow(0, 5, 84, 15, 0.3) +
  shape('M-74 0V-44Q0 -58 74 -44V0Q0 16 -74 0Z', fade('#f4ead6', '#cdbc9c'), 3.8) +
  shape('M-80 -42Q-58 -82 -14 -96H14Q58 -82 80 -42Q0 -58 -80 -42Z', fade('#fffaf0', '#dccdb0'), 3.8) +
  shape('M-18 -94Q0 -108 18 -94Q0 -86 -18 -94Z', '#6b4a30', 3) +
  shape('M-77 -36Q0 -50 77 -36V-26Q0 -40 -77 -26Z', colour, 2.8) +
  line('M-14 -92L-46 -50M14 -92L46 -50M0 -88V-54', '#a98f68', 2.8, 0.7) +
  shape('M-17 9V-30Q0 -38 17 -30V9Z', fade(mix(colour, '#8a3a26', 0.5), '#5a2a1a'), 3.2) +
  disc(8, -10, 2.4, C.gold, 1.6);

/**
 * The first sheep stands at y -5 and the second at 7, so the nearer one is painted later and may
 * overlap the other.
 */
const sheep = (next: () => number) =>
  [-30, 18]
    .map((x, i) => {
      // One number per sheep decides which way it looks. The mirroring happens inside `at`, around
      // the sheep's own middle, so it turns without changing its place.
      const side = next() < 0.5 ? -1 : 1;
      const art =
        shadow(0, 3, 24, 6, 0.28) +
        rod('M-9 -8V1M9 -8V1', '#4a3426', 3.4, 3) +
        shape(
          'M-20 -10Q-28 -22 -16 -28Q-10 -38 2 -33Q14 -38 18 -27Q27 -20 18 -10Q0 -2 -20 -10Z',
          fade('#ffffff', '#d8d2c6'),
          3.2,
        ) +
        shape('M16 -24Q30 -34 34 -22Q34 -12 24 -13Q16 -14 16 -24Z', '#4a3426', 2.8) +
        disc(27, -23, 1.7, '#fff', 0);
      return at(x, i * 12 - 5, `<g transform="scale(${side} 1)">${art}</g>`, 0.95);
    })
    .join('');

/** Stones that travellers have piled up, with ribbons in the wind. */
const cairn = () =>
  shadow(0, 5, 52, 11, 0.3) +
  rod('M0 -52V-132', '#8a5a34', 4.4, 4) +
  [
    [-1, '#d8453a', '#f2b53a'],
    [1, '#3b6fa8', '#4b9a6e'],
  ]
    .map(([side, first, second]) => {
      // `share` runs from 0 at the pole to 1 at the ground. `Number` and `String` are there for
      // the types, since each row mixes a number with strings.
      const x = (share: number) => Number(side) * 78 * share;
      // Falls from -126 to -8. The exponent below 1 makes the drop steeper near the pole, so the
      // cord appears to sag.
      const y = (share: number) => -126 + 118 * share ** 0.8;
      const flags = [0.2, 0.4, 0.6, 0.8].map((share, i) =>
        shape(`M${x(share) - 7} ${y(share)}h14l-3 17h-9Z`, String(i % 2 ? first : second), 2.2),
      );
      // The cord is one curve bent through a control point, while the flags are placed by `x` and
      // `y`. They match only closely, so a new exponent or control point needs a look at both.
      return line(`M0 -126Q${x(0.4)} ${y(0.55)} ${x(1)} ${y(1)}`, C.ink, 2.6) + flags.join('');
    })
    .join('') +
  shape('M-48 2L-40 -20L-22 -28L-14 -46L10 -54L22 -36L38 -26L48 2Q0 12 -48 2Z', fade('#c9c0ae', '#8f8576'), 3.6) +
  line('M-40 -18L-14 -14L-6 -30L18 -32M-14 -14L6 4M10 -30L16 -10L40 -12', '#5f5648', 2.6, 0.6);

/** Throws rocks over walls. */
const catapult = () =>
  shadow(0, 6, 74, 13, 0.3) +
  rod('M-60 -12H58', '#8a5a34', 9, 5) +
  rod('M-34 -12L4 -66L36 -12', '#a1703f', 7, 5) +
  rod('M50 -22L-46 -108', '#b58a54', 7, 5) +
  shape('M-62 -110Q-54 -126 -38 -118L-36 -104Q-52 -96 -62 -110Z', '#6b4128', 3) +
  disc(-50, -122, 12, '#a39a8a', 3.2) +
  shape('M38 -36H64V-8H38Z', fade('#b9a888', '#877758'), 3.2) +
  [-44, 40].map(x => disc(x, -4, 15, '#c99a62', 4) + disc(x, -4, 4, C.ink, 0)).join('');

/** A fire on a high place tells of the enemy. */
const beacon = (stone: string) =>
  shadow(0, 7, 54, 13, 0.3) +
  shape('M-44 5L-30 -84H30L44 5Z', fade(lighter(stone, 0.25), darker(stone, 0.22)), 3.6) +
  line('M-41 -14H41M-38 -38H38M-34 -62H34M-12 -14V4M14 -38V-14M-14 -62V-38', darker(stone, 0.45), 2.2, 0.45) +
  shape('M-38 -82H38L34 -98H-34Z', lighter(stone, 0.35), 3.2) +
  flames(-90);

const haystack = () =>
  shadow(0, 4, 48, 10, 0.28) +
  shape('M-44 0Q-46 -46 -12 -66Q0 -78 12 -66Q46 -46 44 0Q0 12 -44 0Z', fade('#f2d27a', '#c9963a'), 3.6) +
  line('M-28 -8L-14 -40M-8 -2L-4 -48M12 -4L8 -44M30 -10L18 -38M-6 -66L0 -76L6 -66', '#8a6424', 2.8, 0.6);

const grave = () =>
  shadow(0, 4, 44, 9, 0.28) +
  shape('M-42 2Q-34 -30 0 -30Q34 -30 42 2Q0 10 -42 2Z', fade('#a99a72', '#7a6a48'), 3.2) +
  shape('M-15 2V-50Q0 -60 15 -50V2Z', fade('#d6cfc0', '#9a917e'), 3.4) +
  line('M-6 -42H6M0 -42V-36M-5 -32H5M-6 -26H6M0 -26V-18M-5 -14H5', '#5f5648', 2.6, 0.7);

/** A long zither on its stand, and a mat to sit on. */
const zither = () =>
  `<ellipse cy="2" rx="74" ry="24" fill="#a8362b" stroke="${C.ink}" stroke-width="3.4"/><ellipse cy="2" rx="60" ry="17" fill="none" stroke="${C.gold}" stroke-width="3"/>` +
  rod('M-40 0V-24M40 0V-24', '#5f3d22', 5, 4) +
  shape('M-62 -26L-54 -38H56L64 -26Q0 -18 -62 -26Z', fade('#8a4a2c', '#4a2416'), 3.4) +
  line('M-54 -30H56M-52 -33H54', '#fff0c4', 1.8, 0.8) +
  [-34, -10, 14, 38].map(x => disc(x, -34, 1.8, C.gold, 0)).join('');

/**
 * The flames are made at 0 and then moved and scaled as a whole, so their glow shrinks too, from a
 * radius of 56 to about 35. The beacon instead passes its height to `flames` and keeps the full
 * size.
 */
const torch = () =>
  shadow(0, 3, 16, 5, 0.3) +
  rod('M0 2V-74', '#7a4c30', 5, 5) +
  shape('M-13 -72H13L8 -86H-8Z', '#5f5648', 3) +
  at(0, -78, flames(0), 0.62);

/** A rack of weapons for whoever comes to the fight without any. */
const rack = () => shadow(0, 4, 38, 8, 0.28) + at(0, 0, yard.rack(), 1.2);

/**
 * One roof colour for each `variant` from 0 to 3. The house uses the number directly as index, so
 * the list must not get shorter than four.
 */
const tiles = ['#4f728a', '#7d97a3', '#8a6a5a', '#5f7f6a'];

/**
 * The keys are the object names that `signs` in `mapSource.ts` uses, plus flowers and pebbles,
 * which have no character there. They are plain strings, so the compiler does not link the two
 * tables: rename an object in both, and in any `continuesTo` that names it.
 */
export const drawings: Record<string, Drawing> = {
  tree: {
    // Moods may have different numbers of trees, so `variant` wraps around: with three trees, 3
    // picks the first again. The size varies from 1.45 to 1.85.
    draw: ({ mood, next, variant }) => {
      const { trees } = moods[mood];
      return at(0, 0, trees[variant % trees.length](), 1.45 + next() * 0.4);
    },
  },
  stone: { draw: ({ next }) => at(0, 0, land.stone(), 1.2 + next() * 0.5) },
  rock: {
    // The small stone comes last because it lies nearest, at y 8.
    draw: () => at(22, -6, land.stone('#8f877a'), 2.1) + at(-26, 4, land.stone('#a39a8a'), 2.3) + at(26, 8, land.stone(), 1.1),
  },
  tent: {
    draw: ({ colour }) => at(0, 10, structures.tent(mix('#d0b07c', colour, 0.4), colour), 1.4),
  },
  tower: { draw: ({ colour }) => at(0, 8, structures.tower(mix('#8a6434', colour, 0.4)), 1.25) },
  palisade: { continuesTo: 'tower', draw: ({ variant }) => palisade(variant) },
  banner: { draw: ({ colour, next }) => at(0, 4, camp.banner(colour, -4 + next() * 8), 0.9) },
  barricade: { draw: () => at(0, 4, camp.barricade(), 0.85) },
  drum: { draw: () => at(0, 6, camp.drum(), 1) },
  spears: { draw: () => at(0, 6, camp.relics(), 0.85) },
  cart: { draw: () => shadow(0, 2, 46, 9, 0.3) + at(-6, 4, yard.cart(), 1.1) },
  jars: { draw: () => shadow(0, 6, 42, 9, 0.3) + at(0, 6, yard.jars(3), 1.25) },
  fire: { shines: true, draw: fire },
  hut: { draw: () => at(0, 10, yard.hut(124), 1.25) },
  lantern: {
    shines: true,
    draw: () => shadow(0, 3, 16, 5, 0.3) + rod('M0 0V-96H22', '#7a4c30', 5, 5) + at(0, -94, things.lantern(), 0.42),
  },
  altar: { draw: ({ colour }) => altar(colour) },
  flowers: { isFlat: true, draw: ({ next }) => flowers(next) },
  pebbles: {
    isFlat: true,
    draw: ({ next }) => at((next() - 0.5) * 20, 6, land.stone(), 0.4) + at((next() - 0.5) * 30, -2, land.stone(), 0.28),
  },
  rampart: { continuesTo: 'bastion', draw: ({ variant }) => rampart(variant, '#b9a888') },
  bastion: { draw: ({ colour }) => bastion('#b9a888', colour) },
  crag: { draw: ({ mood, next }) => crag(mood, next) },
  house: {
    // `lit` depends on whether the mood has a `night` entry at all, not on what the entry holds.
    draw: ({ mood, variant }) => {
      const tile = tiles[variant];
      return at(0, 10, structures.house({ width: 126, tile, terrace: 6, lit: 'night' in moods[mood] }), 1.15);
    },
  },
  pavilion: { draw: () => at(0, 10, structures.pavilion(), 1.1) },
  pagoda: { draw: () => at(0, 10, structures.pagoda(4), 1.15) },
  stall: {
    // One awning colour for each `variant` from 0 to 3, without wrapping, so four entries are
    // needed.
    draw: ({ variant }) => at(0, 8, structures.stall([C.red, '#e0a030', '#3f8fa8', '#5f9a5c'][variant]), 1.05),
  },
  well: { draw: () => at(0, 4, well(), 1.2) },
  wine: { draw: wineTable },
  boat: { draw: ({ colour }) => boat(colour) },
  lotus: { isFlat: true, draw: ({ next }) => lotus(next) },
  willow: { draw: willow },
  bamboo: { draw: ({ next }) => at(0, 2, land.bamboo(), 1.25 + next() * 0.3) },
  bareTree: { draw: () => at(0, 2, bareTree(), 1.3) },
  yurt: { draw: ({ colour }) => at(0, 6, yurt(colour), 1.1) },
  sheep: { draw: ({ next }) => sheep(next) },
  cairn: { draw: cairn },
  catapult: { draw: catapult },
  beacon: { shines: true, draw: () => beacon('#a99a84') },
  haystack: { draw: haystack },
  grave: { draw: grave },
  zither: { draw: zither },
  torch: { shines: true, draw: torch },
  rack: { draw: rack },
};
