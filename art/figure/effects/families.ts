/*
 * Builds ready-made light and particle effects as puppets. Most of the code consists of functions
 * that take a size, colour and seed, put together a list of shows (a drawing plus curves that move
 * it by tick) and hand that list to an Actor as an action of fixed length. Some effects play once
 * and fade out before their last tick; others loop, so their curves must meet at the seam or be
 * invisible there. Chance is drawn while the list is being built, not while it plays, from a
 * generator started with the seed. Lengths are in ticks, and y grows downwards.
 */
import { C, darker, disc, letters, light, lighter, line, mix, random, shape } from '../../kit';
import { type Curve, keys, type Puppet, sum, wave } from '../puppet';
import { Actor, anyAction, type Show } from './actor';
import {
  band,
  bolt,
  coin,
  crescent,
  flame,
  frame,
  halo,
  petal,
  pillar,
  puff,
  ray,
  rays,
  shard,
  sigil,
  sparkle,
  spot,
  star,
} from './lights';

/** What a kind of effect is told: its size in px, its colour, and a seed for what is left to chance. */
export interface Tone {
  size: number;
  colour: string;
  seed: string;
}
/**
 * An effect that needs more than a tone, such as a frame's width and height, is written as a
 * function that takes those extras and returns a Family. Callers can then treat both sorts alike.
 */
export type Family = (tone: Tone) => Puppet;

/**
 * Calls make once for each index, in order, with one shared generator. The order of next() calls
 * inside make therefore matters: adding or moving one changes the numbers that every later draw
 * receives. A count of 0 gives an empty list.
 */
export const scattered = (count: number, seed: string, make: (next: () => number, i: number) => Show): Show[] => {
  // One generator serves the whole group. Starting a new one with the same seed inside make would
  // give each show the same numbers and stack them on one another.
  const next = random(seed);
  return Array.from({ length: count }, (_, i) => make(next, i));
};

/** Comes and goes within a loop, shifted by a part of it. */
export const pulse =
  (ticks: number, at: number, curve: Curve): Curve =>
  tick =>
    curve((tick + at * ticks) % ticks);
/**
 * Steady rotation that reaches the given degrees when the loop ends. Twelve evenly spaced rays
 * look the same after any multiple of 30 degrees, which is why turns such as 60 and -30 can
 * restart without a visible jump.
 */
const turning =
  (ticks: number, degrees: number): Curve =>
  tick =>
    (tick / ticks) * degrees;

/** Sparks flying out from the middle, slowing down and sinking. */
export function sparks(count: number, { size, colour, seed }: Tone, at = 0, length = 30): Show[] {
  // Takes at as the starting tick and length as the longest flight, so at + length has to fit in
  // the action that holds the sparks. The ice effect uses this to the full: 38 + 16 = 54, its
  // whole length.
  return scattered(count, seed, (next, i) => {
    // Each spark stays in its own slice of the circle and strays over at most 0.8 of it. With 10
    // sparks a slice is 36 degrees and the stray stays below 28.8, so neighbours can't swap places
    // or leave a large hole.
    const angle = ((i + next() * 0.8) / count) * Math.PI * 2;
    const way = size * (0.6 + next() * 0.5);
    // Sparks die at different times, between 70 and 100 percent of length. The fade below starts
    // at end - 7 and must come after at + 2, so length has to stay above about 13 or the alpha
    // keys fall out of order.
    const end = at + length * (0.7 + next() * 0.3);
    return {
      draw: ray(size * 0.24, size * 0.03),
      tint: lighter(colour, 0.35),
      turn: (angle * 180) / Math.PI + 90,
      moves: {
        x: keys([at, 0], [at + length * 0.35, Math.cos(angle) * way * 0.8], [end, Math.cos(angle) * way]),
        y: keys([at, 0], [at + length * 0.35, Math.sin(angle) * way * 0.8], [end, Math.sin(angle) * way + size * 0.12]),
        scaleY: keys([at, 0.6], [at + 5, 1.5], [end, 0.2]),
        alpha: keys([at, 0], [at + 2, 1], [end - 7, 0.9], [end, 0]),
      },
    };
  });
}

/** Small stars that light up here and there. */
export function twinkles(
  count: number,
  { size, colour, seed }: Tone,
  ticks: number,
  place: (next: () => number) => [number, number],
): Show[] {
  // The place callback draws from the same generator as the timing and size below, and is called
  // first for each star. Its number of draws thus affects those values too.
  return scattered(count, seed, (next, i) => {
    const [x, y] = place(next);
    // Spreads the stars evenly over the loop with a little stray. Each is lit for only the first
    // 34 percent of its own cycle, so with five stars one or two are usually visible at a time.
    const shift = i / count + next() * 0.1;
    // One factor for both ends of the scale curve, so a small star keeps its proportions while it
    // grows to its peak at 14 percent of the cycle and shrinks again.
    const big = 0.6 + next() * 0.6;
    return {
      draw: sparkle(size),
      tint: lighter(colour, 0.4),
      x,
      y,
      moves: {
        alpha: pulse(ticks, shift, keys([0, 0], [ticks * 0.14, 1], [ticks * 0.34, 0])),
        scale: pulse(ticks, shift, keys([0, 0.2 * big], [ticks * 0.14, big], [ticks * 0.34, 0.2 * big])),
        turn: pulse(ticks, shift, keys([0, -20], [ticks * 0.34, 30])),
      },
    };
  });
}

