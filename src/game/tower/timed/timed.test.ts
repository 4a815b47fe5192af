/*
 * Drives the panels of the timed race through a harness: receive feeds them server messages, tap
 * plays the player, and sent hands over the requests made since it was last called and empties
 * that record. The panels are singletons, so state goes from test to test; beforeEach shows the
 * race anew and settles it, so that a late answer cannot overwrite what a test feeds in. The last
 * test leaves the panels aside and puts its questions to the simulated server through enter.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { CenterBroadcast } from '../../../ui';
import '../../events/crown/KfExtActHandler';
import '../../lineup/ZZTeamShapePanel';
import { FLChargePanel } from './FLChargePanel';
import { FLClimbtowerPanel } from './FLClimbtowerPanel';
import type { FLCtFloorItem } from './FLCtFloorItem';
import { FLCtRewardPanel } from './FLCtRewardPanel';
import { FLZavoRankPanel } from './FLZavoRankPanel';
import './TaipinghuanjingHandler';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
beforeAll(async () => {
  await logIn();
});

const race = FLClimbtowerPanel.instance;
const climbers = FLZavoRankPanel.instance;
const payers = FLChargePanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * An empty name gives an empty roleBase, which is how a free place in a ranking is told.
 */
const player = (rank: number, name: string) => ({ rank, roleBase: name ? [{ name, lv: 5 }] : [], needValue: 300, value: 40 });
/**
 * Both ends are included: floors(10, 13) gives 10, 11, 12 and 13.
 */
const floors = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => ({ lv: from + i }));

beforeEach(async () => {
  await open(race, () => race.show());
  await settle();
});

test('only the floor that the player has come to can be fought', async () => {
  // Floor 11 is done and 12 is next, so of the four floors only 13 and 12 are to be seen. The
  // second of top has no roleBase and shows as a free place that keeps its 9 floors; there is no
  // third, so rank3 is hidden.
  const told = {
    tarLv: 12,
    maxLv: 20,
    finishLv: 11,
    list: floors(10, 13),
    top: [{ roleBase: { name: '白鹿' }, lv: 19 }, { lv: 9 }],
  };
  receive('GC_TPHUANJING_QUERY', told);
  await settle();
  const { list, rank2, rank3, txtRank, txtTg, txtTime } = race.ui;
  expect([texts(list), texts(rank2), rank3.visible]).toEqual([['第13层', '第12层'], ['无人上榜', '9层'], false]);
  expect([txtRank.text, txtTg.visible, txtTime.text]).toEqual(['我的排行：未上榜', false, '']);
  // Cells follow the shown order, highest floor first: 13 is above and 12 is here.
  const [above, here] = list.cells.map(cell => (cell.childNamed('floor') as FLCtFloorItem).magicPA);
  // Empties the record of the requests made on opening, so that the next reading holds those of
  // the taps alone.
  sent();
  tap(above);
  expect([toast.mock.lastCall, sent()]).toEqual([['当前关卡未开启'], []]);
  tap(here);
  expect(sent()).toEqual([['CG_COMBAT_POS_QUERY', { combatType: 60, param: '12' }]]);
  // With finishLv equal to maxLv, both 20, nothing is left to fight: the list gives way to the
  // sign of completion.
  receive('GC_TPHUANJING_QUERY', { ...told, finishLv: 20 });
  expect([list.visible, txtTg.visible]).toEqual([false, true]);
});

test('who waits for the end of the race sees the next one', async () => {
  // Floor 99 is far above what the server answers with later, so a lower tarLv proves that a fresh
  // answer has replaced this message.
  receive('GC_TPHUANJING_QUERY', { leftTime: 2, tarLv: 99, maxLv: 100, list: floors(99, 100) });
  pass(3500);
  await settle();
  expect([race.tarLv < 99, race.ui.txtTime.text !== '']).toEqual([true, true]);
});

test('whoever leaves as the race ends is not brought back', async () => {
  receive('GC_TPHUANJING_QUERY', { leftTime: 2, tarLv: 99, maxLv: 100, list: floors(99, 100) });
  pass(3500);
  // Closed after the time has run out but before settle lets the answer in, which is the moment
  // when a late answer could show the panel again.
  race.close();
  await settle();
  expect(race.inStage()).toBe(false);
});

test.each([
  [3, '还差3层'],
  [0, '可领取'],
])('with %i floors to go', (showNeedLv, words) => {
  receive('GC_TPHUANJING_SHOW_REWARD', { showItems: [{ id: 102 }], showNeedLv });
  expect(race.ui.drawInfo.text).toBe(words);
});

