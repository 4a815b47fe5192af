/*
 * Paints the still ground of the city and of the village as strings of SVG. Both functions lay
 * their layers from back to front: sky, land, ways, and then what stands upright, sorted by its
 * foot so that nearer things cover farther ones. Plants are scattered by growth, which reads the
 * same streets, plots and river that are painted, so they keep clear when the plan changes.
 * Randomness comes from generators named by a string, and adding or removing one draw shifts
 * whatever is drawn after it.
 */
import { at, bands, box, C, clipped, fade, line, random, shape } from '../kit';
import { gate, house, tower, wall } from '../scenery/buildings';
import { bamboo, blossom, cloud, hills, meadow, mountains, pine, stone, tree, waves } from '../scenery/land';
import { fence } from './buildings/parts';
import { along, band, smooth } from './curve';
import { afloat, ornaments, waterGate } from './ornaments';
import { citySize, clearings, type Point, plots, streets } from './plan';

/**
 * The height on the map at which the wall stands. Homes, woods and plants count their y from it.
 */
const WALL = 404;

/** Its middle, and how wide it is there. */
const river = [
  ...[
    [1273, 392, 44],
    [1272, 430, 46],
    [1262, 565, 56],
    [1215, 700, 62],
    [1190, 855, 70],
    [1150, 1000, 78],
  ],
  ...[
    [1160, 1120, 84],
    [1172, 1224, 92],
    [1130, 1400, 112],
    [1085, 1600, 140],
    [1070, 1830, 190],
  ],
] as [number, number, number][];

/**
 * Closed by a straight side at x 2950, so the winding shore is on the left.
 */
const lake =
  'M2950 930Q2820 900 2740 960Q2640 990 2560 1000Q2470 1030 2492 1120Q2520 1200 2480 1260Q2440 1340 2530 1400Q2560 1480 2500 1560Q2470 1660 2560 1800H2950Z';

/**
 * The fill covers the inner half of the strokes below it, so of the 20 wide sand 10 show outside
 * the water. The bright strokes are clipped to the water and show their inner half instead, as
 * shallows along the bank.
 */
const water = (d: string) =>
  `<path d="${d}" fill="none" stroke="#8f7a48" stroke-width="26" stroke-linejoin="round" stroke-opacity=".35"/>` +
  `<path d="${d}" fill="none" stroke="#e8d9a4" stroke-width="20" stroke-linejoin="round"/>` +
  `<path d="${d}" fill="#4fa9c6" stroke="#2f7f9c" stroke-width="5" stroke-linejoin="round"/>` +
  clipped(
    `<path d="${d}"/>`,
    `<path d="${d}" fill="none" stroke="#9fe0e6" stroke-width="34" stroke-opacity=".45"/><path d="${d}" fill="none" stroke="#c9f1ee" stroke-width="13" stroke-opacity=".7"/>`,
  );

/**
 * Joins the lines into one path and lays each tone for all of them before the next, so streets run
 * into each other at a crossing without an edge between them. A width of 76 is drawn as 92, 82, 76
 * and 64.
 */
const street = (lines: readonly (readonly Point[])[], width: number, [edge, low, high]: readonly [string, string, string]) => {
  const d = lines.map(smooth).join('');
  return line(d, '#5f7a34', width + 16, 0.28) + line(d, edge, width + 6) + line(d, low, width) + line(d, high, width - 12);
};

/** Slabs, a little darker and lighter than the rest. */
function paving(lines: readonly (readonly Point[])[], width: number, seed: string): string {
  const next = random(seed);
  let dark = '';
  let light = '';
  for (const [x, y] of lines.flatMap(along))
    for (let i = 0; i < 2; i++) {
      // With a width of 76 a slab lies up to 27 from the middle of the street and is 8 to 20 long,
      // which keeps it on the paved part.
      const slab = `M${(x - 10 + next() * 20).toFixed(0)} ${(y + (next() - 0.5) * (width - 22)).toFixed(0)}h${(8 + next() * 12).toFixed(0)}`;
      if (next() < 0.5) dark += slab;
      else light += slab;
    }
  return line(dark, '#b99a62', 4, 0.4) + line(light, '#fff6da', 4, 0.6);
}

