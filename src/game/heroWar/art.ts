/*
 * Draws the fog pictures as SVG text and registers each by name and size: the battlefield's
 * ground, the hall of fame, the reward boxes and the flag for defeats. A drawing is a string of
 * joined parts, and later parts are painted over earlier ones, so their order matters.
 */
import {
  at,
  bands,
  C,
  darker,
  disc,
  fade,
  glow,
  hall,
  lighter,
  line,
  picture,
  rod,
  rule,
  shadow,
  shape,
  things,
  view,
} from '#art';

const { chest, lantern, painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/fog/${name}`, () => picture(width, height, draw));

piece(
  'scdj_bg.jpg',
  720,
  1600,
  () =>
    view(720, 1600, 'sand field', { mood: 'autumn', place: 'camp', horizon: 0.16, open: true }) +
    `<rect width="720" height="1600" fill="${bands([0, '#1c0f0a', 0.1], [0.4, '#1c0f0a', 0.1], [0.8, '#1c0f0a', 0.45])}"/>`,
);

// The hall of fame: over each of the three hangs the banner of his place.

const banner = (x: number, height: number, cloth: string, metal: things.Tone, sign: string) =>
  at(
    x,
    262,
    rod(`M-94 0H94`, metal.base, 9, 6) +
      `<path d="M-74 8H90V${height - 30}L8 ${height + 18}L-74 ${height - 30}Z" fill="#000" fill-opacity=".3"/>` +
      shape(`M-80 4H80V${height - 40}L0 ${height}L-80 ${height - 40}Z`, fade(lighter(cloth, 0.12), cloth, darker(cloth, 0.35))) +
      line(`M-68 8V${height - 48}L0 ${height - 15}L68 ${height - 48}V8`, metal.base, 5) +
      disc(0, height / 2 - 12, 58, fade(darker(cloth, 0.2), darker(cloth, 0.5)), 4) +
      `<circle cy="${height / 2 - 12}" r="51" fill="none" stroke="${metal.base}" stroke-width="4"/>` +
      at(-43, height / 2 - 55, painted(sign, metal), 0.86) +
      disc(-94, 0, 10, metal.light, 3.5) +
      disc(94, 0, 10, metal.light, 3.5),
  );
/**
 * The glow comes before the lantern, so that it shines from behind it.
 */
const lamp = (x: number) =>
  rod(`M${x} 190V640`, C.gold2, 2, 3) +
  `<circle cx="${x}" cy="700" r="150" fill="${glow('#ffcf7a', '#ffcf7a00', 0.5, 0.5)}" fill-opacity=".5"/>` +
  at(x - 31, 636, lantern(), 0.62);

piece('hall.jpg', 720, 1600, () => {
  // Thirteen floor joints fan out from the middle, 64 apart at the far edge and 150 at the near
  // one. The middle one, `i` = 6, runs straight down at x = 360; the first runs from -24 to -540,
  // well outside the picture.
  const joints = Array.from({ length: 13 }, (_, i) => `M${360 + (i - 6) * 64} 1130L${360 + (i - 6) * 150} 1600`).join('');
  // Painted from back to front: wall, light, floor, joints, carpet. The middle banner comes last
  // because the glow of both lamps reaches into its space and would otherwise lie over it.
  return (
    hall() +
    `<path d="M270 180H450L690 1160H30Z" fill="${bands([0, '#ffe2a0', 0.34], [1, '#ffe2a0', 0])}"/>` +
    shape('M-10 1130H730V1610H-10Z', fade('#7a4c30', '#2f1b11')) +
    line(joints, '#1d0f08', 3, 0.45) +
    shape('M190 1132H530L660 1610H60Z', fade('#a5322a', '#5a1612')) +
    line('M206 1134L80 1610M514 1134L640 1610', C.gold2, 5) +
    banner(137, 500, '#4d5f86', tones.silver, 'laurels') +
    banner(583, 460, '#3f6b52', tones.copper, 'laurels') +
    lamp(248) +
    lamp(472) +
    banner(360, 560, '#a5281f', tones.gold, 'laurel-crown')
  );
});

// Boxes for wins: closed (2) and emptied (1).
const looks = [
  [tones.copper, tones.wood],
  [tones.silver, tones.blue],
  [tones.gold, tones.purple],
  [tones.gold, tones.orange],
  [tones.gold, tones.red],
] as const;
// Five looks in two states make ten pictures, from `icon_box1_1.png` to `icon_box5_2.png`.
// `FogBattleField` builds the same names from its own table of looks, whose numbers must therefore
// stay within 1 to 5.
looks.forEach(([metal, body], i) => {
  for (const state of [1, 2])
    piece(`icon_box${i + 1}_${state}.png`, 76, 76, () => shadow(38, 68, 30, 6) + at(0, 0, chest(metal, body, state === 1), 0.76));
});

/** A defeat that has not come yet. */
piece('flag.png', 70, 70, () => disc(35, 35, 30, fade('#e4cda4', '#c9a87a'), 3.5));
