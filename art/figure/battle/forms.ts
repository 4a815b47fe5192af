/*
 * Draws the solid things of a fight as strings of SVG. A maker takes size and colour and returns a
 * function without arguments, the form in which a show wants its `draw`; the markup is made when
 * that is called. Measures are shares of the one size given, outlines included, so a form keeps
 * its proportions at any size. As in SVG, y grows downwards and later pieces cover earlier ones,
 * so the order in which strings are joined is the order of layers.
 */
import { C, darker, disc, light, lighter, line, mix, random, rod, shape } from '../../kit';

// Solid things that a fight throws about. What has a direction looks to the right.

const star = (radius: number, points: number, seed: string) => {
  const next = random(seed);
  // Corners alternate between outer ones, at 0.78 to 1.12 of the radius, and inner ones at half of
  // it.
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const r = radius * (i % 2 ? 0.5 : 0.78 + next() * 0.34);
    // Chance moves a corner by at most 0.2 of a step, so neighbours can't change places and the
    // outline doesn't cross itself. With 10 points a step is 18 degrees and the shift at most 3.6.
    const angle = ((i + (next() - 0.5) * 0.4) / points) * Math.PI;
    return `${(Math.cos(angle) * r).toFixed(1)} ${(Math.sin(angle) * r).toFixed(1)}`;
  });
  return `M${corners.join('L')}Z`;
};

/** A burst with uneven points, as comics draw a blow. */
export const bang =
  (radius: number, colour: string, points = 10) =>
  () => {
    // The seed depends on the number of points alone, so bangs with equal points share an outline,
    // whatever their radius and colour. The outline is built once and used for all three layers,
    // which therefore fit into each other.
    const form = star(radius, points, `bang ${points}`);
    const inner = (size: number, fill: string) => `<path transform="scale(${size})" d="${form}" fill="${fill}"/>`;
    return shape(form, colour, radius * 0.06) + inner(0.7, lighter(colour, 0.55)) + inner(0.42, '#fffdf2');
  };

/** What a blade leaves in the air: thin at both ends. */
export const gash =
  (radius: number, colour: string, depth = 1.7) =>
  () => {
    const r = radius;
    // Two arcs between the same ends: out along radius r, back along the flatter r * thick. The
    // gap between them is the crescent, and at `thick` = 1 it would vanish. With depth 1.7 the
    // three layers are about 0.34, 0.25 and 0.14 r wide in the middle, and each sits further
    // right, so the white lies along the bulging edge.
    const arc = (from: number, thick: number) =>
      `M${-r * from} ${-r * 0.92}A${r} ${r} 0 0 1 ${-r * from} ${r * 0.92}A${r * thick} ${r * thick} 0 0 0 ${-r * from} ${-r * 0.92}Z`;
    return (
      shape(arc(0.3, depth), colour, r * 0.035) +
      `<path d="${arc(0.24, depth * 0.8)}" fill="${lighter(colour, 0.6)}"/><path d="${arc(0.18, depth * 0.67)}" fill="#fff"/>`
    );
  };

export const arrow = (length: number, glow?: string) => () => {
  const l = length;
  // `side` is 1 or -1 and mirrors the feather across the shaft.
  const feather = (side: number) => `M${-l * 0.5} 0L${-l * 0.6} ${side * l * 0.09}H${-l * 0.38}L${-l * 0.3} 0Z`;
  // Without a glow an empty string is joined instead, so that no "undefined" gets into the markup.
  return (
    (glow ? line(`M${-l * 0.5} 0H${l * 0.5}`, glow, l * 0.16, 0.4) : '') +
    rod(`M${-l * 0.48} 0H${l * 0.4}`, '#8a5a34', l * 0.03, l * 0.045) +
    shape(feather(1) + feather(-1), '#e8574a', l * 0.022) +
    shape(`M${l * 0.56} 0L${l * 0.34} ${-l * 0.075}L${l * 0.39} 0L${l * 0.34} ${l * 0.075}Z`, '#e6edf4', l * 0.025)
  );
};

