/*
 * Drives the relic dialogs from outside: server answers go in through receive, buttons are pressed
 * with tap, and the messages sent, the toasts and the shown texts are compared. sent() hands over
 * what was sent since its last call, so a bare sent() discards the messages that opening a panel
 * caused. The dialogs are shared instances that outlive a test, which is why the cell and the
 * player are set again before each one. pass moves the clock on, for instance after a new list has
 * arrived and before its rows are pressed.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { Global, Hero } from '../../../core';
import type { Picture, ScrollPanel } from '../../../engine';
import { Alert, CailiaoChoosePanel, CommonBuyPanel } from '../../../ui';
import { features } from '../../features';
import '../../hero/HeroHandler';
import '../../ranking/BillboardHandler';
import '../../shop/ShopHandler';
import { CellState } from '../relic/cells';
import { RelicData } from '../relic/RelicData';
import '../UnionTerrHandler';
import { FamilyMjRankListPanel } from './FamilyMjRankListPanel';
import { FamilyMjShopPanel } from './FamilyMjShopPanel';
import { FamilyMjAssistMember } from './guards/FamilyMjAssistMember';
import { FamilyMjMonsterInfo } from './guards/FamilyMjMonsterInfo';
import { FamilyMjSelectEvent } from './guards/FamilyMjSelectEvent';
import { MonsterDialog } from './guards/MonsterDialog';
import { FamilyMjAssistPanel } from './help/FamilyMjAssistPanel';
import { FamilyMjHeroAssistDialog } from './help/FamilyMjHeroAssistDialog';
import { FamilyMjHeroCollect } from './heroes/FamilyMjHeroCollect';

/**
 * The cell on which the player stands. Combat messages carry it as the text '7', requests as the
 * number 7.
 */
const CELL = 7;
/** The cells of a list, in their order. */
const cellsIn = (panel: ScrollPanel) => panel.childNamed('layer0')!.children;
const toasts = () => texts(Global.broadcastLayer);
/**
 * Heroes differ by index, which is both their place in the bag and part of their uuid. Camp 4 and
 * job 4 are the defaults that more can override.
 */
const hero = (index: number, star: number, more = {}) => ({
  index,
  id: 405010,
  fatherID: 405010,
  camp: 4,
  job: 4,
  star,
  uuid: `hero-${index}`,
  ...more,
});
/**
 * Chosen so that each condition leaves somebody out: hero 3 has too few stars where five are asked
 * for, and hero 4 belongs to camp 2 instead of 4. Heroes 1 and 2 fit.
 */
const ownHeroes = () =>
  receive('GC_HERO_BAG_LIST', { isFirst: 1, list: [hero(1, 6), hero(2, 5), hero(3, 3), hero(4, 6, { camp: 2, job: 2 })] });

// The statue test moves curLevelID to 9, so without this the tests after it would send the wrong
// cell.
beforeEach(() => {
  RelicData.curLevelID = CELL;
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4 };
});
afterEach(() => pass(5000));

// The flag for quick battles is set beforehand to prove that opening the dialog clears it. The
// fight button is pressed twice, yet one CG_COMBAT_BEGIN is expected, because askOnce holds back
// the second while the first is unanswered.
test('monsters: the relic team fights unless all have fallen, or somebody of the guild is called', async () => {
  const monsters = { heroList: [{ id: 90003, icon: 90003, body: '90003', hp: 5, hpMax: 10 }] };
  const { instance: dialog } = MonsterDialog;
  Global.IsQuickBattle = true;
  await open(dialog, () => receive('GC_UNION_TERR_RELIC_MONSTER', monsters));
  expect(Global.IsQuickBattle).toBe(false);
  tap(dialog.ui.btnHelp);
  tap(dialog.ui.btnFight);
  tap(dialog.ui.btnFight);
  expect(sent()).toEqual([
    ['CG_UNION_TERR_RELIC_HELP_UNION_QUERY', { gridId: CELL }],
    ['CG_COMBAT_BEGIN', { param: '7', combatType: 24 }],
  ]);
  // Status 1 means that the whole team has fallen: the press now ends in a toast and sends
  // nothing.
  receive('GC_UNION_TERR_RELIC_MONSTER', { ...monsters, status: 1 });
  tap(dialog.ui.btnFight);
  expect([sent(), toasts()]).toEqual([[], ['您的所有武将已被击杀,不能继续战斗']]);
});

