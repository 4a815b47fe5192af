import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { Global, Hero } from '../../../core';
import type { RoleBase } from '../../../net';
import '../../battle/CombatHandler';
import { features } from '../../features';
import '../../hero/HeroHandler';
import '../JjcCrossHandler';
import '../JjcHandler';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { JJCChampionEndPanel } from './JJCChampionEndPanel';
import { JunZhuAdjustPanel } from './JunZhuAdjustPanel';
import { JunZhuChangePanel } from './JunZhuChangePanel';
import { JunZhuEnemyPanel } from './JunZhuEnemyPanel';
import { JunZhuJJPanel } from './JunZhuJJPanel';
import { JunZhuPlayerInfo } from './JunZhuPlayerInfo';
import { JunZhuRankPanel } from './JunZhuRankPanel';

const order = JunZhuChangePanel.instance;
const duel = JunZhuAdjustPanel.instance;
const opponents = JunZhuEnemyPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
/**
 * Kept before any test replaces the editor, so that afterEach can put the real one back.
 */
const { ZZTeamShapePanel } = features;
// The uuid matters: tests that open the defence ask for 'me', which is how a request for the
// player's own teams is told from one for a rival.
Hero.roleBase = { uuid: 'me', name: '云长', lv: 20, epoch: 4 };

/** A team of one hero, who stands in the first place. */
const team = (index: number) => ({ defence: [{ id: 405010, index, zhandouli: index * 100 }, {}, {}, {}, {}, {}] });
/**
 * The wire form of teams whose only hero stands first: text(1, 3, 2) gives
 * "1|0|0|0|0|0,3|0|0|0|0|0,2|0|0|0|0|0". It must agree with lineUpText in teams.ts, where an empty
 * place is written as 0.
 */
const text = (...indexes: number[]) => indexes.map(index => `${index}|0|0|0|0|0`).join();
const teams = { jjcType: 1, targetUuid: 'u', targetName: '长庚', defenceList: [team(1), team(2), team(3)] };

afterEach(() => {
  Object.assign(features, { ZZTeamShapePanel });
  // Time moves on after each test, so that timers a panel has started run out here and not in the
  // middle of the next test.
  pass(5000);
});

test('whoever waits for the end of the season sees the next one', async () => {
  await open(JunZhuJJPanel.instance, () => receive('GC_JJC_CROSS_QUERY', { leftSec: 3 }));
  sent();
  // Five seconds outlast the three that were left, so the countdown reaches its end and the panel
  // has to ask again by itself.
  pass(5000);
  expect(sent().map(([name]) => name)).toEqual(['CG_JJC_ACT_LIST', 'CG_JJC_CROSS_QUERY']);
  // State 2 is the pause: the server adds 1 to the phase, and phase 1 lies between seasons. The
  // label therefore counts down to the next start.
  receive('GC_JJC_ACT_LIST', { list: [{ panelID: 47, state: 2, leftTime: 60 }] });
  receive('GC_JJC_CROSS_QUERY', { leftSec: 60 });
  expect(JunZhuJJPanel.instance.ui.txtSeason.text).toBe('新赛季开始倒计时：');
});

