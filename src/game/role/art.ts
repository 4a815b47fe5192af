/*
 * Draws the pictures used by the role screens, as SVG built from shared shapes. Each rule ties a
 * file path to a function that draws it, and the scenes name the same paths without the leading
 * com/. Tables at the top yield whole families of pictures; the rest are drawn one by one.
 */
import { at, box, C, cell, clipped, emblem, fade, glow, letters, line, picture, rarity, rule, things } from '#art';

/**
 * The key becomes the file name, which the rows of PlayRecommendDialog use as their src. The
 * number picks the colour of the cell from rarity.
 */
const signs: Record<string, [rare: number, draw: () => string]> = {
  people: [4, () => things.people()],
  rank: [5, () => things.painted('imperial-crown', things.tones.gold)],
  land: [1, () => things.banner(things.tones.jade, 'wheat')],
};
// At a scale of 0.64 a drawing 100 units wide takes 64 of the 96 pixels, and the offset of 16
// leaves the same margin on both sides.
for (const [name, [rare, draw]] of Object.entries(signs))
  rule(`com/recommend/${name}.png`, () => picture(96, 96, () => cell(96, rarity[rare]) + at(16, 14, draw(), 0.64)));

// What the player can do for or against another one.
const acts: Record<string, readonly [sign: string, colour: string]> = {
  mail: ['envelope', '#2f6ea6'],
  wish: ['prayer', '#a8436a'],
  befriend: ['heart-plus', '#2f7a5c'],
  part: ['heart-minus', '#6b4128'],
  ban: ['speaker-off', '#6b4128'],
  report: ['gavel', '#6b4128'],

  // And for himself.
  look: ['sharp-smile', '#a8436a'],
  name: ['quill-ink', '#2f6ea6'],
  pay: ['pay-money', '#b0782a'],
  settings: ['cog', '#6b4128'],

  // What others have.
  heroes: ['visored-helm', '#a8362b'],
  confidants: ['hearts', '#a8436a'],
  gods: ['dragon-head', '#7d4aa0'],
  mount: ['horse-head', '#6b4128'],
  fief: ['castle', '#2f7a5c'],
  advisors: ['feather', '#2f6ea6'],

  dice: ['perspective-dice-six-faces-random', '#2f7a5c'],
};
// The same stroke twice: 9 wide in ink, then 5 wide in cream on top, which leaves an outline of 2
// on each side.
rule('com/roleInfo/back.png', () =>
  picture(36, 36, () => line('M24 6L10 18L24 30', C.ink, 9) + line('M24 6L10 18L24 30', C.cream, 5)),
);
// Keys are file names here as well, so renaming one breaks the scenes that ask for it.
for (const [name, [sign, colour]] of Object.entries(acts))
  rule(`com/roleInfo/${name}.png`, () => picture(72, 72, () => emblem(72, sign, colour)));

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/roleInfo/${name}.png`, () => picture(width, height, draw));
/**
 * Scaling by .48 brings a drawing of 100 units to the 48 pixels of the picture.
 */
const sign = (name: string, draw: () => string) => piece(name, 48, 48, () => `<g transform="scale(.48)">${draw()}</g>`);

sign('output', things.coin);
sign('prosperity', things.lantern);
sign('technology', () => things.painted('gears', things.tones.silver));
sign('army', () => things.painted('crossed-swords', things.tones.iron));

/** Where somebody stands. */
piece('glow', 560, 330, () => {
  // Eighteen rays, 20 degrees apart, close the full circle of 360. Each is a narrow triangle with
  // its tip at the centre (280, 165) and reaches 305 units out.
  const rays = Array.from(
    { length: 18 },
    (_, i) => `<path d="M280 165L264 -140H296Z" fill="#fff6da" fill-opacity=".3" transform="rotate(${i * 20} 280 165)"/>`,
  ).join('');
  const oval = '<ellipse cx="280" cy="165" rx="270" ry="160"/>';
  // The rays are longer than the oval's larger radius of 270, so clipping is what gives them their
  // rounded end. The fill fades to the same colour with no opacity.
  return clipped(oval, `<ellipse cx="280" cy="165" rx="270" ry="160" fill="${glow('#ffe2a0', '#ffe2a000', 0.5, 0.5)}"/>${rays}`);
});
piece('stand', 320, 96, () => {
  // Later rings cover earlier ones, so the order below runs from the dark rim at the bottom to the
  // gold line on top. The largest spans 3 to 317 of the 320 pixels.
  const ring = (ry: number, cy: number, rx: number, fill: string, extra = '') =>
    `<ellipse cx="160" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${extra}/>`;
  return (
    ring(40, 54, 157, C.ink) +
    ring(36, 51, 151, fade('#7a4626', '#3b2014')) +
    ring(34, 42, 150, fade('#c88a4e', '#8d5630'), `stroke="${C.gold}" stroke-width="4"`) +
    ring(23, 41, 108, 'none', `stroke="${C.gold}" stroke-opacity=".7" stroke-width="2.5"`)
  );
});
/** Around the row that the player has chosen. */
piece('chosen', 80, 80, () => box(3, 3, 74, 72, 13, 'none', '#e8a020', 5) + box(3, 3, 74, 72, 13, 'none', '#fff0b0', 1.6));

// Two players side by side.

rule('com/comparison/versus.png', () =>
  picture(
    64,
    64,
    () => box(2, 2, 60, 60, 30, fade('#ee6a56', '#b92f24', '#7d1a14'), '#4d0f0b', 3) + letters('VS', 32, 42, 27, C.cream),
  ),
);
// A radius of 9 on a height of 19 makes the ends nearly half circles.
rule('com/comparison/bar.png', () =>
  picture(40, 21, () => box(1, 1, 38, 19, 9, fade('#ffd98a', '#e39a2c', '#a8641a'), C.ink, 2)),
);
rule('com/comparison/strength.png', () => picture(48, 48, () => `<g transform="scale(.48)">${things.hammer()}</g>`));
