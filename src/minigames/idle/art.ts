/*
 * Draws the pictures of the idle game and writes its data tables, so that both come from the same
 * lists. `file` ties a fixed path to a function that yields the bytes, `rule` ties a path pattern
 * to one that receives the matched parts as strings. The drawings are SVG fragments joined in
 * painting order, so that later pieces cover earlier ones. Numbers in paths count from 1 and are
 * lowered by one to index the lists here, which makes the order of those lists part of the
 * contract with the paths.
 */
import {
  at,
  bands,
  bust,
  C,
  camps,
  cell,
  clipped,
  darker,
  disc,
  emblem,
  fade,
  file,
  glow,
  icon,
  light,
  lighter,
  line,
  type MoodName,
  type Place,
  padlock,
  picture,
  portrait,
  random,
  rarity,
  rod,
  round,
  rule,
  shadow,
  shape,
  structures,
  thing,
  things,
  view,
} from '#art';
import { heroOf } from '../../../server/world';
import { Cell } from './grid';
import { chapters, heroes, missions, texts } from './tables';

/**
 * The paths given to `file` put `res/image/` in front of this folder, the patterns given to `rule`
 * do not.
 */
const folder = 'com/MiniGame/hangUpGame';

// The tables, as the game loads them.

const json = (value: unknown) => Buffer.from(JSON.stringify(value));
const xml = (rows: object[]) => {
  const attributes = (row: object) => Object.entries(row).map(([name, value]) => ` ${name}="${value}"`);
  return Buffer.from(`<rows>${rows.map(row => `<row${attributes(row).join('')}/>`).join('')}</rows>`);
};
/**
 * One flat list over all star groups. A hero's place in it, plus one, is both the `icon` written
 * to the table and the number in his head and body pictures, so a change of order moves both
 * together.
 */
const generals = heroes.flatMap(({ star, weight, ids }) => ids.map(id => ({ star, weight, ...heroOf(id) })));
file(`res/image/${folder}/conf/heroDJT.xml`, () =>
  xml(generals.map(({ id, weight, camp, star, name }, i) => ({ id, weight, icon: i + 1, elc: camp, star, name }))),
);
// Ids and costs follow from the position: the third mission gets id 103 and cost 3000. Inserting
// one in the middle renumbers those behind it.
file(`res/image/${folder}/conf/stage.xml`, () => xml(missions.map((name, i) => ({ id: 101 + i, cost: (i + 1) * 1000, name }))));
file(`res/image/${folder}/json/text.json`, () => json(Object.entries(texts).map(([key, value]) => ({ key, value }))));
const signs: Record<string, number> = { '.': Cell.FREE, '#': Cell.BLOCK, '@': Cell.HERO };
/**
 * Whitespace only lays out the floor in the source and is dropped. A sign that is not in `signs`
 * is read as a digit, the blows a monster takes: "2" becomes 10 + 2 = 12, and ".#2@" becomes 0, 1,
 * 12, 20.
 */
const codesOf = (floor: string) => [...floor.replaceAll(/\s/g, '')].map(sign => signs[sign] ?? Cell.MONSTER + Number(sign));
// The drawn floor is replaced by `grid`, its codes joined with commas, which the reader splits
// again. The other fields of a chapter pass through unchanged.
file(`res/image/${folder}/json/map.json`, () =>
  json(chapters.map(({ floor, ...rest }) => ({ grid: codesOf(floor).join(), ...rest }))),
);

// The heroes.

const hero = (number: string) => generals[Number(number) - 1].body;
rule(`${folder}/hero/head{icon:1-30}.png`, ({ icon }) =>
  picture(100, 100, () => clipped('<rect x="2" y="2" width="96" height="96" rx="10"/>', at(49, 77, bust(hero(icon)), 0.68))),
);
rule(`${folder}/hero/body{icon:1-30}.png`, ({ icon }) =>
  picture(176, 200, () => clipped('<rect width="176" height="200" rx="8"/>', at(78, 238, portrait(hero(icon)), 0.7))),
);
rule(`${folder}/common/camp{camp:1-6}.png`, ({ camp }) => picture(44, 44, () => emblem(44, ...camps[camp])));

