/*
 * Tests the ladder from both ends. The panel tests feed server messages in with `receive`, move
 * the clock with `pass` and compare what `sent` reports, while those with `enter` put questions to
 * the server and read its answers. The panels are single instances shared by the tests, so state
 * left by one test reaches the next. A bare `sent()` drops the messages gathered so far, so that
 * the following expectation sees only new ones.
 */
import { expect, test, vi } from 'vitest';
import { find, isSeen, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { LoadingPanel } from '../../../ui';
import '../../battle/BattlePanel';
import { BattleRt } from '../../battle/BattleRt';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { KWDFMainPanel } from '../championship/KWDFMainPanel';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { KingWarEndPanel } from './KingWarEndPanel';
import { KingWarMainPanel } from './KingWarMainPanel';
import { KingWarMatchPanel } from './KingWarMatchPanel';
import { KingWarRecordPanel } from './KingWarRecordPanel';
import { KingWarRewardPanel } from './KingWarRewardPanel';
import { kingwarShopPanel } from './kingwarShopPanel';
import { KingWarOrderPanel } from './pass/KingWarOrderPanel';

// Loaded for their side effects, so that the handlers and panels the messages and taps rely on are
// there. Tests, server parts and drawings are left out.
import.meta.glob(
  [
    '../../**/*Handler.ts',
    '../../main/MainPanel.ts',
    '../../city/**/*.ts',
    '!../../**/*.test.ts',
    '!../../**/{server,art,ways}.ts',
  ],
  { eager: true },
);
vi.setConfig({ testTimeout: 300_000 });

const main = KingWarMainPanel.instance;
/**
 * `hangTime` is one second short of four hours (14400), so a single tick is enough to light the
 * red dot that the test of the points looks for.
 */
const record = { state: 1, score: 25, maxScore: 100, lvIcon: 2, hangTime: 14399, hangOutCnt: 5, hangOutCntMax: 10, teamCnt: 2 };

test('a match counts its bouts anew when the last one was left before its end', () => {
  BattleEndPanel.instance.championIndex = 2;
  receive('GC_KINGBATTLE_MATCH', {});
  expect(BattleEndPanel.instance.championIndex).toBe(0);
});

test('a match that the server has called off leads back to the ladder', async () => {
  receive('GC_KINGBATTLE_MATCH', {});
  await settle();
  // No result of the match is ever fed in, so the panel has to give up by itself after its one
  // `CG_KINGBATTLE_MATCH_OK`.
  pass(14_000);
  expect(sent().map(([name]) => name)).toEqual(['CG_KINGBATTLE_MATCH_OK']);
  expect(KingWarMatchPanel.instance.inStage()).toBe(false);
});

test('an answer that comes when the player has left the ladder does not bring him back', async () => {
  await open(main, () => {
    main.show();
    receive('GC_KINGBATTLE_QUERY', { data: record });
  });
  main.close();
  // The same message that brought the panel up a moment ago must do nothing once the player has
  // closed it.
  receive('GC_KINGBATTLE_QUERY', { data: record });
  await settle();
  expect(main.inStage()).toBe(false);
});

test('who buys elsewhere what the shop of the ladder sells is not led to it', async () => {
  // Nobody has called `show`, and the shop is not on stage, so `GC_SHOP_QUERY` returns before it
  // stores anything.
  receive('GC_SHOP_QUERY', { shopType: 10 });
  await settle();
  expect(kingwarShopPanel.instance.inStage()).toBe(false);
});

// The first row fills a quarter of the bar, 25 of 100. In the second `maxScore` is 0, so the text
// is the bare score and the bar stays empty. In the third the score has reached the maximum, and
// the box of the promotion takes over with one game lost and one won.
test.each([
  ['on the way', {}, ['25/100', 114], false],
  ['without an end', { maxScore: 0 }, ['25', 0], false],
  ['before the next tier', { score: 100, upgradeResults: [0, 1] }, null, true],
])('the points %s', async (_, changes, bar, isPromotion) => {
  main.show();
  receive('GC_KINGBATTLE_QUERY', { data: { ...record, ...changes } });
  await settle();
  const { boxJJ, txtExp, expBar, imgGame2, imgGame3, redGet } = main.ui;
  expect(boxJJ.visible).toBe(isPromotion);
  if (bar) expect([String(txtExp.text), expBar.width]).toEqual(bar);
  else expect([imgGame2.visible, imgGame3.visible]).toEqual([true, false]);
  // Four hours are over with the first tick.
  expect(redGet.visible).toBe(true);
});

test('who waits sees the next season, and before the championship its next stage', async () => {
  main.show();
  // Five seconds are left and six go by, so the countdown runs out once and the panel asks again.
  receive('GC_KINGBATTLE_QUERY', { data: { ...record, leftTime: 5 } });
  await settle();
  sent();
  pass(6000);
  expect(sent().map(([name]) => name)).toEqual(['CG_KINGBATTLE_QUERY']);
  main.ui.selectTab.selectedIndex = 1;
  // `stateLeftTS` ends long before `actLeftTime`, so it is the end of the stage that must trigger
  // the question.
  receive('GC_KINGWAR_GOD_DOOR_QUERY', { data: { actLeftTime: 60, stateLeftTS: 5 } });
  sent();
  pass(6000);
  expect(sent().map(([name]) => name)).toEqual(['CG_KINGWAR_GOD_DOOR_QUERY']);
  // `main` is shared, so the tab goes back to the ladder for the tests that follow.
  main.ui.selectTab.selectedIndex = 0;
});

test('energy that was bought to start a match is spent at once, other energy is not', async () => {
  main.show();
  receive('GC_KINGBATTLE_QUERY', { data: { ...record, tiliCost: 50, tiliLeftBuyCnt: 1 } });
  await settle();
  // Both buttons lead to the same confirmation and the same answer. Only the way through
  // `btnStart` may follow the purchase with a match.
  for (const [button, expected] of [
    ['btnStart', ['CG_KINGBATTLE_TILI_BUY', 'CG_KINGBATTLE_MATCH']],
    ['btnAdd', ['CG_KINGBATTLE_TILI_BUY']],
  ] as const) {
    tap(button);
    await settle();
    pass(500);
    sent();
    tap('btnConfirm');
    receive('GC_KINGBATTLE_TILI_BUY', {});
    expect(sent().map(([name]) => name)).toEqual(expected);
  }
});

test('whoever has gone on from the ladder is not led into a match', async () => {
  await open(main, () => receive('GC_KINGBATTLE_QUERY', { data: { ...record, tiliCnt: 1 } }));
  tap(main.ui.btnStart);
  await open(KingWarRecordPanel.instance, () => tap(main.ui.btnZB));
  // The start was tapped before the player turned to the records, so its answer arrives too late
  // to open the match.
  receive('GC_KINGBATTLE_MATCH', {});
  await settle();
  expect(KingWarMatchPanel.instance.inStage()).toBe(false);
  sent();
  // A late purchase must not start a match either.
  receive('GC_KINGBATTLE_TILI_BUY', {});
  expect(sent()).toEqual([]);
});

test('the pass: what can be claimed and what must be unlocked, before and after it is bought', async () => {
  const items = [{ id: 102, icon: 102, cnt: 1 }];
  const level = (lv: number, state: number, isRed: number) => ({ lv, state, isRed, items, itemsKing: [...items, ...items] });
  const data = { lv: 3, jifen: 20, maxJifen: 50, buyItem: [{ cost: 68 }] };
  // Level 1 has everything taken and offers nothing. Level 2 has only its paid reward left, and
  // level 4 is not reached, so both offer to unlock; level 3 can be claimed. That makes two
  // unlocks and one claim.
  receive('GC_KINGBATTLE_WARORDER_QUERY', { data, rewardList: [level(1, 3, 0), level(2, 2, 0), level(3, 1, 1), level(4, 0, 0)] });
  await settle();
  const { panelLevels } = KingWarOrderPanel.instance.ui;
  const offers = () => texts(panelLevels).filter(text => text === '领取' || text === '解锁');
  expect(offers().sort()).toEqual(['解锁', '解锁', '领取']);
  // An empty `buyItem` means bought, so the unlocks go. Level 2 offers no claim yet, because its
  // `isRed` is still 0 in the list of the earlier answer. A `maxJifen` of 0 stands for the last
  // level.
  receive('GC_KINGBATTLE_WARORDER_BUY_OK', { data: { ...data, buyItem: [], maxJifen: 0 } });
  expect([offers(), String(KingWarOrderPanel.instance.ui.txtProgress.text)]).toEqual([['领取'], '已满级']);
  expect(find('imgLock')).toBeDefined();
});

test('the rewards of a tab that the player has left come too late', async () => {
  const rewards = KingWarRewardPanel.instance;
  await open(rewards);
  rewards.ui.tabType.selectedIndex = 2;
  // Tab 2 is selected, so rewards of type 1 must not bring the goals back, while the rank still
  // shows.
  receive('GC_KINGBATTLE_REWARD_QUERY', { rtype: 1 });
  receive('GC_KINGBATTLE_REWARD_RANK', { rank: 7 });
  expect([rewards.ui.panelGoals.visible, rewards.ui.panelTiers.visible, rewards.ui.txtState.text]).toEqual([
    false,
    true,
    '第7名',
  ]);
});

test('the server: a full tier leads to the best of three, and only its end tells of a promotion', async () => {
  const { ask } = await enter('riser');
  // Without a saved line-up the server refuses the match, which is why the teams are stored first.
  expect((await ask('CG_KINGBATTLE_MATCH')).GC_KINGBATTLE_MATCH_ERR.ret).toBe(1);
  const { list } = (await ask('CG_COMBAT_POS_QUERY', { combatType: 46 })).GC_COMBAT_POS_QUERY.data;
  // Places within a team are joined with a bar, and the teams with commas.
  const teams = list.map(({ netList }) => netList.map(({ bagIndex }) => bagIndex).join('|')).join();
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 46, bagIndex: teams });
  const state = async () => (await ask('CG_KINGBATTLE_QUERY')).GC_KINGBATTLE_QUERY.data;
  for (let i = 0; i < 8; i++) {
    const before = await state();
    // A full score turns the next games into the best of three.
    const inPromotion = before.score >= before.maxScore;
    expect((await ask('CG_KINGBATTLE_MATCH')).GC_KINGBATTLE_MATCH.target.roleBase.name).not.toBe('');
    const told = await ask('CG_KINGBATTLE_MATCH_OK');
    const { param, isVideo } = told.GC_COMBAT_FINISH.data;
    const [won, points, , change, , promoted] = param.split('|').map(Number);
    const after = await state();
    const games = [...before.upgradeResults, won];
    // Decided as soon as this game's result occurs twice. After `[1, 0]` a win gives `[1, 0, 1]`
    // and decides; after `[0]` a win leaves one of each, and the sixth field is missing.
    const isDecided = inPromotion && games.filter(game => game === won).length === 2;
    expect([isVideo, after.score, promoted]).toEqual([0, points, isDecided ? won : undefined]);
    expect(after.lvIcon - before.lvIcon).toBe(promoted === 1 ? 1 : 0);
    if (inPromotion) expect([change, after.upgradeResults]).toEqual([0, isDecided ? [] : games]);
    // A match that has been fought cannot be collected a second time.
    expect((await ask('CG_KINGBATTLE_MATCH_OK')).GC_COMBAT_FINISH).toBeUndefined();
  }
  const [last] = (await ask('CG_KINGBATTLE_LOGS')).GC_KINGBATTLE_LOGS.list;
  const again = await ask('CG_COMBAT_REPEAT', { type: 47, param: `${last.videoUuid}|1|1` });
  expect([again.GC_COMBAT_FINISH.data.isVideo, again.GC_COMBAT_FINISH.data.param]).toEqual([1, '']);
});

