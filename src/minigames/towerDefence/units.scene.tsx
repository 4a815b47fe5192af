/*
 * Describes two prefabs as trees of nodes, each with a root box that carries one component. The
 * component gets its nodes through `ref`, and each ref repeats the `name` of a node in the same
 * scene, so the two must be renamed together. The first root is 100 by 130 and its children are
 * placed from its corner, while the second has no size and its children are placed around its zero
 * point.
 */
import { ref, scene } from '#scene';

/**
 * Children are centred by hand. `text_name` is 120 wide at x -10, so it spans -10 to 110 around
 * 50, the figure's x. In the second prefab the middle is 0: `progress` runs from -30 to 30.
 */
export default [
  // He stands on the middle of its lower edge.
  scene(
    'MiniGame/Prefabs/box_hero',
    <box width={100} height={130}>
      <component
        type="HeroControl"
        box_spine={ref('box_spine')}
        text_name={ref('text_name')}
        text_level={ref('text_level')}
        range={ref('range')}
      />
      <box name="range" x={0} y={0} width={0} height={0} visible={false} />
      {/* His figure is made for battles, where it fills the field. */}
      <box x={50} y={124} width={0} height={0} scaleX={0.52} scaleY={0.52}>
        <box name="box_spine" x={0} y={0} width={0} height={0} />
      </box>
      <text
        name="text_level"
        size={20}
        bold
        outlined
        align="center"
        width={120}
        x={-10}
        y={-42}
        anchorX={0.5}
        anchorY={0.5}
        sample="LV 5"
      />
      <text name="text_name" size={20} bold outlined align="center" width={120} x={-10} y={132} sample="花照影" />
    </box>,
  ),
  // The point where he stands.
  scene(
    'MiniGame/Prefabs/box_dogface',
    <box width={0} height={0}>
      <component
        type="DogfaceControl"
        box_spine={ref('box_spine')}
        progress={ref('progress')}
        box_hit={ref('box_hit')}
        hit={ref('hit')}
        gain={ref('gain')}
      />
      <box name="box_spine" x={0} y={-44} width={0} height={0} />
      <progress name="progress" kind="red" x={-30} y={-104} width={60} height={10} />
      <box name="box_hit" x={0} y={-46} width={0} height={0} visible={false}>
        <node type="FrameAnimation" name="hit" x={0} y={0} width={0} height={0} url="res/image/com/config/MiniGame/Ani/hit.ani" />
      </box>
      <text
        name="gain"
        size={26}
        bold
        outlined
        color="#ffe27a"
        align="center"
        width={80}
        x={-40}
        y={-110}
        sample="+8"
        visible={false}
      />
    </box>,
  ),
];
