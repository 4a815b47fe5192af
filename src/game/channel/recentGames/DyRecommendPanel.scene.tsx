/*
 * Lays out a dialog with two steps. Only the first is written here; imgGuide and txtStep are
 * filled in onShow, because they depend on the app.
 */
import { scene } from '#scene';

export default scene(
  'platform/DyRecommendPanel',
  <dialog title="再次相见" gap={18}>
    <text text="1.打开侧边栏" size={26} bold width={560} />
    <picture name="imgGuide" width={560} height={360} />
    <text name="txtStep" size={26} bold width={560} lines={2} valign="middle" />
    <actions>
      <button name="btnConfirm" label="立即前往" />
    </actions>
  </dialog>,
);
