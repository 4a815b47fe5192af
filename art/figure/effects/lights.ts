/*
 * Builds SVG markup for the pieces that effects are put together from. Each exported maker takes
 * sizes, and colours for the solid things, and gives back a function without arguments that
 * returns the markup, so a picture can be handed on and drawn later. Coordinates count from (0, 0)
 * with negative y as up: bolt, flame, shard and pillar have their foot there, the round forms
 * their middle. Gradients travel in the same string as the shapes that use them, so an id has to
 * mean the same definition wherever it turns up.
 */
import { C, darker, light, lighter, line, shape } from '../../kit';

// Forms of light are white: each sprite has its tint.

const soft = (id: string, stops: [at: number, opacity: number][]) =>
  `<defs><radialGradient id="${id}">${stops.map(([at, opacity]) => `<stop offset="${at}" stop-color="#fff" stop-opacity="${opacity}"/>`).join('')}</radialGradient></defs>`;

/**
 * The gradient is measured against the circle's own box, so the one id `spot` suits every radius.
 */
export const spot = (radius: number) => () =>
  `${soft('spot', [
    [0, 0.95],
    [0.25, 0.6],
    [0.6, 0.16],
    [1, 0],
  ])}<circle r="${radius}" fill="url(#spot)"/>`;

/**
 * Nothing shows up to 0.55 of the radius and the light peaks at 0.78, so `halo(100)` is brightest
 * 78 from the middle, not at its edge.
 */
export const halo = (radius: number) => () =>
  `${soft('halo', [
    [0, 0],
    [0.55, 0],
    [0.78, 0.75],
    [0.86, 0.4],
    [1, 0],
  ])}<circle r="${radius}" fill="url(#halo)"/>`;

/**
 * The control points lie at `width` to either side, but a quadratic curve gets only halfway to
 * them. With length 100 and width 12 the form is 12 wide in all, 40 above its foot.
 */
const spindle = (length: number, width: number, opacity: number) =>
  light(`M0 0Q${width} ${-length * 0.3} 0 ${-length}Q${-width} ${-length * 0.3} 0 0Z`, opacity, '#fff');

/** A ray from (0, 0) upwards. */
export const ray =
  (length: number, width = length * 0.12) =>
  () =>
    spindle(length, width * 1.8, 0.35) + spindle(length * 0.9, width, 0.6);

/** Rays all round, fading outwards. */
export const rays = (radius: number, count: number) => () => {
  const wedge = (i: number) => {
    // Wide and narrow rays take turns by index. An even `count` keeps that up all round; an odd
    // one would put two wide rays side by side where the circle closes.
    const wide = i % 2 ? 0.08 : 0.17;
    return `<path transform="rotate(${(i * 360) / count})" d="M${-radius * 0.015} 0L${-radius * wide} ${-radius}H${radius * wide}L${radius * 0.015} 0Z" fill="url(#rays${radius})"/>`;
  };
  // The fade is measured in user space from the common centre, so all wedges die out at the same
  // distance. That ties the definition to the radius, hence the radius in the id: two sizes on one
  // page must not share it.
  return (
    `<defs><radialGradient id="rays${radius}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${radius}"><stop offset="0" stop-color="#fff" stop-opacity=".6"/><stop offset=".5" stop-color="#fff" stop-opacity=".36"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>` +
    Array.from({ length: count }, (_, i) => wedge(i)).join('')
  );
};

export const sparkle = (radius: number) => () => {
  const inner = radius * 0.13;
  // Control points close to the middle pull the sides inwards, which leaves four thin arms. The
  // level ones reach only 0.72 of the radius.
  const arm = `M0 ${-radius}Q${inner * 0.6} ${-inner} ${radius * 0.72} 0Q${inner * 0.6} ${inner} 0 ${radius}Q${-inner * 0.6} ${inner} ${-radius * 0.72} 0Q${-inner * 0.6} ${-inner} 0 ${-radius}Z`;
  return spot(radius * 0.7)() + light(arm, 1);
};

