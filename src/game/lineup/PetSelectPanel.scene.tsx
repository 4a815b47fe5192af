/*
 * Lays out a scrolling list with one template row for the pets. The `layer` names match the
 * callbacks that `PetSelectPanel` gives to `rapidList`, each of which fills the parts of its own
 * layer. `txtNoActive`, `btnFight` and `btnFightYet` share one spot, so the class shows exactly
 * one of them, by status and by which pet fights.
 */
import { scene } from '#scene';

export default scene(
  'zhengzhan/PetSelectPanel',
  <dialog title="仙灵上阵" width={700} padding={[64, 24, 34, 24]}>
    <scroll name="panelPets" height={760} empty="暂无仙灵">
      <template name="itemParent">
        <row ground="row" width={640} height={146} gap={14} padding={[0, 16, 0, 20]} layer="ItemBg">
          <cell name="cell" layer="ItemCell" />
          <column align="start" gap={4} fill layer="ItemLabel">
            <text name="txtName" bold width={330} shrink />
            <text name="txtSkill" color="gold" size={22} width={330} shrink />
            <text name="txtDesc" color="soft" size={20} lines={2} width={330} />
          </column>
          <box width={132} height={110}>
            <picture name="imgSearch" src="zhengzhan/search.png" right={0} y={0} layer="ItemBg" />
            <text name="txtNoActive" text="未激活" color="soft" size={22} centerX={0} y={70} layer="ItemLabel" />
            <button name="btnFight" small kind="jade" label="上阵" width={124} centerX={0} y={52} layer="ItemBtn" />
            <button name="btnFightYet" small kind="wood" label="已上阵" width={124} centerX={0} y={52} layer="ItemBtn" />
          </box>
        </row>
      </template>
    </scroll>
  </dialog>,
);
