/*
 * Lays out the pages of the day's packs and of the weekday gifts. The panels reach the elements
 * through ui by the names given here, such as btnFree, or txtDay, rewards and claim in each
 * weekday row. WonderfulGiftPanel also uses list, boxAll and payAll, which come with Tiers.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';
import { Tiers } from '../Tiers';

/**
 * Each scene's path is the one its panel passes to view, so the two must change together. The
 * weekday list has three rows, as many as WorkGiftPanel fills.
 */
export default [
  scene(
    'yuying/welfare/WonderfulGiftPanel',
    <page on="sheet" width={672} height={900} gap={14}>
      <box width={672} height={220}>
        <picture src="center/bg_mslb.jpg" x={0} y={0} width={672} height={220} />
        <column x={28} y={28} width={330} gap={10} align="start">
          <text text="限时秒杀" size={36} bold outlined color="#ffe27a" width={330} shrink />
          <text text="每日上新，先到先得" size={24} outlined width={330} shrink />
        </column>
        <button name="btnFree" src="center/free.png" right={30} y={40} width={120} height={130} anchorX={0.5} anchorY={0.5}>
          <text text="免费" size={24} bold outlined y={96} width={120} align="center" shrink />
          <dot name="redFree" />
        </button>
      </box>
      <Tiers />
    </page>,
  ),
  scene(
    'yuying/welfare/WorkGiftPanel',
    <page on="sheet" width={672} height={900} gap={16}>
      <Banner src="events/weekdays.jpg" title="开工好礼">
        <text text="每周按时前来，皆有好礼相赠" size={24} outlined width={400} shrink />
      </Banner>
      <list name="list" width={640} rows={3} gap={12}>
        <row ground="row" width={640} height={150} gap={14} padding={[10, 16, 14, 18]}>
          <column fill align="start" gap={6}>
            <text name="txtDay" bold width={420} shrink />
            <rewards name="rewards" width={420} height={84} />
          </column>
          <claim name="claim" />
        </row>
      </list>
    </page>,
  ),
];
