/*
 * Lays out the ranking dialog: tabs on top, two columns in one shared box, and the player's own
 * row below. The panel shows one column at a time, so they may cover each other. In the own row
 * prizes and sum overlap in the same way.
 */
import { scene } from '#scene';

/**
 * The dialog is 706 wide with 28 of padding on either side: 706 - 56 = 650.
 */
const WIDE = 650;

/**
 * The panel finds its parts by these names and counts the tabs from the order of the labels, so
 * prizes must stay first.
 */
export default scene(
  'yuying/fuli/OpenActChargeEverydayPanel',
  <dialog title="每日充值榜" width={706} height={1060} padding={[58, 28, 40, 28]} gap={12}>
    <tabs name="tab" kind="subtab" labels="上榜奖励,今日排行" width={WIDE} />
    <box width={WIDE} fill>
      <column name="boxReward" fill gap={12}>
        <box width={WIDE} height={310}>
          <podium name="podium" />
          <button name="btnTehui" src="common/btn_gift.png" right={0} y={0} width={84} height={84}>
            <text text="特惠" size={20} bold outlined y={62} width={84} align="center" />
          </button>
        </box>
        <scroll name="panelTiers" width={WIDE} fill empty="暂无奖励">
          <template name="itemTier">
            <tier width={WIDE}>
              <text
                name="txtNeed"
                kind="note"
                color="soft"
                width={216}
                height={84}
                lines={3}
                align="center"
                valign="middle"
                shrink
              />
            </tier>
          </template>
        </scroll>
      </column>
      <column name="boxRank" fill gap={12}>
        <scroll name="panelRanks" width={WIDE} fill empty="暂无排名">
          <template name="itemRank">
            <player ranked width={WIDE}>
              <text name="txtMoney" bold width={150} align="right" shrink />
            </player>
          </template>
        </scroll>
        <check name="btnCryptonym" label="匿名上榜" />
      </column>
    </box>
    <player own ranked lines="txtName" width={WIDE}>
      <box width={280} height={90}>
        <rewards name="rewards" width={280} height={84} align="right" />
        <text name="txtMoney" bold width={280} align="right" shrink />
      </box>
    </player>
  </dialog>,
);
