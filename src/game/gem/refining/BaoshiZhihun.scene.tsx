/*
 * Lays out the dialog for recasting a gem soul: the current lines beside the recast ones, a lock
 * for each line, the price, and the buttons to recast and save.
 */
import { scene } from '#scene';
import { CostCell } from '../parts';

export default scene(
  'smithy/BaoshiZhihun',
  <dialog title="重铸宝石之魂" gap={16}>
    <row gap={16}>
      <column gap={12}>
        <heading text="当前" />
        <node type="smithy/SoulLine" name="soul1" line={1} sign="" />
        <node type="smithy/SoulLine" name="soul2" line={2} sign="" />
      </column>
      <column gap={12}>
        <heading text="重铸后" />
        <node type="smithy/SoulLine" name="soulNext1" line={1} sign="" />
        <node type="smithy/SoulLine" name="soulNext2" line={2} sign="" />
      </column>
    </row>
    <row gap={16}>
      <button name="lock1" kind="wood" small label="锁定属性" width={280}>
        <picture name="imgLock1" src="common/btn_unlock.png" x={5} centerY={0} width={40} height={40} />
      </button>
      <button name="lock2" kind="wood" small label="锁定战法" width={280}>
        <picture name="imgLock2" src="common/btn_unlock.png" x={5} centerY={0} width={40} height={40} />
      </button>
    </row>
    <row gap={40}>
      <CostCell cell="grid" text="txtCostCnt1" />
      <CostCell cell="grid2" text="txtNeedCnt1" />
    </row>
    <box width={560} height={74}>
      <row closes centerX={0} gap={24}>
        <button name="btnRemake" kind="red" label="重铸" width={260} />
        <button name="btnSave" kind="jade" label="保存" width={260} />
      </row>
    </box>
  </dialog>,
);
