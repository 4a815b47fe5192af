/*
 * Draws the world's landscape as SVG text for whichever rectangle of the map is asked for. Towns
 * and roads come from the plan; borders, waters, ranges and sights are listed here, and groves,
 * clouds and waves are strewn by seeded chance. The first call of worldPart turns all of these
 * into Things, kept in one shared layout, and every call then picks those whose reach touches its
 * rectangle. So a thing that straddles two tiles stands at the same place in both. The order in
 * which worldPart joins the layers decides what covers what.
 */
import { at, box, C, curve, darker, land, lighter, line, mix, random, structures, things } from '#art';
import { mapSize, roads, townOf, towns } from '../plan';
import { deadTree, dune, fields, ice, junk, peak, rift, sight, volcano } from '../sights/art';

// The lands of the world, from the ground up. What stands on them is drawn only into the tiles that it touches.

type Point = readonly [x: number, y: number];

/**
 * smooth gives the path text of a curve through some points, along gives points on such a curve.
 * The tests for distance below work with the latter.
 */
const { along, smooth } = curve;

/** Points written as `x,y`. */
const way = (text: string): Point[] => text.split(' ').map(point => point.split(',').map(Number) as [number, number]);
const { width: WIDTH, height: HEIGHT } = mapSize;

/**
 * Kinds in growth are picked with equal chance, so a kind listed twice grows twice as often.
 */
interface Land {
  /** Its border; a soft curve around it. */
  border: readonly Point[];
  colour: string;
  /** What grows or lies there, and how much. */
  growth: readonly (() => string)[];
  /**
   * How many groves to plant, not how many plants. A land with too little room ends up with fewer.
   */
  groves: number;
}

const tinted = (...colours: string[]) => colours.map(colour => () => land.tree(colour));

/**
 * What remains between the other lands. Its border is empty because landAt falls back to it
 * wherever no other border holds the point, and soil() fills the whole map with its colour first.
 */
const plains: Land = {
  border: [],
  colour: '#a8cf6a',
  growth: [...tinted('#5a9f4a', '#74b453', '#5a9f4a'), () => land.pine('#4a8062')],
  groves: 64,
};
/**
 * Where two borders overlap the order matters: soil() paints the later land over the earlier one,
 * while landAt takes the first that holds the point. Borders at the map's rim run past it, to -60
 * or 3300, so that no strip of plains shows there.
 */
const lands = {
  spring: {
    border: way('1080,2380 1500,2420 1960,2300 2300,2560 2920,2700 2960,3300 1900,3320 1180,3300 1160,2760'),
    colour: '#c6dc84',
    growth: [land.blossom, land.blossom, () => land.tree('#f7bccb'), () => land.tree('#8cc763')],
    groves: 44,
  },
  bamboo: {
    border: way('700,2640 900,2520 1120,2700 1190,2960 1160,3300 720,3300'),
    colour: '#94c463',
    growth: [() => land.bamboo('#5f9a48'), () => land.bamboo('#72ad52')],
    groves: 22,
  },
  autumn: {
    border: way('-60,2260 300,2280 620,2270 960,2380 920,2560 760,2700 720,3300 -60,3300'),
    colour: '#e0bb62',
    growth: [land.maple, land.maple, ...tinted('#d99a35', '#c9503a'), () => land.pine('#6a7a44')],
    groves: 40,
  },
  desert: {
    border: way('-60,1080 360,1110 760,1200 980,1330 930,1560 860,1880 700,2080 640,2240 240,2260 -60,2250'),
    colour: '#ecd196',
    growth: [() => dune(120), () => dune(170), () => dune(90), () => land.stone('#c9a671')],
    groves: 40,
  },
  snow: {
    border: way('-60,-60 1600,-60 1640,420 1600,900 1560,1190 1180,1200 760,1130 340,1060 -60,1060'),
    colour: '#edf4f7',
    growth: [() => land.pine('#7fa8a4'), () => land.pine('#6f9690'), () => land.tree('#dcebf2'), ice],
    groves: 46,
  },
  ashes: {
    border: way('1610,-60 2960,-60 2960,1120 2560,1130 2200,1190 1900,1150 1610,1170 1600,760 1640,380'),
    colour: '#8d6459',
    growth: [() => deadTree(), () => land.stone('#6a5450'), () => deadTree('#4a3430')],
    groves: 44,
  },
} satisfies Record<string, Land>;