/** A crescent that opens to the left. */
export const crescent = (radius: number) => () => {
  const r = radius;
  // Both edges run between the same two ends. The way back has the larger radius `r * depth` and
  // so bulges less, and the gap between them is the crescent. At a depth of 1 the edges would meet
  // and nothing would be left; 1.15 gives about 0.13 of the radius in the middle, 1.55 about 0.28.
  const arc = (from: number, depth: number, opacity: number) =>
    light(
      `M${-r * from} ${-r * 0.9}A${r} ${r} 0 0 1 ${-r * from} ${r * 0.9}A${r * depth} ${r * depth} 0 0 0 ${-r * from} ${-r * 0.9}Z`,
      opacity,
    );
  return arc(0.3, 1.15, 0.3) + arc(0.22, 1.3, 0.5) + arc(0.14, 1.55, 0.95);
};

/** The outline of a rectangle in light. */
export const frame = (width: number, height: number, round: number) => () =>
  [
    [14, 0.1],
    [9, 0.22],
    [5, 0.45],
    [2, 1],
  ]
    .map(
      ([thick, opacity]) =>
        `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${round}" fill="none" stroke="#fff" stroke-opacity="${opacity}" stroke-width="${thick}"/>`,
    )
    .join('');

/** A slanting band of light, as it runs over metal. */
export const band = (width: number, height: number) => () =>
  light(`M${-width * 0.5} ${height / 2}L${width * 0.1} ${-height / 2}H${width * 0.5}L${-width * 0.1} ${height / 2}Z`, 0.4) +
  light(`M${-width * 0.2} ${height / 2}L${width * 0.4} ${-height / 2}H${width * 0.5}L${-width * 0.1} ${height / 2}Z`, 0.5);

/**
 * Three columns share one middle line, each at half strength, so the light adds up inwards. At the
 * foot one column gives 0.9 * 0.5 = 0.45, and all three together about 0.83.
 */
export const pillar = (width: number, height: number) => () =>
  '<defs><linearGradient id="rise" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#fff" stop-opacity=".9"/></linearGradient></defs>' +
  [1, 0.62, 0.3]
    .map(
      part =>
        `<rect x="${(-width * part) / 2}" y="${-height}" width="${width * part}" height="${height}" rx="${width * part * 0.3}" fill="url(#rise)" fill-opacity=".5"/>`,
    )
    .join('');

/** A magic circle seen from above, to be laid flat. */
export const sigil = (radius: number) => () => {
  const r = radius;
  const ring = (size: number, width: number) => `<circle r="${r * size}" fill="none" stroke="#fff" stroke-width="${width}"/>`;
  const marks = Array.from({ length: 8 }, (_, i) => {
    // Odd marks have three bars, even ones leave out the middle bar. The bars lie within 0.06 of
    // the radius around 0.82, clear of the rings at 0.7 and 0.96.
    const solid = i % 2 ? [0, 1, 2] : [0, 2];
    return `<g transform="rotate(${i * 45}) translate(0 ${-r * 0.82})">${solid.map(row => light(`M${-r * 0.07} ${row * r * 0.045 - r * 0.06}h${r * 0.14}v${r * 0.025}h${-r * 0.14}z`, 1)).join('')}</g>`;
  });
  return (
    halo(r * 1.16)() +
    ring(0.96, 3) +
    ring(0.7, 2) +
    ring(0.34, 2.5) +
    light(
      `M0 ${-r * 0.34}A${r * 0.34} ${r * 0.34} 0 0 1 0 ${r * 0.34}A${r * 0.17} ${r * 0.17} 0 0 1 0 0A${r * 0.17} ${r * 0.17} 0 0 0 0 ${-r * 0.34}Z`,
      0.8,
    ) +
    marks.join('')
  );
};

export const bolt = (height: number) => () => {
  const h = height;
  // The zigzag ends at (0, 0), so the point that is struck stays put when the bolt is scaled or
  // turned.
  const way = `M${h * 0.05} ${-h}L${-h * 0.09} ${-h * 0.62}L${h * 0.03} ${-h * 0.58}L${-h * 0.07} ${-h * 0.27}L${h * 0.03} ${-h * 0.25}L0 0`;
  return line(way, '#fff', h * 0.09, 0.18) + line(way, '#fff', h * 0.05, 0.4) + line(way, '#fff', h * 0.02);
};

