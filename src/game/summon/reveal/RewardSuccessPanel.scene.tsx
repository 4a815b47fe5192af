/*
 * Lays out the results screen: title, scrolling list and two alternative sets of buttons, which
 * RewardSuccessPanel switches by caller and price.
 */
import { scene } from '#scene';

/**
 * boxGathering stands outside box because the opening effect plays in it while box is hidden. The
 * buttons have a container apart from the cost, so the cost can show during the reveal and the
 * buttons only after it. boxAgain and boxOk share the lower edge; at most one is visible.
 */
export default scene(
  'commonpanel/RewardSuccessPanel',
  <page>
    <box name="box" centerX={0} centerY={0} width={720} height={760} mouseEnabled>
      <picture src="commonpanel/rays.png" x={0} y={-110} />
      <picture name="bg" src="common/bg_alert4.png" sizeGrid="40,0,40,0" x={0} y={100} width={720} height={510} />
      <box name="boxTitle" x={0} y={0} width={720} height={180} />
      <picture name="imgTitle" src="cn/commonpanel/font_gongxihuode.png" centerX={0} y={60} enter="grow" />
      <scroll name="panel" x={0} y={176} width={720} height={410} />
      <button name="btnClose" src="common/btn_close.png" x={640} y={70} />
      <column name="boxAgain" x={60} y={616} width={600} gap={12}>
        <row gap={8} height={44}>
          <picture name="imgCost" width={44} height={44} />
          <text name="txtCost" size={28} bold sample="100" />
        </row>
        <row width={600} gap={30} name="boxAgainButtons">
          <button name="btnOkAgain" kind="wood" label="确定" fill />
          <button name="btnAgain" kind="red" label="再许愿十次" fill />
        </row>
      </column>
      <row name="boxOk" x={0} y={672} width={720} justify="center">
        <button name="btnOk" label="确定" />
      </row>
    </box>
    <box name="boxGathering" centerX={0} centerY={-100} width={0} height={0} />
  </page>,
);
