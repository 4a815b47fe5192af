/*
 * Draws the pictures and skeletons of the lair and registers them by file name. The map rests on
 * two sources: the sites from the plan, which fix where the mines stand, and one list of points
 * for the dragon's back. The curve through those points carries the body, the fins and the glints
 * of gold, and the woods keep clear of both curve and sites, so moving a point or a site moves
 * everything that depends on it. The mines share one drawing that varies with the tier.
 */
import {
  Actor,
  at,
  bands,
  box,
  C,
  curve,
  darker,
  disc,
  emblem,
  fade,
  glow,
  land,
  light,
  lighter,
  line,
  picture,
  random,
  rod,
  rule,
  shadow,
  shape,
  skeleton,
  structures,
  things,
  wave,
  yard,
} from '#art';
import { groundOf, map, sites } from './plan';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/dragonlair/${name}`, () => picture(width, height, draw));
/**
 * Sets art drawn on a field of 100 by 100 so that the middle of its lower edge lies at x, y. With
 * size 62 at 2, -54 the corner goes to -29, -116 and the scale is 0.62.
 */
const thing = (x: number, y: number, size: number, art: string) => at(x - size / 2, y - size, art, size / 100);

// The map. A dragon sleeps below the hills: his back shows, and gold runs in it.

type Point = readonly [x: number, y: number];

/** From the tail to the neck, past all mines, around the pearl. */
const back: readonly Point[] = [
  [-60, 1690],
  [200, 1640],
  [450, 1520],
  [700, 1470],
  [930, 1530],
  [1130, 1270],
  [1010, 1150],
  [800, 1290],
  [560, 1360],
  [340, 1230],
  [250, 1000],
  [350, 830],
  [560, 760],
  [800, 790],
  [1010, 880],
  [1120, 700],
  [960, 520],
  [700, 440],
  [470, 500],
  [300, 560],
  [250, 380],
  [400, 240],
  [640, 210],
];
const HEAD: Point = [690, 200];
const spine = curve.along(back);

const grounds = sites.map(groundOf);

/**
 * Keeps trees off the sites, the back and the head. The widest stroke of the back is 122, so 61 to
 * either side; 66 leaves a small margin.
 */
const isFree = (x: number, y: number) =>
  // A tree below a site would hide its foot with the crown.
  grounds.every(([gx, gy]) => Math.abs(gx - x) > 130 || y < gy - 130 || y > gy + 170) &&
  spine.every(([px, py]) => Math.hypot(px - x, py - y) > 66) &&
  Math.hypot(HEAD[0] - x, HEAD[1] - y) > 130;

function woods(): string {
  const next = random('lair');
  const kinds = [land.maple, () => land.tree('#d99a35'), () => land.pine('#5c7a50'), () => land.tree('#8fa84e'), land.stone];
  const trees: { x: number; y: number; draw: () => string; size: number }[] = [];
  for (let i = 0; i < 900; i++) {
    // A tree stands on its y, so a foot may lie up to 40 below the lower edge, with the crown
    // still in the picture.
    const [x, y] = [Math.round(next() * map.width), Math.round(40 + next() * map.height)];
    // The two waves change slowly with the place, so neighbours tend to be of one kind and groves
    // form. The sum runs from 0 to 5, and the factor 0.99 keeps the index at 4 or below. At 0, 0
    // with a draw of 0.5 it is 3.5 * 0.99, so kind 3.
    const draw = kinds[Math.floor((Math.sin(x / 190) + Math.cos(y / 230) + 2 + next()) * 0.99)];
    // Height counts 1.4 times: trees side by side need 64 between them, trees one above the other
    // about 46.
    const isApart = trees.every(tree => Math.hypot(tree.x - x, (tree.y - y) * 1.4) > 64);
    // The size is drawn only for a tree that is kept, so a change to the rules of distance also
    // shifts the random numbers of the trees after it.
    if (isApart && isFree(x, y)) trees.push({ x, y, draw, size: 0.7 + next() * 0.3 });
  }
  // Dropping every third tree after placing leaves irregular gaps. The order by y then lets nearer
  // trees cover those behind them.
  const thinned = trees.filter((_, i) => i % 3 > 0).sort((a, b) => a.y - b.y);
  return thinned.map(({ x, y, draw, size }) => at(x, y, draw(), size.toFixed(2))).join('');
}

/** Across a band as wide as that. */
const scales = (way: string, width: number, colour: string) =>
  `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-dasharray="4 20"/>`;

/** Lighter ground here and there. */
function meadows(): string {
  const next = random('meadows');
  return Array.from({ length: 46 }, () => {
    const [x, y, size] = [next() * map.width, next() * map.height, 60 + next() * 120].map(Math.round);
    const colour = next() < 0.5 ? '#e6d08c' : '#b7b063';
    return `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${Math.round(size * 0.4)}" fill="${colour}" fill-opacity=".45"/>`;
  }).join('');
}

