/*
 * Lays out the page of gifts: a banner whose text the code may replace, and a scroll that builds
 * its rows from the template itemGift.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/welfare/SumDayGiftPanel',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <Banner src="events/chargeDays.jpg" title="积天好礼">
        <text name="txtHead" outlined width={390} lines={3} text="每周累计天数，可领取超值大礼" />
      </Banner>
      <scroll name="panelGifts" width={672} fill enter="below" empty="暂无礼包">
        <template name="itemGift">
          <task width={672} />
        </template>
      </scroll>
    </column>
  </page>,
);
