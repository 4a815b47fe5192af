/*
 * Draws the banner that KWArriveGiftPanel names.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, chest, ingot, pouch } = things;

banner(
  'spending',
  { mood: 'night', place: 'city' },
  () => pouch(tones.red),
  ingot,
  () => chest(),
);
