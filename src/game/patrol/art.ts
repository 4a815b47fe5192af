/*
 * Draws the three pictures, 576 by 190, that head the events of a tour: a camp for fights, goods
 * in the snow for relief, toys at a fair for games. `scenery` lays the same frame and corners over
 * each drawing, so a drawing may run to the edge.
 */
import { at, box, C, corners, line, picture, rule, shadow, structures, things, view } from '#art';

/** What a tour has met with, in a frame. */
const scenery = (name: string, draw: () => string) =>
  rule(`com/inspection/${name}.png`, () =>
    picture(576, 190, () => {
      const frame = box(2, 2, 572, 186, 10, 'none', C.ink, 5) + box(5, 5, 566, 180, 8, 'none', C.gold2, 2.5);
      return draw() + frame + corners(10, 10, 556, 170, line('M1 20V6Q1 1 6 1H20', C.gold, 3));
    }),
  );

scenery('fight', () => {
  // The tents stand at x 120, 290 and 450, and the middle one alone is given red.
  const camp = [120, 290, 450].map((x, i) => at(x, 150, structures.tent('#8a5a3c', i === 1 ? C.red : ''), 0.62)).join('');
  return view(576, 190, 'ambush', { mood: 'dusk', place: 'peaks', horizon: 0.55, open: true }) + camp;
});
scenery('relief', () => {
  // With a step of 84 the goods stand at x 170, 254 and 338.
  const goods = [things.sack(), things.gift(), things.sack()].map((thing, i) => at(170 + i * 84, 96, thing, 0.78)).join('');
  return (
    view(576, 190, 'relief', { mood: 'snow', place: 'village', horizon: 0.5, open: true }) + shadow(290, 170, 150, 10) + goods
  );
});
scenery('game', () => {
  const toys = [things.firework(), things.lantern(), things.fan()].map((thing, i) => at(170 + i * 84, 88, thing, 0.82)).join('');
  return view(576, 190, 'fair', { mood: 'day', place: 'garden', horizon: 0.5, open: true }) + shadow(290, 168, 150, 10) + toys;
});
