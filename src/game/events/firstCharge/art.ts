import { box, C, picture, rule, sweep, view } from '#art';

/** The background of the main reward, whose name stands at the right. */
rule('com/superfirstcharge/stage.jpg', () =>
  picture(
    628,
    300,
    () =>
      view(628, 300, 'first charge', { mood: 'dusk', place: 'temple' }) +
      box(240, 0, 388, 300, 0, sweep(`${C.ink}00`, `${C.ink}a0`, `${C.ink}c8`)),
  ),
);