/** A blow of light: flash, ring, rays and sparks. */
export const burst: Family = tone => {
  // The whole tone goes on to sparks, seed included. Everything has faded by tick 30 at the latest
  // (sparks last up to 30, the ring 24), which leaves the 34 ticks with a small empty tail instead
  // of a cut-off.
  const { size, colour } = tone;
  return new Actor()
    .action(
      anyAction,
      34,
      [
        {
          draw: spot(size),
          tint: colour,
          moves: { scale: keys([0, 0.3], [5, 1.15], [22, 0.9]), alpha: keys([0, 0.5], [3, 1], [22, 0]) },
        },
        {
          draw: rays(size, 12),
          tint: lighter(colour, 0.3),
          moves: {
            scale: keys([0, 0.2], [9, 1], [20, 1.1]),
            turn: keys([0, -14], [20, 10]),
            alpha: keys([0, 0], [3, 1], [20, 0]),
          },
        },
        { draw: halo(size), tint: colour, moves: { scale: keys([2, 0.15], [24, 1.3]), alpha: keys([2, 0], [5, 1], [24, 0]) } },
        { draw: spot(size * 0.4), moves: { scale: keys([0, 0.2], [4, 1.2], [12, 0.3]), alpha: keys([0, 1], [5, 1], [12, 0]) } },
        ...sparks(10, tone),
      ],
      { once: true },
    )
    .done();
};

/** The small answer to a touch. */
export const touch: Family = tone => {
  // Shorter than burst: the last sparkles vanish at tick 24 of 26, so a quick series of touches
  // isn't held up by long fades.
  const { size, colour } = tone;
  return new Actor()
    .action(
      anyAction,
      26,
      [
        { draw: halo(size), tint: colour, moves: { scale: keys([0, 0.2], [18, 1]), alpha: keys([0, 1], [8, 0.8], [18, 0]) } },
        {
          draw: spot(size * 0.7),
          tint: lighter(colour, 0.4),
          moves: { scale: keys([0, 0.4], [4, 1], [14, 0.5]), alpha: keys([0, 1], [14, 0]) },
        },
        ...scattered(6, tone.seed, (next, i) => {
          // Six slices of 60 degrees, each sparkle straying over no more than half of its own. The
          // 6 here must equal the count given to scattered, or the circle will not close.
          const angle = ((i + next() * 0.5) / 6) * Math.PI * 2;
          // Reach of one sparkle. Its y curve is at 80 percent less 4 px by tick 12 and then gains
          // size * 0.2, so the path bends downwards at the end.
          const way = size * (0.7 + next() * 0.4);
          return {
            draw: sparkle(size * 0.26),
            tint: lighter(colour, 0.5),
            moves: {
              x: keys([0, 0], [24, Math.cos(angle) * way]),
              y: keys([0, 0], [12, Math.sin(angle) * way * 0.8 - 4], [24, Math.sin(angle) * way + size * 0.2]),
              scale: keys([0, 0.4], [7, 1], [24, 0]),
              turn: keys([0, 0], [24, 120]),
              alpha: keys([0, 1], [16, 1], [24, 0]),
            },
          };
        }),
      ],
      { once: true },
    )
    .done();
};

/** Light that runs around a frame of this height and breadth, for as long as it is shown. */
export const outline =
  (width: number, height: number, round: number): Family =>
  tone => {
    // Size is not read here: the frame's own width and height decide everything, including how big
    // the lights are.
    const { colour, seed } = tone;
    const ticks = 96;
    // Once round the edge, at an even pace.
    const around = (share: number): [number, number] => {
      // The double remainder brings negative shares into 0 to 1, because % keeps the sign in
      // JavaScript. A runner starting at 0 with a lag of 0.125 asks for -0.125 at tick 0 and gets
      // 0.875. The result is then scaled to a distance along the perimeter.
      const way = (((share % 1) + 1) % 1) * 2 * (width + height);
      // The four cases go clockwise from the top left corner: top, right, bottom, left. For 200 by
      // 100 the perimeter is 600, so a share of 0.6 is 360 along, which falls on the bottom edge
      // at x = 100 - (360 - 300) = 40, y = 50. The corners are taken square; round only shapes the
      // drawn frame.
      if (way < width) return [way - width / 2, -height / 2];
      if (way < width + height) return [width / 2, way - width - height / 2];
      if (way < 2 * width + height) return [width / 2 - (way - width - height), height / 2];
      return [-width / 2, height / 2 - (way - 2 * width - height)];
    };
    // One spot of a trail. A larger lag puts it further behind the head and makes it smaller,
    // fainter and less pale. At the last lag of 0.125 the scale is 0.375 and the alpha 0.175; a
    // lag beyond about 0.18 would push alpha below zero.
    const runner = (start: number, lag: number): Show => ({
      draw: spot(Math.min(width, height) * 0.2),
      tint: lighter(colour, 0.3 - lag),
      moves: {
        // The share grows by exactly 1 over the loop, so each spot ends where it began. The two
        // trails start at 0 and 0.5 and so keep half the perimeter between them.
        x: tick => around(tick / ticks + start - lag)[0],
        y: tick => around(tick / ticks + start - lag)[1],
        scale: () => 1 - lag * 5,
        alpha: () => 0.55 - lag * 3,
      },
    });
    return new Actor()
      .action(anyAction, ticks, [
        { draw: frame(width, height, round), tint: colour, moves: { alpha: wave(ticks, 0.25, 0, 2, 0.72) } },
        ...[0, 0.5].flatMap(start => [0, 0.025, 0.05, 0.075, 0.1, 0.125].map(lag => runner(start, lag))),
        ...twinkles(5, { size: Math.min(width, height) * 0.16, colour, seed }, ticks, next => around(next())),
      ])
      .done();
  };

