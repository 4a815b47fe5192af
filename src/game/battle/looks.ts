import { Action } from '../../core';
import type { CombatSkillConf, CombatSkillData } from '../../net';
import { Role } from '../../ui';
import { BattleManager } from './BattleManager';

/** How a skill reaches its targets. The other types strike from where their user stands. */
export const FireType = {
  AT_ONCE: 0,
  TO_TARGET: 1,
  TO_ROW: 2,
  TO_MIDDLE: 6,
  TO_OTHER_HALF: 7,
  PHANTOM: 10,
  VANISHED: 11,
  SHAPES: 16,
  IN_PLACE: 51,
} as const;

/** The effect under him whose turn it is. */
export const TURN = 'xingdong';

const CRITICAL = 2;

type Field = 'attackAction' | 'attackEffect' | 'flyEffect' | 'hitEffect' | 'readyEffect';
const fields: readonly Field[] = ['attackAction', 'attackEffect', 'flyEffect', 'hitEffect', 'readyEffect'];

/** One critical hit makes the whole use look critical. */
export function checkAttackBJ({ hitList }: CombatSkillData): boolean {
  return hitList.some(({ flag }) => flag & CRITICAL);
}

/** What a use shows: 1 its action, 2 the effect of the attack, 3 what flies, 4 the effect of a hit, 5 that of getting ready. */
export function getBJEffect(conf: CombatSkillConf, use: CombatSkillData, kind: number): string {
  const field = fields[kind - 1];
  return (checkAttackBJ(use) && conf[`${field}BJ`]) || conf[field];
}

/** Whether the hero is shown before his skill begins. Pets never are. */
export function announces({ attackAction, nameAcg }: CombatSkillConf, pos: number): boolean {
  return attackAction === Action.SKILL1 && nameAcg !== 1 && pos < Role.PET_POS_ATTACK;
}

BattleManager.checkAttackBJ = checkAttackBJ;
BattleManager.getBJEffect = getBJEffect;
