/*
 * Checks signing in from both sides. The first three tests feed the page with messages made by
 * `tell` and look at what it sends or shows; the last one asks the server itself and moves the
 * clock.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { pointer, stage } from '../../../engine';
import { Alert, PanelManager } from '../../../ui';
import { takeOrder } from '../../shop/server';
import { WonderfulWelfarePanel } from '../containers';
import '../EventHandler';
import { DailySignPanel } from './DailySignPanel';

const { instance: page } = DailySignPanel;
/**
 * States are 0 for open, 1 for ready and 2 for taken. The count of signed days follows from them,
 * and a `nextTime` of 0 announces no next day.
 */
const tell = (states: readonly number[], btnState: number, nextTime = 0) =>
  receive('GC_LOGIN_SIGN_QUERY', {
    actID: 360,
    list: states.map(state => ({ state, item: { id: 102, cnt: 5 } })),
    curCnt: states.filter(state => state === 2).length,
    btnState,
    nextTime,
  });
const claims = () => sent().flatMap(([name, { index }]) => (name === 'CG_ABS_ACT_GET' ? index : []));

async function show(): Promise<void> {
  await open(WonderfulWelfarePanel.instance, () => PanelManager.open(36));
  await open(page, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 43, list: [{ id: 360, panelID: 36, name: '签到' }] }));
  // What opening the page sent is dropped here, so that a test sees only its own messages.
  sent();
}

test('each tap signs the next day that waits, and none beyond', async () => {
  await show();
  tell([2, 2, 1, 1, 0], 1);
  // Days 2 and 3 are ready, so the third tap finds nothing left to sign and sends nothing.
  for (const _ of [1, 2, 3]) tap('btnSign');
  expect(claims()).toEqual([2, 3]);
  tell([2, 2, 2, 2, 0], 2);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap asks for no money').toBe(true);
});

test('after a top-up the reward of the day comes a second time', async () => {
  await show();
  tell([2, 2, 0, 0], 2);
  // The first open day is 2, so the one before it, 1, can be had again.
  expect(page.ui.list.cells.slice(0, 3).map(({ imgNext }) => imgNext.visible)).toEqual([false, true, false]);
  tap('btnSign');
  await open(Alert.instance);
  tap(Alert.instance.ui.btnCancel);
  expect(claims()).toEqual([]);
  tell([2, 2, 0, 0], 3);
  // The second tap comes before any answer, so `askOnce` holds it back.
  for (const _ of [1, 2]) tap('btnSign');
  expect(claims()).toEqual([1]);
  tell([2, 2, 0, 0], 0);
  expect(page.ui.btnSign.disabled).toBe(true);
});

test('the page asks again when the next day comes, but not because none is announced', async () => {
  await show();
  tell([2, 0], 0);
  pass(3000);
  expect(sent()).toEqual([]);
  // One day is signed, so cell 1 is the next and counts down the 2 seconds.
  tell([2, 0], 0, 2);
  expect(page.ui.list.cells[1].txtTime.text).toBe('00:00:02');
  pass(4000);
  expect(sent()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', { absActID: 360 }]]);
});

test('a day can be signed once, and later in the month; a new month begins anew', async () => {
  const { ask, session } = await enter('new regular');
  const { list } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 43 })).GC_YUNYING_GROUP_LIST;
  const { id } = list.find(({ panelID }) => panelID === 36)!;
  const state = async () => {
    const { curCnt, btnState } = (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_LOGIN_SIGN_QUERY;
    return [curCnt, btnState];
  };
  const sign = (index: number) => ask('CG_ABS_ACT_GET', { id, index });
  const wait = (days: number) => {
    vi.setSystemTime(Date.now() + days * 86_400_000);
    session.compare();
  };
  await sign(0);
  // Refused, since only one day has come so far.
  await sign(1);
  expect(await state()).toEqual([1, 2]);
  takeOrder(new URLSearchParams({ account: 'new regular', payid: '1' }));
  expect(await state()).toEqual([1, 3]);
  await sign(0);
  expect(await state()).toEqual([1, 0]);
  // The server adds one day whenever it sees a new date, however many have passed, so it has to
  // look on both days for three to be signed below.
  wait(1);
  wait(1);
  expect(await state()).toEqual([1, 1]);
  await sign(1);
  await sign(2);
  expect((await state())[0]).toBe(3);
  // From any date, 31 days lead into another month, where the count restarts with one day to sign.
  wait(31);
  expect(await state()).toEqual([0, 1]);
});
