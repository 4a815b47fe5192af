/*
 * Draws the pictures of the relic events as SVG text and registers each under its path in
 * com/familyMj. Backdrops and statues go through scenery, which clips the drawing to rounded
 * corners. The statues are layered from back to front: ruins, glow, pedestal, then a hero portrait
 * turned to stone. The frames and icons for help requests come in pairs from one call, so that
 * both share a sign and a tone.
 */
import { at, clipped, disc, emblem, fade, glow, picture, portrait, rowCard, rule, shadow, structures, view } from '#art';

const scenery = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/familyMj/${name}`, () =>
    picture(width, height, () => clipped(`<rect width="${width}" height="${height}" rx="16"/>`, draw())),
  );

const ruins = (width: number, height: number, seed: string) =>
  view(width, height, seed, { mood: 'dusk', place: 'peaks', horizon: 0.5, open: true }) +
  `<rect width="${width}" height="${height}" fill="#24150e" opacity=".22"/>`;

scenery('den.png', 576, 300, () => ruins(576, 300, 'relic den'));
scenery('ruins.png', 576, 430, () => ruins(576, 430, 'relic ruins') + at(288, 300, structures.gate(380, '#7d8a8c'), 1.3));

/** Weathered to one colour, however he was painted. */
const weathered = (figure: string, id: string, [red, green, blue]: readonly number[]) => {
  // Every output channel gets the same weighted sum of red, green and blue, scaled by its own
  // part, so hues collapse into one tint. The weights add up to 1; a part of 0.92 gives "0.313
  // 0.423 0.184".
  const row = (part: number) => [0.34, 0.46, 0.2].map(share => (share * part).toFixed(3)).join(' ');
  return (
    `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%">` +
    `<feColorMatrix values="${row(red)} 0 .1 ${row(green)} 0 .1 ${row(blue)} 0 .1 0 0 0 1 0"/></filter>` +
    `<g filter="url(#${id})">${figure}</g>`
  );
};

const pedestal = () =>
  shadow(288, 408, 170, 18, 0.4) +
  [
    [150, 372, 38],
    [122, 346, 30],
  ]
    .map(([half, y, height]) => {
      // 288 is the middle of the 576 wide picture: a half of 150 gives x 138 and width 300. The
      // upper slab ends at 376, 4 below the top edge of the lower one, and is drawn later, so it
      // covers the seam.
      return `<rect x="${288 - half}" y="${y}" width="${half * 2}" height="${height}" rx="6" fill="${fade('#b8b6a8', '#6f6f68')}" stroke="#24150e" stroke-width="4"/>`;
    })
    .join('');

// The order counts: the first entry becomes statue1.png, which FamilyMjSelectEvent shows for a
// fight, the second statue2.png for a statue that asks for heroes. The index also keeps the filter
// ids stone0 and stone1 apart.
for (const [i, [id, stone]] of (
  [
    ['305011', [0.92, 0.94, 0.9]],
    ['205012', [1.05, 0.92, 0.72]],
  ] as const
).entries())
  scenery(`statue${i + 1}.png`, 576, 480, () => {
    return (
      ruins(576, 480, `relic statue ${i}`) +
      `<ellipse cx="288" cy="210" rx="230" ry="210" fill="${glow('#ffe9b0', '#ffe9b000', 0.5, 0.5)}" fill-opacity=".5"/>` +
      pedestal() +
      at(288, 350, weathered(portrait(id), `stone${i}`, stone), 0.92)
    );
  });

// Requests for help: with a fight, and by a hero.
const request = (kind: number, paper: [string, string, string], edge: string, name: string, sign: string, colour: string) => {
  rule(`com/familyMj/gh_frame_kuang0${kind}.png`, () => picture(80, 80, () => rowCard(paper, edge)));
  rule(`com/familyMj/gh_icon_${name}.png`, () => picture(72, 72, () => disc(36, 36, 34, colour, 0) + emblem(72, sign, colour)));
};
request(1, ['#fff3ea', '#fbe3d2', '#f2cdb6'], '#b4573a', 'tiaozhan', 'crossed-swords', '#a8402c');
request(2, ['#f2faf0', '#e0f0dc', '#c6e0c4'], '#4c8a62', 'yingxiong', 'samurai-helmet', '#2f7a56');
