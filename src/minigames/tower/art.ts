/*
 * Registers the drawings for two tower games, from backdrops, roads, signs and floors to the two
 * result screens, the treasures and the effects of a blow. A `rule` ties an image path to a
 * picture and a `skeleton` ties an .sk path to an animated `Actor`, both by handing over a
 * function that draws. Drawings are strings of SVG joined with `+`, so what comes later in a sum
 * is painted over what comes before. Scattered parts take their numbers from a generator with a
 * fixed seed text, so changing a seed, or the order in which numbers are drawn, rearranges the
 * picture.
 */
import {
  Actor,
  at,
  bands,
  box,
  C,
  camp,
  darker,
  disc,
  fade,
  glow,
  keys,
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
  view,
  wave,
} from '#art';

const W = 720;
const H = 1680;

/**
 * The colours of one backdrop. `sky` runs from the top down, at 0, 0.5 and 1 of the height, and
 * its lowest colour also goes to both mountain ranges.
 */
interface Heaven {
  sky: [high: string, middle: string, low: string];
  far: string;
  near: string;
  cloud: string;
}
const heavens: Record<'spirit' | 'border', Heaven> = {
  spirit: { sky: ['#2b2450', '#6a4f8f', '#e3a9a0'], far: '#6f5a94', near: '#493a6c', cloud: '#f3d9e6' },
  border: { sky: ['#24527e', '#5b93b4', '#f6e4b8'], far: '#8db0b4', near: '#6d8f7c', cloud: '#ffffff' },
};

/** High above the land: quiet, so that floors and figures stand out. */
function heaven({ sky, far, near, cloud }: Heaven, seed: string): string {
  // One generator serves all 16 clouds and each takes four numbers from it, so one more call in
  // the loop would shift every cloud after the first.
  const next = random(seed);
  const clouds = Array.from({ length: 16 }, () =>
    land.cloud(next() * W, 260 + next() * 1200, 0.6 + next() * 1.1, cloud, 0.14 + next() * 0.2),
  );
  // The order gives the depth: eight clouds lie behind the far range, eight between the two
  // ranges, and the near range covers them all. The glow appends `00` to the middle sky colour to
  // make it transparent at the rim, which works only while that colour is written with six hex
  // digits.
  return (
    box(0, 0, W, H, 0, bands([0, sky[0]], [0.5, sky[1]], [1, sky[2]])) +
    `<circle cx="360" cy="520" r="420" fill="${glow(lighter(sky[1], 0.5), `${sky[1]}00`, 0.5, 0.5)}" fill-opacity=".45"/>` +
    clouds.slice(0, 8).join('') +
    land.mountains(W, H - 90, 620, far, sky[2], `${seed} far`) +
    clouds.slice(8).join('') +
    land.mountains(W, H, 330, near, sky[2], `${seed} near`)
  );
}
rule('com/shenmo/bg2.jpg', () => picture(W, H, () => heaven(heavens.spirit, 'shenmo climb')));
rule('com/shenmo/bagb.jpg', () => picture(W, H, () => heaven(heavens.border, 'border climb')));
rule('com/shenmo/bg1.jpg', () =>
  picture(W, H, () => view(W, H, 'shenmo map', { mood: 'spirit', place: 'peaks', horizon: 0.2, open: true })),
);
rule('com/shenmo/bg_map.jpg', () =>
  picture(W, H, () => view(W, H, 'border map', { mood: 'autumn', place: 'city', horizon: 0.2, open: true })),
);

/** From stage to stage; the same places as in the scene. */
const way = 'M125 900Q240 960 355 915T585 850Q620 740 425 705T185 700Q60 640 125 525T355 500T595 505Q640 400 515 325T275 215';
/**
 * The same path is stroked three times. The ground, 28 wide, lies over the edge, 40 wide, and so
 * leaves a border of 6 on either side. The round caps lengthen each dash of 4 by 1.5 at both ends.
 */