test('the pass has no rewards below its first level', async () => {
  const { ask } = await enter('collector');
  // -5 lies below the level reached and is not among those taken, so only the check against the
  // list of levels keeps it from paying out.
  expect((await ask('CG_KINGBATTLE_WARORDER_GET', { lv: -5 })).GC_ITEM_BAG_CHANGE).toBeUndefined();
});

test('a match: the line-up first, then bout after bout, each once, and back to the ladder', async () => {
  await logIn('climber');
  await open(main, () => main.show());
  await open(ZZTeamShapePanel.instance, () => tap('btnStart'));
  pass(2000);
  tap('btnNextTeam');
  pass(500);
  tap('btnSave');
  await settle();
  expect(main.inStage()).toBe(true);

  sent();
  // The second tap comes before the answer and must not ask for a second match.
  await open(KingWarMatchPanel.instance, () => {
    tap('btnStart');
    tap('btnStart');
  });
  expect(sent().filter(([name]) => name === 'CG_KINGBATTLE_MATCH')).toHaveLength(1);
  tap('boxAll');
  tap('boxAll');
  const { instance: result } = KingWarEndPanel;
  // Each round lets half a second pass and leaves the battle once loading is over, until the
  // result appears. The limit of 100 keeps a stuck match from looping forever.
  for (let i = 0; i < 100 && !result.inStage(); i++) {
    pass(500);
    await settle();
    if (!LoadingPanel.instance.inStage() && BattleRt.instance.inStage()) tap('btnExit');
  }
  // Later bouts are told apart only by their parameter, so it takes the place of the name.
  const asked = sent().map(([name, { param }]) => (name === 'CG_COMBAT_REPEAT' ? param : name));
  expect(asked.filter(name => /MATCH_OK|\|/.test(String(name)))).toEqual([
    'CG_KINGBATTLE_MATCH_OK',
    'CG_KINGBATTLE_MATCH_OK',
    '1|2|1',
  ]);
  expect([isSeen(result.ui.row2), result.ui.row3.visible]).toEqual([true, false]);

  // A tap right after the result appears is ignored; it closes the panel only after a pause, and
  // the pause counts again when the panel returns from behind a full screen.
  tap('boxAll');
  expect(result.inStage()).toBe(true);
  pass(2000);
  const bouts = JJTeamFightDetailPanel.instance;
  await open(bouts, () => tap('btnVideo'));
  bouts.close();
  // A full screen puts it away for a while.
  await open(KWDFMainPanel.instance);
  KWDFMainPanel.instance.close();
  expect(isSeen(result.ui.row2)).toBe(true);
  pass(2000);
  tap('boxAll');
  await settle();
  expect([result.inStage(), main.inStage(), BattleEndPanel.instance.championIndex]).toEqual([false, true, 0]);
});