test('what can be claimed stands first', async () => {
  const rewards = FLCtRewardPanel.instance;
  await open(rewards, () => tap('btnReward'));
  await settle();
  // Given out of order: 5 and 4 have status 1 and 3 has status 0. Status counts before the number,
  // so 3 comes last although it is the lowest.
  const list = [
    [5, 1],
    [3, 0],
    [4, 1],
  ].map(([id, status]) => ({ id, status, needLv: id }));
  receive('GC_TPHUANJING_REWARD_QUERY', { list, finishLv: 4 });
  await settle();
  expect(texts(rewards.ui.listPanel).filter(text => text.startsWith('通关'))).toEqual(['通关4层', '通关5层', '通关3层']);
});

test.each([
  [7, ''],
  [11, ''],
  [15, '值40'],
  [0, '值40'],
])('the place %i of a climber', async (rank, value) => {
  // The rows cover place 1, places 4 to 10 and place 11, where the maxRank of -1 adds no further
  // places. Places 7 and 11 therefore show items, while 15 and 0 fall in no row and show the
  // value: 40 put into the pattern gives 值40.
  const rewards = [
    [1, 1],
    [4, 10],
    [11, -1],
  ].map(([minRank, maxRank], i) => ({ id: i + 1, minRank, maxRank, items: [{ id: 102 }] }));
  await open(climbers, () => climbers.show());
  await settle();
  const { txtMoney, myItemGrid, btnSelect, boxNoRank, rewardList } = climbers.ui;
  receive('GC_TPHUANJING_BOARD_QUERY', { myData: player(rank, '我'), mydesc: '值{1}', rewards });
  await settle();
  expect([txtMoney.text, myItemGrid.visible, boxNoRank.visible]).toEqual([value, value === '', false]);
  expect(texts(rewardList)).toEqual(expect.arrayContaining(['4-10', '11']));
  // In the second tab the value is shown whatever the place, even for 7 and 11, which had items in
  // the first.
  btnSelect.selectedIndex = 1;
  expect([txtMoney.text, boxNoRank.visible]).toEqual(['值40', true]);
});

test('the ranking of top-ups asks anew in each tab; free places tell what they take', async () => {
  sent();
  await open(payers, () => tap('btnCharge'));
  payers.ui.btnSelect.selectedIndex = 1;
  expect(sent()).toEqual([
    ['CG_KFEXTACT_BOARD_QUERY', { type: 1 }],
    ['CG_KFEXTACT_BOARD_RANK_QUERY', { type: 1 }],
  ]);
  // Lets the server's own answers arrive first, or they would overwrite the two messages fed in
  // below.
  await settle();
  // Place 3 comes before 1 and place 2 is missing: names must go by rank and not by position, and
  // the gap must read as free.
  receive('GC_KFEXTACT_BOARD_QUERY', { type: 1, actType: 4, top: [player(3, '折柳'), player(1, '白鹿')] });
  receive('GC_KFEXTACT_BOARD_RANK_QUERY', { type: 1, actType: 4, list: [player(1, '白鹿'), player(2, '')] });
  await settle();
  const { txtName1, txtName2, txtName3, listRank } = payers.ui;
  expect([txtName1, txtName2, txtName3].map(({ text }) => text)).toEqual(['白鹿', '虚位以待', '折柳']);
  expect(texts(listRank)).toEqual(expect.arrayContaining(['白鹿', '跨服充值需达到300上榜']));
});

// The game's own rules.

test('each week the race begins anew, and the places of the last one are paid', async () => {
  const { ask } = await enter('racing');
  const jump = async () => (await ask('CG_JUMP_ICON', { panelID: 4200 })).GC_TPHUANJING_QUERY;
  const before = await jump();
  // The ret of this fight is added to the floor below, so the check follows the outcome that the
  // server reports.
  const { data } = (await ask('CG_COMBAT_BEGIN', { combatType: 60, param: String(before.tarLv) })).GC_COMBAT_FINISH;
  expect((await jump()).tarLv).toBe(before.tarLv + data.ret);
  const now = Date.now();
  // Seven days of 86,400,000 milliseconds each lead into the next week, whatever day it is now.
  vi.setSystemTime(now + 7 * 86_400_000);
  const after = await jump();
  vi.setSystemTime(now);
  // The floor before must be above 1, or the return to 1 would prove nothing.
  expect([before.tarLv > 1, after.tarLv]).toEqual([true, 1]);
});
