/*
 * Draws the pictures of the throne screens and registers them under com/jingji: the backdrop, one
 * seat and one detail background for each class, and a difficulty step in its plain and marked
 * state.
 */
import { at, box, C, fade, lozenge, picture, rule, shape, things, view } from '#art';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/jingji/${name}`, () => picture(width, height, draw));

piece(
  'bg_wangzhezhengba.jpg',
  720,
  1600,
  () =>
    view(720, 1600, 'thrones', { mood: 'autumn', place: 'temple', horizon: 0.3, open: true }) +
    `<rect width="720" height="1600" fill="#1c0f0a" opacity=".3"/>`,
);

// Where one of each class sits, and what lies behind him when one looks closer.
const seats = [
  ['gold', 'dusk'],
  ['purple', 'spirit'],
  ['copper', 'autumn'],
] as const;
// The place in seats gives the number in the file name, so reordering the pairs swaps pictures:
// the first pair draws seat1.png and tz_bg1.jpg, in gold and at dusk.
seats.forEach(([name, mood], i) => {
  const { light, base, deep } = tones[name];
  piece(
    `king/seat${i + 1}.png`,
    200,
    110,
    () =>
      shape('M30 30H170L194 66H6Z', fade(light, base), 4) +
      box(6, 62, 188, 42, 8, fade(base, deep), C.ink, 4) +
      box(16, 68, 168, 30, 6, '#2c140c', C.ink, 2) +
      lozenge(10, 83, 7, light) +
      lozenge(190, 83, 7, light),
  );
  // The faint figure uses the tones of the seat, so both pictures of a class match.
  piece(
    `tz_bg${i + 1}.jpg`,
    640,
    400,
    () =>
      view(640, 400, `throne${i}`, { mood, place: 'temple', horizon: 0.5, open: true }) +
      `<rect width="640" height="400" fill="#1c0f0a" opacity=".34"/>` +
      `<g opacity=".35">${at(380, 40, painted('throne-king', tones[name]), 3)}</g>`,
  );
});

piece('king/step.png', 170, 76, () => box(3, 3, 164, 68, 16, fade('#f6e3bd', '#d9b985'), C.ink, 4));
piece('king/stepOn.png', 170, 76, () => box(3, 3, 164, 68, 16, fade('#eafbe2', '#a9dcae'), '#1f7a45', 6));
