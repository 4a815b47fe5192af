/*
 * Draws the pictures of the expedition as SVG: the sea behind the map, the island, the chief's
 * junk and the small signs. Each `rule` ties a file path to a function that builds the picture
 * from strings of markup. What comes later in a string is painted over what comes before, so the
 * order of the parts matters.
 */
import {
  at,
  bands,
  C,
  curve,
  disc,
  fade,
  glow,
  land,
  light,
  line,
  picture,
  random,
  rule,
  shadow,
  shape,
  structures,
  things,
  view,
} from '#art';

const { painted, tones } = things;

/** The mouth of the river, with sandbanks and the open water beyond. */
rule('com/fief/sea.jpg', () =>
  picture(720, 1600, () => {
    const next = random('banks');
    // The outer points lie beyond the edges, at -40 or 760 in a picture 720 wide, so the closing
    // side and its outline stay out of sight.
    const shore = (points: readonly (readonly number[])[]) => `${curve.smooth(points)}Z`;
    const left = shore([
      [-40, 1040],
      [40, 1090],
      [20, 1240],
      [70, 1400],
      [30, 1640],
      [-60, 1640],
    ]);
    const right = shore([
      [760, 330],
      [690, 420],
      [704, 560],
      [668, 700],
      [760, 800],
    ]);
    // The pale stroke of 34 is laid first and the sand stroke of 16 over it, which leaves a rim of
    // shallow water 9 wide along the shore.
    const bank = (d: string) =>
      `<path d="${d}" fill="none" stroke="#bfe9ec" stroke-width="34" stroke-opacity=".5"/><path d="${d}" fill="#a9cf70" stroke="#ecd9a0" stroke-width="16"/>`;
    const wakes = Array.from({ length: 90 }, () => {
      const [x, y] = [next() * 720, 300 + next() * 1300];
      return `M${x.toFixed(0)} ${y.toFixed(0)}q12 -7 24 0t24 0`;
    }).join('');
    // The horizon at 0.13 of 1600 is 208, where the water rectangle starts; its height of 1392
    // reaches the lower edge. Both must change together.
    return (
      view(720, 1600, 'river mouth', { mood: 'day', place: 'peaks', horizon: 0.13, open: true }) +
      `<rect y="208" width="720" height="1392" fill="${bands([0, '#9fdbe4'], [0.2, '#5fb7d0'], [1, '#2f84ac'])}"/>` +
      line(wakes, '#e8fbff', 4, 0.42) +
      bank(left) +
      bank(right) +
      at(10, 1200, land.pine(), 0.8) +
      at(24, 1370, land.blossom(), 0.8) +
      at(704, 520, land.pine(), 0.7) +
      at(700, 690, land.tree(), 0.7)
    );
  }),
);

/** An islet with a watch tower. */
rule('com/fief/island.png', () =>
  picture(146, 122, () => {
    // Used twice: moved down by 8 as foam, then as the land itself.
    const ground = 'M12 92Q10 66 44 62Q74 50 108 64Q138 68 134 92Q110 112 72 110Q30 110 12 92Z';
    return (
      `<path d="${ground}" fill="#e8fbff" fill-opacity=".5" transform="translate(0 8)"/>` +
      shape(ground, fade('#c6dc84', '#b58f55'), 4) +
      light('M24 80Q40 66 72 62Q50 74 30 86Z', 0.35) +
      at(112, 82, structures.tower(), 0.3) +
      at(28, 84, land.pine(), 0.46)
    );
  }),
);

/** The robbers' chief flies his flag over a large junk. */
rule('com/fief/chief.png', () =>
  picture(190, 130, () => {
    // Each mast is a dark line of 9 under a brown one of 4, which gives it an outline. The middle
    // sail comes last and overlaps the others.
    const sail = (x: number, size: number) =>
      at(
        x,
        78,
        line('M0 6V-74', C.ink, 9) +
          line('M0 6V-74', '#7a4b30', 4) +
          shape('M-26 -66Q4 -74 28 -64L32 -8Q4 -18 -24 -8Z', fade('#d2493a', '#8f2a22'), 4) +
          line('M-25 -48Q4 -56 29 -46M-25 -28Q4 -36 30 -26', '#5a1712', 3),
        size,
      );
    return (
      shadow(95, 116, 84, 10, 0.3) +
      sail(52, 0.8) +
      sail(138, 0.76) +
      sail(95, 1) +
      at(76, 20, painted('horned-skull', tones.white), 0.38) +
      shape('M8 66Q50 84 96 84Q142 84 184 60Q178 104 150 114H44Q16 104 8 66Z', fade('#9a6238', '#5a331c'), 5) +
      line('M18 84Q60 98 96 98T176 80', C.gold, 4)
    );
  }),
);

/**
 * With a `ground` colour the sign gets a round plate beneath it; without one, as for the chest and
 * the hourglass, it stands alone.
 */
const sign = (name: string, draw: () => string, ground?: string) =>
  rule(`com/fief/${name}.png`, () =>
    picture(100, 100, () => (ground ? disc(50, 50, 46, glow('#fff6dc', ground), 4) : '') + draw()),
  );
sign('treasure', () => things.chest());
sign('wreck', () => at(14, 12, painted('horned-skull', tones.dark), 0.72), '#d08a6a');
sign('search', () => at(14, 14, painted('magnifying-glass', tones.blue), 0.72), '#e6c07a');
sign('fight', () => at(14, 14, painted('crossed-swords', tones.red), 0.72), '#e6c07a');
sign('clock', () => things.hourglass());
