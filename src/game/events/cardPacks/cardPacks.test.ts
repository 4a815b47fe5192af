/*
 * Checks the card packs from both ends. The first test feeds answers to the client's pages and
 * looks at what they draw; the second buys a card on the server and counts the mails over the days
 * that follow.
 */
import { expect, test, vi } from 'vitest';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { open, receive, settle, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { takeOrder } from '../../shop/server';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { BlessingCardPanel, MergeSealPanel } from './cardPacks';

test('each of two packs keeps its own answer', async () => {
  const list = [
    { id: 1, panelID: 8073 },
    { id: 2, panelID: 8072 },
  ];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  const { ui } = MergeSealPanel.instance;
  const told = { leftTime: 60, gift: { cnt: 7, buyMsg: { buyID: 1, cost: 68 } }, fakePrice: 198 };
  // This answer names 8072, so `enterPage` keeps it from the page of 8073, which stays hidden
  // while it has nothing to draw.
  receive('GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY', { ...told, panelID: 8072, mrItems: [{ id: 102 }] });
  expect(ui.visible).toBe(false);
  receive('GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY', { ...told, panelID: 8073 });
  expect([ui.boxDaily.visible, texts(ui.boxOld), texts(ui.pay)]).toEqual([false, ['原价：198'], ['￥68']]);
  expect(BlessingCardPanel.instance.inStage()).toBe(false);
});

test('the card also brings something on the days that follow', async () => {
  const guests = [await enter('new blessed'), await enter('new other')];
  const [{ ask }] = guests;
  for (const { session } of guests) session.state(Player).set(session, { LEVEL: 20 });
  // The order below must name the product that the server really sells, so its number is read from
  // the answer.
  const { gift } = (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 8072_001 })).GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY;
  takeOrder(new URLSearchParams({ account: 'new blessed', payid: String(gift.buyMsg.buyID) }));
  // The second guest is only credited with the same payment, without the card, so that the
  // difference in mails comes from the card alone.
  did(guests[1].session, 'charge', gift.buyMsg.cost);
  /** Other mails come to both, also those for having paid. */
  const fromCard = async () => {
    const counts = await Promise.all(
      guests.map(async ({ ask }) => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.length),
    );
    return counts[0] - counts[1];
  };
  const mails = [await fromCard()];
  for (let day = 1; day <= 8; day++) {
    vi.setSystemTime(Date.now() + 86_400_000);
    for (const { session } of guests) session.compare();
    mails.push(await fromCard());
  }
  // The purchase itself brings the first of seven mails and the next six days one each, so the
  // last two days add nothing.
  expect(mails).toEqual([1, 2, 3, 4, 5, 6, 7, 7, 7]);
});
