/*
 * Lays out one tile of 184 by 140: a skill icon above a name that shrinks to fit, with a frame and
 * a corner mark that the code shows or hides.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/tactics/GraspSkillItem',
  <box width={184} height={140} mouseEnabled>
    <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={184} height={140} />
    <picture name="imgChosen" src="tactics/chosen.png" sizeGrid="20,20,20,20" x={0} y={0} width={184} height={140} />
    <skill name="skill" x={48} y={10} />
    <text name="txtName" size={22} bold stroke={0} x={8} y={102} width={168} align="center" shrink />
    <picture name="imgTuijian" src="tactics/advised.png" x={4} y={4} />
  </box>,
);