/**
 * For pictures whose path has no variable part. Drawing is put off until the picture is asked for.
 */
const plain = (name: string, width: number, height: number, draw: () => string) =>
  rule(`${folder}/${name}.png`, () => picture(width, height, draw));

plain('common/shade', 16, 16, () => '<rect width="16" height="16" fill="#0f0805" fill-opacity=".78"/>');
plain('common/img_item_bg', 108, 108, () => cell(108, rarity[0]));
plain('common/lock', 56, 56, () => padlock(2, 2, 52));

const card = (ground: string) =>
  shape('M12 3H188Q197 3 197 12V278Q197 287 188 287H12Q3 287 3 278V12Q3 3 12 3Z', ground, 5) +
  line('M14 10H186Q190 10 190 14V276Q190 280 186 280H14Q10 280 10 276V14Q10 10 14 10Z', C.gold, 3);
plain('common/card', 200, 290, () => card(fade('#fff6dc', '#f0dcae')) + light('M14 14H186V210H14Z', 0.5, '#c9e0d2'));
plain('common/cover', 200, 290, () => {
  // Each ray is drawn upwards from the centre and then turned about it, twelve times by 30
  // degrees. It runs from 62 to 84 units out, which leaves a gap around the disc of radius 52.
  const rays = Array.from({ length: 12 }, (_, i) => at(100, 145, line('M0 -62V-84', C.gold2, 5, 0.7), 1, i * 30)).join('');
  return (
    card(fade('#b93a2e', '#6f1712')) +
    rays +
    disc(100, 145, 52, glow('#e2584a', '#7d1a14'), 5) +
    icon('samurai-helmet', 60, 105, 80, C.gold)
  );
});

// The home.

const land =
  (mood: MoodName, place: Place, seed: string, horizon = 0.4) =>
  () =>
    view(720, 1600, seed, { mood, place, horizon, open: true });
rule(`${folder}/start/bg.jpg`, () =>
  picture(
    720,
    1600,
    () =>
      land('dawn', 'temple', 'idle title', 0.47)() +
      at(160, 1010, portrait('605004')) +
      at(560, 1010, portrait('405002'), '-1 1') +
      at(350, 1070, portrait('305001'), 1.15),
  ),
);
rule(`${folder}/home/bg.jpg`, () => picture(720, 1600, land('spring', 'village', 'idle home')));

/** They look over the upper edge of the board. */
plain('home/heroes', 600, 230, () =>
  [
    ['105002', 90, 0.6],
    ['505012', 510, 0.6],
    ['205033', 230, 0.68],
    ['605011', 375, 0.68],
  ]
    .map(([body, x, size]) => at(Number(x), 320, portrait(String(body)), Number(size)))
    .join(''),
);

/**
 * The keys must match the names listed in the pattern of the rule below, since the matched name is
 * looked up here without a fallback.
 */
const places: Record<string, () => string> = {
  bag: () => thing('samurai-helmet', 0, 0, 100, C.gold),
  expedition: () => things.banner(),
  manor: () => at(50, 90, structures.house({ width: 100 }), 0.74),
  chapter: () => thing('crossed-swords', 0, 0, 100, '#dfe7ec'),
  libate: () => things.wine(),
};
rule(`${folder}/home/{place:bag|expedition|manor|chapter|libate}.png`, ({ place }) =>
  picture(120, 120, () => round(120, place === 'chapter' ? 'red' : 'wood', '') + at(26, 24, places[place](), 0.68)),
);
plain('home/ingot', 44, 44, () => at(0, 0, things.ingot(), 0.44));
plain('home/copper', 44, 44, () => at(0, 0, things.coin(things.tones.bronze), 0.44));

// Where expeditions lead to, and what they bring.

