/*
 * Stages the large moments: a summoning, a great find, and the glow and sparkle around a card.
 * Each puppet layers lights whose keys are timed against each other within one action. The first
 * two play once and fade to nothing at their last tick. The two for cards run on in loops and take
 * size and colour from the caller, so that one can lie behind the card and the other in front.
 */
import { C, lighter } from '../../kit';
import { keys, type Puppet, wave } from '../puppet';
import { Actor, anyAction, type Show } from './actor';
import { type Family, pulse, scattered, sparks, twinkles } from './families';
import { halo, pillar, ray, rays, sigil, sparkle, spot } from './lights';

/** Sparks that come from all sides and meet in the middle. */
const gathering = (count: number, way: number, from: number, to: number, seed: string): Show[] =>
  scattered(count, seed, (next, i) => {
    // Each spark has its own slice of the circle and a chance place within it, which looks
    // irregular but leaves no side empty.
    const angle = ((i + next()) / count) * Math.PI * 2;
    // The 26 ticks of flight are taken off first, so that no spark arrives after `to`. From 6 to
    // 92 the starts fall between 6 and 66.
    const start = from + next() * (to - from - 26);
    const end = start + 26;
    const far = way * (0.75 + next() * 0.4);
    // A ray points up, so a quarter turn on top of the angle makes it point away from the middle:
    // its foot leads and the rest trails behind. It stops 20 short of the centre and has faded by
    // then.
    return {
      draw: ray(90, 7),
      tint: i % 3 ? C.gold : '#ffffff',
      turn: (angle * 180) / Math.PI + 90,
      moves: {
        x: keys([start, Math.cos(angle) * far], [end, Math.cos(angle) * 20]),
        y: keys([start, Math.sin(angle) * far], [end, Math.sin(angle) * 20]),
        scaleY: keys([start, 0.3], [start + 12, 1.2], [end, 0.4]),
        alpha: keys([start, 0], [start + 6, 1], [end - 3, 1], [end, 0]),
      },
    };
  });

/** Light gathers over a seal until it bursts: 1.8 seconds. */
export function summoning(): Puppet {
  const end = 108;
  // The build-up leads to a burst around tick 90. The last sparks are in by 92, and the core
  // shrinks from 1.1 to 0.6 before it leaps to 4 at tick 98, while pillar and ring break out. Only
  // the closing keys use `end`; the others are fixed ticks, so `end` must stay above 98.
  return new Actor(0.7)
    .action(
      anyAction,
      end,
      [
        {
          draw: sigil(250),
          tint: C.gold,
          moves: {
            turn: keys([0, -60], [90, 220], [end, 260]),
            scale: keys([0, 0.3], [24, 1], [86, 0.92], [end, 1.7]),
            alpha: keys([0, 0], [16, 0.9], [90, 1], [end, 0]),
          },
        },
        {
          draw: rays(420, 16),
          tint: C.gold,
          moves: {
            turn: keys([20, 0], [end, -70]),
            scale: keys([20, 0.2], [88, 0.8], [end, 1.6]),
            alpha: keys([20, 0], [80, 0.8], [98, 1], [end, 0]),
          },
        },
        ...gathering(30, 460, 6, 92, 'summoning'),
        {
          draw: spot(150),
          tint: '#fff0c0',
          moves: {
            scale: keys([10, 0.1], [84, 1.1], [90, 0.6], [98, 4], [end, 4.6]),
            alpha: keys([10, 0], [40, 1], [98, 1], [end, 0]),
          },
        },
        {
          draw: halo(300),
          tint: '#ffffff',
          moves: { scale: keys([88, 0.1], [end, 2]), alpha: keys([88, 0], [91, 1], [end, 0]) },
        },
        {
          draw: pillar(170, 900),
          tint: C.gold,
          y: 300,
          moves: { scaleX: keys([84, 0.1], [94, 1], [end, 0.2]), alpha: keys([84, 0], [92, 0.9], [end, 0]) },
        },
      ],
      { once: true },
    )
    .done();
}