/**
 * Planks stand at the eighths of the width, from -48 to 48 in steps of 16 for a bridge of 128, and
 * rise by up to 6 towards the middle. Posts follow the arch of the rail through 1 - t * t, which
 * lifts the middle one by 14 and the outer ones by 0.
 */
const bridge = (x: number, y: number, width: number, turn: number) =>
  at(
    x,
    y,
    `<ellipse cy="34" rx="${width / 2 - 12}" ry="10" fill="#123c4c" fill-opacity=".35"/>` +
      shape(`M${-width / 2} 30Q0 4 ${width / 2} 30V44Q0 18 ${-width / 2} 44Z`, fade('#a99878', '#7d6c50'), 4) +
      shape(`M${-width / 2} -22Q0 -48 ${width / 2} -22V30Q0 4 ${-width / 2} 30Z`, fade('#efe0bd', '#d8c194'), 4) +
      line(
        Array.from({ length: 7 }, (_, i) => `M${-width / 2 + ((i + 1) * width) / 8} ${-28 + Math.abs(i - 3) * 2}v48`).join(''),
        '#b39a6c',
        3,
        0.6,
      ) +
      [-24, 28]
        .map(
          rail =>
            line(`M${-width / 2} ${rail - 8}Q0 ${rail - 34} ${width / 2} ${rail - 8}`, C.ink, 11) +
            line(`M${-width / 2} ${rail - 8}Q0 ${rail - 34} ${width / 2} ${rail - 8}`, '#c4412f', 5.5) +
            [-1, -0.5, 0, 0.5, 1]
              .map(t => shape(`M${(t * width) / 2 - 4} ${rail + 2 - (1 - t * t) * 14}v-24h8v24Z`, '#d8553f', 3))
              .join(''),
        )
        .join(''),
    1,
    turn,
  );