test('opponents: a free challenge without tickets leads to them; one out of each third, in turns', async () => {
  const editor = vi.fn();
  Object.assign(features, { ZZTeamShapePanel: { show: editor } });
  await open(JunZhuJJPanel.instance, () => receive('GC_JJC_CROSS_QUERY', {}));
  expect(sent()).toContainEqual(['CG_JJC_CROSS_TARGET_FIND', { jjcType: 1 }]);
  receive('GC_JJC_CROSS_TARGET_FIND', { leftFreeCnt: 1 });
  await open(opponents, () => tap('btnChallenge'));
  // Nine rivals make three thirds: 90 to 70, 60 to 40 and 30 to 10. Each refresh moves one step on
  // within every third, and the fourth view is the first again.
  const targetList = [90, 80, 70, 60, 50, 40, 30, 20, 10].map(jifen => ({
    jifen,
    roleBase: { uuid: `u${jifen}`, name: `n${jifen}` },
  }));
  // Sent weakest first, while the strongest is expected on top, so the panel can't rely on the
  // order of the message. No leftFreeCnt comes with it, which is why the fight below is refused
  // for want of tickets.
  receive('GC_JJC_CROSS_TARGET_FIND', { targetList: targetList.toReversed() });
  const shown = [];
  for (let i = 0; i < 4; i++) {
    pass(800);
    shown.push(texts(opponents.ui.panelEnemies).filter(text => /^n/.test(text)));
    tap('btnRefresh');
  }
  expect(shown).toEqual([
    ['n90', 'n60', 'n30'],
    ['n80', 'n50', 'n20'],
    ['n70', 'n40', 'n10'],
    ['n90', 'n60', 'n30'],
  ]);
  tap('btnFight');
  expect([editor.mock.calls, toasts()]).toEqual([[], ['竞技场门票不足']]);
  // With a free challenge again, the same tap opens the editor for line-up 11 against 'u90',
  // closes the list and leaves the rival in targetRoleBase for the duel panel.
  receive('GC_JJC_CROSS_TARGET_FIND', { targetList: targetList.slice(0, 1), leftFreeCnt: 1 });
  pass(800);
  tap('btnFight');
  expect([editor.mock.calls, opponents.inStage(), duel.targetRoleBase?.uuid]).toEqual([[[11, 'u90']], false, 'u90']);
});

test('the defence: two taps let teams change places, and the new order is sent when it is confirmed', async () => {
  await open(order, () => order.show({ uuid: 'me' } as RoleBase));
  // Nothing to change yet: an order without heroes would leave the city open.
  expect(order.ui.btnChange1.visible).toBe(false);
  receive('GC_JJC_CROSS_TARGET_DETAIL', teams);
  // Before any swap there is nothing to confirm, so the button is hidden. The second team's power
  // is that of its one hero, 2 × 100.
  expect([order.ui.btnComfire.visible, order.ui.txtPower2.text]).toEqual([false, '200']);
  tap('btnChange2');
  tap('btnChange3');
  sent();
  tap('btnComfire');
  expect(sent()).toEqual([['CG_COMBAT_POS_UPDATE', { combatType: 10, bagIndex: text(1, 3, 2), isQuick: 0, helpIndex: '' }]]);
  // The dialog stays open after confirming, and its button hides again because the order shown is
  // now the order sent.
  expect([order.inStage(), order.ui.btnComfire.visible, JunZhuPlayerInfo.instance.inStage()]).toEqual([true, false, false]);
});

test('a dialog that is closed before its teams have come brings up no card', async () => {
  await open(order, () => order.show({ uuid: 'me' } as RoleBase));
  order.close();
  receive('GC_JJC_CROSS_TARGET_DETAIL', { ...teams, targetUuid: 'me' });
  // Opening a panel takes a while; without this wait the check would pass even if the card were
  // still on its way.
  await settle();
  expect(JunZhuPlayerInfo.instance.inStage()).toBe(false);
});

test('a challenge: the new order reaches the server and the editor below', async () => {
  const updateTeams = vi.fn();
  Object.assign(features, { ZZTeamShapePanel: { updateTeams } });
  const heroes = [1, 2, 3].map(index => ({ id: 405010, fatherID: 405010, index, uuid: `hero-${index}` }));
  receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 });
  // Set by hand, because the list of opponents, which otherwise fills it in, is not part of this
  // test.
  duel.targetRoleBase = { uuid: 'u', name: '长庚' } as RoleBase;
  await open(duel, () => duel.show(11, 'u'));
  // The line-up names heroes by bagIndex only, so the bag list above has to arrive first for the
  // panel to find them.
  const list = [1, 2, 3].map(bagIndex => ({ netList: [{ pos: 1, bagIndex }] }));
  receive('GC_COMBAT_POS_QUERY', { data: { teamType: 11, combatType: 11, list } });
  tap('btnChange1');
  tap('btnChange3');
  sent();
  tap('btnComfire');
  expect(sent().map(([name, fields]) => [name, fields.bagIndex])).toEqual([['CG_COMBAT_POS_UPDATE', text(3, 2, 1)]]);
  // At once: a fight that begins before an answer has come saves what the editor shows.
  const [[shown]] = updateTeams.mock.calls;
  expect(shown.map(([first]: { index: number }[]) => first.index)).toEqual([3, 2, 1]);
});

