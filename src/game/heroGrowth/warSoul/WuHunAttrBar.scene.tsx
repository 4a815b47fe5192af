/*
 * Lays out one line of 281 by 38: the mark of a level, then the name and value of its bonus.
 */
import { scene } from '#scene';
import { Mark } from './pieces';

export default scene(
  'heroSystem/WuHunAttrBar',
  <box width={281} height={38}>
    <Mark image="imgIndex" label="txtIndex" x={0} y={1} />
    <text name="txtName" size={22} x={60} centerY={0} stroke={0} color="soft" />
    <text name="txtValue" size={22} x={180} centerY={0} bold stroke={0} color="text" />
  </box>,
);
