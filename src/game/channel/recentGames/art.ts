/*
 * Draws the guide pictures for the paths that the two rules match. guide returns a drawing
 * function: a phone with four icons, in a column or in a row, and a hand pointing at the first.
 */
import { at, box, C, disc, emblem, fade, picture, rule, things, view } from '#art';

/** A phone whose list of games played last is open, ours first in it. */
const guide = (place: 'side' | 'below') => () =>
  picture(560, 360, () => {
    const games = [0, 1, 2, 3];
    // The column starts its last icon at 38 + 3 * 74 = 260 and the row at 160 + 3 * 61 = 343, so
    // both stay within their frames, which end at 338 and 410.
    const list =
      place === 'side'
        ? box(150, 22, 118, 316, 10, '#fff4e0', C.ink, 2.5) + games.map(i => icon(170, 38 + i * 74, i)).join('')
        : box(150, 216, 260, 122, 10, '#fff4e0', C.ink, 2.5) + games.map(i => icon(160 + i * 61, 240, i)).join('');
    const hand =
      place === 'side'
        ? at(214, 76, things.painted('pointing', things.tones.gold), 0.6)
        : at(206, 276, things.painted('pointing', things.tones.gold), 0.6);
    return (
      view(560, 360, 'recent games', { mood: 'day', place: 'city' }) +
      box(140, 10, 280, 340, 22, '#2a1a12', C.ink, 4) +
      box(150, 22, 260, 316, 12, fade('#f7d9a0', '#c98f4c'), '', 0) +
      list +
      hand
    );
  });

function icon(x: number, y: number, i: number): string {
  // The emblem, of size 62, is moved by -4 so that its centre falls at -4 + 31 = 27, where the
  // discs have theirs. Index 0 is used up here, hence i - 1 for the colours.
  if (i === 0) return at(x - 4, y - 4, emblem(62, 'crossed-swords', '#b3261e'));
  return disc(x + 27, y + 27, 25, ['#c9bda8', '#b8ab95', '#d8cdb9'][i - 1], 2);
}

rule('cn/dySideBar/{name:pav|rud8}.{type:png|jpg}', guide('side'));
rule('cn/dySideBar/rud14.png', guide('below'));
