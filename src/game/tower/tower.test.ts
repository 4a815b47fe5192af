/*
 * Tests the towers from two sides. The first part feeds messages to the panels and reads what they
 * show and send; the second, from the note on the game's own rules, asks the simulated server as a
 * named player. The panels, the toast spy and Global are shared by the tests, so many of them
 * empty the records with sent or told just before the step they check. Where a test closes a panel
 * and only then calls settle, it checks that a late answer does not open it again.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Bag } from '../../../server/bag';
import { done } from '../../../server/deeds';
import { Roster } from '../../../server/roster';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global } from '../../core';
import { clock } from '../../engine';
import { CenterBroadcast, CommonBuyPanel, PanelManager, UIManager } from '../../ui';
import '../lineup/ZZTeamShapePanel';
import { stacked } from './floors';
import { HuangjingRewardPanel } from './HuangjingRewardPanel';
import { HuanjingInfoPanel } from './HuanjingInfoPanel';
import { HuanjingMainPanel } from './HuanjingMainPanel';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';
import './CampTowerHandler';
import './HuanjingTowerHandler';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
beforeAll(async () => {
  await logIn();
});

const tower = HuanjingTowerPanel.instance;
const hub = HuanjingMainPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Takes the recorded toasts out of the spy, so each call gives only the texts shown since the one
 * before.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
/**
 * The second argument is a count and not the last floor: floors(5, 3) gives 5, 6 and 7.
 */
const floors = (from: number, count: number) => Array.from({ length: count }, (_, i) => ({ lv: from + i, bodyID: '90003' }));

// A 0 is a storey without a floor. Such storeys fill the room from the top: 1 floor in room for 4
// gives three of them. Three floors in room for 3 still get one above them, as do nine, while ten
// get none.
test.each([
  [1, 4, [0, 0, 0, 1]],
  [1, 3, [0, 0, 1]],
  [3, 3, [0, 3, 2, 1]],
  [9, 4, [0, 9, 8, 7, 6, 5, 4, 3, 2, 1]],
  [10, 4, [10, 9, 8, 7, 6, 5, 4, 3, 2, 1]],
  [0, 4, [0, 0, 0, 0]],
])('of %i floors and room for %i, the lowest is the last', (count, least, seen) => {
  const told = floors(1, count).map(({ lv, bodyID }) => ({ lv, bodies: [bodyID] }));
  expect(stacked(told, least).map(({ lv }) => lv)).toEqual(seen);
});

// A floor leads either to the line-up, by CG_COMBAT_POS_QUERY, or straight to a result, by a
// SAODANG request. Tower 0 is the main one with combatType 5; a camp has 31 plus its number, so
// camp 1 gives 32. Floor 0 stands for an empty list, where the button is hidden and nothing is
// sent.
test.each([
  [0, 41, ['CG_COMBAT_POS_QUERY', { combatType: 5, param: '41' }]],
  [0, 43, ['CG_HUANGJINGTOWER_SAODANG', { lv: 43 }]],
  [0, 0, undefined],
  [1, 52, ['CG_COMBAT_POS_QUERY', { combatType: 32, param: '52' }]],
  [3, 50, ['CG_CAMPTOWER_SAODANG', { copyID: 3, lv: 50 }]],
])('a quick fight in tower %i on floor %i', async (camp, lv, request) => {
  await open(tower, () => tower.show(camp));
  await settle();
  const list = lv > 0 ? floors(lv, 3) : [];
  // The main tower and the camps are told by different messages, and that of a camp carries its
  // copyID.
  if (camp === 0) receive('GC_HUANGJINGTOWER_QUERY', { list });
  else receive('GC_CAMPTOWER_QUERY', { data: { copyID: camp, list } });
  sent();
  // The flag is global and a case before may have left it true, which would spoil the check below.
  Global.IsQuickBattle = false;
  if (lv > 0) for (let taps = 0; taps < 2; taps++) tap('btnSkip');
  expect(tower.ui.btnSkip.visible).toBe(lv > 0);
  expect(sent()[0]).toEqual(request);
  // Only the direct result sets the flag; a fight that goes through the line-up must leave it
  // false.
  expect(Global.IsQuickBattle).toBe(request?.[0].toString().includes('SAODANG') ?? false);
  await settle();
});

