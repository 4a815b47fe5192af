/*
 * Tests the client panels of the strongholds by feeding them server messages and checking what
 * they show, send and tell the player. `show` opens the main panel with a base state of which each
 * case changes a part. The toasts are caught by a spy that is cleared before each test, and
 * messages sent while opening are discarded before the action under test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { ItemData } from '../../../net';
import { BagData, CenterBroadcast, CXSweepCntDailog, RapidScrollView } from '../../../ui';
import '../../lineup/ZZTeamShapePanel';
import { CopyXiuluoPanel } from './CopyXiuluoPanel';
import { CXiuluoDiffPanel } from './CXiuluoDiffPanel';
import { CXiuluoRewardPanel } from './CXiuluoRewardPanel';

const TICKET = 138;
const panel = CopyXiuluoPanel.instance;
/**
 * 299 of 300 is 99.67%, so the expected 99% also proves that the share is rounded down: a hurt
 * garrison must not read 100%.
 */
const state = { diff: 2, lv: 3, nowLv: 3, free: 2, endTime: 600, hp: 299, maxHp: 300, monster: [{ id: 1, lv: 5 }] };
const show = (changes = {}) => open(panel, () => receive('GC_WEEKACT_POSUI_QUERY', { ...state, ...changes }));
const numbers = [1, 2, 3, 4, 5, 6, 7] as const;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Takes the calls out of the spy while reading them, so a second call gives only the toasts that
 * came in between.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);

beforeEach(() => {
  toast.mockClear();
});

// The columns are the changed state, how many strongholds look reached, whether the marker of the
// present one and the next one are visible, and whether fight and sweep are disabled. The last
// holds both for an earlier stronghold and when all have fallen.
test.each([
  ['at the first', { lv: 1, nowLv: 1 }, 1, true, true, false],
  ['back at an earlier one', { lv: 2, nowLv: 5 }, 5, true, true, true],
  ['at the last', { lv: 7, nowLv: 7 }, 7, true, false, false],
  ['through', { lv: 7, nowLv: 8 }, 7, false, false, true],
])('%s', async (_, changes, reached, isHere, hasNext, isPassed) => {
  await show(changes);
  const { ui } = panel;
  expect(numbers.filter(number => ui[`bg${number}`].skin.includes('xuanguo'))).toHaveLength(reached);
  expect([ui.spCurIndex.visible, ui.spNext.visible, ui.btnFight.disabled, ui.btnSweep.disabled]).toEqual([
    isHere,
    hasNext,
    isPassed,
    isPassed,
  ]);
  expect(ui.txtJD.text).toBe('99%');
});

test('only strongholds that were reached can be looked at', async () => {
  await show();
  sent();
  tap('bg4');
  expect([sent(), told()]).toEqual([[], ['需要通关前一据点']]);
  tap('bg2');
  expect(sent()).toEqual([['CG_WEEKACT_POSUI_QUERY', { lv: 2 }]]);
  panel.close();
  // An answer that arrives after closing must not bring the panel back.
  receive('GC_WEEKACT_POSUI_QUERY', { ...state, lv: 2 });
  expect(panel.inStage()).toBe(false);
});

test('when the time is over the server is asked once, and the countdown goes on with its answer', async () => {
  await show({ endTime: 3 });
  sent();
  // Six seconds beyond the end: asking again on each tick would show up here as more than one
  // message.
  pass(9000);
  expect(sent()).toEqual([['CG_WEEKACT_POSUI_QUERY', { lv: 0 }]]);
  receive('GC_WEEKACT_POSUI_QUERY', { ...state, endTime: 65 });
  pass(1000);
  // 65 seconds less the one that passed is 1 minute 4; one second of slack is allowed.
  expect(panel.ui.txtTime.text).toMatch(/下个难度刷新：1分[34]秒/);
});

// The last column is the count that the dialog starts with, null for no dialog. With 2 free fights
// and 3 tickets it proposes 2 of 5, so no ticket goes unasked; without free fights it proposes all
// 4 tickets.
test.each([
  [0, 0, null],
  [2, 3, 2],
  [0, 4, 4],
])('a sweep with %i free fights and %i tickets', async (free, tickets, start) => {
  BagData.GC_BAG_LIST(tickets ? [Object.assign(new ItemData(), { id: TICKET, icon: TICKET, cnt: tickets })] : [], 1);
  await show({ free });
  tap('btnSweep');
  await settle();
  const dialog = CXSweepCntDailog.instance;
  expect([dialog.inStage(), told()]).toEqual(start ? [true, []] : [false, ['道具不足，无法使用']]);
  if (start) expect(dialog.ui.txtMaxCnt.text).toBe(`${start}/${free + tickets}`);
});

test('a difficulty is chosen unless it is locked; each tab of the rewards asks for its own', async () => {
  const choices = CXiuluoDiffPanel.instance;
  const diffList = [1, 2].map(diff => ({ diff, icon: diff, name: '先锋', isActive: Number(diff === 1) }));
  await open(choices, () => receive('GC_WEEKACT_POSUI_DIFF_CHOOSE', { diffList }));
  await settle();
  pass(500);
  const rows = choices.ui.list.getComponent(RapidScrollView)!;
  // The children of a row are spread over several layers, so the first layer that has the name is
  // taken.
  const find = (index: number, name: string) =>
    rows
      .getItemListByIndex(index)!
      .map(layer => layer.find(name))
      .find(Boolean)!;
  sent();
  tap(find(1, 'imgMask'));
  expect([sent(), told()]).toEqual([[], ['请先通关上一级副本难度']]);
  tap(find(0, 'btnChoose'));
  expect([sent(), choices.inStage()]).toEqual([[['CG_WEEKACT_POSUI_DIFF_CHOOSE', { diff: 1 }]], false]);

  const rewards = CXiuluoRewardPanel.instance;
  // Twice, as the second opening has to ask the server again instead of keeping to the first
  // answer.
  for (const _ of 'ab') {
    await open(rewards, () => rewards.show(CXiuluoRewardPanel.XIANFENG));
    expect(sent()).toEqual([['CG_WEEKACT_POSUI_REWARD_QUERY', { diff: 1 }]]);
    rewards.close();
  }
});

test('the choice of a difficulty comes to whoever enters or is there, but not to whoever has gone on', async () => {
  const choices = CXiuluoDiffPanel.instance;
  const rewards = CXiuluoRewardPanel.instance;
  const isChosen = async () => {
    receive('GC_WEEKACT_POSUI_DIFF_CHOOSE', { diffList: [] });
    await settle();
    return choices.inStage();
  };
  await show();
  panel.show();
  await open(rewards, () => tap('btnReward'));
  // The same message is received twice with different results: the first follows the entry by
  // panel.show(), after which the player has moved on to the rewards, while the second comes
  // without a new entry.
  expect(await isChosen()).toBe(false);
  expect(await isChosen(), 'a new week begins').toBe(true);
});
