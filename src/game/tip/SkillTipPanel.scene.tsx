/*
 * Lays out the skill tip: the cell, name, unlock line and preview button above a description that
 * grows. The centring is a default that SkillTipPanel replaces whenever it shows a bubble.
 */
import { scene } from '#scene';

export default scene(
  'tip/SkillTipPanel',
  <page>
    <column name="boxTip" ground="paper" centerX={0} centerY={0} closes width={580} gap={12} mouseEnabled>
      <row width={540} gap={16}>
        <skill name="grid" />
        <column align="start" gap={4} fill>
          <text name="txtName" size={28} bold fill shrink sample="青龙偃月斩" />
          <text name="txtJiesuo" size={22} color="red" sample="品阶4解锁" />
        </column>
        <button name="btnPreview" kind="wood" small label="预览" />
      </row>
      <rich name="txtDesc" grows width={540} leading={6} />
    </column>
  </page>,
);
