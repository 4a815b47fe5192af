import { Component, type Prefab, pool, registerComponent, type Sprite } from '../../../engine';
import type { SubGame_archery_EffectManager } from './SubGame_archery_EffectManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { poolKey, SubGame_archery_Monster } from './SubGame_archery_Monster';
import { ARCHERY_GAME_CONFIG, drawMonster, type Phase, type Spawn, type Wave } from './schedule';
import { GAME_TIME, type KillReward, type MonsterId, type MonsterType } from './values';

/** Where monsters come from, to both sides of the middle. */
const HALF_WIDTH = 300;

/** How far a wave is. */
interface WaveState {
  config: Wave;
  /** In ms of the game; -1 before the first. */
  lastTriggerTime: number;
  repeatCount: number;
}

/** Sends the monsters onto the field, and knows where they are. */
export class SubGame_archery_MonsterManager extends Component {
  effectManager: SubGame_archery_EffectManager | null = null;
  prefab11001: Prefab | null = null;
  prefab11002: Prefab | null = null;
  prefab11003: Prefab | null = null;
  prefab12004: Prefab | null = null;
  prefab14005: Prefab | null = null;

  /** Who comes when. */
  phases = ARCHERY_GAME_CONFIG.phases;

  private monsters: SubGame_archery_Monster[] = [];
  /** The last one that the game was in. */
  private phaseId: number | null = null;
  /** Its waves, by their ids. */
  private activeWaves = new Map<number, WaveState>();

  override onDisable(): void {
    this.clearAll();
  }

  /** The schedule begins anew. */
  reset(): void {
    this.clearAll();
    this.phaseId = null;
    this.activeWaves.clear();
  }

  clearAll(): void {
    for (const monster of this.monsters) if (monster.owner.parent) monster.recover();
    this.monsters = [];
  }

  /** In ms, until the end of the game. */
  setRemainingTime(ms: number): void {
    sys.currentGameTime = GAME_TIME - ms;
  }

  update(): void {
    if (!sys.isRunning) return;
    const time = sys.currentGameTime;
    const phase = this.phases.find(({ startTime, endTime }) => time >= startTime && time <= endTime);
    if (phase) this.runPhase(phase, time);
    this.monsters = this.monsters.filter(({ owner }) => owner.parent !== null);
  }

  private runPhase(phase: Phase, time: number): void {
    if (phase.phaseId !== this.phaseId) this.enterPhase(phase);
    for (const state of this.activeWaves.values())
      if (isDue(state, time)) {
        state.lastTriggerTime = time;
        state.repeatCount++;
        this.executeWave(state.config);
      }
  }

  /** What the last phase had as well goes on; all else begins. */
  private enterPhase({ phaseId, waves }: Phase): void {
    const begin = (config: Wave): WaveState => ({ config, lastTriggerTime: -1, repeatCount: 0 });
    this.phaseId = phaseId;
    this.activeWaves = new Map(waves.map(wave => [wave.waveId, this.activeWaves.get(wave.waveId) ?? begin(wave)]));
  }

  /** Now, whether it is due or not. */
  executeWave({ monsters }: Wave): void {
    for (const entry of monsters) this.spawnMonstersFromConfig(entry);
  }

  spawnMonstersFromConfig(entry: Spawn): void {
    for (let i = 0; i < entry.count; i++) {
      const id = entry.type === 'fixed' ? entry.monsterId : drawMonster(entry.poolId, sys.currentGameTime);
      this.createSingleMonster(id, entry.reward);
    }
  }

  /** A treasure monster without a reward of its own gives a random one. */
  createSingleMonster(id: MonsterId, reward: KillReward | null = null): void {
    const node = pool.take(poolKey(id), () => this.createMonsterFromPrefab(id));
    this.addMonsterToScene(node, id, (2 * Math.random() - 1) * HALF_WIDTH, reward);
  }

  getMonsterPrefab(id: MonsterId): Prefab {
    return this[`prefab${id}`]!;
  }

  createMonsterFromPrefab(id: MonsterId): Sprite {
    return this.getMonsterPrefab(id).create();
  }

  addMonsterToScene(node: Sprite, id: MonsterId, x: number, reward: KillReward | null): void {
    this.owner.addChild(node);
    const monster = node.getComponent(SubGame_archery_Monster)!;
    monster.initMonster(id, x, reward, this.effectManager!);
    this.monsters.push(monster);
  }

  getMonsterCountByType(type: MonsterType): number {
    return this.monsters.filter(monster => monster.isAlive && monster.getMonsterType() === type).length;
  }

  getMonstersInRange(x: number, z: number, range: number): SubGame_archery_Monster[] {
    return this.monsters.filter(monster => {
      const place = monster.get3DPosition();
      return monster.isAlive && Math.abs(place.x - x) <= range && Math.abs(place.z - z) <= range;
    });
  }

  getMonstersInZRange(min: number, max: number): SubGame_archery_Monster[] {
    return this.monsters.filter(monster => {
      const { z } = monster.get3DPosition();
      return monster.isAlive && z >= min && z <= max;
    });
  }

  /** Marks those whom the archers would shoot at, and no others. */
  showAimed(aimed: readonly SubGame_archery_Monster[]): void {
    for (const monster of this.monsters) monster.showAimed(aimed.includes(monster));
  }
}

/** The next time is reckoned from the last one, not from the schedule. */
function isDue({ config, lastTriggerTime, repeatCount }: WaveState, time: number): boolean {
  const { triggerTime, repeatInterval, maxRepeats } = config;
  const next = lastTriggerTime < 0 ? triggerTime : lastTriggerTime + (repeatInterval || Infinity);
  return time >= next && repeatCount < (maxRepeats || Infinity);
}

registerComponent('SubGame_archery_MonsterManager', SubGame_archery_MonsterManager);

declare global {
  interface SceneComponents {
    SubGame_archery_MonsterManager: SubGame_archery_MonsterManager;
  }
}
