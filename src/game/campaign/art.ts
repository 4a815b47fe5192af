/*
 * Draws the campaign's images in code: the signs beside the road, the marks of a stage, pictures
 * for dialogs and the loot boxes. Each image is registered under the path by which the game asks
 * for it, together with a function that draws it. Parts joined with + are painted in that order,
 * so what comes later covers what came before.
 */
import {
  at,
  box,
  C,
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
 * Registers one image of fixed size below com/zhengzhan/. The name includes the file ending.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/zhengzhan/${name}`, () => picture(width, height, draw));

// What lies beside the road.
const ways = {
  way_pass: ['trophy-cup', '#b98a2c'],
  way_drop: ['swap-bag', '#2f7a5c'],
  way_cave: ['cave-entrance', '#5c3180'],
  way_war: ['crossed-swords', '#a8362b'],
  way_box: ['locked-chest', '#84501a'],
  way_arms: ['spears', '#2f6ea6'],
  way_heal: ['health-potion', '#a8362b'],
  way_idle: ['hourglass', '#b98a2c'],
  way_sweep: ['fast-forward-button', '#2f7a5c'],
} as const;
// The keys are the file names: way_pass becomes way_pass.png, a trophy cup on its own tone.
for (const [name, [icon, tone]] of Object.entries(ways)) piece(`${name}.png`, 80, 80, () => emblem(80, icon, tone));
piece('way_plain.png', 80, 80, () => medallion(80, '#84204a'));

// The steps of a stage.
piece(
  'flag.png',
  20,
  36,
  () => line('M5 3V34', C.ink, 6) + line('M5 3V34', C.gold, 2.5) + shape('M6 4L19 9L6 15Z', fade('#f0705a', '#a8281c'), 2.5),
);
piece('boss.png', 52, 52, () => emblem(52, 'horned-skull', '#84201a'));

piece(
  'too_few.png',
  220,
  170,
  () => at(18, 6, painted('spears', tones.silver), 1.5) + at(112, 70, painted('cross-mark', tones.red), 0.9),
);
piece('card.png', 240, 170, () => {
  const card =
    box(20, 14, 200, 142, 16, fade('#f9dc8a', '#c98a2c'), C.ink, 5) + box(30, 24, 180, 122, 10, 'none', '#fff3c8', 2.5);
  return card + thing('crossed-swords', 78, 42, 84, '#7a3a12', 30);
});
// The clip has the size of the picture and rounds its corners. The cup is added after the clipped
// view and so lies on top of it.
piece(
  'banner_pass.png',
  630,
  120,
  () =>
    clipped(
      '<rect width="630" height="120" rx="16"/>',
      view(630, 120, 'cleared', { mood: 'dawn', place: 'peaks', horizon: 0.5, open: true }),
    ) + at(250, 4, painted('trophy-cup', tones.gold), 1.1),
);
piece(
  'stand.png',
  230,
  270,
  () =>
    box(2, 2, 226, 266, 18, fade('#f7e2b4', '#dcb878'), C.gold2, 3) +
    disc(115, 130, 100, glow('#fff6d8', '#fff6d800', 0.5, 0.5), 0) +
    `<ellipse cx="115" cy="238" rx="80" ry="14" fill="#8a6543" fill-opacity=".4"/>`,
);

// Loot boxes, from plain wood to jade.
const woods = [
  [tones.copper, tones.iron],
  [tones.iron, tones.bronze],
  [tones.silver, tones.gold],
  [tones.gold, tones.red],
  [tones.jade, tones.gold],
] as const;
// One rule serves ten files. For baoxiang3_k.png the kind is 3, which takes woods[2], a silver
// body with gold trim, and the suffix _k puts a glow behind the chest. Without the suffix chosen
// is empty and the glow is left out.
rule('com/zhengzhan/baoxiang{kind:1-5}{chosen:_k|}.png', ({ kind, chosen }) => {
  const [body, trim] = woods[Number(kind) - 1];
  return picture(112, 100, () => {
    const light = chosen ? disc(56, 54, 50, glow('#fff2b0', '#fff2b000', 0.5, 0.5), 0) : '';
    return light + at(9, 4, things.chest(body, trim, false), 0.95);
  });
});
// The ground arrives as text from the file name, hence the comparison with '1'. The dark band
// starts at 262 and is 68 high, which ends it exactly at the lower edge of 330.
rule('com/zhengzhan/baoxiang_bg{ground:1|2}.jpg', ({ ground }) =>
  picture(
    612,
    330,
    () =>
      box(0, 0, 612, 330, 0, ground === '1' ? fade('#7a4a2c', '#3b2014') : fade('#84302a', '#3a1014')) +
      disc(306, 160, 190, glow('#ffd98a', '#ffd98a00', 0.5, 0.5), 0) +
      box(0, 262, 612, 68, 0, sweep('#24150e00', '#24150ecc', '#24150e00')),
  ),
);
