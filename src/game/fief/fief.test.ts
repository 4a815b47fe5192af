/*
 * Plays both player and server against the fief's panels: receive feeds in answers, tap and open
 * act on the stage, and the tests compare what was sent, shown or toasted. Panels and FiefData are
 * shared by the whole run, so a test that leaves a panel open or a request pending can disturb the
 * next. beforeEach puts back the guard, the open system and the plain estate. Reading sent() also
 * empties it, which is why many tests call it once just before the step they measure.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { goOnTo, isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Hero, RoleSystemId } from '../../core';
import { clock } from '../../engine';
import { RoleBase } from '../../net';
import { Alert, CenterBroadcast, CommonBuyPanel, CXSweepCntDailog } from '../../ui';
import { HeroData } from '../hero/HeroData';
import '../battle/CombatHandler';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import '../roleSystem/RoleSystemHandler';
import { Building, Plot } from './estate';
import { FiefBossPanel } from './expedition/FiefBossPanel';
import { FiefEnemyPanel } from './expedition/FiefEnemyPanel';
import { FiefExpeditionPanel } from './expedition/FiefExpeditionPanel';
import { FiefData } from './FiefData';
import './GardenHandler';
import { FiefCreatePanel } from './home/FiefCreatePanel';
import { FiefPanel } from './home/FiefPanel';
import { FiefUpgradePanel } from './home/FiefUpgradePanel';
import { FiefBattlePanel } from './raids/FiefBattlePanel';
import { FiefChallengePanel } from './raids/FiefChallengePanel';
import { FiefSearchPanel } from './raids/FiefSearchPanel';
import { format, getnum } from './values';

const home = FiefPanel.instance;
const map = FiefExpeditionPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * The line-up editor is replaced by a stub, so a fight ends at the arguments it would have been
 * opened with.
 */
const editor = vi.spyOn(ZZTeamShapePanel.instance, 'show').mockImplementation(() => {});
/**
 * Reads through sent(), so the requests named here are gone for the next look.
 */
const names = () => sent().map(([name]) => name);
const item = (id: number, cnt = 1) => ({ id, cnt, icon: id, rare: 3, mainType: 1 });

const hall = { id: 1, type: 1, name: '府衙', body: 101 };
/**
 * What is in more comes last and wins over the defaults; needLv 1 keeps the plot open under a hall
 * of level 2.
 */
const mine = (index: number, more = {}) => ({ id: 3, type: 3, name: '银矿', index, needLv: 1, body: 103, ...more });
const full = { resource: 101, num: 90, max: 100, speed: 4 };
/**
 * Laid over the defaults one key deep: passing mines replaces both plots, it does not merge with
 * them. By default plot 1 holds a mine and plot 2 is empty, which is id 0.
 */
const tell = (more = {}) =>
  receive('GC_GARDEN_QUERY', {
    mainLv: 2,
    mainCity: hall,
    violet: 5,
    mines: [mine(1, full), { id: 0, index: 2, needLv: 1 }],
    ...more,
  });

beforeEach(() => {
  toast.mockClear();
  editor.mockClear();
  // With one defender home opens at once; the first test empties this to reach the question.
  HeroData.defendHero = [1];
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: RoleSystemId.ROLE_SYSTEM_ID303, isOpen: 1 }] });
  tell();
  // Comes last, so that requests set off by the two answers above do not count in the test.
  sent();
});

