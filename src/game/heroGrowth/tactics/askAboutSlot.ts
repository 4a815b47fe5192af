import { Msg } from '../../../net';
import { TacticsGraspPanel } from './TacticsGraspPanel';
import { TacticsUnlockPanel } from './TacticsUnlockPanel';
import { TacticsUpPanel } from './TacticsUpPanel';

/** Opens the dialog about a slot of a hero. The server knows which of the three it is. */
export function askAboutSlot(ind: number, pos: number): void {
  const send = () => Msg.CG_ZHANFA_GRID_QUERY(ind, pos);
  TacticsUnlockPanel.instance.request(() => TacticsGraspPanel.instance.request(() => TacticsUpPanel.instance.request(send)));
}
