/*
 * Builds three frames, a dialog, a page and a sheet, around one shared body, so that code filling
 * the named parts can work with each of them.
 */
import { scene } from '#scene';

/**
 * The text and rewards keep 20 free on either side: a width of 628 leaves them 588. The button and
 * imgTaken share one spot, and imgTaken starts hidden.
 */
const Gift = ({ width }: { width: number }) => (
  <fragment>
    <picture name="imgBanner" src="channel/gift.jpg" width={width} height={260} />
    <text name="txtDesc" size={26} width={width - 40} lines={2} align="center" valign="middle" shrink />
    <rewards name="rewards" width={width - 40} size={112} align="center" />
    <box width={width} height={80}>
      <button name="btnStep" kind="red" label="领取" centerX={0} centerY={0} width={300} />
      <picture name="imgTaken" src="cn/common/img_yilingqu.png" centerX={0} centerY={0} visible={false} />
    </box>
  </fragment>
);

export default [
  scene(
    'platform/GiftDialog',
    <dialog title="有礼" width={700} gap={18}>
      <Gift width={628} />
    </dialog>,
  ),
  scene(
    'platform/GiftPage',
    <page on="dialog" width={628} height={760}>
      <column width={628} height={760} gap={36} justify="center">
        <Gift width={628} />
      </column>
    </page>,
  ),
  scene(
    'platform/GiftSheet',
    <page on="sheet" width={672} height={900}>
      <column width={672} height={900} gap={40} justify="center">
        <Gift width={672} />
      </column>
    </page>,
  ),
];
