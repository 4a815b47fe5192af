/*
 * Checks the share market from both ends. Most tests feed made-up answers to the real panels and
 * look at their texts and at the requests they send; the last one trades with the server's own
 * code. Before each test the market panel is opened and given one answer, and the requests that
 * this caused are thrown away.
 */
import { beforeEach, expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { giveCard } from '../../../../server/cards';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global, Hero, ItemDefine, RoleAttr } from '../../../core';
import '../StockMarketHandler';
import { StockBuyPanel } from './StockBuyPanel';
import { StockPanel } from './StockPanel';
import { StockRankPanel } from './StockRankPanel';

const stock = StockPanel.instance;
const buy = StockBuyPanel.instance;
const ranks = StockRankPanel.instance;
/**
 * The argument order is price, average, holding, which differs from the order in which the server
 * builds a quote.
 */
const quote = (countryID: number, nowPrice: number, avgPrice: number, myGet: number) => ({
  countryID,
  nowPrice,
  avgPrice,
  myGet,
});
/**
 * The defaults describe an open market with 7 shares of 20 and a new price due in five seconds.
 * Fields passed in replace whole entries, so a new stockList must bring its own quotes.
 */
const answer = (fields = {}) =>
  receive('GC_STOCK_QUERY', {
    countryID: 1,
    isCanExchange: 1,
    refreshTime: Date.now() / 1000 + 5,
    buyLimit: 20,
    stockList: [quote(1, 1050, 1000, 4), quote(2, 900, 1000, 3), quote(3, 100, 0, 0)],
    trendList: { priceList: [100_000, 200_000] },
    ...fields,
  });
/**
 * Reading takes the requests away: a second call gives just what was sent since the first. Other
 * messages are filtered out, so the tests do not depend on them.
 */
const requests = () => sent().filter(([name]) => /STOCK_(QUERY|EXCHANGE)/.test(name));

beforeEach(async () => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4 };
  await open(stock);
  answer();
  // Drops what opening the panel has sent, which would otherwise show up in the first check of a
  // test.
  sent();
});

test('tells profit and loss, and asks once when the price is old', () => {
  const { ui } = stock;
  // A price of 1050 against an average of 1000 is a gain of 5.0%, 900 against 1000 a loss of
  // 10.0%. Country 3 has no shares and shows a slash.
  expect([ui.txtProfit1.text, ui.txtProfit2.text, ui.txtProfit3.text, ui.txtSum.text]).toEqual(['5.0%', '-10.0%', '/', '7/20']);
  pass(9000);
  expect(requests()).toEqual([['CG_STOCK_QUERY', { countryID: 1 }]]);
  // The clock of the device is ahead of the server's.
  answer({ refreshTime: Date.now() / 1000 - 3600 });
  // The refresh time lies an hour back here. Asking again at once would repeat without end, so no
  // request may follow.
  pass(9000);
  expect(requests()).toEqual([]);
  answer({ isCanExchange: 0 });
  expect([ui.btnIn, ui.txtClosed].map(isSeen)).toEqual([false, true]);
  pass(9000);
  expect(requests()).toEqual([]);
});

test('silver and the store set the most that can be had; shares given back count below zero', async () => {
  const most = () => buy.ui.numberStep1.getMaxCount();
  Hero.setAttrValue(RoleAttr.JINBI, 950);
  // The store has room for 20 - 15 = 5 shares, while 950 silver at a price of 100 would pay for 9.
  // The smaller number wins.
  await open(buy, () => buy.show(StockBuyPanel.IN, 2, 20, 15, 3, 100));
  expect(most()).toBe(5);
  // 25 shares in a store for 20 leave no room, so the tap must bring the message and no request.
  buy.show(StockBuyPanel.IN, 2, 20, 25, 3, 100);
  tap('btnSure');
  expect([texts(Global.broadcastLayer).at(-1), requests()]).toEqual(['已达到仓储上限', []]);
  buy.show(StockBuyPanel.OUT, 2, 20, 15, 3, 100);
  expect(most()).toBe(3);
  buy.ui.numberStep1.setCount(3);
  tap('btnSure');
  // The second tap comes before the answer and must not send a second trade.
  tap('btnSure');
  expect(requests()).toEqual([['CG_STOCK_EXCHANGE', { countryID: 2, cnt: -3 }]]);
  receive('GC_STOCK_EXCHANGE', { countryID: 2, stock: quote(2, 900, 1000, 0), buyCnt: 4 });
  expect([buy.inStage(), stock.ui.txtSum.text]).toEqual([false, '4/20']);
});

test('the price in the dialog changes with that on the board, and no trade outlasts the market', async () => {
  Hero.setAttrValue(RoleAttr.JINBI, 9000);
  await open(buy, () => tap('btnIn'));
  answer({ stockList: [quote(1, 3000, 1000, 4)] });
  // 9000 silver at the new price of 3000 pays for 3 shares, so the most that can be chosen moves
  // along with the price.
  expect([buy.ui.txtPrice.text, buy.ui.numberStep1.getMaxCount()]).toEqual(['9000/3000', 3]);
  answer({ isCanExchange: 0 });
  expect(buy.inStage()).toBe(false);
});

test('the ranking shows when it is whole', async () => {
  // Both pages carry rank 1; they differ in the name and in isEnd, which marks the last page.
  const page = (name: string, isEnd: number) =>
    receive('GC_BILLBOARD_QUERY', { type: 22, isEnd, lists: [{ group: [{ rank: 1, roleBase: { name }, name }] }] });
  await import('../../ranking/BillboardHandler');
  await open(ranks);
  page('子龙', 0);
  expect(texts(ranks.ui.boxRanking)).not.toContain('子龙');
  page('翼德', 1);
  await settle();
  expect(texts(ranks.ui.boxRanking)).toEqual(expect.arrayContaining(['子龙', '翼德']));
  ranks.ui.tab.selectedIndex = 1;
  receive('GC_STOCK_RANK_REWARD', { list: [{ rankMin: 4, rankMax: 10 }] });
  expect(texts(ranks.ui.boxRewards)).toContain('4~10');
});

test('in the world, shares cost silver and bring it back', async () => {
  const { ask, session } = await enter('trader');
  const before = countOf(session, ItemDefine.ITEM_GOLD);
  const { nowPrice } = (await ask('CG_STOCK_QUERY', { countryID: 1 })).GC_STOCK_QUERY.stockList[0];
  // More than 2 in all means that this trader held shares before he bought.
  expect((await ask('CG_STOCK_EXCHANGE', { countryID: 1, cnt: 2 })).GC_STOCK_EXCHANGE.buyCnt).toBeGreaterThan(2);
  expect(countOf(session, ItemDefine.ITEM_GOLD)).toBe(before - 2 * nowPrice);
  // He holds far fewer than 99, so the trade is refused and no answer comes.
  expect((await ask('CG_STOCK_EXCHANGE', { countryID: 1, cnt: -99 })).GC_STOCK_EXCHANGE).toBeUndefined();
  await ask('CG_STOCK_EXCHANGE', { countryID: 1, cnt: -2 });
  // Buying and selling at the same price leaves the silver as it was.
  expect(countOf(session, ItemDefine.ITEM_GOLD)).toBe(before);
  giveCard(session, 'supreme');
  const { isBigYueKa, buyLimit } = (await ask('CG_STOCK_QUERY', { countryID: 1 })).GC_STOCK_QUERY;
  expect([isBigYueKa, buyLimit]).toEqual([1, 50]);
});