test('nobody enters before somebody guards the fief; whose line-up is not known is asked for it', async () => {
  HeroData.defendHero = [];
  home.open();
  expect([names(), home.loading || home.inStage()]).toEqual([['CG_COMBAT_POS_QUERY'], false]);
  // An answer without a list means that no line-up exists, so the player is asked to make one
  // instead of being let in.
  await open(Alert.instance, () => receive('GC_COMBAT_POS_QUERY', { data: { teamType: 3, combatType: 3 } }));
  tap('btnConfirm');
  expect(editor).toHaveBeenCalledWith(3, '');
  expect(home.loading || home.inStage()).toBe(false);

  const team = { netList: [{ pos: 1, bagIndex: 7 }] };
  // The same question lies before the map: this time the answer brings a line-up, and the panel
  // that was wanted opens by itself.
  map.open();
  await open(map, () => receive('GC_COMBAT_POS_QUERY', { data: { teamType: 3, combatType: 3, list: [team] } }));
  map.close();
  // What comes of itself opens nothing.
  HeroData.defendHero = [];
  home.open();
  // Four seconds outlast the wait for an answer, so the one below counts as unasked.
  pass(4000);
  receive('GC_COMBAT_POS_QUERY', { data: { teamType: 3, combatType: 3, list: [team] } });
  expect(home.loading || home.inStage()).toBe(false);
  // Nor does what the player no longer waits for.
  HeroData.defendHero = [];
  home.open();
  // Going on to another panel gives up the wait for home, although the answer still comes in time.
  await goOnTo(FiefSearchPanel.instance);
  receive('GC_COMBAT_POS_QUERY', { data: { teamType: 3, combatType: 3, list: [team] } });
  expect(home.loading || home.inStage()).toBe(false);
});

test('a plot grows around its building while nothing moves on the stage; a tap on its bubble collects only', async () => {
  await open(home);
  tell({ mines: [{ id: 0, index: 1, needLv: 1 }] });
  const { CG_Mineral_1: plot } = home.ui;
  // Measured on the stage and not within the plot, so a plot that grows has to shift itself for
  // this to stay equal.
  const at = () => plot.imgEmpty.toStage();
  const { x, y } = at();
  const size = [plot.width, plot.height];
  tell();
  // Size and place are checked together: growing alone would push the ground away from where it
  // was.
  expect([at().x, at().y]).toEqual([x, y]);
  expect([plot.width > size[0], plot.height > size[1]]).toEqual([true, true]);
  // Again the same building, then none.
  tell();
  tell({ mines: [{ id: 0, index: 1, needLv: 1 }] });
  // Telling the same building twice must not add the growth twice, or the empty plot would not
  // come back to its first size.
  expect([at().x, at().y, plot.width, plot.height]).toEqual([x, y, ...size]);

  tell();
  sent();
  tap(plot.imgOutput);
  // The bubble lies on the plot, whose own tap would open the upgrade; loading shows that this did
  // not happen.
  expect([sent(), FiefUpgradePanel.instance.loading]).toEqual([[['CG_GARDEN_GET_OUTPUT', { type: 2, index: 1 }]], false]);
  // 90, with each second since.
  expect(plot.txtCount.text).toBe('94');
  pass(2000);
  // 94 and two more seconds at 4 make 102, which is cut to the maximum of 100.
  expect([plot.txtCount.text, isSeen(plot.imgRed)]).toEqual(['100', true]);
  tell({ mines: [mine(1, { ...full, num: 0 })] });
  // The gain is what the plot showed before it fell to 0, so 100 and not the 90 last told.
  expect(texts(plot)).toContain('+100');
  home.close();
});

