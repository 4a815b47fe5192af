/*
 * Checks the event from both ends. Most tests drive the panels by taps and play the server
 * themselves with invented answers, then look at which requests went out; the last two enter a
 * session and put their requests to the server's own handlers. The panels and the cycle's data are
 * shared by the client tests, so a request left unanswered or a reminder already given carries
 * over to the next one.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert } from '../../../ui';
import '../../events/EventHandler';
import { Player } from '../../../../server/player';
import { RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { QianChouRewardPanel } from './QianChouRewardPanel';
import { qianchouPanel } from './qianchouPanel';
import { qianchouSuccessPanel } from './qianchouSuccessPanel';
import { ThousandDraws } from './thousandDraws';

const hall = qianchouPanel.instance;
const result = QianChouRewardPanel.instance;
const choice = qianchouSuccessPanel.instance;

/**
 * Without fragments itemData stays empty, which makes the hero a whole one.
 */
const drawn = (name: string, rating: number, fragments = 0) => ({
  heroSimple: [{ id: 405010, name, rating, body: '405010', job: 1 }],
  itemData: fragments ? [{ id: 405010, cnt: fragments }] : [],
  body: '405010',
});
/**
 * Out of order on purpose. Sorted, the whole heroes lead by rating, 5 before 4; then the heap of
 * 50 goes before that of 30, although its hero is rated 3 against 5.
 */
const group = [drawn('丁', 5, 30), drawn('乙', 4), drawn('丙', 3, 50), drawn('甲', 5)];

/**
 * Both times are 60 unless overridden, so the hall counts down to the end of the event.
 */
const tell = (kept: number[], more = {}) =>
  receive('GC_THOUSAND_QUERY', {
    leftCnt: 600,
    leftTime: 60,
    endTime: 60,
    idx: 1,
    heroList: [1, 2, 3].map(number => ({ heros: kept.includes(number) ? group : [] })),
    ...more,
  });

/** The hall, and the result of a draw for its third queue. */
async function draw(kept: number[], leftCnt: number): Promise<void> {
  await open(hall, () => {
    hall.show();
    // The id 7 given here is what later requests must carry as absActID.
    receive('GC_YUNYING_GROUP_LIST', { panelID: 276, list: [{ id: 7, panelID: 276 }] });
    tell(kept, { leftCnt });
  });
  await open(result, () => {
    tap(hall.ui.btnDraw3);
    receive('GC_THOUSAND_DRAWCARD_GET', { heroList: group, leftCnt });
  });
  // Empties the list of requests, so that a test sees just those it causes itself.
  sent();
}

test('the best of a group stands first, and a grey button still asks', async () => {
  await open(hall, () => tell([2]));
  expect(ThousandDraws.groupOf(2).map(({ heroSimple: [{ name }] }) => name)).toEqual(['甲', '乙', '丙', '丁']);
  const { btnDraw1, btnDraw2, btnClaim, txtTime } = hall.ui;
  expect([btnDraw1.gray, btnDraw2.gray, btnClaim.visible, txtTime.text.slice(0, 5)]).toEqual([false, true, true, '结束倒计时']);
  sent();
  tap(btnDraw2);
  expect(sent().map(([name]) => name)).toEqual(['CG_THOUSAND_DRAWCARD_GET']);
  // Answers the draw as a refusal would; while it is pending askOnce would hold back the next one.
  tell([2]);
  tap(btnDraw1);
  expect(sent()).toMatchObject([['CG_THOUSAND_DRAWCARD_GET', { idx: 1 }]]);
  // Status 2 means that queue 2 was taken home, and an endTime beyond leftTime that another cycle
  // follows.
  tell([2], { status: 2, endTime: 120 });
  expect([btnDraw1.gray, btnDraw2.visible, btnClaim.visible, txtTime.text.slice(0, 5)]).toEqual([
    true,
    false,
    false,
    '重置倒计时',
  ]);
});

test('no group is replaced before it was seen', async () => {
  await open(hall, () => tell([]));
  // The panel has to load again, and during that time a second tap in the hall must send nothing.
  result.dispose();
  await open(result, () => {
    tap(hall.ui.btnDraw3);
    receive('GC_THOUSAND_DRAWCARD_GET', { heroList: group, leftCnt: 600 });
    sent();
    tap(hall.ui.btnDraw3);
    expect(sent()).toEqual([]);
  });
  pass(1300);
  // Leaves a draw unanswered, so the tap on btnStore below must open no question.
  tap(result.ui.btnAgain);
  sent();
  // The next group could come while he reads the question.
  tap(result.ui.btnStore);
  await settle();
  expect([Alert.instance.inStage(), result.inStage()]).toEqual([false, true]);
  receive('GC_THOUSAND_DRAWCARD_GET', { heroList: group, leftCnt: 590 });
});

test('nothing is kept or drawn again before the cards have turned', async () => {
  await draw([], 600);
  // Shows the same group anew, which starts the turning again: after 1000 ms it still runs, after
  // 1300 it is over.
  result.show(result.heroList);
  pass(1000);
  tap(result.ui.btnAgain);
  expect(sent()).toEqual([]);
  pass(300);
  tap(result.ui.btnAgain);
  expect(sent()).toEqual([['CG_THOUSAND_DRAWCARD_GET', { absActID: 7, idx: 3 }]]);
});