test('each member fights once for a cell', async () => {
  const { instance: dialog } = FamilyMjAssistMember;
  // The uuid serves as the name too, so the same sign appears in the row and in the combat
  // parameter '甲|7'.
  const member = (uuid: string, status: number) => ({ unionMember: { roleBase: { uuid, name: uuid, lv: 9 } }, status });
  await open(dialog, () => receive('GC_UNION_TERR_RELIC_HELP_UNION_QUERY', { gridId: CELL, list: [member('甲', 0)] }));
  expect(texts(dialog.ui.panelMembers)).toEqual(expect.arrayContaining(['甲', 'Lv 9', '0/1']));
  tap('btnFight');
  expect(sent()).toEqual([['CG_COMBAT_BEGIN', { param: '甲|7', combatType: 27 }]]);
  // The same member comes back with status 1, which disables his button, so the next press must
  // send nothing.
  receive('GC_UNION_TERR_RELIC_HELP_UNION_QUERY', { gridId: CELL, list: [member('甲', 1)] });
  pass(400);
  tap('btnFight');
  expect(sent()).toEqual([]);
});

test('a statue is fought, given heroes, or beaten with tokens if there are enough', async () => {
  const { instance: statue } = FamilyMjSelectEvent;
  // Starts one token short, 19 of 20. The mode decides which button is offered: 1 to fight the
  // statue, 2 to gather heroes.
  const tell = (mode: number) => receive('GC_UNION_TERR_RELIC_BOSS_INFO', { curSy: 19, needSy: 20, name: '令', gridId: 9, mode });
  RelicData.curLevelStatus = CellState.ENERGY;
  await open(statue, () => tell(1));
  // The answer names cell 9, and RelicData follows it from 7 to 9. The dialog keeps the number in
  // a field of its own for its requests.
  expect(RelicData.curLevelID).toBe(9);
  const { ui } = statue;
  expect([ui.btnFight.visible, ui.btnCall.visible]).toEqual([true, false]);
  tap(ui.btnFight);
  tap(ui.btnWin);
  // Only the fight went out, as operation 1. The win stopped at the check 19 < 20 and left a toast
  // with the name of the token from the answer.
  expect([sent(), toasts()]).toEqual([[['CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO', { gridId: 9, oper: 1 }]], ['令不足']]);
  tell(2);
  expect([ui.btnFight.visible, ui.btnCall.visible]).toEqual([false, true]);
  // The count after a purchase reaches the open dialog, and 20 of 20 is enough.
  receive('GC_UNION_TERR_BUY_TICKET', { curSy: 20 });
  tap(ui.btnCall);
  await open(Alert.instance, () => tap(ui.btnWin));
  tap(Alert.instance.ui.btnConfirm);
  // Gathering heroes goes out at once as operation 3. Winning by tokens waits for the
  // confirmation, then sends operation 2 and turns on the quick battle.
  expect([sent(), Global.IsQuickBattle]).toEqual([
    [
      ['CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO', { gridId: 9, oper: 3 }],
      ['CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO', { gridId: 9, oper: 2 }],
    ],
    true,
  ]);
});

test('the guild is called at most every ten seconds, also when the dialog was closed meanwhile', async () => {
  const { instance: info } = FamilyMjMonsterInfo;
  const tell = (status = 0) =>
    receive('GC_UNION_TERR_RELIC_BOSS_FIGHT_INFO', { heroList: [{ id: 1, hp: 1, hpMax: 1000 }], status });
  // One point of 1000 is 0.1 percent but has to read '1%', so a guardian who still lives never
  // appears to have nothing left.
  await open(info, tell);
  expect(info.ui.txtHp.text).toBe('1%');
  tap(info.ui.btnHelp);
  info.close();
  // The wait outlives the closing: the press after reopening falls within the ten seconds and
  // sends nothing. It does not start the wait anew either, since a press 7000 later goes through.
  pass(4000);
  await open(info, tell);
  tap(info.ui.btnHelp);
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_HELP', { type: 1, gridId: CELL, index: 0 }]]);
  pass(7000);
  tap(info.ui.btnHelp);
  expect(sent()).toHaveLength(1);
  // Status 1 blocks the fight with a toast and leaves the dialog open. Status 0 then lets the same
  // button send the fight and close the dialog.
  tell(1);
  tap(info.ui.btnFight);
  expect([sent(), toasts()]).toEqual([[], ['您的所有武将已全部阵亡，战斗无法开启']]);
  tell();
  tap(info.ui.btnFight);
  expect([sent(), info.inStage()]).toEqual([[['CG_COMBAT_BEGIN', { param: '7', combatType: 24 }]], false]);
});

