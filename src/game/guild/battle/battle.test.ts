/*
 * Checks the guild battle from two sides. The first tests drive the screens: they hand in server
 * messages with `receive`, tap nodes, move the time on with `pass`, and compare the messages sent
 * and the texts seen. The last two play a season against the local server by setting the system
 * time. The screens are single instances shared by the tests, so `afterEach` has to undo what one
 * leaves behind.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { give } from '../../../../server/bag';
import { find, goOnTo, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global, Hero } from '../../../core';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import type { Sprite } from '../../../engine';
import { Msg } from '../../../net';
import { Alert } from '../../../ui';
import { ChatPanel } from '../../chat/ChatPanel';
import { UnionData } from '../UnionData';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';
import { GuildBattleIng } from './GuildBattleIng';
import { GuildBattlePanel } from './GuildBattlePanel';
import { GuildBattleResult } from './GuildBattleResult';
import { GuildBattleSetTeam } from './GuildBattleSetTeam';
import { War } from './season/server';
import './GuildBattleHandler';

const screen = GuildBattlePanel.instance;
const toasts = () => texts(Global.broadcastLayer);
/**
 * `sent()` hands out the messages since its last call, which is why a bare `sent()` often stands
 * before a step: it drops what came earlier.
 */
const names = () => sent().map(([name]) => name);
/**
 * Name and id are the same, so expected orders can be written as names, and a power of 10 makes
 * sums easy to check.
 */
const team = (name: string) => ({ roleBase: { uuid: name, name }, zhanli: 10 });
const teams = (count: number) => Array.from({ length: count }, (_, i) => team(`t${i + 1}`));

// The time lets notices and short timers run out; post and tab would otherwise carry over into the
// next test.
afterEach(() => {
  pass(5000);
  Object.assign(UnionData, { userPost: 0 });
  screen.tabIndex = screen.YISHI;
});

/**
 * Needs a `fightFlag` other than 0, or the tab would jump back. The `endTime` of 60 seconds is
 * what a later test lets run out.
 */
async function enterHall(): Promise<void> {
  Object.assign(UnionData, { userPost: 1 });
  await open(screen, () => receive('GC_UNION_WAR_QUERY', { applied: 1, fightFlag: 1, endTime: 60 }));
  screen.ui.btnType.selectedIndex = screen.ZHENGZHAN;
  // Drops the hall query that the change of the tab has sent.
  sent();
}

test('an invitation in the chat leads to the teams, unless the player has gone on before the answer comes', async () => {
  const { instance: chat } = ChatPanel;
  const invite = () => receive('GC_UNION_WAR_GET_INVITE', { type: 1 });
  await open(chat);
  sent();
  invite();
  expect(names()).toEqual(['CG_UNION_WAR_QUERY']);
  // With another screen in its place, the same invitation must not send a query.
  await goOnTo(GuildBattleSetTeam.instance);
  sent();
  invite();
  expect(names()).toEqual([]);
});

test('a guild applies with five teams, after a question with less than fifteen; without it there is no way into the hall', async () => {
  Object.assign(UnionData, { userPost: 2 });
  // Makes the third team the player's own, hence the number 3 below.
  Hero.uuid = 't3';
  await open(screen, () => receive('GC_UNION_WAR_QUERY', { teamList: teams(16), selectedCnt: 4, curTeamCnt: 16 }));
  const { ui } = screen;
  expect([ui.txtRank.text, ui.txtPower.text, ui.txtOwnNo.text]).toEqual(['排名：--', '160', '3']);
  sent();
  tap(ui.btnBaoMing);
  // The tab is refused, and 20 ms are enough for the timer of 10 ms that sets it back.
  ui.btnType.selectedIndex = screen.ZHENGZHAN;
  pass(20);
  // Four teams are too few, so both taps end in notices, and no message goes out.
  expect([toasts(), names(), ui.btnType.selectedIndex, ui.yiShiBox.visible]).toEqual([
    ['请至少出战5个队伍', '没有报名'],
    [],
    screen.YISHI,
    true,
  ]);
  receive('GC_UNION_WAR_QUERY', { teamList: teams(16), selectedCnt: 5 });
  tap(ui.btnBaoMing);
  await settle();
  pass(400);
  // Five teams lead to the question only; nothing is sent before it is confirmed.
  expect(names()).toEqual([]);
  tap(Alert.instance.ui.btnConfirm);
  // This answers the first sign-up, without which `askOnce` would hold back the second. With 15
  // teams no question comes.
  receive('GC_UNION_WAR_QUERY', { teamList: teams(16), selectedCnt: 15 });
  tap(ui.btnBaoMing);
  expect(names()).toEqual(['CG_UNION_WAR_APPLIED', 'CG_UNION_WAR_APPLIED']);
});

