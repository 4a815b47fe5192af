/*
 * Lays out the dialog for one pet: its figure, name and stars, main skill and a row of four more
 * skills. `PetDialog` reaches the parts by the names given here, so a name has to change in both;
 * `imgSkill1` to `imgSkill4` are built from the mapped array.
 */
import { scene } from '#scene';

/**
 * The key must equal the one `PetDialog` passes to `view`.
 */
export default scene(
  'pet/PetMaxDailog',
  <dialog title="仙灵详情" width={620}>
    <box name="roleBox" width={440} height={400}>
      <picture src="zhengzhan/pet_ground.png" x={0} y={0} />
      <figure name="figure" x={120} y={74} width={200} height={300} size={1} action="stand" />
    </box>
    <box width={536} height={44}>
      <row gap={16} closes centerX={0}>
        <text name="txtName" kind="heading" sample="白鹿" />
        <stars name="stars" />
      </row>
    </box>
    <row ground="inset" width={536} gap={16}>
      <skill name="skillGrid" plate />
      <column align="start" gap={4} fill>
        <row gap={12}>
          <text name="txtSkillName" bold width={240} shrink />
          <text name="txtSkillLv" color="gold" width={110} />
        </row>
        <text name="txtSkillDesc" width={396} lines={3} height={84} size={22} shrink />
      </column>
    </row>
    <box width={536} height={88}>
      <row name="boxPassive" gap={24} closes centerX={0}>
        {[1, 2, 3, 4].map(index => (
          <skill name={`imgSkill${index}`} plate />
        ))}
      </row>
    </box>
  </dialog>,
);