export const stone =
  (size: number, colour: string, seed = 'stone') =>
  () => {
    const next = random(seed);
    // Seven corners at even angles, 0.8 to 1.15 of the size from the middle, pressed to 0.85 in
    // height so that the stone looks heavy.
    const corners = Array.from({ length: 7 }, (_, i) => {
      const r = size * (0.8 + next() * 0.35);
      const angle = (i / 7) * Math.PI * 2;
      return [Math.cos(angle) * r, Math.sin(angle) * r * 0.85].map(value => value.toFixed(1)).join(' ');
    });
    // Corners 3 to 5 lie at about 154, 206 and 257 degrees. As y points down, that is the left and
    // upper side, where the light falls.
    return shape(`M${corners.join('L')}Z`, colour, size * 0.13) + light(`M${corners[3]}L${corners[4]}L${corners[5]}L0 0Z`, 0.35);
  };

/** A pillar of rock that breaks out of the ground. */
export const spike = (height: number, colour: string) => () => {
  // The foot is at y = 0 and the tip at -h, so stretching scaleY from 0 makes it grow out of the
  // ground. The light reuses the points of the left edge; change both together.
  const h = height;
  return (
    shape(
      `M${-h * 0.2} 0L${-h * 0.12} ${-h * 0.62}L${h * 0.02} ${-h}L${h * 0.13} ${-h * 0.58}L${h * 0.22} 0Z`,
      colour,
      h * 0.03,
    ) +
    light(`M${-h * 0.2} 0L${-h * 0.12} ${-h * 0.62}L${h * 0.02} ${-h}L${-h * 0.02} 0Z`, 0.3) +
    line(`M${h * 0.06} ${-h * 0.5}L${h * 0.1} ${-h * 0.3}`, darker(colour, 0.4), h * 0.02)
  );
};

/** Cracks in the ground, seen from the side. */
export const cracks = (width: number, colour: string) => () => {
  const w = width / 2;
  const ways = [
    `M0 0L${w * 0.3} ${w * 0.08}L${w * 0.55} ${-w * 0.02}L${w} ${w * 0.1}`,
    `M0 0L${-w * 0.28} ${-w * 0.07}L${-w * 0.6} ${w * 0.05}L${-w} ${-w * 0.06}`,
    `M0 0L${w * 0.16} ${-w * 0.12}L${w * 0.5} ${-w * 0.2}L${w * 0.7} ${-w * 0.3}`,
    `M0 0L${-w * 0.2} ${w * 0.14}L${-w * 0.42} ${w * 0.18}L${-w * 0.66} ${w * 0.3}`,
    `M0 0L${w * 0.1} ${w * 0.16}L${w * 0.36} ${w * 0.3}`,
  ];
  // All dark lines come first and then all coloured ones. Drawn crack by crack, the dark edge of
  // one would cover the colour of another where they meet in the middle.
  return ways.map(way => line(way, C.ink, w * 0.07)).join('') + ways.map(way => line(way, colour, w * 0.03)).join('');
};

export const lightning = (height: number, colour: string) => () => {
  const h = height;
  // The bolt ends at (0, 0), so the place of a show is the place it strikes, and the height only
  // decides how far up it starts.
  const way = `M${h * 0.06} ${-h}L${-h * 0.07} ${-h * 0.66}L${h * 0.04} ${-h * 0.62}L${-h * 0.06} ${-h * 0.3}L${h * 0.04} ${-h * 0.27}L0 0`;
  return line(way, colour, h * 0.045, 0.5) + line(way, lighter(colour, 0.5), h * 0.026) + line(way, '#fffef0', h * 0.012);
};

/**
 * A quadratic curve reaches half way to its control point, so the 0.8 gives a drop 0.4 of the size
 * wide to each side.
 */
export const drop = (size: number, colour: string) => () =>
  shape(`M0 ${-size}Q${size * 0.8} ${size * 0.2} 0 ${size * 0.7}Q${-size * 0.8} ${size * 0.2} 0 ${-size}Z`, colour, size * 0.16) +
  light(`M${-size * 0.1} ${-size * 0.3}Q${-size * 0.36} ${size * 0.1} ${-size * 0.12} ${size * 0.3}Z`, 0.6);

export const bubble = (size: number, colour: string) => () =>
  disc(0, 0, size, colour, size * 0.18) +
  light(`M${-size * 0.5} ${-size * 0.1}A${size * 0.5} ${size * 0.5} 0 0 1 0 ${-size * 0.55}Z`, 0.7);

export const leaf = (size: number, colour: string) => () =>
  shape(`M0 ${-size}Q${size * 0.7} ${-size * 0.2} 0 ${size}Q${-size * 0.7} ${-size * 0.2} 0 ${-size}Z`, colour, size * 0.14) +
  line(`M0 ${-size * 0.6}V${size * 0.7}`, lighter(colour, 0.5), size * 0.1);

