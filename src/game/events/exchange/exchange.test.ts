/*
 * Tests the exchange shops from both ends. The first test feeds server answers to each page and
 * reads back the texts it shows. The second plays a session on the server, earning coins by deeds
 * and then trying several purchases.
 */
import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { open, receive, settle, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { LongYuExchange2, MergeShopPanel } from './exchange';

test.each([
  [182, MergeShopPanel.instance, ['物1', '物5', '物2']],
  [226, LongYuExchange2.instance, ['物1', '物2', '物5']],
] as const)('the shop %s has its own order, and tells discounts and limits', async (panelID, page, names) => {
  const list = [{ id: 18, panelID }];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  // The list comes neither by id nor with the sold-out goods last, so the page has to make either
  // order: 物2 has none left and goes last in 182, but stays between 1 and 5 in 226.
  const absActShop = [
    { id: 2, cnt: 0, item: { name: '物2' } },
    { id: 5, cnt: 1, item: { name: '物5' } },
    { id: 1, cnt: 3, item: { name: '物1' }, zhekou: 75, needItem: { id: 344, cnt: 30 } },
  ];
  receive('GC_ABS_ACT_ITEM_EXCHANGE_QUERY', { panelID, absActShop, absActCake: { id: 344 }, leftTime: 60 });
  await settle();
  const seen = texts(page.ui.shelves);
  expect(seen.filter(text => text.startsWith('物'))).toEqual(names);
  expect(seen).toEqual(expect.arrayContaining(['7.5折', '限购：3', '限购：0', '30']));
  // Who lacks coins can buy some without leaving the shop.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 344, itemData: [{ id: 344, cnt: panelID }] });
  // The count sent equals the panel's number, so the two cases expect different texts.
  expect(texts(page.ui.money)).toEqual([`${panelID}`]);
});

test('fights bring coins while a shop is open, and nothing is sold beyond its limit', async () => {
  const { ask, session } = await enter('new trader');
  session.state(Player).set(session, { LEVEL: 20 });
  await ask('CG_CHAT');
  did(session, 'march', 10);
  await ask('CG_CHAT');
  // Ten marches at 20 coins each.
  expect(countOf(session, 344)).toBe(200);
  const bought = async (cnt: number) =>
    (await ask('CG_ABS_ACT_GET', { id: 182_001, index: 1, cnt })).GC_ABS_ACT_GET !== undefined;
  // The first goods may be bought 10 times, so 11 is too many. After two are bought the limit
  // would still allow one more, but the 200 coins no longer suffice. The order matters, since each
  // purchase starts from what the former left.
  expect([await bought(11), await bought(-1), await bought(2), await bought(1)]).toEqual([false, false, true, false]);
});
