/*
 * Draws the banners that the two login pages ask for by name.
 */
import { things } from '#art';
import { banner } from '../art';

const { gift, lantern, scroll, hourglass, mooncake } = things;

banner('loginDays', { mood: 'dawn', place: 'village' }, () => gift(), scroll, hourglass);
banner('holidayDays', { mood: 'dusk', place: 'garden' }, lantern, mooncake, () => gift());
