/*
 * Registers the pictures behind the two card packs: each a landscape of 672 by 300 with a shadow
 * and three things drawn over it.
 */
import { at, picture, rule, shadow, things, view } from '#art';

const { tones, tablet, lantern, gift, chest, banner: flag, medal } = things;

type Draw = () => string;

/** A landscape with three things on the right. */
const scenery = (name: string, options: Parameters<typeof view>[3], main: Draw, left: Draw, right: Draw) =>
  rule(`com/events/${name}.jpg`, () =>
    picture(
      672,
      300,
      () =>
        view(672, 300, name, options) +
        shadow(490, 262, 160, 14) +
        at(400, 160, left(), 0.95) +
        at(570, 160, right(), 0.95) +
        at(450, 90, main(), 1.6),
    ),
  );

// The main thing is passed first but drawn last, so it lies over the two beside it.
scenery(
  'blessing',
  { mood: 'dusk', place: 'temple' },
  () => tablet(tones.red, 'lotus'),
  () => lantern(),
  () => gift(),
);
scenery(
  'mergeSeal',
  { mood: 'autumn', place: 'city' },
  () => chest(tones.gold, tones.red, true),
  () => flag(),
  () => medal(),
);
