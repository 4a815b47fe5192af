/*
 * Lays out the blessing screen and the dialog with its rules. The scene names are those that
 * WishPanel and WishTipPanel pass to view, and the name attributes are the fields these classes
 * read from their ui, so both sides must change together. Sample texts and most labels that carry
 * numbers are replaced when the panel shows its state.
 */
import { scene } from '#scene';

/**
 * The width of 581 for imgExp equals FULL_BAR in WishPanel, which scales the bar from it; changing
 * one alone makes a full bar too short or too long. The dot redAd starts hidden until showState
 * decides.
 */
export default [
  scene(
    'wish/WishPanel',
    <fullscreen title="祝福" close="btnBack" help="btnHelp" padding={[16, 0, 0, 0]} gap={0}>
      <box width={720} height={330}>
        <box name="boxAni" x={360} y={20} width={0} height={0} />
        <column x={70} y={190} width={581} gap={8}>
          <row width={581} gap={12}>
            <box fill>
              <row closes x={0} gap={10}>
                <text text="祝福等级" />
                <text name="txtLv" kind="heading" color="#ffe27a" sample="10" />
              </row>
            </box>
            <text name="txtWish" width={280} align="right" sample="收到祝福：   10/20" />
          </row>
          <box width={581} height={28}>
            <bar name="imgExp" kind="gold" x={0} y={0} width={581} height={28} />
            <text name="txtExp" size={20} bold x={0} y={1} width={581} align="center" />
          </box>
        </column>
      </box>
      <column ground="sheet" fill gap={14} padding={[26, 40, 16, 40]}>
        <row ground="inset" width={640} gap={12}>
          <rich name="txtAttr" fill size={22} />
        </row>
        <row width={640} gap={12}>
          <text text="看一则广告，为自己祈一次福" fill shrink color="soft" />
          <text name="txtAd" bold sample="3/3" />
          <button name="btnAd" kind="jade" small label="祈福" width={150}>
            <dot name="redAd" visible={false} />
          </button>
        </row>
        <scroll name="panelWish" fill empty="还没有可以祝福的人">
          <template name="itemWish">
            <player lines="txtName,txtTime">
              <button name="btnZufu" small label="祝福" width={150} />
            </player>
          </template>
        </scroll>
      </column>
    </fullscreen>,
  ),
  scene(
    'wish/WishTipPanel',
    <dialog title="祝福说明">
      <rich name="txtContent" width={576} leading={12} grows />
    </dialog>,
  ),
];
