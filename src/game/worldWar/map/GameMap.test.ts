/*
 * Drives a single map through loading, dragging, throwing and resizing, with the clock moved by
 * hand. All tests share that map, so each must leave it closed and the stage at its usual size.
 */
import { afterEach, expect, test } from 'vitest';
import { pass, resize, settle } from '../../../../test/harness';
import { MassLoader } from '../../../core';
import { pointer, stage } from '../../../engine';
import { GameMap } from './GameMap';
import { mapSize } from './plan';

const map = GameMap.getInstance();
const show = async (x = 0, y = 0) => {
  map.watch(x, y);
  map.setMapID(10001);
  await settle();
};
const isLoaded = (row: number, col: number) => Boolean(MassLoader.getRes(`res/map/10001/${row}_${col}.jpg`));

// `dispose` frees pictures only after 100 ms. Passing 200 lets that happen here and not in the
// middle of the next test.
afterEach(() => {
  map.dispose();
  pass(200);
  resize(720, 1280);
});

test.each([
  ['a point in the middle', 1440, 1620, 1080, 980],
  ['beyond the upper left corner', -500, 10, 0, 0],
  ['beyond the lower right corner', 9000, 9000, mapSize.width - 720, mapSize.height - 1280],
])('it opens on %s, below all layers, with only the tiles that are seen', async (_, x, y, left, top) => {
  await show(x, y);
  expect([map.sightX, map.sightY, stage.indexOf(map)]).toEqual([left, top, 0]);
  const [row, col] = [Math.floor(top / 360), Math.floor(left / 360)];
  expect([isLoaded(row, col), isLoaded(row + 3, col + 1)]).toEqual([true, true]);
  expect(isLoaded(row > 4 ? 0 : 8, col > 3 ? 0 : 7)).toBe(false);
  // What lies on the map keeps its place on it.
  expect([map.content.x + left, map.content.y + top, map.map.x + (left % 360), map.map.y + (top % 360)]).toEqual([0, 0, 0, 0]);
});

test('closed before its thumbnail has come, it stays away; opened again, it is there', async () => {
  map.setMapID(10001);
  map.dispose();
  await settle();
  expect(map.onStage).toBe(false);

  map.setMapID(10001);
  map.dispose();
  map.setMapID(10001);
  await settle();
  // 1280 / 360 rounded up, plus one, gives 5 rows; 720 / 360 plus one gives 3 columns.
  expect([map.onStage, map.tiles.length]).toEqual([true, 15]);
});

test('it follows the finger, goes on when thrown, and keeps away from its edges', async () => {
  await show(1440, 1620);
  pointer.down(400, 600);
  pointer.move(300, 500);
  expect([map.sightX, map.sightY]).toEqual([1180, 1080]);
  pass(50);
  pointer.up(300, 500);
  pass(1500);
  expect(map.sightX).toBeGreaterThan(1300);
  expect(map.sightY).toBeGreaterThan(1200);

  // A finger that rests at the left edge throws nothing, so only the push back moves the map. From
  // three samples it starts at 20 / 3 px a frame and shrinks by 0.9 each time, which adds up to
  // just under 60 px: past the 20 in which it would be pushed again, so it comes to rest.
  map.watch(0, 1620);
  pointer.down(400, 600);
  pass(50);
  pointer.up(400, 600);
  pass(3000);
  expect(map.sightX).toBeGreaterThan(40);
  const rest = map.sightX;
  pass(1000);
  expect(map.sightX).toBe(rest);
});

test('a higher stage sees more of it around the same middle', async () => {
  await show(1440, 1620);
  resize(720, 1460);
  await settle();
  // The higher stage needs a sixth row: 6 × 3 = 18 tiles.
  expect([map.nx, map.ny, map.tiles.length]).toEqual([1440, 1620, 18]);
});
