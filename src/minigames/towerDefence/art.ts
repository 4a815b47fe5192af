/*
 * Draws the tower defence pictures as code and enters each under its file name with `rule` or
 * `animation`. The grounds take their roads, places and gates from the same `maps` that the level
 * scenes use, so the painted road lies where the soldiers walk. `ground` scatters the scenery and
 * asks `fromRoad` what must keep clear; the card shows a piece of such a ground. The soldiers'
 * animations bear the names that `DogfaceConfig` gives as `spineName`.
 */
import {
  animation,
  at,
  bands,
  box,
  C,
  clipped,
  darker,
  disc,
  fade,
  figureOf,
  glow,
  land,
  light,
  lighter,
  line,
  lozenge,
  picture,
  portrait,
  random,
  round,
  rule,
  shadow,
  shape,
  structures,
  things,
  view,
} from '#art';
import { GROUND, type MapPlan, maps } from './maps';
import { qualityColours } from './tables';

/**
 * The level scenes ask for these files without the leading com/, as
 * MiniGame/towerDefence/map1.jpg.
 */
const folder = 'com/MiniGame/towerDefence';
const common = 'com/MiniGame/res/ui_common';

interface Season {
  grass: string;
  road: string;
  /**
   * Functions, so that a tree is drawn only when it is picked. One that is listed twice is picked
   * twice as often.
   */
  trees: readonly (() => string)[];
  roof: string;
}

/**
 * Row i belongs to map i, so a further map needs a further row here, or `ground` has no season to
 * take apart.
 */
const seasons: readonly Season[] = [
  { grass: '#8fb35a', road: '#dcc08a', trees: [land.tree, land.tree, land.bamboo], roof: '#4f728a' },
  { grass: '#c9a052', road: '#ecd6a4', trees: [land.maple, land.tree, land.maple], roof: '#8a4a3a' },
  { grass: '#9cbf7a', road: '#e2cfae', trees: [land.blossom, land.blossom, land.bamboo], roof: '#3f7d68' },
  { grass: '#dfe8ea', road: '#b9a68e', trees: [() => land.pine('#7fa3a0'), () => land.pine('#5f8a88')], roof: '#5a6a9a' },
];

/** Which way they come. */
function signs(path: MapPlan['path'], colour: string): string {
  // Collects chevrons for the whole path in one string, so that a single stroke of half opacity
  // paints them.
  let d = '';
  path.slice(1).forEach(([x2, y2], i) => {
    // The first point was sliced off, so index i of the whole path is the point before this one.
    const [x1, y1] = path[i];
    const far = Math.hypot(x2 - x1, y2 - y1);
    const [ux, uy] = [(x2 - x1) / far, (y2 - y1) / far];
    // `along` runs towards the next point and `aside` at right angles to it, so one chevron fits a
    // stretch of any direction.
    const point = (along: number, aside: number) =>
      `${(x1 + ux * along - uy * aside).toFixed(1)} ${(y1 + uy * along + ux * aside).toFixed(1)}`;
    // Keeps the chevrons off the corners. The first stretch of the first map is 650 long, so tips
    // stand at 75, 195, 315, 435 and 555; the next, 675, is beyond 605.
    for (let at = 75; at < far - 45; at += 120) d += `M${point(at - 12, -15)}L${point(at, 0)}L${point(at - 12, 15)}`;
  });
  return line(d, colour, 7, 0.5);
}

const way = (path: MapPlan['path']) => `M${path.map(([x, y]) => `${x} ${y}`).join('L')}`;

/**
 * Distance to the nearest stretch, not to the nearest corner. For the place [80, 300] of the first
 * map, the stretch at y 150 is 150 away, but the corner [120, 415] only about 122, and that is the
 * result.
 */
