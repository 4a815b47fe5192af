/*
 * Draws the pictures of the opening story as strings of SVG and registers them under com/guide:
 * the village, two portraits, the duel, the tail of a bubble and three pictures for the film.
 * Parts are joined from back to front, so a later string lies over an earlier one.
 */
import { at, bust, C, clipped, disc, fade, light, line, picture, portrait, rule, shape, view } from '#art';
import { firstBody } from '../../../server/world';

/**
 * The content is cut to the rounded shape before the outline is added. The outline is 5 wide
 * around a rectangle set in by 3, so it covers 0.5 to 5.5 from the edge and is not cut itself.
 */
const framed = (width: number, height: number, inside: string) =>
  clipped(`<rect width="${width}" height="${height}" rx="16"/>`, inside) +
  `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="14" fill="none" stroke="${C.ink}" stroke-width="5"/>`;

rule('com/guide/village.jpg', () =>
  picture(720, 1680, () => view(720, 1680, 'village', { mood: 'dawn', place: 'camp', horizon: 0.44, open: true })),
);
// The bodies are the same two that ChangeName1st puts on its large figure, so portrait and figure
// show one person.
for (const [name, body] of [
  ['man', '800001'],
  ['woman', '810001'],
])
  rule(`com/guide/${name}.png`, () =>
    picture(120, 120, () => disc(60, 60, 56, fade('#f4dfae', '#c9985a'), 4) + at(60, 88, bust(body), 0.86)),
  );

rule('com/guide/duel.png', () =>
  picture(576, 410, () => framed(576, 410, view(576, 410, 'duel', { mood: 'dusk', place: 'peaks', horizon: 0.5, open: true }))),
);

/** Below the left corner of a bubble; mirrored for the right one. */
rule('com/guide/tail.png', () => picture(40, 36, () => shape('M4 0H36L6 32Z', '#f3e3c0', 0) + line('M4 4L6 32L34 4', C.ink, 4)));

// The film of how it all began.

const flame = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    shape(
      'M0 0Q-30 -6 -24 -38Q-14 -30 -12 -42Q-12 -70 8 -84Q4 -60 18 -50Q24 -58 22 -66Q40 -38 28 -14Q20 2 0 0Z',
      fade('#ffd75e', '#f0642c'),
      3.4,
    ) + light('M2 -2Q-14 -8 -8 -28Q4 -26 4 -44Q20 -22 14 -8Q10 0 2 -2Z', 1, '#fff0a8'),
    size,
  );
const stand = (body: string, x: number, y: number, size: number, motion = 'stand') => at(x, y, portrait(body, motion, 8), size);
/**
 * Flips a drawing about the vertical line at x: a point at X lands on 2x - X. With x = 480, 500
 * becomes 460 and 480 stays, so a figure turns round without leaving its place.
 */
const mirrored = (drawing: string, x: number) => `<g transform="translate(${2 * x} 0) scale(-1 1)">${drawing}</g>`;

/**
 * The keys become file names in the loop below, and the film in VidePanel asks for its pictures by
 * these names; both must change together.
 */
const shots = {
  film_fire: () =>
    view(720, 720, 'fire', { mood: 'war', place: 'city', horizon: 0.52, open: true }) +
    [
      [120, 470, 2],
      [250, 440, 1.5],
      [420, 460, 2.2],
      [560, 430, 1.6],
      [640, 500, 2.4],
    ]
      .map(([x, y, size]) => flame(x, y, size))
      .join('') +
    stand(firstBody, 330, 690, 1),
  film_fight: () =>
    view(720, 720, 'fight', { mood: 'dusk', place: 'camp', horizon: 0.46, open: true }) +
    [150, 260].map((x, i) => stand(['290001', '490001'][i], x, 600 + 60 * i, 0.9)).join('') +
    [480, 590].map((x, i) => mirrored(stand('105002', x, 600 + 60 * i, 0.9), x)).join('') +
    flame(370, 520, 1.4),
  film_road: () =>
    view(720, 720, 'road', { mood: 'dawn', place: 'peaks', horizon: 0.5, open: true }) +
    [
      ['102021', 220, 600, 0.7],
      ['405010', 330, 640, 0.85],
      [firstBody, 460, 680, 1],
    ]
      .map(([body, x, y, size]) => stand(body as string, x as number, y as number, size as number))
      .join(''),
};
for (const [name, draw] of Object.entries(shots)) rule(`com/guide/${name}.jpg`, () => picture(720, 720, draw));
