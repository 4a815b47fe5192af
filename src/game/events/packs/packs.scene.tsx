/*
 * Lays out the page that the day, the week and the month share, and the row for a single pack that
 * its list repeats.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

/**
 * What stands here is the look of the day: the page puts in its own banner when first opened, and
 * the row hides the ribbon for other periods.
 */
export default [
  scene(
    'yuying/limitGift/LimitMonthPanel',
    <page on="sheet" width={672} height={900}>
      <column fill gap={14}>
        <Banner src="events/packs1.jpg" timed />
        <list name="list" width={672} gap={8} fill enter="below" empty="暂无礼包">
          <node type="yuying/limitGift/LimitGiftItem" />
        </list>
      </column>
    </page>,
  ),
  scene(
    'yuying/limitGift/LimitGiftItem',
    <row ground="row" width={672} height={132} gap={14} padding={[10, 16, 14, 18]}>
      <rewards name="rewards" fill height={96} />
      <box width={150} height={108}>
        <text name="txtLimit" kind="note" color="soft" y={0} width={150} align="center" shrink />
        <pay name="pay" y={32} />
        <picture name="imgSold" src="cn/common/img_yishouqing.png" />
      </box>
      <picture name="imgDouble" src="ui/ribbon.png" x={0} y={6}>
        <text size={20} bold outlined x={2} y={0} width={74} align="center" text="双倍" shrink />
      </picture>
    </row>,
  ),
];
