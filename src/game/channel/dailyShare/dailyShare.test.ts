/*
 * Tests the share panel from both ends: the first two tests drive the panel with answers, the last
 * one asks the server's code directly. Together they pin the rule that the client sees a gift only
 * through a risen count, and that the server stops counting at three.
 */
import { expect, test } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { clock } from '../../../engine';
import { logics } from '../../../platform';
import { PanelManager, RewardCommonPanel } from '../../../ui';
import { SimpleSharePanel } from './SimpleSharePanel';

const { instance: panel } = SimpleSharePanel;

test('the share button stays after the last gift; what is told later opens nothing', async () => {
  await logIn();
  let shares = 0;
  // Replaces the channel's share by a counter, and is removed again right after the tap.
  logics[''] = { share: () => shares++ };
  await open(panel, () => PanelManager.open(144));
  receive('GC_DAILYSHARE_QUERY', { data: { finishCnt: 3, maxCnt: 3 } });
  expect(panel.ui.txtCount.text).toBe('分享次数：3/3');
  tap('btnShare');
  delete logics[''];
  expect(shares).toBe(1);
  expect(RewardCommonPanel.instance.showFlag).toBe(true);
  RewardCommonPanel.instance.close();
  panel.close();
  // The same count again, with the panel closed and no wish to open it: neither condition for
  // showing it holds.
  receive('GC_DAILYSHARE_QUERY', { data: { finishCnt: 3, maxCnt: 3 } });
  await settle();
  expect([panel.inStage(), sent().length > 0]).toEqual([false, true]);
});

test('whoever has it open at midnight sees that he can share anew', async () => {
  await logIn();
  await open(panel, () => panel.show());
  receive('GC_DAILYSHARE_QUERY', { data: { finishCnt: 3, maxCnt: 3 } });
  // One day in ms: 24 × 3600 × 1000.
  clock.advance(86_400_000);
  pass(1000);
  await settle();
  expect(panel.ui.txtCount.text).toBe('分享次数：0/3');
});

test('the first three shares of a day are rewarded', async () => {
  const { ask } = await enter('sharer');
  // The fourth share gets no answer at all, hence undefined in the type.
  const counts: (number | undefined)[] = [];
  for (let i = 0; i < 4; i++) {
    const told = await ask('CG_DAILYSHARE_SET', { taskID: 1 });
    counts.push(told.GC_DAILYSHARE_QUERY?.data.finishCnt);
  }
  expect(counts).toEqual([1, 2, 3, undefined]);
});
