/*
 * Checks the dialogs for buying, rewards, sweeps and hero choice by driving them as a player
 * would, with taps and server messages, and then reading the texts, the messages sent and the
 * callbacks. A dialog is shown inside `open`, which is awaited before anything is tapped. The
 * panels are single instances, and `Hero`, `features` and the notice layer are shared as well, so
 * what one step sets is still there for the next. `pass` moves the time on for whatever comes in
 * gradually.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, press, receive, sent, tap, texts } from '../../../test/harness';
import { features, GameEvent, GameEventManager, Global, Hero, RoleAttr } from '../../core';
import { HeroSimple, ItemData } from '../../net';
import { CenterBroadcast } from '../notices';
import { PanelLogic } from '../PanelLogic';
import { BuyTenPanel, CailiaoChoosePanel, CommonBuyPanel, CXSweepCntDailog, RewardCommonPanel, RewardPanel } from '.';

const items = (count: number) => Array.from({ length: count }, (_, i) => new ItemData(101 + i, i + 1));
const toasts = () => texts(Global.broadcastLayer);
// Some tests compare the whole list of notices, so those of one test must have run out before the
// next begins.
afterEach(() => pass(2000));

const buy = CommonBuyPanel.instance;
/**
 * One piece costs 10, and `sum` is what the buyer owns. `show` takes no limit on the count; that
 * comes from `setMaxCnt`, which has to be called before.
 */
const openBuy = (sum: number, limitCnt = false, showMax = true, sold = vi.fn()) =>
  open(buy, () => buy.show(items(1)[0], '', 10, sum, sold, 1, false, limitCnt, showMax));

// With -1 left, the money sets the limit: 255 at 10 each pays for 25. Otherwise the number left
// does, even for a buyer who owns 0. Both are cut to 99, so 99999 owned or 150 left give 99. The
// flag decides whether the count begins at the most or at 1.
test.each([
  [-1, 255, true, 25, 25],
  [-1, 99999, true, 99, 99],
  [150, 0, true, 99, 99],
  [5, 0, true, 5, 5],
  [5, 0, false, 1, 5],
  [1, 0, false, 1, 1],
])('with %i left and %i owned, most first: %s, it begins at %i of %i', async (left, sum, showMax, count, most) => {
  buy.setMaxCnt(left);
  await openBuy(sum, true, showMax);
  const { numberStep1, txtPrice } = buy.ui;
  expect([numberStep1.getCount(), numberStep1.getMaxCount()]).toEqual([count, most]);
  // The price follows the count and not the most that can be bought: 255 owned and a count of 25
  // give 255/250.
  expect(txtPrice.text).toBe(`${sum}/${count * 10}`);
});

test('the count goes to the caller when it is confirmed, and a line of his is shown once', async () => {
  const sold = vi.fn();
  buy.setMaxCnt(3);
  buy.setDesc('今日可兑换次数：3');
  await openBuy(100, true, true, sold);
  expect(texts(buy.ui)).toContain('今日可兑换次数：3');
  // A tap beside the dialog puts it away without calling `sold`. The line from `setDesc` is used
  // up by then, while the limit of 3 still holds at the next opening, which therefore shows the
  // usual line with that number.
  press(20, 20);
  await openBuy(100, true, true, sold);
  expect(texts(buy.ui)).toContain('剩余可兑换次数：3');
  expect(sold).not.toHaveBeenCalled();
  tap('btnReduce');
  tap('btnSure');
  // The count began at the most, 3, and was reduced once.
  expect(sold.mock.calls).toEqual([[2]]);
});

test('where there is no choice, the count stays as it is', async () => {
  buy.setMaxCnt(5);
  // The last argument fixes the count. It begins at the limit of 5, and neither a change of money
  // nor the button may move it.
  await open(buy, () => buy.show(items(1)[0], '', 10, 100, null, 1, false, false, true, true));
  GameEventManager.event(GameEvent.UPDATE_MONEY);
  tap('btnReduce');
  expect(buy.ui.numberStep1.getCount()).toBe(5);
  buy.close();
});

