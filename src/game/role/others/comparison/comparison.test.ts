/*
 * Drives the panel as a player and a server would: receive delivers a message, tap presses a node,
 * pass moves the time on, and texts and sent tell what came of it. compare opens the panel with a
 * summary of one category, and openCategory goes on to its detail page, so that a test can start
 * from there. The last two tests take their answers from the local server instead of writing them
 * by hand. Reading sent also empties it, which is why it is called without a use for its result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isSeen, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../../test/harness';
import { enter } from '../../../../../test/world';
import { Global, Hero } from '../../../../core';
import { RoleBase } from '../../../../net';
import { features } from '../../../features';
import { HeroBagPanel } from '../../../hero/HeroBagPanel';
import type { ComparisonItem } from './ComparisonItem';
import { ComparisonPanel } from './ComparisonPanel';
import { IDTYPE } from './categories';
import './CompareHandler';

/**
 * One instance serves the whole suite, so its state carries over from test to test until it is
 * opened again.
 */
const panel = ComparisonPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
const role = () => Object.assign(new RoleBase(), { uuid: 'rival', name: '长庚', lv: 90 });

async function compare(id: number, ...zhandouli: number[]): Promise<void> {
  await open(panel, () => panel.show(role()));
  // The uuid has to be that of role(), or the panel drops the answer as meant for somebody else.
  receive('GC_ROLE_COMPARE_QUERY', { other: { uuid: 'rival' }, list: [{ id, name: '比', zhandouli, roleSystemID: 205 }] });
  pass(600);
}

async function openCategory(id: number): Promise<void> {
  await compare(id, 1, 2);
  // Takes away the summary request, so a test sees just what the tap sends.
  sent();
  tap(panel.ui.list.getCell(0)!);
  // Longer than the 100 ms slide, so the detail page has arrived.
  pass(200);
}

beforeEach(() => {
  // Lets timers of the test before run out, such as the delayed opening after btnGo.
  pass(5000);
  sent();
  // Differs from 'rival', so a request shows whose hero was tapped.
  Hero.uuid = 'own';
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4 };
});

// A power of 0 keeps a bar of 1 px, even when both are 0; 50 beside 100 gives 213 * 50 / 100 =
// 106.5.
test.each([
  [0, 0, 1, 1, '0'],
  [0, 12345, 1, 213, '1.234万'],
  [50, 100, 106.5, 213, '100'],
])('%i beside %i fills the bars by %f and %f', async (own, other, left, right, words) => {
  await compare(IDTYPE.WUJIANG, own, other);
  const row = panel.ui.list.getCell(0) as ComparisonItem;
  expect([row.barLeft.width, row.barRight.width, row.txtRight.text]).toEqual([left, right, words]);
  // However short it is, the left bar ends at the right end of its box, towards the middle of the
  // row.
  expect(row.barLeft.x + row.barLeft.width).toBe(row.barLeft.parent!.width);
});

test('a category opens once, and only its own answer is drawn, each side from its own list', async () => {
  await openCategory(IDTYPE.HONGYAN);
  expect(sent()).toEqual([['CG_ROLE_COMPARE_IDX', { uuid: 'rival', idx: IDTYPE.HONGYAN }]]);
  // Heroes arrive while another category is open, so nothing may be drawn.
  receive('GC_ROLE_COMPARE_HERO', { self: [{ id: 1, name: '楚惊澜' }] });
  expect(panel.ui.boxLeft.children).toHaveLength(0);
  receive('GC_ROLE_COMPARE_LOVELY', { self: [{ name: '沈青荷', lv: 7 }], other: [{ name: '石磐', lv: 9 }, { name: '红绫儿' }] });
  expect(texts(panel.ui.boxLeft)).toEqual(['沈青荷', '好感度：7']);
  // On the right the level stands before its label, and a missing lv reads as 0.
  expect(texts(panel.ui.boxRight)).toEqual(['石磐', '9：好感度', '红绫儿', '0：好感度']);
  tap('btnBack');
  // Both sides are empty at once, without waiting for the slide.
  expect([panel.ui.boxLeft.children.length, panel.ui.boxRight.children.length]).toEqual([0, 0]);
});

test('a hero of either side shows himself', async () => {
  await openCategory(IDTYPE.WUJIANG);
  sent();
  // Both heroes have the same id, so the index and the owner's uuid have to tell them apart.
  receive('GC_ROLE_COMPARE_HERO', { self: [{ id: 1, index: 4 }], other: [{ id: 1, index: 6 }] });
  for (const area of [panel.ui.boxLeft, panel.ui.boxRight]) tap(area.find('imgIcon')!);
  expect(sent()).toEqual([
    ['CG_HERO_SHARE_DATA', { type: 0, uuid: 'own', heroIndex: 4 }],
    ['CG_HERO_SHARE_DATA', { type: 0, uuid: 'rival', heroIndex: 6 }],
  ]);
});