test('keys are bought by the piece, never none of them', async () => {
  await open(tower, () => tower.show());
  await settle();
  sent();
  await open(CommonBuyPanel.instance, () => tap('btnAdd'));
  CommonBuyPanel.instance.ui.numberStep1.setCount(3);
  tap('btnSure');
  expect(sent()).toContainEqual(['CG_HUANGJINGTOWER_BUY_TILI_DO', { buyCnt: 3 }]);
  // The price is now a billion for a piece and the count is set to 0. The record was emptied by
  // the check above, so an empty one here means that this tap sent nothing.
  receive('GC_HUANGJINGTOWER_BUY_TILI_QUERY', { needItemID: 102, needItemCnt: 1e9, buyItem: { id: 134 } });
  await open(CommonBuyPanel.instance, () => tap('btnAdd'));
  CommonBuyPanel.instance.ui.numberStep1.setCount(0);
  tap('btnSure');
  expect(sent()).toEqual([]);
});

test('a new key is asked for, which does not bring back a tower that was closed meanwhile', async () => {
  await open(tower, () => tower.show());
  await settle();
  // The next key is due in 3 seconds and 5 pass, yet exactly one request is expected: the
  // countdown must not ask again while its answer is under way.
  receive('GC_HUANGJINGTOWER_QUERY', { tili: 1, refreshTiliTime: 3, list: floors(5, 3) });
  sent();
  pass(5000);
  expect(sent()).toEqual([['CG_HUANGJINGTOWER_QUERY', {}]]);
  tower.close();
  await settle();
  expect(tower.inStage()).toBe(false);
  await open(tower, () => tower.show());
  // The wishes of confidants ask for it as they close.
  await settle();
  // Closed in the same breath as it is shown, so the answer to its first request finds it gone.
  tower.show();
  tower.close();
  await settle();
  expect(tower.inStage()).toBe(false);
});

test('the tower of a camp has new fights at midnight', async () => {
  await open(tower, () => tower.show(2));
  sent();
  // A whole day forward changes the date whatever the hour is; the second that passes afterwards
  // lets the timers notice it.
  clock.advance(86_400_000);
  pass(1000);
  expect(sent()).toContainEqual(['CG_CAMPTOWER_QUERY', { copyID: 2 }]);
  await settle();
});

test('one tower can lead straight to another', async () => {
  const seen = () => [tower.ui.txtTitle.text, tower.ui.boxYaoshi.visible, tower.ui.boxCombatCnt.visible];
  await open(tower, () => tower.show(2));
  await settle();
  expect(seen()).toEqual(['枪之塔', false, true]);
  // Shown over the tower of a camp without closing it, so the title and both boxes must change
  // places: keys belong to the main tower, the count of fights to a camp.
  tower.show();
  await settle();
  expect(seen()).toEqual(['通天塔', true, false]);
});

test('details of a floor that was not asked for are dropped', async () => {
  await open(HuanjingInfoPanel.instance, () => HuanjingInfoPanel.instance.show(9, 2));
  const { txtLv, btnVideo } = HuanjingInfoPanel.instance.ui;
  expect([txtLv.text, btnVideo.visible]).toEqual(['关卡9', false]);
  // Each of the two is wrong in one field only, the floor or the tower, so both must match what
  // was asked for. The 7 serves as a mark that would be seen if either got through.
  for (const data of [
    { copyID: 2, lv: 8 },
    { copyID: 3, lv: 9 },
  ])
    receive('GC_CAMPTOWER_FIGHT_QUERY', { data: { ...data, zhandouli: 7 } });
  expect(texts(HuanjingInfoPanel.instance.ui)).not.toContain('7');
});

