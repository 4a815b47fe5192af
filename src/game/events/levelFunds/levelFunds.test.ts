/*
 * Tests the fund with two shares from both ends. The first test feeds made-up answers to the page
 * and reads back its order and texts; the second plays against the server and counts the items
 * that each claim brings.
 */
import { expect, test } from 'vitest';
import { open, receive } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager, RapidScrollView } from '../../../ui';
import { takeOrder } from '../../shop/server';
import '../EventHandler';
import { FundPanel } from './FundPanel';

const { instance: page } = FundPanel;
/**
 * Event numbers are ten times the panel's, so tell can address either fund by its panel alone.
 */
const list = [8066, 8067].map(panelID => ({ id: panelID * 10, panelID, name: '基金' }));
const item = { id: 102, cnt: 5 };
const level = (id: number, freeState: number, state: number) => ({
  id,
  lv: id,
  freeState,
  state,
  lvReward: item,
  reward: [item],
});
const levels = [level(1, 2, 0), level(2, 1, 2), level(3, 0, 1)];
const tell = (panelID: number, fundFlag: number) =>
  receive('GC_TEQUAN_ZSJIJIN_QUERY', {
    absActID: panelID * 10,
    data: { fundFlag, lvRewardMsg: levels, desc: '题|值', buyItem: { buyID: 9, cost: 30 } },
  });
const order = () => (page.ui.panelLevels.getComponent(RapidScrollView)!.getListData() as { id: number }[]).map(({ id }) => id);

test('the page shows the chosen fund alone, and first what can be claimed', async () => {
  await open(page, () => {
    PanelManager.open(8067);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 44, list });
  });
  tell(8066, 1);
  // The answer was for event 80660 while 8067 was chosen, so the page must not appear.
  expect(page.ui.visible).toBe(false);
  tell(8067, 0);
  // Not bought, so the free states 2, 1, 0 decide: level 2 is ready, 3 still open, 1 taken.
  expect([order(), page.ui.txtTitle.text, page.ui.txtValue.text]).toEqual([[2, 3, 1], '题', '值']);
  tell(8067, 1);
  expect(order()).toEqual([3, 1, 2]);
});

test('each level gives its free reward once, and the others once the fund is bought', async () => {
  const { ask } = await enter('grown investor');
  const { list: funds } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 44 })).GC_YUNYING_GROUP_LIST;
  const { id } = funds.find(({ panelID }) => panelID === 8067)!;
  const { data } = (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_TEQUAN_ZSJIJIN_QUERY;
  const claimed = async (index: number) => (await ask('CG_ABS_ACT_GET', { id, index })).GC_ABS_ACT_GET?.item.length ?? 0;
  // Level 30 pays its free reward once, and level 90 is still out of the player's reach.
  expect([await claimed(30), await claimed(30), await claimed(90)]).toEqual([1, 0, 0]);
  takeOrder(new URLSearchParams({ account: 'grown investor', payid: String(data.buyItem.buyID) }));
  // Level 30 now gives just its two paid items, as the free one is gone. Level 40, untouched so
  // far, gives all three at once.
  expect([await claimed(30), await claimed(30), await claimed(40), await claimed(90)]).toEqual([2, 0, 3, 0]);
});
