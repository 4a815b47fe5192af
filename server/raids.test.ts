/*
 * Runs raids on two made-up ships over a faked week, then takes revenge for the first. The
 * raiders' callbacks share `ships`, so each lost raid shrinks what the next can find.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { enter } from '../test/world';
import { avenge, foeOf, Raided, type Raiders, raidsSince } from './raids';
import { monsterSide } from './sides';

afterEach(() => void vi.useRealTimers());

test('others come while there is something to take, and each is avenged once', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) });
  const { session } = await enter('someone');
  const state = new Raided();
  const ships = [1, 2];
  const raiders: Raiders = {
    every: 600,
    prey: () => (ships.length > 0 ? { id: ships[0], guards: monsterSide(1) } : null),
    lose: ({ prey }) => void ships.splice(ships.indexOf(prey), 1),
  };
  // `raidedUntil` starts at the present, and only later turns count.
  expect(raidsSince(session, state, raiders)).toEqual([]);
  vi.setSystemTime(Date.now() + 7 * 86_400_000);
  const news = raidsSince(session, state, raiders);
  expect(news.map(({ prey, isLost }) => [prey, isLost])).toEqual([
    [1, true],
    [2, true],
  ]);
  expect([raidsSince(session, state, raiders), state.raids]).toEqual([[], news.toReversed()]);

  const { uuid } = news[0];
  expect(foeOf(state, uuid)).toHaveLength(1);
  expect(avenge(state, uuid)).toBe(news[0]);
  // Neighbouring turns pick different foes, so the second raid leaves nothing to avenge on this
  // one.
  expect([foeOf(state, uuid), avenge(state, uuid)]).toEqual([[], undefined]);
});
