/*
 * Lays out a page of packs: a banner above a scrolling list, with the daily chest placed by
 * coordinates outside the column, so it takes no room there.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/PackPage',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <Banner src="events/eventPacks.jpg" timed />
      <scroll name="panelPacks" width={672} fill enter="below" empty="暂无礼包">
        <template name="itemPack">
          <pack width={672} />
        </template>
      </scroll>
    </column>
    <chest name="boxDaily" x={492} y={34} scaleX={1.15} scaleY={1.15} />
  </page>,
);
