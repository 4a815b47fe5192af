/*
 * Lays out the offer page and, as a scene of its own, one row of its reward list. The list names
 * its rows by the path yuying/superfirstcharge/SuperFirstChargeItem, so that string and the second
 * scene's path must change together. Named elements are what code reaches through ui, as the tests
 * do with list, pay and txtTip. In a row the closed label and the claim button share one centre
 * and would overlap if both were visible.
 */
import { scene } from '#scene';

export default [
  scene(
    'yuying/superfirstcharge/FirstChargePage',
    <page on="dialog" width={628} height={760}>
      <box width={628} height={760}>
        <picture src="superfirstcharge/stage.jpg" x={0} y={0} width={628} height={300} />
        <figure name="figure" x={60} y={20} width={240} height={262} size={0.6} />
        <column x={330} y={40} width={280} gap={14}>
          <row ground="pill">
            <text name="txtKind" size={22} width={90} align="center" shrink />
          </row>
          <text name="txtPrize" size={34} bold outlined color="#ffe27a" width={270} align="center" shrink />
          <text name="txtTip" size={22} outlined width={270} lines={2} align="center" text="第一份礼，最为划算！" />
        </column>
        <list name="list" x={0} y={314} width={628} rows={3} gap={8}>
          <node type="yuying/superfirstcharge/SuperFirstChargeItem" />
        </list>
        <pay name="pay" scaleX={1.2} scaleY={1.2} centerX={0} bottom={0} />
      </box>
    </page>,
  ),
  scene(
    'yuying/superfirstcharge/SuperFirstChargeItem',
    <row ground="row" width={628} height={110} gap={12}>
      <text name="txtDay" bold width={90} align="center" shrink />
      <rewards name="rewards" width={320} height={76} />
      <box width={160} height={76}>
        <text name="txtClosed" color="soft" centerX={0} centerY={0} text="未激活" />
        <claim name="claim" centerX={0} centerY={0} />
      </box>
    </row>,
  ),
];
