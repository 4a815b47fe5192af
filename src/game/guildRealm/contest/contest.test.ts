/*
 * Runs the contest's screens against made-up server messages, and at the end plays a whole contest
 * against the local server. A screen is opened by an answer or a tap, then nodes are tapped or
 * time passes, and what is seen and sent is compared. The screens are shared instances and reading
 * sent() takes the messages out, so the order of steps counts, and a bare sent() throws away what
 * earlier steps caused. Times in messages are seconds, those given to pass are milliseconds.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Action, features, Global } from '../../../core';
import type { Sprite } from '../../../engine';
import { Alert } from '../../../ui';
import { UnionData } from '../../guild/UnionData';
import '../UnionTerrHandler';
import { FamilyMjRoardListDialog } from './FamilyMjRoardListDialog';
import { FamilyMjTreasureFight } from './FamilyMjTreasureFight';
import { FamilyMjWarSituationPanel } from './FamilyMjWarSituationPanel';
import { FamliyMjRoadChosesDialog } from './FamliyMjRoadChosesDialog';
import { MjFightDetail } from './MjFightDetail';

const board = FamilyMjTreasureFight.instance;
const toasts = () => texts(Global.broadcastLayer);
const names = () => sent().map(([name]) => name);
const editor = vi.fn();

// Five seconds run off so that toasts and timers of one test do not reach the next. The post is
// put back because two tests change it.
afterEach(() => {
  pass(5000);
  Object.assign(UnionData, { userPost: 0 });
});

type State = Parameters<typeof receive<'GC_UNION_TERR_WAR_QUERY'>>[1];
/**
 * One way for each outcome: the first is undecided with 3 of 4 teams left, the second is lost, the
 * third won. tell gives this same object to both guilds unless the state brings others.
 */
const union = { teamCnt: [3, -1, 0], teamAllCnt: [4, 5, 6], result: [-1, 0, 1], bannerID: 1 };
const tell = (state: State) =>
  receive('GC_UNION_TERR_WAR_QUERY', { teamSetStatus: 1, ourUnion: union, emyUnion: union, ...state });
const enterContest = (state: State) => open(board, () => tell(state));

test('the contest goes through its phases, and asks for the next one when a countdown ends', async () => {
  await enterContest({ startTime: 2, endTime: 0 });
  const { ui } = board;
  const seen = () => [ui.boxHead, ui.pipaiEnemyBox, ui.boxTime2, ui.btnOurBox1, ui.wayEffect1].map(({ visible }) => visible);
  expect([seen(), ui.teamerCnt4.text, ui.teamerCnt1.text]).toEqual([[true, false, false, false, true], '3', '']);
  // The realm's own screen may never have been open.
  expect(names()).toContain('CG_UNION_TERR_QUERY');
  // The countdown of 2 seconds has run out by now, and the board asks for its next state by
  // itself.
  pass(4000);
  expect(names()).toEqual(['CG_UNION_TERR_WAR_ONLINE_MSG', 'CG_UNION_TERR_WAR_QUERY']);
  tell({ startTime: 0, endTime: 60, rivalTime: 2 });
  expect([seen(), ui.teamerCnt4.text, ui.teamerCnt1.text, ui.teamerCnt2.text]).toEqual([
    [true, true, false, false, false],
    '3/4',
    '3/4',
    '',
  ]);
  pass(4000);
  expect(names()).toEqual(['CG_UNION_TERR_WAR_QUERY', 'CG_UNION_TERR_WAR_ONLINE_MSG']);
  tell({ startTime: 0, endTime: 2 });
  expect(seen()).toEqual([false, false, true, true, false]);
  pass(4000);
  expect([names(), ui.txttime2.text]).toEqual([[], '战斗中:00:00:00']);
  tell({ startTime: -1 });
  // The results are -1, 0 and 1: our box 2 is open because that way is lost, the enemy's box 3
  // because that one is won.
  const chests = [ui.btnOurBox1, ui.btnOurBox2, ui.btnEnemyBox2, ui.btnEnemyBox3].map(({ skin }) => skin.includes('_kai'));
  expect([seen(), ui.stateFont.text, chests]).toEqual([
    [false, false, false, true, false],
    '活动已结束',
    [false, true, false, true],
  ]);
});

