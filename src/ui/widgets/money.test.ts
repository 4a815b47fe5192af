/*
 * Checks the bars of currencies: where their amounts come from, what a tap on them asks for, and
 * how the player's own bar is filled. Amounts live in shared state (`Hero`, `BagData`,
 * `features`), which the tests change before they notify the bars. Requests are read with `sent`,
 * panels through mocks. The tests are not independent: one registers a screen that a later one
 * needs.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { loadScenes, sent, settle, tap, texts } from '../../../test/harness';
import { features, Global, Hero, RoleAttr } from '../../core';
import { Handler, type Sprite, stage } from '../../engine';
import { ItemData } from '../../net';
import { Alert } from '../dialogs';
import { BagData } from '../items';
import { PanelManager } from '../PanelManager';
import { MoneyBarPanel, MoneyItem, MoneyItem2, MoneyItem3 } from '.';

beforeAll(() => loadScenes('component/MoneyItem2', 'component/MoneyItem3', 'commonpanel/MoneyBarPanel'));

// These objects are shared by all the tests here, and some set another edition or `noCharge`;
// without the reset the next test would start with that.
beforeEach(() => {
  Object.assign(Global, { EDITION: 1, noCharge: 0 });
  Hero.attrs = {};
  BagData.datas = {};
});

const item = (id: number, cnt: number) => Object.assign(new ItemData(), { id, cnt });

/**
 * The bar is on the stage before it gets its type. Whoever calls this has to destroy it.
 */
function bar(type: number): MoneyItem {
  const made = stage.addChild(new MoneyItem());
  made.setType(type);
  return made;
}

test('a bar follows the amount of its currency, wherever that is kept', () => {
  // One currency for each place where amounts are kept: the hero's attributes, the bag and a
  // feature's panel. With all three empty, each bar shows 0.
  const [diamonds, fruits, violets] = [MoneyItem.ZUANSHI, MoneyItem.JINJIEGUO, MoneyItem.ZILUOLAN].map(bar);
  const amounts = () => [diamonds, fruits, violets].map(({ ui }) => ui.txtMoney.text);
  expect(amounts()).toEqual(['0', '0', '0']);
  Hero.attrs = { [RoleAttr.ZUANSHI]: 123456 };
  // Changing `Hero.attrs` is followed by an explicit notice, as is the violet count below; the
  // bag's change goes through its own message handler.
  MoneyItem.attrUpdate();
  BagData.GC_BAG_CHANGE(MoneyItem.JINJIEGUO, 7, [item(MoneyItem.JINJIEGUO, 7)]);
  features.FiefPanel = { violet: 3 } as never;
  MoneyItem.updateType(MoneyItem.ZILUOLAN);
  // Amounts are cut, not rounded: 123456 / 10000 is 12.3456, written as 12.34 where rounding would
  // give 12.35.
  expect(amounts()).toEqual(['12.34万', '7', '3']);

  // The bag comes anew with each connection, and the screens open again.
  BagData.GC_BAG_LIST([item(MoneyItem.JINJIEGUO, 9)], 1);
  // Stands for a screen closed and opened again: the amount is asked for only after the bar is
  // back on the stage, where it must be 9 and no longer 7.
  fruits.removeSelf();
  stage.addChild(fruits);
  expect(amounts()[1]).toBe('9');
  for (const each of [diamonds, fruits, violets]) each.destroy();
  // The static list must let go of a destroyed bar, or later updates would still reach it.
  expect(MoneyItem.list.has(diamonds)).toBe(false);
});

// Must run before anything registers a screen for 99, since it expects the notice and no request.
test('diamonds are not for sale before there is a screen for it', async () => {
  const made = bar(MoneyItem.ZUANSHI);
  await settle();
  tap(made.ui.btnAdd);
  expect([sent(), texts(Global.broadcastLayer)]).toEqual([[], ['功能尚未开放，敬请期待']]);
  made.destroy();
  // Stays registered after this test. The case "diamonds are for sale" below relies on it to get
  // its request with `panelID` 99.
  PanelManager.register([99], Alert.instance);
});

