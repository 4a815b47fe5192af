/*
 * Lays out three views: the screen with its bars and panels, the cell for one buff, and a town as
 * it stands on the map. The code finds the parts by their `name`: WorldWarPanel.ts reads
 * `ui.txtIcon` or `ui.buff1`, so a name changed here must be changed there too. In the screen, the
 * texts with a `sample` get their real words from that class. The page and its middle box are
 * `mouseThrough`, since the map under them is dragged by presses that reach it; what has to catch
 * a press itself is `mouseEnabled` or a button.
 */
import { scene } from '#scene';

/**
 * A button of the bottom bar. A `dot` is made hidden under the name given, and `upDateRedPoint` in
 * WorldWarPanel.ts switches it by that name; without one no dot is made, so only the reward button
 * has `redPoint`. The width is chosen for four in a row: they take 4 × 158 = 632 px of the 696
 * that the bar's padding leaves of 720, and the other 64 go into the gaps. A fifth would need 790
 * and not fit.
 */
const Act = ({ name, label, kind = 'wood', dot }: { name: string; label: string; kind?: 'wood' | 'jade'; dot?: string }) => (
  <button name={name} small kind={kind} label={label} width={158}>
    {dot && <dot name={dot} visible={false} />}
  </button>
);

// The map lies below: everything beside the bars lets presses through.
export default [
  scene(
    'worldwar/WorldWarPanel',
    <page mouseThrough>
      <column width={720} height={92} padding={[0, 16, 6, 16]} justify="center" mouseEnabled>
        <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
        <text name="txtTitle" kind="title" text="全民战役" />
        <button name="btnClose" src="common/btn_fanhui.png" x={16} y={11} />
        <button name="btnHelp" src="common/btn_wenhao.png" right={16} y={17} />
      </column>
      <box fill width={720} mouseThrough>
        <column ground="plate" x={14} y={10} width={300} height={78} gap={4} align="start" padding={[9, 18, 9, 18]}>
          <row gap={8}>
            <text text="世界等级" size={22} width={104} shrink />
            <text name="txtLv" bold width={100} sample="80" />
          </row>
          <text name="htmlTime" size={20} width={264} sample="剩余时间:6天23时" shrink />
        </column>
        <amount name="item1" right={14} y={16} />
        <column x={14} y={100} gap={8}>
          <node type="worldwar/BuffItem" name="buff1" />
          <node type="worldwar/BuffItem" name="buff2" />
        </column>
        <row name="boxGo" ground="pill" right={14} bottom={14} width={246} height={52} justify="center" gap={8} mouseEnabled>
          <picture src="worldwar/lair.png" width={36} height={36} />
          <text name="txtGo" text="前往刷怪点" size={22} bold underline color="#fff283" width={136} shrink />
        </row>
        <row ground="pill" x={14} bottom={14} width={320} height={60} gap={8} padding={[4, 12, 4, 14]}>
          <picture name="imgIcon" width={44} height={44} />
          <text name="txtIcon" size={26} bold width={76} sample="10/10" shrink />
          <row name="boxCntTime" fill>
            <text name="htmlRefresh" size={20} color="#8fe0ae" width={92} sample="00:05:00" />
          </row>
          <button name="btnAdd" src="ui/add.png" width={44} height={44} />
        </row>
      </box>
      <row ground="footbar" width={720} height={104} justify="around" padding={[16, 12, 16, 12]} mouseEnabled>
        <Act name="btnReward" label="奖励" dot="redPoint" />
        <Act name="btnLog" label="战报" />
        <Act name="btnChat" label="聊天" />
        <Act name="btnGet" label="一键领取" kind="jade" />
      </row>
    </page>,
  ),
  scene(
    'worldwar/BuffItem',
    <row ground="pill" width={188} height={60} gap={6} padding={[4, 10, 4, 8]}>
      <picture name="imgIcon" width={46} height={46} />
      <column align="start" gap={0}>
        <text name="txtValue" size={20} bold color="#8fdc78" width={116} sample="攻击2.5%" shrink />
        <text name="txtLeftTime" size={20} width={116} sample="05:59:59" />
      </column>
    </row>,
  ),
  // (0, 0) is the middle of the town.
  scene(
    'worldwar/WorldTown',
    <box width={2} height={2} mouseThrough>
      <picture name="spBuild" x={0} y={0} anchorX={0.5} anchorY={0.5} scaleX={0.8} scaleY={0.8} />
      <picture name="spName" src="worldwar/wenzidi.png" sizeGrid="0,10,0,10" x={-60} y={37} width={120} height={32} />
      <picture name="spTip" x={35} y={-55} scaleX={0.8} scaleY={0.8} visible={false} />
      <box name="spMagic" x={0} y={0} width={200} height={200} scaleX={0.8} scaleY={0.8} mouseEnabled={false} />
      <box name="boxFight" x={0} y={-130} width={2} height={2} mouseEnabled={false} />
      <text name="txtName" x={0} y={37} height={32} valign="middle" size={22} bold color="#665e6d" stroke={0} />
      <text name="txtTip" x={25} y={-46} width={60} align="center" size={19} bold color="#ffffff" />
    </box>,
  ),
];
