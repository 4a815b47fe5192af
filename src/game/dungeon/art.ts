/*
 * Draws the dungeon's pictures in code, under the paths by which the screens ask for them. The
 * helper piece puts com/dilao/ before each name and sets the size.
 */
import { at, C, emblem, glow, picture, rule, things, view } from '#art';

const { tones } = things;
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/dilao/${name}`, () => picture(width, height, draw));

piece('yingxiongchuzhan_bg.jpg', 720, 1000, () =>
  view(720, 1000, 'lone rider', { mood: 'dusk', place: 'camp', horizon: 0.62, open: true }),
);
piece('ground.png', 220, 66, () => {
  const light = glow('#ffe9b088', '#ffe9b000', 0.5, 0.5);
  return `<ellipse cx="110" cy="33" rx="106" ry="30" fill="${light}" stroke="${C.gold}" stroke-width="3" stroke-opacity=".8"/>`;
});

// The merchant's box tells how rich he is.
const chests = [
  [tones.iron, tones.wood],
  [tones.silver, tones.blue],
  [tones.gold, tones.red],
];
// Counts from 1, so iron and wood become icon_baoxiang1.png. Opponent builds the same name from
// the kind of its merchant; reordering the chests would show the wrong one.
chests.forEach(([metal, body], i) =>
  piece(`icon_baoxiang${i + 1}.png`, 156, 144, () => at(14, 8, things.chest(metal, body), 1.28)),
);

const signs = {
  foes: ['horned-helm', '#a8362b'],
  rank: ['podium', '#b98a2c'],
  boxes: ['locked-chest', '#7a4a9c'],
} as const;
// The keys become file names: foes gives foes.png.
for (const [name, [icon, tone]] of Object.entries(signs)) piece(`${name}.png`, 80, 80, () => emblem(80, icon, tone));
piece('run.png', 48, 48, () => emblem(48, 'clockwise-rotation', '#1f6340'));
