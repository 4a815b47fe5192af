/*
 * Tests the gifts for the web page from both ends: the panel with prepared answers on two hosts,
 * then the server's counting of days over two logins.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { open, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global } from '../../../core';
import { logics } from '../../../platform';
import { PanelManager } from '../../../ui';
import { WxToH5Panel } from './WxToH5Panel';

// The host is global and would otherwise reach the next test.
afterEach(() => void (Global.GLOBAL_PF = undefined));

test.each([
  ['wx', ['moved'], []],
  ['vellumor', [], [['CG_ABS_TRANSFER_GET', { day: 2 }]]],
])('on host "%s" a day that is ready %j leads to the web page, or is claimed there', async (host, moves, claims) => {
  const moved: string[] = [];
  logics[host] = { miniGameToH5: () => void moved.push('moved') };
  Global.GLOBAL_PF = host;
  const { instance: panel } = WxToH5Panel;
  await open(panel, () => PanelManager.open(8100));
  receive('GC_ABS_TRANSFER_QUERY', { list: [{ status: 2 }, { status: 1 }, {}, { status: 1 }], weixin: 'city' });
  await settle();
  // Drops what opening has sent, so that the last check sees only the claim.
  sent();
  // Cell 1 is day 2, the one with status 1.
  tap(panel.ui.list.getCell(1)!.claim.btnGet);
  expect([moved, sent()]).toEqual([moves, claims]);
  expect(panel.ui.list.array).toHaveLength(3);
});

test('each day in the web page brings its gift once, and the first purchase there another one', async () => {
  // Only the date is faked, so real timers still run.
  vi.useFakeTimers({ toFake: ['Date'] });
  const { ask } = await enter('someone');
  await ask('CG_ASK_LOGIN', { account: 'someone', pf: '{"pf":"vellumor"}' });
  const states = async (day: number) =>
    (await ask('CG_ABS_TRANSFER_GET', { day })).GC_ABS_TRANSFER_QUERY.list.map(({ status }) => status);
  // Day 2 is refused on the first day, but the list is still answered.
  expect(await states(2)).toEqual([1, 0, 0]);
  expect(await states(1)).toEqual([2, 0, 0]);
  // A full day later the date differs, so the next login counts as a second day.
  vi.advanceTimersByTime(24 * 3600_000);
  await ask('CG_ASK_LOGIN', { account: 'someone', pf: '{"pf":"vellumor"}' });
  expect(await states(2)).toEqual([2, 2, 0]);
  vi.useRealTimers();
});
