import { Component, type Prefab, pool, registerComponent } from '../../../engine';
import type { SubGame_archery_EffectManager } from './SubGame_archery_EffectManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { poolKey, SubGame_archery_Monster } from './SubGame_archery_Monster';
import type { Place3D } from './SubGame_Coordinate3D';
import { type KillReward, lateGamePool, type MonsterId, monsterConfigs, treasures, type Wave, waves } from './values';

/** Where monsters come from, to both sides of the middle. */
const HALF_WIDTH = 300;

const anyOf = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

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

  update(): void {
    const now = sys.currentGameTime;
    for (const wave of waves) {
      const last = this.came.get(wave);
      const due = last === undefined ? wave.triggerTime : last + (wave.repeatInterval ?? Infinity);
      if (now < due) continue;
      this.came.set(wave, now);
      this.createSingleMonster(wave.monster === 'late_game_pool' ? anyOf(lateGamePool) : wave.monster);
    }
    this.monsters = this.monsters.filter(({ owner }) => owner.parent !== null);
  }

  private createSingleMonster(id: MonsterId): void {
    const node = pool.take(poolKey(id), () => this[`prefab${id}`]!.create());
    this.owner.addChild(node);
    const monster = node.getComponent(SubGame_archery_Monster)!;
    const reward = monsterConfigs[id].type === 'TREASURE' ? this.takeReward() : null;
    monster.initMonster(id, (2 * Math.random() - 1) * HALF_WIDTH, reward, this.effectManager!);
    this.monsters.push(monster);
  }

  private takeReward(): KillReward {
    const [reward] = this.rewards.splice(Math.floor(Math.random() * this.rewards.length), 1);
    return reward;
  }

  getMonstersInRange({ x, z }: Place3D, range: number): SubGame_archery_Monster[] {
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
