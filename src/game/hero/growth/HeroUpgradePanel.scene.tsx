/*
 * Lays out the dialog for the next quality of a hero: five facts before and after, the skill it
 * unlocks, two costs and the button.
 */
import { scene } from '#scene';

/**
 * Each key ends a pair of names: Lv gives txtOldLv and txtNewLv, which write in
 * HeroUpgradePanel.ts puts together in the same way.
 */
const facts = [
  ['Lv', '等级上限'],
  ['Power', '战力'],
  ['Atk', '攻击'],
  ['Speed', '速度'],
  ['Hp', '生命'],
] as const;

/**
 * boxSkill is a row of its own, so it can be hidden when no skill is unlocked.
 */
export default scene(
  'heroSystem/HeroUpgradePanel',
  <dialog name="box" title="武将进阶" gap={16}>
    <column gap={8}>
      {facts.map(([key, name]) => (
        <row ground="inset" height={52} width={576} padding={[0, 20, 0, 20]} gap={10}>
          <text text={name} color="soft" width={120} />
          <text name={`txtOld${key}`} bold fill align="right" />
          <picture src="heroSystem/becomes.png" />
          <text name={`txtNew${key}`} bold color="jade" fill />
        </row>
      ))}
    </column>
    <row name="boxSkill" ground="inset" height={112} width={576} gap={20}>
      <skill name="skill" />
      <column align="start" gap={4}>
        <text text="进阶后解锁技能" kind="note" />
        <text name="txtSkill" bold sample="青龙偃月斩" />
      </column>
    </row>
    <row gap={40}>
      {['Gold', 'Item'].map(name => (
        <row gap={8}>
          <picture name={`img${name}`} width={44} height={44} />
          <text name={`txt${name}`} bold width={150} />
        </row>
      ))}
    </row>
    <button name="btnJie" label="进阶" width={300} />
  </dialog>,
);
