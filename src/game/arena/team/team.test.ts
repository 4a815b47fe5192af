/*
 * Drives the panels of the team contest as a player would: receive delivers a server message, tap
 * presses a button, pass lets time go by, and sent returns what went out since it was last called.
 * The panels are shared instances, so the announced team outlives a test unless it is taken back.
 * Tests that depend on a team therefore announce one with tellTeam before they open a panel.
 */
import { afterEach, expect, test } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { Global, Hero } from '../../../core';
import { Alert } from '../../../ui';
import { BattleManager } from '../../battle/BattleManager';
import '../JjcCrossHandler';
import { JingjiTeamPanel } from './JingjiTeamPanel';
import { JJCTeamEndPanel } from './JJCTeamEndPanel';
import { JJMyTeamPanel } from './JJMyTeamPanel';
import { JJTeamChallengePanel } from './JJTeamChallengePanel';
import { JJTeamChangePanel } from './JJTeamChangePanel';
import { JJTeamCreatePanel } from './JJTeamCreatePanel';
import { JJTeamFightDetailPanel } from './JJTeamFightDetailPanel';
import { JJTeamFightLastPanel } from './JJTeamFightLastPanel';
import { JJTeamHallPanel } from './JJTeamHallPanel';
import { JJTeamRoleInfoPanel } from './JJTeamRoleInfoPanel';
import { operations } from './operations';
import { TeamReceiveApplyPanel } from './TeamReceiveApplyPanel';

const arena = JingjiTeamPanel.instance;
const hall = JJTeamHallPanel.instance;
const own = JJMyTeamPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
// This uuid is what makes player('me') the own player in the tests below.
Hero.roleBase = { uuid: 'me', name: '云长', lv: 20, epoch: 4 };

const player = (uuid: string, isMaster = 0) => ({ roleBase: { uuid, name: uuid }, isMaster });
/**
 * Called without players, it announces a team with no members, which stands for having no team.
 */
const tellTeam = (...member: ReturnType<typeof player>[]) =>
  receive('GC_JJC_CROSS_TEAM_QUERY', { identityMax: 9, teamName: '三友', tiLi: 4, member });
const season = (ownRank: number, more = {}) => ({ jjcType: 2, leftSec: 100, ownRank, ...more });
const enter = (ownRank: number) =>
  open(arena, () => {
    arena.show(2);
    receive('GC_JJC_CROSS_QUERY_TEAM', season(ownRank));
  });

// Five seconds let the toasts run out, since the tests compare the complete list of them, and the
// empty team takes back whatever the last test announced.
afterEach(() => {
  pass(5000);
  tellTeam();
});

// The columns after the name are the own rank, the members, the label of btnTeamHall with the
// visibility of btnSetting, and the panel that a tap opens. null means that btnTeamHall is hidden,
// and the test then ends early. A rank above 0 stands for a team in the season.
test.each([
  ['without a team to the hall', 0, [], ['组队大厅', false], 'JJTeamHallPanel'],
  ['with one that is being formed to that', 0, [player('me', 1)], ['组队大厅', false], 'JJMyTeamPanel'],
  ['as the leader in the season to the opponents', 3, [player('me', 1)], ['挑战', true], 'JJTeamChallengePanel'],
  ['as a member nowhere', 3, [player('you', 1), player('me')], null, ''],
])('the arena leads %s', async (_, ownRank, members, buttons, leads) => {
  tellTeam(...members);
  await enter(ownRank);
  const { btnTeamHall, btnSetting } = arena.ui;
  expect(btnTeamHall.visible ? [btnTeamHall.label, btnSetting.visible] : null).toEqual(buttons);
  if (!buttons) return;
  const target = { JJTeamHallPanel: hall, JJMyTeamPanel: own, JJTeamChallengePanel: JJTeamChallengePanel.instance }[leads]!;
  await open(target, () => tap(btnTeamHall));
});

test('a season that ends is asked about once; a battle is not disturbed', async () => {
  await enter(0);
  // Empties the record, so that whatever was asked while opening does not count below.
  sent();
  // The season has 100 seconds left. The two seconds beyond its end would reveal a client that
  // keeps asking.
  pass(102_000);
  expect(sent().filter(([name]) => name === 'CG_JJC_CROSS_QUERY')).toHaveLength(1);
  BattleManager.state = BattleManager.STATE_PLAYING;
  // Rank 2 arrives in the middle of a battle and must not be drawn, so the text still belongs to
  // rank 0 from enter.
  receive('GC_JJC_CROSS_QUERY_TEAM', season(2));
  expect(arena.ui.medalOwn.txtRank.text).toBe('未上榜');
  // The state is shared with the tests that follow and has to be put back.
  BattleManager.state = BattleManager.STATE_STOP;
});