test('the plot that opens first tells when; locked ones answer a tap with a toast, empty ones are built on', async () => {
  const builds = [
    { id: -1, index: 1, needLv: 5 },
    { id: -1, index: 2, needLv: 4 },
  ];
  await open(home);
  // An id of -1 is a locked plot and 0 an open, empty one.
  tell({
    builds,
    mines: [
      { id: -1, index: 1, needLv: 4 },
      { id: 0, index: 2, needLv: 1 },
      { id: 0, index: 99 },
    ],
  });
  // One of the builds and one of the mines both open at level 4; the tie goes to the builds.
  expect(FiefData.nextUnlock).toBe(FiefData.builds[1]);
  expect(texts(home.ui.CG_Halidom_2)).toEqual(expect.arrayContaining(['府衙', '4级解锁']));
  // Both are locked as well, but the lock is drawn for the next one to open and for no other.
  expect([isSeen(home.ui.CG_Halidom_1.imgLock), isSeen(home.ui.CG_Mineral_1.imgLock)]).toEqual([false, false]);
  tap(home.ui.CG_Halidom_1.imgEmpty);
  expect(toast).toHaveBeenCalledWith('府衙等级达到5级解锁！');

  const choice = FiefCreatePanel.instance;
  await open(choice, () => tap(home.ui.CG_Mineral_2.imgHere));
  // Nothing can be created until the kinds have come and one of them is chosen.
  expect(choice.ui.btnCreate.disabled).toBe(true);
  // With max at 1, a have of 1 is used up and a have of 0 can still be built.
  const kind = (id: number, have: number) => ({
    id,
    name: `${id}`,
    body: 102,
    have,
    max: 1,
    desc: '银两：9/天',
    need: [item(101, 5)],
  });
  // Six kinds that are used up come before the free one, which puts kind 3 at position 6, below
  // the first rows.
  receive('GC_GARDEN_BUILD_INFO', { type: Plot.GARDEN_MINE, list: [5, 6, 7, 8, 9, 2].map(id => kind(id, 1)).concat(kind(3, 0)) });
  await settle();
  // A cell exists only where the list has scrolled to, so this proves that the free kind was
  // brought into view.
  expect(choice.ui.list.getCell(6)).not.toBeNull();
  sent();
  tap('btnCreate');
  // No row was tapped: the first free kind had been chosen by the panel itself.
  expect(sent()).toEqual([['CG_GARDEN_BUILD', { id: 3, type: 2, index: 2 }]]);
  expect([choice.inStage(), FiefData.buildingIndex, FiefData.buildingType]).toEqual([false, 2, 2]);
  tell();
  // The answer before still has plot 2 empty; this one has the mine standing there, and the mark
  // of a building under way is gone.
  tell({ mines: [mine(2)] });
  expect(FiefData.buildingIndex).toBe(-1);
  home.close();
});

test('a building is raised once for two taps, and only as far as the hall lets it; the last level has no next', async () => {
  const panel = FiefUpgradePanel.instance;
  // The defaults describe the mine at level 1 with a next level the hall of level 2 allows; more
  // overrides single fields.
  const info = (more = {}) =>
    receive('GC_GARDEN_BUILD_UP_INFO', {
      ...{ type: 3, mainLv: 2, icon: 101, num: 5, numMax: 10, body: 103, need: [item(101, 5)] },
      nowAttr: [{ num: 1 }, { name: '产出速度', num: 86_400 }],
      nextAttr: [{ num: 2 }, { name: '产出速度', num: 172_800 }],
      ...more,
    });
  await open(panel, () => panel.show(FiefData.mines[0], Plot.GARDEN_MINE));
  expect(panel.ui.btnUp.disabled).toBe(true);
  // Of another building.
  info({ type: 4 });
  expect(panel.ui.btnUp.disabled).toBe(true);
  info();
  // 86400 is still written out, while 172800 is shortened to 17.28 times ten thousand.
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['Lv.1', 'Lv.2', '86400/天', '17.28万/天', '5/10']));
  sent();
  tap('btnUp');
  tap('btnUp');
  // The second tap falls before the answer and sends nothing.
  expect(names()).toEqual(['CG_GARDEN_LV_UP']);
  receive('GC_GARDEN_LV_UP', {});
  expect(toast).toHaveBeenCalledWith('升级成功');
  // The next level now asks for a hall of 3, and the hall stands at 2.
  info({ mainLv: 3 });
  expect(panel.ui.btnUp.disabled).toBe(true);
  // An empty nextAttr is what marks the last level.
  info({ need: [], nextAttr: [] });
  expect([isSeen(panel.ui.btnUp), isSeen(panel.ui.boxMax), isSeen(panel.ui.boxNext)]).toEqual([false, true, false]);
  await open(Alert.instance, () => tap('btnDismantle'));
  // Pulling down is sent after the confirmation, not with the first tap, and closes the panel.
  tap('btnConfirm');
  expect([names(), panel.inStage()]).toEqual([['CG_GARDEN_DEL_BULID'], false]);
});

