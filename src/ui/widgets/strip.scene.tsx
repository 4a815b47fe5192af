/*
 * Lays out a strip of heroes that scrolls between two arrows. Five cells fit into the list: 5 *
 * 102 + 4 * 4 = 526 of its 528.
 */
import { scene } from '#scene';

export default scene(
  'component/HeroStrip',
  <box width={660} height={120}>
    <button name="btnLeft" src="ui/left.png" x={0} y={26} />
    <list name="list" horizontal gap={4} x={66} y={0} width={528} height={120}>
      <box width={102} height={120}>
        <cell name="cell" x={3} y={12} scaleX={0.87} scaleY={0.87} />
        <picture name="frame" src="ui/chosen.png" sizeGrid="24,24,24,24" x={-4} y={5} width={110} height={110} />
      </box>
    </list>
    <button name="btnRight" src="ui/right.png" right={0} y={26} />
  </box>,
);
