/*
 * The first tests drive the real panel with hand-made messages and look at the rows it lists and
 * the requests it sends. The last one leaves the screen out and plays a new player against the
 * server, from claims and boxes through a purchase to the seventh day. `sent` empties the record
 * as it reads it, so each check covers what happened since the one before.
 */
import { expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core';
import { CenterBroadcast, PanelManager } from '../../../ui';
import '../EventHandler';
import { SeventargetPanel } from './SeventargetPanel';
import { StrategyPanel } from './StrategyPanel';

const panel = SeventargetPanel.instance;
const aim = (id: number, state: number) => ({ id, state, desc: `目标${id}`, nowValue: 0, maxValue: 2 });
const pack = (id: number) => ({ id, desc: `礼包${id}`, oldPrice: 100, newPrice: 50 });
/**
 * The first three tabs have states 1, none and 2. The packs come as 9, 2, 5, so that their order
 * on the screen proves the sorting.
 */
const day = (number: number, ...aims: object[]) => ({
  day: number,
  tags: [
    { tagName: '甲', aims, state: 1 },
    { tagName: '乙' },
    { tagName: '丙', state: 2 },
    { tagName: '礼包', libaos: [9, 2, 5].map(pack) },
  ],
});
/**
 * 90060 seconds are one day, one hour and one minute, of which the screen tells the day and the
 * hour.
 */
const told = {
  leftTime: 90_060,
  nowJifen: 150,
  jifenList: [1, 2, 0].map((state, i) => ({ id: i + 1, state, needJifen: 100 * (i + 1), items: [{ id: 102 }] })),
  nowDay: 3,
  data: day(3, aim(1, 2), aim(2, 0), aim(3, 1), aim(4, 1)),
  dayReds: [0, 1, 0, 0, 0, 0, 0],
  showItems: Array.from({ length: 7 }, () => ({ id: 102 })),
};

/**
 * Closing first makes every call a fresh opening, so the wanted tab counts. The last `sent` drops
 * the requests of the opening.
 */
async function show(type = 0): Promise<void> {
  panel.close();
  await open(panel, () => {
    panel.show(type);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 100, list: [{ id: 7, panelID: 100 }] });
    receive('GC_SEVENDAYTARGET_QUERY', told);
  });
  await settle();
  pass(500);
  sent();
}
const listed = () => texts(panel.ui.panelTargets).filter(text => /目标|礼包/.test(text));

test('ready targets come first, packs by their numbers', async () => {
  await show();
  // Targets 3 and 4 are ready, 2 is not reached and 1 is taken, hence this order.
  expect([listed(), panel.ui.txtTime.text]).toEqual([['目标3', '目标4', '目标2', '目标1'], '剩余时间：1天1时']);
  await show(3);
  expect(listed()).toEqual(['礼包2', '礼包5', '礼包9']);
});

test('a day that has not come stays closed, another one is asked for', async () => {
  const toast = vi.spyOn(CenterBroadcast, 'show');
  await show();
  const { days } = panel.ui;
  tap(days.cells[4]);
  expect([toast.mock.lastCall, sent()]).toEqual([['第5天开放'], []]);
  // Day 3 is the one on show, so this tap sends nothing, and the single request below belongs to
  // day 2.
  tap(days.cells[2]);
  tap(days.cells[1]);
  expect(sent()).toEqual([['CG_SEVENDAYTARGET_DAY_QUERY', { absActID: 7, day: 2 }]]);
  receive('GC_SEVENDAYTARGET_DAY_QUERY', { data: day(2, aim(8, 0)) });
  await settle();
  expect(listed()).toEqual(['目标8']);
});

test('the way to a target leads away from here', async () => {
  const go = vi.spyOn(PanelManager, 'open').mockReturnValue();
  await show();
  // Reported as not open once, so the first tap must neither lead away nor close the screen. The
  // second tap does both, with 0 for a target that names no screen.
  const isOpen = vi.spyOn(PanelManager, 'isOpen').mockReturnValueOnce(false);
  tap('btnGo');
  expect([go.mock.calls, panel.inStage()]).toEqual([[], true]);
  isOpen.mockRestore();
  tap('btnGo');
  expect([go.mock.lastCall, panel.inStage()]).toEqual([[0], false]);
  go.mockRestore();
});

test('the guide begins with its first page', async () => {
  const guide = StrategyPanel.instance;
  await show();
  await open(guide, () => tap('btnStrategy'));
  const first = guide.ui.txtName.text;
  // Leaves the guide on its third page, so that opening it again must set both the text and the
  // tab back.
  guide.ui.tab.selectedIndex = 2;
  expect(guide.ui.txtName.text).not.toBe(first);
  guide.close();
  await open(guide);
  expect([guide.ui.txtName.text, guide.ui.tab.selectedIndex]).toEqual([first, 0]);
  guide.close();
});

test('targets bring points, points open boxes, and nothing is had twice', async () => {
  const { ask, session } = await enter('new achiever');
  const state = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 100_001 })).GC_SEVENDAYTARGET_QUERY;
  // 20 of each deed is more than the largest need of the first day, 15, so its nine targets are
  // ready at once.
  for (const deed of ['stage', 'raise', 'recruit']) did(session, deed, 20);
  const { data, nowDay } = await state();
  const ready = data.tags.flatMap(({ aims }) => aims).filter(({ state }) => state === 1);
  // The last number belongs to the next day, which has not come.
  for (const id of [...ready, ...ready].map(({ id }) => id).concat(201)) await ask('CG_SEVENDAYTARGET_AIM_GET', { id });
  const { nowJifen } = await state();
  // Each of the nine is claimed twice and counts once, which makes 90 points.
  expect([nowDay, ready.length, nowJifen]).toEqual([1, 9, 90]);
  for (const id of [1, 1, 2]) await ask('CG_SEVENDAYTARGET_JIFEN_GET', { id });
  // 90 points open the box at 60 but not the one at 150, and asking for the first again changes
  // nothing.
  expect((await state()).jifenList.map(({ state }) => state)).toEqual([2, 0, 0, 0, 0]);

  give(session, [[ItemDefine.ITEM_ZUANSHI, 1000]]);
  const before = countOf(session, ItemDefine.ITEM_ZUANSHI);
  const [{ id, newPrice }] = data.tags[3].libaos;
  for (const _ of [1, 2]) await ask('CG_SEVENDAYTARGET_LIBAO_BUY', { id });
  // Two requests for the same pack may cost its price once.
  expect(before - countOf(session, ItemDefine.ITEM_ZUANSHI)).toBe(newPrice);

  const start = Date.now();
  // Six days on is the seventh day, the last one on which the event runs.
  vi.setSystemTime(start + 6 * 86_400_000);
  const counts = [];
  for (let day = 1; day <= 8; day++) {
    const { GC_SEVENDAYTARGET_DAY_QUERY: told } = await ask('CG_SEVENDAYTARGET_DAY_QUERY', { day });
    counts.push(told?.data.tags.map(({ aims }) => aims.length).join(''));
  }
  // Seven days answer with three tabs of three targets and a pack tab without any. Day 8 does not
  // exist and gets no answer.
  expect(counts).toEqual([...Array(7).fill('3330'), undefined]);
  vi.setSystemTime(start);
});
