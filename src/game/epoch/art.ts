import { emblem, picture, rule } from '#art';

// What those of each grade bear, from the village elder's scroll to the crown.
const signs: readonly [sign: string, colour: string][] = [
  ['scroll-unfurled', '#4f7a3f'],
  ['feather', '#3a6c9b'],
  ['gavel', '#7d4aa0'],
  ['scales', '#8f6a1e'],
  ['temple-gate', '#2f7a5c'],
  ['pagoda', '#2f7f8f'],
  ['laurels', '#a8436a'],
  ['crown', '#9a7a1a'],
  ['queen-crown', '#b4572a'],
  ['imperial-crown', '#a8281f'],
];
rule('com/promotion/pinleiIcon/{grade:1-10}.png', ({ grade }) => {
  const [sign, colour] = signs[Number(grade) - 1];
  return picture(76, 76, () => emblem(76, sign, colour, '#ffe9a8'));
});