/** A quiet shine behind a thing, with turning rays. */
export const shine: Family = tone => {
  const { size, colour } = tone;
  // Twinkles get half of this as their cycle and run twice in each loop. Their cycle must divide
  // the loop evenly, or they would be cut off in mid-glow when it restarts.
  const ticks = 240;
  return new Actor()
    .action(anyAction, ticks, [
      { draw: spot(size), tint: colour, moves: { scale: wave(ticks, 0.06, 0, 3, 1), alpha: wave(ticks, 0.12, 0, 3, 0.8) } },
      { draw: rays(size, 12), tint: lighter(colour, 0.2), moves: { turn: turning(ticks, 60), alpha: () => 0.62 } },
      { draw: rays(size * 0.8, 12), tint: colour, moves: { turn: turning(ticks, -30), alpha: () => 0.4 } },
      ...twinkles(7, { ...tone, size: size * 0.14 }, ticks / 2, next => {
        // Puts the small stars on a circle at 0.62 of the size, at any angle, so they glitter
        // around the thing rather than on its middle.
        const angle = next() * Math.PI * 2;
        return [Math.cos(angle) * size * 0.62, Math.sin(angle) * size * 0.62];
      }),
    ])
    .done();
};

/** A band of light that runs over a thing now and then. */
export const sweep =
  (width: number, height: number): Family =>
  ({ colour, seed }) => {
    // The band crosses in the first 46 ticks and is transparent at both ends of its run. The
    // remaining 74 ticks are the pause before it comes again, so a longer loop means rarer sweeps
    // at the same speed.
    const ticks = 120;
    return new Actor()
      .action([...anyAction, 'paimiansaoguang', 'saoguang'], ticks, [
        {
          draw: band(width * 0.34, height),
          tint: lighter(colour, 0.4),
          moves: { x: keys([0, -width * 0.55], [46, width * 0.55]), alpha: keys([0, 0], [10, 0.9], [36, 0.9], [46, 0]) },
        },
        ...twinkles(4, { size: height * 0.12, colour, seed }, ticks, next => [
          (next() - 0.5) * width * 0.8,
          (next() - 0.5) * height * 0.8,
        ]),
      ])
      .done();
  };

/** A pillar of light and what it lifts up. */
export const rise: Family = tone => {
  // The ground sign is pressed to roughly a third of its height by scaleY, so that it seems to lie
  // flat while the pillar stands on it.
  const { size, colour } = tone;
  return new Actor()
    .action(
      anyAction,
      58,
      [
        {
          draw: sigil(size),
          tint: colour,
          moves: {
            scaleX: keys([0, 0.2], [12, 1], [50, 1.08]),
            scaleY: keys([0, 0.08], [12, 0.36], [50, 0.4]),
            alpha: keys([0, 0], [6, 1], [38, 0.9], [52, 0]),
          },
        },
        {
          draw: pillar(size * 1.3, size * 3),
          tint: colour,
          moves: {
            scaleX: keys([4, 0.2], [14, 1.1], [44, 0.7], [56, 0.1]),
            scaleY: keys([4, 0.3], [16, 1]),
            alpha: keys([4, 0], [10, 1], [40, 0.8], [56, 0]),
          },
        },
        ...scattered(14, tone.seed, (next, i) => {
          // The lifted lights leave one after another, 2.1 ticks apart. The last, with i = 13,
          // starts at 32.3 and is gone at 54.3, just inside the 58 ticks; more lights or a wider
          // gap would need a longer action.
          const start = 5 + i * 2.1;
          const x = (next() - 0.5) * size * 1.2;
          // Negative because up is negative y. Each light climbs between 1.5 and 2.5 times the
          // size, all in 22 ticks, so those that go higher also go faster.
          const top = -size * (1.5 + next());
          return {
            draw: i % 3 ? ray(size * 0.3, size * 0.02) : sparkle(size * 0.12),
            tint: lighter(colour, 0.45),
            x,
            moves: { y: keys([start, 0], [start + 22, top]), alpha: keys([start, 0], [start + 4, 1], [start + 22, 0]) },
          };
        }),
      ],
      { once: true },
    )
    .done();
};

/** A cut through the air, and where it lands. */
export const slash: Family = tone => {
  const { size, colour } = tone;
  // One stroke lasting 16 ticks from at. The grow factor multiplies every key of the scale, so a
  // smaller stroke keeps the same swing. The list is spread into the action below.
  const cut = (at: number, turn: number, grow: number): Show[] => [
    {
      draw: crescent(size),
      tint: colour,
      turn,
      x: -size * 0.35,
      moves: {
        turn: keys([at, -70], [at + 8, 24], [at + 16, 36]),
        scale: keys([at, 0.7 * grow], [at + 6, 1.08 * grow], [at + 16, 1.15 * grow]),
        alpha: keys([at, 0], [at + 3, 1], [at + 8, 1], [at + 16, 0]),
      },
    },
  ];
  // The second stroke starts at tick 6, while the first is still fully bright, with another angle
  // and 0.8 of the scale. Sparks begin at 7 and end by 31 of 32.
  return new Actor()
    .action(
      anyAction,
      32,
      [
        ...cut(0, -18, 1),
        ...cut(6, 150, 0.8),
        {
          draw: ray(size * 1.5, size * 0.07),
          turn: 62,
          x: -size * 0.62,
          y: size * 0.36,
          moves: { scaleY: keys([5, 0.1], [9, 1], [18, 1.1]), alpha: keys([5, 0], [7, 1], [18, 0]) },
        },
        {
          draw: spot(size * 0.7),
          tint: lighter(colour, 0.3),
          moves: { scale: keys([4, 0.3], [9, 1], [20, 0.8]), alpha: keys([4, 0], [8, 1], [20, 0]) },
        },
        ...sparks(8, tone, 7, 24),
      ],
      { once: true },
    )
    .done();
};

