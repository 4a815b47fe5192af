/*
 * Tests the rows of the dialog for missing items, from the server's answer to the requests that a
 * tap sends. Most tests feed in an answer of their own through row; the last one talks to the
 * local server. The dialog, the bag, the hero and features are shared, so each test sets up what
 * it depends on.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap } from '../../../test/harness';
import { GameEvent, GameEventManager, Hero, RoleAttr } from '../../core';
import { Sprite } from '../../engine';
import { ItemData, Msg } from '../../net';
import { Alert, BagData, CommonGetPanel } from '../../ui';
import { features } from '../features';
import type { GetItem } from './GetItem';
import '../roleSystem/RoleSystemHandler';
import './GetItem';

const dialog = CommonGetPanel.instance;
const item = (id: number, cnt: number, fields = {}) => Object.assign(new ItemData(), { id, cnt, icon: id, ...fields });

afterEach(() => {
  features.ProductManager = undefined;
});

/** The row of one way to get what is missing. */
async function row(need: ItemData, way: Parameters<typeof receive<'GC_ITEM_GETWAY'>>[1]): Promise<GetItem> {
  await open(dialog, () => dialog.show(need));
  receive('GC_ITEM_GETWAY', way);
  await settle();
  // Drops the requests made while opening, so that a test sees just those that its own taps cause.
  sent();
  return dialog.ui.list.getCell(0)!;
}

test('one purchase gets all that is missing, if the player can pay', async () => {
  BagData.GC_BAG_LIST([], 1);
  Hero.attrs = { [RoleAttr.ZUANSHI]: 60 };
  // With an empty bag all 25 are missing: at 10 a purchase that takes 3, and 3 × 20 is exactly the
  // 60 the hero has. Further down, 59 is one too few.
  const buy = { id: 4, num: 10, price: 20 };
  const way = await row(item(112, 25), { buy: [buy] });
  expect([way.txtQuickCnt.text, way.txtQuickPrice.text]).toEqual(['补齐x3', '60']);
  tap(way.btnQuickBuy);
  await settle();
  pass(300);
  // Nothing may be sent before the player confirms the price.
  expect(sent()).toEqual([]);
  tap(Alert.instance.ui.btnConfirm);
  expect([sent(), dialog.inStage()]).toEqual([[['CG_ITEM_GETWAY_BUY', { id: 4, cnt: 3 }]], false]);

  Hero.attrs = { [RoleAttr.ZUANSHI]: 59 };
  expect((await row(item(112, 25), { buy: [buy] })).btnQuickBuy.disabled).toBe(true);
});

test('who has enough is offered single pieces only', async () => {
  // Against 900 held, a need of 1 leaves nothing missing, so neither quick button may show.
  BagData.GC_BAG_LIST([item(112, 900), item(320, 4)], 1);
  const card = { type: 2, value: 100, item: item(320, 1, { useMax: 3 }) };
  expect((await row(item(112, 1), { card: [card] })).btnQuickUse.visible).toBe(false);
  expect((await row(item(112, 1), { buy: [{ id: 4, num: 10, price: 20 }] })).boxQuickBuy.visible).toBe(false);
  // Of a thousand, one card is missing.
  expect((await row(item(112, 1000), { card: [card] })).txtQuickUse.text).toBe('使用1个');
});

test.each([
  ['as many as are needed', { type: 2, value: 500, useMax: 3 }, 4, 2],
  ['no more than can be used at once', { type: 2, value: 100, useMax: 3 }, 4, 3],
  ['none that the player does not have', { type: 2, value: 100, useMax: 3 }, 0, 0],
  ['the hours that the city needs', { id: 962 }, 5, 2],
])(
  'cards are used together: %s',
  async (_, { type = 1, value = 1, useMax = 0, id = 320 }: Record<string, number>, owned, used) => {
    BagData.GC_BAG_LIST(owned ? [item(id, owned)] : [], 1);
    features.ProductManager = { getValueByIcon: () => 0, getSpeedByIcon: () => 1 } as never;
    const way = await row(item(901, id === 962 ? 5000 : 1000), { card: [{ type, value, item: item(id, 1, { useMax }) }] });
    expect([way.btnQuickUse.visible, way.btnUse.disabled]).toEqual([used > 0, owned === 0]);
    if (used === 0) return;
    tap(way.btnQuickUse);
    // The bag has not changed yet, so askOnce holds this tap back and a single request is
    // expected.
    tap(way.btnQuickUse);
    const request = id === 962 ? ['CG_BOX_GET_ITEM', { id, selectID: 901, cnt: used }] : ['CG_ITEM_USE', { id, cnt: used }];
    expect(sent()).toEqual([request]);
  },
);

test('hours that the next level of a building lacked raise it at once', async () => {
  BagData.GC_BAG_LIST([item(962, 5)], 1);
  features.ProductManager = { getValueByIcon: () => 0, getSpeedByIcon: () => 1 } as never;
  const boxUpLevel = new Sprite();
  Object.assign(features, { BuildInfoPanel: { inStage: () => true, ui: { boxUpLevel }, buildingInfo: { id: 4 } } });
  // 3600 at one a second is one hour, hence one box. Its own request goes out first, which
  // slice(1) skips to get at the one for the building.
  tap((await row(item(901, 3600), { card: [{ item: item(962, 1) }] })).btnQuickUse);
  expect(sent().slice(1)).toEqual([['CG_BUSINESS_OP', { id: 4, op: 3, param: '' }]]);
  expect(dialog.inStage()).toBe(false);

  // Answers the first use; until the bag changes, askOnce would hold back the next tap.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 962, itemCnt: 4 });
  // With no next level on show, only the box is used and the dialog stays open.
  boxUpLevel.visible = false;
  tap((await row(item(901, 3600), { card: [{ item: item(962, 1) }] })).btnQuickUse);
  expect([sent().length, dialog.inStage()]).toEqual([1, true]);
  // afterEach resets ProductManager alone, so this has to go here.
  features.BuildInfoPanel = undefined;
});

test('a place is gone to from the city', async () => {
  const led = vi.fn();
  GameEventManager.on(GameEvent.OPEN_TUJIN, null, led);
  tap((await row(item(112, 1), { nomal: [{ panel: 200, arg: 3 }] })).btnGo);
  // The event is sent by a timer after the city is entered, so time has to pass first.
  pass(20);
  expect([led.mock.calls, dialog.inStage()]).toEqual([[[[200, 3]]], false]);

  led.mockClear();
  Hero.roleBase = { ...Hero.roleBase, lv: 12 };
  // The feature opens at level 24 and the hero is at 12: no event may come, and the dialog stays.
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 303, lv: 24 }] });
  tap((await row(item(131, 1), { nomal: [{ panel: 12 }] })).btnGo);
  pass(20);
  expect([led.mock.calls, dialog.inStage()]).toEqual([[], true]);
  GameEventManager.off(GameEvent.OPEN_TUJIN, null, led);
});

test('the local server sells what it was asked about', async () => {
  await logIn();
  // Has to come before the purchase, which names only the way and a count: the server sells what
  // was asked about last.
  Msg.CG_ITEM_GETWAY(113);
  // What a player of some weeks has put by comes with each feature that is looked at first.
  await settle();
  pass(1000);
  await settle();
  const before = BagData.getCountByID(113);
  // Way 1 sells packs; two of them bring 200, so a pack of this item holds 100.
  Msg.CG_ITEM_GETWAY_BUY(1, 2);
  await settle();
  expect(BagData.getCountByID(113)).toBe(before + 200);
});
