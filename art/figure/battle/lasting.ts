/*
 * Builds the puppets for lasting conditions such as fire, frost or bleeding, and for a floating
 * weapon, out of shows: a drawing, a place and curves over time. Most builders pass their shows to
 * loop, which runs them over TICKS; the shield and the weapon set up an Actor of their own. stream
 * supplies the sparks, bubbles and drops: its particles are i / count of a cycle apart and have
 * faded out at 70% of it, the moment their travel ends, so the jump back to the start is unseen.
 * Negative y is up.
 */
import { disc, light, lighter, shape } from '../../kit';
import { Actor, anyAction, type Show } from '../effects/actor';
import { pulse, scattered } from '../effects/families';
import { flame, halo, pillar, ray, shard, sigil, sparkle, spot } from '../effects/lights';
import { keys, type Puppet, wave } from '../puppet';
import { divineArms } from './arms';
import { bubble, drop } from './forms';

// What stays on a fighter, in px of the screen: he is 155 high, and the effect stands at his feet.

const TICKS = 72;
/**
 * Takes single shows and arrays of them alike, since flat opens one level. Curves should come
 * round within TICKS, or the effect jumps where it repeats.
 */
const loop = (...cast: (Show | Show[])[]): Puppet => new Actor(1.5).action(anyAction, TICKS, cast.flat()).done();

/** Rises or falls again and again. */
const stream = (
  count: number,
  seed: string,
  from: number,
  to: number,
  wide: number,
  look: (i: number) => Partial<Show>,
): Show[] =>
  scattered(count, seed, (next, i) => ({
    draw: sparkle(8),
    x: (next() - 0.5) * wide,
    ...look(i),
    moves: {
      y: pulse(TICKS, i / count, keys([0, from], [TICKS * 0.7, to])),
      alpha: pulse(TICKS, i / count, keys([0, 0], [6, 1], [TICKS * 0.55, 1], [TICKS * 0.7, 0])),
      scale: pulse(TICKS, i / count, keys([0, 0.5], [12, 1])),
    },
  }));

/**
 * Six flames stand 15 apart around the middle: (i - 2.5) * 15 runs from -37.5 to 37.5. Their waves
 * of 24 and 36 ticks fit 3 and 2 times into the loop's 72, so a new value of TICKS needs new
 * values here too.
 */
const burning = () =>
  loop(
    { draw: spot(60), tint: '#ff6a2a', y: -26, moves: { alpha: wave(TICKS, 0.12, 0, 3, 0.5) } },
    scattered(6, 'burning', (next, i) => ({
      draw: flame(52, '#f0602a', '#ffb02e'),
      solid: true,
      x: (i - 2.5) * 15,
      y: 4 + (i % 2) * 4,
      moves: { scaleY: wave(24, 0.25, next(), 1, 0.8 + next() * 0.3), turn: wave(36, 7, next(), 1) },
    })),
    stream(5, 'cinders', -30, -130, 70, () => ({ draw: sparkle(6), tint: '#ffc06a' })),
  );

/** Ice up to the chest: the face is still seen. */
const iced = () => {
  const block = () =>
    shape('M-44 6L-50 -40L-34 -66L-12 -56L8 -84L28 -58L46 -62L50 -20L42 6Z', '#9fd8ff', 3) +
    light('M-38 -36L-30 -56L-14 -46L-22 0L-36 2Z', 0.5) +
    light('M10 -70L22 -52L14 -6L4 -4Z', 0.4);
  return loop(
    { draw: halo(60), tint: '#cfeeff', moves: { scaleY: () => 0.32, alpha: () => 0.8 } },
    { draw: block, solid: true, moves: { alpha: () => 0.78 } },
    [-1, 1].map((side): Show => ({ draw: shard(46, '#5db4f0'), solid: true, x: side * 44, y: 8, turn: side * 24 })),
    stream(4, 'frost', -20, -90, 90, () => ({ draw: sparkle(9) })),
  );
};

/**
 * The sizes 4, 6 and 8 take turns while the two colours alternate, so a pair comes back only after
 * six bubbles.
 */
const poisoned = () =>
  loop(
    { draw: spot(56), tint: '#78c850', y: -50, moves: { alpha: wave(TICKS, 0.12, 0, 2, 0.3) } },
    stream(7, 'poison', 0, -130, 76, i => ({ draw: bubble(4 + (i % 3) * 2, i % 2 ? '#a8d860' : '#8a6ab0'), solid: true })),
  );

/**
 * Runs from -96 to 0, so the stream that lifts bubbles and sparks elsewhere lets these drops fall.
 */
const bleeding = () => loop(stream(6, 'blood', -96, 0, 54, i => ({ draw: drop(5 + (i % 2) * 2, '#d8362a'), solid: true })));

/** A soul waits to come back. */
const awaiting = () =>
  loop(
    {
      draw: pillar(70, 190),
      tint: '#ffe08a',
      moves: { scaleX: wave(TICKS, 0.12, 0, 1, 0.8), alpha: wave(TICKS, 0.15, 0.3, 1, 0.6) },
    },
    { draw: sigil(60), tint: '#ffd27a', moves: { scaleY: () => 0.34 } },
    stream(8, 'soul', 0, -170, 80, i => ({ draw: i % 2 ? sparkle(9) : ray(26, 2.4), tint: '#fff0b8' })),
  );

