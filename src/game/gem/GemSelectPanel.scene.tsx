/*
 * Lays out the gem chooser: filters by grade, a scrolling list and a button to confirm.
 */
import { scene } from '#scene';

export default scene(
  'smithy/GemSelectPanel',
  <dialog title="选择宝石">
    <row width={576}>
      <filters name="btnSubTab" by="grade" />
    </row>
    <scroll name="list" width={576} height={640} empty="暂无宝石" />
    <button name="btnConfirm" kind="red" label="确认" width={300} />
  </dialog>,
);
