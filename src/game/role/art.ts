import { at, C, cell, emblem, line, picture, rarity, rule, things } from '#art';

const signs: Record<string, [rare: number, draw: () => string]> = {
  people: [4, () => things.people()],
  rank: [5, () => things.painted('imperial-crown', things.tones.gold)],
  land: [1, () => things.banner(things.tones.jade, '地')],
};
for (const [name, [rare, draw]] of Object.entries(signs))
  rule(`com/recommend/${name}.png`, () => picture(96, 96, () => cell(96, rarity[rare]) + at(16, 14, draw(), 0.64)));

// What one can do for or against another player.
const acts: Record<string, readonly [sign: string, colour: string]> = {
  mail: ['envelope', '#2f6ea6'],
  wish: ['prayer', '#a8436a'],
  befriend: ['heart-plus', '#2f7a5c'],
  part: ['heart-minus', '#6b4128'],
  ban: ['speaker-off', '#6b4128'],
  report: ['gavel', '#6b4128'],
};
rule('com/roleInfo/back.png', () =>
  picture(36, 36, () => line('M24 6L10 18L24 30', C.ink, 9) + line('M24 6L10 18L24 30', C.cream, 5)),
);
for (const [name, [sign, colour]] of Object.entries(acts))
  rule(`com/roleInfo/${name}.png`, () => picture(72, 72, () => emblem(72, sign, colour)));
