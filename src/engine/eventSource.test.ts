/*
 * Pins down what callers of `EventSource` and `Handler` rely on: the order of calls, the shape of
 * the arguments, and what happens when listeners change while they are being told. Each test
 * builds its own objects and records what ran, so no state passes between tests.
 */
import { expect, test } from 'vitest';
import { EventSource } from './eventSource';
import { Handler } from './handler';

test('listeners run in order of registration, fixed arguments first, a list as one argument', () => {
  const source = new EventSource();
  const heard: unknown[][] = [];
  const owner = { hear: (...args: unknown[]) => heard.push(args) };
  source.on('a', owner, owner.hear, [1, 2]);
  source.once('a', null, (data: unknown) => heard.push(['once', data]));
  source.on('a', owner, owner.hear, [3]); // the same listener, with new arguments
  expect(source.emit('a', ['x', 'y'])).toBe(true);
  source.emit('a');
  // The renewed listener kept its first place and got [3] for [1, 2]. The second emit has no data,
  // so nothing follows the 3, and the `once` listener is gone.
  expect(heard).toEqual([[3, ['x', 'y']], ['once', ['x', 'y']], [3]]);
  expect(source.emit('b')).toBe(false);
});

test('a listener removed during a dispatch is not reached, one added waits for the next', () => {
  const source = new EventSource();
  const heard: string[] = [];
  const second = () => heard.push('second');
  source.on('a', null, () => {
    heard.push('first');
    source.off('a', null, second);
    source.on('a', null, () => heard.push('added'));
  });
  source.on('a', null, second);
  source.on('a', null, () => heard.push('third'));
  source.emit('a');
  expect(heard).toEqual(['first', 'third']);
});

test('what a control does itself stays when code strips its listeners', () => {
  const source = new EventSource();
  const heard: string[] = [];
  const owner = {};
  source.on('click', owner, () => heard.push('code'));
  // Registered last but one and heard last: the turn decides, not the order of registration.
  source.hook('click', owner, () => heard.push('after'), true);
  source.hook('click', owner, () => heard.push('before'));
  source.emit('click');
  expect(heard).toEqual(['before', 'code', 'after']);
  for (const strip of [() => source.offAll('click'), () => source.offAll(), () => source.offOwner(owner)]) {
    // Added anew in each round, because the strip before it took the listener away.
    source.on('click', owner, () => heard.push('code'));
    strip();
    expect(source.has('click')).toBe(false);
    heard.length = 0;
    source.emit('click');
    expect(heard).toEqual(['before', 'after']);
  }
});

test('a handler for once is spent before its function runs', () => {
  let runs = 0;
  const once = Handler.create(null, () => {
    runs++;
    // Calls itself from within: spent only afterwards, it would recurse without end.
    once.run();
  });
  once.run();
  expect(runs).toBe(1);
  const kept = Handler.create(null, (a: number, b: number) => a + b, [1], false);
  expect([kept.runWith(2), kept.runWith(3)]).toEqual([3, 4]);
});
