/*
 * Lays out the guild screen as two views that fill the same page: boxGuild, a wide scrolling
 * ground with buildings to tap, and boxNoGuild, where guilds are listed, searched and founded.
 * Building, Way and TopBar derive node names from short props, and FamilyPanel.ts reaches the
 * nodes by those names. The second view starts hidden; the panel's code decides which of the two
 * shows.
 */
import { scene } from '#scene';

interface PlaceProps {
  /**
   * Becomes part of two node names: Wall gives btnWall for the button and redWall for its red dot.
   * FamilyPanel.ts uses these names, so a building renamed here must be renamed there too.
   */
  name: string;
  src: string;
  label: string;
  /**
   * The middle of the foot, not the left edge. Building turns it into a corner: Territory at x
   * 780, y 560, sized 330 by 270, is placed at 780 - 165 = 615 and 560 - 270 = 290.
   */
  x: number;
  y: number;
  width: number;
  /**
   * Subtracted from y, so a taller picture grows upwards while its foot stays in place.
   */
  height: number;
  /**
   * Put in before the signboard, which is therefore drawn over it. Territory uses this for the
   * guardian with its health bar, GroupBuy for the node that carries an effect; both boxes are
   * mouseThrough so that taps still reach the building's button.
   */
  children?: unknown;
}

/** A building with its signboard. It is given the middle of its foot, all of them so that each is seen without scrolling. */
const Building = ({ name, src, label, x, y, width, height, children }: PlaceProps) => (
  <button name={`btn${name}`} src={`family/${src}.png`} x={x - width / 2} y={y - height} width={width} height={height}>
    {children as never}
    <row ground="plate" centerX={0} bottom={-26} width={126} height={44} padding={0} justify="center" mouseEnabled>
      <text text={label} size={22} bold width={114} align="center" shrink />
      <dot name={`red${name}`} right={-10} y={-10} visible={false} />
    </row>
  </button>
);

/**
 * A square button of the lower row. Rank and Rule get no red dot, as FamilyPanel.ts lights none
 * for them; a new entry gets a hidden one unless its name is added to this condition.
 */
const Way = ({ name, src, label }: { name: string; src: string; label: string }) => (
  <button name={`btn${name}`} src={`family/${src}.png`} width={84} height={84}>
    <text text={label} size={20} bold outlined strokeColor="ink" centerX={0} y={66} width={110} align="center" shrink />
    {name !== 'Rank' && name !== 'Rule' && <dot name={`red${name}`} right={-2} y={-2} visible={false} />}
  </button>
);

/**
 * Serves both views, so the caller names the back button: btnClose and btnBack lie on one page and
 * must differ. A name for the title is given only where the tabs change it. The picture starts 140
 * above the bar and is 232 high, so it ends at 92, the height of the bar.
 */
const TopBar = ({ title, back, name }: { title: string; back: string; name?: string }) => (
  <column width={720} height={92} padding={[0, 16, 6, 16]} justify="center" x={0} y={0}>
    <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
    <text name={name} kind="title" text={title} />
    <button name={back} src="common/btn_fanhui.png" x={16} y={11} />
  </column>
);

/**
 * Several values here are matched in FamilyPanel.ts and must change together with it. The bar
 * imgBossHp is 216 wide, the width the code takes for full health. The tab labels stand in the
 * order 0, 1, 2 of its tab constants. The layer names ItemHead, ItemText and ItemButton are the
 * keys of the functions that fill a row. boxList serves two of the three tabs and boxCreate fills
 * the same space for the third, so only one of them may be visible at a time.
 */
