import { Resvg } from '@resvg/resvg-js';
import {
  type Art,
  at,
  box,
  C,
  camp,
  darker,
  disc,
  fade,
  file,
  glow,
  grounds,
  land,
  lighter,
  line,
  type MoodName,
  mix,
  moods,
  picture,
  question,
  random,
  rod,
  rule,
  shadow,
  shape,
  structures,
  type Tile,
  things,
  tile,
  yard,
} from '#art';
import { type MapObject, writeMap } from './MapFile';
import { type MapSource, type ParsedMap, parseMap, type SourceCell } from './mapSource';

// Tiles and objects have numbers instead of names. Each number is made up of all that decides how the picture looks.

const moodNames = Object.keys(moods) as MoodName[];
/** Colours of tents and banners. */
const armies: Record<string, string> = {
  yellow: '#e0b23a',
  red: '#c2412f',
  blue: '#3b6fa8',
  green: '#4b9a6e',
  purple: '#7d57a8',
  white: '#ded5bf',
};
const armyNames = Object.keys(armies);

// Objects.

interface Look {
  mood: MoodName;
  /** Colour of the army. */
  colour: string;
  /** Random numbers that are the same at each build. */
  next(): number;
  /** For objects that continue in the next cells: bits for the upper right, lower right, lower left and upper left side. */
  sides: number;
}

interface Drawing {
  /** Draws the object standing on (0, 0). */
  draw(look: Look): string;
  /** It continues in the next cells if they hold the same object. */
  continues?: boolean;
  /** It is part of the ground, and lies around (0, 0). */
  isFlat?: boolean;
}

const blossoms = ['#ffe27a', '#ffffff', '#f79ab6', '#c9a2f2'];

