/*
 * Draws the pictures of the archery game as SVG markup, each tied by `rule` to the path under
 * which it is asked for. The target takes its centre and radii from the same constants as the
 * scoring, so what is painted agrees with the ring that is counted. Other places are shared by
 * number only: the range bends the bowstring between points measured in the bow and arrow
 * pictures, and the result turns the stuck arrow about its tip. Moving such a point here means
 * changing it there as well.
 */
import { at, box, C, darker, disc, fade, glow, light, line, picture, rod, rule, shadow, shape, view } from '#art';
import { CENTRE, CLOSE_UP, RINGS } from './target';

/**
 * The scenes name these pictures from `shejian/` on, the range by the full
 * `res/image/com/shejian/`.
 */
const folder = 'com/shejian';

rule(`${folder}/bachang_.jpg`, () =>
  picture(720, 1560, () => {
    // Both lines lie evenly about x = 360, where the aim rests: 250 and 470 far off, -160 and 880
    // at the foot, beyond the edges.
    const lane = (x: number, foot: number) => line(`M${x} 716L${foot} 1560`, '#fff4d8', 5, 0.4);
    return view(720, 1560, 'range', { mood: 'day', place: 'camp', horizon: 0.42, open: true }) + lane(250, -160) + lane(470, 880);
  }),
);

/** From the outside in: two rings of each colour. */
const paints = ['#fffdf4', '#3a3f4a', '#4d8fd0', '#d9483b', '#f7c948'];

/** The target as it is seen from nearby, its straw rim around the outer ring. */
function target(): string {
  const { x, y } = CENTRE;
  // `RINGS` runs from the smallest radius outwards, as `ringAt` needs it. Painting goes the other
  // way, so that each smaller disc covers the middle of the larger one. The copy matters:
  // `reverse` works in place and would upset the scoring.
  const rings = [...RINGS].reverse().map((r, i) => {
    const paint = paints[Math.floor(i / 2)];
    // The dark ring gets a lighter edge, or the line between its two rings would hardly show.
    const edge = paint === '#3a3f4a' ? '#8b93a3' : '#2a1b12';
    return `<circle cx="${x}" cy="${y}" r="${r}" fill="${paint}" stroke="${edge}" stroke-width="2"/>`;
  });
  // The rim is 8 px wide around radius 251, so it spans 247 to 255 and ends where the score drops
  // to 0.
  return (
    rings.join('') +
    `<circle cx="${x}" cy="${y}" r="251" fill="none" stroke="#24150e" stroke-width="8"/>` +
    light(`M${x} ${y - 246}A246 246 0 0 0 ${x - 246} ${y}Q${x - 150} ${y - 140} ${x} ${y - 246}Z`, 0.16) +
    line(`M${x - 8} ${y}H${x + 8}M${x} ${y - 8}V${y + 8}`, C.ink, 2.5)
  );
}

rule(`${folder}/targetNear.png`, () => picture(538, 512, target));

/** On the range it stands on three legs. */
rule(`${folder}/target.png`, () =>
  picture(91, 168, () => {
    const x = CENTRE.x / CLOSE_UP;
    // The legs come first and the target covers their tops. It is the close-up at 1 / `CLOSE_UP`
    // from the same corner, which lets the result turn a hit into a place of the close-up by
    // multiplying alone.
    return (
      shadow(x, 158, 44, 7, 0.35) +
      rod(`M${x} 20V146`, '#7a4e30', 5, 4) +
      rod(`M${x - 10} 60L${x - 32} 158M${x + 10} 60L${x + 32} 158`, '#9a6a40', 5, 4) +
      at(0, 0, target(), 1 / CLOSE_UP)
    );
  }),
);

/** Its middle is where the arrow goes. */
rule(`${folder}/aim.png`, () =>
  picture(76, 76, () => {
    const cross = 'M38 3V20M38 56V73M3 38H20M56 38H73';
    // Each bright stroke lies on a wider dark one, which leaves about 2 px of outline and keeps
    // the aim visible on every colour of the target.
    return (
      `<circle cx="38" cy="38" r="25" fill="none" stroke="${C.ink}" stroke-width="8" stroke-opacity=".75"/>` +
      line(cross, C.ink, 9, 0.75) +
      `<circle cx="38" cy="38" r="25" fill="none" stroke="#ffe27a" stroke-width="4"/>` +
      line(cross, '#ffe27a', 4.5) +
      `<circle cx="38" cy="38" r="3.4" fill="#ff3b2e" stroke="#fff" stroke-width="1.6"/>`
    );
  }),
);

const feathers = (colour: string) =>
  shape('M0 0L-18 10L-18 46L0 36Z', fade(colour, darker(colour, 0.25)), 3) +
  shape('M0 0L18 10L18 46L0 36Z', fade(colour, darker(colour, 0.35)), 3);

