/*
 * Draws the banners of the card pages, one picture for each entry of a table. An entry names the
 * landscape, the colours, the sign and the thing at the sides; the loop at the end registers a
 * rule that puts them together. The keys must match the banner names of the page classes letter by
 * letter, capitals included, since CardPage builds its image path from them.
 */
import { at, box, C, fade, light, picture, rule, shadow, things, view } from '#art';

const { tones } = things;

/** For each card: the landscape, the colour of the card, the sign on it, and the thing on both sides. */
const banners: Record<
  string,
  readonly [options: Parameters<typeof view>[3], tone: things.Tone, sign: string, beside: () => string]
> = {
  BG_zhongshengka: [{ mood: 'dawn', place: 'city' }, tones.gold, 'imperial-crown', () => things.ingot()],
  bg_wuxianzhaohuan: [
    { mood: 'war', place: 'camp' },
    tones.red,
    'samurai-helmet',
    () => things.tablet(tones.red, 'samurai-helmet'),
  ],
  bg_tianxuantequan: [{ mood: 'night', place: 'peaks' }, tones.purple, 'star-swirl', () => things.crystal()],
  bg_zhizunyueka: [{ mood: 'autumn', place: 'temple' }, tones.purple, 'imperial-crown', () => things.ingot()],
  bg_rongyaoyueka: [{ mood: 'spring', place: 'garden' }, tones.jade, 'laurels-trophy', () => things.ingot()],
  bg_yuekatequan: [{ mood: 'day', place: 'village' }, tones.orange, 'calendar', () => things.hammer()],
  bg_yuanbaoka: [{ mood: 'dusk', place: 'city' }, tones.gold, 'gold-stack', () => things.ingot()],
  bg_caoyun: [{ mood: 'dawn', place: 'village' }, tones.wood, 'wheat', () => things.sack()],
  bg_diaogan: [{ mood: 'spring', place: 'peaks' }, tones.blue, 'fishing-pole', () => things.painted('double-fish', tones.blue)],
  bg_kuaisusaodang: [{ mood: 'day', place: 'camp' }, tones.blue, 'wingfoot', () => things.hourglass()],
};

// Later parts are painted over earlier ones: landscape, shadow, side things, then the card. The
// card is 240 wide and starts at 194, so its middle is 314, half of 628, where the shadow lies
// too.
for (const [name, [options, tone, sign, beside]] of Object.entries(banners))
  rule(`com/tequan/${name}.jpg`, () =>
    picture(
      628,
      250,
      () =>
        view(628, 250, name, options) +
        shadow(314, 226, 170, 12) +
        at(74, 130, beside(), 0.9) +
        at(464, 130, beside(), 0.9) +
        at(
          194,
          48,
          box(0, 0, 240, 160, 16, fade(tone.light, tone.base, tone.deep), C.ink, 5) +
            box(10, 10, 220, 140, 10, 'none', C.cream, 3, 'opacity=".8"') +
            at(70, 30, things.painted(sign, tones.white)) +
            light('M14 20Q14 14 20 14H120L40 146H20Q14 146 14 140Z', 0.25),
          1,
          -4,
        ),
    ),
  );