/**
 * A wide glow behind two rows of tongues, five tall ones first and four lower ones 3 ticks later.
 * The latest tongue starts just before tick 11 and lives 32 ticks, so it is out before the action
 * ends at 46.
 */
export const fire: Family = ({ size, colour, seed }) => {
  // Makes one row. The starting tick is added to the seed so that the two rows draw different
  // numbers; with the bare seed they would flicker alike.
  const tongues = (from: number, count: number, grow: number): Show[] =>
    scattered(count, `${seed}${from}`, (next, i) => {
      const start = from + next() * 8;
      // Spaces the tongues evenly from -0.65 to 0.65 of the size. The division by count - 1 needs
      // a count of at least 2, since a single tongue would give 0 / 0.
      const x = (i / (count - 1) - 0.5) * size * 1.3;
      // Middle tongues are the tallest: the last factor is 1.2 at the centre and 0.55 at the edge.
      // For size 100, grow 1.25 and a draw of 0.5, the outermost tongue is 100 * 1.25 * 1 * 0.55 =
      // 68.75 high. The flame is drawn at full size, so height / size serves as its scaleY.
      const height = size * grow * (0.7 + next() * 0.6) * (1.2 - Math.abs(x / size));
      return {
        draw: flame(size, colour, mix(colour, '#ffd23c', 0.8)),
        solid: true,
        x,
        y: size * 0.3,
        moves: {
          scaleY: keys(
            [start, 0.1],
            [start + 8, height / size],
            [start + 15, (height / size) * 0.8],
            [start + 22, (height / size) * 1.1],
            [start + 32, 0.1],
          ),
          scaleX: keys([start, 0.5], [start + 8, 0.9], [start + 32, 0.4]),
          turn: wave(16, 5, next(), 1),
          alpha: keys([start, 0], [start + 3, 1], [start + 24, 1], [start + 32, 0]),
        },
      };
    });
  return new Actor()
    .action(
      anyAction,
      46,
      [
        {
          draw: spot(size * 1.3),
          tint: colour,
          y: -size * 0.2,
          moves: { scale: keys([0, 0.4], [8, 1.1], [40, 0.8]), alpha: keys([0, 0], [6, 1], [28, 0.8], [42, 0]) },
        },
        ...tongues(0, 5, 1.25),
        ...tongues(3, 4, 0.9),
        ...sparks(10, { size: size * 1.1, colour, seed }, 4, 32),
      ],
      { once: true },
    )
    .done();
};

export const ice: Family = tone => {
  // Three phases share the 54 ticks: the crystals shoot up until about tick 15, stand until 40,
  // then shrink and fade by 48. The sparks start at 38, shortly before the collapse, so that it
  // looks like a shattering.
  const { size, colour, seed } = tone;
  return new Actor()
    .action(
      anyAction,
      54,
      [
        {
          draw: halo(size * 1.2),
          tint: colour,
          y: size * 0.3,
          moves: { scaleX: keys([0, 0.2], [14, 1.1]), scaleY: keys([0, 0.07], [14, 0.36]), alpha: keys([0, 0], [4, 1], [26, 0]) },
        },
        ...scattered(7, seed, (next, i) => {
          // Seven crystals form a fan around i = 3, so i - 3 runs from -3 to 3 and the outermost
          // lean 39 degrees. Changing the count means changing this 3 in every line that uses it.
          const lean = (i - 3) * 13;
          // The fan opens from the centre: the middle crystal starts at 0 and the outermost at
          // 4.8.
          const start = Math.abs(i - 3) * 1.6;
          // Height falls off to the sides, from 1.35 in the middle to 0.63 at the ends, and chance
          // then varies it by up to 15 percent. The scale keys first overshoot this by 12 percent
          // and settle back within 4 ticks.
          const tall = (1.35 - Math.abs(i - 3) * 0.24) * (0.85 + next() * 0.3);
          return {
            draw: shard(size, colour),
            solid: true,
            x: (i - 3) * size * 0.19,
            y: size * 0.34,
            turn: lean,
            moves: {
              scaleY: keys([start, 0], [start + 6, tall * 1.12], [start + 10, tall], [40, tall], [46, tall * 0.4]),
              scaleX: keys([start, 0.5], [start + 6, 1]),
              alpha: keys([start, 0], [start + 1, 1], [40, 1], [48, 0]),
            },
          };
        }),
        {
          draw: spot(size),
          tint: colour,
          moves: { scale: keys([0, 0.4], [7, 1.1]), alpha: keys([0, 0], [5, 0.9], [24, 0.3], [46, 0]) },
        },
        ...twinkles(6, { size: size * 0.16, colour, seed }, 54, next => [(next() - 0.5) * size, -next() * size * 0.9]),
        ...sparks(8, tone, 38, 16),
      ],
      { once: true },
    )
    .done();
};