test('teams are drawn up before the contest and after it, or when a call to arms is followed', async () => {
  Object.assign(features, { ZZTeamShapePanel: { show: editor } });
  await enterContest({ startTime: 0, endTime: 60 });
  tap(board.ui.btnMyTeam);
  expect([toasts(), editor.mock.calls]).toEqual([['活动中不能设置队伍'], []]);
  tell({ startTime: -1, endTime: 60 });
  tap(board.ui.btnMyTeam);
  receive('GC_UNION_TERR_WAR_GET_INVITE', { type: 1 });
  // The invitation is used up once: of the two calls one comes from the tap and one from the
  // invitation, though the state is told twice after it.
  tell({ startTime: 0, endTime: 60 });
  tell({ startTime: 0, endTime: 60 });
  expect(editor.mock.calls).toEqual([
    [25, ''],
    [25, ''],
  ]);
});

test('leader and officers call the guild, while there is something to fight for', async () => {
  await enterContest({ startTime: -1 });
  // Not known yet, after an invitation: the server will refuse whom it must.
  for (const post of [3, 0, 2]) {
    UnionData.userPost = post;
    tap(board.ui.btnClock);
  }
  // Post 3 is refused for lack of rights, while 0 and 2 get past that check and are told that the
  // contest is over.
  expect(toasts()).toEqual(['对不起，你没有权限', '活动已结束', '活动已结束']);
  tell({ startTime: 60 });
  sent();
  await open(Alert.instance, () => tap(board.ui.btnClock));
  tap(Alert.instance.ui.btnConfirm);
  expect(names()).toEqual(['CG_UNION_TERR_WAR_INVITE']);
});

test('the fallen are seen before the next ones step in; who goes on fighting does not fall', async () => {
  // result tells who falls when the duel is over: 2 our fighter, 1 the enemy. leftTime is how many
  // seconds it still lasts.
  const duel = (ourBody: number, leftTime: number, result = 1) => ({
    fightBody: { ourBody, enemyBody: 305011 },
    leftTime,
    result,
  });
  const live = (...bodyArray: object[]) =>
    receive('GC_UNION_TERR_WAR_ONLINE_MSG', { bodyArray, wayCnt: [{ ourNowCnt: 2, ourMaxCnt: 3 }, {}, {}], result: [-1, 0, 1] });
  // Comes while the board is closed and must leave no fighter behind: leftHero1 is still empty
  // after opening.
  live(duel(405010, 3), {}, {});
  await enterContest({ startTime: 0, endTime: 60 });
  const { ui } = board;
  expect(ui.leftHero1.body).toBe('');
  live(duel(405010, 2, 2), duel(204018, 2), duel(105002, 9));
  expect([ui.leftHero1.body, ui.teamerCnt4.text]).toEqual(['405010', '2/3']);
  sent();
  pass(2100);
  expect(names()).toEqual(['CG_UNION_TERR_WAR_ONLINE_MSG']);
  // On way 1 our 405010 gives way to 604007 while the enemy 305011 stays, so only ours falls. Way
  // 2 has no next duel and its enemy falls. Way 3 goes on with the same pair, so its result of 1
  // is not acted out yet.
  live(duel(604007, 5), {}, duel(105002, 7));
  const { leftHero1, rightHeroBox1, leftHero2, rightHeroBox2, rightHeroBox3 } = ui;
  const actions = [leftHero1, rightHeroBox1, leftHero2, rightHeroBox2, rightHeroBox3].map(({ action }) => action);
  const { DEAD, ATTACT1 } = Action;
  expect([leftHero1.body, actions]).toEqual(['405010', [DEAD, ATTACT1, ATTACT1, DEAD, ATTACT1]]);
  // The same message once more must not add another set of fighters, which the number of children
  // would show.
  const { length } = leftHero1.children;
  live(duel(604007, 5), {}, duel(105002, 7));
  expect(leftHero1.children.length).toBe(length);
  pass(1100);
  expect([leftHero1.body, leftHero2.body, leftHero1.role?.action]).toEqual(['604007', '', ATTACT1]);
  board.close();
  pass(10_000);
  expect(names()).toEqual([]);
});

