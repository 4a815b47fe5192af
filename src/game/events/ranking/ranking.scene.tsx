import { scene } from '#scene';
import { Banner } from '../Banner';

/** The places that bring something, one by one, and the player's own below them. */
const Places = ({ picture, title }: { picture: string; title: string }) => (
  <page on="sheet" width={672} height={900} gap={10}>
    <Banner src={`events/${picture}.jpg`} title={title} timed />
    <scroll name="panelPlaces" width={656} fill empty="暂无排名">
      <template name="itemPlace">
        <player ranked width={656} lines="txtName,txtPoint">
          <text name="txtNeed" kind="note" color="soft" width={190} lines={2} align="right" shrink />
        </player>
      </template>
    </scroll>
    <player own ranked whose="Own" width={656} lines="txtName,txtPoint">
      <button name="btnReward" small kind="wood" label="奖励预览" width={150} />
    </player>
  </page>
);

/** What the places bring. */
const Tiers = () => (
  <dialog title="排名奖励">
    <scroll name="panelTiers" width={600} height={640} empty="暂无奖励">
      <template name="itemParent">
        <tier width={600} />
      </template>
    </scroll>
  </dialog>
);

export default [
  scene('yuying/rank/YDRankPanel', <Places picture="flowerRanking" title="群芳榜" />),
  scene('yuying/rank/QunXiongRank', <Places picture="heroRanking" title="群雄榜" />),
  scene('yuying/rank/YDRankRewardPanel', <Tiers />),

  scene(
    'yuying/rank/OpenActZLBPPanel1',
    <page on="sheet" width={672} height={900} gap={10}>
      <box width={672} height={190}>
        <picture name="imgIcon" src="fuli/icon_jfph_1.png" x={0} y={0} width={672} height={190} />
        <text text="战力比拼" size={42} bold outlined stroke={6} x={24} y={20} width={400} shrink />
        <button name="btnBox" small kind="gold" label="排行榜" right={20} y={20} width={150} />
        <row ground="pill" x={20} bottom={16} gap={6}>
          <text name="txtTime" text="剩余时间：" size={22} />
          <text name="txtLeftTime" size={22} bold color="#ffe27a" width={160} shrink />
        </row>
      </box>
      <scroll name="panelTiers" width={656} fill empty="暂无奖励">
        <template name="itemParent">
          <row ground="row" width={656} height={136} gap={14} padding={[8, 16, 12, 14]} layer="ItemBg">
            <ranks name="ranks" layer="ItemLabel" />
            <column fill align="start" gap={2}>
              <rich name="txtDesc" size={22} width={340} height={28} layer="ItemLabel" />
              <rewards name="rewards" width={340} height={80} layer="ItemRewards" />
            </column>
            <button name="btnGo" small kind="wood" label="前往" width={124} layer="ItemBtn" />
          </row>
        </template>
      </scroll>
      <player own ranked whose="Own" width={656} lines="txtName,txtPoint" />
    </page>,
  ),
  scene(
    'yuying/rank/OpenActRankRewardPanel1',
    <dialog title="排行榜" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="listPanel" height={720} empty="暂无排名">
        <template name="itemParent">
          <player ranked width={652} lines="txtName,txtPoint" />
        </template>
      </scroll>
    </dialog>,
  ),
];
