/*
 * Lays out the preview of a box: its cell, name and description on top, then the camp filter, the
 * scrolling contents and the button for using it.
 */
import { scene } from '#scene';

export default scene(
  'bag/BagBoxDetail',
  <dialog title="预览" width={690} gap={16} padding={[64, 34, 38, 34]}>
    <row width={616} gap={18} align="start">
      <cell name="grid" />
      <column align="start" gap={6} fill>
        <text name="txtName" size={28} bold fill shrink sample="武将自选箱" />
        <rich name="txtDesc" width={480} lines={2} size={22} />
      </column>
    </row>
    <filters name="btnTab" by="camp" strict height={56} width={600} />
    <scroll name="panelContents" width={622} height={470} />
    <button name="btnUse" kind="jade" label="使用" />
  </dialog>,
);