// Each row has a title, a currency, an edition and the requests expected from one tap; an empty
// list means that the tap sends nothing. `showType` is 1 only in the row with edition 2.
test.each<[string, number, 1 | 2, [string, object][]]>([
  ['diamonds are for sale', MoneyItem.ZUANSHI, 1, [['CG_YUNYING_GROUP_LIST', { panelID: 99 }]]],
  ['violets are for sale', MoneyItem.ZILUOLAN, 1, [['CG_GARDEN_BUY_VIOLET_QUERY', {}]]],
  ['recruit tokens have ways', MoneyItem.ZHAOJINLIN, 1, [['CG_ITEM_PATH', { itemID: MoneyItem.ZHAOJINLIN, showType: 0 }]]],
  ['bricks have ways', MoneyItem.ZHUNATOU, 1, [['CG_ITEM_PATH', { itemID: MoneyItem.ZHUNATOU, showType: 0 }]]],
  ['one edition has no packs', MoneyItem.YINHUN, 2, [['CG_ITEM_PATH', { itemID: MoneyItem.YINHUN, showType: 1 }]]],
  ['gold has no button', MoneyItem.JINBI, 1, []],
])('where more can be got: %s', async (_, type, edition, requests) => {
  // Set before the bar is made, so that the bar sees the right edition from the start.
  Global.EDITION = edition;
  const made = bar(type);
  await settle();
  tap(made.ui.icon);
  expect(sent()).toEqual(requests);
  made.destroy();
});

test('packs of resources open on the tab of the currency', async () => {
  const show = vi.fn();
  features.ResourceLBPanel = { show } as never;
  const made = bar(MoneyItem.UNIONCOIN);
  await settle();
  tap(made.ui.btnAdd);
  // The 5 is the tab for this currency; "exactly once" also rules out a tap that is handled twice.
  expect(show).toHaveBeenCalledExactlyOnceWith(5);
  made.destroy();
});

test('a bar for any amount runs the callback of what was tapped', async () => {
  const made = stage.addChild(new MoneyItem2());
  const onBar = vi.fn();
  const onAdd = vi.fn();
  made.init(new Handler(null, onBar), new Handler(null, onAdd));
  await settle();
  tap(made.btnAdd);
  tap(made.txtMoney);
  // One call each after two taps: had the tap on the button also counted as one on the bar,
  // `onBar` would have 2.
  expect([onBar.mock.calls.length, onAdd.mock.calls.length]).toEqual([1, 1]);
  // The last argument is written first, the first one after the slash. The third says whether to
  // write in full: `false` shortens 100000 to 10.00万, while 5000 is too small to be shortened.
  made.updateMoney(5000, '', false, 100000);
  expect(made.txtMoney.text).toBe('10.00万/5000');
  made.updateMoney(5000, '', true, 100000);
  expect(made.txtMoney.text).toBe('100000/5000');

  // Without a second handler there is nothing to add, so the button goes and the text grows from
  // the scene's 88 to 100.
  made.init(new Handler(null, onBar));
  expect([made.btnAdd.visible, made.txtMoney.width]).toEqual([false, 100]);
  // `noCharge` outweighs the handlers: even with both given, the button is hidden and the bar
  // takes no mouse.
  Global.noCharge = 1;
  made.init(new Handler(null, onBar), new Handler(null, onAdd));
  expect([made.btnAdd.visible, made.mouseEnabled]).toEqual([false, false]);
  made.destroy();
});

test('costs beyond what the player has are red', () => {
  const made = new MoneyItem3();
  BagData.GC_BAG_LIST([item(112, 8)], 1);
  // The bag holds 8, so a cost of 8 is still met and keeps the usual colour; 9 is the first that
  // turns red.
  const colours = [8, 9].map(count => {
    made.setCount(112, count);
    return made.txtNeedItemCnt.color;
  });
  expect(colours).toEqual(['#6f4c30', '#a82a20']);
});

test('the player’s bar shows as many currencies as are asked for, and no experience while nobody knows how much there can be', () => {
  Object.assign(Hero, { roleBase: { name: '云中君', head: 1, headFrame: 1 } });
  const made = stage.addChild(new MoneyBarPanel());
  const shown = () => made.items.map(({ visible }: Sprite) => visible);
  made.setMoneyTypes([MoneyItem.JINBI, MoneyItem.ZUANSHI]);
  // `Hero.attrs` is empty here, so there is no maximum to divide by, and the bar must show 0
  // rather than NaN.
  expect([shown(), made.exp.value]).toEqual([[true, true, false, false], 0]);
  Global.noCharge = 1;
  Hero.attrs = { [RoleAttr.EXP]: 25, [RoleAttr.EXP_MAX]: 100, [RoleAttr.LEVEL]: 100 };
  // Without an argument all four currencies appear.
  made.setMoneyTypes();
  expect([shown(), made.money2.ui.btnAdd.visible]).toEqual([[true, true, true, true], false]);
  // 25 of 100 gives 0.25. Level 100 has three digits, and its text is expected at 14, not at the
  // 13 of the scene.
  expect([made.exp.value, made.txtLv.fontSize, made.txtLv.y]).toEqual([0.25, 20, 14]);
  made.destroy();
});
