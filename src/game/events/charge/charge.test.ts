/*
 * Checks the sale of ingots from both ends. The first test plays the server by hand and watches
 * what the panel sends and when it opens; the second asks the real event code and pays orders, so
 * that the doubled first purchase is counted in the bag.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../../server/bag';
import { open, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core';
import { takeOrder } from '../../shop/server';
import '../EventHandler';
import { VipPanel } from './VipPanel';

const panel = VipPanel.instance;
const pack = (cnt: number, buyItem: object) => ({ icon: 1, cnt, buyItem });
/**
 * The dearer pack comes first on purpose: the rows below must stand by amount. The pack of 60 has
 * two prices, and its row must show 6, not 12.
 */
const list = [pack(300, { buyID: 2, cost: 30 }), pack(60, { buyID: 1, cost: 12, isFirst: 1, firstCost: 6 })];

test('ingots are sold when the server has told the prices; a payment that ends later opens nothing', async () => {
  panel.show();
  receive('GC_YUNYING_GROUP_LIST', { panelID: 99, list: [{ id: 990 }] });
  expect(sent()).toEqual([
    ['CG_YUNYING_GROUP_LIST', { panelID: 99 }],
    ['CG_ABS_ACT_DETAIL_QUERY', { absActID: 990 }],
  ]);
  await open(panel, () => receive('GC_TOPUP_QUERY', { list }));
  const rows = panel.ui.listCharge.cells;
  expect(rows.slice(0, 2).map(row => [row.txtYuanbao.text, row.btnPrice.label, row.imgDouble.visible])).toEqual([
    ['60', '￥6', true],
    ['300', '￥30', false],
  ]);
  // A tap on the picture is enough, because the whole row listens.
  tap(rows[0].imgZuanshi);
  expect(sent()).toEqual([['CG_BUY_CHECK', { buyID: 1 }]]);
  panel.close();
  // The payment is still open here, so this list is stored without opening the closed panel.
  receive('GC_TOPUP_QUERY', { list });
  await settle();
  expect(panel.inStage()).toBe(false);
  // The list before it ended the payment, so the same message opens the panel again.
  await open(panel, () => receive('GC_TOPUP_QUERY', { list }));
});

test('the first purchase of each amount brings twice as much', async () => {
  const { ask, session } = await enter('new buyer');
  const offer = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 99_001 })).GC_TOPUP_QUERY.list[0].buyItem;
  const order = new URLSearchParams({ account: 'new buyer', payid: String((await offer()).buyID) });
  const ingots = () => {
    takeOrder(order);
    return session.state(Bag).count(ItemDefine.ITEM_ZUANSHI);
  };
  // The entries run from left to right: 6 × 10 × 2 makes 120, then 60 more make 180.
  expect([(await offer()).isFirst, ingots(), (await offer()).isFirst, ingots()]).toEqual([1, 120, 0, 180]);
});
