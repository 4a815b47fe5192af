/*
 * Draws the pictures of the tactics tab as vector shapes: the banner, the skill-sized tiles for a
 * locked and a free slot, the frame of a chosen skill and the corner mark of an advised one. Each
 * goes through rule, which ties a file path to a drawing function, and place gives the two tiles
 * the same size and border.
 */
import { at, bands, box, C, emblem, fade, glow, line, lozenge, picture, rule, shape, star, wanted } from '#art';

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/tactics/${name}.png`, () => picture(width, height, draw));

/** A commander's banner, on which a tactic stands. */
piece('banner', 180, 300, () => {
  const cloth = 'M14 26H166V250L90 290L14 250Z';
  const inner = 'M24 38H156V244L90 278L24 244Z';
  // The rod runs from x 10 to 170, so a knob centred on each of these ends caps it.
  const knob = (x: number) =>
    `<circle cx="${x}" cy="18" r="11" fill="${fade('#ffe9ac', C.gold, C.gold2)}" stroke="${C.ink}" stroke-width="3.5"/>`;
  return (
    `<path d="${cloth}" fill="#000" fill-opacity=".25" transform="translate(0 7)"/>` +
    shape(cloth, bands([0, '#b93228'], [0.6, '#93241c'], [1, '#6f1712']), 4) +
    shape(inner, fade('#fbf0d4', '#efdcb0'), 2.5) +
    line('M24 38H156V244L90 278L24 244Z', C.gold2, 2) +
    box(10, 10, 160, 16, 8, fade('#8d5a36', '#5a3622'), C.ink, 3.5) +
    knob(10) +
    knob(170) +
    line('M52 226H128', C.paper3, 2) +
    lozenge(90, 246, 7, C.gold2)
  );
});

/** The size of a skill. */
const place = (content: string, fill: string) =>
  box(2, 2, 84, 84, 12, fill, C.ink, 3.5) + box(6, 6, 76, 76, 9, 'none', C.gold2, 2) + content;
piece('lock', 88, 88, () => at(0, 0, place(at(18, 16, emblem(52, 'padlock', '#6b5a48')), fade('#b6a68c', '#8c7c64'))));
piece('free', 88, 88, () =>
  place(line('M44 24V64M24 44H64', C.ink, 15) + line('M44 24V64M24 44H64', '#6fd39b', 8), fade('#6b4a34', '#3f281b')),
);
piece(
  'chosen',
  60,
  60,
  () => box(3, 3, 54, 50, 12, 'none', C.ink, 6) + box(3, 3, 54, 50, 12, 'none', fade('#ffe9ac', '#f2bd4a', '#c98a26'), 3.6),
);
piece(
  'advised',
  46,
  46,
  () => shape('M3 3H43L3 43Z', fade('#e2584a', '#93241c'), 3) + star(15, 16, 10, ['#fff6b8', '#ffd23f', '#e08a12']),
);

/** Anybody: a hero whom the player still has to choose. */
rule('com/head/801005.png', () =>
  picture(96, 96, () => {
    const shade = '<circle cx="48" cy="38" r="20"/><path d="M12 92Q14 62 48 62Q82 62 84 92Z"/>';
    return `<g fill="${glow('#8d7a66', '#5a4a3c', 0.6, 0.4)}" stroke="${C.ink}" stroke-width="4">${shade}</g>`;
  }),
);

// The range matches the tactic ids, because the server sends the id as the icon's name.
wanted('com/skill/{icon:501-512}.png');
