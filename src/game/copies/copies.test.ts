/*
 * Plays through the door, the daily copies and the purchase with a simulated server: receive()
 * brings an answer, sent() gives the requests made since it was last called. The panels are single
 * instances that live on from test to test, so the tests show a known answer first and empty the
 * records before they count. Player level and toasts are set back before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Hero, RoleAttr } from '../../core';
import { CenterBroadcast, PanelManager, RapidScrollView, UIManager } from '../../ui';
import '../lineup/ZZTeamShapePanel';
import { CopyBuyPanel } from './CopyBuyPanel';
import { CopyDailyPanel } from './CopyDailyPanel';
import { CopyDoor } from './CopyDoor';
import './CopyHandler';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

const door = CopyDoor.instance;
const daily = CopyDailyPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Empties the record while reading it, so each call gives just the toasts since the last one.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
/**
 * A row comes back as the list of its layers, not as one element.
 */
const rowOf = (panel: { getComponent: typeof door.ui.getComponent }, index: number) =>
  panel.getComponent(RapidScrollView)!.getItemListByIndex(index)!;

beforeAll(async () => {
  await logIn();
});

beforeEach(() => {
  Hero.setAttrValue(RoleAttr.LEVEL, 40);
  toast.mockClear();
});

test('the door opens at level 20, and each copy at its own level and day', async () => {
  Hero.setAttrValue(RoleAttr.LEVEL, 19);
  // Throws away what was sent before, so that the next call shows only what the door does.
  sent();
  door.show();
  expect([sent(), told()]).toEqual([[], ['等级达到20级解锁']]);

  Hero.setAttrValue(RoleAttr.LEVEL, 40);
  // In turn: open, one level too high for a player of 40, waiting for its day, and past that wait
  // because its state is 2.
  const copies = [
    { id: 1, panelID: 8051, lv: 20, state: 1, startLefTime: 90 },
    { id: 2, panelID: 86, lv: 41, state: 1, startLefTime: 90 },
    { id: 3, panelID: 85, openDay: 3, state: 0 },
    { id: 4, panelID: 191, openDay: 3, state: 2, startLefTime: 90, isRed: 1 },
  ];
  await open(door, () => receive('GC_COPY_LIST_QUERY', { list: copies }));
  await settle();
  // Only records the ids, so that no other panel takes the place of the door between the taps.
  const shown = vi.spyOn(PanelManager, 'open').mockImplementation(() => {});
  const text = (index: number) => rowOf(door.ui.listPanel, index).flatMap(texts).join();
  // 90 seconds are 1 minute 30; 29 is allowed as a second may pass before the text is read.
  expect(text(0)).toMatch(/日常副本.*结束倒计时: {2}1分(30|29)秒/);
  expect(text(1)).toMatch(/41级开启副本/);
  expect(text(1)).not.toContain('倒计时');
  expect(text(2)).toMatch(/开服3天开启副本/);
  expect(text(3)).toMatch(/开启倒计时/);
  for (let i = 0; i < copies.length; i++) {
    tap(rowOf(door.ui.listPanel, i)[0]);
    await settle();
  }
  // The two locked copies open nothing and give their reasons instead.
  expect(shown.mock.calls.map(([id]) => id)).toEqual([8051, 191]);
  expect(told()).toEqual(['41级开启副本', '开服3天开启副本']);
  shown.mockRestore();
});

test('back from a copy the door asks anew, which does not bring it back when it is closed meanwhile', async () => {
  await open(door, () => door.show());
  await open(daily, () => daily.show());
  sent();
  // Closing the copy brings back the door, which was hidden and not closed by hand, so it asks for
  // a new list.
  daily.close();
  expect(sent()).toEqual([['CG_COPY_LIST_QUERY', {}]]);
  door.close();
  await settle();
  // The answer that arrives after the closing must update the list without showing the door.
  expect(door.inStage()).toBe(false);

  // From the copy the player goes home, and comes back by the menu.
  await open(door, () => door.show());
  await open(daily, () => daily.show());
  UIManager.enterCity();
  sent();
  await open(door, () => door.show());
  // One request, not two: the mark of having been left is cleared by the answer before the door
  // shows itself.
  expect(sent()).toEqual([['CG_COPY_LIST_QUERY', {}]]);
});

/**
 * For a player of level 40 the first step can be swept, the second is the best one to fight, and
 * the third is locked until 50.
 */