function fromRoad([x, y]: readonly [number, number], path: MapPlan['path']): number {
  const distances = path.slice(1).map(([x2, y2], i) => {
    const [x1, y1] = path[i];
    // How far along the stretch the foot of the perpendicular falls, 0 to 1 being within it. Two
    // equal neighbouring points would give 0 / 0, and the NaN would spoil the minimum below.
    const share = ((x - x1) * (x2 - x1) + (y - y1) * (y2 - y1)) / ((x2 - x1) ** 2 + (y2 - y1) ** 2);
    // Beyond either end the end itself is nearest: [80, 300] has a share of about 1.08 on the
    // third stretch of the first map and is measured from its corner.
    const t = Math.min(Math.max(share, 0), 1);
    return Math.hypot(x1 + t * (x2 - x1) - x, y1 + t * (y2 - y1) - y);
  });
  return Math.min(...distances);
}

function ground({ path, places }: MapPlan, { grass, road, trees, roof }: Season, seed: string): string {
  // One sequence serves the whole ground, so a call of `next` that is added, dropped or moved
  // changes whatever is drawn after it.
  const next = random(seed);
  const { above, height } = GROUND;
  // `count` is the number of tries; fewer spots come back. Heights count less around a place, so
  // with `free` 92 a tree keeps more than 102 px away sideways, but more than 127.5 straight above
  // or below. Sorting by y lets what stands nearer cover what is behind it.
  const spots = (count: number, free: number) =>
    Array.from({ length: count }, () => [next() * 720, next() * height - above] as const)
      .filter(
        spot => fromRoad(spot, path) > free && places.every(([x, y]) => Math.hypot(x - spot[0], (y - spot[1]) * 0.8) > free + 10),
      )
      .sort((a, b) => a[1] - b[1]);
  const meadows = Array.from({ length: 46 }, () => {
    const rx = 50 + next() * 110;
    const colour = next() < 0.5 ? lighter(grass, 0.22) : darker(grass, 0.16);
    return `<ellipse cx="${(next() * 720).toFixed(0)}" cy="${(next() * height - above).toFixed(0)}" rx="${rx.toFixed(0)}" ry="${(rx * 0.4).toFixed(0)}" fill="${colour}" fill-opacity=".24"/>`;
  });
  // The road is 70 wide, so a middle less than 30 from its line and a half width of 5 keep a
  // pebble within the 35 of its half.
  const pebbles = Array.from({ length: 260 }, () => [next() * 720, next() * height - above] as const)
    .filter(spot => fromRoad(spot, path) < 30)
    .map(
      ([x, y]) =>
        `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="5" ry="3" fill="${darker(road, 0.2)}" fill-opacity=".45"/>`,
    );
  const [gateX, gateY] = path[path.length - 1];
  // All of it is in map coordinates, and the shift by `above` brings map y −260 to the top of the
  // picture. Later pieces cover earlier ones: of the strokes 92 and 82 wide only the rims stay
  // visible beside the road of 70, and the gate lies over everything. A tree or stone gives way to
  // any earlier spot within 62 px, even to one that was itself left out.
  return at(
    0,
    above,
    box(0, -above, 720, height, 0, grass) +
      meadows.join('') +
      line(way(path), darker(grass, 0.42), 92, 0.55) +
      line(way(path), darker(road, 0.28), 82) +
      line(way(path), road, 70) +
      pebbles.join('') +
      signs(path, darker(road, 0.22)) +
      spots(150, 56)
        .map(([x, y]) => land.grass(x, y, darker(grass, 0.35)))
        .join('') +
      spots(90, 92)
        .filter(([x, y], i, all) => all.slice(0, i).every(([x2, y2]) => Math.hypot(x - x2, y - y2) > 62))
        .map(([x, y]) => at(x, y, next() < 0.24 ? land.stone() : trees[Math.floor(next() * trees.length)](), 0.9))
        .join('') +
      at(gateX, gateY + 12, structures.gate(190, roof), 0.8),
  );
}

