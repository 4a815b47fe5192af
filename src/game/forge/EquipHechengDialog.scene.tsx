/*
 * Lays out the dialog that lists the equipment to be made, its cost, and the buttons to cancel or
 * confirm.
 */
import { scene } from '#scene';

export default scene(
  'smithy/EquipHechengDialog',
  <dialog title="一键合成">
    <scroll name="list" width={576} height={420} empty="没有可合成的装备" />
    <text name="txtTip" text="是否消耗材料合成以上装备？" />
    <costs name="boxCost" width={500} />
    <actions width={520}>
      <button name="btnCancel" kind="wood" label="取消" />
      <button name="btnComfirm" kind="red" label="确认" />
    </actions>
  </dialog>,
);
