/*
 * Lays out the log panel within one box, so that moving the box slides everything. Both lists lie
 * in the same spot, as the panel shows one at a time; the fold button juts out 12 to the right.
 */
import { scene } from '#scene';

export default scene(
  'battlefield/BattlefieldLogPanel',
  <page>
    <box name="box" x={0} y={0} width={640} height={1280}>
      <column ground="dialog" x={-30} y={110} width={640} height={1000} padding={[44, 34, 44, 60]} gap={14}>
        <tabs name="btnMainType" labels="战场战报,个人战报" width={540} />
        <box fill width={540}>
          <log name="listPanel" x={0} y={0} width={540} height={790} empty="暂无战报" />
          <log name="listPanel2" x={0} y={0} width={540} height={790} empty="暂无战报" />
        </box>
      </column>
      <button name="btnShouqi" src="battlefield/fold.png" x={596} y={540} width={56} height={120} />
    </box>
  </page>,
);
