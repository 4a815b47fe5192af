/*
 * Registers drawings under picture paths for the battle field, the result screen and the formation
 * badges. Small helpers fix the folder, the size and the common look of a family of pictures, and
 * each hands a drawing function to rule through picture. What differs within a family is passed in
 * as an icon, a colour or a further function. Drawing order matters throughout, since later shapes
 * cover earlier ones.
 */
import {
  at,
  bands,
  box,
  C,
  camps,
  clipped,
  disc,
  emblem,
  fade,
  glow,
  line,
  medallion,
  picture,
  rule,
  shape,
  sweep,
  thing,
  things,
  view,
} from '#art';

const { painted, tones } = things;

/**
 * The name carries its subfolder but neither the leading com/ nor the ending: 'battle/bar' becomes
 * com/battle/bar.png.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/${name}.png`, () => picture(width, height, draw));

// Over the field: dark lacquer discs with a gold ring.
piece('battle/round', 84, 84, () => {
  const ring = `<circle cx="42" cy="40" r="33" fill="none" stroke="${C.gold}" stroke-width="2.4"/>`;
  // The shadow comes first and lies four lower than the disc, so that only its rim shows beneath.
  // Its lower edge is at 44 + 38 = 82, just inside the 84 of the picture.
  return `<circle cx="42" cy="44" r="38" fill="#000" opacity=".35"/>${disc(42, 40, 37, fade('#6b4126', '#3b2317', '#24150e'), 3)}${ring}`;
});
const mark = (name: string, icon: string) => piece(`battle/${name}`, 48, 48, () => thing(icon, 2, 2, 44, C.cream, 34));
mark('back', 'exit-door');
mark('rule', 'cycle');
mark('skip', 'fast-forward-button');
piece('battle/petground', 100, 100, () => medallion(100, '#5a3a28'));
piece('battle/team', 64, 56, () => box(2, 3, 60, 50, 10, fade('#5a3622', '#2f1a10'), C.gold2, 2.5));
piece('battle/fighting', 48, 40, () => thing('crossed-swords', 4, 0, 40, '#ffd75e', 30));
piece('battle/guide_mask', 64, 64, () => box(0, 0, 64, 64, 0, '#000', '', 0, 'fill-opacity=".6"'));

/** Each type beats the next. */
piece('battle/restraint', 480, 250, () => {
  // Clockwise from the top, and in that order each beats the next: bow, spear, horse, shield, then
  // bow again. The numbers are centres, hence the 40 taken off when an emblem of 80 is placed.
  const types = [
    ['high-shot', '#b4533f', 240, 44],
    ['spears', '#43934f', 400, 124],
    ['horse-head', '#3b7fb4', 240, 204],
    ['checked-shield', '#3c7f92', 80, 124],
  ] as const;
  // One curve for each pair, in the order of the types. A change to a centre above needs the
  // curves and the heads below moved by hand.
  const arrows = ['M292 56Q350 66 376 90', 'M392 164Q370 194 296 204', 'M188 204Q120 194 92 166', 'M92 84Q120 58 186 48'];
  // The tip points right at a turn of 0, so the turn is the direction of travel: 48 points down to
  // the right, 176 almost straight left.
  const head = (x: number, y: number, turn: number) => at(x, y, shape('M-11 -9L9 0L-11 9Z', C.red, 2.5), 1, turn);
  // The wide ink line under the narrower red one leaves a rim of (10 - 5.5) / 2 = 2.25 on both
  // sides. The emblems come last, over the arrows.
  return (
    arrows.map(d => line(d, C.ink, 10) + line(d, C.red, 5.5)).join('') +
    [head(378, 92, 48), head(292, 204, 176), head(90, 162, 228), head(190, 47, -6)].join('') +
    types.map(([icon, colour, x, y]) => at(x - 40, y - 40, emblem(80, icon, colour))).join('')
  );
});

// Boxes of which one may be opened.
const boxes = [
  ['Close', false],
  ['Open', true],
] as const;
for (const [name, isOpen] of boxes)
  piece(`battle/icon_box${name}2`, 180, 180, () => at(6, 8, things.chest(tones.gold, tones.red, isOpen), 1.68));

// Shares of what was done.
const fills = {
  red: ['#ffb09a', '#e2503d', '#9c2a1e'],
  green: ['#c3f0a8', '#5fb450', '#33752b'],
  blue: ['#b9dffb', '#4a90cc', '#27577f'],
};
piece('battle/bar', 32, 12, () => box(0.5, 0.5, 31, 11, 5.5, fade('#b99a6c', '#d9c093'), '#8a6543', 1));
// The key becomes part of the file name, so red gives battle/bar_red. The fill is inset by 1,
// which lets the frame of battle/bar show around it.
for (const [name, colours] of Object.entries(fills))
  piece(`battle/bar_${name}`, 32, 12, () => box(1, 1, 30, 10, 5, fade(...colours)));

