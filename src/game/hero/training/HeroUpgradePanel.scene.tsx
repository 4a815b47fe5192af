/*
 * Lays out the dialog for the next quality: attribute lines, a skill to be unlocked, costs and the
 * button. HeroUpgradePanel hides the whole row boxSkill when no skill is unlocked.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/HeroUpgradePanel',
  <dialog name="box" title="武将进阶">
    <column ground="inset" width={576}>
      <attrs name="attrs" width={520} height={220} />
    </column>
    <row name="boxSkill" ground="inset" height={112} width={576} gap={20}>
      <skill name="skill" />
      <column align="start" gap={4} fill>
        <text text="进阶后解锁技能" kind="note" />
        <text name="txtSkill" bold sample="青龙偃月斩" />
      </column>
    </row>
    <costs name="costs" width={576} />
    <button name="btnJie" label="进阶" width={300} />
  </dialog>,
);
