/*
 * Builds the puppet of a gathering place from its number. The number picks a function in kinds,
 * which returns a list of shows with the ground first and what stands on it after. The function
 * field plays that list twice: as a slow idle of 240 ticks, and as an animation of 18 ticks in
 * which what follows the ground is shaken. Field leaves index 0 still, so the ground has to stay
 * first in each list.
 */
import { Actor, type Show } from '../figure/effects/actor';
import { type Puppet, wave } from '../figure/puppet';
import { ore, painted, tones } from '../items/objects';
import { at, darker, disc, fade, light, lighter, line, random, rod, shape } from '../kit';
import { bamboo, pine, stone } from '../scenery/land';

// The places to gather at. The middle of the field is (0, 0).

const TICKS = 240;

/**
 * The outline is written out twice, filled without a line of its own and then stroked in the edge
 * colour, so a change of form has to be made in both paths.
 */
const ground = (colour: string, edge: string) =>
  `<ellipse cy="6" rx="142" ry="56" fill="#4f7a2c" fill-opacity=".35"/>` +
  shape(
    'M-132 -22Q-110 -46 -30 -48Q60 -54 112 -38Q146 -22 134 12Q118 46 30 48Q-70 52 -116 36Q-148 18 -132 -22Z',
    fade(lighter(colour, 0.12), darker(colour, 0.08)),
    0,
  ) +
  line('M-132 -22Q-110 -46 -30 -48Q60 -54 112 -38Q146 -22 134 12Q118 46 30 48Q-70 52 -116 36Q-148 18 -132 -22Z', edge, 5);

/**
 * Ears are spread evenly about x 0: 19 of them stand 228 / 19 = 12 apart, from -108 to 108. The
 * phase also shifts the row sideways, by 12 for 1.5 and by 0 for 2, and sets its sway off from
 * that of the other rows.
 */
const row = (y: number, count: number, draw: (i: number) => string, phase: number): Show => ({
  draw: () =>
    Array.from({ length: count }, (_, i) => at((i - (count - 1) / 2) * (228 / count) + (phase % 2) * 8, 0, draw(i))).join(''),
  solid: true,
  y,
  moves: { x: wave(TICKS, 2.4, phase * 0.17, 2), scaleY: wave(TICKS, 0.03, phase * 0.17 + 0.2, 2, 1) },
});

/**
 * Odd ears lean right and even ones left, so for i = 0 the stalk ends at (-6, -30) and the grain
 * spans x -11 to -1. The wider dark stroke below the pale one serves as its outline.
 */
const ear = (i: number) => {
  const lean = i % 2 ? 3 : -3;
  return (
    line(`M0 4Q${lean} -14 ${lean * 2} -30`, '#8a6a1c', 6) +
    line(`M0 4Q${lean} -14 ${lean * 2} -30`, '#e0b53c', 3.4) +
    shape(`M${lean * 2 - 5} -26Q${lean * 2} -48 ${lean * 2 + 5} -26Q${lean * 2} -18 ${lean * 2 - 5} -26Z`, '#ffd95c', 2.6)
  );
};

const scarecrow = () =>
  rod('M0 6V-54M-24 -38H24', '#a1703f', 4, 4) +
  shape('M-17 -42H17L14 -8H-14Z', '#d8553f', 3.2) +
  disc(0, -56, 12, '#ecd2a0', 3) +
  shape('M-24 -60Q0 -70 24 -60Q10 -66 6 -80H-6Q-10 -66 -24 -60Z', '#d9b25c', 3);

/**
 * The four pairs at the end are points about which a small lozenge of ore is cut: [2, -18] gives
 * corners (-7, -18), (0, -28), (11, -21) and (5, -11).
 */
