/*
 * Tests the parts of an isometric map on their own first: positions of cells, binary reading, map
 * files and path finding. The later tests play scenes on a whole map: they await `enter`, add
 * units, tap cells and move time on with `pass`, then look at positions, touches and callbacks.
 * `enter` has to come first, because `tapCell` and `addUnit` work on the shared `map` that it
 * replaces. The map it loads is an open field which is put into the loader before each test, so
 * only added units can be in the way.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pass, press, settle, texts } from '../../../test/harness';
import { Global } from '../../core';
import { loader } from '../../engine';
import { ByteArray } from './ByteArray';
import { type Cell, Grid } from './Grid';
import { IsometricMap } from './IsometricMap';
import { readMap, writeMap } from './MapFile';
import { MapUnit } from './MapUnit';
import { PathFinder } from './PathFinder';
import { battlefieldMap, caveMap, type MapSettings } from './settings';

/** A map written as text: # is a blocked cell. */
function pathsOn(...lines: string[]): PathFinder {
  const cols = lines[0].length;
  const walkable: boolean[] = [];
  // Columns are the outer loop because `PathFinder` expects all rows of the first column first. In
  // a map of two rows, the cell in column 3, row 1 gets index 3 * 2 + 1 = 7.
  for (let col = 0; col < cols; col++) for (const line of lines) walkable.push(line[col] !== '#');
  return new PathFinder(cols, lines.length, walkable);
}

test('cells are converted to positions on the map and back', () => {
  const grid = new Grid(10, 8);
  // The numbers fit half a cell of 63 by 31.5 px: (10 + 8) * 63 = 1134 and (10 + 8) * 31.5 = 567.
  expect([grid.width, grid.height]).toEqual([1134, 567]);
  expect(grid.centreOf({ col: 3, row: 5 })).toMatchObject({ x: 378, y: 283.5 });
  expect(grid.cellAt(378, 283.5)).toEqual({ col: 3, row: 5 });
  expect(grid.cellAt(504, -1)).toEqual({ col: -1, row: -1 });
});

test('a text is read by its length, and what follows after it', () => {
  // The length counts bytes, not characters: 3 bytes of UTF-8 make one character. Reading then
  // goes on at offset 2 + 3 = 5, where two bytes 0xff are the signed short -1.
  const bytes = new ByteArray(Uint8Array.of(0, 3, 0xe4, 0xbd, 0xa0, 0xff, 0xff).buffer);
  expect([bytes.readString(), bytes.offset, bytes.readShort()]).toEqual(['你', 5, -1]);
});

test('a map file is read as it was written', () => {
  // Positions lie on whole units of 0.7 px from their origin, or rounding would change them: -30.5
  // is -71.1 + 58 * 0.7, and 14 is 20 * 0.7. The id 70,000 doesn't fit into a short.
  const objects = [
    { id: 300, x: -30.5, y: -109.95, isFlat: false, layer: 1 },
    { id: 70_000, x: 14, y: -7, isFlat: true, layer: 0 },
  ];
  const cells = [
    { isWalkable: true, tile: 256, object: 0 },
    { isWalkable: false, tile: 0, object: 300 },
    { isWalkable: true, tile: 10_000_000, object: 70_000 },
  ];
  const file = writeMap({ cols: 3, rows: 1, objects, cells });
  // Sizes, who can walk where, and how many kinds of objects follow.
  expect([...file.slice(0, 12)]).toEqual([0, 3, 0, 1, 0, 1, 0, 0, 0, 1, 0, 2]);
  // An object takes nine ints, 36 bytes. A cell takes two ints, and one more byte if there is an
  // object on it: 8 for the first cell, 9 for each of the others.
  expect(file.length).toBe(12 + 2 * 36 + 8 + 9 + 9);
  const read = readMap(file.buffer as ArrayBuffer);
  expect(read).toMatchObject({ cols: 3, rows: 1, cells });
  read.objects.forEach((thing, i) => {
    expect(thing).toMatchObject({ id: objects[i].id, isFlat: objects[i].isFlat, layer: objects[i].layer });
    expect(thing.x).toBeCloseTo(objects[i].x);
    expect(thing.y).toBeCloseTo(objects[i].y);
  });
});

