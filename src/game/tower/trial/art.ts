/*
 * Registers a golden and a grey star picture, each drawn at 48 by 48.
 */
import { picture, rule, star } from '#art';

const tones = {
  '': ['#fff2a8', '#f2b830', '#b8741a'],
  weixuan: ['#e2dcd2', '#b3a99c', '#7d7468'],
} as const;
for (const [name, tone] of Object.entries(tones))
  rule(`com/shilian/icon_xingxing${name}.png`, () => picture(48, 48, () => star(24, 26, 20, tone)));
