/*
 * Drives three widgets by taps: the strip with its choices and paging, the pager with its two
 * arrows, and the swap of two rows. The strip needs its scene loaded before it is built; the other
 * two report to mocks, whose calls are compared. Nodes put on the stage are destroyed at the end
 * of their test.
 */
import { expect, test, vi } from 'vitest';
import { loadScenes, pass, tap } from '../../../test/harness';
import { Button, Event, stage } from '../../engine';
import { HeroSimple } from '../../net';
import { HeroStrip } from './HeroStrip';
import { Swap } from './LineUp';
import { Pager } from './Pager';

const heroes = Array.from({ length: 12 }, (_, index) => Object.assign(new HeroSimple(), { id: 1, index }));

test('the strip tells of each choice, also of the same one shown anew, and pages by five up to its ends', async () => {
  await loadScenes('component/HeroStrip');
  const strip = stage.addChild(new HeroStrip());
  const chosen: number[] = [];
  strip.on(Event.CHANGE, null, (hero: HeroSimple) => chosen.push(hero.index));
  strip.show(heroes, 1);
  strip.show(heroes, 1);
  tap(strip.list.getCell(3)!);
  expect(chosen).toEqual([1, 1, 3]);
  const turn = (button: Button) => {
    // At an end the button is disabled and not tapped, so the same start is returned again. The
    // pause gives the tween begun by a tap time to run before the start is read.
    if (!button.disabled) tap(button);
    pass(500);
    return strip.list.startIndex;
  };
  // Of 12 heroes 5 are seen, so 7 is the last start: 0 + 5 is 5, 10 is cut to 7, the third turn
  // stays there, and 7 - 5 is 2.
  expect([turn(strip.btnRight), turn(strip.btnRight), turn(strip.btnRight), turn(strip.btnLeft)]).toEqual([5, 7, 7, 2]);
  strip.destroy();
});

test('arrows step to the ends and no further, and are gone where nothing is', () => {
  const [left, right] = [0, 200].map(x => stage.addChild(Object.assign(new Button(), { x, width: 60, height: 60 })));
  const turned = vi.fn();
  const pager = new Pager(left, right, turned);
  expect(left.visible).toBe(false);
  pager.set(1, 3);
  tap(right);
  expect([turned.mock.lastCall, left.disabled, right.disabled]).toEqual([[2], false, true]);
  pager.set(0, 1);
  expect([left.disabled, right.disabled]).toEqual([true, true]);
  for (const button of [left, right]) button.destroy();
});

test('two taps change places, two on the same do not', () => {
  const swap = vi.fn();
  const mark = vi.fn();
  const order = new Swap(swap, mark);
  // The pair 2, 2 picks and takes back, so only 0 and 1 swap; the mark returns to -1 after either
  // pair.
  for (const row of [2, 2, 0, 1]) order.tap(row);
  expect(swap.mock.calls).toEqual([[0, 1]]);
  expect(mark.mock.calls).toEqual([[2], [-1], [0], [-1]]);
});
