/*
 * Tests the weekly top-ups on both sides. Two tests feed the page a hand-made list and read its
 * rows and requests; the last sends an order through the server and follows the states of the
 * rewards. There a status of 1 means ready and 2 taken.
 */
import { expect, test } from 'vitest';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { type ClaimButton, PanelManager, RapidScrollView } from '../../../ui';
import { takeOrder } from '../../shop/server';
import { ChargeMainPanel } from '../containers';
import '../EventHandler';
import { ChargeActPanel } from './ChargeActPanel';

const page = ChargeActPanel.instance;

/**
 * The group list must arrive before the rewards, so that the container has the page to show them
 * on.
 */
async function show(panelID: number): Promise<void> {
  await open(ChargeMainPanel.instance, () => PanelManager.open(panelID));
  receive('GC_YUNYING_GROUP_LIST', { panelID: 293, list: [{ id: panelID, panelID }] });
  await settle();
  // Day 1 is taken, day 2 ready, and days 3 and 4 are unpaid; with day 4 as today, only day 3 is
  // missed.
  const weekPay = [2, 1, 0, 0].map((status, i) => ({ id: i + 1, status, amount: i === 3 ? 30 : 1 }));
  receive('GC_TRANSFER_TOPUP_QUERY', { weekPay, day: 4, totalTopup: 20, leftTime: 60 });
  await settle();
}

/**
 * Leaves out the button labels, so that only descriptions, progress and the missed note remain.
 */
const rows = () => texts(page.ui.panelRows).filter(text => !/领取|前往/.test(text));

test('a day that was missed can’t be made up for, and a ready one is claimed', async () => {
  await show(294);
  expect(rows()).toEqual(['第2天充值任意金额', '第3天充值任意金额', '第4天充值30元', '第1天充值任意金额', '已错过']);
  const layers = page.ui.panelRows.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  // A row is spread over several layers; merging them gives its elements by name.
  const { claim } = Object.assign({}, ...layers) as { claim: ClaimButton };
  // Empties the record of requests, so that the next look shows the claim alone.
  sent();
  tap(claim.btnGet);
  expect(sent()).toEqual([['CG_TRANSFER_TOPUP_GET', { topupType: 1, idx: 2 }]]);
});

test('the other tab counts what was bought in all', async () => {
  sent();
  await show(8096);
  expect(sent()).toContainEqual(['CG_TRANSFER_TOPUP_QUERY', { topupType: 2 }]);
  expect(rows().slice(-4)).toEqual(expect.arrayContaining(['20/30']));
  expect(rows()).toContain('七日累计充值30元');
});

test('a purchase counts for its day and for the week, and each reward is given once', async () => {
  const { ask, session } = await enter('new saver');
  await ask('CG_ASK_LOGIN', { account: 'new saver' });
  const states = async (topupType: number) =>
    (await ask('CG_TRANSFER_TOPUP_QUERY', { topupType })).GC_TRANSFER_TOPUP_QUERY.weekPay.map(({ status }) => status);
  expect([...(await states(1)), ...(await states(2))]).not.toContain(1);
  const { weekPay, day } = (await ask('CG_TRANSFER_TOPUP_QUERY', { topupType: 1 })).GC_TRANSFER_TOPUP_QUERY;
  // A new player's list starts with today, because the days before it are left out.
  expect(weekPay[0].id).toBe(day);
  takeOrder(new URLSearchParams({ account: 'new saver', payid: '1' }));
  // Lets the watcher from the login notice the order and book it.
  session.compare();
  expect((await states(1)).filter(status => status === 1)).toHaveLength(1);
  expect((await states(2))[0]).toBe(1);
  // The second claim finds the reward taken and must leave it so.
  for (const _ of [1, 2]) await ask('CG_TRANSFER_TOPUP_GET', { topupType: 2, idx: 1 });
  expect((await states(2))[0]).toBe(2);
});