/**
 * A coast that is open to the right. Both ends lie at x 3000, so the straight line that closes the
 * shape stays out of sight: even its widest stroke of 170 px reaches back only to 2915, and the
 * map ends at 2880.
 */
const sea: readonly Point[] = way(
  '3000,1150 2700,1200 2500,1330 2440,1500 2290,1620 2230,1780 2130,1960 2110,2160 2040,2330 2060,2560 2190,2700 2350,2700 2560,2720 2700,2840 3000,2900',
);
/**
 * Width and height are measured from the middle to the rim, so an island is about twice as wide as
 * its number says.
 */
const islands: readonly (readonly [x: number, y: number, width: number, height: number, colour: string])[] = [
  [2600, 2360, 190, 112, '#c3dd84'],
  [2250, 2460, 150, 84, '#b8a98e'],
  [2520, 1890, 200, 110, '#b9cf82'],
  [2790, 1560, 84, 46, '#a8cf6a'],
  [2330, 2120, 66, 34, '#c3dd84'],
  [2800, 2070, 74, 40, '#b9cf82'],
  [2740, 2640, 70, 36, '#c3dd84'],
];
/**
 * It rises within the first lake and its last point lies some 70 px past the coast, so that the
 * mouth is in the sea.
 */
const river: readonly Point[] = way(
  '1330,860 1460,1010 1500,1190 1440,1400 1420,1620 1330,1820 1230,1960 1220,2140 1330,2290 1560,2320 1800,2290 2110,2350',
);
const brook: readonly Point[] = way('520,2330 560,2560 700,2690 800,2860 780,3060 860,3280');
const lakes: readonly (readonly [x: number, y: number, width: number, height: number, colour: string])[] = [
  [1322, 836, 74, 30, '#7cc6e4'],
  [1450, 2660, 118, 44, '#5fb4cc'],
  [880, 1820, 74, 26, '#5fc0c4'],
  [2040, 3060, 150, 52, '#5fb4cc'],
];

const wallLine: readonly Point[] = way('830,1190 1010,1230 1260,1262 1390,1244 1570,1236 1790,1262 1960,1240 2120,1270');

/** A closed soft curve. */
const around = (points: readonly Point[]) => {
  // The first two points are repeated to lead the curve on past its own start, which keeps the
  // seam as round as the rest. This needs at least two points, so the empty border of the plains
  // must not come here.
  const ring = [...points, points[0], points[1]];
  return `${smooth(ring)}Z`;
};

const blob = ([x, y, w, h]: readonly [number, number, number, number, string]) => {
  // The seed is the place itself: a blob keeps its outline for every tile that draws it, and gets
  // another one when it is moved.
  const next = random(`${x} ${y}`);
  return around(
    Array.from({ length: 10 }, (_, i): Point => {
      // From 0.86 to 1.12 of the given size. An island of width 190 thus reaches between 163 and
      // 213 px to the side.
      const reach = 0.86 + next() * 0.26;
      const angle = (i / 10) * Math.PI * 2;
      return [Math.round(x + Math.cos(angle) * w * reach), Math.round(y + Math.sin(angle) * h * reach)];
    }),
  );
};

// The ways between the towns.

const isIsland = (id: number) => ['蓬莱岛', '沉船湾', '镇海堡'].includes(townOf(id)!.name);

/** It bends a little, and ends at the foot of each town. */
function roadOf([from, to]: readonly [number, number]): Point[] {
  const a = townOf(from)!;
  const b = townOf(to)!;
  // Seeded by the two ids, so a road keeps its bend when others are added to the plan. Swapping
  // the ids gives it a different one.
  const next = random(`way ${from} ${to}`);
  const bend = (next() < 0.5 ? -1 : 1) * (0.07 + next() * 0.08);
  // (-dy, dx) is the road's direction turned by a right angle, which makes bend a share of the
  // road's length. With 300 px and a bend of 0.1, the first middle point moves 30 px aside and the
  // second 18 px to the other side, so the road swings both ways.
  const [dx, dy] = [b.x - a.x, b.y - a.y];
  return [
    [a.x, a.y + 34],
    [Math.round(a.x + dx * 0.34 - dy * bend), Math.round(a.y + 34 + dy * 0.34 + dx * bend)],
    [Math.round(a.x + dx * 0.68 + dy * bend * 0.6), Math.round(a.y + 34 + dy * 0.68 - dx * bend * 0.6)],
    [b.x, b.y + 34],
  ];
}

