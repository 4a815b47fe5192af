/*
 * Draws the pictures and animations of the shipping game: ships, flames, the river, the altars and
 * the icons. Ships are put together from sails and a hull by quality, with the numbers taken from
 * looks, and serve both the animated boats and the still pictures. Each rule ties a pattern of
 * file names to a drawing, and the values in the braces choose the variant. Drawings are strings
 * joined with +, so what comes later covers what comes before, and the order of the parts matters.
 */
import {
  Actor,
  at,
  bands,
  box,
  C,
  clipped,
  curve,
  darker,
  disc,
  emblem,
  fade,
  land,
  light,
  lighter,
  line,
  mix,
  picture,
  random,
  rarity,
  rowCard,
  rule,
  shape,
  skeleton,
  structures,
  things,
  view,
  wave,
} from '#art';

const { painted, tones } = things;
const qualities = [1, 2, 3, 4, 5] as const;
type Quality = (typeof qualities)[number];

// The ships. Each kind is larger than the last one, and has more sails and a higher stern.

const looks: Record<
  Quality,
  { size: number; cloth: string; wood: string; masts: readonly (readonly [x: number, size: number])[] }
> = {
  1: { size: 0.8, cloth: '#efe2bf', wood: '#a3714a', masts: [[2, 0.9]] },
  2: {
    size: 0.86,
    cloth: '#8fc3e8',
    wood: '#94633c',
    masts: [
      [-16, 0.95],
      [32, 0.66],
    ],
  },
  3: {
    size: 0.94,
    cloth: '#c9a0ea',
    wood: '#855532',
    masts: [
      [-8, 1],
      [38, 0.7],
    ],
  },
  4: {
    size: 1,
    cloth: '#f3b25a',
    wood: '#7c4a2a',
    masts: [
      [-22, 0.86],
      [12, 1.04],
      [48, 0.66],
    ],
  },
  5: {
    size: 1.1,
    cloth: '#e2503c',
    wood: '#8a3f22',
    masts: [
      [-22, 0.9],
      [12, 1.1],
      [48, 0.7],
    ],
  },
};

/** With battens, as junks have them. It stands on its mast's foot. */
const sail = (cloth: string) =>
  line('M0 4V-92', C.ink, 8) +
  line('M0 4V-90', '#8a5a34', 4) +
  shape('M-22 -78Q6 -92 34 -78Q42 -46 34 -12Q4 -22 -26 -10Q-30 -44 -22 -78Z', fade(lighter(cloth, 0.35), cloth), 3.6) +
  line('M-25 -60Q6 -72 38 -60M-28 -42Q6 -54 39 -43M-28 -25Q4 -38 37 -27', darker(cloth, 0.35), 2.6) +
  shape('M0 -92L-20 -97L0 -103Z', C.red, 2.4);

/**
 * Stands in for sail on a wreck. It uses the same foot and origin, so the same mast positions and
 * sizes fit both.
 */
const rags = () =>
  line('M0 4V-62L10 -74', C.ink, 8) +
  line('M0 4V-62L10 -74', '#5f4430', 4) +
  shape('M0 -56L24 -48L14 -36L28 -26L10 -24L4 -10L0 -18Z', '#8d8172', 3);

/**
 * Draws all of a ship but its sails, around a deck at height 0. Cabins and sacks come before the
 * planks, which hide their feet. From quality 3 on there is a cabin at the stern, from 4 on a
 * second one above it, and the best ship has gilding and a dragon's head at the bow instead of a
 * plain disc.
 */
function hull(quality: Quality): string {
  const { wood } = looks[quality];
  const isBest = quality === 5;
  const trim = isBest ? C.gold : lighter(wood, 0.4);
  // The roof juts out 8 on either side: the lower cabin, 42 wide from -72, is roofed from -80 to
  // -22. The upper one ends at -42 + 20 = -22, a little below the lower one's top at -24, so no
  // gap shows between them.
  const cabin = (x: number, y: number, width: number) =>
    box(x, y, width, 20, 2, lighter(wood, 0.25), C.ink, 3) +
    box(x + 6, y + 5, width - 12, 8, 2, '#ffe28a') +
    shape(`M${x - 8} ${y + 1}Q${x + width / 2} ${y - 16} ${x + width + 8} ${y + 1}Z`, isBest ? C.gold2 : '#5c6f7c', 3);
  // Three sacks with their middles 22 apart, each 20 wide at the foot.
  const cargo = [-14, 8, 30]
    .map(x => shape(`M${x - 10} 0Q${x - 13} -15 ${x} -17Q${x + 13} -15 ${x + 10} 0Z`, '#e3c58c', 3))
    .join('');
  return (
    (quality > 3 ? cabin(-66, -42, 30) : '') +
    (quality > 2 ? cabin(-72, -24, 42) : '') +
    cargo +
    shape(
      'M-82 -22Q-60 -4 -20 0H34Q62 -2 88 -20Q84 16 56 30H-48Q-76 18 -82 -22Z',
      fade(lighter(wood, 0.2), wood, darker(wood, 0.3)),
      4.4,
    ) +
    line('M-76 -8Q-40 9 0 9H34Q62 8 82 -6', trim, 3.6) +
    light('M-72 2Q-66 20 -46 27H-16Q-52 18 -64 2Z', 0.3, '#2a160c') +
    (isBest ? at(64, -62, painted('dragon-head', tones.gold), 0.5) : disc(74, -8, 4, '#fff', 2))
  );
}

