/*
 * Lays out a title: its picture, a box without size for the effect, and the name centred across.
 */
import { scene } from '#scene';

export default scene(
  'component/Chenghao',
  <box width={240} height={116}>
    <box name="boxMagic" x={120} y={0} width={0} height={0} />
    <picture name="imgTitle" x={0} y={0} width={240} height={116} />
    <text name="txtTitle" x={0} y={70} width={240} align="center" size={24} bold sample="主公" />
  </box>,
);
