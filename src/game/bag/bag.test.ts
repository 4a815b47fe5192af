/*
 * Plays the bag's panels through from login to purchase. A test acts by taps or messages, lets the
 * answers arrive with settle, and then checks stores, panels, notices or what was sent. One login
 * serves the whole file, so the tests share a bag and use it up as they go; those that spend
 * things therefore mostly compare with a count taken beforehand.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { open, pass, play, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Msg } from '../../net';
import { Alert, BagData, CenterBroadcast, CommonBuyPanel, FuwenData, RewardCommonPanel, RewardPanel } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { BagUsePanel } from '../tip/BagUsePanel';
import { ItemInfoPanel } from '../tip/ItemInfoPanel';
import { BagBoxDetail } from './BagBoxDetail';
import { BagConfidentExchangePanel } from './BagConfidentExchangePanel';
import { BagExchangePanel } from './BagExchangePanel';
import { BagPanel } from './BagPanel';
import { BagTujianPanel } from './BagTujianPanel';
import { HeroAttrAddPanel } from './HeroAttrAddPanel';
import './ItemHandler';
import '../role/RoleHandler';
import '../roleSystem/RoleSystemHandler';

const bag = BagPanel.instance;
/**
 * The spy is not reset between tests, so they look at the last call alone.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');
const held = (id: number) => BagData.getGridDataByID(id)!;

beforeAll(async () => {
  await play();
  Msg.CG_ASK_LOGIN('1-someone', '', '', '', '', '', '');
  await settle();
});

// Reading the sent messages also empties the record, so each test starts with none of those before
// it.
beforeEach(() => void sent());

/** Does what the details of an item offer last: to use it, mostly. */
async function use(id: number): Promise<void> {
  await open(ItemInfoPanel.instance, () => BagUsePanel.show(held(id)));
  tap(ItemInfoPanel.instance.ui.btn1);
  await settle();
  pass(100);
}

// The server sends the bag in several parts, so a list that kept just one of them could leave a
// tab short.
test('a login brings bag and runes, in as many messages as it takes', () => {
  const tabs = [0, 1, 2, 3, 10].map(tab => BagData.getDatasByBagMainIndex(tab).length);
  expect(Math.min(...tabs)).toBeGreaterThan(5);
  expect(FuwenData.getDatasByType()).toHaveLength(24);
});

test('what is sold leaves the bag, and nobody sells more than he has', async () => {
  const [{ id }] = BagData.getDatasByBagMainIndex(0);
  const after = async (count: number) => {
    Msg.CG_BAG_ITEM_SELL(id, count);
    await settle();
    return BagData.getCountByID(id);
  };
  // The awaits run from left to right, so the second sale starts from what the first has left: 3 -
  // 2 = 1, then 1 - 1 = 0.
  expect([await after(2), await after(1)]).toEqual([1, 0]);
});

test('the bag is narrowed by colour or camp, and has its places also when they are empty', async () => {
  await open(bag, () => bag.show(bag.MAIN_TYPE_4));
  const { btnMainType, btnSubTab, btnTujian } = bag.ui;
  const shown = () => {
    // The cast reaches a member that the panel's type does not offer. Empty places are falsy
    // entries: size counts them, items leaves them out.
    const list = (bag as unknown as { list: { getListData(): (typeof BagData.datas)[number][] } }).list.getListData();
    return { size: list.length, items: list.filter(Boolean) };
  };
  expect([btnTujian.visible, shown().size]).toEqual([true, 25]);
  // Choice 6 takes in rarity 7 as well.
  btnSubTab.choose(6);
  expect(new Set(shown().items.map(item => item.rare))).toEqual(new Set([6, 7]));

  btnMainType.selectedIndex = bag.MAIN_TYPE_3;
  // A change of the main tab sets the filter back to 0, and the next choice of 3 means a camp, no
  // longer a colour.
  expect([btnTujian.visible, btnSubTab.chosen]).toEqual([false, 0]);
  btnSubTab.choose(3);
  expect(new Set(shown().items.map(item => item.camp))).toEqual(new Set([3]));
  expect(shown().items.length).toBeGreaterThan(5);
});

test('fragments become a hero, and the bag shows him', async () => {
  // From 50 to 99 pieces make exactly one hero at 50 each, hence one hero more and 50 pieces fewer
  // below.
  const fragment = BagData.getDatasByBagMainIndex(2).find(({ id, cnt }) => id > 100_000 && cnt >= 50 && cnt < 100)!;
  const heroes = HeroData.getActiveHerosByID(fragment.id).length;
  const before = fragment.cnt;
  await open(bag);
  await use(fragment.id);
  expect(RewardCommonPanel.instance.inStage()).toBe(true);
  expect([HeroData.getActiveHerosByID(fragment.id).length, BagData.getCountByID(fragment.id)]).toEqual([heroes + 1, before - 50]);
});

