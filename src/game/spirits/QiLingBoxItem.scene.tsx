/*
 * Lays out one place for a spirit: the slot on top, and below it a pill with a single attribute.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/qiling/QiLingBoxItem',
  <box width={180} height={176} mouseEnabled>
    <slot name="slot" x={35} y={0} />
    <picture name="boxAttr" src="ui/pill.png" sizeGrid="0,30,0,30" x={0} y={128} width={180} height={40}>
      <text name="txtAttr" size={22} bold color="cream" centerX={0} centerY={0} width={164} align="center" shrink />
    </picture>
  </box>,
);
