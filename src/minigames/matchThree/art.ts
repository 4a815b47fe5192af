/*
 * Draws the pictures of the game and writes its tables as JSON. Each rule or file names a path
 * that the scenes or the code ask for, so names and sizes here must agree with theirs. The card
 * and its kinds are shared: they serve the cards in play as well as the heaps on the title and
 * loss pictures.
 */
import { at, box, C, cell, fade, file, glow, light, line, picture, random, rarity, rule, thing, things, view } from '#art';
import { items, texts } from './tables';

const folder = 'com/MiniGame/threeEliminate';

/**
 * The start screen loads these paths and the player manager reads them, so neither name nor folder
 * can change here alone.
 */
const json = (name: string, value: unknown) =>
  file(`res/image/${folder}/json/${name}.json`, () => Buffer.from(JSON.stringify(value)));
json('Item', items);
json(
  'Text',
  Object.entries(texts).map(([key, value]) => ({ key, value })),
);
json(
  'Shop',
  items.map(({ ID }) => ID),
);

const plain = (name: string, width: number, height: number, draw: () => string) =>
  rule(`${folder}/${name}.png`, () => picture(width, height, draw));

// The cards.

const { tones } = things;

/** Told apart at a glance: no two share both shape and colour. */
const kinds: readonly (() => string)[] = [
  () => things.peach(),
  () => things.lantern(),
  () => things.ingot(),
  () => things.gem(tones.blue),
  () => things.fan(tones.jade),
  () => things.gourd(),
  () => things.mooncake(),
  () => things.book(tones.purple),
  () => things.dumpling(),
  () => things.wine(),
  () => things.key(),
  () => things.lotus(),
  () => things.hourglass(),
  () => things.banner(tones.blue),
  () => things.pearl(),
  () => things.firework(),
  () => things.hammer(),
  () => things.feather(),
  () => things.crystal(),
  () => things.pendant(),
];
// File numbers start at 1 and the list at 0: card type 0 asks for game1.png and gets the peach.
// Low levels draw from the front of the list, the first one from five kinds, so its order decides
// which are met early.
rule(`${folder}/Game/game{kind:1-20}.png`, ({ kind }) => picture(76, 76, () => at(3, 3, kinds[Number(kind) - 1](), 0.7)));

/**
 * Painted from the back: dark outline, green edge, pale face, shine. The face ends at 88 and the
 * edge at 96, so 8 of green show below and give the card its thickness.
 */
const card = () =>
  box(1, 1, 93, 98, 15, C.ink) +
  box(4, 10, 87, 86, 12, fade('#57a883', '#2f7557')) +
  box(4, 4, 87, 84, 12, fade('#fffdf2', '#f3e2b8')) +
  light('M12 8H83Q87 8 87 14V18H8V14Q8 8 12 8Z', 0.7);
/** One that lies about, by its middle. */
const thrown = (x: number, y: number, kind: number, scale: number, turn: number) =>
  at(x, y, at(-47, -50, card() + at(12, 10, kinds[kind](), 0.7)), scale, turn);
plain('Game/card', 95, 100, card);
plain('Game/mask', 95, 100, () => '<rect x="1" y="1" width="93" height="98" rx="15" fill="#1b1430" fill-opacity=".55"/>');

// The table that they lie on.

const cloud = (x: number, y: number, scale: number) =>
  at(x, y, line('M0 0q-26 0 -26 -20q0 -20 22 -20q8 -24 34 -18q22 6 20 26q24 -2 24 16q0 16 -22 16Z', '#ffffff', 4, 0.07), scale);
rule(`${folder}/Game/game_bg.jpg`, () =>
  picture(720, 1680, () => {
    const next = random('table');
    const clouds = Array.from({ length: 26 }, (_, i) =>
      cloud((i % 3) * 260 + next() * 120, Math.floor(i / 3) * 190 + next() * 90, 0.9 + next() * 0.7),
    );
    return `<rect width="720" height="1680" fill="${glow('#3f8f86', '#1d4f57', 0.8, 0.4)}"/>${clouds.join('')}`;
  }),
);

