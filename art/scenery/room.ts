import { lantern } from '../items/objects';
import { at, box, C, clipped, darker, fade, glow, lighter, line, rod, shadow, shape } from '../kit';
import { view } from './view';

/** A scroll painting on the wall, its cord on (0, 0). */
function hanging(seed: string): string {
  return (
    line('M-46 26L0 0L46 26', C.ink, 3) +
    `<path d="M-54 30H60V262H-54Z" fill="#000" fill-opacity=".25" transform="translate(4 6)"/>` +
    shape('M-56 28H56V258H-56Z', fade('#f7ebcf', '#e3cc9d'), 3) +
    at(-42, 52, clipped('<rect width="84" height="176"/>', view(84, 176, seed, { mood: 'autumn', place: 'peaks' })), 1) +
    box(-42, 52, 84, 176, 0, 'none', C.gold2, 2) +
    shape('M-64 20H64V32H-64ZM-64 254H64V266H-64Z', '#6b3d22', 3)
  );
}

/** A low table with what the room is for. */
function table(things: string[]): string {
  return (
    shadow(0, 96, 250, 22, 0.4) +
    shape('M-196 18H-172L-178 96H-206ZM172 18H196L206 96H178Z', darker('#7a4a2c', 0.3)) +
    shape('M-230 -8H230V20H-230Z', fade('#b57845', '#7a4a2c')) +
    line('M-220 -3H220', lighter('#b57845', 0.4), 2.5, 0.6) +
    line('M-160 32H160', C.gold3, 4) +
    things.map((thing, i) => at(-200 + i * 135, -118, thing, 1.2)).join('')
  );
}

/** Furniture for the great hall: light and pictures above, a carpet and a table below, the middle left free. */
export function furniture(colour: string, seed: string, things: string[]): string {
  const lamp = (x: number) =>
    `<circle cx="${x}" cy="352" r="130" fill="${glow('#ffcf7a', '#ffcf7a00', 0.5, 0.5)}" fill-opacity=".35"/>${at(x - 48, 262, lantern(), 0.96)}`;
  return (
    at(170, 372, hanging(`${seed} left`), 0.9) +
    at(550, 372, hanging(`${seed} right`), 0.9) +
    rod('M112 250V272M608 250V272', C.gold2, 2, 3) +
    lamp(112) +
    lamp(608) +
    `<path d="M150 1310H570L650 1600H70Z" fill="${fade(darker(colour, 0.35), darker(colour, 0.1))}" stroke="${C.ink}" stroke-width="4"/><path d="M166 1324H554L626 1600H94Z" fill="none" stroke="${C.gold2}" stroke-width="5"/>` +
    at(360, 1390, table(things), 1.1)
  );
}