export const thunder: Family = tone => {
  const { size, colour } = tone;
  // One bolt that lives for 11 ticks. Its alpha drops to 0.3 and returns to full, which gives the
  // double flash of lightning.
  const strike = (at: number, x: number, turn: number): Show => ({
    draw: bolt(size * 3),
    tint: colour,
    x,
    y: size * 0.3,
    turn,
    moves: {
      // Mirrors the bolt every 2 ticks, so a single drawing seems to change its zigzag as it
      // flickers.
      scaleX: tick => (tick % 4 < 2 ? 1 : -1),
      alpha: keys([at, 0], [at + 1, 1], [at + 3, 0.3], [at + 5, 1], [at + 11, 0]),
    },
  });
  // Strikes fall at 0, 6 and 11, and the last is out at 22. The ground glow has its second peak at
  // tick 12, exactly when the third bolt reaches full brightness, so those times belong together.
  return new Actor()
    .action(
      anyAction,
      40,
      [
        strike(0, 0, 0),
        strike(6, -size * 0.4, 7),
        strike(11, size * 0.42, -8),
        {
          draw: halo(size),
          tint: colour,
          y: size * 0.3,
          moves: { scaleX: keys([2, 0.2], [20, 1.3]), scaleY: keys([2, 0.06], [20, 0.4]), alpha: keys([2, 0], [4, 1], [20, 0]) },
        },
        {
          draw: spot(size),
          tint: lighter(colour, 0.2),
          y: size * 0.1,
          moves: { scale: keys([0, 0.5], [3, 1.2], [22, 0.8]), alpha: keys([0, 0], [2, 1], [8, 0.5], [12, 1], [24, 0]) },
        },
        ...sparks(12, tone, 2, 28),
      ],
      { once: true },
    )
    .done();
};

/** Signs that float up around somebody: strength, healing, a shield. */
export const blessing: Family = tone => {
  const { size, colour, seed } = tone;
  // The rising signs read this same length through pulse and are dark for the last 40 percent of
  // their cycle, which hides their return to the ground.
  const ticks = 84;
  return new Actor()
    .action(anyAction, ticks, [
      {
        draw: sigil(size),
        tint: colour,
        y: size * 0.1,
        moves: { scaleX: () => 1, scaleY: () => 0.34, alpha: wave(ticks, 0.15, 0, 1, 0.8) },
      },
      {
        draw: spot(size * 0.9),
        tint: colour,
        y: -size * 0.5,
        moves: { alpha: wave(ticks, 0.1, 0.4, 1, 0.3), scale: wave(ticks, 0.05, 0.2, 1, 1) },
      },
      ...scattered(10, seed, (next, i) => {
        // Only the cosine of a circle is used, so the signs stand as on a ring seen from the side:
        // denser at the edges, and with pairs such as i = 1 and i = 9 sharing a column. They start
        // at different times and so don't coincide.
        const x = Math.cos((i / 10) * Math.PI * 2) * size * 0.8;
        return {
          draw: i % 2 ? sparkle(size * 0.13) : ray(size * 0.34, size * 0.022),
          tint: lighter(colour, 0.4),
          x,
          moves: {
            y: pulse(ticks, i * 0.37 + next() * 0.1, keys([0, size * 0.1], [ticks * 0.6, -size * 1.5])),
            alpha: pulse(ticks, i * 0.37, keys([0, 0], [ticks * 0.1, 1], [ticks * 0.4, 0.9], [ticks * 0.6, 0])),
          },
        };
      }),
    ])
    .done();
};

/** Stars circling a dazed head. */
export const daze: Family = ({ size, colour }) => {
  const ticks = 72;
  // Angle of one star in radians. The four are a quarter turn apart and make one full turn per
  // loop, so the circle closes at the seam.
  const round =
    (i: number): Curve =>
    tick =>
      (tick / ticks + i / 4) * Math.PI * 2;
  return new Actor()
    .action(
      anyAction,
      ticks,
      Array.from({ length: 4 }, (_, i) => ({
        draw: star(size * 0.24, colour),
        solid: true,
        moves: {
          // Position and scale use the same angle, which gives a flat ellipse with depth. A star
          // low on the ellipse counts as near and is larger: at tick 0 star 1 stands at 90
          // degrees, with x = 0, y = 0.2 of the size and scale 1.22.
          x: (tick: number) => Math.cos(round(i)(tick)) * size * 0.8,
          y: (tick: number) => Math.sin(round(i)(tick)) * size * 0.2,
          // Ranges from 0.78 at the back to 1.22 in front.
          scale: (tick: number) => 1 + Math.sin(round(i)(tick)) * 0.22,
          turn: wave(ticks, 16, i / 4, 2),
        },
      })),
    )
    .done();
};

/** Dust and clouds. Looping for a fight inside it, once for a landing. */
export const cloud =
  (once: boolean): Family =>
  ({ size, colour, seed }) => {
    // Both forms share the ring of puffs below. The single one throws them outwards and fades,
    // while the looping one leaves them in place and lets them sway and swell.
    const ticks = once ? 44 : 96;
    return new Actor()
      .action(
        anyAction,
        ticks,
        scattered(once ? 8 : 11, seed, (next, i) => {
          // The number of puffs is written here a second time and has to match the count given to
          // scattered, otherwise the ring gets a gap or an overlap.
          const angle = (i / (once ? 8 : 11)) * Math.PI * 2;
          const way = size * (once ? 0.75 : 0.5) * (0.8 + next() * 0.4);
          const x = Math.cos(angle) * way;
          // Flattened to 0.42 so that the ring looks like one lying on the ground.
          const y = Math.sin(angle) * way * 0.42;
          const big = 0.7 + next() * 0.5;
          return {
            draw: puff(size * 0.4, colour),
            solid: true,
            ...(!once && { x, y }),
            moves: once
              ? {
                  x: keys([0, x * 0.2], [ticks, x]),
                  y: keys([0, 0], [ticks, y - size * 0.3]),
                  scale: keys([0, 0.3], [8, big], [ticks, big * 0.5]),
                  alpha: keys([0, 0], [3, 1], [24, 0.9], [ticks - 2, 0]),
                }
              : {
                  scale: wave(ticks, 0.16, next(), 1 + (i % 3), big),
                  x: wave(ticks, size * 0.07, next(), 1 + (i % 2)),
                  y: wave(ticks, size * 0.06, next(), 2),
                  alpha: () => 0.96,
                },
          };
        }),
        { once },
      )
      .done();
  };

