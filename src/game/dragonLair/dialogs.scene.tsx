/*
 * Lays out the dialogs of the lair: the mine with its seats, the holder of a seat, the reports,
 * the choice of outputs, the guild ranking and the reward preview. A panel finds its dialog by the
 * scene's name, as DragonLairTeamPanel does with view, and reaches the parts through their name
 * attributes as fields of ui. Those names are therefore a contract with the panels, and changing
 * one here means changing it there. Parts that take turns are stacked in one place, and the
 * panel's code decides which of them is seen. Output and Seat are the pieces used by the dialog of
 * the mine.
 */
import { scene } from '#scene';
import { Tiers } from '../arena/parts';
import { GuildRow } from '../guild/battle/parts';

/**
 * The inner width of the two widest dialogs, those of the mine and of the ranking: 716 less a
 * padding of 33 on either side. Rows inside have to stay within it. The plate with the guild
 * bonus, for instance, takes 566 for its six parts, 50 for the gaps and 30 for its padding, so 646
 * in all; little room is left for another part.
 */
const WIDE = 650;
/**
 * The height shared by both pages of the ranking dialog. The box around them has it too, so the
 * dialog keeps its size when the tab changes. On the first page the list fills what the two plates
 * of 152 and 112 and the gaps leave, which is 880 - 264 - 20 = 596.
 */
const HIGH = 880;

/**
 * One output of a mine, as an icon with its amount. The slot becomes part of the names, so slot 2
 * gives imgReward2 and txtReward2, and a number must not be used twice in the dialog. Slot 0
 * stands in the plate as the main output, and 1 to 3 share the row below. The size of 196 by 60 is
 * repeated by the boxes in boxChoice: with the same width, side padding and spacing, the buttons
 * for slots 2 and 3 stand right under their outputs, and the empty first box holds the place below
 * slot 1.
 */
const Output = ({ slot }: { slot: number }) => (
  <box width={196} height={60}>
    <picture name={`imgReward${slot}`} x={8} y={4} width={52} height={52} mouseEnabled />
    <text name={`txtReward${slot}`} size={22} bold x={66} y={16} width={126} shrink />
  </box>
);

/**
 * One seat, used as the template of the list. The ground imgSeat takes the taps; the figure and
 * the box of labels have the mouse turned off because they lie over it. The three rings fill the
 * same 66 by 66, and txtTime and lblFull share one spot below them, so only one of those two texts
 * may be visible at a time. The frame imgOwn and the sign imgPick start hidden. Names repeat from
 * seat to seat, so a part has to be looked up within its own seat. The layers keep grounds,
 * figures and labels apart.
 */
const Seat = () => (
  <box width={210} height={214} layer="ItemBg">
    <picture
      name="imgSeat"
      src="ui/row.png"
      sizeGrid="24,24,28,24"
      x={0}
      y={0}
      width={210}
      height={214}
      mouseEnabled
      layer="ItemBg"
    />
    <picture
      name="imgOwn"
      src="ui/chosen.png"
      sizeGrid="24,24,24,24"
      x={0}
      y={0}
      width={210}
      height={210}
      visible={false}
      layer="ItemBg"
    />
    <picture name="imgPick" src="dragonlair/pick.png" x={55} y={24} width={100} height={100} visible={false} layer="ItemBg" />
    <box name="boxRing" x={134} y={10} width={66} height={66} layer="ItemBg">
      <picture name="imgBarDi" src="dragonlair/ring.png" x={0} y={0} width={66} height={66} />
      <picture name="imgBar" src="dragonlair/ring-left.png" x={0} y={0} width={66} height={66} />
      <picture name="imgFull" src="dragonlair/ring-full.png" x={0} y={0} width={66} height={66} />
      <picture name="imgIcon" src="dragonlair/gathered.png" x={16} y={16} width={34} height={34} />
    </box>
    <figure name="figure" x={10} y={10} width={130} height={114} size={0.31} mouseEnabled={false} layer="ItemFigure" />
    <box width={210} height={214} mouseEnabled={false} layer="ItemLabel">
      <text name="txtTime" size={20} bold x={126} y={78} width={82} align="center" layer="ItemLabel" shrink />
      <text
        name="lblFull"
        text="已满"
        size={20}
        bold
        color="jade"
        x={126}
        y={78}
        width={82}
        align="center"
        layer="ItemLabel"
        shrink
      />
      <text name="txtName" size={22} bold x={10} y={126} width={190} align="center" layer="ItemLabel" shrink />
      <text name="txtGuild" size={20} color="soft" x={10} y={153} width={190} align="center" layer="ItemLabel" shrink />
      <row name="boxPower" x={44} y={178} gap={4} layer="ItemLabel">
        <picture src="ui/attrs/4.png" width={24} height={24} />
        <text name="txtPower" size={20} bold width={106} shrink />
      </row>
    </box>
  </box>
);

