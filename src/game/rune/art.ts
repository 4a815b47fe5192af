import { C, disc, fade, glow, line, picture, rule, shape, wanted } from '#art';

/** Where a rune lies: a stone table with a glowing ring of signs. */
rule('com/fuwen/altar.png', () =>
  picture(576, 212, () => {
    const marks = Array.from({ length: 24 }, (_, i) => {
      const [x, y] = [Math.cos((i / 24) * 2 * Math.PI), Math.sin((i / 24) * 2 * Math.PI)];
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
