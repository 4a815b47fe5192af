/*
 * Lays out the celebration of received rewards as a page with its own background instead of a
 * dialog frame. At each opening the class stacks the parts and sets the heights of the scroll and
 * of `bg`, so the heights given here do not last.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/RewardCommonPanel',
  <page>
    <box name="box" centerX={0} centerY={0} width={720} height={560} mouseEnabled>
      <picture src="commonpanel/rays.png" x={0} y={-210} />
      <picture name="bg" src="common/bg_alert4.png" sizeGrid="40,0,40,0" x={0} y={0} width={720} height={560} />
      <box name="boxTitle" y={-48} width={720} height={96}>
        <picture name="imgTitle" />
      </box>
      <text name="txtDesc" y={56} width={640} lines={1} align="center" size={22} color="#ffe2a0" />
      <scroll name="panel" y={90} width={660} height={130} />
      <button name="btnGuide" label="确认" y={300} />
    </box>
  </page>,
);
