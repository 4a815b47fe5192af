/*
 * Plays the building screen from outside: messages are fed in as if the server had answered,
 * buttons are tapped by name, and then the texts shown and the orders sent are compared. Calling
 * `sent()` also empties the record, which is why it often stands alone before a tap. The panel,
 * `Hero` and the storage are shared by the tests, so stocks are renewed before each one, cards and
 * stored choices are cleared after it, and a test that changes more puts it back itself. The last
 * test asks the local world instead.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroRecord, Roster } from '../../../../server/roster';
import type { Partly } from '../../../../server/session';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global, Hero, RoleAttr } from '../../../core';
import { pointer, stage, storage } from '../../../engine';
import type { BuildingInfo } from '../../../net';
import { CommonGetPanel } from '../../../ui';
import { ClickGuidePanel } from '../../guide/ClickGuidePanel';
import { HeroData } from '../../hero/HeroData';
import '../BusinessHandler';
import { looksOf } from '../create/looks';
import { BuildMapPanel } from '../map/BuildMapPanel';
import { City } from '../server';
import { BuildInfoPanel } from './BuildInfoPanel';
import { buildUpLevelSuccessPanel } from './buildUpLevelSuccessPanel';

const panel = BuildInfoPanel.instance;
/**
 * Stocks count in `num`, whereas prices made by `item` count in `cnt`.
 */
const stock = (id: number, num: number) => ({ id, icon: id, name: `货${id}`, num, type: 1 });
const item = (id: number, cnt: number) => ({ id, icon: id, cnt });
const asset = (id: number, lv: number, cost: number) => ({
  id,
  name: `物${id}`,
  lv,
  lvMax: 10,
  popCap: 2,
  needProduct: [item(cost, 5)],
});
/**
 * Of ten levels the things lack 6, 1 and 0, so raising them fully costs (6 + 1) × 5 = 35 pieces of
 * product 900 and none of 902.
 */
const mill = {
  id: 4,
  type: 1,
  name: '樵棚',
  level: 20,
  product: 901,
  productIcon: 901,
  pop: 20,
  popMax: 120,
  assetList: [asset(1, 4, 900), asset(2, 9, 900), asset(3, 10, 902)],
  limitPatch: [1, 15, 35],
};
const house = {
  id: 13,
  type: 2,
  name: '归义坊',
  level: 9,
  pop: 50,
  popMax: 90,
  speed: 3,
  houseInfo: [{ popNum: 7, popFlow: 5, auto: 1, needSpeedItem: item(322, 1), needAutoItem: item(900, 10) }],
};

/**
 * The answer has to arrive within the callback, because the panel does not open until its
 * building's details are there.
 */
const show = (info: Partly<BuildingInfo> & { id: number }) =>
  open(panel, () => {
    // Must come first: an answer about a building that was not asked for last opens nothing.
    panel.show(info.id);
    receive('GC_BUSINESS_INFO', { buildingInfo: info });
  });

Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 12 };
Hero.setAttrValue(RoleAttr.POP, 100);
BuildMapPanel.instance.techAutoZm = 1;

// Number 913 stands for the people free to work; later tests overwrite it, as they do 900.
beforeEach(() => receive('GC_BUSINESS_PRODUCT', { list: [stock(900, 100), stock(901, 50), stock(902, 0), stock(913, 40)] }));
// A card or a stored choice left behind would turn on raising many levels at once in the next
// test.
afterEach(() => {
  Object.assign(Hero, { monthCard: false, finalCard: false });
  for (const key of ['quickUpBuildLevel', 'quickUpAssertLevel', 'monthQuickUpStateu', 'finalQuickUpStateu']) storage.remove(key);
});

test('of two quick taps the last one counts, and what closes can be opened again meanwhile', async () => {
  panel.show(4);
  panel.show(13);
  receive('GC_BUSINESS_INFO', { buildingInfo: mill });
  await settle();
  expect(panel.inStage()).toBe(false);
  await open(panel, () => receive('GC_BUSINESS_INFO', { buildingInfo: house }));
  expect(panel.ui.txtBuildName.text).toBe('归义坊');

  // Reopens the panel 60 ms into its closing; the end of that closing must not take the new
  // building off the stage.
  panel.close();
  pass(60);
  await show(mill);
  pass(500);
  expect([panel.inStage(), panel.ui.boxBottom.bottom, panel.ui.txtBuildName.text]).toEqual([true, 0, '樵棚']);
});

