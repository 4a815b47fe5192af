/*
 * Lays out the ranking with its rewards for places, and the rewards for taken points. In both
 * dialogs tabs switch between boxes that the panel shows or hides by name. The paths and the names
 * of the nodes have to match those in the panels exactly, capital letters included. The templates
 * describe a single row, which the panels fill for each entry of their lists.
 */
import { scene } from '#scene';

/**
 * Both dialogs are 716 wide with a padding of 38 on either side, which leaves 716 - 76 = 640.
 */
const WIDE = 640;

/**
 * The boxes of the ranking's two tabs start at the same corner and have the same size, so one has
 * to be hidden while the other is seen. The same holds for the button to buy and the picture that
 * replaces it after the purchase; the price on the button is overwritten with the one from the
 * server. The dots of the tabs get the names red0 and red1, under which the panel finds them. In
 * the reward list four rows fit without scrolling: 4 * 168 and three gaps of 8 make 696 of 700.
 */
export default [
  scene(
    'battlefield/BattleFieldRankPanel',
    <dialog title="战场排行" width={716} padding={[64, 38, 34, 38]} gap={12}>
      <tabs name="tab" labels="排行,排名奖励" width={WIDE} />
      <box width={WIDE} height={880}>
        <column name="boxRank" x={0} y={0} width={WIDE} height={880} gap={10}>
          <row ground="plate" width={WIDE} height={132} gap={16} padding={[10, 20, 10, 20]}>
            <head name="head" />
            <column align="start" gap={8} fill>
              <text text="战场魁首" size={22} width={260} shrink />
              <text name="txtName" size={28} bold width={280} shrink />
              <text name="txtNo" text="虚位以待" size={28} color="soft" width={280} visible={false} shrink />
            </column>
            <button name="btnGood" small kind="jade" label="膜拜" width={130} />
          </row>
          <scroll name="listPanel" fill width={WIDE} empty="暂无排名">
            <template name="itemRank">
              <player ranked lines="txtName" width={WIDE}>
                <text name="txtZJ" size={26} bold width={120} align="right" shrink />
              </player>
            </template>
          </scroll>
          <row ground="plate" width={WIDE} height={112} gap={12} padding={[8, 24, 12, 14]}>
            <text name="txtMyRank" size={32} bold width={100} align="center" shrink sample="未上榜" />
            <head name="headOwn" scaleX={0.84} scaleY={0.84} />
            <text name="txtNameOwn" bold fill shrink />
            <text name="txtZJOwn" size={26} bold width={120} align="right" shrink />
          </row>
        </column>
        <column name="boxReward" x={0} y={0} width={WIDE} height={880} gap={10}>
          <scroll name="listPanel1" fill width={WIDE} empty="暂无奖励">
            <template name="itemTier">
              <tier width={WIDE} />
            </template>
          </scroll>
          <row ground="plate" width={WIDE} height={132} gap={12} padding={[10, 20, 14, 20]}>
            <text text="我的奖励" size={24} bold width={140} shrink />
            <rewards name="rewardsOwn" width={440} align="left" />
          </row>
        </column>
      </box>
    </dialog>,
  ),

  scene(
    'battlefield/BattlefieldRewardPanel',
    <dialog close="btnBack" title="战场奖励" width={716} padding={[64, 38, 34, 38]} gap={12}>
      <tabs name="tab" labels="战场奖励,战场宝库" dots="red0,red1" width={WIDE} />
      <box width={WIDE} height={180}>
        <picture name="imgBanner" x={0} y={0} width={WIDE} height={180} />
        <text name="boxReward" text="攻占据点越多，奖励越丰厚" bold outlined x={24} y={128} width={590} shrink />
        <row name="boxBuy" x={24} y={104} width={592} height={66} gap={16}>
          <text text="解锁后，攻占据点可得双份奖励" bold outlined fill shrink />
          <box width={180} height={66}>
            <button name="btnBuy" kind="gold" label="￥68" width={180} />
            <picture name="imgYigoumai" src="cn/common/img_yigoumai.png" centerX={0} centerY={0} visible={false} />
          </box>
        </row>
      </box>
      <scroll name="listPanel" width={WIDE} height={700} empty="暂无奖励">
        <template name="itemReward">
          <row ground="row" width={WIDE} height={168} gap={12} padding={[12, 16, 14, 20]} layer="ItemBg">
            <column fill align="start" gap={8}>
              <text name="txtPass" bold width={430} layer="ItemLabel" shrink />
              <rewards name="rewards" width={430} align="left" layer="ItemRewards" />
            </column>
            <claim name="claim" layer="ItemBtn" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
