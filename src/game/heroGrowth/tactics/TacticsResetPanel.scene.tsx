/*
 * Lays out what comes back above the cost and the button. The plain row of rewards and the
 * scrolling panel share one box, since the panel shows only one of them at a time.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/tactics/TacticsResetPanel',
  <dialog title="遗忘战法">
    <text text="遗忘后战法位空出，领悟与升级的消耗全部返还" width={560} lines={2} align="center" />
    <column ground="inset" width={576} gap={10}>
      <text text="可返还" kind="note" />
      <box width={520} height={130}>
        <rewards name="rewards" width={520} height={110} x={0} y={10} align="center" />
        <scroll name="panelItems" x={0} y={0} width={520} height={130} />
      </box>
    </column>
    <row gap={10} closes>
      <text name="txtCost" sample="本次重置消耗：100" />
      <picture name="imgCost" width={40} height={40} />
    </row>
    <button name="btnReset" label="遗忘" kind="red" width={300} />
  </dialog>,
);
