/*
 * Ties picture paths under `com/jingji` to functions that return SVG markup, for the ladder and
 * for its pass. Loading the module makes the `rule` calls through `piece`, which passes each
 * drawing on as a closure together with its size. Families of similar pictures come from loops or
 * from a function with parameters, so that they share one outline and differ in colour, mark or
 * count.
 */
import {
  at,
  bands,
  box,
  C,
  disc,
  emblem,
  fade,
  glow,
  icon,
  type MoodName,
  type Place,
  picture,
  rule,
  shape,
  things,
  view,
} from '#art';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/jingji/${name}`, () => picture(width, height, draw));

// What lies behind the ladder, and behind its championship.
const ground = (name: string, mood: MoodName, place: Place) =>
  piece(
    `kingWar/${name}.jpg`,
    720,
    1600,
    () =>
      view(720, 1600, name, { mood, place, horizon: 0.3, open: true }) +
      `<rect width="720" height="1600" fill="${bands([0, '#1c0f0a', 0.05], [0.35, '#1c0f0a', 0.1], [0.8, '#1c0f0a', 0.4])}"/>`,
  );
ground('cgs_bg1', 'spring', 'village');
ground('cgs_bg2', 'day', 'river');
ground('cgs_bg3', 'autumn', 'camp');
ground('cgs_bg4', 'spirit', 'temple');
ground('bg1', 'dusk', 'city');

/**
 * Each key becomes part of a file name: `reward` yields `kingWar/btn_reward.png`. Whoever renames
 * a key must rename it where the picture is used.
 */
const ways = {
  reward: ['open-treasure-chest', '#84501a'],
  pass: ['scroll-unfurled', '#84201a'],
  shop: ['swap-bag', '#2f6a48'],
  rank: ['podium', '#3a5c8b'],
  log: ['archive-register', '#6b4a8a'],
  fame: ['laurels-trophy', '#9a6a14'],
  calendar: ['calendar', '#3a5c8b'],
} as const;
for (const [name, [mark, colour]] of Object.entries(ways))
  piece(`kingWar/btn_${name}.png`, 92, 92, () => emblem(92, mark, colour));

piece('kingWar/game.png', 76, 76, () => disc(38, 36, 33, fade('#d9bd90', '#a67f52'), 4));
piece(
  'kingWar/cup.png',
  200,
  200,
  () => disc(100, 100, 92, glow('#fff2c4', '#e9b95a', 0.9, 0.2), 5) + at(34, 32, painted('laurels-trophy', tones.gold), 1.32),
);
// The row of flags stays centred on x = 36, the middle of the plate. Two flags begin at 16 and 36,
// three at 6, 26 and 46.
for (const count of [2, 3])
  piece(
    `kingWar/teams${count}.png`,
    72,
    40,
    () =>
      box(2, 2, 68, 36, 10, fade('#7fb48f', '#3f7a56'), C.ink, 3) +
      Array.from({ length: count }, (_, i) => icon('flying-flag', 36 - count * 10 + i * 20, 8, 22, C.cream)).join(''),
  );

// Two who meet.
for (const [name, from, to] of [
  ['Red', '#8c1d18', '#d8412f'],
  ['Blue', '#1f4f86', '#4a92d4'],
])
  piece(`kingWar/side${name}.png`, 538, 260, () =>
    name === 'Red'
      ? shape('M2 20H534L470 240H2Z', fade(to, from), 5) + shape('M2 34H510L454 226H2Z', '#00000033', 0)
      : shape('M4 240L68 20H536V240Z', fade(to, from), 5) + shape('M28 226L84 34H536V226Z', '#00000033', 0),
  );
// The letters are drawn twice. The thick ink stroke has to come first, because the gradient
// letters on top cover the half of it that runs inwards.
piece('kingWar/vs.png', 200, 150, () => {
  const look = 'font-family="Noto Serif CJK SC" font-weight="900" font-size="120" text-anchor="middle"';
  return (
    `<text x="100" y="114" ${look} fill="${C.ink}" stroke="${C.ink}" stroke-width="18" stroke-linejoin="round">VS</text>` +
    `<text x="100" y="114" ${look} fill="${fade('#fff2b0', '#e0862c')}">VS</text>`
  );
});

// Behind a tier that was reached, or not.
const rays = (colour: string, opacity: number) =>
  `${Array.from({ length: 16 }, (_, i) => {
    const points = [-5, 5].map(turn => {
      const angle = ((i * 22.5 + turn) * Math.PI) / 180;
      return `${(260 + 250 * Math.cos(angle)).toFixed(1)} ${(260 + 250 * Math.sin(angle)).toFixed(1)}`;
    });
    return `<path d="M260 260L${points.join('L')}Z" fill="${colour}" opacity="${opacity}"/>`;
  }).join('')}<circle cx="260" cy="260" r="180" fill="${colour}" opacity="${opacity * 0.6}"/>`;
// Sixteen wedges of 10 degrees, 22.5 degrees apart, reach 250 from the centre and leave a margin
// of 10 in the square. The disc over them has 0.6 of their opacity: 0.36 here, 0.18 for the mist.
piece('kingWar/rays.png', 520, 520, () => rays('#ffe08a', 0.6));
piece('kingWar/mist.png', 520, 520, () => rays('#9a93b8', 0.3));

// The pass.
const banner = (name: 'gold' | 'silver', mark: string) => () =>
  shape(
    'M12 8H108V120L60 136L12 120Z',
    fade(name === 'gold' ? '#d8412f' : '#7fa0bd', name === 'gold' ? '#7c1a16' : '#42607c'),
    5,
  ) +
  box(6, 4, 108, 16, 6, fade(tones[name].light, tones[name].deep), C.ink, 4) +
  at(22, 32, painted(mark, tones[name]), 0.76);
// `KingWarOrderPanel` shows this banner while the pass is locked, and the gold one once it is
// bought.
piece('kingWarling/putongizhanling.png', 120, 140, banner('silver', 'laurels-trophy'));
piece('kingWarling/gaojizhanling.png', 120, 140, banner('gold', 'laurels-trophy'));
// The panel swaps this badge for the next one when a level is not reached, so both keep the same
// hexagon and size.
piece('kingWarling/dengjibg_normal.png', 78, 78, () => shape('M39 4L72 22V56L39 74L6 56V22Z', fade('#ffc861', '#b0661c'), 4));
piece('kingWarling/frame_dengjidi2.png', 78, 78, () => shape('M39 4L72 22V56L39 74L6 56V22Z', fade('#a8978a', '#6a5a50'), 4));
// The replacement applies to the tick alone, since the method call binds tighter than the plus;
// the disc keeps its own outline.
piece(
  'kingWarling/reached.png',
  30,
  30,
  () => disc(15, 15, 12, '#4faa6c', 3) + shape('M9 15L13 20L21 11', 'none', 3).replaceAll(C.ink, C.cream),
);
// In these three the scale is the picture's size divided by 100: 0.48 for 48, 0.56 for 56 and 1
// for 100.
piece('kingWarling/premium.png', 48, 48, () => at(0, 0, painted('queen-crown', tones.gold), 0.48));
piece('kingWarling/closed.png', 56, 56, () => at(0, 0, painted('padlock', tones.gold), 0.56));
piece('kingWarling/opened.png', 100, 100, () => at(0, 0, painted('queen-crown', tones.gold), 1));
