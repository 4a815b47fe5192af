/*
 * Lays out one hero's tile: his cell in a frame, a life bar with a text across it and a thinner
 * blue bar below, both 104 wide when full.
 */
import { scene } from '#scene';

export default scene(
  'copy/dilao/DiLaoHeroItem',
  <box width={124} height={166} mouseEnabled>
    <component type="ScaleButton" />
    <box name="box" ground="row" x={0} y={0} width={124} height={166} />
    <cell name="cell" x={12} y={8} scaleX={0.9} scaleY={0.9} />
    <bar name="hpBar" x={10} y={116} width={104} height={20} />
    <text name="txtHp" x={10} y={112} size={20} bold stroke={4} color="cream" width={104} align="center" />
    <bar name="bar" kind="blue" x={10} y={142} width={104} height={12} />
  </box>,
);
