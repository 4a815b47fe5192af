/*
 * Draws the banners of the two funds and the picture of a gift, and registers them under their
 * paths.
 */
import { at, picture, rule, shadow, things, view } from '#art';

const { tones } = things;

/** A chest of ingots: one in the treasury, one at court. */
const banners = {
  67: { mood: 'dawn', place: 'village', chest: tones.gold, wood: tones.red },
  68: { mood: 'dusk', place: 'temple', chest: tones.orange, wood: tones.purple },
} as const;
// The keys are panel numbers: SuperfundPanel puts its `panelID` into the banner's path, so a
// further fund needs an entry here.
for (const [number, { mood, place, chest, wood }] of Object.entries(banners))
  rule(`com/superfund/banner${number}.jpg`, () =>
    picture(
      628,
      160,
      () =>
        view(628, 160, `fund ${number}`, { mood, place }) +
        shadow(250, 152, 150, 10) +
        at(180, 18, things.chest(chest, wood, true), 1.2) +
        at(96, 84, things.ingot(), 0.7) +
        at(326, 80, things.ingot(), 0.75),
    ),
  );

rule('com/superfund/welfare.png', () => picture(108, 120, () => at(8, 2, things.gift(), 0.9)));
