/*
 * Draws three backgrounds for the crown as SVG, each under the path of its picture. All show a
 * city, and two of them set the same shining crown in front of it.
 */
import { at, box, C, glow, picture, rule, shadow, things, view } from '#art';

const { tones } = things;

/** A crown that shines. */
const crown = (x: number, y: number, size: number) =>
  `<circle cx="${x + 50 * size}" cy="${y + 50 * size}" r="${95 * size}" fill="${glow('#ffe9a8', '#ffe9a800', 0.5, 0.5)}" fill-opacity=".8"/>` +
  at(x, y, things.painted('imperial-crown', tones.gold), size);

// The crown's middle lies at 226 + 50 × 2.2 = 336, half the width of 672, right above the shadow.
rule('com/kfcrown/arena.jpg', () =>
  picture(
    672,
    1100,
    () =>
      view(672, 1100, 'crown arena', { mood: 'dusk', place: 'city', horizon: 0.44 }) +
      [70, 500].map(x => at(x, 420, things.banner(tones.red, 'crossed-swords'), 1.1)).join('') +
      shadow(336, 640, 130, 14) +
      crown(226, 420, 2.2),
  ),
);

/** Where the first three stand. */
rule('com/kfcrown/board.jpg', () => picture(672, 340, () => view(672, 340, 'crown board', { mood: 'dusk', place: 'city' })));

// The box comes last, so its thin ink also dims the lanterns and the crown.
rule('com/kfcrown/eve.jpg', () =>
  picture(
    720,
    1560,
    () =>
      view(720, 1560, 'crown eve', { mood: 'night', place: 'city', horizon: 0.4 }) +
      [90, 530].map(x => at(x, 560, things.lantern(), 1.2)).join('') +
      crown(250, 540, 2.2) +
      box(0, 0, 720, 1560, 0, C.ink, 'none', 0, 'fill-opacity=".12"'),
  ),
);
