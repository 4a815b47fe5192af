/*
 * Lays out a titled dialog whose text txtDesc stays empty until code fills it.
 */
import { scene } from '#scene';

export default scene(
  'battle/BattleRestrainDialog',
  <dialog title="阵营克制">
    <picture src="battle/restraint.png" />
    <rich name="txtDesc" width={550} size={24} lines={3} align="center" color="#68646c" />
  </dialog>,
);