const steps = [20, 40, 50].map((lvNeed, i) => {
  return { id: 101 + i, level: i + 1, lvNeed, saodang: Number(i === 0), reward: [{ id: 101 }], randomReward: [{ id: 102 }] };
});
const answer = { copyType: 1, leftCnt: 2, maxCnt: 3, list: steps, redList: [1, 0, 0, 1] };
const show = () => open(daily, () => receive('GC_COPY_CHALLENGE_QUERY', answer));

test('what suits the player is marked; a tab moves when the answer has come', async () => {
  await show();
  await settle();
  const row = (index: number) => rowOf(daily.ui.listPanel, index).flatMap(texts);
  expect([0, 1, 2].map(index => row(index).includes('推荐'))).toEqual([false, true, false]);
  expect([row(0).includes('扫荡'), row(1).includes('挑战'), row(2).includes('50级')]).toEqual([true, true, true]);
  expect([daily.ui.red0.visible, daily.ui.red1.visible, daily.ui.red3.visible]).toEqual([true, false, true]);

  sent();
  tap(daily.ui.boxTab.items[0]);
  tap(daily.ui.boxTab.items[1]);
  // The tab already shown sends nothing. The other one sends a request, yet the index stays 0
  // until the answer comes.
  expect([sent(), daily.ui.boxTab.selectedIndex]).toEqual([[['CG_COPY_CHALLENGE_QUERY', { copyType: 2 }]], 0]);
  receive('GC_COPY_CHALLENGE_QUERY', { ...answer, copyType: 2 });
  expect([daily.ui.boxTab.selectedIndex, daily.ui.txtName.text]).toEqual([1, '进阶副本']);
  // It was for the kind before.
  receive('GC_COPY_CHALLENGE_SAODANG', { copyType: 1, leftCnt: 0 });
  // A late sweep of kind 1 would have made this 0/3, but kind 2 is on show.
  expect(daily.ui.txtLeftCnt.text).toBe('2/3');
  await settle();
});

test('a double tap sweeps once; without challenges left nothing can be done', async () => {
  await show();
  await settle();
  // The buttons lie in one layer of several, so each layer is searched and the first hit is taken.
  const find = (index: number, name: string) =>
    rowOf(daily.ui.listPanel, index)
      .map(layer => layer.find(name))
      .find(Boolean)!;
  sent();
  tap(find(0, 'btnSd'));
  tap(find(0, 'btnSd'));
  expect(sent()).toEqual([['CG_COPY_CHALLENGE_SAODANG', { copyID: 101 }]]);
  receive('GC_COPY_CHALLENGE_SAODANG', { copyType: 1, copyID: 101, leftCnt: 0 });
  // Both the sweep and the fight are disabled, in different rows, which proves that the rows were
  // drawn anew.
  expect([find(0, 'btnSd').disabled, find(1, 'btnCombat').disabled, daily.ui.txtLeftCnt.text]).toEqual([true, true, '0/3']);
  await settle();
});

// Each row gives the terms, the ingots held, the toasts expected and the number of requests. With
// a price of 50, holding 49 is just too little.
test.each([
  ['sold out', { maxBuyCnt: 3, curBuyCnt: 3 }, 500, ['今日购买次数已用完'], 0],
  ['too dear', { maxBuyCnt: 3 }, 49, ['元宝不足'], 0],
  ['for sale', { maxBuyCnt: 3 }, 500, [], 1],
])('more challenges: %s', async (_, terms, ingots, toasts, requests) => {
  await show();
  Hero.setAttrValue(RoleAttr.ZUANSHI, ingots);
  receive('GC_COPY_BUY_CHALLENGE_QUERY', { copyType: 1, needItemID: 102, needItemCnt: 50, ...terms });
  await settle();
  pass(500);
  sent();
  const dialog = CopyBuyPanel.instance;
  // When sold out, the dialog does not open at all and there is nothing to tap.
  if (dialog.inStage()) {
    tap(dialog.ui.btnSure);
    tap(dialog.ui.btnSure);
  }
  // Two taps still order once, and the count is 1 because the dialog starts there. For no requests
  // the array is empty.
  expect(sent()).toEqual(Array(requests).fill(['CG_COPY_BUY_CHALLENGE_CNT', { copyType: 1, cnt: 1 }]));
  // Compared as sets, since each of the two taps may give the same toast.
  expect(new Set(told())).toEqual(new Set(toasts));
  if (requests === 0) return;
  receive('GC_COPY_BUY_CHALLENGE_CNT', { copyType: 1, leftCnt: 3, maxCnt: 4 });
  // The purchase raises both numbers and closes the dialog.
  expect([dialog.inStage(), daily.ui.txtLeftCnt.text]).toEqual([false, '3/4']);
});
