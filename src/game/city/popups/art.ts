/*
 * Registers the rules that draw the pictures of the expedition and spectacle screens. Each rule
 * pairs a file path with a function that joins SVG fragments in painting order, so later pieces
 * cover earlier ones. Islands and wonders are kept as lists of drawing functions, and the position
 * in the list plus one becomes the number in the file name.
 */
import { at, box, C, darker, fade, land, lighter, line, picture, random, rule, shape, structures, things, view } from '#art';

const { painted, tones } = things;

// The islands of the expedition, in a sea of mist.

rule('com/expedition/map.jpg', () =>
  picture(1440, 1800, () => {
    // Shoals and mist draw on this one sequence in turn, so an added or removed `next()` call
    // changes everything drawn after it. The boats have fixed places and use none of it.
    const next = random('expedition');
    const spot = () => [Math.round(next() * 1440), Math.round(next() * 1800)] as const;
    const shoals = Array.from({ length: 26 }, () => {
      const [x, y] = spot();
      return `<ellipse cx="${x}" cy="${y}" rx="${(90 + next() * 170).toFixed(0)}" ry="${(24 + next() * 44).toFixed(0)}" fill="${next() < 0.5 ? '#bfeae4' : '#16506e'}" fill-opacity=".14"/>`;
    });
    const mist = Array.from({ length: 9 }, () => land.cloud(...spot(), 1 + next(), '#ffffff', 0.24));
    const boats = [
      [690, 560],
      [560, 1010],
      [1130, 1080],
    ].map(([x, y]) => at(x, y, painted('sailboat', tones.wood), 0.8));
    return (
      box(0, 0, 1440, 1800, 0, fade('#6cbccb', '#3f93ae', '#2d7595')) +
      shoals.join('') +
      land.waves(0, 0, 1440, 1800, 'expedition waves') +
      boats.join('') +
      mist.join('')
    );
  }),
);

/** Land in the sea: surf, beach, a steep shore and grass. `content` stands on it. */
const island = (grass: string, content: string) => {
  // A closed, slightly uneven outline around the origin, starting and ending at its left tip (-rx,
  // 0). Calling it with smaller radii gives the same coast further in, which is how the rings of
  // surf, beach and grass fit into each other.
  const coast = (rx: number, ry: number) =>
    `M${-rx} 0C${-rx} ${-ry * 0.8} ${-rx * 0.5} ${-ry} ${-rx * 0.1} ${-ry * 0.86}C${rx * 0.4} ${-ry * 1.15} ${rx} ${-ry * 0.7} ${rx} ${ry * 0.06}C${rx * 0.98} ${ry * 0.8} ${rx * 0.4} ${ry * 0.8} ${rx * 0.1} ${ry}C${-rx * 0.4} ${ry * 1.06} ${-rx} ${ry * 0.7} ${-rx} 0Z`;
  // Painted from the outside in. The darker shore has the same outline as the beach but lies 12
  // lower, so only its lower rim shows and reads as a steep edge. The widest ring reaches 194 to
  // each side of x = 200, which leaves 6 at either edge of the 400 wide picture.
  return at(
    200,
    216,
    `<path d="${coast(194, 84)}" fill="#fff" fill-opacity=".3"/><path d="${coast(182, 75)}" fill="#fff" fill-opacity=".45"/>` +
      at(0, 12, shape(coast(168, 62), fade('#cdb27c', '#8f7146'))) +
      shape(coast(168, 62), '#efd9a2') +
      `<path d="${coast(148, 50)}" fill="${fade(lighter(grass, 0.2), grass, darker(grass, 0.12))}"/>` +
      content,
  );
};
const { pagoda, pavilion, house, tent, tower } = structures;
/**
 * The order must match `isles` in the scene: the first entry becomes island1.png and is labelled
 * 桃花屿 there.
 */
