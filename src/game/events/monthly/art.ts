/*
 * Draws the banners of the monthly pages and the stamp for rewards already sent.
 */
import { rule, stamp, things } from '#art';
import { banner } from '../art';

const { tones, tally, medal, tablet, banner: flag, scroll, shard, crystal } = things;

banner('summons', { mood: 'spring', place: 'camp' }, () => tablet(tones.red, 'samurai-helmet'), scroll, flag);
banner('duels', { mood: 'war', place: 'camp' }, () => medal(tones.gold, 'crossed-swords'), flag, tally);
banner(
  'awakenings',
  { mood: 'night', place: 'peaks' },
  () => crystal(),
  () => shard(),
  scroll,
);

/** The rewards went out by mail. */
rule('cn/common/img_yifafang.png', () => stamp('已发放', '#2c8a5a', 28));
// English paths, en or us, get their own wording, in slightly smaller letters than the Chinese
// stamp.
rule('{language:en|us}/common/img_yifafang.png', () => stamp('Sent', '#2c8a5a', 24));