test.each([
  [1500, '15'],
  [1525, '15.3'],
  [99, '1.0'],
  [4, '0.0'],
])('%d hundredths read %s', (num, text) => expect(format(num)).toBe(text));

// The same 7 reads differently by building and by name: a yield gets a plus, a limit does not, and
// a type that is not known gives an empty text.
test.each([
  [Building.GARDEN_CITY, '等级', 7, '7'],
  [Building.GARDEN_YIN, '储量上限', 7, '7'],
  [Building.GARDEN_YETIE, '铁矿产量', 7, '+7'],
  [40, '', 7, ''],
])('a value of building %d', (type, name, num, text) => expect(getnum({ name, num }, type)).toBe(text));

test('five orders are sold at a time, once for two taps', async () => {
  await open(CommonBuyPanel.instance, () => receive('GC_GARDEN_BUY_VIOLET_QUERY', { need: 20, item: item(142) }));
  // The price told is for one order: 5 times 20 makes the 100 looked for.
  expect(texts(CommonBuyPanel.instance.ui).join()).toMatch('100');
  tap('btnSure');
  expect(sent()).toEqual([['CG_GARDEN_BUY_VIOLET', {}]]);
  tell();
});

const ship = (index: number, type: number, state = 0) => ({ index, type, state, time: 90, monsterHp: { hp: 1, maxHp: 2 } });
/**
 * Each call replaces the whole fleet, so a ship left out of the list is gone. The cast lets the
 * tests pass ships with fewer fields than the message type asks for.
 */
const sail = (list: object[], more = {}) =>
  receive('GC_GARDEN_COPY', { time: 0, state: 1, list, bossHp: { hp: 0, maxHp: 0 }, ...more } as never);

test('ships stand where the server has them; the one that was tapped is fought, whatever was told last', async () => {
  await open(map);
  sail([ship(2, 2), ship(4, 1), ship(5, 3), ship(6, 3), ship(40, 1)]);
  const { CI_1, CI_2, CI_4, CI_5, CI_6 } = map.ui;
  expect([CI_1, CI_2, CI_4, CI_5].map(isSeen)).toEqual([false, true, true, true]);
  sent();
  // Treasure 5 is asked for at once and its second tap is dropped. Both taps on 6 fall into the
  // same entry of what is waiting, so 6 is sent once, after the answer to 5.
  for (const treasure of [CI_5, CI_5, CI_6, CI_6]) tap(treasure);
  expect(sent()).toEqual([['CG_GARDEN_GET_TREASURE', { index: 5 }]]);
  // The bag must change before the fleet is told: the gain is worked out when that answer comes,
  // as 2 now less 0 held at the tap.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 131, itemCnt: 2, itemData: [item(131, 2)] });
  sail([ship(2, 2), ship(4, 1), ship(6, 3)]);
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ id: 131, cnt: 2 }));
  expect(sent()).toEqual([['CG_GARDEN_GET_TREASURE', { index: 6 }]]);
  sail([ship(2, 2), ship(4, 1)]);

  const enemies = FiefEnemyPanel.instance;
  // The panel is opened for ship 2, while the answer below speaks of ship 4 and must leave the
  // time empty.
  await open(enemies, () => tap(CI_2));
  receive('GC_GARDEN_COPY_INFO', { copyType: 1, index: 4, time: 60, list: [{ id: 405010, hp: 1, hpMax: 2 }] });
  expect(enemies.ui.txtTime.text).toBe('');
  tell({ violet: 0 });
  tap('btnFight');
  expect(toast).toHaveBeenLastCalledWith('军令不足，无法战斗！');
  tell({ violet: 3 });
  tap('btnFight');
  // The fight goes to ship 2, though ship 4 was the last one told of.
  expect(editor).toHaveBeenCalledWith(19, '2');

  await open(Alert.instance, () => tap('btnSweep'));
  tap('btnConfirm');
  // The sweep takes ship 4, of type 1, even with the panel open on ship 2.
  expect(editor).toHaveBeenCalledWith(20, '4|0|0');
  // A whole crew is not swept.
  sail([ship(2, 2), ship(4, 1, 1)]);
  // Ship 4 is now in state 1; ship 2 is still in state 0 but does not count for a sweep.
  tap('btnSweep');
  expect(toast).toHaveBeenLastCalledWith('没有可以扫荡的流寇！');
});

