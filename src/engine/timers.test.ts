/*
 * Runs the timers and the frame loop by hand, with no waiting for real time. Most tests register
 * callbacks under one shared owner, let `run` or `step` move the clock, and compare the words that
 * `say` left in the log. The clock is not set back between tests, so times are meant from the
 * moment of registration.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from './clock';
import { Component } from './component';
import { runFrame, step } from './frameLoop';
import { Sprite } from './sprite';
import { stage } from './stage';
import { timer } from './timers';
import { Tween } from './tween';

const owner = {};
let log: string[] = [];
const say = (word: string) => log.push(word);

/** Steps for whole tenths of a second, six each. */
function run(ms: number): void {
  for (let i = 0; i < (ms * 60) / 1000; i++) step();
}

beforeEach(() => {
  // Loops and frame callbacks live on until they are cleared, and would otherwise speak in the
  // next test.
  timer.clearAll(owner);
  log = [];
});

test('a loop keeps pace, calls once a step at most, and makes up for nothing after a sleep', () => {
  const elapsed: number[] = [];
  timer.loop(1000, owner, () => elapsed.push(Math.round(timer.elapsed)));
  run(900);
  expect(elapsed).toEqual([]);
  run(2100);
  expect(elapsed).toEqual([1000, 1000, 1000]);
  clock.advance(5500);
  run(1000);
  // The last call was at 3000 ms. The jump leads to 8500, and the next step calls at about 8517,
  // which makes 5517. The due time has skipped from 4000 to 9000, and so the next call follows
  // after 483 ms.
  expect(elapsed.slice(3)).toEqual([5517, 483]);

  timer.loop(1, owner, say, ['tick']);
  run(100);
  expect(log.length).toBe(6);
});

test('one-shots of one function stand side by side, or replace one another', () => {
  timer.after(100, owner, say, ['a']);
  timer.after(100, owner, say, ['b']);
  run(100);
  expect(log).toEqual(['a', 'b']);
  timer.once(100, owner, say, ['c']);
  timer.once(200, owner, say, ['d']);
  run(300);
  // 'c' is gone although its arguments differ: owner and function alone make the pair that `once`
  // replaces.
  expect(log).toEqual(['a', 'b', 'd']);
  timer.once(0, owner, say, ['now']);
  timer.once(1, owner, say, ['next']);
  // With 0 ms the function runs inside the call itself; with 1 ms it waits for a step.
  expect(log).toEqual(['a', 'b', 'd', 'now']);
  step();
  expect(log.at(-1)).toBe('next');
});

test('those due together run by due time, then by creation; what is cleared never fires', () => {
  const cleared = () => say('cleared');
  // Steps fall at about 83 and 100 ms, so all of these come due in the sixth.
  timer.after(95, owner, say, ['third']);
  timer.after(90, owner, () => {
    say('first');
    timer.clear(owner, cleared);
    // Due at about 101 ms, which the sixth step does not reach.
    timer.after(1, owner, say, ['later']);
  });
  timer.after(92, owner, cleared);
  timer.after(90, owner, say, ['second']);
  run(100);
  expect(log).toEqual(['first', 'second', 'third']);
  expect(timer.has(owner, cleared)).toBe(false);

  log = [];
  timer.loop(50, owner, () => say('older loop'));
  timer.after(100, owner, say, ['one-shot']);
  run(100);
  // Both are due at 100 ms, and the loop keeps the place of its creation when it is put back. The
  // log begins with the 'later' from above, hence only the last two.
  expect(log.slice(-2)).toEqual(['older loop', 'one-shot']);
});

test('a step runs its parts in order: callbacks, timers, tweens, components, what was put off', () => {
  class Updating extends Component {
    override onStart(): void {
      say('start');
    }
    override onUpdate(): void {
      say('update');
      // Both calls are of one function, so the second only changes the arguments of the first.
      timer.later(owner, say, ['merged away']);
      timer.later(owner, say, ['later']);
    }
  }
  const node = stage.addChild(new Sprite());
  node.addComponent(Updating);
  Tween.to(node, { x: 1 }, 1000).onStep = () => say('tween');
  timer.loop(1, owner, () => say('timer'));
  timer.frame(owner, () => say('frame'));
  timer.frameOnce(2, owner, () => say('second step'));
  step();
  expect(log).toEqual(['frame', 'timer', 'tween', 'start', 'update', 'later']);
  log = [];
  step();
  expect(log).toEqual(['frame', 'second step', 'timer', 'tween', 'update', 'later']);

  timer.loop(1, node, say, ['of the node']);
  node.destroy();
  log = [];
  step();
  // Destroying the node has ended its timer, its tween and its component, and with the component
  // the calls put off; what belongs to `owner` goes on.
  expect(log).toEqual(['frame', 'timer']);
});

test('an error in one callback is thrown after the others have run', () => {
  timer.frame(owner, () => {
    throw new Error('broken');
  });
  timer.once(1, owner, say, ['still']);
  expect(step).toThrow('broken');
  expect(log).toEqual(['still']);
});

test('calls that ask for one another without end do not hang the step', () => {
  const again = () => timer.later(owner, again);
  timer.later(owner, again);
  step();
  // Each round leaves one new call behind, and after ten rounds the last one stays for the next
  // step.
  expect(timer.has(owner, again)).toBe(true);
});

test.each([
  ['60 Hz with jitter', 1000 / 60, 60, 1],
  ['59.94 Hz', 1000 / 59.94, 60, 1],
  ['144 Hz', 1000 / 144, 60, 1],
  ['30 Hz', 1000 / 30, 60, 2],
  ['10 Hz drops what three steps cannot hold', 100, 30, 3],
])('logic runs at sixty steps a second: %s', (_, interval, perSecond, most) => {
  let real = clock.now + 100000;
  // This frame takes up the jump in time, before the counting starts.
  runFrame(real);
  const first = clock.step;
  const start = clock.now;
  const frames = Math.round(10000 / interval);
  for (let i = 0; i < frames; i++) {
    const before = clock.step;
    real += interval;
    runFrame(real + (i % 3) * 0.4);
    expect(clock.step - before).toBeLessThanOrEqual(most);
  }
  expect(Math.abs((clock.step - first) / 10 - perSecond)).toBeLessThan(0.5);
  // The clock follows real time even where steps are dropped: at 10 Hz it still covers ten
  // seconds, with 300 steps.
  expect(Math.abs(clock.now - start - 10000)).toBeLessThan(20);
});
