/*
 * Lays out the page for making equipment. The box on top sets the material on the left against the
 * finished piece on the right, with the stock, the price and a stepper for the number; below are a
 * tab for each place, the recipes and the two buttons. The panel's code reaches these parts by
 * name, so a name changed here must change there too.
 */
import { scene } from '#scene';

/**
 * One dot for each tab, in the order of the labels; the panel lights dot i from the recipes of
 * place i.
 */
const dots = 'equip2Red0,equip2Red1,equip2Red2,equip2Red3';

export default scene(
  'smithy/SEquipPanel',
  <page on="sheet" width={672} height={1012}>
    <button name="btnRule" src="common/btn_wenhao.png" right={0} y={-62} />
    <box name="boxEquipNode" x={0} right={0} y={0} height={360}>
      <cell name="cellMaterial" x={124} y={70} />
      <text name="txtMaterial" size={22} bold outlined x={64} y={30} width={230} align="center" shrink />
      <progress name="barEquipGrid1" x={126} y={192} width={106} />
      <text name="txtEquipGrid1Cnt" bold outlined x={64} y={218} width={230} align="center" sample="7/6" />
      <cell name="cellEquip" x={438} y={70} />
      <text name="txtEquip" size={22} bold outlined x={378} y={30} width={230} align="center" shrink />
      <row closes gap={6} centerX={157} y={206}>
        <picture name="equipCost" src="equipment/101.png" width={32} height={32} />
        <text name="txtEquipPrice" bold outlined sample="10.00万" />
      </row>
      <stepper name="stepper" centerX={0} y={284} />
    </box>
    <column x={0} right={0} y={376} bottom={0} gap={14}>
      <tabs name="tabEquit" kind="subtab" width={640} labels="武器,护甲,战靴,佩物" dots={dots} />
      <scroll name="list" fill width={672} empty="暂无可合成的装备" />
      <row gap={24}>
        <button name="btnAutoHecheng" kind="wood" label="一键合成" width={240} />
        <button name="btnHecheng" kind="red" width={320} label="合成" />
      </row>
    </column>
  </page>,
);
