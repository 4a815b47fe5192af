/*
 * The screens for login gifts and day packs are tested from both ends. For the client, `receive`
 * plays hand-made server messages to a panel and `sent` hands over, and empties, what the panel
 * has asked. For the server, `enter` gives a player whose `ask` returns the real answers. The
 * panels are singletons that outlive a test, so they are closed and the record of requests is
 * emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { clock, pointer, stage } from '../../../engine';
import { CenterBroadcast, PanelManager } from '../../../ui';
import { takeOrder } from '../../shop/server';
import '../../shop/ShopDefine';
import '../EventHandler';
import { MergePresentPanel } from './MergePresentPanel';
import type { SevenDays } from './SevenDays';
import { SevenPresentPanel } from './SevenPresentPanel';

const gifts = SevenPresentPanel.instance;
const merged = MergePresentPanel.instance;
const DAY = 86_400_000;

/**
 * Days count from 1 while the list counts from 0. State 2 is taken, 1 can be taken and 0 has not
 * come, so `logins(2, 2, 1, 0)` leaves day 3, at index 2, to be claimed.
 */
const logins = (...states: number[]) => ({
  list: states.map((state, i) => ({ day: i + 1, state, desc: '元宝', item: [{ id: 102, cnt: 1 }] })),
});
/**
 * The packs go out in reverse, with id 4 before id 1, so a panel that kept the order of arrival
 * would choose the wrong index in the tests below. Status 1 means bought.
 */
const packs = (today: number, ...statuses: number[]) => ({
  today,
  heroId: 405010,
  giftMsg: statuses.map((status, i) => ({ id: i + 1, status, desc: '元宝', buyMsg: { buyID: i + 1, cost: 6 } })).reverse(),
});

/**
 * The activity gets ten times its group as id, which is why later expectations name 1020 or 5090.
 * `answer` comes after the group list, as the panel learns from that list which activity it shows.
 */
async function show(panel: SevenDays, group: number, answer: () => void): Promise<void> {
  await open(panel, () => {
    PanelManager.open(group);
    receive('GC_YUNYING_GROUP_LIST', { panelID: group, list: [{ id: group * 10, panelID: group }] });
    answer();
  });
  pass(500);
}

beforeEach(() => {
  for (const panel of [gifts, merged]) panel.close();
  sent();
});

// First of all: a panel that is not in use would ask only once.
test('the icon of the dearer packs leads to them', async () => {
  // Emptying the record just before the answer makes the final `[]` cover what follows it: moving
  // to the second tab must not send another query.
  await show(gifts, 180, () => {
    sent();
    receive('GC_SEVENDAYGIFT_QUERY', packs(1, 0, 0));
  });
  expect([gifts.ui.tab.selectedIndex, sent()]).toEqual([1, []]);
});

test.each([
  // Both choose the first day that was not taken. Only the merged servers keep its button back until the day has come.
  [gifts, 102, 'GC_PRESENT_SEVENDAY_LOGIN', false],
  [merged, 178, 'GC_MERGE_SEVENDAY_LOGIN', true],
] as const)('gifts are taken day by day, and with the last one the screen closes', async (panel, group, name, waits) => {
  await show(panel, group, () => receive(`${name}_QUERY`, logins(2, 2, 1, 0)));
  const { list, btnGet } = panel.ui;
  expect([list.selectedIndex, btnGet.disabled]).toEqual([2, false]);
  sent();
  tap(btnGet);
  // The first request has no answer yet, so this second tap must add no message.
  tap(btnGet);
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: group * 10, index: 3, subIndex: 0, cnt: 0 }]]);
  receive(`${name}_GIFT`, { day: 3 });
  // Day 4 is now the first that was not taken, but its state is 0. Here the two panels differ,
  // which `waits` holds.
  expect([list.selectedIndex, btnGet.disabled]).toEqual([3, waits]);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  receive(`${name}_GIFT`, { day: 4 });
  expect(panel.inStage()).toBe(false);
  // The server tells once more how all stands.
  receive(`${name}_QUERY`, logins(2, 2, 2, 2));
  // With four days taken there is nothing left to claim, and this late message must not bring the
  // closed screen back.
  expect(panel.inStage()).toBe(false);
});

