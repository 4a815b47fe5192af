import { things } from '#art';
import { banner } from '../art';

const { tones, medal, tablet, banner: flag, scroll, tally, drumstick } = things;

banner(
  'race1',
  { mood: 'spring', place: 'city' },
  () => medal(tones.gold),
  () => tablet(tones.jade, 'samurai-helmet'),
  scroll,
);
banner('race2', { mood: 'dusk', place: 'camp' }, () => medal(tones.gold), flag, tally);
banner('race3', { mood: 'war', place: 'peaks' }, () => medal(tones.gold), drumstick, flag);
