/*
 * Checks sounds by their numbers: the length of each track, the pitch of a plucked string, and how
 * loud and long effects are.
 */
import { expect, test } from 'vitest';
import { playEffect } from './effects';
import { string } from './instruments';
import { barsOf, trackNames } from './music';
import { rate } from './sound';

// A bar has 8 half beats, so a melody with one too many leaves 0.125 here and fails.
test.each(trackNames)('%s is a loop of whole bars', name => {
  expect(barsOf(name) % 1).toBe(0);
});

test('strings are in tune', () => {
  for (const frequency of [110, 293.66, 880]) {
    const voice = string(frequency, 0.5, 0.999);
    const heard = Float64Array.from({ length: rate }, (_, i) => voice(i / rate, i));
    // How much of one frequency a second of the voice holds. Joining the cosine and sine sums
    // makes the result independent of where in its swing the string begins.
    const strength = (at: number) => {
      let re = 0;
      let im = 0;
      heard.forEach((value, i) => {
        re += value * Math.cos((i / rate) * at * Math.PI * 2);
        im += value * Math.sin((i / rate) * at * Math.PI * 2);
      });
      return Math.hypot(re, im);
    };
    // A tenth of a half tone to either side is weaker.
    expect(strength(frequency)).toBeGreaterThan(Math.max(strength(frequency * 1.006), strength(frequency / 1.006)));
  }
});

test('every name has a sound that can be heard, always the same', () => {
  for (const name of ['ui/click', 'ui/unheardOf', 'skill/90210', 'guide/12', 'vi_cv/205012/1', 'miniGame/attack7']) {
    const { left, seconds } = playEffect(name);
    expect(Math.max(...left.map(Math.abs)), name).toBeGreaterThan(0.3);
    expect(playEffect(name).seconds).toBe(seconds);
    expect(seconds).toBeLessThan(3);
  }
});
