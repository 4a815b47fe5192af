/*
 * Builds the short puppets that play over the one who is struck, and hands them out by name
 * through the table at the end. A builder lists its shows, drawings with curves over ticks, and
 * `once` packs them into an Actor with a single action. Shared makers supply the flash, the cut,
 * the ripple and the flying bits, and most take a start tick so that parts can follow one another.
 * Places and angles in `moves` are offsets from the show's own x, y and turn. Scattered parts draw
 * their numbers from a named seed, so adding or reordering `next()` calls changes the numbers that
 * follow.
 */
import { lighter } from '../../kit';
import type { Show } from '../effects/actor';
import { Actor, anyAction } from '../effects/actor';
import { scattered, sparks } from '../effects/families';
import { flame, halo, petal, pillar, puff, ray, shard, sparkle, spot } from '../effects/lights';
import { keys, type Puppet, wave } from '../puppet';
import { bang, blossom, bubble, cracks, gash, leaf, lightning, spike, stone, trigrams } from './forms';

// What a blow looks like on the one it strikes, in the size of his own figure: his feet are at (0, 0), his head at -300.
// The blow comes from the right.

const CHEST = -150;

/**
 * A cast may mix single shows with lists of them, as `scattered` and `debris` give; `flat()` opens
 * one level, so a list within a list would not be unpacked.
 */
const once = (ticks: number, ...cast: (Show | Show[])[]): Puppet =>
  new Actor().action(anyAction, ticks, cast.flat(), { once: true }).done();

/** Appears at once, a little too large, and shrinks away. */
const burst = (at: number, last = 14, size = 1) => ({
  scale: keys([at, 0.35 * size], [at + 3, 1.18 * size], [at + 7, size], [at + last, 0.7 * size]),
  alpha: keys([at, 0], [at + 1, 1], [at + last - 4, 1], [at + last, 0]),
});

/**
 * The flash of light behind a blow: it peaks 4 ticks after `at` and is gone after 16, however long
 * the whole blow lasts.
 */
const glare = (radius: number, colour: string, at = 0, y = CHEST): Show => ({
  draw: spot(radius),
  tint: colour,
  y,
  moves: { scale: keys([at, 0.4], [at + 4, 1.2], [at + 16, 0.8]), alpha: keys([at, 0], [at + 2, 1], [at + 16, 0]) },
});

/** A wave that runs over the ground. */
const ripple = (radius: number, colour: string, at = 0, last = 20): Show => ({
  draw: halo(radius),
  tint: colour,
  moves: {
    scaleX: keys([at, 0.15], [at + last, 1.1]),
    scaleY: keys([at, 0.05], [at + last, 0.36]),
    alpha: keys([at, 0], [at + 2, 1], [at + last, 0]),
  },
});

/** Bits that fly away from the blow and fall. */
const debris = (count: number, size: number, draw: (i: number) => () => string, seed: string, at = 2, y = CHEST): Show[] =>
  scattered(count, seed, (next, i) => {
    // Negative, from -47.5 to -190, so the bits fly to the left, away from a blow that comes from
    // the right.
    const way = (-0.25 - next() * 0.75) * 190;
    const top = 40 + next() * 130;
    const end = at + 22 + next() * 8;
    // Each fourth bit (i = 3, 7, ...) goes back to the right at 60% of the distance: a way of -100
    // becomes 60. The last key of y takes back the starting height, so the bits land at the feet:
    // with y = -150 and size 14 the offset ends at 144.4, which is 5.6 above the ground.
    return {
      draw: draw(i),
      solid: true,
      y,
      moves: {
        x: keys([at, 0], [end, i % 4 === 3 ? -way * 0.6 : way]),
        y: keys([at, 0], [at + 8, -top], [end, -y - size * 0.4]),
        turn: keys([at, 0], [end, (next() - 0.5) * 700]),
        alpha: keys([at, 0], [at + 1, 1], [end - 4, 1], [end, 0]),
      },
    };
  });

