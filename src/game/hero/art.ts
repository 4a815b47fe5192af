/*
 * Draws the pictures of the hero screen as SVG and registers them under the paths by which scenes
 * and code ask for them. Each goes through `piece`, which adds the folder and ending and wraps the
 * drawing in its size. Button signs and ratings are made from tables, so a new one there needs no
 * drawing code.
 */
import { C, emblem, fade, glow, letters, line, picture, plate, rule, shadow, wanted } from '#art';

/**
 * `draw` is passed on as a function, so the shapes are put together when the rule calls for the
 * picture.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/heroSystem/${name}.png`, () => picture(width, height, draw));

/** Opens what lies below it. */
piece('down', 24, 24, () => line('M4 8L12 16L20 8', C.cream, 4));

// Where the hero stands.

piece('glow', 720, 620, () => {
  // Sixteen rays, 22.5 degrees apart.
  const rays = Array.from({ length: 16 }, (_, i) => {
    const x = Math.cos((i / 16) * 2 * Math.PI);
    const y = Math.sin((i / 16) * 2 * Math.PI);
    // A thin triangle from the centre, widened by 34 to either side at its far end. For i = 0 the
    // direction is (1, 0), which gives the corners (880, 334) and (880, 266).
    return `<path d="M360 300L${360 + x * 520 - y * 34} ${300 + y * 520 + x * 34}L${360 + x * 520 + y * 34} ${300 + y * 520 - x * 34}Z" fill="#fff2cf" fill-opacity=".09"/>`;
  });
  return `<ellipse cx="360" cy="300" rx="340" ry="310" fill="${glow('#ffd99a', '#ffd99a00', 0.5, 0.5)}" fill-opacity=".75"/>${rays.join('')}`;
});
piece('platform', 400, 120, () => {
  const ring = (ry: number, cy: number, rx: number, fill: string, extra: string) =>
    `<ellipse cx="200" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${extra}/>`;
  // Painted from the bottom up; the dark ring comes first and the shadow last.
  return (
    ring(48, 66, 196, C.ink, '') +
    ring(44, 62, 190, fade('#7a4626', '#3b2014'), '') +
    ring(42, 52, 188, fade('#c88a4e', '#8d5630'), `stroke="${C.gold}" stroke-width="5"`) +
    ring(29, 51, 138, 'none', `stroke="${C.gold}" stroke-opacity=".7" stroke-width="3"`) +
    shadow(200, 52, 96, 17, 0.35)
  );
});

// Ways to what else there is for him.

const ways: Record<string, readonly [name: string, colour: string]> = {
  talent: ['upgrade', '#7d4aa0'],
  soul: ['anvil-impact', '#a8362b'],
  look: ['magnifying-glass', '#2f6ea6'],
  weapon: ['broadsword', '#2f6ea6'],
  skin: ['kimono', '#7d4aa0'],
  share: ['share', '#2f7a5c'],
  gift: ['present', '#a8362b'],
  like: ['thumb-up', '#2f7a5c'],
  comment: ['conversation', '#6b4128'],
  locked: ['padlock', '#a8362b'],
  unlocked: ['padlock-open', '#6b4128'],
  attributes: ['info', '#6b4128'],
};
for (const [name, [sign, colour]] of Object.entries(ways)) piece(name, 64, 64, () => emblem(64, sign, colour));

const ratings = [
  ['C', '#bfe6ff', '#2f74b5'],
  ['B', '#f0c8ff', '#8a3fc0'],
  ['A', '#ffe48a', '#d87a12'],
  ['S', '#ffc0a0', '#c8281c'],
] as const;
ratings.forEach(([text, high, deep], i) => {
  // Files count from 1: C is `rating1` and S is `rating4`, the number that the panel puts into the
  // path.
  piece(`rating${i + 1}`, 76, 38, () => plate(76, 38, 10) + letters(text, 38, 29, 26, fade(high, deep), { width: 6 }));
});

// Skills that come with a hero's quality, and those for the city.
wanted('com/skill/{icon:201-206|301-303}.png');
