/*
 * Tests the hero screen with its tabs and dialogs, mostly for answers that come late, twice or for
 * another hero. Before each test the screen is opened on the second of three heroes, and his
 * details arrive. A test then taps buttons, feeds in server messages and compares what is shown
 * with what was sent. Panels and HeroData are shared by the tests, so a changed setting has to be
 * put back.
 */
import { beforeEach, expect, test } from 'vitest';
import { find, isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { features, Hero, RoleAttr } from '../../core';
import { pointer, stage } from '../../engine';
import { CommonGetPanel } from '../../ui';
import '../rune/HeroFuWenPanel';
import { spread } from './gear/EquipSelectPanel';
import { HeroGear } from './gear/HeroGear';
import { HeroData } from './HeroData';
import { HeroResetPanel } from './training/HeroResetPanel';
import { HeroStarSucessDialog } from './training/HeroStarSucessDialog';
import { HeroUpgradeSuccess } from './training/HeroUpgradeSuccess';
import './HeroHandler';
import { HeroMainPanel } from './HeroMainPanel';

const panel = HeroMainPanel.instance;
const { ATK, DEF, HP, SPEED } = RoleAttr;

/**
 * Equal but for place, id and name, so a difference on the screen comes from the messages of a
 * test. The middle hero is opened, which leaves a neighbour on both sides.
 */
const heroes = [1, 2, 3].map(index => ({
  index,
  id: 200 + index,
  name: `将${index}`,
  job: 2,
  camp: 2,
  star: 5,
  lv: 40,
  uuid: 'u',
}));
/**
 * Level 40 of 60 leaves room to buy levels. Attack is the one attribute that a test sets; the
 * others are 10.
 */
const dynamic = (id: number, atk: number, more = {}) => ({
  id,
  lv: 40,
  maxLv: 60,
  quality: 2,
  zhandouli: 5000,
  upLvJinbi: 100,
  upLvE: 7,
  upLvEJinbi: 900,
  attrs: [ATK, DEF, HP, SPEED].map(key => ({ key, value: key === ATK ? atk : 10 })),
  ...more,
});
/**
 * Reading takes the messages out of the record, so a second call gives just what was sent since.
 */
const names = () => sent().map(([name]) => name);

beforeEach(async () => {
  Hero.serverOpenDay = 9;
  Hero.setAttrValue(RoleAttr.JINBI, 500);
  receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 });
  receive('GC_HERO_BAG_STATIC', { data: { id: 202, name: '二将', body: '204018', army: 2, isPhy: 1, maxQuality: 5 } });
  await open(panel, () => panel.show(HeroData.getGridDataByIndex(2)!, HeroData.getActiveHeros()));
  await settle();
  // Comes after the screen has opened, because details are accepted for the hero on show.
  receive('GC_HERO_BAG_DYNAMIC', { index: 2, data: dynamic(202, 100) });
  // Drops the questions asked while opening, so that a test sees its own messages alone.
  sent();
});

test('what comes for a hero who is not on the screen changes nothing there', () => {
  // An attack of 999 would be noticed if the details of hero 1 got through.
  receive('GC_HERO_BAG_DYNAMIC', { index: 1, data: dynamic(201, 999) });
  expect(HeroData.curDynamicData?.id).toBe(202);
  receive('GC_HERO_BAG_STATIC', { data: { id: 203, name: '三将', army: 3 } });
  expect(panel.ui.txtName.text).toBe('二将');
  tap('btnRight');
  // Hero 3 is the last, so there is no way further right.
  expect([panel.herIndex, panel.ui.btnRight.disabled]).toEqual([3, true]);
  // His name and army came while hero 2 was on show: they were kept, though not displayed.
  expect([panel.ui.txtName.text, features.HeroTrainPanel!.ui.txtArmy.text]).toEqual(['三将', '骑兵']);
  sent();
  // Neither is his price known yet, nor what he wears.
  for (const button of ['btnLvUp', 'btnPut']) tap(button);
  expect(sent()).toEqual([]);
  receive('GC_HERO_BAG_DYNAMIC', { index: 2, data: dynamic(202, 101) });
  expect(HeroData.curDynamicIndex).toBe(2);
  // Hero 3 is on show now, so the new 101 for hero 2 is refused and the 100 from before stays.
  expect(HeroData.curDynamicData?.attrs[0].value).toBe(100);
});

