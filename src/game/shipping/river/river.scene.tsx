/*
 * Lays out the river screen and the single ship that is set on it, as trees of named parts without
 * behaviour of their own. The screen is built in layers: the river picture lies lowest, with empty
 * boxes on it to hold content, and over it come the top bar, the plate of counts and lanes, a
 * column of buttons and the footer. Dots start hidden and counts start blank, so the screen is
 * complete only after they have been filled by name.
 */
import { scene } from '#scene';
import { LANE } from './lanes';

/**
 * The name also picks the picture: btnRank shows ship/btnRank.png, so renaming a button needs a
 * picture of the new name. The caption is 110 wide on a button of 84 and so sticks out 13 on both
 * sides. A dot is built only where its name is given, as for btnLog.
 */
const Way = ({ name, text, dot }: { name: string; text: string; dot?: string }) => (
  <button name={name} src={`ship/${name}.png`} width={84} height={84}>
    <text text={text} size={20} bold outlined stroke={5} centerX={0} y={66} width={110} align="center" shrink />
    {dot && <dot name={dot} visible={false} />}
  </button>
);

/**
 * The label has a fixed width, so the values of all rows start at 138 + 4 = 142 and stand in one
 * column. Only the value has a name.
 */
const Count = ({ text, name }: { text: string; name: string }) => (
  <row gap={4} height={29}>
    <text text={text} size={20} width={138} shrink />
    <text name={name} size={20} bold width={60} shrink />
  </row>
);

/**
 * The order within the page is the order of drawing, back to front. The river is 1360 wide and
 * starts at -320, so it overhangs the 720 of the page by 320 on both sides. The full-size column
 * above it has mouseThrough, or it would keep presses from the river. The lane list is 125 high,
 * which is five rows of LANE. ShipItem has no size: its origin is the ship's point, with the press
 * area from -56 to 56 across and the head above it.
 */
export default [
  scene(
    'ship/ShipPanel',
    <page>
      <box name="boxRiver" x={-320} y={-100} width={1360} height={1600} mouseEnabled>
        <picture src="ship/river.jpg" x={0} y={0} width={1360} height={1600} />
        <box name="boxWater" x={700} y={800} width={0} height={0} />
        <box name="boxShips" x={20} y={90} width={0} height={0} />
      </box>
      <column fill width={720} mouseThrough>
        <column width={720} height={92} padding={[0, 16, 6, 16]} justify="center">
          <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} mouseEnabled />
          <text name="txtTitle" kind="title" text="漕运" />
          <button name="btnClose" src="common/btn_fanhui.png" x={16} y={11} />
          <button name="btnHelp" src="common/btn_wenhao.png" right={16} y={17} />
        </column>
        <box fill width={720} mouseThrough>
          <box name="boxInfo" x={16} y={14} width={234} height={265} mouseEnabled>
            <picture name="imgInfo" src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={234} height={265} />
            <column x={18} y={14} gap={0} align="start">
              <Count text="今日可运输：" name="txtYunshu" />
              <Count text="今日可拦截：" name="txtLanjie" />
              <Count text="今日被拦截：" name="txtBeiLanjie" />
            </column>
            <list name="listLane" x={14} y={108} width={206} height={125} gap={0}>
              <box width={206} height={LANE} mouseEnabled>
                <rich name="txtLane" size={20} x={4} y={0} width={202} height={LANE} />
              </box>
            </list>
          </box>
          <column x={612} y={14} gap={26}>
            <Way name="btnRank" text="排行" />
            <Way name="btnLog" text="日志" dot="redLog" />
            <Way name="btnAltar" text="祭坛" />
            <Way name="btnTequan" text="特权" />
            <Way name="btnShop" text="商店" />
          </column>
        </box>
        <column ground="footbar" width={720} gap={12} padding={[16, 20, 18, 20]}>
          <row width={680} justify="between">
            <button name="btnTeam" small kind="wood" label="护航阵容" width={218} />
            <button name="btnSalvage" small kind="jade" label="一键打捞" width={218}>
              <dot name="redSalvage" visible={false} />
            </button>
            <button name="btnLanjie" small kind="wood" label="拦截" width={218} />
          </row>
          <button name="btnYunshu" label="运输" width={340}>
            <dot name="redYunshu" visible={false} />
          </button>
        </column>
      </column>
    </page>,
  ),

  scene(
    'ship/ShipItem',
    <box width={0} height={0}>
      <box name="boxEffect" x={0} y={0} width={0} height={0} />
      <box name="boxHead" x={-32} y={-150} width={64} height={64}>
        <head name="head" x={0} y={0} scaleX={0.6} scaleY={0.6} />
      </box>
      <box name="btnShip" x={-56} y={-84} width={112} height={112} mouseEnabled />
    </box>,
  ),
];
