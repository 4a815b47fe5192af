/*
 * Draws the pictures of the summoning screens as strings of SVG and registers each under its path.
 * The small makers near the top and between the sections return fragments such as halos and rays,
 * or register whole families of pictures that differ in colour and sign. Within a picture the
 * fragments are joined from back to front. A path may hold a pattern in braces, whose value
 * reaches the drawing function as text. Makers that are called while the module loads, such as
 * piece and way, must stand above their first use.
 */
import {
  at,
  bands,
  box,
  C,
  darker,
  disc,
  emblem,
  fade,
  glow,
  icon,
  letters,
  light,
  lighter,
  line,
  padlock,
  picture,
  random,
  rarity,
  rule,
  shape,
  sweep,
  thing,
  things,
  view,
} from '#art';
import { guests, heroes } from '../../../server/world';
import english from '../../../server/world/names/lang.en.json' with { type: 'json' };

/**
 * The name carries its own extension, and may carry a folder, as in wheel/disc.png.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/summon/${name}`, () => picture(width, height, draw));

/**
 * The colour must have six hex digits, because 00 is added to make its clear form: #ffb25a fades
 * to #ffb25a00. A short form such as #fff would become #fff00, which is no colour.
 */
const halo = (x: number, y: number, r: number, colour: string, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity="${opacity}"/>`;

/** Rays from the middle of a square. */
const rays = (size: number, count: number, colour: string, opacity: number) => {
  const r = size / 2;
  // A triangle from the centre to two points on either side of the direction (x, y), moved along
  // its perpendicular. For size 900 and i = 0 they are (900, 499.5) and (900, 400.5). Wide and
  // narrow rays take turns, so count should be even; otherwise two wide ones meet where the circle
  // closes.
  const wedge = (i: number) => {
    const angle = (i / count) * 2 * Math.PI;
    const wide = i % 2 ? 0.05 : 0.11;
    const x = Math.cos(angle);
    const y = Math.sin(angle);
    return `<path d="M${r} ${r}L${r + (x - y * wide) * r} ${r + (y + x * wide) * r}L${r + (x + y * wide) * r} ${r + (y - x * wide) * r}Z"/>`;
  };
  return `<g fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity="${opacity}">${Array.from({ length: count }, (_, i) => wedge(i)).join('')}</g>`;
};

// The hall of recruiting: a gate between pillars, which opens for whoever comes.

const GATE = { x: 210, y: 330, width: 300, height: 440 };
/**
 * The height at which the wall meets the boards. Pillars, boards, light and step are measured from
 * it and move with it; the gate and the lattices have heights of their own.
 */
const FLOOR = 800;

/**
 * Here x is the middle of the pillar. The base is the widest part and reaches 54 to either side.
 */
const pillar = (x: number) =>
  box(x - 34, 120, 68, FLOOR - 110, 6, C.ink) +
  box(x - 31, 120, 62, FLOOR - 114, 5, fade('#8c2a20', '#a8352a', '#6d1d17')) +
  light(`M${x - 22} 130H${x - 8}V${FLOOR - 12}H${x - 22}Z`, 0.16) +
  [210, FLOOR - 90].map(y => box(x - 36, y, 72, 26, 3, fade('#ffe7a4', C.gold, C.gold2), C.ink, 3)).join('') +
  shape(`M${x - 46} ${FLOOR - 34}H${x + 46}L${x + 54} ${FLOOR + 6}H${x - 54}Z`, fade('#a49684', '#63584c'), 4);

/**
 * Here x is the left edge. Two columns of panes, 36 wide and 46 apart, leave 8 free on both sides
 * of the 98. The five rows end at 300 + 4 * 84 + 70 = 706, above the frame's foot at 740.
 */
const lattice = (x: number) => {
  const cells = Array.from({ length: 5 }, (_, row) =>
    [0, 1]
      .map(
        column =>
          `M${x + 8 + column * 46} ${300 + row * 84}h36v70h-36ZM${x + 26 + column * 46} ${300 + row * 84}v70M${x + 8 + column * 46} ${335 + row * 84}h36`,
      )
      .join(''),
  );
  return (
    box(x, 270, 98, 470, 4, fade('#3a1a12', '#2a120c'), C.ink, 4) +
    box(x + 5, 275, 88, 460, 3, '#e8a050', 'none', 0, 'fill-opacity=".16"') +
    line(cells.join(''), '#7a4424', 5)
  );
};

piece('hall.jpg', 720, 1300, () => {
  // Serves only the sparks at the end, which take its values as fractions: they lie between 160
  // and 1060 down, with a radius from 3 to 8.
  const next = random('recruit hall');
  // Eleven seams that spread towards the viewer, 74 apart at the wall and 190 at the lower edge.
  // The middle one, i = 5, stays upright at 360; the first runs from -10 to -590 and soon leaves
  // the picture.
  const planks = Array.from({ length: 11 }, (_, i) => `M${360 + (i - 5) * 74} ${FLOOR}L${360 + (i - 5) * 190} 1300`).join('');
  const { x, y, width, height } = GATE;
  // The order matters. The gate's frame covers the inner edges of the pillars, the boards cover
  // the last 6 of their bases, and the step before the gate has to come after the boards.
  return (
    box(0, 0, 720, 1300, 0, fade('#2a120d', '#571f17', '#4a1a13')) +
    halo(360, 520, 560, '#ffb25a', 0.5) +
    [20, 602].map(lattice).join('') +
    box(0, 40, 720, 92, 0, fade('#7a4628', '#4a2716'), C.ink, 4) +
    box(0, 112, 720, 14, 0, fade('#ffe7a4', C.gold2)) +
    Array.from({ length: 9 }, (_, i) =>
      at(40 + i * 80, 76, shape('M-24-16H24L16 16H-16Z', fade('#3f8f7a', '#215548'), 3) + disc(0, 0, 7, C.gold, 2.5)),
    ).join('') +
    [158, 562].map(pillar).join('') +
    // The frame of the gate, its lintel and its board.
    box(x - 26, y - 26, width + 52, height + 40, 8, C.ink) +
    box(x - 22, y - 22, width + 44, height + 40, 6, fade('#ffe7a4', C.gold, C.gold3)) +
    box(x - 10, y - 10, width + 20, height + 30, 3, '#1b0b07') +
    shape(
      `M${x - 50} ${y - 22}L${x - 20} ${y - 78}H${x + width + 20}L${x + width + 50} ${y - 22}Z`,
      fade('#3d7f88', '#1f4a55'),
      5,
    ) +
    line(
      Array.from({ length: 12 }, (_, i) => `M${x - 8 + i * 29} ${y - 72}L${x - 22 + i * 31.5} ${y - 28}`).join(''),
      '#14323b',
      3,
      0.7,
    ) +
    box(x + 66, y - 128, width - 132, 62, 8, fade('#3a2014', '#20100a'), C.gold, 4) +
    // Polished boards that throw the light back.
    box(0, FLOOR, 720, 500, 0, fade('#5d3320', '#2a150d')) +
    line(planks, '#1c0d08', 3, 0.55) +
    light(`M${x} ${FLOOR}H${x + width}L${x + width + 130} 1300H${x - 130}Z`, 0.1, '#ffd28a') +
    shape(
      `M${x - 44} ${FLOOR - 16}H${x + width + 44}L${x + width + 66} ${FLOOR + 20}H${x - 66}Z`,
      fade('#b8a68e', '#7a6a58'),
      4,
    ) +
    [74, 646]
      .map(
        side =>
          line(`M${side} 126V196`, C.gold2, 4) + halo(side, 246, 130, '#ffc060', 0.5) + at(side - 48, 190, things.lantern(), 1),
      )
      .join('') +
    Array.from({ length: 26 }, () => halo(next() * 720, 160 + next() * 900, 3 + next() * 5, '#ffd98a', 0.5)).join('')
  );
});

const leaf = (side: 1 | -1) => () => {
  // Six rows of four: i % 4 gives the column and i / 4, rounded down, the row. The last stud, i =
  // 23, stands at (122.5, 400).
  const studs = Array.from({ length: 24 }, (_, i) =>
    disc(28 + (i % 4) * 31.5, 40 + Math.floor(i / 4) * 72, 8.5, fade('#fff0bf', C.gold, C.gold3), 2.5),
  );
  // The ring hangs at the edge where the leaves meet: 24 from the right edge of the left leaf, and
  // 24 from the left edge of the right one. Two leaves of 150 fill the 300 of the gate.
  const ring = side === 1 ? 126 : 24;
  return (
    box(0, 0, 150, 440, 3, fade('#b93a2c', '#8f2419', '#6b1811'), C.ink, 5) +
    box(8, 8, 134, 424, 2, 'none', C.gold2, 3) +
    studs.join('') +
    disc(ring, 236, 20, fade('#fff0bf', C.gold, C.gold3), 3) +
    `<circle cx="${ring}" cy="252" r="17" fill="none" stroke="${C.ink}" stroke-width="9"/><circle cx="${ring}" cy="252" r="17" fill="none" stroke="${C.gold}" stroke-width="5"/>`
  );
};
piece('gateLeft.png', 150, 440, leaf(1));
piece('gateRight.png', 150, 440, leaf(-1));

/** What shines behind the gate. */
piece('behind.png', 320, 470, () => box(0, 0, 320, 470, 0, glow('#fffbe6', '#f0a63c', 0.62, 0.5)));
piece('rays.png', 900, 900, () => rays(900, 24, '#ffe9a8', 0.75) + halo(450, 450, 300, '#fff6d8', 0.9));
piece('flash.png', 90, 160, () => box(0, 0, 90, 160, 0, glow('#ffffff', '#fff0c4', 0.8, 0.42)));

/** The seal on the floor, seen from above. */
piece('sigil.png', 460, 460, () => {
  const ring = (r: number, width: number, dash = '') =>
    `<circle cx="230" cy="230" r="${r}" fill="none" stroke="#ffdf8e" stroke-width="${width}"${dash && ` stroke-dasharray="${dash}"`}/>`;
  const signs = Array.from({ length: 8 }, (_, i) => {
    // The three bits of i choose the bars of a sign: a set bit gives a whole bar, a clear one a
    // broken bar. For i = 5, rows 0 and 2 are whole and row 1 is broken, so the eight signs all
    // differ.
    const bars = [0, 1, 2].map(row => ((i >> row) & 1 ? `M-22 ${row * 13}H22` : `M-22 ${row * 13}H-5M5 ${row * 13}H22`)).join('');
    // Each sign is placed at the top, between the rings of radius 206 and 142, and then turned
    // about the centre in steps of 45 degrees.
    return `<g transform="rotate(${i * 45} 230 230) translate(230 40)">${line(bars, '#ffdf8e', 6)}</g>`;
  });
  return (
    halo(230, 230, 230, '#ffb648', 0.5) +
    ring(218, 5) +
    ring(206, 2) +
    signs.join('') +
    ring(142, 4) +
    ring(126, 8, '3 12') +
    ring(104, 2) +
    `<path d="M230 134A96 96 0 0 1 230 326A48 48 0 0 1 230 230A48 48 0 0 0 230 134Z" fill="#ffdf8e" fill-opacity=".75"/>`
  );
});

/** The dark ground of the controls at the foot of a picture. */
piece('foot.png', 40, 260, () => box(0, 0, 40, 260, 0, bands([0, '#160a06', 0], [0.35, '#160a06', 0.72], [1, '#160a06', 0.94])));

// Cards.

piece(
  'back.png',
  160,
  200,
  () =>
    box(0, 0, 160, 200, 14, C.ink) +
    box(2, 2, 156, 196, 12.5, fade('#fff0bf', C.gold, C.gold2)) +
    box(7, 7, 146, 186, 9, fade('#a5322a', '#5e1511')) +
    box(14, 14, 132, 172, 6, 'none', C.gold2, 2) +
    halo(80, 100, 70, '#ffb648', 0.55) +
    disc(80, 100, 40, fade('#7a1f18', '#4a0f0c'), 3) +
    `<circle cx="80" cy="100" r="34" fill="none" stroke="${C.gold}" stroke-width="3"/>` +
    icon('laurel-crown', 50, 70, 60, C.gold),
);

/** Behind the grade of a hero who was drawn. */
rule('com/heroSystem/zm_pz_{rating:0-7}.png', ({ rating }) =>
  picture(76, 30, () => {
    // Grades are moved up by one and held at 6, so 0 takes entry 1 and 5, 6 and 7 share entry 6.
    const [, deep] = rarity[Math.min(Number(rating) + 1, 6)];
    return shape('M3 3H73L65 15L73 27H3L11 15Z', fade(lighter(deep, 0.2), darker(deep, 0.25)), 3);
  }),
);
piece('fragment.png', 44, 44, () => emblem(44, 'jigsaw-piece', '#2f6ea6'));

// Places for heroes that are wished for.

const place = (name: string, high: string, deep: string) =>
  rule(`com/heroSystem/${name}.png`, () =>
    picture(
      104,
      128,
      () =>
        box(1.5, 1.5, 101, 125, 12, C.ink) +
        box(4, 4, 96, 120, 10, fade('#fff0bf', C.gold, C.gold3)) +
        box(7, 7, 90, 114, 8, glow(high, deep, 0.75, 0.36)) +
        icon('samurai-helmet', 22, 26, 60, darker(deep, 0.35), 'fill-opacity=".6"'),
    ),
  );
// The three places share frame and helmet. They differ in the two colours of the ground, and the
// helmet is a darker shade of the second.
place('xiyou_bg', '#8a7a68', '#4a3c30');
place('zuoyue_bg', '#c88ae8', '#5c2b8a');
place('chuanqi_bg', '#ffd28a', '#a8481a');

const badge = (name: string, colour: string) =>
  rule(`com/heroSystem/${name}.png`, () =>
    picture(72, 30, () => shape('M3 4H69L62 15L69 26H3L10 15Z', fade(lighter(colour, 0.25), colour), 3)),
  );
badge('zuoyues', '#7a3aa8');
badge('chuanqis', '#c05a18');

piece('like.png', 50, 50, () => emblem(50, 'hearts', '#b3261c', '#ffd9d0'));
piece('lock.png', 48, 48, () => padlock(0, 0, 48));
// The same outline is drawn twice, 7 wide in a pale colour and then 3 wide in orange, which leaves
// 2 of the pale one on either side. Nothing fills the middle, so the card below stays visible.
piece(
  'chosen.png',
  116,
  140,
  () => box(4, 4, 108, 132, 15, 'none', '#fff2b0', 7) + box(4, 4, 108, 132, 15, 'none', '#ff9a2e', 3),
);

/**
 * Round signs for buttons, all 64 square. The section on the general of the week uses this maker
 * again.
 */
const way = (name: string, sign: string, colour: string) => piece(`${name}.png`, 64, 64, () => emblem(64, sign, colour));
way('odds', 'perspective-dice-six-faces-random', '#2f6ea6');

// A new hero in full size.

rule('com/nicehero/wjzs_bg1.png', () =>
  picture(180, 425, () => box(0, 0, 180, 425, 0, '#170b07', 'none', 0, 'fill-opacity=".8"') + halo(90, 205, 130, '#d9822b', 0.7)),
);
/** A band of silk for his name. */
rule('com/nicehero/wjzs_bg2.png', () =>
  picture(720, 120, () => {
    // Both ends have the alpha 00, so the silk fades out at the left and right edges instead of
    // stopping there.
    const band = `<rect width="720" height="100" y="10" fill="${sweep('#7a1c1500', '#8c2119', '#a8352a', '#8c2119', '#7a1c1500')}"/>`;
    const edge = (y: number) => `<rect width="720" height="4" y="${y}" fill="${sweep('#e6bd6800', '#ffe7a4', '#e6bd6800')}"/>`;
    return band + edge(12) + edge(104);
  }),
);

// Wheels of eight prizes.

const disc660 = (leaves: readonly [string, string], rim: readonly string[], turn: number) => {
  // Turns a radius and an angle into a point around the centre (330, 330), written as SVG wants
  // it. Zero degrees points right and angles grow clockwise, because y grows downwards: point(292,
  // 0) gives "622.0 330.0".
  const point = (r: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(330 + r * Math.cos(angle)).toFixed(1)} ${(330 + r * Math.sin(angle)).toFixed(1)}`;
  };
  // A sector is centred on i * 45 degrees plus turn. With turn 0, sector 0 reaches from -22.5 to
  // 22.5 and lies on the right, and sector 6 is at the top. The two colours can take turns all the
  // way round because eight is even.
  const sector = (i: number) => {
    const from = i * 45 - 22.5 + turn;
    const to = i * 45 + 22.5 + turn;
    return `<path d="M330 330L${point(292, from)}A292 292 0 0 1 ${point(292, to)}Z" fill="${leaves[i % 2]}" stroke="${C.gold2}" stroke-width="3"/>`;
  };
  const lamps = Array.from({ length: 24 }, (_, i) => {
    // The point comes back as text and is split into numbers again. Radius 307 is the middle of
    // the rim, which lies between 292 and 322.
    const [x, y] = point(307, i * 15)
      .split(' ')
      .map(Number);
    return disc(x, y, 7, i % 2 ? '#fff2b0' : '#ff9a5a', 2);
  });
  // The shadow comes first and sits 8 lower than the disc, so that only its lower edge shows; 338
  // + 322 just reaches the foot of the picture at 660.
  return (
    `<circle cx="330" cy="338" r="322" fill="#000" fill-opacity=".35"/>` +
    disc(330, 330, 322, fade(...rim), 5) +
    Array.from({ length: 8 }, (_, i) => sector(i)).join('') +
    `<circle cx="330" cy="330" r="292" fill="${glow('#ffffff', '#00000000', 0.5, 0.5)}" fill-opacity=".16"/>` +
    lamps.join('') +
    `<circle cx="330" cy="330" r="130" fill="none" stroke="${C.gold}" stroke-width="3" stroke-opacity=".6"/>`
  );
};
piece('wheel/disc.png', 660, 660, () => disc660(['#b8382c', '#8a231b'], ['#ffe7a4', C.gold, C.gold3], 0));
piece('wheel/moon.png', 660, 660, () => disc660(['#3d6f9e', '#274a72'], ['#f0f4ff', '#a8bcd8', '#4f6684'], 0));

