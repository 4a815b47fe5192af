/*
 * Registers the banner pictures of the pack pages by name when it is loaded. Each call gives a
 * mood and a place, then the functions for the middle and for the things beside it.
 */
import { things } from '#art';
import { banner } from '../art';

/**
 * `banner` is renamed here because the imported function already has that name.
 */
const {
  tones,
  gift,
  ingot,
  lantern,
  tablet,
  banner: flag,
  key,
  roll,
  pouch,
  scroll,
  gem,
  feather,
  mooncake,
  firework,
  pearl,
} = things;

/** The box of the day stands in the middle of these pictures. */
const room = () => '';

// A thing passed bare, like `roll`, receives whatever arguments its caller hands over; wrapped in
// an arrow, it gets only those written here.
banner('eventPacks', { mood: 'autumn', place: 'peaks' }, room, roll, () => key());
banner('heroPacks', { mood: 'spring', place: 'camp' }, room, () => tablet(tones.purple, 'imperial-crown'), scroll);
banner('holidayPacks', { mood: 'dusk', place: 'garden' }, room, lantern, () => gift());
banner('openingPacks', { mood: 'dawn', place: 'city' }, room, ingot, () => gift());
banner('mergePacks', { mood: 'war', place: 'city' }, room, flag, () => gift(tones.blue));
banner(
  'palacePacks',
  { mood: 'night', place: 'temple' },
  room,
  () => pouch(),
  () => gem(),
);
banner('festivalShop', { mood: 'dusk', place: 'village' }, room, lantern, () => gift(tones.jade));
banner('festivalShop2', { mood: 'night', place: 'city' }, room, lantern, ingot);
banner(
  'springPacks',
  { mood: 'spring', place: 'garden' },
  room,
  () => feather(tones.jade),
  () => gift(tones.jade),
);
banner('moonPacks', { mood: 'night', place: 'garden' }, room, mooncake, lantern);
banner('paradePacks', { mood: 'day', place: 'city' }, room, flag, firework);
banner('ghostPacks', { mood: 'spirit', place: 'village' }, room, lantern, () => pearl(tones.purple, 'ghost'));
