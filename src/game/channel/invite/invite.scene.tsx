/*
 * Lays out the pages for invited friends and for the ranking, and the dialog with the ranking's
 * prizes. The names given here, such as panelRows, btnShare and txtTime, are those by which the
 * panels' code finds the parts in ui, so both sides must change together.
 */
import { scene } from '#scene';

/**
 * Shared by the lists and their rows, so that they line up; the dialog of 700 has 72 to spare
 * around it.
 */
const WIDE = 628;

export default [
  scene(
    'platform/wx/share/InvitePage',
    <page on="dialog" width={WIDE} height={760} gap={12}>
      <scroll name="panelRows" width={WIDE} fill empty="暂无奖励">
        <template name="itemRow">
          <task width={WIDE} />
        </template>
      </scroll>
      <button name="btnShare" kind="red" label="邀请好友" width={300} />
    </page>,
  ),
  scene(
    'platform/wx/share/InviteBoardPage',
    <page on="dialog" width={WIDE} height={760} gap={12}>
      <row width={WIDE} height={64} justify="between">
        <text name="txtTime" width={380} shrink />
        <button name="btnReward" kind="wood" small label="排行奖励" width={200} />
      </row>
      <scroll name="panelRanks" width={WIDE} fill empty="暂无排名">
        <template name="itemRank">
          <player ranked lines="txtName,txtCount" width={WIDE} />
        </template>
      </scroll>
      <player own ranked lines="txtName,txtCount" width={WIDE} />
    </page>,
  ),
  scene(
    'platform/wx/share/WxRankRewardPanel',
    <dialog title="排行奖励" width={700} height={900} gap={12}>
      <scroll name="panelTiers" width={WIDE} fill empty="暂无奖励">
        <template name="itemTier">
          <tier width={WIDE} />
        </template>
      </scroll>
    </dialog>,
  ),
];
