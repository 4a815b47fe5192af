/*
 * Builds the great skills that cover a whole team, along with the hero's strikes, the pets' spells
 * and the decoration around a hero who begins a skill, and lists them by name. Like the blows, a
 * skill is a cast of shows packed into one Actor action; `once` plays it through, while `showLoop`
 * repeats. `spots` spreads parts over the field of a team, with their start ticks staggered by
 * index or by chance. `forFigures` takes a finished puppet and wraps it, so that a skill made for
 * the screen can also be used at a figure's scale, moved aside and delayed. Whoever adds or delays
 * parts must check that the action's ticks still cover their last key.
 */
import { C, disc, light, lighter, random, shape } from '../../kit';
import { Actor, anyAction, type Show } from '../effects/actor';
import { scattered } from '../effects/families';
import { crescent, flame, halo, petal, pillar, puff, ray, rays, sigil, sparkle, spot } from '../effects/lights';
import { type Curve, keys, type Puppet, wave } from '../puppet';
import { arrow, bang, blossom, cleaver, cracks, dragonHead, dragonLink, dragonTail, gash, lightning, stone } from './forms';

// Great skills, in px of the screen. The middle of a team is at (0, 0): it stands 130 to each side, from -230 to 230. What
// moves goes to the left.

const once = (ticks: number, ...cast: (Show | Show[])[]): Puppet =>
  new Actor().action(anyAction, ticks, cast.flat(), { once: true }).done();

/**
 * `last` must be above 24, as the fading starts at last - 14 and has to come after the key at tick
 * 10.
 */
const glare = (radius: number, colour: string, last = 40): Show => ({
  draw: spot(radius),
  tint: colour,
  moves: { scale: keys([0, 0.4], [10, 1.1], [last, 0.9]), alpha: keys([0, 0], [6, 0.9], [last - 14, 0.7], [last, 0]) },
});

/** Somewhere among the six of a team, from back to front. */
function spots(
  count: number,
  seed: string,
  make: (x: number, y: number, next: () => number, i: number) => Show | readonly Show[],
): Show[] {
  // One sequence of numbers serves all parts: x first, then y, then whatever `make` draws. An
  // extra `next()` in one part therefore moves all those after it.
  const next = random(seed);
  // Each part gets its own band of the height, and chance places it within that band. With 7 parts
  // a band is about 63 high, so the first lies between -210 and -147 and the last ends at 230.
  // Later parts thus stand further to the front. The `flat()` lets `make` return one show or
  // several.
  return Array.from({ length: count }, (_, i) => make((next() - 0.5) * 300, -210 + ((i + next()) / count) * 440, next, i)).flat();
}

const inferno = () =>
  once(
    84,
    glare(420, '#ff5a20', 80),
    spots(16, 'inferno', (x, y, next, i) => {
      // The sixteenth flame starts at 21 and is out at 71, well within the 84 ticks; the glare
      // lasts until 80 to cover them.
      const start = i * 1.4;
      const tall = 0.8 + next() * 0.5;
      return {
        draw: flame(190, i % 2 ? '#e8402a' : '#f0602a', '#ffb02e'),
        solid: true,
        x,
        y: y + 40,
        moves: {
          scaleY: keys([start, 0.1], [start + 9, tall], [start + 18, tall * 0.8], [start + 28, tall * 1.1], [start + 50, 0.1]),
          scaleX: keys([start, 0.5], [start + 9, 1], [start + 50, 0.4]),
          turn: wave(18, 6, next(), 1),
          alpha: keys([start, 0], [start + 3, 1], [start + 42, 1], [start + 50, 0]),
        },
      };
    }),
    spots(14, 'cinders', (x, y, next, i) => ({
      draw: sparkle(15),
      tint: '#ffc06a',
      x,
      moves: {
        y: keys([i * 2, y], [i * 2 + 46, y - 260 - next() * 100]),
        alpha: keys([i * 2, 0], [i * 2 + 5, 1], [i * 2 + 46, 0]),
      },
    })),
  );

/**
 * The cloud comes first and has its full size at tick 10. The first bolt appears at 8 and the
 * seventh is gone at 50, just when the cloud begins to fade quickly.
 */
