/*
 * Builds small signs as SVG text: stars, discs with an icon, ticks, locks, scrolls and question
 * marks. Strokes are laid in pairs, wide ink below and a narrower colour above, so the outline is
 * what sticks out. The star, the disc and the lock take their fill from `fade`, which throws
 * outside a picture's drawing function, so call them only from within one.
 */
import { C, darker, lighter } from './colours';
import { thing } from './icons';
import { disc, light, line, shape } from './ink';
import { fade } from './picture';

/**
 * Ten points from the top, tips at `r` and notches at 0.52 `r` by turns. The ink stroke is centred
 * on the edge, so it reaches 1.21 `r` from the middle; leave that much room. The white patch joins
 * the three upper tips to the centre.
 */
export function star(x: number, y: number, r: number, tone: readonly [light: string, base: string, deep: string]): string {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    const radius = i % 2 ? r * 0.52 : r;
    return `${(x + Math.cos(angle) * radius).toFixed(2)} ${(y + Math.sin(angle) * radius).toFixed(2)}`;
  });
  const d = `M${points.join('L')}Z`;
  return (
    shape(d, C.ink, r * 0.42) +
    `<path d="${d}" fill="${fade(...tone)}" stroke="${fade(...tone)}" stroke-width="${r * 0.12}" stroke-linejoin="round"/>` +
    `<path d="M${points[0]}L${points[1]}L${points[2]}L${x} ${y}L${points[8]}L${points[9]}Z" fill="#fff" fill-opacity=".35"/>`
  );
}

/** A lacquered disc with a gold ring. */
export function medallion(size: number, colour: string): string {
  // At size 48 the disc ends 22.5 from its centre, and the shadow shows 2 units below it.
  const r = size / 2;
  return (
    `<circle cx="${r}" cy="${r + 1}" r="${r - 1}" fill="#000" fill-opacity=".3"/>` +
    disc(r, r - 0.5, r - 1.5 - size * 0.025, fade(lighter(colour, 0.28), colour, darker(colour, 0.35)), size * 0.05) +
    `<circle cx="${r}" cy="${r}" r="${r * 0.82}" fill="none" stroke="${C.gold}" stroke-width="${size * 0.038}"/>`
  );
}

export const emblem = (size: number, name: string, colour: string, mark: string = C.cream) =>
  medallion(size, colour) + thing(name, size * 0.22, size * 0.21, size * 0.56, mark, 30);

/**
 * `y` is not the top: the long arm ends 2 units above it at size 28.
 */
export const tick = (x: number, y: number, size: number, colour = '#6fd39b') => {
  const k = size / 28;
  const d = `M${x} ${y + 10 * k}L${x + 10 * k} ${y + 20 * k}L${x + 28 * k} ${y - 2 * k}`;
  return line(d, '#0e3a24', 10 * k) + line(d, colour, 5.5 * k);
};

/**
 * The bow comes first, so that the body hides its open ends.
 */
export function padlock(x: number, y: number, size: number): string {
  const k = size / 48;
  const bow = 'M15 23V16Q15 7 24 7Q33 7 33 16V23';
  return `<g transform="translate(${x} ${y}) scale(${k})">${
    line(bow, C.ink, 9.5) +
    line(bow, '#d9c9a4', 4) +
    shape('M9 21H39V39Q39 43 35 43H13Q9 43 9 39Z', fade('#fff9e6', '#f0d9a0', '#c69a4e'), 3) +
    `<circle cx="24" cy="30" r="3.4" fill="${C.ink}"/><path d="M22.6 31h2.8v7h-2.8z" fill="${C.ink}"/>` +
    light('M12 24H24V27H12Z', 0.6)
  }</g>`;
}

/** The cloud of old embroideries as a gold ornament, opening to the right or (-1) to the left. */
export const cloudScroll = (x: number, y: number, side: 1 | -1) => {
  const d =
    'M-52 14Q-70 12 -66 -4Q-60 -18 -44 -12Q-40 -34 -18 -30Q2 -44 18 -26Q44 -30 48 -8Q66 -8 64 6Q62 16 48 14ZM-26 -8Q-22 -18 -10 -14Q-2 -6 -12 0M18 -8Q28 -12 32 -2';
  return `<g transform="translate(${x} ${y}) scale(${side} 1)">${line(d, C.ink, 10)}${line(d, C.gold, 4.5)}</g>`;
};

/**
 * The dot is a stroke 0.2 long that the round caps of `line` widen. With them the sign is taller
 * than `size`.
 */
export const question = (x: number, y: number, size: number, colour: string = '#ffdf8e') => {
  const k = size / 40;
  const d = 'M10 12Q10 2 20 2Q31 2 31 12Q31 18 25 21Q20 24 20 29M20 39V39.2';
  return `<g transform="translate(${x} ${y}) scale(${k})">${line(d, C.ink, 13)}${line(d, colour, 7)}</g>`;
};