const lands: [MoodName, Place][] = [
  ['day', 'village'],
  ['spring', 'river'],
  ['desert', 'camp'],
  ['snow', 'peaks'],
  ['spirit', 'temple'],
];
rule(`${folder}/expedition/land{number:1-5}.png`, ({ number }) =>
  picture(500, 150, () => {
    const [mood, place] = lands[Number(number) - 1];
    // Left unclosed on purpose of reuse: the same rectangle serves once as the clip and twice as
    // an outline. The ink stroke of 5 lies under the gold one of 2, so that 1.5 units of ink show
    // on either side of the gold.
    const frame = '<rect x="3" y="3" width="494" height="144" rx="14"';
    // Darkens the landscape from 0.15 at one end to 0.6 at the other. It lies inside the clip, so
    // it follows the rounded corners too.
    const dark = `<rect width="500" height="150" fill="${bands([0, '#1a0e08', 0.15], [1, '#1a0e08', 0.6])}"/>`;
    return (
      clipped(`${frame}/>`, view(500, 150, `idle land ${number}`, { mood, place, horizon: 0.6 }) + dark) +
      `${frame} fill="none" stroke="${C.ink}" stroke-width="5"/>${frame} fill="none" stroke="${C.gold2}" stroke-width="2"/>`
    );
  }),
);
plain('expedition/img_box', 150, 130, () => at(15, 8, things.chest(), 1.2));
plain('expedition/img_win_text', 150, 130, () => {
  const rays = Array.from({ length: 10 }, (_, i) => at(75, 60, line('M0 -44V-58', '#ffd75e', 6), 1, i * 36)).join('');
  return rays + at(15, 8, things.chest(things.tones.gold, things.tones.wood, true), 1.2);
});
plain('expedition/img_fail_text', 150, 130, () => at(25, 14, things.pouch(), 1));

// The manor, from a tent to a palace.

const { house, pagoda, pavilion, tent, wall } = structures;
/**
 * One drawing for each level of the house, lowest first. The position in the list is the level
 * less one, so a further level needs both an entry here and a wider range in the rule below.
 */
const manors = [
  () => at(75, 118, tent('#d4b890', C.red), 0.95),
  () => at(75, 118, house({ width: 120, tile: '#4f728a' }), 0.82),
  () => at(48, 116, pavilion('#3f7d5a'), 0.62) + at(95, 120, house({ width: 110, tile: '#3f7d5a' }), 0.72),
  () => at(75, 106, wall(180), 0.6) + at(75, 120, house({ width: 130, floors: 2, tile: '#a8483a' }), 0.68),
  () =>
    at(30, 112, pagoda(5, '#c8912f'), 0.42) + at(88, 120, house({ width: 150, floors: 3, tile: '#c8912f', terrace: 20 }), 0.5),
];
rule(`${folder}/manor/house{number:1-5}.png`, ({ number }) =>
  picture(150, 130, () => {
    const ground = `<ellipse cx="75" cy="112" rx="70" ry="16" fill="${fade('#b3cc78', '#7fa552')}" stroke="${C.ink}" stroke-width="3"/>`;
    return ground + manors[Number(number) - 1]();
  }),
);

// The floor of a chapter.

const FLOOR = 90;
/**
 * The grain comes from a generator started with the seed, and each stroke draws two numbers from
 * it, first x and then y. Another draw in between would shift all the strokes after it. Free cells
 * and blocks pass different seeds and so differ in grain.
 */
const paving = (seed: string) => {
  const next = random(seed);
  const grain = Array.from({ length: 7 }, () => {
    // With `next` between 0 and 1, x lies between 10 and 76 and y between 12 and 76. A stroke is
    // 12 wide, so the rightmost ends at 88, within the tile of 90.
    const [x, y] = [10 + next() * 66, 12 + next() * 64];
    return line(`M${x.toFixed(0)} ${y.toFixed(0)}q6 -3 12 0`, '#8c7a4e', 2.4, 0.35);
  });
  return `<rect width="${FLOOR}" height="${FLOOR}" fill="#b89c64"/><rect x="2" y="2" width="86" height="86" rx="9" fill="${fade('#eddcae', '#dcc48a')}"/>${light('M10 5H80Q85 5 85 10V14H5V10Q5 5 10 5Z', 0.5)}${grain.join('')}`;
};
plain('fight/img_normal', FLOOR, FLOOR, () => paving('floor'));
plain('fight/img_block', FLOOR, FLOOR, () => {
  const rock = 'M10 74Q4 50 20 34Q26 14 48 12Q70 12 76 34Q88 52 80 74Q46 86 10 74Z';
  return (
    paving('block') +
    shadow(46, 76, 38, 9, 0.35) +
    shape(rock, fade('#b9b4a8', '#857f74', '#5d574f'), 4.5) +
    light('M26 36Q32 20 48 19Q60 19 66 28Q46 26 36 44Z', 0.4) +
    line('M52 40L60 54L54 66M28 56L38 62', '#4b453e', 3, 0.8)
  );
});