test('who has applied, or chosen the teams, and goes is not brought back; a link leads from the hall to the teams', async () => {
  const told = { teamList: teams(15), selectedCnt: 15, fightFlag: 1 };
  const answer = () => receive('GC_UNION_WAR_QUERY', told);
  // The screen is closed before the answer arrives, which is the order in which it could wrongly
  // come back.
  const leave = async () => {
    screen.close();
    answer();
    await settle();
    return screen.inStage();
  };
  const enter = async () => {
    // `show` marks the data as just asked for, so the opening does not send a second query.
    screen.show();
    await open(screen, answer);
    pass(400);
    sent();
  };
  Object.assign(UnionData, { userPost: 1 });
  await enter();
  tap(screen.ui.btnBaoMing);
  // The first tap is still unanswered, so this one sends nothing.
  tap(screen.ui.btnBaoMing);
  expect([names(), await leave()]).toEqual([['CG_UNION_WAR_APPLIED'], false]);

  await enter();
  await open(GuildBattleSetTeam.instance, () => tap(screen.ui.btnSetting));
  // Closing the dialog asks for the teams again, and that answer must not reopen the screen
  // either.
  GuildBattleSetTeam.instance.close();
  expect(await leave()).toBe(false);

  await enter();
  screen.ui.btnType.selectedIndex = screen.ZHENGZHAN;
  // The hall is still drawn, but the teams are wanted now; the answer has to make the switch.
  screen.show();
  answer();
  expect(screen.ui.yiShiBox.visible).toBe(true);
});

test('rivals are looked for every ten seconds; the final counts down, and then asks what comes next', async () => {
  await enterHall();
  // A `bannerId` of 0 stands for no rival, so the placeholder is expected.
  receive('GC_UNION_WAR_NORMOL_QUERY', { unionInfo: { bannerId: 1 }, rivalInfo: { bannerId: 0 } });
  const { ui } = screen;
  expect([ui.boxNoRival.visible, ui.rivalCard.visible]).toEqual([true, false]);
  tap(ui.btnSearch);
  // Comes within the ten seconds of the first tap and sends nothing.
  tap(ui.btnSearch);
  expect(names()).toEqual(['CG_UNION_WAR_RIVAL']);
  const hidden = { heroInfo: [{ id: 405010 }], hide: 1 };
  receive('GC_UNION_WAR_RIVAL', { simpleMsg: { bannerId: 2, name: '敌' }, simpleTeam: [hidden] });
  // A little more than the cooldown, after which its label is empty.
  pass(10_100);
  expect([texts(ui.rivalCard).includes('阵容隐藏'), ui.txtCool.text]).toEqual([true, '']);

  // Round 2 of 4 is running with 2 seconds left: it has a button and its battle, round 3 is grey
  // and has no button.
  receive('GC_UNION_WAR_FINAL_MATCH', { leftTime: 2, paiweiState: 2 });
  expect([ui.btnShow2.visible, ui.btnShow3.visible, ui.icon_3.gray, ui.battle2.visible]).toEqual([true, false, true, true]);
  // The two seconds run out within this time, and the hall is asked for once.
  pass(4000);
  expect(names()).toEqual(['CG_UNION_WAR_HALL_QUERY']);
  // With a phase of the season the page of the hall is over as well.
  pass(60_000);
  // The 60 seconds set on entering are over now, so the panel asks for both the teams and the
  // hall, in this order. The filter leaves out messages of other features sent in that minute.
  expect(names().filter(name => name.startsWith('CG_UNION'))).toEqual(['CG_UNION_WAR_QUERY', 'CG_UNION_WAR_HALL_QUERY']);
});