/**
 * Islands are known by the names of their towns. If one is renamed in the plan, its name must
 * change in isIsland too, or its sea ways are drawn as trodden roads.
 */
const isOverSea = ([from, to]: readonly [number, number]) => isIsland(from) || isIsland(to);
const ways = roads.filter(road => !isOverSea(road)).map(roadOf);
const seaWays = roads.filter(isOverSea).map(roadOf);
/**
 * Points on the land roads, which isFree keeps clear. Ways over the sea are left out, as nothing
 * has to make room for them.
 */
const trodden = ways.flatMap(along);
const streams = [...along(river), ...along(brook)];

/** Where a road crosses water. */
const bridges = ways.flatMap(points => {
  const wet = along(points).filter(([x, y]) => streams.some(([sx, sy]) => Math.hypot(sx - x, sy - y) < 40));
  // A single wet point gives no direction, so a bridge needs two. All wet points of one road make
  // one bridge, from the first to the last.
  return wet.length > 1 ? [wet] : [];
});

/**
 * The widest line comes first, so that each later one leaves just a rim of it. For the river of 46
 * px these are 72, 60 and 49 px, and stream() later lays 43 px of water on them.
 */
const bank = (d: string, width: number) =>
  line(d, '#6f9a4a', width + 26, 0.25) + line(d, '#efe2b4', width + 14) + line(d, '#2f7f9c', width + 3);
/** The light on it ends before its mouth. */
const stream = (points: readonly Point[], width: number) =>
  line(smooth(points), '#4aa6c4', width - 3) + line(smooth(points.slice(0, -1)), '#8fd6e2', width * 0.36, 0.6);

const pool = (lake: (typeof lakes)[number]) => {
  const d = blob(lake);
  // The light is a smaller blob moved up by 6 px. Since the seed holds y, its outline differs from
  // that of the lake.
  return `<path d="${d}" fill="${lake[4]}" stroke="#efe2b4" stroke-width="16"/><path d="${d}" fill="${lake[4]}" stroke="#2f7f9c" stroke-width="4"/><path d="${blob([lake[0], lake[1] - 6, lake[2] * 0.7, lake[3] * 0.6, ''])}" fill="#fff" fill-opacity=".25"/>`;
};

/** Grass, sand and snow. */
function soil(): string {
  const soft = ({ border, colour }: Land) => {
    const d = around(border);
    // Strokes lie half outside the border, so these reach 75, 55, 36 and 18 px into the
    // neighbouring land. Each covers 0.3 of what is below: the colour grows from 0.3 at the
    // outermost rim to about 0.76 beside the border, where the fill takes over.
    const edges = [150, 110, 72, 36].map(
      width =>
        `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity=".3" stroke-linejoin="round"/>`,
    );
    return `${edges.join('')}<path d="${d}" fill="${colour}"/>`;
  };
  return box(0, 0, WIDTH, HEIGHT, 0, plains.colour) + Object.values(lands).map(soft).join('');
}

function waters(): string {
  const coast = `${smooth(sea)}Z`;
  const shore = (d: string, shallow: string) =>
    `<path d="${d}" fill="none" stroke="#d9c487" stroke-width="64" stroke-opacity=".5" stroke-linejoin="round"/><path d="${d}" fill="${shallow}" stroke="#f1e4b8" stroke-width="36" stroke-linejoin="round"/>`;
  const island = (place: (typeof islands)[number]) => {
    const d = blob(place);
    return (
      `<path d="${d}" fill="none" stroke="#9fe0e6" stroke-width="70" stroke-opacity=".35"/><path d="${d}" fill="none" stroke="#c9f1ee" stroke-width="44" stroke-opacity=".55"/>` +
      `<path d="${d}" fill="${place[4]}" stroke="#f1e4b8" stroke-width="20"/><path d="${d}" fill="${place[4]}" stroke="${darker(place[4], 0.25)}" stroke-width="3" stroke-opacity=".6"/>`
    );
  };
  // The banks come before the sea, whose fill covers their ends at the mouth. Islands have to
  // follow the sea, and lakes come last so that the first of them covers the river's source.
  return (
    bank(smooth(river), 46) +
    bank(smooth(brook), 26) +
    shore(coast, '#4aa6c4') +
    [170, 120, 70]
      .map(width => `<path d="${coast}" fill="none" stroke="#a8e4e8" stroke-width="${width}" stroke-opacity=".16"/>`)
      .join('') +
    // The river flows into the sea, over its beach.
    stream(river, 46) +
    stream(brook, 26) +
    islands.map(island).join('') +
    lakes.map(pool).join('')
  );
}