/**
 * Degrees clockwise from the arrow as it is drawn, which points up.
 */
const arrows: Record<string, number> = { up: 0, right: 90, down: 180, left: 270 };
rule(`${folder}/fight/{way:up|left|down|right}.png`, ({ way }) =>
  picture(96, 96, () => round(96, 'wood', '') + at(48, 46, shape('M0 -24L25 4H11V22H-11V4H-25Z', '#ffe6a4', 4), 1, arrows[way])),
);
rule(`${folder}/fight/refresh.png`, () => picture(96, 96, () => round(96, 'wood', '') + thing('cycle', 25, 22, 46, '#ffe6a4')));

/**
 * Column and row in a field of three by three whose lowest middle cell, [1, 2], is the hero's,
 * looking up. [1, 1] is therefore one step ahead and [1, 0] two. The order and the cells must
 * agree with `weapons` in grid.ts, which decides what a blow really hits; nothing here is derived
 * from it.
 */
const arms: readonly (readonly [icon: string, struck: readonly (readonly [x: number, y: number])[]])[] = [
  ['gladius', [[1, 1]]],
  [
    'spear-hook',
    [
      [1, 1],
      [1, 0],
    ],
  ],
  [
    'battered-axe',
    [
      [0, 1],
      [1, 1],
      [2, 1],
    ],
  ],
  ['high-shot', [[1, 0]]],
];
/** Beside each weapon the cells that it strikes, seen from the arrow that is the hero. */
rule(`${folder}/fight/img_weapon_{number:1-4}.png`, ({ number }) =>
  picture(150, 100, () => {
    const [name, struck] = arms[Number(number) - 1];
    const cells = Array.from({ length: 9 }, (_, i) => {
      // Cells are counted row by row: i = 5 gives column 2, row 1, which lies to the right of the
      // cell ahead of the hero.
      const [x, y] = [i % 3, Math.floor(i / 3)];
      const isStruck = struck.some(([sx, sy]) => sx === x && sy === y);
      const fill = isStruck ? '#ff6a4a' : '#f0dcae';
      const mark = isStruck ? light(`M${x * 24 + 3} ${y * 24 + 3}h16v5h-16Z`, 0.5) : '';
      return `<rect x="${x * 24}" y="${y * 24}" width="22" height="22" rx="4" fill="${fill}" fill-opacity="${isStruck ? 1 : 0.28}"/>${mark}`;
    });
    // The arrow covers 27 to 43 across and 51 to 66 down, which is inside the lowest middle cell,
    // from 24 to 46 and 48 to 70.
    const self = shape('M35 51L43 66H27Z', '#7fd39b', 2.5);
    return thing(name, 2, 16, 66, '#e8edf0', 30) + at(74, 14, cells.join('') + self);
  }),
);

// The figures on it: their feet stand on the middle of the lower edge of a cell.

type Side = 'Up' | 'Left' | 'Down';

const skin = '#f2c294';
const red = () => fade('#e0574a', '#a82f26');
const armour = () => fade('#ffe9a8', '#d9a441', '#a8701f');
/**
 * `x` is the middle of the leg, and the toe points to the left. The second boot of the front and
 * back views is this one mirrored about x = 100, so that 86 becomes 114.
 */
const boots = (x: number) =>
  shape(`M${x - 9} 150H${x + 9}V160Q${x + 9} 166 ${x} 166H${x - 11}Q${x - 13} 158 ${x - 9} 150Z`, '#5a3a28', 4);
const plume = (x: number, lean: number) => shape(`M${x} 28Q${x - 6} 4 ${x + lean} 2Q${x + lean * 0.7} 18 ${x + 8} 30Z`, red(), 4);
/**
 * Draws a spear that points up, with the hand at the origin, and then turns it, so `thrust` pushes
 * along the shaft whatever the direction. A full thrust moves it 26 units: the tip goes from -74
 * to -100. The streak of light appears only above 0.6.
 */