/**
 * The hull comes after the sails and covers them where they overlap. The size in looks is not
 * applied here; whoever draws the ship scales it.
 */
const ship = (quality: Quality) =>
  looks[quality].masts.map(([x, size]) => at(x, -6, sail(looks[quality].cloth), size)).join('') + hull(quality);

const ripples = () =>
  line('M-104 30Q-70 20 -40 30T24 30T92 28', '#f2fcff', 4, 0.85) + line('M-80 40Q-50 33 -20 40T50 39', '#f2fcff', 3, 0.6);

// Makes one animated boat for each quality, afloat in idle and wrecked in die. Sails, hull and
// water are separate parts, so that each can move in its own way.
for (const quality of qualities) {
  const { size, masts, cloth } = looks[quality];
  // Gives back a function instead of a drawing, as the parts below expect one for draw. The ship's
  // size goes into the drawing itself and leaves the moves alone.
  const scaled = (draw: () => string) => () => at(0, 0, draw(), size);
  const whole = () => masts.map(([x, height]) => at(x, -6, sail(cloth), height)).join('');
  const torn = () => masts.map(([x, height]) => at(x, -6, rags(), height)).join('');
  const ticks = 120;
  // Shared by the sails and the hull. If the two had different swells, the masts would slide about
  // on the deck.
  const swell = { y: wave(ticks, 3), turn: wave(ticks, 2, 0.2) };
  // The same for the wreck, whose torn sails and hull must also move together.
  const sunk = { y: wave(ticks, 2, 0, 1, 10), turn: wave(ticks, 1.6, 0.2, 1, -13) };
  // Takes no part in the swell, so the water stays level while the ship rocks. Both actions use
  // it.
  const foam = {
    draw: scaled(ripples),
    solid: true,
    moves: { scaleX: wave(ticks, 0.06, 0, 2, 1), alpha: wave(ticks, 0.2, 0, 2, 0.8) },
  };
  // Afloat, the sails also change their width a little on top of the swell, as if filled by the
  // wind, while the hull only rocks. In die the torn sails replace the whole ones and the hull is
  // tinted.
  skeleton(`spine/caoyun_boat${quality}_2.sk`, () =>
    new Actor()
      .action(['idle', 'animation'], ticks, [
        { draw: scaled(whole), solid: true, moves: { ...swell, scaleX: wave(ticks, 0.04, 0.4, 2, 1) } },
        { draw: scaled(() => hull(quality)), solid: true, moves: swell },
        foam,
      ])
      .action(['die'], ticks, [
        { draw: scaled(torn), solid: true, moves: sunk },
        { draw: scaled(() => hull(quality)), solid: true, tint: '#9a8a80', moves: sunk },
        foam,
      ])
      .done(),
  );
}

/** Burns without a pause, on the largest ship and on the others. */
const flame = () => {
  const tongue = (size: number, colour: string) =>
    at(0, 0, `<path d="M0 -52Q22 -30 16 -11Q11 2 0 2Q-12 2 -16 -12Q-17 -25 -7 -35Q-4 -28 0 -52Z" fill="${colour}"/>`, size);
  // Three tongues on the same foot, the largest and darkest first; in the opposite order it would
  // hide the others.
  return tongue(1, '#e2452e') + tongue(0.72, '#f7932f') + tongue(0.42, '#ffe487');
};
// Kind 1 has six flames and kind 2 has four, set 17 apart and centred on 0: six run from -42.5 to
// 42.5, four from -25.5 to 25.5. Every other one stands lower, and the shifts that grow with i
// keep them from flickering in step.
for (const [kind, count] of [
  [1, 6],
  [2, 4],
])
  skeleton(`spine/houcanyun_boat2_${kind}.sk`, () =>
    new Actor()
      .action(
        ['animation2', 'animation'],
        60,
        Array.from({ length: count }, (_, i) => ({
          draw: flame,
          solid: true,
          x: (i - (count - 1) / 2) * 17,
          y: i % 2 ? 2 : -6,
          moves: {
            scaleY: wave(60, 0.24, i * 0.37, 2 + (i % 2), 0.94),
            scaleX: wave(60, 0.1, i * 0.21, 3, 0.86),
            turn: wave(60, 7, i * 0.45, 2),
          },
        })),
      )
      .done(),
  );

