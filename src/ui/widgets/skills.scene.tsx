/*
 * Lays out a skill's icon with its level in two forms. The first is 88 square; the second is 90
 * square, which leaves a margin of 1 around the same icon, and sets the level on a plate.
 */
import { scene } from '#scene';

export default [
  scene(
    'grid/SkillGrid',
    <box width={88} height={88}>
      <picture name="icon" x={0} y={0} width={88} height={88} />
      <box name="box" x={0} y={0} width={88} height={88} />
      <text name="txtLv" right={6} y={58} size={20} bold sample="0" />
    </box>,
  ),
  scene(
    'grid/SkillGrid1',
    <box width={90} height={90}>
      <picture name="icon" x={1} y={1} width={88} height={88} />
      <picture name="lvDi" src="common/image_wusedengjidi.png" y={66} />
      <text name="txtLv" width={90} align="center" y={66} size={20} bold sample="0" />
      <box name="box" x={0} y={0} width={90} height={90} />
    </box>,
  ),
];
