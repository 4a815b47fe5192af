/*
 * Lays out two views: the full map screen and the small box drawn for one town or mine. In the
 * first, everything nested in `bg` travels with the map when it is dragged, while its siblings
 * (bars, pills, plates and buttons) keep their places on the page. The names are the contract with
 * the panel code, which reads and writes these controls through `ui`, so a renamed control must be
 * renamed there as well. Texts given as `sample` only show the longest expected form; the code
 * writes the real ones.
 */
import { scene } from '#scene';
import { map } from './plan';

/**
 * Width in px of the two plates at the left edge, and also the x of `btnInfoHide`, so that the
 * fold button touches their right side. The panel slides each plate by its own width, from 0 to
 * -226, which takes it just off the screen. Contents must fit what the padding leaves: in
 * `bgInfo2` that is 226 - 20 = 206 for a list of 204, and in `bgInfo1` 226 - 26 = 200 for a row of
 * 38 + 8 + 146 = 192.
 */
const INFO = 226;

/**
 * A button of the bottom bar. The red dot is added only if a name for it is given, and it starts
 * hidden until the panel's code turns it on. Four buttons of 164 take 656 of the 696 px between
 * the bar's paddings, so a fifth would not fit without making them narrower.
 */
const Act = ({ name, label, dot }: { name: string; label: string; dot?: string }) => (
  <button name={name} small kind="wood" label={label} width={164}>
    {dot && <dot name={dot} visible={false} />}
  </button>
);

/**
 * The y of `bg`, -132, is the same number as `TOP` in the panel, which sets it again when it
 * centres the map. `roleBox` has a zOrder of 2 so that the player's figure stays in front of the
 * sites, which are added to `boxCities` while the game runs. The labels `txtRank1` to `txtRank3`
 * get their names from the loop over the places, so a search for a whole name finds only its use.
 * In the item box the title, the count and `sp` share one middle line: 20 + 180 / 2, 65 + 90 / 2
 * and 110, half of its width of 220.
 */