rule('com/ship/frame_ship{quality:1-5}.png', ({ quality }) =>
  picture(240, 165, () => {
    // The value from the file name is text, while looks and hull need a number: the comparison
    // with 5 in hull is strict and would fail for '5'.
    const kind = Number(quality) as Quality;
    // The ship's own size counts here too, so the kinds differ in the list as they do on the
    // river: the first is drawn at 0.816, the best at 1.122.
    return at(116, 128, ripples() + ship(kind), 1.02 * looks[kind].size);
  }),
);

/** From the plain one to the best, in the colours of rarity. */
const toneOf = (quality: string) => rarity[Number(quality)];
rule('com/ship/bg_ship{quality:1-5}.png', ({ quality }) =>
  picture(80, 80, () => {
    const [high, deep] = toneOf(quality);
    // The card's ground takes on more of the rarity's colour from one tone to the next, from 0.14
    // to 0.4, but stays pale enough for the ship on it.
    return rowCard(
      [mix('#fffaf0', high, 0.14), mix('#fdf4e0', high, 0.24), mix('#f6e7c6', high, 0.4)],
      mix(C.paper3, deep, 0.5),
      deep,
    );
  }),
);
rule('com/ship/cy_jiaobiao_{quality:1-5}.png', ({ quality }) =>
  picture(52, 52, () => {
    const [high, deep] = toneOf(quality);
    return shape('M6 4H46V30L26 48L6 30Z', fade(high, deep), 3.4) + at(10, 4, painted('anchor', tones.white), 0.32);
  }),
);

// The river runs from the lower left to the upper right, as the ships do.

rule('com/ship/river.jpg', () =>
  picture(1360, 1600, () => {
    const next = random('grain river');
    // Draws one bank from its outline. The pale stroke below is 46 wide and the sandy one above it
    // 20; as strokes lie half outside their path, 23 - 10 = 13 of the pale one remains visible as
    // shallow water.
    const bank = (points: readonly (readonly number[])[]) => {
      const d = `${curve.smooth(points)}Z`;
      return (
        `<path d="${d}" fill="none" stroke="#c9eef0" stroke-width="46" stroke-opacity=".45"/>` +
        `<path d="${d}" fill="${fade('#b7d77c', '#9cc566')}" stroke="#ecd9a0" stroke-width="20"/>`
      );
    };
    // The outer corners lie beyond the picture, as they do for the other bank, so the strokes
    // along the outer sides are cut off and only the shore is seen.
    const left = bank([
      [-80, 690],
      [40, 610],
      [130, 420],
      [270, 290],
      [360, 110],
      [470, -60],
      [-80, -60],
    ]);
    const right = bank([
      [1440, 760],
      [1330, 850],
      [1230, 1060],
      [1090, 1210],
      [1010, 1400],
      [860, 1660],
      [1440, 1660],
    ]);
    // Scatters 210 small wakes over the whole picture, those under the banks included: the banks
    // are drawn later and cover them. Each takes two numbers, x first, so a change in the order or
    // count of the calls moves the wakes.
    const wakes = Array.from({ length: 210 }, () => {
      const [x, y] = [next() * 1360, next() * 1600];
      return `M${x.toFixed(0)} ${y.toFixed(0)}q12 -9 24 -6t24 -8`;
    }).join('');
    // They bend where the banks do.
    const currents = [0, 150, 310, 450, 620, 760]
      .map(x => `M${x + 20} 1640Q${x + 190} 1180 ${x + 330} 900T${x + 660} -40`)
      .join('');
    const put = (x: number, y: number, draw: string, size = 1) => at(x, y, draw, size);
    // From back to front: water, currents, wakes, banks, and then what stands on the banks.
    return (
      `<rect width="1360" height="1600" fill="${bands([0, '#8fd6df'], [0.35, '#58b4ce'], [1, '#2d80aa'])}"/>` +
      line(currents, '#d9f6f4', 70, 0.09) +
      line(wakes, '#e8fbff', 4, 0.36) +
      left +
      right +
      put(60, 250, structures.pagoda(5, '#a8483a'), 1.1) +
      put(196, 262, land.pine(), 1) +
      put(262, 150, land.blossom(), 1.1) +
      put(150, 360, land.blossom(), 0.9) +
      put(36, 440, land.tree(), 1.1) +
      put(90, 520, land.pine(), 0.9) +
      put(20, 590, land.blossom(), 0.8) +
      put(330, 60, land.pine(), 0.9) +
      put(1290, 1050, land.tree(), 1.1) +
      put(1220, 1210, land.pine(), 1) +
      put(1310, 1270, structures.tower(), 1) +
      put(1130, 1380, land.blossom(), 1.1) +
      put(1240, 1440, land.tree(), 1.2) +
      put(1050, 1530, land.pine(), 0.9) +
      put(1180, 1570, land.blossom(), 1)
    );
  }),
);