/** In a square of 176, pointing up, or to the left. */
const needle = (turn: number, colours: readonly string[], sign: string) => () =>
  `<g transform="rotate(${turn} 88 88)">${shape('M88 0L108 46H68Z', fade(...colours), 4)}</g>` +
  disc(88, 88, 56, fade(...colours), 5) +
  disc(88, 88, 44, fade('#a5322a', '#5e1511'), 3) +
  thing(sign, 56, 56, 64, fade('#fff4c9', '#e0a94a'));
piece('wheel/pointer.png', 176, 176, needle(0, ['#fff0bf', C.gold, C.gold2], 'lotus'));
// Only the triangle is turned. Its tip goes from (88, 0) to (0, 88), while the disc and the sign
// in the middle stay upright.
piece('wheel/arrow.png', 176, 176, needle(-90, ['#fff0bf', C.gold, C.gold2], 'cut-diamond'));

piece(
  'wheel/frame.png',
  128,
  128,
  () =>
    box(6, 6, 116, 116, 22, 'none', '#ffe27a', 8, 'stroke-opacity=".9"') +
    box(6, 6, 116, 116, 22, '#fff2b0', '#ffffff', 3, 'fill-opacity=".22"'),
);

/**
 * Like way above, but the pictures go into the wheel folder.
 */
