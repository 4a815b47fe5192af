/*
 * Registers the mount pictures: a framed stable backdrop, and for each entry of the server's
 * `mounts` an icon with a horse head in its coat colour on a darker ground, so a new entry gets
 * its icon without a change here.
 */
import { box, C, clipped, darker, picture, rule, thing, view } from '#art';
import { mounts } from '../../../server/world';

rule('com/mount/meadow.png', () =>
  picture(
    628,
    400,
    () =>
      clipped(
        '<rect width="628" height="400" rx="14"/>',
        view(628, 400, 'stable', { mood: 'spring', place: 'plain', horizon: 0.5, open: true }),
      ) +
      box(2, 2, 624, 396, 13, 'none', C.ink, 4) +
      box(5, 5, 618, 390, 11, 'none', C.gold2, 1.6),
  ),
);

for (const { icon, coat } of mounts)
  rule(`com/mount/icon/${icon}.png`, () =>
    picture(96, 96, () => box(0, 0, 96, 96, 10, darker(coat, 0.55), '', 0) + thing('horse-head', 10, 10, 76, coat)),
  );
