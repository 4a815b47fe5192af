/*
 * Tests the arena's door and panels from outside: a panel is opened, a server message is fed in,
 * buttons are tapped, and then the texts on screen, the requests sent and the calls to the
 * formation editor are compared. The panels are shared instances and the settings are global, so
 * what one test leaves behind can reach the next; the clean-up after each test and the resets
 * inside the tests matter for that reason.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../test/harness';
import { Global, Hero, RoleAttr } from '../../core';
import { PlatformManager } from '../../platform';
import { features } from '../features';
import './JjcHandler';
import { JingJiDoor } from './JingJiDoor';
import { ChooseEnemyPanel } from './local/ChooseEnemyPanel';
import { QunYingJJPanel } from './local/QunYingJJPanel';
import { QunYingRecordPanel } from './local/QunYingRecordPanel';
import { QunYingRewardPanel } from './local/QunYingRewardPanel';

const toasts = () => texts(Global.broadcastLayer);
const editor = vi.fn();
/**
 * Remembers the real panel before a test replaces it, so that afterEach can put it back.
 */
const { ZZTeamShapePanel } = features;

// Also lets five seconds go by, so that what was timed in one test does not run on into the next.
afterEach(() => {
  editor.mockClear();
  Object.assign(features, { ZZTeamShapePanel });
  pass(5000);
});

const withEditor = () => Object.assign(features, { ZZTeamShapePanel: { show: editor } });

// Each row gives the fields that differ, the arguments expected at the editor and the notices
// expected. The last row has both too high a level and no defence, and expects the level notice
// alone: that check comes first.
test.each([
  ['the defence comes first', { state: 1, args: [0] }, [13, ''], []],
  ['between seasons nobody enters', { state: 2 }, null, ['活动未开始']],
  ['the level must be right', { state: 1, lv: 99, args: [0] }, null, ['99级开启']],
])('the door to the team arena: %s', async (_, entry, edited, said) => {
  withEditor();
  Hero.setAttr({ key: RoleAttr.LEVEL, value: 50 });
  const door = JingJiDoor.instance;
  await open(door);
  // The first two entries are needed even though the test is about the third: the door takes those
  // two by position, so 48 has to come after them.
  receive('GC_JJC_ACT_LIST', { list: [{ panelID: 46 }, { panelID: 37 }, { id: 3, panelID: 48, actType: 2, ...entry }] });
  tap(door.ui.btnZd);
  expect([editor.mock.calls[0] ?? null, toasts()]).toEqual([edited, said]);
});

test('what a platform leaves out leaves no gap', async () => {
  const door = JingJiDoor.instance;
  // Set before opening, because the boxes are arranged when the door is shown.
  PlatformManager.pfSystemCloseList = [515, 6000];
  await open(door);
  const { boxCy, boxLm, boxFish } = door.ui;
  // With the second box gone the third moves from 1170 to 958. The fourth is hidden too, so its
  // position is not checked.
  expect([boxCy.visible, boxLm.y, boxFish.visible]).toEqual([false, 958, false]);
  // The list is global and would hide the same entries in later tests.
  PlatformManager.pfSystemCloseList = [];
});

test('the arena: free fights, the own place from the ranking, and no places for who is not there', async () => {
  const arena = QunYingJJPanel.instance;
  Hero.roleBase = { uuid: 'me', name: '云长', zhandouli: 1, lv: 20, epoch: 4 };
  await open(arena);
  const entry = (rank: number, uuid: string) => ({ rank, jifen: 2000 - rank, roleBase: { uuid, name: uuid, body: '405010' } });
  // 90061 seconds are one day, one hour, one minute and one second. After the second that passes
  // below, the label still says '1天1时', since it shows just the two largest units.
  const state = { leftSec: 90061, ownJifen: 7, ownRank: 0, ownZDL: 5000, maxCnt: 5, leftFreeCnt: 2 };
  receive('GC_JJC_QUERY', { ...state, topList: [entry(1, 'you')] });
  pass(1000);
  const { ui } = arena;
  expect([ui.btnChallenge.label, ui.txtTime.text, ui.btnConfidant.visible]).toEqual(['免费挑战(2/5)', '1天1时', false]);
  expect([ui.podium.place1.visible, ui.podium.place2.visible]).toEqual([true, false]);
  // The player is not in the ranking yet, so the points come from ownJifen. The power shown comes
  // from ownZDL, and the 1 in Hero.roleBase must stay untouched.
  expect([ui.txtNameOwn.text, ui.txtPointsOwn.text, ui.txtPowerOwn.text, Hero.roleBase.zhandouli]).toEqual([
    '云长',
    '积分：7',
    '5000',
    1,
  ]);
  // Now the player stands second in the ranking with 2000 - 2 = 1998 points, and these win over
  // the 7 in ownJifen. With no free fights left the label loses its count.
  receive('GC_JJC_QUERY', { ...state, leftFreeCnt: 0, topList: [entry(1, 'you'), entry(2, 'me')] });
  expect([ui.btnChallenge.label, ui.txtPointsOwn.text]).toEqual(['挑战', '积分：1998']);
});

