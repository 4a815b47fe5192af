import { at, glow, picture, rule, shadow, things, view } from '#art';

const { tones } = things;
const WIDE = 672;
const HIGH = 760;
/** Here the ground begins on which things stand. */
const LOW = 610;

/** The kitchen of the winter feast, in the snow. */
rule('com/christmasNew/bg_{ad:1}.jpg', () =>
  picture(
    WIDE,
    HIGH,
    () =>
      view(WIDE, HIGH, 'winter feast', { mood: 'snow', place: 'village' }) +
      shadow(336, LOW + 76, 190, 18) +
      at(246, LOW - 110, things.painted('cauldron', tones.copper), 1.8) +
      at(128, LOW - 20, things.sack(tones.white, 'wheat'), 1) +
      at(440, LOW - 20, things.painted('bowl-of-rice', tones.red), 1) +
      [40, 536].map(x => at(x, LOW - 250, things.lantern(), 1)).join(''),
  ),
);

/** Lanterns over the town at night. */
rule('com/happyNewYear/{ad:1}.jpg', () =>
  picture(
    WIDE,
    HIGH,
    () =>
      view(WIDE, HIGH, 'lantern night', { mood: 'night', place: 'city' }) +
      [60, 200, 372, 512].map((x, i) => at(x, LOW - 320 + (i % 2) * 54, things.lantern(), 0.9 + (i % 3) * 0.15)).join('') +
      at(286, LOW - 300, things.firework(), 1),
  ),
);

/** A lantern beside a task: lit when it is done. */
rule('com/christmasNew/task{ad:1}_{state:1|2}.png', ({ state }) =>
  picture(52, 52, () =>
    state === '1'
      ? `<circle cx="26" cy="24" r="25" fill="${glow('#ffe08a', '#ffe08a00', 0.5, 0.5)}"/>${at(2, 2, things.lantern(), 0.48)}`
      : `<g opacity=".45">${at(2, 2, things.lantern(tones.dark), 0.48)}</g>`,
  ),
);
