/** What is to be chosen in this game: times in ms, places in units of the field. */

export const GAME_TIME = 60_000;
/** From the archers to where the monsters come from. */
export const FIELD_DEPTH = 1000;
/** Of an arrow, before any reward. */
export const FIRST_DAMAGE = 20;
/** Points that make the best score. */
export const FULL_SCORE = 700;

export type MonsterType = 'NORMAL' | 'BOSS' | 'TREASURE';
export type MonsterId = '11001' | '11002' | '11003' | '12004' | '14005';

interface MonsterConfig {
  type: MonsterType;
  /** For each 16 ms. */
  moveSpeed: number;
  /** At the start of a game; three times as much at its end. */
  health: number;
  scoreValue: number;
}

export const monsterConfigs: Record<MonsterId, MonsterConfig> = {
  11001: { type: 'NORMAL', moveSpeed: 1.1, health: 14, scoreValue: 12 },
  11002: { type: 'NORMAL', moveSpeed: 1.7, health: 18, scoreValue: 20 },
  11003: { type: 'TREASURE', moveSpeed: 1.2, health: 16, scoreValue: 15 },
  12004: { type: 'BOSS', moveSpeed: 0.9, health: 70, scoreValue: 60 },
  14005: { type: 'BOSS', moveSpeed: 0.8, health: 110, scoreValue: 90 },
};

export interface KillReward {
  type: 'ADD_ARCHER' | 'MULTI_ARROW' | 'DAMAGE_BOOST';
  name: string;
  /** So many archers, or the share by which damage grows. */
  value: number;
  /** In ms; without it the reward lasts until the next game. */
  duration?: number;
}

const archer: KillReward = { type: 'ADD_ARCHER', name: '增援射手', value: 1 };
const boost: KillReward = { type: 'DAMAGE_BOOST', name: '攻击强化', value: 0.5 };
const arrows: KillReward = { type: 'MULTI_ARROW', name: '多重弹道', value: 1 };

/** What the treasure monsters of the schedule carry, in any order. */
export const treasures = [archer, archer, archer, boost, boost, arrows];

/** What chance gives instead. */
export const rewardConfigs: readonly (KillReward & { weight: number })[] = [
  { ...archer, weight: 2 },
  { ...boost, weight: 3 },
  { ...arrows, weight: 1 },
];

/** One of a list, each the likelier the more it weighs. */
export function drawByWeight<T extends { weight: number }>(list: readonly T[]): T | undefined {
  let left = Math.random() * list.reduce((sum, { weight }) => sum + weight, 0);
  return list.find(({ weight }) => (left -= weight) <= 0) ?? list[0];
}
