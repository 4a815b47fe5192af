/*
 * Lays out a button with a caption and an arrow and, over it, a hidden 720 by 1280 box that takes
 * the mouse and holds the options. The list starts 16 inside its paper ground and is 32 smaller
 * (232 - 32 = 200), so the two sizes go together.
 */
import { scene } from '#scene';

export default scene(
  'component/DropDown',
  <box width={200} height={64}>
    <button name="btn" small kind="wood" x={0} y={0} width={200}>
      <text name="txt" x={16} y={16} width={136} size={22} align="center" sample="默认排序" shrink />
      <picture name="arrow" src="ui/down.png" right={18} y={22} anchorY={0.5} />
    </button>
    <box name="boxOptions" x={0} y={0} width={720} height={1280} visible={false} mouseEnabled>
      <picture name="ground" src="ui/paper.png" sizeGrid="26,26,30,26" x={0} y={0} width={232} height={232} mouseEnabled />
      <list name="list" x={16} y={16} width={200} height={200} gap={8}>
        <box width={200} height={64}>
          <button name="btnOption" small kind="wood" label="默认" x={0} y={0} width={200} />
        </box>
      </list>
    </box>
  </box>,
);
