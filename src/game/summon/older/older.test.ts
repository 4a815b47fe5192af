/*
 * Drives the older draw panel through the harness: answers are fed straight into its GC_ methods,
 * buttons are tapped by name, and the messages sent or the state of the ui are compared. The
 * panels and Hero are shared by the tests, so each test starts with openWith and restores what it
 * changed on Hero.
 */
import { expect, test } from 'vitest';
import { open, pass, sent, settle, tap, texts } from '../../../../test/harness';
import { Hero } from '../../../core';
import { DrawCardNet, DrawCardOpNet, ItemData } from '../../../net';
import { CommonHelpPanel, RewardCommonPanel } from '../../../ui';
import { RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { DrawcardPanel } from './DrawcardPanel';

const panel = DrawcardPanel.instance;
const result = RewardSuccessPanel.instance;

const item = (id: number, cnt: number) => Object.assign(new ItemData(), { id, icon: id, cnt });
const pool = (id: number, time: number) => Object.assign(new DrawCardNet(), { id, time, items: [item(122, 1), item(122, 10)] });
/**
 * Pool 1 becomes free in 2 seconds, while pools 2 and 3 have a time of 0. Pool 2 is the one
 * selected afterwards.
 */
const openWith = async (points: number) => {
  await open(panel, () => panel.GC_DRAWCARD_QUERY([pool(1, 2), pool(2, 0), pool(3, 0)], points, 7, 0));
  tap('btnPool2');
  // Called so that what opening and selecting sent does not count in the expectations.
  sent();
};

test('each pool is free in its time, but that of friends never', async () => {
  await openWith(0);
  const seen = () => [panel.ui.txtFree.visible, panel.ui.btnPoints.visible, panel.ui.txtStar.text];
  expect(seen()).toEqual([true, true, '3-5']);
  tap('btnPool1');
  expect(seen()).toEqual([false, false, '1-5']);
  // 3000 ms are more than the 2 seconds of pool 1, so it turns free without another answer.
  pass(3000);
  expect([...seen(), panel.ui.redPool1.visible]).toEqual([true, false, '1-5', true]);
  tap('btnPool3');
  expect([...seen(), panel.ui.txtTime.text]).toEqual([false, false, '2-5', '']);
});

test.each([
  [999, 3, []],
  [1000, 2, []],
  [1000, 3, [['CG_DRAWCARD_OP', { id: 0, op: 0 }]]],
])('%i points and VIP %i', async (points, vip, messages) => {
  await openWith(points);
  Hero.vipLv = vip;
  tap('btnPoints');
  // Put back, or the tests that follow would run with the VIP level of this row.
  Hero.vipLv = 0;
  expect(sent().filter(([name]) => name === 'CG_DRAWCARD_OP')).toEqual(messages);
  CommonHelpPanel.instance.close();
});

test('draws again from the results, and sums up at their end', async () => {
  await openWith(0);
  const draw = (...items: ItemData[]) => panel.GC_DRAWCARD_OP(Object.assign(new DrawCardOpNet(), { id: 2, op: 2, items }));
  tap('btnTen');
  draw(item(301, 5));
  pass(500);
  await settle();
  pass(3000);
  tap('btnAgain');
  expect(sent()).toEqual([
    ['CG_DRAWCARD_OP', { id: 2, op: 2 }],
    ['CG_DRAWCARD_OP', { id: 2, op: 2 }],
  ]);
  draw(item(300, 2), item(301, 3));
  pass(500);
  result.close();
  result.close();
  await settle();
  pass(1000);
  // The sum spans both draws: item 301 came 5 and then 3 times, which makes 8, and item 300 came
  // twice.
  expect(texts(RewardCommonPanel.instance.ui)).toEqual(expect.arrayContaining(['2', '8', '1-3星武将自动分解']));
});