test('a hero who has left the bag is stepped over, and his screen closes', () => {
  receive('GC_HERO_BAG_DELETE', { index: 3 });
  tap('btnLeft');
  // Hero 1 is the first, so the way left is closed.
  expect([panel.herIndex, panel.ui.btnLeft.disabled]).toEqual([1, true]);
  // A swipe does the same, also when it ends beside the hero.
  pointer.down(380, 400);
  pointer.move(100, 400);
  pointer.up(100, 400);
  // The swipe to the left leads on to hero 2. He is the last now that hero 3 has gone.
  expect([panel.herIndex, panel.ui.btnRight.disabled]).toEqual([2, true]);
  receive('GC_HERO_BAG_DELETE', { index: 2 });
  // Asking anew for a hero who is no longer in the bag closes the screen.
  panel.queryData();
  expect(panel.inStage()).toBe(false);
});

test('levels are bought one by one or many at once, and the next quality at the cap', () => {
  tap('btnLvUp');
  expect(sent()).toEqual([['CG_HERO_LEVEL_UP', { id: 202, index: 2, op: 1 }]]);
  // The new details must come before the news of the level: the floating text is the difference,
  // 130 - 100 = 30.
  receive('GC_HERO_BAG_DYNAMIC', { index: 2, data: dynamic(202, 130) });
  receive('GC_HERO_LEVEL_UP', { id: 202, index: 2 });
  expect(texts(panel.ui.boxFloat)).toEqual(['+攻击  30']);
  features.HeroTrainPanel!.techHeroOneKeyUp = 1;
  // Showing the hero again makes the tab take up the changed setting.
  panel.show(HeroData.curData!, HeroData.getActiveHeros());
  tap('btnTen');
  // Price and number of levels come from upLvEJinbi and upLvE, so it says 7 levels although the
  // button speaks of ten.
  expect(texts(find('boxCost'))).toEqual(['900(+7级)']);
  sent();
  tap('btnLvUp');
  expect(sent()).toEqual([['CG_HERO_LEVEL_UP', { id: 202, index: 2, op: 2 }]]);
  // Level 60 equals maxLv, so the button for levels gives way to the one for the next quality.
  receive('GC_HERO_BAG_DYNAMIC', { index: 2, data: dynamic(202, 130, { lv: 60 }) });
  expect([isSeen(find('btnJinjie')), features.HeroTrainPanel!.ui.btnLvUp.visible]).toEqual([true, false]);
  // The tab is shared, so the setting must not reach the next tests.
  features.HeroTrainPanel!.techHeroOneKeyUp = 0;
});

test('the next quality is bought once, and shown also when the hero himself comes after the news', async () => {
  const data = { id: 202, maxLv: 80, zhandouli: 7000, attr: [{ key: ATK, value: 150 }], needJinbi: 100 };
  receive('GC_HERO_UPGRADE_QUERY', { id: 202, index: 2, data });
  await settle();
  pass(500);
  sent();
  tap('btnJie');
  tap('btnJie');
  // Two taps in a row must pay once.
  expect(names()).toEqual(['CG_HERO_UPGRADE_DO']);
  receive('GC_HERO_UPGRADE_DO', { id: 202, index: 2 });
  await settle();
  // No new details of the hero have come, so 80, 7000 and 150 can only stem from the answer to the
  // query.
  expect(texts(HeroUpgradeSuccess.instance.ui.attrs)).toEqual(expect.arrayContaining(['80', '7000', '150']));
});

/**
 * The rarity is written both on the item and in its equipment data; the object given last may
 * override the latter.
 */
const piece = (id: number, subType: number, equip: object, rare = 3) => ({
  id,
  subType,
  rare,
  mainType: 2,
  name: `件${id}`,
  cnt: 1,
  equip: [{ rare, ...equip }],
});

