/*
 * Checks the client side of the drill through its real panels: messages are fed in with receive,
 * buttons are tapped, and what was sent or announced is compared. All tests share one login and
 * the same panel instances, so state carries over from one to the next, and the order matters.
 * Calling sent or told empties what has gathered, which is why a bare sent() often stands before
 * the step under test.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Hero } from '../../core';
import { CenterBroadcast, RapidScrollView } from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import '../lineup/ZZTeamShapePanel';
import './DrillHandler';
import { GgLifePanel } from './GgLifePanel';
import { GgWishPanel } from './GgWishPanel';
import { GuanqiaInfoPanel } from './GuanqiaInfoPanel';
import { GuoguanData } from './GuoguanData';
import { GuoguanPanel } from './GuoguanPanel';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

const panel = GuoguanPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * The splice removes the calls it returns, so each use sees only the notices since the last one.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
/**
 * Each number is the life left to one hero out of 100, and the heroes are numbered from 1. The
 * list goes out in two messages on purpose: only the first has isFirst, so the second must be
 * added to it and not replace it.
 */
const squad = (...lives: number[]) => {
  const hero = lives.map((hp, i) => ({ index: i + 1, id: 405010, hp, hpMax: 100 }));
  receive('GC_DRILL_HERO', { hero: hero.slice(0, 2), isFirst: 1 });
  receive('GC_DRILL_HERO', { hero: hero.slice(2), isLast: 1 });
};

beforeAll(async () => {
  await logIn();
});

// The columns are the pass reached, then how many passes are marked as current, as done, and as
// lit. 16 means that he is through: nothing current, fifteen done, no icon lit.
test.each([
  [1, 1, 0, 1],
  [6, 1, 5, 6],
  [16, 0, 15, 0],
])('at pass %i', async (drillId, here, done, lit) => {
  await open(panel, () => panel.show());
  await settle();
  receive('GC_DRILL_ID', { drillId });
  const seen = (name: string) =>
    Array.from({ length: 15 }, (_, i) => panel.ui[`${name}${i + 1}` as 'imgHere1'].visible).filter(Boolean);
  // Only fourteen, because the last pass keeps its palace and has no lit picture.
  const open14 = Array.from({ length: 14 }, (_, i) => panel.ui[`icon${i + 1}` as 'icon1'].skin).filter(skin =>
    /1.png$/.test(skin),
  );
  expect([seen('imgHere').length, seen('imgDone').length, open14.length]).toEqual([here, done, lit]);
});

test('it opens while it runs; a sweep needs level 55; a pass leads to its keepers and to the line-up', async () => {
  panel.close();
  receive('GC_DRILL_SEC', { leftSec: 0, isStart: 0 });
  await settle();
  expect(panel.inStage()).toBe(false);
  Hero.roleBase.lv = 54;
  await open(panel, () => panel.show());
  expect(panel.ui.btnOnekey.visible).toBe(false);
  // A confidant's wish has been granted meanwhile.
  for (const loveIcon of [[{ cur: 1, max: 1 }], []]) {
    receive('GC_DRILL_SEC', { leftSec: 60, isStart: 1, loveIcon });
    expect(panel.ui.btnConfidant.visible).toBe(loveIcon.length > 0);
  }
  // A confidant's news were asked for, and the player has left meanwhile.
  panel.close();
  receive('GC_DRILL_SEC', { leftSec: 60, isStart: 1 });
  await settle();
  expect(panel.inStage()).toBe(false);
  await open(panel, () => panel.show());
  // When its time is over, the next day's may have begun.
  receive('GC_DRILL_SEC', { leftSec: 1 });
  sent();
  // The countdown was given one second, so 2.1 seconds surely take it past its end, where it asks
  // the server again.
  pass(2100);
  expect(sent()).toEqual([['CG_DRILL_SEC', {}]]);
  await settle();
  // Emptied so that the heroes found below can only come from the request that the panel makes
  // when it shows.
  GuoguanData.heros = [];
  await open(GuanqiaInfoPanel.instance, () => tap('btnBox4'));
  expect(GuoguanData.getFightHeros()).not.toEqual([]);
  sent();
  tap('btnFight');
  expect(sent()).toEqual([['CG_COMBAT_POS_QUERY', { combatType: 15, param: '4' }]]);
});

test('a second tap does not sweep again, only to be refused', async () => {
  Hero.roleBase.lv = 55;
  await open(panel, () => panel.show());
  sent();
  tap('btnOnekey');
  tap('btnOnekey');
  expect(sent()).toEqual([['CG_DRILL_SAODANG', {}]]);
  await settle();
});

test('whoever is picked is healed, wherever he has come to stand in the list', async () => {
  const life = GgLifePanel.instance;
  await open(life, () => life.show(GuoguanData.TYPE2));
  await settle();
  // The wounded are the heroes 2, 4 and 5; the first has fallen and the third is whole. Row 1 of
  // the list, tapped below, is therefore hero 4.
  squad(0, 40, 100, 70, 20);
  expect(GuoguanData.getFightHeros().map(({ index }) => index)).toEqual([2, 3, 4, 5]);
  pass(100);
  tap('btnLife');
  expect(told()).toEqual(['请选择需要治愈的武将']);
  const cell = (row: number) => life.ui.heroPanel.getComponent(RapidScrollView)!.getItemListByIndex(row)![0];
  tap(cell(1));
  // Hero 2 is whole again, so hero 4 moves up to row 0. The choice has to follow the hero and not
  // the row.
  squad(0, 100, 100, 70, 20);
  pass(100);
  sent();
  tap('btnLife');
  tap('btnLife');
  expect(sent()).toEqual([['CG_DRILL_OPER_HP', { operType: 2, heroIndex: 4 }]]);
  // Now the chosen hero needs no healing, so the choice lapses and the tap only brings the notice.
  squad(0, 100, 100, 100, 20);
  tap('btnLife');
  expect([sent(), told()]).toEqual([[], ['请选择需要治愈的武将']]);
});

test('a blessing tells its new level; boxes wait for the end of the battle', async () => {
  await open(GgWishPanel.instance);
  receive('GC_DRILL_ATTR_INFO', { buff: [{ type: 2, name: '坚韧', lv: 3 }], oper: [{ type: 3, consume: 1 }] });
  receive('GC_DRILL_OPER_BUFF', { buffType: 2 });
  // Type 4 is not among the blessings just told, so no notice may appear for it.
  receive('GC_DRILL_OPER_BUFF', { buffType: 4 });
  expect([told(), texts(GgWishPanel.instance.ui.btnLife)]).toEqual([['坚韧等级提升至3'], ['祈福', '1']]);
  // Bought tokens come with the bag alone.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 140, itemData: [{ id: 140, cnt: 77 }] });
  expect(GgWishPanel.instance.ui.txtItemCnt.text).toBe('77');
  receive('GC_DRILL_ITEM_BOX', { items: [{ id: 101 }] });
  expect(BattleEndPanel.instance.selectItems).toHaveLength(1);
  // The panel is a single shared instance, so the box must not stay behind in it.
  BattleEndPanel.instance.selectItems = [];
});
