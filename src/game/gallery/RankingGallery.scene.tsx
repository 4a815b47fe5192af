/*
 * Lays out a podium, a scrolling list of ranked players below it and a fixed row whose parts end
 * in `Own` for the player himself.
 */
import { scene } from '#scene';

export default scene(
  'gallery/RankingGallery',
  <page width={672} height={960} gap={10}>
    <podium name="podium" />
    <scroll name="panelRanks" fill empty="暂无排名">
      <template name="itemRank">
        <player ranked lines="txtName,txtServer">
          <power name="txtPower" />
        </player>
      </template>
    </scroll>
    <player whose="Own" own ranked lines="txtName,txtServer">
      <power name="txtPowerOwn" />
    </player>
  </page>,
);