test('up to floor 300 the towers of the camps are closed', async () => {
  // The subtraction gives isOpen 1 for the first camp and 0 for the second.
  const camps = [1, 2].map(copyID => ({ copyID, camp: 1, isOpen: 2 - copyID, desc: '明日开放', panelID: 8053 }));
  const list = (nowLv: number) => [...camps, { nowLv, panelID: 15 }, { isRed: 1 }];
  // With isQuery 0 the message only brings news and must not open the hub; the same list with
  // isQuery 1 does.
  receive('GC_CAMPTOWER_LIST', { list: list(300), isQuery: 0 });
  await settle();
  expect(hub.inStage()).toBe(false);
  await open(hub, () => receive('GC_CAMPTOWER_LIST', { list: list(300), isQuery: 1 }));
  const { zhenying1, zhenying2, zhenying3 } = hub.ui;
  // Set up once the hub is open, so that it records only what the taps open.
  const opened = vi.spyOn(PanelManager, 'open');
  const seen = () => [zhenying1, zhenying2].map(({ imgZhezhao }) => imgZhezhao.visible);
  told();
  tap(zhenying1);
  // At floor 300 even the first camp stays covered, although its isOpen is 1, and a tap brings a
  // toast instead of a panel. The list holds no third camp, so that place is hidden.
  expect([seen(), told(), opened.mock.calls, zhenying3.visible]).toEqual([[true, true], ['通天塔通关300层后开放'], [], false]);
  receive('GC_CAMPTOWER_LIST', { list: list(301), isQuery: 0 });
  tap(zhenying1);
  // One floor more uncovers the first camp, while the second stays covered by its own isOpen.
  expect([seen(), opened.mock.calls]).toEqual([[false, true], [[8053, [1]]]]);
  opened.mockRestore();
});

test('back from a tower the list asks anew, which does not bring it back when it is closed meanwhile', async () => {
  // Lets whatever the test before has left under way finish, so that it cannot open a panel later
  // on.
  await settle();
  tower.close();
  await open(hub, () => hub.show());
  await open(tower, () => tower.show());
  sent();
  tower.close();
  // Closing the tower uncovers the hub again, which asks for its list exactly once.
  expect([hub.inStage(), sent()]).toEqual([true, [['CG_CAMPTOWER_LIST', {}]]]);
  hub.close();
  await settle();
  expect(hub.inStage()).toBe(false);

  // From the tower the player goes home, and comes back by the menu.
  await open(hub, () => hub.show());
  await open(tower, () => tower.show());
  // Going home takes a different way out than closing the tower. The hub must still ask once on
  // the next visit, not twice.
  UIManager.enterCity();
  sent();
  await open(hub, () => hub.show());
  expect(sent()).toEqual([['CG_CAMPTOWER_LIST', {}]]);
});

test('a reward is claimed once, and is gone then', async () => {
  const rewards = HuangjingRewardPanel.instance;
  await open(tower, () => tower.show());
  await open(rewards, () => tap('btnReward'));
  await settle();
  sent();
  // Counts the buttons that offer a claim by their label.
  const ready = () => texts(rewards.ui.listPanel).filter(text => text === '领取').length;
  expect(ready()).toBe(1);
  // The second tap comes before the answer and must not send a second claim.
  for (let taps = 0; taps < 2; taps++) tap('btnGet');
  expect(sent()).toEqual([['CG_HUANGJINGTOWER_REWARD_GET', { id: 310 }]]);
  await settle();
  expect([ready(), tower.ui.imgRewardRed.visible]).toEqual([0, false]);
});