// Solid things.

export const puff = (radius: number, colour: string) => () => {
  const r = radius;
  // The order counts: the last two lumps are the upper ones, and `slice(3)` below picks them for
  // the highlights.
  const lump = [
    [0, 0.1, 0.72],
    [-0.52, 0.22, 0.5],
    [0.54, 0.2, 0.48],
    [-0.2, -0.3, 0.48],
    [0.28, -0.24, 0.44],
  ];
  const all = (grow: number, fill: string) =>
    lump.map(([x, y, size]) => `<circle cx="${x * r}" cy="${y * r}" r="${size * r + grow}" fill="${fill}"/>`).join('');
  // All lumps are first drawn 2.4 larger in a darker tone, then again in the plain colour. The
  // second pass covers the dark edges inside, so only the outline of the whole cloud remains.
  return (
    all(2.4, darker(colour, 0.28)) +
    all(0, colour) +
    lump
      .slice(3)
      .map(
        ([x, y, size]) => `<circle cx="${x * r}" cy="${(y - 0.06) * r}" r="${size * r * 0.7}" fill="${lighter(colour, 0.4)}"/>`,
      )
      .join('')
  );
};

export const flame = (height: number, outer: string, inner: string) => () => {
  const h = height;
  // `k` shrinks the form towards its foot at (0, 0), so the three tongues stand on the same spot.
  // They have to be drawn from large to small, or the outer one would hide the rest.
  const tongue = (k: number, fill: string) =>
    `<path d="M0 ${-h * k}Q${h * 0.34 * k} ${-h * 0.56 * k} ${h * 0.26 * k} ${-h * 0.2 * k}Q${h * 0.2 * k} 0 0 0Q${-h * 0.22 * k} 0 ${-h * 0.27 * k} ${-h * 0.24 * k}Q${-h * 0.28 * k} ${-h * 0.44 * k} ${-h * 0.12 * k} ${-h * 0.6 * k}Q${-h * 0.06 * k} ${-h * 0.5 * k} 0 ${-h * k}Z" fill="${fill}"/>`;
  return tongue(1, outer) + tongue(0.7, inner) + tongue(0.38, '#fff8d8');
};

export const shard = (height: number, colour: string) => () =>
  shape(
    `M0 ${-height}L${height * 0.17} ${-height * 0.62}L${height * 0.12} 0H${-height * 0.12}L${-height * 0.17} ${-height * 0.56}Z`,
    lighter(colour, 0.45),
    3,
  ) + light(`M0 ${-height}L${height * 0.02} 0H${-height * 0.12}L${-height * 0.17} ${-height * 0.56}Z`, 0.45, colour);

export const petal = (size: number, colour: string) => () =>
  `<path d="M0 ${-size}Q${size * 0.8} ${-size * 0.3} 0 ${size}Q${-size * 0.8} ${-size * 0.3} 0 ${-size}Z" fill="${colour}"/><path d="M0 ${-size * 0.7}V${size * 0.7}" stroke="${lighter(colour, 0.5)}" stroke-width="${size * 0.12}"/>`;

export const star = (radius: number, colour: string) => () => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const r = i % 2 ? radius * 0.48 : radius;
    // A quarter turn back puts the first point at the top: with radius 10 it is "0.0 -10.0". The
    // brighter facet below relies on this, as it joins points 0, 1 and 9 to the centre.
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    return `${(Math.cos(angle) * r).toFixed(1)} ${(Math.sin(angle) * r).toFixed(1)}`;
  });
  return shape(`M${points.join('L')}Z`, colour, radius * 0.16) + light(`M${points[0]}L${points[1]}L0 0L${points[9]}Z`, 0.45);
};

export const coin = (radius: number) => () =>
  `<circle r="${radius}" fill="${C.gold}" stroke="${C.ink}" stroke-width="${radius * 0.2}"/><circle r="${radius * 0.68}" fill="none" stroke="${C.gold2}" stroke-width="${radius * 0.14}"/><rect x="${-radius * 0.26}" y="${-radius * 0.26}" width="${radius * 0.52}" height="${radius * 0.52}" fill="${C.gold3}"/>`;
