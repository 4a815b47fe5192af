/*
 * Lays out the dialog of the guild war: two tabs on top, one large box in the middle and three
 * buttons below. The box holds four columns, one for each stage: signing up, the search for a
 * rival, the wait for the final, and the final itself. All four fill the same space and none is
 * hidden here, so the code behind the dialog must show one at a time. It reaches the parts by
 * their names, which therefore can't be changed here alone.
 */
import { scene } from '#scene';
import { TeamRow } from './parts';

/**
 * What the dialog's width leaves between its paddings: 716 - 2 × 33 = 650. The cards of the teams
 * are drawn to this width too, so a change has to reach their pictures.
 */
const WIDE = 650;
/**
 * The height shared by all stages, so the dialog keeps its size when they change. The final needs
 * the four rows of 150 and three gaps of 40, 720 in all; the rest is spread above and below by
 * centring.
 */
const HIGH = 850;

/**
 * Three of these with gaps of 20 take 490 of the 650, so a fourth would still fit at 660 only if
 * it were made narrower.
 */
const Way = ({ name, label }: { name: string; label: string }) => (
  <button name={name} small kind="wood" label={label} width={150} />
);

/**
 * Title and description of each round, from the first to the final; the number of guilds halves
 * each time: 16, 8, 4, 2. The position makes the names: the first row gets icon_1, battle1,
 * textTime1, txtState1 and btnShow1, and the picture round1.png. Changing the order would put
 * titles beside the wrong times and pictures, and a fifth round would need a picture of its own.
 */
const rounds = [
  ['16进8', '16支联盟，8场对决'],
  ['8进4', '8支联盟，4场对决'],
  ['4进2', '4支联盟，2场对决'],
  ['决赛', '两强相争，胜者为王'],
];

/**
 * In the first column the list of teams takes whatever height the fixed rows leave. The row
 * beneath it is tight: 76 + 366 + 134 and two gaps of 12 make 600 of the 618 between its paddings.
 * In the search column boxNoRival has the same place and size as rivalCard and comes after it, so
 * it covers the card for as long as it is visible. The dot on btnTiaoZheng starts out hidden and
 * has to be switched on by code. The list before the final repeats GuildBattleDescItem, one for
 * each match.
 */
export default scene(
  'guildBattle/GuildBattlePanel',
  <dialog title="联盟战" width={716} padding={[64, 33, 30, 33]} help="btnWenhao" gap={12}>
    <tabs name="btnType" labels="联盟出战,征战大厅" />
    <box width={WIDE} height={HIGH}>
      <column name="yiShiBox" width={WIDE} height={HIGH} gap={10}>
        <row ground="plate" width={WIDE} height={112} gap={16} padding={[8, 20, 8, 20]}>
          <picture name="imgFlag" src="familyFlag/1.png" width={76} height={92} />
          <column fill align="start" gap={6}>
            <text name="txtUnion" kind="heading" width={250} shrink />
            <row gap={24}>
              <text name="txtRank" width={130} shrink />
              <text name="txtScore" width={130} shrink />
            </row>
          </column>
          <column gap={6}>
            <text text="出战总实力" kind="note" />
            <power name="txtPower" width={170} size={24} />
          </column>
        </row>
        <row width={WIDE} justify="between">
          <row closes gap={8}>
            <text text="阶段剩余" color="soft" />
            <text name="txtTime" bold width={120} sample="00:10:00" />
          </row>
          <button name="btnTixing" small kind="wood" label="邀请盟友" width={150} />
          <button name="btnSetting" small kind="wood" label="调整出战" width={150} />
        </row>
        <row closes gap={10}>
          <text text="联盟队伍" kind="heading" />
          <text name="txtCount" bold width={80} sample="12/15" />
        </row>
        <scroll name="panelTeams" fill width={WIDE} empty="暂无队伍">
          <template name="itemTeam">
            <TeamRow />
          </template>
        </scroll>
        <row ground="plate" width={WIDE} height={118} gap={12} padding={[8, 16, 8, 16]}>
          <column width={76} gap={2}>
            <text text="我的" kind="note" />
            <text name="txtOwnNo" size={28} bold width={70} align="center" />
          </column>
          <lineup name="lineupOwn" width={366} />
          <button name="btnTiaoZheng" small kind="jade" label="布阵" width={134}>
            <dot name="redOwn" visible={false} />
          </button>
        </row>
        <button name="btnBaoMing" label="报名" />
      </column>

      <column name="searchBox" width={WIDE} height={HIGH} gap={10}>
        <node type="guildBattle/GuildBattleTeamItem" name="ownCard" />
        <box width={WIDE} height={350}>
          <node type="guildBattle/GuildBattleTeamItem" name="rivalCard" x={0} y={0} />
          <box name="boxNoRival" ground="inset" x={0} y={0} width={WIDE} height={350}>
            <figure name="figure" y={20} width={240} height={240} size={0.75} action="stand" />
            <text text="尚无对手，先寻一路敌军" color="soft" y={290} />
          </box>
        </box>
        <box width={WIDE} height={44}>
          <text name="txtCool" color="soft" x={100} width={124} align="center" sample="00:00:10" />
          <row gap={10}>
            <picture src="equipment/184.png" width={40} height={40} />
            <text name="txtTili" bold width={50} sample="5/5" />
          </row>
        </box>
        <actions>
          <button name="btnSearch" kind="jade" label="寻找对手" />
          <button name="btnBattle" label="开战" />
        </actions>
      </column>

      <column name="jueSaiBeforeBox" width={WIDE} height={HIGH} gap={12}>
        <row ground="plate" width={WIDE} height={70} justify="center">
          <row closes gap={12}>
            <text text="决赛即将开始" />
            <text name="txtBegin" size={28} bold width={130} sample="00:10:00" />
          </row>
        </row>
        <list name="listPairs" fill width={WIDE} gap={8} empty="暂无对阵">
          <node type="guildBattle/GuildBattleDescItem" />
        </list>
      </column>

      <column name="jueSaiBox" width={WIDE} height={HIGH} gap={40} justify="center">
        {rounds.map(([title, about], i) => (
          <row ground="row" width={WIDE} height={150} gap={20} padding={[14, 24, 18, 24]}>
            <picture name={`icon_${i + 1}`} src={`guildBattle/round${i + 1}.png`} width={104} height={104} />
            <column fill align="start" gap={4}>
              <text text={title} kind="heading" />
              <text text={about} kind="note" color="soft" width={320} shrink />
              <row gap={12} height={34}>
                <picture name={`battle${i + 1}`} src="ui/tag-red.png" sizeGrid="0,16,0,16" width={96}>
                  <text text="交战中" size={20} bold outlined stroke={3} y={2} width={88} align="center" shrink />
                </picture>
                <text name={`textTime${i + 1}`} bold width={130} sample="00:10:00" />
                <text name={`txtState${i + 1}`} x={0} y={4} size={22} bold color="jade" width={200} sample="已结束" shrink />
              </row>
            </column>
            <button name={`btnShow${i + 1}`} small kind="wood" label="战果" width={130} />
          </row>
        ))}
      </column>
    </box>
    <row gap={20}>
      <Way name="btnReward" label="赛季奖励" />
      <Way name="btnRank" label="积分排行" />
      <Way name="btnLuxiang" label="战斗记录" />
    </row>
  </dialog>,
);
