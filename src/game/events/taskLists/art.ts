/*
 * Draws the banners of the task lists under the names by which the pages ask for them: `welcome1`
 * to `welcome3` for the login gifts, `haoqi` for the recruiting orders.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, scroll, medal, lantern, gift, tablet, banner: flag, mooncake, peach, firework } = things;

banner('monthTasks', { mood: 'day', place: 'city' }, () => scroll(), medal, flag);
banner('welcome1', { mood: 'dawn', place: 'garden' }, () => gift(), lantern, peach);
banner('welcome2', { mood: 'autumn', place: 'village' }, () => gift(tones.jade), mooncake, lantern);
banner('welcome3', { mood: 'night', place: 'city' }, () => gift(tones.purple), firework, lantern);
banner('haoqi', { mood: 'war', place: 'peaks' }, () => tablet(tones.red, 'samurai-helmet'), flag, medal);
