/*
 * Draws the two shop banners, under the names that the pages in `exchange.ts` give as their
 * `banner`.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, coin, ticket, banner: flag, lantern, chest } = things;

banner(
  'exchange',
  { mood: 'night', place: 'city' },
  () => ticket(tones.jade, 'shop'),
  lantern,
  () => coin(tones.jade),
);
banner(
  'mergeShop',
  { mood: 'autumn', place: 'city' },
  () => chest(),
  flag,
  () => coin(tones.orange),
);
