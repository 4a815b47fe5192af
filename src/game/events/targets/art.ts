import { things } from '#art';
import { banner } from '../art';

const { tones, tablet, scroll, medal, lantern, firework, drumstick, wine, banner: flag, mooncake, gift } = things;

banner('heroTargets', { mood: 'spring', place: 'peaks' }, () => tablet(tones.purple, 'imperial-crown'), scroll, medal);
banner('festivalTargets', { mood: 'dusk', place: 'city' }, lantern, firework, () => gift());
banner('festivalTargets2', { mood: 'night', place: 'temple' }, firework, flag, lantern);
banner('festivalTargets3', { mood: 'autumn', place: 'garden' }, mooncake, wine, drumstick);
