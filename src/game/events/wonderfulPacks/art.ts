/*
 * Registers the pictures for the packs of the day and the weekday gifts: their banners, the free
 * button and the badges of the packs.
 */
import { at, picture, rule, shadow, things } from '#art';
import { banner, scenery } from '../art';

const { tones } = things;

/** The stall of the day's packs. */
rule('com/center/bg_mslb.jpg', () =>
  picture(
    672,
    220,
    () =>
      scenery(672, 220, 'flash sale', { mood: 'dusk', place: 'city' }) +
      shadow(440, 206, 90, 8) +
      at(380, 80, things.chest(tones.gold, tones.red, true), 1.1),
  ),
);
banner('weekdays', { mood: 'day', place: 'village' }, () => things.gift(), things.book);

rule('com/center/free.png', () => picture(120, 130, () => at(14, 4, things.gift(tones.jade), 0.9)));

/** By price, the cheapest first. */
const badges = [things.coin, () => things.medal(tones.silver), things.medal];
// Places count from 1 and badges from 0: place 2 takes badges[1], the silver medal.
rule('com/center/mslb_icon{place:1-3}.png', ({ place }) => picture(96, 96, () => at(0, 0, badges[Number(place) - 1]())));
