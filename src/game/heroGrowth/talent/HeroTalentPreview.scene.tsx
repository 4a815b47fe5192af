import { scene } from '#scene';

export default scene(
  'heroSystem/talent/HeroTalentPreview',
  <dialog title="天赋预览">
    <scroll name="panelLevels" width={576} height={620}>
      <template name="itemParent">
        <row ground="row" width={576} height={116} gap={18} padding={[0, 18, 0, 18]} layer="ItemBg">
          <box width={88} height={88} layer="ItemIcon">
            <picture name="icon0" x={0} y={0} width={88} height={88} />
          </box>
          <column align="start" gap={4} fill layer="ItemLabel">
            <row gap={12}>
              <text name="txtSkillName" bold width={220} shrink />
              <text text="Lv." size={22} color="soft" />
              <text name="txtLv0" bold width={60} />
            </row>
            <text name="txtSkillDesc" size={22} color="soft" width={420} lines={2} />
          </column>
        </row>
      </template>
    </scroll>
  </dialog>,
);
