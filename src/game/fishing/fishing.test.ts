/*
 * Plays the fishing screens against messages handed in by receive, with time moved on by pass.
 * What the client asks is read with sent(), which also empties the list, so a bare call discards
 * what came before the step under test. The panels are single instances shared by the tests, and
 * so the state one test leaves behind can reach the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../test/harness';
import { Global, Hero } from '../../core';
import { RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { HappyFishCloseDialog } from './HappyFishCloseDialog';
import { HappyFishGrabDialog } from './HappyFishGrabDialog';
import './HappyFishHandler';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { HappyFishLoginTipPanel } from './HappyFishLoginTipPanel';
import { HappyFishPanel } from './HappyFishPanel';
import { HappyFishRankDialog } from './HappyFishRankDialog';

// Set before the river opens, as its onShow reads the role.
Hero.roleBase = { uuid: 'u', name: '云长', lv: 60, epoch: 7 };

const river = HappyFishPanel.instance;
const dialog = HappyFishGrabDialog.instance;
const rod = () => river.ganMagic?.action;
/**
 * Reads the messages on screen and then lets three seconds go by, so that they are gone at the
 * next call. Those seconds count in the timing of a test.
 */
const toasts = () => {
  const said = texts(Global.broadcastLayer);
  pass(3000);
  return said;
};
/**
 * Ten minutes of contest, a pull after 30 seconds and five grabs, unless a test gives other
 * values.
 */
const status = (fields: Parameters<typeof receive<'GC_HAPPYFISH_QUERY'>>[1] = {}) =>
  receive('GC_HAPPYFISH_QUERY', { leftTime: 600, qiGanTime: 30, fightCnt: 5, ...fields });
const person = (uuid: string) => ({ uuid, name: uuid });
/**
 * The spy records the calls and still runs the real show.
 */
const editor = vi.spyOn(ZZTeamShapePanel.instance, 'show');

// Forgets the recorded calls but keeps the spy in place.
afterEach(() => editor.mockClear());

test('the rod waits, bends, and is pulled up; then the screen asks how things stand', async () => {
  await open(river, status);
  // A second status starts the cycle anew, so the times below count from here and not from the
  // opening.
  status();
  sent();
  const { ui } = river;
  // 30 seconds less the early one give 29, and 600 seconds are written as 10:00.
  expect([rod(), texts(ui.txtReel).join(''), ui.txtTime.text]).toEqual(['idle', '29秒后收竿', '剩余时间：10:00']);
  pass(29_000);
  expect([rod(), texts(ui.txtReel).join('')]).toEqual(['hold', '0秒后收竿']);
  receive('GC_HAPPYFISH_UP_QUERY', { qiGanReward: '钓起一尾鲫鱼' });
  // Nothing is asked while the catch still plays; the question follows a second later.
  expect([rod(), sent()]).toEqual(['fish', []]);
  pass(1000);
  expect([rod(), sent(), toasts()]).toEqual(['idle', [['CG_HAPPYFISH_QUERY', {}]], ['钓起一尾鲫鱼']]);
  // Other timers have not come on top: the new cycle is as long as the first.
  status();
  // 28 seconds are one short of the moment. A wait left over from the first cycle would have bent
  // the rod by now.
  pass(28_000);
  expect(rod()).toBe('idle');
  pass(1000);
  expect(rod()).toBe('hold');
});

test('nothing of the river goes on when it is left', async () => {
  await open(river, status);
  receive('GC_HAPPYFISH_UP_QUERY', { qiGanReward: '钓起一尾鲫鱼' });
  sent();
  tap('btnClose');
  // Longer than the second after which the catch would have asked and shown its text.
  pass(2000);
  expect([sent(), toasts()]).toEqual([[['CG_HAPPYFISH_LEAVE', {}]], []]);
  // A reward for a river that is not on stage is not shown.
  receive('GC_HAPPYFISH_FISH_GET', { list: [{ id: 340, cnt: 2 }] });
  expect(RewardCommonPanel.instance.inStage()).toBe(false);

  // The answer to its last question does not bring it back, but the next visit does.
  await open(river, () => status({ qiGanTime: 1 }));
  // A qiGanTime of 1 is due at once, so the screen asks while it opens.
  expect(sent()).toEqual([['CG_HAPPYFISH_QUERY', {}]]);
  tap('btnClose');
  status();
  expect(river.inStage()).toBe(false);
  await open(river, status);
});

test('the contest ends while the fish is still in the water', async () => {
  await open(river, () => status({ leftTime: 10, qiGanTime: 15 }));
  // The contest ends after 10 seconds and the rod would bend after 14. Both have passed, and the
  // rod rests instead of bending.
  pass(16_000);
  expect([rod(), river.ui.txtTime.text, texts(river.ui.txtReel).join('')]).toEqual(['idle', '', '0秒后收竿']);
  const summary = HappyFishCloseDialog.instance;
  await open(summary, () => receive('GC_HAPPYFISH_FINISH_TIPS', { fishList: [{ id: 340, cnt: 0 }], rank: 7, jiFen: 128 }));
  expect([summary.ui.txtRank.text, summary.ui.txtPoints.text]).toEqual(['7', '128']);
  // Emptied here, so the empty list below shows that confirming sends no leave message.
  sent();
  tap('btnConfirm');
  expect([summary.inStage(), river.inStage(), sent()]).toEqual([false, false, []]);
});