test('out of a box the player takes what he chooses', async () => {
  // The box, and the one of its offers that is chosen below.
  const before = [1024, 207].map(BagData.getCountByID);
  await use(1024);
  const { panelChoices, numStep, btnExchange } = BagExchangePanel.instance.ui;
  // As many boxes may be opened at once as are held.
  expect(numStep.getMaxCount()).toBe(before[0]);
  tap(btnExchange);
  expect(toast).toHaveBeenLastCalledWith('未选择兑换物品');
  // The second, of two boxes.
  const cells = panelChoices.childNamed('layer0')!.children;
  // The first tap chooses and opens no details; the second, on the same cell, does open them.
  tap(cells[1]);
  pass(20);
  expect(ItemInfoPanel.instance.inStage()).toBe(false);
  tap(cells[1]);
  await settle();
  expect(ItemInfoPanel.instance.inStage()).toBe(true);
  ItemInfoPanel.instance.close();
  numStep.setCount(2);
  tap(btnExchange);
  await settle();
  // Two boxes are gone, and at 10 pieces for each the item grows by 20.
  expect([1024, 207].map(BagData.getCountByID)).toEqual([before[0] - 2, before[1] + 20]);
});

test('a keepsake that the player has is not to be had again', async () => {
  await use(1033);
  const { panelChoices, btnExchange } = BagConfidentExchangePanel.instance.ui;
  const [had, other] = panelChoices.childNamed('layer0')!.children;
  const before = BagData.getCountByID(8002);
  // This one is held already, so its status is 0: the tap shows its details and leaves the button
  // disabled.
  tap(had);
  await settle();
  ItemInfoPanel.instance.close();
  expect(btnExchange.disabled).toBe(true);
  tap(other);
  tap(btnExchange);
  await settle();
  expect([before, BagData.getCountByID(8002)]).toEqual([0, 1]);
});

test('a look into a box shows what may be in it; heroes stand by camp', async () => {
  // The first is a chest of mixed goods, the second offers heroes alone, so different panels are
  // expected to show them.
  for (const [id, shows] of [
    [1004, RewardPanel.instance],
    [1025, BagBoxDetail.instance],
  ] as const) {
    await open(ItemInfoPanel.instance, () => BagUsePanel.show(held(id)));
    Msg.CG_SUIPIAN_HERO_SUMMON_QUERY(id);
    await settle();
    // The details give way to the panel that shows the contents.
    expect([shows.inStage(), ItemInfoPanel.instance.inStage()]).toEqual([true, false]);
  }
  const { btnTab, btnUse } = BagBoxDetail.instance.ui;
  expect([btnTab.chosen, btnUse.visible]).toEqual([3, false]);
});

test('a potion makes heroes stronger', async () => {
  // The strongest hero is the first to drink and gains attack, so the highest power has to rise.
  const power = () => Math.max(...HeroData.getActiveHeros().map(({ zhandouli }) => zhandouli));
  const before = power();
  await use(1123);
  expect(texts(HeroAttrAddPanel.instance.ui)).toContain('攻击+30');
  expect(power()).toBeGreaterThan(before);
});

test('the book asks for each rarity once, and shows only the chosen one', async () => {
  const book = BagTujianPanel.instance;
  await open(book);
  await settle();
  book.ui.btnSubTab.choose(2);
  // An answer for rarity 6 while 2 is chosen must not disturb the list.
  receive('GC_EQUIP_BOOK_QUERY', { rare: 6, list: [1, 2].map(id => ({ id, equip: [{ rare: 6 }] })) });
  await settle();
  book.ui.btnSubTab.choose(1);
  // Three showings, 1, 2 and 1 again, make two queries, since the first answer is kept.
  expect(sent().map(([, fields]) => fields)).toEqual([{ rare: 1 }, { rare: 2 }]);
});

test('diamonds that have gone meanwhile buy nothing', async () => {
  Msg.CG_ITEM_COMMON_BUY_QUERY(132);
  await settle();
  pass(300);
  const dialog = CommonBuyPanel.instance;
  expect(dialog.ui.numberStep1.getMaxCount()).toBe(99);
  dialog.ui.numberStep1.setCount(99);
  // Cuts the balance to 30 behind the open dialog, where 99 are still chosen.
  receive('GC_ROLE_ATTR', { attrs: [{ key: 5, value: 30 }] });
  // Drops what was sent so far, so that the check below covers the tap alone.
  sent();
  tap(dialog.ui.btnSure);
  expect([sent(), toast.mock.lastCall]).toEqual([[], ['元宝不足']]);
  receive('GC_BAG_NORMB', {});
  await settle();
  expect(Alert.instance.inStage()).toBe(true);
});
