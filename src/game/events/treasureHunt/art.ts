/*
 * Registers the pictures of the treasure boards as drawing rules under the paths by which the
 * scenes load them. Each rule holds a function that builds the SVG text from joined pieces, and
 * later pieces cover earlier ones. The sizes are tied to the layout in the scenes, so a change of
 * measure here needs the same change there.
 */
import { at, box, C, disc, fade, glow, light, line, lozenge, picture, rule, shape, things } from '#art';
import { backdrop } from '../art';

// The cave belongs to the large board. The three numbered pictures below carry the panel numbers
// of the smaller boards.
backdrop('com/dragonTreasure/cave.jpg', { mood: 'spirit', place: 'peaks', horizon: 0.36 }, { shade: '#180a2c' });
backdrop('com/dragonTreasure/306.jpg', { mood: 'day', place: 'river', horizon: 0.3 }, { shade: '#06222e' });
backdrop('com/dragonTreasure/307.jpg', { mood: 'desert', place: 'camp', horizon: 0.3 }, { shade: '#2a1608' });
backdrop('com/dragonTreasure/308.jpg', { mood: 'spring', place: 'garden', horizon: 0.3 }, { shade: '#2a0e1c' });

/** A lacquered tray with a rim of gold, and a dark hollow in its middle. */
rule('com/dragonTreasure/board.png', () =>
  picture(600, 600, () => {
    // Three by three positions without the centre leave eight nails: four in the corners and four
    // halfway along the sides.
    const nails = [13, 300, 587].flatMap(x =>
      [13, 300, 587].flatMap(y => (x === 300 && y === 300 ? [] : lozenge(x, y, 7, C.gold))),
    );
    // Painted from back to front: shadow, lacquer, gold rim, hollow. The hollow's fill starts at
    // 126, which is the scene's rim of 10 plus one step of 116, and is 348 wide, three steps.
    return (
      box(0, 6, 600, 594, 26, '#000', '', 0, 'opacity=".4"') +
      box(2, 2, 596, 592, 24, fade('#8c3026', '#641c18', '#3f100e'), C.ink, 4) +
      box(7, 7, 586, 582, 20, 'none', C.gold2, 3) +
      box(122, 122, 356, 356, 20, C.ink) +
      box(126, 126, 348, 348, 17, glow('#5a3068', '#1c0e26', 0.7, 0.3), C.gold2, 3) +
      line('M146 190V146H190M410 146H454V190', C.gold, 3, 0.6) +
      nails.join('')
    );
  }),
);

/** The light that runs round. */
rule('com/dragonTreasure/light.png', () =>
  picture(
    140,
    140,
    () =>
      box(6, 6, 128, 128, 22, 'none', '#ffe27a', 10, 'opacity=".28"') +
      box(10, 10, 120, 120, 19, 'none', '#ffe27a', 8, 'opacity=".6"') +
      box(13, 13, 114, 114, 16, 'none', '#fffbe0', 5) +
      [
        [13, 13],
        [127, 13],
        [13, 127],
        [127, 127],
      ]
        .map(([x, y]) => lozenge(x, y, 11, '#fffbe0'))
        .join(''),
  ),
);

// The disc's radius of 18 in a picture of 44 leaves 4 px around it for the outline.
rule('com/dragonTreasure/rare.png', () =>
  picture(
    44,
    44,
    () => disc(22, 22, 18, fade('#ff8a5c', C.red, C.red2), 3) + at(10, 9, things.painted('round-star', things.tones.gold), 0.24),
  ),
);

/** A pearl on a cloud. */
rule('com/dragonTreasure/pearl.png', () =>
  picture(
    200,
    190,
    () =>
      `<circle cx="100" cy="80" r="78" fill="${glow('#ffe9a0', '#ffe9a000', 0.5, 0.5)}"/>` +
      at(42, 18, things.pearl(things.tones.gold, 'dragon-spiral'), 1.16) +
      shape(
        'M20 160Q4 158 8 144Q14 130 32 136Q40 116 62 126Q78 112 98 128Q124 112 138 130Q160 118 170 138Q190 134 192 150Q190 162 174 160Z',
        fade('#fff8e4', '#e8c98c'),
        4,
      ) +
      light('M36 140Q44 122 62 130Q80 118 96 132Q70 128 36 140Z', 0.6),
  ),
);
