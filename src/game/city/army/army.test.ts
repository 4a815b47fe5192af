/*
 * Checks the army panels and the army rules of the local server. The first three tests feed
 * hand-made server messages to a panel, press its buttons and compare what it sends back. The
 * record of sent messages is emptied whenever it is read, so a bare call to sent() clears it
 * before the next check. The last test plays through the local world instead and reads its session
 * directly. Steps within a test build on one another, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import type { BuildingInfo } from '../../../net';
import { Alert, CommonGetPanel, PanelManager } from '../../../ui';
import '../BusinessHandler';
import { BuildInfoPanel } from '../building/BuildInfoPanel';
import { City } from '../server';
import { BuildArmyUpPanel } from './BuildArmyUpPanel';
import { BuildConscriptionPanel } from './BuildConscriptionPanel';
import { BuildRepairArmyPanel } from './BuildRepairArmyPanel';
import { armyOf, wound } from './server';

/**
 * What the player owns of a good. A price is written with item instead, which has cnt where this
 * has num.
 */
const stock = (id: number, num: number) => ({ id, icon: id, name: `货${id}`, num, type: 1 });
const item = (id: number, cnt: number) => ({ id, icon: id, cnt });
/**
 * Barracks with 30 places left, where a recruit costs 5 of good 900. The second argument overrides
 * the barracks, the third the soldiers in them.
 */
const army = (type: number, more = {}, soldier = {}) => ({
  armyList: { name: `兵${type}`, lv: 1, icon: '920001', type, buildID: type, callProduct: [item(900, 5)], ...soldier },
  pop: 70,
  popMax: 100,
  ...more,
});

test('as many recruits as find room and can be paid; without room or means the way to more', async () => {
  const panel = BuildConscriptionPanel.instance;
  await open(panel, () => panel.show());
  expect(sent()).toEqual([['CG_BUSINESS_ARMY_QUERY', {}]]);
  expect(panel.ui.boxArmy1.visible).toBe(false);
  // Stocks are sent before armies, so the offer is worked out with both known.
  const show = (food: number, ...injured: ReturnType<typeof army>[]) => {
    receive('GC_BUSINESS_PRODUCT', { list: [stock(900, food), stock(901, 50)] });
    receive('GC_BUSINESS_ARMY_QUERY', { injured });
    return [panel.ui.txtAdd1.text, panel.ui.btnAdd1.gray];
  };
  // Food for 200 recruits is there, so the room of 100 - 70 = 30 decides.
  expect(show(1000, army(14))).toEqual(['+30', false]);
  expect([panel.ui.btnHeal.visible, panel.ui.boxArmy2.visible]).toEqual([false, false]);

  // Now food decides: 38 / 5 leaves 7 whole recruits. The 7 wounded are a different sum, 4 + 3
  // over both barracks.
  expect(show(38, army(14, { progress: 4 }), army(15, { progress: 3 }))).toEqual(['+7', false]);
  expect([panel.ui.btnHeal.visible, panel.ui.txtWounded.text]).toEqual([true, '7']);
  tap('btnAdd1');
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 14, op: 6, param: '7|1' }]]);

  // Four food do not pay for one recruit. The offer still reads +1, but gray, and the tap leads to
  // the panel for missing goods.
  expect(show(4, army(14))).toEqual(['+1', true]);
  tap('btnAdd1');
  await settle();
  pass(500);
  sent();
  CommonGetPanel.instance.close();
  // Closing that panel makes the list ask for the armies again.
  expect(sent()).toEqual([['CG_BUSINESS_ARMY_QUERY', {}]]);

  // Full barracks raise an alert instead. Confirming it opens panel 8004 for building 14 and sends
  // nothing.
  expect(show(1000, army(14, { pop: 100 }))).toEqual(['+1', true]);
  await open(Alert.instance, () => tap('btnAdd1'));
  const barracks = vi.spyOn(PanelManager, 'open').mockReturnValue();
  tap('btnConfirm');
  expect([sent(), barracks.mock.lastCall]).toEqual([[], [8004, [14]]]);
  barracks.mockRestore();
});

