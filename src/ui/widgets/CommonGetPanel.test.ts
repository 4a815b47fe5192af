/*
 * Drives the one shared CommonGetPanel with server messages, taps and passing time, then checks
 * its list, its counts and the questions it sends. Since all tests use the same instance, each
 * sets up the needs, and where it matters the bag, that it relies on. Answers and bag changes are
 * handled by timers, hence the calls of `pass` in between.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import '../../game/getWay/GetItem';
import { features, GameEvent, GameEventManager, Hero, RoleAttr } from '../../core';
import { ItemData } from '../../net';
import { BagData } from '../items';
import { PanelManager } from '../PanelManager';
import { CommonGetPanel } from '.';

const dialog = CommonGetPanel.instance;
const item = (id: number, cnt: number, fields = {}) =>
  Object.assign(new ItemData(), { id, cnt, icon: id, name: `物${id}`, ...fields });
const show = (needs: ItemData[], roleAttrKey?: number) => open(dialog, () => dialog.show(needs, roleAttrKey));
/**
 * Each call tells only what was asked since the messages were last read, so a repeated question
 * shows up as a new entry.
 */
const asked = () => sent().flatMap(([name, { itemID }]) => (name === 'CG_ITEM_GETWAY' ? [itemID] : []));
const place = (name: string) => ({ name, icon: '1', panel: 6 });
const rows = () => dialog.dataList.map(way => ('name' in way ? way.name : way.item.name));

test('each missing thing has a tab, which asks for its own ways', async () => {
  BagData.GC_BAG_LIST([item(112, 3)], 1);
  const needs = [item(112, 10), item(123, 5)];
  await show(needs);
  const { btnType, boxSingle, txtHaveCnt, txtNeedCnt } = dialog.ui;
  // Of 112 there are 3 out of 10, so 7 are missing; of 123 there are none, so all 5 are.
  expect([asked(), btnType.visible, boxSingle.visible, dialog.needBuyCnt]).toEqual([[112], true, false, [7, 5]]);
  tap(btnType.items[1]);
  expect(asked()).toEqual([123]);
  // Two questions are open, so this answer may belong to the former tab and is held back for 1000
  // ms. The next one settles the last question and takes its place.
  receive('GC_ITEM_GETWAY', { nomal: [place('旧')] });
  expect(rows()).toEqual([]);
  receive('GC_ITEM_GETWAY', { nomal: [place('地')] });
  expect([rows(), txtHaveCnt.text, txtNeedCnt.text]).toEqual([['地'], '0', '/5']);
});

test('purchases come first, places last, and what is sold out not at all', async () => {
  await show([item(112, 10)]);
  expect(dialog.ui.btnType.visible).toBe(false);
  receive('GC_ITEM_GETWAY', {
    nomal: [place('地')],
    buy: [{ name: '买', num: 1 }],
    card: [{ item: { name: '卡' } }],
    shop: [
      { name: '尽', item: { nowBuy: 2, maxCanBuy: 2 } },
      { name: '店', item: { nowBuy: 1, maxCanBuy: 2 } },
      { name: '无限', item: { nowBuy: 3 } },
    ],
  });
  // The offer bought 2 times out of 2 is gone; the one without a limit stays, although 3 were
  // bought.
  expect(rows()).toEqual(['买', '卡', '店', '无限', '地']);
});

test('it follows the bag, drops what there is enough of, and closes with the last', async () => {
  BagData.GC_BAG_LIST([], 1);
  const needs = [item(112, 10), item(123, 5)];
  dialog.callBack = vi.fn();
  // The dialog clears its field when it hides, so the test needs its own reference to count the
  // calls.
  const { callBack } = dialog;
  await show(needs);
  expect(asked()).toEqual([112]);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 112, itemCnt: 4, itemData: [item(112, 4)] });
  // The bag is checked 200 ms after a change.
  pass(250);
  // 4 of 10 is still too little: the thing stays and its ways are asked for again.
  expect(asked()).toEqual([112]);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 112, itemCnt: 10 });
  pass(250);
  // With 10 of 10 the first thing is dropped. The second takes over, and a single thing needs no
  // tabs.
  expect([asked(), dialog.ui.btnType.visible]).toEqual([[123], false]);
  // The caller's own list stays whole.
  expect(needs).toHaveLength(2);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 123, itemCnt: 5, itemData: [item(123, 5)] });
  pass(250);
  // Dropping the last thing leaves the list empty, which closes the dialog.
  expect([dialog.inStage(), dialog.curIndex]).toEqual([false, -1]);
  expect(callBack).toHaveBeenCalledOnce();
  dialog.close();
  expect(callBack).toHaveBeenCalledOnce();
});

