/*
 * Draws the pictures of the pass in code, each under the file name by which the scenes and panels
 * load it.
 */
import { at, box, C, disc, fade, glow, picture, rule, shadow, things, view } from '#art';

const { tones } = things;

/** The way from level to level. */
const rail = (name: string, ...colours: [string, string]) =>
  rule(`com/theme/${name}.png`, () => picture(14, 20, () => box(0, 0, 14, 20, 0, C.ink) + box(3, 0, 8, 20, 0, fade(...colours))));
// Both ends of the fade are equal, so these bars are of one flat colour.
rail('rail', '#8a6a4a', '#8a6a4a');
rail('railFull', '#ffd76a', '#ffd76a');

// One rule serves level0.png and level1.png. What the pattern catches is text, hence the
// comparison with '1'.
rule('com/theme/level{reached:0|1}.png', ({ reached }) =>
  picture(80, 80, () => {
    const [light, deep] = reached === '1' ? [tones.gold.light, tones.gold.deep] : ['#cbb08a', '#7a5c3e'];
    return disc(40, 40, 36, glow(light, deep, 0.9, 0.3), 4) + disc(40, 40, 28, reached === '1' ? '#a8352a' : '#5c4632', 2.5);
  }),
);

rule('com/theme/premium.jpg', () =>
  picture(
    600,
    220,
    () =>
      view(600, 220, 'premium', { mood: 'dusk', place: 'temple' }) +
      shadow(300, 200, 180, 12) +
      at(70, 70, things.chest(tones.gold, tones.red, true), 1.1) +
      at(240, 36, things.tablet(tones.gold, 'imperial-crown'), 1.5) +
      at(430, 80, things.ingot(), 1),
  ),
);
