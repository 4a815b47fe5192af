/*
 * Lays out the page of the egg event, its single egg and its two dialogs, as scenes on which the
 * classes of the same names build. A name given here is how the code reaches a node: ui.btnAll and
 * ui.list in the panel, this.egg and this.grid in the egg, or the fields of a list row in a
 * renderHandler. Renaming one therefore means changing the class too. The panel places its eggs by
 * the type quanmin/QMHappyEggItem, which registerNode ties to the class, so that module has to be
 * loaded before the panel is built.
 */
import { scene } from '#scene';
import { Backdrop, Held } from '../stage';

/**
 * Several numbers here hang together. The eggs stand in two rows of four, 167 apart and 206 down:
 * place 6 is at 167, 206, and the last column ends at 501 + 150 = 651 of 652. The shelves are 206
 * apart too, to stay under both rows. The bar's width of 104 equals BAR in the panel, which sets
 * the width from there. The two tabs share one spot, as only one is visible at a time. The broken
 * shell starts hidden, and setData swaps it with the egg. imgHammer and imgCost name no picture,
 * as render sets their icons.
 */
export default [
  scene(
    'quanmin/QMHappyEggItem',
    <box width={150} height={172}>
      <picture src="quanmin/stand.png" x={0} y={112} />
      <picture name="broken" src="quanmin/broken.png" x={5} y={62} visible={false} />
      <cell name="grid" x={25} y={-2} scaleX={0.9} scaleY={0.9} />
      <picture name="egg" src="quanmin/egg.png" x={19} y={-6} anchorX={0.5} anchorY={1} />
      <text name="txt" text="点击砸开" x={0} y={142} width={150} size={20} bold align="center" shrink />
    </box>,
  ),

  scene(
    'quanmin/QMHappyEggPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="quanmin/BG_zajindan.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <row gap={10}>
            <button name="btnGailv" src="summon/odds.png" />
            <button name="btnPreview" src="summon/wheel/rare.png" />
          </row>
          <row ground="pill">
            <text name="txt" text="惊喜不断，奖励收益超过300%" size={24} bold color="#ffe27a" width={340} align="center" shrink />
          </row>
          <button name="btnBox" src="quanmin/box.png">
            <dot name="boxRed" visible={false} />
          </button>
        </row>
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} right={0} y={70} height={60} />
        <row x={6} right={16} y={76} justify="between">
          <row gap={8}>
            <Held icon="imgHammer" count="txtCnt1" width={80} />
            <text name="txtTime" size={20} color="#8fdc78" width={170} shrink />
          </row>
          <row gap={10}>
            <text name="txtCnt2" size={22} bold color="#fff4d8" width={160} align="right" shrink />
            <box width={104} height={24}>
              <picture src="ui/track.png" sizeGrid="0,12,0,12" x={0} y={0} width={104} height={24} />
              <picture name="imgBer" src="ui/track$bar.png" sizeGrid="0,10,0,10" x={0} y={0} width={104} height={24} />
              <text name="txtCnt" x={0} y={-2} width={104} align="center" size={20} bold outlined shrink />
            </box>
          </row>
        </row>
        <box centerX={0} centerY={-78} width={652} height={396}>
          <picture src="quanmin/shelf.png" x={-10} y={116} />
          <picture src="quanmin/shelf.png" x={-10} y={322} />
          {[1, 2, 3, 4, 5, 6, 7, 8].map(place => (
            <node type="quanmin/QMHappyEggItem" name={`egg${place}`} x={((place - 1) % 4) * 167} y={place > 4 ? 206 : 0} />
          ))}
        </box>
        <box x={0} right={0} bottom={124} height={208}>
          <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} right={0} y={0} bottom={0} />
          <scroll name="list" x={24} right={180} y={16} bottom={18} empty="暂无记录" />
          <box right={14} y={14} width={150} height={64}>
            <button name="btnTab1" small kind="wood" label="全部记录" x={0} y={0} width={150} />
            <button name="btnTab2" small kind="wood" label="我的记录" x={0} y={0} width={150} />
          </box>
        </box>
        <row x={0} right={0} bottom={0} gap={30} justify="center" align="end">
          <button name="btnRefresh" kind="wood" label="换一批" width={260} />
          <column gap={6}>
            <row gap={6}>
              <picture name="imgCost" width={38} height={38} />
              <text name="txtPri2" size={26} bold outlined sample="16" />
            </row>
            <button name="btnAll" kind="red" label="全部砸开" width={320} />
          </column>
        </row>
      </box>
    </page>,
  ),

  scene(
    'quanmin/QMHappyEggBoxDialog',
    <dialog title="砸蛋宝箱">
      <list name="list" width={574} rows={5} gap={8}>
        <row ground="row" width={574} height={112} gap={16}>
          <cell name="grid" />
          <text name="txtCnt" bold fill />
          <claim name="claim" />
        </row>
      </list>
    </dialog>,
  ),

  scene(
    'quanmin/QMHappyEggRewardDialog',
    <dialog title="奖励预览">
      <list name="list" width={574} columns={5} rows={3} gap={6}>
        <box width={110} height={116}>
          <cell name="grid" x={0} y={3} />
        </box>
      </list>
    </dialog>,
  ),
];
