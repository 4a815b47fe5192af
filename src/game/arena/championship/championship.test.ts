/*
 * Tests the championship from both ends: up to the last one, the tests feed hand-made answers to
 * the panels and read what these send back, while the last runs the server through a season by
 * moving the clock. The panels are single instances that carry their state from one test into the
 * next, so a test that needs a certain stage sets main.state before it opens a page. Reading the
 * sent messages also empties their record, so a bare sent() drops what the opening has asked for
 * and leaves the rest to be compared alone.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero } from '../../../core';
import { RoleBase } from '../../../net';
import { GodsWarGuessBetPanel } from './bets/GodsWarGuessBetPanel';
import { KWDFGuessPanel } from './bets/KWDFGuessPanel';
import { KWDianfGuessRewardPanel } from './bets/KWDianfGuessRewardPanel';
import './KingWarHandler';
import { KWDFMainPanel } from './KWDFMainPanel';
import { KWDFProgressPanel } from './KWDFProgressPanel';

const main = KWDFMainPanel.instance;
/**
 * The name is the uuid unless another is given, as the draw does to see a server prefix taken off.
 */
const role = (uuid: string, name = uuid) => ({ roleBase: { uuid, name, lv: 9 }, svrName: 'S1' });
const names = () => sent().map(([name]) => name);

// None of the contestants bears this uuid, so the player only looks on.
Hero.roleBase = Object.assign(new RoleBase(), { uuid: 'own' });

/** One of the tabs. */
async function page(index: number): Promise<void> {
  await open(main);
  // The panel has to be open before its tab is chosen; settle then lets the page finish opening.
  main.ui.selectTab.selectedIndex = index;
  await settle();
}

test('each second after its end a stage asks for the next, on the page that shows', async () => {
  await open(main);
  expect(names()).toEqual(['CG_KINGWAR_GOD_MYMATCH_QUERY']);
  receive('GC_KINGWAR_GOD_MYMATCH_QUERY', { state: 3, round: 2, leftTime: 2 });
  expect([main.ui.txtStage.text, main.state]).toEqual(['64强竞猜阶段', 3]);
  // With 2 seconds left, the first one passes in silence. The next two reach the end and go past
  // it, and each of them asks once.
  pass(1000);
  expect(names()).toEqual([]);
  pass(2000);
  expect(names()).toEqual(['CG_KINGWAR_GOD_MYMATCH_QUERY', 'CG_KINGWAR_GOD_MYMATCH_QUERY']);
});

test('the cheers give way to the bets when the matches begin, also after the screen was away', async () => {
  main.state = 1;
  await page(1);
  receive('GC_KINGWAR_GOD_MYMATCH_QUERY', { state: 1, round: 1, leftTime: 3 });
  // Of the 3 seconds, two go by while the screen is away and one after it is back, so the question
  // falls due exactly then. A countdown that stood still meanwhile would stay silent here.
  main.directClose();
  pass(2000);
  await open(main);
  sent();
  pass(1000);
  expect(names()).toEqual(['CG_KINGWAR_GOD_MYMATCH_QUERY']);
  receive('GC_KINGWAR_GOD_MYMATCH_QUERY', { state: 2, round: 1, leftTime: 15 });
  pass(1000);
  expect(names()).toEqual(['CG_KINGWAR_GOD_JINGCAI']);
});

