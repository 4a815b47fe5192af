/*
 * Lays out the screens of the team arena, from the ranking and the hall to the dialogs for
 * members, applications and challenges. Each scene is registered under a path, and the panel
 * classes ask for it by the same path through view, then reach its controls by name:
 * TeamReceiveApplyPanel looks for panelPlayers, btnAutoDel and, in the rows, btnYes and btnNo.
 * Renaming one here therefore has to be matched there. Scrolling lists describe a single row in
 * the template itemParent, which the code repeats for each entry.
 */
import { scene } from '#scene';
import { Choices, LineUpRow, Members, Outcome, SeasonTime, Strength, Team } from '../parts';

/**
 * Turned into the endings of control names, such as item1 to item3, so they have to agree with
 * SEATS in members.ts and with the most members a team can have. In JJMyTeamPanel three seats of
 * 204 with two gaps of 14 make 640, as wide as the row above them. Within a seat the head and the
 * add button lie on the same spot, as do the power and the waiting text, so the code has to show
 * one of each pair and hide the other.
 */
const seats = [1, 2, 3];

/** A value that is asked for. */
const Field = ({ name, label, prompt, digits }: { name: string; label: string; prompt: string; digits?: boolean }) => (
  <row gap={14} width={576}>
    <text text={label} width={130} color="soft" shrink />
    <input name={name} prompt={prompt} maxChars={digits ? 9 : 10} restrict={digits ? '0-9' : undefined} fill />
  </row>
);

/** A seat of the own team. */
const Seat = ({ seat }: { seat: number }) => (
  <column name={`item${seat}`} ground="inset" width={204} height={250} gap={8}>
    <text name={`txtName${seat}`} bold width={170} align="center" shrink sample="主公" />
    <box width={170} height={96}>
      <head name={`head${seat}`} centerX={0} y={0} />
      <button name={`btnAdd${seat}`} src="jingji/add.png" centerX={0} y={0} />
      <picture name={`imgDui${seat}`} src="jingji/leader.png" right={14} bottom={0} />
    </box>
    <box width={170} height={40}>
      <row name={`boxZdl${seat}`} centerX={0} centerY={0} width={150} height={40}>
        <power name={`txtZdl${seat}`} width={150} />
      </row>
      <text name={`txtWait${seat}`} text="虚位以待" size={22} color="soft" centerX={0} centerY={0} />
    </box>
  </column>
);

/**
 * Inner widths follow from the dialog: 704 less 26 on either side leaves 652 for the rows, 720
 * less 36 twice leaves 648, so width and padding must change together. Red dots start hidden and
 * appear only when code turns them on. In the main screen txtNoTeam and boxTeam share one box,
 * again for the code to choose between. Where a row is written out by hand, as in
 * JJTeamFightLastPanel, its layer names are those under which a list's drawing functions are
 * given, such as ItemText and ItemButton.
 */
