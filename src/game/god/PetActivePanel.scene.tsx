/*
 * Lays out the egg dialog: a nest picture with the egg's effect, the god's figure and a tip above
 * it.
 */
import { scene } from '#scene';

/**
 * Both buttons share one place, so PetActivePanel shows at most one of them at a time.
 */
export default scene(
  'pet/PetActivePanel',
  <dialog title="仙灵降世" close={false} width={620}>
    <box name="boxEgg" width={560} height={520} mouseEnabled>
      <picture src="god/nest.jpg" x={0} y={0} width={560} height={520} />
      <box name="boxEffect" x={0} y={0} width={560} height={520} />
      <figure name="figure" x={130} y={40} width={300} height={390} size={1} mirrored action="stand" />
      <text name="txtTip" size={28} bold outlined stroke={5} x={20} width={520} bottom={24} align="center" shrink />
    </box>
    <box width={300} height={74}>
      <button name="btnGuide" kind="red" label="召唤" width={300} x={0} y={0} />
      <button name="btnClose" kind="wood" label="关闭" width={300} x={0} y={0} visible={false} />
    </box>
  </dialog>,
);
