/*
 * Lays out the scrolling list of skill levels. Its sizes work with SkillPreviewPanel, which spaces
 * the rows by the longest text and moves imgLine below each description, so 120 here is only a
 * starting height.
 */
import { scene } from '#scene';

export default scene(
  'tip/SkillPreviewPanel',
  <dialog title="技能预览" width={680}>
    <list name="listSkills" height={820} width={596}>
      <box width={596} height={178}>
        <skill name="grid" x={4} y={8} scaleX={0.8} scaleY={0.8} />
        <text name="txtName" x={90} y={6} width={200} bold shrink sample="青龙偃月斩" />
        <text name="txtLv" x={300} y={8} width={70} size={22} sample="10级" />
        <text name="txtLock" x={374} y={8} width={220} size={22} align="right" color="soft" shrink sample="(武将15星激活)" />
        <rich name="txtDesc" x={90} y={42} width={504} size={20} lines={3} leading={5} />
        <line name="imgLine" x={0} y={120} width={596} />
      </box>
    </list>
  </dialog>,
);
