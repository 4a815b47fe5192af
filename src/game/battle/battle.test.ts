/*
 * Runs whole battles, computed by the server's own code, through the client, from the first
 * message to the return to the city. One long test varies the battles and disturbs their messages;
 * the others stop in the middle of a battle or at its result and try a button, a level or a way
 * onward. The harness supplies simulated time, received messages and taps, and collects what the
 * client sends. Panels and managers are shared instances, so a test has to start from the city and
 * put back the fields and features that it replaced.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { type Battle, fight, type Side } from '../../../server/battle';
import { bossSide, monsterSide, rivalSide } from '../../../server/sides';
import { rival } from '../../../server/world';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { features, Global, Hero } from '../../core';
import { stage, timer } from '../../engine';
import { ItemData, type RoleBase } from '../../net';
import { Alert, LoadingPanel, OrderOpenLogic, PanelManager, RewardCommonPanel } from '../../ui';
import '../arena/JjcCrossHandler';
import { JunZhuJJPanel } from '../arena/lord/JunZhuJJPanel';
import { MapManager } from '../city/MapManager';
import { SceneHandler } from '../city/SceneHandler';
import { BattleManager } from './BattleManager';
import './BattlePanel';
import { BattleRt } from './BattleRt';
import { BattleTop } from './BattleTop';
import { CombatHandler } from './CombatHandler';
import { GameUnitManager } from './GameUnitManager';
import { BattleBoxRewardDialog } from './result/BattleBoxRewardDialog';
import { BattleDataDetailDialog } from './result/BattleDataDetailDialog';
import './result/BattleDataItem';
import './result/BattleDataItemItem';
import { BattleEndPanel } from './result/BattleEndPanel';
import { BattleShareDialog } from './result/BattleShareDialog';

const fireTypes = [0, 1, 2, 3, 4, 6, 7, 8, 10, 11, 12, 13, 15, 16, 17, 18, 20, 21, 51];
const weapon = { id: 7, name: '斩月', skill: '月落', body: 5007, head: 5007, rare: 5 };
const pet = { body: 90021, head: 90021, camp: 1, lv: 37, atk: 3000 };

// The first time all figures are drawn.
vi.setConfig({ testTimeout: 300_000, hookTimeout: 60_000 });

// Entering the city is needed once, as the tests take it for their starting point. The bare call
// of sent at the end discards what that entry sent, so that a later check sees only its own
// messages.
beforeAll(async () => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 80, epoch: 4 } as RoleBase;
  SceneHandler.GC_ENTER_CITY();
  await settle();
  sent();
});

/** Six against six, a boss or monsters, with whatever a battle can have. */
function battleOf(seed: number): Battle {
  const own = rivalSide(rival((seed % 60) + 1));
  // All three opponents are built and the remainder picks one: 0 another player, 1 monsters, 2 a
  // boss. Seed 7 gives 7 % 3 = 1, so monsterSide(27).
  const foes = [rivalSide(rival((seed % 50) + 5)), monsterSide(seed + 20), bossSide(seed + 20)][seed % 3];
  // Copies the side and its fighters instead of changing them, and gives them the pet, the weapon
  // and 100 mp to start with.
  const equip = (side: Side): Side => ({
    ...side,
    pet,
    fighters: side.fighters.map(fighter => ({ ...fighter, weapon, mpNow: 100 })),
  });
  const battle = fight(equip(own), seed % 2 ? equip(foes) : foes, seed, 2);
  // Runs after the fight has been computed, so it alters how skills are shown and not their
  // outcome. The sum wraps around the 19 types: seed 18 begins with the last one, 51, and goes on
  // with 0.
  for (const [i, skill] of battle.begin.skillList!.entries()) skill.fireType = fireTypes[(seed + i) % fireTypes.length];
  // Some players have never chosen one.
  battle.begin.speed = seed % 25 ? 4 : 0;
  return battle;
}

