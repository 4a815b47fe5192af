/*
 * Tests the login gifts on the page and on the server: first the order of the days and which tab
 * an answer reaches, then the claims over two days.
 */
import { expect, test, vi } from 'vitest';
import { open, receive, settle, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { NDLoadPanel, QMLoadGiftPanel } from './loginDays';

/**
 * The ids run against the days, so an order by id cannot pass for an order by day.
 */
const day = (day: number, status: number) => ({ id: 10 - day, day, status });

test('days that can be claimed stand first, and an answer for another tab opens nothing', async () => {
  const list = [
    { id: 1, panelID: 400 },
    { id: 2, panelID: 165 },
  ];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  const daySeven = [day(1, 2), day(3, 1), day(4, 0), day(2, 1)];
  receive('GC_ABS_ACT_DAY_SEVEN_QUERY', { panelID: 400, leftTime: 60, daySeven });
  receive('GC_ABS_ACT_DAY_SEVEN_QUERY', { panelID: 165, leftTime: 60, daySeven });
  await settle();
  const days = texts(NDLoadPanel.instance.ui.panelTargets).filter(text => text.startsWith('第'));
  // Days 2 and 3 are ready, 4 is open and 1 is taken, and they stand in that order.
  expect(days).toEqual([2, 3, 4, 1].map(number => `第${number}天登录奖励`));
  expect(QMLoadGiftPanel.instance.inStage()).toBe(false);
});

test('each day on which the player comes brings one gift', async () => {
  const { ask, session } = await enter('new comer');
  const id = 165_001;
  const claimed = async (index: number) => (await ask('CG_ABS_ACT_GET', { id, index })).GC_ABS_ACT_GET !== undefined;
  // The first day's gift comes once, and the second day is not reached yet.
  expect([await claimed(1), await claimed(1), await claimed(2)]).toEqual([true, false, false]);
  // Moves the clock on by one day, in milliseconds.
  vi.setSystemTime(Date.now() + 86_400_000);
  session.compare();
  expect([await claimed(2), await claimed(3)]).toEqual([true, false]);
});
