/*
 * Composes the page's banner from a chest, an ingot and a scroll.
 */
import { things } from '#art';
import { banner } from '../art';

banner(
  'chargeDays',
  { mood: 'spring', place: 'temple' },
  () => things.chest(),
  things.ingot,
  () => things.scroll(),
);