test('packs of ten are sold within the limit of the day', async () => {
  const panel = BuyTenPanel.instance;
  Hero.setAttrValue(RoleAttr.ZUANSHI, 5000);
  panel.show(122);
  const answer = (id: number) => ({
    item: [{ id }],
    costOne: [{ id: 102, cnt: 100 }],
    costTen: [{ id: 102, cnt: 900 }],
    buyCnt: 3,
    maxCnt: 5,
  });
  // This answer is about another item than the one asked for, and comes before the right one.
  receive('GC_ITEM_BUY_QUERY', answer(123));
  await open(panel, () => receive('GC_ITEM_BUY_QUERY', answer(122)));
  // Empties the record of messages, so that the checks below see just what the purchase sends.
  sent();
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['剩余购买数量：2/5', '5000/100']));
  // 3 of the 5 for today are used, so 2 are left, although 5000 would pay for 50 at 100 each.
  expect(panel.ui.numstep.getMaxCount()).toBe(2);
  panel.ui.btnTab.selectedIndex = 1;
  // Set by code, the count may go beyond the most. The price follows it, 3 packs at 900 making
  // 2700, and it is the purchase that refuses: the dialog stays open and nothing is sent.
  panel.ui.numstep.setCount(3);
  expect(panel.ui.txtCost.text).toBe('5000/2700');
  tap('btnBuy');
  expect([toasts(), panel.inStage(), sent()]).toEqual([['每日最多可用元宝购买5次'], true, []]);
  panel.ui.numstep.setCount(2);
  tap('btnBuy');
  // `cnt` is in packs, so 2 packs of ten use up 2 of the daily limit and not 20.
  expect([panel.inStage(), sent()]).toEqual([false, [['CG_ITEM_BUY', { id: 122, buyType: 10, cnt: 2 }]]]);

  // Who cannot pay for one is told so by the server, and not that he has bought too many.
  Hero.setAttrValue(RoleAttr.ZUANSHI, 50);
  await open(panel, () => receive('GC_ITEM_BUY_QUERY', answer(122)));
  tap('btnAdd');
  tap('btnBuy');
  // The button could not raise the count above 1, as 50 does not pay for even one at 100. The type
  // is 1 again, so the tab of tens chosen earlier did not outlast the reopening.
  expect(sent()).toEqual([['CG_ITEM_BUY', { id: 122, buyType: 1, cnt: 1 }]]);

  // Ingots may arrive while it is open.
  await open(panel, () => receive('GC_ITEM_BUY_QUERY', answer(122)));
  Hero.setAttrValue(RoleAttr.ZUANSHI, 5000);
  GameEventManager.event(GameEvent.UPDATE_MONEY);
  // The most is worked out anew from the money, while the count stays where it was.
  expect([panel.ui.numstep.getCount(), panel.ui.numstep.getMaxCount()]).toEqual([1, 2]);
  panel.close();
});

test('rewards come up one after another; new ones let whoever waited for the last go on first', async () => {
  const panel = RewardCommonPanel.instance;
  const first = vi.fn();
  const second = vi.fn();
  await open(panel, () => panel.show(items(12), undefined, '', first));
  const seen = () => panel.ui.panel.children.filter(cell => cell.visible).length;
  const before = seen();
  pass(240);
  // Three more cells in 240 ms is one every 80 ms. All 12 exist from the start and are merely
  // invisible until their turn.
  expect([seen() - before, panel.ui.panel.childCount]).toEqual([3, 12]);
  panel.show(items(2), undefined, '', second);
  // Showing new rewards over open ones counts as the end of the old ones: their callback runs at
  // once, and the cells are replaced.
  expect([first.mock.calls.length, panel.ui.panel.childCount, panel.showFlag]).toEqual([1, 2, true]);
  pass(100);
  tap('btnGuide');
  pass(500);
  expect([second.mock.calls.length, panel.inStage(), panel.showFlag]).toEqual([1, false, false]);
});

