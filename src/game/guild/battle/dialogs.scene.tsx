/*
 * Lays out the dialogs and the page of the guild battle: choosing teams, the fight while it runs,
 * records, details, ranking, rewards and the final. Rows come from the shared parts, which take
 * the widgets at their end as children, or from cells that are named by the string they are
 * registered under. Templates hold the row of a scroll, while a `list` holds the cell that it
 * repeats. Code finds widgets by name, so anything that stands more than once outside a template
 * or list gets a suffix: a side, a match's number or `Own`.
 */
import { scene } from '#scene';
import { GuildRow, Rival, TeamRow } from './parts';

/** A match of the final: the winner stands above the two who have met. */
const Match = ({ i }: { i: number }) => (
  <column name={`boxMatch${i}`} ground="inset" width={306} height={400} gap={4} padding={[10, 8, 10, 8]}>
    <row gap={6}>
      <picture src="guildBattle/crown.png" width={40} height={36} />
      <text text="胜者" bold color="gold" />
    </row>
    <node type="guildBattle/GuildBattleGuildInfo" name={`winner${i}`} />
    <row gap={6}>
      <node type="guildBattle/GuildBattleGuildInfo" name={`first${i}`} scaleX={0.82} scaleY={0.82} />
      <text text="VS" bold color="red" />
      <node type="guildBattle/GuildBattleGuildInfo" name={`second${i}`} scaleX={0.82} scaleY={0.82} />
    </row>
    <button name={`btnDetail${i}`} small kind="wood" label="详情" width={120} />
  </column>
);

/**
 * The numbers of the final's matches run on over both rows, 0 and 1 above, 2 and 3 below, so names
 * such as `winner2` stay unique in the dialog; two matches of 306 and the gap of 14 take 626 of
 * 650. On the page of the fight, figures 4 to 6 mirror 1 to 3 across a box of 720: x = 720 - 150 -
 * 40 = 530 answers 40, and likewise 420 answers 150 and 510 answers 60. Move one and its partner
 * has to follow. The suffix `Own` keeps the player's fixed row in the ranking apart from the rows
 * of the template.
 */
export default [
  scene(
    'guildBattle/GuildBattleSetTeam',
    <dialog title="调整出战" width={716} padding={[64, 33, 34, 33]} gap={14}>
      <row gap={30}>
        <row closes gap={6}>
          <text text="出战队伍" color="soft" />
          <text name="txtCount" bold width={90} sample="(12/15)" />
        </row>
        <power name="txtPower" width={180} size={24} />
      </row>
      <scroll name="panelTeams" height={820} width={650} empty="暂无队伍">
        <template name="itemTeam">
          <TeamRow>
            <button name="btnOrder" src="guildBattle/btn_paixu.png" layer="ItemButton" />
            <button name="btnHide" src="guildBattle/btn_xianshi.png" layer="ItemButton" />
            <check name="check" layer="ItemButton" />
          </TeamRow>
        </template>
      </scroll>
      <actions>
        <button name="btnSave" label="保存" />
      </actions>
    </dialog>,
  ),
  scene(
    'guildBattle/GuildBattleIng',
    <page justify="center">
      <box name="box" width={720} height={520}>
        <figure name="figure1" x={40} y={90} width={150} height={220} size={0.62} />
        <figure name="figure2" x={150} y={150} width={150} height={220} size={0.62} />
        <figure name="figure3" x={60} y={220} width={150} height={220} size={0.62} />
        <figure name="figure4" x={530} y={90} width={150} height={220} size={0.62} mirrored />
        <figure name="figure5" x={420} y={150} width={150} height={220} size={0.62} mirrored />
        <figure name="figure6" x={510} y={220} width={150} height={220} size={0.62} mirrored />
        <text text="两军交战中……" size={34} bold outlined stroke={6} y={466} />
      </box>
    </page>,
  ),
  scene(
    'guildBattle/GuildBattleRecordPanel',
    <dialog title="战斗记录" width={716} padding={[64, 33, 36, 33]}>
      <scroll name="panelRecords" height={800} width={650} empty="暂无记录">
        <template name="itemRecord">
          <GuildRow>
            <text name="txtScore" size={28} bold width={62} align="right" />
            <picture name="imgResult" src="jingji/image_win.png" width={72} height={72} />
            <text name="txtResult" size={30} bold outlined stroke={5} width={52} align="center" shrink />
            <button name="btnDetail" small kind="wood" label="详情" width={110} />
          </GuildRow>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'guildBattle/GuildBattleDetailPanel',
    <dialog title="战斗详情" close={false} width={716} padding={[64, 33, 36, 33]} gap={12}>
      <row ground="row" width={650} height={120} justify="between" padding={[10, 14, 14, 14]}>
        <Rival side={1} />
        <Rival side={2} />
      </row>
      <text name="txtRule" kind="note" text="最后获胜方以存活队伍数量为准" />
      <list name="list" width={650} height={800} gap={8} empty="暂无战报">
        <node type="familyMj/MjVsItem" />
      </list>
    </dialog>,
  ),
  scene(
    'guildBattle/GuildBattleRankPanel',
    <dialog title="积分排行" width={716} padding={[64, 33, 36, 33]} gap={12}>
      <scroll name="panelRanks" height={760} width={650} empty="暂无排名">
        <template name="itemRank">
          <GuildRow ranked>
            <text name="txtScore" size={28} bold width={110} align="right" />
          </GuildRow>
        </template>
      </scroll>
      <GuildRow whose="Own" own ranked>
        <text name="txtScoreOwn" size={28} bold width={110} align="right" />
      </GuildRow>
    </dialog>,
  ),
  scene(
    'guildBattle/GuildBattleRewardPanel',
    <dialog title="赛季奖励" width={690} gap={12}>
      <text text="赛季结束根据排名发放奖励，奖励规则如下：" kind="note" />
      <list name="list" width={606} height={700} gap={8}>
        <node type="guildBattle/GuildBattleRewardItem" />
      </list>
      <row ground="plate" width={606} height={64} justify="between">
        <row closes gap={8}>
          <text text="我的排名" />
          <text name="txtRank" size={28} bold width={70} />
        </row>
        <row gap={6}>
          <text text="联盟战领奖时间剩余：" size={20} />
          <text name="txtTime" bold width={120} sample="00:10:00" />
        </row>
      </row>
    </dialog>,
  ),
  scene(
    'guildBattle/GuildBattleResult',
    <dialog title="决赛" width={716} padding={[64, 33, 36, 33]}>
      <column name="boxList">
        <list name="list" width={650} height={820} gap={8}>
          <node type="guildBattle/GuildBattleDescItem" />
        </list>
      </column>
      <row name="boxUpper" gap={14} height={400} width={650} justify="center">
        <Match i={0} />
        <Match i={1} />
      </row>
      <row name="boxLower" gap={14} height={400} width={650} justify="center">
        <Match i={2} />
        <Match i={3} />
      </row>
    </dialog>,
  ),
];
