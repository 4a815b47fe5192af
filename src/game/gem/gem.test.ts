/*
 * Plays the fusing, choosing and breaking down of gems through their panels, then puts the same
 * requests to the server itself. In the panel tests `receive` stands in for the server's answers,
 * while `sent` hands over what the client has asked since the last call. The toasts are watched as
 * well, since a refusal shows only there. The server tests enter a world of their own and read the
 * bag directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../server/bag';
import { open, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import type { Sprite } from '../../engine';
import { BagData, CenterBroadcast, GridBg } from '../../ui';
import { SHeChenPanel } from '../forge/SHeChenPanel';
import { SmithyPanel } from '../forge/SmithyPanel';
import { GemFenjiePanel } from './GemFenjiePanel';
import { GemSelectPanel } from './GemSelectPanel';
import './LianbaoHandler';
import { SGemPanel } from './SGemPanel';

const forge = SmithyPanel.instance;
/**
 * The real method still runs; the spy only records its calls.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');

const item = (id: number, cnt = 1) => ({ id, cnt, name: `件${id}`, mainType: 1, subType: 1, rare: 1 });
const gem = (id: number, cnt: number, rare: number, gemType: number) => ({
  id,
  cnt,
  rare,
  name: `石${id}`,
  mainType: 3,
  gem: [{ gemType, attrs: [{ key: 123, value: 100 }] }],
});
/**
 * Each call stands for the whole bag: kinds missing from a later list are gone, which the end of
 * the first test relies on.
 */
const holds = (...list: object[]) => receive('GC_BAG_LIST', { list, isFirst: 1 });
/**
 * Ends with a bare `sent()`, which throws away the requests that opening made, so that a test sees
 * only its own.
 */
const toFusing = async () => {
  await open(forge, () => forge.show(forge.EQUIP, SHeChenPanel.instance.GEM));
  await settle();
  sent();
};
/**
 * Collects the cells below a node, depth first, and does not look inside a cell.
 */
const cells = (node: Sprite): GridBg[] => (node instanceof GridBg ? [node] : node.children.flatMap(cells));
const offered = () => cells(GemSelectPanel.instance.ui.list).map(cell => [cell.getData().id, cell.getData().cnt]);

// The `void` matters: mockClear returns the mock, and Vitest would call a function returned from
// beforeEach as a cleanup.
beforeEach(() => void toast.mockClear());

test('of itself the fusion takes four of the first grade and shape that has them, of several kinds if need be', async () => {
  // Shape 1 of grade 3 has only three, and gem 12 is of grade 2, which is not tried. Shape 2 of
  // grade 3 has 3 + 2 = 5, cut to four by id: 21, 21, 21, 22. Grade 4 is never reached.
  holds(gem(11, 3, 3, 1), gem(12, 9, 2, 1), gem(21, 3, 3, 2), gem(22, 2, 3, 2), gem(31, 9, 4, 1));
  await toFusing();
  const check = ['CG_LIANBAO_GEM_HECHENG_QUERY_ITEM', { itemIDList: [21, 21, 21, 22] }];
  tap('btnHechen');
  expect(toast.mock.lastCall).toEqual(['请放置4颗同类型宝石']);
  tap('btnAdd');
  // The places are full but no price has come yet, so this tap sends nothing.
  tap('btnHechen');
  expect(sent()).toEqual([check]);
  const { ui } = SGemPanel.instance;
  receive('GC_LIANBAO_GEM_HECHENG_QUERY_ITEM', {
    itemList: [21, 21, 21, 22].map(id => gem(id, 1, 3, 2)),
    costItem: [item(11, 5), item(12, 5)],
    randIconID: [1202],
  });
  expect([ui.cnt1.text, ui.cnt2.text, ui.txtWenHao.visible, ui.btnAdd.label]).toEqual(['3/5', '9/5', false, '一键卸下']);
  holds(item(11, 5), item(12, 5), gem(21, 6, 3, 2), gem(22, 2, 3, 2));
  // Without this the warning from the first tap would fail the last check on the toast.
  toast.mockClear();
  tap('btnHechen');
  tap('btnHechen');
  expect(sent()).toEqual([['CG_LIANBAO_GEM_HECHENG_DO', { itemIDList: [21, 21, 21, 22] }]]);
  receive('GC_LIANBAO_GEM_HECHENG_DO', { hechengItem: [gem(41, 1, 4, 2)] });
  // The success has emptied the places, so this tap must neither send a request nor complain of
  // them.
  tap('btnHechen');
  expect([sent(), ui.txtWenHao.visible]).toEqual([[['CG_LIANBAO_GEM_HECHENG_QUERY_BASE', {}]], true]);
  expect(toast).not.toHaveBeenCalledWith('请放置4颗同类型宝石');

  holds(gem(11, 3, 3, 1), gem(12, 9, 2, 1));
  tap('btnAdd');
  expect(toast.mock.lastCall).toEqual(['可合成的宝石数量不足']);

  // Another screen covers the forge for a while.
  forge.directClose();
  forge.open();
  expect(SGemPanel.instance.inStage()).toBe(true);
});