// Paths are written as column and row, so 31 is column 3, row 1. For the blocked goal 31, both 30
// and 21 are one step from it and three from the start. The search closes 30 first, and
// `nearestTo` keeps the first of equals, so the path ends there. These results depend on the order
// of `neighbours` and on how `sort` leaves ties.
test.each<[what: string, paths: PathFinder, start: Cell, goal: Cell, expected: string | undefined]>([
  [
    'along the columns first, if several are equally short',
    pathsOn('....', '....', '....'),
    { col: 0, row: 0 },
    { col: 3, row: 2 },
    '10 20 30 31 32',
  ],
  ['around obstacles', pathsOn('...', '.#.', '...'), { col: 0, row: 1 }, { col: 2, row: 1 }, '02 12 22 21'],
  ['to a cell beside a blocked goal', pathsOn('....', '...#'), { col: 0, row: 0 }, { col: 3, row: 1 }, '10 20 30'],
  ['nowhere, if it starts at the goal', pathsOn('..'), { col: 1, row: 0 }, { col: 1, row: 0 }, ''],
  ['nowhere, if it starts beside a blocked goal', pathsOn('.#'), { col: 0, row: 0 }, { col: 1, row: 0 }, ''],
  ['not out of the map', pathsOn('..'), { col: 0, row: 0 }, { col: 2, row: 0 }, undefined],
  ['not to an enclosed cell', pathsOn('..#..', '..#..'), { col: 0, row: 0 }, { col: 4, row: 0 }, undefined],
])('a path leads %s', (_what, paths, start, goal, expected) => {
  const path = paths.find(start, goal);
  // A null path becomes undefined here, and an empty one an empty text, so "cannot be reached" and
  // "no need to walk" stay distinct.
  expect(path?.map(({ col, row }) => `${col}${row}`).join(' ')).toBe(expected);
});

class TestMap extends IsometricMap {
  /**
   * Records touches instead of acting on them. As a field it is new for each map, so counts start
   * at 0 in every scene.
   */
  override touchObj = vi.fn();
}

const cols = 12;
const rows = 24;

let map: TestMap;

async function enter(settings: MapSettings): Promise<MapUnit> {
  map = new TestMap(settings);
  Global.uiLayer.addChild(map);
  map.load(1, '', () => map.addHero('800001', { col: 4, row: 12 }, 1));
  await settle();
  return map.hero!;
}

/** Taps the middle of a cell. */
function tapCell(col: number, row: number): void {
  const { x, y } = map.grid.centreOf({ col, row });
  press(x - map.camera.sight.x, y - map.camera.sight.y);
}

function addUnit(id: number, col: number, row: number, body = '900012'): MapUnit {
  const unit = new MapUnit(map);
  // With an empty body the unit has no role, effect or image, which makes it a trigger. It doesn't
  // block either, so figures can step on it.
  if (body) unit.showFigure(body);
  unit.id = id;
  unit.isBlocking = body !== '';
  map.add(unit, { col, row });
  return unit;
}

beforeEach(() => {
  const cells = Array.from({ length: cols * rows }, () => ({ isWalkable: true, tile: 10_000_000, object: 0 }));
  loader.put('res/cave/data/1pictures.atlas', {});
  loader.put('res/cave/data/1.bin', writeMap({ cols, rows, objects: [], cells }).buffer);
});

// The tests before the first scene leave `map` undefined.
afterEach(() => map?.destroy());

test('the figure walks to a tapped unit and touches it', async () => {
  const hero = await enter(caveMap);
  const guard = addUnit(7, 7, 12);
  tapCell(7, 12);
  expect(hero.isWalking).toBe(true);
  // Two steps of 70 px at 400 px per second.
  pass(330);
  expect(map.touchObj).not.toHaveBeenCalled();
  // 140 px take 350 ms, so the walk is unfinished after 330 ms and over after 360.
  pass(30);
  expect([hero.col, hero.row, hero.isWalking]).toEqual([6, 12, false]);
  expect(map.touchObj.mock.calls).toEqual([[hero, guard]]);
  // He stands beside the guard now, and touches him at once.
  tapCell(7, 12);
  expect(map.touchObj).toHaveBeenCalledTimes(2);
});

test('figures outside the view are not drawn, and somebody who passes frees no blocked cell', async () => {
  await enter(battlefieldMap);
  const guard = addUnit(7, 4, 12);
  const far = addUnit(8, 11, 0);
  pass(20);
  expect([guard.visible, far.visible]).toEqual([true, false]);
  map.camera.lookAt(far);
  pass(20);
  expect([guard.visible, far.visible]).toEqual([false, true]);
  const passer = new MapUnit(map).showFigure('900012');
  // The passer shares the guard's cell but doesn't block it. Removing it must leave the guard's
  // block in place.
  map.add(passer, guard);
  map.remove(passer);
  expect(map.paths.isBlocked(guard)).toBe(true);
});

