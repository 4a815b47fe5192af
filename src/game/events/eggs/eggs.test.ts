/*
 * Tests the egg event from both sides. `show` builds the client page from server messages with a
 * chosen number of hammers, after which taps, passing time and the messages in `sent` tell what
 * the page does. The last two tests enter a test world instead and ask the server itself. The page
 * tests share one page instance, so `show` has to bring it back to a known state each time.
 */
import { expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert } from '../../../ui';
import '../EventHandler';
import { QMHappyEggPanel, targetOf } from './QMHappyEggPanel';

const page = QMHappyEggPanel.instance;
const HAMMER = 360;

/**
 * Turns flags into boxes numbered from 1 with the targets 10, 30 and 60, so flags 2, 1, 0 make the
 * second box, with target 30, the one to open.
 */
const boxes = (...flags: number[]) => flags.map((flag, i) => ({ id: i + 1, flag, maxCnt: [10, 30, 60][i], item: [] }));
test.each([
  ['one that can be opened', [2, 1, 0], 30],
  ['the next one', [2, 0, 0], 30],
  ['the last one, when all are empty', [2, 2, 2], 60],
])('the bar leads to %s', (_, flags, target) => {
  expect(targetOf(boxes(...flags))).toBe(target);
});

async function show(hammers: number): Promise<void> {
  receive('GC_BAG_LIST', { isFirst: 1, list: [{ id: HAMMER, cnt: hammers }] });
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 501, list: [{ id: 7, panelID: 8080 }] });
    await settle();
  });
  // Eggs 1 to 3 are broken and 4 to 8 are whole, so tests that need a whole egg tap egg 5.
  const eggInfo = Array.from({ length: 8 }, (_, i) => ({
    id: i + 1,
    flag: Number(i < 3),
    item: i < 3 ? [{ id: 300, icon: 300 }] : [],
  }));
  const eggNet = { id: 7, eggInfo, boxInfo: boxes(0, 0, 0), smashCnt: 4, smashCost: { id: HAMMER, icon: HAMMER, cnt: 2 } };
  receive('GC_ABS_ACT_EGG_QUERY', { panelID: 8080, eggNet });
  await settle();
  // The blows of the last test are long over.
  pass(1500);
  // Reading the sent messages also empties them, so each test starts with none left over from
  // opening the page.
  sent();
}

test('an egg is broken once when the hammer has come down; without one it stays whole', async () => {
  await show(1);
  // Five whole eggs at a cost of 2 make the 10, and 4 blows towards the first box at 10 make 4/10.
  expect([page.ui.txtPri2.text, page.ui.txtCnt.text, page.ui.imgBer.width]).toEqual(['10', '4/10', 41.6]);
  // The second tap falls while the hammer is still coming down and must not send a second request.
  for (const _ of [1, 2]) tap(page.ui.egg5.egg);
  expect(sent()).toEqual([]);
  pass(550);
  expect(sent()).toEqual([['CG_ABS_ACT_SMASH_EGG', { id: 7, eggId: 5, type: 0 }]]);
  await show(0);
  tap(page.ui.egg5.egg);
  pass(550);
  expect(sent()).toEqual([]);
});

test('who has ticked the box is not asked again before all eggs are broken', async () => {
  await show(9);
  await open(Alert.instance, () => tap('btnAll'));
  Alert.instance.ui.btnLogin.selected = true;
  // The alert is cancelled, so nothing is broken, yet the tick is kept and the next tap sends its
  // request without asking.
  tap(Alert.instance.ui.btnCancel);
  pass(600);
  expect(sent()).toEqual([]);
  tap('btnAll');
  pass(550);
  expect(sent()).toEqual([['CG_ABS_ACT_SMASH_EGG', { id: 7, eggId: 0, type: 1 }]]);
});

test('no new eggs come while the hammer comes down on the old ones', async () => {
  await show(9);
  tap(page.ui.egg5.egg);
  tap('btnRefresh');
  pass(550);
  expect(sent().map(([name]) => name)).toEqual(['CG_ABS_ACT_SMASH_EGG']);
  pass(1000);
  // Two quick taps may ask for new eggs just once.
  for (const _ of [1, 2]) tap('btnRefresh');
  expect(sent()).toEqual([['CG_ABS_ACT_REFRESH_EGG', { absActID: 7 }]]);
});

test('whoever hits an egg when the event is over is told so', async () => {
  vi.stubEnv('EVENTS', '');
  const { ask } = await enter('new smasher');
  const { GC_CHAT_PAOMA } = await ask('CG_ABS_ACT_SMASH_EGG', { id: 8080_001, eggId: 3, type: 0 });
  expect(GC_CHAT_PAOMA?.item.msg).toBe('活动已经结束');
  vi.unstubAllEnvs();
});

test('on the server an egg can be broken once, and a box be claimed once', async () => {
  vi.stubEnv('EVENTS', 'all');
  const { ask, session } = await enter('smasher');
  // This query comes before the hammers are counted, so that a welcome gift is already part of
  // `before`.
  await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 8080_001 });
  give(session, [[HAMMER, 20]]);
  const before = countOf(session, HAMMER);
  await ask('CG_ABS_ACT_SMASH_EGG', { id: 8080_001, eggId: 3, type: 0 });
  await ask('CG_ABS_ACT_SMASH_EGG', { id: 8080_001, eggId: 3, type: 0 });
  expect(countOf(session, HAMMER)).toBe(before - 1);
  // Seven eggs are left, so this takes 7 hammers, 8 in all with the first; the repeated blow on
  // egg 3 cost nothing.
  const { GC_ABS_ACT_EGG_QUERY: all } = await ask('CG_ABS_ACT_SMASH_EGG', { id: 8080_001, eggId: 0, type: 1 });
  expect([countOf(session, HAMMER), all.eggNet.eggInfo.every(({ item }) => item.length === 1)]).toEqual([before - 8, true]);
  // Eight broken eggs are just what the first box needs.
  expect((await ask('CG_ABS_ACT_GET', { id: 8080_001, index: 1 })).GC_ABS_ACT_GET?.item).toHaveLength(1);
  expect((await ask('CG_ABS_ACT_GET', { id: 8080_001, index: 1 })).GC_ABS_ACT_GET).toBeUndefined();
  vi.unstubAllEnvs();
});
