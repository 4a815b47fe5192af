/*
 * Registers the pictures of the line-up screen under their paths, each with a fixed size. One
 * helper ties a file name to its drawing. The marks for places share one ring, varied by colour,
 * dashes and scale.
 */
import { at, box, C, disc, emblem, fade, glow, line, picture, rule, thing, view } from '#art';

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/zhengzhan/${name}`, () => picture(width, height, draw));

piece('field.jpg', 720, 600, () => view(720, 600, 'parade ground', { mood: 'day', place: 'camp', horizon: 0.2, open: true }));

// Where somebody may stand.
const ring = (colour: string, more = '') =>
  `<ellipse cx="100" cy="50" rx="64" ry="26" fill="${glow(colour, `${colour}22`, 0.5, 0.5)}" fill-opacity=".75"/>` +
  `<ellipse cx="100" cy="50" rx="62" ry="25" fill="none" stroke="${C.ink}" stroke-opacity=".55" stroke-width="6" ${more}/>` +
  `<ellipse cx="100" cy="50" rx="62" ry="25" fill="none" stroke="${colour}" stroke-width="3" ${more}/>`;
piece('place_own.png', 200, 100, () => ring('#8fe0ae'));
piece('place_foe.png', 200, 100, () => ring('#f0907a'));
// Scaled by 0.8, the ring's middle moves from 100, 50 to 80, 40; the shift of 20 and 10 brings it
// back to the centre.
piece('place_pet.png', 200, 100, () => at(20, 10, ring('#f0c66a'), 0.8));
// The cross is drawn twice: ink at width 10 leaves an edge of 2.5 on either side of the light
// stroke at 5.
piece(
  'place_free.png',
  200,
  100,
  () =>
    ring('#fff4d8', 'stroke-dasharray="14 9"') +
    line('M100 38V62M82 50H118', C.ink, 10) +
    line('M100 38V62M82 50H118', '#fff4d8', 5),
);

piece('hint_tap.png', 28, 28, () => thing('pointing', 1, 1, 26, C.cream, 26));
piece('hint_drag.png', 28, 28, () => thing('move', 1, 1, 26, C.cream, 26));
piece('search.png', 44, 44, () => emblem(44, 'magnifying-glass', '#6b4128'));
piece(
  'pet_ground.png',
  440,
  400,
  () =>
    box(2, 2, 436, 396, 22, fade('#f7e2b4', '#dcb878'), C.gold2, 3) +
    disc(220, 210, 150, glow('#fff6d8', '#fff6d800', 0.5, 0.5), 0) +
    `<ellipse cx="220" cy="372" rx="150" ry="20" fill="#8a6543" fill-opacity=".35"/>`,
);