/** A cut, from upper right to lower left. */
const cut = (at: number, turn: number, colour: string, size = 150): Show => ({
  draw: gash(size, colour),
  solid: true,
  y: CHEST,
  x: 30,
  turn: turn + 180,
  moves: {
    turn: keys([at, -54], [at + 7, 16], [at + 13, 24]),
    scaleX: keys([at, 0.5], [at + 4, 1], [at + 13, 0.5]),
    scaleY: keys([at, 0.5], [at + 5, 1.06], [at + 13, 1.15]),
    alpha: keys([at, 0], [at + 1, 1], [at + 8, 1], [at + 13, 0]),
  },
});

/**
 * The colour is also the seed, so blows of different colours scatter differently. The y is
 * overwritten to move the sparks to the chest.
 */
const spark = (colour: string) => sparks(9, { size: 150, colour, seed: colour }, 2, 22).map(show => ({ ...show, y: CHEST }));

const slashed = () =>
  once(
    30,
    glare(170, '#ffb04a'),
    cut(0, -24, '#f08a2c'),
    { draw: bang(74, '#ffb02e'), solid: true, y: CHEST, moves: burst(3) },
    spark('#ffcf6a'),
  );

/**
 * The second cut leans the other way and starts at tick 6, while the first is visible until 13, so
 * the two are seen crossing. The burst at 8 falls between them.
 */
const doubleSlashed = () =>
  once(
    36,
    glare(190, '#c080ff'),
    cut(0, -40, '#8a50d8', 170),
    cut(6, 36, '#b073dc', 170),
    { draw: bang(84, '#b073dc'), solid: true, y: CHEST, moves: burst(8) },
    spark('#d8a8ff'),
  );

/** The point goes right through. */
const pierced = () =>
  once(
    28,
    glare(150, '#ffcf5a'),
    {
      draw: ray(420, 26),
      tint: '#ffe9a8',
      y: CHEST,
      x: 150,
      turn: -90,
      moves: {
        scaleY: keys([0, 0.2], [5, 1], [14, 1.15]),
        scaleX: keys([0, 1], [14, 0.2]),
        alpha: keys([0, 1], [8, 1], [15, 0]),
      },
    },
    { draw: bang(66, '#ff7a3a', 8), solid: true, y: CHEST, moves: burst(2) },
    {
      draw: halo(120),
      tint: '#ffe0a0',
      y: CHEST,
      moves: { scaleX: keys([2, 0.1], [16, 0.45]), scaleY: keys([2, 0.2], [16, 1.1]), alpha: keys([2, 0], [3, 1], [16, 0]) },
    },
    spark('#ffd98a'),
  );

/**
 * No blade here, so the burst starts at once instead of waiting for a cut to arrive. The dust
 * starts at -20, near the ground, rather than at the chest.
 */
const bashed = () =>
  once(
    32,
    glare(170, '#9fd0ff'),
    { draw: bang(96, '#5d9fe0', 8), solid: true, y: CHEST, moves: burst(0, 16) },
    ripple(170, '#dfeeff', 2),
    debris(4, 14, () => puff(26, '#e2d3b4'), 'dust', 2, -20),
    spark('#cfe6ff'),
  );

const shot = () =>
  once(
    24,
    { draw: bang(50, '#ffb02e', 7), solid: true, y: CHEST, moves: burst(0, 12) },
    {
      draw: ray(210, 16),
      tint: '#fff0b8',
      y: CHEST,
      x: 60,
      turn: -90,
      moves: { scaleY: keys([0, 0.4], [6, 1]), alpha: keys([0, 1], [9, 0]) },
    },
    debris(3, 8, () => ray(34, 8), 'splinter', 1),
  );

