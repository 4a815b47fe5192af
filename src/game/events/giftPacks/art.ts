/*
 * Draws two pictures for the gift packs: a banner at dusk with a gift, a lantern and a firework,
 * and a 636 by 180 strip where ingot, chest and hourglass stand over one shadow.
 */
import { at, picture, rule, shadow, things, view } from '#art';
import { banner } from '../art';

const { tones, gift, firework, lantern } = things;

banner('festivalGifts', { mood: 'dusk', place: 'city' }, () => gift(), lantern, firework);

rule('com/events/timeCharge.jpg', () =>
  picture(
    636,
    180,
    () =>
      view(636, 180, 'time charge', { mood: 'dawn', place: 'city' }) +
      shadow(318, 160, 170, 12) +
      at(160, 60, things.ingot(), 0.95) +
      at(258, 28, things.chest(tones.gold, tones.red, true), 1.25) +
      at(400, 60, things.hourglass(), 0.95),
  ),
);