/**
 * The seat list is 650 by 662, so three seats of 210 fit side by side and three rows of 214 below
 * one another. In the same dialog boxTip starts hidden; its blank picture of 1440 by 2200 reaches
 * far beyond the dialog and catches taps meant for what lies beneath. In the ranking, boxBoard and
 * boxGoals both start at 0, 0, and boxGoals is hidden until its tab is chosen. The first entry of
 * dots is empty because only the goals tab has a red dot. The text txtOpen and the button
 * claimGoal again share one box, so the panel has to show one or the other.
 */
export default [
  scene(
    'dragonlair/DragonLairListPanel',
    <dialog title="至尊矿脉" width={716} padding={[64, 33, 34, 33]} gap={12}>
      <column name="boxTown" gap={14}>
        <picture src="dragonlair/town.png" />
        <text text="镇上没有矿脉，可在此落脚。点选地图上的矿脉，便能占位开采。" size={22} width={560} lines={2} align="center" />
      </column>
      <column name="boxExtra" width={WIDE} gap={10}>
        <row ground="plate" width={WIDE} height={78} gap={10} padding={[6, 14, 8, 16]}>
          <box width={50} height={60}>
            <picture name="imgFlag" src="familyFlag/1.png" x={0} y={0} width={50} height={60} />
          </box>
          <text text="联盟增益：" name="txtUnion" size={22} width={118} shrink />
          <text name="txtUnionCnt" size={26} bold color="#ffe27a" width={70} sample="0%" />
          <button name="btnTip" src="common/btn_wenhao.png" width={48} height={48} />
          <text text="主要产出" size={20} color="#e0c796" width={84} align="right" shrink />
          <Output slot={0} />
        </row>
        <row ground="inset" width={WIDE} height={80} justify="around" padding={[10, 8, 10, 8]}>
          <Output slot={1} />
          <Output slot={2} />
          <Output slot={3} />
        </row>
      </column>
      <row name="boxChoice" width={WIDE} height={62} justify="around" padding={[0, 8, 0, 8]}>
        <box width={196} height={60} />
        <box width={196} height={60}>
          <button name="btnSelect2" small kind="jade" label="选择" width={150} x={8} y={0} />
        </box>
        <box width={196} height={60}>
          <button name="btnSelect3" small kind="jade" label="选择" width={150} x={8} y={0} />
        </box>
      </row>
      <scroll name="listPanel" width={WIDE} height={662}>
        <template name="itemParent">
          <Seat />
        </template>
      </scroll>
      <box name="boxTip" x={0} y={0} width={716} height={700} visible={false}>
        <picture name="imgMaskStar" src="common/blank.png" x={-360} y={-400} width={1440} height={2200} mouseEnabled />
        <column ground="paper" x={58} y={150} width={600} gap={16} padding={[24, 28, 26, 28]} mouseEnabled>
          <text
            name="txtTip"
            text="增益说明：当前矿脉占领者中，同联盟的人数大于等于2时，将激活联盟增益，每多1个人产出收益+2%"
            size={24}
            width={540}
            lines={4}
          />
          <button name="btnTipClose" small kind="wood" label="知道了" width={180} />
        </column>
      </box>
    </dialog>,
  ),

  scene(
    'dragonlair/DragonLairTeamPanel',
    <dialog title="抢占矿位" width={700} gap={16}>
      <row ground="inset" width={616} height={168} gap={18}>
        <head name="head" />
        <column align="start" gap={4} fill>
          <text name="txtName" kind="heading" width={420} shrink />
          <text name="txtId" size={22} color="soft" width={420} shrink />
          <text name="txtGuild" size={22} color="soft" width={420} shrink />
          <power name="txtZdl" width={200} />
        </column>
      </row>
      <heading text="守矿阵容" />
      <lineup name="team" width={616} />
      <row gap={10}>
        <text text="体力" size={22} color="soft" width={80} align="right" shrink />
        <picture name="imgTILi" width={40} height={40} />
        <text name="txtCnt" size={26} bold width={100} sample="10/10" />
      </row>
      <actions>
        <button name="btnFight" kind="red" label="战斗" />
      </actions>
    </dialog>,
  ),

  scene(
    'dragonlair/DragonLairInfoPanel',
    <dialog title="战报" width={704} padding={[68, 36, 40, 36]}>
      <log name="panelLog" width={630} height={700} empty="暂无战报" />
    </dialog>,
  ),

  scene(
    'dragonlair/DragonLairSelectItemPanel',
    <dialog title="选择产出" width={680} gap={16}>
      <row ground="inset" width={596} height={150} gap={18}>
        <cell name="cellChosen" />
        <column align="start" gap={6} fill>
          <text name="txtOutput" bold width={420} shrink />
          <text name="txtDesc" size={22} color="soft" width={420} lines={2} height={60} shrink />
        </column>
      </row>
      <scroll name="panelOutputs" width={590} height={250}>
        <template name="itemOutput">
          <box width={110} height={116} layer="ItemCell">
            <cell name="cell" x={0} y={0} />
            <picture name="imgChosen" src="grid/frame_zuanzhong.png" x={0} y={0} width={110} height={110} />
            <text name="txtLocked" text="未解锁" size={20} bold outlined x={0} y={78} width={110} align="center" shrink />
          </box>
        </template>
      </scroll>
      <actions>
        <button name="btnCancel" kind="wood" label="取消" />
        <button name="btnConfirm" label="确认" />
      </actions>
    </dialog>,
  ),

  scene(
    'dragonlair/DragonLairRankPanel',
    <dialog title="联盟排行" width={716} padding={[64, 33, 34, 33]} gap={12}>
      <tabs name="tab" kind="subtab" labels="联盟排行,达标奖励" dots=",redGoals" width={WIDE} />
      <box width={WIDE} height={HIGH}>
        <column name="boxBoard" x={0} y={0} width={WIDE} height={HIGH} gap={10}>
          <row ground="plate" width={WIDE} height={152} gap={14} padding={[10, 18, 10, 18]}>
            <box width={80} height={96}>
              <picture name="imgFlagTop" src="familyFlag/1.png" x={0} y={0} width={80} height={96} visible={false} />
            </box>
            <box fill height={90}>
              <text name="txtNameTop" size={28} bold x={0} y={10} width={250} shrink />
              <text name="txtServerTop" size={22} color="#e0c796" x={0} y={50} width={250} shrink />
              <text name="txtVacant" text="虚位以待" size={28} bold x={0} y={28} width={250} shrink visible={false} />
            </box>
            <column gap={6}>
              <button name="btnWorship" small kind="jade" label="膜拜" width={140} />
              <button name="btnPreview" small kind="wood" label="奖励预览" width={140} />
            </column>
          </row>
          <scroll name="panelGuilds" fill width={WIDE} empty="暂无排名">
            <template name="itemGuild">
              <GuildRow ranked>
                <text name="txtMined" size={22} width={150} align="right" shrink />
                <picture name="btnChest" src="dragonlair/baoxiang3.png" width={68} height={68} mouseEnabled />
              </GuildRow>
            </template>
          </scroll>
          <row ground="plate" width={WIDE} height={112} gap={12} padding={[8, 18, 12, 14]}>
            <text name="txtRankOwn" size={30} bold width={96} align="center" sample="未上榜" shrink />
            <box width={70} height={84}>
              <picture name="imgFlagOwn" src="familyFlag/1.png" x={0} y={0} width={70} height={84} visible={false} />
            </box>
            <column fill align="start" gap={4}>
              <text name="txtNameOwn" bold width={190} shrink />
              <text name="txtServerOwn" kind="note" color="#e0c796" width={190} shrink />
            </column>
            <text name="txtMinedOwn" size={22} width={140} align="right" shrink />
            <picture name="btnChestOwn" src="dragonlair/baoxiang3.png" width={68} height={68} mouseEnabled />
          </row>
        </column>
        <column name="boxGoals" x={0} y={0} width={WIDE} height={HIGH} gap={10} visible={false}>
          <column name="boxGoal" ground="inset" width={WIDE} height={214} gap={8}>
            <text name="txtGoal" size={24} bold width={600} align="center" sample="获得100矿脉积分" shrink />
            <rewards name="rewardsGoal" width={600} height={86} align="center" />
            <box width={600} height={56}>
              <text
                name="txtOpen"
                text="积分达标后即可领取"
                size={22}
                color="soft"
                x={0}
                y={12}
                width={600}
                align="center"
                shrink
              />
              <claim name="claimGoal" centerX={0} y={0} />
            </box>
          </column>
          <scroll name="panelGoals" fill width={WIDE} empty="暂无奖励">
            <template name="itemGoal">
              <task width={WIDE} />
            </template>
          </scroll>
        </column>
      </box>
    </dialog>,
  ),

  scene(
    'dragonlair/DragonLairPreRewardPanel',
    <dialog title="奖励预览" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <Tiers height={760} />
      <row ground="plate" width={640} height={64} gap={10} justify="center">
        <text text="我的排名" size={24} width={130} align="right" shrink />
        <text name="txtRank" size={28} bold width={80} sample="12" />
      </row>
    </dialog>,
  ),
];
