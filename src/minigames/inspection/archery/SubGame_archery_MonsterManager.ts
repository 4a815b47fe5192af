import { Component, type Prefab, pool, registerComponent, type Sprite } from '../../../engine';
import type { SubGame_archery_EffectManager } from './SubGame_archery_EffectManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { poolKey, SubGame_archery_Monster } from './SubGame_archery_Monster';
import {
  anyOf,
  GAME_TIME,
  type KillReward,
  lateGamePool,
  type MonsterId,
  type MonsterType,
  monsterConfigs,
  type Spawn,
  treasures,
  type Wave,
  waves,
} from './values';

/** Where monsters come from, to both sides of the middle. */
const HALF_WIDTH = 300;

/** Sends the monsters onto the field, and knows where they are. */
export class SubGame_archery_MonsterManager extends Component {
  effectManager: SubGame_archery_EffectManager | null = null;
  prefab11001: Prefab | null = null;
  prefab11002: Prefab | null = null;
  prefab11003: Prefab | null = null;
  prefab12004: Prefab | null = null;
  prefab14005: Prefab | null = null;

  private monsters: SubGame_archery_Monster[] = [];
  /** When each wave came last. */
  private readonly came = new Map<Wave, number>();
  private rewards: KillReward[] = [];

  override onDisable(): void {
    this.clearAll();
  }

  reset(): void {
    this.clearAll();
    this.came.clear();
    this.rewards = [...treasures];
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
    for (const wave of waves) {
      const last = this.came.get(wave);
      const due = last === undefined ? wave.triggerTime : last + (wave.repeatInterval ?? Infinity);
      if (sys.currentGameTime >= due) this.executeWave(wave);
    }
    this.monsters = this.monsters.filter(({ owner }) => owner.parent !== null);
  }

  /** Now, whether it is due or not. */
  executeWave(wave: Wave): void {
    this.came.set(wave, sys.currentGameTime);
    this.spawnMonstersFromConfig(wave);
  }

  spawnMonstersFromConfig({ monster, count = 1, reward }: Spawn): void {
    for (let i = 0; i < count; i++) {
      const id = monster === 'late_game_pool' ? anyOf(lateGamePool) : monster;
      const isTreasure = monsterConfigs[id].type === 'TREASURE';
      this.createSingleMonster(id, reward ?? (isTreasure ? this.takeReward() : undefined));
    }
  }

  private takeReward(): KillReward | undefined {
    return this.rewards.splice(Math.floor(Math.random() * this.rewards.length), 1)[0];
  }

  /** A treasure monster without a reward of its own gives a random one. */
  createSingleMonster(id: MonsterId, reward: KillReward | null = null): void {
    const node = pool.take(poolKey(id), () => this.getMonsterPrefab(id).create());
    this.addMonsterToScene(node, id, (2 * Math.random() - 1) * HALF_WIDTH, reward);
  }

  getMonsterPrefab(id: MonsterId): Prefab {
    return this[`prefab${id}`]!;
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

registerComponent('SubGame_archery_MonsterManager', SubGame_archery_MonsterManager);

declare global {
  interface SceneComponents {
    SubGame_archery_MonsterManager: SubGame_archery_MonsterManager;
  }
}
