/*
 * Lays out the statue's tab: the figure on its pedestal with the level in the upper part, and a
 * sheet with attributes and costs below. The sheet is 450 high and the upper box ends 470 above
 * the bottom, which leaves a gap of 20 between them. The notice of the full level and boxUp share
 * one box, so the panel's code must show just one of them at a time; the notice starts hidden.
 */
import { scene } from '#scene';

export default scene(
  'valhalla/ValhallaShengxiangPanel',
  <page width={672} height={1070}>
    <box name="boxHall" x={0} right={0} y={0} bottom={470}>
      <picture src="valhalla/pedestal.png" centerX={0} bottom={0} width={420} height={170} />
      <figure name="roleUI" centerX={0} bottom={96} width={300} height={420} size={1.3} shadow={false} gray />
      <row ground="pill" centerX={0} bottom={14} width={190} height={50} justify="center">
        <text name="txtLv" size={28} bold width={140} align="center" sample="Lv.100" />
      </row>
    </box>
    <column ground="paper" x={0} right={0} bottom={0} height={450} justify="between" padding={[24, 24, 26, 24]}>
      <column ground="inset" width={620} height={122} justify="center">
        <attrs name="attrs" columns={2} count={4} width={588} size={22} />
      </column>
      <box width={620} height={266}>
        <text name="txtFull" kind="heading" text="雕像已满级" color="gold" centerX={0} centerY={0} visible={false} />
        <column name="boxUp" fill justify="between">
          <row gap={60}>
            <box width={200} height={160}>
              <cell name="needItem" x={45} y={4} />
              <text name="txtCnt" size={22} bold x={0} y={126} width={200} align="center" shrink sample="100/200" />
            </box>
            <box width={200} height={160}>
              <cell name="costItem" x={45} y={4} />
              <text name="txtCost" size={22} bold x={0} y={126} width={200} align="center" shrink sample="100/200" />
            </box>
          </row>
          <button name="btnUp" kind="red" label="升级" width={320} />
        </column>
      </box>
    </column>
  </page>,
);
