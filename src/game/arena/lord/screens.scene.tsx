/*
 * Lays out the dialogs and screens of the lords' arena, one scene for each panel, mostly from
 * pieces shared with other arenas in parts. The names given to elements are the link to the
 * panels' code, which finds its labels, buttons and rows by them, so a renamed element has to be
 * renamed there too. Nothing here holds state or reacts to taps.
 */
import { scene } from '#scene';
import { Arena, Choices, LineUpRow, Opponents, Revenges, Strength, Tiers } from '../parts';

/**
 * Counted from 1, as in txtTeam1 or btnChange1.
 */
const teams = [1, 2, 3];
/**
 * What a dialog 720 wide leaves between paddings of 36 on either side; LineUpRow has the same
 * width.
 */
const WIDE = 648;

/** Who fights, and with whom, above their teams. */
const Lord = ({ whose }: { whose: string }) => (
  <column width={262} gap={4}>
    <head name={`head${whose}`} scaleX={0.84} scaleY={0.84} />
    <text name={`txtName${whose}`} size={22} bold width={240} align="center" shrink />
  </column>
);

/**
 * One pair of teams that will meet. Labels and buttons count from 1 but line-ups from 0: team 2
 * gets txtTeam2 and btnChange2 between myItem1 and enemyItem1. Its one button belongs to the
 * player's side, since the rival's order is fixed. The parts take 628 of the 648: 250 + 88 + 250,
 * two gaps of 8 and paddings of 12.
 */
const Duel = ({ team }: { team: number }) => (
  <row ground="row" width={WIDE} height={206} gap={8} padding={[8, 12, 12, 12]}>
    <lineup name={`myItem${team - 1}`} formation width={250} />
    <column gap={10} width={88}>
      <text name={`txtTeam${team}`} size={22} bold width={88} align="center" sample="第1队" shrink />
      <button name={`btnChange${team}`} src="jingji/btn_qiehuan.png" />
    </column>
    <lineup name={`enemyItem${team - 1}`} formation mirrored width={250} />
  </row>
);

/**
 * The three tickets shown for a revenge are plain text and must follow TICKETS in server.ts. In
 * the defence dialog the confirm button comes and goes, and Choices keeps whatever is left in the
 * middle.
 */
export default [
  scene(
    'jingji/JunZhuJJPanel',
    <fullscreen title="君主争锋" src="jingji/bg_jingjichang.jpg" help="btnHelp" padding={[12, 24, 20, 24]}>
      <Arena lines="txtName,txtServer" />
    </fullscreen>,
  ),
  scene('jingji/JunZhuEnemyPanel', <Opponents title="选择对手" />),
  scene('jingji/JunZhuRecordPanel', <Revenges tickets={3} />),
  scene(
    'jingji/JunZhuRewardPanel',
    <dialog title="排名奖励" width={712} padding={[64, 36, 36, 36]} gap={14}>
      <row gap={10} closes>
        <text text="最高排名" size={22} color="soft" />
        <text name="txtBest" bold width={110} sample="未上榜" shrink />
      </row>
      <Tiers height={740} />
    </dialog>,
  ),
  scene(
    'jingji/JunZhuPlayerInfo',
    <dialog title="君主阵容" width={720} padding={[64, 36, 36, 36]} gap={12}>
      <row justify="between" width={WIDE}>
        <text name="txtName" kind="heading" width={360} shrink sample="主公" />
        <power name="txtPower" size={26} width={220} />
      </row>
      {teams.map(team => (
        <LineUpRow team={team} />
      ))}
    </dialog>,
  ),
  scene(
    'jingji/JunZhuChangePanel',
    <dialog title="防守阵容" width={720} padding={[64, 36, 36, 36]} gap={12}>
      <row justify="between" width={WIDE}>
        <text text="点选两队，互换出战次序" size={22} color="soft" />
        <power name="txtPower" size={26} width={200} />
      </row>
      {teams.map(team => (
        <LineUpRow team={team} swaps />
      ))}
      <Choices gap={40}>
        <button name="btnAllChange" kind="wood" label="调整武将" width={240} />
        <button name="btnComfire" label="确认次序" width={240} />
      </Choices>
    </dialog>,
  ),
  scene(
    'jingji/JunZhuAdjustPanel',
    <dialog title="调整次序" width={720} padding={[64, 36, 36, 36]} gap={12}>
      <row width={WIDE} justify="between">
        <Lord whose="My" />
        <text text="VS" kind="title" color="red" />
        <Lord whose="Enemy" />
      </row>
      {teams.map(team => (
        <Duel team={team} />
      ))}
      <actions>
        <button name="btnComfire" label="确认" width={260} />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/JunZhuRankPanel',
    <dialog title="上赛季排名" width={712} padding={[64, 24, 36, 24]}>
      <scroll name="panelRanks" height={860} empty="暂无排名">
        <template name="itemParent">
          <player name="bg1" ranked lines="txtName,txtServer" width={664}>
            <Strength />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
];
