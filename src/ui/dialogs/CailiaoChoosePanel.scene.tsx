/*
 * Lays out the hero chooser: a row with the chosen and the needed number, which the class hides
 * unless asked for it, the scroll that its picker is built on, and the buttons.
 */
import { scene } from '#scene';

export default scene(
  'dianjiangtai/CailiaoChoosePanel',
  <dialog name="box" title="选择武将" close={false} gap={16} padding={[64, 30, 40, 30]}>
    <row name="imgCnt" ground="inset" gap={6} justify="center" width={300}>
      <text text="已选" color="soft" />
      <text name="txtCur" bold color="jade" width={40} align="right" sample="0" />
      <text name="txtNeed" bold width={60} sample="/0" />
    </row>
    <scroll name="heroPanel" height={506} empty="暂无可选的武将" />
    <actions name="boxButtons">
      <button name="btnBack" kind="wood" label="返回" />
      <button name="btnSure" label="确认" />
    </actions>
  </dialog>,
);
