/*
 * Builds the missiles that fly between fighters and lists them by name in a table of functions.
 * These puppets repeat, unlike a blow: `loop` gives them one action of TICKS ticks without the
 * `once` option. The code here moves only the parts around the missile's own middle, such as its
 * glow and the bits it leaves behind, and not the missile across the field. Curves should end
 * where they begin, or the repeat shows as a jump.
 */
import { lighter } from '../../kit';
import { Actor, anyAction, type Show } from '../effects/actor';
import { pulse, scattered } from '../effects/families';
import { flame, halo, ray, shard, sparkle, spot } from '../effects/lights';
import { keys, type Puppet, wave } from '../puppet';
import { arrow, blossom } from './forms';

// What flies from one fighter to another, in the size of his own figure. It goes to the left.

const TICKS = 24;
/**
 * The cast may mix shows and lists of shows; one level of lists is opened.
 */
const loop = (...cast: (Show | Show[])[]): Puppet => new Actor().action(anyAction, TICKS, cast.flat()).done();

/** What a missile leaves behind. */
const trail = (draw: () => string, count: number, length: number, seed: string, look: Partial<Show> = {}): Show[] =>
  scattered(count, seed, (next, i) => ({
    draw,
    ...look,
    moves: {
      x: pulse(TICKS, i / count, keys([0, 20], [TICKS, length])),
      y: pulse(TICKS, i / count, keys([0, 0], [TICKS, (next() - 0.5) * 90])),
      turn: pulse(TICKS, i / count, keys([0, 0], [TICKS, next() * 260])),
      scale: pulse(TICKS, i / count, keys([0, 1], [TICKS, 0.2])),
      alpha: pulse(TICKS, i / count, keys([0, 0.9], [TICKS, 0])),
    },
  }));

/**
 * Turned by 90 degrees so that the ray points to the right, behind a missile that goes left. If no
 * width is given it is 7% of the length: 21 for 300.
 */
const streak = (length: number, colour: string, width = length * 0.07): Show => ({
  draw: ray(length, width),
  tint: colour,
  turn: 90,
  moves: { scaleY: wave(TICKS, 0.08, 0, 2, 1), scaleX: wave(TICKS, 0.15, 0.3, 3, 1) },
});

/**
 * Made for 0 and 180 alone. The arrow is drawn looking right, so 180 sends it left with its ray at
 * 90; 0 is falsy and puts the ray at -90, again behind the arrow. Another angle would turn the
 * arrow but leave the ray at 90.
 */
const flyingArrow = (turn: number): Puppet =>
  loop({ draw: ray(300, 13), tint: '#ffe9b0', turn: turn ? 90 : -90 }, { draw: arrow(170), solid: true, turn });

/** One that goes through clouds. */
const cloudPiercer = () =>
  loop(
    streak(520, '#ffd27a', 44),
    { draw: spot(90), tint: '#ffb02e', x: -60 },
    { draw: arrow(250, '#ffe27a'), solid: true, turn: 180 },
    [0, 1, 2].map(
      (i): Show => ({
        draw: halo(70),
        tint: '#fff0c8',
        moves: {
          x: pulse(TICKS, i / 3, keys([0, -60], [TICKS, 200])),
          scaleX: pulse(TICKS, i / 3, keys([0, 0.1], [TICKS, 0.4])),
          scaleY: pulse(TICKS, i / 3, keys([0, 0.2], [TICKS, 1])),
          alpha: pulse(TICKS, i / 3, keys([0, 0], [5, 1], [TICKS, 0])),
        },
      }),
    ),
  );

/**
 * Three flames lean at 74, 90 and 106 degrees, all streaming back to the right. Their phases
 * differ by a third, so they don't flicker as one.
 */
const fireball = () =>
  loop(
    { draw: spot(120), tint: '#ff6a2a', moves: { scale: wave(TICKS, 0.1, 0, 2, 1) } },
    [-16, 0, 16].map(
      (lean, i): Show => ({
        draw: flame(210, i === 1 ? '#f0602a' : '#e8402a', '#ffb02e'),
        solid: true,
        turn: 90 + lean,
        x: -34,
        moves: { scaleY: wave(TICKS, 0.18, i / 3, 2, 0.9), turn: wave(TICKS, 5, i / 3, 1) },
      }),
    ),
    trail(sparkle(20), 7, 230, 'fire', { tint: '#ffd27a' }),
  );

/**
 * The shard is turned by -90, against the 90 of the streak, because its point must lead to the
 * left. Two trails with seeds of their own keep flowers and frost from following the same paths.
 */
const icicle = () =>
  loop(
    streak(330, '#9fd8ff', 30),
    { draw: spot(90), tint: '#5db4f0' },
    { draw: shard(150, '#5db4f0'), solid: true, turn: -90, x: 60 },
    trail(blossom(15, '#f08ab0'), 4, 220, 'plum', { solid: true }),
    trail(sparkle(18), 5, 240, 'frost', { tint: '#e0f4ff' }),
  );

/** Reaches from one side of the field to the other. */
const beam = () =>
  loop(
    ...(
      [
        [230, '#4aa0f0'],
        [120, '#9fe0ff'],
        [44, '#ffffff'],
      ] as const
    ).map(
      ([width, tint]): Show => ({
        draw: ray(1000, 50),
        tint,
        turn: -90,
        x: 20,
        moves: { scaleX: wave(TICKS, 0.12, width / 200, 3, width / 100) },
      }),
    ),
    { draw: halo(110), tint: '#bfe8ff', moves: { scaleX: wave(TICKS, 0.05, 0, 2, 0.4), scaleY: wave(TICKS, 0.12, 0.5, 2, 1) } },
    scattered(9, 'beam', (next, i) => ({
      draw: sparkle(24),
      tint: lighter('#4aa0f0', 0.5),
      y: (next() - 0.5) * 70,
      moves: {
        x: pulse(TICKS, i / 9, keys([0, 0], [TICKS, -900])),
        alpha: pulse(TICKS, i / 9, keys([0, 1], [TICKS * 0.8, 1], [TICKS, 0])),
      },
    })),
  );

/**
 * The halo turns 15 degrees a tick, which makes exactly 360 in 24 ticks, so its repeat has no
 * jump. A different TICKS needs a different step.
 */
const spirit = () =>
  loop(
    streak(360, '#c99aff', 40),
    { draw: spot(110), tint: '#9a5cf0' },
    { draw: halo(54), tint: '#f0d8ff', moves: { turn: tick => tick * 15, scale: wave(TICKS, 0.12, 0, 2, 1) } },
    { draw: spot(40) },
    trail(sparkle(22), 7, 260, 'spirit', { tint: '#e8c8ff' }),
  );

/**
 * Functions again, so a puppet is built on demand. Builders without settings stand here bare; the
 * arrows are wrapped to pass their direction.
 */
export const missiles: Record<string, () => Puppet> = {
  gong_fly: () => flyingArrow(180),
  // One after another, from before the bow: these go to the right.
  lianzhu_fly: () => flyingArrow(0),
  chuanyun_fly: cloudPiercer,
  huo_fly: fireball,
  bing_fly: icicle,
  guang_fly: beam,
  ling_fly: spirit,
};