// The price told for the house must not serve for the mill, so the first tap sends nothing.
test('nothing is paid for a level before the server has told what this building asks for it', async () => {
  await show(house);
  tap('btnChangeBox');
  receive('GC_BUSINESS_LV_UP', { lv: 9, lvMax: 10, needProduct: [item(900, 60)] });
  await show(mill);
  tap('btnChangeBox');
  sent();
  tap('btnUpLevel');
  expect(sent()).toEqual([]);
  receive('GC_BUSINESS_LV_UP', { lv: 20, lvMax: 30, needProduct: [item(900, 60)] });
  tap('btnUpLevel');
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 4, op: 3, param: '' }]]);
});

// The second tap sends nothing, as the first is still unanswered. The orders are thus 2 for the
// price, 3 to raise, 2 again for the next price, and 0 on the way back.
test('the next level stays in front until the way back, and is asked for once more when it is reached', async () => {
  await show(house);
  sent();
  tap('btnChangeBox');
  const next = { flower: 10, cap: 60, lv: 9, lvMax: 10, needProduct: [item(900, 60)] };
  receive('GC_BUSINESS_LV_UP', next);
  receive('GC_BUSINESS_INFO', { buildingInfo: house });
  expect([panel.ui.boxUpLevel.visible, panel.ui.boxInfo2.visible]).toEqual([true, false]);
  expect(texts(panel.ui.boxUpLevel)).toEqual(expect.arrayContaining(['+60', '10/10', '100/60']));
  for (let i = 0; i < 2; i++) tap('btnUpLevel');
  receive('GC_BUSINESS_LV_UP_RESULT', { id: 13, lv: 10, oldLv: 9 });
  tap('btnBack');
  const op = (code: number) => ['CG_BUSINESS_OP', { id: 13, op: code, param: '' }];
  expect(sent()).toEqual([op(2), op(3), op(2), op(0)]);
});

// The level steps from the end of one look to the start of the next, so the old look's name would
// show up as an error.
test('a new level is celebrated with the look that the building has by then', async () => {
  const [first, second] = looksOf(4);
  const result = { id: 4, lv: second.lv, oldLv: first.lvEnd };
  await open(buildUpLevelSuccessPanel.instance, () => receive('GC_BUSINESS_LV_UP_RESULT', result));
  expect(texts(buildUpLevelSuccessPanel.instance.ui)).toContain(second.bodyName);
});

// Without the card one thing rises by one level. With it the price is 35, so a stock of 34 opens
// the panel for getting more, and nothing is sent. Adding up must work on copies, or the 5 in the
// record would grow.
test('all things of a building are raised in one go, for what all their levels cost', async () => {
  await show(mill);
  sent();
  tap('btnUp');
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 4, op: 4, param: '1|0' }]]);
  Hero.monthCard = true;
  receive('GC_BUSINESS_INFO', { buildingInfo: mill });
  expect([panel.getQuickUpAssertStatu(), panel.ui.txtUpLv.text, texts(panel.ui.costsAsset)]).toEqual([true, '+6', ['35']]);
  receive('GC_BUSINESS_PRODUCT', { list: [stock(900, 34)] });
  await open(CommonGetPanel.instance, () => tap('btnUp'));
  expect(sent().some(([name]) => name === 'CG_BUSINESS_OP')).toBe(false);
  // The server's records are as they were.
  expect(panel.buildingInfo.assetList[0].needProduct[0].cnt).toBe(5);
});

// Free posts and free people both limit the step: 1079 posts give 500, 1080 give 1000, 5980 are
// filled in one go, and 5 give single steps. At level 1 ten are asked for although there are 5
// posts.
test.each([
  [1, 5, 100, '10'],
  [20, 120, 40, '10'],
  [20, 1099, 2000, '500'],
  [20, 1100, 2000, '1000'],
  [20, 6000, 6000, '5980'],
  [20, 25, 40, '1'],
])('at level %i, with posts for %i and %i free people, %s workers come at a tap', async (level, popMax, people, count) => {
  receive('GC_BUSINESS_PRODUCT', { list: [stock(913, people)] });
  await show({ ...mill, level, popMax, pop: level === 1 ? 0 : 20 });
  sent();
  tap('btnAddPeople');
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 4, op: 5, param: count }]]);
});

