/*
 * Drives one Filters by taps and by calls, and reads the result through `takes` and the `CHANGE`
 * events.
 */
import { expect, test, vi } from 'vitest';
import { tap } from '../../../test/harness';
import { Event, stage } from '../../engine';
import { Filters } from './Filters';

test('a tap lets one kind pass, a second one all again, and so does a list without that kind', () => {
  const filters = stage.addChild(Object.assign(new Filters(), { by: 'camp' as const }));
  const changed = vi.fn();
  filters.on(Event.CHANGE, null, changed);
  const passing = () => [1, 2, 3].filter(camp => filters.takes(camp));
  expect(passing()).toEqual([1, 2, 3]);
  // Buttons stand in the order of their values, so the second one is camp 2.
  tap(filters.children[1]);
  expect(passing()).toEqual([2]);
  tap(filters.children[1]);
  expect(passing()).toEqual([1, 2, 3]);
  expect(changed.mock.calls).toEqual([[2], [0]]);

  filters.choose(3);
  // 3 is no longer offered, so `chosen` falls back to 0.
  filters.offer([1, 2]);
  expect(passing()).toEqual([1, 2, 3]);
  filters.destroy();
});
