/*
 * Draws the banners of the three pack pages. Their names must match the banner fields in
 * tierPacks.ts, which build the picture paths from them.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, chest, ingot, coin, gift, lantern, firework, gem } = things;

banner('wealthPacks', { mood: 'dusk', place: 'temple' }, () => chest(tones.gold, tones.red, true), ingot, coin);
banner('openingTiers', { mood: 'dawn', place: 'city' }, () => gift(), firework, ingot);
banner(
  'holidayTiers',
  { mood: 'night', place: 'garden' },
  () => gift(tones.purple),
  lantern,
  () => gem(),
);
