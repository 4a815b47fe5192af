/*
 * Lays out the five layers of a cell as scenes of 110 by 110. Each puts its content into a `box`
 * that the timeline `ani1` enlarges and fades in, so that stacked layers can appear as one.
 */
import { scene } from '#scene';
import type { Content } from '#scene/jsx-runtime';

/**
 * Scale by key: it overshoots to 1.08 at 4 and settles at 1 by 7.
 */
const appear = { 0: 0.6, 4: 1.08, 7: 1 };

const Layer = ({ children }: { children?: Content }) => (
  <box width={110} height={110}>
    <box name="box" x={0} y={0} width={110} height={110} anchorX={0.5} anchorY={0.5}>
      {children}
    </box>
    <timeline name="ani1">
      <track node="box" ease="sineOut" scaleX={appear} scaleY={appear} alpha={{ 0: 0, 4: 1 }} />
    </timeline>
  </box>
);

export default [
  scene(
    'grid/GridBg',
    <Layer>
      <picture name="bg" x={0} y={0} width={110} height={110} />
    </Layer>,
  ),
  scene(
    'grid/GridIcon',
    <Layer>
      <picture name="imgIcon" x={55} y={55} anchorX={0.5} anchorY={0.5} />
    </Layer>,
  ),
  scene('grid/GridInfo', <Layer />),
  scene(
    'grid/GridLabel',
    <Layer>
      <text name="txtCount" x={8} y={82} width={94} align="right" size={22} bold visible={false} shrink />
    </Layer>,
  ),
  scene('grid/GridAnim', <Layer />),
];
