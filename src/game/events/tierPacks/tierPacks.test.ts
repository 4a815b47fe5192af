/*
 * Checks the pack page on both sides: how the panel sorts and sells the packs it is told of, and
 * how the server withdraws the joint pack. The first test feeds the page five packs by hand and
 * taps its buttons. The second lets an order through and compares the offer before and after.
 */
import { expect, test } from 'vitest';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert } from '../../../ui';
import { takeOrder } from '../../shop/server';
import '../../shop/ShopDefine';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { CaiShenGiftPanel } from './tierPacks';

/**
 * The pack and its purchase share one id, so yjBuyID and the buyID sent can be checked against the
 * same number.
 */
const pack = (id: number, cost: number, more = {}) => ({ id, cnt: 1, buyMsg: { buyID: id, cost, ...more } });

test('packs take their places by price, and one alone is bought after a question', async () => {
  const { ui } = CaiShenGiftPanel.instance;
  const list = [{ id: 23, panelID: 233 }];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  // Pack 2 counts with its first price of 1, not 98, and so comes first. Pack 4 is the joint one
  // and stays out of the row; pack 5 at 128 is the fourth by price and is dropped.
  const premiumGiftMsg = [pack(1, 30), pack(2, 98, { isFirst: 1, firstCost: 1 }), pack(3, 68), pack(4, 99), pack(5, 128)];
  receive('GC_ABS_ACT_PREMIUM_GIFT_QUERY', { panelID: 233, absActId: 23, yjBuyID: 4, premiumGiftMsg });
  await settle();
  // The ui read at the start may still be missing, as the page had not been opened then.
  const view = ui ?? CaiShenGiftPanel.instance.ui;
  expect(texts(view.list).filter(text => /礼包|￥/.test(text))).toEqual([
    '全民礼包',
    '￥1',
    '小资礼包',
    '￥30',
    '尊享礼包',
    '￥68',
  ]);
  expect(texts(view.payAll)).toEqual(['￥99']);
  sent();
  // While the joint pack is on offer, a single pack asks first, and cancelling sends nothing. The
  // joint pack goes out without a question.
  tap(view.list.cells[1].pay.btnPay);
  await open(Alert.instance);
  tap(Alert.instance.ui.btnCancel);
  expect(sent()).toEqual([]);
  tap(view.payAll.btnPay);
  expect(sent()).toEqual([['CG_BUY_CHECK', { buyID: 4 }]]);
});

test('all together are sold until one was bought alone', async () => {
  const { ask } = await enter('saver');
  const told = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 233_001 })).GC_ABS_ACT_PREMIUM_GIFT_QUERY;
  const before = await told();
  expect([before.yjBuyID, before.premiumGiftMsg.length]).toEqual([4, 4]);
  // The order names the first single pack by its buyID, as a payment would.
  takeOrder(new URLSearchParams({ account: 'saver', payid: String(before.premiumGiftMsg[0].buyMsg.buyID) }));
  const after = await told();
  // With one pack bought the joint one is gone: its id is told as 0, and three packs remain with
  // 0, 1 and 1 left.
  expect([after.yjBuyID, after.premiumGiftMsg.map(({ cnt }) => cnt)]).toEqual([0, [0, 1, 1]]);
});