const isles = [
  () => island('#8fbf62', at(-70, -6, land.pine(), 0.8) + at(20, 10, pavilion(), 1.1) + at(112, 8, land.blossom(), 0.8)),
  () =>
    island('#b9b068', at(-62, 4, tent('#c9a878', C.red), 0.9) + at(38, -6, tower(), 0.95) + at(100, 12, tent('#b88a62'), 0.7)),
  () => island('#7fb37a', at(-96, 6, land.bamboo(), 0.8) + at(-4, 14, pagoda(4), 0.95) + at(92, 8, land.bamboo(), 0.9)),
  () =>
    island(
      '#c6a862',
      at(-84, 8, land.maple(), 0.9) + at(16, 16, house({ floors: 2, tile: '#a8483a' }), 0.92) + at(122, 6, land.maple(), 0.7),
    ),
  () =>
    island(
      '#9aa98c',
      at(-80, 4, land.stone(), 1.9) + at(6, 6, land.stone('#8b8f9c'), 3.6) + at(96, 10, land.pine('#4d7468'), 0.9),
    ),
  () =>
    island(
      '#8ec9a0',
      at(-92, 6, land.blossom(), 0.9) +
        at(10, 14, house({ floors: 3, tile: '#c8912f', width: 130 }), 0.86) +
        at(116, 6, land.blossom(), 0.8),
    ),
];
isles.forEach((draw, i) => {
  rule(`com/expedition/island${i + 1}.png`, () => picture(400, 310, draw));
});
rule('com/expedition/gift.png', () => picture(200, 200, () => at(0, 0, things.gift(), 2)));

// The wonders, each on its plinth, in a paved court high above the valleys.

rule('com/spectacle/bg.jpg', () =>
  picture(720, 1560, () => {
    const top = 430;
    // Ten below the bottom of the picture, so the lower border of the paving stays out of sight.
    const foot = 1570;
    // The joints fan out from the middle at x = 360, spaced 76 at the top and 190 at the foot. The
    // first one runs from x = -20 to x = -590.
    const joints = Array.from({ length: 11 }, (_, i) => `M${360 + (i - 5) * 76} ${top}L${360 + (i - 5) * 190} ${foot}`).join('');
    // The exponent 1.5 widens the rows towards the viewer: the first gap, from 430 to 457, is 27,
    // while the last two rows, at 1297 and 1431, are 134 apart.
    const rows = Array.from({ length: 12 }, (_, i) => `M-10 ${(top + (foot - top) * (i / 12) ** 1.5).toFixed(0)}H730`).join('');
    const posts = Array.from({ length: 7 }, (_, i) =>
      at(i * 120, top + 8, shape('M-9 0V-44H9V0ZM-12 -44Q0 -60 12 -44Z', '#d9c7a0', 3)),
    );
    // The posts come last so that they stand in front of the rail.
    return (
      view(720, 1560, 'heights', { mood: 'dawn', place: 'peaks', horizon: 0.26, open: true }) +
      box(-10, top, 740, foot - top, 0, fade('#d3bd92', '#a98c62'), C.ink, 4) +
      line(joints + rows, '#7d6240', 3, 0.35) +
      box(-10, top - 32, 740, 9, 0, '#c3ab7e', C.ink, 3) +
      posts.join('')
    );
  }),
);

/**
 * The origin is at y = 292 and the upper step ends 38 above it, so the top of the plinth is at y =
 * 254.
 */
const plinth = () =>
  at(
    150,
    292,
    `<ellipse cx="0" cy="14" rx="142" ry="20" fill="#000" fill-opacity=".28"/>` +
      shape('M-132 16L-120 -14H120L132 16Z', fade('#cbb48a', '#8f7650')) +
      shape('M-112 -14L-104 -38H104L112 -14Z', fade('#ecdcb6', '#bda478')) +
      line('M-100 -22H100', C.gold2, 4),
  );
const statue = (name: string, tone: things.Tone) => at(50, 68, painted(name, tone), 2);
/**
 * Buildings are set at y = 262, 8 below the top edge of the plinth, so that they stand on it
 * instead of touching its rim. The order must match the names in the scene's `wonders`.
 */
const wonders = [
  () => at(150, 262, pagoda(7), 0.72),
  () => at(150, 262, house({ floors: 3, tile: '#c8912f', width: 170 }), 0.98),
  () => statue('cauldron', tones.bronze),
  () => statue('sea-dragon', tones.gold),
  () => at(150, 262, structures.gate(210, '#3f7d5a'), 1),
  () => statue('ringing-bell', tones.jade),
];
wonders.forEach((draw, i) => {
  // The plinth goes first, since the wonder has to cover part of it.
  rule(`com/spectacle/wonder${i + 1}.png`, () => picture(300, 316, () => plinth() + draw()));
});
