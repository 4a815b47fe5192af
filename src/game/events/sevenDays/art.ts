/*
 * Registers a drawn background of 628 by 300 for each name in the table. The names must match the
 * picture that a panel's headOf returns, since the panel builds its skin path from it.
 */
import { at, picture, rule, things, type view } from '#art';
import { scenery } from '../art';

const { tones, chest, gift, ingot, lantern, banner, firework } = things;

/** Where somebody stands at the right, with what he brings at his feet. */
const grounds: Record<string, readonly [options: Parameters<typeof view>[3], left: () => string, right: () => string]> = {
  h_frame_bg_qrdl: [{ mood: 'dawn', place: 'city' }, () => gift(), lantern],
  h_frame_bg_xslb: [{ mood: 'dusk', place: 'temple' }, () => chest(tones.gold, tones.red, true), ingot],
  sjjx_bg: [{ mood: 'spring', place: 'garden' }, () => chest(), ingot],
  merge: [{ mood: 'night', place: 'camp' }, () => banner(tones.jade), firework],
};
// The things at both sides are functions, called only inside the picture's callback, not while the
// table is built.
for (const [name, [options, left, right]] of Object.entries(grounds))
  rule(`com/sevenpresent/${name}.png`, () =>
    picture(628, 300, () => scenery(628, 300, name, options) + at(300, 206, left(), 0.76) + at(540, 206, right(), 0.76)),
  );
