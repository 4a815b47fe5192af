/*
 * Plays the refining tab against hand-made server messages, and in the last test runs the deed on
 * the server code itself. Each call of sent() hands over what went out since the call before, so
 * some calls serve only to empty it. The client tests build their bag from item and let answer
 * stand for the server's reply to a query.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isSeen, open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import type { Sprite } from '../../../engine';
import { CenterBroadcast, FuwenData } from '../../../ui';
import '../FuwenHandler';
import { FuWenPanel } from '../FuWenPanel';
import { Runes } from '../server';
import { FuWenJinglian } from './FuWenJinglian';
import { FuWenJinglianSuccess } from './FuWenJinglianSuccess';
import { FuwenSelectPanel2 } from './FuwenSelectPanel2';

const screen = FuWenPanel.instance;
const { instance: page } = FuWenJinglian;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * The index tells runes of one kind apart; the id alone would not.
 */
const item = (index: number, id = 80006) => ({
  id,
  name: `符${id}`,
  mainType: 1,
  rare: 6,
  cnt: 1,
  fuwen: [{ id, index, lv: 1, attrs: [], skills: [] }],
});
const cellsIn = (node: Sprite): Sprite[] => (node.name === 'GridBg' ? [node] : node.children.flatMap(cellsIn));
/**
 * Counts of zero are met by an empty bag, so these costs never stand in the way.
 */
const needItem = [
  { id: 207, cnt: 0 },
  { id: 101, cnt: 0 },
];
/**
 * The next kind is offered by default, and more is spread last so that a test can replace any
 * field.
 */
const answer = (fuwenIndex: number, fuwenID = 80006, more: object = {}) =>
  receive('GC_FUWEN_JINGLIAN_QUERY', { fuwenID, fuwenIndex, needItem, newFuwen: item(0, fuwenID + 1), ...more });

/**
 * Rune 7 is the one on the screen. Rune 8 can be given up for it, and rune 9 cannot, as it is of
 * another kind.
 */
async function openWith(id: number): Promise<void> {
  FuwenData.clear();
  receive('GC_FUWEN_BAG_LIST', { list: [item(7, id), item(8), item(9, 80005)] });
  await open(screen, () => screen.show(FuwenData.getGridDataByIndex(7)!, [], 0, screen.TYPE_JINGLIAN));
  await settle();
}

beforeEach(() => void toast.mockClear());

test('a spare rune is given up for the next kind, and the next step can follow', async () => {
  await openWith(80006);
  const query = { fuwenID: 80006, fuwenIndex: 7, pos: 0, heroID: 0, heroIndex: 0 };
  expect(sent().at(-1)).toEqual(['CG_FUWEN_JINGLIAN_QUERY', query]);
  // An answer about rune 8 is dropped while rune 7 is shown, so the tap finds no new rune and
  // neither warns nor sends.
  answer(8);
  tap('btnJinglian');
  expect([toast.mock.calls, sent()]).toEqual([[], []]);
  // The red dot needs more than one cost entry, so a single one keeps it dark although a spare
  // rune is there.
  answer(7, 80006, { needItem: needItem.slice(0, 1) });
  expect(isSeen(page.ui.redJinglian)).toBe(false);
  // One piece of 207 is asked for and none is held; the bag change below supplies it.
  answer(7, 80006, { needItem: [{ id: 207, cnt: 1 }, needItem[1]] });
  expect(isSeen(page.ui.redJinglian)).toBe(false);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 207, itemCnt: 1, itemData: [{ id: 207, cnt: 1, mainType: 1 }] });
  expect(isSeen(page.ui.redJinglian)).toBe(true);
  tap('btnJinglian');
  expect(toast).toHaveBeenLastCalledWith('请选择一个兵符');
  await open(FuwenSelectPanel2.instance, () => tap('gridCost'));
  pass(500);
  tap('btnConfirm');
  expect(toast).toHaveBeenLastCalledWith('请在列表中选择符文');
  const cells = cellsIn(FuwenSelectPanel2.instance.ui.list);
  tap(cells[0]);
  tap('btnConfirm');
  pass(500);
  expect([cells.length, page.ui.txtOwned.text]).toEqual([1, '1']);
  // Two taps send one message, because askOnce lets no second request out while the first is
  // unanswered.
  tap('btnJinglian');
  tap('btnJinglian');
  expect(sent()).toEqual([['CG_FUWEN_JINGLIAN_DO', { ...query, costFuwenIdx: 8 }]]);
  // The bag changes before the deed is answered, as on the server. The tab that opens again
  // therefore asks with the id 80007.
  receive('GC_FUWEN_BAG_CHANGE', { itemID: 80007, itemIndex: 7, itemData: [item(7, 80007)] });
  await open(FuWenJinglianSuccess.instance, () => receive('GC_FUWEN_JINGLIAN_DO', { isActive: 1 }));
  FuWenJinglianSuccess.instance.close();
  expect(sent()).toEqual([['CG_FUWEN_JINGLIAN_QUERY', { ...query, fuwenID: 80007 }]]);
});

test('after the last step the rune screen closes', async () => {
  // The kind 80008 becomes 80009, which is LAST.
  await openWith(80008);
  answer(7, 80008);
  await open(FuWenJinglianSuccess.instance, () => receive('GC_FUWEN_JINGLIAN_DO', { isActive: 1 }));
  // The screen is already invisible but stays on the stage until the dialog has been hidden and
  // ten more frames have passed.
  expect([screen.inStage(), screen.ui.alpha]).toEqual([true, 0]);
  FuWenJinglianSuccess.instance.close();
  pass(1000);
  expect(screen.inStage()).toBe(false);
});

test('after a step of a worn rune the client asks what the hero wears by now', async () => {
  // The worn rune has the index -1 and is found by hero 201, hero index 1 and place 2.
  receive('GC_FUWEN_BAG_LIST', { list: [item(-1)] });
  await open(page, () => page.show(FuwenData.getGridDataByIndex(-1), 201, 1, 2));
  answer(-1, 80006, { pos: 2, heroIndex: 1 });
  sent();
  await open(FuWenJinglianSuccess.instance, () => receive('GC_FUWEN_JINGLIAN_DO', { isActive: 1 }));
  expect(sent()).toEqual([['CG_HERO_EQUIP_QUERY', { id: 201, index: 1 }]]);
});

test('on the server a rune takes a spare one and is better in all it does', async () => {
  const { ask, session } = await enter('refiner');
  const runes = session.state(Runes);
  const [rune, spare] = [...runes.bag.values()].filter(({ id }) => id === 80006);
  const place = { fuwenID: rune.id, fuwenIndex: rune.index };
  // Worked out beforehand, as the server changes this very rune object.
  const grades = rune.skills.map(({ lv }) => Math.min(lv + 1, 3));
  // A rune cannot pay for itself, so this request gets no answer.
  expect((await ask('CG_FUWEN_JINGLIAN_DO', { ...place, costFuwenIdx: rune.index })).GC_FUWEN_JINGLIAN_DO).toBeUndefined();
  const told = await ask('CG_FUWEN_JINGLIAN_DO', { ...place, costFuwenIdx: spare.index });
  expect(told.GC_FUWEN_JINGLIAN_DO.isActive).toBe(1);
  expect([rune.id, runes.bag.has(spare.index), rune.skills.map(({ lv }) => lv)]).toEqual([80007, false, grades]);
});
