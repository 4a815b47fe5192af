/*
 * Tests the confidant dialogs from the outside and the server rules behind them. Most tests feed
 * an answer with `receive`, tap nodes by name and compare what `sent` hands over; the last two use
 * the server's own answers. `sent` returns what has gone out since its last call, so a bare call
 * before a tap discards earlier messages.
 */
import { beforeEach, expect, test } from 'vitest';
import { give } from '../../../server/bag';
import { keepsakes } from '../../../server/world/items';
import { isSeen, logIn, open, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { GameEvent, GameEventManager } from '../../core';
import { ItemData, LoveLy } from '../../net';
import { BagData, CommonGetPanel, UIManager } from '../../ui';
import './BusinessHandler';
import { ConfidantDetailPanel } from './ConfidantDetailPanel';
import { ConfidantPanel } from './ConfidantPanel';
import { ConfidantTaskPanel } from './ConfidantTaskPanel';

/**
 * These are the single instances that the game itself uses, so filters, indexes and choices
 * outlast a test.
 */
const list = ConfidantPanel.instance;
const detail = ConfidantDetailPanel.instance;
const tasks = ConfidantTaskPanel.instance;
/**
 * Builds a record that is won, at level 1 and of troop type 1, unless `fields` says otherwise.
 */
const love = (id: number, fields = {}) => ({
  id,
  name: `c${id}`,
  icon: String(id),
  army: 1,
  rating: 1,
  lv: 1,
  status: 1,
  ...fields,
});

// Empties the bag, so that gifts held in one test don't decide the choice in the next.
beforeEach(() => BagData.GC_BAG_LIST([], 1));

test('who has been won stands above the others, the fondest first', async () => {
  await open(list, () =>
    receive('GC_BUSINESS_LOVELY_QUERY', {
      list: [love(1, { lv: 3 }), love(2, { status: 0, rating: 4 }), love(3, { lv: 9 }), love(4, { status: 0, army: 3 })],
    }),
  );
  // Keeps the names and the heading of those not yet won. The texts come in the order of the
  // nodes, and the heading is part of the scene while the cards are added later, so it comes first
  // wherever it stands on the screen.
  const names = () => texts(list.ui.panelList).filter(text => /^c\d|尚/.test(text));
  // Level 9 stands before level 3 among the won, and rating 1 before rating 4 among the others.
  expect(names()).toEqual(['尚未结识', 'c3', 'c1', 'c4', 'c2']);
  list.ui.troops.choose(3);
  // Nobody won is left in this troop type, so the upper group takes no rows and the heading moves
  // up to 0.
  expect([names(), list.ui.imgTag.y]).toEqual([['尚未结识', 'c4'], 0]);
  // Puts the filter back for the tests that follow on the same panel.
  list.ui.troops.choose(0);
});

test('who goes elsewhere from a confidant is not led back to the list', async () => {
  const asks = () => sent().some(([name]) => name === 'CG_BUSINESS_LOVELY_QUERY');
  const show = () => open(detail, () => detail.show(Object.assign(new LoveLy(), love(1))));
  await show();
  // Closing everything at once stands for leaving to another screen; `detail.close()` below is the
  // player's way back, and just that asks for the list.
  UIManager.closeAllPanel();
  expect([detail.inStage(), asks()]).toEqual([false, false]);
  await show();
  detail.close();
  expect(asks()).toBe(true);
});

test('a gift that is lacking stays chosen while other things come in', async () => {
  const gift = (id: number) => ({ id, item: { id: 300 + id, rare: id, mainType: 1 } });
  await open(detail, () => detail.show(Object.assign(new LoveLy(), love(1))));
  receive('GC_BAG_LIST', { list: [{ id: 301, cnt: 3, mainType: 1 }], isFirst: 1 });
  receive('GC_BUSINESS_LOVELY_INFO', { list: [gift(1), gift(2)], lv: 10, lvMax: 100 });
  tap('cell2');
  // A change of money makes the dialog look at its gifts again. The choice must stay on the
  // second, though just the first is held.
  GameEventManager.event(GameEvent.UPDATE_MONEY);
  sent();
  tap('btnUp');
  // The message goes out although no 302 is in the bag, and the panel with ways to get it opens as
  // well.
  expect(sent()).toContainEqual(['CG_BUSINESS_LOVELY_LVUP', { id: 1, itemIndex: 2, cnt: 1 }]);
  await settle();
  expect(CommonGetPanel.instance.inStage()).toBe(true);
});

test('the choice passes to the next gift that is held; without any the way to it opens', async () => {
  const gift = (id: number, rare: number) => ({ id, item: { id: 300 + id, rare, mainType: 1 } });
  const answer = () =>
    receive('GC_BUSINESS_LOVELY_INFO', { list: [gift(1, 5), gift(2, 2)], lv: 10, lvMax: 100, exp: 5, expMax: 10 });
  const hold = (id: number, cnt: number) => receive('GC_BAG_LIST', { list: [{ id, cnt, mainType: 1 }], isFirst: 1 });
  await open(detail, () => detail.show(Object.assign(new LoveLy(), love(1))));
  hold(301, 3);
  answer();
  sent();
  tap('btnUp');
  // `isFirst` starts the bag afresh, so 301 is gone and the choice has to move on to the second
  // gift.
  hold(302, 3);
  answer();
  tap('btnTen');
  tap('btnUp');
  // Ticking ten asks for the details again with the new count, hence the message between the two
  // gifts.
  expect(sent()).toEqual([
    ['CG_BUSINESS_LOVELY_LVUP', { id: 1, itemIndex: 1, cnt: 1 }],
    ['CG_BUSINESS_LOVELY_INFO', { cnt: 10, id: 1 }],
    ['CG_BUSINESS_LOVELY_LVUP', { id: 1, itemIndex: 2, cnt: 10 }],
  ]);
  // The next step of the first talent.
  expect(texts(detail.ui.txtTalent1).join('')).toContain('（20级 4%）');
  // An answer without a list leaves the bag empty, so no gift is left to pass the choice to.
  receive('GC_BAG_LIST', { isFirst: 1 });
  answer();
  tap('btnUp');
  await settle();
  expect(CommonGetPanel.instance.inStage()).toBe(true);
  BagData.GC_BAG_CHANGE(301, 2, [Object.assign(new ItemData(), { id: 301, cnt: 2, mainType: 1 })]);
  CommonGetPanel.instance.close();
  sent();
  tap('btnUp');
  // Ten stays ticked though two are held; the server lowers the count to what is there.
  expect(sent()).toEqual([['CG_BUSINESS_LOVELY_LVUP', { id: 1, itemIndex: 1, cnt: 10 }]]);
  await settle();
  expect(CommonGetPanel.instance.inStage()).toBe(false);
});

test('the task of the tapped icon is shown; a full one can be claimed', async () => {
  // A task for confidant `id` whose icon has the id times ten, with `cur` of 5 fulfilled.
  const task = (id: number, cur: number, status = 0) => {
    return { id, love: love(id, { status, loveIcon: [{ id: id * 10, cur, max: 5 }] }), desc: '切磋', panelID: 46 };
  };
  await open(tasks, () => {
    // `show` must come before the answer, which is matched against the icon it keeps. Icon 20
    // belongs to the second task.
    tasks.show({ id: 20 } as never);
    receive('GC_BUSINESS_LOVELY_GIVE', { list: [task(1, 4), task(2, 5), task(3, 5, 1)] });
  });
  sent();
  tap('btnGet');
  expect(sent()).toEqual([['CG_BUSINESS_LOVELY_GET', { id: 2 }]]);
  tap('boxHead1');
  expect([isSeen(tasks.ui.btnGet), isSeen(tasks.ui.btnGo)]).toEqual([false, true]);
  tap('boxHead3');
  // The third is at 5 of 5 but already won, so it offers neither button.
  expect([isSeen(tasks.ui.btnGet), isSeen(tasks.ui.btnGo)]).toEqual([false, false]);
});

test('the list leads to the wishes, first to a fulfilled one, and to nobody who has been won', async () => {
  const wish = (id: number, cur: number, status = 0) => love(id, { status, loveIcon: [{ id: id * 10, cur, max: 5 }] });
  // One is fulfilled but won, one stands at 3 of 5, and one is fulfilled and open. The button must
  // lead to the third, ahead of the second.
  const loves = [wish(1, 5, 1), wish(2, 3), wish(3, 5)];
  const answer = () => receive('GC_BUSINESS_LOVELY_QUERY', { list: loves });
  await open(list, answer);
  expect(isSeen(list.ui.redWishes)).toBe(true);
  tap('btnWishes');
  await open(tasks, () =>
    receive('GC_BUSINESS_LOVELY_GIVE', { list: loves.map((love, i) => ({ id: i + 1, love, desc: '切磋', panelID: 314 })) }),
  );
  sent();
  tap('btnGet');
  // The second tap falls before the answer and must send nothing.
  tap('btnGet');
  expect(sent()).toEqual([['CG_BUSINESS_LOVELY_GET', { id: 3 }]]);
  // What the second one wishes is done on the screen below.
  tap('boxHead2');
  tap('btnGo');
  // The task's screen is 314, the list itself, which is open below. The dialog just closes, and
  // its closing asks for the list anew.
  expect([tasks.inStage(), sent()]).toEqual([false, [['CG_BUSINESS_LOVELY_QUERY', {}]]]);
  // `answer` reads this same array, so its next call sends the first one alone, who is won and
  // leaves no wish.
  loves.splice(1);
  answer();
  expect(isSeen(list.ui.btnWishes)).toBe(false);

  // The wishes ask for the list as they close, which may be closed before the answer.
  await open(tasks, () => {
    tasks.show({ id: 20 } as never);
    receive('GC_BUSINESS_LOVELY_GIVE', {});
  });
  tasks.close();
  list.close();
  answer();
  await settle();
  expect(list.inStage()).toBe(false);
});

test('a keepsake wins its owner, who likes what is given', async () => {
  const { ask, session } = await enter('new friend');
  const first = async () => (await ask('CG_BUSINESS_LOVELY_QUERY')).GC_BUSINESS_LOVELY_QUERY.list[0];
  expect((await first()).status).toBe(0);
  // The third gift is 308, worth 60 points. Ten are asked for below but three are held, so 3 × 60
  // = 180 points count.
  give(session, [
    [keepsakes[0], 1],
    [308, 3],
  ]);
  const { GC_BUSINESS_LOVELY_INFO: info } = await ask('CG_BUSINESS_LOVELY_LVUP', { id: 1, itemIndex: 3, cnt: 10 });
  // 180 points: 60 for the second level, 70 for the third.
  expect([info.lv, info.exp, (await first()).status]).toEqual([3, 50, 1]);
  // The gifts are used up, so the server returns before it pushes an answer.
  expect((await ask('CG_BUSINESS_LOVELY_LVUP', { id: 1, itemIndex: 3, cnt: 10 })).GC_BUSINESS_LOVELY_INFO).toBeUndefined();
});

test('the list opens from the menu of what grows, and shows the world', async () => {
  await logIn();
  await open(list, () => list.show());
  // Cards are named by their place from 1 on, so this is the first card of the list whoever it
  // shows.
  tap('confidantItem1');
  await settle();
  expect(detail.inStage()).toBe(true);
});
