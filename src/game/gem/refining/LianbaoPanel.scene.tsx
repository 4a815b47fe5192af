/*
 * Lays out the refining tab: the heroes on top, the treasure between its four holes, its level,
 * and below them the panes that LianbaoPanel.ts switches between. One pane is for raising the
 * level, one for the gem soul, and one for a treasure that is still to be opened. They share the
 * lower part of the sheet, so showPanes has to leave just one of the three visible. The names in a
 * hole are built from its number: hole 1 gives hole1, spAtr1 and txtAtr1, which the panel keeps at
 * index 0.
 */
import { scene } from '#scene';
import { CostCell } from '../parts';

/** A hole of the treasure, with what its gem brings. */
const Hole = ({ hole, x, y }: { hole: number; x: number; y: number }) => (
  <box x={x} y={y} width={160} height={148}>
    <slot name={`hole${hole}`} x={25} y={0} />
    <row name={`spAtr${hole}`} ground="pill" x={0} y={112} width={160} height={32} padding={[0, 8, 0, 8]} justify="center">
      <text name={`txtAtr${hole}`} size={20} width={144} align="center" shrink sample="生命加成+2.8%" />
    </row>
  </box>
);

/**
 * The attribute box ends at 512 + 162 = 674, so the panes that start at 690 can stand below it.
 * spBaoshi starts at 512 as well and would lie over the box, which is therefore hidden while the
 * gems are on view. boxFullLv covers the same area as spLbCost and takes its place when there is
 * no next level. The labels of tabType must keep their order, as the panel knows the tabs by
 * index.
 */
export default scene(
  'smithy/LianbaoPanel',
  <page on="sheet" width={672} height={1076}>
    <strip name="heroList" x={6} y={-6} />
    <Hole hole={1} x={20} y={112} />
    <Hole hole={2} x={492} y={112} />
    <Hole hole={3} x={20} y={272} />
    <Hole hole={4} x={492} y={272} />
    <slot name="cellTreasure" x={281} y={164} />
    <text name="txtWenHao" text="?" size={56} bold outlined width={110} align="center" x={281} y={186} />
    <row name="imgLianbaoLv" ground="pill" centerX={0} y={302} width={284} height={48} justify="center">
      <text name="txtLv" bold size={26} width={230} align="center" sample="炼宝等级28/24" shrink />
    </row>
    <button name="btnRule" src="common/btn_wenhao.png" right={0} y={446} />
    <tabs name="tabType" kind="subtab" x={16} y={444} width={400} labels="炼宝,宝石" />

    <column name="boxAttr" ground="inset" x={16} y={512} width={640} height={162} justify="center">
      <scroll width={600} height={132}>
        <attrs name="listAttr" count={3} width={600} />
      </scroll>
    </column>
    <column name="spLianbao" x={16} right={16} y={690} bottom={0} gap={16}>
      <box width={640} height={184}>
        <row name="spLbCost" ground="inset" x={0} y={0} width={640} height={184} gap={40} justify="center">
          <CostCell cell="CostGrid1" text="txtCostCnt1" />
          <CostCell cell="CostGrid2" text="txtNeedCnt1" />
        </row>
        <row name="boxFullLv" ground="inset" x={0} y={0} width={640} height={184} justify="center" visible={false}>
          <text text="已达最高等级" bold size={28} color="gold" width={400} align="center" shrink />
        </row>
      </box>
      <box fill />
      <box width={640} height={80}>
        <row closes centerX={0} gap={24}>
          <button name="btnReset" kind="wood" label="重置" width={240} />
          <button name="btnUpgrade" kind="red" label="升级" width={320}>
            <dot name="redBtnStrength" visible={false} />
          </button>
        </row>
      </box>
    </column>

    <column name="spBaoshi" x={16} right={16} y={512} bottom={0} gap={16} visible={false}>
      <row gap={24}>
        <node type="smithy/SoulLine" name="soul1" line={1} />
        <node type="smithy/SoulLine" name="soul2" line={2} />
      </row>
      <text kind="note" text="孔中宝石的形状与数量相合，宝石之魂便会生效" width={620} align="center" shrink />
      <box fill />
      <row gap={24}>
        <button name="btnPre" kind="wood" label="预览" width={240} />
        <button name="btnRemake" kind="red" label="重铸" width={320} />
      </row>
    </column>

    <column name="spUnlock" x={16} right={16} y={690} bottom={0} gap={16} visible={false}>
      <row ground="inset" width={640} height={184} gap={30} justify="center">
        <cell name="gridUnlockCost" />
        <column align="start" gap={8}>
          <text text="开启炼宝" bold size={28} width={380} shrink />
          <text kind="note" text="开启后可提升炼宝等级，并在宝物上镶嵌宝石" width={380} lines={2} />
        </column>
      </row>
      <box fill />
      <button name="btnUnlock" kind="red" label="开启" width={320} />
    </column>
  </page>,
);
