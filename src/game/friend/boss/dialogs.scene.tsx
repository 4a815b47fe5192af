/*
 * Lays out the three dialogs about friend bosses: the fight, the rewards by place, and the ranking
 * with the damage. Each scene is tied to its panel class by the path that the class passes to
 * view, and the class reaches the named parts through ui, so a name changed here must change there
 * too.
 */
import { scene } from '#scene';

/**
 * Some numbers are shared with the code. The bar imgHp is 421 wide, the same as FULL_BAR in
 * showBoss, which sets the width to that times the life left: half the life gives 210.5. The
 * height of panelRanks is replaced by 676 or 800 when a tab is set up.
 */
export default [
  scene(
    'friend/FriendBossDialog',
    <dialog title="讨伐首领">
      <box width={576} height={420}>
        <picture src="friend/lair.png" x={0} y={0} />
        <figure name="figure" centerX={0} bottom={108} width={240} height={240} size={0.8} />
        <cell name="boss" x={16} y={16} scaleX={0.8} scaleY={0.8} />
        <text name="txtBossLv" bold x={188} y={14} width={200} align="center" outlined sample="Lv 60" />
        <bar name="imgHp" kind="red" x={77} y={340} width={421} height={28} />
        <text name="txtHp" bold size={20} x={77} y={341} width={421} align="center" outlined stroke={3} />
      </box>
      <row ground="inset" width={576} gap={12}>
        <row closes gap={10}>
          <text text="体力" color="soft" />
          <text name="txtTili" bold sample="10/10" />
        </row>
        <text name="txtTime" kind="note" fill align="right" shrink />
      </row>
      <text name="txtLevel" kind="note" sample="需要玩家等级≤100" />
      <actions>
        <button name="btnSaodang" kind="jade" label="扫荡" />
        <button name="btnZhandou" label="战斗" />
      </actions>
    </dialog>,
  ),
  scene(
    'friend/FriendJifenRewardDialog',
    <dialog title="积分奖励" width={690}>
      <row width={606} gap={8} justify="center" closes>
        <text text="距离发放：" color="soft" />
        <text name="txtTime" bold width={180} sample="23:59:59" />
      </row>
      <scroll name="panelBands" height={720} empty="暂无奖励">
        <template name="itemBand">
          <tier />
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'friend/FriendDamageRankDialog',
    <dialog title="排行榜">
      <tabs name="btnMainType" labels="积分排行,伤害统计" />
      <scroll name="panelRanks" height={720} empty="暂无排名">
        <template name="itemRank">
          <player ranked lines="txtName,txtScore" />
        </template>
      </scroll>
      <player name="boxOwn" whose="Own" own ranked lines="txtName,txtScore" />
    </dialog>,
  ),
];
