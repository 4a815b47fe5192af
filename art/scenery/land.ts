/*
 * Draws plants, stones and wide strips of landscape as SVG strings. Single things take a colour
 * and derive their light and dark sides from it, so blossom and maple are just the tree in another
 * colour. The strips take a seed and draw their numbers from one generator in a fixed order, so
 * one more draw in a loop changes all the shapes after it. Hills and mountains walk x across the
 * width and need a height above zero, or x would never advance.
 */
import { bands, C, darker, fade, lighter, line, mix, random, shadow, shape } from '../kit';

// Trees stand on (0, 0); mountains, clouds and water fill a width.

export function tree(colour = '#4f8a4c'): string {
  return (
    shadow(0, 2, 26, 6, 0.28) +
    shape('M-5 0L-3 -28H4L6 0Z', '#6b4128', 3) +
    shape(
      'M-26 -28Q-36 -54 -10 -58Q-6 -84 16 -74Q38 -72 30 -46Q38 -24 8 -25Q-14 -17 -26 -28Z',
      fade(lighter(colour, 0.22), colour, darker(colour, 0.25)),
      3.5,
    ) +
    line('M-15 -45Q-9 -56 3 -52M8 -66Q17 -68 22 -61', '#fff', 3.5, 0.32)
  );
}

export function pine(colour = '#3f7258'): string {
  const layer = (x: number, y: number, w: number) =>
    shape(
      `M${x - w} ${y}Q${x - w * 0.9} ${y - 15} ${x - w * 0.4} ${y - 14}Q${x - w * 0.1} ${y - 26} ${x + w * 0.35} ${y - 15}Q${x + w} ${y - 16} ${x + w} ${y}Q${x} ${y + 6} ${x - w} ${y}Z`,
      fade(lighter(colour, 0.2), darker(colour, 0.15)),
      3,
    );
  // The same trunk line is drawn twice, and the wider ink one leaves a rim of 2.75 on both sides.
  // The layers go from low to high, each overlapping the one below.
  return (
    shadow(0, 2, 30, 6, 0.28) +
    line('M0 0Q-9 -34 5 -62Q10 -80 2 -104', C.ink, 12) +
    line('M0 0Q-9 -34 5 -62Q10 -80 2 -104', '#7a4c30', 6.5) +
    layer(-17, -42, 30) +
    layer(21, -60, 28) +
    layer(-10, -80, 26) +
    layer(4, -102, 22)
  );
}

export function bamboo(colour = '#6aa35a'): string {
  const cane = (x: number, h: number, lean: number) => {
    const d = `M${x} 0Q${x + lean * 0.3} ${-h / 2} ${x + lean} ${-h}`;
    const leaves = [0.5, 0.72, 0.96]
      .map(t => {
        // Leaves sit on the straight line from foot to tip, not on the curve. The control point at
        // half the height makes y agree exactly, and x is off by at most a tenth of the lean, 1
        // unit for the middle cane.
        const at = `M${x + lean * t} ${-h * t}`;
        return `${at}q14 -18 34 -12q-13 17 -34 12Z${at}q-16 -14 -33 -4q14 14 33 4Z`;
      })
      .join('');
    return (
      line(d, C.ink, 10) +
      line(d, colour, 6) +
      `<path d="${leaves}" fill="${lighter(colour, 0.2)}" stroke="${darker(colour, 0.55)}" stroke-width="2.6" stroke-linejoin="round"/>`
    );
  };
  return shadow(0, 2, 26, 5, 0.25) + cane(-12, 92, -8) + cane(8, 110, 10) + cane(20, 72, 14);
}

export const blossom = () => tree('#f0a0b8');
export const maple = () => tree('#e07a3a');

export function stone(colour = '#a39a8a'): string {
  return (
    shadow(0, 2, 24, 5, 0.25) +
    shape('M-22 0L-18 -14L-4 -22L14 -16L22 0Z', fade(lighter(colour, 0.25), darker(colour, 0.2)), 3) +
    line('M-10 -14L-3 -17', '#fff', 2.5, 0.6)
  );
}

export const grass = (x: number, y: number, colour: string) =>
  line(
    `M${x - 7} ${y - 8}Q${x - 5} ${y - 2} ${x} ${y}Q${x + 1} ${y - 6} ${x} ${y - 13}M${x} ${y}Q${x + 5} ${y - 3} ${x + 8} ${y - 9}`,
    colour,
    2.6,
    0.65,
  );

