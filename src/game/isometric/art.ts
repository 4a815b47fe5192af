import { Resvg } from '@resvg/resvg-js';
import {
  type Art,
  at,
  atlas,
  box,
  C,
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
  rule,
  shape,
  type Tile,
  tile,
} from '#art';
import { type MapObject, writeMap } from './MapFile';
import { type MapSource, type ParsedMap, parseMap, type SourceCell } from './mapSource';
import { type Drawing, drawings } from './objects/art';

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

const drawingNames = Object.keys(drawings);

const objectNumber = (name: string, mood: number, army: number, variant: number) =>
  1_000_000 + mood * 100_000 + army * 10_000 + drawingNames.indexOf(name) * 100 + variant;

const drawingOf = (number: number): Drawing | undefined => drawings[drawingNames[Math.floor(number / 100) % 100]];

/** More than any object needs on each side of its (0, 0). */
const ROOM = 400;
const OUTLINE = 3;

function contentOf(number: number, x: number, y: number): string {
  const mood = moodNames[Math.floor(number / 100_000) % 10];
  const colour = armies[armyNames[Math.floor(number / 10_000) % 10]] ?? armies.yellow;
  const next = random(`object ${number}`);
  return at(x, y, drawingOf(number)!.draw({ mood, colour, next, variant: number % 100 }));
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
    // The box leaves out half of the outermost lines.
    const x = Math.floor(box.x) - OUTLINE;
    const y = Math.floor(box.y) - OUTLINE;
    const width = Math.ceil(box.x + box.width) + OUTLINE - x;
    const height = Math.ceil(box.y + box.height) + OUTLINE - y;
    extent = { x: x - ROOM, y: y - ROOM, width, height };
    extents.set(number, extent);
  }
  return extent;
}

function drawObject(number: number): Art {
  // Pictures of objects that no longer exist may still be in the build's folder.
  if (!drawingOf(number)) return picture(8, 8, () => '');
  const { x, y, width, height } = extentOf(number);
  const art = picture(width, height, () => contentOf(number, -x, -y));
  const light = drawingOf(number)!.shines ? undefined : lights[moodNames[Math.floor(number / 100_000) % 10]];
  return light ? { ...art, svg: scale => under(light, art.svg(scale)) } : art;
}

type Light = readonly [colour: string, share: number];

/** What the hour does to the colours of all that does not shine by itself. */
const lights: Partial<Record<MoodName, Light>> = {
  dawn: ['#f2b98a', 0.12],
  dusk: ['#7a4868', 0.2],
  night: ['#16264c', 0.42],
  snow: ['#dfeaf4', 0.12],
  war: ['#7a3a30', 0.2],
  spirit: ['#4f4a9a', 0.28],
};

/** Mixes all colours of a drawing with that of the light. */
const under = ([colour, share]: Light, svg: string) =>
  svg.replace(/(?<!url\()#([\da-f]{6}|[\da-f]{3}(?![\da-f]))/gi, (_, digits: string) => {
    const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
    return mix(`#${full}`, colour, share);
  });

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
  const others = [object, drawings[object].continuesTo];
  const continuesAt = (across: number, down: number) =>
    cells.some(other => other.col === col + across && other.row === row + down && others.includes(other.object));
  let sides = 0;
  if (continuesAt(0, -1)) sides |= 1;
  if (continuesAt(1, 0)) sides |= 2;
  if (continuesAt(0, 1)) sides |= 4;
  if (continuesAt(-1, 0)) sides |= 8;
  return sides;
}

/** Flowers or pebbles for some of the cells with grass. */
function decoration(ground: string | null, mood: string, next: () => number): string {
  if (ground !== 'meadow' && ground !== 'grove') return '';
  const chance = next();
  if (chance < 0.12) return mood === 'snow' ? '' : 'flowers';
  return chance < 0.17 ? 'pebbles' : '';
}

function armyNumber(name: string): number {
  const army = armyNames.indexOf(name);
  if (army < 0) throw new Error(`Unknown army "${name}". There are ${armyNames.join(', ')}`);
  return army;
}

/** Decides which pictures each cell shows. */
function layOut(source: MapSource) {
  const map = parseMap(source);
  const mood = moodNames.indexOf(source.mood as MoodName);
  if (mood < 0) throw new Error(`Unknown mood "${source.mood}". There are ${moodNames.join(', ')}`);
  const army = armyNumber(source.army ?? 'yellow');
  const rival = armyNumber(source.rival ?? source.army ?? 'yellow');
  const next = random(source.rows);
  const cells = map.cells.map(cell => {
    const name = cell.object || decoration(cell.ground, source.mood, next);
    const chance = Math.floor(next() * 4);
    const variant = drawings[name]?.continuesTo ? sidesOf(cell, map) : chance;
    const object = name === '' ? 0 : objectNumber(name, mood, cell.isRivals ? rival : army, variant);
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

const picturesOf = (source: MapSource) =>
  new Set(layOut(source).cells.flatMap(({ tile, object }) => [tile, object].filter(number => number !== 0)));

const sources: MapSource[] = [];

/** Lets the build make the map file `res/cave/data/<number>.bin` and all its pictures. */
export function drawMap(number: number, source: MapSource): void {
  sources.push(source);
  file(`res/cave/data/${number}.bin`, () => {
    const map = layOut(source);
    const objects = new Set(map.cells.map(({ object }) => object).filter(object => object !== 0));
    return writeMap({ ...map, objects: Array.from(objects, placeOf) });
  });
  atlas(`res/cave/data/${number}pictures.atlas`, () => Array.from(picturesOf(source), id => `res/cave/img/${id}.png`));
}

rule(
  'res/cave/img/{number}.png',
  ({ number }) => (Number(number) < 10_000_000 ? drawObject(Number(number)) : drawTile(Number(number))),
  () => new Set(sources.flatMap(source => [...picturesOf(source)])),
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
