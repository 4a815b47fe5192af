/*
 * Lays out one reward cell, with centred text under it that shrinks to fit.
 */
import { scene } from '#scene';

export default scene(
  'yuying/DayCell',
  <box width={116} height={140}>
    <cell name="cell" x={3} y={4} />
    <text name="txtDay" size={20} color="text" stroke={0} y={115} width={116} align="center" shrink sample="累计30天" />
  </box>,
);
