/*
 * Draws the pictures of the guild's screens as SVG text and registers each under the path by which
 * it is asked for. Every rule takes a function, so the drawing is described here and made when the
 * rule calls for it. Small helpers add the folder, the ground or the frame that a group shares,
 * and the calls below them supply what differs. Pieces are joined as strings, and later ones are
 * painted over earlier ones, so the order in each sum matters.
 */
import { at, box, C, clipped, disc, emblem, fade, glow, picture, question, rule, shape, structures, things, view } from '#art';

const { painted, tones } = things;
const { gate, house, pavilion, stall, wall, tower } = structures;

/**
 * The name must bring its extension, since this folder holds both .jpg and .png.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/family/${name}`, () => picture(width, height, draw));

piece('bg.jpg', 1240, 1600, () => view(1240, 1600, 'guild grounds', { mood: 'spring', horizon: 0.2, open: true }));

/** What stands on the grounds: its foot lies somewhat above the lower edge. */
const standing = (name: string, width: number, height: number, scale: number, draw: () => string) =>
  piece(`${name}.png`, width, height, () => at(width / 2, height - 12, draw(), scale));

/** A rock with a dark mouth, and what waits in it. */
const cavern = (rock: string, thing: string) =>
  shape(
    'M-120 0Q-128 -70 -92 -112Q-76 -168 -26 -176Q8 -206 46 -172Q96 -156 102 -104Q130 -62 120 0Z',
    fade('#b9b2a6', rock, '#4f4a48'),
    5,
  ) +
  shape('M-58 0Q-66 -92 0 -104Q66 -92 58 0Z', glow('#5a3426', '#1c0f0a', 0.8, 0.6), 5) +
  at(-38, -82, thing, 0.76);

// The foot is set at height - 12 and the middle at half the width, here at (165, 258), so each
// building is drawn around its own foot, upwards from y = 0.
standing('gate', 330, 270, 1.1, () => gate(280, '#4f728a'));
// The towers come after the wall, so they stand in front of it, equally far to both sides.
standing('wall', 330, 210, 1, () => wall(250) + at(-104, 0, tower(), 0.9) + at(104, 0, tower(), 0.9));
// The scale must leave room at the sides: 220 × 1.2 = 264 of 350.
standing('hall', 350, 300, 1.2, () => house({ width: 220, floors: 2, tile: '#a8483a', terrace: 26, flag: C.red }));
// The rock reaches at most from -128 to 130 and up to -206. Around the foot at (135, 228) that
// stays inside 270 × 240, so a larger scale needs a larger picture.
standing('cave', 270, 240, 1, () => cavern('#8d857c', painted('skull-crossed-bones', tones.paper)));
standing('mine', 270, 240, 1, () => cavern('#6f8f86', painted('spiked-dragon-head', tones.jade)));
// The ingot is placed in the pavilion's own measure and grows with it: 0.56 × 1.3 is about 0.73 in
// the picture.
standing('shrine', 230, 210, 1.3, () => pavilion('#c8912f') + at(-28, -64, things.ingot(), 0.56));
standing('shop', 250, 210, 1.25, () => house({ width: 150, tile: '#3f7d5a', terrace: 14 }));
standing('stall', 230, 180, 1.5, () => stall('#3f8a5a'));

// The ways beside the buildings.
const way = (name: string, draw: () => string) =>
  piece(
    `${name}.png`,
    84,
    84,
    () =>
      disc(42, 42, 38, fade('#a8764a', '#5c3722'), 4) +
      `<circle cx="42" cy="42" r="32" fill="none" stroke="#e9c06a" stroke-width="2.5"/>` +
      at(15, 14, draw(), 0.54),
  );
way('redBag', () => things.envelope(tones.red));
way('help', () => painted('shaking-hands', tones.paper));
way('task', () => painted('scroll-quill', tones.paper));
way('rank', () => painted('laurels-trophy', tones.gold));
way('rule', () => painted('scroll-unfurled', tones.paper));
way('apply', () => painted('quill-ink', tones.paper));

piece('people.png', 60, 60, () => emblem(60, 'three-friends', '#7a4a2c'));
// The disc sits a little above the middle: it runs from 6 to 202, which leaves 18 free below it.
piece('frame.png', 220, 220, () => disc(110, 104, 98, fade('#f6e2b4', '#d0a468'), 5));
// This tag and the next share one shape and differ in colour. The 2 left free at each edge hold
// the outer half of the outline.
piece('mp_mengzhu.png', 92, 36, () => box(2, 2, 88, 32, 10, fade('#e8574a', '#8c1d18'), C.ink, 3));
piece('mp_guanyuan.png', 92, 36, () => box(2, 2, 88, 32, 10, fade('#5fb98a', '#2a7353'), C.ink, 3));

