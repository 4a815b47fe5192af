/*
 * Tests the people of the city from both sides. The first three tests play the server by hand:
 * they feed messages to the panels and look at what is shown and what is sent back. The last two
 * enter the local world and ask its real answers, checking population, homeless and papers. The
 * dialogs are single instances shared by the tests, so each test sets the figures it relies on.
 */
import { expect, test } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { Player } from '../../../../server/player';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global, Hero, ProductId, RoleAttr } from '../../../core';
import type { BuildingInfo } from '../../../net';
import '../BusinessHandler';
import { BuildInfoPanel } from '../building/BuildInfoPanel';
import { BuildPeopleDetailPanel } from './BuildPeopleDetailPanel';
import type { BuildPeopleItem } from './BuildPeopleItem';
import { BuildPeopleQuickMovePanel } from './BuildPeopleQuickMovePanel';
import { BuildPeopleUpPanel } from './BuildPeopleUpPanel';

const house = { id: 13 } as BuildingInfo;
// The details dialog takes the house number from this panel, so without it the tap on the button
// would fail.
BuildInfoPanel.instance.buildingInfo = house;

test('the book comes in parts and shows a grade in each row; who is ready to settle does at a tap', async () => {
  const book = BuildPeopleUpPanel.instance;
  const kinds = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => ({ id: from + i, status: 1 }));
  book.show(house);
  receive('GC_BUSINESS_POP_BOOK', { pop: kinds(1, 5), isEnd: 0 });
  // The first part has come but not the last, and the book already counts as no longer loading.
  expect(book.loading).toBe(false);
  await open(book, () => receive('GC_BUSINESS_POP_BOOK', { pop: kinds(6, 9), isEnd: 1 }));
  // Nine kinds at four in a row make two full rows and one with a single kind.
  expect(book.ui.list.array.map(row => row.length)).toEqual([4, 4, 1]);
  const row = book.ui.list.getCell(2) as BuildPeopleItem;
  expect([row.txtTitle.text, row.boxBody1.visible, row.boxBody2.visible]).toEqual(['七品', true, false]);

  // Empties the record of what was sent, so that the check below sees the welcome alone.
  sent();
  // The second cell of the first row is kind 2, which comes back as the param '2'.
  await open(BuildPeopleDetailPanel.instance, () => tap((book.ui.list.getCell(0) as BuildPeopleItem).boxBody2));
  tap('btnActive');
  expect([sent(), BuildPeopleDetailPanel.instance.inStage()]).toEqual([
    [['CG_BUSINESS_OP', { id: 13, op: 7, param: '2' }]],
    false,
  ]);
});

test('what a kind of people brings and asks for', async () => {
  const dialog = BuildPeopleDetailPanel.instance;
  Hero.setAttrValue(RoleAttr.POP, 600);
  receive('GC_BUSINESS_EPOCH_QUERY', { curGroup: 2 });
  const shown = (id: number, status: number) => {
    dialog.show({ id, status });
    // The dialog is still open from the call before, so it is drawn by hand to show the new kind.
    if (dialog.inStage()) dialog.onShow();
    const { boxNone, boxBonus1, boxBonus2, needPeople, btnActive, needGrade } = dialog.ui;
    return [
      [boxNone, boxBonus1, boxBonus2, btnActive].map(({ visible }) => visible),
      needGrade.txtCount.text,
      needPeople.txtCount.text,
    ];
  };
  await open(dialog, () => dialog.show({ id: 1, status: 2 }));
  // Kind 1 needs no people, so its condition is hidden; the count 600/0 is still written into it.
  expect(shown(1, 2)).toEqual([[true, false, false, false], '1/1', '600/0']);
  expect(shown(8, 1)).toEqual([[false, true, true, true], '1/1', '600/1000']);
  expect(shown(9, 0)[1]).toBe('0/1');
});