/** On the bow: its head at the upper left, and the hand that draws it at the notch. */
rule(`${folder}/arrow.png`, () =>
  picture(420, 960, () => {
    // Turned by -30 degrees, the tail (0, 246) comes to about (137, 227), close to the `NOTCH`
    // (132, 226) at which the range bends the string.
    const shaft = at(14, 14, rod('M0 26V246', '#d9a765', 7, 6) + at(0, 176, feathers(C.red)), 1, -30);
    const head = at(14, 14, shape('M0 -12L12 22L0 32L-12 22Z', fade('#ffffff', '#9fb2c4'), 4), 1, -30);
    const hand =
      shape('M112 208Q132 190 152 206L176 226Q190 250 176 268L206 330H138L116 264Q96 236 112 208Z', fade('#f6cfa4', '#d99a68')) +
      line('M118 222Q134 214 148 226M118 238Q134 230 150 242M124 254Q138 246 154 256', '#8a5230', 3.5) +
      shape('M116 286L190 264Q300 520 440 980H230Q170 560 116 286Z', fade('#c8453a', '#7d1f1a', '#5d1512')) +
      shape('M110 290L194 262L212 308L122 340Z', fade('#ffe08a', '#b9802e'));
    return shaft + head + hand;
  }),
);

/** Stuck in the target, its tip at (10, 10). */
rule(`${folder}/arrowStuck.png`, () =>
  picture(130, 190, () => {
    const shaft = rod('M0 0V112', '#d9a765', 9, 7) + at(0, 100, feathers(C.red), 1.25);
    return disc(12, 12, 9, '#1c120c', 0) + at(10, 10, shaft, 1, -32);
  }),
);

/** The bow in the left hand, upright beside the place that is aimed at. The arm reaches far to the left of it. */
rule(`${folder}/bow.png`, () =>
  picture(724, 1560, () => {
    // Its ends, (330, 236) and (330, 1190), are the `TIPS` between which the range draws the
    // string.
    const stave = 'M330 236Q300 300 268 420T222 700Q226 880 268 1010T330 1190';
    const arm =
      shape('M176 742Q60 960 -60 1200L-240 1600H70Q150 1290 214 1060L276 790Z', fade('#c8453a', '#7d1f1a', '#5d1512'), 5) +
      shape('M164 762L276 802L256 868L128 822Z', fade('#ffe08a', '#b9802e'), 4) +
      line('M140 880Q40 1090 -60 1320M206 910Q150 1120 70 1400', '#5d1512', 5, 0.55);
    const fist =
      shape('M184 668Q186 636 218 640L262 650Q284 664 278 694L272 778Q226 786 176 752Z', fade('#f6cfa4', '#d99a68')) +
      line('M190 676Q226 664 272 680M188 702Q226 690 274 706M186 730Q226 718 272 734', '#8a5230', 4);
    const bow =
      line(stave, C.ink, 28) +
      line(stave, '#b4683a', 19) +
      line('M324 252Q294 318 264 430T217 700M262 1004T322 1174', '#ffd9a0', 4, 0.7) +
      line('M285 352l14 8M278 372l14 7M258 996l15 -6M265 1016l15 -7', C.gold, 6);
    // The shift by 220 makes room for the arm on the left. The scene puts the picture at x = -220,
    // which cancels it, so the numbers above are also places within `player`.
    return at(220, 0, bow + arm + fist);
  }),
);

/** Where the wind comes from, and where it carries the arrow. */
const windsock = (strength: number) => {
  const cloth = strength ? 'M30 20L104 8Q112 22 104 38L30 50Z' : 'M30 20Q52 22 52 46L50 84Q40 90 28 84Q34 60 30 50Z';
  return (
    rod('M30 96V12', '#8a5a34', 6) +
    shape(cloth, fade('#ff8a5c', '#d1402f'), 4) +
    (strength
      ? light('M52 16.500L70 13.500V43.500L52 46.500ZM86 11L98 9V39.500L86 41Z', 0.75)
      : light('M32 46L52 44V58L33 60Z', 0.75))
  );
};
const gust = 'M10 64H70M22 80H88';
// -1 mirrors the picture within its 144 px: the cloth's end at x = 104 comes to 12 + 104 = 116 or
// to 132 - 104 = 28. West wind blows to the right, as in `drift`.
for (const [name, side] of [
  ['xifeng', 1],
  ['dongfeng', -1],
] as const)
  rule(`${folder}/${name}.png`, () =>
    picture(144, 104, () => at(side > 0 ? 12 : 132, 0, windsock(1) + line(gust, '#cfeaff', 6), `${side} 1`)),
  );
// `glowSun` is defined further down, so this drawing can run only once the module has loaded.
rule(`${folder}/wufeng.png`, () => picture(144, 104, () => at(30, 0, windsock(0)) + box(0, 0, 0, 0, 0, 'none') + glowSun()));

const glowSun = () => disc(106, 44, 20, glow('#fff3b0', '#f7b93c', 0.6, 0.4), 3.5);
