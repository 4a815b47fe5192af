import { C, disc, fade, glow, letters, line, picture, rule, shape, wanted } from '#art';

/** Where a rune lies: a stone table with a glowing ring of signs. */
rule('com/fuwen/altar.png', () =>
  picture(576, 212, () => {
    const marks = Array.from({ length: 24 }, (_, i) => {
      const x = Math.cos((i / 24) * 2 * Math.PI);
      const y = Math.sin((i / 24) * 2 * Math.PI);
      return `M${288 + x * 196} ${106 + y * 74}L${288 + x * 216} ${106 + y * 82}`;
    });
    return (
      shape('M16 2H560Q574 2 574 16V196Q574 210 560 210H16Q2 210 2 196V16Q2 2 16 2Z', fade('#3d2a4a', '#24182f'), 4) +
      `<ellipse cx="288" cy="106" rx="270" ry="98" fill="${glow('#a98be0', '#a98be000', 0.5, 0.5)}" fill-opacity=".55"/>` +
      `<ellipse cx="288" cy="106" rx="222" ry="84" fill="none" stroke="${C.gold2}" stroke-width="4"/>` +
      `<ellipse cx="288" cy="106" rx="190" ry="70" fill="none" stroke="${C.gold2}" stroke-width="2" stroke-opacity=".7"/>` +
      line(marks.join(''), C.gold, 4, 0.9) +
      [24, 552].map(x => [22, 190].map(y => disc(x, y, 7, C.gold, 2)).join('')).join('')
    );
  }),
);

// Skills of runes.
wanted('com/skill/{icon:401-410}.png');

/** A skill that is still to be cast. */
rule('com/fuwen/random.png', () =>
  picture(
    88,
    88,
    () =>
      shape('M14 4H74Q84 4 84 14V74Q84 84 74 84H14Q4 84 4 74V14Q4 4 14 4Z', fade('#6b5a86', '#3a2a52'), 4) +
      disc(44, 44, 28, glow('#a98be0', '#4a3668', 0.5, 0.5), 3) +
      letters('?', 44, 58, 40, C.gold, { width: 5 }),
  ),
);

/** A step of refining: a blossom of jade, or the empty place for it. */
for (const [name, petals, heart] of [
  ['on', ['#7fe0a8', '#1f7a52'], '#ffe27a'],
  ['off', ['#b9ab93', '#8a7a62'], '#6f6350'],
] as const)
  rule(`com/fuwen/fwjl_jlcg_${name}.png`, () =>
    picture(72, 72, () => {
      const petal = (turn: number) =>
        `<g transform="rotate(${turn} 36 36)">${shape('M36 38Q20 22 36 5Q52 22 36 38Z', fade(...petals), 3)}</g>`;
      return [0, 72, 144, 216, 288].map(petal).join('') + disc(36, 36, 9, heart, 3);
    }),
  );
