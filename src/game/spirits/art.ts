/*
 * Draws the pictures of the spirit shrine as SVG text and registers each one with rule under the
 * path of its file. The parts are joined as strings, and what comes later in a string is painted
 * over what comes before, so the order of the terms is the order of the layers.
 */
import { at, bands, box, C, fade, glow, line, picture, rule, shape } from '#art';

/**
 * The outer colour is the same one with 00 appended as its alpha, so the colour must be given as
 * six hex digits.
 */
const light = (x: number, y: number, r: number, colour: string, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity="${opacity}"/>`;

/** A cave of crystals, in which the spirits of things are called. */
rule('com/qiling/shrine.jpg', () =>
  picture(720, 1600, () => {
    const crystal = (x: number, y: number, size: number, turn: number, colour: string) =>
      at(
        x,
        y,
        shape('M0 -90L26 -40L18 30H-18L-26 -40Z', fade('#d8fff4', colour, '#174a5a'), 4) +
          line('M0 -90L0 30M-26 -40L0 -28L26 -40', '#e8fffa', 2, 0.6),
        size,
        turn,
      );
    // Three crystals step away from one edge, each 46 further in, 26 lower and 0.3 smaller: x is
    // 20, 66, 112 on the left and 700, 654, 608 on the right. side also mirrors the turn.
    const row = (y: number, side: 1 | -1) =>
      [0, 1, 2].map(i =>
        crystal(
          side > 0 ? 20 + i * 46 : 700 - i * 46,
          y + i * 26,
          1.5 - i * 0.3,
          side * (14 + i * 12),
          i % 2 ? '#4aa8a0' : '#5a86c8',
        ),
      );
    // The remainders scatter the motes without chance, so each drawing is the same: number 6 lies
    // at 822 % 720 = 102 and 1626 % 1600 = 26.
    const motes = Array.from({ length: 46 }, (_, i) => light((i * 137) % 720, (i * 271) % 1600, 3 + (i % 4) * 2, '#c8fff0', 0.8));
    return (
      box(0, 0, 720, 1600, 0, bands([0, '#0e2433'], [0.45, '#1c4a56'], [1, '#0d1f2c'])) +
      light(360, 640, 460, '#7fe0cc', 0.5) +
      [...row(420, 1), ...row(460, -1), ...row(980, 1), ...row(1010, -1)].join('') +
      motes.join('')
    );
  }),
);
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/qiling/${name}.png`, () => picture(width, height, draw));
piece('halo', 460, 460, () => {
  const ring = (r: number, dash: string) =>
    `<circle cx="230" cy="230" r="${r}" fill="none" stroke="#d8fff0" stroke-opacity=".5" stroke-width="2.5" stroke-dasharray="${dash}"/>`;
  return light(230, 230, 228, '#a8fff0', 0.6) + ring(170, '2 14') + ring(196, '46 18') + ring(150, '90 10');
});
piece('altar', 380, 110, () => {
  // An empty edge makes the whole && expression an empty string, which leaves the disc without a
  // stroke.
  const disc = (y: number, rx: number, ry: number, fill: string, edge = '') =>
    `<ellipse cx="190" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${edge && ` stroke="${edge}" stroke-width="4"`}/>`;
  return (
    disc(64, 184, 42, C.ink) +
    disc(60, 178, 38, fade('#3c6a70', '#17323c')) +
    disc(50, 176, 36, fade('#8fd0c4', '#3c7a80'), C.gold) +
    disc(50, 120, 23, 'none', '#e8fff8')
  );
});