const exploded = () =>
  once(
    46,
    glare(260, '#ff8a2e'),
    { draw: bang(130, '#ff7a2e', 11), solid: true, y: CHEST, moves: burst(0, 16, 1.1) },
    ripple(260, '#ffd9a0', 0, 24),
    scattered(9, 'smoke', (next, i) => {
      // Nine puffs, 40 degrees apart. The ring is flattened and lifted by 70, so the lowest ends
      // 20 below the chest and the highest 160 above it.
      const angle = (i / 9) * Math.PI * 2;
      const end = 30 + next() * 12;
      return {
        draw: puff(52, i % 2 ? '#6a5a4e' : '#a08a74'),
        solid: true,
        y: CHEST,
        moves: {
          x: keys([4, 0], [end, Math.cos(angle) * 130]),
          y: keys([4, 0], [end, Math.sin(angle) * 90 - 70]),
          scale: keys([4, 0.3], [14, 1], [end, 1.25]),
          alpha: keys([4, 0], [7, 1], [end - 12, 0.8], [end, 0]),
        },
      };
    }),
    debris(6, 14, i => stone(13, '#8d8374', `s${i}`), 'stones'),
  );

const burnt = () =>
  once(
    48,
    glare(240, '#ff6a2a', 0, -110),
    ripple(190, '#ffb060', 0),
    scattered(9, 'flames', (next, i) => {
      const x = (i / 8 - 0.5) * 190;
      // The middle flame, i = 4, starts at once and the outermost 6 ticks later, so the fire
      // spreads outwards.
      const start = Math.abs(i - 4) * 1.5;
      // Flames shrink towards the sides: the factor is 1.3 at x = 0 and about 0.67 at x = 95,
      // before chance changes it by up to 15% either way.
      const tall = (1.3 - Math.abs(x) / 150) * (0.85 + next() * 0.3);
      return {
        draw: flame(230, i % 2 ? '#e8402a' : '#f0602a', '#ffb02e'),
        solid: true,
        x,
        y: 6,
        moves: {
          scaleY: keys([start, 0.1], [start + 8, tall], [start + 14, tall * 0.8], [start + 22, tall], [start + 34, 0.1]),
          scaleX: keys([start, 0.4], [start + 8, 0.8], [start + 34, 0.3]),
          turn: wave(14, 5, next(), 1),
          alpha: keys([start, 0], [start + 2, 1], [start + 26, 1], [start + 34, 0]),
        },
      };
    }),
    sparks(12, { size: 190, colour: '#ffb04a', seed: 'embers' }, 5, 34).map(show => ({ ...show, y: -90 })),
  );

const frozen = () =>
  once(
    56,
    glare(240, '#7cc8ff', 0, -100),
    ripple(200, '#cfeeff', 0),
    scattered(9, 'shards', (next, i) => {
      const off = Math.abs(i - 4);
      const tall = (1.3 - off * 0.2) * (0.85 + next() * 0.3);
      // The shards rise from the middle outwards, as the early keys count from `off`. The late
      // ones, from tick 40, are the same for all nine, so they break together. The last shard is
      // up at tick 12, which keeps the keys in rising order.
      return {
        draw: shard(230, '#5db4f0'),
        solid: true,
        x: (i - 4) * 30,
        y: 8,
        turn: (i - 4) * 10,
        moves: {
          scaleY: keys([off, 0], [off + 5, tall * 1.14], [off + 8, tall], [40, tall], [45, tall * 0.3]),
          scaleX: keys([off, 0.5], [off + 5, 1], [40, 1], [45, 1.3]),
          alpha: keys([off, 0], [off + 1, 1], [41, 1], [46, 0]),
        },
      };
    }),
    debris(7, 10, i => (i % 2 ? blossom(15, '#f08ab0') : shard(30, '#9fd8ff')), 'ice', 40, -120),
  );

