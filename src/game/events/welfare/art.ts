/*
 * Registers the banner pictures of two events, the level gifts and the welfare targets, drawn from
 * shared pieces.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, gift, scroll, medal, tablet, feather } = things;

banner('levelGifts', { mood: 'dawn', place: 'peaks' }, () => tablet(tones.gold, 'wingfoot'), feather, medal);
banner('welfareTargets', { mood: 'spring', place: 'village' }, () => gift(tones.jade), scroll, medal);
