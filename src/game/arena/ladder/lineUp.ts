import { CombatDefine } from '../../../core';
import { features } from '../../features';

/** The line-up with which the player climbs. */
export function editLineUp(): void {
  features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE46, '');
}