test('the player is asked for his way; the leaders let two teams change places', async () => {
  UnionData.userPost = 1;
  await open(FamliyMjRoadChosesDialog.instance, () => tell({ startTime: 60, teamSetStatus: 0 }));
  sent();
  tap(FamliyMjRoadChosesDialog.instance.ui.btnCenter);
  await open(FamilyMjRoardListDialog.instance, () => tap(board.ui.btn_town3));
  const { ui } = FamilyMjRoardListDialog.instance;
  receive('GC_UNION_TERR_WAY_QUERY', { way: 3, terrTeamInfo: [1, 2, 3].map(index => ({ index })) });
  pass(400);
  // A match is returned without looking inside it. buttons() sorts by height on the screen, since
  // the order of the children need not be that of the rows, and it searches anew for each tap
  // because a swap can move them.
  const named = (name: string, node: Sprite = ui): Sprite[] =>
    node.name === name ? [node] : node.children.flatMap(child => named(name, child));
  const buttons = () => named('btnChange').sort((a, b) => a.boundsIn(ui).y - b.boundsIn(ui).y);
  // The last one is a double tap.
  for (const row of [0, 0, 2, 1, 1]) {
    // Row 0 is chosen and let go again, row 2 is chosen, and row 1 changes places with it: 1, 2, 3
    // becomes 1, 3, 2. The second tap on row 1 sends nothing.
    buttons()[row].click();
    pass(50);
  }
  tap(ui.btnAdd);
  tell({ startTime: 0 });
  tap(ui.btnAdd);
  expect(sent()).toEqual([
    ['CG_UNION_TERR_CHANGE_WAY', { newWay: 2 }],
    ['CG_UNION_TERR_WAY_QUERY', { way: 3 }],
    ['CG_UNION_TERR_CHANGE_ORDER', { way: 3, newOrderList: [1, 3, 2] }],
    ['CG_UNION_TERR_CHANGE_WAY', { newWay: 3 }],
    ['CG_UNION_TERR_WAY_QUERY', { way: 3 }],
  ]);
  expect([ui.txtTitle.text, toasts()]).toEqual(['下路阵容', ['该活动进行中或者已结束时无法进行该操作']]);
});

test('the board of a way tells who has won it', async () => {
  const panel = FamilyMjWarSituationPanel.instance;
  const situation = (own: number, rival: number, teams = 3) => {
    const side = (left: number) => ({ teamCnt: [0, left, 0], teamList: Array(teams).fill({}), bannerID: 1 });
    receive('GC_UNION_TERR_WAR_LOGBUCH_QUERY', { way: 2, ourUnion: side(own), emyUnion: side(rival) });
    const { list2, fontResult, imgVsDi, noGrab } = panel.ui;
    return [list2, fontResult, imgVsDi, noGrab].map(({ visible }) => visible);
  };
  await open(panel, () => void receive('GC_UNION_TERR_WAR_LOGBUCH_QUERY', { way: 2 }));
  expect([situation(2, 1), situation(2, 0), situation(0, 0, 0)]).toEqual([
    [true, false, true, false],
    [false, true, false, false],
    [true, false, false, true],
  ]);
  sent();
  tap(panel.ui.btn_zhankuang);
  panel.ui.tab.selectedIndex = 2;
  expect([toasts(), sent()]).toEqual([['此路无战斗'], [['CG_UNION_TERR_WAR_LOGBUCH_QUERY', { way: 3 }]]]);
});

test('duels come in parts, the last one first; while the way is fought for it is asked again', async () => {
  const dialog = MjFightDetail.instance;
  const union = { teamCnt: [1, 1, 1], bannerID: 1 };
  const records = (indices: number[], isBegin: number, isEnd: number, more: object = {}) =>
    receive('GC_UNION_TERR_WAR_RECORD_QUERY', {
      way: 2,
      record: indices.map(index => ({ index })),
      isBegin,
      isEnd,
      ourUnion: union,
      emyUnion: union,
      ...more,
    });
  // The later duels come first and without the end mark, so the dialog stays closed. The second
  // part brings the rest and a duel in progress.
  records([3, 4], 1, 0);
  expect(dialog.inStage()).toBe(false);
  await open(dialog, () => records([1, 2], 0, 1, { ingTb: { ourMem: { uuid: 'own' } } }));
  const shown = () => texts(dialog.ui.TeamsVSResultList).filter(text => /^第|交战中/.test(text));
  // The dialog holds the list at 870, but five rows need 5 * 304 - 8 = 1512, so it is stretched
  // before its rows are read.
  dialog.ui.TeamsVSResultList.height = 3000;
  pass(50);
  expect(shown()).toEqual(['交战中', '第4场', '第3场', '第2场', '第1场']);
  sent();
  pass(11_100);
  expect(sent()).toEqual([['CG_UNION_TERR_WAR_RECORD_QUERY', { way: 2 }]]);
  // What has not come whole changes nothing yet.
  records([9], 1, 0);
  pass(50);
  expect(shown().length).toBe(5);
  // The rival has no team left, so the way is decided and the dialog stops asking: 12 seconds
  // bring no message.
  records([1], 1, 1, { result: 1, emyUnion: { teamCnt: [0, 0, 0] } });
  pass(12_000);
  expect([names(), dialog.ui.txtResult1.text, dialog.ui.txtResult2.text]).toEqual([[], '胜', '败']);
  board.isBattleBack = 1;
  dialog.close();
  expect(board.isBattleBack).toBe(-1);
  await open(dialog, () => records([1], 1, 1));
  pass(11_100);
  dialog.close();
  records([1], 1, 1);
  await settle();
  expect(dialog.inStage()).toBe(false);
  sent();
  board.isBattleBack = 1;
  await enterContest({ startTime: 0, endTime: 60 });
  // With isBattleBack at 1 the board first asks for the situation on way 2, the way whose duels
  // were shown last.
  expect(sent()[0]).toEqual(['CG_UNION_TERR_WAR_LOGBUCH_QUERY', { way: 2 }]);
  await settle();
});

