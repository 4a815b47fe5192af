/*
 * Drives the bounty board and the detail panel through the test harness, with made-up server
 * messages on one side and taps on the other. The messages put bounties on the board, time is
 * moved by hand, and the tests then read the shown texts and the messages that went out. Both
 * panels are shared instances, so the tests run against the same objects one after another.
 */
import { afterEach, expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Global } from '../../core';
import { HeroSimple } from '../../net';
import { Alert } from '../../ui';
import '../hero/HeroHandler';
import { RewardNoticeDetailPanel } from './RewardNoticeDetailPanel';
import { RewardNoticesPanel } from './RewardNoticesPanel';

const board = RewardNoticesPanel.instance;
const detail = RewardNoticeDetailPanel.instance;

const bounty = (taskID: number, star: number, leftTime: number) => ({ taskID, name: `b${taskID}`, star, leftTime, needTime: 60 });
/**
 * Sends the base figures before the list; a test overrides single figures through the second
 * argument.
 */
const come = (list: ReturnType<typeof bounty>[], more = {}) => {
  receive('GC_BARTASK_QUERY_BASE', { refreshNeed: 20, qingbaoNeed: 10, nowQingBao: 10, qingBaoMax: 40, ...more });
  receive('GC_BARTASK_QUERY_LIST', { list });
};
const names = () => texts(board.ui.panelTasks).filter(text => /^b\d/.test(text));
const toasts = () => texts(Global.broadcastLayer);

// The checks on toasts compare the whole broadcast layer, so a message left over from one test
// would spoil the next.
afterEach(() => pass(5000));

test('what is done stands before what waits and what runs; a running one is done when its time is over', async () => {
  await open(board, () => come([bounty(1, 3, 0), bounty(2, 7, 2), bounty(3, 7, 60), bounty(4, 5, 0), bounty(5, 7, 60)]));
  pass(400);
  // Done ones come first, the one with more stars ahead: b4, b1. Then the waiting b5 and b3, equal
  // in stars, and last the running b2. Ten of forty points make a quarter of the bar, here 60
  // wide.
  expect([names(), board.ui.imgBar.width]).toEqual([['b4', 'b1', 'b5', 'b3', 'b2'], 60]);
  const claims = () => texts(board.ui.panelTasks).filter(text => text === '领取').length;
  expect(claims()).toBe(2);
  pass(2100);
  expect(claims()).toBe(3);

  receive('GC_BARTASK_ADD', { op: 2, task: bounty(6, 1, 60) });
  receive('GC_BARTASK_DEL', { op: 1, taskID: 4 });
  pass(100);
  // b2 is done by now yet keeps its last place, and the waiting b6 stands first: the order is not
  // worked out anew while the board is open.
  expect(names()).toEqual(['b6', 'b1', 'b5', 'b3', 'b2']);

  // Heroes are on their way also while nobody looks.
  receive('GC_BARTASK_ADD', { op: 2, task: bounty(7, 1, 30) });
  board.directClose();
  pass(31_000);
  await open(board);
  // b1, b2 and b7, whose thirty seconds ran out while the board was closed.
  expect(claims()).toBe(3);
});

test('a refresh asks before a rare one is lost, and is refused while there are no others', async () => {
  await open(board, () => come([bounty(1, 5, 60), bounty(2, 1, 30)], { refreshNeed: 0 }));
  pass(400);
  // Reading the log also empties it, so what opening the board has sent does not count below.
  sent();
  tap(board.ui.btnRefresh);
  expect([toasts(), sent()]).toEqual([['当前不可刷新'], []]);
  come([bounty(1, 5, 60), bounty(2, 1, 30)]);
  tap(board.ui.btnRefresh);
  await settle();
  pass(400);
  tap(Alert.instance.ui.btnConfirm);
  expect(sent()).toEqual([['CG_BARTASK_REFRESH', {}]]);
  // Only what waits is replaced.
  receive('GC_BARTASK_ADD', { op: 5, task: bounty(3, 2, 60) });
  receive('GC_BARTASK_ADD', { op: 5, task: bounty(4, 2, 60) });
  pass(400);
  // b3 takes the place of b1, the running b2 stays, and b4 finds no place.
  expect(names()).toEqual(['b3', 'b2']);
});

test('other bounties are paid for once a tap, and not while none would come', async () => {
  await open(board, () => come([bounty(1, 1, 60)]));
  pass(400);
  sent();
  tap(board.ui.btnRefresh);
  tap(board.ui.btnRefresh);
  expect(sent()).toEqual([['CG_BARTASK_REFRESH', {}]]);
  come([bounty(1, 1, 30)]);
  tap(board.ui.btnRefresh);
  // The single bounty is running now, so a refresh would replace nothing.
  expect([toasts(), sent()]).toEqual([['当前不可刷新'], []]);
});

test('heroes go who are what the places ask for, and enough of them with the stars', async () => {
  const hero = (index: number, camp: number, job: number, star: number) =>
    Object.assign(new HeroSimple(), {
      index,
      id: 100 + index,
      camp,
      job,
      star,
      lv: 9,
      isget: 1,
      uuid: `h${index}`,
      name: `h${index}`,
    });
  const list = [hero(1, 3, 2, 5), hero(2, 1, 2, 2), hero(3, 1, 2, 4), hero(4, 4, 4, 1)];
  receive('GC_HERO_BAG_LIST', { list, isFirst: 1 } as never);
  const waiting = Object.assign(bounty(7, 1, 7200), { needTime: 7200, item: [] });
  await open(detail, () => detail.show(waiting as never));
  expect(sent()).toEqual([['CG_BARTASK_GET_QUERY', { taskID: 7 }]]);
  // Nothing can be chosen before the answer has told the conditions.
  expect([detail.ui.btnOnce.disabled, detail.ui.btnBegin.disabled]).toEqual([true, true]);
  receive('GC_BARTASK_GET_QUERY', { star: 5, starCnt: 1, camp: [3], job: [2] });
  expect(detail.ui.txtTime.text).toBe('2小时');
  tap('btnOnce');
  // Once there are enough stars, quick selection leaves the youngest at home.
  tap('btnBegin');
  // Hero 1 fills the camp and brings the five stars; heroes 2 and 3 both fit the job, and 3 goes.
  expect([sent(), detail.inStage()]).toEqual([[['CG_BARTASK_START', { taskID: 7, heroIndex: [1, 3] }]], false]);

  await open(detail, () => detail.show(waiting as never));
  receive('GC_BARTASK_GET_QUERY', { star: 5, starCnt: 2, camp: [3], job: [2] });
  tap('btnOnce');
  // Two heroes with five stars are asked for, and only hero 1 has them.
  expect([toasts().at(-1), detail.ui.btnBegin.disabled]).toEqual(['符合任务条件的武将数量不足', true]);
});
