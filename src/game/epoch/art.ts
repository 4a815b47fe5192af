/*
 * Draws the pictures of the rank screens in code and registers each under the path by which the
 * screens load it. Tables hold what differs between pictures of a kind, and loops turn their rows
 * into rules through piece, which adds the common folder. File names come from table keys or from
 * positions, so renaming a key or moving a row changes which picture a screen gets.
 */
import {
  at,
  bands,
  box,
  building,
  C,
  cell,
  clipped,
  emblem,
  fade,
  icon,
  type MoodName,
  medallion,
  type Place,
  padlock,
  picture,
  plaque,
  rule,
  shape,
  sweep,
  things,
  tick,
  view,
} from '#art';

// What those of each grade bear, from the village elder's scroll to the crown.
const signs: readonly [sign: string, colour: string][] = [
  ['scroll-unfurled', '#4f7a3f'],
  ['feather', '#3a6c9b'],
  ['gavel', '#7d4aa0'],
  ['scales', '#8f6a1e'],
  ['temple-gate', '#2f7a5c'],
  ['pagoda', '#2f7f8f'],
  ['laurels', '#a8436a'],
  ['crown', '#9a7a1a'],
  ['queen-crown', '#b4572a'],
  ['imperial-crown', '#a8281f'],
];
// The grade arrives as text from the path and counts from 1, so '1' takes the scroll at index 0
// and '10' the last sign. The range in the pattern must match the length of the table.
rule('com/promotion/pinleiIcon/{grade:1-10}.png', ({ grade }) => {
  const [sign, colour] = signs[Number(grade) - 1];
  return picture(76, 76, () => emblem(76, sign, colour, '#ffe9a8'));
});

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/promotion/${name}`, () => picture(width, height, draw));

// Behind the screens: the higher the rank, the grander the place.

const places: Record<string, [mood: MoodName, place: Place]> = {
  jinsheng_bg: ['dawn', 'peaks'],
  jinsheng_bg1: ['day', 'village'],
  jinsheng_bg2: ['spring', 'river'],
  jinsheng_bg3: ['autumn', 'city'],
  jinsheng_bg4: ['dawn', 'temple'],
  jinsheng_bg5: ['dusk', 'city'],
  dianfeng_bg: ['dusk', 'peaks'],
};
// Each key gives a file name, such as jinsheng_bg.jpg, and all are drawn at the same tall size.
for (const [name, [mood, place]] of Object.entries(places))
  piece(`${name}.jpg`, 720, 1600, () => view(720, 1600, name, { mood, place, horizon: 0.3, open: true }));

// What a promotion asks for.

const { painted, tones } = things;
/**
 * PromotionRewordPanel builds its picture names from the same five words, as in need-tech.png.
 * Their size of 148 is twice the radius of the sector that it uses as a mask.
 */
const needs: Record<string, [colour: string, draw: () => string]> = {
  tech: ['#2f6ea6', () => painted('abacus', tones.copper)],
  output: ['#a8781e', things.coin],
  people: ['#2f7a5c', things.people],
  land: ['#5b8a35', () => things.banner(tones.jade, 'wheat')],
  army: ['#a8362b', () => painted('crossed-swords', tones.silver)],
};
for (const [name, [colour, draw]] of Object.entries(needs))
  piece(`need-${name}.png`, 148, 148, () => medallion(148, colour) + at(29, 27, draw(), 0.9));

/**
 * The position gives the number: tab0, tab1 and tab2.
 */
const tabs = [() => painted('upgrade', tones.gold), () => things.scroll(tones.jade), () => painted('imperial-crown', tones.gold)];
tabs.forEach((draw, i) => piece(`tab${i}.png`, 52, 52, () => at(0, 0, draw(), 0.52)));

// The road of grades.

piece('road.png', 34, 40, () => box(2, -6, 30, 52, 0, sweep('#1f130d', '#4a3426', '#1f130d'), C.ink, 3));
// The bar has the size of the road picture, and its 24 fit inside the 30 of the groove with 3 to
// spare on each side. Both shapes start at -6 and are 52 high, so they run 6 past the top and
// bottom of the 40 and their ends don't show.
piece('road$bar.png', 34, 40, () => box(5, -6, 24, 52, 0, sweep('#c98a24', '#ffe08a', '#c98a24'), '', 0));
piece('card.png', 500, 398, () =>
  clipped(
    '<rect width="500" height="398" rx="14"/>',
    view(500, 398, 'grades', { mood: 'spring', place: 'temple', horizon: 0.5, open: true }) +
      box(0, 0, 500, 398, 0, bands([0, '#140a06', 0.45], [0.45, '#140a06', 0.05], [1, '#140a06', 0.35])),
  ),
);
piece('done.png', 84, 84, () => medallion(84, '#2f7a5c') + tick(27, 36, 32));
piece('locked.png', 84, 84, () => medallion(84, '#6f5a48') + padlock(23, 20, 38));
piece('nobody.png', 84, 84, () => cell(84, ['#b9a58a', '#7a6650']) + icon('person', 17, 15, 50, '#3a2a1e', 'fill-opacity=".55"'));

// What comes with a rank.

piece('plaque.png', 136, 156, () => {
  // The gold line lies 6 inside the edge all round: it starts at 9 instead of 3, and is 12 less in
  // width and height.
  const form = plaque(3, 3, 130, 146, 14);
  return (
    shape(form, fade('#8a4a2c', '#4a2416'), 4) +
    `<path d="${plaque(9, 9, 118, 134, 12)}" fill="none" stroke="${C.gold}" stroke-width="2.2"/>`
  );
});
/**
 * These follow the five entries written out in gains, so they become icons 6 to 20.
 */
const plays = [
  ...['crossed-swords', 'scroll-unfurled', 'shaking-hands', 'archery-target', 'feather', 'treasure-map', 'hearts', 'upgrade'],
  ...['horse-head', 'ship-wheel', 'castle', 'broadsword', 'stone-bust', 'battle-gear', 'laurel-crown'],
];
const gains = [
  () => things.medal(tones.gold, 'crossed-swords'),
  needs.tech[1],
  things.people,
  () => at(50, 92, building('301'), 0.36),
  () => painted('samurai-helmet', tones.iron),
  ...plays.map(name => () => painted(name, tones.bronze)),
];
// Icons are numbered by position, from 1. An entry inserted in the middle would shift every later
// icon, so new ones belong at the end.
gains.forEach((draw, i) => piece(`btnIcon/${i + 1}.png`, 100, 100, draw));

/** Yellow silk between two rollers. */
piece('edict.png', 680, 470, () => {
  // A roller is 44 wide and its caps 52, so they stand out by 4 on each side. The caps span 8 to
  // 40 and 430 to 462, which leaves 8 free above and below in a height of 470.
  const roller = (x: number) =>
    box(x, 20, 44, 430, 14, sweep('#5a1a12', '#c0453a', '#5a1a12'), C.ink, 4) +
    [8, 430].map(y => box(x - 4, y, 52, 32, 10, fade(C.gold, C.gold3), C.ink, 4)).join('');
  // Order matters, as later shapes cover earlier ones. The silk reaches from 36 to 644, so 16 of
  // it lie under each roller and it seems to come out from beneath them.
  return (
    box(36, 44, 608, 382, 4, fade('#ffe9a0', '#f2c95a', '#e0ab3a'), C.ink, 4) +
    box(62, 66, 556, 338, 10, 'none', '#b5302a', 4) +
    box(72, 76, 536, 318, 6, 'none', '#b5302a', 1.6) +
    [110, 570].map(x => icon('dragon-head', x - 34, 200, 68, '#b5302a', 'fill-opacity=".3"')).join('') +
    roller(8) +
    roller(628)
  );
});
