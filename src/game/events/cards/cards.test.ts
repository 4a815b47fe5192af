/*
 * Tests the card pages and the server's side of the cards. The first tests feed messages to a page
 * and read which of its buttons and stamps can be seen; the later ones log in as a new account,
 * ask the server and pay through takeOrder. In the page tests an event has ten times the number of
 * its panel, and messages must carry that number to reach the page.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PlatformManager } from '../../../platform';
import { takeOrder } from '../../shop/server';
import { TequanMainPanel } from '../containers';
import '../EventHandler';
import type { CardPage } from './CardPage';
import { HappyFishPrivilegePanel, InfinitealCallPanel, LifeCardPanel, LifeCardPanelFR, SdtequanPanel } from './cards';
import { MonthTeQuanCardPanel } from './monthCards';

const product = { buyID: 7, cost: 30 };

/**
 * Opens the page inside its container and lists a single event for it, such as 1580 for panel 158.
 * This does not yet tell the page the state of its card.
 */
async function show(page: CardPage, panelID: number): Promise<void> {
  await open(page, () => {
    TequanMainPanel.instance.show(panelID);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 45, list: [{ id: panelID * 10, panelID, name: '特权' }] });
  });
  // The dialog is still coming in.
  pass(300);
}

/**
 * State 2 is a card not bought, 0 a reward that waits and 1 a card that is held with nothing to
 * claim.
 */
const tell = (panelID: number, state: number) =>
  receive('GC_LIFE_QUERY', { id: panelID * 10, item: [{ id: 102, cnt: 80 }], buyItem: [product], state });

/**
 * In order: can be paid for, stamped as bought, can be claimed, stamped as claimed. A child keeps
 * its own visible flag when its parent is hidden, so both are checked.
 */
const seen = ({ ui: { pay, claim } }: CardPage) => [
  pay.visible && pay.btnPay.visible,
  pay.visible && pay.imgBought.visible,
  claim.visible && claim.btnGet.visible,
  claim.visible && claim.imgTaken.visible,
];

test('a card is sold, then pays out once a day', async () => {
  const page = LifeCardPanel.instance;
  await show(page, 158);
  // Until the server has told of the card, the page stays hidden.
  expect(page.ui.visible).toBe(false);
  tell(158, 2);
  expect([seen(page), texts(page.ui.pay)]).toEqual([[true, false, false, false], ['￥30']]);
  tell(158, 0);
  expect(seen(page)).toEqual([false, false, true, false]);
  // Drops the messages sent while opening, so that the check below sees the claim alone.
  sent();
  tap(page.ui.claim.btnGet);
  // A second tap before the answer must not send a second claim.
  tap(page.ui.claim.btnGet);
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 1580, index: 0, subIndex: 0, cnt: 0 }]]);
  // The answer carries only the number of the event; the page itself changes its state from READY
  // to HELD.
  receive('GC_ABS_ACT_GET', { id: 1580 });
  expect(seen(page)).toEqual([false, false, false, true]);
});

test('two cards say that their holders are spared the ads, where there are any', async () => {
  const hasAds = vi.spyOn(PlatformManager, 'canUserAd');
  const told: boolean[] = [];
  // Gives four results: both cards without ads, then both with them. Only the third, the lifetime
  // card where there are ads, shows the line.
  for (const has of [false, true])
    for (const [page, panelID] of [
      [LifeCardPanel.instance, 158],
      [SdtequanPanel.instance, 90],
    ] as const) {
      // Has to come before the page is shown, because onShow is what asks for it.
      hasAds.mockReturnValue(has);
      await show(page, panelID);
      told.push(page.ui.txtAd.visible);
    }
  hasAds.mockRestore();
  expect(told).toEqual([false, false, true, false]);
});

test('the sweeping card is held or not, and each card hears only of itself', async () => {
  await show(SdtequanPanel.instance, 90);
  // This card has no daily reward, so only state 1 counts as bought and 0 still leaves it on sale.
  tell(90, 0);
  expect(seen(SdtequanPanel.instance)).toEqual([true, false, false, false]);
  tell(90, 1);
  tell(3069, 2);
  expect(seen(SdtequanPanel.instance)).toEqual([false, true, false, false]);
  // The message for 3069 above came before this page had its event, so the page has still been
  // told nothing.
  await show(InfinitealCallPanel.instance, 3069);
  expect(InfinitealCallPanel.instance.ui.visible).toBe(false);
});

test('the card for fishing is sold until it is known to be held', async () => {
  const page = HappyFishPrivilegePanel.instance;
  await show(page, 6001);
  // State 0 shows neither the price nor the stamp, because PlayCard hides the pay button for it.
  const states = [2, 1, 0].map(state => {
    tell(6001, state);
    return seen(page);
  });
  expect(states).toEqual([
    [true, false, false, false],
    [false, true, false, false],
    [false, false, false, false],
  ]);
});

