/*
 * Checks in the local world when hiring stops and the player is told so.
 */
import { expect, test } from 'vitest';
import { enter } from '../../../../test/world';
import { City } from '../server';

// Of people beyond 1000, 35% are withheld from work; 2400 employed at another place then leave no
// hands.
test('a great city keeps part of its people for arms', async () => {
  const { ask, session } = await enter('builder');
  const { staff } = session.state(City);
  const hire = async () => {
    const before = staff.get(3)!;
    const { GC_CHAT_PAOMA } = await ask('CG_BUSINESS_OP', { id: 3, op: 5, param: '10' });
    return [staff.get(3)! - before, GC_CHAT_PAOMA !== undefined];
  };
  expect(await hire()).toEqual([10, false]);
  staff.set(12, 2400);
  expect(await hire()).toEqual([0, true]);
});
