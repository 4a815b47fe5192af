/*
 * Tests which actions an item offers and what the item panel, the tips and the sale panel do when
 * tapped. Most cases put a record into the bag with hold, open a panel through the harness, tap
 * its buttons and compare the messages sent. Where the client waits for an answer, receive plays
 * the server. The bag is shared by all cases and emptied after each, and cases that replace an
 * entry of features put it back at their end.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap } from '../../../test/harness';
import { ItemDefine, RoleAttr } from '../../core';
import { Attr, Equip, GemNet, HeroSimple, ItemData, SuiPian, YupeiNet } from '../../net';
import { BagData, DataHero, type GridData, GridLogic, PanelManager } from '../../ui';
import { BagPanel } from '../bag/BagPanel';
import { BagSalePanel } from '../bag/BagSalePanel';
import { features } from '../features';
import '../roleSystem/RoleSystemHandler';
import { ItemAction, ownActions, tipActions } from './actions';
import { BagUsePanel } from './BagUsePanel';
import { itemLines } from './bonuses';
import { ItemInfoPanel } from './ItemInfoPanel';
import { TipLogic } from './TipLogic';

const make = <T extends object>(kind: new () => T, fields: Partial<T> = {}) => Object.assign(new kind(), fields);
const item = (fields: Partial<ItemData> = {}) => make(ItemData, { id: 7, mainType: 1, subType: 1, ...fields });
/**
 * A whole takes 50 pieces, so 49, 50 and 120 held make 0, 1 and 2.
 */
const fragment = (star: number, fields: Partial<ItemData> = {}) =>
  item({ suipian: [make(SuiPian, { star, fullcnt: 50 })], ...fields });
/**
 * Builds an opflag as allows reads it: operations 1 and 3 give 2 + 8 = 10. Each may be named only
 * once, as this adds instead of using a bitwise or.
 */
const bits = (...operations: number[]) => operations.reduce((sum, bit) => sum + 2 ** bit, 0);

const { ITEM_OP_USE: USE, ITEM_OP_USE_BATCH: BATCH, ITEM_OP_DETAIL: DETAIL, ITEM_OP_YULAN: LOOK } = ItemDefine;
const panel = ItemInfoPanel.instance;

/** The player holds so many of it. */
function hold(record: ItemData, cnt: number): GridData {
  // The count has to go through the bag because summons looks it up there by id, not on the item.
  BagData.GC_BAG_LIST([Object.assign(record, { cnt })], 1);
  return GridLogic.create(record)!;
}

const names = (actions: readonly number[]) =>
  actions.map(action => Object.entries(ItemAction).find(([, value]) => value === action)![0]);

afterEach(() => BagData.GC_BAG_LIST([], 1));

// Each row gives the record, the count held, the actions for an owned item and those for a tip. In
// the second, SALE, PRE and USE are one too many for two places, so PRE is dropped. In the fifth,
// 49 of 50 pieces allow no CALL and three stars rule out DETAIL, which leaves the source button.
test.each([
  ['a usable one for sale', item({ price: 5, opflag: bits(USE) }), 1, ['SALE', 'USE'], ['LAIYUAN']],
  ['one that would have three', item({ price: 5, opflag: bits(USE, LOOK) }), 1, ['SALE', 'USE'], ['LAIYUAN', 'PRE']],
  ['one that opens a screen', item({ panelID: 6 }), 1, ['LAIYUAN', 'USE'], ['LAIYUAN']],
  ['fragments that suffice', fragment(5, { opflag: bits(DETAIL) }), 50, ['DETAIL', 'CALL'], ['LAIYUAN', 'DETAIL']],
  ['fragments that do not', fragment(3, { opflag: bits(DETAIL) }), 49, ['LAIYUAN'], ['LAIYUAN']],
  ['a pendant', item({ yupei: [make(YupeiNet)] }), 1, ['LAIYUAN', 'XIANGQIAN'], ['LAIYUAN']],
])('two things can be done with %s', (_, record, count, own, tip) => {
  const data = hold(record, count);
  expect(names(ownActions(data, false))).toEqual(own);
  // Worn gear gets this pair whatever its price or flags, since ownActions returns before reading
  // them.
  expect(names(ownActions(data, true))).toEqual(['PUT_OFF', 'PUT_ON']);
  expect(names(tipActions(data))).toEqual(tip);
});

// After the count held come the highest number on offer, the one it starts at and the message.
// With 25 held, useMax caps the choice at 10. For fragments the stepper counts wholes but the
// message counts pieces: 120 held allow 2, sent as 2 * 50 = 100.
test.each([
  ['several at once', item({ opflag: bits(USE, BATCH), useMax: 10 }), 25, 10, 1, ['CG_ITEM_USE', { id: 7, cnt: 1 }]],
  ['one that is the last', item({ opflag: bits(USE, BATCH), useMax: 10 }), 1, 1, 1, ['CG_ITEM_USE', { id: 7, cnt: 1 }]],
  ['fragments', fragment(5), 120, 2, 2, ['CG_SUIPIAN_SUMMON', { itemID: 7, itemCnt: 100 }]],
])('the player chooses how often: %s', async (_, record, held, most, start, message) => {
  const data = hold(record, held);
  await open(panel, () => BagUsePanel.show(data));
  const { numberStep, btn1 } = panel.ui;
  expect([numberStep.getMaxCount(), numberStep.getCount()]).toEqual([most, start]);
  tap(btn1);
  expect([sent(), panel.inStage()]).toEqual([[message], false]);
});