test('the best piece goes by rarity, level, camp and troop type, and a worn one that is as good stays', () => {
  // Piece 3 should win: piece 4 fits camp and troop type but has a lower level, and of the three
  // at level 2 the camp counts for more than the troop type.
  const pieces = [
    piece(1, 1, { level: 2 }),
    piece(2, 1, { level: 2, job: 2 }),
    piece(3, 1, { level: 2, camp: 2 }),
    piece(4, 1, { level: 1, camp: 2, job: 2 }),
  ];
  receive('GC_BAG_LIST', { list: pieces, isFirst: 1 });
  const best = (...equips: object[]) => {
    // The pieces passed in are what the hero wears when the best one for place 1 is sought.
    receive('GC_HERO_EQUIP_QUERY', { id: 202, index: 2, equips, fuwenGrid: [0, 0], strengthenLvs: [3, 0, 0, 0] });
    return HeroGear.checkBestEquip(1)?.id;
  };
  // In turn: nothing worn, so 3; worn with the right troop type, still 3; worn as good as 3, no
  // change; level 9 but rarity 2, so 3; rarity 4, no change.
  expect([
    best(),
    best(piece(9, 1, { level: 2, job: 2 })),
    best(piece(9, 1, { level: 2, camp: 2 })),
    best(piece(9, 1, { level: 9 }, 2)),
    best(piece(9, 1, {}, 4)),
  ]).toEqual([3, 3, undefined, 3, undefined]);

  best();
  // The place is empty, yet its +3 is shown: the level belongs to the place and not to the piece.
  expect([panel.ui.redUp.visible, texts(panel.ui.boxEquips)]).toEqual([true, ['+3']]);
  sent();
  tap('btnPut');
  // A 0 stands for a place with nothing better to put on.
  expect(sent()).toEqual([
    ['CG_HERO_EQUIP_PUTON_QUICK', { heroID: 202, heroIndex: 2, equipID1: 3, equipID2: 0, equipID3: 0, equipID4: 0, equipID6: 0 }],
  ]);
  // For another hero: nothing of it is to be seen here.
  receive('GC_HERO_EQUIP_PUTON', { heroID: 201, heroIndex: 1, equip: piece(5, 2, {}) });
  expect(HeroGear.equipList[2]).toBeUndefined();
  receive('GC_HERO_EQUIP_PUTON', { heroID: 202, heroIndex: 2, equip: piece(3, 1, { level: 2, camp: 2 }), strengthenLv: 3 });
  // With the best piece on, the button to put on gives way to the one to take off.
  expect([isSeen(panel.ui.btnOff), panel.ui.btnPut.visible]).toEqual([true, false]);
  // The second of two quick taps takes nothing off.
  tap('btnOff');
  expect(sent()).toEqual([]);
  // After 600 ms a tap counts as meant, and the same button works.
  pass(600);
  tap('btnOff');
  expect(names()).toEqual(['CG_HERO_EQUIP_PUTOFF_QUICK']);
});

test('in a list of equipment long names of attributes stand at the left', () => {
  // A gap in the result is undefined and is turned into 0, so that it shows in the comparison.
  const attrs = (...keys: number[]) => spread(keys.map(key => ({ key, value: 1 }))).map(attr => attr?.key ?? 0);
  const LONG = RoleAttr.ATK_RATE;
  // Rows hold two. In the first case ATK leaves a gap beside it, so that the long name starts the
  // next row; in the second each long name has a row to itself; in the third four places are full
  // and the fifth attribute is left out.
  expect([attrs(ATK, LONG, HP), attrs(LONG, LONG), attrs(ATK, DEF, HP, SPEED, LONG)]).toEqual([
    [ATK, 0, LONG, HP],
    [LONG, 0, LONG, 0],
    [ATK, DEF, HP, SPEED],
  ]);
});

test('a reset confirms what its dialog shows, whatever else was asked for', async () => {
  const dialog = HeroResetPanel.instance;
  // The player goes on to another hero before the answer.
  dialog.show(202, 2);
  tap('btnRight');
  receive('GC_HERO_RESET_QUERY', {});
  await settle();
  expect(dialog.inStage()).toBe(false);
  // Or leaves the heroes altogether.
  dialog.show(202, 2);
  panel.close();
  receive('GC_HERO_RESET_QUERY', {});
  await settle();
  expect(dialog.inStage()).toBe(false);
  sent();
  // Two questions are open at once, and their answers come in the other order.
  dialog.showSoul(202, 2, 3);
  dialog.show(202, 2);
  expect(names()).toEqual(['CG_HERO_EQUIP_ZHUHUN_RESET_QUERY', 'CG_HERO_RESET_QUERY']);
  receive('GC_HERO_RESET_QUERY', { needZuanshi: 50, leftFreeCnt: 1 });
  await settle();
  pass(500);
  // A free reset is left, so the price of 50 is hidden.
  expect([dialog.ui.imgNeed.visible, texts(dialog.ui.txtCnt2)]).toEqual([false, ['剩余免费次数：1']]);
  tap('btnReset');
  tap('btnReset');
  // The late answer turns the open dialog into the other reset, with its price of 70. The next tap
  // must confirm that one.
  receive('GC_HERO_EQUIP_ZHUHUN_RESET_QUERY', { cost: { cnt: 70 } });
  expect(texts(dialog.ui.imgNeed)).toEqual(['70']);
  tap('btnReset');
  // Three taps give two messages: the second tap on the first reset does not count.
  expect(names()).toEqual(['CG_HERO_RESET', 'CG_HERO_EQUIP_ZHUHUN_RESET']);
});