test('for one place the player is offered what does not lie in the others, and a mix is refused with a reason', async () => {
  holds(gem(11, 2, 3, 1), gem(12, 1, 3, 1), gem(21, 5, 4, 2));
  await toFusing();
  const { ui, instance } = { ui: SGemPanel.instance.ui, instance: GemSelectPanel.instance };
  // Returns the offer as it stood before the pick.
  const choose = async (place: Sprite, id: number) => {
    await open(instance, () => tap(place));
    const before = offered();
    tap(cells(instance.ui.list).find(cell => cell.getData().id === id)!);
    tap('btnConfirm');
    return before;
  };
  const all = [
    [11, 2],
    [12, 1],
    [21, 5],
  ];
  expect(await choose(ui.slot0, 12)).toEqual(all);
  // The only gem 12 lies in the first place: 1 - 1 leaves none to offer.
  expect(await choose(ui.slot1, 11)).toEqual([all[0], all[2]]);
  // Its own gem is on offer again.
  expect(await choose(ui.slot0, 12)).toEqual([[11, 1], all[1], all[2]]);
  await choose(ui.slot2, 11);
  expect(sent()).toEqual([]);
  await choose(ui.slot3, 21);
  expect(sent()).toEqual([['CG_LIANBAO_GEM_HECHENG_QUERY_ITEM', { itemIDList: [12, 11, 11, 21] }]]);
  // An empty answer returns before anything is drawn, so the gem picked last does not appear in
  // its slot.
  receive('GC_LIANBAO_GEM_HECHENG_QUERY_ITEM', {});
  expect([toast.mock.lastCall, ui.slot3.getData()]).toEqual([['请放置4颗同类型宝石'], null]);
});

test('breaking down names what comes back for as many as are chosen', async () => {
  holds(gem(11, 12, 3, 1));
  const panel = GemFenjiePanel.instance;
  await open(panel, () => panel.show(BagData.getGridDataByID(11)!));
  receive('GC_LIANBAO_GEM_FENJIE_QUERY', { itemID: 11, fenjieList: [item(155, 3)] });
  panel.ui.numdrag.setCount(5);
  // Three for each gem, times the five chosen.
  expect(texts(panel.ui.linegrid)).toEqual(['15']);
  sent();
  tap('btnReset');
  expect(sent()).toEqual([['CG_LIANBAO_GEM_FENJIE_DO', { itemID: 11, itemCnt: 5 }]]);
});

test('on the server four gems of one shape and grade become one, of their kind if it is the same', async () => {
  const { ask, session } = await enter('new jeweller');
  const bag = session.state(Bag);
  for (const [id, count] of [
    [1213, 5],
    [1223, 3],
    [1233, 4],
    [101, 100_000],
    [212, 100],
  ])
    bag.change(session, id, count);
  const check = async (...itemIDList: number[]) => {
    const told = (await ask('CG_LIANBAO_GEM_HECHENG_QUERY_ITEM', { itemIDList })).GC_LIANBAO_GEM_HECHENG_QUERY_ITEM;
    return [told.hechengItem[0]?.id, told.randIconID[0]];
  };
  // Four of one kind name the exact result; two kinds of one shape give only a picture, as the
  // kind is open; mixed shapes give neither.
  expect(await check(1213, 1213, 1213, 1213)).toEqual([1214, undefined]);
  expect(await check(1213, 1213, 1223, 1223)).toEqual([undefined, 1201]);
  expect(await check(1213, 1213, 1213, 1233)).toEqual([undefined, undefined]);
  const fuse = (...itemIDList: number[]) => ask('CG_LIANBAO_GEM_HECHENG_DO', { itemIDList });
  await fuse(1213, 1213, 1213, 1213);
  // 5 - 4 leaves one of the old kind, beside one new gem.
  expect([1213, 1214].map(id => bag.count(id))).toEqual([1, 1]);
  // There is only one left.
  expect((await fuse(1213, 1213, 1223, 1223)).GC_LIANBAO_GEM_HECHENG_DO).toBeUndefined();
  // Nine are asked for and four are there, so the request takes none at all.
  await ask('CG_LIANBAO_GEM_FENJIE_DO', { itemID: 1233, itemCnt: 9 });
  expect(bag.count(1233)).toBe(4);
});

test('chests bring gems of each shape', async () => {
  const { ask } = await enter('new collector');
  const { items } = (await ask('CG_SUIPIAN_HERO_SUMMON_QUERY', { id: 1003 })).GC_SUIPIAN_ITEM_SUMMON_QUERY;
  expect(new Set(items.flatMap(({ gem }) => gem.map(({ gemType }) => gemType)))).toEqual(new Set([1, 2, 3]));
});