/** Soft light and shade, so that wide grass does not look empty. */
export function meadow(width: number, top: number, bottom: number, seed: string, light: string, dark: string): string {
  const next = random(seed);
  const patches = Array.from({ length: Math.round(width / 60) }, () => {
    const x = next() * width;
    const y = top + next() * (bottom - top);
    // Patches reach up to 260 sideways and 93 up or down from their centre, so they spill over top
    // and bottom.
    const r = 90 + next() * 170;
    return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="${r.toFixed(0)}" ry="${(r * 0.36).toFixed(0)}" fill="${next() < 0.55 ? light : dark}" fill-opacity=".3"/>`;
  }).join('');
  // The 20 keeps the tips, 13 above their roots, below the top line.
  const blades = Array.from({ length: Math.round(width / 7) }, () =>
    grass(next() * width, top + 20 + next() * (bottom - top), dark),
  ).join('');
  return patches + blades;
}

/** The cloud of old embroideries. */
export const cloud = (x: number, y: number, k: number, colour: string, opacity = 1) =>
  `<path transform="translate(${x} ${y}) scale(${k})" d="M-70 0Q-92 -2 -88 -18Q-82 -32 -64 -26Q-60 -50 -34 -46Q-14 -66 8 -48Q34 -56 42 -32Q64 -36 70 -18Q92 -18 88 -4Q84 2 70 0Z" fill="${colour}" fill-opacity="${opacity}"/>`;

/** A row of steep hills with a lit and a dark side, sinking into the haze. */
export function mountains(width: number, base: number, height: number, colour: string, haze: string, seed: string): string {
  const next = random(seed);
  const peaks: string[] = [];
  let lit = '';
  const step = height * 0.62;
  // Leaves no gap in the row: peaks are at most 1.4 steps apart, while two neighbouring half
  // widths add up to at least 1.5. Starting up to a step before 0 and running up to a step past
  // the width covers both edges as well.
  for (let x = -step * next(); x < width + step; x += step * (0.7 + next() * 0.7)) {
    const h = height * (0.45 + next() * 0.55);
    const w = step * (0.75 + next() * 0.5);
    const bend = (next() - 0.5) * w * 0.3;
    peaks.push(
      `M${(x - w).toFixed(0)} ${base}Q${(x - w * 0.42).toFixed(0)} ${(base - h * 0.42).toFixed(0)} ${(x - w * 0.13 + bend).toFixed(0)} ${(base - h * 0.94).toFixed(0)}Q${(x + bend).toFixed(0)} ${(base - h * 1.04).toFixed(0)} ${(x + w * 0.13 + bend).toFixed(0)} ${(base - h * 0.9).toFixed(0)}Q${(x + w * 0.5).toFixed(0)} ${(base - h * 0.4).toFixed(0)} ${(x + w).toFixed(0)} ${base}Z`,
    );
    // All lit sides go into one path, so where they overlap the white is laid on once, not twice.
    lit += `M${(x + bend).toFixed(0)} ${(base - h).toFixed(0)}Q${(x + w * 0.1 + bend).toFixed(0)} ${(base - h * 0.6).toFixed(0)} ${(x - w * 0.08).toFixed(0)} ${(base - h * 0.42).toFixed(0)}Q${(x - w * 0.3).toFixed(0)} ${(base - h * 0.5).toFixed(0)} ${(x - w * 0.13 + bend).toFixed(0)} ${(base - h * 0.94).toFixed(0)}Z`;
  }
  const fill = bands([0, colour], [0.35, colour], [1, mix(colour, haze, 0.8)]);
  return `${peaks.map(d => `<path d="${d}" fill="${fill}"/>`).join('')}<path d="${lit}" fill="#fff" fill-opacity=".13"/>`;
}

/** Low rounded hills. */
export function hills(width: number, base: number, height: number, colour: string, seed: string): string {
  const next = random(seed);
  let d = `M-10 ${base + 400}V${base}`;
  // Has no update part, because x moves on inside the template below. Its expressions run from
  // left to right, so the control point still uses the old x and the end point the new one. The
  // outline goes down to 400 below base to fill the ground under the hills.
  for (let x = -10; x < width + 10; ) {
    const w = height * (2 + next() * 2.4);
    d += `Q${(x + w / 2).toFixed(0)} ${(base - height * (0.5 + next())).toFixed(0)} ${((x += w)).toFixed(0)} ${(base - next() * height * 0.2).toFixed(0)}`;
  }
  return `<path d="${d}V${base + 400}Z" fill="${fade(lighter(colour, 0.1), darker(colour, 0.12))}"/>`;
}

export const waves = (x: number, y: number, width: number, height: number, seed: string) => {
  const next = random(seed);
  // One ripple for 9000 square units: 900 by 100 gives 10, and an area under 4500 gives none. A
  // ripple is 56 long, so it may run past the right edge by that much.
  return line(
    Array.from(
      { length: Math.round((width * height) / 9000) },
      () => `M${(x + next() * width).toFixed(0)} ${(y + next() * height).toFixed(0)}q14 -7 28 0q14 7 28 0`,
    ).join(''),
    '#fff',
    3.5,
    0.45,
  );
};
