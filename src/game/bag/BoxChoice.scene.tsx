/*
 * Lays out the choices as a scroll, with a count stepper and exchange button.
 */
import { scene } from '#scene';

export default scene(
  'bag/BoxChoice',
  <dialog title="选择奖励" width={690} gap={20} padding={[64, 34, 38, 34]}>
    <scroll name="panelChoices" width={622} height={620} />
    <stepper name="numStep" />
    <button name="btnExchange" label="兑换" />
  </dialog>,
);
