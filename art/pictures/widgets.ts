/*
 * Registers the small parts that widgets are built from, the gold corners of a hero's cell, and
 * the titles of honour. Each address is fixed, so `namedAddresses` finds them all and no rule here
 * needs ids. Later strings paint over earlier ones, so shadows and outlines come first in every
 * drawing that has them.
 */
import { at, bands, box, C, corners, darker, disc, fade, glow, icon, light, lighter, line, picture, round, shape } from '../kit';
import { rule } from '../rules';

// What the widgets of all screens are made of, besides the pieces of cells and bars.

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/ui/${name}.png`, () => picture(width, height, draw));

piece('add', 34, 34, () => {
  // Drawn twice along the same path: the dark stroke of 7.5 shows 1.75 on each side of the cream
  // one of 4.
  const plus = 'M17 9.5V23.5M10 16.5H24';
  return round(34, 'jade', line(plus, '#12331f', 7.5) + line(plus, C.cream, 4));
});

// A slider whose track is drawn apart, so that a filling can lie between the two.
piece('knob', 48, 16, () => '');
piece('knob$bar', 44, 44, () => round(44, 'red', disc(22, 21.5, 6, glow('#fff0b8', C.gold2), 2)));
// The shadow's box ends at y = 44, the picture's lower edge, and the body's at 40.5, which leaves
// the shadow visible below. The two grooves are dark strokes with thinner light ones on top.
piece('grip', 26, 44, () => {
  return (
    box(1, 4, 24, 40, 10, '#000', '', 0, 'fill-opacity=".35"') +
    box(1.5, 1.5, 23, 39, 9.5, fade('#f0705a', '#cc3f31', '#8f241c'), C.ink, 3) +
    box(4.5, 4.5, 17, 33, 6.5, 'none', C.gold, 1.8) +
    line('M10 15V27M16 15V27', '#5a120e', 4) +
    line('M10 15V27M16 15V27', '#ffe9ac', 2)
  );
});

piece('headground', 92, 92, () => `<circle cx="46" cy="46" r="45" fill="${glow('#a88a66', '#4a3326', 0.75, 0.35)}"/>`);
piece('headlight', 128, 128, () => {
  // Three strokes, each narrower and stronger than the last, add up to a glow without a filter.
  // The widest reaches 57 + 6.5 = 63.5, just inside the half width of 64.
  const ring = (r: number, width: number, opacity: number) =>
    `<circle cx="64" cy="64" r="${r}" fill="none" stroke="#ffe27a" stroke-width="${width}" stroke-opacity="${opacity}"/>`;
  return ring(57, 13, 0.16) + ring(57, 9, 0.28) + ring(56, 4.5, 0.95);
});

// The ground goes from clear at the top to nearly opaque at the foot, so the picture behind it
// fades out.
piece('cardfoot', 148, 68, () => {
  return (
    `<path d="M0 0H148V60Q148 68 140 68H8Q0 68 0 60Z" fill="${bands([0, '#140a06', 0], [0.42, '#140a06', 0.72], [1, '#140a06', 0.9])}"/>` +
    line('M20 50H128', C.gold2, 1, 0.6)
  );
});

/** The jewel in the frame of a rare general. */
piece('rare', 34, 34, () => {
  // Moved to the origin, scaled and moved back, the stone shrinks about the centre (17, 17): its
  // top goes from y = 3 to 17 - 14 * 0.72 = 6.92, inside the ring.
  const stone = 'M17 3L29 11V23L17 31L5 23V11Z';
  return (
    `<circle cx="17" cy="17" r="15.5" fill="${fade('#f8dc94', C.gold2)}" stroke="${C.ink}" stroke-width="2.6"/>` +
    `<g transform="translate(17 17) scale(.72) translate(-17-17)"><path d="${stone}" fill="${fade('#f0b8ff', '#a44fd8', '#5a1f8c')}" stroke="${C.ink}" stroke-width="3.4" stroke-linejoin="round"/><path d="M17 3L29 11L17 15L5 11Z" fill="#fff" fill-opacity=".5"/></g>`
  );
});

/**
 * The shadow reaches y = 26, the full height, and the body stops at 23.8.
 */
const tag = (name: string, [high, base, deep]: readonly [string, string, string], edge: string) =>
  piece(`tag-${name}`, 52, 26, () => {
    return (
      box(1, 3, 50, 23, 7, '#000', '', 0, 'fill-opacity=".3"') +
      box(1.2, 1.2, 49.6, 22.6, 6.5, fade(high, base, deep), edge, 2.4) +
      box(3.8, 3.8, 44.4, 17.4, 4.5, 'none', '#f3cf7e', 1.2, 'stroke-opacity=".9"')
    );
  });
tag('red', ['#ee6a56', '#c93d30', '#96261d'], '#4d0f0b');
tag('jade', ['#79c79a', '#43946a', '#2b6b4a'], '#12331f');

// Heroes have gold mounts on the corners of their cell.
rule('com/grid/frame_hero.png', () =>
  picture(110, 110, () =>
    corners(
      1,
      1,
      108,
      108,
      shape('M0 30V11Q0 0 11 0H30Q32 5 26 7H15Q7 7 7 15V26Q5 32 0 30Z', fade('#fff6cf', '#e7b455', '#b47c2a'), 2),
    ),
  ),
);

// Titles of honour: a ribbon for the name under the mark of what earned it.
const honours: Record<string, readonly [mark: string, colour: string, ribbon: number]> = {
  91001: ['crown', '#b3391f', 94],
  91002: ['tiger-head', '#6a4cc4', 86],
  91003: ['wolf-head', '#3b78a8', 84],
  7000029: ['crossed-swords', '#59607a', 89],
  7000030: ['spears', '#4f5fb0', 94],
  7000031: ['saber-slash', '#2f7d5e', 95],
  8101: ['sunbeams', '#a32218', 80],
  8102: ['mountains', '#7a4fa8', 82],
  8103: ['lotus', '#4a67b4', 82],
};
// The third value is the height of the ribbon, and all other parts hang from it. At 95 the tails
// end at 95 + 20 = 115 of 116, so there is hardly room for a larger one.
for (const [id, [mark, colour, y]] of Object.entries(honours))
  rule(`com/roleInfo/${id}.png`, () =>
    picture(240, 116, () => {
      // Drawn for the right side around x = 120; a side of -1 mirrors it. The three feathers get
      // shorter and lower, with tips at 82, 66 and 50 from the middle.
      const wing = (side: number) =>
        `<g transform="translate(120 ${y - 40}) scale(${side} 1)">${[0, 1, 2]
          .map(i =>
            shape(
              `M${20 - i * 2} ${8 + i * 8}Q${50 - i * 4} ${-18 + i * 14} ${82 - i * 16} ${-20 + i * 13}Q${76 - i * 14} ${4 + i * 9} ${26 - i * 2} ${20 + i * 7}Z`,
              fade('#fff3c4', C.gold, C.gold3),
              2.5,
            ),
          )
          .join('')}</g>`;
      // The right tail runs from x = 192 to 232 and the band ends at 206, so its inner end is
      // tucked beneath.
      const tail = (side: number) =>
        `<g transform="translate(120 ${y}) scale(${side} 1)">${shape('M72 -8H112L102 6L112 20H72Z', darker(colour, 0.35), 2.5)}</g>`;
      // A quadratic curve passes halfway to its control point: the upper edge rises from y - 16 to
      // y - 20 in the middle, the lower from y + 14 to y + 10. The band stays 30 high throughout.
      const band = `M34 ${y - 16}Q120 ${y - 24} 206 ${y - 16}V${y + 14}Q120 ${y + 6} 34 ${y + 14}Z`;
      // The band has to follow the disc and the tails, since it covers the disc's lowest part and
      // the inner ends of the tails.
      return (
        wing(1) +
        wing(-1) +
        disc(120, y - 40, 26, fade(lighter(colour, 0.35), colour, darker(colour, 0.4)), 3.5) +
        `<circle cx="120" cy="${y - 40}" r="21" fill="none" stroke="${C.gold}" stroke-width="2.4"/>` +
        icon(mark, 103, y - 56, 34, C.ink, 'fill-opacity=".5"') +
        icon(mark, 103, y - 58, 34, fade('#fffbe8', C.gold)) +
        tail(1) +
        tail(-1) +
        at(0, 0, shape(band, fade(lighter(colour, 0.25), colour, darker(colour, 0.25)), 3)) +
        line(`M40 ${y - 12}Q120 ${y - 19} 200 ${y - 12}M40 ${y + 9}Q120 ${y + 2} 200 ${y + 9}`, C.gold, 1.8) +
        light(`M38 ${y - 13}Q120 ${y - 20} 202 ${y - 13}V${y - 4}Q120 ${y - 11} 38 ${y - 4}Z`, 0.14)
      );
    }),
  );