test('who has kept nothing is reminded at half the draws, and keeps the last group in any case', async () => {
  await draw([], 500);
  pass(1300);
  // At 500 draws with no group kept, the first tap brings the reminder in place of a draw; the
  // second tap draws.
  await open(Alert.instance, () => tap(result.ui.btnAgain));
  expect(sent()).toEqual([]);
  Alert.instance.close();
  pass(500);
  tap(result.ui.btnAgain);
  expect(sent().map(([name]) => name)).toEqual(['CG_THOUSAND_DRAWCARD_GET']);
  receive('GC_THOUSAND_DRAWCARD_GET', { heroList: group, leftCnt: 0 });
  pass(1300);
  // With no draws left and nothing kept, the same button keeps the group, and no question is
  // asked.
  tap(result.ui.btnAgain);
  expect(sent()).toEqual([['CG_THOUSAND_DRAWCARD_SELECTED', { absActID: 7, idx: 3 }]]);
  expect(result.inStage()).toBe(false);
});

// The third group fills the last queue. With 600 draws left these would be lost, so the question
// warns of it; with 0 the usual one is enough.
test.each([
  [600, '剩余招将次数将不可用'],
  [0, '每个队列只能暂存一组'],
])('with two groups kept and %i draws left the question says what is lost', async (leftCnt, words) => {
  await draw([1, 2], leftCnt);
  pass(1300);
  await open(Alert.instance, () => tap(result.ui.btnStore));
  expect(texts(Alert.instance.ui).join()).toContain(words);
  tap(Alert.instance.ui.btnConfirm);
  expect(sent()).toEqual([['CG_THOUSAND_DRAWCARD_SELECTED', { absActID: 7, idx: 3 }]]);
});

test('one group is taken home, and shown', async () => {
  await open(hall, () => tell([2, 3]));
  await open(choice, () => tap(hall.ui.btnClaim));
  expect(choice.choice).toBe(2);
  // Queue 1 is empty, so this tap must not count.
  tap(choice.ui.choice1);
  tap(choice.ui.choice3);
  await open(Alert.instance, () => tap(choice.ui.btnSave));
  sent();
  tap(Alert.instance.ui.btnConfirm);
  expect(sent()[0][1]).toMatchObject({ index: 3 });
  await open(RewardSuccessPanel.instance, () => receive('GC_THOUSAND_DRAWCARD_REWARD', { heroList: group }));
  await settle();
  expect([ThousandDraws.server_data.status, hall.ui.txtCnt.text]).toEqual([3, '0/1000 次']);
});

test('a queue keeps its group, and only one group joins', async () => {
  const { ask, session } = await enter('new chooser');
  session.state(Player).set(session, { LEVEL: 80 });
  const absActID = 276_001;
  const draw = async (idx: number) => (await ask('CG_THOUSAND_DRAWCARD_GET', { absActID, idx })).GC_THOUSAND_DRAWCARD_GET;
  const keep = async (idx: number) => (await ask('CG_THOUSAND_DRAWCARD_SELECTED', { absActID, idx })).GC_THOUSAND_QUERY;
  const claim = async (index: number) => (await ask('CG_ABS_ACT_GET', { id: absActID, index })).GC_THOUSAND_DRAWCARD_REWARD;
  // Two draws cost twenty, 1000 - 20 = 980, and the second group replaces the first.
  expect([(await draw(1)).heroList.length, (await draw(1)).leftCnt]).toEqual([10, 980]);
  expect((await keep(2)).heroList.map(({ heros }) => heros.length)).toEqual([0, 0, 0]);
  expect((await keep(1)).heroList.map(({ heros }) => heros.length)).toEqual([10, 0, 0]);
  expect(await draw(1)).toBeUndefined();
  // Queue 2 is empty and refused, queue 1 gives its ten, and a second claim finds the cycle
  // closed.
  expect([await claim(2), (await claim(1)).heroList.length, await claim(1)]).toEqual([undefined, 10, undefined]);
  expect(await draw(2)).toBeUndefined();
});

test('the last group is not lost when it is put away without a decision', async () => {
  const { ask, session } = await enter('new waverer');
  session.state(Player).set(session, { LEVEL: 80 });
  const absActID = 276_001;
  const draw = async (idx: number) => (await ask('CG_THOUSAND_DRAWCARD_GET', { absActID, idx })).GC_THOUSAND_DRAWCARD_GET;
  let last = await draw(1);
  // Goes on until all hundred groups are drawn and the last one is undecided.
  while (last.leftCnt > 0) last = await draw(1);
  // Asking for another queue must bring back that very group and not a new one.
  expect(await draw(2)).toMatchObject({ leftCnt: 0, heroList: last.heroList });
  const { heroList } = (await ask('CG_THOUSAND_DRAWCARD_SELECTED', { absActID, idx: 2 })).GC_THOUSAND_QUERY;
  expect(heroList.map(({ heros }) => heros.length)).toEqual([0, 10, 0]);
  expect(await draw(1)).toBeUndefined();
});
