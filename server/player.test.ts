/*
 * Enters one shared `game` under different names and checks, through its messages and directly on
 * its state, how payments, red dots, gear, tasks, levels and counted deeds change. The clock is
 * faked, so what waits for time to pass moves on when a test advances or sets it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ItemDefine } from '../src/core/ids/ItemDefine';
import { enter } from '../test/world';
import { affords, countOf, give, pay } from './bag';
import { phaseOf } from './clock';
import { did, done, reached } from './deeds';
import { loadGame } from './game';
import { Player } from './player';
import { attributesOf, ownPower, Roster } from './roster';

const { ITEM_GOLD: SILVER, ITEM_ZUANSHI: INGOT } = ItemDefine;
const WOOD = 901;
const MAIL = 103;

const game = loadGame();

beforeEach(() => {
  // A Sunday, one minute before midnight by local time (months count from 0): the deeds test
  // starts here and crosses into a new day and a new week.
  vi.useFakeTimers({ now: new Date(2026, 0, 4, 23, 59) });
});
afterEach(() => {
  vi.useRealTimers();
});

// He starts with 1000, 500 and 0. Having exactly the cost is enough, but entries for the same id
// add up: 600 and 600 make 1200, more than his 1000, though each alone would pass. A negative
// count or NaN refuses the whole cost.
test.each([
  [
    'all of it is there',
    [
      [SILVER, 1000],
      [WOOD, 500],
      [INGOT, 0],
    ],
    true,
  ],
  [
    'one thing is missing',
    [
      [SILVER, 1000],
      [WOOD, 501],
    ],
    false,
  ],
  [
    'what is asked for twice is missing',
    [
      [SILVER, 600],
      [SILVER, 600],
    ],
    false,
  ],
  [
    'something costs less than nothing',
    [
      [SILVER, 10],
      [INGOT, -5],
    ],
    false,
  ],
  ['a count is no number', [[SILVER, Number.NaN]], false],
] as const)('he pays all or nothing: %s', async (_, cost, isPaid) => {
  const { session } = await enter(`new ${_}`, game);
  const had = () => [SILVER, WOOD, INGOT].map(id => countOf(session, id));
  expect([had(), affords(session, cost), pay(session, cost)]).toEqual([[1000, 500, 0], isPaid, isPaid]);
  expect(had()).toEqual(isPaid ? [0, 0, 0] : [1000, 500, 0]);
});

test('money cannot be used like an item: it would turn into more of it', async () => {
  const { session, ask } = await enter('new miser', game);
  for (const id of [SILVER, WOOD]) await ask('CG_ITEM_USE', { id, cnt: 10 });
  expect([countOf(session, SILVER), countOf(session, WOOD)]).toEqual([1000, 500]);
});

test('a red dot goes out when its reason goes, and is told once', async () => {
  const { ask } = await enter('reader', game);
  // Undefined means that the reply says nothing of this dot, 0 that it tells the dot has gone out.
  const dotOf = ({ GC_ROLESYSTEM_QUERY: told }: Awaited<ReturnType<typeof ask>>) => told?.list.find(({ id }) => id === MAIL)?.dot;
  expect(dotOf(await ask('CG_ASK_LOGIN', { account: 'reader' }))).toBe(1);
  expect(dotOf(await ask('CG_MAIL_ALL_GET'))).toBeUndefined();
  // After `report` the other letter is still a reason for the dot, so nothing is told until `ally`
  // is read too.
  for (const uuid of ['report', 'ally']) expect(dotOf(await ask('CG_MAIL_READ', { uuid }))).toBe(uuid === 'ally' ? 0 : undefined);
  expect(dotOf(await ask('CG_MAIL_READ', { uuid: 'ally' }))).toBeUndefined();
});

test('what a hero puts on strengthens him and the player, and comes back when he leaves', async () => {
  const { session, ask } = await enter('new smith', game);
  const roster = session.state(Roster);
  const sword = 21401;
  // Taken before the sword comes, so the lower power at the end is due to the hero's leaving, not
  // to the sword's.
  const before = [ownPower(session), attributesOf(session, roster.get(1)!).ATK!];
  expect(roster.wear(session, 1, 1, sword)).toBe(false);
  give(session, [[sword, 1]]);
  expect(roster.wear(session, 1, 1, sword)).toBe(true);
  expect(attributesOf(session, roster.get(1)!).ATK).toBeGreaterThan(before[1]);
  const { GC_ROLE_ATTR, GC_HERO_LIST_ZDL } = await ask('CG_HEART_BEAT');
  expect(GC_ROLE_ATTR.attrs).toEqual([{ key: 4, value: ownPower(session) }]);
  expect(GC_HERO_LIST_ZDL.list.map(({ index }) => index)).toEqual([1]);
  roster.dismiss(session, 1);
  expect([countOf(session, sword), ownPower(session) < before[0]]).toEqual([1, true]);
});

test('people and land raise the player, which opens features and leads his main task on', async () => {
  const { session, ask } = await enter('new lord', game);
  const task = async () => (await ask('CG_MAINTASK_QUERY')).GC_MAINTASK_QUERY.task;
  const story = await task();
  await ask('CG_MAINTASK_GET');
  expect([story.skip, (await task()).taskId]).toEqual([1, story.taskId]);
  await ask('CG_MAINTASK_FINISH');
  reached(session, 'stage', 1);
  await ask('CG_MAINTASK_GET');
  const first = await task();
  // No time has passed, so asking again leaves the task as it is; five seconds later the same
  // request brings the next id.
  await ask('CG_MAINTASK_GET');
  expect((await task()).taskId).toBe(first.taskId);
  vi.advanceTimersByTime(5000);
  const { GC_MAINTASK_QUERY } = await ask('CG_MAINTASK_GET');
  expect([GC_MAINTASK_QUERY.task.taskId, countOf(session, SILVER)]).toEqual([first.taskId + 1, 2000]);

  // Exactly what level 1 asks for. `set` only stores and tells it; the level follows as the timers
  // run, and POPMAX becomes 2 * 50.
  session.state(Player).set(session, { POP: 50, EXP: 100 });
  vi.advanceTimersByTime(1000);
  expect([session.state(Player).level, session.state(Player).attrs.POPMAX]).toEqual([2, 100]);
});

test('a city that fills at once does not raise its lord every few seconds', async () => {
  vi.useFakeTimers();
  const { session } = await enter('old lord', game);
  const player = session.state(Player);
  const pass = (ms: number) => {
    // Filled again at each pass beyond what levels 80 and 81 ask for (4000 and 8000, then 4050 and
    // 8100), so only the wait holds him back: 81 after 2 seconds, still 81 after 62, 82 by 132.
    player.set(session, { POP: 9000, EXP: 9000 });
    vi.advanceTimersByTime(ms);
    return player.level;
  };
  expect([pass(2000), pass(60_000), pass(70_000)]).toEqual([81, 81, 82]);
});

test('deeds are counted for the day, the week and ever', async () => {
  const { session } = await enter('fighter', game);
  did(session, 'arena', 2);
  // `did` adds up, while `reached` keeps the highest: 5 after 7 leaves 7.
  reached(session, 'tower', 7);
  reached(session, 'tower', 5);
  const counts = () => (['today', 'week', 'ever'] as const).map(span => done(session, 'arena', span));
  expect([counts(), done(session, 'tower')]).toEqual([[2, 2, 2], 7]);
  // From Sunday to Monday, and on to Tuesday.
  vi.setSystemTime(new Date(2026, 0, 5, 0, 1));
  did(session, 'arena');
  expect(counts()).toEqual([1, 1, 3]);
  vi.setSystemTime(new Date(2026, 0, 6, 0, 1));
  expect(counts()).toEqual([0, 1, 3]);
});

test('seasons go round by the clock alone', () => {
  const at = (seconds: number) => {
    vi.setSystemTime(seconds * 1000);
    return Object.values(phaseOf([10, 20]));
  };
  // Each row holds the round, the phase and the seconds left in it. A boundary belongs to what
  // begins there: second 10 opens phase 1 with 20 left, second 30 the next round.
  expect([0, 9, 10, 29, 30].map(at)).toEqual([
    [0, 0, 10],
    [0, 0, 1],
    [0, 1, 20],
    [0, 1, 1],
    [1, 0, 10],
  ]);
});
