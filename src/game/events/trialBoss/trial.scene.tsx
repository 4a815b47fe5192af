/*
 * Lays out the trial's main dialog, the ranking dialog with its two tabs, and the two row scenes
 * used by the lists in it. The element names are what the panel code goes by: it reaches texts,
 * boxes and buttons as members of ui, so a renamed element has to be renamed there as well. The
 * row scenes are tied to their classes by path, and the type of each list's node must match that
 * path exactly.
 */
import { scene } from '#scene';

/**
 * The index becomes part of every name, so index 1 yields buff1, imgBuff1, txtBuff1 and imgUp1.
 * The outer box is the one that takes the tap. The arrow is 28 wide and starts at x 62, so it
 * covers the lower right corner of the icon and ends exactly at the box's width of 90.
 */
const Bonus = ({ index }: { index: number }) => (
  <box name={`buff${index}`} width={90} height={96} mouseEnabled>
    <picture name={`imgBuff${index}`} x={13} y={10} width={64} height={64}>
      <text name={`txtBuff${index}`} size={26} bold outlined stroke={6} width={44} align="center" shrink />
    </picture>
    <picture name={`imgUp${index}`} src="trail/up.png" x={62} y={40} />
  </box>
);

/**
 * The place picks both the frame picture and the text's name, as in txtFirst1. Three of these with
 * two gaps of 12 take 624, which fits the 672 left between the dialog's paddings.
 */
const First = ({ place }: { place: number }) => (
  <row ground="pill" width={200} height={52} padding={[0, 12, 0, 6]} gap={6}>
    <picture src={`billboard/frame_dengji${place}.png`} width={44} height={44} />
    <text name={`txtFirst${place}`} size={20} fill shrink />
  </row>
);

/**
 * In the main dialog the tip starts at y 112, just below the bonuses, which end at 106. In the
 * ranking dialog boxRanks and boxRewards share one box of 616 by 780, so only one of them may be
 * visible at a time, depending on the tab.
 */
export default [
  scene(
    'yuying/trail/TrailDialog',
    <fullscreen title="武将试炼" help="btnRule" src="trail/bg.jpg">
      <column fill gap={14} padding={[20, 24, 24, 24]}>
        <row ground="pill">
          <text name="txtTime" size={24} width={330} align="center" shrink />
        </row>
        <row gap={12}>
          <First place={1} />
          <First place={2} />
          <First place={3} />
        </row>
        <box fill width={672}>
          <figure name="figure" centerX={0} bottom={40} width={480} height={480} size={1.6} shadow={false} />
          <row name="boxBuffs" closes gap={10} x={10} y={10}>
            <Bonus index={0} />
            <Bonus index={1} />
          </row>
          <row name="boxTip" ground="plate" x={10} y={112} width={380}>
            <text name="txtTip" size={22} width={340} lines={2} />
          </row>
        </box>
        <column ground="plate" width={672} gap={12} padding={[16, 24, 20, 24]}>
          <row width={620} justify="between">
            <row closes gap={8}>
              <text text="我的排名" />
              <text name="txtRank" size={24} bold color="#ffe27a" width={130} shrink />
            </row>
            <row closes gap={8}>
              <text text="最高伤害" />
              <text name="txtHurt" size={24} bold color="#ffe27a" width={160} shrink />
            </row>
          </row>
          <rewards name="rewards" width={620} size={96} align="center" />
        </column>
        <row width={672} gap={40} justify="center">
          <button name="btnReward" kind="wood" label="排行奖励" width={250} />
          <button name="btnFight" kind="red" label="挑战" width={250} />
        </row>
      </column>
    </fullscreen>,
  ),
  scene(
    'yuying/trail/TrailRankPanel',
    <dialog title="伤害排行" width={700} gap={12}>
      <tabs name="tab" labels="伤害排行,排行奖励" />
      <row closes gap={8}>
        <text text="距离发放：" color="soft" />
        <text name="txtTime" bold width={200} sample="7时59分" />
      </row>
      <box width={616} height={780}>
        <column name="boxRanks" width={616} gap={10}>
          <list name="listRanks" width={616} height={654} gap={8} empty="暂无排名">
            <node type="yuying/trail/TrailRankItem" />
          </list>
          <player name="boxOwn" whose="Own" own ranked lines="txtName,txtServer">
            <text name="txtHurtOwn" bold width={190} align="right" shrink />
          </player>
        </column>
        <column name="boxRewards" width={616} gap={10}>
          <list name="listRewards" width={616} height={690} gap={8} empty="暂无奖励">
            <node type="yuying/trail/TrailRewardItem" />
          </list>
          <row ground="plate" width={616} height={70} justify="between">
            <text text="我的排名" />
            <text name="txtRank" bold width={160} align="right" />
          </row>
        </column>
      </box>
    </dialog>,
  ),
  scene(
    'yuying/trail/TrailRankItem',
    <player ranked lines="txtName,txtServer" width={616}>
      <text name="txtHurt" bold width={190} align="right" shrink />
    </player>,
  ),
  scene('yuying/trail/TrailRewardItem', <tier width={616} />),
];