const rock = (colour: string, veins: string) =>
  shape(
    'M-96 22L-84 -22L-46 -34L-30 -76L14 -88L34 -54L72 -46L94 22Q0 34 -96 22Z',
    fade(lighter(colour, 0.25), colour, darker(colour, 0.25)),
    4.4,
  ) +
  light('M-84 -22L-46 -34L-30 -76L14 -88L-6 -52L-30 -22L-60 -10Z', 0.2) +
  line('M-30 -22L-6 -52L20 -36L34 -54M-60 -10L-30 -22L-16 18M20 -36L44 18', darker(colour, 0.45), 3.4, 0.6) +
  [
    [-56, -4],
    [2, -18],
    [50, -14],
    [14, -60],
  ]
    .map(([x, y]) => shape(`M${x - 9} ${y}L${x - 2} ${y - 10}L${x + 9} ${y - 3}L${x + 3} ${y + 7}Z`, veins, 2.6))
    .join('');

const mine = () => shape('M-24 24V-10Q0 -34 24 -10V24Z', '#2a1a12', 4) + rod('M-25 26V-12M25 26V-12M-32 -14H32', '#a1703f', 6, 5);

/**
 * Takes two numbers from next, first for x (-105 to 105) and then for y (14 to 40).
 */
const tuft = (next: () => number) => at((next() - 0.5) * 210, 14 + next() * 26, painted('high-grass', tones.jade), 0.16);

const kinds: Record<number, () => Show[]> = {
  24: () => [
    { draw: () => ground('#d9b766', '#a98340'), solid: true },
    row(-26, 19, ear, 0),
    row(-8, 20, ear, 1.5),
    { draw: scarecrow, solid: true, x: 84, y: 0, moves: { turn: wave(TICKS, 2.4, 0.1, 2) } },
    row(10, 20, ear, 1),
    row(30, 18, ear, 2),
  ],
  25: () => [
    { draw: () => ground('#8fc060', '#5f8f3c'), solid: true },
    ...[-92, -34, 26, 88].map(
      (x, i): Show => ({
        // Odd stalks are paler and stand 10 lower, so y runs -12, -2, -12, -2.
        draw: () => bamboo(i % 2 ? '#72ad52' : '#5f9a48'),
        solid: true,
        x,
        y: -12 + (i % 2) * 10,
        moves: { turn: wave(TICKS, 2, i * 0.2, 2) },
      }),
    ),
    { draw: () => bamboo('#82bb5c'), solid: true, x: -62, y: 28, moves: { turn: wave(TICKS, 2.2, 0.5, 2) } },
  ],
  26: () => {
    const next = random('stone hill');
    return [
      { draw: () => ground('#cdbf98', '#9a8a62'), solid: true },
      {
        draw: () =>
          at(-14, -4, rock('#b3ab9c', '#e6dfd0')) +
          at(88, 18, stone('#b3ab9c'), 1.5) +
          at(-104, 24, stone('#a39a8a'), 1.3) +
          tuft(next),
        solid: true,
      },
    ];
  },
  27: () => [
    { draw: () => ground('#b5a58c', '#83735a'), solid: true },
    { draw: () => at(-8, -4, rock('#7f838c', '#c5cdd6')) + at(-8, -2, mine()) + at(66, -14, ore(), 0.5), solid: true },
  ],
  28: () => [
    { draw: () => ground('#c9a878', '#96744a'), solid: true },
    {
      draw: () => at(8, -4, rock('#a8755a', '#f0a050')) + at(8, -2, mine()) + at(-112, -16, ore(tones.bronze), 0.5),
      solid: true,
    },
    { draw: () => pine(), solid: true, x: 106, y: -14, moves: { turn: wave(TICKS, 1.4, 0, 2) } },
  ],
};

/** A place to gather at: at rest, and shaken by those who gather. */
export function field(place: number): Puppet {
  // The number must be a key of kinds, 24 to 28; another one gives no function to call and throws.
  const shows = kinds[place]();
  // The new turn comes after the spread and so replaces a slow turn such as the scarecrow's, while
  // the x and scaleY of a row stay. The step of 0.3 keeps neighbours from shaking in unison.
  const shaken = shows.map(
    (show, i): Show => (i === 0 ? show : { ...show, moves: { ...show.moves, turn: wave(18, 3.5, i * 0.3) } }),
  );
  return new Actor(1.4).action(['idle'], TICKS, shows).action(['animation'], 18, shaken).done();
}