test('a battle is seen until its result comes in whole, or the connection is lost', async () => {
  await enterHall();
  receive('GC_UNION_WAR_NORMOL_QUERY', { unionInfo: { bannerId: 1 } });
  sent();
  // The tap itself sends nothing; the battle message goes out only when the screen has opened.
  await open(GuildBattleIng.instance, () => {
    tap(screen.ui.btnBattle);
    expect(names()).toEqual([]);
  });
  expect(names()).toEqual(['CG_UNION_WAR_BATTLE']);
  // A lost connection closes the battle within 1.1 seconds. It is restored so that the next
  // attempt can start.
  Msg.isConnect = false;
  pass(1100);
  Msg.isConnect = true;
  expect(GuildBattleIng.instance.inStage()).toBe(false);
  await open(GuildBattleIng.instance, () => tap(screen.ui.btnBattle));
  // With the connection intact but no result, the battle has closed after 21 seconds.
  pass(21_000);
  expect(GuildBattleIng.instance.inStage()).toBe(false);

  await open(GuildBattleIng.instance, () => tap(screen.ui.btnBattle));
  const detail = GuildBattleDetailPanel.instance;
  const duel = (name: string) => ({ ourTeam: { roleBase: { name }, result: 1 }, enemyTeam: { roleBase: { name: '敌' } } });
  receive('GC_UNION_WAR_REPLAY_DETAIL_QUERY', { vestId: '7', winCnt: 2, loseCnt: 1, result: 1 });
  // The duels arrive in parts. After a part with `isEnd` 0 the battle is gone, but the details
  // wait for the last one.
  receive('GC_UNION_WAR_REPLAY_DETAIL_FENBAO', { isEnd: 0, unionRecordMsg: [duel('甲')] });
  expect([GuildBattleIng.instance.inStage(), detail.inStage()]).toEqual([false, false]);
  await open(detail, () => receive('GC_UNION_WAR_REPLAY_DETAIL_FENBAO', { isEnd: 1, unionRecordMsg: [duel('乙')] }));
  pass(400);
  // A second tap on the match has asked for it again.
  receive('GC_UNION_WAR_REPLAY_DETAIL_QUERY', { vestId: '7', winCnt: 2, loseCnt: 1, result: 1 });
  detail.ui.list.refresh();
  // The repeated header neither empties the list nor doubles it: both duels stand there once, in
  // the order of their parts.
  expect(texts(detail.ui.list).filter(text => /^[甲乙]$|^第/.test(text))).toEqual(['甲', '第1场', '乙', '第2场']);
  sent();
  tap(find('btnVideo'));
  detail.close();
  // The replay asks for duel 2, counted from 1, and closing the details asks for the hall again.
  expect(sent()).toEqual([
    ['CG_UNION_WAR_REPLAY_PLAY', { vestId: '7', index: 2 }],
    ['CG_UNION_WAR_HALL_QUERY', {}],
  ]);
});

test('teams keep their hide marks when they change places; three can be hidden, and five have to fight', async () => {
  const dialog = GuildBattleSetTeam.instance;
  await open(screen, () => receive('GC_UNION_WAR_QUERY', { teamList: teams(6), selectedCnt: 5 }));
  // The player leads no guild here, so the button is hidden and has to be shown by hand.
  screen.ui.btnSetting.visible = true;
  await open(dialog, () => tap(screen.ui.btnSetting));
  sent();
  // The marks have not come yet, so saving is disabled and the dialog stays open.
  tap(dialog.ui.btnSave);
  expect([dialog.inStage(), names()]).toEqual([true, []]);
  receive('GC_UNION_WAR_SET_TEAM', { teamMsg: [{ uuid: 't1', hide: 1 }] });
  pass(400);
  // Collects the nodes of a name from the whole tree and does not look inside a node that matches.
  const named = (name: string, node: Sprite = dialog.ui.panelTeams): Sprite[] =>
    node.name === name ? [node] : node.children.flatMap(child => named(name, child));
  // Rows are sorted by their height on the screen, since the order of the nodes need not be that
  // of the rows, and searched anew for each tap, since a tap redraws them.
  const tapRow = (name: string, row: number) => {
    const nodes = named(name).sort((a, b) => a.boundsIn(dialog.ui).y - b.boundsIn(dialog.ui).y);
    nodes[row].click();
    pass(50);
  };
  // The teams 1 and 3 change places, giving 3, 2, 1, 4, 5. Taking out the second row then leaves
  // 3, 1, 4, 5, one too few to save.
  tapRow('btnOrder', 0);
  tapRow('btnOrder', 2);
  tapRow('check', 1);
  sent();
  tap(dialog.ui.btnSave);
  expect([toasts(), names()]).toEqual([['请至少出战5支队伍'], []]);
  // Now they are 3, 1, 4, 5, and below them 6 and 2.
  tapRow('check', 4);
  // Team 1 is hidden from the start and has kept its mark, so 3 and 4 fill the three places and 5
  // is refused.
  for (const row of [0, 2, 3]) tapRow('btnHide', row);
  expect(toasts()).toContain('至多只能隐藏3支队伍');
  tap(dialog.ui.btnSave);
  // The marks follow the order of the ids, and the query after them comes from the closing of the
  // dialog.
  expect(sent()).toEqual([
    ['CG_UNION_WAR_SELECT_TEAM', { teamUuidStr: 't3|t1|t4|t5|t6', teamHide: [1, 1, 1, 0, 0] }],
    ['CG_UNION_WAR_QUERY', {}],
  ]);
});