/**
 * Not built with loop, as it runs 44 ticks with once set. Both shows are down to alpha 0 by tick
 * 43, so nothing visible is cut off at the end.
 */
const shielded = () => {
  // Centred at -78 with a radius of 84, the dome spans -162 to 6 and so encloses a fighter's whole
  // height.
  const dome = () => disc(0, -78, 84, '#9fd8ff', 3) + light('M-56 -100A70 70 0 0 1 -4 -148Z', 0.8);
  return new Actor(1.5)
    .action(
      anyAction,
      44,
      [
        {
          draw: dome,
          solid: true,
          moves: { scale: keys([0, 0.6], [6, 1.06], [10, 1]), alpha: keys([0, 0], [4, 0.45], [30, 0.4], [43, 0]) },
        },
        {
          draw: halo(90),
          tint: '#cfeeff',
          y: -78,
          moves: { scale: keys([0, 0.6], [8, 1.05]), alpha: keys([0, 0], [4, 1], [42, 0]) },
        },
      ],
      { once: true },
    )
    .done();
};

/** Words are of no use: nobody hears them. */
const silenced = () => {
  const mark = () => disc(0, 0, 17, '#b5302a', 3) + shape('M-10 -3H10V3H-10Z', '#fff4d8', 0);
  return loop({ draw: mark, solid: true, moves: { scale: wave(TICKS, 0.08, 0, 2, 1), y: wave(TICKS, 2, 0, 1) } });
};

/**
 * side / 3 puts the three marks a third of a cycle apart, so they bob one after another and not
 * together.
 */
const afraid = () =>
  loop(
    [-1, 0, 1].map(
      (side): Show => ({
        draw: () => shape('M0 -16Q10 -2 0 12Q-10 -2 0 -16Z', '#8a6ab0', 2),
        solid: true,
        x: side * 20,
        moves: { y: wave(TICKS, 5, side / 3, 2), alpha: wave(TICKS, 0.2, side / 3, 2, 0.8) },
      }),
    ),
  );

/** Under him whose turn it is. */
const acting = () =>
  loop(
    { draw: halo(74), tint: '#ffd24a', moves: { scaleX: wave(TICKS, 0.06, 0, 3, 1), scaleY: wave(TICKS, 0.02, 0, 3, 0.36) } },
    { draw: spot(78), tint: '#ffb02e', moves: { scaleY: () => 0.32, alpha: wave(TICKS, 0.2, 0, 3, 0.8) } },
    stream(6, 'acting', 0, -90, 110, () => ({ draw: sparkle(8), tint: '#ffe9a0' })),
  );

/** Along the energy bar of a fighter: his great skill is ready. */
const ready = () =>
  loop(
    { draw: spot(16), tint: '#7cc8ff', moves: { scaleX: wave(TICKS, 0.3, 0, 2, 3.2), scaleY: wave(TICKS, 0.1, 0.3, 2, 0.6) } },
    {
      draw: spot(9),
      tint: lighter('#7cc8ff', 0.6),
      moves: { x: keys([0, -42], [TICKS * 0.6, 42]), alpha: keys([0, 0], [6, 1], [TICKS * 0.5, 1], [TICKS * 0.6, 0]) },
    },
  );

/** Floats beside its bearer; twice as large as it is seen. */
export function divineWeapon(id: string): Puppet {
  const { glow, drawing } = divineArms(id);
  // Shared by the glow and the weapon so that they move as one; the turn swings by 4 around 16,
  // from 12 to 20.
  const floats = { y: wave(TICKS, 9, 0, 1), turn: wave(TICKS, 4, 0.25, 1, 16) };
  // The shows go to action without the flat that loop does, hence the spread of stream. The id in
  // the seed gives each weapon its own scatter of sparks.
  return new Actor()
    .action(anyAction, TICKS, [
      {
        draw: spot(120),
        tint: glow,
        moves: { ...floats, scaleX: wave(TICKS, 0.06, 0.2, 2, 0.7), scaleY: wave(TICKS, 0.06, 0.2, 2, 1.1) },
      },
      { draw: () => drawing, solid: true, moves: floats },
      ...stream(6, `weapon ${id}`, 90, -110, 90, () => ({ draw: sparkle(14), tint: lighter(glow, 0.5) })),
    ])
    .done();
}

/**
 * battleEffects spreads these after the blows and missiles and before the great skills, so a name
 * used twice takes the later entry. The values are functions: a puppet is built when one is
 * called.
 */
export const lasting: Record<string, () => Puppet> = {
  huo: burning,
  bingdong: iced,
  zhongdu: poisoned,
  liuxue: bleeding,
  fuhuo: awaiting,
  hudun: shielded,
  jinmo: silenced,
  kongju: afraid,
  xingdong: acting,
  nuqiman: ready,
};
