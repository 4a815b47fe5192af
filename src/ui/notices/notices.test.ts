/*
 * Checks the two kinds of notices by the texts on their layer while a simulated clock moves on.
 * The waits are chosen between the moments at which single notices go.
 */
import { beforeEach, expect, test } from 'vitest';
import { pass, texts } from '../../../test/harness';
import { Global } from '../../core';
import { CenterBroadcast, ValueBroadcast } from '.';

const shown = () => texts(Global.broadcastLayer);
/**
 * The lower edge of each row, the oldest first.
 */
const tops = () => CenterBroadcast.now.map(row => Math.round(row.y + row.height));

// The lists of notices are static, so those of the test before must run out.
beforeEach(() => pass(5000));

test('new notices push the older ones up, and each goes after its own time', () => {
  CenterBroadcast.show('甲', '', 2000);
  CenterBroadcast.show("<span style='color:#ff0000'>乙</span>");
  pass(300);
  expect(shown()).toEqual(['甲', '乙']);
  const [older, newer] = tops();
  expect([older < newer, newer < Global.SIGHT_HEIGHT / 2]).toEqual([true, true]);
  // Now at 1400 ms: the second went at 800 + 500 = 1300, the first stays until 2500.
  pass(1100);
  expect(shown()).toEqual(['甲']);
  CenterBroadcast.show('丙');
  expect(CenterBroadcast.now.map(row => row.alpha)).toEqual([1, 1]);
  pass(2000);
  expect(shown()).toEqual([]);
});

test('a rise is told with the old value and the increase, and each kind has one banner', () => {
  const { ZHANDOULI, FANRONGDU } = ValueBroadcast;
  ValueBroadcast.show(0, 500, ZHANDOULI);
  ValueBroadcast.show(500, 400, ZHANDOULI);
  expect(shown()).toEqual([]);
  ValueBroadcast.show(500, 800, ZHANDOULI);
  ValueBroadcast.show(10, 12, FANRONGDU);
  pass(100);
  expect(shown()).toEqual(['战力', '500', '+300', '威望', '10', '+2']);
  // Shown again, it joins the layer anew and so comes last.
  ValueBroadcast.show(800, 900, ZHANDOULI);
  pass(100);
  expect(shown()).toEqual(['威望', '10', '+2', '战力', '800', '+100']);
  pass(1800);
  expect(shown()).toEqual(expect.arrayContaining(['900', '12']));
  pass(1500);
  expect(shown()).toEqual([]);
});
