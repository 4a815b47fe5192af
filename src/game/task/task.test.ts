/*
 * Plays the server to the task panel and the online reward panel: `receive` feeds an answer,
 * `pass` moves the clock, `tap` presses, and `sent` hands over the requests made since it was last
 * asked. A bare `sent()` therefore throws away what opening a panel has asked for, before the taps
 * that count. The panels, `Hero` and the unlocked systems are shared by the tests, so each test
 * sets its own locks first where it needs them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../test/harness';
import { Global, Hero } from '../../core';
import type { Sprite } from '../../engine';
import { RoleBase } from '../../net';
import { type ClaimButton, PanelManager, RapidScrollView } from '../../ui';
import '../main/TaskHandler';
import '../roleSystem/RoleSystemHandler';
import { DailyTaskPanel } from './daily/DailyTaskPanel';
import { OnlineRewardPanel } from './online/OnlineRewardPanel';

const panel = DailyTaskPanel.instance;
const online = OnlineRewardPanel.instance;

/**
 * With `lv: 12` and a hero of level 10, a closed daily part is refused with the toast 12级解锁.
 */
const unlock = (daily: number, weekly: number) =>
  receive('GC_ROLESYSTEM_QUERY', {
    list: [
      { id: 101, isOpen: daily, lv: 12 },
      { id: 107, isOpen: weekly },
    ],
  });
/**
 * `maxCnt` is fixed at 2, so a `finishCnt` of 2 with `isGet` 0 is a task whose reward waits.
 */
const task = (taskID: number, finishCnt: number, isGet = 0, jump = 24) => ({
  taskID,
  desc: `task ${taskID}`,
  finishCnt,
  maxCnt: 2,
  isGet,
  jump,
});
/**
 * `canGet` is 1 for a reward that waits, 0 for one not reached and 2 for one that goes to the end
 * of the list.
 */
const deed = (groupID: number, canGet: number, order: number, link = 0) => ({
  groupID,
  desc: `deed ${groupID}`,
  canGet,
  order,
  link,
});
const shown = (list: Sprite) => texts(list).filter(text => /^(task|deed) /.test(text));
const toasts = () => texts(Global.broadcastLayer);

/** The button of a row, by its place. */
function claimOf(list: Sprite, index: number): ClaimButton {
  // A row is spread over several layers; the one named ItemButton carries the buttons. A row that
  // is not there fails here.
  const layers = list.getComponent(RapidScrollView)!.getItemListByIndex(index)!;
  return (layers.find(({ name }) => name === 'ItemButton') as unknown as { claim: ClaimButton }).claim;
}

Hero.roleBase = Object.assign(new RoleBase(), { lv: 10 });
Hero.unionIdentity = '';
// The toast layer and the clock are shared, so what one test leaves running gets five seconds to
// end.
afterEach(() => pass(5000));

test('what can be claimed stands first; a go button leads on only where the player may go', async () => {
  unlock(1, 1);
  await open(panel, () => panel.show());
  receive('GC_DAILYTASK_QUERY', {
    type: 1,
    nextRefreshTime: 60,
    list: [task(1, 2, 1), task(3, 1), task(2, 0, 0, 6), task(4, 2)],
  });
  pass(400);
  // Task 4 is at 2 of 2 and unclaimed, so it leads; 2 and 3 are unfinished, and 1 is claimed
  // already and goes last.
  expect(shown(panel.ui.panelTasks)).toEqual(['task 4', 'task 2', 'task 3', 'task 1']);
  sent();
  // The empty `open` records where a go button leads without opening anything.
  const opened = vi.spyOn(PanelManager, 'open').mockImplementation(() => {});
  const { panelTasks } = panel.ui;
  tap(claimOf(panelTasks, 0).btnGet);
  tap(claimOf(panelTasks, 1).btnGo);
  tap(claimOf(panelTasks, 2).btnGo);
  expect(sent()).toEqual([['CG_DAILYTASK_GET_REWARD', { type: 1, taskID: 4 }]]);
  // Both go buttons are refused: two toasts, no call to `open`, and the panel stays. Sorting
  // leaves the order of the toasts out of it.
  expect([toasts().sort(), opened.mock.calls, panel.inStage()]).toEqual([['30级解锁', '尚未加入联盟'], [], true]);
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 202, isOpen: 1 }] });
  Hero.unionIdentity = 'guild';
  tap(claimOf(panelTasks, 2).btnGo);
  expect([opened.mock.calls, panel.inStage()]).toEqual([[[24]], false]);
  opened.mockRestore();
});

