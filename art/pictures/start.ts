import { portrait } from '../figure';
import { at, bands, box, C, cloudScroll, fade, glow, letters, light, picture } from '../kit';
import { namedInFull, rule } from '../rules';
import { moods, view } from '../scenery/view';

// What stands before any atlas is there: the first picture, the name of the game, the bar below it.

rule(
  'assets/image/{name}.jpg',
  ({ name }) =>
    picture(720, 1680, () => {
      const mood =
        name === 'login1' ? 'dawn' : (Object.keys(moods) as (keyof typeof moods)[])[name.charCodeAt(name.length - 1) % 5];
      const hero = (id: string, x: number, y: number, k: number) => at(x, y, portrait(id), k);
      return (
        view(720, 1680, `first ${name}`, { mood, place: 'city', horizon: 0.38, open: true }) +
        // Those whom one wants to have.
        hero('105032', 128, 1196, 1.12) +
        hero('405002', 590, 1206, 1.08) +
        hero('305001', 352, 1306, 1.3) +
        box(0, 1040, 720, 640, 0, bands([0, C.ink, 0], [0.75, C.ink, 0.8], [1, C.ink, 0.95]))
      );
    }),
  namedInFull,
);

/** The name of the game before a red sun. Each line has its height, size and words. */
const logo = (...lines: readonly [y: number, size: number, words: string][]) =>
  picture(480, 260, () => {
    const written = (paint: string, width = 0, colour = '') =>
      lines
        .map(([y, size, words]) => {
          return letters(words, 240, y, size, paint, { width: (width * size) / 168, line: colour, spacing: size / 28 });
        })
        .join('');
    return (
      `<circle cx="240" cy="128" r="118" fill="${glow('#d8483a', '#7d1b16', 0.7, 0.35)}" stroke="${C.ink}" stroke-width="6"/>` +
      `<circle cx="240" cy="128" r="108" fill="none" stroke="${fade('#ffeab0', C.gold2)}" stroke-width="5"/>` +
      cloudScroll(70, 214, 1) +
      cloudScroll(410, 214, -1) +
      written(C.ink, 34, C.ink) +
      written('#8c2015', 20, '#8c2015') +
      written(fade('#fffbe0', '#ffd75e', '#d9861c'))
    );
  });
rule('assets/image/{name:LOGO|LOGO_meskel|logo_ju}.png', () => logo([186, 168, '王城']));
rule('assets/image/LOGO_en.png', () => logo([142, 150, 'City'], [218, 60, 'and Generals']));

// Only so much is seen of them: they stand at the very bottom.
rule('assets/image/LOADING_jingdutiao2.png', () =>
  picture(720, 11, () => box(0, 0, 720, 11, 0, fade('#3a251a', '#140a06')) + box(0, 0, 720, 2, 0, C.gold2)),
);
rule('assets/image/LOADING_jingdutiao2bar.png', () =>
  picture(721, 11, () => box(0, 2, 721, 9, 0, fade('#ffdf9a', '#f08a2c', '#b3261c')) + light('M0 3H721V5H0Z', 0.4)),
);
