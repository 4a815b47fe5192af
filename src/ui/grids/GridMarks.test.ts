/*
 * Checks the marks of a cell by what stands in its scene afterwards: the bar and its numbers,
 * grey, the flash and the tick. Each test makes a cell of its own on the stage and destroys it at
 * the end.
 */
import { expect, test, vi } from 'vitest';
import { pass, texts } from '../../../test/harness';
import { type Picture, type Sprite, stage, view } from '../../engine';
import { GridMarks } from './GridMarks';
import { GRID_TYPE7 } from './GridType';

const make = (): GridMarks => stage.addChild(new (view('grid/Grid', GridMarks))());

/** The bar and its filling. */
function bar(cell: GridMarks): [number, number] | null {
  // Takes the bar to be the last child of the box and the filling its first child, so it may be
  // used only while nothing has been added above the bar.
  const ground = cell.box.children.at(-1) as Picture;
  const [fill] = ground.children;
  return ground.visible ? [ground.y, fill.visible ? fill.width : 0] : null;
}

// A full bar is 106 wide: 50 of 100 fills 53, and 1 of 3 gives 35.33, shown as 35. At 120 of 100
// the filling stops at 106 while the numbers go on.
test.each<[now: number, max: number, filled: number, numbers: string, percent: string]>([
  [50, 100, 53, '50/100', '50%'],
  [120, 100, 106, '120/100', '120%'],
  [0, 100, 0, '0/100', '0%'],
  [1, 3, 35, '1/3', '33%'],
])('a bar of %i out of %i', (now, max, filled, numbers, percent) => {
  const cell = make();
  cell.setExp(now, max);
  expect([bar(cell), texts(cell)]).toEqual([[106, filled], [numbers]]);
  cell.isPercentExp = true;
  cell.setExp(now, max);
  expect(texts(cell)).toEqual([percent]);
  // Type 7 takes away the numbers but not the bar, which goes only with the maximum of 0 below.
  cell._type = GRID_TYPE7;
  cell.setExp(now, max);
  expect(texts(cell)).toEqual([]);
  cell.setExp(now, 0);
  expect(bar(cell)).toBe(null);
  cell.destroy();
});

test('a bar of the caller’s own look keeps it until it is to be made anew', () => {
  const cell = make();
  cell.setExp1(1, 2, false, 'a.png', 'b.png', 30);
  // Without `rebuild` the second ground is passed over, and the height of 30 stays too.
  cell.setExp1(1, 2, false, 'c.png');
  const ground = cell.box.children.at(-1) as Picture;
  expect([ground.skin, ground.height, ground.y]).toEqual(['a.png', 30, 123]);
  cell.setExp1(1, 2, true, 'c.png');
  expect(ground.skin).toBe('c.png');
  cell.destroy();
});

test('however a cell was made grey, it gets all its colours back', () => {
  const cell = make();
  const grey = () => (['box', 'imgIcon', 'bg'] as const).filter(name => (cell[name] as Sprite).gray);
  cell.setGray2(true);
  cell.setGray(true);
  // The cell was grey already, so the second call did nothing and the box kept its colours.
  expect(grey()).toEqual(['imgIcon']);
  cell.setGray(false);
  expect(grey()).toEqual([]);
  cell.setGray3(true);
  expect(grey()).toEqual(['imgIcon', 'bg']);
  // This call names only the box, yet the icon and the ground must come back.
  cell.setGray1(false);
  expect(grey()).toEqual([]);
  cell.destroy();
});

test('the content comes up when the flash is over, if the cell is still wanted then', () => {
  const cell = make();
  const done = vi.fn();
  cell.PlayGetAni(done);
  expect([cell.visible, cell.box.visible]).toEqual([true, false]);
  // The content is still hidden after 320 and there after 360, so both steps are needed to pin the
  // moment.
  pass(320);
  expect(cell.box.visible).toBe(false);
  pass(40);
  expect([cell.box.visible, done.mock.calls.length]).toEqual([true, 1]);
  cell.destroy();
});

test('the tick has the picture that it was asked for last', () => {
  const cell = make();
  // Turning off a tick that was never made must not fail.
  cell.setGet(false);
  cell.setGet(true, 'own.png', 5, 6);
  const tick = cell.box.children.at(-1) as Picture;
  expect([tick.skin, tick.x, tick.visible]).toEqual(['own.png', 5, true]);
  cell.setGet(false);
  expect(tick.visible).toBe(false);
  cell.destroy();
});
