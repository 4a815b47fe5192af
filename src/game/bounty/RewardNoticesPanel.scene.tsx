/*
 * Lays out the bounty board: the bounty points with their bar, the refresh items held and the
 * privilege button at the top, the scrolling list in the middle, and the refresh button with its
 * price below. A row of the list is a template, split into layers that `RewardNoticesPanel` fills
 * one by one. The sample texts only stand in for what that panel writes at run time.
 */
import { scene } from '#scene';

/**
 * The layers `ItemRewards`, `ItemText` and `ItemButton` are the keys under which
 * `RewardNoticesPanel` draws a row, so both sides must use the same names. `btnGet`, `btnTask` and
 * `btnGoto` share one box because a row shows just one of them, by its state. `boxCost` and
 * `txtFree` take turns in the same way. The width of 240 for `imgBar` is the full bar that the
 * panel scales down from.
 */
export default scene(
  'rewardNotices/RewardNoticesPanel',
  <dialog title="悬赏榜" close="btnBack" help="btnHelp" width={706} height={1090} padding={[64, 32, 34, 32]} gap={12}>
    <row ground="plate" width={642} height={106} justify="between">
      <row gap={10}>
        <picture src="equipment/104.png" width={52} height={52} />
        <column gap={2} align="start">
          <text text="悬赏值" size={20} />
          <box width={240} height={28}>
            <bar name="imgBar" kind="gold" x={0} y={0} width={240} height={28} />
            <text name="txtBar" size={20} bold stroke={4} width={240} align="center" sample="100/300" />
          </box>
        </column>
      </row>
      <box name="boxItem" width={104} height={64} mouseEnabled>
        <picture name="imgItem" x={0} y={6} width={52} height={52} />
        <text name="txtItemCnt" x={56} width={48} size={22} bold centerY={0} shrink sample="99" />
      </box>
      <box name="boxTequan" width={170} height={86}>
        <button name="btnTequan" kind="gold" small width={170} label="悬赏特权" />
        <text name="txtTequan" text="未激活" size={20} bold outlined width={170} align="center" y={62} />
      </box>
    </row>
    <scroll name="panelTasks" fill enter="below" empty="暂无悬赏">
      <template name="itemParent">
        <row ground="row" width={642} height={142} gap={14} padding={[10, 16, 14, 16]} layer="ItemBg">
          <rewards name="rewards" count={1} size={104} layer="ItemRewards" />
          <column fill align="start" gap={10} layer="ItemText">
            <box width={330} height={46} mouseEnabled>
              <picture name="imgName" src="rewardNotices/nameDi1.png" x={0} y={0} width={330} height={46} />
              <text name="txtName" bold x={14} width={210} centerY={0} shrink sample="护送商队" />
              <text name="txtStar" size={22} bold right={14} centerY={0} sample="传说" />
            </box>
            <row gap={6} height={36} justify="start">
              <picture name="imgState" src="equipment/104.png" width={34} height={34} />
              <text name="txtState" kind="note" width={200} shrink sample="00:00:00" />
            </row>
          </column>
          <box width={140} height={76} layer="ItemButton">
            <button name="btnGet" kind="jade" small width={140} label="领取">
              <dot name="red" />
            </button>
            <button name="btnTask" kind="wood" small width={140} label="接取" />
            <button name="btnGoto" kind="jade" small width={140} label="免费" />
          </box>
        </row>
      </template>
    </scroll>
    <box width={642} height={84}>
      <row closes gap={20} centerX={0} y={0}>
        <button name="btnRefresh" label="刷新" />
        <row name="boxCost" ground="pill" width={130} height={44} gap={6} padding={[4, 14, 4, 14]}>
          <picture name="imgCost" width={34} height={34} />
          <text name="txtCost" size={22} bold fill shrink sample="20" />
        </row>
        <text name="txtFree" text="本次免费" bold color="jade" width={130} />
      </row>
    </box>
  </dialog>,
);