const wheelWay = (name: string, sign: string, colour: string) =>
  piece(`wheel/${name}.png`, 64, 64, () => emblem(64, sign, colour));
wheelWay('plain', 'well', '#2f6ea6');
wheelWay('better', 'star-swirl', '#b3261c');
wheelWay('rare', 'cut-diamond', '#7d4aa0');
wheelWay('source', 'two-coins', '#2f7a5c');
wheelWay('records', 'scroll-unfurled', '#6b4128');
// The kind is matched as text, so it is compared with '1' and not with the number.
rule('com/xuyuan/btn_duihuan_{kind:1|2}.png', ({ kind }) =>
  picture(64, 64, () => emblem(64, 'shop', kind === '1' ? '#a8362b' : '#b8801c')),
);
// The corner radius of 22 is half the height of 44, which makes both ends round.
rule('com/xuyuan/djs_bg_{kind:1|2}.png', ({ kind }) =>
  picture(300, 48, () => box(2, 2, 296, 44, 22, kind === '1' ? '#1a2c44' : '#4a2410', C.gold2, 2, 'fill-opacity=".85"')),
);
/** Still water under the moon, or clouds of gold. */
rule('com/xuyuan/image_bg_{kind:1|2}.jpg', ({ kind }) =>
  picture(
    720,
    1680,
    () =>
      view(
        720,
        1680,
        `wishes ${kind}`,
        kind === '1'
          ? { mood: 'night', place: 'garden', horizon: 0.34, open: true }
          : { mood: 'dusk', place: 'temple', horizon: 0.34, open: true },
      ) +
      box(0, 0, 720, 1680, 0, bands([0, '#140a18', 0.5], [0.3, '#140a18', 0.1], [0.7, '#140a18', 0.45], [1, '#140a18', 0.85])),
  ),
);
rule('com/zhuanpan/bg.jpg', () =>
  picture(
    720,
    1200,
    () =>
      view(720, 1200, 'treasures', { mood: 'spirit', place: 'peaks', horizon: 0.45, open: true }) +
      box(0, 0, 720, 1200, 0, bands([0, '#140a28', 0.35], [0.5, '#140a28', 0.1], [1, '#140a28', 0.8])),
  ),
);