// File i + 1 is the one that the scene of level i + 1 shows. The index in the seed gives each map
// a scattering of its own.
maps.forEach((map, i) => {
  rule(`${folder}/map${i + 1}.jpg`, () => picture(720, GROUND.height, () => ground(map, seasons[i], `tower defence ${i}`)));
});

rule(`${folder}/list.jpg`, () =>
  picture(720, 1560, () => view(720, 1560, 'games', { mood: 'day', place: 'city', horizon: 0.36 })),
);
rule(`${folder}/won.jpg`, () => picture(720, 1560, () => view(720, 1560, 'held', { mood: 'dawn', place: 'city', horizon: 0.5 })));
rule(`${folder}/lost.jpg`, () =>
  picture(720, 1560, () => view(720, 1560, 'fallen', { mood: 'night', place: 'camp', horizon: 0.5 })),
);
rule(`${folder}/card.png`, () =>
  picture(480, 360, () => {
    // The inner shift takes back the one that `ground` makes. Then 720 × 0.667 fills the width of
    // 480, and the card begins at map y 90, since 90 × 0.667 = 60.
    const map = at(0, -60, at(0, -GROUND.above, ground(maps[0], seasons[0], 'card')), 0.667);
    // The clip leaves 12 px of the golden box as a frame. The soldier is mirrored to face the
    // hero.
    return (
      box(6, 6, 468, 348, 26, C.gold, C.ink, 6) +
      clipped('<rect x="18" y="18" width="444" height="324" rx="18"/>', map) +
      at(120, 300, portrait('305001'), 0.6) +
      at(360, 300, `<g transform="scale(-1 1)">${portrait('900001')}</g>`, 0.5)
    );
  }),
);

/** Behind what the game tells above. */
rule(`${common}/top.png`, () =>
  picture(720, 300, () => box(0, 0, 720, 300, 0, bands([0, C.ink, 0.7], [0.5, C.ink, 0.5], [1, C.ink, 0]))),
);

/** Where a hero may stand. */
rule(`${common}/place.png`, () =>
  picture(120, 66, () => {
    // Both discs have the same shape, 1.9 times as wide as high; the darker one, 7 px lower, shows
    // as the edge of the slab.
    const ring = (ry: number, y: number, fill: string, width: number) =>
      `<ellipse cx="60" cy="${y}" rx="${ry * 1.9}" ry="${ry}" fill="${fill}" stroke="${C.ink}" stroke-width="${width}"/>`;
    return (
      shadow(60, 44, 56, 16, 0.25) +
      ring(25, 36, '#8f8474', 4) +
      ring(25, 29, fade('#e6ddc8', '#bcae94'), 4) +
      `<ellipse cx="60" cy="29" rx="33" ry="16" fill="none" stroke="#ffd75e" stroke-width="5"/>`
    );
  }),
);
rule(`${common}/heart.png`, () =>
  picture(32, 32, () =>
    shape('M16 28Q2 18 3 10Q5 3 11 4Q15 5 16 9Q17 5 21 4Q27 3 29 10Q30 18 16 28Z', fade('#ff8a6a', '#c6281c'), 3),
  ),
);
rule(`${common}/coin.png`, () => picture(44, 44, () => at(1, 1, things.coin(), 0.43)));
/** Beside a hero's name: his quality. */
rule(`${common}/quality{quality:0-4}.png`, ({ quality }) =>
  picture(28, 28, () => lozenge(14, 14, 11, qualityColours[Number(quality)])),
);
rule(`${common}/badge.png`, () => picture(40, 40, () => disc(20, 20, 17, fade('#ff7a5c', '#b3261c'), 3)));
rule(`${common}/down.png`, () => picture(48, 48, () => shape('M16 4H32V22H44L24 44L4 22H16Z', fade('#fff0a8', '#f0a23c'), 4)));
rule(`${common}/arrow.png`, () =>
  picture(150, 48, () => shape('M4 17H104V4L146 24L104 44V31H4Z', fade('#fff0a8', '#f0a23c'), 4)),
);
rule(`${common}/rules.png`, () => picture(64, 64, () => round(64, 'wood', at(14, 13, things.scroll(), 0.36))));
rule(`${common}/heroes.png`, () => picture(64, 64, () => round(64, 'wood', at(13, 12, things.painted('crossed-swords'), 0.38))));