const storm = () =>
  once(
    66,
    {
      draw: puff(130, '#4a4468'),
      solid: true,
      y: -420,
      moves: {
        scaleX: keys([0, 0.5], [10, 2.3]),
        scaleY: keys([0, 0.3], [10, 0.9]),
        alpha: keys([0, 0], [8, 0.95], [50, 0.9], [65, 0]),
      },
    },
    glare(400, '#8a6af0', 56),
    spots(7, 'storm', (x, y, next, i) => {
      const at = 8 + i * 5;
      // Shared by the bolt and its burst on the ground, so both flare, dim and flare again in the
      // same ticks.
      const alpha = keys([at, 0], [at + 1, 1], [at + 4, 0.4], [at + 6, 1], [at + 12, 0]);
      // The bolt is mirrored every 3 ticks, counted from the start of the skill, so that one
      // drawing seems to change its shape.
      const flicker: Record<string, Curve> = { scaleX: tick => (Math.floor(tick / 3) % 2 ? 1 : -1), alpha };
      return [
        {
          draw: lightning(520, '#8a5cf0'),
          solid: true,
          x,
          y: y + 30,
          turn: (next() - 0.5) * 14,
          moves: flicker,
        },
        {
          draw: bang(46, '#b68aff', 9),
          solid: true,
          x,
          y: y + 24,
          moves: { alpha, scale: keys([at, 0.4], [at + 3, 1.2], [at + 12, 0.8]) },
        },
      ];
    }),
  );

const arrowRain = () =>
  once(
    76,
    spots(26, 'rain', (x, y, next, i) => {
      // Between 2 and 36. An arrow needs 9 ticks to fall and has vanished 32 after its start, at
      // 68 at the latest, before the action ends at 76.
      const at = 2 + next() * 34;
      // Offsets from the place of landing, so they end at 0. The way from (230, -760) to (0, 0)
      // points at about 107 degrees, which is the turn given to the arrow below; if one changes,
      // so must the other. After landing the arrow stays stuck until at + 26.
      const fall: Record<string, Curve> = {
        x: keys([at, 230], [at + 9, 0]),
        y: keys([at, -760], [at + 9, 0]),
        alpha: keys([at, 0], [at + 2, 1], [at + 26, 1], [at + 32, 0]),
      };
      // The puff or burst shows from at + 9, the tick in which the arrow arrives.
      return [
        { draw: arrow(150), solid: true, x, y: y + 20, turn: 107, moves: fall },
        {
          draw: i % 2 ? puff(18, '#e2d3b4') : bang(22, '#ffb02e', 7),
          solid: true,
          x: x - 10,
          y: y + 62,
          moves: {
            scale: keys([at + 9, 0.4], [at + 13, 1.2], [at + 22, 0.8]),
            alpha: keys([at + 8, 0], [at + 9, 1], [at + 22, 0]),
          },
        },
      ];
    }),
  );

/**
 * Things follow in order: the moon rises and grows by tick 16, its light opens between 8 and 22,
 * and the motes sink from 8 on. The last mote is gone at 69, and the moon begins to fade at 70.
 * The halo has the same y as the moon and must be moved with it.
 */
const moonlight = () =>
  once(
    90,
    {
      // The second shape is a darker crescent laid over the left side of the disc, which makes it
      // look round. It is written for a radius of 84 and doesn't follow a change of that number.
      draw: () => disc(0, 0, 84, '#fff6d0', 0) + light('M-50 -40A70 70 0 0 0 -20 66A60 60 0 0 1 -50 -40Z', 0.35, '#e8d28a'),
      solid: true,
      y: -330,
      moves: { scale: keys([0, 0.4], [16, 1]), alpha: keys([0, 0], [12, 1], [70, 1], [88, 0]) },
    },
    {
      draw: halo(150),
      tint: '#dfe8ff',
      y: -330,
      moves: { scale: wave(45, 0.05, 0, 1, 1), alpha: keys([0, 0], [14, 1], [70, 1], [88, 0]) },
    },
    { draw: pillar(340, 560), tint: '#9fc8ff', y: 240, moves: { alpha: keys([8, 0], [22, 0.8], [68, 0.6], [86, 0]) } },
    spots(18, 'moon', (x, y, _next, i) => ({
      draw: i % 2 ? sparkle(17) : petal(11, '#dfe8ff'),
      solid: i % 2 === 0,
      x,
      moves: { y: keys([8 + i, y - 200], [52 + i, y + 60]), alpha: keys([8 + i, 0], [14 + i, 1], [44 + i, 1], [52 + i, 0]) },
    })),
  );