test('a follow-up reward may be shown by whoever waited, and rewards that were put away do not come back', async () => {
  const panel = RewardCommonPanel.instance;
  const last = vi.fn();
  // The callback shows the next rewards while the panel is still closing the first, so closing
  // must not take the new ones away with it.
  await open(panel, () => panel.show(items(1), undefined, '', () => panel.show(items(4), undefined, '', last)));
  tap('btnGuide');
  expect([panel.inStage(), panel.ui.panel.childCount]).toEqual([true, 4]);
  // Clearing all panels still runs the callback that was waiting, once, and leaves nothing behind
  // to be opened again.
  PanelLogic.clear(false);
  expect([last.mock.calls.length, PanelLogic.panels]).toEqual([1, []]);
});

test('a preview is drawn anew while it is open', async () => {
  const panel = RewardPanel.instance;
  await open(panel, () => panel.show(items(3), '获得物品'));
  panel.show(items(7), '置换预览', '置换后不可恢复');
  pass(100);
  // The seventh item has a count of 7, which the three items of the first preview could not have
  // shown.
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['置换预览', '置换后不可恢复', '7']));
});

test('the number of fights goes on to the line-up', async () => {
  const panel = CXSweepCntDailog.instance;
  // Without a line-up panel among the features, confirming ends in a notice.
  features.ZZTeamShapePanel = undefined;
  await open(panel, () => panel.show(130, 7, 9));
  tap('btnConfirm');
  expect(toasts()).toEqual(['功能尚未开放，敬请期待']);
  const show = vi.fn();
  features.ZZTeamShapePanel = { show } as never;
  await open(panel, () => panel.show(130, 7, 9, 3, 2));
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['2/7', '剩余免费挑战次数：2']));
  tap('btnAdd');
  tap('btnConfirm');
  await open(panel, () => panel.show(130, 7, 9));
  tap('btnConfirm');
  // The first opening began at 2 and was raised to 3; the fourth argument, also 3, is joined to
  // the count by a bar. Where that argument is missing, the count goes alone, and begins at the
  // most, 7.
  expect(show.mock.calls).toEqual([
    [9, '3|3'],
    [9, '7'],
  ]);
});

test('heroes are chosen up to the number needed; a single choice moves', async () => {
  const panel = CailiaoChoosePanel.instance;
  // Weights fall as the index rises, 4, 3, 2, 1, so the cells show the indices 3, 2, 1, 0.
  const heroes = [0, 1, 2, 3].map(index =>
    Object.assign(new HeroSimple(), { index, lv: 10 + index, weightLv: 4 - index, isLock: index === 3 ? 1 : 0 }),
  );
  const chosen = vi.fn();
  // The heaviest comes last, so the first cell is that of the locked hero.
  const pick = (place: number) => tap(panel.ui.heroPanel.childNamed('layer0')!.children[place]);
  // One hero is needed. The locked one is refused with a notice, then index 2 is picked, and
  // picking index 1 takes its place.
  await open(panel, () => panel.show(1, heroes, [], 5, chosen));
  pass(100);
  pick(0);
  pick(1);
  pick(2);
  tap('btnSure');
  expect(toasts()).toEqual(['该武将已被锁定']);
  // Two are needed and index 2 is chosen beforehand. With these last arguments the locked hero can
  // be picked, which fills the number, so index 0 is turned down.
  await open(panel, () => panel.show(2, heroes, [heroes[2]], 6, chosen, null, 1, []));
  pass(100);
  pick(0);
  pick(3);
  expect(toasts()).toContain('选择数量已达上限');
  tap('btnSure');
  expect(chosen.mock.calls.map(([list, slot]) => [list.map((hero: HeroSimple) => hero.index), slot])).toEqual([
    [[1], 5],
    [[2, 3], 6],
  ]);
});

test('a gained item is told with its name and count', () => {
  CenterBroadcast.showItem([Object.assign(new ItemData(101, 12345), { name: '<b>粮草', rare: 2 })]);
  // The count is cut and not rounded, 12345 giving 1.234 and not 1.235, and the tag in the name is
  // shown as plain text.
  expect(toasts()).toEqual(['<b>粮草 X1.234万']);
});
