import { at, picture, rule, shadow, things, view } from '#art';

const { tones } = things;

/** The stall of the day's packs. */
rule('com/center/bg_mslb.jpg', () =>
  picture(
    672,
    220,
    () =>
      view(672, 220, 'flash sale', { mood: 'dusk', place: 'city' }) +
      shadow(440, 206, 90, 8) +
      at(380, 80, things.chest(tones.gold, tones.red, true), 1.1),
  ),
);
/** A desk at the beginning of the week. */
rule('com/center/flzx_bg_kghl.jpg', () =>
  picture(
    672,
    240,
    () =>
      view(672, 240, 'work', { mood: 'day', place: 'village' }) +
      shadow(540, 224, 110, 9) +
      at(440, 106, things.book(), 1) +
      at(530, 96, things.gift(), 1.1),
  ),
);
rule('com/center/free.png', () => picture(120, 130, () => at(14, 4, things.gift(tones.jade), 0.9)));

/** By price, the cheapest first. */
const badges = [things.coin, () => things.medal(tones.silver), things.medal];
rule('com/center/mslb_icon{place:1-3}.png', ({ place }) => picture(96, 96, () => at(0, 0, badges[Number(place) - 1]())));