test('the wounded of all armies are healed for one price, which the records of the server do not keep', async () => {
  const panel = BuildRepairArmyPanel.instance;
  await open(panel, () => panel.show());
  sent();
  // Before the armies are known there is nobody to heal, so the tap sends nothing.
  tap('btnFix');
  expect(sent()).toEqual([]);
  receive('GC_BUSINESS_PRODUCT', { list: [stock(900, 30), stock(901, 50)] });
  const injured = [
    army(14, { progress: 10, needProduct: [item(900, 2), item(901, 1)] }),
    army(15, { progress: 4, needProduct: [item(900, 3)] }),
  ];
  receive('GC_BUSINESS_ARMY_QUERY', { injured });
  // Good 900 costs 10 * 2 + 4 * 3 = 32, two more than there are; good 901 costs 10 * 1 = 10.
  expect(texts(panel.ui.costs1)).toEqual(['30/32', '50/10']);
  sent();
  await open(CommonGetPanel.instance, () => tap('btnFix'));
  CommonGetPanel.instance.close();
  sent();
  // With nobody healed in the first army, 4 * 3 = 12 of good 900 remain to be paid, and the order
  // can go out.
  panel.ui.slider1.value = 0;
  expect(texts(panel.ui.costs1)).toEqual(['30/12', '50/0']);
  tap('btnFix');
  expect(sent()).toEqual([['CG_BUSINESS_ARMY_HUIFU', { armyID: [14, 15], armyList: [0, 4], all: 0 }]]);
  expect(panel.inStage()).toBe(false);
});

test('the ladder shows the highest level first, and asks for barracks, soldiers and goods before the next one', async () => {
  const building = { id: 14, worker: '枪兵', level: 20, pop: 50, armyPop: [{ canUp: 1 }] } as BuildingInfo;
  BuildInfoPanel.instance.buildingInfo = building;
  const ladder = BuildArmyUpPanel.instance;
  const level = (lv: number) => ({
    id: lv,
    lv,
    name: `兵${lv}`,
    icon: '920001',
    type: 14,
    needBuildLv: 10 * lv,
    needPop: 20,
    upNeedProduct: [item(900, 40)],
  });
  receive('GC_BUSINESS_PRODUCT', { list: [stock(900, 30)] });
  await open(ladder, () => receive('GC_BUSINESS_ARMY_UP_QUERY', { armyPop: [1, 2, 3, 4].map(level), armyLv: 1 }));
  const { ui } = ladder;
  expect(ui.list.array.map(({ lv }) => lv)).toEqual([4, 3, 2, 1]);
  sent();
  // The list runs from level 4 down, so level 3 is found at index 1.
  const choose = (lv: number) => ladder.showDetail(ui.list.array[4 - lv]);
  choose(1);
  expect(ui.boxInfo.visible).toBe(false);
  // Level 3 is two steps above the present level 1, so a hint stands where the costs would be.
  choose(3);
  expect([ui.txtTip.visible, ui.costs.visible, ui.btnUp.disabled]).toEqual([true, false, false]);
  receive('GC_BUSINESS_PRODUCT', { list: [stock(900, 40)] });
  tap('btnUp');
  expect(sent()).toEqual([]);
  choose(2);
  expect(texts(ui.boxInfo)).toEqual(expect.arrayContaining(['枪兵营等级', '20/20', '50/20', '40/40', '+10', '+16']));
  tap('btnUp');
  // The next tap there may mean the level after that.
  expect(ui.boxInfo.visible).toBe(false);
  choose(2);
  tap('btnUp');
  // Both taps together have sent a single order.
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 14, op: 5, param: '' }]]);
});

test('in the local world recruits are people of the city, battles wound them, and healing costs goods', async () => {
  const { session, ask } = await enter('an old general');
  const free = countOf(session, 913);
  const food = countOf(session, 900);
  const soldiers = armyOf(session);
  await ask('CG_BUSINESS_OP', { id: 14, op: 6, param: '20|1' });
  expect([countOf(session, 913), armyOf(session), countOf(session, 900) < food]).toEqual([free - 20, soldiers + 20, true]);
  // 100 wounded from soldiers + 20 leave about soldiers - 80. The check allows for rounding in the
  // four barracks.
  wound(session, 100);
  expect(armyOf(session)).toBeLessThan(soldiers - 70);
  const { injured } = (await ask('CG_BUSINESS_ARMY_HUIFU', { all: 1 })).GC_BUSINESS_ARMY_QUERY;
  expect(injured.map(({ progress }) => progress)).toEqual([0, 0, 0, 0]);
  // The strength told to the client is the whole staff of the barracks.
  expect(injured[0].pop).toBe(session.state(City).staffOf(14));
});
