/*
 * Plays the fishing contest through a guest's messages and checks what comes back. Each test
 * enters as its own guest, asks CG_HAPPYFISH_QUERY to begin a contest, then moves a faked clock
 * and counts messages, fish or coins. The server works out missed time on the next question, so a
 * jump of many minutes needs just one question to take effect.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { enter, type Guest } from '../../../test/world';

const COIN = 149;
const KOI = 343;
const fish = [343, 342, 341, 340];

// Only Date is faked, so real timers and promises still run while the tests move the clock by
// hand.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) }));
afterEach(() => void vi.useRealTimers());

const held = ({ session }: Guest) => fish.reduce((sum, id) => sum + countOf(session, id), 0);
const caught = (list: readonly { cnt: number }[]) => list.reduce((sum, { cnt }) => sum + cnt, 0);
const seen = ({ names }: Guest, name: string) => names.filter(each => each === name).length;

/** Any question lets happen what has become due; so does each second of a real connection. */
async function pass({ ask }: Guest, seconds: number): Promise<void> {
  // The board query neither begins a contest nor changes whether the player stands at the river,
  // so it brings things up to date without touching either.
  vi.setSystemTime(Date.now() + seconds * 1000);
  await ask('CG_HAPPYFISH_BOARD_QUERY');
}

test('who stands at the river sees each fish, what is brought home, and how it ends', async () => {
  const guest = await enter('angler');
  const { ask } = guest;
  const before = held(guest);
  const mails = async () => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.length;
  const post = await mails();
  const { leftTime, qiGanTime, top3, fishList } = (await ask('CG_HAPPYFISH_QUERY')).GC_HAPPYFISH_QUERY;
  expect([leftTime, qiGanTime, top3.length, caught(fishList)]).toEqual([600, 30, 3, 0]);
  await pass(guest, 95);
  const later = (await ask('CG_HAPPYFISH_QUERY')).GC_HAPPYFISH_QUERY;
  // Fish come at 30, 60 and 90 seconds. The next is due at 120, which is 25 seconds after 95.
  expect([seen(guest, 'GC_HAPPYFISH_UP_QUERY'), caught(later.fishList), later.qiGanTime]).toEqual([3, 3, 25]);
  // This reaches second 600 exactly. Twenty fish are due by then, but the one at 600 is not
  // announced, so 19 are seen; likewise the ways home at 200 and 400 are told and the one at 600
  // is not.
  await pass(guest, 505);
  // The last fish comes with the end, which the client does not ask about.
  expect([seen(guest, 'GC_HAPPYFISH_UP_QUERY'), seen(guest, 'GC_HAPPYFISH_FISH_GET')]).toEqual([19, 2]);
  expect([seen(guest, 'GC_HAPPYFISH_FINISH_TIPS'), held(guest) > before]).toEqual([1, true]);
  // The reward of the place.
  expect((await mails()) - post).toBe(1);
  // The end has marked the player as gone, so this question begins a new contest with its full
  // length.
  expect((await ask('CG_HAPPYFISH_QUERY')).GC_HAPPYFISH_QUERY.leftTime).toBe(600);
});

test('the rod fishes on while the player is away, and others come for his fish', async () => {
  const guest = await enter('new sleeper');
  const { ask } = guest;
  const before = held(guest);
  await ask('CG_HAPPYFISH_QUERY');
  await ask('CG_HAPPYFISH_LEAVE');
  await pass(guest, 3600);
  expect([seen(guest, 'GC_HAPPYFISH_UP_QUERY'), seen(guest, 'GC_HAPPYFISH_FINISH_TIPS')]).toEqual([0, 0]);
  const { record } = (await ask('CG_HAPPYFISH_FIGHT_RECORD_QUERY')).GC_HAPPYFISH_FIGHT_RECORD_QUERY;
  expect(record.length).toBeGreaterThan(0);
  const brought = held(guest) - before;
  expect(brought).toBeGreaterThan(0);
  // One fish in 30 seconds makes 600 / 30 = 20 at most, and raiders can only lessen that, however
  // long the player stays away.
  expect(brought).toBeLessThanOrEqual(20);
});

test('five times a day the fish of others can be won', async () => {
  const guest = await enter('robber');
  const { ask, session } = guest;
  await ask('CG_HAPPYFISH_QUERY');
  for (let left = 5; left > 0; left--) {
    const { list } = (await ask('CG_HAPPYFISH_FIGHT_QUERY', { type: 1 })).GC_HAPPYFISH_FIGHT_QUERY;
    // The clock stands still within the loop, so no fish is caught between the two queries and the
    // loot alone can change the basket.
    const before = (await ask('CG_HAPPYFISH_QUERY')).GC_HAPPYFISH_QUERY;
    expect(before.fightCnt).toBe(left);
    const [{ roleBase, fish }] = list;
    const { data } = (await ask('CG_COMBAT_BEGIN', { combatType: 67, param: roleBase.uuid })).GC_COMBAT_FINISH;
    const after = (await ask('CG_HAPPYFISH_QUERY')).GC_HAPPYFISH_QUERY;
    // With ret 1 the whole loot is added, with ret 0 nothing.
    expect(caught(after.fishList) - caught(before.fishList)).toBe(data.ret * caught(fish));
  }
  const { list } = (await ask('CG_HAPPYFISH_FIGHT_QUERY', { type: 1 })).GC_HAPPYFISH_FIGHT_QUERY;
  // The targets are still listed, but with no grabs left the server names no foe, so no fight is
  // finished.
  expect((await ask('CG_COMBAT_BEGIN', { combatType: 67, param: list[0].roleBase.uuid })).GC_COMBAT_FINISH).toBeUndefined();

  const coins = countOf(session, COIN);
  await ask('CG_ITEM_USE', { id: KOI, cnt: 1 });
  expect(countOf(session, COIN) - coins).toBe(80);
});
