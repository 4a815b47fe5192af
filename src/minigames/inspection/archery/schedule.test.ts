/*
 * Checks when waves come and whom a pool yields, without a scene. The first table feeds a monster
 * manager its own phases and steps the clock by hand, with executeWave replaced by a recorder; the
 * second fixes Math.random and calls drawMonster directly.
 */
import { expect, test, vi } from 'vitest';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import { drawMonster, MONSTER_POOLS, type Phase, type Wave } from './schedule';
import { GAME_TIME } from './values';

const wave = (waveId: number, triggerTime: number, more: Partial<Wave> = {}): Wave => ({
  waveId,
  triggerTime,
  monsters: [],
  ...more,
});
const phase = (phaseId: number, startTime: number, endTime: number, ...waves: Wave[]): Phase => ({
  phaseId,
  startTime,
  endTime,
  waves,
});
const often = { repeatInterval: 1000 };

// In steps of 400 ms, each up to 6 s: who comes when.
test.each<[string, Phase[], string]>([
  ['once, at the first step after its time', [phase(1, 0, 6000, wave(1, 300))], '1@400'],
  ['in the order of the schedule', [phase(1, 0, 6000, wave(7, 2000), wave(2, 2000))], '7@2000 2@2000'],
  ['again, reckoned from the last time', [phase(1, 0, 6000, wave(1, 300, often))], '1@400 1@1600 1@2800 1@4000 1@5200'],
  ['no more often than it may', [phase(1, 0, 6000, wave(1, 300, { ...often, maxRepeats: 2 }))], '1@400 1@1600'],
  ['not after its phase', [phase(1, 0, 2000, wave(1, 300, often), wave(2, 2100))], '1@400 1@1600'],
  [
    'on into the next phase, if that has it too',
    [phase(1, 0, 2000, wave(1, 300), wave(2, 300, often)), phase(2, 2000, 6000, wave(1, 300), wave(3, 300))],
    '1@400 2@400 2@1600 3@2400',
  ],
])('a wave comes %s', (_, phases, expected) => {
  sys.isGamePlaying = true;
  const manager = new SubGame_archery_MonsterManager();
  manager.phases = phases;
  const came: string[] = [];
  // Notes each wave as id@time, so order and moment are compared in one string.
  vi.spyOn(manager, 'executeWave').mockImplementation(({ waveId }) => came.push(`${waveId}@${sys.currentGameTime}`));
  const play = () => {
    // A wave due at 300 is seen at 400. Its repeat after 1000 ms is then due at 1400 and seen at
    // 1600, then at 2800: each delay carries over.
    for (let time = 0; time <= 6000; time += 400) {
      manager.setRemainingTime(GAME_TIME - time);
      manager.update();
    }
    // Empties the list as well, so the second game starts from nothing.
    return came.splice(0).join(' ');
  };
  expect(play()).toBe(expected);
  // Without forgetting which waves have come, a single wave would be missing from the second run.
  manager.reset();
  expect(play(), 'in the next game').toBe(expected);
});

test.each([
  ['late_game_pool', 0.7, ['11001', '11002']],
  ['late_game_pool', 0.8, ['11001', '11003']],
  ['none', 0.8, ['11001', '11001']],
  ['early', 0.1, ['11002', '14005']],
  ['early', 0.4, ['11002', '11002']],
  ['early', 0.6, ['11001', '11001']],
])('from the pool "%s", after %d of the game, come those who may then', (poolId, progress, firstAndLast) => {
  MONSTER_POOLS.early = {
    monsters: [
      { monsterId: '11002', weight: 1, conditions: { maxGameProgress: 0.5 } },
      { monsterId: '14005', weight: 1, conditions: { minTime: 1000, maxTime: 20_000 } },
    ],
  };
  const draw = (chance: number) => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(chance);
    return drawMonster(poolId, progress * GAME_TIME);
  };
  // A chance of 0 picks the first candidate and 0.999 the last. At 0.4 of the game, 24 s, 14005 is
  // past its maxTime, so both draws give 11002.
  expect([draw(0), draw(0.999)]).toEqual(firstAndLast);
});