function paths(): string {
  // All roads form one path, so each layer is laid for all of them at once. Drawn one by one, the
  // dark edge of one road would cut across another where they meet, and their shade would double.
  const d = ways.map(smooth).join('');
  return (
    line(d, '#4a3a20', 32, 0.2) +
    line(d, '#a98a56', 26) +
    line(d, '#e2c892', 19) +
    `<path d="${d}" fill="none" stroke="#c4a468" stroke-width="3" stroke-dasharray="3 17" stroke-linecap="round"/>` +
    `<path d="${seaWays.map(smooth).join('')}" fill="none" stroke="#fff" stroke-width="6" stroke-dasharray="2 20" stroke-linecap="round" stroke-opacity=".85"/>` +
    bridges.map(bridge).join('')
  );
}

function bridge(points: readonly Point[]): string {
  const [first, last] = [points[0], points.at(-1)!];
  // The bridge reaches 15 px beyond the wet points at both ends, to rest on the banks.
  const length = Math.hypot(last[0] - first[0], last[1] - first[1]) + 30;
  const turn = (Math.atan2(last[1] - first[1], last[0] - first[0]) * 180) / Math.PI;
  // One plank for each full 11 px, counted from the left end. A length of 110 gives ten of them,
  // from -49 to 50.
  const planks = Array.from({ length: Math.floor(length / 11) }, (_, i) => `M${-length / 2 + 6 + i * 11} -15V15`).join('');
  const rail = (y: number) =>
    line(`M${-length / 2} ${y}H${length / 2}`, C.ink, 11) + line(`M${-length / 2} ${y}H${length / 2}`, '#d8553f', 5.5);
  // Drawn level around its own middle, then moved and turned. Both sides have the same rail, so a
  // road that runs from right to left, turned by almost 180 degrees, gets a bridge that looks no
  // different.
  return at(
    Math.round((first[0] + last[0]) / 2),
    Math.round((first[1] + last[1]) / 2),
    line(`M${-length / 2} 0H${length / 2}`, C.ink, 36) +
      line(`M${-length / 2} 0H${length / 2}`, '#dcb988', 29) +
      line(planks, '#96704a', 3) +
      rail(-16) +
      rail(16),
    1,
    Math.round(turn),
  );
}

// What stands and lies on the ground.

interface Thing {
  x: number;
  /**
   * The foot of the thing. Upright things are sorted by it, so a larger y stands in front.
   */
  y: number;
  /** How far it reaches from there: to the sides, up and down. */
  reach: readonly [aside: number, up: number, down: number];
  /**
   * Draws around (0, 0); worldPart moves the result into place. It is called anew for each tile
   * that the thing touches and must give the same picture each time, or the halves would not meet.
   */
  draw(): string;
}

/**
 * Counts the edges to the right of the point; an odd number means that it lies inside. It follows
 * the straight lines between the border's points, not the soft curve that is painted, so the two
 * differ slightly near the rim. An empty border holds nothing.
 */
const contains = (border: readonly Point[], x: number, y: number) => {
  let isInside = false;
  border.forEach(([x1, y1], i) => {
    // For the first point this is at(-1), the last one, which closes the ring.
    const [x2, y2] = border.at(i - 1)!;
    // An edge counts only if its ends lie on different sides of y. That also keeps level edges out
    // of the division, where y2 - y1 would be 0.
    if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) isInside = !isInside;
  });
  return isInside;
};

/** Whether neither a town nor a way nor water is near. What stands below them would hide them with its top. */
function isFree(x: number, y: number, room: number, height = 80): boolean {
  // With a room of 34 and the usual height of 80, a thing must stand more than 34 px aside of the
  // point, about 24 px above it or 104 px below it.
  const isClear = (px: number, py: number, aside: number) =>
    Math.abs(px - x) > aside || y < py - aside * 0.7 || y > py + aside * 0.7 + height;
  // Around a town, a room of 20 and a height of 80 keep free 148 px to each side, 112 px above and
  // 172 px below.
  return (
    towns.every(town => Math.abs(town.x - x) > 128 + room || y < town.y - 112 || y > town.y + 92 + height) &&
    trodden.every(([px, py]) => isClear(px, py, room)) &&
    streams.every(([px, py]) => isClear(px, py, room + 14)) &&
    lakes.every(([lx, ly, w, h]) => Math.abs(lx - x) > w + 20 || y < ly - h - 14 || y > ly + h + 14 + height * 0.6) &&
    !along(wallLine).some(([wx, wy]) => Math.abs(wx - x) < room && y > wy - 40 && y < wy + height)
  );
}