test('a round without results opens nothing; the winner stands above', async () => {
  const dialog = GuildBattleResult.instance;
  // Without `finalResult` the list is empty, so only the notice is expected.
  receive('GC_UNION_WAR_FINAL_RECORD_QUERY', { flag: 2 });
  expect(toasts()).toEqual(['结算中']);
  // Only the second guild has a `result` of 1, so it must be drawn as the winner although it is
  // named second.
  const match = { ourUnion: { name: '甲', bannerID: 1 }, enemyUnion: { name: '乙', bannerID: 2, result: 1 } };
  await open(dialog, () => receive('GC_UNION_WAR_FINAL_RECORD_QUERY', { flag: 4, finalResult: [match] }));
  const { ui } = dialog;
  // Round 4 gives the title 决赛; with a single match the second place is hidden, and without an id
  // so is the button for details.
  expect([ui.txtTitle.text, ui.winner0.txtName.text, ui.boxMatch1.visible, ui.btnDetail0.visible]).toEqual([
    '决赛',
    '乙',
    false,
    false,
  ]);
});

test('the local season: matches for points, then a final whose results are told round by round', async () => {
  const { ask, session, names: told } = await enter('someone');
  // Sets the clock to so many seconds after a fixed multiple of 900 seconds; the factor 1000 makes
  // milliseconds of them.
  const at = (seconds: number) => vi.setSystemTime((900 * 1_960_000 + seconds) * 1000);
  at(100);
  await ask('CG_UNION_WAR_APPLIED');
  await ask('CG_UNION_WAR_RIVAL');
  await ask('CG_UNION_WAR_BATTLE');
  // The result is not there at once: the clock goes on by ten seconds before the details are
  // waited for.
  at(110);
  await vi.waitFor(() => expect(told).toContain('GC_UNION_WAR_REPLAY_DETAIL_FENBAO'), 5000);
  const [record] = (await ask('CG_UNION_WAR_REPLAY_QUERY')).GC_UNION_WAR_REPLAY_QUERY.replayData;
  const { GC_UNION_WAR_REPLAY_DETAIL_QUERY: detail } = await ask('CG_UNION_WAR_REPLAY_DETAIL_QUERY', { vestId: record.vestId });
  // The record and its details have to agree on the outcome, and won and lost duels add up to 8.
  expect([detail.result, detail.winCnt + detail.loseCnt]).toEqual([record.result, 8]);
  const result = (flag: number) => ask('CG_UNION_WAR_FINAL_RECORD_QUERY', { flag });

  at(700);
  // Round 2 is being fought at this moment, so it has no results yet, while round 1 already has
  // its 8 matches.
  expect((await ask('CG_UNION_WAR_HALL_QUERY')).GC_UNION_WAR_FINAL_MATCH.paiweiState).toBe(2);
  expect((await result(2)).GC_UNION_WAR_FINAL_RECORD_QUERY.finalResult).toEqual([]);
  const { finalResult } = (await result(1)).GC_UNION_WAR_FINAL_RECORD_QUERY;
  expect(finalResult.length).toBe(8);
  const { vestId, ourUnion } = finalResult[0];
  // A match of the final can be looked up by its id like any other, and tells the same outcome.
  expect((await ask('CG_UNION_WAR_REPLAY_DETAIL_QUERY', { vestId })).GC_UNION_WAR_REPLAY_DETAIL_QUERY.result).toBe(
    ourUnion.result,
  );
  expect(session.name).toBe('someone');
});

test('a guild that wins all its matches comes first', async () => {
  const { ask, session } = await enter('new champion');
  // A season in which others win much, too.
  const at = (seconds: number) => vi.setSystemTime((900 * 1_960_031 + seconds) * 1000);
  at(100);
  give(session, [[ItemDefine.ITEM_ZUANSHI, 10_000]]);
  await ask('CG_UNION_CREATE', { name: '山' });
  await ask('CG_UNION_WAR_QUERY');
  // Writes the sign-up and 150 points straight into the session's state, so no matches have to be
  // played for them.
  Object.assign(session.state(War), { isApplied: true, score: 150 });
  // Moves on within the same stretch of 900 seconds, from 100 to 890, before the rank is read.
  at(890);
  expect((await ask('CG_UNION_WAR_QUERY')).GC_UNION_WAR_QUERY.rank).toBe(1);
});