test('a star needs its material, and is paid for once', async () => {
  const fragment = { id: 202, name: '碎片', cnt: 20, mainType: 1 };
  const preview = { id: 202, index: 2, nextStar: 6, canUp: 1, itemList: [fragment], newAtkRate: 1250 };
  panel.show(HeroData.curData!, HeroData.getActiveHeros(), panel.STAR);
  await settle();
  // The preview for hero 1 comes first and must not stand in for that of hero 2.
  receive('GC_HERO_JUEXING_QUERY', { ...preview, index: 1 });
  receive('GC_HERO_JUEXING_QUERY', preview);
  pass(300);
  const { ui } = features.HeroStarPanel!;
  expect([texts(ui.attrs).slice(0, 3), panel.ui.redStar.visible]).toEqual([['攻击', '+0%', '+12.5%'], true]);
  sent();
  tap(ui.btnUp);
  await settle();
  // The bag has too little of the material, so its sources are shown and no star is ordered.
  expect([CommonGetPanel.instance.inStage(), names()]).toEqual([true, ['CG_ITEM_GETWAY']]);
  CommonGetPanel.instance.close();
  // 90 pieces cover the 20 needed.
  receive('GC_BAG_LIST', { list: [{ ...fragment, cnt: 90 }], isFirst: 1 });
  tap(ui.btnUp);
  tap(ui.btnUp);
  expect(names()).toEqual(['CG_HERO_JUEXING_DO']);
  // No answer has come.
  pass(5100);
  tap(ui.btnUp);
  expect(names()).toEqual(['CG_HERO_JUEXING_DO']);
  // It comes when the player has left.
  panel.close();
  receive('GC_HERO_JUEXING_DO', {
    id: 202,
    index: 2,
    dataOld: dynamic(202, 100),
    dataNew: dynamic(202, 120),
    oldSimple: heroes[1],
  });
  await settle();
  expect([HeroStarSucessDialog.instance.inStage(), panel.inStage()]).toEqual([true, false]);
});

test('a double tap on the lock does not undo itself', () => {
  tap('btnUnLock');
  expect(names()).toEqual(['CG_HERO_BAG_LOCK']);
  // The opposite button now lies under the finger. A second tap on the same spot counts as an echo
  // and would not press it.
  expect([panel.ui.btnLock.visible, pointer.isEcho(stage.pointerX, stage.pointerY)]).toEqual([true, true]);
});

test('the way to his talents stays when he is asked for anew, and waits for news of the next one', () => {
  const { btnTalent } = panel.ui;
  receive('GC_TIANFU_BTN', { dot: 0 });
  panel.queryData();
  receive('GC_HERO_BAG_DYNAMIC', { index: 2, data: dynamic(202, 100) });
  // The news about talents came once, and asking again for the same hero must not lose it.
  expect(btnTalent.visible).toBe(true);
  tap('btnRight');
  receive('GC_HERO_BAG_DYNAMIC', { index: 3, data: dynamic(203, 100) });
  // For hero 3 no such news has come, so the button of hero 2 must not stay.
  expect(btnTalent.visible).toBe(false);
});

test('between the slots of his gear the ways on can be tapped', () => {
  // No pieces are worn, so the slots are empty when the button between them is tapped.
  receive('GC_HERO_EQUIP_QUERY', { id: 202, index: 2, fuwenGrid: [0, 0] });
  tap('btnSoul');
  // The hero has 5 stars, so the tap is answered with the condition of 10 stars; that it appears
  // proves the tap got through.
  expect(texts()).toContain('10星英雄方可铸魂');
});

test('nothing stays of the last hero: neither the level of his weapon, nor the dot for better gear on another tab', async () => {
  const { ui } = panel;
  receive('GC_BAG_LIST', { list: [piece(1, 1, { level: 2 })], isFirst: 1 });
  receive('GC_HERO_EQUIP_QUERY', { id: 202, index: 2, fuwenGrid: [0, 0] });
  receive('GC_SHENBING_HERO_QUERY', { shenBing: [{ lv: 47 }] });
  // The piece in the bag is better than the empty place of hero 2, hence the dot.
  expect([ui.txtWeaponLv.text, ui.redUp.visible]).toEqual(['Lv47', true]);
  panel.show(HeroData.curData!, HeroData.getActiveHeros(), panel.FUWEN);
  await settle();
  tap('btnRight');
  // Hero 3 wears level 3, better than the level 2 in the bag. The dot has to go although another
  // tab is open.
  receive('GC_HERO_EQUIP_QUERY', { id: 203, index: 3, equips: [piece(9, 1, { level: 3 })], fuwenGrid: [0, 0] });
  // An answer without a weapon must clear the text, not leave Lv47 standing.
  receive('GC_SHENBING_HERO_QUERY', {});
  expect([ui.txtWeaponLv.text, ui.redUp.visible]).toEqual(['', false]);
});
