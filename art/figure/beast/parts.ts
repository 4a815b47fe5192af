/*
 * Draws the pieces of an animal as strings of SVG, from the species, colours and gear in its
 * `BeastLook`. The pieces have origins of their own, so a caller has to place them before they
 * make up one beast. `body` ends with what `gear` gives it, and `head` takes in `ears` and
 * `horns`, while eyes and jaws are laid over the head separately. Strings are joined in the order
 * of painting: what comes later covers what comes before.
 */
import { C, clipped, darker, disc, light, lighter, line, shape } from '../../kit';
import type { BeastLook } from './look';

export const hoofed: ReadonlySet<string> = new Set(['ox', 'boar', 'deer', 'qilin', 'horse']);
/**
 * The same five species as in `hoofed`, but this set steers the face: the big muzzle in `head`,
 * the height of the eyes and the place of the jaws.
 */
const longFaced: ReadonlySet<string> = new Set(['ox', 'boar', 'deer', 'horse', 'qilin']);

const trunk = 'M-56-6Q-60-36-26-39Q8-45 38-37Q60-31 58-2Q55 24 20 26Q-18 32-44 22Q-57 14-56-6Z';
const shell = 'M-58 2Q-58-52-4-56Q54-54 56 2Q0 16-58 2Z';

/** Drawn at the middle of the body. */
export function body(look: BeastLook): string {
  const { species, fur, belly, dark } = look;
  const stripes = 'M-36-44Q-30-24-38-8M-18-46Q-12-26-20-6M2-48Q8-26 0-6M22-46Q28-26 22-8';
  // Functions, so that just the entry for this species runs. The cast serves the compiler alone: a
  // species without an entry gives undefined, which `?.()` passes on and `?? ''` below keeps out
  // of the markup.
  const marks = {
    tiger: () => line(stripes, dark, 8),
    deer: () =>
      [
        [-34, -20],
        [-18, -28],
        [-4, -16],
        [12, -28],
        [24, -16],
        [-24, -6],
      ]
        .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="4.4" fill="${belly}"/>`)
        .join(''),
    // Three rows of nine arcs, each 14 wide. The middle row is shifted by half an arc, so it
    // starts at -51 and not at -58. The rows end at 68 and 75, past the trunk, and the clip cuts
    // them off.
    qilin: () =>
      [-34, -22, -10]
        .map((y, row) =>
          Array.from({ length: 9 }, (_, i) => line(`M${-58 + i * 14 + (row % 2) * 7} ${y}q7 10 14 0`, dark, 2.6, 0.7)).join(''),
        )
        .join(''),
    panda: () => `<path d="M14-50H62V30H22Q10-8 14-50Z" fill="${dark}"/>`,
    elephant: () => line('M-30-20Q-20-12-30 0M-6-24Q4-14-4-2', darker(fur, 0.2), 3),
  }[species as 'tiger']?.();
  // The trunk is painted, then belly, marks and shade clipped to it, then its outline once more
  // without a fill, since the shading covers the inner edge of the first one. Shell and gear lie
  // over all that.
  return (
    shape(trunk, fur) +
    clipped(
      `<path d="${trunk}"/>`,
      light('M-60 8Q0 22 60 4V34H-60Z', 1, belly) +
        (marks ?? '') +
        light('M-60-50H-34Q-48-10-30 34H-62Z', 0.22, darker(fur, 0.6)) +
        light('M-20-42Q20-48 44-34Q20-36-18-34Z', 0.35),
    ) +
    shape(trunk, 'none') +
    (species === 'turtle'
      ? shape(shell, darker(fur, 0.25)) +
        clipped(
          `<path d="${shell}"/>`,
          line('M-34 10L-22-16L-40-40M-22-16L8-18L22-52M8-18L22 10M8-18L50-14M-22-16L-10-56', dark, 4) +
            light('M-10-52Q30-50 42-22Q20-40-12-44Z', 0.35),
        ) +
        line('M-57 1Q0 15 55 1', look.trim, 5)
      : '') +
    gear(look)
  );
}

function gear({ gear: kind, species, accent, trim }: BeastLook): string {
  // A turtle wears nothing, whatever its look says: the shell lies where the cloth would go.
  if (kind === 'none' || species === 'turtle') return '';
  const cloth = 'M-22-44Q2-50 26-43Q32-14 24 6Q2 14-20 8Q-28-16-22-44Z';
  const on =
    shape(cloth, accent) +
    clipped(
      `<path d="${cloth}"/>`,
      light('M-26-46H-10Q-18-16-10 12H-30Z', 0.25, '#000') +
        line('M-24 3Q2 9 28 1', trim, 6) +
        disc(2, -16, 8, trim, 2.4) +
        disc(2, -16, 3.6, darker(accent, 0.2), 1.6),
    ) +
    shape(cloth, 'none');
  return kind === 'armour'
    ? on
    : on + shape('M-14-46Q-20-58-12-60Q2-50 14-60Q22-56 16-45Q0-40-14-46Z', '#7a4b30', 3.6) + line('M2 8V24', '#5a3622', 5);
}

/** Hangs 18 and 18 long, and grows out of the body without a line. */
export const leg = ({ species, fur, dark }: BeastLook) =>
  light('M-11-10Q0-18 11-10L9 34Q0 38-9 34Z', 1, species === 'panda' ? dark : fur) +
  light('M-11 6L-4 8L-3 35Q-8 36-9 34Z', 0.2, '#000') +
  line('M-11 4L-9 34Q0 38 9 34L11 4', C.ink, 4);

/** The ground is 7 below. */
export const paw = ({ species, fur, belly, dark }: BeastLook) =>
  hoofed.has(species)
    ? shape('M-10-10H10L12 6Q0 9-12 6Z', dark, 3.6) + light('M0-8H7L8 3H2Z', 0.25)
    : shape('M-12-6Q-10-14 2-13Q16-12 17 0Q17 7 10 7H-9Q-14 4-12-6Z', species === 'panda' ? dark : lighter(fur, 0.12), 3.6) +
      line('M5 1V6M11 0V6', darker(species === 'panda' ? belly : fur, 0.5), 2.2);

/**
 * Hangs down from 0 0. `length` is less than the drawing reaches, 62 against 70 for a fox, so it
 * is no measure of the space needed. It can be read without calling `draw`.
 */
export function tail({ species, fur, dark, belly }: BeastLook): { length: number; draw: () => string } {
  switch (species) {
    case 'wolf':
    case 'fox':
      return {
        length: 62,
        draw: () =>
          shape('M-6 0Q-20 22-14 44Q-8 62 2 70Q14 54 15 36Q14 16 6 0Z', fur) +
          light('M-11 48Q0 42 13 46Q8 62 2 68Q-8 60-11 48Z', 1, belly),
      };
    case 'horse':
    case 'qilin':
      return {
        length: 66,
        draw: () =>
          shape('M-5 0Q-18 26-14 52Q-10 68-2 76Q4 64 10 70Q16 44 12 22Q10 8 5 0Z', dark) +
          line('M-2 12Q-6 36-4 62M6 16Q8 38 6 56', lighter(dark, 0.25), 2.6),
      };
    case 'bear':
    case 'panda':
    case 'turtle':
    case 'deer':
      return { length: 16, draw: () => shape('M-8 0Q-13 12 0 19Q13 12 8 0Z', species === 'panda' ? dark : fur, 3.6) };
    default:
      return {
        length: 58,
        // Ink 15 wide under fur 8 wide leaves an edge of 3.5 on either side. The tuft comes last,
        // over the lower end of both.
        draw: () =>
          line('M0 0V50', C.ink, 15) +
          line('M0 0V50', fur, 8) +
          (species === 'tiger' ? line('M-3 16H3M-3 28H3M-3 40H3', dark, 5) : '') +
          shape('M0 44Q-13 52-9 64Q-4 74 0 78Q6 72 10 64Q13 52 0 44Z', dark, 3.6),
      };
  }
}

/** Around the neck, behind the head. */
export const mane = ({ species, dark, fur }: BeastLook) => {
  if (species === 'lion')
    return (
      shape(
        'M-8-62L6-56L22-60L30-46L46-40L42-24L52-10L40 2L42 18L26 20L18 34L4 26L-10 36L-18 24L-34 24L-34 8L-48 0L-38-14L-46-30L-32-36L-28-52L-14-50Z',
        dark,
      ) + light('M-36-16Q-30-40 0-46Q30-40 36-14Q30-30 0-34Q-26-30-36-16Z', 0.18)
    );
  if (species === 'horse' || species === 'qilin')
    return (
      shape('M8-58Q-26-62-38-36Q-54-18-46 8Q-54 22-42 36Q-34 22-22 20L-12-30Z', dark) +
      line('M-26-40Q-40-20-36 4M-14-44Q-28-24-26 6', lighter(dark, 0.25), 2.6)
    );
  return shape('M-16-28Q-40-10-40 22Q-20 38 4 26L12-10Z', fur);
};

/**
 * `head` paints the first string before the skull and the second after the muzzle, so the two must
 * not be swapped.
 */
function ears({ species, fur, belly, dark }: BeastLook): [back: string, front: string] {
  const ear = (x: number, y: number, turn: number, d: string, inner: string, fill = fur) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})">${shape(d, fill, 3.8)}${light(inner, 0.9, belly)}</g>`;
  const round = ['M-13 4Q-17-18 0-19Q17-18 13 4Z', 'M-6 2Q-8-10 0-11Q8-10 6 2Z'] as const;
  const point = ['M-11 4Q-10-22 3-32Q13-16 12 4Z', 'M-4 2Q-4-14 3-21Q8-10 6 2Z'] as const;
  const side = ['M2-8Q-20-24-36-14Q-32 4 0 8Z', 'M-4-4Q-18-14-28-10Q-24-1-4 3Z'] as const;
  // Both ears share their paths, and the turn changes its sign, so they lean apart. Without a
  // `fill`, undefined goes on to `ear`, whose default then puts in the fur.
  const pair = (form: readonly [string, string], fill?: string, turn = 14): [string, string] => [
    ear(22, -34, turn, ...form, fill),
    ear(-21, -33, -turn, ...form, fill),
  ];
  if (species === 'panda') return pair(round, dark);
  if (['tiger', 'bear', 'lion'].includes(species)) return pair(round);
  if (species === 'elephant')
    return [
      shape('M26-26Q56-40 58-10Q56 14 32 10Z', fur),
      shape('M-24-28Q-64-44-66-8Q-62 26-26 14Z', fur) + light('M-32-18Q-54-28-56-6Q-52 12-32 6Z', 0.8, belly),
    ];
  if (species === 'turtle') return ['', ''];
  // The far ear is the near form mirrored: x lands at 28 - x, so the tip at -36 comes to 64. It
  // has no inner patch.
  if (['ox', 'deer'].includes(species))
    return [`<g transform="scale(-1 1) translate(-28-24)">${shape(side[0], fur, 3.6)}</g>`, ear(-26, -24, 0, ...side)];
  return pair(point);
}

const horns = ({ species, trim }: BeastLook): string => {
  const bone = '#f0e4c8';
  if (species === 'ox')
    return shape('M-20-32Q-44-40-42-66Q-30-52-10-42Z', bone, 3.6) + shape('M16-36Q42-42 42-68Q28-54 8-44Z', bone, 3.6);
  const antler = 'M0 0Q-4-18-14-26L-30-28L-16-34L-22-52L-8-38Q-2-52 0-58Q6-44 2-34Q8-18 7-2Z';
  // One antler does for both sides. It is mirrored about its own root, which therefore stays at 18
  // -36.
  if (species === 'deer')
    return `<g transform="translate(-12-34)">${shape(antler, '#b98a5c', 3.4)}</g><g transform="translate(18-36) scale(-1 1)">${shape(antler, '#b98a5c', 3.4)}</g>`;
  if (species === 'qilin')
    return `<g transform="translate(-10-34) scale(.9)">${shape(antler, trim, 3.6)}</g><g transform="translate(18-36) scale(-.9 .9)">${shape(antler, trim, 3.6)}</g>`;
  return '';
};

/** Drawn at the neck's end. */
export function head(look: BeastLook): string {
  const { species, fur, belly, dark, accent, trim, gear: worn } = look;
  const [farEar, nearEar] = ears(look);
  const skull = 'M-35-6Q-38-41 2-43Q38-41 37-6Q36 23 4 25Q-33 23-35-6Z';
  const long = longFaced.has(species);
  // The patches lie behind what `eyes` puts at -4 and 22, so the two must be moved together.
  const patch =
    species === 'panda'
      ? `<ellipse cx="-4" cy="-8" rx="11" ry="12" fill="${dark}"/><ellipse cx="22" cy="-9" rx="9" ry="11" fill="${dark}"/>`
      : '';
  const stripes = species === 'tiger' ? line('M2-42V-30M-8-41L-6-32M12-41L10-32M-34-6H-25M-33 4L-25 2', dark, 5) : '';
  // A long face gets a big muzzle with nostrils. An elephant gets nothing here, because its trunk
  // is added further down. The rest have a low patch with a nose and mouth.
  const muzzle = long
    ? shape(
        'M-4 4Q0-10 22-10Q44-8 46 10Q46 30 22 31Q-4 30-4 4Z',
        species === 'ox' || species === 'boar' ? lighter(fur, 0.35) : belly,
        3.6,
      ) +
      [18, 33].map(x => `<ellipse cx="${x}" cy="11" rx="3.4" ry="4.4" fill="${C.ink}"/>`).join('') +
      line('M12 24Q24 29 36 22', C.ink, 2.8)
    : species === 'elephant'
      ? ''
      : `<path d="M-6 8Q0-4 16-4Q34-4 36 8Q34 23 15 23Q-4 22-6 8Z" fill="${belly}"/>` +
        shape('M8-2Q16-6 24-2Q24 6 16 8Q8 6 8-2Z', species === 'turtle' ? fur : C.ink, 2) +
        line('M16 8V13Q10 18 4 14M16 13Q22 18 28 14', C.ink, 2.8);
  // Far ear and horns go under the skull, which hides their roots; tusks and trunk go over the
  // muzzle. The clip holds just shading and stripes, as the other pieces stick out of the skull.
  return (
    farEar +
    horns(look) +
    shape(skull, fur) +
    clipped(
      `<path d="${skull}"/>`,
      light('M-40-40H-20Q-32-10-14 26H-40Z', 0.2, darker(fur, 0.6)) + light('M0-40Q28-40 32-16Q20-32-2-34Z', 0.3) + stripes,
    ) +
    patch +
    muzzle +
    nearEar +
    (species === 'boar'
      ? shape('M4 22Q-4 14 0 4Q8 12 12 20Z', '#fff8e8', 2.8) + shape('M38 22Q48 14 45 2Q36 10 32 20Z', '#fff8e8', 2.8)
      : '') +
    (species === 'elephant'
      ? shape('M6 2Q30-4 32 16Q32 40 50 40Q54 48 44 52Q18 52 14 24Q4 22 6 2Z', fur) +
        line('M20 12H30M21 22H31M26 34L34 28', darker(fur, 0.35), 2.6) +
        shape('M2 18Q0 38 18 42Q12 30 12 20Z', '#fff8e8', 3)
      : '') +
    (worn === 'armour' ? shape('M-20-38L2-50L26-38L14-28L3-20L-8-28Z', trim, 3.2) + disc(3, -35, 4.6, accent, 2.2) : '')
  );
}

/**
 * These names are also the type of `mood` in `eyes`. A new one needs an entry in the table there,
 * or the call on it fails.
 */
export const moods = ['calm', 'shut', 'fierce', 'hurt'] as const;

export function eyes({ species, dark }: BeastLook, mood: (typeof moods)[number]): string {
  // A long muzzle reaches up to -10, so the eyes make room and go to -16.
  const y = longFaced.has(species) ? -16 : -10;
  return [
    [-4, 1],
    [22, 0.88],
  ]
    .map(([x, wide], i) => {
      // `i` is 1 for the second eye, which gets the mirrored stroke: hurt eyes point at each
      // other, and fierce brows fall towards the middle. A panda's shut and hurt eyes are white,
      // as ink would be lost on its dark patches.
      const eye = {
        shut: () => line('M-7 0Q0 6 7 0', species === 'panda' ? '#fff' : C.ink, 3.4),
        hurt: () => line(i ? 'M6-6L-5 0L6 6' : 'M-6-6L5 0L-6 6', species === 'panda' ? '#fff' : C.ink, 3.6),
        calm: () => `<ellipse rx="5.6" ry="7" fill="${C.ink}"/><circle cx="2" cy="-2.6" r="2.3" fill="#fff"/>`,
        fierce: () =>
          `<ellipse rx="7" ry="5.6" fill="#ffe9a0" stroke="${C.ink}" stroke-width="2.6"/><ellipse cx="1.5" rx="2.6" ry="4.6" fill="${C.ink}"/>${line(i ? 'M-8-5L8-10' : 'M-8-10L8-5', dark, 5)}`,
      }[mood]();
      return `<g transform="translate(${x} ${y}) scale(${wide} 1)">${eye}</g>`;
    })
    .join('');
}

/** The open mouth, shown when it roars or bites. */
export const jaws = ({ species }: BeastLook) => {
  // Must sit on the muzzle from `head`, which is lower and further forward on a long face.
  const [x, y] = longFaced.has(species) ? [24, 25] : [16, 15];
  return `<g transform="translate(${x} ${y})">${shape('M-15-4Q0 3 15-4Q15 15 0 17Q-15 15-15-4Z', '#7a2018', 3.2)}<path d="M-11-2L-8 6L-4 0ZM4 0L8 6L11-2Z" fill="#fff"/><path d="M-7 12Q0 6 7 12Q4 15.4 0 15.4Q-4 15.4-7 12Z" fill="#e07a68"/></g>`;
};

/** Three claws through the air. */
export const claws = (colour: string) =>
  [-26, 0, 26]
    .map(
      x =>
        `<g transform="translate(${x} ${Math.abs(x) * 0.3})">${light('M-30-84Q26-30 8 72Q2-18-30-84Z', 0.95)}${light('M-36-90Q36-30 6 82Q6-18-36-90Z', 0.35, colour)}</g>`,
    )
    .join('');
