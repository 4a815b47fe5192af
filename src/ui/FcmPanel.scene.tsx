/*
 * Lays out the dialog that FcmPanel fills: a text of three lines above the one button that answers
 * it.
 */
import { scene } from '#scene';

export default scene(
  'fcm/FcmPanel',
  <dialog title="健康游戏提示" close={false} gap={24}>
    <box width={576} height={130}>
      <text name="txtContent" size={26} align="center" lines={3} leading={10} centerY={0} width={576} />
    </box>
    <button name="btnConfirm">
      <text name="imgFont" text="立即认证" />
    </button>
  </dialog>,
);