/** A trodden yard before a building, and the way from it to the nearest street. */
function yards(places: readonly number[]): string {
  const all = Object.values(streets).flat().flatMap(along);
  // Searches the points along the streets for the nearest one; of two equally near the earlier
  // stays. There must be at least one point, since reduce has no value to start from.
  const paths = places.map(place => {
    const [x, y] = plots[place];
    const near = all.reduce((best, point) =>
      Math.hypot(point[0] - x, point[1] - y) < Math.hypot(best[0] - x, best[1] - y) ? point : best,
    );
    return `M${x} ${y}L${near.map(Math.round).join(' ')}`;
  });
  const yard = (place: number, rx: number, ry: number, fill: string) =>
    `<ellipse cx="${plots[place][0]}" cy="${plots[place][1] - 14}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
  // Paths and yards take turns tone by tone, so a path opens into its yard without a rim across
  // the mouth.
  return (
    line(paths.join(''), '#5f7a34', 44, 0.25) +
    places.map(place => yard(place, 148, 46, '#5f7a3440')).join('') +
    line(paths.join(''), '#d3b57c', 34) +
    places.map(place => yard(place, 138, 40, '#d3b57c')).join('') +
    line(paths.join(''), '#e7cf9d', 22) +
    places.map(place => yard(place, 126, 33, '#e7cf9d')).join('')
  );
}

/**
 * The art is drawn about (0, 0), with x and y as its foot. They are applied by place, which needs
 * y for sorting too.
 */
interface Thing {
  x: number;
  y: number;
  art: string;
}

/**
 * Returns a function, so that a tree is drawn when it is picked from a grove's kinds.
 */
const roundTree = (colour: string) => () => tree(colour);

/** Trees in groves, flowers and rocks wherever nobody walks or builds. */
function growth(width: number, isWild: boolean, built: readonly number[]): Thing[] {
  const next = random(isWild ? 'wild' : 'city');
  const ways = [...Object.values(streets).flat().flatMap(along), ...along(river)];
  // A spot is free outside the boxes around buildings and clearings and at a distance from the
  // ways. That distance is stretched below a way: a room of 62 needs about 148 straight below it
  // but only 52 above. The city also keeps the corner of the lake empty.
  const isFree = (x: number, y: number, room: number) =>
    built.every(place => {
      // A building at (500, 800) keeps x 342 to 658 and y 650 to 912 free of plants.
      const [px, py] = plots[place];
      return Math.abs(px - x) > 158 || y < py - 150 || y > py + 112;
    }) &&
    [...clearings, ...(isWild ? [] : ornaments)].every(([px, py]) => Math.abs(px - x) > 84 || y < py - 90 || y > py + 90) &&
    // What grows below a street would hide it with its crown.
    ways.every(([px, py]) => Math.hypot(px - x, (y - py) * (y > py ? 0.42 : 1.2)) > room) &&
    (isWild || x < 2440 || y < 860);
  const kinds = [
    [roundTree('#4f9a4c'), roundTree('#6cb04f'), roundTree('#4f9a4c')],
    [() => pine(), () => pine('#4a8062'), roundTree('#5da04a')],
    [blossom, blossom, roundTree('#7dbb56')],
    [() => bamboo('#5f9a48'), () => bamboo('#72ad52')],
  ];
  const things: Thing[] = [];
  for (let grove = 0; grove < width / 9; grove++) {
    const x = next() * width;
    const y = WALL + 20 + next() * (citySize.height - WALL);
    // The power favours the first kinds: round trees come for numbers below about 0.37, bamboo for
    // those above about 0.81.
    const kind = kinds[Math.floor(next() ** 1.4 * kinds.length)];
    // Tries 2 to 5 plants for a grove in the city and 2 to 7 in the wild.
    for (let i = 2 + Math.floor(next() * (isWild ? 6 : 4)); i > 0; i--) {
      const tx = x + (next() - 0.5) * 150;
      const ty = y + (next() - 0.5) * 90;
      // Height counts one and a half times, so two plants may stand 30 apart one behind the other
      // but need more than 44 side by side.
      const isApart = things.every(thing => Math.hypot(thing.x - tx, (thing.y - ty) * 1.5) > 44);
      // A rejected plant is not tried again and takes no numbers for its size and kind.
      if (!isFree(tx, ty, 62) || !isApart || tx < -20 || tx > width + 20) continue;
      const size = 0.8 + next() * 0.42;
      things.push({ x: tx, y: ty, art: at(0, 0, kind[Math.floor(next() * kind.length)](), size) });
    }
  }
  // Comes after the groves and fills what they left, so width / 40 is an upper limit.
  for (let i = 0; i < width / 40; i++) {
    const x = next() * width;
    const y = WALL + 40 + next() * (citySize.height - WALL);
    if (isFree(x, y, 50) && things.every(thing => Math.hypot(thing.x - x, thing.y - y) > 50))
      things.push({ x, y, art: at(0, 0, next() < 0.3 ? stone('#b3a992') : flowers(next), 0.7) });
  }
  return things;
}

/**
 * Uses the caller's generator: one number for the colour of the whole patch, then two for the
 * place of each of its 7 flowers.
 */
function flowers(next: () => number): string {
  const colour = ['#ffe27a', '#ffffff', '#f79ab6', '#c9a2f2'][Math.floor(next() * 4)];
  return Array.from({ length: 7 }, () => {
    const x = (next() - 0.5) * 70;
    const y = (next() - 0.5) * 34;
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="5.5" fill="${colour}" stroke="#3f6a2a" stroke-opacity=".5" stroke-width="2"/><circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="2" fill="#e8a13a"/>`;
  }).join('');
}

/** Homes of those who have no building of their own to show: low roofs along the wall. */
function homes(): Thing[] {
  const next = random('homes');
  const tiles = ['#6f8a96', '#8a7a68', '#7a8f7a', '#9a7a62'];
  const things: Thing[] = [];
  for (let x = 40; x < citySize.width; x += 74 + next() * 40) {
    // Leaves gaps for the gate at 1490 and for the river where it passes the wall.
    if (Math.abs(x - 1490) < 130 || Math.abs(x - 1272) < 66) continue;
    const y = WALL + 14 + next() * 14;
    things.push({
      x,
      y,
      art: at(0, 0, house({ width: 104, tile: tiles[Math.floor(next() * 4)], terrace: 4, wall: '#e9dcbf' }), 0.56),
    });
  }
  return things;
}

/** The edge of the woods, where later a wall will stand. */
function forest(width: number): Thing[] {
  const next = random('forest');
  const trees = [() => pine(), () => pine('#4a8062'), () => tree('#4f8f48'), () => tree('#5f9f4c')];
  // Trees step by 33.8 and wrap at the width + 20, and each wrap begins a row 22 lower. A width of
  // 1000 gives 77 trees in three rows, the last one not full.
  return Array.from({ length: Math.round(width / 13) }, (_, i) => ({
    x: (i * 13 * 2.6) % (width + 20),
    y: WALL - 34 + Math.floor((i * 13 * 2.6) / (width + 20)) * 22 + next() * 10,
    art: at(0, 0, trees[Math.floor(next() * 4)](), 0.95 + next() * 0.35),
  }));
}