const isSea = (x: number, y: number) => contains(sea, x - 46, y);
const landAt = (x: number, y: number): Land => Object.values(lands).find(({ border }) => contains(border, x, y)) ?? plains;

/** In groves, so that open ground remains between them. */
function growing(): Thing[] {
  const things: Thing[] = [];
  // All lands draw from this one sequence, in turn. Changing the groves or the border of one land
  // therefore also moves what grows in the lands after it.
  const next = random('groves of the world');
  for (const ground of [plains, ...Object.values(lands)]) {
    let left = ground.groves;
    // The limit ends the search in a land where hardly any place is free; without it the loop
    // might never stop.
    for (let tries = 0; left > 0 && tries < 4000; tries++) {
      const x = next() * WIDTH;
      const y = next() * HEIGHT;
      if (landAt(x, y) !== ground || isSea(x, y) || !isFree(x, y, 20)) continue;
      // A grove counts as planted from here on, even if none of its plants finds room.
      left--;
      // Three to eight plants are tried, up to 95 px to the side of the middle and 65 px above or
      // below it.
      for (let count = 3 + Math.floor(next() * 6); count > 0; count--) {
        const tx = Math.round(x + (next() - 0.5) * 190);
        const ty = Math.round(y + (next() - 0.5) * 130);
        const draw = ground.growth[Math.floor(next() * ground.growth.length)];
        // Kind and size are drawn before the plant is tested, so each candidate uses up four
        // values whether it fits or not. The tests below can change without shifting the rest of
        // the sequence.
        const size = 0.62 + next() * 0.34;
        // Height counts one and a half times: plants keep 40 px apart side by side, but only about
        // 27 px one behind the other.
        const isApart = things.every(thing => Math.hypot(thing.x - tx, (thing.y - ty) * 1.5) > 40);
        // The plant may have landed beyond the border or near a road, so it is tested again by
        // itself, with more room than the middle of its grove.
        if (isApart && landAt(tx, ty) === ground && !isSea(tx, ty) && isFree(tx, ty, 34))
          things.push({ x: tx, y: ty, reach: [90, 120, 20], draw: () => at(0, 0, draw(), size.toFixed(2)) });
      }
    }
  }
  return things;
}

/** Where each begins and ends, how many peaks it has and how high, and what lies on them. */
type Range = readonly [
  x: number,
  y: number,
  endX: number,
  endY: number,
  count: number,
  height: number,
  colour: string,
  cap: string,
];
/**
 * The count is doubled in mountains(), so 8 stands for 16 peaks, before those without room are
 * dropped.
 */
const ranges: readonly Range[] = [
  [90, 1060, 700, 1130, 8, 150, '#a9bccb', '#ffffff'],
  [1180, 260, 1560, 330, 5, 180, '#9fb4c6', '#ffffff'],
  [60, 250, 360, 230, 5, 190, '#9fb4c6', '#ffffff'],
  [700, 220, 960, 240, 4, 170, '#a9bccb', '#ffffff'],
  [1640, 200, 1690, 1020, 9, 160, '#7c6a70', '#c9cdd6'],
  [60, 2290, 620, 2260, 7, 128, '#b98a52', ''],
  [60, 3120, 620, 3170, 8, 150, '#a8743c', ''],
  [40, 2640, 120, 2960, 5, 140, '#b5803f', ''],
  [870, 1600, 960, 1960, 5, 124, '#8fae62', ''],
  [2000, 1480, 1960, 1900, 6, 130, '#7fa85a', ''],
  [2600, 1080, 2860, 1060, 4, 170, '#6a4c48', '#3a2826'],
  [2640, 240, 2840, 760, 6, 190, '#6a4c48', '#3a2826'],
  [1780, 200, 2020, 210, 4, 180, '#6a4c48', '#3a2826'],
  [40, 1500, 80, 1960, 5, 120, '#cfa468', ''],
];