const explosions = () =>
  once(
    60,
    glare(420, '#ff8a2e', 50),
    spots(6, 'explosions', (x, y, next, i) => {
      // Blasts come 5 ticks apart, at 0 to 25. The smoke of the last ends at 25 + 30 = 55, within
      // the 60 ticks.
      const at = i * 5;
      // The three puffs take their height from the `next` of `spots` and not from the one
      // `scattered` offers. So the number of puffs also decides where the following blasts lie.
      return [
        {
          draw: bang(100, i % 2 ? '#ff7a2e' : '#ffb02e', 11),
          solid: true,
          x,
          y,
          moves: {
            scale: keys([at, 0.3], [at + 4, 1.1], [at + 16, 0.8]),
            alpha: keys([at, 0], [at + 1, 1], [at + 11, 1], [at + 16, 0]),
          },
        },
        ...scattered(3, `smoke ${i}`, (_, j) => ({
          draw: puff(48, j % 2 ? '#6a5a4e' : '#a08a74'),
          solid: true,
          x: x + (j - 1) * 40,
          moves: {
            y: keys([at + 6, y], [at + 30, y - 70 - next() * 40]),
            scale: keys([at + 6, 0.4], [at + 30, 1.2]),
            alpha: keys([at + 6, 0], [at + 10, 0.9], [at + 30, 0]),
          },
        })),
      ];
    }),
  );

const blossoms = () =>
  once(
    86,
    glare(300, '#ff8ab8', 80),
    spots(34, 'blossoms', (x, y, next, i) => {
      // From 0 to 34; a petal lives for 50 ticks, so the latest is gone at 84, just before the end
      // at 86.
      const at = next() * 34;
      // Each third one is a whole flower. For the petals `i % 3` is 1 or 2, so they have the two
      // paler colours and the flowers keep the strongest.
      return {
        draw: i % 3 ? petal(20, ['#f08ab0', '#f7b8cc', '#ffd8e4'][i % 3]) : blossom(24, '#f08ab0'),
        solid: true,
        moves: {
          x: keys([at, x + 360], [at + 50, x - 240]),
          // Sinks by 2.2 a tick, 110 in its whole life, from y - 60 to y + 50, and sways by up to
          // 22. The index in the sine gives neighbours different phases.
          y: tick => y - 60 + (tick - at) * 2.2 + Math.sin(tick * 0.2 + i) * 22,
          // Four speeds, 5, 8, 11 or 14 degrees a tick, keep the petals from tumbling alike.
          turn: tick => tick * (5 + (i % 4) * 3),
          alpha: keys([at, 0], [at + 6, 1], [at + 42, 1], [at + 50, 0]),
        },
      };
    }),
    [0, 1, 2].map(
      (i): Show => ({
        draw: gash(150, '#f08ab0'),
        solid: true,
        y: -130 + i * 130,
        turn: 160 + i * 40,
        moves: {
          turn: keys([16 + i * 9, -50], [26 + i * 9, 20]),
          scaleX: keys([16 + i * 9, 0.5], [21 + i * 9, 1], [30 + i * 9, 0.5]),
          alpha: keys([16 + i * 9, 0], [18 + i * 9, 1], [25 + i * 9, 1], [30 + i * 9, 0]),
        },
      }),
    ),
  );