/** Something light that drifts down or up over a wide field. */
export const drift =
  (
    draw: (size: number, colour: string) => () => string,
    { up = false, solid = true, count = 16, width = 720, height = 1280 } = {},
  ): Family =>
  ({ size, colour, seed }) => {
    // Here the tone's size is that of one drifting piece; the field is set by width and height.
    // Pieces start a fraction of the loop apart, so the field is already full at tick 0.
    const ticks = 420;
    return new Actor()
      .action(
        anyAction,
        ticks,
        scattered(count, seed, (next, i) => {
          // The same shift goes to every curve of a piece, which keeps them in step: its jump back
          // to the start of the path falls where alpha is 0. With 16 pieces, number 4 begins a
          // quarter of the way along, at y = -320 in a field 1280 high.
          const shift = i / count;
          const x = (next() - 0.5) * width;
          const side = (next() - 0.5) * width * 0.3;
          // Runs from one edge of the field to the other; up only swaps the two ends.
          const path = keys([0, up ? height * 0.5 : -height * 0.5], [ticks, up ? -height * 0.5 : height * 0.5]);
          return {
            draw: draw(size, colour),
            solid,
            ...(!solid && { tint: lighter(colour, 0.3) }),
            x,
            moves: {
              x: pulse(ticks, shift, sum(keys([0, 0], [ticks, side]), wave(ticks, width * 0.03, next(), 3))),
              y: pulse(ticks, shift, path),
              turn: pulse(ticks, shift, sum(keys([0, 0], [ticks, 360]), wave(ticks, 30, next(), 4))),
              scaleX: pulse(ticks, shift, wave(ticks, 0.4, next(), 5, 0.8)),
              alpha: pulse(ticks, shift, keys([0, 0], [ticks * 0.1, 1], [ticks * 0.85, 1], [ticks, 0])),
            },
          };
        }),
      )
      .done();
  };

/** Rings that spread on water. */
export const water: Family = ({ size, colour, seed }) => {
  // Nine shapes start a ninth of the loop apart, so a new one appears about every 17 ticks. Each
  // is transparent at the start and from 80 percent on, which covers the reset of its scale and
  // drift.
  const ticks = 150;
  // The T command mirrors the control point of the curve before it, so the line rises in the left
  // half and dips equally in the right.
  const wavelet = (width: number) => () =>
    line(`M${-width} 0Q${-width * 0.5} ${-width * 0.16} 0 0T${width} 0`, '#ffffff', 3.4, 0.85);
  return new Actor()
    .action(
      anyAction,
      ticks,
      scattered(9, seed, (next, i) => ({
        draw: i % 3 ? wavelet(size * 0.18) : halo(size * 0.3),
        tint: lighter(colour, 0.5),
        x: (next() - 0.5) * size * 2,
        y: (next() - 0.5) * size,
        moves: {
          x: pulse(ticks, i / 9, keys([0, 0], [ticks, size * 0.2])),
          scaleX: pulse(ticks, i / 9, keys([0, 0.4], [ticks, 1.3])),
          scaleY: pulse(ticks, i / 9, keys([0, i % 3 ? 0.6 : 0.12], [ticks, i % 3 ? 1 : 0.4])),
          alpha: pulse(ticks, i / 9, keys([0, 0], [ticks * 0.3, 0.8], [ticks * 0.8, 0])),
        },
      })),
    )
    .done();
};

/** An arrow that points to the destination. */
export const marker: Family = ({ size, colour }) => {
  const ticks = 54;
  // The tip lies at 0, 0 and the shaft goes up from there, so the effect has to be placed on the
  // very point it should mark.
  const arrow = () =>
    shape(
      `M${-size * 0.24} ${-size}H${size * 0.24}V${-size * 0.5}H${size * 0.52}L0 0L${-size * 0.52} ${-size * 0.5}H${-size * 0.24}Z`,
      colour,
      size * 0.09,
    ) +
    light(
      `M${-size * 0.14} ${-size * 0.9}H${size * 0.02}V${-size * 0.4}L${-size * 0.1} ${-size * 0.3}L${-size * 0.34} ${-size * 0.42}H${-size * 0.14}Z`,
      0.45,
    );
  return new Actor()
    .action(anyAction, ticks, [
      {
        draw: halo(size * 0.6),
        tint: colour,
        y: size * 0.1,
        moves: {
          scaleX: wave(ticks, 0.16, 0.5, 1, 1),
          scaleY: wave(ticks, 0.05, 0.5, 1, 0.34),
          alpha: wave(ticks, 0.3, 0.5, 1, 0.7),
        },
      },
      {
        draw: arrow,
        solid: true,
        moves: { y: wave(ticks, size * 0.14, 0, 1, -size * 0.14), scaleY: wave(ticks, 0.05, 0.2, 1, 1) },
      },
    ])
    .done();
};

