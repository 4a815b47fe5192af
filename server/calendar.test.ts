/*
 * Checks the rotation of timed events with twenty made-up ones under a clock that moves only when
 * told to. Each test enters through `comeTo`, which puts these events in place of the game's, then
 * steps the time and reads `runOf`. What is stubbed is undone after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { enter } from '../test/world';
import { runOf } from './calendar';
import type { Event, Feature } from './feature';
import type { Session } from './session';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const IDS = Array.from({ length: 20 }, (_, i) => 9001 + i);
const events = Object.fromEntries(
  IDS.map(id => [id, { group: 9000, screen: id, name: `活动${id}`, inTurn: true, tell() {} } satisfies Event]),
);
/** It comes and goes with the first of them. */
const COMPANION = 9100;
/**
 * With a number for `inTurn` it borrows the place of 9001 and takes none itself, so the round is
 * still divided by 20.
 */
const companion: Event = { group: COMPANION, screen: COMPANION, name: '同行', inTurn: IDS[0], tell() {} };

async function comeTo(account: string) {
  vi.stubEnv('EVENTS', '');
  // Only `Date` is faked; real timers go on, so awaited replies can still arrive.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) });
  const guest = await enter(account);
  // These events alone take turns, however many the game has.
  const features = guest.session.features as Feature[];
  const others = features.map(feature => ({ ...feature, events: {} }));
  // Spliced in place, because the session holds this very array.
  features.splice(0, features.length, ...others, {
    events: { ...events, [COMPANION]: companion },
    shortcuts: { 9000: { name: '花市', icon: 7 } },
  });
  return guest;
}
const isOn = (session: Session) => IDS.filter(id => runOf(session, id).isOn);
const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

// Each event runs 7200 * 8 / 20 = 2880 seconds and starts 360 after the one before, so eight
// overlap.
test('a few events run at a time, and all come round within two hours', async () => {
  const { ask, session } = await comeTo('someone');
  const seen = new Set<number>();
  for (let minutes = 0; minutes < 120; minutes += 5, pass(300)) {
    const now = isOn(session);
    expect(now.length).toBeGreaterThan(6);
    expect(now.length).toBeLessThan(10);
    expect(runOf(session, COMPANION).isOn).toBe(now.includes(IDS[0]));
    for (const id of now) seen.add(id);
  }
  expect(seen.size).toBe(IDS.length);
  const { GC_YUNYING_GROUP_LIST } = await ask('CG_YUNYING_GROUP_LIST', { panelID: 9000 });
  expect(GC_YUNYING_GROUP_LIST.list.map(({ id, leftTime }) => [id, leftTime])).toEqual(
    isOn(session).map(id => [id, runOf(session, id).left]),
  );
});

test('what is counted lasts until the event ends, and begins anew with the next one', async () => {
  const { session } = await comeTo('someone');
  const [id] = isOn(session);
  // `counts` is the stored object itself, so writing to it is enough.
  runOf(session, id).counts.eggs = 3;
  pass(runOf(session, id).left - 1);
  expect(runOf(session, id)).toEqual({ isOn: true, left: 1, counts: { eggs: 3 } });
  pass(1);
  expect(runOf(session, id)).toEqual({ isOn: false, left: 0, counts: {} });
  // The gap lasts 7200 - 2880 = 4320 seconds, or 72 steps.
  while (!runOf(session, id).isOn) pass(60);
  expect(runOf(session, id).counts).toEqual({});
});

test('new players are spared them, with the icon of their screen; for trying out all can run at once', async () => {
  const icons = async ({ ask }: Awaited<ReturnType<typeof comeTo>>, account: string) =>
    (await ask('CG_ASK_LOGIN', { account })).GC_YUNYING_LIST.list.filter(({ panelID }) => panelID === 9000).length;
  const beginner = await comeTo('new here');
  const other = await comeTo('someone');
  expect([isOn(beginner.session), await icons(beginner, 'new here'), await icons(other, 'someone')]).toEqual([[], 0, 1]);
  vi.stubEnv('EVENTS', 'all');
  // Now each window fills the whole round, so `left` never falls below 1.
  expect(isOn(other.session)).toEqual(IDS);
});
