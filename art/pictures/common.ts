/*
 * Draws small fixed pieces such as plates, rings, a ribbon and a coin, one address each. Their
 * sizes are fixed numbers, because other code lays them together by position.
 */
import { box, C, disc, fade, line, picture, plate, shape } from '../kit';
import { rule } from '../rules';

// Small pieces that cells, heads and currency bars put together at fixed places.

const common = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/common/${name}.png`, () => picture(width, height, draw));

// Fills the square to its edges; the corners stay transparent.
common('mask', 91, 91, () => '<circle cx="45.5" cy="45.5" r="45.5" fill="#000"/>');
// Draws nothing, yet still gives a valid transparent picture of 8 by 8.
common('blank', 8, 8, () => '');
common('yuanbao_bg', 88, 44, () => plate(88, 44, 21));
common('cm_wenzidi', 88, 44, () => plate(88, 44, 21));
common(
  'image_dengjidi',
  42,
  42,
  () =>
    disc(21, 21, 18.5, fade('#e2584a', '#a32a21', '#7d1b16'), 3) +
    `<circle cx="21" cy="21" r="15" fill="none" stroke="${C.gold}" stroke-width="2"/>`,
);
common('image_wusedengjidi', 64, 28, () => plate(64, 28, 13));
// The gold covers the middle of the ink band and leaves 2 units of it on either side.
common('frame_zhuangshiyuan', 106, 106, () => {
  const ring = (r: number, colour: string, width: number) =>
    `<circle cx="53" cy="53" r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return ring(48, C.ink, 9) + ring(48, fade('#fff0b8', C.gold, C.gold2), 5) + ring(44.6, C.ink, 1.5);
});
common(
  'cm_frame_cz',
  72,
  34,
  () =>
    shape('M2 3H69L60 15L69 27H12L2 33Z', fade('#ff7a5c', '#b3261c'), 2.6) + line('M5 6.5H61M10 23.5H61', '#ffe29a', 1.5, 0.8),
);
// The square hole is painted on, not cut out.
common(
  'icon_jinbi',
  40,
  40,
  () => disc(20, 20, 17, fade('#ffe9a0', '#f0b93c', '#b06f16'), 3) + box(15, 15, 10, 10, 1, '#b06f16', C.ink, 2),
);
