/*
 * Draws the panel's backdrop, the rocket in its bottle and two sets of animations: a repeating
 * firework for each tier, and the rockets that rise over the sky. Both sets come from `firework`,
 * which turns a burst into a cast of moving parts for an `Actor`. The action names are those that
 * `FireworksItem` and `FireworksPanel` play, so they have to change together.
 */
import { Actor, at, box, C, fade, glow, keys, lighter, picture, rule, shape, skeleton, things } from '#art';
import { backdrop } from '../art';

backdrop('com/nationday_new/hlqd_img_bj.jpg', { mood: 'night', place: 'city', horizon: 0.56 }, { shade: '#070c22' });

/** It stands in its bottle. */
rule('com/nationday_new/rocket.png', () =>
  picture(
    100,
    92,
    () =>
      shape(
        'M14 88Q2 86 4 76Q8 66 20 70Q26 58 42 64Q56 56 68 66Q82 58 88 70Q98 72 96 82Q94 90 84 88Z',
        fade('#c8d4f0', '#7f8cc0'),
        3.5,
      ) +
      shape('M30 84V56Q30 48 38 46V38H62V46Q70 48 70 56V84Z', fade('#8a5a34', '#5a3520'), 4) +
      box(40, 12, 20, 34, 5, fade('#e8503a', '#a82a20'), C.ink, 4) +
      shape('M34 16L50 3L66 16Z', C.gold, 3.5) +
      at(36, 54, things.painted('round-star', things.tones.gold), 0.25),
  ),
);

type Cast = Parameters<Actor['action']>[2];

interface Burst {
  colour: string;
  size: number;
  rays: number;
  /** When it bursts, in ticks, and where. */
  at: number;
  x: number;
  y: number;
}

/**
 * Drawn upright, which is why a ray is turned 90 degrees beyond its angle to lie along its flight.
 */
const spark = (colour: string) => () => `<ellipse rx="3.4" ry="11" fill="${colour}"/><ellipse rx="1.6" ry="7" fill="#ffffff"/>`;

/** A rocket climbs, and bursts into rays that sink as they fade. */
function firework({ colour, size, rays, at: start, x, y }: Burst): Cast {
  // A climb takes at most 22 ticks and can't begin before tick 0: for a burst at 24 it begins at
  // 2, for one at 10 it would begin at 0.
  const rise = Math.min(start, 22);
  const flying = Array.from({ length: rays }, (_, i) => {
    const angle = (i / rays) * Math.PI * 2;
    // Every other ray flies only 0.62 as far, which makes an inner ring: at size 50 it reaches 31.
    const far = size * (i % 2 ? 1 : 0.62);
    // Offsets from `x` and `y`. As y grows downward, the part of `size` added to `dy` at the end
    // makes the rays sink.
    const [dx, dy] = [Math.cos(angle) * far, Math.sin(angle) * far];
    return {
      draw: spark(i % 2 ? colour : lighter(colour, 0.45)),
      solid: true,
      x,
      y,
      turn: (angle * 180) / Math.PI + 90,
      moves: {
        x: keys([start, 0], [start + 14, dx * 0.85], [start + 44, dx]),
        y: keys([start, 0], [start + 14, dy * 0.85], [start + 44, dy + size * 0.26]),
        scale: keys([start, 0.4], [start + 8, 1.2], [start + 44, 0.5]),
        alpha: keys([start - 1, 0], [start, 1], [start + 24, 0.9], [start + 44, 0]),
      },
    };
  });
  // The climbing spark starts `-y` below the burst, that is at height 0, and is gone at the tick
  // when the rays appear.
  return [
    {
      draw: spark('#ffe9a8'),
      solid: true,
      x,
      y,
      moves: {
        y: keys([start - rise, -y], [start, 0]),
        alpha: keys([start - rise, 0], [start - rise + 2, 1], [start - 1, 1], [start, 0]),
      },
    },
    {
      // Appending `00` gives the same colour fully transparent, which works only for colours
      // written with six hex digits.
      draw: () => `<circle r="${size}" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}"/>`,
      solid: true,
      x,
      y,
      moves: { scale: keys([start, 0.2], [start + 10, 1.1]), alpha: keys([start - 1, 0], [start + 2, 0.8], [start + 26, 0]) },
    },
    ...flying,
  ];
}

/** The higher the tier, the more of them, and the larger. */
const tiers: readonly (readonly [name: string, ...colours: string[]])[] = [
  ['animation-20', '#8fe0a8'],
  ['animation-60', '#7cc4ff'],
  ['animation-100', '#d49bf2', '#7cc4ff'],
  ['animation-200', '#ffb84f', '#8fe0a8'],
  ['animation-400', '#ff7a6b', '#ffd75e', '#d49bf2'],
  ['animation-600', '#ffe27a', '#ff7a6b', '#7cc4ff', '#8fe0a8'],
];
/**
 * One place for each colour of a tier, taken in order. A tier with five colours would need a fifth
 * place here.
 */
const places = [
  [0, -76],
  [-44, -50],
  [46, -58],
  [0, -110],
] as const;

skeleton('spine/activity/huanleqingdian-zzyh.sk', () => {
  const actor = new Actor();
  tiers.forEach(([name, ...colours], tier) => {
    // In the last tier each burst has 22 rays; the first is of size 71, and each later one is 6
    // smaller and comes 20 ticks after the one before.
    const cast = colours.flatMap((colour, i) =>
      firework({ colour, size: 46 + tier * 5 - i * 6, rays: 12 + tier * 2, at: 24 + i * 20, x: places[i][0], y: places[i][1] }),
    );
    // The rays of a burst are gone 44 ticks after it. With four colours the last burst comes at 84
    // and is over at 128 of 160 ticks; every tier keeps the same 32 dark ticks at the end.
    actor.action([name], 80 + colours.length * 20, cast);
  });
  return actor.done();
});

// These bursts have size 150, where the largest of a tier has 71, and each action is marked to
// play once.
skeleton('spine/activity/yanhua.sk', () =>
  ['#ffd75e', '#ff7a6b', '#8fd0ff']
    .reduce(
      (actor, colour, i) =>
        actor.action([`animation${i + 1}`], 76, firework({ colour, size: 150, rays: 24, at: 26 + i * 4, x: 0, y: -160 }), {
          once: true,
        }),
      new Actor(),
    )
    .done(),
);
