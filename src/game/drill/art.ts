/*
 * Draws the pictures that the drill's scenes and panels ask for by path. Each one is registered as
 * a rule under com/guoguan with its size and a function that returns the drawing. The names are a
 * contract: the scenes and GuoguanPanel build several of them from numbers.
 */
import { at, building, C, disc, emblem, glow, line, medallion, picture, rule, tick, view } from '#art';

/**
 * The size given here is that of the finished picture, and the coordinates inside each drawing
 * refer to it.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/guoguan/${name}`, () => picture(width, height, draw));

/** The road from pass to pass. */
const road =
  'M60 1160Q40 1060 120 1020Q290 1080 460 1030Q640 980 600 910Q540 850 330 870Q130 850 100 720Q60 620 240 640Q420 700 580 640Q680 560 610 500Q520 450 270 500Q120 480 130 400';
// The road is drawn twice along one path, first dark and 54 wide, then light and 42 wide, which
// leaves a dark edge of 6 on either side.
piece('ditu.jpg', 720, 1560, () => {
  const way = (colour: string, width: number) => line(road, colour, width);
  return (
    view(720, 1560, 'fifteen passes', { mood: 'autumn', place: 'peaks', horizon: 0.16, open: true }) +
    way('#7a5a34', 54) +
    way('#e2c48e', 42)
  );
});
// The same building as the next one, only fainter: the panel switches between 0 for closed and 1
// for open.
piece('icon_jianzhu0.png', 110, 110, () => `<g opacity=".62">${at(55, 100, building('314'), 0.37)}</g>`);
piece('icon_jianzhu1.png', 110, 110, () => at(55, 100, building('314'), 0.37));
piece('palace.png', 170, 150, () => at(85, 140, building('301'), 0.42));
piece(
  'here.png',
  130,
  50,
  () =>
    `<ellipse cx="65" cy="25" rx="62" ry="22" fill="${glow('#ffe27a', '#ffe27a00', 0.5, 0.5)}"/><ellipse cx="65" cy="25" rx="52" ry="17" fill="none" stroke="${C.gold}" stroke-width="3"/>`,
);
piece('done.png', 40, 40, () => disc(20, 20, 17, '#2f8a5c', 3) + tick(10, 13, 19));

const signs = ['broadsword', 'hearts', 'checked-shield', 'sprint'];
const tones = ['#a8362b', '#2f7a5c', '#2f6ea6', '#b98a2c'];
// The file number is the type of the blessing, so signs and tones must keep the order of the
// server's list: 1 is attack, 2 life, 3 defence, 4 speed.
signs.forEach((sign, i) => piece(`${i + 1}.png`, 72, 72, () => emblem(72, sign, tones[i])));

const services = { statue: ['prayer', '#5c3180'], reward: ['trophy-cup', '#b98a2c'], shop: ['shop', '#2f7a5c'] } as const;
for (const [name, [icon, tone]] of Object.entries(services)) piece(`${name}.png`, 84, 84, () => emblem(84, icon, tone));
piece('plain.png', 84, 84, () => medallion(84, '#84204a'));
const goddesses = {
  revive: ['angel-outfit', '#a8362b'],
  heal: ['health-potion', '#2f7a5c'],
  bless: ['sun-priest', '#b98a2c'],
} as const;
// The keys become file names, which the statue's three choices use as their src.
for (const [name, [icon, tone]] of Object.entries(goddesses)) piece(`${name}.png`, 120, 120, () => emblem(120, icon, tone));
