import { CombatDefine } from '../../../core';
import { Msg } from '../../../net';
import { features } from '../../features';

/** The line-up with which the player climbs. The editor opens on the answer. */
export function editLineUp(): void {
  if (features.ZZTeamShapePanel) features.ZZTeamShapePanel.curCombatType = CombatDefine.COMBAT_TYPE46;
  Msg.CG_COMBAT_POS_QUERY('', CombatDefine.COMBAT_TYPE46);
}