type Message = () => void;

/**
 * The four messages in the order in which a healthy server sends them. The frames are split after
 * the fifth, and only the second part carries isEnd.
 */
const messages = (battle: Battle, type = 5): Message[] => [
  () => receive('GC_COMBAT_BEGIN', battle.begin),
  () => receive('GC_COMBAT_FRAME', { list: battle.frames.slice(0, 5) }),
  () => receive('GC_COMBAT_FRAME', { list: battle.frames.slice(5), isEnd: 1 }),
  () => receive('GC_COMBAT_FINISH', { data: { ret: Number(battle.won), type, result: battle.results } }),
];

/** Until the player is back in the city; he closes what a battle leaves. Returns the seconds that it took. */
async function home(): Promise<number> {
  // Counts simulated seconds. The result is closed whenever it is up, since otherwise it would
  // wait for the player. After 120 rounds the answer is infinity, which fails a check for an upper
  // limit instead of hanging.
  for (let seconds = 0; seconds < 120; seconds++) {
    pass(1000);
    await settle();
    if (BattleEndPanel.instance.inStage()) BattleEndPanel.instance.onClose();
    if (MapManager.isInCity) return seconds;
  }
  return Number.POSITIVE_INFINITY;
}

/**
 * All that a battle could leave behind, gathered in one object so that a failed comparison names
 * the leftover.
 */
const remains = () => ({
  state: BattleManager.state,
  units: GameUnitManager.unitList.size,
  effects: BattleManager.magicsInUI.length,
  shown: [Global.unitLayer, Global.unitMiddleLayer, Global.unitTopLayer].map(layer => layer.childCount),
  waits: [BattleManager, CombatHandler].some(owner => timer.has(owner)),
  pace: Global.playSpeed,
});
const nothing = { state: 0, units: 0, effects: 0, shown: [0, 0, 0], waits: false, pace: 1 };

test('every battle ends in the city, and leaves nothing behind, whatever the server forgets, repeats or tells late', async () => {
  for (let seed = 0; seed < 100; seed++) {
    const battle = battleOf(seed);
    const all = messages(battle);
    // The remainder of seed by 5 picks the disturbance and the quotient picks the message. Seed 11
    // drops the third message: 11 % 5 = 1 and floor(11 / 5) % 4 = 2. Remainder 0 leaves the
    // messages as they are.
    const victim = Math.floor(seed / 5) % all.length;
    if (seed % 5 === 1) all.splice(victim, 1);
    if (seed % 5 === 2) all.splice(victim, 0, all[victim]);
    // The splice takes the message out before push puts it at the end. For the last message this
    // changes nothing.
    if (seed % 5 === 3) all.push(...all.splice(victim, 1));
    for (const tell of all) {
      tell();
      // Here nothing is lost or moved, but 700 ms go by after each message, so the battle has to
      // wait for what comes next.
      if (seed % 5 === 4) {
        pass(700);
        await settle();
      }
    }
    expect(await home(), `battle ${seed}`).toBeLessThan(60);
    // Only an undisturbed battle must have gone through all its frames. Where a message was
    // dropped, the frames may be missing altogether.
    if (seed % 5 === 0) expect(BattleManager.nowFrameIndex, `battle ${seed}`).toBe(battle.frames.length + 1);
    pass(2000);
    expect(remains(), `battle ${seed}`).toEqual(nothing);
  }
}, 400_000);

/** A battle that goes on, seen by a player of this level. */
async function fighting(lv = 80, type = 5): Promise<void> {
  Object.assign(Hero, { firstCharge: false, monthCard: false });
  Hero.roleBase.lv = lv;
  // The speed is set to 1 where battleOf(3) would give 4, so that the battle is still going on
  // when a test steps in. The finish message has been received as well, so the result is already
  // known by then.
  for (const tell of messages({ ...battleOf(3), begin: { ...battleOf(3).begin, speed: 1 } }, type)) tell();
  await settle();
  // Long enough to get past the loading screen, which the next test finds gone after 1300 ms.
  pass(2500);
  await settle();
  sent();
}

