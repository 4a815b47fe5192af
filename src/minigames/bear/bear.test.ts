/*
 * Plays the bear game through its real panel, with time moved on by hand and Math.random replaced
 * by a seeded row, so each run meets the same floes. One helper brings the game to its first leap,
 * another steers with the arrow keys until a result shows. The tests cover winning, falling,
 * leaving early and a failed load.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { random } from '../../../art/kit/picture';
import { open, pass, press, settle, tap, texts } from '../../../test/harness';
import { MassLoader } from '../../core';
import { clock, keys, step } from '../../engine';
import { BearMainPanel } from './BearMainPanel';
import type { Bin } from './parts';

const panel = BearMainPanel.instance;

/** The floes come the same way each time. */
beforeEach(() => {
  vi.spyOn(Math, 'random').mockImplementation(random('floes0'));
});

/** From the start page to where the first leap is waited for. */
async function prepare(): Promise<void> {
  await open(panel);
  await settle();
  tap(BearMainPanel.startPage_s!.start_startMenu);
  // Bounded, so a page that never comes fails the check below and does not hang the test.
  for (let i = 0; i < 100 && !BearMainPanel.gameMainPage; i++) pass(100);
  pass(500);
  expect(texts(panel.ui.box)).toContain('点击屏幕起跳');
}

async function begin(): Promise<void> {
  await prepare();
  press(360, 600);
  expect(texts(panel.ui.box)).not.toContain('点击屏幕起跳');
}

/** Leans towards the highest floe within reach, as a player does, until the game ends. */
function play(): void {
  const { box, boxFail, boxWin } = panel.ui;
  const bear = BearMainPanel.tipsPage!.tip_bear;
  // The 46 leads to the middle of the box by which he is caught: 10 in, plus half of 0.4 * 180, as
  // his picture is 300 wide at 0.6.
  const away = (bin: Bin) => bin.x + bin.width / 2 - 46 - bear.x;
  const isBelow = (bin: Bin) => bin.y + bin.height > Math.max(bear.y, 512) + 60 && bin.y + bin.height < 1300;
  let goal: Bin | undefined;
  let last = bear.y;
  for (const end = clock.now + 120_000; clock.now < end && !boxFail.visible && !boxWin.visible; step()) {
    const isRising = bear.y < last;
    last = bear.y;
    // As he rises, more and more of them come within reach.
    if (!goal || isRising || !isBelow(goal))
      [goal] = (box.children as Bin[])
        .filter(bin => bin.binType && isBelow(bin) && Math.abs(away(bin)) < 300)
        .sort((a, b) => a.y - b.y);
    // Both keys are let go first, so that at most one is held. Within 8 of the goal none is, which
    // keeps him from swinging to and fro.
    keys.up('ArrowLeft', '');
    keys.up('ArrowRight', '');
    if (goal && Math.abs(away(goal)) > 8) keys.down(away(goal) < 0 ? 'ArrowLeft' : 'ArrowRight', '');
  }
}

test('the island can be reached with the arrow keys', async () => {
  await begin();
  play();
  expect([panel.ui.boxWin.visible, panel.ui.boxFail.visible]).toEqual([true, false]);
});

test('who falls into the water begins anew, and nothing of the last play goes on', async () => {
  await begin();
  // Far left of every floe, so nothing can catch him.
  BearMainPanel.tipsPage!.tip_bear.x = -500;
  pass(4000);
  expect(panel.ui.boxFail.visible).toBe(true);
  tap('btnBack');
  expect([panel.ui.boxFail.visible, BearMainPanel.gameMainPage]).toEqual([false, null]);
  // Steps left over from the last play would add or remove nodes here.
  const count = panel.ui.box.childCount;
  pass(3000);
  expect(panel.ui.box.childCount).toBe(count);
});

test('a play that is left before its first leap does not begin with a tap in the next', async () => {
  await prepare();
  panel.close();
  await open(panel);
  const count = panel.ui.box.childCount;
  // The box outlives the play, so a tap still awaited by the old one would start its leap.
  press(360, 300);
  pass(100);
  expect(panel.ui.box.childCount).toBe(count);
});

test('when its pictures do not come, the player can try again', async () => {
  await open(panel);
  panel.close();
  // Only one load fails; the retry uses the real one again.
  vi.spyOn(MassLoader, 'load').mockImplementationOnce((_, complete) => complete!.runWith(false));
  await open(panel);
  expect(BearMainPanel.startPage_s).toBeNull();
  tap('retry');
  await settle();
  expect(BearMainPanel.startPage_s).not.toBeNull();
});
