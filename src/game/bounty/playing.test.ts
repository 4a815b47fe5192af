/*
 * Plays through the whole game from login, with answers coming from the game's own server code
 * instead of made-up messages. It claims a daily task, goes from there to the bounty board, claims
 * a finished bounty, sends heroes out for another and hurries that one. Each step builds on the
 * state the one before has left.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, texts, wait } from '../../../test/harness';
import type { Sprite } from '../../engine';
import { BagData, LoadingPanel, RapidScrollView } from '../../ui';
import { MenuPanel } from '../main/MenuPanel';
import { DailyTaskPanel } from '../task/daily/DailyTaskPanel';
import { RewardNoticeDetailPanel } from './RewardNoticeDetailPanel';
import { RewardNoticesPanel } from './RewardNoticesPanel';
import '../../../test/wholeGame';

const tasks = DailyTaskPanel.instance;
const board = RewardNoticesPanel.instance;
const detail = RewardNoticeDetailPanel.instance;

// Starting the whole game can take longer than the five seconds a test has by default.
vi.setConfig({ testTimeout: 60_000 });

const buttons = (caption: string) => texts(board.ui.panelTasks).filter(text => text === caption).length;
/** In the first row, as later ones lie below the edge. */
const first = (name: 'btnGet' | 'btnTask' | 'btnGoto' | 'claim', { panelTasks } = board.ui as { panelTasks: Sprite }) => {
  const layers = panelTasks.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  // A row is spread over several layers; its buttons are in the one called ItemButton.
  return layers.find(({ name }) => name === 'ItemButton')!.childNamed(name)!;
};
const answer = async () => {
  await settle();
  pass(1000);
};

test('from the tasks to the board, where a bounty is taken, hurried and claimed', async () => {
  await logIn('hunter');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  await open(tasks, () => tap('btnChengJiu'));
  await answer();
  const ingots = BagData.getCountByID(102);
  tap(first('claim', tasks.ui));
  await answer();
  expect([tasks.ui.totalJnDu.text, BagData.getCountByID(102)]).toEqual(['10', ingots + 20]);

  await open(board, () => tap('btnBounty'));
  await answer();
  // One has been done already.
  expect([buttons('领取'), buttons('免费')]).toEqual([1, 0]);
  tap(first('btnGet'));
  await answer();
  expect(buttons('领取')).toBe(0);
  // The text begins with the points, and parseInt ignores what follows the number.
  const points = () => Number.parseInt(board.ui.txtBar.text, 10);
  const before = points();
  await open(detail, () => tap(first('btnTask')));
  await answer();
  tap('btnOnce');
  tap('btnBegin');
  await answer();
  // What runs stands last.
  expect(points()).toBe(before - 50);
  // Scrolls far past the end, so that the last row comes into view and its texts can be counted.
  board.ui.panelTasks.vScrollBar!.value = 9999;
  await answer();
  expect([buttons('免费'), buttons('领取')]).toEqual([1, 0]);
  tap('btnGoto');
  await answer();
  expect(buttons('领取')).toBe(1);
});
