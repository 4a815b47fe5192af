/*
 * Lays out the hall: a backdrop, a top row with the tabs between two buttons, and boxPanel, into
 * which the chosen page goes. The dots are named in the order of the labels, and ValhallaMainPanel
 * pairs them by that order.
 */
import { scene } from '#scene';

export default scene(
  'valhalla/ValhallaMainPanel',
  <fullscreen head padding={0}>
    <box fill>
      <picture name="imgBg" src="valhalla/img_shenxiang.jpg" centerX={0} bottom={-160} width={720} height={1640} />
      <row x={14} right={14} y={10} height={64} justify="between">
        <button name="btnReturn" src="common/btn_fanhui.png" />
        <row ground="row" width={548} height={64} padding={0} justify="center">
          <tabs name="tab" kind="subtab" width={532} labels="雕像,共鸣,灵纹,珍奇阁" dots="iconRed1,iconRed2,iconRed3,iconRed4" />
        </row>
        <button name="btnRule" src="common/btn_wenhao.png" />
      </row>
      <box name="boxPanel" x={24} right={24} y={90} bottom={20} />
    </box>
  </fullscreen>,
);
