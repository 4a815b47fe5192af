/*
 * Follows purchases for real money from the tap in the client to the goods in the bag, against the
 * local server. Each product made here gets its own number through sell and usually brings one
 * piece, so counting pieces shows how often something was delivered. Some tests go through
 * ShopDefine and the alert, others send requests to the server directly or feed the client a
 * confirmation by hand.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { did, done } from '../../../server/deeds';
import { answerEntry } from '../../../server/entry';
import { loadGame } from '../../../server/game';
import { pass, play, press, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Debug, Global, ItemDefine } from '../../core';
import { BuyItem, ItemData, Msg } from '../../net';
import { Alert, BagData } from '../../ui';
import '../city/SceneHandler';
import { Bag } from '../../../server/bag';
import { ShopDefine } from './ShopDefine';
import { sell } from './server';

const { ITEM_DJQ, ITEM_SHENBING } = ItemDefine;
const alert = Alert.instance;

await play();

/** A product that brings one piece. */
const product = (name: string, cost: number) =>
  Object.assign(
    new BuyItem(),
    sell({ name, cost }, session => void session.state(Bag).change(session, ITEM_SHENBING, 1)),
  );
const pieces = () => BagData.getCountByID(ITEM_SHENBING);

/**
 * The account decides whether the player counts as a debug player, so tests choose it by name. The
 * requests of the login are dropped at the end.
 */
async function logIn(account: string): Promise<void> {
  Global.GLOBAL_ACCOUNT = account;
  Msg.CG_ASK_LOGIN(Global.getAccount(), '', '', 'cn', 'CN', '', '{}');
  await settle();
  sent();
}

/** Without the heartbeat. */

async function buy(item: BuyItem): Promise<void> {
  // A new order soon after the last one is ignored, so three seconds pass before each purchase.
  pass(3000);
  ShopDefine.payItem(item);
  await settle();
  pass(500);
}

beforeEach(() => {
  // The pay page is replaced by a direct call of the server's entry, so an order counts as paid at
  // once. A new mock for each test starts its calls at zero.
  globalThis.loadPayPage = vi.fn(order => void answerEntry(new URL(`http://play.example/game/pay.php?${order}`), 0));
});

test('what is bought arrives: through the page, or for vouchers when these suffice and the player wants it', async () => {
  await logIn('someone');
  const had = pieces();
  const vouchers = BagData.getCountByID(ITEM_DJQ);
  expect(vouchers).toBeGreaterThan(0);
  // One voucher too few: the order goes to the page without a question.
  await buy(product('神兵', vouchers + 1));
  expect([pieces() - had, alert.inStage()]).toEqual([1, false]);

  const affordable = product('神兵', vouchers);
  await buy(affordable);
  expect(texts(alert.ui)).toContain(`当前剩余${vouchers}张代金券，是否使用代金券进行购买？`);
  // A press beside the alert closes it and buys nothing, so there is still 1 piece.
  press(360, 30);
  await settle();
  expect([pieces() - had, alert.inStage()]).toEqual([1, false]);

  await buy(affordable);
  // Cancel refuses the vouchers, not the purchase: the page is used a second time and the vouchers
  // stay.
  tap(alert.ui.btnCancel);
  await settle();
  expect([pieces() - had, BagData.getCountByID(ITEM_DJQ)]).toEqual([2, vouchers]);
  expect(loadPayPage).toHaveBeenCalledTimes(2);

  await buy(affordable);
  // The price is the whole stock of vouchers, so 0 remain, and the page is not called a third
  // time.
  tap(alert.ui.btnConfirm);
  await settle();
  expect([pieces() - had, BagData.getCountByID(ITEM_DJQ)]).toEqual([3, 0]);
  expect(loadPayPage).toHaveBeenCalledTimes(2);
});

test.each([0, 300])('a second tap after %i ms orders nothing more', async wait => {
  await logIn('someone');
  const item = product('神兵', 9999);
  pass(3000);
  ShopDefine.payItem(item);
  // With 0 the second tap comes before the answer to the first request, with 300 after it. Both
  // must leave a single check.
  if (wait) await settle();
  pass(wait);
  ShopDefine.payItem(item);
  await settle();
  expect(sent()).toEqual([['CG_BUY_CHECK', { buyID: item.buyID }]]);
});

