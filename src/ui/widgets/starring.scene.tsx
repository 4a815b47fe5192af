/*
 * Lays out two rows about raising something: the stars before and after a step, and a material
 * with its name, count and bar. Each star row is 205 wide before its scale of 0.6, thus 123 as
 * seen. The name of a material fills what count and gap leave of its row: 400 - 120 - 8 = 272.
 */
import { scene } from '#scene';

export default [
  scene(
    'component/StarStep',
    <row gap={14}>
      <stars name="starsNow" width={205} scaleX={0.6} scaleY={0.6} />
      <text name="txtNow" bold color="text" stroke={0} width={56} sample="(10)" />
      <picture src="ui/toward.png" />
      <stars name="starsNext" width={205} scaleX={0.6} scaleY={0.6} />
      <text name="txtNext" bold color="text" stroke={0} width={56} sample="(10)" />
    </row>,
  ),
  scene(
    'component/Material',
    <row gap={14}>
      <cell name="cell" scaleX={0.8} scaleY={0.8} />
      <column align="start" gap={8}>
        <row width={400} gap={8}>
          <text name="txtName" size={22} bold color="text" stroke={0} fill shrink sample="碎片" />
          <text name="txtCount" bold color="text" stroke={0} width={120} align="right" sample="100/200" />
        </row>
        <progress name="bar" width={400} />
      </column>
    </row>,
  ),
];