// The last column says what a tap on the price does: `true` sends the purchase check, `false`
// shows the notice that it is not open yet, and `null` means the chosen pack is already bought. In
// the second row today is day 2 and sold, so index 2 is chosen although day 3 has not come.
test.each([
  ['today', packs(5, 1, 1, 0, 0, 0), 4, true],
  ['the first that is left', packs(2, 1, 1, 0, 0), 2, false],
  ['the first of all, when nothing is left', packs(2, 1, 1, 1), 0, null],
])('of the packs %s is offered, but none of a later day', async (_, told, chosen, isSold) => {
  const toast = vi.spyOn(CenterBroadcast, 'show');
  await show(gifts, 509, () => receive('GC_SEVENDAYGIFT_QUERY', told));
  const { list, pay } = gifts.ui;
  expect([list.selectedIndex, pay.imgBought.visible]).toEqual([chosen, isSold === null]);
  if (isSold === null) return;
  sent();
  toast.mockClear();
  tap(pay.btnPay);
  expect([sent(), toast.mock.calls]).toEqual(isSold ? [[['CG_BUY_CHECK', { buyID: chosen + 1 }]], []] : [[], [['暂未开启']]]);
});

test('who changes the tab before the answer has come sees the packs of this tab', async () => {
  await show(gifts, 509, () => receive('GC_SEVENDAYGIFT_QUERY', packs(1, 0, 0)));
  const { tab, list } = gifts.ui;
  const asked = () => sent().map(([, { giftType }]) => giftType);
  sent();
  // The first tap asks for `giftType` 2. The second goes back while that answer is still due, so
  // no further query leaves yet.
  tap(tab.items[1]);
  tap(tab.items[0]);
  expect(asked()).toEqual([2]);
  receive('GC_SEVENDAYGIFT_QUERY', packs(1, 0, 0, 0));
  // Three packs arrived for the tab that was left. The list keeps its two, and the query for
  // `giftType` 1 goes out now.
  expect([list.length, asked()]).toEqual([2, [1]]);
  receive('GC_SEVENDAYGIFT_QUERY', packs(1, 0));
  expect(list.length).toBe(1);
});

test('whoever comes back from another screen sees the packs of the tab that he had chosen', async () => {
  await show(gifts, 509, () => receive('GC_SEVENDAYGIFT_QUERY', packs(1, 0, 0)));
  tap(gifts.ui.tab.items[1]);
  receive('GC_SEVENDAYGIFT_QUERY', packs(1, 0, 0));
  sent();
  gifts.directClose();
  gifts.open();
  expect(sent()).toEqual([['CG_SEVENDAYGIFT_QUERY', { absActID: 5090, giftType: 2 }]]);
});

test('each day has one gift, which waits for those who come late', async () => {
  const { ask } = await enter('new guest');
  const id = 102_001;
  const states = async () =>
    (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_PRESENT_SEVENDAY_LOGIN_QUERY?.list.map(({ state }) => state);
  // Day 1 is claimed twice and day 2 before it has come, yet a single claim may count.
  for (const day of [1, 1, 2]) await ask('CG_ABS_ACT_GET', { id, index: day });
  expect(await states()).toEqual([2, 0, 0, 0, 0, 0, 0]);
  const start = Date.now();
  // Two days later both day 2 and day 3 can be claimed, so a missed day is kept.
  vi.setSystemTime(start + 2 * DAY);
  expect(await states()).toEqual([2, 1, 1, 0, 0, 0, 0]);
  // After seven days the event is over: the query brings no list, and a claim brings a notice
  // instead of a gift.
  vi.setSystemTime(start + 7 * DAY);
  expect(await states()).toBeUndefined();
  expect((await ask('CG_ABS_ACT_GET', { id, index: 2 })).GC_CHAT_PAOMA?.item.msg).toBe('活动已经结束');
  vi.setSystemTime(start);
});

test('a pack that is paid is marked, and those of the other kind are not', async () => {
  const { ask } = await enter('new buyer');
  const sold = async (giftType: number) => (await ask('CG_SEVENDAYGIFT_QUERY', { giftType })).GC_SEVENDAYGIFT_QUERY.giftMsg;
  const [first] = await sold(1);
  takeOrder(new URLSearchParams({ account: 'new buyer', payid: String(first.buyMsg.buyID) }));
  const statuses = [await sold(1), await sold(2)].map(packs => packs.map(({ status }) => status).join(''));
  expect(statuses).toEqual(['1000000', '0000000']);
});

test('whoever waits at midnight sees the packs of the new day, in the tab that he has chosen', async () => {
  await logIn('new waker');
  await open(gifts, () => gifts.show(1));
  tap(gifts.ui.tab.items[1]);
  await settle();
  const { body } = gifts.ui.role;
  clock.advance(DAY);
  pass(5000);
  await settle();
  // The same `body` as before midnight shows that the figure was not built anew, while the choice
  // moved on to the second day.
  expect([gifts.ui.tab.selectedIndex, gifts.ui.role.body, gifts.ui.list.selectedIndex]).toEqual([1, body, 1]);
  clock.advance(DAY);
  pass(5000);
  // The panel closes before `settle` lets the answer for the next day in, and that answer must not
  // open it again.
  gifts.close();
  await settle();
  expect(gifts.inStage(), 'the answer came too late').toBe(false);
});