// The result: a dark scroll across the field, with clouds beside its headings.
const scroll = (edge: string, dark: string) => () =>
  box(0, 0, 720, 200, 0, bands([0, dark, 0], [0.14, dark, 0.82], [0.5, dark, 0.88], [0.86, dark, 0.82], [1, dark, 0])) +
  line('M0 40H720', edge, 2.5, 0.85) +
  line('M0 46H720', edge, 1, 0.6) +
  line('M0 172H720', edge, 2.5, 0.85);
piece('battleEnd/img_xiadi1', 720, 200, scroll(C.gold, '#3a1410'));
piece('battleEnd/img_xiadi2', 720, 200, scroll('#9fb0bf', '#161c26'));
const cloud = 'M168 12H60Q48 12 48 5Q48 1 54 1Q60 1 60 6M60 12H34Q20 12 20 19Q20 23 26 23Q31 23 31 18';
const heading = (name: string, colour: string) =>
  piece(
    `battleEnd/${name}`,
    170,
    24,
    () => line(cloud, '#000', 5, 0.4) + line(cloud, colour, 2.6) + disc(168, 12, 2.5, colour, 0),
  );
heading('img_btzs1', '#f0c66a');
heading('img_btzs2', '#a9b8c6');
// The ends are the same gold with an alpha of 00, so the line fades out without changing its hue.
piece('battleEnd/line', 600, 4, () => box(0, 1, 600, 2, 0, sweep('#e6bd6800', '#e6bd68', '#e6bd6800')));
piece('battleEnd/flag', 44, 44, () => emblem(44, 'crossed-swords', C.red));

const round = (name: string, icon: string, tone = '#5a3a28') => piece(`battleEnd/${name}`, 88, 88, () => emblem(88, icon, tone));
round('detail', 'histogram');
round('keep', 'save');
round('share', 'share');
const way = (name: string, draw: () => string, tone: string) =>
  piece(`battleEnd/${name}`, 96, 96, () => medallion(96, tone) + at(19, 17, draw(), 0.58));
way('sb_icon_qhzb', () => painted('up-card', tones.gold), '#84201a');
way('sb_icon_sbjs', () => painted('imperial-crown', tones.gold), '#5c3180');
way('sb_icon_sbzm', () => painted('samurai-helmet', tones.silver), '#264a6e');

const ground = (name: string, mood: 'dawn' | 'war') =>
  piece(`battleEnd/${name}`, 720, 1040, () =>
    clipped(
      '<rect width="720" height="1040" rx="28"/>',
      view(720, 1040, name, { mood, place: 'peaks', horizon: 0.4, open: true }),
    ),
  );
ground('swzh_BG', 'dawn');
ground('scdj_bg_shibai', 'war');
/**
 * The colour must be written with six digits, because 00 is appended to make its transparent twin:
 * #ffd98a becomes #ffd98a00.
 */
const halo = (name: string, colour: string) =>
  piece(
    `battleEnd/${name}`,
    720,
    640,
    () => `<rect width="720" height="640" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity=".75"/>`,
  );
halo('scdj_sl_yxmz', '#ffd98a');
halo('scdj_sb_yxmz', '#8ea4bd');

// Formations: the camp that most heroes are of. No words: every language sees them.
const formations = { ...camps, 0: ['vertical-banner', '#6b5545'], quan: ['yin-yang', '#c23a2e'] } as typeof camps;
// One rule serves nine names. Each kind that the pattern admits needs an entry in formations: 0
// and quan are added there, and 1 to 7 have to come from camps.
rule('com/zhengzhan/team/icon_zhenfa{kind:0-7|quan}.png', ({ kind }) => picture(72, 72, () => emblem(72, ...formations[kind])));
const dot = (name: string, colours: readonly string[]) =>
  piece(`zhengzhan/team/zd_dian_${name}`, 24, 24, () => disc(12, 12, 8, fade(...colours), 2.5));
dot('jihuo', ['#b6f2ca', '#2f9a62']);
dot('weijihuo', ['#d8c8a8', '#a08c6c']);
rule('cn/fog/scdj_bai_an.png', () => picture(70, 70, () => emblem(70, 'cracked-shield', '#3c4a5c')));
