/*
 * Plays the picture puzzle with taps and pointer strokes, and checks both what the panels show and
 * what storage keeps. The panels are shared instances, so before each test the kept progress is
 * removed and the menu and the game are disposed. Most tests then come to a level through `start`,
 * while others write to storage first and open the game directly. `drag` works out from the
 * `levels` data where a piece belongs, and `solve` does so for a whole picture.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, settle, tap } from '../../../test/harness';
import { Point, pointer, stage, storage } from '../../engine';
import { features } from '../../game/features';
import { levels } from './levels';
import { PTYXGamePanel } from './PTYXGamePanel';
import { PTYXLevelPanel } from './PTYXLevelPanel';
import { PTYXMainPanel } from './PTYXMainPanel';

const menu = PTYXLevelPanel.instance;
const game = PTYXGamePanel.instance;

beforeEach(() => {
  // `begin` resets coins and open levels only while `isFrist` is unset, and does not touch
  // `GameNum`, so all four keys have to go.
  for (const key of ['isFrist', 'coinNum', 'lvsNum', 'GameNum']) storage.remove(key);
  for (const panel of [menu, game]) panel.dispose();
});

/**
 * The raw strings, without the limits that `progress.ts` sets when it reads them.
 */
const kept = () => [storage.get('coinNum'), storage.get('lvsNum'), storage.get('GameNum')];
/**
 * Levels count from 1 here. `drag` uses one index for a child and its cut, so the children must
 * stand in the order of `cuts`.
 */
const piecesOf = (level: number) => game.ui[`map${level}` as 'map1'].children;

/** Takes a piece by its middle, and lets it go so far from its place. */
function drag(level: number, index: number, away = 0): void {
  const piece = piecesOf(level)[index];
  const { target, corners } = levels[level - 1].cuts[index];
  const { origin } = levels[level - 1];
  // From the picture to the piece's own coordinates: the first piece of level 1 has its corners'
  // mean at 385, 179, which gives 385 + 198 - 280 = 303 and 179 + 51 - 51 = 179.
  const x = corners.reduce((sum, corner) => sum + corner[0], 0) / corners.length + origin[0] - target[0];
  const y = corners.reduce((sum, corner) => sum + corner[1], 0) / corners.length + origin[1] - target[1];
  const from = piece.toStage(new Point(x, y));
  const to = piece.parent!.toStage(new Point(target[0] + x + away, target[1] + y));
  pointer.down(from.x, from.y + stage.y);
  pointer.move(to.x - 30, to.y + stage.y);
  pointer.move(to.x, to.y + stage.y);
  pointer.up(to.x, to.y + stage.y);
}

function solve(level: number): void {
  for (const index of piecesOf(level).keys()) drag(level, index);
}

async function start(): Promise<void> {
  await open(menu, () => menu.show());
  // Tabs count from 0, so this is 闯关, where the levels are.
  menu.ui.tabs.selectedIndex = 1;
  tap(menu.ui.btnStart);
  await settle();
}

test('a picture is done when its last piece lies near enough; that pays, and opens the next level', async () => {
  await start();
  expect(kept()).toEqual(['0', '1', '1']);
  drag(1, 0);
  drag(1, 1, -10);
  // One too far: a piece may lie 10 off its place, but not 11.
  drag(1, 2, 11);
  expect(game.ui.boxWin.visible).toBe(false);
  drag(1, 2, 10);
  expect([game.ui.boxWin.visible, ...kept()]).toEqual([true, '50', '2', '1']);
  // Neither the time nor the pieces go on.
  pass(60_000);
  drag(1, 0);
  expect([game.ui.boxFail.visible, storage.get('coinNum')]).toEqual([false, '50']);

  tap('btnNext');
  expect([game.ui.txtTitle.text, game.ui.txtTime.text, game.ui.boxWin.visible]).toEqual(['第二关', '35', false]);
  tap('btnReturn');
  expect([menu.inStage(), menu.ui.tabs.selectedIndex, menu.ui.imgChosen2.visible]).toEqual([true, 0, true]);
  menu.ui.tabs.selectedIndex = 1;
  // Only two levels are open by now, so this tap must not choose the third.
  tap('btnLevel3');
  expect(menu.ui.imgChosen3.visible).toBe(false);
});

test('a finished picture is scattered when it is played again, and opens nothing twice', async () => {
  await start();
  solve(1);
  tap('btnWinHome');
  menu.ui.tabs.selectedIndex = 1;
  tap('btnLevel1');
  tap(menu.ui.btnStart);
  // Had the other two pieces kept their places, this one would finish the picture.
  drag(1, 0);
  expect(game.ui.boxWin.visible).toBe(false);
  solve(1);
  expect([game.ui.boxWin.visible, ...kept()]).toEqual([true, '100', '2', '1']);
});

test('when the time is up the pieces keep their places for the next try; a held one is let go', async () => {
  await start();
  drag(1, 0);
  drag(1, 1);
  // This piece's target is the level's origin, so the point is the same in the piece as in the
  // picture, and lies within its corners.
  const { x, y } = piecesOf(1)[2].toStage(new Point(100, 60));
  pointer.down(x, y);
  pass(30_100);
  expect([game.ui.boxFail.visible, game.ui.txtTime.text]).toEqual([true, '0']);
  pointer.move(x - 50, y);
  pointer.up(x - 50, y);
  tap('btnAgain');
  expect([game.ui.boxFail.visible, game.ui.txtTime.text]).toEqual([false, '30']);
  // One piece is enough, since the first two still lie where they were put.
  drag(1, 2);
  expect(game.ui.boxWin.visible).toBe(true);
});

// Level 1 has 30 seconds, which more time cannot exceed: 24 + 10 stops at 30, but 15 + 10 gives
// 25. Coins that are no number count as 0, and what is stored stays as it was.
test.each([
  ['299', 6000, '299', '24'],
  ['300', 6000, '0', '30'],
  ['700', 15_000, '400', '25'],
  // Nobody pays for nothing.
  ['700', 0, '700', '30'],
  ['NaN', 6000, 'NaN', '24'],
])('with %s coins, after %i ms, more time leaves %s coins and %s seconds', async (coins, ms, left, seconds) => {
  // Without this mark `begin` would set the coins back to 0.
  storage.set('isFrist', 'true');
  storage.set('coinNum', coins);
  await open(game);
  pass(ms);
  tap('btnAddTime');
  expect([storage.get('coinNum'), game.ui.txtTime.text]).toEqual([left, seconds]);
});

test('after the third level the game leads into the city', async () => {
  const connect = vi.fn();
  Object.assign(features, { GameWorld: { connect } });
  storage.set('GameNum', '3');
  await open(game);
  solve(3);
  tap('btnNext');
  expect([connect.mock.calls.length, game.inStage()]).toEqual([1, false]);
});

test('a tap on the town shows the title, which leads back', async () => {
  await open(menu, () => menu.show());
  tap('boxTown');
  await settle();
  expect([PTYXMainPanel.instance.inStage(), menu.inStage()]).toEqual([true, false]);
  tap(PTYXMainPanel.instance.ui.btnStart);
  expect([PTYXMainPanel.instance.inStage(), menu.inStage()]).toEqual([false, true]);
});
