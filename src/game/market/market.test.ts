/*
 * Tests the market's signs and the shop behind them. The tests feed server messages by hand and
 * look at what the panels show or send, apart from the last one, which logs in and lets the server
 * answer. Both panels are shared instances, so what one test leaves behind can reach the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { find, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Global, Hero } from '../../core';
import { BagData } from '../../ui';
import { features } from '../features';
import { ShopPanel } from '../shop/ShopPanel';
import { ZahuopuPanel } from './ZahuopuPanel';
import './StockMarketHandler';
import '../shop/ShopHandler';
import '../roleSystem/RoleSystemHandler';

const market = ZahuopuPanel.instance;
const shop = ShopPanel.instance;
const open307 = [307, 313, 315].map(id => ({ id, isOpen: 1 }));

/** Opens the market with the goods of a shop. */
async function enter(fields: Parameters<typeof receive<'GC_SHOP_QUERY'>>[1], tab = 0): Promise<void> {
  receive('GC_ROLESYSTEM_QUERY', { list: open307 });
  await open(market, () => market.show(tab));
  // Opening sends requests of its own; they are dropped here, so that a test sees just what it
  // causes.
  sent();
  receive('GC_SHOP_QUERY', { shopType: tab + 1, ...fields });
  await settle();
}

beforeEach(() => {
  market.close();
  // Long enough for the toasts of the test before to go.
  pass(5000);
});

test('signs hang below one another, and those of what is closed leave no gap', async () => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4 };
  receive('GC_ROLESYSTEM_QUERY', { list: open307.map(({ id }) => ({ id, isOpen: Number(id === 313) })) });
  await open(market, () => market.show());
  const seen = () => market.ui.btnTab.items.flatMap(({ visible, y }) => (visible ? [y] : []));
  // Signs are 142 apart, and one that is closed takes no room.
  expect([seen(), market.ui.imgZs.y]).toEqual([[0, 142], 282]);
  receive('GC_JIESHI_ENTER_QUERY', { paiFangOpen: 1 });
  expect(seen()).toEqual([0, 142, 284]);
  // 4 is the bit for the second sign's dot and 2 for the first's, as newsOf packs them on the
  // server.
  receive('GC_SHOP_DOT', { dotList: 4 });
  const news = () => [market.ui.iconRed1.visible, market.ui.iconRed2.visible];
  expect(news()).toEqual([false, true]);
  // Told while nobody looks.
  market.close();
  receive('GC_SHOP_DOT', { dotList: 2 });
  await open(market, () => market.show());
  expect([news(), texts(Global.broadcastLayer)]).toEqual([[true, false], []]);
});

test('only goods of the shop that was asked for come into the market', async () => {
  await enter({ freeCnt: 1, freeMax: 3 });
  expect([shop.inStage(), shop.ui.txtCnt.text]).toEqual([true, '(1/3)']);
  // Shop 5 wasn't asked for, so the refresh below still goes to shop 1.
  receive('GC_SHOP_QUERY', { shopType: 5, freeCnt: 2 });
  tap('btnRefresh');
  expect(sent()).toEqual([['CG_SHOP_REFRESH', { shopType: 1 }]]);
  tap('item1');
  expect(sent().map(([name]) => name)).toEqual(['CG_SHOP_QUERY', 'CG_SHOP_ACTIVE_QUERY']);
  // A late answer for the shop just left keeps its goods hidden behind boxStore; the one for shop
  // 2 clears it away.
  receive('GC_SHOP_QUERY', { shopType: 1 });
  expect(shop.ui.boxStore.visible).toBe(true);
  receive('GC_SHOP_QUERY', { shopType: 2 });
  expect(shop.ui.boxStore.visible).toBe(false);
});

test('who has not got enough, or no refresh left, is told so; the question can be switched off', async () => {
  const paid = { refreshItemID: 110, refreshItemCnt: 5, diamondMax: 10 };
  const toasts = () => texts(Global.broadcastLayer);
  BagData.GC_BAG_LIST([], 1);
  // 10 of 10 paid refreshes are used, so the player hears of the limit and not of the empty bag.
  await enter({ ...paid, diamondCnt: 10 });
  tap('btnRefresh');
  expect(toasts()).toEqual(['今日刷新次数已用完']);
  pass(5000);
  receive('GC_SHOP_QUERY', { shopType: 1, ...paid });
  tap('btnRefresh');
  await settle();
  pass(500);
  // Switches the question off. Cancelling keeps that choice, so the next tap goes straight to the
  // shortage.
  tap('btnLogin');
  tap('btnCancel');
  expect(sent()).toEqual([]);
  tap('btnRefresh');
  expect(toasts()).toEqual(['消耗品不足']);
  // A refresh that costs 0 goes through even with an empty bag.
  receive('GC_SHOP_QUERY', { shopType: 1, ...paid, refreshItemCnt: 0 });
  tap('btnRefresh');
  expect(sent()).toEqual([['CG_SHOP_REFRESH', { shopType: 1 }]]);
});

test('a shop that is not built yet leaves the player in the first one', async () => {
  const { StockPanel } = features;
  // Plays a market without the exchange. It is put back below, because `features` is shared.
  features.StockPanel = undefined;
  await enter({}, 2);
  expect(market.ui.btnTab.selectedIndex).toBe(0);
  features.StockPanel = StockPanel;
});

test('what is bought arrives, and a refresh brings other goods', async () => {
  await logIn();
  await open(market, () => market.show());
  await settle();
  const names = () => texts(shop.ui.scroll).join();
  const before = names();
  tap(find('goods'));
  await settle();
  pass(500);
  tap('btnSure');
  await settle();
  // One of the limited number has been bought.
  expect(names()).toContain('限购:1/');
  tap('btnRefresh');
  await settle();
  expect(names()).not.toBe(before);
});