export default [
  scene(
    'jingji/team/JingjiTeamPanel',
    <fullscreen title="组队竞技" src="jingji/bg_zudui.jpg" help="btnHelp" padding={[12, 24, 20, 24]}>
      <column fill gap={10}>
        <SeasonTime />
        <podium name="podium" />
        <scroll name="panelRanks" fill empty="暂无排名">
          <template name="itemParent">
            <Team width={672} ranked lines="txtName,txtSvrName">
              <Strength />
            </Team>
          </template>
        </scroll>
        <row ground="plate" width={672} height={124} gap={10} padding={[8, 14, 12, 12]}>
          <medal name="medalOwn" />
          <box width={404} height={100}>
            <text name="txtNoTeam" text="尚未参加本赛季" color="#e0c796" x={10} centerY={0} width={360} shrink />
            <row name="boxTeam" x={0} y={0} width={404} height={100} gap={10}>
              <Members whose="Own" />
              <column align="start" gap={2} fill>
                <text name="txtTeamName" size={24} bold shrink />
                <text name="txtID" size={20} color="#e0c796" shrink />
                <text name="txtTili" size={20} color="#ffe27a" shrink />
              </column>
            </row>
          </box>
          <Strength whose="Own" />
        </row>
        <row width={672} justify="between">
          <button name="btnReward" small kind="wood" label="奖励" width={212} />
          <button name="btnRecord" small kind="wood" label="战报" width={212} />
          <button name="btnDefind" small kind="wood" label="防守阵容" width={212} />
        </row>
        <Choices gap={24}>
          <button name="btnSetting" kind="wood" label="出战次序" width={250} />
          <button name="btnTeamHall" label="组队大厅" width={340}>
            <dot name="imgRed" visible={false} />
          </button>
        </Choices>
      </column>
    </fullscreen>,
  ),
  scene(
    'jingji/team/JJTeamHallPanel',
    <dialog title="组队大厅" width={704} padding={[64, 26, 36, 26]} gap={16}>
      <row width={652} gap={12}>
        <input name="inpID" prompt="输入队伍ID" maxChars={9} restrict="0-9" fill />
        <button name="btnApply" small kind="jade" label="申请" width={130} />
        <button name="btnInvate" small kind="wood" label="邀请函" width={150}>
          <dot name="imgInvateRed" visible={false} />
        </button>
      </row>
      <scroll name="panelTeams" height={630} empty="暂无队伍" enter="below">
        <template name="itemParent">
          <Team lines="txtName,txtSvrName,txtNeedZDL">
            <power name="txtZdl" width={136} />
            <button name="itemBtnApply" small kind="jade" label="申请" width={104} />
          </Team>
        </template>
      </scroll>
      <actions>
        <button name="btnRefresh" kind="wood" label="换一批" width={240} />
        <button name="btnCreate" label="创建队伍" width={240} />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamCreatePanel',
    <dialog title="创建队伍">
      <Field name="inpName" label="队伍名称" prompt="请输入队伍名称" />
      <Field name="inpZDL" label="入队战力" prompt="不低于此战力方可入队" digits />
      <button name="btnCreate" label="创建" />
    </dialog>,
  ),
  scene(
    'jingji/team/TeamReceiveInvatePanel',
    <dialog title="收到的邀请" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="panelTeams" height={500} empty="暂无邀请">
        <template name="itemParent">
          <Team lines="txtName,txtZdl,txtNeedZDL">
            <button name="btnNo" small kind="wood" label="拒绝" width={104} />
            <button name="btnYes" small kind="jade" label="同意" width={104} />
          </Team>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamChallengePanel',
    <dialog title="挑战" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <row width={652} justify="between">
        <row gap={8} closes>
          <text text="队伍战力" size={22} color="soft" />
          <power name="txtZDL" width={130} />
        </row>
        <row gap={8} closes>
          <text text="剩余挑战" size={22} color="soft" />
          <text name="txtTili" bold width={30} sample="5" />
        </row>
        <check name="btnJump" label="快速战斗" width={186} />
      </row>
      <scroll name="panelTeams" height={624} empty="暂无对手" enter="below">
        <template name="itemParent">
          <Team lines="txtName,txtSvrName,txtJiFen">
            <power name="txtZdl" width={136} />
            <button name="btnFight" small label="挑战" width={104} />
          </Team>
        </template>
      </scroll>
      <row name="imgTime" ground="pill" width={380} height={44} justify="center">
        <text name="txtTime" size={22} width={330} align="center" shrink />
      </row>
      <actions>
        <button name="btnRefresh" kind="wood" label="换一批" />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamFightLastPanel',
    <dialog title="战报" width={712} padding={[64, 26, 36, 26]}>
      <scroll name="panelRecords" height={760} empty="暂无战报">
        <template name="itemParent">
          <row ground="row" width={660} height={124} gap={8} padding={[8, 12, 12, 10]} layer="ItemBg">
            <Outcome />
            <Members />
            <column align="start" gap={3} fill layer="ItemText">
              <text name="txtName" size={22} bold shrink />
              <text name="txtTime" size={20} color="soft" shrink />
              <text name="txtJifen" size={22} bold outlined />
            </column>
            <row gap={6} layer="ItemButton">
              <button name="btnFight" small label="再战" width={98} />
              <button name="btnVideo" small kind="wood" label="详情" width={98} />
            </row>
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'jingji/team/JJMyTeamPanel',
    <dialog title="我的队伍" width={720} padding={[64, 34, 36, 34]}>
      <row width={640} justify="between">
        <text name="txtID" width={240} color="soft" sample="ID:9001" />
        <power name="txtZDL" size={26} width={200} />
      </row>
      <row gap={14}>
        {seats.map(seat => (
          <Seat seat={seat} />
        ))}
      </row>
      <Choices gap={20}>
        <button name="btnDismiss" kind="wood" label="解散" width={200} />
        <button name="btnApply" kind="jade" label="入队申请" width={200}>
          <dot name="imgApplyRed" visible={false} />
        </button>
        <button name="btnQuit" label="退出" width={200} />
      </Choices>
    </dialog>,
  ),
  scene(
    'jingji/team/TeamReceiveApplyPanel',
    <dialog title="入队申请" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="panelPlayers" height={480} empty="暂无申请">
        <template name="itemParent">
          <player width={652}>
            <button name="btnNo" small kind="wood" label="拒绝" width={110} />
            <button name="btnYes" small kind="jade" label="同意" width={110} />
          </player>
        </template>
      </scroll>
      <actions>
        <button name="btnAutoDel" kind="wood" label="全部拒绝" />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamInvatePanel',
    <dialog title="邀请队友" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="panelPlayers" height={720} empty="暂无可邀请的主公">
        <template name="itemParent">
          <player width={652}>
            <button name="btnInvate" small kind="jade" label="邀请" width={120} />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamRoleInfoPanel',
    <dialog title="队员详情" width={720} padding={[64, 36, 36, 36]} gap={16}>
      <row width={648} gap={18}>
        <head name="head" />
        <column align="start" gap={4} fill>
          <text name="txtName" kind="heading" shrink />
          <text name="txtID" size={22} color="soft" shrink />
          <text name="txtGonghui" size={22} color="soft" shrink />
        </column>
        <power name="txtZDL" size={26} width={190} />
      </row>
      <row ground="inset" width={648} height={130}>
        <lineup name="lineup" width={610} />
      </row>
      <Choices name="boxActs" gap={30}>
        <button name="btnKickOut" kind="wood" label="请出队伍" width={240} />
        <button name="btnChange" label="转让队长" width={240} />
      </Choices>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamInfoPanel',
    <dialog title="队伍阵容" width={720} padding={[64, 36, 36, 36]} gap={12}>
      <row justify="between" width={648}>
        <text name="txtTeamName" kind="heading" width={360} shrink sample="三友" />
        <power name="txtZDL" size={26} width={200} />
      </row>
      {seats.map(team => (
        <LineUpRow team={team} marked />
      ))}
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamChangePanel',
    <dialog title="出战次序" width={720} padding={[64, 36, 36, 36]} gap={12}>
      <row justify="between" width={648}>
        <text text="点选两队，互换出战次序" size={22} color="soft" />
        <power name="txtZDL" size={26} width={200} />
      </row>
      {seats.map(team => (
        <LineUpRow team={team} swaps marked />
      ))}
      <actions>
        <button name="btnComfire" label="确认" />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/team/JJTeamLastRankPanel',
    <dialog title="上赛季排名" width={720} padding={[64, 24, 36, 24]}>
      <scroll name="panelRanks" height={860} empty="暂无排名">
        <template name="itemParent">
          <Team width={672} ranked lines="txtName,txtSvrName">
            <Strength />
          </Team>
        </template>
      </scroll>
    </dialog>,
  ),
];
