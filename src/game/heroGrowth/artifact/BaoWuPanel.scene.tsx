/*
 * Lays out the dialog for feeding an artifact, with the piece before and after, four places for
 * food, an experience bar and the materials to choose from.
 */
import { scene } from '#scene';

/**
 * BaoWuPanel reaches the four cells by the names slot0 to slot3, so their number must match its
 * own list of slots.
 */
export default scene(
  'heroSystem/baowu/BaoWuPanel',
  <dialog title="宝物升级" gap={14}>
    <row ground="inset" width={576} height={170} gap={40}>
      <column gap={4}>
        <cell name="cellOld" />
        <text name="txtOld" size={22} bold width={200} align="center" shrink sample="宝物" />
      </column>
      <picture src="ui/toward.png" />
      <column gap={4}>
        <cell name="cellNew" />
        <text name="txtNew" size={22} bold width={200} align="center" shrink sample="宝物" />
      </column>
    </row>
    <row gap={18}>
      {[0, 1, 2, 3].map(i => (
        <cell name={`slot${i}`} />
      ))}
    </row>
    <box width={520} height={34}>
      <progress name="barExp" x={0} y={4} width={520} height={26} />
      <text name="txtExp" size={22} bold color="cream" stroke={4} centerX={0} centerY={0} width={500} align="center" />
    </box>
    <column ground="inset" width={576} padding={[4, 14, 4, 14]}>
      <scroll name="panelItems" width={548} height={360} empty="没有可用的材料" />
    </column>
    <button name="btnUp" label="注入" kind="red" width={300} />
  </dialog>,
);