// The same item and count as above, but with the bag panel open the stepper starts at its maximum
// of 10 instead of 1.
test('from the bag as many as can be are used', async () => {
  const data = hold(item({ opflag: bits(USE, BATCH), useMax: 10 }), 25);
  await open(BagPanel.instance);
  await open(panel, () => BagUsePanel.show(data));
  expect(panel.ui.numberStep.getCount()).toBe(10);
});

test('what a player wears is taken off, changed or strengthened', async () => {
  const sword = make(ItemData, { id: 8, mainType: 2, subType: 1, price: 9, equip: [make(Equip)] });
  const hero = new DataHero();
  hero.setData(make(HeroSimple, { id: 5, index: 2 }));
  // Stands in for the smithy, recording the tab it is asked to show.
  const forge = { QIANGHUA: 2, isQianghuaOpen: false, isOpenQianghua() {}, show: vi.fn() };
  const tab = { equip: null };
  Object.assign(features, { SmithyPanel: forge, SQianghuaPanel: tab });
  await open(panel, () => BagUsePanel.show(GridLogic.getStaticGridData(sword)!, [hero, 1, undefined]));
  // Cells go on using the shared data.
  GridLogic.getStaticGridData(make(ItemData, { id: 9, subType: 3, equip: [make(Equip)] }));
  // Two taps in a row must send a single request, and the panel stays open.
  for (const _ of [1, 2]) tap(panel.ui.btn0);
  expect([sent(), panel.inStage()]).toEqual([[['CG_HERO_EQUIP_PUTOFF', { heroID: 5, heroIndex: 2, pos: 1 }]], true]);
  tap(panel.ui.btnQianghua);
  expect(sent()).toEqual([['CG_ROLESYSTEM_IS_OPEN', { id: 10012 }]]);
  // Strengthening waits for this answer. Only then is the smithy shown on tab 2 with the sword,
  // and the panel closed.
  receive('GC_ROLESYSTEM_IS_OPEN', { id: 10012, isOpen: 1 });
  expect([forge.isQianghuaOpen, forge.show.mock.calls, tab.equip]).toEqual([true, [[2]], sword]);
  expect(panel.inStage()).toBe(false);
  Object.assign(features, { SmithyPanel: undefined, SQianghuaPanel: undefined });
});

test('an immunity that never fails goes without a rate', () => {
  // Rates are parts of 10000, so 5000 reads as 50% while 10001 lies above the whole and is left
  // blank.
  const lines = itemLines([5000, 10_001].map(value => make(Attr, { key: RoleAttr.STATUS_MIANYI_RATE1, value })));
  expect(lines.map(({ value }) => value)).toEqual(['50%', '']);
});

test('a gem is taken along to where it is broken down', async () => {
  const breaking = { show: vi.fn() };
  const { GemFenjiePanel } = features;
  Object.assign(features, { GemFenjiePanel: breaking });
  const gem = hold(item({ mainType: ItemDefine.MAINTYPE_GEM, gem: [make(GemNet)] }), 3);
  await open(panel, () => BagUsePanel.show(gem));
  tap('btnFenjie');
  expect(breaking.show.mock.calls).toEqual([[gem]]);
  Object.assign(features, { GemFenjiePanel });
});

test('a tip tells nothing of what the player has, and where there is more', async () => {
  // The record has a help number and 12 are held, yet the tip must show neither the help button
  // nor a count.
  const record = item({ help: 4, name: '玄铁' });
  hold(record, 12);
  await open(panel, () => TipLogic.show(record));
  const { btnHelp, btn0, boxSource, listSource, grid } = panel.ui;
  expect([btnHelp.visible, grid.txtCount.text]).toEqual([false, '']);
  tap(btn0);
  expect(sent()).toEqual([['CG_ITEM_GETWAY', { itemID: 7 }]]);
  receive('GC_ITEM_GETWAY', {
    nomal: [
      { name: '集市', panel: 200 },
      { name: '征战', panel: 9, arg: 3 },
    ],
  });
  await settle();
  expect(boxSource.visible).toBe(true);
  // With open replaced, the calls are recorded and no real panel appears.
  const opened = vi.spyOn(PanelManager, 'open').mockReturnValue();
  tap(listSource.getCell(0)!);
  // The row announces its target only after a short timer, so time has to pass before the result
  // can be checked.
  pass(20);
  // Panel 200 counts as closed to the player, so the tap does nothing and the tip stays. The
  // second row, for panel 9, opens it with its argument in an array and closes the tip.
  expect([opened.mock.calls, panel.inStage()]).toEqual([[], true]);
  tap(listSource.getCell(1)!);
  pass(20);
  expect([opened.mock.calls, panel.inStage()]).toEqual([[[9, [3]]], false]);
  opened.mockRestore();
});

test('selling asks how many, and tells the price', async () => {
  const data = hold(item({ price: 30_000, sellType: 1 }), 5);
  const sale = BagSalePanel.instance;
  await open(sale, () => sale.show(data, BagSalePanel.SALE));
  // The stepper starts at all five: 5 * 30000 = 150000, shortened to 15.00万. Three cost 90000,
  // which is written out in full.
  expect(sale.ui.txtPrice.text).toBe('15.00万');
  sale.ui.numberStep1.setCount(3);
  expect(sale.ui.txtPrice.text).toBe('90000');
  tap(sale.ui.btnSure);
  expect(sent()).toEqual([['CG_BAG_ITEM_SELL', { id: 7, cnt: 3 }]]);
});
