import { at, cell, picture, rarity, rule, things } from '#art';

const signs: Record<string, [rare: number, draw: () => string]> = {
  people: [4, () => things.people()],
  rank: [5, () => things.painted('imperial-crown', things.tones.gold)],
  land: [1, () => things.banner(things.tones.jade, '地')],
};
for (const [name, [rare, draw]] of Object.entries(signs))
  rule(`com/recommend/${name}.png`, () => picture(96, 96, () => cell(96, rarity[rare]) + at(16, 14, draw(), 0.64)));
