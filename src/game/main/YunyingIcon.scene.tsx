/*
 * Lays out one event icon with picture, name plate, clock, red dot and badge, which `YunyingIcon`
 * fills and toggles by name. `boxAni` has no size and sits at the centre, as the origin for the
 * effects.
 */
import { scene } from '#scene';

export default scene(
  'main/YunyingIcon',
  <box width={84} height={108}>
    <component type="ScaleButton" quickClick={false} />
    <picture name="image" x={0} y={0} />
    <box name="boxAni" x={42} y={54} width={0} height={0} />
    <picture name="plate" src="main/nameplate.png" sizeGrid="0,12,0,12" centerX={0} y={83} />
    <text name="txtName" width={106} centerX={0} bottom={0} size={20} bold align="center" sample="福利" shrink />
    <picture name="clock" src="main/clock.png" sizeGrid="0,12,0,12" width={92} centerX={0} y={58}>
      <text name="txtTime" centerX={0} y={0} size={20} stroke={0} color="#bff3a4" align="center" sample="0" />
    </picture>
    <dot name="red" right={0} y={-4} />
    <picture name="badge" x={-10} y={-6} />
  </box>,
);
