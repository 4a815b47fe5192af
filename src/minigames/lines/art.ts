/*
 * Gives the rules by which the pictures of the line puzzle are drawn: six figures, a house for
 * each, and five grounds. The number in the path picks the entry of a table. One function draws
 * the face both for the figure itself and over the door of its house, so the two match.
 */
import { at, bust, C, clipped, darker, disc, fade, glow, lighter, picture, rule, shadow, structures, view } from '#art';

const folder = 'com/MiniGame/connectGame';

/** Each figure and its house have one colour. */
const figures = [
  ['402022', '#d8a13a'],
  ['602022', '#4fa36a'],
  ['502021', '#d0503f'],
  ['603023', '#e58fb0'],
  ['202022', '#3f86c4'],
  ['104016', '#8e62c0'],
];

/** Somebody in a disc of his colour. */
function face(x: number, y: number, r: number, number: string): string {
  // The number comes as text from the path and counts from 1, the table from 0: 6 takes the last
  // of six rows.
  const [body, colour] = figures[Number(number) - 1];
  return (
    disc(x, y, r, C.ink, 0) +
    disc(x, y, r - 4, fade(lighter(colour, 0.3), colour, darker(colour, 0.25)), 0) +
    disc(x, y, r - 10, glow(lighter(colour, 0.75), lighter(colour, 0.3), 0.8, 0.4), 2) +
    clipped(`<circle cx="${x}" cy="${y}" r="${r - 10}"/>`, at(x, y + r * 0.5, bust(body), r / 78))
  );
}

rule(`${folder}/roleHead/role_{figure:1-6}.png`, ({ figure }) =>
  picture(128, 128, () => shadow(64, 120, 44, 7, 0.35) + face(64, 62, 58, figure)),
);

/** The face over the door tells whose house it is. */
rule(`${folder}/homeCity/home_{figure:1-6}.png`, ({ figure }) =>
  picture(128, 128, () => {
    const colour = figures[Number(figure) - 1][1];
    return at(64, 120, structures.house({ width: 104, tile: colour, terrace: 8 })) + face(64, 66, 32, figure);
  }),
);

/**
 * In the order of the levels; the rule below takes 1 to 5, as many as there are entries here and
 * layouts in levels.ts.
 */
const grounds = [
  ['meadow', { mood: 'day', place: 'plain' }],
  ['steppe', { mood: 'dawn', place: 'plain' }],
  ['camp', { mood: 'day', place: 'camp' }],
  ['hills', { mood: 'dusk', place: 'peaks' }],
  ['snow', { mood: 'snow', place: 'temple' }],
] as const;
rule(`${folder}/bg/bg_{layout:1-5}.jpg`, ({ layout }) =>
  picture(720, 1560, () => {
    const [seed, scenery] = grounds[Number(layout) - 1];
    return view(720, 1560, seed, { ...scenery, horizon: 0.17, open: true });
  }),
);
