/*
 * Plays the device through a fake port and moves time by single steps, so that each `next` returns
 * the lean of exactly one step.
 */
import { expect, test } from 'vitest';
import { Event } from './event';
import { step } from './frameLoop';
import { keys } from './input/keys';
import { pointer } from './input/pointer';
import { setPorts } from './ports';
import { type Lean, tilt } from './tilt';

test('finger and arrow keys stand in until the device tells how it is held; nobody is heard when nobody listens', () => {
  let tell: ((lean: Lean) => void) | null = null;
  setPorts({
    tilt: {
      ask() {},
      listen(told) {
        tell = told;
        return () => {
          tell = null;
        };
      },
    },
  });
  const owner = {};
  const leans: number[] = [];
  const next = () => {
    step();
    return leans.at(-1);
  };
  tilt.on(Event.CHANGE, owner, ({ gamma }: Lean) => leans.push(gamma));
  expect(next()).toBe(0);
  pointer.down(720, 600);
  expect(next()).toBeGreaterThan(0);
  pointer.up(720, 600);
  keys.down('ArrowLeft', '');
  expect(next()).toBeLessThan(0);
  // ArrowLeft is still down here and alone would give -20; what the device told goes before it.
  tell!({ alpha: 0, beta: 0, gamma: 7 });
  expect(next()).toBe(7);
  tilt.offOwner(owner);
  step();
  // Four steps were heard, the fifth was not, and leaving the port has set `tell` back to null.
  expect([leans.length, tell]).toEqual([4, null]);
});