const road = (edge: string, ground: string) =>
  line(way, edge, 40, 0.55) +
  line(way, ground, 28) +
  `<path d="${way}" fill="none" stroke="${edge}" stroke-width="3" stroke-dasharray="4 22" stroke-linecap="round"/>`;
// The size is that of the box in the scene that holds the road and the signs, so both share
// coordinates. A sign is 170 wide: the first, at x 40, has its middle at 125, just where the path
// begins. If a place in the scene moves, the path must follow.
rule('com/shenmo/road1.png', () => picture(W, 1000, () => road('#2b2450', '#a58fc9')));
rule('com/shenmo/road2.png', () => picture(W, 1000, () => road('#7a5a34', '#e8cf9a')));

/** A cloud pillar with a shining disc, on which the number stands. */
rule('com/shenmo/sign.png', () =>
  picture(
    170,
    150,
    () =>
      shadow(85, 138, 58, 9) +
      shape(
        'M40 128Q28 112 48 106Q52 92 72 98Q86 84 102 98Q124 92 126 108Q142 114 130 128Q86 142 40 128Z',
        fade('#ffffff', '#c9bfe8'),
      ) +
      disc(85, 68, 46, fade('#ffe7a6', '#ecba52', '#b97f22')) +
      disc(85, 68, 36, glow('#8a6fd0', '#41307c', 0.8, 0.3), 3) +
      light('M55 58Q62 36 86 34Q110 36 116 58Q86 46 55 58Z', 0.25),
  ),
);
rule('com/shenmo/won.png', () =>
  picture(
    100,
    100,
    () =>
      rod('M22 92V8', C.gold, 5) +
      shape('M26 10H92L78 32L92 54H26Z', fade('#ff9d86', '#d8412f', '#8c1d18')) +
      light('M30 14H84L80 20H30Z', 0.3),
  ),
);
rule('com/shenmo/now.png', () =>
  picture(
    48,
    48,
    () =>
      shape('M14 4H34V20H44L24 44L4 20H14Z', fade('#ff9d86', '#d8412f', '#8c1d18'), 3.5) + light('M17 7H24V34L10 22H17Z', 0.3),
  ),
);
// `size` comes out of the path as text, hence the comparison with '1'. The gate serves the
// ordinary stages, and `GGItem` asks for 2, the house with three floors, at the last one.
rule('com/shenmo/bg_jianzhu{size:1|2}.png', ({ size }) =>
  picture(170, 150, () =>
    size === '1'
      ? shadow(85, 134, 70, 9) + at(85, 134, structures.gate(200, '#a8483a'), 0.62)
      : shadow(85, 140, 78, 9) + at(85, 140, structures.house({ width: 190, floors: 3, tile: '#c8912f', terrace: 26 }), 0.5),
  ),
);

/** What the floors of each side are made of. */
const floors = {
  taizi_1: ['#a8606a', '#5a2a44', '#ff8a5c'],
  taizi_2: ['#9fc9c4', '#3d6f7d', '#c9fff0'],
  taizi2_1: ['#b98a6a', '#6d4534', C.red],
  taizi2_2: ['#b9b29a', '#6f6a58', '#4b9a6e'],
} as const;

/** A floating rock, or a piece of a wall: its top is where one stands. */
const floor = ([high, deep, mark]: readonly [string, string, string], isWall: boolean) =>
  isWall
    ? shape('M14 52H240V118H14Z', fade(high, deep)) +
      line(
        'M14 74H240M14 96H240M60 54V74M140 54V74M210 54V74M30 76V96M100 76V96M180 76V96M70 98V116M150 98V116M222 98V116',
        darker(deep, 0.2),
        2.5,
        0.5,
      ) +
      shape('M6 32H248V54H6Z', fade(lighter(high, 0.35), high)) +
      light('M10 35H244V41H10Z', 0.35)
    : shape('M10 48Q30 96 70 104L92 124L118 108L150 122L176 100Q228 94 244 48Z', fade(high, deep)) +
      light('M40 66Q60 92 86 96L92 116Q60 100 40 66Z', 0.18) +
      shape('M6 46Q4 30 30 30H224Q250 30 248 46Q246 60 222 60H32Q8 60 6 46Z', fade(lighter(high, 0.5), high)) +
      line('M26 40H228', '#fff', 4, 0.45) +
      line('M60 78l14 10M190 78l-12 10', mark, 4, 0.8);
