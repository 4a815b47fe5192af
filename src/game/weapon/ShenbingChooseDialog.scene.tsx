/*
 * Lays out the choice of a hero: a scroll area that the picker fills, above the buttons to go back
 * and to confirm.
 */
import { scene } from '#scene';

export default scene(
  'shenbing/ShenbingChooseDialog',
  <dialog title="选择武将" gap={18}>
    <scroll name="list" width={540} height={600} empty="暂无武将" />
    <row gap={24}>
      <button name="btnBack" label="返回" width={220} />
      <button name="btnSure" kind="red" label="确认" width={260} />
    </row>
  </dialog>,
);
