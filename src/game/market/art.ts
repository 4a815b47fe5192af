/*
 * Draws the market's pictures in code: the cards of the memorial gate and the board behind the
 * prices. Shapes are strings of vector markup joined together, and what comes later in the string
 * lies on top. `card` gives back and faces a common frame, and `piece` ties a drawing to its file
 * name and size.
 */
import { at, box, C, clipped, corners, darker, fade, icon, lighter, line, lozenge, picture, rule, shape, view } from '#art';

/**
 * Hands the drawing over as a function, so building the markup is left to `rule`.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/streetmarket/${name}.png`, () => picture(width, height, draw));

// The cards of the memorial gate: their back, and a face for each camp.

const card = (tones: string, inner: string) =>
  box(3, 6, 124, 170, 12, '#000', '', 0, 'opacity=".35"') +
  box(2, 2, 126, 172, 12, tones, C.ink, 4) +
  box(8, 8, 114, 160, 8, 'none', C.gold, 2.5) +
  inner;

piece('image_kapaidi', 130, 178, () =>
  card(
    fade('#8c2a20', '#5d1a14'),
    corners(14, 14, 102, 148, line('M2 20V8Q2 2 8 2H20', C.gold, 3)) +
      lozenge(65, 88, 44, '#3a120d') +
      icon('shinto-shrine', 36, 59, 58, C.gold),
  ),
);

/**
 * The keys become part of the file names: hongse yields image_hongseka.png. Renaming one changes
 * the picture's path.
 */
const faces = {
  hongse: '#b5392c',
  lvse: '#43814a',
  lanse: '#3a6c9b',
  qingse: '#3c7f86',
  zise: '#7a4a9c',
  jinse: '#b98420',
};
// A single base colour gives the whole gradient, lighter at one end and darker at the other by the
// same 0.35.
for (const [name, colour] of Object.entries(faces))
  piece(`image_${name}ka`, 130, 178, () =>
    card(
      fade(lighter(colour, 0.35), colour, darker(colour, 0.35)),
      box(13, 42, 104, 102, 6, fade('#fffaf0', '#eed9ac'), C.ink, 2.5) + line('M20 156H110', C.gold, 2, 0.5),
    ),
  );

/** A board on which prices are chalked. */
piece('chart', 640, 330, () => {
  // Six lines each way: across at heights 44 to 304 in steps of 52, and down at 55 to 585 in steps
  // of 106.
  const grid =
    [0, 1, 2, 3, 4, 5].map(i => `M40 ${44 + i * 52}H600`).join('') +
    [0, 1, 2, 3, 4, 5].map(i => `M${55 + i * 106} 30V304`).join('');
  // Frame and board come first, then the faint scene clipped to the board's rounded edge, then the
  // grid. The gold bar at 304 covers the lowest grid line.
  return (
    box(2, 2, 636, 326, 12, fade('#5a3524', '#3b2115'), C.ink, 4) +
    box(14, 14, 612, 302, 6, fade('#20392f', '#14261f'), C.ink, 3) +
    at(
      14,
      14,
      clipped(
        '<rect width="612" height="302" rx="6"/>',
        `<g opacity=".13">${view(612, 302, 'exchange', { mood: 'night', place: 'river' })}</g>`,
      ),
    ) +
    line(grid, '#ffffff', 1.2, 0.13) +
    shape('M34 304H610V308H34Z', C.gold2, 1.5)
  );
});