test('the chief opens with the answer; who has fallen is not fought, and whoever stands has a percent left', async () => {
  const panel = FiefBossPanel.instance;
  const answer = (hp: number, help: number, time = 0) =>
    receive('GC_GARDEN_COPY_INFO', { copyType: 4, help, helpMax: 3, die: 1, time, list: [{ id: 405010, hp, hpMax: 1000 }] });
  // The player has left the map meanwhile.
  answer(1, 0);
  expect([panel.loading, panel.inStage()]).toEqual([false, false]);
  await open(map);
  await open(panel, () => answer(1, 0));
  const { btnFight, btnSweep, btnHelp, txtHp } = panel.ui;
  const state = () => [txtHp.text, btnFight.disabled, btnSweep.disabled, btnHelp.disabled];
  // 1 of 1000 is a tenth of a percent, yet reads 1%, so that 0% is kept for the fallen. Help is
  // off because none is left.
  expect(state()).toEqual(['1%', false, false, true]);
  answer(0, 3, 2);
  // Three calls for help are left, but with 0 hp there is nobody to use them on.
  expect(state()).toEqual(['0%', true, true, true]);
  sent();
  // Longer than the 2 seconds told, so the countdown ends and the panel asks for the chief again.
  pass(3100);
  expect(sent()).toContainEqual(['CG_GARDEN_COPY_INFO', { query_type: 1, index: 0 }]);
  answer(500, 3);
  expect(state()).toEqual(['50%', false, false, false]);
  await open(CXSweepCntDailog.instance, () => tap('btnSweep'));
  tap('btnConfirm');
  expect(editor).toHaveBeenCalledWith(18, '1|5');
});

test('whoever stands before the chief at midnight can call friends again', async () => {
  await open(map);
  await open(FiefBossPanel.instance, () =>
    receive('GC_GARDEN_COPY_INFO', { copyType: 4, list: [{ id: 405010, hp: 1, hpMax: 9 }] }),
  );
  sent();
  // A whole day forward crosses midnight at whatever hour the test runs; the second passed after
  // it lets the panel notice.
  clock.advance(86_400_000);
  pass(1000);
  expect(sent()).toContainEqual(['CG_GARDEN_COPY_INFO', { query_type: 1, index: 0 }]);
});

