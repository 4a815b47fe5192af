/*
 * Lays out the sweep-count dialog under the key that the class passes to `view`. The class reaches
 * the parts through `ui` by the names given here.
 */
import { scene } from '#scene';

export default scene(
  'copy/xiuluo/CXSweepCntDailog',
  <dialog name="box" title="挑战次数" width={600} gap={20}>
    <row name="boxCost" ground="inset" gap={12} justify="center" width={300}>
      <picture name="imgIcon" width={52} height={52} />
      <text name="txtMaxCnt" size={28} bold width={140} align="center" sample="99/99" />
    </row>
    <stepper name="numstep" />
    <rich name="txtTip" align="center" lines={1} />
    <button name="btnConfirm" label="挑战" />
  </dialog>,
);
