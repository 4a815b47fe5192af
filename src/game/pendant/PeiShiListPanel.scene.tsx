/*
 * Lays out the dialog for picking a pendant: five tabs of kinds above a scrolling list whose
 * template is repeated for each row. The layers ItemCell, ItemLabel and ItemBtn carry the names by
 * which the panel fills a row, and the order of the tab labels is that of the kinds, counted from
 * 1.
 */
import { scene } from '#scene';

export default scene(
  'smithy/peishi/PeiShiListPanel',
  <dialog title="选择佩玉" gap={14}>
    <tabs name="tab" kind="subtab" width={576} labels="龙纹,凤纹,龟纹,鹤纹,麟纹" />
    <scroll name="listPanel" width={576} height={700} empty="没有这种佩玉">
      <template name="itemParent">
        <row ground="row" width={576} height={148} gap={16} padding={[0, 16, 0, 16]} layer="ItemBg">
          <cell name="grid" layer="ItemCell" />
          <column align="start" gap={6} fill layer="ItemLabel">
            <text name="txtName" bold width={250} shrink />
            <rich name="txtAttr" width={250} size={22} />
            <text name="txtPut" text="已镶嵌" kind="note" color="jade" />
          </column>
          <box width={130} height={70} layer="ItemBtn">
            <button name="btnPuton" small kind="jade" width={130} label="镶嵌" />
            <button name="btnPutoff" small kind="wood" width={130} label="卸下" />
          </box>
        </row>
      </template>
    </scroll>
  </dialog>,
);