test('the activity opens boxes, and the week asks for other tasks when its time is over', async () => {
  unlock(0, 1);
  await open(panel, () => panel.show());
  // Boxes 1 to 4 need 20, 50, 80 and 100, and only the first is taken. At an activity of 50 the
  // second is ready.
  const huoYueBox = [20, 50, 80, 100].map((needHuoYue, i) => ({ boxID: i + 1, needHuoYue, isGet: Number(i === 0) }));
  receive('GC_DAILYTASK_QUERY', { type: 2, nextRefreshTime: 26 * 3600, nowHuoYue: 50, huoYueBox });
  const [, taken, ready] = panel.ui.boxes.children;
  // 26 hours are one day and two hours. With the day closed, the panel opens on the week.
  expect([panel.ui.txtTitle.text, panel.ui.txtTime.text]).toEqual(['每周任务', '刷新时间: 1天2时']);
  sent();
  tap(taken);
  tap(ready);
  expect(sent()).toEqual([['CG_DAILYTASK_GET_HUOYUEBOX', { type: 2, boxID: 2 }]]);
  receive('GC_DAILYTASK_GET_HUOYUEBOX', { type: 2, boxID: 2 });
  tap(ready);
  expect(sent()).toEqual([]);

  // Two seconds are left and five pass, yet the question goes out just once.
  receive('GC_DAILYTASK_QUERY', { type: 2, nextRefreshTime: 2, nowHuoYue: 50 });
  pass(5000);
  expect(sent()).toEqual([['CG_DAILYTASK_QUERY', { type: 2 }]]);

  // The day is still closed to the player.
  panel.ui.btnSelect.selectedIndex = DailyTaskPanel.TASK;
  expect(toasts()).toEqual(['12级解锁']);
  pass(50);
  expect(panel.ui.txtTitle.text).toBe('成就');
});

test('achievements come unasked, and change where they stand', async () => {
  unlock(0, 0);
  // Arrives before the panel is opened, so the list must be kept until then.
  receive('GC_CHENGJIU_QUERY', { list: [deed(1, 2, 1), deed(2, 0, 9), deed(3, 1, 8), deed(4, 0, 2, 24)] });
  await open(panel, () => panel.show());
  pass(400);
  const { panelAchieves } = panel.ui;
  expect(shown(panelAchieves)).toEqual(['deed 3', 'deed 4', 'deed 2', 'deed 1']);
  expect([claimOf(panelAchieves, 1).btnGo.visible, claimOf(panelAchieves, 2).btnGet.disabled]).toEqual([true, true]);
  receive('GC_CHENGJIU_UPDATE', { info: deed(2, 1, 9) });
  // Group 7 is not in the list, and an update does not add it.
  receive('GC_CHENGJIU_UPDATE', { info: deed(7, 1, 1) });
  pass(100);
  expect(shown(panelAchieves)).toEqual(['deed 3', 'deed 2', 'deed 4', 'deed 1']);
});

test('of the rewards for staying the first that is ready can be claimed, and the next one counts down', async () => {
  // IDs 2 and 3 both have status 1, but only the tap on 2 sends anything; of 4 and 5, both at
  // status 2, one shows a countdown.
  const allItem = [0, 1, 1, 2, 2].map((status, i) => ({ ID: i + 1, status, item: { id: 102, icon: 102, cnt: i } }));
  await open(online);
  receive('GC_ONLINE_REWARD_DATA', { item: { id: 102, icon: 102, name: '元宝', cnt: 50 }, allItem, leftTime: 3 });
  pass(400);
  expect(texts(online.ui.list).filter(text => text.includes(':'))).toEqual(['00:00:03']);
  sent();
  const [, first, second] = online.ui.list.cells;
  tap(second);
  tap(first);
  expect(sent()).toEqual([['CG_ONLINE_GET_REWARD', { ID: 2 }]]);
  receive('GC_ONLINE_GET_REWARD', {});
  expect(toasts().join()).toContain('元宝');
  pass(6000);
  expect(sent()).toEqual([['CG_ONLINE_REWARD_QUERY', {}]]);
});
