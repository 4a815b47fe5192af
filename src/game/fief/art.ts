import { cell, picture, rarity, rule, things } from '#art';

/** What a fief has: buildings for goods and for courage, ships and their level, orders; then what it does for the city. */
const signs: Record<string, () => string> = {
  1: things.logs,
  2: () => things.banner(),
  3: () => things.painted('sailboat', things.tones.wood),
  4: () => things.painted('anchor', things.tones.iron),
  5: () => things.tablet(),
  qita: things.coin,
};
for (const [name, draw] of Object.entries(signs))
  rule(`com/fief/icon_${name}.png`, () =>
    picture(64, 64, () => `${cell(64, rarity[1])}<g transform="translate(8 7) scale(.48)">${draw()}</g>`),
  );
