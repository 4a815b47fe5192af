import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameEvent, GameEventManager, ItemDefine, MySoundManager } from '../../core';
import { Equip, FuWen, HeroSimple, ItemData } from '../../net';
import { DataItem, GridLogic } from '../../ui';
import { features } from '../features';
import { TipLogic } from './TipLogic';

const make = <T extends object>(kind: new () => T, fields: Partial<T> = {}) => Object.assign(new kind(), fields);
const { MAINTYPE_ITEM, ITEM_SUBTYPE_CURIO } = ItemDefine;

const opened = vi.fn();
const sound = vi.spyOn(MySoundManager, 'playUISound');
const tip = (name: string) => ({ show: () => opened(name), showTip: () => opened(name), setTip() {}, open: () => opened(name) });
const before = { ...features };

beforeEach(() => {
  for (const name of ['ItemInfoPanel', 'HeroInfoSimple', 'BagFuwenPanel', 'FuwenPrePanel', 'QWZTip'] as const)
    Object.assign(features, { [name]: tip(name) });
});

afterEach(() => {
  Object.assign(features, { BagFuwenPanel: undefined, FuwenPrePanel: undefined, QWZTip: undefined }, before);
  vi.clearAllMocks();
});

test.each([
  ['a plain item', make(ItemData), 'ItemInfoPanel'],
  ['equipment', make(ItemData, { equip: [make(Equip)] }), 'ItemInfoPanel'],
  ['a curio', make(ItemData, { mainType: MAINTYPE_ITEM, subType: ITEM_SUBTYPE_CURIO }), 'QWZTip'],
  ['a rune of the bag', make(ItemData, { fuwen: [make(FuWen, { index: 3 })] }), 'BagFuwenPanel'],
  ['any other rune', make(ItemData, { fuwen: [make(FuWen)] }), 'FuwenPrePanel'],
  ['a hero', make(HeroSimple), 'HeroInfoSimple'],
  ['what only cells know of', GridLogic.create(make(HeroSimple)), null],
  ['nothing', null, null],
])('%s has its own tip', (_, data, name) => {
  TipLogic.show(data);
  expect(opened.mock.calls).toEqual(name ? [[name]] : []);
  // The curio's opens with the answer of the server.
  expect(sound).toHaveBeenCalledTimes(name && name !== 'QWZTip' ? 1 : 0);
});

test('a tip keeps its item, whatever cells show meanwhile', () => {
  TipLogic.init();
  let data: unknown;
  Object.assign(features.ItemInfoPanel!, { setTip: (value: unknown) => (data = value) });
  GameEventManager.event(GameEvent.OPEN_TIP, make(ItemData, { id: 7 }));
  GridLogic.getStaticGridData(make(ItemData, { id: 8 }));
  expect(data).toMatchObject({ id: 7 });
  expect(data).toBeInstanceOf(DataItem);
});
