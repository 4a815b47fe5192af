/*
 * Lays out the selection dialog: a scrolling list with a text for an empty one, above the confirm
 * button.
 */
import { scene } from '#scene';

export default scene(
  'smithy/peishi/YuPeiSelectPanel',
  <dialog title="选择佩玉" gap={18}>
    <scroll name="list" width={540} height={560} empty="暂无已强化的佩玉" />
    <button name="btnSure" label="确认" width={280} />
  </dialog>,
);
