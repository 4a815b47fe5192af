/*
 * Tests the gate from both ends. The first four tests feed the panel made-up messages and read
 * what it sends and shows; the last one plays against the server's answers instead. The panel is
 * one shared instance, so a fresh board is received before each test. sent() hands over the
 * messages since it was last called, which is why a test can count just the newest ones.
 */
import { beforeEach, expect, test } from 'vitest';
import { pay } from '../../../../server/bag';
import { giveCard } from '../../../../server/cards';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global, ItemDefine } from '../../../core';
import '../StockMarketHandler';
import { StockMemorialGate } from './StockMemorialGate';
import { StockMemorialItem } from './StockMemorialItem';

const gate = StockMemorialGate.instance;
/**
 * All twelve share one hero, since a card goes by the state it is sent and not by its face. The
 * camps run from 1 to 6 and round again, so each background is used.
 */
const cards = Array.from({ length: 12 }, (_, i) => ({ id: i + 1, show: 405010, camp: 1 + (i % 6), grade: 1, state: 0 }));
const rewards = [2, 4, 6].map((need, i) => ({ id: i + 1, need, state: 0, item: { id: 125, cnt: 1, mainType: 1 } }));
/**
 * 5 handkerchiefs pay for single turns, but not the 10 for all at once.
 */
const board = (fields = {}) =>
  receive('GC_PAIFANG_QUERY', {
    list: cards,
    reward: rewards,
    nowCnt: 5,
    yjCost: { id: 533, icon: 533, cnt: 10 },
    rongyaoyk: 1,
    costAdd: [100, 1],
    ...fields,
  });
const select = (id: number[], state: number, nowCnt: number, matchCnt = 0) =>
  receive('GC_PAIFANG_SELECT', { id, state, nowCnt, matchCnt });
const toasts = () => texts(Global.broadcastLayer);

beforeEach(async () => {
  await open(gate);
  board();
  sent();
});

test('a card that the server has not dealt yet takes no tap', () => {
  new StockMemorialItem().click();
  expect([sent(), toasts()]).toEqual([[], []]);
});

test('when its time is over, the new board is asked for', () => {
  // 5 is in seconds and 9000 in ms: well past the end, yet just one request goes out.
  board({ leftTime: 5 });
  pass(9000);
  expect(sent()).toEqual([['CG_PAIFANG_QUERY', {}]]);
});

test('two that differ turn back after a second, and can be turned again', () => {
  const { item1, item2 } = gate.ui;
  tap(item1);
  select([1], 1, 4);
  tap(item2);
  // Within the three seconds of patience, so this tap sends nothing.
  tap(item2);
  expect(sent().map(([, fields]) => fields)).toEqual([{ id: 1 }, { id: 2 }]);
  select([1, 2], 0, 3);
  expect([toasts().at(-1), isSeen(item1.boxFace), isSeen(item2.boxFace)]).toEqual(['配对失败', true, true]);
  // Longer than the 1000 ms for which the failed pair stays open.
  pass(1200);
  expect([isSeen(item1.boxFace), isSeen(item2.boxFace)]).toEqual([false, false]);
  tap(item1);
  expect(sent()).toHaveLength(1);
});

test('pairs bring the rewards near; all at once has its price', async () => {
  tap('btnOneKey');
  expect(toasts().at(-1)).toBe('红丝帕不足');
  // Now 12 are held, enough for the price of 10.
  select([1, 2], 2, 12, 3);
  expect([gate.ui.txtProgress.text, isSeen(gate.ui.redOneKey)]).toEqual(['3/6', true]);
  pass(200);
  tap(gate.ui.item1);
  expect(toasts().at(-1)).toBe('此卡牌已翻开');
  tap(gate.ui.chests.childAt(1)!);
  tap('btnOneKey');
  expect(sent().map(([name]) => name)).toEqual(['CG_PAIFANG_GET', 'CG_PAIFANG_SELECT_YJ']);
  board({ rongyaoyk: 0 });
  tap('btnOneKey');
  await settle();
  expect(texts().join()).toContain('前往激活');
});

test('in the world, ingots spent bring handkerchiefs, and six pairs all rewards', async () => {
  const { ask, session } = await enter('turner');
  giveCard(session, 'lifetime');
  const held = async () => (await ask('CG_PAIFANG_QUERY')).GC_PAIFANG_QUERY;
  const { nowCnt, list } = await held();
  // At 100 apiece, 250 spent bring 2; the other 50 count towards the next.
  pay(session, [[ItemDefine.ITEM_ZUANSHI, 250]]);
  await ask('CG_PAIFANG_QUERY');
  expect((await held()).nowCnt).toBe(nowCnt + 2);
  // The index counts from 0 and ids from 1, hence twin + 1 below.
  const twin = list.findIndex(({ show }, i) => i > 0 && show === list[0].show);
  await ask('CG_PAIFANG_SELECT', { id: 1 });
  const { GC_PAIFANG_SELECT: pair } = await ask('CG_PAIFANG_SELECT', { id: twin + 1 });
  expect([pair.state, pair.matchCnt]).toEqual([2, 1]);
  expect((await ask('CG_PAIFANG_SELECT_YJ')).GC_PAIFANG_SELECT.matchCnt).toBe(6);
  expect((await ask('CG_PAIFANG_GET', { id: 3 })).GC_PAIFANG_GET.id).toBe(3);
  // A reward that has been taken gets no answer.
  expect((await ask('CG_PAIFANG_GET', { id: 3 })).GC_PAIFANG_GET).toBeUndefined();
});
