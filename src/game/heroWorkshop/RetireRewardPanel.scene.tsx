/*
 * Lays out the dialog shown before heroes retire: a note, a scrolling list of what comes back with
 * a text for when it is empty, and buttons to cancel or confirm.
 */
import { scene } from '#scene';

export default scene(
  'dianjiangtai/RetireRewardPanel',
  <dialog title="遣散所得" width={660}>
    <text name="txtNote" width={580} align="center" shrink />
    <column ground="inset" width={600} padding={[12, 14, 12, 14]}>
      <scroll name="panelItems" width={570} height={250} empty="没有可返还的材料" />
    </column>
    <actions>
      <button name="btnCancel" kind="wood" label="取消" />
      <button name="btnSure" kind="red" label="确认遣散" />
    </actions>
  </dialog>,
);
