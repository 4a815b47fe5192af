/*
 * Checks the funds from both ends. The first three tests drive the client's panels with made-up
 * server messages and compare the requests that come out. The last one talks to the game's own
 * server code and moves the clock from day to day. In the client tests sent() hands over the
 * requests since its last call, so an extra or a missing call shifts what the next expectation
 * sees.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert, PanelManager, RapidScrollView } from '../../../ui';
import { takeOrder } from '../../shop/server';
import { FundMainPanel } from '../containers';
import '../EventHandler';
import { Superfund2Panel, SuperfundPanel } from './SuperfundPanel';
import { SuperfundRewardPanel } from './SuperfundRewardPanel';

const { instance: gifts } = SuperfundRewardPanel;
/**
 * The event ids are 670 and 680, which is how the requests below show which fund they are for.
 */
const list = [67, 68].map(panelID => ({ id: panelID * 10, panelID, name: '基金' }));
const item = { id: 102, cnt: 250 };

/**
 * Opens the page through its panel number, as a link does, then supplies the list of events.
 */
async function show(page: SuperfundPanel, panelID: number): Promise<void> {
  await open(page, () => {
    PanelManager.open(panelID);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 44, list });
  });
  // The dialog is still coming in.
  pass(300);
  // Drops the requests made while opening, so that a test sees just its own.
  sent();
}
/**
 * The position in states gives the day: [2, 1, 0] means day 1 is taken, day 2 is ready and day 3
 * is still to come.
 */
const tell = (panelID: number, canBuy: number, states: number[] = []) =>
  receive('GC_SUPER_FUND_QUERY', {
    data: {
      panelID,
      canBuy,
      list: states.map((isGet, i) => ({ day: i + 1, reward: item, isGet })),
      buyItem: { buyID: 9, cost: 68 },
    },
  });

test('a day that has come is claimed by a tap, the others are not', async () => {
  const page = SuperfundPanel.instance;
  await show(page, 67);
  // An answer for the other fund must not fill this page, which therefore stays hidden.
  tell(68, 2, [1, 1, 1]);
  expect(page.ui.visible).toBe(false);
  tell(67, 2, [2, 1, 0]);
  const [taken, ready, later] = page.ui.list.cells;
  // The ready day is tapped twice, yet one claim may go out. The request counts days from 1, hence
  // index 2.
  for (const { day } of [taken, later, ready, ready]) day.cell.emit('click');
  expect(sent().filter(([name]) => name === 'CG_ABS_ACT_GET')).toEqual([
    ['CG_ABS_ACT_GET', { id: 670, index: 2, subIndex: 0, cnt: 0 }],
  ]);
});

test('who lacks the lifetime card is led to it', async () => {
  const page = Superfund2Panel.instance;
  await show(page, 68);
  // A canBuy of 0 means that the card is missing, so the pay button asks a question instead of
  // starting a purchase.
  tell(68, 0);
  tap(page.ui.pay.btnPay);
  await open(Alert.instance);
  expect(sent()).toEqual([]);
  tap(Alert.instance.ui.btnConfirm);
  expect(sent()).toEqual([['CG_YUNYING_GROUP_LIST', { panelID: 45 }]]);
  // Once he has bought it, the fund below is for sale.
  receive('GC_LIFE_QUERY', { state: 0 });
  // The news of the card makes the fund ask for its own state again, since canBuy may have
  // changed.
  expect(sent()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', { absActID: 680 }]]);
  tell(68, 1);
  FundMainPanel.instance.close();
});

test('gifts for all come in their order, and the fund learns of a claim', async () => {
  await show(SuperfundPanel.instance, 67);
  tell(67, 1);
  tap('btnFuli');
  expect(sent()).toEqual([['CG_SUPER_FUND_FULI_QUERY', { absActID: 670 }]]);
  // Needs 10, 20 or 30 buyers, depending on the id.
  const gift = (id: number, state: number) => ({ id, needCnt: id * 10, state, items: [item] });
  await open(gifts, () =>
    receive('GC_SUPER_FUND_FULI_QUERY', { panelID: 67, buyCnt: 25, leftTime: 60, list: [gift(1, 2), gift(2, 0), gift(3, 1)] }),
  );
  pass(300);
  // Reads the order from the list's data, not from the drawn rows.
  const order = () => (gifts.ui.panelGifts.getComponent(RapidScrollView)!.getListData() as { id: number }[]).map(({ id }) => id);
  // The ready gift comes first, then the one still to be reached, then the taken one. The count
  // shown stops at the need: 25 buyers give 20/20 for gift 2.
  expect([order(), texts(gifts.ui.panelGifts).filter(text => text.startsWith('('))]).toEqual([
    [3, 2, 1],
    ['(25/30)', '(20/20)', '(10/10)'],
  ]);
  const [, , , buttons] = gifts.ui.panelGifts.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  for (const _ of [1, 2]) tap(buttons.find('btnGet')!);
  expect(sent()).toEqual([['CG_SUPER_FUND_FULI_GET', { absActID: 670, id: 3 }]]);
  // A claim from the other fund changes nothing here. The next message marks gift 3 as taken and
  // moves it to the end.
  receive('GC_SUPER_FUND_FULI_GET', { panelID: 68, id: 2 });
  receive('GC_SUPER_FUND_FULI_GET', { panelID: 67, id: 3 });
  expect(order()).toEqual([2, 1, 3]);
  tap('btnClose');
  expect(sent()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', { absActID: 670 }]]);
});

test('a fund pays at once, and then for each day on which the player comes', async () => {
  const { ask, session } = await enter('new investor');
  const { list: funds } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 44 })).GC_YUNYING_GROUP_LIST;
  const { id } = funds.find(({ panelID }) => panelID === 67)!;
  const state = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_SUPER_FUND_QUERY.data;
  const { buyItem, list: days } = await state();
  // The order is placed twice, and the checks below expect the state of a single purchase.
  for (const _ of [1, 2]) takeOrder(new URLSearchParams({ account: 'new investor', payid: String(buyItem.buyID) }));
  const claimed = async (day: number) => (await ask('CG_ABS_ACT_GET', { id, index: day })).GC_ABS_ACT_GET?.item.length ?? 0;
  // The calls run in this order: day 1 pays once and not again, day 2 has not come, and day 0 does
  // not exist.
  expect([(await state()).canBuy, await claimed(1), await claimed(1), await claimed(2), await claimed(0)]).toEqual([
    2, 1, 0, 0, 0,
  ]);
  for (let day = 2; day <= days.length; day++) {
    // Moves the clock on by 24 hours. The comparison after it lets the session notice the new day
    // and count the visit.
    vi.setSystemTime(Date.now() + 86_400_000);
    session.compare();
    expect(await claimed(day)).toBe(1);
  }
  // The last claim ended the fund, so it is for sale again.
  expect((await state()).canBuy).toBe(1);
});
