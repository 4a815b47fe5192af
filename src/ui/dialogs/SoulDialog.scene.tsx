/*
 * Lays out the use of souls: the cell, the line on their source, the used and greatest number, the
 * attributes and the button. The three attribute lines match the most that `SoulDialog` passes on,
 * and its subclasses give the title.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/SoulDialog',
  <dialog title="灵魂" width={600} gap={18}>
    <cell name="grid" />
    <rich name="txtPathHead" width={500} align="center" size={22} color="soft" />
    <row ground="inset" gap={10} justify="center" width={360}>
      <text name="txtCountHead" text="已使用：" />
      <text name="txtCount" bold sample="100/100" />
    </row>
    <attrs name="attrs" width={500} count={3} />
    <button name="btnUse" kind="jade" label="使用" width={260} />
  </dialog>,
);
