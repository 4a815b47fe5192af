/*
 * Lays out the screen on which a crystal gets other attributes, old and new side by side above the
 * costs. `btnChange2` lies over the same ground as `btnChange` and `btnKeep`, so either it or that
 * pair may be visible.
 */
import { scene } from '#scene';
import { Crystal } from './pieces';

export default scene(
  'heroSystem/ShuiJingChange',
  <dialog title="饰品转换" gap={14}>
    <money name="barItem" type="SHUIJING" />
    <row gap={8}>
      <Crystal side="Old" />
      <picture src="ui/toward.png" />
      <Crystal side="New" />
    </row>
    <row gap={10}>
      <text text="所需材料：" color="soft" />
      <costs name="costs" width={440} />
    </row>
    <box width={576} height={74}>
      <button name="btnChange2" kind="red" label="转换" width={300} centerX={0} />
      <button name="btnChange" kind="wood" label="再次转换" width={250} x={26} />
      <button name="btnKeep" kind="jade" label="保留新属性" width={250} right={26} />
    </box>
  </dialog>,
);