test('a subsidy: the first of a day is free, the paid ones are counted, and it ends by itself', async () => {
  const dialog = BuildPeopleQuickMovePanel.instance;
  dialog.show(house);
  const tell = (cnt: number, zuanshi: number, leftTime: number) =>
    receive('GC_BUSINESS_POP_PUSH_QUERY', { cnt, max: 5, zuanshi, leftTime });
  await open(dialog, () => tell(0, 0, 0));
  const { btnMove, imgFree, boxPrice, imgTime } = dialog.ui;
  expect([btnMove.label, imgFree.visible, boxPrice.visible, imgTime.visible]).toEqual(['推行(5/5)', true, false, false]);
  sent();
  // The first tap sends the push; the two that follow, before and after the answer, must not send
  // another.
  tap(btnMove);
  tap(btnMove);
  tell(1, 20, 2);
  // The next one has a price, which he hasn't seen yet.
  tap(btnMove);
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 13, op: 10, param: '' }]]);
  expect([btnMove.label, imgFree.visible, boxPrice.visible, imgTime.visible]).toEqual(['继续推行(5/5)', false, true, true]);
  // The push had two seconds left, so three are enough for the countdown to hide the clock.
  pass(3000);
  expect(imgTime.visible).toBe(false);
  // Six is more than the max of 5: the button only says so and sends nothing.
  tell(6, 120, 0);
  sent();
  tap(btnMove);
  expect([sent(), texts(Global.broadcastLayer)]).toEqual([[], ['今日次数已用尽']]);
  // The answer to a push comes after the player has gone.
  tell(1, 20, 0);
  tap(btnMove);
  dialog.close();
  tell(2, 20, 300);
  expect(dialog.inStage()).toBe(false);
});

test('in the local world people come as long as there is room, faster with a subsidy', async () => {
  const { ask, session } = await enter('new mayor');
  const player = session.state(Player);
  const { POP = 0 } = player.attrs;
  const { GC_BUSINESS_PRODUCT } = await ask('CG_BUSINESS_OP', { id: 13, op: 12 });
  expect([player.attrs.POP, GC_BUSINESS_PRODUCT.list.find(({ id }) => id === ProductId.RENKOU)?.num]).toEqual([POP + 5, POP + 5]);
  // Ten calls of five in all bring the city to its limit of 50. Those who wait are capped at a
  // tenth of POPMAX, rounded up, which makes 5.
  for (let i = 0; i < 9; i++) await ask('CG_BUSINESS_OP', { id: 13, op: 12 });
  const details = async () => (await ask('CG_BUSINESS_OP', { id: 13, op: 0 })).GC_BUSINESS_INFO.buildingInfo.houseInfo[0];
  expect([player.attrs.POP, await details()]).toEqual([50, expect.objectContaining({ popFlow: 0, popNum: 0 })]);
  // With POPMAX at 1000 there are fewer beds than people allowed, so the five who wait now count
  // as homeless for want of houses.
  player.set(session, { POP: 1000, POPMAX: 1000 });
  expect(await details()).toMatchObject({ popFlow: 5, popNum: 0 });
  expect((await ask('CG_BUSINESS_OP', { id: 13, op: 10 })).GC_BUSINESS_POP_PUSH_QUERY).toMatchObject({ cnt: 1, leftTime: 300 });
});

test('papers that nobody finds room with are not used up', async () => {
  const { ask, session } = await enter('new scribe');
  const paper = 322;
  give(session, [[paper, 4]]);
  session.state(Player).set(session, { POP: 100, POPMAX: 160 });
  const left = async () => {
    await ask('CG_ITEM_USE', { id: paper, cnt: 3 });
    return [countOf(session, paper), session.state(Player).attrs.POP];
  };
  // There is room for 60, and 60 / 50 rounded up makes two papers: one of the three comes back to
  // the one left over, and the population stops at 160. The second time there is no room, so
  // nothing changes.
  expect([await left(), await left()]).toEqual([
    [2, 160],
    [2, 160],
  ]);
});