test('a month card can be tried, bought and renewed', async () => {
  const { instance: page } = MonthTeQuanCardPanel;
  await show(page, 3073);
  const card = (fields: object) => receive('GC_TEQUAN_CARD_QUERY', { card: { type: 3, buyItem: product, ...fields } });
  const label = () => texts(page.ui.pay).join();
  // The trial goes before the days that are left: with both, the button offers the trial.
  card({ isReward: 1, leftDays: 5 });
  expect(label()).toBe('免费体验');
  card({ leftDays: 5 });
  expect([label(), page.ui.txtExp.text]).toEqual(['续费', '剩余5天']);
  // Type 1 belongs to another page. The plain card after it has no days left, so the price must
  // replace the label for renewing and the line of days must be empty.
  card({ type: 1, leftDays: 9 });
  card({});
  expect([label(), page.ui.txtExp.text]).toEqual(['￥30', '']);
});

test('the card of ingots counts its states in its own way', async () => {
  const { instance: page } = LifeCardPanelFR;
  await show(page, 8060);
  // Here 0, 1 and 2 mean not bought, waiting and claimed, where GC_LIFE_QUERY would say 2, 0 and
  // 1.
  const states = [0, 1, 2].map(state => {
    receive('GC_LIFEYUANBAOKA2_QUERY', { item: { id: 102, cnt: 100 }, state, buyItem: product });
    return seen(page);
  });
  expect(states).toEqual([
    [true, false, false, false],
    [false, false, true, false],
    [false, false, false, true],
  ]);
});

test('the cards to which links lead are among those on sale', async () => {
  const { ask } = await enter('new buyer');
  const { list } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 45 })).GC_YUNYING_GROUP_LIST;
  // Card 516 is listed only if some feature answers CG_CAOYUN_QUERY, so this fails too when that
  // answer goes missing.
  expect(list.map(({ panelID }) => panelID)).toEqual(expect.arrayContaining([516, 3073, 3074, 6001]));
});

test('the card of the month can be tried once', async () => {
  const { ask } = await enter('new taster');
  const { GC_YUNYING_GROUP_LIST: group } = await ask('CG_YUNYING_GROUP_LIST', { panelID: 45 });
  const { id, red } = group.list.find(({ panelID }) => panelID === 3073)!;
  const { card } = (await ask('CG_ABS_ACT_GET', { id })).GC_TEQUAN_CARD_QUERY;
  expect([red, card.isReward, card.leftDays]).toEqual([1, 0, 3]);
  // The second claim finds the trial used up, so nothing at all comes back.
  expect(await ask('CG_ABS_ACT_GET', { id })).toEqual({});
});

test('who buys a card has its gifts at once, and one more reward a day', async () => {
  const { ask } = await enter('new buyer');
  const { GC_YUNYING_GROUP_LIST: group } = await ask('CG_YUNYING_GROUP_LIST', { panelID: 45 });
  const id = group.list.find(({ panelID }) => panelID === 90)!.id;
  const { GC_LIFE_QUERY: card } = await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id });
  takeOrder(new URLSearchParams({ account: 'new buyer', payid: String(card.buyItem[0].buyID) }));
  const { GC_LIFE_QUERY: bought } = await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id });
  // The state goes from 2 straight to 1, since the sweeping card has no daily reward that could
  // wait.
  expect([card.state, bought.state]).toEqual([2, 1]);
  expect((await ask('CG_BATTLE_MOPUP_QUERY')).GC_BATTLE_MOPUP_QUERY.vip).toBe(1);
});

test.each([
  [88, 60],
  // Who has paid that much has VIP level 3.
  [87, 345],
])('what month card %i brings each day comes by mail', async (panelID, ingots) => {
  const account = `new subscriber ${panelID}`;
  const { ask } = await enter(account);
  const { GC_YUNYING_GROUP_LIST: group } = await ask('CG_YUNYING_GROUP_LIST', { panelID: 45 });
  const { id } = group.list.find(event => event.panelID === panelID)!;
  // Asks anew at each call, as the orders below change the card.
  const card = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_TEQUAN_CARD_QUERY.card;
  const order = new URLSearchParams({ account, payid: String((await card()).buyItem.buyID) });
  // The second order renews the card: 30 + 30 = 60 days. The mail of the day must still come only
  // once, so nothing may be left in the list after the first gift.
  for (const _ of [1, 2]) takeOrder(order);
  expect(await card()).toMatchObject({ buyCnt: 1, leftDays: 60 });
  const { list } = (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY;
  const [gift, ...more] = list.filter(({ uuid }) => uuid !== 'welcome');
  const { items } = (await ask('CG_MAIL_READ', { uuid: gift.uuid })).GC_MAIL_READ;
  expect([items[0].cnt, more]).toEqual([ingots, []]);
});
