/*
 * Lays out the record button. Picture, clock and caption share one box, so they are dragged and
 * hidden together; the box stays hidden until showBtnVideo finds the level high enough.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/GameMaskPanel',
  <page width={720} height={1280} mouseThrough>
    <box name="btnVideo" x={12} y={620} width={120} height={150} visible={false}>
      <picture name="imgIcon" src="video/luzhi.png" x={16} y={0} width={88} height={88} />
      <text name="txtTime" size={22} bold outlined text="00:00" y={88} width={120} align="center" />
      <text name="txtDesc" size={20} outlined text="录制精彩" y={116} width={120} align="center" shrink />
    </box>
  </page>,
);
