/*
 * Draws the pictures of the class exchange. Each rule ties a path to a function that returns SVG
 * as text; the parts are joined in order, so what comes later lies on top. Shadows and glows
 * therefore come first, frames and signs last.
 */
import { at, box, C, disc, fade, glow, line, picture, question, rule, shadow, shape, things } from '#art';
import { backdrop } from '../art';

backdrop('com/longyu/forge.jpg', { mood: 'war', place: 'camp', horizon: 0.36 }, { shade: '#2a0e0a' });

/** An anvil of stone, with fire in its cracks. */
rule('com/longyu/altar.png', () =>
  picture(
    280,
    104,
    () =>
      shadow(140, 88, 134, 14, 0.4) +
      shape('M16 30L40 92H240L264 30Z', fade('#8c7a6c', '#5f5148', '#3a302a'), 4.5) +
      `<ellipse cx="140" cy="30" rx="126" ry="24" fill="${fade('#c9b8a4', '#94826f')}" stroke="${C.ink}" stroke-width="4.5"/>` +
      `<ellipse cx="140" cy="29" rx="92" ry="15" fill="${glow('#ffd978', '#b0481c', 0.6, 0.5)}" stroke="${C.ink}" stroke-width="3"/>` +
      line('M70 60L88 74L80 88M196 58L184 72L198 86', '#ffb04a', 4),
  ),
);
/** Signs that turn around what is exchanged. */
rule('com/longyu/ring.png', () =>
  picture(200, 200, () => {
    // One diamond is drawn at the top and turned about the centre in steps of 45 degrees. It
    // reaches from y 8 to 36, so its middle at 22 lies 78 from the centre, right on the ring's
    // line. Odd ones are gold, even ones orange.
    const signs = Array.from(
      { length: 8 },
      (_, i) =>
        `<g transform="rotate(${i * 45} 100 100)">${shape('M100 8L109 22L100 36L91 22Z', i % 2 ? C.gold : '#ff9a5c', 3)}</g>`,
    ).join('');
    // The gold line is half as wide as the dark one below it, which leaves an edge of 2.25 on both
    // sides.
    return (
      `<circle cx="100" cy="100" r="92" fill="${glow('#ffe9a0', '#ff8a3c00', 0.5, 0.5)}" fill-opacity=".55"/>` +
      `<circle cx="100" cy="100" r="78" fill="none" stroke="${C.ink}" stroke-width="9"/>` +
      `<circle cx="100" cy="100" r="78" fill="none" stroke="${C.gold}" stroke-width="4.5"/>` +
      signs
    );
  }),
);
rule('com/longyu/arrow.png', () =>
  picture(88, 64, () => shape('M4 22H48V4L84 32L48 60V42H4Q14 32 4 22Z', fade('#ffe9a8', C.gold, C.gold2), 4.5)),
);
rule('com/longyu/plus.png', () =>
  picture(60, 60, () => shape('M22 4H38V22H56V38H38V56H22V38H4V22H22Z', fade('#c8f0d4', C.jade, C.jade2), 4)),
);
rule('com/longyu/question.png', () => picture(60, 60, () => question(10, 8, 40)));

/**
 * The order counts: the number in the picture's path is the index here, so job2.png gets the
 * cavalry on blue. A fifth entry would also need a wider range in the path.
 */
const signs = [
  ['bow-arrow', '#5a8a4c'],
  ['spears', '#a8483a'],
  ['cavalry', '#4a7fb0'],
  ['round-shield', '#a07a3c'],
] as const;
rule('com/longyu/job{job:0-3}.png', ({ job }) =>
  picture(132, 176, () => {
    // The number comes out of the path as text.
    const [sign, colour] = signs[Number(job)];
    return (
      box(2, 6, 128, 168, 16, '#000', '', 0, 'opacity=".3"') +
      box(3, 3, 126, 166, 15, fade('#fff4dc', colour, '#2c1c14'), C.ink, 4) +
      box(9, 9, 114, 154, 11, 'none', C.gold, 2.5) +
      disc(66, 70, 44, fade('#4a3226', '#24150e'), 3) +
      at(25, 29, things.painted(sign, things.tones.gold), 0.75)
    );
  }),
);
// Ten larger than a class card both ways, so it can stand 5 out on each side. Both frames are
// unfilled and let the card show through; the wide pale one makes a glow around the narrow bright
// one. Its line of 9 at an inset of 5 ends just inside the picture.
rule('com/longyu/chosen.png', () =>
  picture(
    142,
    186,
    () => box(5, 5, 132, 176, 19, 'none', '#ffe27a', 9, 'opacity=".5"') + box(6, 6, 130, 174, 18, 'none', '#fffbe0', 5),
  ),
);