test('a team that is gone is gone everywhere', async () => {
  tellTeam(player('me', 1));
  await enter(0);
  await open(own);
  tellTeam();
  receive('GC_JJC_CROSS_TEAM_EXIT', { tip: '队伍已解散' });
  expect([own.inStage(), toasts()]).toEqual([false, ['队伍已解散']]);
  await open(hall, () => tap(arena.ui.btnTeamHall));
});

test('the hall shows those first that lack one player, and goes round page by page', async () => {
  await open(hall);
  const team = (count: number) => ({ teamName: `t${count}`, member: Array.from({ length: count }, () => player('x')) });
  const asked = () => sent().flatMap(([name, fields]) => (name === 'CG_JJC_CROSS_TEAM_QUERY_LIST' ? fields.index : []));
  receive('GC_JJC_CROSS_TEAM_QUERY_LIST', { memList: [3, 1, 2, 2, 2].map(team) });
  pass(800);
  const names = texts(hall.ui.panelTeams).filter(text => /^t\d/.test(text));
  // Teams of two lack one player and come first, then the team of one; the full team of three
  // comes last.
  expect(names).toEqual(['t2', 't2', 't2', 't1', 't3']);
  tap('btnRefresh');
  receive('GC_JJC_CROSS_TEAM_QUERY_LIST', { memList: [] });
  // Opening asks from 0, refreshing from 5, which is one page further, and the empty answer sends
  // the client back to 0. Reading the messages also empties the record, which the check for no
  // message below relies on.
  expect(asked()).toEqual([0, 5, 0]);
  tap('btnApply');
  expect([sent(), toasts()]).toEqual([[], ['请输入要搜索的队伍ID号']]);
});

test('founding a team needs a name, and happens once; whoever founds it sees it, however late the server agrees', async () => {
  const dialog = JJTeamCreatePanel.instance;
  await open(dialog);
  tap('btnCreate');
  expect([sent(), toasts()]).toEqual([[], ['请输入队伍名称']]);
  dialog.ui.inpName.text = '三友';
  tap('btnCreate');
  tap('btnCreate');
  // Two taps send one message, and the power field that nobody filled in becomes 1.
  expect([sent(), dialog.ui.inpZDL.text]).toEqual([[['CG_JJC_CROSS_TEAM_CREATE', { teamName: '三友', joinZdl: 1 }]], '1']);
  pass(1000);
  // An answer without members keeps the dialog open, even a second later. Only a team that
  // includes the player closes it and opens his own panel.
  tellTeam();
  expect(dialog.inStage()).toBe(true);
  await open(own, () => tellTeam(player('me', 1)));
  expect(dialog.inStage()).toBe(false);
});

test.each([
  ['a leader alone', [player('me', 1)], ['解散', '入队申请']],
  ['a leader of three', [player('me', 1), player('a'), player('b')], ['解散', '提交']],
  ['a member', [player('a', 1), player('me')], ['退出']],
])('what %s may do with the team', async (_, members, expected) => {
  tellTeam(...members);
  await open(own);
  const { btnDismiss, btnApply, btnQuit } = own.ui;
  expect([btnDismiss, btnApply, btnQuit].filter(({ visible }) => visible).map(({ label }) => label)).toEqual(expected);
  sent();
  await open(Alert.instance, () => tap(expected.includes('入队申请') ? btnDismiss : btnQuit));
  tap('btnConfirm');
  // The first label is only a key here: for a leader of three the tapped btnQuit reads 提交, so 解散
  // stands for submitting. The leader alone taps btnDismiss instead, which the next line covers.
  const operation = { 解散: operations.TEAM_OPER_SUBMIT, 退出: operations.TEAM_OPER_LIVE }[expected[0]]!;
  const operCode = expected.includes('入队申请') ? operations.TEAM_OPER_DISS : operation;
  expect([sent(), own.inStage()]).toEqual([[['CG_JJC_CORSS_OPER_TEAM', { uuid: 'me', operCode }]], false]);
});