/** Fins along the back, each at right angles to it. */
const fins = () =>
  spine
    .flatMap(([x, y], i) => {
      // The first point has none before it and falls back on itself; it gets no fin anyway.
      const [fromX, fromY] = spine[i - 1] ?? spine[i];
      // The fin is drawn upright for a back that runs to the right, which is 0 degrees. A step of
      // 10 right and 10 down turns it by 45.
      const turn = (Math.atan2(y - fromY, x - fromX) * 180) / Math.PI;
      return i % 2 === 0 && i > 0
        ? at(Math.round(x), Math.round(y), shape('M-16 -30Q-6 -50 10 -72Q8 -46 18 -30Z', '#e8a04a', 3.4), 1, Math.round(turn))
        : [];
    })
    .join('');

rule('com/dragonlair/map.jpg', () =>
  picture(map.width, map.height, () => {
    // The order of strokes is the order of depth: the fins come before the body, which covers
    // their roots, and the narrower, brighter bands go on top. The grounds of the sites lie over
    // the dragon, and the trees come last.
    const way = curve.smooth(back);
    return (
      box(-10, -10, map.width + 20, map.height + 20, 0, bands([0, '#d9c07a'], [0.5, '#c9a862'], [1, '#b38f52']), C.ink, 0) +
      meadows() +
      line(way, '#5a3f24', 122, 0.3) +
      fins() +
      line(way, '#24423c', 96) +
      line(way, '#4d9478', 84) +
      scales(way, 84, '#2b6354') +
      line(way, '#78c09a', 44) +
      scales(way, 44, '#4d9478') +
      line(way, '#ffb640', 20, 0.35) +
      line(way, '#ffd97a', 9, 0.9) +
      line(way, '#fff6d0', 3) +
      at(HEAD[0] - 20, HEAD[1] - 110, painted('spiked-dragon-head', tones.jade), 1.9) +
      grounds
        .map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="128" ry="42" fill="#ecd9a4" stroke="#8a6a3c" stroke-width="4"/>`)
        .join('') +
      woods()
    );
  }),
);

piece('town.png', 220, 170, () => {
  const { house, gate, tower } = structures;
  return (
    shadow(110, 152, 100, 12, 0.28) +
    at(52, 128, house({ tile: '#4f728a', width: 120 }), 0.66) +
    at(172, 134, tower('#5a7a9a'), 0.6) +
    at(108, 152, gate(170, '#4f728a'), 0.7) +
    at(26, 156, yard.jars(2), 0.7)
  );
});

// The mines, by their tier: the better, the more of the dragon can be seen.

interface Ore {
  rock: string;
  tone: things.Tone;
  load: (tone: things.Tone) => string;
}

const ores: readonly Ore[] = [
  { rock: '#8d8478', tone: tones.copper, load: things.ore },
  { rock: '#7f8a9c', tone: tones.blue, load: things.crystal },
  { rock: '#85729a', tone: tones.purple, load: things.crystal },
  { rock: '#a8803c', tone: tones.gold, load: things.ore },
];

/**
 * Drawn around 0, 0 at the foot of the entrance, with negative y going up. From tier 3 on the
 * timber turns golden and a dragon's head hangs above the entrance; tier 1 has a cart instead.
 */
function mine(tier: number): string {
  const { rock, tone, load } = ores[tier - 1];
  // The rock grows with the tier, from 105 at tier 1 to 132 at tier 4, and the heaps beside it
  // grow too.
  const high = 96 + tier * 9;
  const post = (x: number) => rod(`M${x} 2V-50`, tier > 2 ? '#c9962e' : '#a1703f', 9, 5);
  return (
    shadow(0, 6, 108, 16) +
    shape(
      `M-106 4L-88 -40L-56 ${-high * 0.78}L-18 ${-high}L30 ${-high * 0.9}L66 -62L106 4Z`,
      fade(lighter(rock, 0.35), darker(rock, 0.2)),
    ) +
    light(`M-56 ${-high * 0.78}L-18 ${-high}L-26 -62L-66 -36Z`, 0.28) +
    shape('M-32 4V-44Q0 -64 32 -44V4Z', '#1d1420') +
    `<ellipse cy="-12" rx="22" ry="20" fill="${glow('#ffd97a', '#ffd97a00', 0.5, 0.5)}"/>` +
    (tier > 2 ? thing(2, -54, 62, painted('spiked-dragon-head', tone)) : '') +
    post(-32) +
    post(32) +
    rod('M-44 -52H44', tier > 2 ? '#e0b04a' : '#b58a54', 10, 5) +
    thing(-76, 12, 46 + tier * 4, load(tone)) +
    thing(72, 14, 42 + tier * 4, load(tone)) +
    (tier === 1 ? at(6, 16, yard.cart(), 0.5) : '')
  );
}

const glint = () => light('M0 -15Q1.5 -1.5 11 0Q1.5 1.5 0 15Q-1.5 1.5 -11 0Q-1.5 -1.5 0 -15Z', 1, '#fff');

/** Lights up now and then, each at its own time. */
const glimmer = (x: number, y: number, tint: string, phase: number, ticks: number) => ({
  draw: glint,
  tint,
  x,
  y,
  moves: { alpha: wave(ticks, 0.6, phase, 2, 0.2), scale: wave(ticks, 0.35, phase, 2, 0.9) },
});

// The files count from 1 and the ores from 0. A mine gets as many glints as its tier, a quarter of
// the 180 ticks apart, so that they don't light up together.
for (const [i, { tone }] of ores.entries())
  skeleton(`spine/kuangchang_${i + 1}.sk`, () =>
    new Actor()
      .action(['animation'], 180, [
        { draw: () => mine(i + 1), solid: true },
        ...[
          [-70, -34],
          [-18, -84],
          [40, -66],
          [78, -22],
        ]
          .slice(0, i + 1)
          .map(([x, y], place) => glimmer(x, y, i === 0 ? '#ffd9a0' : tone.light, place / 4, 180)),
      ])
      .done(),
  );

/** The gold in the dragon's back. */
skeleton('spine/kuangdao_tx.sk', () =>
  new Actor()
    .action(
      ['animation'],
      240,
      spine
        .filter((_, i) => i % 9 === 4)
        .map(([x, y], i) =>
          glimmer(Math.round(x - map.width / 2), Math.round(y - map.height / 2), '#ffe9a8', (i * 0.37) % 1, 240),
        ),
    )
    .done(),
);

// Signs.

piece('district.png', 204, 60, () => box(2, 2, 200, 54, 12, fade('#6d5038', '#4a3324'), C.ink, 3.4));
piece('me.png', 30, 30, () => disc(15, 15, 12, glow('#d8ffc0', '#4fb33a'), 3) + light('M9 10Q15 5 21 10Q15 9 9 10Z', 0.7));
piece('fellows.png', 40, 40, () => emblem(40, 'three-friends', '#2f7f9c'));
/**
 * Gives back a drawing function, as piece expects one. Both handles share the shape; only the
 * arrow turns round.
 */
const fold = (isLeft: boolean) => () =>
  shape('M2 2H28Q42 2 42 16V48Q42 62 28 62H2Z', fade('#8a5a34', '#5a3622'), 3.4) +
  line(isLeft ? 'M27 20L15 32L27 44' : 'M15 20L27 32L15 44', '#ffe2a0', 6);
piece('fold.png', 44, 64, fold(true));
piece('unfold.png', 44, 64, fold(false));
piece('pick.png', 100, 100, () => painted('mining', tones.iron));
piece('gathered.png', 100, 100, () => things.ore(tones.gold));
/**
 * The three rings have the same centre and radius, so they cover one another exactly when the
 * scene stacks them. Only the base has a filled middle.
 */
const ring = (colour: string) => () =>
  `<circle cx="33" cy="33" r="27" fill="none" stroke="${C.ink}" stroke-width="12"/><circle cx="33" cy="33" r="27" fill="none" stroke="${colour}" stroke-width="7"/>`;
piece('ring.png', 66, 66, () => `<circle cx="33" cy="33" r="30" fill="#fff6dc"/>${ring('#b9a58a')()}`);
piece('ring-left.png', 66, 66, ring('#e8913a'));
piece('ring-full.png', 66, 66, ring('#4fb36a'));
piece('baoxiang1.png', 100, 100, () => things.chest(tones.red, tones.gold));
piece('baoxiang3.png', 100, 100, () => things.chest());
