/*
 * Draws the pictures of the caves: the entrances, the signs on the screens, the things on the map,
 * the speakers without a figure and the trophies. Each picture belongs to a rule that ties a file
 * path to the function drawing it. Where the number in a path comes from a place in a table, it
 * counts from 1, so reordering such a table gives its pictures other numbers.
 */
import {
  at,
  box,
  C,
  camp,
  cell,
  clipped,
  emblem,
  fade,
  type MoodName,
  type Place,
  picture,
  portrait,
  rarity,
  rule,
  shadow,
  shape,
  thing,
  things,
  upTo,
  view,
} from '#art';
import { trophies } from './trophies';

const { painted, tones } = things;
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/cave/${name}.png`, () => picture(width, height, draw));

// The entrances: a land, and whom the player meets there.

const entrances: [mood: MoodName, place: Place, ...figures: number[]][] = [
  ['day', 'camp', 960001, 960003, 960041],
  ['dusk', 'camp', 960007, 960004],
  ['autumn', 'city', 960010, 960008, 960009],
  ['snow', 'peaks', 960012, 960014],
  ['dawn', 'city', 960006, 960015, 960010],
  ['spring', 'river', 960017, 960019, 960018],
  ['night', 'plain', 960021, 960022],
];
/**
 * The content is clipped 4 units inside the edge, and the two outlines are drawn after it, so they
 * cover its cut border. At 660 by 220 the clip is 652 by 212.
 */
const framed = (width: number, height: number, content: string) =>
  clipped(`<rect x="4" y="4" width="${width - 8}" height="${height - 8}" rx="16"/>`, content) +
  box(4, 4, width - 8, height - 8, 16, 'none', C.ink, 6) +
  box(8, 8, width - 16, height - 16, 13, 'none', C.gold2, 3);
entrances.forEach(([mood, place, ...figures], i) => {
  piece(`cavebg_${i + 1}`, 660, 220, () => {
    const land = view(660, 220, `cave ${i + 1}`, { mood, place, horizon: 0.5, open: true });
    // The first figure stands furthest right, and the others go left by 98 and down by 3: (570,
    // 212), (472, 215), (374, 218).
    const people = figures.map((figure, j) => at(570 - j * 98, 212 + j * 3, portrait(String(figure)), 0.51));
    // What comes later lies on top, so the reversal puts the first figure in front of its
    // neighbours.
    return framed(660, 220, land + people.reverse().join(''));
  });
});
piece('shade', 650, 210, () => box(0, 0, 650, 210, 14, '#1a1420', '', 0, 'fill-opacity=".62"'));
piece('passed', 128, 62, () => at(64, 31, box(-56, -22, 112, 44, 8, '#fff4d8', C.red, 4, 'fill-opacity=".86"'), 1, -9));
piece('flag', 80, 92, () => at(0, 0, things.banner(), 0.8));
piece('victory', 500, 180, () =>
  framed(
    500,
    180,
    view(500, 180, 'victory', { mood: 'dawn', place: 'camp', horizon: 0.5, open: true }) +
      at(196, 36, painted('laurels-trophy', tones.gold), 1.1),
  ),
);

// Signs on the screens.

piece('box1', 80, 80, () => at(0, 0, things.chest(tones.gold, tones.red), 0.8));
piece('box2', 80, 80, () => at(0, 0, things.chest(tones.silver, tones.blue), 0.8));
piece('chat', 88, 88, () => emblem(88, 'talk', '#2f6ea6'));
piece('team', 88, 88, () => emblem(88, 'three-friends', '#a8362b'));
piece('supplies', 88, 88, () => emblem(88, 'knapsack', '#84501a'));
piece('next', 34, 30, () => shape('M4 5H30L17 26Z', fade('#f0705a', '#a8281c'), 3.4));
const ranks = [
  ['spears', '#2e8b5b'],
  ['samurai-helmet', '#7c29be'],
  ['horned-skull', '#af1741'],
] as const;
ranks.forEach(([icon, colour], i) => piece(`font_dijunti_${i + 1}`, 92, 92, () => emblem(92, icon, colour)));

// Things that stand on the map, on the point (70, 110).

const objects: Record<number, () => string> = {
  1: () => at(32, 44, things.chest(), 0.76),
  2: () => at(28, 36, painted('campfire', tones.orange), 0.84),
  3: () => at(30, 36, painted('amphora', tones.jade), 0.8),
  4: () => at(32, 44, painted('herbs-bundle', tones.jade), 0.74),
  5: () => at(18, 44, things.sack(), 0.66) + at(60, 50, things.sack(), 0.62),
  6: () => at(24, 20, things.banner(tones.gold, 'laurels'), 0.92),
  7: () => at(36, 52, things.scroll(), 0.66),
  8: () => at(34, 44, things.wine(), 0.72),
  9: () => at(70, 112, camp.drum(), 0.94),
  10: () => at(32, 44, painted('saddle', tones.wood), 0.76),
  11: () => at(26, 40, painted('harp', tones.wood), 0.86),
  12: () => at(34, 44, things.tally(), 0.7),
  13: () => at(34, 44, painted('wood-pile', tones.wood), 0.74),
  14: () => at(34, 44, painted('rope-coil', tones.orange), 0.74),
};
// The shadow is drawn first and so lies under the thing. Offset and scale of a thing belong
// together: another scale alone would shift its foot away from the shadow.
for (const [number, draw] of Object.entries(objects)) piece(number, 140, 130, () => shadow(70, 110, 40, 10, 0.3) + draw());

// Who or what speaks without a figure: the storyteller, a letter, a song from afar. The text covers the lower part.

const voices = [() => things.book(tones.red), () => things.envelope(tones.paper), () => painted('musical-notes', tones.gold)];
voices.forEach((draw, i) => {
  rule(`com/ui/guide/${i + 1}.png`, () => picture(190, 520, () => at(10, 20, draw(), 1.7)));
});

// Trophies, by their numbers in trophies.ts.

rule(
  'com/ui/caveTrophy/{icon}.png',
  ({ icon }) => {
    // Icon numbers start at 1: icon 3 reads trophies[2], and a color of 4 reads rarity[3]. A
    // number without a trophy falls back to the first one.
    const { emblem: name, color } = trophies[Number(icon) - 1] ?? trophies[0];
    return picture(120, 120, () => cell(120, rarity[color - 1]) + thing(name, 22, 22, 76, C.cream));
  },
  () => upTo(trophies.length),
);