/** The flower of a plum tree. */
export const blossom = (size: number, colour: string) => () =>
  Array.from({ length: 5 }, (_, i) => {
    const angle = (i / 5) * Math.PI * 2 - Math.PI / 2;
    // The petals' middles are at 0.55 and their radius is 0.45, so the flower reaches exactly
    // `size`. The plain circle added afterwards hides the outlines where petals overlap.
    return disc(Math.cos(angle) * size * 0.55, Math.sin(angle) * size * 0.55, size * 0.45, colour, size * 0.1);
  }).join('') +
  `<circle r="${size * 0.5}" fill="${colour}"/>` +
  `<circle r="${size * 0.2}" fill="#ffe27a"/>`;

/** A giant's sabre, its edge down. */
export const cleaver = (length: number) => () => {
  // The grip lies left of x = 0 and the blade right of it, so a turn swings the blade around the
  // guard.
  const l = length;
  const blade = `M0 ${-l * 0.16}H${l * 0.74}Q${l * 0.98} ${-l * 0.14} ${l} ${-l * 0.02}Q${l * 0.7} ${l * 0.14} ${l * 0.1} ${l * 0.1}L0 ${l * 0.02}Z`;
  return (
    rod(`M${-l * 0.3} ${-l * 0.06}H0`, '#84201a', l * 0.06, l * 0.03) +
    shape(blade, fadeOf('#fdfefe', '#9fb4c8'), l * 0.018) +
    light(`M${l * 0.04} ${-l * 0.13}H${l * 0.72}L${l * 0.7} ${-l * 0.07}H${l * 0.04}Z`, 0.7) +
    disc(0, -l * 0.06, l * 0.075, C.gold, l * 0.018)
  );
};

/**
 * One flat colour between the two, not a gradient. This constant stands below `cleaver`, which
 * works because the drawing function reads it only when it is called.
 */
const fadeOf = (from: string, to: string) => mix(from, to, 0.35);

/** The eight signs of change around their middle; to be laid flat. */
export const trigrams = (radius: number, colour: string) => () => {
  const r = radius;
  // Each of the eight numbers from 0 to 7 appears once, its three bits being the rows of a sign.
  // Signs opposite each other are complements, such as 0b111 and 0b000, so the order matters.
  const signs = [0b111, 0b011, 0b101, 0b001, 0b000, 0b100, 0b010, 0b110].map((sign, i) => {
    const rows = [0, 1, 2].map(row => {
      const y = -r * (0.9 - row * 0.085);
      // A set bit gives one whole bar, a clear one two short bars with a gap of 0.06 r. 0b011 has
      // whole bars in rows 0 and 1, the outer ones, and a broken bar in row 2.
      const parts =
        sign & (1 << row)
          ? [[-0.16, 0.32]]
          : [
              [-0.16, 0.13],
              [0.03, 0.13],
            ];
      return parts.map(([x, w]) => `<rect x="${x * r}" y="${y}" width="${w * r}" height="${r * 0.05}" fill="#fff8dc"/>`).join('');
    });
    return `<g transform="rotate(${i * 45})">${rows.join('')}</g>`;
  });
  // The right half of the disc, with a half circle added at the bottom and one taken away at the
  // top. That is why the dark dot goes up and the light one down.
  const half = `M0 ${-r * 0.5}A${r * 0.5} ${r * 0.5} 0 0 1 0 ${r * 0.5}A${r * 0.25} ${r * 0.25} 0 0 1 0 0A${r * 0.25} ${r * 0.25} 0 0 0 0 ${-r * 0.5}Z`;
  return (
    disc(0, 0, r, colour, r * 0.03) +
    `<circle r="${r * 0.96}" fill="none" stroke="#fff8dc" stroke-width="${r * 0.02}"/>` +
    signs.join('') +
    disc(0, 0, r * 0.5, '#fff8dc', r * 0.02) +
    `<path d="${half}" fill="${C.ink}"/><circle cy="${-r * 0.25}" r="${r * 0.07}" fill="${C.ink}"/><circle cy="${r * 0.25}" r="${r * 0.07}" fill="#fff8dc"/>`
  );
};

// A dragon, made of links that follow one another.

