/*
 * Lays out the cell that Grid fills, with the hero's frame and the ground of the count hidden
 * until code shows them.
 */
import { scene } from '#scene';

/**
 * Grows past full size at key 4 and settles at key 7, the one `Grid.clear` passes to `stop`.
 */
const appear = { 0: 0.6, 4: 1.08, 7: 1 };

export default scene(
  'grid/Grid',
  <box width={110} height={110}>
    <box name="box" x={0} y={0} width={110} height={110} anchorX={0.5} anchorY={0.5}>
      <picture name="bg" x={0} y={0} />
      <picture name="imgIcon" x={55} y={55} anchorX={0.5} anchorY={0.5} />
      <picture name="bgUpper" src="grid/frame_hero.png" x={0} y={0} visible={false} />
      <picture name="countBg" src="grid/frame_shuliang.png" x={1} y={84} visible={false} />
      <text name="txtCount" x={10} y={83} width={90} align="right" size={20} bold sample="0" shrink />
    </box>
    <timeline name="ani1">
      <track node="box" ease="sineOut" scaleX={appear} scaleY={appear} alpha={{ 0: 0, 4: 1 }} />
    </timeline>
  </box>,
);
