/*
 * Draws small pictures of the championship in code and ties each to an image path. `piece` puts
 * the shared folder in front of the name and hands `rule` a function that draws at the given size.
 * Names and sizes have to agree with the scenes and panels that use them.
 */
import { at, box, C, disc, emblem, fade, picture, rule, shape, things } from '#art';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/jingji/${name}`, () => picture(width, height, draw));

piece('kingWar/cheer.png', 48, 48, () => at(0, 0, painted('hearts', tones.red), 0.48));
piece('kingWar/worship.png', 60, 60, () => emblem(60, 'prayer', '#84501a'));
piece('kingWar/btn_fireworks.png', 92, 92, () => emblem(92, 'firework-rocket', '#84201a'));

// The draw: its lines, the names on them, and what stands at a match.
piece('kingWarSaicheng/line_guanjun_norma2l.png', 12, 12, () => `<rect width="12" height="12" fill="#b79a74"/>`);
piece('kingWarSaicheng/line_guanjun_down1.png', 12, 12, () => `<rect width="12" height="12" fill="#e0862c"/>`);
piece('kingWarSaicheng/name.png', 164, 68, () => box(3, 3, 158, 60, 12, fade('#fff6df', '#e6c897'), C.ink, 3.5));
piece(
  'kingWarSaicheng/vs.png',
  52,
  52,
  () => disc(26, 25, 22, fade('#c9ab80', '#8f6d48'), 3.5) + at(9, 8, painted('crossed-swords', tones.silver), 0.34),
);
// The triangle's corners average 32 across and 30 down, which is the centre of the disc.
piece(
  'kingWarSaicheng/watch.png',
  64,
  64,
  () => disc(32, 30, 27, fade('#8fd6a8', '#3f8a5a'), 4) + shape('M25 18L46 30L25 42Z', C.cream, 3),
);

// Whose odds stand higher.
const arrow = (isUp: boolean) => () =>
  shape(isUp ? 'M13 2L24 15H17V28H9V15H2Z' : 'M13 28L24 15H17V2H9V15H2Z', isUp ? '#6383d8' : '#eb6453', 2.5);
// The stake dialog builds this path for the left contestant and the next one for the right, so
// both names must stay as they are.
piece('kingWarSaicheng/jiantou_shangshen.png', 26, 30, arrow(true));
piece('kingWarSaicheng/jiantou_xiajiang.png', 26, 30, arrow(false));

// Where a bet was lost.
piece(
  'kingWarSaicheng/cm_bg_shibai.png',
  720,
  420,
  () =>
    `<rect width="720" height="420" fill="#2b3342" opacity=".92"/><rect y="6" width="720" height="4" fill="#8fa0b4"/><rect y="410" width="720" height="4" fill="#8fa0b4"/>`,
);
// Margin 4 and radius 16 end the corners at 20, the border that the scene keeps unstretched.
piece(
  'kingWarSaicheng/cm_frame_maodi2.png',
  120,
  120,
  () => `<rect x="4" y="4" width="112" height="112" rx="16" fill="#1a2130" opacity=".6"/>`,
);
