import { at, picture, rule, shadow, things, view } from '#art';

/** A chest with gifts at the roadside. */
rule('com/giftCode/messenger.jpg', () =>
  picture(
    672,
    380,
    () =>
      view(672, 380, 'gift code', { mood: 'spring', place: 'village' }) +
      shadow(336, 338, 130, 16) +
      at(226, 130, things.chest(things.tones.gold, things.tones.red, true), 2.2) +
      at(140, 232, things.scroll(), 1.1) +
      at(440, 226, things.gift(), 1.1),
  ),
);
