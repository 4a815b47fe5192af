/*
 * Checks when tweens start, yield a property and run their completion, and what the eases return.
 * The tests drive the frame loop by hand; their numbers fit steps of a sixtieth of a second, so 6
 * steps pass 100 ms.
 */
import { expect, test } from 'vitest';
import { clock } from './clock';
import { Ease, easeNamed } from './ease';
import { step } from './frameLoop';
import { Sprite } from './sprite';
import { Tween } from './tween';

function run(steps: number): void {
  for (let i = 0; i < steps; i++) step();
}

test('values go from where they are after the delay to the exact end, then the completion runs', () => {
  const target = { x: 0, y: 5 };
  const ends: number[] = [];
  Tween.to(target, { x: 0.3, y: 15 }, 100, Ease.quadOut, () => ends.push(target.x), 100);
  // Set while the tween still waits, so x has to start from -1 and not from the 0 it had at
  // creation.
  target.x = -1;
  run(5);
  expect(target.x).toBe(-1);
  run(4);
  // After 9 steps 150 ms have passed, 50 of them in motion. quadOut stands at 0.75 half way, which
  // makes 5 + 10 * 0.75.
  expect(target.y).toBeCloseTo(12.5);
  run(3);
  expect([target, ends]).toEqual([{ x: 0.3, y: 15 }, [0.3]]);
});

test('on one property the latest tween takes over for good, the earlier ends in its own time', () => {
  const target = { x: 0, y: 0 };
  const ends: string[] = [];
  Tween.to(target, { x: 100, y: 100 }, 200, null, () => ends.push('first'));
  run(6);
  // x stands at 50 here and goes to 0 within 3 steps. The first tween keeps y alone, yet its
  // completion still runs.
  Tween.to(target, { x: 0 }, 50, null, () => ends.push('second'));
  run(3);
  expect([target.x, ends]).toEqual([0, ['second']]);
  run(3);
  expect(target.x).toBe(0);
  run(3);
  expect([target, ends]).toEqual([{ x: 0, y: 100 }, ['second', 'first']]);
});

test('stopping leaves the values and runs no completion', () => {
  const target = { x: 0 };
  let ended = 0;
  const end = () => ended++;
  Tween.to(target, { x: 100 }, 100, null, end);
  Tween.to(target, { x: 100 }, 100, null, end, 100);
  run(3);
  Tween.clearAll(target);
  run(20);
  expect([target.x, ended, Tween.has(target)]).toEqual([expect.closeTo(50), 0, false]);

  Tween.to(target, { x: 9 }, 0, null, end);
  run(1);
  expect([target.x, ended]).toEqual([9, 1]);
  const tween = Tween.from(target, { x: 1 }, 100, null, end);
  expect(target.x).toBe(1);
  tween.pause();
  run(10);
  expect(target.x).toBe(1);
  tween.resume();
  // The pause has moved the start on, but a jump of the clock after resuming counts in full, so
  // one step reaches the end.
  clock.advance(60000); // after a sleep it stands where the clock puts it
  run(1);
  expect([target.x, ended]).toEqual([9, 2]);
});

test('a destroyed node ends its tweens and takes no new ones', () => {
  const node = new Sprite();
  let ended = 0;
  Tween.to(node, { x: 100 }, 100, null, () => ended++);
  node.destroy();
  Tween.to(node, { x: 100 }, 100, null, () => ended++);
  run(10);
  expect([node.x, ended]).toEqual([0, 0]);
});

test('every ease leads from start to end, and is found by its name', () => {
  for (const [name, ease] of Object.entries(Ease)) {
    expect([name, ease(0, 10, 5, 100), ease(100, 10, 5, 100)]).toEqual([name, expect.closeTo(10, 1), expect.closeTo(15, 1)]);
    expect(easeNamed(name)).toBe(ease);
  }
  // Names inherited from Object must not pass for eases.
  expect(easeNamed('toString')).toBeUndefined();
  expect([Ease.quadIn, Ease.quadOut, Ease.quadInOut].map(ease => ease(25, 0, 1, 100))).toEqual([0.0625, 0.4375, 0.125]);
});