/** A hand that taps. */
export const pointing: Family = ({ size }) => {
  // The hand comes in until tick 16, presses until 28 and draws back by 60. Its curves have the
  // same values at 0 and 60, which closes the loop, so those keys must be changed together with
  // this number. The ring starts at 16, the moment of the tap.
  const ticks = 60;
  const hand = () =>
    `<g transform="rotate(-32) scale(${size / 100})">${shape('M-14 8Q-20 0-13-5Q-4-3-1 6V-2L-3-46Q-2-56 7-56Q15-56 16-46L17-18Q24-22 29-15Q37-18 41-10Q50-11 51 0V28Q51 58 26 60H18Q2 60-6 44Z', '#ffe3c2', 5)}${line('M17-16V2M29-12V4M41-6V6', darker('#ffe3c2', 0.45), 3.4)}${shape('M-2 58H34L38 80H-6Z', C.red, 5)}</g>`;
  return new Actor()
    .action(anyAction, ticks, [
      {
        draw: halo(size * 0.5),
        tint: C.gold,
        moves: { scale: keys([16, 0.2], [44, 1.2]), alpha: keys([16, 0], [20, 1], [44, 0]) },
      },
      {
        draw: hand,
        solid: true,
        // Below the middle, where a button has its caption.
        x: size * 0.38,
        y: size * 0.7,
        moves: {
          x: keys([0, 14], [16, 0], [28, 0], [60, 14]),
          y: keys([0, 20], [16, 0], [28, 2], [60, 20]),
          scale: keys([0, 1], [16, 0.92], [28, 0.95], [60, 1]),
        },
      },
    ])
    .done();
};

/** Words that jump in one by one, then stay and shine. Chinese ones do so letter by letter. */
export const title =
  (text: string, glum = false): Family =>
  ({ size, colour }) => {
    const fill = glum ? '#c9d2dc' : lighter(C.gold, 0.3);
    // Draws the letters twice: first with a thick outline, then the plain fill on top, so that the
    // outline doesn't eat into the thin inner strokes.
    const glyph = (char: string) => () =>
      letters(char, 0, size * 0.36, size, fill, { line: glum ? '#2c3644' : '#7c1a12', width: size * 0.17 }) +
      letters(char, 0, size * 0.36, size, fill, { line: fill, width: 0 });
    // The comparison is decided by the first character here. Text beginning above that point,
    // where the Chinese ranges lie, is split, while 'Win' stays one piece. Spreading splits by
    // code point, so rare characters stored as two units stay whole.
    const chars = text > '\u2e80' ? [...text] : [text];
    const step = size * 1.06;
    // Centres the row on 0: three letters stand at -step, 0 and step. The entrance and the resting
    // state both use it, so no letter shifts when one gives way to the other.
    const place = (i: number) => (i - (chars.length - 1) / 2) * step;
    const back: Show[] = glum
      ? [{ draw: spot(size * 2), tint: '#5a6c86', moves: { alpha: keys([0, 0], [14, 0.6]), scaleY: () => 0.5 } }]
      : [
          {
            draw: rays(size * 2.6, 12),
            tint: colour,
            moves: { alpha: keys([6, 0], [20, 0.8]), turn: turning(150, 40), scale: keys([4, 0.3], [20, 1]) },
          },
          { draw: spot(size * 2.4), tint: colour, moves: { alpha: keys([0, 0], [8, 1], [40, 0.7]), scaleY: () => 0.6 } },
        ];
    const enter = chars.map((char, i): Show => {
      // Letters follow each other 6 ticks apart and need 18 ticks to settle, or 24 when glum. In
      // an entrance of 60 ticks that suits seven letters, or six glum ones; the seventh bright
      // letter starts at 39 and rests at 57.
      const at = 3 + i * 6;
      return {
        draw: glyph(char),
        solid: true,
        x: place(i),
        moves: glum
          ? {
              y: keys([at, -size * 0.9], [at + 14, 0]),
              turn: keys([at, -14], [at + 14, 5], [at + 24, 0]),
              alpha: keys([at, 0], [at + 8, 1]),
            }
          : { scale: keys([at, 2.6], [at + 8, 0.9], [at + 13, 1.06], [at + 18, 1]), alpha: keys([at, 0], [at + 4, 1]) },
      };
    });
    const stay = chars.map(
      (char, i): Show => ({ draw: glyph(char), solid: true, x: place(i), moves: { y: wave(120, size * 0.03, i * 0.12, 1) } }),
    );
    // The alpha of the rays picks up at the 0.8 where the entrance left it, so the change of
    // action doesn't flash. The glum form has neither this shine nor the glints.
    const shining: Show[] = glum
      ? []
      : [
          { draw: rays(size * 2.6, 12), tint: colour, moves: { alpha: () => 0.8, turn: turning(120, 60) } },
          { draw: spot(size * 2.4), tint: colour, moves: { alpha: wave(120, 0.12, 0, 1, 0.7), scaleY: () => 0.6 } },
        ];
    const glints = glum
      ? []
      : twinkles(6, { size: size * 0.22, colour, seed: text }, 120, next => [
          (next() - 0.5) * step * chars.length,
          (next() - 0.5) * size,
        ]);
    // Two actions under different names: a single entrance of 60 ticks, and a loop of 120 to which
    // every curve of the resting state is fitted.
    return new Actor()
      .action(['animation', 'animation1', 'enter', 'open'], 60, [...back, ...enter], { once: true })
      .action(['idle', 'animation2', 'stand'], 120, [...shining, ...stay, ...glints])
      .done();
  };