/** What a great find throws over the whole hall. */
export function jackpot(): Puppet {
  const tone = { size: 420, colour: C.gold, seed: 'jackpot' };
  // Three rings follow each other at ticks 0, 16 and 34. Each lives for 40 ticks, so the last is
  // gone at 74, within the 84. The second shower has its own seed so that it doesn't repeat the
  // first.
  return new Actor(0.7)
    .action(
      anyAction,
      84,
      [
        {
          draw: rays(520, 20),
          tint: C.gold,
          moves: {
            scale: keys([0, 0.1], [18, 1], [84, 1.25]),
            turn: keys([0, -20], [84, 50]),
            alpha: keys([0, 0], [8, 1], [60, 0.9], [84, 0]),
          },
        },
        {
          draw: spot(320),
          tint: C.gold,
          moves: { scale: keys([0, 0.2], [12, 1.5], [30, 1.1], [84, 1.6]), alpha: keys([0, 0], [6, 1], [64, 0.8], [84, 0]) },
        },
        ...[0, 16, 34].map(
          (start): Show => ({
            draw: halo(320),
            tint: lighter(C.gold, 0.4),
            moves: { scale: keys([start, 0.1], [start + 40, 1.7]), alpha: keys([start, 0], [start + 4, 1], [start + 40, 0]) },
          }),
        ),
        ...sparks(16, tone, 4, 44),
        ...sparks(16, { ...tone, seed: 'jackpot again' }, 26, 48),
      ],
      { once: true },
    )
    .done();
}

/** Behind a card that is worth a second look. */
export const cardGlow: Family = ({ size, colour }) => {
  const ticks = 180;
  // The 14 rays are alternately wide and narrow, so the pattern repeats after two of them, which
  // is 360 / 7 degrees. Turning by just that much per loop makes the end look like the start;
  // another number of rays needs another angle.
  return new Actor()
    .action([...anyAction, 'faguang'], ticks, [
      { draw: spot(size), tint: colour, moves: { scaleY: wave(ticks, 0.05, 0, 2, 1.2), alpha: wave(ticks, 0.12, 0, 2, 0.88) } },
      {
        draw: rays(size * 1.15, 14),
        tint: lighter(colour, 0.25),
        moves: { turn: tick => (tick / ticks) * (360 / 7), alpha: () => 0.85 },
      },
    ])
    .done();
};

/** The sparks in front of a card that has `cardGlow` behind it. */
export const cardSparkle: Family = ({ size, colour, seed }) => {
  const ticks = 150;
  const rising = scattered(8, `${seed} rising`, (next, i): Show => {
    const x = (next() - 0.5) * size * 1.7;
    const y = size * (0.6 + next() * 0.6);
    // A sparkle climbs 1.6 times `size` in the first 70 percent of its cycle, 105 of 150 ticks,
    // and has faded by then, so its return to the bottom isn't seen. The shift of `i / 8` lets the
    // eight rise in turn.
    return {
      draw: sparkle(size * 0.09),
      tint: lighter(colour, 0.5),
      x,
      moves: {
        y: pulse(ticks, i / 8, keys([0, y], [ticks * 0.7, y - size * 1.6])),
        alpha: pulse(ticks, i / 8, keys([0, 0], [ticks * 0.2, 1], [ticks * 0.5, 1], [ticks * 0.7, 0])),
      },
    };
  });
  // Spreads the twinkles over an upright area, 1.6 times `size` wide and 2.1 times high, around
  // the middle.
  const place = (next: () => number): [number, number] => [(next() - 0.5) * size * 1.6, (next() - 0.5) * size * 2.1];
  return new Actor()
    .action([...anyAction, 'xingxing'], ticks, [...rising, ...twinkles(7, { size: size * 0.2, colour, seed }, ticks / 2, place)])
    .done();
};