// Summons by camp: behind two leaves somebody waits.

const origin = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/origin/${name}`, () => picture(width, height, draw));

origin(
  'hall.jpg',
  720,
  1680,
  () =>
    view(720, 1680, 'origin', { mood: 'spirit', place: 'temple', horizon: 0.42, open: true }) +
    box(0, 0, 720, 1680, 0, bands([0, '#1a0e30', 0.55], [0.3, '#1a0e30', 0.2], [0.6, '#1a0e30', 0.6], [1, '#120a1e', 0.92])),
);
// The rays fill a square of 720 around its centre at 360. Moved up by 90, that centre lies at 270,
// the same as the halo's; what reaches beyond the height of 560 falls outside the picture.
origin(
  'behind.png',
  720,
  560,
  () =>
    box(0, 0, 720, 560, 0, fade('#3a2466', '#6a4a9a', '#2a1a48')) +
    `<g transform="translate(0 -90)">${rays(720, 22, '#ffe9a8', 0.35)}</g>` +
    halo(360, 270, 330, '#ffd98a', 0.6) +
    box(0, 430, 720, 130, 0, bands([0, '#150b26', 0], [1, '#150b26', 0.85])),
);
const door = (side: 1 | 2) => () => {
  // The leaves differ in width, but 358 and 362 together make the 720 of the picture behind them.
  const width = side === 1 ? 358 : 362;
  // As on the gate, the ring hangs 34 from the edge where the leaves meet: at 324 on the first and
  // at 34 on the second.
  const ring = side === 1 ? width - 34 : 34;
  const knobs = Array.from({ length: 30 }, (_, i) =>
    disc(44 + (i % 5) * 67, 50 + Math.floor(i / 5) * 92, 11, fade('#fff0bf', C.gold, C.gold3), 3),
  );
  return (
    box(0, 0, width, 560, 0, fade('#4a3a86', '#33265f', '#231a44'), C.ink, 5) +
    box(10, 10, width - 20, 540, 3, 'none', C.gold2, 4) +
    knobs.join('') +
    `<g transform="translate(${ring} 280)">${disc(0, 0, 30, fade('#fff0bf', C.gold, C.gold3), 4)}<circle cy="22" r="24" fill="none" stroke="${C.ink}" stroke-width="11"/><circle cy="22" r="24" fill="none" stroke="${C.gold}" stroke-width="6"/></g>`
  );
};
origin('leaf1.png', 358, 560, door(1));
origin('leaf2.png', 362, 560, door(2));
// Two bars of 22 with an open space of 560 between them, the height of the leaves: 22 + 560 + 22 =
// 604. Twelve studs, 60 apart, run along each bar.
origin(
  'frame.png',
  720,
  604,
  () =>
    [0, 582].map(y => box(0, y, 720, 22, 0, fade('#ffe7a4', C.gold, C.gold3), C.ink, 3)).join('') +
    Array.from({ length: 12 }, (_, i) => disc(30 + i * 60, 11, 5, '#7a1f18', 2) + disc(30 + i * 60, 593, 5, '#7a1f18', 2)).join(
      '',
    ),
);
/** The camps come out from behind one, and go behind the other. */
origin(
  'post.png',
  60,
  288,
  () =>
    box(8, 10, 44, 268, 0, sweep('#2c2054', '#5a48a0', '#2c2054'), C.ink, 3) +
    [0, 264].map(y => box(1.5, y + 1.5, 57, 21, 4, fade('#ffe7a4', C.gold, C.gold3), C.ink, 3)).join(''),
);

/**
 * The order is part of the file names: the first entry becomes dtbj_zhengying1 and the last
 * dtbj_zhengying5. Moving an entry gives its number to another sign.
 */
const banners = [
  ['high-shot', '#b4533f'],
  ['spears', '#43934f'],
  ['horse-head', '#3b7fb4'],
  ['checked-shield', '#3c7f92'],
  ['yin-yang', '#7d49bd'],
] as const;
banners.forEach(([sign, colour], i) => {
  origin(
    `dtbj_zhengying${i + 1}.png`,
    150,
    194,
    () =>
      box(1.5, 1.5, 147, 191, 16, C.ink) +
      box(4, 4, 142, 186, 14, fade('#fff0bf', C.gold, C.gold3)) +
      box(8, 8, 134, 178, 11, fade(lighter(colour, 0.25), darker(colour, 0.35))) +
      icon(sign, 25, 18, 100, lighter(colour, 0.65), 'fill-opacity=".9"') +
      box(8, 122, 134, 64, 11, bands([0, darker(colour, 0.7), 0], [1, darker(colour, 0.7), 0.8])),
  );
});
// Larger than a banner by 12 both ways, 162 by 206 against 150 by 194, so the outline stands 6
// beyond each side when the two share a centre.
origin(
  'select.png',
  162,
  206,
  () => box(4, 4, 154, 198, 20, 'none', '#fff2b0', 8) + box(4, 4, 154, 198, 20, 'none', '#ff9a2e', 3),
);

/** Stands for fragments of heroes of so many stars. */
rule('com/equipment/80100{stars:1-9}.png', ({ stars }) =>
  picture(
    80,
    80,
    () =>
      icon('jigsaw-piece', 8, 6, 64, rarity[Math.min(Number(stars), 6)][0]) + letters(stars, 40, 54, 34, '#fff4d8', { width: 6 }),
  ),
);

// The general of the week.

way('try', 'crossed-swords', '#2f7a5c');
way('wish', 'hearts', '#a8436a');
/**
 * Halo and rays share the centre (360, 520): the rays have theirs at 450 both ways and are moved
 * by -90 and 70. The dark bands come last and leave the middle clear.
 */
const guestHall = (name: string, mood: 'war' | 'night', tone: string) =>
  rule(`com/limitHero/${name}.jpg`, () =>
    picture(
      720,
      1200,
      () =>
        view(720, 1200, name, { mood, place: 'peaks', horizon: 0.5, open: true }) +
        halo(360, 520, 430, tone, 0.6) +
        `<g transform="translate(-90 70)">${rays(900, 22, tone, 0.4)}</g>` +
        box(0, 0, 720, 1200, 0, bands([0, '#160a06', 0.45], [0.3, '#160a06', 0], [0.65, '#160a06', 0.1], [1, '#160a06', 0.88])),
    ),
  );
guestHall('xssjl_bg', 'war', '#ffc46a');
guestHall('xssjl_bg2', 'night', '#a8a0ff');
/**
 * The cloth ends in a point at 132, which leaves room for its outline within the height of 136.
 */
const flag = (name: string, colour: string) =>
  rule(`com/limitHero/${name}.png`, () =>
    picture(
      188,
      136,
      () =>
        shape('M3 3H185V116L94 132L3 116Z', fade(lighter(colour, 0.12), colour, darker(colour, 0.4)), 4) +
        line('M12 12H176V110L94 124L12 110Z', C.gold, 3),
    ),
  );
flag('zj_frame_ggdi', '#a8352a');
flag('zj_frame_ggdi2', '#5a50b4');

/** What is said of him when he has been tried. */
rule(
  '{language:cn|en|us}/limitHero/w_{body}.png',
  ({ language, body }) =>
    picture(320, 70, () => {
      // A body that no hero has gets a general title instead of a name.
      const name = heroes.find(hero => hero.body === body)?.name ?? '神将';
      // The languages en and us share one table, and a name that is not in it is shown as it
      // stands.
      const shown = language === 'cn' ? name : ((english as Record<string, string>)[name] ?? name);
      // Names of more than 9 characters are written at 36 instead of 48, because the picture is
      // only 320 wide.
      return letters(shown, 160, 52, shown.length > 9 ? 36 : 48, fade('#fff4c9', '#e0a94a'), { width: 9 });
    }),
  () => guests,
);

// The older hall of recruiting: one for each pool.

const halls = [
  ['spring', 'village', '#4b9a6e'],
  ['dusk', 'city', '#c23a2e'],
  ['day', 'camp', '#4a7fb0'],
] as const;
// Each entry gives two pictures with the same number, the hall and the ground at its foot, so the
// order of the list ties them to their pool.
halls.forEach(([mood, place, colour], i) => {
  rule(`cn/drawcard/zj_yqzjbg${i + 1}.jpg`, () =>
    picture(
      720,
      1680,
      () =>
        view(720, 1680, `pool ${i}`, { mood, place, horizon: 0.4, open: true }) +
        halo(360, 800, 400, '#ffe2a0', 0.7) +
        box(0, 0, 720, 1680, 0, bands([0, '#160a06', 0.6], [0.3, '#160a06', 0], [0.7, '#160a06', 0.2], [1, '#160a06', 0.9])),
    ),
  );
  // Clear at the top and solid at the foot, in dark shades of the pool's own colour.
  rule(`com/drawcard/zj_yqzjbootom${i + 1}.png`, () =>
    picture(720, 260, () =>
      box(0, 0, 720, 260, 0, bands([0, darker(colour, 0.5), 0], [0.4, darker(colour, 0.5), 0.9], [1, darker(colour, 0.7), 1])),
    ),
  );
});

// The disc is centred at (60, 50), not in the middle of the square. The ring below has the same
// centre and covers the radii from 37.5 to 46.5, so it lies within the disc's 48; if one is moved,
// the other has to follow.
piece('points.png', 120, 120, () => disc(60, 50, 48, fade('#4a2a1a', '#24130b'), 4) + icon('laurel-crown', 30, 20, 60, C.gold));
/** What the filling is seen through. */
piece('ring.png', 120, 120, () => `<circle cx="60" cy="50" r="42" fill="none" stroke="#fff" stroke-width="9"/>`);