// A test may stop in the middle of a battle, so the city is entered here if need be. The level
// goes back to 80, and the five seconds let remaining timers run out.
afterEach(async () => {
  if (!MapManager.isInCity) SceneHandler.GC_ENTER_CITY();
  Hero.roleBase.lv = 80;
  pass(5000);
  sent();
});

test('the loading screen stays for a moment, and pop-ups wait for the city', async () => {
  const popUp = { open: vi.fn() };
  // The last battle was skipped.
  Global.IsQuickBattle = true;
  for (const tell of messages(battleOf(2))) tell();
  OrderOpenLogic.push(popUp, 1);
  await settle();
  // Two looks at the same screen: at 900 ms it still covers the field, and 400 ms later the
  // battle's top bar has taken its place. The flag left by a skipped battle must not bring up the
  // result early.
  pass(900);
  expect([LoadingPanel.instance.inStage(), BattleTop.instance.inStage()]).toEqual([true, false]);
  expect(BattleEndPanel.instance.inStage()).toBe(false);
  pass(400);
  await settle();
  expect([LoadingPanel.instance.inStage(), BattleTop.instance.inStage()]).toEqual([false, true]);
  expect(popUp.open).not.toHaveBeenCalled();
  await home();
  expect(popUp.open).toHaveBeenCalledOnce();
});

// The button goes round from 1 to 2 to 4 and back to 1. Four needs level 40 or a first payment;
// without either, a tap at 2 shows the refusal and goes on to 1, as the first row shows.
test.each([
  [39, false, 2, '四倍速需要购买6元档首充或等级≥40级开启', 1],
  [39, true, 2, '', 4],
  [40, false, 2, '', 4],
  [5, false, 4, '', 1],
  [5, false, 1, '', 2],
])('at level %i (has paid: %s) the speed after %i', async (lv, firstCharge, before, refusal, after) => {
  await fighting(lv);
  Hero.firstCharge = firstCharge;
  BattleRt.instance.setSpeed(before, false);
  tap('btnSpeed');
  expect([sent(), BattleManager.speed]).toEqual([[['CG_COMBAT_SPEED', { speed: after }]], after]);
  expect(texts(Global.broadcastLayer)).toEqual(refusal ? [refusal] : []);
});

test('leaving asks first; who stays fights on, who goes is in the city without a result', async () => {
  await fighting(9);
  tap('btnBack');
  expect(texts(Global.broadcastLayer)).toEqual(['10级开启']);
  Hero.roleBase.lv = 10;
  await open(Alert.instance, () => tap('btnBack'));
  // The index is read after eight seconds with the question open. Once the player has chosen to
  // stay, it has to grow within three more.
  pass(8000);
  const index = BattleManager.nowFrameIndex;
  tap('btnCancel');
  pass(3000);
  expect(BattleManager.nowFrameIndex).toBeGreaterThan(index);
  // Boxes arrive just before the player leaves. They belong to a result that he will not see, so
  // the list has to be empty in the end.
  BattleEndPanel.instance.GC_JJC_AFTER_FIGHT([item]);
  await open(Alert.instance, () => tap('btnBack'));
  tap('btnConfirm');
  await settle();
  const { instance: result } = BattleEndPanel;
  expect([MapManager.isInCity, result.inStage(), result.selectItems]).toEqual([true, false, []]);
});

test('who is called to the city while he is asked whether to leave has left: pop-ups come', async () => {
  await fighting();
  await open(Alert.instance, () => tap('btnBack'));
  // The call to the city comes while the question is still unanswered, and nobody taps either
  // button. Leaving must nevertheless clean up completely.
  SceneHandler.GC_ENTER_CITY();
  await settle();
  expect(remains()).toEqual(nothing);
});

