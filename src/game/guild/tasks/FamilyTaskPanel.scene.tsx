/*
 * Lays out the dialog of the guild's tasks: a plate with progress, reward and button for all of
 * them together, and below it a list whose rows are the second scene. The panel's code reaches the
 * nodes by their names and computes imgSum's width from the same 261 that is set here.
 */
import { scene } from '#scene';

export default [
  scene(
    'family/FamilyTaskPanel',
    <dialog title="联盟任务" width={690}>
      <row ground="plate" width={606} height={132} gap={10} padding={[10, 20, 10, 20]}>
        <picture name="imgFlag" src="familyFlag/1.png" width={72} height={72} />
        <column fill align="start" gap={6}>
          <text text="联盟总进度" bold />
          <box width={261} height={28}>
            <bar name="imgSum" kind="gold" x={0} y={0} width={261} height={28} />
            <text name="txtSum" size={20} bold outlined stroke={3} width={261} align="center" />
          </box>
        </column>
        <rewards name="rewardsSum" count={1} />
        <box width={120} height={64}>
          <button name="btnSum" small kind="jade" label="领取" width={120} />
          <picture name="imgSumTaken" src="cn/common/img_yilingqu.png" visible={false} />
        </box>
      </row>
      <list name="list" width={606} height={680} gap={8} empty="暂无任务">
        <node type="family/FamilyTaskItem" />
      </list>
    </dialog>,
  ),
  scene('family/FamilyTaskItem', <task width={606} />),
];
