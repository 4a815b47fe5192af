/*
 * Lays out the skill list: four grade tabs above a grid of five by five cells.
 */
import { scene } from '#scene';

/**
 * Tab positions count from 0, grades from 1.
 */
export default scene(
  'smithy/FuwenSkillPanel',
  <dialog title="兵符技能">
    <tabs name="btnTab" kind="subtab" width={560} labels="初级,中级,高级,特级" />
    <list name="list" columns={5} rows={5} gap={10} empty="暂无技能">
      <box width={106} height={132}>
        <skill name="skill" x={9} y={4} />
        <text name="txtName" size={22} x={0} y={98} width={106} align="center" shrink />
      </box>
    </list>
  </dialog>,
);