function mountains(): Thing[] {
  const next = random('ranges');
  return ranges.flatMap(([fromX, fromY, endX, endY, count, height, colour, cap]) =>
    Array.from({ length: count * 2 }, (_, i): Thing => {
      // Each peak has its own slot along the line and stays between 0.2 and 0.8 of it, so peaks do
      // not heap up. With a count of 5 there are ten slots, and the first peak lies at 0.02 to
      // 0.08 of the way.
      const t = (i + 0.2 + next() * 0.6) / (count * 2);
      const x = Math.round(fromX + (endX - fromX) * t + (next() - 0.5) * 70);
      const y = Math.round(fromY + (endY - fromY) * t + (next() - 0.5) * 80);
      // From 0.62 to 1.12 of the range's height: 150 gives peaks of 93 to 168 px.
      const high = Math.round(height * (0.62 + next() * 0.5));
      const wide = Math.round(high * (1.15 + next() * 0.5));
      const lean = Number(((next() - 0.5) * 0.3).toFixed(2));
      const tone = mix(colour, i % 2 ? '#ffffff' : '#5a6a5a', 0.08);
      return { x, y, reach: [wide / 2 + 10, high * 1.1, 20], draw: () => peak(wide, high, tone, cap, lean) };
    }).filter(({ x, y, reach: [aside, up] }) => isFree(x, y, aside * 0.62, up * 0.74)),
  );
}

/** One of its kind, where somebody has placed it by hand. */
const placed: readonly (readonly [x: number, y: number, size: number, draw: () => string])[] = [
  [520, 2342, 1, () => peak(170, 124, '#b98a52')],
  [2560, 640, 1, () => volcano(330, 230)],
  [1880, 470, 1, () => volcano(190, 130)],
  [2120, 1090, 1, () => sight('dragon-head', 90, things.tones.iron)],
  [2010, 650, 1, () => sight('animal-skull', 66, things.tones.paper)],
  [700, 760, 1, () => sight('mammoth', 92, things.tones.copper)],
  [1180, 760, 1, () => sight('wolf-howl', 70, things.tones.iron)],
  [330, 640, 1, () => sight('polar-bear', 84, things.tones.white)],
  [520, 1530, 1, () => sight('camel', 84, things.tones.copper)],
  [600, 1556, 1, () => sight('camel', 74, things.tones.wood)],
  [450, 1560, 1, () => sight('camel', 66, things.tones.copper)],
  [958, 1838, 1, () => sight('palm-tree', 84, things.tones.jade)],
  [806, 1850, 1, () => sight('palm-tree', 70, things.tones.jade)],
  [200, 2000, 1, () => sight('animal-skull', 52, things.tones.paper)],
  [2690, 1760, 1, () => junk()],
  [2380, 1660, 0.8, () => junk('#f0d9a8')],
  [2420, 2260, 0.9, () => junk('#e0a030')],
  [2780, 2280, 0.8, () => junk()],
  [2210, 2600, 0.7, () => junk('#f0d9a8')],
  [2700, 1400, 0.86, () => junk('#4a8fb0')],
  [2640, 2080, 1, () => sight('sperm-whale', 120, things.tones.blue)],
  [2400, 2580, 1, () => sight('sea-serpent', 104, things.tones.jade)],
  [2790, 1545, 0.7, () => structures.pagoda(3, '#a8483a')],
  [2330, 2110, 0.7, () => sight('palm-tree', 100, things.tones.jade)],
  [2800, 2060, 0.7, () => structures.pavilion('#c8912f')],
  [2740, 2630, 0.7, () => sight('sea-turtle', 100, things.tones.jade)],
  [1470, 2440, 0.5, () => structures.pavilion('#4a9a74')],
  [176, 2720, 0.6, () => structures.pagoda(5, '#8a4a3a')],
  [2180, 3000, 0.62, () => structures.pavilion('#d85a7a')],
  [1680, 1450, 0.5, () => structures.tent('#d4b890', C.red)],
  [1600, 1476, 0.5, () => structures.tent('#c9a878')],
  [1640, 1880, 0.46, () => structures.house({ tile: '#7d97a3' })],
  [980, 1900, 0.46, () => structures.house({ tile: '#9a7a62' })],
];

