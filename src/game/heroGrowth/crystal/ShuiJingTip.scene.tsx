/*
 * Lays out the dialog of a worn crystal: cell, name and power above its attributes and a row of
 * buttons. The buttons are placed by x and overlap: `btnChange` and `btnUp` span 198 to 576, just
 * as `btnChange2` and `btnOk` each do, so only one of these sets may be visible.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/ShuiJingTip',
  <dialog title="饰品" gap={14}>
    <row width={576} gap={18}>
      <cell name="cell" />
      <column align="start" gap={8} fill>
        <text name="txtName" kind="heading" width={420} shrink sample="神话护心晶" />
        <row name="boxPower" gap={8}>
          <picture src="ui/attrs/4.png" width={28} height={28} />
          <text name="txtPower" bold sample="12345" />
        </row>
      </column>
    </row>
    <column ground="inset" width={576}>
      <attrs name="attrs" width={520} count={4} />
    </column>
    <box width={576} height={74}>
      <button name="btnReset" kind="wood" label="重置" width={180} x={0} />
      <button name="btnChange" kind="jade" label="转换" width={180} x={198} />
      <button name="btnUp" label="升级" width={180} x={396} />
      <button name="btnChange2" kind="jade" label="转换" width={378} x={198} />
      <button name="btnOk" label="确认" width={378} x={198} />
    </box>
  </dialog>,
);