test('whoever submits his team and leaves is not called back', async () => {
  tellTeam(player('me', 1), player('a'), player('b'));
  await enter(0);
  await open(own);
  await open(Alert.instance, () => tap('btnQuit'));
  tap('btnConfirm');
  // The arena is closed before the answer to the submission arrives, and that late message must
  // not open it again.
  arena.close();
  receive('GC_JJC_CROSS_QUERY_TEAM', season(3));
  expect(arena.inStage()).toBe(false);
});

test('only the leader may hand over the lead or expel, and never himself', async () => {
  tellTeam(player('me', 1), player('a'));
  const details = JJTeamRoleInfoPanel.instance;
  const seen = async (uuid: string, ...may: boolean[]) => {
    await open(details, () => details.show(player(uuid).roleBase as never, ...may));
    return [details.ui.btnChange.visible, details.ui.btnKickOut.visible];
  };
  // Without flags both buttons show for another player, a second flag of false takes away
  // expelling, and the own uuid hides both.
  expect([await seen('a'), await seen('a', true, false), await seen('me')]).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
});

test('who has been answered leaves the list at once', async () => {
  const dialog = TeamReceiveApplyPanel.instance;
  await open(dialog, () => dialog.show([player('a'), player('b')] as never));
  tap('btnNo');
  pass(800);
  const [[name, { uuid }], [next]] = sent();
  expect([name, next]).toEqual(['CG_JJC_CROSS_TEAM_AGREE', 'CG_JJC_CROSS_QUEST_APPLY_LIST']);
  // Either player may stand in the row that was tapped, so the one who must remain follows from
  // the uuid that was sent. The filter keeps the names, which are one character long.
  expect(texts(dialog.ui.panelPlayers).filter(text => text.length === 1)).toEqual([uuid === 'a' ? 'b' : 'a']);
});

test('the order of the players is sent when there are three', async () => {
  const order = JJTeamChangePanel.instance;
  await open(order, () => order.show(1000));
  // Confirming before the players have arrived must leave the dialog usable, or the taps below
  // would find nothing.
  tap('btnComfire');
  receive('GC_JJC_CROSS_TARGET_DETAIL_TEAM', { member: ['a', 'b', 'c'].map(uuid => player(uuid)) });
  // Tapping places 1 and 3 in turn swaps them: a, b, c becomes c, b, a.
  tap('btnChange1');
  tap('btnChange3');
  expect(order.ui.txtTeam3.text).toBe('第3队   a');
  sent();
  tap('btnComfire');
  expect(sent()).toEqual([['CG_JJC_CROSS_TEAM_CHANGE', { uuid1: 'c', uuid2: 'b', uuid3: 'a' }]]);
});

test('a lost fight is fought again once, however quickly it is tapped, and can be looked at bout by bout', async () => {
  const records = JJTeamFightLastPanel.instance;
  await open(records);
  receive('GC_JJC_CROSS_RECORD_QUERY_TEAM', { recordList: [{ identityMax: 7, result: 2, teamIdent: 1001 }] });
  pass(800);
  sent();
  tap('btnFight');
  tap('btnFight');
  // The second tap sends nothing. The rematch names the other team by teamIdent, as text, while
  // the bouts are asked for by identityMax, the id of the fight.
  expect(sent()).toEqual([['CG_COMBAT_BEGIN', { param: '1001', combatType: 12 }]]);
  await open(JJTeamFightDetailPanel.instance, () => tap('btnVideo'));
  expect(sent()).toEqual([['CG_JJC_CROSS_RECORD_QUERY_LIST', { jjcType: 2, identityMax: 7 }]]);
});

test('after a match without bouts the way leads back to the arena', async () => {
  // atkLen is left out, which stands for a match without bouts.
  const match = { jjcType: 2, result: 1, atkName: '三友', defName: '铁骑', atkMem: [player('me', 1)], defMem: [player('a', 1)] };
  await open(JJCTeamEndPanel.instance, () => receive('GC_JJC_CROSS_AFTER_FIGHT_TEAM', match));
  sent();
  tap('btnOK');
  expect(sent()).toEqual([
    ['CG_JJC_ACT_LIST', {}],
    ['CG_JJC_CROSS_QUERY', { jjcType: 2, isLast: 0 }],
  ]);
});
