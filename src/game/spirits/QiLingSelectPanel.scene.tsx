/*
 * Lays out a dialog with a scrolling list and the template for its rows: a cell, a name, two
 * attributes and a button. The layers ItemCell, ItemLabel and ItemBtn are the keys under which the
 * panel fills a row.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/qiling/QiLingSelectPanel',
  <dialog title="选择器灵">
    <scroll name="panelSpirits" width={576} height={760} empty="暂无可镶嵌的器灵">
      <template name="itemParent">
        <row ground="row" width={576} height={136} gap={14} padding={[0, 16, 0, 16]} layer="ItemBg">
          <cell name="cell" layer="ItemCell" />
          <column align="start" gap={4} fill layer="ItemLabel">
            <text name="txtName" bold width={280} shrink />
            <text name="txtAttr0" size={22} color="soft" width={280} shrink />
            <text name="txtAttr1" size={22} color="soft" width={280} shrink />
          </column>
          <button name="btnPut" layer="ItemBtn" small width={124} label="镶嵌" />
        </row>
      </template>
    </scroll>
  </dialog>,
);