const spear = (turn: number, x: number, y: number, thrust: number) => {
  const reach = -thrust * 26;
  const streak =
    thrust > 0.6
      ? light(`M-10 ${reach - 40}L0 ${reach - 96}L10 ${reach - 40}Q0 ${reach - 52} -10 ${reach - 40}Z`, 0.85, '#fff2a8')
      : '';
  return at(
    x,
    y,
    streak +
      rod(`M0 ${46 + reach}V${reach - 42}`, '#9a6a3c', 5, 6) +
      shape(`M0 ${reach - 74}L9 ${reach - 50}L0 ${reach - 38}L-9 ${reach - 50}Z`, fade('#ffffff', '#b9c6cf'), 4),
    1,
    turn,
  );
};
const fist = (x: number, y: number) => disc(x, y, 9, skin, 4);

/** `thrust` goes from 0 to 1. At rest he shoulders his spear. */
const sides: Record<Side, (thrust: number | null) => string> = {
  // Seen from the front, the spear is on the left of the picture. In a blow it is turned by 180
  // degrees to point down at the viewer. The order matters: the arm comes after the body and the
  // fist last, so that the hand closes over the shaft.
  Down: thrust => {
    const arm = thrust === null ? spear(0, 62, 112, 0) : spear(180, 66, 122, thrust);
    return (
      shape('M72 96Q52 130 62 156H138Q148 130 128 96Z', fade('#8f2a22', '#5c1712'), 4) +
      boots(86) +
      at(200, 0, boots(86), '-1 1') +
      shape('M74 98H126L132 148Q100 160 68 148Z', red(), 4.5) +
      shape('M82 98H118L114 128Q100 136 86 128Z', armour(), 3.5) +
      shape('M69 136H131V147Q100 156 69 147Z', '#5a3a28', 3.5) +
      disc(100, 146, 6, C.gold, 3) +
      plume(98, 16) +
      disc(100, 66, 33, skin, 4.5) +
      shape('M64 68Q60 26 100 26Q140 26 136 68Q128 52 100 52Q72 52 64 68Z', armour(), 4.5) +
      disc(100, 42, 6, '#e0574a', 3) +
      line('M88 68V76M112 68V76', C.ink, 6) +
      line('M93 87Q100 92 107 87', C.ink, 3.5) +
      light('M78 78h8v6h-8ZM114 78h8v6h-8Z', 0.4, '#e0574a') +
      fist(136, 124) +
      arm +
      (thrust === null ? fist(62, 118) : fist(66, 118))
    );
  },
  // Seen from behind, the spear changes to the right of the picture, and it is painted before the
  // body, which hides part of it. The direction needs no turn, as the spear already points up.
  Up: thrust => {
    const arm = spear(0, 138, thrust === null ? 112 : 100, thrust ?? 0);
    return (
      boots(86) +
      at(200, 0, boots(86), '-1 1') +
      arm +
      fist(138, 116) +
      fist(64, 124) +
      shape('M76 92H124Q146 128 138 156Q100 168 62 156Q54 128 76 92Z', red(), 4.5) +
      line('M84 104Q74 132 78 154M116 104Q126 132 122 154M100 104V158', '#7d1a14', 3.5, 0.7) +
      plume(98, 16) +
      shape('M64 74Q58 26 100 26Q142 26 136 74Q130 98 100 98Q70 98 64 74Z', armour(), 4.5) +
      line('M100 30V94M68 68Q100 80 132 68', '#8a5a1c', 3.5, 0.8)
    );
  },
  // The cape comes first and so hangs behind him. A quarter turn to the left points the spear
  // ahead in a blow; at rest it only leans by 8 degrees.
  Left: thrust => {
    const arm = thrust === null ? spear(-8, 74, 112, 0) : spear(-90, 74, 122, thrust);
    return (
      shape('M104 96Q146 112 150 152Q126 160 106 148Z', fade('#b93a2e', '#6f1712'), 4.5) +
      boots(90) +
      boots(112) +
      shape('M82 98H118L124 148Q100 158 78 148Z', red(), 4.5) +
      shape('M80 98H104L102 130Q90 134 80 128Z', armour(), 3.5) +
      shape('M76 136H124V147Q100 156 76 147Z', '#5a3a28', 3.5) +
      plume(104, 30) +
      disc(98, 66, 32, skin, 4.5) +
      shape('M64 62Q66 26 102 26Q138 28 134 74Q132 92 116 94Q112 66 96 56Q80 52 64 62Z', armour(), 4.5) +
      line('M78 68V76', C.ink, 6) +
      line('M74 88Q80 90 84 87', C.ink, 3.5) +
      arm +
      fist(74, 120)
    );
  },
};
/**
 * How far the spear is out in each of the six frames: a quick stab, the peak in the third, then a
 * slower return. The second to fourth exceed 0.6 and so show the streak. The length must match the
 * frame ranges of the attack rules below.
 */
