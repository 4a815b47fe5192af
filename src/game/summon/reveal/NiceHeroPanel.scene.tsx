/*
 * Lays out the full-size presentation of one hero: backdrop, figure, name and camp, with a hint to
 * tap anywhere. NiceHeroPanel fills the named nodes, animates them and listens for the tap on box.
 */
import { scene } from '#scene';

/**
 * The figure is anchored at the middle of its lower edge, so it grows upwards while its feet stay
 * put.
 */
export default scene(
  'commonpanel/NiceHeroPanel',
  <page>
    <picture src="nicehero/wjzs_bg1.png" centerX={0} centerY={0} width={720} height={1700} />
    <box name="box" centerX={0} centerY={0} width={720} height={1280} mouseEnabled>
      <figure name="role" x={210} y={420} width={300} height={560} anchorX={0.5} anchorY={1} size={1} />
      <picture src="nicehero/wjzs_bg2.png" x={0} y={970} />
      <text
        name="txtName"
        x={160}
        y={992}
        width={400}
        height={76}
        anchorX={0.5}
        anchorY={0.5}
        align="center"
        size={60}
        bold
        color="#ffe27a"
        stroke={9}
        shrink
      />
      <box name="boxCamp" x={56} y={930} width={64} height={64} anchorX={0.5} anchorY={0.5}>
        <picture name="imgCamp" x={0} y={0} width={64} height={64} />
        <text name="txtCamp" x={70} width={96} centerY={0} size={30} bold shrink />
      </box>
      <text text="点击任意处继续" x={0} y={1130} width={720} align="center" size={22} color="#e0c796" />
    </box>
  </page>,
);