/** Seven slots of a card's width. */
plain('Game/socket', 695, 132, () => {
  // One slot every 95, the width of a card. The tray's box starts at 15 in the scene, so the card
  // in slot 2 covers 205 to 300 and its hollow 208 to 297, 3 in from each side. The number must
  // equal SLOTS in the game panel.
  const slots = Array.from(
    { length: 7 },
    (_, i) => `<rect x="${18 + i * 95}" y="19" width="89" height="94" rx="12" fill="#000" fill-opacity=".28"/>`,
  );
  return (
    box(1, 1, 693, 130, 22, C.ink) +
    box(5, 5, 685, 120, 18, fade('#a8693c', '#6f3f22')) +
    `<rect x="10" y="10" width="675" height="110" rx="14" fill="#3a2013" stroke="${C.gold}" stroke-width="3"/>` +
    slots.join('')
  );
});
plain(
  'Game/prop',
  196,
  100,
  () =>
    box(1, 1, 194, 98, 24, C.ink) +
    box(5, 5, 186, 86, 20, fade('#a8693c', '#6f3f22')) +
    `<rect x="9" y="9" width="178" height="78" rx="16" fill="none" stroke="${C.gold}" stroke-width="3"/>` +
    light('M22 12H174Q182 12 184 24H12Q14 12 22 12Z', 0.2),
);
plain(
  'Game/loss',
  420,
  190,
  () =>
    thrown(80, 100, 0, 1.15, -16) + thrown(160, 100, 3, 1.15, -5) + thrown(250, 100, 1, 1.15, 6) + thrown(340, 100, 8, 1.15, 15),
);

// What the player has.

plain('Public/gold', 96, 96, () => at(0, 0, things.coin(), 0.96));
const emblems: Record<string, () => string> = {
  stamina: () => at(3, 3, things.gourd(tones.jade), 0.9),
  revive: () => at(3, 3, things.flask(tones.red), 0.9),
  out: () => thing('upgrade', 8, 8, 80, '#ffd873'),
  undo: () => thing('anticlockwise-rotation', 8, 8, 80, '#8fd0f2'),
  shuffle: () => thing('cycle', 8, 8, 80, '#a9e08a'),
};
// Each name in the pattern needs an entry in emblems, or there is no function to call for it.
rule(`${folder}/Public/{item:stamina|revive|out|undo|shuffle}.png`, ({ item }) => picture(96, 96, emblems[item]));

plain('Shop/item_content', 112, 112, () => cell(112, rarity[0]));
plain(
  'Shop/chosen',
  128,
  128,
  () => `<rect x="4" y="4" width="120" height="120" rx="18" fill="none" stroke="${C.gold2}" stroke-width="7"/>`,
);
rule(`${folder}/Shop/shop_bg.png`, () =>
  picture(720, 1680, () => view(720, 1680, 'card shop', { mood: 'dusk', place: 'village', horizon: 0.3 })),
);

/**
 * Each row holds x, y, kind and turn. They are painted in order, so the last, upright in the
 * middle, lies on top.
 */
const pile = [
  [190, 1010, 1, -14],
  [530, 1000, 7, 12],
  [290, 960, 4, -5],
  [440, 955, 2, 6],
  [230, 880, 3, 8],
  [500, 870, 5, -9],
  [360, 900, 0, 0],
];
rule(`${folder}/Login/login_bg.jpg`, () =>
  picture(
    720,
    1680,
    () =>
      view(720, 1680, 'cards title', { mood: 'spring', place: 'temple', horizon: 0.5, open: true }) +
      pile.map(([x, y, kind, turn]) => thrown(x, y, kind, 1.7, turn)).join(''),
  ),
);
