import { CombatDefine } from '../../core';
import { features } from '../features';
import { campOf } from './camps';

/** How the towers are fought, by their numbers: 0 is the one that heroes of all camps climb. */
export const campType: readonly number[] = [
  CombatDefine.COMBAT_TYPE5,
  CombatDefine.COMBAT_TYPE32,
  CombatDefine.COMBAT_TYPE33,
  CombatDefine.COMBAT_TYPE34,
  CombatDefine.COMBAT_TYPE35,
  CombatDefine.COMBAT_TYPE36,
  CombatDefine.COMBAT_TYPE37,
];

/** The line-up for a floor. */
export function drawUp(tower: number, floor: number): void {
  if (tower === 0) features.ZZTeamShapePanel?.show(campType[0], String(floor));
  else features.ZZTeamShapePanel?.show(campType[tower], String(floor), -1, campOf(tower));
}