// The pattern admits just the four keys of `floors`, which is what makes the cast hold. The prefix
// has no underscore: 'taizi2_1' becomes a wall, while 'taizi_2' stays a rock.
rule('com/shenmo/{floor:taizi_1|taizi_2|taizi2_1|taizi2_2}.png', ({ floor: name }) =>
  picture(254, 129, () => floor(floors[name as keyof typeof floors], name.startsWith('taizi2'))),
);

// What came of it.
rule('com/battle/Bg_shengli.jpg', () =>
  picture(W, H, () => {
    // Ray i starts at i times 22.5 degrees and is 11.25 wide, so rays and gaps are equal. They
    // reach 1400 from the middle at 360, 640; the farthest corner of the page is about 1100 away,
    // so no ray ends in sight.
    const rays = Array.from(
      { length: 16 },
      (_, i) =>
        `M360 640L${360 + 1400 * Math.cos((i * Math.PI) / 8)} ${640 + 1400 * Math.sin((i * Math.PI) / 8)}L${360 + 1400 * Math.cos(((i + 0.5) * Math.PI) / 8)} ${640 + 1400 * Math.sin(((i + 0.5) * Math.PI) / 8)}Z`,
    );
    return (
      box(0, 0, W, H, 0, bands([0, '#8c2a1c'], [0.5, '#d8702c'], [1, '#6b1c16'])) +
      `<path d="${rays.join('')}" fill="#ffd75e" fill-opacity=".16"/>` +
      `<circle cx="360" cy="640" r="460" fill="${glow('#fff3b8', '#ffd75e00', 0.5, 0.5)}" fill-opacity=".7"/>` +
      at(120, 1130, structures.tower(), 1.2) +
      at(600, 1130, structures.tower(), 1.2) +
      land.hills(W, 1150, 60, '#7a2a1c', 'won') +
      box(0, 1140, W, H - 1140, 0, bands([0, '#7a2a1c'], [1, '#3a120e']))
    );
  }),
);
rule('com/battle/Bg_shibai.jpg', () =>
  picture(W, H, () => {
    const next = random('lost');
    // Each drop takes two numbers, x before y, and is a short stroke that leans to the left as it
    // falls. All 90 form one path, so a single `line` call draws them.
    const rain = Array.from({ length: 90 }, () => `M${(next() * W).toFixed(0)} ${(next() * H).toFixed(0)}l-12 46`).join('');
    // What is left of the camp.
    const field =
      at(120, 930, structures.tent('#7d766a', '#5e3a38'), 1.1) +
      at(590, 925, structures.tower(), 0.8) +
      at(205, 975, camp.barricade(), 1.1) +
      at(560, 985, camp.barricade(), 1.1) +
      shadow(360, 968, 90, 12, 0.5) +
      at(330, 800, things.banner(), 1.9, 16);
    // The dark sheet comes after the field and dims all that is beneath it. The rain follows the
    // sheet and so keeps its own brightness.
    return (
      box(0, 0, W, H, 0, bands([0, '#1c2634'], [0.5, '#4c5f72'], [1, '#232b36'])) +
      land.mountains(W, 930, 360, '#3b4a5c', '#6d7f90', 'lost') +
      box(0, 915, W, H - 915, 0, bands([0, '#39434f'], [1, '#161c24'])) +
      at(30, 945, land.pine('#2c3d42'), 1.2) +
      at(695, 955, land.pine('#2c3d42'), 1.3) +
      field +
      box(0, 0, W, H, 0, '#141c28', '', 0, 'opacity=".26"') +
      line(rain, '#b9cbdc', 2.5, 0.3)
    );
  }),
);

