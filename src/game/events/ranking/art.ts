import { at, picture, rule, shadow, things } from '#art';
import { banner, scenery } from '../art';

const { tones, painted, medal, banner: flag, tally } = things;

banner(
  'flowerRanking',
  { mood: 'spring', place: 'garden' },
  () => painted('laurels-trophy', tones.pink),
  things.lotus,
  things.gift,
);
banner('heroRanking', { mood: 'war', place: 'camp' }, () => painted('laurels-trophy', tones.gold), flag, tally);

/** The ranking by power, by the number of the event. */
rule(
  'com/fuli/icon_jfph_{event}.png',
  ({ event }) =>
    picture(
      672,
      190,
      () =>
        scenery(672, 190, `ranking ${event}`, { mood: 'dusk', place: 'peaks' }) +
        shadow(500, 172, 110, 10) +
        at(440, 50, medal(tones.gold, 'crossed-swords'), 1.2),
    ),
  () => [1, 8086_001],
);
