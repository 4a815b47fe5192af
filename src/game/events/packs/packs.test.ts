/*
 * Tests the packs from both ends: the page of the day with messages made up here, then the
 * server's counting of free and paid packs.
 */
import { expect, test } from 'vitest';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import { takeOrder } from '../../shop/server';
import '../../shop/ShopDefine';
import { WonderfulWelfarePanel } from '../containers';
import '../EventHandler';
import { LimitDayPanel } from './LimitMonthPanel';

test('what costs nothing now is claimed, the rest is bought, and nothing is had too often', async () => {
  const page = LimitDayPanel.instance;
  await open(WonderfulWelfarePanel.instance, () => PanelManager.open(79));
  receive('GC_YUNYING_GROUP_LIST', { panelID: 43, list: [{ id: 790, panelID: 79 }] });
  await settle();
  const pack = (id: number, cnt: number, ...buyItem: object[]) => ({ id, cnt, buyItem });
  // In turn: no product at all, a plain price, sold out, free the first time with a price for
  // later, and a lower price the first time.
  const richang = [
    pack(1, 1),
    pack(2, 2, { buyID: 7, cost: 30 }),
    pack(3, 0, { buyID: 8, cost: 30 }),
    pack(4, 1, { buyID: 9, cost: 6, isFirst: 1 }),
    pack(5, 1, { buyID: 10, isFirst: 1, firstCost: 1 }),
  ];
  // This is for the week, so the page of the day must not appear.
  receive('GC_RICHANGLIBAO_QUERY', { type: 2, richang: [] });
  expect(page.ui.visible).toBe(false);
  receive('GC_RICHANGLIBAO_QUERY', { type: 1, richang, nextRefreshTime: 3700 });
  await settle();
  // The ribbon stands on every row of the day and would only clutter the list.
  const labels = texts(page.ui.list).filter(text => text !== '双倍');
  // The sold-out pack adds no label, so five packs give four pairs.
  expect(labels).toEqual(['1次', '免费', '2次', '￥30', '1次', '￥0', '1次', '￥1']);
  // 3700 seconds are one hour, one minute and 40 seconds, which are dropped.
  expect(texts(page.ui.boxTime)).toEqual(['剩余时间：1时1分']);
  sent();
  tap(page.ui.list.cells[1].pay.btnPay);
  // Although it has a cost of 6, it is free for now, so it is claimed by its id.
  tap(page.ui.list.cells[3].pay.btnPay);
  expect(sent()).toEqual([
    ['CG_BUY_CHECK', { buyID: 7 }],
    ['CG_ABS_ACT_GET', { id: 790, index: 4, subIndex: 0, cnt: 0 }],
  ]);
});

test('the free pack comes once a day, and others as often as they say', async () => {
  const { ask } = await enter('new customer');
  const id = 79_001;
  const counts = async (take: boolean) => {
    const told = await (take ? ask('CG_ABS_ACT_GET', { id, index: 1 }) : ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id }));
    return told.GC_RICHANGLIBAO_QUERY?.richang.map(({ cnt }) => cnt);
  };
  // The second claim is refused and brings no message with packs.
  expect([await counts(true), await counts(true)]).toEqual([[0, 1, 1, 2], undefined]);
  const { GC_RICHANGLIBAO_QUERY: packs } = await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id });
  // Stands for a payment that came through; it takes the last pack from 2 to 1.
  takeOrder(new URLSearchParams({ account: 'new customer', payid: String(packs.richang[3].buyItem[0].buyID) }));
  expect(await counts(false)).toEqual([0, 1, 1, 1]);
});
