/*
 * Lays out one level of the preview: level and bonus above, the skill with its name and text
 * below. The height of 172 is the least; EquipSoulPreviewItem stretches row and background for
 * longer texts.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/equip/EquipSoulPreviewItem',
  <box width={576} height={172}>
    <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={576} height={172} />
    <text name="txtLv" bold stroke={0} color="text" x={20} y={16} width={250} shrink sample="铸魂10级" />
    <text name="txtUp" bold stroke={0} color="jade" x={300} y={16} width={250} align="right" sample="+100%" />
    <skill name="skill" x={20} y={60} />
    <text name="txtName" bold stroke={0} color="text" x={130} y={58} width={420} shrink sample="技能" />
    <rich name="txtDesc" size={22} color="soft" x={130} y={94} width={400} />
  </box>,
);
