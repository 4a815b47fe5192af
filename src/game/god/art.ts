/*
 * Draws the pictures of the gods' screens, one rule for each path or family of paths. A part in
 * braces, such as {rare:1-4}, reaches the drawing function as text, hence Number(rare) before it
 * picks from a list. A picture is its pieces joined in painting order, so later strings cover
 * earlier ones. Terrace and nest have the sizes of the boxes that show them in the scenes, and the
 * two sides must change together.
 */
import {
  at,
  C,
  cell,
  darker,
  disc,
  emblem,
  fade,
  glow,
  letters,
  light,
  lighter,
  picture,
  rarity,
  rule,
  shadow,
  shape,
  things,
  view,
} from '#art';

/** Behind the heads of gods, by how rare they are. */
rule('com/god/sx_txbg_{rare:1-8}.png', ({ rare }) => picture(112, 112, () => cell(112, rarity[Math.min(Number(rare) - 1, 6)])));

/**
 * Drawn around its own origin, from -44 to 32 in height and 36 to each side. Placed at 48, 54 in a
 * square of 96 it leaves 10 above and below: 54 - 44 = 10 and 54 + 32 = 86.
 */
const egg = 'M0-44Q34-36 36-4Q36 30 0 32Q-36 30-36-4Q-34-36 0-44Z';
rule('com/god/head/egg.png', () =>
  picture(96, 96, () =>
    at(
      48,
      54,
      shape(egg, fade('#d8bdf6', '#8f62c8'), 4) +
        light('M-24-20Q-10-38 4-36Q-14-24-18-2Z', 0.5) +
        light('M-34 0L-18 12L0 0L18 12L34 0V8L18 20L0 8L-18 20L-34 8Z', 0.8, C.gold),
    ),
  ),
);
rule('com/god/soul.png', () => picture(64, 64, () => emblem(64, 'spark-spirit', '#b0662a')));
rule('com/god/best.png', () => picture(48, 48, () => emblem(48, 'crown', '#b8322a')));

const tones = ['#43934f', '#3a7fb8', '#8a50b4', '#c8862a'];
/**
 * Shares its index with tones: rare 1 takes entry 0, C, and rare 4 takes entry 3, S. Both lists
 * need an entry for each value that the rules allow.
 */
const marks = ['C', 'B', 'A', 'S'];
rule('com/god/rare{rare:1-4}.png', ({ rare }) =>
  picture(84, 44, () => {
    const tone = tones[Number(rare) - 1];
    return (
      shape('M4 4H80L72 22L80 40H4Z', fade(lighter(tone), darker(tone, 0.2)), 4) +
      letters(marks[Number(rare) - 1], 38, 32, 26, C.cream, { width: 4 })
    );
  }),
);

/** Where a god of a set stands. */
rule('com/god/niche{rare:1-4}.png', ({ rare }) =>
  picture(124, 150, () => {
    // The same list as for the badges, so the niche and the badge of one rarity match in colour.
    const tone = tones[Number(rare) - 1];
    return (
      shape('M4 146V40Q4 4 62 4Q120 4 120 40V146Z', fade(lighter(tone, 0.75), lighter(tone, 0.35)), 4) +
      disc(62, 74, 48, glow('#fffbe8', '#fffbe800', 0.5, 0.5), 0) +
      shadow(62, 134, 42, 9, 0.3)
    );
  }),
);

/** Lotuses on still water. */
rule('com/god/pond.jpg', () =>
  picture(700, 330, () => {
    const leaf = (x: number, y: number, k: number) =>
      at(
        x,
        y,
        `<ellipse rx="46" ry="13" fill="#2c6b52" stroke="${C.ink}" stroke-width="3"/><path d="M0 0L40-6" stroke="#7fc79a" stroke-width="3"/>`,
        k,
      );
    // Shifts the drawing so that its point 48, 70 lands on x, y at any scale. For 350, 300 at 1.1
    // it starts at 297.2, 223.
    const flower = (x: number, y: number, k: number) => at(x - 48 * k, y - 70 * k, things.lotus(), k);
    // The water covers the view from 190 down, the leaves lie on the water, and the flowers come
    // last so that no leaf hides them.
    return (
      view(700, 330, 'lotus pond', { mood: 'dusk', place: 'peaks', horizon: 0.6, open: true }) +
      `<rect y="190" width="700" height="140" fill="${fade('#6fb2b8', '#2f6a80')}"/>` +
      [
        [60, 240, 1],
        [170, 290, 1.2],
        [540, 280, 1.3],
        [640, 228, 0.9],
        [410, 306, 0.9],
        [300, 232, 0.7],
      ]
        .map(([x, y, k]) => leaf(x, y, k))
        .join('') +
      [
        [176, 284, 0.62],
        [546, 272, 0.7],
        [350, 300, 1.1],
      ]
        .map(([x, y, k]) => flower(x, y, k))
        .join('')
    );
  }),
);
// The platform is centred on 314, as is the figure in the scene of GodUpPanel: 194 + 240 / 2.
rule('com/god/terrace.jpg', () =>
  picture(
    628,
    364,
    () =>
      view(628, 364, 'terrace of gods', { mood: 'dusk', place: 'peaks', horizon: 0.55, open: true }) +
      `<ellipse cx="314" cy="330" rx="180" ry="34" fill="${fade('#e8dcc0', '#a8926c')}" stroke="${C.ink}" stroke-width="5"/>` +
      `<ellipse cx="314" cy="324" rx="146" ry="24" fill="none" stroke="${C.gold2}" stroke-width="4"/>`,
  ),
);
// Glow and nest share the middle line at 280, where PetActivePanel plays the egg.
rule('com/god/nest.jpg', () =>
  picture(
    560,
    520,
    () =>
      view(560, 520, 'nest of an egg', { mood: 'night', place: 'peaks', horizon: 0.6, open: true }) +
      disc(280, 300, 220, glow('#ffe9b0', '#ffe9b000', 0.5, 0.5), 0) +
      `<ellipse cx="280" cy="430" rx="170" ry="36" fill="${fade('#c9a060', '#7a5228')}" stroke="${C.ink}" stroke-width="5"/>`,
  ),
);
/** Where prayers rise: an altar below the moon. */
rule('com/god/shrine.jpg', () =>
  picture(
    720,
    1400,
    () =>
      view(720, 1400, 'shrine of prayers', { mood: 'night', place: 'temple', horizon: 0.5, open: true }) +
      disc(360, 470, 300, glow('#fff4c8', '#fff4c800', 0.5, 0.5), 0) +
      [
        [0, 260],
        [60, 216],
        [120, 172],
      ]
        .map(
          ([y, rx]) =>
            `<ellipse cx="360" cy="${900 - y / 2}" rx="${rx}" ry="${rx * 0.2}" fill="${fade('#efe2c2', '#9c8462')}" stroke="${C.ink}" stroke-width="5"/>`,
        )
        .join('') +
      at(260, 640, things.lotus(), 2.1),
  ),
);
