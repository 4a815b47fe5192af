import { box, C, clipped, picture, rule, view } from '#art';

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
