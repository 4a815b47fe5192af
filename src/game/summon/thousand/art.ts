/*
 * Provides the event's banner and the helmet emblem, 110 by 110, that stands where a queue holds
 * no group.
 */
import { emblem, picture, rule, things } from '#art';
import { banner } from '../../events/art';

const { tones, tablet, scroll, banner: flag } = things;

banner('thousand', { mood: 'dusk', place: 'peaks' }, () => tablet(tones.gold, 'samurai-helmet'), scroll, flag);
rule('com/summon/vacant.png', () => picture(110, 110, () => emblem(110, 'samurai-helmet', '#b89a70')));
