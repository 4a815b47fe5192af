/*
 * Draws the backdrop of the palace and the faces of its cards as vector pictures, each registered
 * under the path of an image. Every card has the same size and the same framed plate, on which the
 * motif is then painted.
 */
import { box, C, disc, fade, glow, light, line, lozenge, picture, rule, shape } from '#art';
import { backdrop } from '../art';

backdrop('com/shengong/bg.jpg', { mood: 'spirit', place: 'temple', horizon: 0.24 }, { shade: '#1a1038' });

const card = (draw: () => string) => picture(90, 104, draw);
/**
 * Painted from the bottom up: a shadow shifted down, the filled body, then a thin inner edge.
 */
const plate = (fill: string, edge: string) =>
  box(1, 4, 88, 99, 11, '#000', '', 0, 'opacity=".35"') +
  box(2, 2, 86, 97, 10, fill, C.ink, 4) +
  box(7, 7, 76, 87, 7, 'none', edge, 2);

/** Its back: a cloud and a moon. */
const back = () =>
  plate(fade('#7a62d5', '#4c3a9c', '#34266e'), C.gold) +
  disc(45, 46, 20, fade('#fff4c8', '#f0c060'), 3) +
  disc(52, 41, 15, '#5a48b0', 0.1) +
  line('M18 74Q24 62 34 70Q42 58 54 68Q66 62 72 74', '#dcd2ff', 4, 0.9) +
  lozenge(45, 14, 4, C.gold) +
  lozenge(45, 88, 4, C.gold);
rule('com/shengong/back.png', () => card(back));
// The veil has the size and corners of the plate's body, so the back stays faintly visible beneath
// it.
rule('com/shengong/dark.png', () => card(() => back() + box(2, 2, 86, 97, 10, '#0c081c', '', 0, 'opacity=".62"')));
rule('com/shengong/front.png', () => card(() => plate(fade('#fff8e4', '#f0dcb0'), C.gold2)));

/** Steps and a gate, with light behind it. */
rule('com/shengong/door.png', () =>
  card(
    () =>
      plate(fade('#3a2c78', '#1c1440'), C.gold) +
      shape('M22 84V42Q22 20 45 20Q68 20 68 42V84Z', glow('#fffbe0', '#ffb84f', 0.7, 0.6), 4) +
      line('M45 24V84', '#e08a2c', 3, 0.6) +
      box(15, 80, 60, 8, 2, fade('#dcd2ff', '#8f82d0'), C.ink, 2.5) +
      light('M30 40Q34 28 42 28V80H30Z', 0.5),
  ),
);
