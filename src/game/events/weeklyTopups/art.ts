/*
 * Draws the banners of the two top-up pages, the daily one at dawn and the total one at dusk.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, chest, ingot, coin, gift } = things;

banner('dailyTopups', { mood: 'dawn', place: 'garden' }, () => gift(tones.orange), ingot, coin);
banner(
  'totalTopups',
  { mood: 'dusk', place: 'temple' },
  () => chest(tones.gold, tones.red, true),
  ingot,
  () => gift(),
);
