/*
 * Draws the pictures of the main screen, the menu and the growth list as SVG text. `piece`, `menu`
 * and `growth` differ in the folder they write to: each binds a path to a function that `picture`
 * calls with the given width and height. The drawings are strings joined with `+`, and what comes
 * later in the string covers what came before, so the order of the parts matters. Tables of
 * functions supply the contents where many pictures share one frame.
 */
import {
  at,
  bands,
  box,
  building,
  C,
  cell,
  clipped,
  corners,
  disc,
  emblem,
  fade,
  glow,
  light,
  line,
  lozenge,
  type MoodName,
  medallion,
  type Place,
  padlock,
  picture,
  plate,
  rule,
  shape,
  things,
  upTo,
  view,
} from '#art';

const { painted, tones } = things;

/**
 * The drawing is handed over as a function, so registering a picture does not draw it yet.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/main/${name}.png`, () => picture(width, height, draw));

// The player's rank: his portrait in a ring that fills up to the next one.

const ring = (r: number, colour: string, width: number, extra = '') =>
  `<circle cx="80" cy="80" r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"${extra}/>`;

// The dark ring of radius 63 and width 14 is a groove from 56 to 70. The filling in `progress` has
// radius 63 and width 11, so it covers 57.5 to 68.5 and lies within the groove when both pictures
// share a centre.
piece('crest', 160, 160, () => {
  // Twelve wedges, 30 degrees apart, make the full turn. They start at the centre and end about 56
  // units out, at the edge of the inner disc.
  const rays = Array.from(
    { length: 12 },
    (_, i) => `<path d="M80 80L72 26Q80 24 88 26Z" fill="#ffe9a8" fill-opacity=".16" transform="rotate(${i * 30} 80 80)"/>`,
  ).join('');
  return (
    `<circle cx="80" cy="84" r="76" fill="#000" opacity=".3"/>` +
    disc(80, 80, 75, fade('#ffeab0', '#e0ab4c', '#94601f'), 3.5) +
    ring(69.5, C.ink, 1.5) +
    ring(63, '#2a160d', 14) +
    disc(80, 80, 56, glow('#d88a4a', '#6b1f18', 0.72, 0.42), 2.5) +
    rays
  );
});
/** All of the ring: a mask shows how much of it is filled. */
piece('progress', 148, 148, () => {
  // Like `ring`, but around 74, the middle of a picture of 148; `ring` is fixed to 80 and fits
  // pictures of 160.
  const round = (r: number, colour: string, width: number) =>
    `<circle cx="74" cy="74" r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return round(63, fade('#b6f7cf', '#45cf8c', '#1c9a62'), 11) + round(66, '#eafff2', 2.5);
});
// Radius 56 is where the inner disc of the crest ends, so this line covers that edge. It has no
// filling and leaves the middle open.
piece('rim', 160, 160, () => ring(56, C.ink, 6) + ring(56, fade('#fff2bd', C.gold, C.gold2), 3));
piece('ribbon', 176, 42, () => {
  // Drawn for the right side and mirrored by a scale of -1 around x = 88, the middle of 176. The
  // notch at 78 thus lands at 166 on the right and at 10 on the left.
  const tail = (side: number) =>
    `<g transform="translate(88 0) scale(${side} 1)">${shape('M60 12H86L78 24L86 36H60Z', fade('#9c2a20', '#6b1712'), 2.5)}</g>`;
  const body = 'M22 3H154Q156 8 162 9V30Q156 32 154 37H22Q20 32 14 30V9Q20 8 22 3Z';
  // The tails come first, so that the body covers their inner ends: it reaches to 162, while they
  // begin at 148.
  return (
    tail(1) +
    tail(-1) +
    shape(body, bands([0, '#e2584a'], [0.5, '#b93228'], [1, '#7d1a14']), 3) +
    `<path d="M25 7H151Q153 11 158 12V28Q153 29 151 33H25Q23 29 18 28V12Q23 11 25 7Z" fill="none" stroke="${C.gold}" stroke-width="1.8"/>` +
    light('M26 8H150V17Q88 21 26 17Z', 0.13)
  );
});

// What lies beside it.

piece('wing', 120, 108, () => plate(120, 100, 16) + corners(5, 5, 110, 90, line('M4 16V9Q4 4 9 4H16', C.gold2, 1.4, 0.8)));
piece('level', 68, 64, () => {
  return (
    box(1, 4, 66, 59, 9, '#000', '', 0, 'opacity=".35"') +
    box(1.5, 1.5, 65, 58, 8, fade('#ee6a56', '#bb3428', '#84201a'), '#4d0f0b', 3) +
    box(5, 5, 58, 51, 5, 'none', '#f3cf7e', 1.8) +
    light('M8 8H60V22Q34 28 8 22Z', 0.16)
  );
});
// Nothing changes along its width, so it can be stretched sideways without harm. The dark fades
// from half opacity at the top to none at the foot.
piece('shade', 8, 240, () => box(0, 0, 8, 240, 0, bands([0, '#120a06', 0.5], [0.45, '#120a06', 0.2], [1, '#120a06', 0])));
piece(
  'full',
  40,
  22,
  () => box(1, 1, 38, 20, 10, fade('#ee6a56', '#b92f24'), '#4d0f0b', 2) + box(3, 3, 34, 16, 8, 'none', '#f3cf7e', 1),
);

// The shelf over the menu: one compartment for each feature.

piece('shelf', 72, 84, () => {
  // The two thin strips at the left edge, one dark and one light, make the groove between
  // neighbours when the compartments stand side by side. They stop 12 units short of the top and
  // the bottom.
  return (
    box(0, 0, 72, 84, 0, bands([0, '#5a3522', 0.96], [0.5, '#432718', 0.96], [1, '#2c180f', 0.98])) +
    box(0, 0, 72, 5, 0, C.ink) +
    box(0, 1.2, 72, 2.8, 0, fade('#ffe6a4', C.gold2)) +
    box(0, 12, 1.5, 60, 0, '#1a0e08', '', 0, 'opacity=".7"') +
    box(1.5, 12, 1.2, 60, 0, '#a87246', '', 0, 'opacity=".4"')
  );
});

/**
 * The keys are file names: `shop` becomes `com/main/shop.png`.
 */
const features: Record<string, () => string> = {
  shop: () => painted('shop', tones.red),
  tasks: () => painted('scroll-quill', tones.paper),
  fief: () => things.tablet(tones.jade, 'wheat'),
  tour: () => painted('horse-head', tones.copper),
  advisors: () => things.fan(tones.white),
  bank: () => things.ingot(),
  rank: () => painted('trophy-cup', tones.gold),
  wish: () => things.lantern(),
  friends: () => things.people(),
  mail: () => things.envelope(tones.red),
};
// The scale goes with the size of the picture: .54 for 54 here, .68 for 68 in the menu and .4 for
// 40 in `chat`. Each brings a drawing of 100 units to the full size, so the two numbers must
// change together.
for (const [name, draw] of Object.entries(features)) piece(name, 54, 54, () => `<g transform="scale(.54)">${draw()}</g>`);

piece('wishdisc', 84, 84, () => emblem(84, 'prayer', '#a8436a'));
piece('bagdisc', 84, 84, () => emblem(84, 'knapsack', '#8a5a2c'));
// Three dots around x = 42, the middle of 84.
piece('more', 84, 84, () => medallion(84, '#5a3a28') + [22, 42, 62].map(x => disc(x, 42, 7, C.cream, 3)).join(''));
piece('again', 72, 72, () => emblem(72, 'return-arrow', '#2f6ea6'));
piece('download', 72, 72, () => emblem(72, 'save-arrow', '#2f7a5c'));
piece('gift', 84, 84, () => medallion(84, '#7a3fa8'));
/**
 * The same line twice, the wide dark one below the narrow green one. With 8 and 4 a dark edge of 2
 * units remains on both sides. It points to the right; `output` turns it by -90 degrees to point
 * up.
 */
const arrow = (outer: number, inner: number) =>
  line('M5 14H21M14 7L21 14L14 21', C.ink, outer) + line('M5 14H21M14 7L21 14L14 21', '#a9e88a', inner);
piece('rise', 28, 28, () => arrow(8, 4));
piece('crestsmall', 110, 110, () => medallion(110, '#a8362b'));
piece('chat', 40, 40, () => `<g transform="scale(.4)">${painted('talk', tones.white)}</g>`);
/** Coins with an arrow: not what there is, but what the city makes. */
piece(
  'output',
  48,
  48,
  () => `<g transform="scale(.44)">${things.coin()}</g>${at(22, 21, `<g transform="rotate(-90 14 14)">${arrow(11, 5.5)}</g>`)}`,
);

/**
 * Points to the left at 0 and to the right at 180. The turn is around 20, 20, the middle of the
 * disc, so the disc itself stays in place.
 */
const chevron = (turn: number) => {
  const d = 'M22 12L14 20L22 28';
  return (
    disc(20, 20, 17, fade('#4c2d1d', '#24140c'), 2.5) +
    `<circle cx="20" cy="20" r="14.5" fill="none" stroke="${C.gold2}" stroke-width="1.5"/>` +
    `<g transform="rotate(${turn} 20 20)">${line(d, C.ink, 7)}${line(d, C.gold, 3.6)}</g>`
  );
};
// As large as a finger.
piece('left', 64, 64, () => at(12, 12, chevron(0)));
// The button is 40 units wide and moved by 12, which leaves 12 free at each side of the 64.
piece('right', 64, 64, () => at(12, 12, chevron(180)));

// The main task.

piece('task', 96, 96, () => {
  return (
    box(2, 6, 92, 88, 15, '#000', '', 0, 'opacity=".3"') +
    box(1.5, 1.5, 93, 87, 14, fade('#4a2d1e', '#2a180f'), C.ink, 3, 'fill-opacity=".94"') +
    box(4.5, 4.5, 87, 81, 11.5, 'none', C.gold2, 2) +
    corners(8, 8, 80, 74, line('M0 13V5Q0 0 5 0H13', C.gold, 1.8, 0.8))
  );
});
// Has no filling, so it can lie over `task`. Its bright frame has the same place and size as the
// gold line there and covers it exactly.
piece('taskdone', 96, 96, () => {
  // The outer edge of the three strokes stays at 0.5: 4 - 3.5, 3 - 2.5 and 2 - 1.5. Their inner
  // edges lie at 7.5, 5.5 and 3.5, so the glow is strongest outside, where they overlap, and fades
  // inwards.
  const glows = [0.1, 0.16, 0.26].map((opacity, i) =>
    box(4 - i, 4 - i, 88 + 2 * i, 82 + 2 * i, 13, 'none', '#ffd75e', 7 - 2 * i, `stroke-opacity="${opacity}"`),
  );
  return glows.join('') + box(4.5, 4.5, 87, 81, 11.5, 'none', fade('#fff2bd', '#f2bd4a', '#c98a26'), 3);
});

// Icons of icons: the name stands below the disc, the time that is left on it.

const lacquers = ['#b8342a', '#7d4aa0', '#c87a22', '#2f7a5c', '#2f6ea6', '#a8436a'];
/**
 * There are 17 signs and 6 colours. As these share no divisor, a pair comes back only after 102
 * numbers. An eighteenth sign would make the pairs repeat after 18.
 */
const signs: (() => string)[] = [
  () => things.gift(),
  () => things.firework(),
  () => things.lantern(),
  () => things.chest(tones.gold, tones.red, true),
  () => things.envelope(),
  () => things.lotus(),
  () => things.peach(),
  () => things.gem(),
  () => things.mooncake(),
  () => things.tally(),
  () => things.medal(),
  () => things.hourglass(),
  () => things.banner(tones.red, 'crossed-swords'),
  () => things.ingot(),
  () => painted('imperial-crown', tones.gold),
  () => painted('conversation', tones.white),
  () => painted('greek-temple', tones.white),
];
rule(
  'com/yunying/main/{icon}.png',
  ({ icon }) =>
    picture(84, 104, () => {
      // A name that is no number is drawn as number 0.
      const number = Number(icon) || 0;
      // Number 20 gets colour 2 (20 % 6) and sign 3 (20 % 17), the chest. The disc takes 84 of the
      // 104 units in height and leaves 20 below it.
      return medallion(84, lacquers[number % lacquers.length]) + at(13, 10, signs[number % signs.length](), 0.58);
    }),
  () => upTo(60),
);
piece(
  'clock',
  40,
  24,
  () => box(0, 0, 40, 24, 12, '#1a0e08', '', 0, 'fill-opacity=".78"') + box(1, 1, 38, 22, 11, 'none', C.gold2, 1),
);
// Keeps the name apart from those of the buildings behind it.
piece('nameplate', 40, 24, () => box(0, 0, 40, 24, 12, '#1a0e08', '', 0, 'fill-opacity=".88"'));

// The menu at the foot of the city and of the main screens.

const menu = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/menu/${name}.png`, () => picture(width, height, draw));
// Below the bar the wood goes on: tall phones have room there.
menu('bar', 64, 220, () => {
  // The wood starts at y = 8. The 8 units above it hold a shadow, clear at the top and darker
  // towards the bar, which falls on whatever lies behind.
  return (
    box(0, 8, 64, 212, 0, bands([0, '#6f4229'], [0.12, '#54311f'], [0.5, '#311b11'], [1, '#1f110a'])) +
    box(0, 8, 64, 7, 0, C.ink) +
    box(0, 9.5, 64, 4, 0, fade('#ffe6a4', C.gold2)) +
    box(0, 19, 64, 1.5, 0, C.gold3, '', 0, 'opacity=".8"') +
    box(0, 0, 64, 8, 0, bands([0, '#000', 0], [1, '#000', 0.35]))
  );
});
/** What tall phones show below the menu, where they have their own bar. */
menu('skirt', 720, 96, () => {
  const key = 'M2 26V2H30V20H12V12H22';
  // 18 keys at steps of 40 fill the 720 exactly, so the pattern also goes on without a gap from
  // one picture to the next.
  const keys = Array.from({ length: 18 }, (_, i) => at(i * 40 + 4, 16, line(key, C.gold3, 2.4))).join('');
  return (
    box(0, 0, 720, 2, 0, '#160c07') +
    box(0, 2, 720, 1.5, 0, C.gold3, '', 0, 'opacity=".55"') +
    `<g opacity=".42">${keys}</g>` +
    box(0, 50, 720, 1.5, 0, C.gold3, '', 0, 'opacity=".3"')
  );
});
menu('chosen', 104, 240, () => {
  // The outline goes down to 244 in a picture of 240. Its lower edge is thereby cut off, and the
  // tab seems to run on below.
  const d = 'M6 244V26Q6 20 12 18Q34 14 52 3Q70 14 92 18Q98 20 98 26V244Z';
  return (
    shape(d, bands([0, '#e9604c'], [0.24, '#b73428'], [0.53, '#7a1c15'], [1, '#3d0e0a']), 3.5) +
    `<path d="M11 244V27Q11 23 15 22Q36 18 52 9Q68 18 89 22Q93 23 93 27V244" fill="none" stroke="${C.gold}" stroke-width="2.4"/>` +
    `<path d="M14 60V30Q36 24 52 15Q68 24 90 30V60Q52 72 14 60Z" fill="#fff" fill-opacity=".1"/>` +
    lozenge(52, 5, 5.5, '#ffe9ac')
  );
});
const tabs: Record<string, () => string> = {
  city: () => at(50, 94, building('301'), 0.37),
  heroes: () => painted('samurai-helmet', tones.gold),
  tech: () => painted('abacus', tones.copper),
  campaign: () => painted('crossed-swords', tones.silver),
  guild: () => things.banner(tones.red, 'linked-rings'),
  growth: () => things.lotus(),
  plays: () => painted('archery-target', tones.orange),
};
// The name of the tab is the file name, and the drawings fit the same 100 units as those of the
// shelf.
for (const [name, draw] of Object.entries(tabs)) menu(name, 68, 68, () => `<g transform="scale(.68)">${draw()}</g>`);
menu('help', 72, 72, () => emblem(72, 'shaking-hands', '#2f7a5c'));

// What grows: a card for each, with its own corner of the world.

const growth = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/GamePlayList/${name}.png`, () => picture(width, height, draw));
growth('card', 140, 140, () => cell(140, ['#8a5a3a', '#3a2115']));
/**
 * Each entry gives the light, the landscape and the thing that stands before it. The key is both
 * the file name and an argument of `view`.
 */
const places: Record<string, [mood: MoodName, place: Place, content: () => string]> = {
  merits: ['dusk', 'temple', () => things.roll(tones.red)],
  market: ['day', 'city', () => things.coin()],
  mounts: ['spring', 'plain', () => painted('horse-head', tones.wood)],
  furnace: ['dusk', 'camp', () => things.hammer()],
  confidants: ['spring', 'garden', () => things.fan(tones.pink)],
  store: ['autumn', 'village', () => things.chest()],
  weapons: ['night', 'peaks', () => painted('broadsword', tones.blue)],
  gods: ['spirit', 'peaks', () => things.lotus()],
};
// The pale circle is centred on 226, 80. The content is moved by 176, 30, so a drawing of 100
// units has its middle at the same point. The dark veil is laid over the landscape but under these
// two, so it does not dim them.
for (const [name, [mood, place, content]] of Object.entries(places))
  growth(name, 298, 204, () =>
    clipped(
      '<rect width="298" height="204" rx="9"/>',
      view(298, 204, name, { mood, place, horizon: 0.5 }) +
        `<rect width="298" height="204" fill="${bands([0, '#140a06', 0], [0.5, '#140a06', 0.1], [1, '#140a06', 0.85])}"/>` +
        `<circle cx="226" cy="80" r="54" fill="#fff6d0" opacity=".28"/>` +
        at(176, 30, content()),
    ),
  );
// Has the size and the corner radius of the cards above, so it can stand in the place of any of
// them.
growth('locked', 298, 204, () => {
  return (
    box(0, 0, 298, 204, 9, fade('#4a3a30', '#261a14')) +
    at(184, 44, padlock(0, 0, 84)) +
    box(0, 120, 298, 84, 0, bands([0, '#140a06', 0], [1, '#140a06', 0.7]))
  );
});
