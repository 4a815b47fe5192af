/*
 * Lays out the screen that raises a crystal's level, with the player's means on top, old and new
 * side by side, then the costs and the buttons. Each `Crystal` piece brings a cell, a name and
 * attributes whose names end in its side, such as `cellOld`. The check starts hidden.
 */
import { scene } from '#scene';
import { Crystal } from './pieces';

export default scene(
  'heroSystem/ShuiJingUpPanel',
  <dialog title="饰品升级" gap={14}>
    <row width={576} justify="center" gap={20}>
      <money name="barZuanshi" type="ZUANSHI" />
      <money name="barItem" type="SHUIJING" />
    </row>
    <row gap={8}>
      <Crystal side="Old" />
      <picture src="ui/toward.png" />
      <Crystal side="New" />
    </row>
    <check name="btnSelect" label="保留属性" visible={false} />
    <row gap={10}>
      <text text="所需材料：" color="soft" />
      <costs name="costs" width={440} />
    </row>
    <row gap={24}>
      <button name="btnCk" kind="wood" label="极品预览" width={240} />
      <button name="btnUp" label="升级" width={260} />
    </row>
  </dialog>,
);