test('the local contest: the player takes his place, then both guilds fight it out on three ways', async () => {
  const begin = Date.now();
  const at = (seconds: number) => vi.setSystemTime(begin + seconds * 1000);
  const { ask } = await enter('someone');
  expect((await ask('CG_UNION_TERR_WAR_QUERY')).GC_UNION_TERR_WAR_QUERY).toMatchObject({ teamSetStatus: 0, startTime: 600 });
  const { GC_UNION_TERR_WAR_QUERY: state } = await ask('CG_UNION_TERR_CHANGE_WAY', { newWay: 2 });
  const { GC_UNION_TERR_WAY_QUERY: way } = await ask('CG_UNION_TERR_WAY_QUERY', { way: 2 });
  expect([state.teamSetStatus, state.nowTeamCnt]).toEqual([1, 9]);
  const order = (teams: typeof way) => teams.terrTeamInfo.map(({ roleBase }) => roleBase.name);
  // The places backwards, for three teams 3, 2, 1, so the names have to come back reversed.
  const newOrderList = way.terrTeamInfo.map((_, i, { length }) => length - i);
  const changed = (await ask('CG_UNION_TERR_CHANGE_ORDER', { way: 2, newOrderList })).GC_UNION_TERR_WAY_QUERY;
  expect(order(changed)).toEqual(order(way).reverse());

  at(605);
  // 605 is past the start at 600, with 5 seconds left until the fight at 610, which 611 then finds
  // running.
  expect((await ask('CG_UNION_TERR_WAR_QUERY')).GC_UNION_TERR_WAR_QUERY).toMatchObject({ startTime: 0, rivalTime: 5 });
  at(611);
  const energy = async () => (await ask('CG_UNION_TERR_TREASURE_QUERY', { type: 2 })).GC_UNION_TERR_TREASURE_QUERY.energy;
  const before = await energy();
  const live = (await ask('CG_UNION_TERR_WAR_ONLINE_MSG')).GC_UNION_TERR_WAR_ONLINE_MSG;
  expect(live.result).toEqual([-1, -1, -1]);
  expect(live.bodyArray[1].fightBody.ourBody).toBeGreaterThan(0);

  at(835);
  const { GC_UNION_TERR_WAR_QUERY: end } = await ask('CG_UNION_TERR_WAR_ONLINE_MSG');
  expect(end.startTime).toBe(-1);
  const records = (await ask('CG_UNION_TERR_WAR_RECORD_QUERY', { way: 2 })).GC_UNION_TERR_WAR_RECORD_QUERY;
  expect(records.result).toBe(end.ourUnion.result[1]);
  // The one who lost the last duel had nobody behind him.
  const last = records.record.at(-1)!;
  expect([last.ourTeam.result, records.ourUnion.teamCnt[1] > 0, records.emyUnion.teamCnt[1] > 0]).toEqual([
    records.result,
    records.result === 1,
    records.result === 0,
  ]);
  const replay = (await ask('CG_UNION_TERR_WAR_RECORD_PLAY', { way: 2, index: last.index })).GC_COMBAT_FINISH.data;
  expect([replay.ret, replay.isVideo]).toEqual([last.ourTeam.result, 1]);

  const won = end.ourUnion.result.filter(result => result === 1).length;
  // Each way moves 30 points of energy: 3 won give 90, 2 give 30, 1 gives -30 and none gives -90.
  // The change may come after the answer, so it is waited for.
  await vi.waitFor(async () => expect((await energy()) - before).toBe(30 * (2 * won - 3)), 5000);
});
