/*
 * Plays the gift event from both ends. The first two tests feed made-up server messages to the
 * panels, tap, and read what the client sends; the last one talks to the server's own handlers as
 * a new player. The panels are single instances shared by the tests, so show opens and fills them
 * anew each time.
 */
import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { Player } from '../../../../server/player';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { type Grid, type PayButton, RapidScrollView } from '../../../ui';
import '../../shop/ShopDefine';
import { takeOrder } from '../../shop/server';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { GiftSelectPanel } from './GiftSelectPanel';
import { KFSelectGiftPanel } from './KFSelectGiftPanel';

const page = KFSelectGiftPanel.instance;
const dialog = GiftSelectPanel.instance;
const items = [1, 2].map(id => ({ id, cnt: id, name: `物${id}` }));
const product = { buyID: 7, cost: 30 };
const gift = (id: number, more = {}) => ({ id, name: `礼${id}`, buyItem: [product], limitCnt: id, first: items, ...more });

/**
 * Feeds the list of events first, then the gifts, which belong to the event opened by it. The last
 * sent() empties the record, so a test sees only the messages of its own taps.
 */
async function show(...giftList: object[]): Promise<void> {
  await open(AbsActiviytPanel.instance, () =>
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 9, panelID: 8097, leftTime: 60 }] }),
  );
  await settle();
  receive('GC_ABS_ND_CUSTOM_QUERY', { giftList });
  await settle();
  sent();
}

/**
 * The parts of a row come as a list of objects, merged here so that a test can reach them by name.
 */
const rowOf = (index: number): { grid0: Grid; grid1: Grid; pay: PayButton } =>
  Object.assign({}, ...page.ui.panelGifts.getComponent(RapidScrollView)!.getItemListByIndex(index)!);

test('a gift is filled before it is bought, and a free one needs nothing', async () => {
  await show(gift(1), gift(3, { one: [items[1]] }), gift(2, { buyItem: [] }), gift(4, { state: 2 }));
  expect(texts(page.ui.panelGifts).filter(text => text.startsWith('礼'))).toEqual(['礼4', '礼3', '礼2', '礼1']);
  // Row 3 is gift 1, which has a place to fill and nothing stored in it, so the tap sends nothing.
  tap(rowOf(3).pay.btnPay);
  expect(sent()).toEqual([]);
  tap(rowOf(1).pay.btnPay);
  tap(rowOf(2).pay.btnFree);
  expect(sent().map(([name, { id }]) => [name, id])).toEqual([
    ['CG_BUY_CHECK', undefined],
    ['CG_ABS_ND_CUSTOM_GET', 2],
  ]);
  expect(rowOf(0).pay.visible).toBe(false);
});

test('the choice goes on to the next empty place, and closes only when the server takes it', async () => {
  // Three places, of which the third already holds item 1: only the first two are left to choose.
  await show(gift(1, { second: items, third: items, three: [items[0]] }));
  await open(dialog, () => tap(rowOf(0).grid0));
  const { gridList, btnSubmit, txtItemName } = dialog.ui;
  const choose = (index: number) => tap(gridList.getComponent(RapidScrollView)!.getItemListByIndex(index)![0]);
  await settle();
  choose(1);
  expect([btnSubmit.disabled, txtItemName.text]).toEqual([true, '']);
  await settle();
  choose(0);
  expect([btnSubmit.disabled, txtItemName.text]).toEqual([false, '物1 x1']);
  tap(btnSubmit);
  // 2 and 1 were tapped, and the last 1 is the item stored before.
  expect(sent()).toEqual([['CG_ABS_ND_CUSTOM_CHOSE_ITEM', { id: 9, giftId: 1, first: 2, second: 1, third: 1 }]]);
  receive('GC_ABS_ND_CUSTOM_SELECT', { ret: 0 });
  expect(dialog.inStage()).toBe(true);
  receive('GC_ABS_ND_CUSTOM_SELECT', { ret: 1 });
  expect([dialog.inStage(), sent()]).toEqual([false, [['CG_ABS_ACT_DETAIL_QUERY', { absActID: 9 }]]]);
});

test('what was chosen is what is delivered, so often as the gift is sold', async () => {
  const { ask, session } = await enter('new picker');
  session.state(Player).set(session, { LEVEL: 80 });
  const id = 8097_001;
  const choose = async (first: number, second: number) =>
    (await ask('CG_ABS_ND_CUSTOM_CHOSE_ITEM', { id, giftId: 2, first, second })).GC_ABS_ND_CUSTOM_SELECT.ret;
  // Gift 2 has two places with four offers each: 9 is out of range and refused, while 3 and 4 are
  // taken, worth 100 pieces each.
  expect([await choose(1, 9), await choose(3, 4)]).toEqual([0, 1]);
  const gifts = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_ABS_ND_CUSTOM_QUERY.giftList;
  const [{ buyID }] = (await gifts())[1].buyItem;
  const before = [111, 112].map(item => countOf(session, item));
  const buy = () => takeOrder(new URLSearchParams({ account: 'new picker', payid: String(buyID) }));
  buy();
  const got = () => [111, 112].map((item, i) => countOf(session, item) - before[i]);
  expect(got()).toEqual([100, 100]);
  expect((await gifts())[1].limitCnt).toBe(2);
  // Below its level the event is not there, nor when it is over: the order of a slow payer comes then.
  session.state(Player).set(session, { LEVEL: 1 });
  // The order goes through with the choice stored earlier, and 100 more of each arrive.
  buy();
  expect(got()).toEqual([200, 200]);
});