test('experience and city products are counted where they are kept', async () => {
  Hero.attrs = { [RoleAttr.EXP]: 40, [RoleAttr.EXP_MAX]: 100 };
  features.ProductManager = { getValueByIcon: (icon: number) => icon * 10, getSpeedByIcon: () => 1 } as never;
  const { txtHaveCnt, txtNeedCnt } = dialog.ui;
  const amounts = async (need: ItemData, key?: number) => {
    await show([need], key);
    receive('GC_ITEM_GETWAY', {});
    // Not every question before it has been answered.
    pass(1000);
    return [txtHaveCnt.text, txtNeedCnt.text, txtHaveCnt.color];
  };
  // With the key for experience both numbers come from the hero, 40 of 100, and the item's own
  // count of 1 plays no part.
  expect(await amounts(item(103, 1), RoleAttr.EXP)).toEqual(['40', '/100', '#ff8282']);
  dialog.close();
  // The icon 9 gives 90 from the stubbed manager, more than the 50 needed, so the count is white.
  expect(await amounts(item(901, 50, { icon: 9 }))).toEqual(['90', '/50', '#ffffff']);
});

test('the ways to one thing go as soon as the player turns to the next', async () => {
  await show([item(112, 10), item(123, 5)]);
  receive('GC_ITEM_GETWAY', { buy: [{ name: '买', num: 1 }] });
  expect(dialog.ui.list.length).toBe(1);
  tap(dialog.ui.btnType.items[1]);
  expect([dialog.ui.txtItemName.text, dialog.ui.list.length]).toEqual(['物123', 0]);
});

test('who has enough and only asks where it comes from reads on when his bag changes', async () => {
  BagData.GC_BAG_LIST([item(123, 5)], 1);
  // The count of 0 is raised to 1, and 5 are held: nothing was missing from the start, so a bag
  // change must not drop the thing.
  await open(dialog, () => receive('GC_ITEM_QUERY', { item: item(123, 0) }));
  const places = { nomal: Array.from({ length: 9 }, () => place('地')) };
  receive('GC_ITEM_GETWAY', places);
  pass(1000);
  dialog.ui.list.scrollTo(2);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 123, itemCnt: 6 });
  pass(250);
  receive('GC_ITEM_GETWAY', places);
  // The second question comes from the bag change, and its answer leaves the list where the player
  // had scrolled.
  expect([asked(), dialog.ui.list.startIndex]).toEqual([[123, 123], 2]);
});

test('an item that the server does not know opens nothing', () => {
  receive('GC_ITEM_QUERY', {});
  expect(dialog.inStage()).toBe(false);
});

test('what the server refuses for want of something is asked for with its price', async () => {
  BagData.GC_BAG_LIST([item(112, 30)], 1);
  await open(dialog, () => receive('GC_ITEM_QUERY', { item: item(112, 40) }));
  // 40 asked for, 30 held.
  expect(dialog.needBuyCnt).toEqual([10]);
  dialog.close();
  await open(dialog, () => receive('GC_ITEM_QUERY', { item: item(123, 0) }));
  // A count of 0 is taken as 1, and none is held.
  expect(dialog.needBuyCnt).toEqual([1]);
});

test('a way leads to its screen, and number 200 nowhere', () => {
  const opened = vi.spyOn(PanelManager, 'open').mockImplementation(() => {});
  GameEventManager.event(GameEvent.OPEN_TUJIN, [200, 1]);
  GameEventManager.event(GameEvent.OPEN_TUJIN, [6, 1]);
  expect(opened.mock.calls).toEqual([[6, [1]]]);
  opened.mockRestore();
});

test.each([
  [126, 1, []],
  [7, 0, [['CG_GUIDETASK_FINISH', { id: 4 }]]],
])('a tutorial at step %i', async (id, skips, messages) => {
  // Steps 125 to 128 are the dialog's own and are skipped; at another step the tutorial is
  // stopped, which reports guide 4 as finished.
  const skipStep = vi.fn();
  features.SystemGuideManager = {
    list: [{ id: 4, guideList: [{ id }] }],
    curIndex: 0,
    curStep: 0,
    skipStep,
    stopGuide() {},
  } as never;
  await show([item(112, 1e9)]);
  // The tutorial is dealt with 500 ms after the dialog shows.
  pass(600);
  expect([skipStep.mock.calls.length, sent().filter(([name]) => name !== 'CG_ITEM_GETWAY')]).toEqual([skips, messages]);
  features.SystemGuideManager = undefined;
  await settle();
  expect(texts(dialog.ui)).toContain('尚缺');
});
