/*
 * Lays out the notice of a new feature with icon, title and description. There is no close button,
 * because a click on `box` itself leads on.
 */
import { scene } from '#scene';

export default scene(
  'rolelvup/SystemOpenPanel',
  <dialog name="box" title="新功能开启" close={false} width={560} gap={14} padding={[70, 42, 30, 42]}>
    <picture name="imgIcon" width={160} height={160} enter="grow" />
    <text name="txtName" kind="title" color="red" sample="登台拜将" align="center" />
    <text name="txtDesc" align="center" lines={3} />
    <text kind="note" text="点击任意处继续" />
  </dialog>,
);
