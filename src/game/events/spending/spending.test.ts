/*
 * Plays two days of spending on the server and reads state and progress of the first three
 * targets.
 */
import { expect, test, vi } from 'vitest';
import { pay } from '../../../../server/bag';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';

test('one target can be reached a day, and each asks for more', async () => {
  // On a Sunday, everything would begin anew the next day.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 0, 5, 12) });
  const { ask, session } = await enter('spender');
  const id = 8070_001;
  const told = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_ABS_ACT_CONSUME_TARGET_QUERY;
  const rows = async () => (await told()).sunWinScoreMsg.slice(0, 3).map(({ state, cur }) => [state, cur]);
  pay(session, [[ItemDefine.ITEM_ZUANSHI, 90]]);
  expect(await rows()).toEqual([
    [0, 90],
    [0, 0],
    [0, 0],
  ]);
  // Now 390 are spent, enough for 100 and 200 alike, yet only the first target is reached.
  pay(session, [[ItemDefine.ITEM_ZUANSHI, 300]]);
  expect(await rows()).toEqual([
    [1, 100],
    [0, 0],
    [0, 0],
  ]);
  // The second claim finds the reward taken.
  for (const _ of [1, 2]) await ask('CG_ABS_ACT_GET', { id, index: 1 });
  vi.setSystemTime(Date.now() + 86_400_000);
  // Only today's 150 count towards the 200; with yesterday's 390 the target would be reached.
  pay(session, [[ItemDefine.ITEM_ZUANSHI, 150]]);
  expect([await rows(), (await told()).curNum]).toEqual([
    [
      [2, 100],
      [0, 150],
      [0, 0],
    ],
    1,
  ]);
});
