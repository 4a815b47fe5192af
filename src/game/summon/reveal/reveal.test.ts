/*
 * Checks the reveal of results against its timing: places, order, skipping, the stop at new heroes
 * and the buttons offered. Both panels are single instances shared by all tests, so they are
 * loaded once up front and closed before each test. Time moves only as far as pass takes it, and
 * the figures given to it lie just before or after the delays in RewardSuccessPanel.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isSeen, open, pass, settle, tap } from '../../../../test/harness';
import { Handler } from '../../../engine';
import { HeroNiceNet, HeroSimple, ItemData } from '../../../net';
import { Grid, PanelDefine } from '../../../ui';
import { NiceHeroPanel } from './NiceHeroPanel';
import { RewardSuccessPanel } from './RewardSuccessPanel';

const { PANEL_ID_10, PANEL_ID_113, PANEL_ID_119, PANEL_ID_120 } = PanelDefine;
const panel = RewardSuccessPanel.instance;
const showcase = NiceHeroPanel.instance;

/**
 * The body must be filled, since a new hero without one is not presented.
 */
const hero = (isNew = 0) =>
  Object.assign(new HeroNiceNet(), {
    heroSimple: [Object.assign(new HeroSimple(), { id: 105002, name: '燕孤鸿', star: 5, camp: 1, body: '105002' })],
    body: '105002',
    isNew,
  });
const heroes = (count: number) => Array.from({ length: count }, () => hero());
const item = () => Object.assign(new ItemData(), { id: 300, icon: 300, cnt: 2 });

/**
 * The list also holds the box with the rings, hence the filter for Grid.
 */
const cells = () => panel.ui.panel.content.children.filter(node => node instanceof Grid);
const seen = () => cells().filter(isSeen).length;

// Both are loaded before anything is timed.
await open(showcase, () => showcase.show(hero()));
showcase.close();
// An empty opening effect skips the gathering light, so the cells exist as soon as show returns.
await open(panel, () => panel.show(PANEL_ID_119, [], 0, 0, ''));

// Two calls are needed because close only skips to the end while a reveal is playing.
beforeEach(() => {
  // Whoever is still open closes for good.
  for (let i = 0; i < 2; i++) panel.close();
});
afterEach(() => vi.restoreAllMocks());

test.each([
  [1, [[303, 120]]],
  [
    5,
    [
      [43, 120],
      [173, 120],
      [303, 120],
      [433, 120],
      [563, 120],
    ],
  ],
  [
    6,
    [
      [43, 20],
      [173, 20],
      [303, 20],
      [433, 20],
      [563, 20],
      [43, 180],
    ],
  ],
])('%i results have their places', (count, places) => {
  panel.show(PANEL_ID_119, heroes(count), 0, 0, '');
  expect(cells().map(({ x, y }) => [x, y])).toEqual(places);
});

// Cells appear at 0, 120 and 240 ms. The step at 360 finds no further cell and ends the reveal,
// and the buttons follow 500 later, at 860: still hidden at 430, visible at 930.
test('one after the other is revealed, then the buttons come', () => {
  panel.show(PANEL_ID_119, heroes(3), 124, 10, '');
  expect(seen()).toBe(1);
  pass(130);
  expect(seen()).toBe(2);
  pass(300);
  expect([seen(), panel.ui.boxAgainButtons.visible, panel.ui.btnAgain.label]).toEqual([3, false, '再召唤十次']);
  pass(500);
  expect(panel.ui.boxAgainButtons.visible).toBe(true);
});

test('the first tap skips, also while the light still gathers, and the second closes', () => {
  const hidden = vi.fn();
  const callback = new Handler(null, hidden);
  panel.pushHidedCallback(callback);
  panel.show(PANEL_ID_119, [hero(), hero(1)], 0, 0);
  pass(500);
  expect(cells()).toEqual([]);
  panel.close();
  expect([seen(), showcase.inStage(), hidden.mock.calls.length]).toEqual([2, false, 0]);
  // This goes past the 1800 of the gathering light, to show that the skipped start does not run
  // again.
  pass(2000);
  expect([seen(), showcase.inStage()]).toEqual([2, false]);
  panel.close();
  expect([panel.inStage(), hidden.mock.calls.length]).toEqual([false, 1]);
  panel.popHidedCallback(callback);
});

// A new hero is presented 800 ms after his cell, so 700 is too early and 850 is enough. The
// results turn transparent meanwhile, which is why no cell counts as seen.
test('stops for a new hero, and goes on when he has been seen', async () => {
  panel.show(PANEL_ID_119, [hero(1), hero()], 0, 0, '');
  pass(700);
  expect(showcase.inStage()).toBe(false);
  pass(150);
  await settle();
  expect([showcase.inStage(), panel.ui.alpha, seen()]).toEqual([true, 0, 0]);
  pass(1000);
  tap(showcase.ui.box);
  pass(50);
  expect([showcase.inStage(), panel.ui.alpha, seen()]).toEqual([false, 1, 2]);
});

test('the elite summon presents nobody', () => {
  panel.show(PANEL_ID_120, [hero(1), hero()], 0, 0, '');
  pass(1000);
  expect([showcase.inStage(), seen()]).toEqual([false, 2]);
});

// The first reveal ends at 120 and would bring its buttons at 620. The second show comes at 200
// and the check at 650, so a timer left over would be noticed.
test('new results take the place of the old ones, and the buttons of these do not come back', () => {
  const hidden = vi.fn();
  const callback = new Handler(null, hidden);
  panel.pushHidedCallback(callback);
  panel.show(PANEL_ID_119, heroes(1), 124, 1, '');
  pass(200);
  panel.show(PANEL_ID_119, heroes(8), 124, 10, '');
  pass(450);
  expect([panel.ui.boxAgainButtons.visible, cells().length, hidden.mock.calls.length]).toEqual([false, 8, 0]);
  panel.popHidedCallback(callback);
});

// Screen 10 offers a repeat whatever the icon, and only a price of 1 counts as once. For the elite
// summon 250 is a single price too. Without an icon, screen 119 keeps just the plain button, and
// 113, which is not among the sources, gets neither.
test.each([
  [PANEL_ID_10, 120, 1, '再许愿一次'],
  [PANEL_ID_10, 120, 9, '再许愿十次'],
  [PANEL_ID_119, 0, 0, null],
  [PANEL_ID_120, 124, 250, '再招将一次'],
  [PANEL_ID_113, 0, 0, null],
])('screen %i with a price of %i × %i offers %s', (source, icon, price, label) => {
  panel.show(source, [item()], icon, price, '');
  const { boxAgain, boxOk, btnAgain } = panel.ui;
  expect(boxAgain.visible && btnAgain.label).toBe(label ?? false);
  expect(boxOk.visible).toBe(source === PANEL_ID_119);
});