test('leaders stand in their places, and what is brought home leaves an empty basket', async () => {
  const fishList = [
    { id: 341, cnt: 0 },
    { id: 340, cnt: 3 },
  ];
  // Only the second place is taken; the first has to show its placeholder and no points.
  await open(river, () => status({ top3: [{ rank: 2, roleBase: person('u2'), jiFen: 90 }], fishList, fightCnt: 0 }));
  const { txtName1, txtName2, txtPoints1, txtPoints2, redGrab, listFish } = river.ui;
  expect([txtName1.text, txtPoints1.text, txtName2.text, txtPoints2.text, redGrab.visible]).toEqual([
    '虚位以待',
    '',
    'u2',
    '90',
    false,
  ]);
  // The kind with a count of 0 is listed too, in the order of the message.
  expect(texts(listFish)).toEqual(['0', '3']);
  await open(RewardCommonPanel.instance, () => receive('GC_HAPPYFISH_FISH_GET', { list: [{ id: 340, cnt: 3 }] }));
  expect(texts(listFish)).toEqual(['0', '0']);
  // The time after which the river closes the rewards by itself.
  pass(5000);
  expect(RewardCommonPanel.instance.inStage()).toBe(false);
});

test('whose fish to take: a choice that outlives a refresh, which needs a rest', async () => {
  await open(river, status);
  const list = ['u1', 'u2'].map(uuid => ({ roleBase: person(uuid) }));
  await open(dialog, () => {
    // Two quick taps lead to one question, as the check of sent() below shows.
    tap('btnGrab');
    tap('btnGrab');
    receive('GC_HAPPYFISH_FIGHT_QUERY', { list });
  });
  pass(500);
  expect([sent(), dialog.ui.txtCount.text]).toEqual([[['CG_HAPPYFISH_FIGHT_QUERY', { type: 1 }]], '5/5']);
  tap('btnQiang');
  expect(toasts()).toEqual(['请选择玩家']);
  tap('imgRow');
  tap('btnFresh');
  expect(sent()).toEqual([['CG_HAPPYFISH_FIGHT_QUERY', { type: 2 }]]);
  // The chosen u2 is missing from this list, yet the grab further down still goes to u2.
  receive('GC_HAPPYFISH_FIGHT_QUERY', { list: list.slice(0, 1) });
  // The answer sets the button to 5s, and one tick later it stands at 4s.
  pass(1100);
  tap('btnFresh');
  expect([toasts(), sent()]).toEqual([['刷新冷却4s'], []]);
  // With the 1.1 seconds before and the 3 spent in toasts this makes 6.1, just past the tick that
  // restores the label.
  pass(2000);
  expect(dialog.ui.btnFresh.label).toBe('刷新');
  tap('btnQiang');
  expect(editor.mock.calls).toEqual([[67, 'u2']]);
  // The count changes while the dialog is open, and grab refuses although a choice is still held.
  status({ fightCnt: 0 });
  tap('btnQiang');
  expect([toasts(), editor.mock.calls.length]).toEqual([['今日抢鱼次数已用完'], 1]);
});

// Place 12 lies in the tier from 11 to 20 and gets one reward; 0 means unplaced and gets none.
test.each([
  [12, 1],
  [0, 0],
])('place %d has its reward', async (rank, count) => {
  const board = HappyFishRankDialog.instance;
  await open(board);
  const tiers = [
    [1, 1],
    [4, 10],
    [11, 20],
  ].map(([minRank, maxRank]) => ({ minRank, maxRank, items: [{ id: 149, cnt: maxRank }] }));
  receive('GC_HAPPYFISH_BOARD_QUERY', { myRank: { rank, roleBase: person('me'), jiFen: 5 }, dclist: tiers });
  expect(texts(board.ui.medalOwn)).toEqual([rank ? '12' : '未上榜']);
  board.ui.tab.selectedIndex = 1;
  pass(100);
  expect([board.ui.txtTitle.text, texts(board.ui.rewardsOwn).length]).toEqual(['排行奖励', count]);
  // The dialog is shared, so the next case must find the first tab selected again.
  board.ui.tab.selectedIndex = 0;
});

test('an invitation waits for the city', async () => {
  const invitation = HappyFishLoginTipPanel.instance;
  const main = { inStage: () => true };
  Object.assign(features, { MainPanel: main });
  receive('GC_HAPPYFISH_OPEN_TIPS', { showItem: [{ id: 149, cnt: 1 }] });
  receive('GC_HAPPYFISH_OPEN_TIPS', { showItem: [{ id: 149, cnt: 2 }] });
  // Time alone does not open the invitation; it takes the event.
  pass(2000);
  expect(invitation.inStage()).toBe(false);
  await open(invitation, () => {
    // The flag goes up before the event, so an invitation that comes later opens at once.
    invitation.isComplete = true;
    invitation.emit('city_complete');
    pass(1000);
  });
  // Two invitations were waiting, and the items of the second are the ones kept.
  expect(invitation.showItem.map(({ cnt }) => cnt)).toEqual([2]);
  pass(1000);
  sent();
  tap('btnGo');
  expect([sent(), invitation.inStage()]).toEqual([[['CG_HAPPYFISH_QUERY', {}]], false]);
});