export default scene(
  'family/FamilyPanel',
  <page>
    <box name="boxGuild" x={0} y={0} right={0} bottom={0}>
      <scroll name="panelBg" horizontal x={0} right={0} centerY={0} height={1600}>
        <picture name="imgBg" src="family/bg.jpg" width={1240} height={1600}>
          <box name="effectBox" x={960} y={300} width={1} height={1} />
          <Building name="Territory" src="gate" label="联盟领地" x={780} y={560} width={330} height={270}>
            <box name="boxBoss" x={0} y={0} width={330} height={270} mouseThrough visible={false}>
              <figure name="figure" x={65} y={104} width={200} height={180} size={0.45} />
              <bar name="imgBossHp" kind="red" x={57} y={-26} width={216} height={24} />
              <text
                name="txtBossHp"
                size={20}
                bold
                outlined
                strokeColor="ink"
                stroke={3}
                x={57}
                y={-27}
                width={216}
                align="center"
                shrink
              />
            </box>
          </Building>
          <Building name="Wall" src="wall" label="城墙" x={536} y={650} width={210} height={134} />
          <Building name="Fuben" src="cave" label="副本" x={1012} y={690} width={216} height={192} />
          <Building name="Mine" src="mine" label="龙脉" x={532} y={890} width={190} height={169} />
          <Building name="Detail" src="hall" label="联盟成员" x={780} y={900} width={350} height={300} />
          <Building name="Build" src="shrine" label="捐献" x={1014} y={930} width={180} height={164} />
          <Building name="Shop" src="shop" label="商店" x={600} y={1140} width={250} height={210} />
          <Building name="GroupBuy" src="stall" label="团购" x={920} y={1140} width={230} height={180}>
            <box name="effectShop" x={15} y={0} width={200} height={180} mouseThrough />
          </Building>
          <box name="effectBox1" x={720} y={800} width={1} height={1} />
        </picture>
      </scroll>
      <TopBar title="联盟" back="btnClose" />
      <money type="UNIONCOIN" x={552} y={20} />
      <row x={16} bottom={142} width={688} gap={24} justify="center">
        <Way name="RedBag" src="redBag" label="红包" />
        <Way name="Help" src="help" label="互助" />
        <Way name="Task" src="task" label="任务" />
        <Way name="Rank" src="rank" label="排行" />
        <Way name="Rule" src="rule" label="规则" />
        <Way name="Apply" src="apply" label="审批" />
      </row>
    </box>
    <column name="boxNoGuild" x={0} y={0} right={0} bottom={0} mouseEnabled visible={false}>
      <picture src="ui/hall.png" centerX={0} centerY={0} />
      <box height={92} width={720}>
        <TopBar name="txtTitle" title="推荐联盟" back="btnBack" />
      </box>
      <folder tabs={<tabs name="btnType" width={640} labels="推荐,建立,查找" />}>
        <box fill>
          <column name="boxList" fill gap={12}>
            <box height={66}>
              <row name="boxSearch" gap={12} fill>
                <input name="inputSearch" prompt=" 请输入联盟名字" fill maxChars={12} />
                <button name="btnSearch" small kind="wood" label="查找" width={130} />
              </row>
              <button name="btnRefresh" small kind="wood" label="换一批" width={150} right={0} y={0} />
            </box>
            <scroll name="panelGuilds" fill empty="没有找到联盟">
              <template name="itemGuild">
                <row ground="row" height={124} gap={14} padding={[8, 18, 12, 16]} layer="ItemBg">
                  <picture name="imgBanner" src="familyFlag/1.png" width={92} height={92} layer="ItemHead" />
                  <column align="start" gap={6} fill layer="ItemText">
                    <text name="txtName" bold shrink />
                    <row gap={16}>
                      <text name="txtLv" kind="note" width={70} sample="Lv.12" />
                      <picture src="family/people.png" width={30} height={30} layer="ItemHead" />
                      <text name="txtCnt" kind="note" width={80} sample="12/30" />
                      <text name="txtServer" kind="note" width={110} shrink />
                    </row>
                  </column>
                  <box width={130} height={64}>
                    <button name="btnJoin" small kind="jade" label="申请" width={130} layer="ItemButton" />
                    <text name="txtJoined" text="已申请" bold color="jade" width={130} align="center" layer="ItemButton" />
                  </box>
                </row>
              </template>
            </scroll>
          </column>
          <column name="boxCreate" fill gap={22} justify="start" visible={false}>
            <button name="btnFlag" src="family/frame.png" width={220} height={220}>
              <picture name="imgFlag" src="familyFlag/1.png" centerX={0} centerY={-8} width={150} height={150} />
              <row ground="plate" centerX={0} bottom={0} width={150} height={48} padding={0} justify="center">
                <text text="更换旗帜" size={22} bold width={130} align="center" shrink />
              </row>
            </button>
            <column align="start" gap={8}>
              <text text="联盟名称" color="soft" />
              <input name="inputName" prompt=" 请输入联盟名字" width={600} maxChars={7} />
            </column>
            <column align="start" gap={8}>
              <text text="联盟公告" color="soft" />
              <input
                name="inputNotice"
                prompt="欢迎大家加入联盟，希望大家多多交流，踊跃完成联盟任务哦！"
                width={600}
                lines={4}
                maxChars={60}
              />
            </column>
            <row gap={8}>
              <text text="花费" color="soft" width={70} align="right" shrink />
              <picture src="equipment/102.png" width={44} height={44} />
              <text name="txtPrice" bold width={90} sample="25000" />
            </row>
            <button name="btnCreate" label="创建联盟" />
          </column>
        </box>
      </folder>
    </column>
  </page>,
);