test('equipment: without a piece there is no power', async () => {
  await openCategory(IDTYPE.ZHUANGBEI);
  const hero = { id: 1, name: '楚惊澜' };
  // The left side does send a power, but without equips just the hero's name may appear.
  receive('GC_ROLE_COMPARE_EQUIP', {
    self: [{ hero, zhandouli: 5 }],
    other: [{ hero, equips: [{ id: 21101 }], zhandouli: 12345 }],
  });
  expect([texts(panel.ui.boxLeft), texts(panel.ui.boxRight)]).toEqual([['楚惊澜'], ['楚惊澜', '1.234万']]);
});

test('curios wait for their last part, those obtained first', async () => {
  await openCategory(IDTYPE.QIWU);
  // Without isEnd this is not the last part, so it is stored and not drawn.
  receive('GC_ROLE_COMPARE_QIWU_SELF', {
    list: [
      { id: 1, name: '竹简' },
      { id: 2, name: '虎符', isGet: 1, order: 9 },
    ],
  });
  expect(panel.ui.boxLeft.children).toHaveLength(0);
  receive('GC_ROLE_COMPARE_QIWU_SELF', { isEnd: 1, list: [{ id: 3, name: '玉琮', isGet: 1, order: 2, isRed: 1 }] });
  const names = panel.ui.boxLeft.children.map(tile => texts(tile)[0]);
  // 3 comes before 2 because its order 2 is below 9, and 1 is last because it was not obtained.
  expect(names).toEqual(['玉琮', '虎符', '竹简']);
  // The last part came with isRed 1, which must not show on the tile.
  expect(panel.ui.boxLeft.children.some(tile => isSeen(tile.find('iconRed')!))).toBe(false);
});

test('from the comparison to where one improves, if that is open', async () => {
  // Hides the harness function of the same name within this test; openCategory still uses that
  // one.
  const open = (isOpen: number) => features.RoleSystemData!.id2data.set(205, { isOpen, lv: 999 } as never);
  await openCategory(IDTYPE.WUJIANG);
  open(0);
  tap('btnGo');
  expect([panel.inStage(), toasts()]).toEqual([true, ['功能尚未开启']]);
  open(1);
  tap('btnGo');
  expect(panel.inStage()).toBe(false);
  // The spy is set before time moves on, since the hero bag opens 100 ms after the panel has
  // closed.
  const show = vi.spyOn(HeroBagPanel.instance, 'show');
  pass(200);
  expect(show).toHaveBeenCalledWith(HeroBagPanel.instance.HERO);
});

test('the local server compares with any of its players', async () => {
  await logIn('rivalry');
  await open(panel, () => panel.show(Object.assign(role(), { uuid: 'rival-9' })));
  // The local server answers asynchronously, so its reply is awaited before time is moved on.
  await settle();
  pass(600);
  expect(panel.ui.list.array.map(({ name }) => name)).toContain('武将');
  tap(panel.ui.list.getCell(0)!);
  pass(200);
  await settle();
  expect([panel.ui.boxLeft.children.length, panel.ui.boxRight.children.length]).toEqual([6, 6]);
});

test('the local server compares everything that there is', async () => {
  const { ask } = await enter('measured');
  const { list } = (await ask('CG_ROLE_COMPARE_QUERY', { uuid: 'rival-9' })).GC_ROLE_COMPARE_QUERY;
  // Compares the order as well: the list has to follow that of IDTYPE.
  expect(list.map(({ id }) => id)).toEqual(Object.values(IDTYPE));
  expect(list.filter(({ zhandouli: [, other] }) => other <= 0)).toEqual([]);
  const { GC_ROLE_COMPARE_FUWEN: runes } = await ask('CG_ROLE_COMPARE_IDX', { uuid: 'rival-9', idx: IDTYPE.BINGFU });
  // For the player himself just the number of heroes is checked, while each of the other's must
  // have runes.
  expect([runes.self.length, runes.other.every(({ fuwens }) => fuwens.length > 0)]).toEqual([6, true]);
  const { GC_ROLE_COMPARE_SHUIJING: crystals } = await ask('CG_ROLE_COMPARE_IDX', { uuid: 'rival-9', idx: IDTYPE.XIYING });
  expect([crystals.self.length, crystals.other.every(({ shuiJing }) => shuiJing.length > 0)]).toEqual([6, true]);
});
