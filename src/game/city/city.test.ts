/*
 * Plays the city's managers, dialogs, rows and map against a harness: receive feeds in a server
 * message, pass lets time go by, tap presses a button, and texts or sent tell what came of it. The
 * panels and managers are shared single instances, so state outlives a test; the hook before each
 * test sends a known stock of 900 and 901 afresh. Most tests feed in records by hand, while the
 * last one logs in to a local server and walks from a tap on the map to a finished building.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loadScenes, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Global, Hero } from '../../core';
import { type Building, type HeroSimple, Msg, Product } from '../../net';
import { Alert, BagData, CommonGetPanel, signals } from '../../ui';
import { features } from '../features';
import './BusinessHandler';
import { BuildBodyListPanel } from './create/BuildBodyListPanel';
import { BuildCreatePanel } from './create/BuildCreatePanel';
import { MapRoleManager } from './MapRoleManager';
import { BuildMapPanel } from './map/BuildMapPanel';
import { ProductManager } from './ProductManager';
import { BuildHeroItem } from './widgets/BuildHeroItem';
import { BuildProductItem } from './widgets/BuildProductItem';
import { ProductItem } from './widgets/ProductItem';

const notices = () => texts(Global.broadcastLayer);
const stock = (id: number, num: number) => ({ id, icon: id, name: `货${id}`, num, type: 1 });
const building = (id: number, more = {}) => ({
  id,
  name: `楼${id}`,
  lv: 1,
  body: '103',
  worth: 100,
  speed: 3,
  product: 900,
  ...more,
});

Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4 };

// Starts from 12345 of product 900 and 50 of 901, numbers that the tests below count on. The four
// seconds let a notice from an earlier step run out.
beforeEach(() => {
  receive('GC_BUSINESS_PRODUCT', { list: [stock(900, 12345), stock(901, 50)] });
  receive('GC_BUSINESS_QUERY', {});
  pass(4000);
});
afterEach(() => {
  features.BuildInfoPanel = undefined;
});

test('only a city that is worth more than before is announced', () => {
  // Building 2 adds 10 to each sum, so 100, 150, 150 and 90 become 110, 160, 160 and 100. Just the
  // step from 110 to 160 is told; the first sum, an equal one and a lower one stay silent. The
  // notice is read before time passes, and is gone by the next round.
  const worth = (value: number) => {
    receive('GC_BUSINESS_QUERY', { buildingList: [building(1, { worth: value }), building(2, { worth: 10 })] });
    const told = notices().includes('产值');
    pass(4000);
    return [ProductManager.totalWorth, told];
  };
  expect([100, 150, 150, 90].map(worth)).toEqual([
    [110, false],
    [160, true],
    [160, false],
    [100, false],
  ]);
});

test('what is missing of a cost, made by the city or kept in the bag, in its order', () => {
  vi.spyOn(BagData, 'getCountByID').mockImplementation(id => (id === 230 ? 4 : 0));
  // With 50 of 901 in stock, 51 is one too many; 12345 of 900 is exactly enough, and of 230 the
  // bag holds 4 of 5. The result keeps the order of the cost, and leaves out 950 although the bag
  // reports 0 of it.
  const cost = [
    { id: 901, cnt: 51 },
    { id: 900, cnt: 12345 },
    { id: 230, cnt: 5 },
    { id: 950, cnt: 1 },
  ];
  expect(ProductManager.getNeedAddItemList(cost)).toEqual([cost[0], cost[2]]);
  vi.restoreAllMocks();
});

test('how fast a product comes: not at all where no building makes it', () => {
  receive('GC_BUSINESS_QUERY', { buildingList: [building(3)], army: [{ id: 14 }] });
  // Building 3 makes 900 at speed 3. Product 901 is in stock but nobody makes it, which gives
  // undefined and not 0. The method is handed over bare, so it must work without its receiver.
  expect([900, 901, 999].map(ProductManager.getSpeedByIcon)).toEqual([3, undefined, undefined]);
});

/**
 * Both needs are 60, so the starting stock covers 900 and leaves 901 short by 10.
 */
const site = {
  id: 3,
  name: '打谷场',
  unlockNeed: [
    { id: 900, icon: 900, cnt: 60 },
    { id: 901, icon: 901, cnt: 60 },
  ],
  limit: [{ cmd: 'tech', name: '营造法式' }],
};