test('requests of the others lead to their statues, and to the heroes that these want', async () => {
  const { instance: list } = FamilyMjAssistPanel;
  // Two ids matter here: 'r' belongs to the request and 'u' to the player who made it. A request
  // of type 1 asks for the statue by 'u', one of type 2 asks for the heroes by 'r'.
  const request = (type: number, grid: string, time: number) => ({
    type,
    uuid: 'r',
    gridId: 3,
    grid,
    time,
    roleBase: { uuid: 'u', name: '甲' },
  });
  await open(list);
  // The grid text is no valid JSON on purpose: a request of type 1 must be listed and answered
  // without it. A time of 0 reads as being online, 3600 seconds as one hour ago.
  receive('GC_UNION_TERR_RELIC_HELP_LIST', { list: [request(1, 'broken', 0)] });
  pass(400);
  expect(texts(list.ui.panelHelps)).toEqual(expect.arrayContaining(['挑战雕像求助', '在线']));
  sent();
  tap('btnHelp');
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_HELP_QUERY', { uuid: 'u', gridId: 3 }]]);
  const { instance: info } = FamilyMjMonsterInfo;
  await open(info, () => receive('GC_UNION_TERR_RELIC_HELP_QUERY', { heroList: [{ id: 1 }], helpCnt: 0 }));
  tap(info.ui.btnFight);
  // The list has handed its request to the dialog, with type 2 for one that comes from the list.
  // With no help left today the press gives a toast instead of opening the team editor.
  expect([info.uuID, info.gridID, info.type, toasts()]).toEqual(['r', 3, 2, ['您今日的助战次数已经用完']]);
  info.close();
  // Here the grid text has to be read, since the slot index 2 of the next message comes out of it.
  receive('GC_UNION_TERR_RELIC_HELP_LIST', { list: [request(2, '{"index":2,"type":2,"camp":4}', 3600)] });
  pass(400);
  expect(texts(list.ui.panelHelps)).toEqual(expect.arrayContaining(['英雄收集求助', '1小时前']));
  tap('btnHelp');
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_HELP_SJ_QUERY', { uuid: 'r', gridId: 3, index: 2 }]]);
});

test('a hero is lent once a day, after a second thought', async () => {
  const { instance: dialog } = FamilyMjHeroAssistDialog;
  ownHeroes();
  // Whoever opens this dialog sets whose request it is; the answer itself carries neither the uuid
  // nor the cell.
  Object.assign(dialog, { uuID: 'r', gridID: 3 });
  // Camp 4 with at least five stars leaves heroes 1 and 2. Hero 2 was already lent today, so he is
  // listed second and refuses the press.
  const cond = { type: 2, camp: 4, oldStar: 5, index: 2 };
  await open(dialog, () => receive('GC_UNION_TERR_RELIC_HELP_SJ_QUERY', { bagIndex: [{ bagIndex: 2, id: 405010 }], cond }));
  pass(400);
  const { panelHeroes, btnSure } = dialog.ui;
  const press = (place: number) => tap(cellsIn(panelHeroes)[place]);
  press(1);
  expect(toasts()).toEqual(['该武将今日已被提交']);
  press(0);
  await open(Alert.instance, () => tap(btnSure));
  tap(Alert.instance.ui.btnConfirm);
  // index is the slot that wants a hero, bagIndex the hero who is lent.
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_HELP_SJ_SUBMIT', { uuid: 'r', gridId: 3, index: 2, bagIndex: 1 }]]);
});

