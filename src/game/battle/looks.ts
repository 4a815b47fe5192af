import type { CombatSkillConf, CombatSkillData } from '../../net';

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