test('the draw shows who goes on, and each match asks for its own bouts', async () => {
  main.state = 5;
  await page(2);
  expect(sent().at(-1)).toEqual(['CG_KINGWAR_GOD_MATCH_SCHEDULE_QUERY', { group: 17 }]);
  const eight = 'abcdefgh'.split('').map(uuid => role(uuid, `[S1]${uuid}`));
  // Places 1 to 8 are the first level and 9 to 12 the winners of its matches: b beat a, c beat d,
  // f beat e and g beat h. The later places are still empty.
  const roles = [...eight, eight[1], eight[2], eight[5], eight[6]];
  receive('GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY', { queryType: 18, roles, pairsList: [4, 5, 6, 7, 2, 3, 1], state: 6, round: 3 });
  // Asked for on another tab, and late.
  receive('GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY', { queryType: 3, state: 6, round: 3 });
  const { ui } = KWDFProgressPanel.instance;
  const { box1, box2, box9, box13, txtName2, mark15, btnWatch12, btnWatch13 } = ui;
  // The loser a and the empty place 13 are gray. The winner b stays bright in place 2 and also in
  // place 9, where its next match is undecided.
  expect([box1.gray, box2.gray, box9.gray, box13.gray, txtName2.text]).toEqual([true, false, false, true, 'b']);
  expect([btnWatch12.visible, btnWatch13.visible, mark15.visible]).toEqual([true, false, false]);
  tap(btnWatch12);
  tap(ui.btnRight);
  // Mark 12 is the fourth match, so it sends the fourth number of pairsList, 7, with state 5, the
  // one before the present 6. The arrow leads on from group 18, which shows that the late answer
  // for group 3 has not replaced the draw.
  expect(sent()).toEqual([
    ['CG_KINGWAR_GOD_COMBATVIDEO_QUERY', { state: 5, pairsIndex: 7 }],
    ['CG_KINGWAR_GOD_MATCH_SCHEDULE_QUERY', { group: 17 }],
  ]);
});

test('bets that were opened before anybody knew the stage are asked for as soon as it is told', async () => {
  main.state = -1;
  await page(1);
  sent();
  receive('GC_KINGWAR_GOD_MYMATCH_QUERY', { state: 4, round: 2, leftTime: 45 });
  expect(names()).toEqual(['CG_KINGWAR_GOD_JINGCAI']);
});

test('when the preparation begins, the bets give way to the cheers', async () => {
  main.state = 0;
  await page(1);
  sent();
  // The answer about the bets carries the stage itself, and that alone is enough to change the
  // page.
  receive('GC_KINGWAR_GOD_JINGCAI', { state: 1, round: 1, leftTime: 110 });
  expect(names()).toEqual(['CG_KINGWAR_ZHUWEI_QUERY']);
});

// Coins, the stake offered at first, and whether the button refuses. The offer ends at 3500 and is
// cut to whole tens, so 3499 gives 3490, and 9 gives 0, which cannot be staked.
test.each([
  [9000, 3500, false],
  [3499, 3490, false],
  [9, 0, true],
])('with %i coins the player can stake %i', async (jingCaiBi, stake, isRefused) => {
  main.state = 4;
  await page(1);
  const teamInfo = ['a', 'b'].map(uuid => ({ roleBase: role(uuid) }));
  receive('GC_KINGWAR_GOD_JINGCAI', { state: 4, round: 2, teamInfo, pei: [150, 50], jingCaiBi: { cnt: jingCaiBi } });
  const { ui } = KWDFGuessPanel.instance;
  // The odds count in hundredths, so 150 reads 1.5. The width 330.75 is three quarters of 441, as
  // 150 is of both odds together.
  expect([ui.txtOdds1.text, ui.barOdds1.width, ui.btnVideo.visible]).toEqual(['赔率：1.5', 330.75, false]);
  const stakes = GodsWarGuessBetPanel.instance;
  await open(stakes, () => tap(ui.btnBet2));
  expect([Number(stakes.ui.stepper.txtCnt.text), stakes.ui.btnSure.disabled]).toEqual([stake, isRefused]);
  sent();
  if (isRefused) return;
  // Typed in coins, as it is written.
  stakes.ui.stepper.txtCnt.focus();
  // Typed numbers are cut to tens as well: 105 goes out as 100.
  stakes.ui.stepper.txtCnt.typed('105');
  tap('btnSure');
  expect(sent()).toEqual([['CG_KINGWAR_GOD_JINGCAI_DO', { uuid: 'b', yaCnt: 100 }]]);
  receive('GC_KINGWAR_GOD_JINGCAI_DO', { pei: [150, 50], isGuess: 2, jingCaiBi: 0 });
  expect([ui.btnBet1.disabled, ui.btnBet1.label, ui.btnBet2.label]).toEqual([true, '下注', '已下注']);
});

