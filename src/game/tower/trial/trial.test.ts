/*
 * Checks the trial tower from both ends. The first tests open real panels, feed them messages with
 * receive and compare what they show and what they send. The last ones enter a game world and put
 * requests to the server's rules directly, reading the messages that come back. The panels are
 * single instances shared by the tests, so leftovers in the toast and message logs are cleared by
 * calling told and sent before the step that counts.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero, RoleAttr } from '../../../core';
import { clock } from '../../../engine';
import { CenterBroadcast, CommonBuyPanel, MoneyItem } from '../../../ui';
import '../../lineup/ZZTeamShapePanel';
import { ShilianBoxPanel } from './ShilianBoxPanel';
import { ShilianInfoPanel } from './ShilianInfoPanel';
import { ShilianRewardPanel } from './ShilianRewardPanel';
import './ShilianTowerHandler';
import { ShilianTowerPanel } from './ShilianTowerPanel';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
beforeAll(async () => {
  await logIn();
});

const tower = ShilianTowerPanel.instance;
const details = ShilianInfoPanel.instance;
const shop = ShilianBoxPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Emptying the call log makes each call return only the toasts since the last one.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
const floor = (lv: number) => ({ lv, bodyIDs: [{ body: '90003' }] });

test.each([
  ['at the first floor', 0, [floor(1), floor(2)], [false, true, false]],
  ['in the middle', 11, [floor(12)], [true, true, false]],
  ['above the last floor', 200, [], [true, false, true]],
])('%s', async (_, nowLv, list, seen) => {
  await open(tower);
  await settle();
  receive('GC_SHILIAN_TOWER_QUERY', { nowLv, list, saodangCnt: 7, combatType: 65 });
  // The second answer has no known count, and the 7 of the first has to stay on display.
  receive('GC_SHILIAN_TOWER_QUERY', { nowLv, list, saodangCnt: -1, combatType: 65 });
  const { btnSd, btnSkip, txtTop, txtBuyCnt } = tower.ui;
  expect([btnSd.visible, btnSkip.visible, txtTop.visible]).toEqual(seen);
  expect(txtBuyCnt.text).toBe('今日剩余速战次数：7');
  sent();
  if (btnSkip.visible) tap(btnSkip);
  if (btnSkip.visible) expect(sent()).toEqual([['CG_COMBAT_POS_QUERY', { combatType: 65, param: `${list[0].lv}|1` }]]);
});

test('a floor can be fought again while fights are left', async () => {
  const teamList = [{ zhandouli: 1 }, { zhandouli: 2 }];
  const answer = { lv: 20, teamList, firstReward: [{ id: 102 }], rewardList: [{ id: 101 }] };
  await open(details, () => details.show(20, true));
  await settle();
  // This answer is for floor 19 while 20 is open, so its five fights must not count; otherwise
  // btnFight would not be refused below.
  receive('GC_SHILIAN_TOWER_DETAIL_QUERY', { ...answer, lv: 19, saodangCnt: 5 });
  receive('GC_SHILIAN_TOWER_DETAIL_QUERY', answer);
  const { boxTeam, btnTeam, txtZhandouli } = details.ui;
  const powers = [0, 1].map(team => {
    btnTeam.selectedIndex = team;
    return txtZhandouli.text;
  });
  expect([boxTeam.visible, powers]).toEqual([true, ['1', '2']]);
  sent();
  told();
  tap('btnFight');
  expect([told(), sent()]).toEqual([['今日再次挑战次数已用完'], []]);
  tap('btnSd');
  // Two quick taps may send only one request.
  tap('btnSd');
  expect(sent()).toEqual([['CG_SHILIAN_TOWER_SAODANG', { lv: 20 }]]);
  await settle();
});

test('the shop sorts what is sold out to its end, keeps goods locked and sells for what the player has', async () => {
  Hero.setAttrValue(RoleAttr.JINBI, 0);
  await open(shop);
  await settle();
  const goods = (order: number, more = {}) => ({
    order,
    itemData: { id: 112, name: `货${order}` },
    needItem: { id: 101, icon: 101, cnt: 1_000_000 },
    maxBuyCnt: 9,
    ...more,
  });
  // Three cases in two parts: order 1 is sold out at 9 of 9, order 3 needs floor 6 while 5 are
  // passed, and order 2 can be bought.
  receive('GC_SHILIAN_TOWER_SHOP_QUERY', { nowLv: 5, isFirst: 1, list: [goods(1, { nowBuyCnt: 9 }), goods(3, { needLv: 6 })] });
  receive('GC_SHILIAN_TOWER_SHOP_QUERY', { nowLv: 5, list: [goods(2, { zhekou: 75 })] });
  const names = texts(shop.ui.list).filter(text => text.startsWith('货'));
  expect([names, texts(shop.ui.list)]).toEqual([['货2', '货3', '货1'], expect.arrayContaining(['7.5折', '6层解锁', '限购:0/9'])]);
  const cells = shop.ui.list.cells.map(cell => cell.childNamed('goods')!);
  told();
  tap(cells[1]);
  expect(told()).toEqual(['6层解锁']);
  sent();
  // At 1,000,000 apiece this pays for three, fewer than the nine the offer allows, hence 1/3 in
  // the purchase window.
  Hero.setAttrValue(RoleAttr.JINBI, 3_500_000);
  MoneyItem.attrUpdate();
  expect(shop.ui.txtMoney1.text).toBe('350.00万');
  await open(CommonBuyPanel.instance, () => tap(cells[0]));
  expect(texts(CommonBuyPanel.instance.ui.numberStep1)).toContain('数量：1/3');
  tap('btnSure');
  expect(sent()).toEqual([['CG_SHILIAN_TOWER_SHOP_BUY', { order: 2, itemID: 112, buyCnt: 1 }]]);
});

test('the dots of the rewards follow the last state', async () => {
  const rewards = ShilianRewardPanel.instance;
  await open(rewards);
  const { redReward, redMilu } = rewards.ui;
  for (const [redState, seen] of [
    [6, [true, true]],
    [2, [true, false]],
    [1, [false, false]],
  ] as const) {
    // State 1 has neither of the two bits, so both dots go out again.
    receive('GC_SHILIAN_TOWER_DOT', { redState });
    expect([redReward.visible, redMilu.visible]).toEqual(seen);
  }
});

// The game's own rules.

test('stars are won for good, and bring rewards once', async () => {
  const { ask } = await enter('on trial');
  const sum = async () => (await ask('CG_SHILIAN_TOWER_REWARD_QUERY')).GC_SHILIAN_TOWER_REWARD_QUERY;
  const before = await sum();
  const { lvList } = (await ask('CG_SHILIAN_STAR_SELECT', { star: 1 })).GC_SHILIAN_STAR_SELECT;
  // Floors come sorted downwards, so the last is the lowest one with a single star.
  const lv = lvList.at(-1)!;
  const { data } = (await ask('CG_SHILIAN_TOWER_SAODANG', { lv })).GC_COMBAT_FINISH;
  // The floor was passed before, so no first-time item leads the rewards.
  expect([data.ret, data.param]).toEqual([1, '{"firstRewardIdx":0}']);
  const after = await sum();
  expect(after.sumStar).toBeGreaterThan(before.sumStar);
  const [{ id }] = after.list;
  // The second round asks for a step that is already claimed and must change nothing.
  for (let times = 0; times < 2; times++) await ask('CG_SHILIAN_TOWER_REWARD_GET', { id });
  expect((await sum()).list.some(reward => reward.id === id)).toBe(false);
});

test('whoever has used up all challenges can go on at midnight', async () => {
  await open(tower);
  await open(details, () => details.show(45, true));
  sent();
  // One full day in milliseconds, which is sure to cross midnight whatever the hour.
  clock.advance(86_400_000);
  pass(1000);
  const asked = sent().map(([name]) => name);
  expect(asked).toEqual(expect.arrayContaining(['CG_SHILIAN_TOWER_QUERY', 'CG_SHILIAN_TOWER_DETAIL_QUERY']));
  await settle();
});

test('no stars are won on floors that do not exist', async () => {
  const { ask } = await enter('on trial');
  // Below the first floor, between two floors and not a number: each is turned away with an
  // announcement as the only answer, and no battle begins.
  for (const param of ['0', '-1', '1.5', 'x'])
    expect(Object.keys(await ask('CG_COMBAT_BEGIN', { combatType: 65, param })), param).toEqual(['GC_CHAT_PAOMA']);
});