const crops = ['#d9c95c', '#a9c95a', '#c7b04a', '#8dbb52'];
const paddies = ['#8fd0a0', '#a8dcc0', '#7cc28c'];
const farms: readonly (readonly [x: number, y: number, colours: readonly string[]])[] = [
  [1720, 1980, crops],
  [1740, 2220, crops],
  [1020, 2290, crops],
  [1300, 1530, crops],
  [1560, 1560, crops],
  [2060, 1620, crops],
  [1650, 2720, paddies],
  [1690, 2980, paddies],
  [2140, 2880, paddies],
  [2110, 2760, paddies],
  [1440, 3040, paddies],
  [1920, 2640, paddies],
];

/** Where the fire below the ashes comes to the surface. */
const rifts: readonly (readonly [x: number, y: number, width: number])[] = [
  [2090, 780, 130],
  [2130, 330, 170],
  [2290, 800, 110],
  [2010, 1050, 100],
  [1760, 640, 120],
  [2480, 300, 150],
  [2700, 980, 130],
  [2220, 1080, 90],
  [1970, 240, 110],
];

/** The long wall against the north, with its watchtowers. */
function wall(): Thing[] {
  const points = along(wallLine);
  // The index counts from the second point, so points[i] is the one before. Each piece runs from
  // there to its own foot at (0, 0), and its reach has to cover that distance, or the wall would
  // break at the edge of a tile.
  const rampart = points.slice(1).map(([x, y], i): Thing => {
    const [px, py] = points[i];
    const d = `M${(px - x).toFixed(0)} ${(py - y).toFixed(0)}L0 0`;
    const top = `M${(px - x).toFixed(0)} ${(py - y - 30).toFixed(0)}L0 -30`;
    const draw = () =>
      line(d, C.ink, 12) +
      `<path d="M${(px - x - 1).toFixed(0)} ${(py - y).toFixed(0)}L1 0V-30L${(px - x - 1).toFixed(0)} ${(py - y - 30).toFixed(0)}Z" fill="#b7a07a"/>` +
      line(top, C.ink, 13) +
      line(top, '#e0cda4', 7) +
      line('M-12 -40V-34M0 -40V-34', '#b7a07a', 6) +
      line('M-20 -14h9M-8 -6h8', '#7d6a4c', 2.5, 0.7);
    return { x: Math.round(x), y: Math.round(y), reach: [40, 60, 16], draw };
  });
  // Every ninth point from the fifth on: 4, 13, 22 and so forth. The 4 px added to y make a tower
  // sort in front of the piece of wall at the same point.
  const towers = points
    .filter((_, i) => i % 9 === 4)
    .map(([x, y]): Thing => {
      return {
        x: Math.round(x),
        y: Math.round(y) + 4,
        reach: [50, 130, 14],
        draw: () => at(0, 0, structures.tower('#6a7f8a'), 0.62),
      };
    });
  // Near a town the towers give way, while the wall itself runs on.
  return [...rampart, ...towers.filter(({ x, y }) => towns.every(town => Math.hypot(town.x - x, town.y - y) > 150))];
}

/** Clouds hide where the world ends. */
function clouds(): Thing[] {
  const next = random('clouds');
  const edge = (x: number, y: number): Thing => {
    const size = 0.9 + next() * 0.9;
    const tone = next() < 0.5 ? '#ffffff' : '#eef4f6';
    return { x, y, reach: [96 * size, 66 * size, 10], draw: () => land.cloud(0, 0, Number(size.toFixed(2)), tone, 0.95) };
  };
  const all: Thing[] = [];
  // Even the smallest cloud reaches 86 px to each side, so at steps of 96 px neighbours overlap
  // and leave no gap. The lower row lies around the map's edge, from y 3234 to 3274.
  for (let x = 0; x <= WIDTH; x += 96)
    all.push(edge(x, Math.round(18 + next() * 46)), edge(x, Math.round(HEIGHT + 34 - next() * 40)));
  for (let y = 90; y <= HEIGHT; y += 84)
    all.push(edge(Math.round(-66 + next() * 40), y), edge(Math.round(WIDTH + 66 - next() * 40), y));
  return all;
}

