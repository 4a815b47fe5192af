import { at, box, C, picture, rule, sweep, things, view } from '#art';

/** Morning at the gate, where lanterns hang. */
rule('com/center/flzx_bg_mrqd.jpg', () =>
  picture(
    672,
    200,
    () =>
      view(672, 200, 'sign in', { mood: 'dawn', place: 'garden' }) +
      box(0, 0, 460, 200, 0, sweep(`${C.ink}b0`, `${C.ink}00`)) +
      at(370, 0, things.lantern(), 0.8) +
      at(440, -14, things.lantern(), 0.6),
  ),
);
