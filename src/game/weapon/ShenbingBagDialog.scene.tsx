/*
 * Lays out the choice of a weapon: four tabs, in the order of the dialog's `grades`, above the
 * list of rows.
 */
import { scene } from '#scene';

export default scene(
  'shenbing/ShenbingBagDialog',
  <dialog title="选择神兵" gap={14}>
    <tabs name="tab" kind="subtab" width={576} labels="全部,神话,绝世,传说" />
    <list name="list" width={576} height={760} gap={10} empty="暂无神兵">
      <node type="shenbing/ShenbingBagItem" />
    </list>
  </dialog>,
);