/** Light, shade and blades of grass, so that open ground does not look empty. */
function patches(): Thing[] {
  const next = random('patches');
  // Patches fall on the sea as well, but waters() is drawn after them and covers those.
  return Array.from({ length: 620 }, (): Thing => {
    const x = Math.round(next() * WIDTH);
    const y = Math.round(next() * HEIGHT);
    const { colour } = landAt(x, y);
    const wide = 60 + next() * 130;
    const tone = next() < 0.5 ? lighter(colour, 0.35) : darker(colour, 0.14);
    // The blades are made here and not in draw(), because they use chance: drawn later, they would
    // differ from tile to tile.
    const blades = Array.from({ length: 4 }, () =>
      land.grass(Math.round((next() - 0.5) * wide), Math.round((next() - 0.5) * wide * 0.4), darker(colour, 0.34)),
    );
    const draw = () =>
      `<ellipse rx="${wide.toFixed(0)}" ry="${(wide * 0.4).toFixed(0)}" fill="${tone}" fill-opacity=".3"/>${blades.join('')}`;
    return { x, y, reach: [wide + 8, wide * 0.5 + 16, wide * 0.5 + 8], draw };
  });
}

function waves(): Thing[] {
  const next = random('waves');
  // Below 1 lies within an ellipse that is 50 px wider and 40 px higher than the island to each
  // side; for 190 by 112 that is 240 by 152.
  const isDry = (x: number, y: number) =>
    islands.some(([ix, iy, w, h]) => Math.hypot((ix - x) / (w + 50), (iy - y) / (h + 40)) < 1);
  // 900 waves are strewn over the whole map and those on land are then dropped, so the sea gets
  // far fewer. The test moves x by 40 px and isSea by another 46, which keeps waves 86 px off the
  // western coast.
  return Array.from({ length: 900 }, (): Thing => {
    const d = 'M-20 0q12 -8 24 0t24 0M4 16q10 -7 20 0t20 0';
    return {
      x: Math.round(next() * WIDTH),
      y: Math.round(next() * HEIGHT),
      reach: [60, 20, 30],
      draw: () => line(d, '#dff6f6', 4, 0.5),
    };
  }).filter(({ x, y }) => isSea(x - 40, y) && !isDry(x, y));
}

/**
 * Filled by the first call of worldPart and shared by all later ones, since the layout does not
 * depend on the tile.
 */
let laid: Record<'soil' | 'flat' | 'upright' | 'high', readonly Thing[]> | null = null;

function layOut() {
  // What grows by chance leaves room for what was placed by hand.
  const hasRoom = ({ x, y }: Thing) =>
    placed.every(([px, py, size]) => Math.abs(px - x) > 64 * size + 20 || y < py - 90 || y > py + 70) &&
    farms.every(([fx, fy]) => Math.abs(fx - x) > 130 || Math.abs(fy - y) > 64);
  // One reach serves all sights, so it must fit the largest. Anything beyond it would be missing
  // from the next tile.
  const sights = placed.map(([x, y, size, draw]): Thing => ({ x, y, reach: [190, 330, 40], draw: () => at(0, 0, draw(), size) }));
  // Only upright things need sorting, as they can stand in front of each other. The wall and the
  // sights skip hasRoom: it would remove the sights, each of which lies too near to itself.
  return {
    soil: [...patches(), ...rifts.map(([x, y, width]): Thing => ({ x, y, reach: [width, 50, 50], draw: () => rift(width) }))],
    flat: [...waves(), ...farms.map(([x, y, colours]): Thing => ({ x, y, reach: [140, 60, 60], draw: () => fields(colours) }))],
    upright: [...[...growing(), ...mountains()].filter(hasRoom), ...wall(), ...sights].sort((a, b) => a.y - b.y),
    high: clouds(),
  };
}

/** The part of the world whose upper left corner is (x, y). */
export function worldPart(x: number, y: number, width: number, height: number): string {
  laid ??= layOut();
  // A plant at (700, 350) that reaches 90 px aside, 120 up and 20 down also shows in the tile that
  // begins at (720, 360), because 790 is past 720 and 370 is past 360.
  const seen = (things: readonly Thing[]) =>
    things
      .filter(
        ({ x: tx, y: ty, reach: [aside, up, down] }) =>
          tx + aside > x && tx - aside < x + width && ty + down > y && ty - up < y + height,
      )
      .map(thing => at(thing.x, thing.y, thing.draw()))
      .join('');
  // Soil, waters and paths are written out whole for each tile and moved so that its corner comes
  // to (0, 0); the picture's edge cuts off the rest. Things on the soil come before the waters,
  // which may cover them, and the clouds come last.
  return at(-x, -y, soil() + seen(laid.soil) + waters() + paths() + seen(laid.flat) + seen(laid.upright) + seen(laid.high));
}