test('a skipped battle shows its result over the field; a tap on it leads home', async () => {
  await fighting(19);
  expect(isSeen(BattleRt.instance.ui.lockSkip)).toBe(true);
  tap('btnExit');
  expect(texts(Global.broadcastLayer)).toEqual(['开通月卡或等级≥20级']);
  Hero.monthCard = true;
  // The battle is skipped in the middle of slow motion; the pace in remains must be back at 1 at
  // the end.
  BattleManager.setSpeedRatio(0.5);
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  // The fighters stay on the field behind the result and are removed only on the way home.
  expect(GameUnitManager.unitList.size).toBeGreaterThan(0);
  pass(500);
  tap('btnOK');
  await settle();
  expect([MapManager.isInCity, remains()]).toEqual([true, nothing]);
});

/**
 * Used in tests further up too. That works because their bodies run only after the whole module
 * has been evaluated.
 */
const item = Object.assign(new ItemData(), { id: 102 });

// The columns are a title, the fields, the campaign stage and the ways expected. Of the fields,
// type and ret go into the finish message, and the rest are laid over the result panel.
test.each<[string, { type: number; ret?: number; [field: string]: unknown }, number, string[]]>([
  ['the championship', { type: 44 }, 0, ['championship']],
  ['the ladder, seen again', { type: 47 }, 0, ['panel 288']],
  ['the ladder, with a bout to come', { type: 47, dianfengFight: true, championIndex: 1, atklen: 3 }, 0, ['v|2|1']],
  ['the ladder, after the last bout', { type: 47, dianfengFight: true, championIndex: 3, atklen: 3 }, 0, ['series']],
  ['an early stage of the campaign', { type: 1, ret: 1 }, 2, ['rewards']],
  ['a later one', { type: 1, ret: 1 }, 6, ['campaign']],
  ['a later one, lost', { type: 1, ret: 0 }, 6, ['campaign', 'by hand', 'result']],
])('after %s the player is led on', async (_, { type, ret = 1, ...series }, curBattleID, expected) => {
  const ways: string[] = [];
  const note = (way: string) => () => void ways.push(way);
  const { instance } = BattleEndPanel;
  // The resets stand before the spread, so a row overrides them and a row without a series starts
  // clean.
  Object.assign(instance, { championIndex: 0, dianfengFight: false, videoUuid: 'v', ...series });
  features.KWDFMainPanel = { show: note('championship') } as never;
  features.KingWarEndPanel = { open: note('series') } as never;
  features.ZhengZhanPanel = { curBattleID, show: note('campaign'), setAutoFightBtnStatu: note('by hand') } as never;
  const opened = vi.spyOn(PanelManager, 'open').mockImplementation(id => void ways.push(`panel ${id}`));
  await fighting();
  // fighting has already delivered a finish of type 5. This second one replaces it before the
  // battle is skipped.
  receive('GC_COMBAT_FINISH', { data: { type, ret, items: [item] } });
  tap('btnExit');
  await settle();
  // Messages and open panels are noted after the calls, so the expected lists follow this order
  // and not the order in time.
  for (const [name, fields] of sent()) if (name === 'CG_COMBAT_REPEAT') ways.push(String(fields.param));
  if (RewardCommonPanel.instance.inStage()) ways.push('rewards');
  if (instance.inStage()) ways.push('result');
  expect([ways, MapManager.isInCity]).toEqual([expected, true]);
  opened.mockRestore();
  RewardCommonPanel.instance.close();
  instance.directClose();
  Object.assign(instance, { championIndex: 0, dianfengFight: false });
  Object.assign(features, { KWDFMainPanel: undefined, KingWarEndPanel: undefined, ZhengZhanPanel: undefined });
});