const blow = [0.1, 0.85, 1, 0.9, 0.5, 0.2];
/**
 * The figures are drawn on a field 200 wide with the middle at 100; the scale of 0.72 brings that
 * to the 144 of the picture. Mirroring the node therefore keeps him in place.
 */
const figure = (side: Side, thrust: number | null) =>
  picture(144, 166, () => at(0, 0, shadow(100, 164, 42, 9, 0.3) + sides[side](thrust), 0.72));
// `null` means at rest, which is not the same as a thrust of 0: to the front and the side, 0
// already holds the spear at the foe. No pictures exist for the right, where figures.ts mirrors
// those for the left.
rule(`${folder}/sequence/role/Idle/Up/riu1.png`, () => figure('Up', null));
rule(`${folder}/sequence/role/Idle/Left/ril1.png`, () => figure('Left', null));
rule(`${folder}/sequence/role/Idle/Down/rid1.png`, () => figure('Down', null));
rule(`${folder}/sequence/role/Attack/Up/rau{frame:1-6}.png`, ({ frame }) => figure('Up', blow[Number(frame) - 1]));
rule(`${folder}/sequence/role/Attack/Left/ral{frame:1-6}.png`, ({ frame }) => figure('Left', blow[Number(frame) - 1]));
rule(`${folder}/sequence/role/Attack/Down/rad{frame:1-6}.png`, ({ frame }) => figure('Down', blow[Number(frame) - 1]));