// The lair of the guild's boss, and the gate that the guardian bars.
const lair = (width: number, height: number) =>
  view(width, height, 'guild lair', { mood: 'war', place: 'peaks', horizon: 0.42, open: true }) +
  `<rect width="${width}" height="${height}" fill="#1c0f0a" opacity=".28"/>`;
// The clip has to have the picture's own size. It rounds the corners of the whole lair, its dark
// layer included.
rule('com/familyFuben/BG_fuben.png', () =>
  picture(606, 560, () => clipped('<rect width="606" height="560" rx="16"/>', lair(606, 560))),
);
rule('com/familyMj/gate.png', () =>
  picture(576, 430, () =>
    clipped(
      '<rect width="576" height="430" rx="16"/>',
      view(576, 430, 'guild gate', { mood: 'dusk', place: 'plain', horizon: 0.4, open: true }) + at(288, 280, gate(380), 1.5),
    ),
  ),
);

// Red envelopes: a sealed one, and one that was opened.
const envelope = (width: number, height: number, isOpen: boolean) =>
  box(4, 4, width - 8, height - 8, 16, isOpen ? fade('#f6e2c4', '#dcb98c') : fade('#ec5a45', '#b3241c'), C.ink, 4) +
  shape(
    `M6 ${height * 0.3}Q${width / 2} ${height * 0.52} ${width - 6} ${height * 0.3}V20Q${width - 6} 6 ${width - 20} 6H20Q6 6 6 20Z`,
    isOpen ? fade('#fbeed4', '#e8cda2') : fade('#f4745c', '#cf3a2c'),
    3.5,
  ) +
  `<rect x="12" y="12" width="${width - 24}" height="${height - 24}" rx="10" fill="none" stroke="#f0c860" stroke-width="2.5" opacity=".8"/>`;
// Sealed and opened envelopes have the same size and outline, so one can take the other's place
// without a shift. At height 270 the flap leaves the sides at 81 and its tip hangs to about 111.
rule('com/familyRed/gh_frame_hb2.png', () => picture(210, 270, () => envelope(210, 270, false)));
rule('com/familyRed/gh_frame_hb3.png', () => picture(210, 270, () => envelope(210, 270, true)));
// The flap scales with the height: its tip comes to about 53 here, and the coin, painted last and
// set at 50, covers it.
rule('com/familyRed/new.png', () => picture(110, 130, () => envelope(110, 130, false) + at(27, 50, things.coin(), 0.56)));
rule('com/familyRed/best.png', () => picture(44, 44, () => at(0, 0, painted('laurel-crown', tones.gold), 0.44)));

// What builds the guild up: hammers for its hall, passes for its wall, a pack that all haggle for.
piece('icon_chuizi2.png', 72, 72, () => at(4, 4, things.hammer(tones.gold), 0.64));
// The same hammer as above in another tone. 4 free on either side of 72 leaves 64, hence the scale
// of 0.64.
piece('icon_chuizi.png', 72, 72, () => at(4, 4, things.hammer(tones.iron), 0.64));
piece(
  'hammer.png',
  100,
  100,
  () => disc(50, 50, 46, fade('#e8574a', '#8c1d18'), 4) + at(17, 17, things.hammer(tones.gold), 0.66),
);
piece('pack.png', 170, 180, () => at(5, 10, things.gift(), 1.6));
piece('strike.png', 70, 8, () => '<path d="M2 4H68" stroke="#e0402c" stroke-width="5" stroke-linecap="round"/>');
/**
 * One roof colour for each pass. A sixth pass needs a sixth colour as well as a wider range in the
 * rule below, or its gate would get undefined.
 */
