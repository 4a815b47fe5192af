/*
 * Lays out the dialog that asks whether to activate or replace a talent, with the option at the
 * top, then the question, the costs and the button. Both buttons lie on the same spot because the
 * panel shows one at a time. The panel reaches the parts by their names.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/talent/HeroTalentActive',
  <dialog title="天赋激活">
    <row ground="inset" width={576} height={130} gap={18}>
      <box name="img0" width={92} height={92} mouseEnabled>
        <picture name="imgSkill" x={2} y={2} width={88} height={88} />
      </box>
      <column align="start" gap={4} fill>
        <row gap={12}>
          <text name="txtName" kind="heading" width={260} shrink sample="天赋" />
          <text name="txtLv" bold color="soft" width={100} sample="Lv.1" />
        </row>
        <text name="txtDesc" size={22} color="soft" lines={2} width={430} />
      </column>
    </row>
    <text name="txtAsk" width={560} align="center" sample="是否激活该技能？" />
    <costs name="costs" width={560} />
    <box width={300} height={74}>
      <button name="btnAct" kind="jade" label="激活" width={300} x={0} y={0} />
      <button name="btnReset" kind="red" label="替换" width={300} x={0} y={0} />
      <dot name="redCost" visible={false} />
    </box>
  </dialog>,
);
