/*
 * Lays out a dialog with four tabs for the grades, a grid of skills and a confirm button, and the
 * cell which that grid repeats. The tick takes no mouse events, so it cannot swallow a tap meant
 * for the skill.
 */
import { scene } from '#scene';

export default [
  scene(
    'bag/FuwenSkillSelect',
    <dialog title="选择技能" gap={18}>
      <tabs name="btnTab" kind="subtab" width={560} labels="初级,中级,高级,特级" />
      <list name="list" columns={4} rows={3} gap={12} empty="暂无技能">
        <node type="bag/SkillSelectItem" />
      </list>
      <text text="长按技能查看详情" kind="note" width={500} align="center" />
      <button name="btnSure" label="确认" width={280} />
    </dialog>,
  ),
  scene(
    'bag/SkillSelectItem',
    <box width={135} height={136}>
      <skill name="skill" x={24} y={4} />
      <picture name="imgSelect" src="grid/image_gou.png" x={90} y={60} width={36} height={36} mouseEnabled={false} />
      <text name="txtName" size={22} color="text" stroke={0} x={0} y={100} width={135} align="center" shrink />
    </box>,
  ),
];
