import { at, box, fade, picture, rule, things } from '#art';
import { banner } from '../art';

const { ingot, chest, tones } = things;

banner('charge', { mood: 'night', place: 'city' }, () => chest(tones.gold, tones.red, true), ingot, ingot);

/** Where the ingots lie, from the back to the front, by what the player buys: from one ingot to a chest full of them. */
const heaps: Record<string, readonly (readonly [x: number, y: number])[]> = {
  1: [[60, 24]],
  2: [
    [34, 24],
    [88, 24],
  ],
  3: [
    [60, 2],
    [30, 26],
    [90, 26],
  ],
  4: [
    [60, 0],
    [22, 14],
    [98, 14],
    [60, 30],
  ],
  5: [
    [34, 0],
    [86, 0],
    [6, 24],
    [114, 24],
    [60, 28],
  ],
  6: [
    [2, 28],
    [118, 28],
    [60, 32],
  ],
};

rule('com/vip/{icon:1-6}.png', ({ icon }) =>
  picture(
    200,
    112,
    () =>
      (icon === '6' ? at(46, 2, chest(tones.gold, tones.red, true), 0.9) : '') +
      heaps[icon].map(([x, y]) => at(x, y, ingot(), 0.72)).join(''),
  ),
);

/** Tells the rows apart. */
rule('com/vip/line.png', () =>
  picture(660, 112, () => box(0, 0, 660, 112, 12, fade('#ffe9ae', '#f6cf7c'), '', 0, 'opacity=".55"')),
);