test('opponents: the best first, others not at every tap, and a fight costs a ticket or a free try', async () => {
  withEditor();
  const dialog = ChooseEnemyPanel.instance;
  await open(dialog);
  expect(sent()).toEqual([['CG_JJC_TARGET_FIND', {}]]);
  // Sent out of order on purpose: 5, 9, 7 has to appear as 9, 7, 5.
  const list = [5, 9, 7].map(jifen => ({ jifen, roleBase: { uuid: `u${jifen}`, name: `n${jifen}` } }));
  receive('GC_JJC_TARGET_FIND', { targetList: list });
  pass(800);
  expect(texts(dialog.ui.panelEnemies).filter(text => /^n/.test(text))).toEqual(['n9', 'n7', 'n5']);
  tap('btnRefresh');
  tap('btnFight');
  // Neither tap may send anything: the refresh comes too soon after the last one, and the message
  // named no free fights while there is no ticket.
  expect([sent(), toasts(), editor.mock.calls]).toEqual([[], ['5秒后刷新', '挑战书不足'], []]);
  // One free try, and five seconds later the wait for a refresh is over, so both buttons now work.
  // The fight hands the opponent's uuid to the editor and closes the dialog.
  receive('GC_JJC_TARGET_FIND', { targetList: list.slice(0, 1), leftFreeCnt: 1 });
  pass(5000);
  tap('btnRefresh');
  expect(sent()).toContainEqual(['CG_JJC_TARGET_FIND', {}]);
  tap('btnFight');
  expect([editor.mock.calls, dialog.inStage()]).toEqual([[[2, 'u5']], false]);
});

test('only a lost fight can be avenged; the newest stand first', async () => {
  withEditor();
  const records = QunYingRecordPanel.instance;
  await open(records);
  const fight = (time: number, result: number, jifenChange: number) => ({
    time,
    result,
    jifenChange,
    roleBase: { uuid: `u${time}` },
  });
  // The older fight is sent first, to show that the panel sorts. The time counts seconds gone by:
  // 90 reads '1分钟前', 4000 reads '1小时前'.
  receive('GC_JJC_RECORD_QUERY', { recordList: [fight(4000, 2, -8), fight(90, 1, 12)], leftFreeCnt: 1 });
  pass(800);
  const shown = texts(records.ui.panelRecords);
  expect(shown.filter(text => /前|胜|败|^[+-]/.test(text))).toEqual(['胜', '1分钟前', '+12', '败', '1小时前', '-8']);
  // No record is named here: the tap has to land on the lost fight, whose time of 4000 then turns
  // up in the editor's argument.
  tap('btnFight');
  expect(editor).toHaveBeenCalledWith(2, 'u4000|1');
});

test('each tab of the rewards is asked for once', async () => {
  const rewards = QunYingRewardPanel.instance;
  // The rank arrives before the panel is open and has to be kept until then. Rank 6 lies between 4
  // and 10, so the player's own tier is marked.
  receive('GC_JJC_QUERY', { ownRank: 6 });
  await open(rewards);
  tap('item0');
  // Opening the panel and tapping its first tab must together give one request, not two.
  const asked = sent();
  receive('GC_JJC_DAY_REWARD_QUERY', { type: 1, list: [{ minRank: 4, maxRank: 10 }] });
  expect([asked, rewards.ui.boxOwnTier.visible, rewards.ui.txtBest.text]).toEqual([
    [['CG_JJC_REWARD_QUERY', { type: 1 }]],
    true,
    '未上榜',
  ]);
  tap('item1');
  expect(sent()).toEqual([['CG_JJC_REWARD_QUERY', { type: 2 }]]);
  // A late answer for the other tab changes nothing.
  receive('GC_JJC_DAY_REWARD_QUERY', { type: 1 });
  // Going back to the first tab asks for type 1 again; the late answer above has not taken the
  // place of that request.
  tap('item0');
  expect(sent()).toEqual([['CG_JJC_REWARD_QUERY', { type: 1 }]]);
});