test('a figure stops on a trigger and touches it once', async () => {
  const hero = await enter(caveMap);
  const trigger = addUnit(8, 6, 12, '');
  tapCell(9, 12);
  pass(3000);
  expect([hero.col, map.touchObj.mock.calls]).toEqual([6, [[hero, trigger]]]);
  // `place` doesn't look for triggers, so this adds no touch.
  hero.place({ col: 4, row: 12 });
  tapCell(6, 12);
  pass(3000);
  // One touch from each walk. Even if the trigger is also the target, `touchTarget` skips what
  // `checkGrid` has touched.
  expect(map.touchObj).toHaveBeenCalledTimes(2);
});

test('battlefield: taps on walls and on the own cell are answered with a notice', async () => {
  const hero = await enter(battlefieldMap);
  addUnit(-3, 6, 12);
  tapCell(6, 12);
  expect([hero.isWalking, texts()]).toEqual([false, expect.arrayContaining(['请打败眼前的敌人'])]);
  tapCell(4, 12);
  expect(texts()).toContain('目标点不可到达');
});

test('an army that is on its way already marches on from there', async () => {
  await enter(battlefieldMap);
  const army = addUnit(7, 2, 10);
  // Ten steps in 10,000 ms make 1000 ms each. With 5000 ms passed, 1050 more complete six steps,
  // from row 10 to 16. At 9950 ms the last step is still going on, at 10,100 it is over.
  army.march(map.paths.find(army, { col: 2, row: 20 })!, 10_000, 5000);
  pass(1050);
  expect([army.col, army.row]).toEqual([2, 16]);
  pass(3900);
  expect(army.isWalking).toBe(true);
  pass(150);
  expect([army.row, army.isWalking]).toEqual([20, false]);
});

test('taps do nothing during and after a camera pan, until they are unlocked', async () => {
  const hero = await enter(caveMap);
  const seen = vi.fn();
  map.pan({ col: 4, row: 12 }, { col: 8, row: 16 }, 400, seen);
  pass(300);
  tapCell(4, 10);
  expect([hero.isWalking, seen.mock.calls.length]).toEqual([false, 0]);
  pass(1000);
  expect(seen).toHaveBeenCalledTimes(1);
  tapCell(4, 10);
  // The pan is over, but taps stay locked until `followHero`.
  expect(hero.isWalking).toBe(false);
  map.followHero();
  tapCell(4, 10);
  expect(hero.isWalking).toBe(true);
});

test('a scripted walk reports the camera and the unit once each', async () => {
  await enter(caveMap);
  const guard = addUnit(7, 7, 12);
  const ends: string[] = [];
  const isWalking = map.walkTo(
    guard,
    { col: 7, row: 15 },
    200,
    () => ends.push('seen'),
    () => ends.push('there'),
  );
  pass(2000);
  expect([isWalking, guard.row, ends]).toEqual([true, 15, ['seen', 'there']]);
  // The block moves along with the unit: its old cell is free, its new one taken.
  expect([map.paths.isBlocked({ col: 7, row: 12 }), map.paths.isBlocked(guard)]).toEqual([false, true]);
});

test.each<[what: string, cut: (guard: MapUnit) => void]>([
  ['removed', guard => map.remove(guard)],
  ['put elsewhere', guard => map.jumpTo(guard, { col: 2, row: 2 })],
])('a unit that is %s on its way ends the step and blocks no cell there', async (_what, cut) => {
  await enter(caveMap);
  const guard = addUnit(7, 7, 12);
  const ends: string[] = [];
  map.walkTo(
    guard,
    { col: 7, row: 18 },
    200,
    () => ends.push('seen'),
    () => ends.push('there'),
  );
  pass(500);
  cut(guard);
  pass(3000);
  // Both callbacks come although the guard never gets to row 18, so a scene waiting for them can
  // go on.
  expect(ends).toEqual(['seen', 'there']);
  expect([12, 13, 14, 15, 18].filter(row => map.paths.isBlocked({ col: 7, row }))).toEqual([]);
});

test('a unit that arrives leaves the camera to the next step of the scene', async () => {
  await enter(caveMap);
  const guard = addUnit(7, 7, 12);
  const seen = vi.fn();
  map.walkTo(guard, { col: 7, row: 15 }, 100, vi.fn(), vi.fn());
  pass(300);
  map.pan({ col: 2, row: 10 }, { col: 8, row: 20 }, 200, seen);
  pass(1500);
  // The guard has arrived while the pan is still under way, and its arrival has not ended the pan
  // early.
  expect([guard.isWalking, seen.mock.calls.length]).toEqual([false, 0]);
  pass(3000);
  expect(seen).toHaveBeenCalledTimes(1);
});
