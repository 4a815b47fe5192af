/*
 * Tests the shop from both ends: first the panel, fed with messages made up here, then the
 * server's own answers to a player's requests.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero, ItemDefine } from '../../../core';
import { type GoodsCell, PanelManager } from '../../../ui';
import '../../shop/ShopDefine';
import '../EventHandler';
import { OwnShopPanel } from './OwnShopPanel';

const panel = OwnShopPanel.instance;
const ID = 8090_001;
beforeEach(() => vi.stubEnv('EVENTS', 'all'));

test('what is left stands first, and what is sold out or too good yet can not be bought', async () => {
  // Between no demand and the 2000 that two of the goods ask for, so those two are locked.
  vi.spyOn(Hero, 'getAttr').mockReturnValue(1000);
  const goods = (index: number, more: object) => ({
    index,
    item: { id: 102, name: `货${index}` },
    costItem: [{ id: 102, cnt: 5 }],
    ...more,
  });
  await open(panel, () => {
    PanelManager.open(8090);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 8090, list: [{ id: 3, panelID: 8090 }] });
    receive('GC_OWNSHOP_QUERY', {
      limitBuy: 3,
      dayState: 1,
      items: [
        goods(1, { maxCanBuy: 2, nowCnt: 2 }),
        goods(2, { maxCanBuy: 5, order: 3, needZhanDouLi: 2000 }),
        goods(3, { maxCanBuy: 1, order: 1, costItem: [], BuyItem: [{ buyID: 8, cost: 30 }] }),
        goods(4, {}),
        goods(5, { maxCanBuy: 1, order: 5, needZhanDouLi: 2000, costItem: [], BuyItem: [{ buyID: 9, cost: 30 }] }),
      ],
    });
  });
  pass(500);
  const { list, btnDay } = panel.ui;
  const cells = list.cells.map(cell => (cell as unknown as { goods: GoodsCell }).goods);
  // Goods 3, 2 and 5 can still be bought and follow their order of 1, 3 and 5. Goods 1 is sold out
  // and goods 4 has no limit, so both come after, by index.
  expect(cells.map(cell => texts(cell).join())).toEqual([
    '货3,每周限购:0/1,￥30',
    '货2,战力2000解锁,5',
    '货5,战力2000解锁,￥30',
    '货1,每周限购:2/2,5',
    '货4,5',
  ]);
  // Empties the record, so that only what the taps send is compared.
  sent();
  // Of these four only the first may ask for anything: the next two are locked and the fourth is
  // sold out. The fifth is left untapped, as nothing holds it back.
  for (const cell of cells.slice(0, 4)) tap(cell.txtName);
  tap(btnDay);
  // The second tap must not send a second request.
  tap(btnDay);
  expect(sent()).toEqual([
    ['CG_BUY_CHECK', { buyID: 8 }],
    ['CG_OWNSHOP_DAY_REWARD', { absActID: 3 }],
  ]);
  receive('GC_OWNSHOP_DAY_REWARD', {});
  expect(btnDay.visible).toBe(false);
});

test('the server sells no more than the limit, and gives one gift a day', async () => {
  const { ask, session } = await enter('shopper');
  const { ITEM_ZHAOJINLIN: ORDER, ITEM_ZUANSHI } = ItemDefine;
  give(session, [[ITEM_ZUANSHI, 10_000]]);
  const before = countOf(session, ORDER);
  // The limit is 5. The first 3 are sold, 3 more would make 6, -1 is no count, 2 fill the limit,
  // and the last 1 is over it.
  for (const subIndex of [3, 3, -1, 2, 1]) await ask('CG_ABS_ACT_GET', { id: ID, index: 0, subIndex });
  expect(countOf(session, ORDER) - before).toBe(5);
  const rewards = [await ask('CG_OWNSHOP_DAY_REWARD'), await ask('CG_OWNSHOP_DAY_REWARD')].map(
    told => 'GC_OWNSHOP_DAY_REWARD' in told,
  );
  expect(rewards).toEqual([true, false]);
});