test('what can be had once is not sold twice, and whoever has paid all the same gets ingots', async () => {
  const { ask, session } = await enter('new buyer');
  const { buyID, cost } = sell(
    { name: '基金', cost: 30 },
    () => void did(session, 'fund'),
    () => done(session, 'fund') > 0,
  );
  const isOffered = async () => 'GC_BUY_CHECK' in (await ask('CG_BUY_CHECK', { buyID }));
  // The vouchers would cover the price, so the later refusal can only come from the product being
  // sold already.
  session.state(Bag).change(session, ITEM_DJQ, cost);
  expect(await isOffered()).toBe(true);
  // The first payment brings the fund. The second finds it sold and gives ten ingots for each unit
  // of money, 300 for a price of 30.
  for (const _ of [1, 2]) await ask('CG_TENCENT_BUY', { buyID });
  expect(await isOffered()).toBe(false);
  await ask('CG_BUY_VOUCHER', { buyID });
  const { counts } = session.state(Bag);
  expect([done(session, 'fund'), counts.get(ItemDefine.ITEM_ZUANSHI), counts.get(ITEM_DJQ)]).toEqual([1, 10 * cost, cost]);
});

test('what was paid for while the connection was lost arrives at the next login', async () => {
  const game = loadGame();
  const { session } = await enter('new traveller', game);
  session.end();
  const { buyID } = product('神兵', 6);
  answerEntry(new URL(`http://play.example/game/pay.php?account=new traveller&payid=${buyID}`), 0);
  // Two logins in the same game show that the waiting order is delivered once and then forgotten.
  for (let login = 0; login < 2; login++)
    expect((await enter('new traveller', game)).session.state(Bag).count(ITEM_SHENBING)).toBe(1);
});

test('who is no debug player for the server buys nothing by chat', async () => {
  const item = product('神兵', 9999);
  await logIn('debugger');
  const had = pieces();
  await buy(item);
  // For a debug player the purchase goes out as a chat message after the check, not through the
  // page.
  expect([pieces() - had, sent().map(([name]) => name)]).toEqual([1, ['CG_BUY_CHECK', 'CG_CHAT']]);

  await logIn('someone');
  expect(Debug.isDebug).toBe(false);
  const others = pieces();
  // The command is sent by hand, so that the server's own check is tested and not just the
  // client's.
  Msg.CG_CHAT(1, `buy ${item.buyID}`);
  await settle();
  expect(pieces()).toBe(others);
});

test.each([
  ['the price of a first purchase is not that of vouchers', { cost: 30, isFirst: 1, firstCost: 6 }, { buyID: 7 }, true],
  ['some goods are not for vouchers', { cost: 5 }, { buyID: 7, noCash: 1 }, true],
  ['a confirmation of what was chosen before comes too late', { cost: 5 }, { buyID: 6 }, false],
])('%s', async (_, chosen, confirmed, isPaid) => {
  // The player has 29 vouchers. They would cover the first price of 6 but not the full price of
  // 30, so the first row goes straight to the page.
  BagData.GC_BAG_LIST([Object.assign(new ItemData(ITEM_DJQ, 29), { mainType: 1 })], 1);
  ShopDefine.nowItem = Object.assign(new BuyItem(), { buyID: 7 }, chosen);
  pass(3000);
  // Number 6 is confirmed while 7 is chosen in the last row, so nothing may be paid.
  receive('GC_BUY_CHECK', { item: confirmed });
  await settle();
  expect([vi.mocked(loadPayPage!).mock.calls.length, alert.inStage()]).toEqual([Number(isPaid), false]);
});

test('where the law wants it, the player first agrees that there is no refund', async () => {
  const item = Object.assign(new BuyItem(), { buyID: 7, cost: 30, firstCost: 6, isFirst: 1, notRefund: 1 });
  expect([ShopDefine.getPrice(item), ShopDefine.getSourcePrice(item)]).toEqual(['￥6', '￥30']);
  // The language decides whether the question is asked. It is global and is set back at the end.
  Global.GLOBAL_LANG = 'kr';
  await buy(item);
  tap(alert.ui.btnCancel);
  // Without consent, not even the check reaches the server.
  expect(sent()).toEqual([]);
  await buy(item);
  tap(alert.ui.btnConfirm);
  expect(sent()).toEqual([['CG_BUY_CHECK', { buyID: 7 }]]);
  Global.GLOBAL_LANG = 'cn';
});
