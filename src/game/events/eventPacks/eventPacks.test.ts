/*
 * Tests the pack pages on the client and the sale of packs on the server. The first test feeds one
 * message to two pages that sort differently and then claims the gift of the day; the second pays
 * for a pack in a test world and claims the gift twice.
 */
import { expect, test } from 'vitest';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { pointer, stage } from '../../../engine';
import { takeOrder } from '../../shop/server';
import '../../shop/ShopDefine';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { MergeGiftPanel, PremiumGiftPanel } from './eventPacks';

/**
 * `cnt` is how many can still be bought, so 0 means sold out.
 */
const pack = (id: number, cnt: number) => ({ id, cnt, buyMsg: { buyID: id, cost: id, name: `礼${id}` } });
/**
 * The ids are out of order on purpose: sorting by id gives 3, 5, 7, 9, while putting the sold
 * packs 7 and 3 last gives 5, 9, 3, 7.
 */
const premiumGiftMsg = [pack(7, 0), pack(3, 0), pack(5, 1), pack(9, 1)];

test.each([
  ['all in their order', 309, PremiumGiftPanel.instance, ['礼3', '礼5', '礼7', '礼9']],
  ['the sold ones last', 184, MergeGiftPanel.instance, ['礼5', '礼9', '礼3', '礼7']],
] as const)('packs are listed %s, and the box of the day opens once', async (_, panelID, page, names) => {
  const list = [{ id: 31, panelID }];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  const told = { panelID, absActId: 31, premiumGiftMsg, premiumGiftLeftTime: 60, dayReward: [{ id: 102, cnt: 200_000 }] };
  receive('GC_ABS_ACT_PREMIUM_GIFT_QUERY', { ...told, status: 1 });
  await settle();
  expect(texts(page.ui.panelPacks).filter(text => text.startsWith('礼'))).toEqual(names);
  // The gift of 200,000 is shown shortened, in units of ten thousand.
  expect(texts(page.ui.boxDaily)).toEqual(['20.00万']);
  sent();
  tap(page.ui.boxDaily);
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 31, index: 0, subIndex: 0, cnt: 0 }]]);
  // Only the status changes, from 1 to 0, which makes the gift a taken one.
  receive('GC_ABS_ACT_PREMIUM_GIFT_QUERY', { ...told, status: 0 });
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap only takes it').toBe(true);
  tap(page.ui.boxDaily);
  expect([sent(), texts().includes('该奖励已领取')]).toEqual([[], true]);
});

test('what was bought is handed over and counted, and the gift of the day comes once', async () => {
  const { ask } = await enter('customer');
  const id = 309_001;
  const told = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_ABS_ACT_PREMIUM_GIFT_QUERY;
  // The second pack of this event is the silver one, which can be bought three times.
  const [, silver] = (await told()).premiumGiftMsg;
  // Stands in for the notice of a payment; the count has to drop without any request from the
  // page.
  takeOrder(new URLSearchParams({ account: 'customer', payid: String(silver.buyMsg.buyID) }));
  expect((await told()).premiumGiftMsg[1].cnt).toBe(silver.cnt - 1);
  const claims = async () => (await ask('CG_ABS_ACT_GET', { id, index: 0 })).GC_ABS_ACT_GET !== undefined;
  // The second claim brings nothing, and the status then says that the gift is gone.
  expect([await claims(), await claims(), (await told()).status]).toEqual([true, false, 0]);
});
