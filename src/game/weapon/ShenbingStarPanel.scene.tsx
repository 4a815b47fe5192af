/*
 * Lays out the star dialog: the star counts now and next, the attribute lines, up to four skills,
 * the price with its button, and a text for a full weapon. ShenbingStarPanel reaches the parts by
 * their `name`, so a part renamed here must be renamed there too. `boxNeed` and `txtMax` exclude
 * each other: the panel shows one of them once the server has answered, and neither before.
 */
import { scene } from '#scene';

export default scene(
  'shenbing/ShenbingStarPanel',
  <dialog title="神兵升星" width={640} gap={18}>
    <row gap={24} height={48}>
      <box name="oldStar" width={140} height={30}>
        <stars name="starsNow" x={5} y={5} />
      </box>
      <picture name="toward" src="ui/toward.png" width={60} height={44} />
      <box name="newStar" width={140} height={30}>
        <stars name="starsNext" x={5} y={5} />
      </box>
    </row>
    <column ground="inset" width={560}>
      <attrs name="attrs" count={4} width={520} />
    </column>
    <box width={560} height={130}>
      <row closes centerX={0} y={0} gap={28} height={130} align="start">
        {[1, 2, 3, 4].map(i => (
          <skill name={`beSkill${i}`} plate />
        ))}
      </row>
    </box>
    <column name="boxNeed" gap={14}>
      <row gap={30}>
        <column gap={6}>
          <cell name="gridneed" />
          <text name="txtNeed" bold width={160} align="center" sample="10/10" />
        </column>
        <column gap={16}>
          <row gap={8}>
            <picture name="imgCoin" width={44} height={44} />
            <text name="txtCoin" bold width={150} sample="12万" />
          </row>
          <button name="btnLvUp" kind="red" label="升星" width={260} />
        </column>
      </row>
    </column>
    <text name="txtMax" kind="heading" color="gold" text="已满星" />
  </dialog>,
);