test('a building is created when nothing is missing, and the dialog closes when it stands', async () => {
  const dialog = BuildCreatePanel.instance;
  await open(dialog, () => receive('GC_BUSINESS_INFO', { buildingInfo: site }));
  const { ui } = dialog;
  const { good, bad } = signals();
  const costs = () => [1, 2].map(slot => [ui[`txtNeed${slot}`].text, ui[`txtNeed${slot}`].color]);
  expect([1, 2, 3, 4].map(slot => ui[`boxNeed${slot}`].visible)).toEqual([true, true, false, false]);
  expect(texts(ui)).toEqual(expect.arrayContaining(['打谷场', '开发技术“营造法式”']));
  expect(costs()).toEqual([
    ['1.234万/60', good],
    ['50/60', bad],
  ]);
  // Drops what was sent before, so that the next reading tells what the tap caused.
  sent();
  tap(ui.btnCreate);
  await settle();
  expect([CommonGetPanel.instance.inStage(), sent().some(([name]) => name === 'CG_BUSINESS_OP')]).toEqual([true, false]);
  CommonGetPanel.instance.close();

  // The open dialog redraws its costs when the stock changes. Holding exactly 60 of 60 counts as
  // enough.
  receive('GC_BUSINESS_PRODUCT', { list: [stock(901, 60)] });
  expect(costs()[1]).toEqual(['60/60', good]);
  tap(ui.btnCreate);
  tap(ui.btnCreate);
  // Two taps make one message, because askOnce holds back the second while the first awaits its
  // answer.
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 3, op: 1, param: '' }]]);
  const details = vi.fn();
  features.BuildInfoPanel = { GC_BUSINESS_INFO: details } as never;
  // Of two equal answers one reaches the details panel; the other belongs to the dialog, which
  // closes.
  for (let answer = 0; answer < 2; answer++) receive('GC_BUSINESS_INFO', { buildingInfo: { id: 3 } });
  expect([dialog.inStage(), details.mock.calls.length]).toEqual([false, 1]);
});

test('the looks of a building, with the levels that have them', async () => {
  await open(BuildBodyListPanel.instance, () => BuildBodyListPanel.instance.show({ id: 3 }));
  expect(texts(BuildBodyListPanel.instance.ui)).toEqual(expect.arrayContaining(['打谷场', '1级-9级', '太仓', '60级-200级']));
});

test('counters and rows show what there is of a product, and how fast it comes', async () => {
  await loadScenes('component/ProductItem', 'build/BuildProductItem');
  const counter = new ProductItem();
  counter.setType(902);
  expect(texts(counter)).toEqual(['0']);
  receive('GC_BUSINESS_PRODUCT', { list: [stock(902, 20000)] });
  expect(texts(counter)).toEqual(['2万']);
  counter.destroy();

  // Product 901 has a building with speed 0 and 902 has none: both rows read 0 for speed and for
  // worth, although building 4 carries a worth of 100.
  receive('GC_BUSINESS_QUERY', { buildingList: [building(3), building(4, { product: 901, speed: 0 })] });
  const row = new BuildProductItem();
  // One row is filled again and again, so the figures of 900 must not linger when 901 follows.
  const shown = (id: number) => {
    row.setData(Object.assign(new Product(), stock(id, 7)));
    return [row.txtSpeed.text, row.txtWorth.text];
  };
  expect([900, 901, 902].map(shown)).toEqual([
    ['3/秒', '100'],
    ['0', '0'],
    ['0', '0'],
  ]);
});

test('a hero serves where he is called, from another building only with consent', async () => {
  await loadScenes('build/BuildHeroItem');
  const addOrRemoveHero = vi.fn();
  features.BuildInfoPanel = { buildingInfo: { id: 3, product: 900 }, addOrRemoveHero } as never;
  const row = new BuildHeroItem();
  // He already serves in building 3, the one that the panel shows, so a tap acts at once. His
  // value of 500 reads as 5%.
  const hero = { id: 7, index: 2, body: '205012', rating: 4, buildID: 3, buildName: '粮仓', product: [{ key: 1, value: 500 }] };
  row.setData(hero as HeroSimple);
  expect([row.imgSelected, row.imgRecommend, row.imgRare, row.imgUsed].map(mark => mark.visible)).toEqual([
    true,
    true,
    true,
    true,
  ]);
  expect([row.txtInfo.text, row.txtInfo.color, row.txtValue.text]).toEqual(['粮食产速5%', '#40d87d', '']);
  row.addOrRemoveHero();
  expect(addOrRemoveHero.mock.calls).toEqual([[7, 2]]);

  row.setData({ ...hero, buildID: 4, product: [] as unknown } as HeroSimple);
  expect([row.imgSelected.visible, row.txtInfo.text]).toEqual([false, '']);
  // Now he serves in building 4: the tap opens a question, and the panel is not called a second
  // time until that is confirmed.
  await open(Alert.instance, () => row.addOrRemoveHero());
  expect(addOrRemoveHero).toHaveBeenCalledOnce();
  tap(Alert.instance.ui.btnConfirm);
  expect(addOrRemoveHero).toHaveBeenCalledTimes(2);
});

test('the local server lets a new city grow: a site is tapped, paid for and built, and its workers make wood', async () => {
  await logIn('new city');
  const map = BuildMapPanel.instance;
  await open(map, () => map.show());
  // Looked up anew on each call, so that it reads the current record even if an answer has
  // replaced it.
  const mill = () => MapRoleManager.buildingDataList.find(({ id }) => id === 4) as Building;
  expect([map.isGuideMap, mill().lock]).toEqual([true, 1]);

  // The place is still locked, so the tap asks the server about it and the create dialog opens on
  // the answer.
  tap(map.getBuildById(4)!.childNamed('boxEvent')!);
  await settle();
  pass(500);
  tap(BuildCreatePanel.instance.ui.btnCreate);
  await settle();
  expect([mill().lock, mill().speed, BuildCreatePanel.instance.inStage()]).toEqual([0, 2, false]);
  expect(ProductManager.getValueById(901)).toBeLessThan(500);
  Msg.CG_BUSINESS_OP(4, 5, '8');
  await settle();
  expect(mill().speed).toBe(10);
});
