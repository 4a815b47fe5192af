import {
  Actor,
  at,
  C,
  camp,
  darker,
  disc,
  fade,
  glow,
  keys,
  lighter,
  picture,
  rod,
  rule,
  shape,
  skeleton,
  structures,
  wave,
  yard,
} from '#art';
import { drawMap } from '../isometric/art';
import { battlefields, FIRST_MAP } from './maps';

battlefields.forEach((map, i) => void drawMap(FIRST_MAP + i, map));

// Strongholds, from a camp at the roadside to a fortress. Like other figures they shake when they are struck. What burns down stays.

const flag = (x: number, y: number, size: number, colour: string) => [
  { draw: () => at(0, 0, rod('M0 0V-84', '#7a4c30', 4, 5), size), solid: true, x, y },
  {
    draw: () =>
      at(
        0,
        0,
        shape(
          'M2 -82Q24 -94 46 -82Q60 -74 74 -80L66 -62L74 -44Q58 -40 44 -48Q22 -58 2 -46Z',
          fade(lighter(colour, 0.15), darker(colour, 0.2)),
          4,
        ),
        size,
      ),
    solid: true,
    x,
    y,
    moves: { scaleX: wave(30, 0.08, 0, 2, 0.94), turn: wave(60, 2) },
  },
];

const strongholds: Record<number, { body: () => string; flags: [x: number, y: number, size: number][] }> = {
  20021: {
    body: () =>
      at(-70, -14, structures.tent('#b98a6a'), 1.9) +
      at(74, -6, structures.tent('#c9a07a'), 2.2) +
      at(0, 22, camp.barricade(), 1.5),
    flags: [[-6, -20, 2.2]],
  },
  20022: {
    body: () =>
      at(0, -20, structures.tent('#b98a6a'), 2.4) +
      at(-120, 0, structures.tower('#7a4a5a'), 1.7) +
      at(120, 0, structures.tower('#7a4a5a'), 1.7) +
      at(0, 22, yard.palisade(210), 1.5),
    flags: [[0, -222, 1.6]],
  },
  20023: {
    body: () => at(0, 10, structures.gate(250, '#6a4a78'), 1.6),
    flags: [
      [-170, -130, 1.7],
      [150, -130, 1.7],
    ],
  },
};

for (const [body, { body: draw, flags }] of Object.entries(strongholds))
  skeleton(`spine/hero/${body}.sk`, () => {
    const all = flags.flatMap(([x, y, size]) => flag(x, y, size, '#7d57a8'));
    const smoke = [-60, 10, 70].map((x, i) => ({
      draw: () => `<circle r="46" fill="${glow('#3a2c2a', '#3a2c2a00', 0.5, 0.5)}"/>`,
      solid: true,
      x,
      y: -60,
      moves: {
        y: keys([i * 4, 0], [40, -150]),
        scale: keys([i * 4, 0.6], [40, 1.8]),
        alpha: keys([0, 0], [i * 4 + 6, 0.9], [40, 0]),
      },
    }));
    return new Actor()
      .action(['stand', 'idle', 'animation', 'run', 'show', 'enter'], 60, [{ draw, solid: true }, ...all])
      .action(
        ['hit', 'hit2', 'hit3', 'stun'],
        20,
        [{ draw, solid: true, moves: { x: keys([0, 0], [3, 6], [7, -5], [11, 3], [16, 0]) } }, ...all],
        { once: true },
      )
      .action(['dead', 'dead2', 'die'], 40, [{ draw, solid: true, tint: '#7a6a64' }, ...smoke], { once: true })
      .done();
  });

// An army's way, with an arrow on each cell: 1 leads to the lower right, 2 to the upper right. Mirrored they lead to the left.

const ways: Record<string, string> = { 1: 'matrix(.63 .315 -.63 .315 46 24)', 2: 'matrix(.63 -.315 .63 .315 46 24)' };
rule('com/battlefield/{army:own|enemy}Way{way:1-2}.png', ({ army, way }) =>
  picture(92, 48, () => {
    const colour = army === 'own' ? C.gold : C.red;
    const arrow = shape('M-40 -13H4V-30L42 0L4 30V13H-40Z', fade(lighter(colour, 0.4), colour), 5);
    return `<g transform="${ways[way]}">${arrow}</g>`;
  }),
);

// Above a stronghold that can be taken again at once.
rule('{language:cn|tw|us|en|vi|kr|ru}/battlefield/dzc_kesuzhan.png', () =>
  picture(
    74,
    64,
    () =>
      disc(37, 32, 28, fade('#fff0a8', C.gold, '#b9741c'), 4) + shape('M18 18L36 32L18 46ZM36 18L56 32L36 46Z', '#c2412f', 3.4),
  ),
);
