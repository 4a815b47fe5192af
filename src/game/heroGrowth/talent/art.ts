import { box, C, darker, disc, emblem, fade, icon, lighter, picture, rule } from '#art';

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/talent/${name}.png`, () => picture(width, height, draw));

/** What a talent is about, in the light of its row: eight signs for as many kinds. */
const signs: Record<number, readonly [icon: string, colour: string]> = {
  11: ['fist', '#c8503c'],
  12: ['heart-plus', '#3f9d6a'],
  13: ['stone-wall', '#4a7fb0'],
  21: ['wingfoot', '#3f9d9a'],
  22: ['bamboo', '#c8803c'],
  23: ['bear-head', '#7a8a3c'],
  31: ['saber-slash', '#c8403c'],
  32: ['beard', '#3f8d5a'],
  33: ['castle', '#4a6fb0'],
  41: ['laurel-crown', '#b8862c'],
  42: ['mountains', '#4f8d6a'],
  43: ['wind-slap', '#5a8fc0'],
};
rule('com/ui/talent/{id:11-13|21-23|31-33|41-43}.png', ({ id }) =>
  picture(88, 88, () => {
    const [name, colour] = signs[Number(id)];
    return (
      disc(44, 44, 41, fade(lighter(colour, 0.2), colour, darker(colour, 0.5)), 4) +
      icon(name, 17, 19, 54, C.ink, 'fill-opacity=".5"') +
      icon(name, 17, 16, 54, fade('#ffffff', '#fff1cc', lighter(colour, 0.5)))
    );
  }),
);

const ring = (tones: readonly string[], width: number) =>
  `<circle cx="50" cy="50" r="44" fill="none" stroke="${C.ink}" stroke-width="${width + 5}"/><circle cx="50" cy="50" r="44" fill="none" stroke="${fade(...tones)}" stroke-width="${width}"/>`;
piece('frame_kuang02', 100, 100, () => ring(['#cbb189', '#a3855a', '#7c6240'], 4));
piece('frame_kuang03', 100, 100, () => ring(['#fff2bd', '#f2bd4a', '#c98a26'], 6));
piece('lock', 44, 44, () => emblem(44, 'padlock', '#6b5a48'));
piece('look', 44, 44, () => emblem(44, 'magnifying-glass', '#2f6ea6'));
piece('shade', 16, 16, () => box(0, 0, 16, 16, 0, '#1a0f08'));
