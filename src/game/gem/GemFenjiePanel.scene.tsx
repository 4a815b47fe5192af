/*
 * Lays out the dialog for breaking down gems: a question, a grid for what comes back, a drag
 * stepper for the number and a red button to confirm.
 */
import { scene } from '#scene';

export default scene(
  'smithy/GemFenjiePanel',
  <dialog title="分解宝石">
    <text name="txtDesc" lines={2} width={560} align="center" sample="分解 史诗赤炎石 可获得以下资源，是否确定分解？" />
    <column ground="inset" width={576} padding={[18, 16, 18, 16]}>
      <box width={544} height={110}>
        <node type="LineGrids" name="linegrid" width={544} height={110} />
      </box>
    </column>
    <box width={406} height={78}>
      <stepper kind="drag" name="numdrag" x={0} y={24} />
    </box>
    <button name="btnReset" kind="red" label="分解" width={300} />
  </dialog>,
);
