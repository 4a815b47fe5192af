/*
 * Lays out the dialog for changing a piece of gear: a scrolling list with one row per piece.
 * `EquipSelectPanel` fills the rows by the layer names and reaches the texts by theirs, so both
 * must keep matching. Eight attribute texts are enough for four attributes that take two places
 * each.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/equip/EquipSelectPanel',
  <dialog title="装备更换">
    <scroll name="panelEquips" width={576} height={760} empty="暂无可穿戴的装备">
      <template name="itemParent">
        <row ground="row" width={576} height={150} gap={14} padding={[0, 16, 0, 16]} layer="ItemBg">
          <cell name="cell" layer="ItemCell" />
          <column align="start" gap={6} fill layer="ItemLabel">
            <rich name="txtName" width={290} />
            <grid columns={2} gap={0} rowGap={2} width={290}>
              {Array.from({ length: 8 }, (_, i) => (
                <rich name={`txtAttr${i}`} width={145} size={20} />
              ))}
            </grid>
          </column>
          <button name="btnPut" layer="ItemBtn" small width={124} label="穿戴" />
        </row>
      </template>
    </scroll>
  </dialog>,
);
