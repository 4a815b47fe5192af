/*
 * Lays out the preview of what smelting returns: a list of cells between a note and two buttons,
 * one to cancel and one to go on.
 */
import { scene } from '#scene';

export default scene(
  'smithy/peishi/YuPeiBackPanel',
  <dialog title="熔炼预览" gap={18}>
    <text text="熔炼后可获得" kind="note" />
    <column ground="inset" width={560} height={310} justify="center">
      <scroll name="list" width={528} height={286} />
    </column>
    <row gap={24}>
      <button name="btnCancle" label="取消" width={220} />
      <button name="btnSure" kind="red" label="熔炼" width={260} />
    </row>
  </dialog>,
);
