/*
 * Lays out the tip on one node: its picture beside its names, and the levels below, with boxSkill
 * placed by its middle.
 */
import { scene } from '#scene';
import { Levels } from './pieces';

export default scene(
  'heroSystem/WuHunTip',
  <dialog title="武魂" width={684} gap={16}>
    <row gap={24} width={600}>
      <box width={120} height={120}>
        <node type="heroSystem/WuHunSkillItem" name="boxSkill" x={60} y={60} />
      </box>
      <column align="start" gap={6} fill>
        <text name="txtNode" kind="heading" sample="角宿 +5" />
        <text name="txtName" color="soft" sample="青龙" />
      </column>
    </row>
    <Levels />
  </dialog>,
);