const thing = ([x, y, draw, size = 1]: (typeof ornaments)[number]): Thing => ({ x, y, art: at(0, 0, draw(), size) });

/**
 * Sorts the given array itself, which is fine for the fresh arrays passed to it; a shared list has
 * to be copied first.
 */
const place = (things: Thing[]) =>
  things
    .sort((a, b) => a.y - b.y)
    .map(({ x, y, art }) => at(Math.round(x), Math.round(y), art))
    .join('');

/**
 * From far to near, the ridges get lower and greener.
 */
const sky = (width: number) =>
  box(0, 0, width, 430, 0, fade('#86ccec', '#c9ebf2', '#f4f8e4')) +
  [140, 620, 1060, 1660, 2140, 2640].map((x, i) => cloud(x, 78 + (i % 3) * 38, 1 + (i % 2) * 0.35, '#fff', 0.85)).join('') +
  mountains(width, 340, 268, '#8fbfd0', '#f4f8e4', 'city far') +
  mountains(width, 356, 168, '#79b59c', '#cfe39a', 'city near') +
  hills(width, 338, 34, '#9fcc6c', 'city hills');

/** The wide land at the edge of the wilderness where everybody begins. */
export function villageGround(width: number): string {
  const { height } = citySize;
  const dirt = ['#9d8450', '#c9ab70', '#d9bf88'] as const;
  // Plots to keep free of trees here, not the full list that the city uses.
  const built = [1, 3, 4, 13, 14, 24, 25];
  // Streets and sky are laid out for the whole city, so the clip cuts them off at the width of the
  // village.
  return clipped(
    `<rect width="${width}" height="${height}"/>`,
    sky(citySize.width) +
      box(0, 352, width, height - 352, 0, bands([0, '#a9c96c'], [0.5, '#93b95e'], [1, '#7ba24f'])) +
      meadow(width, WALL, height, 'village meadow', '#c3da86', '#678f40') +
      place(forest(width)) +
      [100, 300, 500, 700].map(x => at(x, WALL + 38, fence(200))).join('') +
      street(streets.lanes, 34, dirt) +
      street(streets.avenues, 46, dirt) +
      place(growth(width, true, built)),
  );
}

export function cityGround(): string {
  const { width, height } = citySize;
  const built = Object.keys(plots).map(Number);
  // Plots without a yard still count as built, so growth keeps its trees off them.
  const withYard = built.filter(id => (id < 24 || id > 28) && ![18, 21, 23].includes(id));
  // Lanes come before the yards and avenues after them, so the paths to the houses end under the
  // avenues. The bridges follow both water and streets, as they have to cover the two where they
  // cross.
  return (
    sky(width) +
    box(0, 352, width, height - 352, 0, bands([0, '#b4d873'], [0.5, '#9ccb62'], [1, '#82b652'])) +
    meadow(width, WALL, height, 'city meadow', '#cbe58c', '#6fa445') +
    at(width / 2, WALL - 8, wall(2900)) +
    [70, 430, 790, 1130, 1850, 2110, 2790].map(x => at(x, WALL - 4, tower(), 0.98)).join('') +
    at(1490, WALL - 2, gate(230, '#8a7a68'), 0.86) +
    water(band(river)) +
    water(lake) +
    waves(2540, 1020, 330, 700, 'lake') +
    at(1273, WALL + 2, waterGate()) +
    place(afloat.map(thing)) +
    place(homes()) +
    street(streets.lanes, 50, ['#b3935a', '#d3b57c', '#e3ca96']) +
    yards(withYard) +
    street(streets.avenues, 76, ['#a88c58', '#dcc79c', '#efe0bd']) +
    line('M1490 404V530', '#efe0bd', 62) +
    paving(streets.avenues, 76, 'paving') +
    bridge(1262, 566, 128, -5) +
    bridge(1192, 858, 138, -6) +
    bridge(1174, 1224, 158, 1) +
    place([...growth(width, false, built), ...ornaments.map(thing)])
  );
}
