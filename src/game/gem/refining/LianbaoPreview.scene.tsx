/*
 * Lays out a dialog with two headed parts: a scrolling list of ten attribute places in two
 * columns, and a grid of skill cells, four across and two down, whose named parts are filled cell
 * by cell.
 */
import { scene } from '#scene';

export default scene(
  'smithy/LianbaoPreview',
  <dialog title="宝石之魂预览">
    <heading text="属性之魂" />
    <column ground="inset" width={576}>
      <scroll width={540} height={220}>
        <attrs name="listAttr" columns={2} count={10} width={540} />
      </scroll>
    </column>
    <heading text="战法之魂" />
    <list name="listSkill" columns={4} rows={2} gap={8} width={560}>
      <box width={134} height={132}>
        <skill name="grid" x={23} y={6} />
        <text name="txtname" size={22} x={0} y={98} width={134} align="center" shrink />
      </box>
    </list>
  </dialog>,
);
