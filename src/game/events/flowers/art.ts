/*
 * Draws the pictures of the flower page, each under the path by which the scene or the panel asks
 * for it. In every drawing the later shapes cover the earlier ones.
 */
import { at, box, C, fade, line, picture, rule, shadow, shape, things } from '#art';
import { backdrop } from '../art';

backdrop('com/nationday_new/hlqd_bg_lhqf.jpg', { mood: 'spring', place: 'temple', horizon: 0.34 }, { shade: '#2a0e22' });

/** Round steps, on which a lady stands. */
rule('com/nationday_new/terrace.png', () =>
  picture(
    380,
    96,
    () =>
      shadow(190, 74, 186, 20, 0.3) +
      `<ellipse cx="190" cy="54" rx="180" ry="34" fill="${fade('#c9a878', '#8a6543')}" stroke="${C.ink}" stroke-width="4"/>` +
      `<ellipse cx="190" cy="42" rx="180" ry="34" fill="${fade('#fff4e0', '#ecd0b4')}" stroke="${C.ink}" stroke-width="4"/>` +
      `<ellipse cx="190" cy="40" rx="138" ry="24" fill="none" stroke="#d88aa4" stroke-width="4"/>`,
  ),
);

const bloom = (x: number, y: number, tone: things.Tone) => at(x, y, things.painted('rose', tone), 0.46);
// The wrapping comes first, then the roses, and the gold band last, so that it lies over the
// paper.
rule('com/nationday_new/bouquet.png', () =>
  picture(
    110,
    130,
    () =>
      shape('M18 44L92 44L64 126H46Z', fade('#ffe0ea', '#f08ab0'), 4) +
      line('M34 54L52 120M76 54L58 120', '#fff4f8', 3, 0.7) +
      bloom(0, 6, things.tones.red) +
      bloom(52, 6, things.tones.pink) +
      bloom(26, -8, things.tones.red) +
      box(40, 84, 30, 14, 6, C.gold, C.ink, 3),
  ),
);
rule('com/nationday_new/heart.png', () =>
  picture(60, 56, () =>
    shape('M30 52Q4 32 4 18Q4 4 17 4Q27 4 30 14Q33 4 43 4Q56 4 56 18Q56 32 30 52Z', fade('#ff9ab4', '#d8406a'), 4),
  ),
);
// One rule serves both names that render puts into a box's skin: 02 for a taken box, 01 for any
// other.
rule('com/nationday_new/box{state:01|02}.png', ({ state }) =>
  picture(80, 66, () => at(6, 0, things.chest(things.tones.gold, things.tones.pink, state === '02'), 0.62)),
);