const struck = () => {
  const strike = (at: number, x: number, turn: number): Show => ({
    draw: lightning(640, '#8a5cf0'),
    solid: true,
    x,
    y: 8,
    turn,
    moves: {
      // Mirrors the bolt every 3 ticks, so a single drawing flickers between two shapes. It counts
      // from the start of the blow and not from `at`, so all three bolts flip in step.
      scaleX: tick => (Math.floor(tick / 3) % 2 ? 1 : -1),
      alpha: keys([at, 0], [at + 1, 1], [at + 4, 0.4], [at + 6, 1], [at + 11, 0]),
    },
  });
  // The bolts start at 0, 7 and 13 and take 11 ticks each, so the next one strikes before the last
  // has faded.
  return once(
    42,
    glare(280, '#a070ff', 0, -80),
    strike(0, 0, 0),
    strike(7, -44, 6),
    strike(13, 46, -7),
    { draw: bang(80, '#b68aff', 9), solid: true, y: -40, moves: burst(1, 16) },
    ripple(220, '#d8c0ff', 1, 22),
    spark('#e8d8ff'),
  );
};

/**
 * The first colour goes to the whole flowers and the glare keeps its own. The list must not be
 * empty, since `i % 0` is NaN and would pick no colour.
 */
const petals = (colours: string[]) =>
  once(
    54,
    glare(200, '#ff9ac0'),
    scattered(18, 'whirl', (next, i) => {
      const start = i * 1.1;
      const from = next() * Math.PI * 2;
      const wide = 70 + next() * 70;
      const end = start + 32;
      // The angle on the spiral: 1.3 turns within the 32 ticks for which a petal lives.
      const round = (tick: number) => from + ((tick - start) / 32) * Math.PI * 2.6;
      return {
        draw: i % 3 ? petal(17, colours[i % colours.length]) : blossom(17, colours[0]),
        solid: true,
        moves: {
          x: tick => Math.cos(round(tick)) * wide,
          // The circle is pressed to 0.3 of its width to look like one seen from the side, while
          // its middle climbs from -20 to -290, about the height of the head.
          y: tick => Math.sin(round(tick)) * wide * 0.3 - 20 - ((tick - start) / 32) * 270,
          turn: tick => tick * 14,
          alpha: keys([start, 0], [start + 3, 1], [end - 6, 1], [end, 0]),
        },
      };
    }),
    cut(6, -20, '#f08ab0', 140),
    cut(20, 30, '#f0a8c4', 140),
  );

const poisoned = () =>
  once(
    58,
    glare(220, '#78c850', 0, -100),
    scattered(11, 'miasma', (next, i) => {
      const start = next() * 12;
      const x = (next() - 0.5) * 190;
      // At most 12 + 42 = 54, so the last puff has faded before the action ends at 58.
      const end = start + 42;
      return {
        draw: puff(58, ['#7fae4a', '#5f8f4a', '#8a6ab0'][i % 3]),
        solid: true,
        x,
        moves: {
          x: keys([start, 0], [end, (next() - 0.5) * 60]),
          y: keys([start, -10], [end, -150 - next() * 130]),
          scale: keys([start, 0.3], [start + 14, 1], [end, 1.2]),
          alpha: keys([start, 0], [start + 5, 0.9], [end - 14, 0.7], [end, 0]),
        },
      };
    }),
    scattered(7, 'bubbles', (next, i) => ({
      draw: bubble(11 + (i % 3) * 4, '#b8e070'),
      solid: true,
      x: (next() - 0.5) * 170,
      moves: {
        y: keys([i * 4, -20], [i * 4 + 26, -240]),
        alpha: keys([i * 4, 0], [i * 4 + 3, 1], [i * 4 + 22, 1], [i * 4 + 26, 0]),
      },
    })),
  );

