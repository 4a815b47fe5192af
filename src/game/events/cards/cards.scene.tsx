/*
 * Lays out the one view that the card pages share; their code fills it and hides what a card
 * lacks.
 */
import { scene } from '#scene';

/**
 * The width of the banner pictures as they are drawn, so they are not stretched.
 */
const WIDE = 628;

/**
 * The buttons for paying and claiming share one place, because CardPage never shows both at once.
 * The goods end at 256 + 408 = 664, which leaves 96 of the height for them.
 */
export default scene(
  'yuying/tequan/CardPage',
  <page on="dialog" width={WIDE} height={760}>
    <picture name="imgBanner" x={0} y={0} width={WIDE} height={250} />
    <text name="txtAd" text="激活后免看广告，直接领取" size={22} bold outlined x={0} y={208} width={WIDE} align="center" shrink />
    {/* Named, it stays a node: its content keeps to the middle when parts are hidden. */}
    <box name="boxGoods" x={0} y={256} width={WIDE} height={408}>
      <column width={WIDE} gap={8} closes centerY={0}>
        <rich name="txtText" width={600} height={64} align="center" />
        <column name="boxFirst" gap={6}>
          <heading text="特权礼包" />
          <rewards name="rewardsFirst" count={5} size={96} align="center" />
        </column>
        <column name="boxDaily" gap={6}>
          <heading text="今日奖励" />
          <rewards name="rewardsDaily" count={5} size={96} align="center" />
        </column>
        <text name="txtExp" color="jade" bold width={300} align="center" />
      </column>
    </box>
    <pay name="pay" scaleX={1.2} scaleY={1.2} centerX={0} bottom={0} />
    <claim name="claim" scaleX={1.2} scaleY={1.2} centerX={0} bottom={0} />
    <button name="btnVip" kind="wood" small label="充值" width={136} x={0} bottom={6} visible={false} />
  </page>,
);