test('heroes who serve a building best come first, and are called by a tap', async () => {
  const hero = (index: number, key: number, value: number) => ({
    uuid: `${index}`,
    id: 100 + index,
    index,
    product: [{ key, value }],
  });
  // Key 2 is what helps the mill, so 300 and 100 there go before 900 under key 1.
  receive('GC_HERO_BAG_LIST', { isFirst: 1, list: [hero(1, 1, 900), hero(2, 2, 100), hero(3, 2, 300)] });
  await show(mill);
  tap('box1');
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap calls nobody').toBe(true);
  expect(panel.ui.listHero.array.map(({ index }) => index)).toEqual([3, 2, 1]);
  sent();
  for (let i = 0; i < 2; i++) tap('boxAppoint');
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 4, op: 6, param: expect.stringMatching(/^10\d\|\d$/) }]]);
  tap('btnBack');
  expect([panel.ui.boxHeroBag.visible, panel.inStage()]).toEqual([false, true]);
  HeroData.datas = {};
});

// Three arrive per second, so 7 on the way become 4, 1 and then 0, never less. The push makes that
// 30 and runs out after two seconds without a further message. With 59 people, one short of 60,
// the lock returns.
test('people go on coming between the answers of the server, and a push ends by itself', async () => {
  await show({ ...house, popPushTs: 0 });
  const seen = Array.from({ length: 4 }, () => {
    pass(1000);
    return panel.ui.txtItemCnt.text;
  });
  // 100 people and the 7 newcomers, less room for 90, leave 17.
  expect([seen, panel.ui.txtLoseCnt.text]).toEqual([['7', '4', '1', '0'], '(17人无家可归）']);
  receive('GC_BUSINESS_INFO', { buildingInfo: { ...house, popPushTs: 2 } });
  expect(texts(panel.ui.boxInfo2)).toEqual(expect.arrayContaining(['00:02', '30人每秒', '10人/秒']));
  pass(3000);
  expect(texts(panel.ui.boxInfo2)).toEqual(expect.arrayContaining(['3人每秒', '1人/秒', '推行迁徙']));
  Hero.setAttrValue(RoleAttr.POP, 59);
  receive('GC_BUSINESS_PRODUCT', { list: [] });
  expect([panel.ui.boxLock.visible, panel.ui.boxNarmal.visible]).toEqual([true, false]);
  Hero.setAttrValue(RoleAttr.POP, 100);
});

// Getting a card turns the choice on, but keeping it does not override a later refusal; losing it
// and getting it again does. At epoch 9 both calls yield false and a message tells why.
test('a card switches many levels on once; then the player decides, until the next card', () => {
  const states = (...cards: boolean[]) => cards.map(has => Object.assign(Hero, { finalCard: has }) && panel.getQuickUpStatu());
  expect(states(false, true)).toEqual([false, true]);
  panel.setQuickUpStatu(false);
  expect(states(true, false, true)).toEqual([false, false, true]);
  Hero.roleBase.epoch = 9;
  expect([panel.getQuickUpStatu(), panel.setQuickUpStatu(true)]).toEqual([false, false]);
  expect(texts(Global.broadcastLayer)).toContain('晋升至六品才能开启一键升级');
  Hero.roleBase.epoch = 12;
});

// The third thing is already at 10 of 10, so the choice has to jump to the first, at level 4.
test('when all posts are filled, a hand points at a thing that can be raised', async () => {
  await show({ ...mill, pop: 120 });
  tap('imgIcon2');
  await open(ClickGuidePanel.instance, () => {
    tap('btnAddPeople');
    pass(300);
  });
  expect([panel.ui.txtAssetName.text, panel.ui.btnUp.visible]).toEqual(['物1', true]);
  ClickGuidePanel.instance.close();
});

// Each worker adds at least 1 to the output, hence the 20. The level is set directly, past what
// the lord allows, so the order to raise it brings no result.
test('in the local world workers, things and generals raise the output, and no building outgrows its lord', async () => {
  const { ask, session } = await enter('an old mayor');
  const speed = async () => (await ask('CG_BUSINESS_OP', { id: 3, op: 0 })).GC_BUSINESS_INFO.buildingInfo.speed;
  const before = await speed();
  await ask('CG_BUSINESS_OP', { id: 3, op: 5, param: '20' });
  const manned = await speed();
  expect(manned).toBeGreaterThanOrEqual(before + 20);
  const heroes = [...session.state(Roster).heroes.values()];
  const farmer = heroes.find(hero => heroRecord(session, hero).product?.[0]?.key === 1)!;
  await ask('CG_BUSINESS_OP', { id: 3, op: 6, param: `${farmer.id}|${farmer.index}` });
  expect(await speed()).toBeGreaterThan(manned);
  session.state(City).levels.set(3, 80);
  expect((await ask('CG_BUSINESS_OP', { id: 3, op: 3 })).GC_BUSINESS_LV_UP_RESULT).toBeUndefined();
});