test('a collection takes heroes who fit and stand in no other slot', async () => {
  const { instance: dialog } = FamilyMjHeroCollect;
  features.FamilyMjTreasure = { inStage: () => true } as never;
  ownHeroes();
  const slot = (index: number, more: object) => ({ index, star: 5, oldStar: 5, ...more });
  // One slot for each case: filled with the player's own hero 1, empty and open to camp 4, of
  // status 2, and empty but asking for one particular hero, whose picture is shown beforehand.
  const cond = [
    slot(0, { type: 2, camp: 4, bagIndex: 1, id: 405010, status: 1 }),
    slot(1, { type: 3, camp: 4 }),
    slot(2, { type: 1, status: 2 }),
    slot(3, { type: 1, father: 405010 }),
  ];
  await open(dialog, () => receive('GC_UNION_TERR_RELIC_SJ_QUERY', { cond }));
  await settle();
  const slots = dialog.ui.boxSlots.children;
  expect(dialog.ui.btnSure.disabled).toBe(true);
  expect((slots[3].find('imgIcon') as Picture).skin).toContain('405010');
  tap(slots[2].find('cell')!);
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_HELP_INDEX_QUERY', { gridId: CELL, index: 2 }]]);
  await open(CailiaoChoosePanel.instance, () => tap(slots[1].find('cell')!));
  pass(400);
  const offered = cellsIn(CailiaoChoosePanel.instance.ui.heroPanel);
  // Hero 2 alone remains: hero 1 already stands in slot 0, hero 3 has three stars where five are
  // needed, and hero 4 is of another camp.
  expect(offered).toHaveLength(1);
  tap(offered[0]);
  tap(CailiaoChoosePanel.instance.ui.btnSure);
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_SJ_SUBMIT', { gridId: CELL, index: 1, bagIndex: 2 }]]);
  // The slots are the same as before; it is the status 1 of the whole answer that enables the
  // button.
  receive('GC_UNION_TERR_RELIC_SJ_QUERY', { cond, status: 1 });
  tap(dialog.ui.btnSure);
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_SJ_CONFIRM', { gridId: CELL }]]);
});

test('the trader opens with the goods of his layer, of no other, and not again after he was left', async () => {
  const { instance: shop } = FamilyMjShopPanel;
  shop.show(12);
  sent();
  const goods = (id: number) => ({
    itemData: { id, name: '货' },
    itemIndex: id,
    needItemID: 109,
    price: 5,
    maxCanBuy: 5,
    nowBuy: 2,
  });
  // An answer for shop 11 must not open the panel, which asked for shop 12.
  receive('GC_SHOP_QUERY', { shopType: 11, list: [goods(1)] });
  await settle();
  expect(shop.inStage()).toBe(false);
  await open(shop, () => receive('GC_SHOP_QUERY', { shopType: 12, list: [goods(112)] }));
  await open(CommonBuyPanel.instance, () => tap('txtPrice'));
  // Five may be bought and two have been, which leaves three.
  expect(texts(CommonBuyPanel.instance.ui)).toContain('剩余可兑换次数：3');
  shop.close();
  // The same answer once more, now after closing: it must not bring the panel back.
  receive('GC_SHOP_QUERY', { shopType: 12, list: [goods(112)] });
  await settle();
  expect(shop.inStage()).toBe(false);
});

test('eight rankings by two rows of tabs, each told in its own words', async () => {
  const { instance: panel } = FamilyMjRankListPanel;
  await open(panel);
  const { tabFigure } = panel.ui;
  tabFigure.selectedIndex = 2;
  panel.onTab(1);
  tabFigure.selectedIndex = 3;
  // The type is 14 + 4 * scope + figure. Changing the scope goes back to the first figure, so the
  // steps give 14, 16, 18 and, with figure 3, 21.
  expect(sent().map(([, { type }]) => type)).toEqual([14, 16, 18, 21]);
  const lists = [{ group: [{ rank: 1, arg: 8, roleBase: { name: '甲', unionName: '盟' } }] }];
  // Type 20 is not the ranking on show, so its rows must stay out; the same rows under type 21
  // appear.
  receive('GC_BILLBOARD_QUERY', { type: 20, lists, isEnd: 1 });
  expect(texts(panel.ui)).not.toContain('甲');
  receive('GC_BILLBOARD_QUERY', { type: 21, lists, isEnd: 1 });
  pass(400);
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['甲', '击杀8人', '盟', '未上榜']));
});
