/*
 * Lays out the rune chooser: tier filters beside the count of those chosen, the scrolling list,
 * and the button that confirms.
 */
import { scene } from '#scene';

export default scene(
  'smithy/FuwenSelectPanel',
  <dialog title="选择兵符">
    <row name="boxFilters" width={576} justify="between">
      <filters name="btnSubTab" by="grade" />
      <text name="txtCnt" bold width={200} align="right" sample="已选：5/5" shrink />
    </row>
    <scroll name="list" width={576} height={640} empty="暂无可用的兵符" />
    <button name="btnConfirm" kind="red" label="确认" width={300} />
  </dialog>,
);
