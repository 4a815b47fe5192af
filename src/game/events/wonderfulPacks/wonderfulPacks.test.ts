/*
 * Tests the packs from both ends. The first test feeds invented answers to the page and reads the
 * requests it sends; the others play against the server and look up the event's id in the list of
 * group 43. Within a test the order of claims matters, because each successful one changes what
 * the next may get.
 */
import { expect, test, vi } from 'vitest';
import { open, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert, PanelManager } from '../../../ui';
import '../../shop/ShopDefine';
import { takeOrder } from '../../shop/server';
import { WonderfulWelfarePanel } from '../containers';
import '../EventHandler';
import { WonderfulGiftPanel } from './WonderfulGiftPanel';

const { instance: page } = WonderfulGiftPanel;
/**
 * A cost of 0 leaves buyItem empty, which is how the page knows the free pack.
 */
const pack = (id: number, cost: number, isBuy = 0) => ({
  id,
  name: `礼${id}`,
  buyItem: cost ? [{ buyID: id, cost }] : [],
  isBuy,
});

test('packs are sold one by one after a question, as long as all together cost less', async () => {
  await open(WonderfulWelfarePanel.instance, () => PanelManager.open(3068));
  await open(page, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 43, list: [{ id: 30, panelID: 3068, name: '礼包' }] }));
  const tell = (...list: ReturnType<typeof pack>[]) =>
    receive('GC_OPENACT_MIAOSHA_QUERY', { list, buyItemAll: { buyID: 9, cost: 100 } });
  // The costs come as 30, 6, 98 and 0, so the order 2, 1, 3 seen below is the page's own sorting,
  // with the free pack left out.
  tell(pack(1, 30), pack(2, 6), pack(3, 98), pack(4, 0));
  const { list, boxAll, btnFree } = page.ui;
  expect(list.cells.map(({ txtName }) => txtName.text)).toEqual(['礼2', '礼1', '礼3']);
  sent();
  tap(btnFree);
  tap(list.cells[0].pay.btnPay);
  // The free claim goes out at once, with the pack's id 4 as its index. The tap on the price has
  // sent nothing yet, as it waits for the question to be confirmed.
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 30, index: 4, subIndex: 0, cnt: 0 }]]);
  await open(Alert.instance);
  tap(Alert.instance.ui.btnConfirm);
  expect(sent()).toEqual([['CG_BUY_CHECK', { buyID: 2 }]]);
  receive('GC_BUY_CHECK', {});
  // Pack 2 is now bought alone, which ends the offer for all, and the free pack is claimed. Pack 1
  // is the one left with a price.
  tell(pack(1, 30), pack(2, 6, 1), pack(4, 0, 1));
  expect([boxAll.visible, btnFree.visible, texts(list).filter(text => text.startsWith('￥'))]).toEqual([false, false, ['￥30']]);
});

test('the free pack is there once a day, and the gifts of the week for those who came', async () => {
  const { ask, session } = await enter('new worker');
  const { list } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 43 })).GC_YUNYING_GROUP_LIST;
  const idOf = (page: number) => list.find(({ panelID }) => panelID === page)!.id;
  const claimed = async (page: number, index: number) =>
    (await ask('CG_ABS_ACT_GET', { id: idOf(page), index })).GC_ABS_ACT_GET !== undefined;
  // It is Monday.
  expect([await claimed(3068, 1), await claimed(3068, 1), await claimed(3068, 2)]).toEqual([true, false, false]);
  // Day 1 is paid once, and day 3 has not come yet.
  expect([await claimed(195, 1), await claimed(195, 1), await claimed(195, 3)]).toEqual([true, false, false]);
  // Three days after Monday it is Thursday: the free pack is back, but Wednesday went by without a
  // visit, so its gift stays closed.
  vi.setSystemTime(Date.now() + 3 * 86_400_000);
  session.compare();
  expect([await claimed(3068, 1), await claimed(195, 3)]).toEqual([true, false]);
});

test('all packs together bring what each of them brings', async () => {
  const { ask } = await enter('new collector');
  const { list } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 43 })).GC_YUNYING_GROUP_LIST;
  const { id } = list.find(({ panelID }) => panelID === 3068)!;
  const sale = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_OPENACT_MIAOSHA_QUERY;
  // Pays for the offer of all packs by its buyID, without going through the page.
  takeOrder(new URLSearchParams({ account: 'new collector', payid: String((await sale()).buyItemAll.buyID) }));
  // The free pack is not part of the offer, so the first stays 0.
  expect((await sale()).list.map(({ isBuy }) => isBuy)).toEqual([0, 1, 1, 1]);
});
