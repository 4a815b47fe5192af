/*
 * Lays out a dialog with three tabs: the ranking of the week, the rewards for taken cities and the
 * rewards by rank. Their pages, boxBoard, boxCapture and panelBands, lie on top of each other at
 * 0, 0 in one box, so WarRewardPanel has to show one and hide the others. It reaches the parts by
 * their name attributes, and each list draws its rows from the template inside its scroll.
 */
import { scene } from '#scene';

/**
 * The pages share this height. On the first one the rows above and below the list take 132 and 112
 * and the gaps 20, which leaves 636 for the list.
 */
const HIGH = 900;
/**
 * Goes together with the dialog's width: 716 less the side padding of 33 twice is 650.
 */
const WIDE = 650;

/**
 * In itemCapture the layer names ItemText, ItemRewards and ItemButton are the keys under which
 * WarRewardPanel fills a row, so both must change together. The x of 200 on txtProgress is just a
 * start, as the panel moves it behind txtDesc.
 */
export default scene(
  'worldwar/WarRewardPanel',
  <dialog title="战役奖励" width={716} padding={[64, 33, 34, 33]} gap={12}>
    <tabs name="tab" labels="本周战绩,攻城奖励,排名奖励" dots="redBoard,redCapture" width={WIDE} />
    <box width={WIDE} height={HIGH}>
      <column name="boxBoard" x={0} y={0} width={WIDE} height={HIGH} gap={10}>
        <row ground="plate" width={WIDE} height={132} gap={16} padding={[10, 20, 10, 20]}>
          <head name="headTop" />
          <column align="start" gap={8} fill>
            <text text="上周魁首" size={22} width={260} shrink />
            <text name="txtTop" size={28} bold width={280} shrink />
          </column>
          <button name="btnWorship" small kind="jade" label="膜拜" width={130} />
        </row>
        <scroll name="panelBoard" fill width={WIDE} empty="暂无排名">
          <template name="itemBoard">
            <player ranked lines="txtName,txtMerit" width={WIDE}>
              <button name="btnBox" src="worldwar/box.png" width={76} height={76} />
            </player>
          </template>
        </scroll>
        <row ground="plate" width={WIDE} height={112} gap={12} padding={[8, 16, 12, 14]}>
          <text name="txtRankOwn" size={24} bold width={84} align="center" shrink sample="未上榜" />
          <head name="headOwn" scaleX={0.84} scaleY={0.84} />
          <column align="start" gap={4} fill>
            <text name="txtNameOwn" bold width={330} shrink />
            <text name="txtMeritOwn" kind="note" color="#e0c796" width={330} shrink />
          </column>
          <button name="btnBoxOwn" src="worldwar/box.png" width={76} height={76} />
        </row>
      </column>
      <column name="boxCapture" x={0} y={0} width={WIDE} height={HIGH} gap={10}>
        <column ground="inset" width={WIDE} height={176} gap={8}>
          <box width={600} height={110}>
            <rewards name="rewardsCity" count={4} align="center" centerX={0} />
            <picture name="imgCityTaken" src="cn/common/img_yilingqu.png" visible={false} />
          </box>
          <text name="txtCity" text="攻占全部城池，即可获得此奖励" size={22} color="soft" width={600} align="center" shrink />
        </column>
        <scroll name="panelCapture" fill width={WIDE} empty="暂无奖励">
          <template name="itemCapture">
            <row ground="row" width={WIDE} height={168} gap={12} padding={[12, 16, 14, 20]} layer="ItemBg">
              <column fill align="start" gap={8}>
                <box width={440} height={32} layer="ItemText">
                  <text name="txtDesc" bold x={0} y={0} layer="ItemText" />
                  <text name="txtProgress" bold x={200} y={0} layer="ItemText" />
                </box>
                <rewards name="rewards" width={440} align="left" layer="ItemRewards" />
              </column>
              <claim name="claim" layer="ItemButton" />
            </row>
          </template>
        </scroll>
      </column>
      <scroll name="panelBands" x={0} y={0} width={WIDE} height={HIGH} empty="暂无奖励">
        <template name="itemBand">
          <tier width={WIDE} />
        </template>
      </scroll>
    </box>
  </dialog>,
);