/** Winds across the whole field. */
const dragon = () => {
  const links = 17;
  const green = '#3f9a7a';
  const belly = '#ffe9a8';
  // The path that all the parts share: 21 px to the left each tick from x = 640, in waves of 130
  // up and down around y = -20, one wave taking about 48 ticks.
  const way = (tick: number): [number, number] => [640 - tick * 21, Math.sin(tick * 0.13) * 130 - 20];
  // Puts a part on the path as it was `lag` ticks earlier, so the parts need no knowledge of each
  // other and still run through the same curves. For the first `lag` ticks the path is read at
  // negative ticks, which places the part further out to the right of 640.
  const follow = (lag: number): Record<string, Curve> => ({
    x: tick => way(tick - lag)[0],
    y: tick => way(tick - lag)[1],
    // The direction is measured from this place to the one a tick later. Heading straight left
    // gives 180, and since the drawing has been flipped to face left already, another 180 brings
    // it to 360, upright.
    turn: tick => {
      const [x, y] = way(tick - lag);
      const [nextX, nextY] = way(tick - lag + 1);
      return (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI + 180;
    },
  });
  // Drawn to the right, it is turned over to go to the left.
  const flip = (draw: () => string) => () => `<g transform="scale(-1 1)">${draw()}</g>`;
  const body = Array.from({ length: links }, (_, i): Show => {
    // The first seven links are 56 in size; from there they taper, down to 23 at the seventeenth:
    // 56 * (1 - 10 / 17).
    const size = 56 * (1 - Math.max(0, i - 6) / 17);
    // A lag of 2.9 ticks puts the links about 61 px apart along x, while a full-sized one is 112
    // long, so the front of the body overlaps without gaps. The size is rounded before it is
    // drawn, which keeps the path's numbers shorter.
    return { draw: flip(dragonLink(Math.round(size), green, belly)), solid: true, moves: follow(5 + i * 2.9) };
  });
  // The cast runs from the tail to the head, hence the reversed body; `reverse()` changes the list
  // itself, which is fine as it isn't used again. The tail lags by 54.3 ticks, so at the end, at
  // tick 110, it is near x = -530, past the team. A longer body needs more ticks.
  return once(
    110,
    {
      draw: spot(330),
      tint: '#ffd060',
      moves: { x: tick => way(tick - 14)[0], alpha: keys([0, 0], [10, 0.8], [80, 0.7], [108, 0]) },
    },
    { draw: flip(dragonTail(32, green)), solid: true, moves: follow(5 + links * 2.9) },
    ...body.reverse(),
    { draw: flip(dragonHead(92, green, belly)), solid: true, moves: follow(0) },
    spots(16, 'scales', (_, y, next, i) => ({
      draw: sparkle(22),
      tint: '#ffe9a8',
      moves: {
        x: keys([10 + i * 3, 400 - i * 44], [44 + i * 3, 460 - i * 44]),
        y: keys([10 + i * 3, y * 0.6], [44 + i * 3, y * 0.6 + 70]),
        alpha: keys([10 + i * 3, 0], [14 + i * 3, 1], [44 + i * 3, 0]),
        turn: tick => tick * next() * 6,
      },
    })),
  );
};

/**
 * Three cracks open 4 ticks apart, from back to front, the middle one turned by 180 so that it
 * doesn't repeat its neighbours. They hold until 52, when boulders and dust are gone.
 */
const quake = () =>
  once(
    70,
    [-150, 20, 190].map(
      (y, i): Show => ({
        draw: cracks(420, '#ffb04a'),
        solid: true,
        y,
        turn: i * 180,
        moves: {
          scaleX: keys([i * 4, 0.1], [i * 4 + 7, 1]),
          scaleY: keys([i * 4, 0.1], [i * 4 + 7, 0.8]),
          alpha: keys([i * 4, 0], [i * 4 + 1, 1], [52, 1], [68, 0]),
        },
      }),
    ),
    spots(14, 'boulders', (x, y, next, i) => {
      // From 4 to 18, so the boulders fly up only when the first crack is opening, and the last
      // has vanished by 51.
      const at = 4 + next() * 14;
      // Size goes by `i % 3` and form by `i % 4`, so a pair of both comes back only after 12
      // boulders. They rise 150 to 240 and land 10 below where they started.
      return {
        draw: stone(22 + (i % 3) * 8, i % 2 ? '#a08a70' : '#8a7460', `b${i % 4}`),
        solid: true,
        x,
        moves: {
          y: keys([at, y], [at + 13, y - 150 - next() * 90], [at + 30, y + 10]),
          turn: keys([at, 0], [at + 30, (next() - 0.5) * 500]),
          alpha: keys([at, 0], [at + 1, 1], [at + 28, 1], [at + 33, 0]),
        },
      };
    }),
    spots(7, 'dust', (x, y, next) => {
      // Dust starts within the first 16 ticks and lives for 36, so it is gone by 52.
      const at = next() * 16;
      return {
        draw: puff(50, '#d8c29a'),
        solid: true,
        x,
        y,
        moves: { scale: keys([at, 0.3], [at + 30, 1.3]), alpha: keys([at, 0], [at + 6, 0.85], [at + 36, 0]) },
      };
    }),
  );

/** A giant's blade comes down on who stands before its user; in the size of his figure. */
const mountainSplitter = () =>
  once(
    50,
    {
      draw: cleaver(560),
      solid: true,
      x: -20,
      y: -190,
      moves: {
        turn: keys([0, -96], [11, -112], [20, 24], [34, 24]),
        scale: keys([0, 0.4], [9, 1.05]),
        alpha: keys([0, 0], [4, 1], [32, 1], [42, 0]),
      },
    },
    {
      draw: gash(430, '#ffb02e'),
      solid: true,
      x: 40,
      y: -190,
      moves: {
        turn: keys([12, -84], [20, 0]),
        scaleX: keys([12, 0.7], [22, 0.9], [30, 0.5]),
        alpha: keys([12, 0], [15, 1], [22, 1], [30, 0]),
      },
    },
    {
      draw: bang(190, '#ff7a2e', 12),
      solid: true,
      x: 260,
      y: -70,
      moves: { scale: keys([20, 0.3], [24, 1.2], [36, 0.8]), alpha: keys([20, 0], [21, 1], [30, 1], [36, 0]) },
    },
    {
      draw: cracks(560, '#ffb04a'),
      solid: true,
      x: 260,
      y: 10,
      moves: {
        scaleX: keys([21, 0.1], [26, 1]),
        scaleY: keys([21, 0.1], [26, 0.6]),
        alpha: keys([21, 0], [22, 1], [40, 1], [49, 0]),
      },
    },
  );

/** A magic circle under the field, for pets. */
const circle = () =>
  once(
    120,
    {
      draw: sigil(250),
      tint: '#ffd27a',
      y: 60,
      moves: {
        scaleX: keys([0, 0.2], [16, 1], [104, 1.05], [118, 1.3]),
        scaleY: keys([0, 0.08], [16, 0.4], [104, 0.42], [118, 0.5]),
        alpha: keys([0, 0], [12, 1], [100, 1], [118, 0]),
      },
    },
    {
      draw: rays(300, 14),
      tint: '#ffe9b0',
      y: -60,
      moves: { turn: tick => tick * 0.7, alpha: keys([10, 0], [30, 0.7], [96, 0.7], [116, 0]) },
    },
    scattered(16, 'circle', (next, i) => ({
      draw: ray(120, 8),
      tint: '#fff0b8',
      x: Math.cos((i / 16) * Math.PI * 2) * 220,
      moves: {
        y: keys([i * 3, 60 + Math.sin((i / 16) * Math.PI * 2) * 90], [i * 3 + 50, -330 - next() * 100]),
        alpha: keys([i * 3, 0], [i * 3 + 8, 1], [i * 3 + 50, 0]),
      },
    })),
  );

/** In the size of a figure, whose drawing is twice as large as it is seen; somewhat aside, and later. */
function forFigures({ density, joints, motions, ...rest }: Puppet, x = 0, later = 0): Puppet {
  // Doubles the puppet without touching its drawings: a new root joint with scale 2 becomes the
  // parent of the joints that had none, and half the density goes with it. The name `large` must
  // not be taken in the puppet. For a delay the action gets longer and the curves are read at
  // `tick - later`, so they see negative ticks at first. Shows that are to stay hidden until then
  // need an alpha that begins at 0.
  return {
    ...rest,
    density: density / 2,
    joints: [
      { name: 'large', parent: null, x, y: 0, scale: 2 },
      ...joints.map(joint => ({ ...joint, parent: joint.parent ?? 'large' })),
    ],
    motions: motions.map(({ ticks, moves, ...motion }) => ({
      ...motion,
      ticks: ticks + later,
      moves: Object.fromEntries(
        Object.entries(moves).map(([name, curve]): [string, Curve] => [name, tick => curve(tick - later)]),
      ),
    })),
  };
}

/** The hero's own strike, at his feet and in the size of his figure; he looks to the right. */
const sweep = () =>
  once(
    34,
    [0, 5].map(
      (at, i): Show => ({
        draw: gash(330 - i * 60, i ? '#ffd27a' : '#f08a2c', 1.4),
        solid: true,
        x: 60,
        y: -120,
        moves: {
          x: keys([at, -40], [at + 18, 420]),
          scaleX: keys([at, 0.3], [at + 6, 0.8], [at + 22, 0.6]),
          scaleY: keys([at, 0.4], [at + 8, 1], [at + 22, 1.15]),
          alpha: keys([at, 0], [at + 3, 1], [at + 13, 1], [at + 22, 0]),
        },
      }),
    ),
    {
      draw: halo(260),
      tint: '#ffe0a0',
      moves: { scaleX: keys([0, 0.2], [22, 1.3]), scaleY: keys([0, 0.06], [22, 0.4]), alpha: keys([0, 0], [3, 1], [22, 0]) },
    },
  );

/** Speed lines behind one who rushes forward. */
const rush = () =>
  once(
    30,
    scattered(9, 'rush', (next, i) => ({
      draw: ray(260, 15),
      tint: '#fff0c8',
      x: -40,
      y: -20 - i * 32,
      turn: -90,
      moves: {
        x: keys([next() * 8, 90], [18 + next() * 8, -260]),
        scaleY: keys([0, 0.3], [12, 1], [28, 0.5]),
        alpha: keys([0, 0], [4, 1], [16, 0.9], [28, 0]),
      },
    })),
    scattered(4, 'heels', (_, i) => ({
      draw: puff(34, '#e2d3b4'),
      solid: true,
      moves: {
        x: keys([i * 2, -40], [i * 2 + 22, -190 - i * 20]),
        scale: keys([i * 2, 0.4], [i * 2 + 22, 1.2]),
        alpha: keys([i * 2, 0], [i * 2 + 3, 0.9], [i * 2 + 22, 0]),
      },
    })),
  );

// Behind and before the hero who is shown when his skill begins; all over the screen.

const SHOW = 60;
/**
 * Without `once`, so it repeats after SHOW ticks; curves written as formulas must fit that length.
 */
const showLoop = (...cast: (Show | Show[])[]): Puppet => new Actor().action(anyAction, SHOW, cast.flat()).done();

const showBack = () => {
  // The band rises by 120 over its width of 800, a slope of about 8.5 degrees. The speed lines
  // depend on it, in their turn and in their way.
  const band = () =>
    shape('M-400 -70L400 -190V20L-400 140Z', '#7a2320', 0) + shape('M-400 -62L400 -182V-168L-400 -48Z', C.gold, 0);
  return showLoop(
    { draw: band, solid: true },
    scattered(16, 'speed', (next, i) => {
      const y = -150 + (i / 16) * 230;
      const shift = next() * SHOW;
      // Runs from -1 to 1 twice in a loop. After 60 ticks `tick * 2` has grown by 120, a multiple
      // of SHOW, so the lines continue where they were, whatever their shift.
      const at = (tick: number) => (((tick * 2 + shift) % SHOW) / SHOW) * 2 - 1;
      // The turn of -98.5 is -90 for lying flat and -8.5 for the slope, and 78 / 520 is the same
      // 0.15 as 120 / 800, so lines move along the band. The fourth power keeps them bright for
      // most of the way and brings alpha to 0 at both ends, hiding the jump from one side to the
      // other.
      return {
        draw: ray(330, 9),
        tint: i % 3 ? '#ffb070' : '#fff0c8',
        turn: -98.5,
        moves: { x: tick => at(tick) * -520, y: tick => y + at(tick) * 78, alpha: tick => 1 - Math.abs(at(tick)) ** 4 },
      };
    }),
    { draw: spot(320), tint: '#ff9a50', x: -120, moves: { scale: wave(SHOW, 0.06, 0, 1, 1) } },
  );
};

/** Its lower part lies over the cut edge of the hero's picture, and under the name of his skill. */
const showFront = () => {
  // Has the same slope as the band behind the hero, 120 over 800, so the two run parallel. The
  // gold lines lie over its upper and lower edges.
  const strip = () =>
    shape('M-400 10L400 -110V26L-400 146Z', '#5a1815', 0) +
    shape('M-400 2L400 -118V-106L-400 14ZM-400 138L400 18V30L-400 150Z', C.gold, 0);
  return showLoop(
    { draw: strip, solid: true },
    scattered(12, 'front', (next, i) => ({
      draw: i % 3 ? sparkle(20) : petal(14, '#ffb070'),
      solid: i % 3 === 0,
      y: -110 + next() * 220,
      moves: {
        x: tick => 400 - ((tick * 13 + (i * 800) / 12) % 800),
        // 12 degrees a tick make 720 in a loop of 60, two full turns, so the angle fits when the
        // loop starts again.
        turn: tick => tick * 12,
        alpha: () => 0.9,
      },
    })),
  );
};

// A fighter who vanishes after his blow.

const vanish = (colour: string) => () =>
  once(
    26,
    scattered(7, colour, (next, i) => ({
      draw: puff(34, lighter(colour, i % 2 ? 0.25 : 0)),
      solid: true,
      x: (next() - 0.5) * 64,
      y: -18 - i * 20,
      moves: {
        x: keys([0, 0], [24, (next() - 0.5) * 80]),
        scale: keys([0, 0.4], [8, 1], [24, 1.2]),
        alpha: keys([0, 0], [3, 0.95], [12, 0.8], [24, 0]),
      },
    })),
    { draw: spot(110), tint: colour, y: -76, moves: { alpha: keys([0, 0], [3, 1], [20, 0]) } },
  );

/** A cut that its user carries with him, in px of the screen. */
const phantomCut = (colour: string, turn: number) => () =>
  once(
    30,
    [0, 5, 10].map(
      (at, i): Show => ({
        draw: i === 1 ? crescent(110) : gash(110, colour),
        solid: i !== 1,
        tint: i === 1 ? colour : undefined,
        x: 46,
        y: -78,
        turn: turn + i * 64,
        moves: {
          turn: keys([at, -60], [at + 8, 30]),
          scaleX: keys([at, 0.4], [at + 4, 1], [at + 14, 0.5]),
          alpha: keys([at, 0], [at + 1, 1], [at + 8, 1], [at + 14, 0]),
        },
      }),
    ),
  );

/**
 * Functions by name, so a puppet is built when it is called for. `vanish` and `phantomCut` take
 * their settings here and return such a function, whereas the pets' skills are wrapped, because
 * `forFigures` needs a finished puppet.
 */
export const greatSkills: Record<string, () => Puppet> = {
  huo_large: inferno,
  lei_large: storm,
  jianyu_large: arrowRain,
  yuehua_large: moonlight,
  baozha_large: explosions,
  hua_large: blossoms,
  long_large: dragon,
  liedi_large: quake,
  pishan: mountainSplitter,
  // What a pet calls up: the field hears it for two seconds before it strikes.
  shenshou_zhen: () => forFigures(circle()),
  // Moved 430 to the left and delayed by 84 ticks, so the first bolt falls at 8 + 84 = 92 and the
  // action grows from 66 to 150 ticks.
  shenshou_lei: () => forFigures(storm(), -430, 84),
  // The first blast comes at 108, as the explosions start without a lead of their own, and the
  // action lasts 60 + 108 = 168 ticks.
  shenshou_po: () => forFigures(explosions(), -430, 108),
  hengsao: sweep,
  tuzhen: rush,
  Skill_B: showBack,
  Skill_F: showFront,
  HuanYing_skill_a: vanish('#7a5cb0'),
  HuanYing_skill_b: vanish('#7a5cb0'),
  HuanYing_skill: phantomCut('#b073dc', -20),
  HuanYing_skill2: phantomCut('#5d9fe0', 40),
  XueRen_skill1: phantomCut('#7cc8ff', 0),
  XueRen_skill2: phantomCut('#9fe0ff', 60),
  XueRen_skill3: phantomCut('#dff4ff', -40),
};