test('isles are collected by their icons, and opened beside them; time that is up is asked about', async () => {
  await open(map);
  Hero.uuid = 'me';
  receive('GC_GARDEN_TREASURE_QUERY', {
    myList: [{ index: 1 }, { index: 2, state: 1 }, { index: 3, needLv: 9 }],
    manorList: [{ index: 1, state: 1, attackTime: 2, enemyUuid: 'rival-9', enemyIndex: 3 }, { index: 2 }],
  });
  const { own1, own2, own3, manor1, manor2 } = map.ui;
  // In order: nothing against it, held by another, needing a hall of 9 while it stands at 2, and a
  // place with no expedition out.
  expect([own1, own2, own3, manor2].map(({ txtState }) => txtState.text)).toEqual(['可收获', '已被俘...', '9级解锁', '可出征']);
  sent();
  tap(own1.imgChest);
  expect(sent()).toEqual([['CG_GARDEN_TREASURE_GET_RESOURCE', { type: 1, index: 1 }]]);
  tap(own3.imgCity);
  // Tapping a locked isle sends nothing.
  expect(sent()).toEqual([]);
  receive('GC_GARDEN_TREASURE_QUERY', {
    manorList: [{ index: 1, state: 1, attackTime: 2, enemyUuid: 'rival-9', enemyIndex: 3 }],
  });
  pass(3100);
  expect(names()).toContain('CG_GARDEN_TREASURE_QUERY');
  const isle = FiefBattlePanel.instance;
  await open(isle, () => tap(manor1.txtState));
  // What is asked for is the rival's isle 3, not place 1 in the player's own list.
  expect(sent()).toContainEqual(['CG_GARDEN_TREASURE_TARGET_COPY', { uuid: 'rival-9', index: 3 }]);
  isle.close();
  await open(FiefSearchPanel.instance, () => tap(manor2.imgSearch));
  receive('GC_GARDEN_TREASURE_TARGET_QUERY', { time: 2, list: [{ uuid: 'rival-9', name: '九' }] });
  const { btnSearch } = FiefSearchPanel.instance.ui;
  expect(btnSearch.disabled).toBe(true);
  // The search is blocked for the 2 seconds told and frees itself without another answer.
  pass(3100);
  expect(btnSearch.disabled).toBe(false);
  FiefSearchPanel.instance.close();
});

test("another player's isles are asked for anew when the player has given one up", async () => {
  const isles = FiefChallengePanel.instance;
  await open(isles, () => isles.show(Object.assign(new RoleBase(), { uuid: 'rival-9' })));
  sent();
  // This is the list of the player's own isles; its arrival is what makes the panel ask about the
  // rival again.
  receive('GC_GARDEN_TREASURE_QUERY', {});
  expect(sent()).toEqual([['CG_GARDEN_TREASURE_TARGET_ONE', { uuid: 'rival-9' }]]);
  isles.close();
});

// State 0 is free and 1 is taken; isMy and isMyOccupy then decide between the buttons, and an
// empty name expects none.
test.each([
  ['nobody has taken it', { state: 0 }, 'btnAttack'],
  ['another holds it', { state: 1 }, 'btnRecapture'],
  ['the player holds it', { state: 1, isMyOccupy: 1 }, 'btnGiveUp'],
  ['his own is his', { state: 0, isMy: 1 }, ''],
  ['his own is lost', { state: 1, isMy: 1 }, 'btnRecapture'],
])('what can be done about an isle: %s', async (_, answer, button) => {
  const panel = FiefBattlePanel.instance;
  await open(panel, () => panel.show('rival-9', 2, 2));
  // Of the isle before.
  receive('GC_GARDEN_TREASURE_TARGET_COPY', { index: 1, roleBase: { uuid: 'rival-9' }, copyOwner: { uuid: 'x' } });
  const { btnAttack, btnRecapture, btnGiveUp } = panel.ui;
  const shown = () => [btnAttack, btnRecapture, btnGiveUp].filter(isSeen).map(({ name }) => name);
  // The answer was for isle 1 of the same rival while isle 2 is open, so owner alone is not enough
  // to accept it.
  expect(shown()).toEqual([]);
  receive('GC_GARDEN_TREASURE_TARGET_COPY', {
    index: 2,
    roleBase: { uuid: 'rival-9' },
    copyOwner: { uuid: 'rival-8' },
    ...answer,
  });
  await settle();
  expect(shown()).toEqual(button ? [button] : []);
  if (!button) panel.close();
  else {
    // Giving up goes by the player's own place, which is found here: the entry for isle 2 of
    // rival-9 has index 4.
    receive('GC_GARDEN_TREASURE_QUERY', { manorList: [{ index: 4, state: 1, enemyUuid: 'rival-9', enemyIndex: 2 }] });
    sent();
    tap(button);
    if (button === 'btnGiveUp') expect(sent()).toEqual([['CG_GARDEN_TREASURE_GIVEUP_COPY', { index: 4 }]]);
    else expect(editor).toHaveBeenCalledWith(22, 'rival-8|2');
  }
});