const tiles = ['#4f728a', '#a8483a', '#3f7d68', '#b4792a', '#6a4f9a'];
// One rule serves five files. The number is taken from the file name and counts from 1, so
// pass3.png gets tiles[2].
rule('com/family/buildIcon/pass{number:1-5}.png', ({ number }) =>
  picture(160, 150, () =>
    clipped(
      '<rect width="160" height="150" rx="14"/>',
      view(160, 150, `pass ${number}`, { mood: 'dusk', place: 'peaks', horizon: 0.5, open: true }) +
        at(80, 128, wall(200), 0.7) +
        at(80, 132, gate(220, tiles[Number(number) - 1]), 0.6),
    ),
  ),
);
// The walls stand 255 apart and are 300 × 0.95 = 285 long, so they overlap and leave no gap. The
// outer two run past the edges, where the clip cuts them off.
piece('xiuchangcheng_bg.jpg', 650, 356, () =>
  clipped(
    '<rect width="650" height="356" rx="16"/>',
    view(650, 356, 'long wall', { mood: 'day', place: 'peaks', horizon: 0.5, open: true }) +
      [70, 325, 580].map(x => at(x, 236, wall(300), 0.95)).join('') +
      [30, 325, 620].map(x => at(x, 236, tower(), 1)).join(''),
  ),
);

// The guild battle: the two sides, its rounds, and the buttons of its teams.
const card = (light: string, deep: string) =>
  box(2, 2, 646, 346, 18, fade('#fdf3dc', '#ecd4a6'), C.ink, 4) +
  clipped('<rect x="5" y="5" width="640" height="340" rx="15"/>', `<rect width="650" height="88" fill="${light}"/>`) +
  `<path d="M5 88H645" stroke="${deep}" stroke-width="4"/>` +
  `<rect x="8" y="8" width="634" height="334" rx="13" fill="none" stroke="${deep}" stroke-width="3" opacity=".8"/>`;
/**
 * Unlike piece(), this adds .png itself, so names are given without it.
 */
const battle = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/guildBattle/${name}.png`, () => picture(width, height, draw));
// The first colour fills the head of the card down to 88; the deeper one draws the line beneath it
// and the inner rim.
battle('wofang_hong', 650, 350, () => card('#f2b8a2', '#b4463a'));
battle('duishou_lan', 650, 350, () => card('#b4cdea', '#4a6ea8'));
// Six who don't show their faces.
battle('hidden', 418, 64, () => {
  const back = box(1, 1, 61, 61, 9, fade('#8a7458', '#5c4a38'), C.ink, 3);
  // Words stand on the two in the middle.
  const mark = (i: number) => (i === 2 || i === 3 ? '' : question(14, 11, 34, '#d8c39a'));
  // The backs stand 71 apart: the last begins at 355 and ends at 417, just inside the width of
  // 418. Another one would need a wider picture.
  return [0, 1, 2, 3, 4, 5].map(i => at(i * 71, 0, back + mark(i))).join('');
});
battle('crown', 60, 54, () => at(2, -2, painted('crown', tones.gold), 0.58));
// The order is that of the rounds: entries() counts from 0 and the files from 1, so the first
// becomes round1.png. The scene of GuildBattlePanel asks for these four by the same count.
for (const [i, [sign, colour]] of (
  [
    ['crossed-swords', '#4f7a3f'],
    ['sword-clash', '#3a6c9b'],
    ['battle-axe', '#7d4aa0'],
    ['laurel-crown', '#a8281f'],
  ] as const
).entries())
  battle(`round${i + 1}`, 104, 104, () => emblem(104, sign, colour, '#ffe9a8'));
/**
 * The colours must be a pair and not a plain array, or they could not be spread into fade().
 */
const sign = (name: string, colours: [string, string], mark: string) =>
  battle(name, 64, 64, () => box(3, 3, 58, 58, 14, fade(...colours), C.ink, 4) + mark);
const wood: [string, string] = ['#a8764a', '#6a4128'];
/**
 * The ground of a button that is switched on; wood is that of the same button when it is off.
 */
const chosen: [string, string] = ['#ffe08a', '#d9962c'];
/**
 * The first arrow has its tip at the top, at y = 12, the second at the bottom, at y = 52.
 */
const arrows = (colour: string) =>
  shape('M22 12L33 26H27V48H17V26H11Z', colour, 3) + shape('M42 52L31 38H37V16H47V38H53Z', colour, 3);
sign('btn_paixu', wood, arrows(C.cream));
sign('btn_paixuxz', chosen, arrows('#d8412f'));
const eye = shape('M8 32Q32 10 56 32Q32 54 8 32Z', C.cream, 3) + disc(32, 32, 8, '#3a2418', 2);
sign('btn_xianshi', wood, eye);
// The stroke comes after the eye, so it crosses it out.
sign('btn_buxianshi', chosen, `${eye}<path d="M12 52L52 12" stroke="#d8412f" stroke-width="7" stroke-linecap="round"/>`);
