import { scene } from '#scene';

export default scene(
  'fcm/FcmPanel',
  <dialog title="健康游戏提示" close={false} width={620} gap={32}>
    <text name="txtContent" size={26} align="center" lines={4} />
    <button name="btnConfirm">
      <text name="imgFont" text="立即认证" />
    </button>
  </dialog>,
);