/**
 * Cuts the drawing to rounded corners and lays a gold border over it. The border is 5 wide and set
 * in by half of that, so its outer edge meets the picture's: at a width of 640 it is a box of 635
 * from 2.5.
 */
const framed = (width: number, height: number, draw: string) =>
  clipped(`<rect width="${width}" height="${height}" rx="14"/>`, draw) +
  box(2.5, 2.5, width - 5, height - 5, 12, 'none', C.gold2, 5);

rule('com/ship/cy_wanjiachuan.jpg', () =>
  picture(
    600,
    220,
    () =>
      view(600, 220, 'river port', { mood: 'dawn', place: 'river', horizon: 0.4, open: true }) +
      box(2, 2, 596, 216, 0, 'none', C.gold2, 4),
  ),
);

// Three kinds of ships side by side, the best in the middle and drawn last, so it covers the
// others where they meet. The sizes are given here and replace those in looks.
rule('com/ship/privilege.png', () =>
  picture(540, 180, () =>
    framed(
      540,
      180,
      view(540, 180, 'a great fleet', { mood: 'spring', place: 'river', horizon: 0.4, open: true }) +
        at(120, 140, ship(3), 0.8) +
        at(420, 142, ship(4), 0.8) +
        at(268, 146, ship(5), 1),
    ),
  ),
);

// The altars: that of the water, and that of the river.

const altar = (seed: string, mood: 'dawn' | 'day', idol: string, tone: things.Tone) =>
  framed(
    640,
    250,
    view(640, 250, seed, { mood, place: 'river', horizon: 0.42, open: true }) +
      at(
        320,
        236,
        shape('M-150 0L-128 -34H128L150 0Z', fade('#d8cdb8', '#9c8f7c'), 5) +
          shape('M-106 -34L-92 -60H92L106 -34Z', fade('#e6dcc8', '#ab9e8a'), 5),
      ) +
      at(252, 58, painted(idol, tone), 1.36) +
      at(186, 126, things.lantern(), 0.8) +
      at(374, 126, things.lantern(), 0.8),
  );
// The water altar comes first among the tabs but has number 2 here. ShipAltarPanel swaps the
// numbers to match, so neither side can be changed alone.
rule('com/ship/cy_bg_jisi2.png', () => picture(640, 250, () => altar('water god', 'dawn', 'dragon-spiral', tones.blue)));
rule('com/ship/cy_bg_jisi1.png', () => picture(640, 250, () => altar('river god', 'day', 'dragon-head', tones.gold)));

/**
 * By the favour's place on the bar, whichever altar is shown. State 2, in green, is for a favour
 * that has been reached, state 1 for one still ahead.
 */
const favours: Record<string, string> = { 1: 'shield', 2: 'wheat', 3: 'sailboat' };
rule('com/ship/cy_icon{favour:1-3}_{state:1|2}.png', ({ favour, state }) =>
  picture(60, 60, () => emblem(60, favours[favour], state === '2' ? '#3f8a5c' : '#7d7166')),
);

/**
 * Keys are altar and place, so the second gift of the first altar is 1_2. The pattern below allows
 * just these six; a third altar or a fourth place would need entries here as well.
 */
const offerings: Record<string, () => string> = {
  '1_1': () => things.wine(),
  '1_2': () => things.sack(),
  '1_3': () => things.pendant(),
  '2_1': () => things.gourd(),
  '2_2': () => things.mooncake(),
  '2_3': () => things.gem(tones.jade),
};
rule('com/ship/cy_icon_js{altar:1|2}_{place:1-3}.png', ({ altar: which, place }) =>
  picture(110, 110, () => at(5, 5, offerings[`${which}_${place}`]())),
);

/**
 * The keys become the file names, as in com/ship/btnRank.png, so renaming one changes the path of
 * its picture.
 */
const ways: Record<string, readonly [icon: string, colour: string]> = {
  btnRank: ['podium', '#b8862a'],
  btnLog: ['archive-register', '#6b4a8a'],
  btnAltar: ['star-altar', '#2f7f8c'],
  btnTequan: ['ticket', '#a8483a'],
  btnShop: ['shop', '#3f7d5a'],
};
for (const [name, [icon, colour]] of Object.entries(ways))
  rule(`com/ship/${name}.png`, () => picture(92, 92, () => emblem(92, icon, colour)));