/** An imp. Of three he has helmet and shield, of two the helmet. */
const imp = (left: number) => {
  const fur = '#7b8fd6';
  // A side of -1 mirrors the horn about the middle of the head at x = 75.
  const horn = (side: number) =>
    at(75, 46, shape('M16 6Q22 -22 40 -26Q42 -4 32 14Z', fade('#fff6dc', '#d9b978'), 4), `${side} 1`);
  // The pupil is moved 2 units towards the middle, so that both eyes look inwards: those at 61 and
  // 89 get pupils at 63 and 87.
  const eye = (x: number) =>
    `${disc(x, 66, 10, '#ffffff', 3.5)}<circle cx="${x + (x < 75 ? 2 : -2)}" cy="68" r="4.5" fill="${C.ink}"/>`;
  const helmet =
    shape('M34 58Q34 18 75 18Q116 18 116 58Q96 48 75 48Q54 48 34 58Z', fade('#dfe7ec', '#8fa0ab', '#5f6d77'), 4.5) +
    line('M75 20V48', '#4d5962', 4) +
    light('M48 32Q56 24 66 24V32Q56 34 48 42Z', 0.6);
  const shield =
    disc(38, 92, 25, fade('#b5793c', '#7a4a22'), 4.5) +
    disc(38, 92, 16, fade('#e0574a', '#a82f26'), 3) +
    disc(38, 92, 6, C.gold, 3);
  // The pips are centred on x = 75 with 17 between them: three stand at 58, 75 and 92, two at 66.5
  // and 83.5. The dark bar behind them grows by the same 17 for each pip.
  const pips = Array.from({ length: left }, (_, i) => disc(75 + (i - (left - 1) / 2) * 17, 123, 6.5, '#ff5a4a', 2.5)).join('');
  return (
    shadow(75, 124, 40, 8, 0.3) +
    horn(1) +
    horn(-1) +
    shape(
      'M40 110Q28 46 75 40Q122 46 110 110Q108 126 92 124Q75 116 58 124Q42 126 40 110Z',
      fade(lighter(fur, 0.25), fur, darker(fur, 0.25)),
      4.5,
    ) +
    light('M56 100Q75 84 94 100Q92 116 75 114Q58 116 56 100Z', 0.4) +
    eye(61) +
    eye(89) +
    line('M50 56L66 58M100 56L84 58', C.ink, 5) +
    shape('M58 84Q75 96 92 84Q88 100 75 100Q62 100 58 84Z', '#6f1712', 3.5) +
    shape('M64 88L68 96L72 90ZM86 88L82 96L78 90Z', '#ffffff', 1.5) +
    (left > 1 ? helmet : '') +
    (left > 2 ? shield : '') +
    `<rect x="${75 - left * 8.5 - 6}" y="113" width="${left * 17 + 12}" height="20" rx="10" fill="#24150e" fill-opacity=".85"/>` +
    pips
  );
};
/** Who waits there, in the armour of the strongest. */
rule(`${folder}/chapter/land{number:1-12}.png`, ({ number }) =>
  picture(192, 180, () => {
    const i = Number(number) - 1;
    const { floor } = chapters[i];
    // There are fewer lands than chapters, so they repeat: chapter 6 has the index 5 and begins
    // again with the first land.
    const [mood, place] = lands[i % lands.length];
    const frame = '<rect x="3" y="3" width="186" height="174" rx="12"';
    const scenery = view(192, 180, `chapter ${number}`, { mood, place, horizon: 0.5, open: true });
    // Every digit in a floor is a monster, so the highest digit is the toughest one there. A floor
    // without digits would give minus infinity, so each chapter needs at least one monster.
    const strongest = Math.max(...[...floor.replaceAll(/\D/g, '')].map(Number));
    return `${clipped(`${frame}/>`, scenery + at(21, 38, imp(strongest)))}${frame} fill="none" stroke="${C.ink}" stroke-width="5"/>`;
  }),
);
// In these names the first digit is the blows left and the second the frame. figures.ts builds the
// same path from `mType` whenever a monster has been hit.
plain('sequence/monster1/m11', 150, 150, () => imp(1));
plain('sequence/monster2/m21', 150, 150, () => imp(2));
plain('sequence/monster3/m31', 150, 150, () => imp(3));
rule(`${folder}/sequence/skill/s{frame:1-6}.png`, ({ frame }) =>
  picture(170, 170, () => {
    // Goes from 1/6 to 1 over the six frames, and all sizes and distances below depend on it. The
    // cloud never starts at 0, so the first frame is already slightly open.
    const turn = Number(frame) / 6;
    const puffs = Array.from({ length: 7 }, (_, i) => {
      const angle = (i * Math.PI * 2) / 7 + turn;
      // The puffs drift outwards while they shrink: in the last frame they are 62 units from the
      // middle across and 58 down, with a radius of 32 * 0.15 = 4.8.
      const [x, y] = [85 + Math.cos(angle) * (16 + turn * 46), 85 + Math.sin(angle) * (16 + turn * 42)];
      return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${(32 * (1.15 - turn)).toFixed(1)}" fill="${i % 2 ? '#fff4d8' : '#ffd98a'}" stroke="${C.ink}" stroke-width="${(4 * (1.1 - turn)).toFixed(1)}"/>`;
    });
    // The core shrinks to nothing exactly in the last frame.
    const core = `<circle cx="85" cy="85" r="${(44 * (1 - turn)).toFixed(1)}" fill="${glow('#ffffff', '#ffb84a')}"/>`;
    const star = (i: number) => at(85, 85, shape(`M0 ${-40 - turn * 36}l4 -9l-4 -9l-4 9Z`, '#ffe27a', 2), 1, i * 72 + 20);
    // The opacity falls from 1.05, which counts as fully opaque, to 0.3 in the last frame.
    return `<g opacity="${(1.2 - turn * 0.9).toFixed(2)}">${puffs.join('')}${core}${[0, 1, 2, 3, 4].map(star).join('')}</g>`;
  }),
);
