/*
 * Lays out the friends dialog: four tabs, a header row for each of the first three, one list that
 * those three share, and a search page for the fourth. The boxes of all tabs are declared
 * together, and FriendPanel shows those that belong to the chosen tab. It finds the parts by their
 * names, so a name changed here has to be changed there too.
 */
import { scene } from '#scene';

/**
 * The order of the tab labels has to match the TYPE_ numbers of FriendPanel, 0 to 3. In a row of
 * the list, buttons share two spots, x 0 and x 122: challenge, agree and add lie on top of each
 * other, and the kind of list decides which one is seen. In the same way boxSearch1 and boxBoss
 * fill the same area, and the boss starts hidden. The place of imgSearch is read once as the point
 * from which the glass circles, so it can be moved here without touching the code. Of the two
 * rewards, reward0 stands above the label for the finder and reward1 above the one for the killer.
 */
export default scene(
  'friend/FriendPanel',
  <dialog title="好友" width={690}>
    <tabs name="tab" labels="好友,申请列表,添加,讨伐" dots="redFriend,redRequest" />
    <row name="boxFriend" width={606} height={60}>
      <row closes gap={10}>
        <text text="好友数量" color="soft" />
        <text name="txtFriendCnt" bold sample="12/30" />
      </row>
    </row>
    <row name="boxRequest" width={606} height={60} gap={10}>
      <box fill>
        <row closes x={0} gap={10}>
          <text text="好友申请" color="soft" />
          <text name="txtRequestCnt" bold sample="12" />
        </row>
      </box>
      <button name="btnAllDel" small kind="wood" label="全部拒绝" />
      <button name="btnAllAdd" small kind="jade" label="全部同意" />
    </row>
    <row name="boxAdd" width={606} height={60} gap={10}>
      <input name="txtInput" prompt="输入玩家的名号" fill />
      <button name="btnSeek" small kind="wood" label="查找" width={110} />
      <button name="btnAllShenqing" small kind="jade" label="全部添加" />
    </row>
    <box name="boxList" width={606} height={700}>
      <box width={0} height={0} />
      <scroll name="panelFriends" x={0} y={0} width={606} height={700} empty="暂无玩家">
        <template name="itemFriend">
          <player lines="txtName,txtOnline">
            <box width={232} height={64}>
              <button name="btnBoss" small label="讨伐" x={0} y={0} width={110} />
              <button name="btnChallenge" small kind="wood" label="切磋" x={122} y={0} width={110} />
              <button name="btnRejust" small kind="wood" label="拒绝" x={0} y={0} width={110} />
              <button name="btnAgree" small kind="jade" label="同意" x={122} y={0} width={110} />
              <button name="btnShenqing" small kind="jade" label="添加" x={122} y={0} width={110} />
            </box>
          </player>
        </template>
      </scroll>
    </box>
    <column name="boxSearch" width={606} gap={16}>
      <row width={606} justify="between">
        <button name="btnRule" small kind="wood" label="规则" width={150} />
        <button name="btnRank" small kind="wood" label="排行" width={150} />
        <button name="btnReward" small kind="wood" label="奖励" width={150} />
      </row>
      <box width={606} height={500}>
        <picture src="friend/wilds.png" x={0} y={0} />
        <box name="boxSearch1" x={0} y={0} width={606} height={500}>
          <picture name="imgSearch" src="friend/glass.png" x={243} y={170} />
          <text text="山林之中，或藏宝物，或有猛兽" bold x={0} y={440} width={606} align="center" outlined />
        </box>
        <box name="boxBoss" x={0} y={0} width={606} height={500} visible={false}>
          <cell name="boss" x={248} y={40} />
          <text name="txtBossLv" bold x={203} y={160} width={200} align="center" outlined sample="Lv 60" />
          <bar name="imgHp" kind="red" x={92} y={200} width={421} height={28} />
          <text name="txtHp" bold size={20} x={92} y={201} width={421} align="center" outlined stroke={3} />
          <cell name="reward0" x={150} y={290} />
          <cell name="reward1" x={346} y={290} />
          <text text="发现者" size={22} bold x={105} y={406} width={200} align="center" outlined />
          <text text="击杀者奖励" size={22} bold x={301} y={406} width={200} align="center" outlined />
        </box>
      </box>
      <button name="btnSearch" label="搜索" />
    </column>
  </dialog>,
);