test('bets that are decided at once are told one after another', async () => {
  const result = KWDianfGuessRewardPanel.instance;
  const told = (cnt: number, isWin: number) => receive('GC_KINGWAR_GOD_JINGCAI_WIN', { state: 2, items: { cnt }, isWin });
  await open(result, () => told(50, 0));
  // This one arrives while the first result still shows and has to wait for the tap.
  told(70, 1);
  expect(result.ui.txtCoins.text).toBe('-50');
  tap(result.ui.box);
  expect(result.ui.txtCoins.text).toBe('+70');
  pass(1000);
  tap(result.ui.box);
  expect(result.inStage()).toBe(false);
});

test('the server: whoever comes out of a match meets the next, bets are paid, and the best are kept', async () => {
  // In seconds and a multiple of 900, so at(905) lies five seconds into the following season.
  const season = 900 * 2_000_000;
  const at = (seconds: number) => vi.setSystemTime((season + seconds) * 1000);
  at(150);
  const { ask, session } = await enter('contestant');
  const groupOf = async (group: number) =>
    (await ask('CG_KINGWAR_GOD_MATCH_SCHEDULE_QUERY', { group })).GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY;
  const first = await groupOf(1);
  expect([first.state, first.round, first.roles.length]).toEqual([2, 1, 8]);

  at(160);
  const { GC_KINGWAR_GOD_JINGCAI: featured } = await ask('CG_KINGWAR_GOD_JINGCAI');
  const coins = countOf(session, 501);
  await ask('CG_KINGWAR_GOD_JINGCAI_DO', { uuid: featured.teamInfo[0].roleBase.roleBase.uuid, yaCnt: 100 });
  expect(countOf(session, 501)).toBe(coins - 100);
  at(205);
  const told = await ask('CG_KINGWAR_GOD_JINGCAI');
  const isWon = told.GC_KINGWAR_GOD_JINGCAI.isWin === 1;
  expect(told.GC_KINGWAR_GOD_JINGCAI_WIN.isWin).toBe(Number(isWon));
  // The stake is gone since the bet was made. A win pays the odds for each 100 staked, so at 150
  // the 100 bring 150, and a loss brings nothing.
  expect(countOf(session, 501)).toBe(coins - 100 + (isWon ? featured.pei[0] : 0));

  at(250);
  const next = (await ask('CG_KINGWAR_GOD_JINGCAI')).GC_KINGWAR_GOD_JINGCAI;
  // Nobody asks about this bet again before the season ends, so its result has to come along with
  // the hall of fame.
  await ask('CG_KINGWAR_GOD_JINGCAI_DO', { uuid: next.teamInfo[0].roleBase.roleBase.uuid, yaCnt: 100 });

  // All is over: sixteen winners, two groups, four, one.
  at(800);
  const group = await groupOf(1);
  const second = await groupOf(17);
  const last = await groupOf(19);
  // A draw lists all its levels in a row: 8+4+2+1, then 8+4+2 without a final, then 4+2+1. The
  // winner is therefore the last entry, at 14 in the first and at 6 in the third.
  expect([group.roles.length, second.roles.length, last.roles.length]).toEqual([15, 14, 7]);
  expect(second.roles[0].roleBase.uuid).toBe(group.roles[14].roleBase.uuid);
  const video = await ask('CG_KINGWAR_GOD_COMBATVIDEO', { state: 8, pairsIndex: 0, index: 1 });
  expect(video.GC_COMBAT_FINISH.data.type).toBe(43);
  at(905);
  const { GC_KINGWAR_MINGREN_LOGIC: hall, GC_KINGWAR_GOD_JINGCAI_WIN: late } = await ask('CG_KINGWAR_MINGREN_QUERY', { type: 1 });
  const { list } = hall;
  // He had not come back to his bet before the season was over.
  expect(late.items.cnt).toBeGreaterThan(0);
  expect([list.length, list[0].roleBase.roleBase.uuid]).toEqual([8, last.roles[6].roleBase.uuid]);
});