/** Where those wait who are not beside the road. */
rule(`${common}/bench.png`, () =>
  picture(720, 420, () => {
    const mat = (x: number) =>
      `<ellipse cx="${x}" cy="178" rx="52" ry="20" fill="${fade('#8a5a34', '#5a3620')}" stroke="${C.ink}" stroke-width="3.5"/><ellipse cx="${x}" cy="176" rx="38" ry="12" fill="none" stroke="${C.gold}" stroke-width="2.5" stroke-opacity=".7"/>`;
    // The planks reach beyond the picture on both sides and below, so their outline shows only
    // along the top. The four mats are 126 px apart.
    return (
      box(-10, 16, 740, 420, 0, fade('#8f5c36', '#5a3420'), C.ink, 5) +
      line('M0 24H720', '#ffd98a', 4, 0.8) +
      line('M0 70H720M0 130H720M0 220H720M0 290H720M0 360H720', '#3a2014', 3, 0.3) +
      [80, 206, 332, 458].map(mat).join('')
    );
  }),
);

/** Five kinds of soldiers, the later the better armed. They look to the left. */
const soldiers = ['900001', '910003', '920006', '940009', '930011'];
const FRAMES = 8;
/**
 * Length of the running motion in ticks. A figure without a motion named run would fail here.
 */
const stride = (id: string) => figureOf(id).motions.find(({ names }) => names.includes('run'))!.ticks;
// The position ties three things together: the figure, the letter of its frame folder, which
// `TFMainPanel` loads, and the number in xiaobin_1 to xiaobin_5.
soldiers.forEach((id, i) => {
  const pictures = `com/MiniGame/spine_dogface/frame/frame-${'abcde'[i]}`;
  animation(`com/config/MiniGame/Ani/xiaobin_${i + 1}.ani`, `${pictures}/{frame:1-${FRAMES}}.png`, 70, frame =>
    picture(120, 110, () => {
      // Spreads the frames over one stride without its end, which looks like its beginning. With a
      // stride of 16 ticks they would show 0, 2, 4 and so on to 14.
      const figure = portrait(id, 'run', ((frame - 1) * stride(id)) / FRAMES);
      return at(60, 100, figure, '-0.3 0.3');
    }),
  );
});

/** Where a blow lands. */
animation('com/config/MiniGame/Ani/hit.ani', 'com/MiniGame/spine_dogface/hit_fx/{frame:1-6}.png', 45, frame =>
  picture(110, 110, () => {
    const t = frame / 6;
    // Grows from about 20 in the first frame to 52 in the last, which stays within the 55 from the
    // middle to the edge.
    const reach = 14 + 38 * t;
    const rays = Array.from({ length: 8 }, (_, i) => {
      const angle = (i * Math.PI) / 4 + 0.3;
      const place = (r: number) => `${(55 + Math.cos(angle) * r).toFixed(1)} ${(55 + Math.sin(angle) * r).toFixed(1)}`;
      return `M${place(reach * 0.55)}L${place(reach)}`;
    });
    // The blow fades while it spreads: the opacity of the disc falls from about 0.93 to 0.1 and
    // the rays thin from about 8.3 to 1.6, so neither reaches zero or less.
    return (
      `<circle cx="55" cy="55" r="${reach * 0.7}" fill="${glow('#fffbe0', '#ffb84a00', 0.5, 0.5)}" fill-opacity="${1.1 - t}"/>` +
      line(rays.join(''), '#fff4c0', 8 * (1.2 - t), 1.15 - t) +
      light('', 0)
    );
  }),
);