/** The only one that does good. */
const healed = () =>
  once(
    70,
    {
      draw: pillar(170, 330),
      tint: '#7fe09a',
      moves: { scaleX: keys([0, 0.2], [10, 1], [50, 0.8], [66, 0.1]), alpha: keys([0, 0], [8, 0.9], [48, 0.7], [66, 0]) },
    },
    ripple(170, '#b8ffc8', 0, 26),
    ripple(170, '#b8ffc8', 20, 26),
    scattered(14, 'leaves', (next, i) => {
      const start = i * 3;
      // The last leaf starts at 39 and ends at 69, one tick before the action does; more leaves or
      // a wider spacing need a longer action.
      const end = start + 30;
      // `solid` follows the choice of drawing: the sparkles, each third one, are light and the
      // leaves are not. Both conditions must change together.
      return {
        draw: i % 3 === 2 ? sparkle(24) : leaf(17, i % 2 ? '#5fc874' : '#9fe07a'),
        solid: i % 3 !== 2,
        x: (next() - 0.5) * 170,
        moves: {
          x: wave(26, 16, next()),
          y: keys([start, 0], [end, -230 - next() * 80]),
          turn: wave(30, 50, next()),
          alpha: keys([start, 0], [start + 4, 1], [end - 8, 1], [end, 0]),
        },
      };
    }),
  );

/** Rocks break out of the ground. */
const split = () =>
  once(
    56,
    {
      draw: cracks(330, '#ffb04a'),
      solid: true,
      moves: { scaleX: keys([0, 0.2], [6, 1]), scaleY: keys([0, 0.1], [6, 0.7]), alpha: keys([0, 1], [40, 1], [54, 0]) },
    },
    scattered(6, 'rocks', (next, i) => {
      const start = 2 + next() * 5;
      const tall = 0.7 + next() * 0.5;
      // Rocks come up at different times, the latest standing by tick 15, but all sink from 36 to
      // 48. They lean outwards by 7 degrees for each step from the middle.
      return {
        draw: spike(230, i % 2 ? '#a08a70' : '#8a7460'),
        solid: true,
        x: (i - 2.5) * 42,
        y: 8,
        turn: (i - 2.5) * 7,
        moves: {
          scaleY: keys([start, 0], [start + 5, tall * 1.15], [start + 8, tall], [36, tall], [48, 0]),
          alpha: keys([start, 0], [start + 1, 1], [44, 1], [48, 0]),
        },
      };
    }),
    debris(8, 13, i => stone(14, '#a08a70', `r${i}`), 'rubble', 4, -60),
    debris(5, 13, () => puff(34, '#d8c29a'), 'dust', 2, -10),
  );

/** The signs of change close round him. */
const enclosed = () =>
  once(
    56,
    glare(230, '#ffd070', 4),
    {
      draw: trigrams(150, '#6a3f9a'),
      solid: true,
      y: CHEST,
      moves: {
        turn: keys([0, -220], [24, 0], [50, 30]),
        scale: keys([0, 2.2], [14, 1], [38, 0.95], [46, 0.2]),
        alpha: keys([0, 0], [6, 0.9], [40, 0.9], [46, 0]),
      },
    },
    { draw: bang(96, '#b073dc'), solid: true, y: CHEST, moves: burst(38, 15) },
    ripple(200, '#e8c8ff', 38, 16),
  );

const star = (colour: string) =>
  sparkle(40) && ({ draw: sparkle(60), tint: lighter(colour, 0.3), y: CHEST, moves: burst(0, 12) } as Show);

/**
 * The values are functions, so a puppet is built when one is called and not when the table is
 * loaded. A name that isn't listed gives undefined.
 */
export const blows: Record<string, () => Puppet> = {
  dao_hit: slashed,
  qiang_hit: pierced,
  dun_hit: bashed,
  jian_hit: shot,
  huanying_hit: doubleSlashed,
  baozha_hit: exploded,
  huo_hit: burnt,
  bing_hit: frozen,
  lei_hit: struck,
  // Wrapped, because the builder needs its colours; three of them fit the `i % 3` by which flowers
  // and petals are told apart.
  luohua: () => petals(['#f08ab0', '#f7b8cc', '#ffd8e4']),
  duwu: poisoned,
  zhiliao: healed,
  lieshi_hit: split,
  bagua_hit: enclosed,
  xing_hit: () => once(16, star('#ffe27a')),
};