// Treasures. They are drawn large, for the game shows them at a fifth or a quarter of that.
const treasure = (body: number, down: number, scale: number, draw: () => string) =>
  skeleton(`spine/${body}.sk`, () => {
    // Lengths are divided by the scale at which the game shows the body, so that treasures of
    // different scale look equally large. With `down` 70 and `scale` 0.2 the foot is at -150 and
    // the size is 420, which the game shrinks to -30 and 84.
    const foot = (40 - down) / scale;
    const size = 84 / scale;
    return new Actor(0.4)
      .action(['animation'], 60, [
        {
          // Listed first, so that it shines from behind. Its centre is half a size above the foot,
          // at the middle of the treasure.
          draw: () => `<circle r="${size * 0.62}" fill="${glow('#fff3b8', '#ffd75e00', 0.5, 0.5)}"/>`,
          y: foot - size / 2,
          moves: { scale: wave(60, 0.08, 0, 1, 1) },
        },
        {
          // A drawing 100 units wide is stretched to `size` and stands with its bottom middle on
          // the origin. The bobbing is divided by `scale` as well, or it would hardly be seen in
          // the game.
          draw: () => at(-size / 2, -size, draw(), size / 100),
          solid: true,
          y: foot,
          moves: { y: wave(60, 5 / scale, 0, 1, -6 / scale) },
        },
      ])
      .done();
  });
// These numbers are the bodies that stages.ts picks its treasures from. One that is added there
// needs a drawing here too.
treasure(50002, 70, 0.2, () => things.chest());
treasure(50003, 30, 0.25, () => things.flask());
treasure(50004, 30, 0.2, () => things.peach());
treasure(50005, 60, 0.2, () => things.tally());
treasure(50006, 70, 0.2, () => things.book());
treasure(50007, 30, 0.2, () => things.gourd());

/** A blade's sweep before the one who strikes, and the blow that lands. Both are shown at about half their size. */
skeleton('spine/810801.sk', () =>
  new Actor(0.6)
    .action(
      ['animation'],
      24,
      [
        {
          // The blade is invisible up to frame 7, where its growing and turning begin, and has
          // faded by frame 20 of 24. The jump to the starting size and angle is therefore not
          // seen.
          draw: () => `<path d="M-130 150Q150 130 130 -150Q60 40 -130 150Z" fill="${fade('#ffffff', '#ffd75e')}"/>`,
          x: -60,
          y: -400,
          moves: {
            alpha: keys([0, 0], [7, 0], [9, 1], [15, 0.8], [20, 0]),
            scale: keys([7, 0.6], [15, 1.25]),
            turn: keys([7, -50], [16, 30]),
          },
        },
      ],
      { once: true },
    )
    .done(),
);
skeleton('spine/810802.sk', () =>
  new Actor(0.6)
    .action(
      ['animation'],
      22,
      Array.from({ length: 9 }, (_, i) => {
        // Nine sparks, 40 degrees apart. Each flies from 14 to 120 units away from the middle: the
        // first has cosine 1 and sine 0, so its x goes from 14 to 120 while its y stays 0. They
        // are gone at frame 21, before the action ends at 22.
        const angle = (i * Math.PI * 2) / 9;
        const fly = (way: number) => keys([0, way * 14], [18, way * 120]);
        return {
          draw: () => shape('M0 -30L9 -8L30 0L9 8L0 30L-9 8L-30 0L-9 -8Z', i % 2 ? '#ffd75e' : '#fff4d8', 5),
          solid: true,
          x: -150,
          y: -90,
          moves: {
            x: fly(Math.cos(angle)),
            y: fly(Math.sin(angle)),
            scale: keys([0, 1.1], [21, 0.2]),
            alpha: keys([0, 1], [12, 1], [21, 0]),
          },
        };
      }),
      { once: true },
    )
    .done(),
);
