/*
 * Describes the offer of an ad: its rich text, a row for the card, and the buttons. `AdPanel`
 * finds the nodes by name, sets the text and decides at each showing whether the row
 * `buyMontyCard` is seen.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/AdPanel',
  <dialog name="box" title="免费获取" width={620} gap={24}>
    <rich name="txtContent" align="center" size={26} valign="middle" lines={3} leading={6} />
    <row name="buyMontyCard" ground="row" gap={16}>
      <picture src="commonpanel/card_zhongshen.png" width={72} height={72} />
      <column fill align="start" gap={4}>
        <text text="终身特权卡" bold color="red" />
        <text kind="note" text="激活后免看广告，直接领取" fill shrink />
      </column>
      <button name="btnBuyCard" small kind="gold" label="前往激活" />
    </row>
    <actions name="boxButtons">
      <button name="btnCancel" kind="wood" label="取消" />
      <button name="btnPlayAd" label="观看广告" />
    </actions>
  </dialog>,
);
