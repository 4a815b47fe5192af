/*
 * Checks the offer dialog from both ends: first the page, fed with made-up messages, then the real
 * server rules. The page tests open the dialog through show and feed it with tell, where a status
 * of 0, 1 or 2 stands for closed, ready or taken. The calls to sent between steps drop earlier
 * messages, so that each check sees only what its own step caused.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import { takeOrder } from '../../shop/server';
import '../EventHandler';
import { FirstChargePage } from './FirstChargePage';
import { SuperFirstChargePanel } from './SuperFirstChargePanel';

const { instance: dialog } = SuperFirstChargePanel;
const { instance: page } = FirstChargePage;

/**
 * Three offers make the page open at index 2, which is event 13, because the dialog begins at
 * list.length - 1.
 */
const list = [11, 12, 13].map(id => ({ id, panelID: 50, name: `礼${id}` }));
const day = (status: number, item = 205_011) => ({ status, items: [{ id: item, cnt: 50, name: '碎片' }] });
const tell = (actID: number, ...days: ReturnType<typeof day>[]) =>
  receive('GC_FIRST_CHARGE_GIFT_QUERY', { actID, list: days, model: 205_011, buyItem: { buyID: 3, cost: 6 } });

/**
 * The list arrives inside the callback, after the panel was asked for, since the dialog needs its
 * events before it can choose an offer.
 */
async function show(offers = list): Promise<void> {
  await open(page, () => {
    PanelManager.open(50, [1]);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 50, list: offers });
  });
}

test('the greatest offer comes first, and pays out day by day once it is bought', async () => {
  await show();
  expect([dialog.curIndex, page.actID]).toEqual([2, 13]);
  // News of event 12 while 13 is chosen must be dropped, so the page stays hidden.
  tell(12, day(1), day(0));
  expect(page.ui.visible).toBe(false);
  tell(13, day(0), day(0));
  const seen = () => page.ui.list.cells.slice(0, 2).map(row => [row.txtClosed.visible, row.claim.visible]);
  expect([seen(), page.ui.pay.imgBought.visible, page.ui.txtTip.visible]).toEqual([
    [
      [true, false],
      [true, false],
    ],
    false,
    false,
  ]);
  // One ready day is enough to count as bought. The second row then shows neither the closed label
  // nor a button.
  tell(13, day(1), day(0));
  expect([seen(), page.ui.pay.imgBought.visible]).toEqual([
    [
      [false, true],
      [false, false],
    ],
    true,
  ]);
  // The dialog is still coming in.
  pass(300);
  sent();
  tap(page.ui.list.cells[0].claim.btnGet);
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 13, index: 0, subIndex: 0, cnt: 0 }]]);
});

// The ids sit on the edges of the ranges: 1524 to 1541 lead to confidant and 1568 is the last for
// mount, while 1523, 1542 and 1569 take the plain body.
test.each([
  [1523, '205011'],
  [1524, 'confidant/205011'],
  [1541, 'confidant/205011'],
  [1542, '205011'],
  [1556, 'mount/205011'],
  [1568, 'mount/205011'],
  [1569, '205011'],
])('what stands there for reward %i is %s', async (item, body) => {
  await show();
  tell(13, day(0, item));
  expect(page.ui.figure.body).toBe(body);
});

test('an offer that is paid out makes way for the others, even if the server goes on naming it', async () => {
  await show(list.slice(0, 2));
  sent();
  tell(12, day(2), day(2));
  // The list still names 11 and 12, yet the page must move on to 11 because every day of 12 is
  // taken.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 50, list: list.slice(0, 2) });
  await settle();
  expect(page.actID).toBe(11);
  tell(11, day(2));
  expect(dialog.inStage()).toBe(false);
  expect(sent().map(([name]) => name)).toEqual(['CG_YUNYING_GROUP_LIST', 'CG_ABS_ACT_DETAIL_QUERY']);
});

test('what is bought pays one day now, and the next tomorrow', async () => {
  const { ask } = await enter('new buyer');
  const { GC_YUNYING_GROUP_LIST: group } = await ask('CG_YUNYING_GROUP_LIST', { panelID: 50 });
  const [{ id }] = group.list;
  const { GC_FIRST_CHARGE_GIFT_QUERY: offer } = await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id });
  takeOrder(new URLSearchParams({ account: 'new buyer', payid: String(offer.buyItem.buyID) }));
  const take = async () => (await ask('CG_ABS_ACT_GET', { id })).GC_FIRST_CHARGE_GIFT_QUERY?.list.map(({ status }) => status);
  // The first claim takes day 0 and leaves the others closed. The second finds nothing ready, so
  // no offer is told and the result is undefined.
  expect([await take(), await take()]).toEqual([[2, 0, 0], undefined]);
});
