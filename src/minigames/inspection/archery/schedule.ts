import { drawByWeight, GAME_TIME, type KillReward, type MonsterId, treasures } from './values';

/** So many of one kind, or so many drawn from a pool. */
export type Spawn = ({ type: 'fixed'; monsterId: MonsterId } | { type: 'pool'; poolId: string }) & {
  count: number;
  /** What each of them carries, if they are treasure monsters. Without it, chance decides. */
  reward?: KillReward;
};

/** Times are in ms of the game. */
export interface Wave {
  waveId: number;
  triggerTime: number;
  /** From one coming to the next. Without it the wave comes once. */
  repeatInterval?: number;
  /** How often it comes at all, if there is a bound. */
  maxRepeats?: number;
  monsters: readonly Spawn[];
}

export interface Phase {
  phaseId: number;
  startTime: number;
  endTime: number;
  waves: readonly Wave[];
}

interface PoolMember {
  monsterId: MonsterId;
  weight: number;
  /** All that are given must hold. Progress goes from 0 to 1. */
  conditions?: { minGameProgress?: number; maxGameProgress?: number; minTime?: number; maxTime?: number };
}

const one = (monsterId: MonsterId, reward?: KillReward): Spawn => ({ type: 'fixed', monsterId, count: 1, reward });

/** In an order of chance. */
function getShuffledRewards(): KillReward[] {
  const left = [...treasures];
  return treasures.map(() => left.splice(Math.floor(Math.random() * left.length), 1)[0]);
}

export function createArcheryGameConfig(): { phases: readonly Phase[] } {
  const rewards = getShuffledRewards();
  const waves: Wave[] = [
    { waveId: 1, triggerTime: 4000, repeatInterval: 3000, monsters: [one('11001')] },
    { waveId: 2, triggerTime: 20_000, repeatInterval: 4000, monsters: [one('11002')] },
    { waveId: 3, triggerTime: 40_000, repeatInterval: 4000, monsters: [{ type: 'pool', poolId: 'late_game_pool', count: 1 }] },
    { waveId: 10, triggerTime: 300, monsters: [one('11003', rewards[0])] },
    { waveId: 12, triggerTime: 10_000, monsters: [one('11003', rewards[1])] },
    { waveId: 14, triggerTime: 20_000, monsters: [one('11003', rewards[2])] },
    { waveId: 16, triggerTime: 30_000, monsters: [one('11003', rewards[3])] },
    { waveId: 18, triggerTime: 40_000, monsters: [one('11003', rewards[4])] },
    { waveId: 20, triggerTime: 50_000, monsters: [one('11003', rewards[5])] },
    { waveId: 101, triggerTime: 12_000, monsters: [one('12004')] },
    { waveId: 102, triggerTime: 32_000, monsters: [one('14005')] },
    { waveId: 103, triggerTime: 52_000, monsters: [one('12004')] },
  ];
  return { phases: [{ phaseId: 1, startTime: 0, endTime: GAME_TIME, waves }] };
}

export const ARCHERY_GAME_CONFIG = createArcheryGameConfig();

export const MONSTER_POOLS: Partial<Record<string, { monsters: readonly PoolMember[] }>> = {
  late_game_pool: {
    monsters: [
      { monsterId: '11001', weight: 2 },
      { monsterId: '11002', weight: 3 },
      // A last chance for who has missed a treasure.
      { monsterId: '11003', weight: 2, conditions: { minGameProgress: 0.75 } },
    ],
  },
};

/** Who comes from a pool at this time. If nobody there may come, it is a common robber. */
export function drawMonster(poolId: string, time: number): MonsterId {
  const progress = time / GAME_TIME;
  const candidates = (MONSTER_POOLS[poolId]?.monsters ?? []).filter(({ conditions = {} }) => {
    const { minGameProgress = 0, maxGameProgress = 1, minTime = 0, maxTime = Infinity } = conditions;
    return progress >= minGameProgress && progress <= maxGameProgress && time >= minTime && time <= maxTime;
  });
  return drawByWeight(candidates)?.monsterId ?? '11001';
}
