/*
 * Tests the rules of battle over many seeded fights, and how `play` tells a battle to the client.
 * `team` makes a side from a seed, `fought` fights 300 seeds and `share` gives the part won by the
 * first side. As all of it follows from the seeds, the limits on chances and rounds give the same
 * verdict on each run.
 */
import { expect, test, vi } from 'vitest';
import { type Battle, fight, play, type Side } from './battle';
import type { Session } from './session';
import { heroFighter, monsterSide } from './sides';
import { heroes } from './world';

type Army = 1 | 2 | 3 | 4;
const best = heroes.filter(({ grade }) => grade === 5);

/** Six of the best, who differ with the seed; of one troop type if asked for. */
function team(seed: number, lv = 100, army?: Army): Side {
  const pool = best.filter(hero => !army || hero.army === army);
  // Steps through the pool by 7 from a start that moves by 5 with the seed: seed 1 takes 5, 12,
  // 19, 26, 33 and 40, each wrapped at the pool's length.
  const six = Array.from({ length: 6 }, (_, i) => pool[(seed * 5 + i * 7) % pool.length]);
  return { role: {}, fighters: six.map((hero, i) => heroFighter(hero, i + 1, lv, 5)) };
}

const fought = (one: (seed: number) => Side, other: (seed: number) => Side) =>
  Array.from({ length: 300 }, (_, seed) => fight(one(seed), other(seed), seed));
const share = (battles: Battle[]) => battles.filter(({ won }) => won).length / battles.length;

test('the same sides and seed give the same battle, another seed another one', () => {
  const battle = () => JSON.stringify(fight(team(1), team(2), 7));
  expect(battle()).toBe(battle());
  expect(battle()).not.toBe(JSON.stringify(fight(team(1), team(2), 8)));
});

test('equals have even chances, a little more strength or the better troop type mostly wins', () => {
  const equal = fought(
    seed => team(seed),
    seed => team(seed + 3),
  );
  expect(share(equal)).toBeLessThan(0.6);
  expect(share(equal)).toBeGreaterThan(0.4);
  const rounds = equal.reduce((sum, { results }) => sum + results[0].bout!, 0) / equal.length;
  expect(rounds).toBeGreaterThan(3);
  expect(rounds).toBeLessThan(7);
  expect(
    share(
      fought(
        seed => team(seed, 105),
        seed => team(seed),
      ),
    ),
  ).toBeGreaterThan(0.7);
  for (const army of [1, 2, 3, 4] as const) {
    const better = share(
      fought(
        seed => team(seed, 100, army),
        seed => team(seed, 100, ((army % 4) + 1) as Army),
      ),
    );
    expect(better, `troop type ${army}`).toBeGreaterThan(0.6);
  }
});

test('each frame shows something, and the frames lead to the result', () => {
  for (const { frames, begin, results, left, won } of fought(
    seed => team(seed),
    seed => team(seed + 1),
  )) {
    // Replays the battle as a client would: it starts from the opening hit points and overwrites
    // them with each hit and effect.
    const hp = new Map(begin.heros!.map(({ pos, hpNow }) => [pos, hpNow]));
    for (const { skillList = [], bufferList = [] } of frames) {
      expect(skillList.length + bufferList.length).toBeGreaterThan(0);
      for (const { hitList } of skillList) for (const { pos, hpNow } of hitList!) hp.set(pos, hpNow);
      for (const { pos, list } of bufferList) for (const { hpNow } of list!) hp.set(pos, hpNow);
    }
    // Also checks the order, since a map keeps a position where it was first set. A fighter
    // missing from the start would be added at the end and fail here.
    expect(results.map(({ pos, hp }) => [pos, hp])).toEqual([...hp]);
    // Positions below 7 are the first side, so it has won only if all the others are dead.
    expect(won).toBe(results.every(({ pos, isDie }) => pos! < 7 || isDie));
    expect(left).toHaveLength([...hp].filter(([pos, hp]) => pos! < 7 && hp! > 0).length);
  }
});

test('who does not win in time has lost; what a fighter has left goes into the next battle', () => {
  const [one, ...others] = team(1, 200).fighters;
  // With a billion hit points and an attack of 1 neither can fall, so the limit of 5 rounds must
  // end it, and the first side has not won.
  const tough = { role: {}, fighters: [{ ...one, hp: 1e9, atk: 1 }] };
  expect(fight(tough, tough, 1, 5)).toMatchObject({ won: false, results: [{ bout: 5 }, {}] });
  const tired = { role: {}, fighters: [{ ...one, hpNow: 5, mpNow: 100 }, ...others] };
  expect(fight(tired, monsterSide(9), 1).begin.heros![0]).toMatchObject({ hpNow: 5, mpNow: 100 });
});

test('a player gets the start, the frames in several messages and the result; or the result alone', () => {
  const push = vi.fn();
  const session = { push, state: () => ({}) } as unknown as Session;
  const battle = fight(team(1), team(2), 1);
  // Only the number matters here, so one frame is repeated 250 times: two full messages of 100 and
  // a last one of 50, which alone has `isEnd` set.
  const frames = Array.from({ length: 250 }, () => battle.frames[0]);
  play(session, { ...battle, frames }, { type: 5 });
  expect(push.mock.calls.map(([name, { isEnd, list }]) => [name, isEnd, list?.length])).toEqual([
    ['GC_COMBAT_BEGIN', undefined, undefined],
    ['GC_COMBAT_FRAME', 0, 100],
    ['GC_COMBAT_FRAME', 0, 100],
    ['GC_COMBAT_FRAME', 1, 50],
    ['GC_COMBAT_FINISH', undefined, undefined],
  ]);
  expect(push.mock.lastCall![1].data).toMatchObject({ type: 5, ret: Number(battle.won) });
  push.mockClear();
  // The last argument leaves out the start and the frames, so a single message remains.
  play(session, battle, { type: 5 }, true);
  expect(push).toHaveBeenCalledOnce();
});
