/*
 * Draws the banners for pages of targets. Each call gives a name, the mood and place of the
 * scenery, and three things to stand in it. The things are handed over as functions, so one that
 * needs a tone or an emblem of its own is wrapped in an arrow function.
 */
import { things } from '#art';
import { banner } from '../art';

/**
 * The `banner` among the things is renamed, since the imported function that draws the whole
 * picture has the same name.
 */
const {
  tones,
  tablet,
  scroll,
  medal,
  lantern,
  firework,
  drumstick,
  wine,
  banner: flag,
  mooncake,
  gift,
  tally,
  key,
  hourglass,
} = things;

banner('heroTargets', { mood: 'spring', place: 'peaks' }, () => tablet(tones.purple, 'imperial-crown'), scroll, medal);
banner('festivalTargets', { mood: 'dusk', place: 'city' }, lantern, firework, () => gift());
banner('festivalTargets2', { mood: 'night', place: 'temple' }, firework, flag, lantern);
banner('festivalTargets3', { mood: 'autumn', place: 'garden' }, mooncake, wine, drumstick);
banner('targets', { mood: 'day', place: 'camp' }, () => tablet(tones.jade, 'samurai-helmet'), flag, scroll);
banner('marches', { mood: 'war', place: 'camp' }, flag, tally, () => medal());
banner(
  'climbs',
  { mood: 'dawn', place: 'peaks' },
  () => tablet(tones.wood, 'castle'),
  () => key(),
  hourglass,
);
banner('duelTargets', { mood: 'autumn', place: 'camp' }, () => medal(tones.silver, 'crossed-swords'), tally, flag);
banner('shopTargets', { mood: 'day', place: 'village' }, () => things.gift(), things.coin, things.scroll);
banner('copyTargets', { mood: 'war', place: 'camp' }, () => things.chest(), flag, medal);
banner(
  'treasureTargets',
  { mood: 'night', place: 'city' },
  () => things.chest(tones.gold, tones.purple, true),
  things.gem,
  things.ingot,
);