export default [
  scene(
    'dragonlair/DragonLairMainPanel',
    <page>
      <picture name="bg" src="dragonlair/map.jpg" x={0} y={-132} width={map.width} height={map.height} mouseEnabled>
        <box name="boxGlints" x={map.width / 2} y={map.height / 2} width={2} height={2} mouseEnabled={false} />
        <box name="boxCities" x={0} y={0} width={map.width} height={map.height} mouseThrough />
        <box name="roleBox" x={0} y={0} width={100} height={100} zOrder={2} mouseEnabled={false}>
          <figure name="role" x={0} y={0} width={100} height={60} size={0.3} />
        </box>
      </picture>
      <column x={0} y={0} width={720} height={92} padding={[0, 16, 6, 16]} justify="center" mouseEnabled>
        <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
        <text name="txtTitle" kind="title" text="龙脉之争" />
        <button name="btnClose" src="common/btn_fanhui.png" x={16} y={11} />
        <button name="btnHelp" src="common/btn_wenhao.png" right={16} y={17} />
      </column>
      <row name="boxTime" ground="pill" right={14} y={102} width={300} height={46} justify="center">
        <text name="htmlTime" size={20} bold color="#e26934" width={252} align="center" sample="剩余时间:12分59秒" shrink />
      </row>
      <row ground="pill" x={14} y={102} width={230} height={52} gap={8} padding={[4, 8, 4, 12]} mouseEnabled>
        <picture name="imgIcon" width={40} height={40} />
        <text name="txtIcon" size={24} bold width={96} sample="10/10" shrink />
        <button name="btnAdd" src="common/blank.png" width={48} height={44}>
          <picture name="imgAdd" src="ui/add.png" x={4} y={2} width={40} height={40} />
        </button>
      </row>
      <row name="boxCntTime" ground="pill" x={14} y={158} width={230} height={38} justify="center">
        <text name="htmlRefresh" size={20} color="#59dc91" width={182} align="center" sample="恢复次数:00:05:00" shrink />
      </row>
      <column name="bgInfo1" ground="plate" x={0} y={206} width={INFO} height={146} gap={2} padding={[8, 14, 8, 12]} mouseEnabled>
        {[1, 2, 3].map(place => (
          <row gap={8}>
            <picture src={`billboard/frame_dengji${place}.png`} width={38} height={38} />
            <text name={`txtRank${place}`} size={22} bold width={146} shrink />
          </row>
        ))}
      </column>
      <column name="bgInfo2" ground="plate" x={0} bottom={116} width={INFO} height={148} padding={[10, 10, 10, 10]} mouseEnabled>
        <list name="list" rows={2} gap={4} width={204}>
          <box width={204} height={60} mouseEnabled>
            <picture src="dragonlair/district.png" x={0} y={0} width={204} height={60} />
            <picture name="imgMe" src="dragonlair/me.png" x={6} y={15} width={30} height={30} />
            <text name="txtName" size={22} bold outlined x={40} y={16} width={100} shrink />
            <row name="boxGuild" x={142} y={14} gap={2}>
              <picture src="dragonlair/fellows.png" width={30} height={30} />
              <text name="txtGuildNum" size={20} bold outlined width={26} />
            </row>
          </box>
        </list>
      </column>
      <button name="btnInfoHide" src="dragonlair/fold.png" x={INFO} y={246} width={44} height={64} />
      <button name="btnInfoShow" src="dragonlair/unfold.png" x={0} y={246} width={44} height={64} visible={false} />
      <row
        name="boxGetReward"
        ground="plate"
        right={14}
        bottom={120}
        width={436}
        height={92}
        gap={12}
        padding={[10, 18, 12, 18]}
        mouseEnabled
      >
        <picture src="dragonlair/baoxiang3.png" width={62} height={62} />
        <column align="start" gap={2} fill>
          <text text="已积累产出" size={20} color="#e0c796" width={176} shrink />
          <row gap={10}>
            <text name="txtGetTime" size={24} bold width={104} sample="00:05:00" />
            <text name="imgFull" text="已满" size={22} bold color="#ffd257" width={60} shrink />
          </row>
        </column>
        <button name="btnGet" small kind="jade" label="收取" width={130}>
          <dot name="redGet" visible={false} />
        </button>
      </row>
      <row ground="footbar" x={0} bottom={0} width={720} height={104} justify="around" padding={[16, 12, 16, 12]} mouseEnabled>
        <Act name="btnFormation" label="守矿阵容" />
        <Act name="btnMsg" label="战报" dot="redInfo" />
        <Act name="btnReward" label="奖励" dot="redReward" />
        <Act name="btnRank" label="排行" />
      </row>
    </page>,
  ),

  scene(
    'dragonlair/DragonLairItem',
    <box width={220} height={150}>
      <picture name="iconCity" src="dragonlair/town.png" x={0} y={-15} anchorX={0.5} anchorY={0.5} />
      <box name="sp" x={110} y={128} width={2} height={2} mouseEnabled={false} />
      <row
        name="boxTop"
        ground="pill"
        x={20}
        y={-30}
        width={180}
        height={36}
        justify="center"
        padding={[2, 14, 4, 14]}
        mouseEnabled
      >
        <text name="txtTitle" size={22} bold width={150} align="center" shrink />
      </row>
      <row
        name="boxCnt"
        ground="pill"
        x={65}
        y={130}
        width={90}
        height={32}
        justify="center"
        padding={[2, 10, 2, 10]}
        mouseEnabled
      >
        <text name="txtCnt" size={20} bold width={70} align="center" shrink />
      </row>
      <box name="boxHead" x={178} y={0} width={60} height={80}>
        <picture name="head" src="familyFlag/1.png" x={6} y={0} width={46} height={56} />
        <text name="txtTeam" text="联盟" size={20} bold outlined x={-6} y={52} width={72} align="center" shrink />
      </box>
    </box>,
  ),
];
