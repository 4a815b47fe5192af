import { at, picture, rule, things } from '#art';
import { scenery } from '../art';

/** Morning at the gate, where lanterns hang. */
rule('com/center/flzx_bg_mrqd.jpg', () =>
  picture(
    672,
    200,
    () =>
      scenery(672, 200, 'sign in', { mood: 'dawn', place: 'garden' }) +
      at(370, 0, things.lantern(), 0.8) +
      at(440, -14, things.lantern(), 0.6),
  ),
);