const flowers = (next: () => number) => {
  const colour = blossoms[Math.floor(next() * blossoms.length)];
  return Array.from({ length: 6 }, () => {
    const x = (next() - 0.5) * 54;
    const y = (next() - 0.5) * 24;
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="4.4" fill="${colour}" stroke="#3f6a2a" stroke-opacity=".5" stroke-width="1.6"/><circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="1.6" fill="#e8a13a"/>`;
  }).join('');
};

const fire = () =>
  `<circle cy="-16" r="56" fill="${glow('#ffb84f', '#ffb84f00', 0.5, 0.5)}" fill-opacity=".55"/>` +
  rod('M-24 0L20 -12M24 0L-20 -12', '#7a4e2c', 6, 5) +
  shape('M-18 -8Q-26 -34 -6 -48Q-4 -34 4 -38Q2 -58 12 -66Q10 -46 20 -36Q28 -20 16 -8Z', fade('#ffd75e', '#f0782c'), 3) +
  shape('M-8 -8Q-10 -24 2 -32Q12 -20 9 -8Z', '#fff2b0', 0);

const altar = (colour: string) =>
  shadow(0, 4, 82, 16, 0.3) +
  shape('M-78 0L-70 -16H70L78 0Z', fade('#cbbfa6', '#9a8c72')) +
  shape('M-60 -16L-54 -32H54L60 -16Z', fade('#ddd2ba', '#ab9d82')) +
  shape('M-26 -32V-56H26V-32Z', fade('#d8b04a', '#a8781e')) +
  at(0, -52, yard.censer(), 0.9) +
  at(-62, -14, camp.banner(colour, -3), 0.7) +
  at(62, -14, camp.banner(colour, 3), 0.7);

/** Stakes from the middle of the cell to each side where the palisade continues. */
const palisade = (joins: number) => {
  const stakes = (across: number, down: number) =>
    Array.from({ length: 5 }, (_, i) => {
      const x = across * (2 + i * 13);
      const y = down * (1 + i * 6.5);
      return { y, art: at(x, y, shape('M-7 3V-50L0 -62L7 -50V3Z', i % 2 ? '#a9794c' : '#96683c', 2.8)) };
    });
  const sides = [
    [1, -1],
    [1, 1],
    [-1, 1],
    [-1, -1],
  ] as const;
  const all = sides.flatMap(([across, down], i) => (joins & (1 << i) ? stakes(across, down) : []));
  const post = { y: 2, art: shape('M-9 7V-58L0 -72L9 -58V7Z', '#8a5c34', 3) };
  return [...all, post]
    .sort((a, b) => a.y - b.y)
    .map(({ art }) => art)
    .join('');
};

const drawings: Record<string, Drawing> = {
  tree: {
    draw: ({ mood, next }) => {
      const { trees } = moods[mood];
      return at(0, 0, trees[Math.floor(next() * trees.length)](), 1.45 + next() * 0.4);
    },
  },
  stone: { draw: ({ next }) => at(0, 0, land.stone(), 1.2 + next() * 0.5) },
  rock: {
    draw: () => at(22, -6, land.stone('#8f877a'), 2.1) + at(-26, 4, land.stone('#a39a8a'), 2.3) + at(26, 8, land.stone(), 1.1),
  },
  tent: {
    draw: ({ colour }) => at(0, 10, structures.tent(mix('#d0b07c', colour, 0.4), colour), 1.4),
  },
  tower: { draw: ({ colour }) => at(0, 8, structures.tower(mix('#8a6434', colour, 0.4)), 1.25) },
  palisade: { continues: true, draw: ({ sides }) => palisade(sides) },
  banner: { draw: ({ colour, next }) => at(0, 4, camp.banner(colour, -4 + next() * 8), 0.9) },
  barricade: { draw: () => at(0, 4, camp.barricade(), 0.85) },
  drum: { draw: () => at(0, 6, camp.drum(), 1) },
  spears: { draw: () => at(0, 6, camp.relics(), 0.85) },
  cart: { draw: () => shadow(0, 2, 46, 9, 0.3) + at(-6, 4, yard.cart(), 1.1) },
  jars: { draw: () => shadow(0, 6, 42, 9, 0.3) + at(0, 6, yard.jars(3), 1.25) },
  fire: { draw: fire },
  hut: { draw: () => at(0, 10, yard.hut(124), 1.25) },
  lantern: {
    draw: () => shadow(0, 3, 16, 5, 0.3) + rod('M0 0V-96H22', '#7a4c30', 5, 5) + at(0, -94, things.lantern(), 0.42),
  },
  altar: { draw: ({ colour }) => altar(colour) },
  flowers: { isFlat: true, draw: ({ next }) => flowers(next) },
  pebbles: {
    isFlat: true,
    draw: ({ next }) => at((next() - 0.5) * 20, 6, land.stone(), 0.4) + at((next() - 0.5) * 30, -2, land.stone(), 0.28),
  },
};
const drawingNames = Object.keys(drawings);

const objectNumber = (name: string, mood: number, army: number, variant: number) =>
  1_000_000 + mood * 100_000 + army * 10_000 + drawingNames.indexOf(name) * 100 + variant;

const drawingOf = (number: number): Drawing | undefined => drawings[drawingNames[Math.floor(number / 100) % 100]];

/** More than any object needs on each side of its (0, 0). */
const ROOM = 400;

function contentOf(number: number, x: number, y: number): string {
  const mood = moodNames[Math.floor(number / 100_000) % 10];
  const colour = armies[armyNames[Math.floor(number / 10_000) % 10]] ?? armies.yellow;
  const next = random(`object ${number}`);
  return at(x, y, drawingOf(number)!.draw({ mood, colour, next, sides: number % 100 }));
}

interface Extent {
  /** From the object's (0, 0) to the left and upper edges of its picture. */
  x: number;
  y: number;
  width: number;
  height: number;
}

const extents = new Map<number, Extent>();

/** Pictures have no empty margins: on a map there are hundreds of them, and weak devices take long over each pixel. */
function extentOf(number: number): Extent {
  let extent = extents.get(number);
  if (!extent) {
    const svg = picture(ROOM * 2, ROOM * 2, () => contentOf(number, ROOM, ROOM)).svg();
    const box = new Resvg(svg, { font: { loadSystemFonts: false } }).getBBox()!;
    const x = Math.floor(box.x);
    const y = Math.floor(box.y);
    const width = Math.ceil(box.x + box.width) - x;
    const height = Math.ceil(box.y + box.height) - y;
    extent = { x: x - ROOM, y: y - ROOM, width, height };
    extents.set(number, extent);
  }
  return extent;
}

function drawObject(number: number): Art {
  // Pictures of objects that no longer exist may still be in the build's folder.
  if (!drawingOf(number)) return picture(8, 8, () => '');
  const { x, y, width, height } = extentOf(number);
  return picture(width, height, () => contentOf(number, -x, -y));
}

// Tiles.

/** Each ground is drawn without an edge towards these. */
const joined: Record<string, readonly string[]> = {
  grove: ['grove'],
  path: ['path', 'paving', 'bridge'],
  paving: ['paving', 'path'],
  water: ['water', 'bridge'],
  bridge: ['water', 'bridge'],
};
/** The cells around a cell, clockwise from the upper right side. */
const around = [
  [0, -1],
  [1, -1],
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
  [-1, -1],
] as const;

const tileNumber = (mood: number, ground: Tile['ground'], joins: number, cliffs: number, variant: number) =>
  10_000_000 + mood * 1_000_000 + grounds.indexOf(ground) * 100_000 + joins * 100 + cliffs * 10 + variant;

const drawTile = (number: number): Art =>
  tile({
    mood: moodNames[Math.floor(number / 1_000_000) % 10],
    ground: grounds[Math.floor(number / 100_000) % 10],
    joins: Math.floor(number / 100) % 1000,
    cliffs: Math.floor(number / 10) % 10,
    variant: number % 10,
  });

function tileFor({ ground, col, row }: SourceCell, { cells, rows }: ParsedMap, mood: number, next: () => number): number {
  if (ground === null) return 0;
  const groundAt = (across: number, down: number) => {
    const isInside = row + down >= 0 && row + down < rows;
    return isInside ? (cells[(col + across) * rows + row + down]?.ground ?? null) : null;
  };
  let joins = 0;
  around.forEach(([across, down], i) => {
    const other = groundAt(across, down);
    if (other !== null && joined[ground]?.includes(other)) joins |= 1 << i;
  });
  // A corner counts only if both sides beside it are joined.
  for (const corner of [1, 3, 5, 7]) {
    const sides = (1 << (corner - 1)) | (1 << ((corner + 1) % 8));
    if ((joins & sides) !== sides) joins &= ~(1 << corner);
  }
  const cliffs = (groundAt(1, 0) === null ? 1 : 0) | (groundAt(0, 1) === null ? 2 : 0);
  if (ground === 'bridge') {
    const followsRows = groundAt(0, 1) !== 'water' && groundAt(0, -1) !== 'water';
    return tileNumber(mood, ground, joins, cliffs, followsRows ? 1 : 0);
  }
  // Only tiles without edges have variants, to keep the number of pictures low.
  const isPlain = ground === 'meadow' || joins === 255;
  return tileNumber(mood, ground, joins, cliffs, isPlain ? Math.floor(next() * 4) : 0);
}

// Maps.

/** Bits for the sides on which the object continues, as in `Look`. */
function sidesOf({ col, row, object }: SourceCell, { cells }: ParsedMap): number {
  const continuesAt = (across: number, down: number) =>
    cells.some(other => other.col === col + across && other.row === row + down && other.object === object);
  let sides = 0;
  if (continuesAt(0, -1)) sides |= 1;
  if (continuesAt(1, 0)) sides |= 2;
  if (continuesAt(0, 1)) sides |= 4;
  if (continuesAt(-1, 0)) sides |= 8;
  return sides;
}

/** Flowers or pebbles for some of the cells with grass. */
function decoration(ground: string | null, next: () => number): string {
  if (ground !== 'meadow' && ground !== 'grove') return '';
  const chance = next();
  if (chance < 0.12) return 'flowers';
  return chance < 0.17 ? 'pebbles' : '';
}

/** Decides which pictures each cell shows. */
function layOut(source: MapSource) {
  const map = parseMap(source);
  const mood = moodNames.indexOf(source.mood as MoodName);
  if (mood < 0) throw new Error(`Unknown mood "${source.mood}". There are ${moodNames.join(', ')}`);
  const army = armyNames.indexOf(source.army ?? 'yellow');
  if (army < 0) throw new Error(`Unknown army "${source.army}". There are ${armyNames.join(', ')}`);
  const next = random(source.rows);
  const cells = map.cells.map(cell => {
    const name = cell.object || decoration(cell.ground, next);
    const chance = Math.floor(next() * 4);
    const variant = drawings[name]?.continues ? sidesOf(cell, map) : chance;
    const object = name === '' ? 0 : objectNumber(name, mood, army, variant);
    return { isWalkable: cell.isWalkable, tile: tileFor(cell, map, mood, next), object };
  });
  return { cols: map.cols, rows: map.rows, cells };
}

/** The middle of a cell, from the top left corner of its tile. */
const MIDDLE = { x: 68, y: 36.5 };

function placeOf(number: number): MapObject {
  const { x, y } = extentOf(number);
  const isFlat = drawingOf(number)?.isFlat ?? false;
  const origin = isFlat ? MIDDLE : { x: 0, y: 0 };
  return { id: number, x: origin.x + x, y: origin.y + y, isFlat, layer: 1 };
}

const sources: MapSource[] = [];

/** Lets the build make the map file `res/cave/data/<number>.bin` and all its pictures. */
export function drawMap(number: number, source: MapSource): void {
  sources.push(source);
  file(`res/cave/data/${number}.bin`, () => {
    const map = layOut(source);
    const objects = new Set(map.cells.map(({ object }) => object).filter(object => object !== 0));
    return writeMap({ ...map, objects: Array.from(objects, placeOf) });
  });
}

rule(
  'res/cave/img/{number}.png',
  ({ number }) => (Number(number) < 10_000_000 ? drawObject(Number(number)) : drawTile(Number(number))),
  () => {
    const cells = sources.flatMap(source => layOut(source).cells);
    return new Set(cells.flatMap(({ tile, object }) => [tile, object]).filter(number => number !== 0));
  },
);

// Backgrounds, visible beyond the edges of a map: 1 is a sea of clouds, 2 a river. They are shown at twice this size.
rule('res/cave/bg/{number:1-2}.jpg', ({ number }) =>
  picture(360, 840, () => {
    const isRiver = number === '2';
    const next = random(`below ${number}`);
    const sky = isRiver ? fade('#5aa4b8', '#3d839c', '#2d6a84') : fade('#a9c4cc', '#c6d6d2', '#dfe3d2');
    const clouds = Array.from({ length: 26 }, (_, i) =>
      land.cloud(Math.round(next() * 360), i * 34, 0.7 + next() * 1.1, '#ffffff', isRiver ? 0.08 : 0.3),
    );
    return box(0, 0, 360, 840, 0, sky) + clouds.join('') + (isRiver ? land.waves(0, 0, 360, 840, 'river below') : '');
  }),
);

// The marker above the player's figure, and the ring under its feet.

const arrow = () =>
  picture(
    44,
    50,
    () => shape('M22 46L6 24H15V6H29V24H38Z', fade('#fff0a8', '#f2b53a', '#c77a16'), 3.6) + line('M19 10V27', '#fff', 3, 0.6),
  );
rule('com/cave/iconzuobiaodian.png', arrow);
rule('com/battlefield/iconzuobiaodian.png', arrow);
rule('com/cave/jyzn_img_quan.png', () =>
  picture(
    154,
    80,
    () =>
      `<ellipse cx="77" cy="40" rx="60" ry="29" fill="${glow('#ffe27a00', '#ffe27a', 0.5, 0.5)}" fill-opacity=".5"/>` +
      `<ellipse cx="77" cy="40" rx="58" ry="28" fill="none" stroke="${C.ink}" stroke-opacity=".35" stroke-width="7"/>` +
      `<ellipse cx="77" cy="40" rx="58" ry="28" fill="none" stroke="#ffe27a" stroke-width="3.6"/>` +
      [19, 135].map(x => disc(x, 40, 4, '#fff4c4', 2)).join(''),
  ),
);

// Signs above people: they have a question, or something to say. They float there like those on a map of a town.
const sign = (colour: string, mark: string) =>
  picture(
    50,
    60,
    () =>
      shape(
        'M25 57L17 44Q4 38 4 24Q4 4 25 4Q46 4 46 24Q46 38 33 44Z',
        fade(lighter(colour, 0.35), colour, darker(colour, 0.2)),
        3.6,
      ) + mark,
  );
rule('com/cave/frame_wenhao.png', () => sign('#3f9a78', question(12, 10.5, 27, '#fff4d8')));
rule('com/cave/frame_gantanhao.png', () =>
  sign('#d0492f', shape('M20.5 11H29.5L27.6 27H22.4Z', '#fff4d8', 2.4) + disc(25, 33.5, 3.6, '#fff4d8', 2.4)),
);
