/*
 * Draws the three banners that the ingot box pages ask for by name: a chest and two smaller things
 * before a backdrop of its own.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, chest, ingot, tablet, lantern, coin } = things;

banner('ingotBoxes', { mood: 'day', place: 'city' }, () => chest(), ingot, coin);
banner(
  'ingotBoxes2',
  { mood: 'spring', place: 'peaks' },
  () => chest(tones.purple),
  ingot,
  () => tablet(tones.purple, 'imperial-crown'),
);
banner('holidayBoxes', { mood: 'night', place: 'garden' }, () => chest(tones.gold, tones.red, true), lantern, ingot);
