/*
 * Lays out a button for claiming a reward and a box that stands for one reward. In the first, two
 * buttons and a stamp share one place, because ClaimButton shows just one of them for a given
 * state.
 */
import { scene } from '#scene';

export default [
  scene(
    'component/ClaimButton',
    <box width={136} height={76}>
      <button name="btnGo" kind="wood" small width={136} label="前往" />
      <button name="btnGet" kind="jade" small width={136} label="领取">
        <dot name="red" />
      </button>
      <picture name="imgTaken" src="cn/common/img_yilingqu.png" />
    </box>,
  ),
  scene(
    'component/RewardBox',
    <box width={96} height={118}>
      <box name="boxGlow" centerX={0} y={48} width={0} height={0} />
      <picture name="imgBox" src="seventarget/img_chest00.png" x={10} y={10} anchorX={0.5} anchorY={0.5} />
      <dot name="red" right={2} y={2} />
      <text name="txtNeed" size={20} bold y={90} width={96} align="center" shrink />
    </box>,
  ),
];