/** Coins, petals or paper thrown up and coming down. */
const shower =
  (draw: (size: number, i: number) => () => string): Family =>
  tone => {
    // Pieces leave the middle within the first 14 ticks, reach their top 22 ticks later and are
    // all gone at 94 of 96, wherever they started.
    const { size, seed } = tone;
    return new Actor()
      .action(
        [...anyAction, 'animation-20', 'animation-60', 'animation-100', 'animation-200', 'animation-400', 'animation-600'],
        96,
        scattered(26, seed, (next, i) => {
          const start = next() * 14;
          const x = (next() - 0.5) * size * 2.4;
          // The top lies 0.8 to 1.8 times the size above the middle. The fall ends 0.8 to 1.2
          // below it and takes far longer than the throw, which makes the pieces seem light.
          const top = -size * (0.8 + next());
          return {
            draw: draw(size * 0.075, i % 4),
            solid: true,
            moves: {
              x: keys([start, 0], [start + 34, x * 0.7], [94, x]),
              y: keys([start, 0], [start + 22, top], [94, size * (0.8 + next() * 0.4)]),
              turn: keys([start, 0], [94, 500 * (next() - 0.5)]),
              scaleX: wave(22 + next() * 12, 0.9, next(), 1, 0),
              alpha: keys([start, 0], [start + 3, 1], [80, 1], [94, 0]),
            },
          };
        }),
        { once: true },
      )
      .done();
  };

export const coins = shower(size => coin(size));
/**
 * The index comes in as i % 4, so this list needs exactly four colours. Coins ignore the index.
 */
export const confetti = shower((size, i) => petal(size, [C.red, C.gold, '#5fb98a', '#5d9fe0'][i]));

/** A missile on its way to the right. */
export const missile: Family = ({ size, colour, seed }) => {
  // The head stays at the origin and the tail trails to the left; whoever shows the effect has to
  // move it. Sparkles fall back from the head one every 4.8 ticks and restart there, under the
  // bright spots, which masks their sudden return.
  const ticks = 24;
  return new Actor()
    .action(anyAction, ticks, [
      { draw: ray(size * 1.6, size * 0.16), tint: colour, turn: -90, moves: { scaleY: wave(ticks, 0.08, 0, 2, 1) } },
      { draw: spot(size * 0.5), tint: lighter(colour, 0.3), moves: { scale: wave(ticks, 0.1, 0, 2, 1) } },
      { draw: spot(size * 0.22) },
      ...scattered(5, seed, (next, i) => ({
        draw: sparkle(size * 0.16),
        tint: lighter(colour, 0.4),
        moves: {
          x: pulse(ticks, i / 5, keys([0, 0], [ticks, -size * 1.4])),
          y: pulse(ticks, i / 5, keys([0, 0], [ticks, (next() - 0.5) * size * 0.6])),
          alpha: pulse(ticks, i / 5, keys([0, 1], [ticks, 0])),
          scale: pulse(ticks, i / 5, keys([0, 1], [ticks, 0.2])),
        },
      })),
    ])
    .done();
};

/** A row of stars, one after another. */
export const stars = (count: number, colour: string, radius = 11): Show[] =>
  Array.from({ length: count }, (_, i): Show[] => {
    // Stars stand 20 px apart whatever the radius, so a radius much above the default of 11 makes
    // them overlap. Three stars are placed at -20, 0 and 20. The result is a list of shows, not a
    // puppet, to be set into an action whose length suits the 96 ticks of these waves.
    const x = (i - (count - 1) / 2) * 20;
    return [
      { draw: spot(radius * 1.8), tint: colour, x, moves: { alpha: wave(96, 0.3, -i / 7, 1, 0.5) } },
      {
        draw: star(radius, colour),
        solid: true,
        x,
        moves: { scale: wave(96, 0.09, -i / 7, 1, 1), turn: wave(96, 6, -i / 7, 1) },
      },
    ];
  }).flat();

/** A picture that hangs and swings a little, such as a lantern. */
export const hanging =
  (draw: () => string): Family =>
  ({ size, colour }) =>
    new Actor()
      .action(anyAction, 150, [
        { draw: spot(size), tint: colour, y: size * 0.6, moves: { alpha: wave(150, 0.14, 0.2, 2, 0.6) } },
        { draw, solid: true, moves: { turn: wave(150, 6, 0, 1) } },
      ])
      .done();

/**
 * Everything hangs down from 0, 0, the top of the cord, and reaches 1.3 times the size with the
 * tassel. The parts meet edge to edge at 0.24, 0.32, 0.92 and 1, so moving one edge means moving
 * its neighbour. The ribs come after the red body and the bead after the tassel, so that they lie
 * on top.
 */
export const lantern = (size: number) => () =>
  line(`M0 0V${size * 0.24}`, C.ink, 4) +
  shape(`M${-size * 0.2} ${size * 0.24}H${size * 0.2}V${size * 0.32}H${-size * 0.2}Z`, C.gold, 3) +
  shape(
    `M${-size * 0.2} ${size * 0.32}Q${-size * 0.56} ${size * 0.62} ${-size * 0.2} ${size * 0.92}H${size * 0.2}Q${size * 0.56} ${size * 0.62} ${size * 0.2} ${size * 0.32}Z`,
    C.red,
    4,
  ) +
  line(
    `M0 ${size * 0.34}V${size * 0.9}M${-size * 0.14} ${size * 0.34}Q${-size * 0.3} ${size * 0.62} ${-size * 0.14} ${size * 0.9}M${size * 0.14} ${size * 0.34}Q${size * 0.3} ${size * 0.62} ${size * 0.14} ${size * 0.9}`,
    C.red2,
    2.6,
  ) +
  shape(`M${-size * 0.2} ${size * 0.92}H${size * 0.2}V${size}H${-size * 0.2}Z`, C.gold, 3) +
  line(`M0 ${size}V${size * 1.3}`, C.gold, 4) +
  disc(0, size * 1.06, size * 0.05, C.jade, 2);
