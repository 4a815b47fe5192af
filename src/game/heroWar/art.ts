import { at, bands, disc, fade, picture, rule, shadow, things, view } from '#art';

const { chest, tones } = things;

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

// Boxes for wins: closed (2) and emptied (1).
const looks = [
  [tones.copper, tones.wood],
  [tones.silver, tones.blue],
  [tones.gold, tones.purple],
  [tones.gold, tones.orange],
  [tones.gold, tones.red],
] as const;
looks.forEach(([metal, body], i) => {
  for (const state of [1, 2])
    piece(`icon_box${i + 1}_${state}.png`, 76, 76, () => shadow(38, 68, 30, 6) + at(0, 0, chest(metal, body, state === 1), 0.76));
});

/** A defeat that has not come yet. */
piece('flag.png', 70, 70, () => disc(35, 35, 30, fade('#e4cda4', '#c9a87a'), 3.5));