test('boxes that come when the result is already shown are offered all the same', async () => {
  await fighting();
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  pass(500);
  // The boxes come after the result has opened. The dialog has to appear without a further tap,
  // and it takes the boxes out of selectItems.
  BattleEndPanel.instance.setBoxDatas([item]);
  await open(BattleBoxRewardDialog.instance, () => pass(500));
  expect(BattleEndPanel.instance.selectItems).toEqual([]);
});

test('a fight against another player can be shown to others', async () => {
  await fighting(80, 2);
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  pass(500);
  BattleShareDialog.instance.setData(2, 5);
  await open(BattleShareDialog.instance, () => tap('btnShare'));
  sent();
  tap('btnYes');
  expect(sent()).toEqual([['CG_CHAT_COMBAT_SHARE', { type: 1, videoType: 0, videoIndex: 0 }]]);
});

test('the statistics show what a pet has done, with its picture and level', async () => {
  // Only the fight's statistics are needed here, so no battle is played. The pet is on the first
  // side, and its row must show a damage that doesn't begin with 0.
  receive('GC_COMBAT_FINISH', { data: { result: fight({ ...monsterSide(20), pet }, bossSide(80), 1).results } });
  await open(BattleDataDetailDialog.instance);
  const row = BattleDataDetailDialog.instance.ui.play1.data7;
  expect([row.head.imgIcon.skin, texts(row.head), row.txtDamage.text]).toEqual([
    'res/image/com/equipment/90021.png',
    ['37'],
    expect.stringMatching(/^[1-9]/),
  ]);
  BattleDataDetailDialog.instance.close();
});

test.each([54, 18])('however much a lost battle of type %i has to tell, its buttons can be seen', async type => {
  await fighting(80, type);
  // Without a ret the battle counts as lost. The lower edge of the button is then compared on the
  // stage, so that offsets of the parents are included.
  receive('GC_COMBAT_FINISH', { data: { type, items: [item] } });
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  pass(500);
  const { y, height } = BattleEndPanel.instance.ui.btnOK.boundsIn(stage);
  expect(y + height).toBeLessThan(Global.SIGHT_HEIGHT);
});

test('a battle that is only watched shows its result, and leads nowhere else', async () => {
  const show = vi.fn();
  // Stage 6 of a won campaign battle would lead back to the campaign, as the table above shows.
  // With isVideo set, show must not be called.
  features.ZhengZhanPanel = { curBattleID: 6, show } as never;
  await fighting();
  receive('GC_COMBAT_FINISH', { data: { type: 1, ret: 1, isVideo: 1 } });
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  pass(500);
  tap('btnOK');
  expect([MapManager.isInCity, show.mock.calls.length]).toEqual([true, 0]);
  features.ZhengZhanPanel = undefined;
});

test('a watched fight of the hero dungeon shows its own loot, not that of the last battle', () => {
  receive('GC_COMBAT_FINISH', { data: { type: 1, ret: 1, items: [item] } });
  // This message has no items. The list must be emptied, or the loot of the message before would
  // appear under the watched fight.
  receive('GC_COMBAT_FINISH', { data: { type: 6, ret: 1, isVideo: 1 } });
  expect(BattleEndPanel.instance.items).toEqual([]);
});

test.each([
  [53, [[120]]],
  [5, []],
])('a battle of type %i leads back to the summon only if a hero was tried there', async (type, ways) => {
  // The hero's number is set in both rows, so only the type of the battle decides whether panel
  // 120 opens.
  features.LimitHeroPanel = { bLimitHeroVideo: 120, getLimitHeroData: () => undefined } as never;
  const opened = vi.spyOn(PanelManager, 'open').mockReturnValue(undefined as never);
  await fighting(80, type);
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  pass(500);
  tap('btnOK');
  expect(opened.mock.calls).toEqual(ways);
  opened.mockRestore();
  features.LimitHeroPanel = undefined;
});

