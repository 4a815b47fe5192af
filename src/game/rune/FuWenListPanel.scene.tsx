/*
 * Lays out the rune picker: a scroll with one row template and a text for when it is empty. The
 * layers ItemSkill, ItemLabel and ItemBtn match the keys of the renderers in the panel's script,
 * which find their cells by the names given here.
 */
import { scene } from '#scene';

/**
 * With two columns, the third of the attribute cells 0 to 2 starts a second line.
 */
export default scene(
  'fuwen/FuWenListPanel',
  <dialog title="选择兵符">
    <scroll name="panelRunes" width={576} height={760} empty={'你还没有兵符，可参\n与限时活动获得'}>
      <template name="itemParent">
        <row ground="row" width={576} height={158} gap={14} padding={[0, 12, 0, 12]} layer="ItemBg">
          <cell name="grid" layer="ItemSkill" />
          <column align="start" gap={4} fill layer="ItemLabel">
            <text name="txtName" bold width={280} shrink />
            <row gap={4}>
              {[0, 1, 2].map(i => (
                <text name={`txtSkill${i}`} size={20} underline width={98} height={36} valign="middle" mouseEnabled shrink />
              ))}
            </row>
            <grid columns={2} gap={0} rowGap={0} width={290}>
              {[0, 1, 2].map(i => (
                <rich name={`txtAttr${i}`} width={145} size={20} />
              ))}
            </grid>
          </column>
          <button name="btnPut" layer="ItemBtn" small kind="jade" width={112} label="镶嵌" />
        </row>
      </template>
    </scroll>
  </dialog>,
);
