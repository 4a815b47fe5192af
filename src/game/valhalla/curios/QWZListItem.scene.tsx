/*
 * Lays out the cell of one curio, 130 by 172. The three effect boxes have no size and sit at (65,
 * 63), the centre of both icon and frame (17 + 96 / 2 and 15 + 96 / 2), so effects played at 0, 0
 * are centred.
 */
import { scene } from '#scene';

export default scene(
  'valhalla/QwzItem',
  <box width={130} height={172}>
    <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={130} height={172} />
    <picture name="imgFrame" x={10} y={8} width={110} height={110} />
    <picture name="imgIcon" x={17} y={15} width={96} height={96} />
    <box name="boxEffect" x={65} y={63} width={0} height={0} />
    <box name="box_spine1" x={65} y={63} width={0} height={0} />
    <box name="box_spine2" x={65} y={63} width={0} height={0} />
    <box name="box_star" x={5} y={106} width={120} height={24} />
    <head name="head" x={78} y={0} scaleX={0.48} scaleY={0.48} />
    <text name="txtName" size={20} bold color="text" stroke={0} x={3} y={134} width={124} align="center" shrink sample="和氏璧" />
    <dot name="iconRed" right={-4} y={-6} visible={false} />
  </box>,
);