test('who seeks help after a lost bout is not sent into the next one', async () => {
  const { instance } = BattleEndPanel;
  // Announces a series of two bouts, so that after this lost one another would be due. Asking for
  // help has to end the series: no CG_COMBAT_REPEAT goes out, and the index returns to 0.
  instance.GC_JJC_CROSS_AFTER_FIGHT(7, 2, []);
  await fighting(80, 11);
  receive('GC_COMBAT_FINISH', { data: { type: 11 } });
  await open(instance, () => tap('btnExit'));
  pass(500);
  sent();
  tap('button');
  expect([sent().map(([name]) => name), instance.championIndex]).toEqual([['CG_MAINTASK_QUERY'], 0]);
});

test('where the battle began does not cover the way that was chosen after it, however late it comes back', async () => {
  const { instance: arena } = JunZhuJJPanel;
  // Opening panel 47 shows the arena for real, while other numbers are only recorded. The arena's
  // data arrives after the player has chosen panel 9, and must not bring the arena up over it.
  const opened = vi.spyOn(PanelManager, 'open').mockImplementation(id => void (id === 47 && arena.show()));
  await fighting();
  receive('GC_COMBAT_FINISH', { data: { type: 1, isVideo: 1, panelIDs: [47], guidance: [{ panelID: 9 }] } });
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  BattleEndPanel.instance.toGuidePanel(9);
  pass(500);
  receive('GC_JJC_CROSS_QUERY', {});
  await settle();
  expect([opened.mock.calls, arena.inStage()]).toEqual([[[47], [9]], false]);
  opened.mockRestore();
});

test('who fights again is on his way back before he asks for it', async () => {
  const before: string[] = [];
  // Records what had been sent when the new battle is asked for, which proves the order: the
  // city's query first, then the start.
  features.ZZTeamShapePanel = { onStartBattle: () => before.push(...sent().map(([name]) => name)) } as never;
  await fighting(80, 14);
  await open(BattleEndPanel.instance, () => tap('btnExit'));
  pass(500);
  sent();
  tap('btnNext');
  expect(before).toEqual(['CG_MAINTASK_QUERY']);
  features.ZZTeamShapePanel = undefined;
});

test('a series of bouts: each asks for the next one, and the last for its boxes', async () => {
  const { instance } = BattleEndPanel;
  const boxes = [item];
  instance.GC_JJC_CROSS_AFTER_FIGHT(7, 2, boxes);
  // The announcement itself asks for the first bout. The boxes are held back until the last one,
  // so selectItems is still empty here.
  expect([sent(), instance.selectItems]).toEqual([[['CG_COMBAT_REPEAT', { type: 11, param: '1' }]], []]);
  await fighting(80, 11);
  receive('GC_COMBAT_FINISH', { data: { type: 11, ret: 1 } });
  await open(instance, () => tap('btnExit'));
  pass(500);
  tap('btnOK');
  // The first bout was won, and closing its result asks for the second. As that is the last of the
  // two, the boxes are now handed over.
  expect([sent(), instance.selectItems]).toEqual([[['CG_COMBAT_REPEAT', { type: 11, param: '2' }]], boxes]);
  await fighting(80, 11);
  await open(instance, () => tap('btnExit'));
  // No finish of its own is sent for this bout, so the one from battleOf(3) counts, which is a
  // defeat: one won, one lost.
  expect(texts(instance.ui)).toContain('全场1胜1负');
  // Closing is refused while the boxes are still to be offered. Only after a box has been picked
  // and the dialog closed does the button lead to the city.
  instance.onClose();
  expect(instance.inStage()).toBe(true);
  await open(BattleBoxRewardDialog.instance, () => pass(800));
  tap('box2');
  pass(1000);
  BattleBoxRewardDialog.instance.close();
  sent();
  tap('btnOK');
  await settle();
  expect([sent().map(([name]) => name), MapManager.isInCity]).toEqual([['CG_MAINTASK_QUERY'], true]);
  expect(instance.championIndex).toBe(0);
});