test('the last season has a ranking of its own, and only its own number opens it', async () => {
  const rank = JunZhuRankPanel.instance;
  // Only 9, the boardType the server gives for this arena, belongs to this ranking; 8 must not
  // cause a request.
  rank.show(8);
  expect(sent()).toEqual([]);
  const entry = { rank: 1, roleBase: { uuid: 'u', name: '长庚' } };
  // The same message serves the main screen and this ranking. isLast decides between them, so the
  // main screen has to stay closed.
  await open(rank, () => receive('GC_JJC_CROSS_QUERY', { isLast: 1, topList: [entry] }));
  expect(JunZhuJJPanel.instance.inStage()).toBe(false);
});

test('a bout can be seen again, whatever was left before its end', async () => {
  const details = JJTeamFightDetailPanel.instance;
  await open(details, () => details.show(345, 2));
  const bouts = [team(1), team(2)];
  const member = [{ roleBase: { name: '甲' } }, { roleBase: { name: '乙' } }];
  const comBatRes = [{ result: 1 }, { result: 0 }];
  receive('GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM', {
    memberAtk: member,
    memberDef: member,
    objAtk: bouts,
    objDef: bouts,
    comBatRes,
  });
  // A leftover from an earlier match. Starting the replay must set it back to 0.
  features.BattleEndPanel!.championIndex = 1;
  sent();
  pass(800);
  const second = details.ui.list.getCell(1)!;
  expect([second.txtChang.text, second.txtResult1.text, second.txtResult2.text]).toEqual(['队伍2', '败', '胜']);
  tap(second.btnVideo);
  // The second cell, index 1, is bout 2 in the request, as bouts are counted from 1 there.
  expect([sent(), features.BattleEndPanel!.championIndex]).toEqual([[['CG_COMBAT_REPEAT', { type: 12, param: '345|2|2' }]], 0]);
});

test('a match without bouts tells its result itself; one with bouts leaves nothing behind for it', async () => {
  const result = JJCChampionEndPanel.instance;
  const match = {
    result: 1,
    atkPoint: 1500,
    atkPointChange: 12,
    defPoint: 1490,
    defPointChange: -8,
    atkRoleBase: { name: '甲' },
  };
  // No atkLen means there are no bouts to watch, so the message itself brings up the result. A
  // gain is written with a plus sign, while a loss brings its own minus.
  await open(result, () => receive('GC_JJC_CROSS_AFTER_FIGHT', match));
  const { txtNameMy, txtScoreMy, txtScoreEn } = result.ui;
  expect([txtNameMy.text, txtScoreMy.text, txtScoreEn.text]).toEqual(['甲', '1500（+12）', '1490（-8）']);
  sent();
  tap('btnOK');
  // The list of arenas says whether the season still runs.
  const questions = [
    ['CG_JJC_ACT_LIST', {}],
    ['CG_JJC_CROSS_QUERY', { jjcType: 1, isLast: 0 }],
  ];
  expect([result.inStage(), sent()]).toEqual([false, questions]);
  // With three bouts the result must wait for them, and nothing of this match may show up when the
  // panel is next opened.
  receive('GC_JJC_CROSS_AFTER_FIGHT', { ...match, atkLen: 3 });
  await open(result);
  expect(result.ui.simple.visible).toBe(false);
});
