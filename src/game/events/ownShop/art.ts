import { things } from '#art';
import { banner } from '../art';

// The gift of the day stands at the right.
banner(
  'ownShop',
  { mood: 'dusk', place: 'village' },
  () => '',
  () => things.chest(things.tones.gold, things.tones.purple, true),
);
