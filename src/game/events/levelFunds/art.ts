import { at, picture, rule, shadow, things, view } from '#art';

const { tones } = things;

/** What grows with the fund: the lord's treasure, or his heroes. */
rule('com/tequan/8066.png', () =>
  picture(
    628,
    150,
    () =>
      view(628, 150, 'level fund', { mood: 'day', place: 'city' }) +
      shadow(540, 140, 80, 8) +
      at(480, 26, things.chest(tones.gold, tones.wood, true), 1.05) +
      at(430, 84, things.ingot(), 0.6),
  ),
);
rule('com/tequan/8067.png', () =>
  picture(
    628,
    150,
    () =>
      view(628, 150, 'hero fund', { mood: 'autumn', place: 'camp' }) +
      shadow(540, 140, 80, 8) +
      at(476, 28, things.banner(tones.red, 'crossed-swords'), 1.1) +
      at(410, 76, things.scroll(), 0.65),
  ),
);
rule('com/tequan/B_dashenjijin.jpg', () =>
  picture(
    628,
    170,
    () =>
      view(628, 170, 'god fund', { mood: 'night', place: 'peaks' }) +
      at(90, 40, things.lotus(), 1) +
      at(254, 22, things.crystal(tones.gold), 1.2) +
      at(430, 40, things.lotus(), 1),
  ),
);