export const dragonHead = (size: number, colour: string, belly: string) => () => {
  // Looks right, its muzzle at 1.25 s and its mane back to -1.4 s. Mane and horn come before the
  // skull so that it covers their roots; the whisker comes last and hangs over the jaw.
  const s = size;
  return (
    // Mane, horns and whiskers stream back.
    shape(
      `M${-s * 0.2} ${-s * 0.5}L${-s * 1.3} ${-s * 0.62}L${-s * 0.7} ${-s * 0.2}L${-s * 1.4} ${s * 0.05}L${-s * 0.6} ${s * 0.2}L${-s * 1.1} ${s * 0.56}L${-s * 0.1} ${s * 0.5}Z`,
      '#e8574a',
      s * 0.07,
    ) +
    rod(`M${-s * 0.05} ${-s * 0.45}Q${-s * 0.5} ${-s * 0.9} ${-s * 1.05} ${-s * 0.95}`, '#f0dfb8', s * 0.1, s * 0.11) +
    shape(
      `M${-s * 0.5} ${-s * 0.3}Q${-s * 0.3} ${-s * 0.62} ${s * 0.2} ${-s * 0.5}Q${s * 0.5} ${-s * 0.34} ${s * 1.05} ${-s * 0.36}Q${s * 1.25} ${-s * 0.2} ${s * 1.1} ${-s * 0.02}L${s * 0.3} ${s * 0.04}L${s * 0.9} ${s * 0.24}Q${s * 0.6} ${s * 0.5} ${-s * 0.05} ${s * 0.42}Q${-s * 0.5} ${s * 0.36} ${-s * 0.5} ${-s * 0.3}Z`,
      colour,
      s * 0.08,
    ) +
    light(`M${s * 0.3} ${s * 0.04}L${s * 0.9} ${s * 0.24}Q${s * 0.6} ${s * 0.5} ${-s * 0.05} ${s * 0.42}Z`, 0.9, belly) +
    shape(
      `M${s * 0.94} ${-s * 0.02}l${s * 0.03} ${s * 0.16}l${-s * 0.13} ${-s * 0.14}M${s * 0.66} 0l${s * 0.02} ${s * 0.12}l${-s * 0.11} ${-s * 0.1}`,
      '#fff',
      s * 0.03,
    ) +
    disc(s * 0.16, -s * 0.26, s * 0.13, '#fff6c8', s * 0.05) +
    disc(s * 0.2, -s * 0.25, s * 0.05, C.ink, 0) +
    disc(s * 1.02, -s * 0.24, s * 0.05, C.ink, 0) +
    rod(`M${s * 0.95} ${-s * 0.1}Q${s * 0.8} ${s * 0.5} ${-s * 0.2} ${s * 0.86}`, '#ffe27a', s * 0.04, s * 0.05)
  );
};

/**
 * Reaches from -s to s, so a link is twice its size long; whoever strings them together must space
 * them by that.
 */
export const dragonLink = (size: number, colour: string, belly: string) => () => {
  const s = size;
  return (
    shape(`M${-s * 0.7} ${-s * 0.5}L${-s * 0.5} ${-s * 1.06}L${s * 0.1} ${-s * 0.6}Z`, '#e8574a', s * 0.07) +
    shape(`M${-s} ${-s * 0.5}Q0 ${-s * 0.86} ${s} ${-s * 0.5}V${s * 0.5}Q0 ${s * 0.86} ${-s} ${s * 0.5}Z`, colour, s * 0.09) +
    light(
      `M${-s * 0.96} ${s * 0.16}Q0 ${s * 0.5} ${s * 0.96} ${s * 0.16}V${s * 0.47}Q0 ${s * 0.82} ${-s * 0.96} ${s * 0.47}Z`,
      0.95,
      belly,
    ) +
    [-0.5, 0.1]
      .map(x => line(`M${s * x} ${-s * 0.4}q${s * 0.26} ${s * 0.2} 0 ${s * 0.42}`, darker(colour, 0.3), s * 0.08))
      .join('')
  );
};

/**
 * The wide end is on the right, at x = s, to meet the last link; the fin streams back to -2 s.
 */
export const dragonTail = (size: number, colour: string) => () => {
  const s = size;
  return (
    shape(`M${s} ${-s * 0.4}Q0 ${-s * 0.5} ${-s * 1.2} 0Q0 ${s * 0.5} ${s} ${s * 0.4}Z`, colour, s * 0.09) +
    shape(`M${-s * 0.8} 0L${-s * 2} ${-s * 0.7}L${-s * 1.5} 0L${-s * 2} ${s * 0.7}Z`, '#e8574a', s * 0.08)
  );
};
