/*
 * Lays out a small god card: background, head, level, a box that the code fills with stars, and a
 * red dot.
 */
import { scene } from '#scene';

export default scene(
  'god/GodItem',
  <box width={120} height={122}>
    <picture name="imgBg" src="god/sx_txbg_2.png" x={4} y={0} width={112} height={112} />
    <picture name="imgHead" x={12} y={8} width={96} height={96} />
    <text name="txtLv" size={20} bold x={10} y={4} outlined sample="80级" />
    <box name="boxStar" x={9} y={100} width={103} height={20} />
    <dot name="imgRed" right={-2} y={-6} visible={false} />
  </box>,
);
