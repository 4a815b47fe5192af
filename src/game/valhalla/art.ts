/*
 * Draws the hall's pictures in code as SVG markup and registers each under the path by which the
 * screens load it. Loading the module registers the rules, and the drawing itself sits in
 * callbacks. Small helpers for light and stone are shared between the pictures. Within a picture
 * the order of the strings is the order of painting, so later parts cover earlier ones.
 */
import { at, box, C, disc, emblem, fade, glow, hall, itemIcon, line, picture, rule, shadow, shape, things } from '#art';
import { curios } from '../../../server/world/curios';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/valhalla/${name}`, () => picture(width, height, draw));

/**
 * The light fades to the same colour with 00 appended as its alpha, so colour must be a six-digit
 * hex value; a colour name or short form would give an invalid stop.
 */
const shine = (x: number, y: number, rx: number, ry: number, colour: string, opacity: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity="${opacity}"/>`;

// The hall, cool and silent, with light from above.
piece('img_shenxiang.jpg', 720, 1640, () => {
  // Beams widen from 26 at the top to 140 at the bottom, and the shift of i * 20 turns them
  // gradually to the right. The first runs from 120-146 at y 180 to 50-190 at y 900; the last ends
  // at 610-750, past the right edge.
  const beams = [120, 300, 470, 620].map((x, i) => `M${x} 180L${x - 70 + i * 20} 900H${x + 70 + i * 20}L${x + 26} 180Z`).join('');
  const candles = [92, 628].flatMap(x =>
    [430, 560, 690].map(y => shine(x, y, 34, 44, '#ffd98a', 0.8) + disc(x, y, 5, '#fff2cf', 0)),
  );
  return (
    hall('#3d4f6b', '#2b3a5e') +
    `<rect y="1590" width="720" height="50" fill="#1c0f08"/>` +
    `<rect width="720" height="1640" fill="#24406e" opacity=".34"/>` +
    shine(360, 560, 380, 520, '#a9cdf5', 0.5) +
    `<path d="${beams}" fill="#dcecff" opacity=".09"/>` +
    candles.join('')
  );
});

// The pavilion: shelves with treasures.
piece('img_zqg.jpg', 720, 1640, () => {
  const shelf = (y: number) => box(44, y, 632, 18, 4, fade('#b5723d', '#6b3d20'), C.ink, 3);
  // Row 0 takes curios 0, 3, 6, 9, 12 and row 1 takes 5, 8, 11, 14, 17, so no ware appears twice.
  // The list must hold at least 18 curios, or reading icon fails.
  const wares = [240, 420].flatMap((y, row) =>
    [120, 240, 360, 480, 600].map((x, i) => at(x - 34, y - 70, painted(curios[(row * 5 + i * 3) % 18].icon, tones.bronze), 0.7)),
  );
  // The boards come after the wares and cover whatever reaches below the shelf's upper edge.
  return (
    hall('#7a4a2c', '#6b2f2a') +
    `<rect y="1590" width="720" height="50" fill="#1c0f08"/>` +
    shine(360, 420, 420, 520, '#ffcf86', 0.4) +
    wares.join('') +
    [240, 420].map(shelf).join('')
  );
});

/**
 * The wall is drawn first and the top face over it, with y as the centre of that face. The lowest
 * point is y + height + ry: 92 + 36 + 34 = 162 for the pedestal's lower step, within its 170.
 */
const stone = (cx: number, y: number, rx: number, ry: number, height: number, colours: [string, string]) =>
  shape(`M${cx - rx} ${y}V${y + height}A${rx} ${ry} 0 0 0 ${cx + rx} ${y + height}V${y}Z`, fade(colours[1], '#2a3342'), 4) +
  `<ellipse cx="${cx}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fade(...colours)}" stroke="${C.ink}" stroke-width="4"/>`;

/** What the statue stands on. */
piece('pedestal.png', 420, 170, () => {
  // From the ground up: the upper step must follow the lower one to stand on it.
  return (
    shadow(210, 150, 200, 18, 0.4) +
    stone(210, 92, 200, 34, 36, ['#aeb9c8', '#75839a']) +
    stone(210, 52, 156, 27, 32, ['#cbd4df', '#8d9bb0']) +
    `<ellipse cx="210" cy="52" rx="130" ry="20" fill="none" stroke="${C.gold}" stroke-width="4"/>`
  );
});
piece('plinth.png', 104, 48, () => stone(52, 18, 48, 14, 14, ['#cbd4df', '#8d9bb0']));

// The six runes lie around their master.
piece('circle.png', 640, 640, () => {
  const ring = (r: number, width: number, dash = '') =>
    `<circle cx="320" cy="320" r="${r}" fill="none" stroke="#ffe6a8" stroke-opacity=".75" stroke-width="${width}" stroke-dasharray="${dash}"/>`;
  // Points go clockwise from the top in steps of 60 degrees: i = 0 gives (320, 98) and i = 3 gives
  // (320, 542).
  const points = Array.from({ length: 6 }, (_, i) => [
    320 + 222 * Math.sin((i * Math.PI) / 3),
    320 - 222 * Math.cos((i * Math.PI) / 3),
  ]);
  // Two closed triangles, 0-2-4 and 1-3-5, make the star. The pen is lifted at n = 0 and n = 4,
  // where each begins; without the second M a line would join them.
  const star = [0, 2, 4, 0, 1, 3, 5, 1]
    .map((i, n) => `${n === 0 || n === 4 ? 'M' : 'L'}${points[i][0]} ${points[i][1]}`)
    .join('');
  return (
    `<circle cx="320" cy="320" r="312" fill="${fade('#34507c', '#1c2f50')}"/>` +
    shine(320, 320, 310, 310, '#8fc4ff', 0.55) +
    ring(304, 5) +
    ring(290, 2, '4 12') +
    line(star, '#ffe6a8', 3, 0.5) +
    ring(128, 4) +
    ring(116, 2, '30 10')
  );
});
piece('seal.png', 120, 120, () => {
  // Ticks stand 15 degrees apart and reach from radius 45 to 51, in the band between the inner
  // disc of 41 and the rim of 56.
  const teeth = Array.from({ length: 24 }, (_, i) => {
    const x = Math.cos((i / 24) * 2 * Math.PI);
    const y = Math.sin((i / 24) * 2 * Math.PI);
    return `M${60 + x * 45} ${60 + y * 45}L${60 + x * 51} ${60 + y * 51}`;
  });
  return (
    disc(60, 60, 56, fade('#4b6188', '#1f2f4e'), 4) +
    line(teeth.join(''), C.gold, 3, 0.9) +
    disc(60, 60, 41, fade('#f6e6c0', '#c9a86c'), 3)
  );
});
piece('master.png', 110, 110, () => emblem(110, 'rune-stone', '#7d4aa0'));

/** An empty seat that rests. */
piece('resting.png', 96, 96, () => at(14, 12, things.hourglass(tones.blue), 0.7));

// One rule answers for thirty icon numbers. QWZUpStar takes the picture of a curio's own cost from
// this folder, so a curio numbered outside the range is not covered.
rule('com/qiwu/{icon:8100-8129}.png', ({ icon }) => itemIcon(icon));
