/*
 * Checks the gifts for days with a purchase. The first test feeds the page a list and follows a
 * button to the shop; the second pays and claims against the server's code and reads the states
 * after each step.
 */
import { expect, test } from 'vitest';
import { logIn, open, receive, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { type ClaimButton, PanelManager, RapidScrollView } from '../../../ui';
import { takeOrder } from '../../shop/server';
import { VipPanel } from '../charge/VipPanel';
import '../EventHandler';
import { SumDayGiftPanel } from './SumDayGiftPanel';

const page = SumDayGiftPanel.instance;

test('gifts that were taken stand last, and those to come lead to the ingots', async () => {
  await logIn('new giver');
  await open(page, () => PanelManager.open(82));
  // The gifts come out of order, and the taken one is also the one with the highest number.
  receive('GC_JITIANGIFT_QUERY', {
    weekPay: [
      { id: 3, max: 3, state: 2 },
      { id: 1, max: 1, state: 0 },
      { id: 2, max: 2, state: 1 },
    ],
  });
  await settle();
  const { panelGifts } = page.ui;
  expect(texts(panelGifts).filter(text => /天/.test(text))).toEqual(['充值达1天,可领取', '充值达2天,可领取', '充值达3天,可领取']);
  // Row 0 holds gift 1, whose days are not reached, so its button leads on instead of claiming.
  const layers = panelGifts.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  const { claim } = layers.find(({ name }) => name === 'ItemButton') as unknown as { claim: ClaimButton };
  await open(VipPanel.instance, () => tap(claim.btnGo));
  VipPanel.instance.close();
});

test('a day on which something was bought brings one gift', async () => {
  const { ask } = await enter('new payer');
  const id = 82_001;
  const states = async () =>
    (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_JITIANGIFT_QUERY.weekPay.map(({ state }) => state);
  // A new player starts with no day at all, unlike one who has played for weeks.
  expect(await states()).toEqual([0, 0, 0, 0, 0]);
  // Two orders on one day must count as one day, or the second gift would be ready too.
  for (const _ of [1, 2]) takeOrder(new URLSearchParams({ account: 'new payer', payid: '1' }));
  expect(await states()).toEqual([1, 0, 0, 0, 0]);
  // The second claim finds the gift taken and must change nothing.
  for (const _ of [1, 2]) await ask('CG_ABS_ACT_GET', { id, index: 1 });
  expect(await states()).toEqual([2, 0, 0, 0, 0]);
});