test('who claims a reward of a camp, and leaves its tower at once, is not brought back', async () => {
  await open(tower, () => tower.show(1));
  await open(HuangjingRewardPanel.instance, () => tap('btnReward'));
  await settle();
  sent();
  tap('btnGet');
  expect(sent()).toEqual([['CG_CAMPTOWER_TONGGUAN_GET', expect.objectContaining({ copyID: 1 })]]);
  // Both panels are closed while the claim is still unanswered; its answer must not show the tower
  // again.
  HuangjingRewardPanel.instance.close();
  tower.close();
  await settle();
  expect(tower.inStage()).toBe(false);
});

// The game's own rules.

const climb = { combatType: 5, param: '1' };

test('a victory opens the next floor and takes a key', async () => {
  const { ask, session } = await enter('new climber');
  // At level 20 he loses one fight in four.
  for (const index of [1, 2]) session.state(Roster).change(session, index, { lv: 30 });
  const before = (await ask('CG_HUANGJINGTOWER_QUERY')).GC_HUANGJINGTOWER_QUERY;
  const { data } = (await ask('CG_COMBAT_BEGIN', climb)).GC_COMBAT_FINISH;
  const after = (await ask('CG_HUANGJINGTOWER_QUERY')).GC_HUANGJINGTOWER_QUERY;
  // The first of the list is the floor to fight next: it goes from 1 to 2, and the victory costs
  // one key.
  expect([before.list[0].lv, data.ret, data.panelIDs, after.list[0].lv, after.tili]).toEqual([1, 1, [15], 2, before.tili - 1]);
  // Item 134 is the key: taking away as many as are left brings the stock to 0, and the next floor
  // must then be refused.
  session.state(Bag).change(session, 134, -after.tili);
  expect(await ask('CG_HUANGJINGTOWER_SAODANG', { lv: 2 })).not.toHaveProperty('GC_COMBAT_FINISH');
});

test('what a player of some weeks has climbed before is no deed of today', async () => {
  const { ask, session } = await enter('veteran');
  await ask('CG_HUANGJINGTOWER_QUERY');
  // The whole count is 312 while the month and the day stand at 0, so earlier floors enter only
  // the total.
  expect([done(session, 'climb'), done(session, 'climb', 'month'), done(session, 'climb', 'today')]).toEqual([312, 0, 0]);
});

test('only heroes of its kind fight in the tower of a camp', async () => {
  const { ask } = await enter('climber');
  const { list } = (await ask('CG_CAMPTOWER_LIST')).GC_CAMPTOWER_LIST;
  const [{ copyID, nowLv }] = list;
  const combatType = 31 + copyID;
  const begun = (await ask('CG_COMBAT_BEGIN', { combatType, param: String(nowLv) })).GC_COMBAT_BEGIN;
  // Positions up to 6 are the player's own side; the enemy's heroes may be of other camps and must
  // stay out of the count.
  const own = begun.heros.filter(({ pos }) => pos <= 6);
  expect([own.length, new Set(own.map(({ camp }) => camp)).size]).toEqual([6, 1]);
  // The fourth camp is closed to this player, so its fight must be refused by the server itself
  // and not merely hidden by the hub.
  const closed = list[3];
  const refused = await ask('CG_COMBAT_BEGIN', { combatType: 31 + closed.copyID, param: String(closed.nowLv) });
  expect(refused).not.toHaveProperty('GC_COMBAT_FINISH');
});

test('how others have passed a floor can be seen', async () => {
  const { ask } = await enter('climber');
  const { list } = (await ask('CG_HUANGJINGTOWER_QUERY_FIGHT_DATA', { lv: 313 })).GC_HUANGJINGTOWER_QUERY_FIGHT_DATA;
  const { data } = (await ask('CG_COMBAT_LOOK_VIDEO', { videoUuid: list[0].videoUuid })).GC_COMBAT_FINISH;
  // A replay shows the one who passed the floor, so it must be a victory and bear the name of the
  // first in the list.
  expect([data.ret, data.self.name]).toEqual([1, list[0].roleBase.name]);
});
