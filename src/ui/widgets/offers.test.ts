/*
 * Checks how goods, products and news are shown and what a tap on them does. Goods go through
 * `offerOf` into a `GoodsCell`, whose tap opens the dialog for the amount; a `PayButton` pays, or
 * runs a callback; a `Log` stacks its lines in a scroll panel. Widgets are shown several states in
 * turn, so each state has to undo the one before.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { loadScenes, settle, tap, texts } from '../../../test/harness';
import { features, Hero, RoleAttr } from '../../core';
import { pointer, ScrollPanel, stage } from '../../engine';
import { BuyItem, GOODS, ItemData } from '../../net';
import { CommonBuyPanel } from '../dialogs';
import { CenterBroadcast } from '../notices';
import { GoodsCell, Log, offerOf, PayButton } from '.';

beforeAll(() => loadScenes('component/GoodsCell', 'component/PayButton', 'component/LogLine'));

/**
 * Without `fields` this is an item for 75 of item 102; these are the numbers expected in the
 * dialog's arguments.
 */
const goods = (fields: Partial<GOODS>) =>
  offerOf(
    Object.assign(new GOODS(), { itemData: Object.assign(new ItemData(), { name: '石料' }), needItemID: 102, price: 75 }, fields),
  );

test('a tap on goods asks how many, up to what is left', async () => {
  const cell = stage.addChild(new GoodsCell());
  const buy = vi.fn();
  // `zhekou` is a percentage, written in tenths: 75 becomes 7.5折 and 80 becomes 8折. The plain
  // offer comes last to show that the ribbon and the stamp go away again; its 0/0 does not count
  // as sold out.
  const told = [goods({ zhekou: 75, nowBuy: 2, maxCanBuy: 5 }), goods({ zhekou: 80, nowBuy: 1, maxCanBuy: 1 }), goods({})].map(
    offer => {
      cell.show(offer, buy);
      return [...texts(cell.imgDiscount), ...texts(cell.txtLimit), cell.imgSold.visible];
    },
  );
  expect(told).toEqual([
    ['7.5折', '限购:2/5', false],
    ['8折', '限购:1/1', true],
    ['限购:0/0', false],
  ]);
  const ask = vi.spyOn(CommonBuyPanel.instance, 'show');
  const most = vi.spyOn(CommonBuyPanel.instance, 'setMaxCnt');
  // 900 is what the player has to spend; it comes back below as the fourth value checked in the
  // dialog's arguments.
  vi.spyOn(Hero, 'getAttr').mockImplementation(key => (key === RoleAttr.ZUANSHI ? 900 : 0));
  // All 5 are bought, so the tap must not even open the dialog.
  cell.show(goods({ nowBuy: 5, maxCanBuy: 5 }), buy);
  tap(cell);
  expect(ask).not.toHaveBeenCalled();
  cell.show(goods({ nowBuy: 2, maxCanBuy: 5 }), buy);
  tap(cell);
  await settle();
  // 5 allowed less 2 bought leaves 3.
  expect(most).toHaveBeenCalledWith(3);
  expect(ask.mock.calls[0].slice(1, 5)).toEqual(['res/image/com/equipment/102.png', 75, 900, buy]);
  CommonBuyPanel.instance.close();
  cell.show(goods({ maxCanBuy: 1 }), buy);
  tap(cell);
  await settle();
  expect(CommonBuyPanel.instance.ui.numberStep1.getCount()).toBe(1);
  CommonBuyPanel.instance.close();
  const toast = vi.spyOn(CenterBroadcast, 'show');
  // A lock carries its own words, and the tap shows these instead of asking for an amount.
  cell.show({ ...goods({}), lock: '5层解锁' }, buy);
  tap(cell);
  expect(toast).toHaveBeenCalledWith('5层解锁');
  cell.destroy();
});

test('a product is paid for once, then bears the stamp', () => {
  const payItem = vi.fn();
  features.ShopDefine = { payItem } as never;
  const button = stage.addChild(new PayButton());
  // With `isFirst` set the price is `firstCost`, so 6 is written and not 30.
  const product = Object.assign(new BuyItem(), { cost: 30, firstCost: 6, isFirst: 1 });
  button.show(product, false);
  expect(texts(button)).toEqual(['￥6']);
  tap(button);
  expect(payItem.mock.calls).toEqual([[product]]);
  const take = vi.fn();
  // No product but a callback makes the button free; its tap runs `take` and pays nothing.
  button.show(null, false, take);
  expect(texts(button)).toEqual(['免费']);
  tap(button);
  // A bare number is a price in 元宝. The button changes right under the pointer, so a second tap at
  // the same spot has to count as an echo of the first.
  button.show(88, false, take);
  expect(texts(button)).toEqual(['88元宝']);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'the second half of a double tap pays nothing').toBe(true);
  // Once bought, the button ignores taps: both counts stay at the 1 they had.
  button.show(product, true);
  tap(button);
  expect([take.mock.calls.length, payItem.mock.calls.length]).toEqual([1, 1]);
  button.destroy();
});

test('news stand below one another, each as high as its text', () => {
  const panel = stage.addChild(Object.assign(new ScrollPanel(), { width: 400, height: 100, vScrollBarSkin: '' }));
  const log = new Log(panel);
  const tapped = vi.fn();
  log.show([{ text: '一' }, { text: '二'.repeat(60), age: '1分钟前', button: ['回放', tapped] }, { text: '三' }], true);
  // The lines are direct children of the panel, in order, and each starts where the heights above
  // it end.
  const [first, second, third] = panel.children;
  expect([second.y, third.y]).toEqual([first.height, first.height + second.height]);
  expect(second.height).toBeGreaterThan(3 * first.height);
  // The `true` passed above scrolls to the end, so the bar has left 0.
  expect(panel.vScrollBar!.value).toBeGreaterThan(0);
  // Showing a new list replaces the old lines. Only one is left, so the name `btnLine` finds the
  // right button.
  log.show([{ text: '一', button: ['回放', tapped] }]);
  tap('btnLine');
  expect([panel.childCount, tapped.mock.calls.length]).toEqual([1, 1]);
  panel.destroy();
});
