/*
 * Lays out the dialog for a reset: a sentence on what it does, an inset box for the items that
 * come back, and the price above the red button that starts it.
 */
import { scene } from '#scene';

export default scene(
  'smithy/LianbaoResetPanel',
  <dialog title="重置炼宝">
    <text text="炼宝等级重置为1级，返还所耗材料和全部宝石" width={570} align="center" shrink />
    <column ground="inset" width={576} gap={10}>
      <text text="可返还" kind="note" />
      <box width={544} height={110}>
        <rewards name="linegrid" x={0} y={0} width={544} align="center" />
      </box>
    </column>
    <row ground="plate" width={260} gap={8} justify="center">
      <picture name="imgCurrency" src="equipment/102.png" width={40} height={40} />
      <text name="txtPirice" bold sample="100000" />
    </row>
    <button name="btnReset" kind="red" label="重置" width={300} />
  </dialog>,
);
