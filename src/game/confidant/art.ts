/*
 * Draws the confidants' pictures as SVG: card grounds, the heart, the scenes behind the figures
 * and the rating ribbons. Each rule answers a path pattern, and the parts in braces reach its
 * function as text, which is why they go through `Number`. Ratings and icons count from 1, the
 * tables from 0.
 */
import { box, C, corners, darker, fade, lighter, line, picture, rowCard, rule, shape, upTo, view } from '#art';
import { confidants } from '../../../server/world';

/** The cards of confidants, from the plain to the best. */
const cards = [
  [['#fffaf0', '#fdf4e0', '#f6e7c6'], '#c9a877'],
  [['#f4fbff', '#e3f1f8', '#c4dcea'], '#5b8fb0'],
  [['#fbf5ff', '#efe2f7', '#d8c0e8'], '#8a5cb0'],
  [['#fffbe6', '#fdeebd', '#f4d98a'], '#b9821e'],
] as const;
rule('com/confidant/bg{rating:1-4}.png', ({ rating }) => {
  const [tones, edge] = cards[Number(rating) - 1];
  return picture(80, 80, () => rowCard(tones, edge));
});
rule('com/confidant/heart.png', () =>
  picture(32, 32, () => {
    const heart = 'M16 28C4 19 3 12 5 8Q9 2 16 9Q23 2 27 8C29 12 28 19 16 28Z';
    return `${shape(heart, '#e2584a', 2.5)}<path d="M8 11Q9 7 13 9" fill="none" stroke="${C.cream}" stroke-width="2.4" opacity=".8"/>`;
  }),
);

/** Where each of them is at home. */
const homes = [
  ['day', 'river'],
  ['dawn', 'village'],
  ['dusk', 'plain'],
  ['snow', 'peaks'],
  ['day', 'garden'],
  ['night', 'temple'],
] as const;
rule(
  'com/confidant/heroBg/{icon}.jpg',
  ({ icon }) => {
    // There are fewer homes than icons may need, so they repeat: icon 7 gives (7 - 1) % 6 = 0 and
    // shares the river with icon 1.
    const [mood, place] = homes[(Number(icon) - 1) % homes.length];
    return picture(606, 360, () => {
      const frame = box(2, 2, 602, 356, 10, 'none', C.ink, 5) + box(5, 5, 596, 350, 8, 'none', C.gold2, 2.5);
      const scroll = corners(10, 10, 586, 340, line('M1 24V6Q1 1 6 1H24', C.gold, 3));
      // Later SVG elements paint over earlier ones, so the frame and its corners come after the
      // scene.
      return view(606, 360, `home ${icon}`, { mood, place, horizon: 0.56, open: true }) + frame + scroll;
    });
  },
  () => upTo(confidants.length),
);

const ratings = ['#7a8f5a', '#3f7fb0', '#8a55b8', '#c2851f'];
rule('com/confidant/rating{rating:1-4}.png', ({ rating }) => {
  // The same order as `cards`: rating 1 takes the first colour, rating 4 the last.
  const colour = ratings[Number(rating) - 1];
  return picture(130, 44, () => {
    const ribbon = fade(lighter(colour, 0.25), colour, darker(colour, 0.3));
    return shape('M4 4H126L116 21L126 38H4L14 21Z', ribbon, 3.5) + line('M16 9H114', '#fff', 2, 0.4);
  });
});
