/*
 * Plays the shooter through its real screens, with taps and passing time from the harness, and
 * checks what the player would see. A simulated player looks at the nearest row, taps a side and
 * lets 200 ms pass until the result screen is up. The screens are single shared instances, and
 * progress lies in storage, so each test starts from removed keys and ends with the screens
 * closed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, press, settle, tap, texts, wait } from '../../../test/harness';
import { Global } from '../../core';
import { type Sprite, storage } from '../../engine';
import { features } from '../../game/features';
import shooter from './game';
import { PlaneBuffItem } from './PlaneBuffItem';
import { PlaneConfig } from './PlaneConfig';
import type { PlaneEnemyItem } from './PlaneEnemyItem';
import { PlaneWarMapPanel } from './PlaneWarMapPanel';
import { PlaneWarPanel } from './PlaneWarPanel';
import { PlaneWarResultPanel } from './PlaneWarResultPanel';
import { progress } from './progress';

const map = PlaneWarMapPanel.instance;
const game = PlaneWarPanel.instance;
const result = PlaneWarResultPanel.instance;
const connect = vi.fn();

// The function returned here runs after each test. Without the two keys progress reads as level 0
// with the guide still to come, and the fresh start time lets the stay begin anew.
beforeEach(() => {
  connect.mockClear();
  Object.assign(features, { GameWorld: { connect } });
  Global.XYX_STARTTIME = Date.now();
  for (const key of ['planeWarId', 'planeWarGuide']) storage.remove(key);
  return () => {
    for (const screen of [result, game, map]) if (screen.inStage()) screen.close();
  };
});

/** How little the player likes to meet something. */
function badness(item: Sprite | undefined): number {
  // A good buff counts below zero, an empty lane as zero and a foe by its hit points, so a buff of
  // 5 (-5) beats nothing (0), which beats a foe of 10.
  if (item instanceof PlaneBuffItem) return -item.buffValue;
  return (item as PlaneEnemyItem | undefined)?.hp ?? 0;
}

/** Where the player taps, as he sees the next row. */
type Choice = (row: Sprite[]) => number;

const whereBetter: Choice = row => {
  // An item counts for a lane only if its middle is exactly there, and a tie goes left. With a foe
  // of 30 on the left and a buff of 10 on the right, 30 <= -10 fails and the tap goes to 500.
  const [left, right] = [220, 500].map(lane => badness(row.find(({ x, width }) => x + width / 2 === lane)));
  return left <= right ? 200 : 500;
};

/** One lane for each row, whatever stands there. */
const anywhere: Choice = ([{ y }]) => (Math.sin(y - game.ui.boxEnd.y) > 0 ? 200 : 500);

/** Plays until the end by looking no farther than the next row. */
async function play(choose = whereBetter): Promise<void> {
  const { hero, enemyNode, buffNode } = game.ui;
  while (!result.inStage()) {
    const coming = [...enemyNode.children, ...buffNode.children].filter(({ y }) => y < hero.y + hero.height);
    // With nothing ahead this is -Infinity, but then the row is empty too and no tap follows.
    const nearest = Math.max(...coming.map(({ y }) => y));
    // Tops less than 60 px apart make one row: with the nearest at 400, one at 341 belongs to it
    // and one at 340 does not.
    const row = coming.filter(({ y }) => nearest - y < 60);
    if (row.length > 0) press(choose(row), 600);
    pass(200);
    // The loop is otherwise synchronous, so pending promises get their turn only at this await.
    if (result.loading) await settle();
  }
}

/** The levels that are won, each by its first try. */
async function winsOf(choose: Choice): Promise<number[]> {
  const won: number[] = [];
  for (const { id } of PlaneConfig.CONFIG_LIST) {
    // The guide waits for taps on certain sides.
    storage.set('planeWarGuide', '1');
    // The level before counts as won, so the stored number reaches this id only by a win: for id 3
    // it is 2, and a loss leaves it there.
    storage.set('planeWarId', String(id - 1));
    await open(game, () => game.show(id));
    await play(choose);
    if (progress.level === id) won.push(id);
    // If the result stayed open, the next play would end before its first tap.
    result.close();
    game.close();
  }
  return won;
}

test('who always goes where it is better wins each level, who goes anywhere none', async () => {
  expect(await winsOf(whereBetter)).toEqual(PlaneConfig.CONFIG_LIST.map(({ id }) => id));
  expect(await winsOf(anywhere)).toEqual([]);
}, 60_000);

test('on a test server the way out is hidden for a minute only', async () => {
  Global.isTest = 1;
  shooter.begin();
  await open(map);
  const { btnSkip } = map.ui;
  const before = btnSkip.visible;
  pass(61_000);
  // Set back before the check, so that a failure here does not leave the flag on for the next
  // tests.
  Global.isTest = 0;
  expect([before, btnSkip.visible]).toEqual([false, true]);
});

test('the guide waits for a tap on the side that it points at', async () => {
  await open(map);
  tap(map.ui.boxLevels.children[1] as Sprite);
  expect(texts()).toContain('通关前一关解锁');
  tap(map.ui.boxLevels.children[0] as Sprite);
  await settle();
  pass(2500);
  const { hero, boxEnd } = game.ui;
  // The finish moves with the field, so an unchanged y means that the play stands still.
  const { y } = boxEnd;
  press(200, 600);
  pass(1000);
  expect([boxEnd.y, hero.x]).toEqual([y, 320]);
  press(500, 600);
  pass(1000);
  expect([boxEnd.y > y, hero.x]).toEqual([true, 460]);
  await play();
  expect(storage.get('planeWarGuide')).toBe('1');
  pass(700);
  tap('btnGame');
  await settle();
  expect([map.inStage(), result.inStage()]).toEqual([true, false]);
});

test('who runs into a foe tries again, until he has been here for long enough to go on to his city', async () => {
  await open(game, () => game.show(2));
  const lose = () => {
    press(200, 600);
    return wait(() => result.inStage(), 100);
  };
  await lose();
  expect([progress.level, game.ui.enemyNode.childCount]).toEqual([0, 0]);
  pass(11_100);
  expect([result.inStage(), game.ui.enemyNode.childCount > 0]).toEqual([false, true]);
  await lose();
  // A start at zero makes the stay longer than any delay, and the second that follows lets the
  // open result screen notice it.
  Global.XYX_STARTTIME = 0;
  pass(1000);
  const { btnAgain, btnGame } = result.ui;
  expect([btnAgain.visible, btnGame.label]).toEqual([false, '前往王城']);
  tap(btnGame);
  expect(connect).toHaveBeenCalledOnce();
});
