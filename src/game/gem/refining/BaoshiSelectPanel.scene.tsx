/*
 * Lays out the dialog that lists gems for a hole, with a tab for each shape. The `layer` names in
 * the row template are the keys of the callbacks that BaoshiSelectPanel.ts gives to rapidList.
 */
import { scene } from '#scene';

/**
 * The order of the labels counts: the panel sends the tab's index plus one as the gem type.
 */
export default scene(
  'smithy/BaoshiSelectPanel',
  <dialog title="镶嵌宝石">
    <tabs name="tab" kind="subtab" width={560} labels="三角,方形,圆形" />
    <scroll name="listPanel" width={576} height={680} empty="暂无此类宝石">
      <template name="itemParent">
        <row ground="row" width={576} height={144} gap={16} padding={[0, 16, 0, 16]} layer="ItemBg">
          <cell name="grid" layer="ItemGrid" />
          <column align="start" gap={8} fill layer="ItemLabel">
            <text name="txtName" bold width={276} shrink />
            <text name="txtValue" width={276} color="jade" shrink sample="生命加成+2.8%" />
            <text name="lblYixiangqian" text="已镶嵌" size={20} color="soft" width={276} />
          </column>
          <box width={124} height={64} layer="ItemBtn">
            <button name="btnPuton" small kind="jade" x={0} y={0} width={124} label="镶嵌" />
            <button name="btnPutoff" small kind="wood" x={0} y={0} width={124} label="卸下" />
          </box>
        </row>
      </template>
    </scroll>
  </dialog>,
);
