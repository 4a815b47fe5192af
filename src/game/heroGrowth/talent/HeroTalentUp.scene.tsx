import { scene } from '#scene';

/** A talent at one of its levels. */
const Level = ({ at }: { at: number }) => (
  <column name={`box${at}`} ground="inset" width={250} height={290} gap={10}>
    <picture name={`imgSkill${at}`} width={88} height={88} />
    <text name={`txtLv${at}`} bold sample="Lv.1" />
    <text name={`txtDesc${at}`} size={22} color="soft" lines={4} width={218} align="center" />
  </column>
);

export default scene(
  'heroSystem/talent/HeroTalentUp',
  <dialog title="天赋升级">
    <row gap={10}>
      <text name="txtName" kind="heading" width={300} align="center" shrink sample="天赋" />
      <button name="img" src="talent/look.png" />
    </row>
    <box width={576} height={290}>
      <row centerX={0} height={290} gap={18} closes>
        <Level at={0} />
        <picture name="imgArrow" src="ui/toward.png" />
        <Level at={1} />
      </row>
    </box>
    <text name="txtMax" kind="heading" text="已满级" />
    <costs name="costs" width={560} />
    <button name="btnUp" label="升级" width={300}>
      <dot name="redUp" visible={false} />
    </button>
  </dialog>,
);
