/*
 * Drives the countdown with the harness's clock, and checks what the label says and how often the
 * end runs: once normally, late for a label that was away, and a limited number of times when each
 * answer says that no time is left.
 */
import { expect, test, vi } from 'vitest';
import { pass } from '../../../test/harness';
import { Utils } from '../../core';
import { Label, stage } from '../../engine';
import { countdown } from './countdown';

test('writes the time left each second, and acts once at its end', () => {
  const label = stage.addChild(new Label());
  const end = vi.fn();
  countdown(label, Date.now() + 3500, { format: Utils.toClockMS, words: '{1}后刷新', over: '已刷新', end });
  // Seconds are rounded down, so 3500 ms read as 3, and the 1500 left after two seconds as 1.
  expect(label.text).toBe('00:03后刷新');
  pass(2000);
  expect(label.text).toBe('00:01后刷新');
  pass(2000);
  expect(label.text).toBe('已刷新');
  pass(5000);
  expect(end).toHaveBeenCalledOnce();
  label.destroy();
});

test('waits while its label is away, and then acts for what it has missed', () => {
  const label = new Label();
  const box = stage.addChild(new Label());
  const end = vi.fn();
  countdown(label, Date.now() + 1500, { box, end });
  pass(3000);
  expect(end).not.toHaveBeenCalled();
  stage.addChild(label);
  expect(box.visible).toBe(false);
  // Staging the label hides the box at once, but the end runs only at the next tick, a second
  // later.
  pass(1100);
  expect(end).toHaveBeenCalledOnce();
  for (const node of [label, box]) node.destroy();
});

test('a server that answers with no time left is asked once more after a second, and no further', () => {
  const label = stage.addChild(new Label());
  const ask = vi.fn(() => countdown(label, Date.now(), { end: ask }));
  const asked = () => {
    pass(10_000);
    return ask.mock.calls.length;
  };
  countdown(label, Date.now() + 1000, { end: ask });
  pass(1900);
  expect(ask.mock.calls.length).toBeLessThanOrEqual(1);
  // An answer without time left doesn't reset the count of ends, so the third tick asks nothing. A
  // moment in the future resets it, which allows two more.
  expect(asked()).toBe(2);
  countdown(label, Date.now() + 1000, { end: ask });
  expect(asked()).toBe(4);
  // A moment of 0 ends the countdown without running end.
  countdown(label, 0, { end: ask });
  expect(asked()).toBe(4);
  label.destroy();
});
