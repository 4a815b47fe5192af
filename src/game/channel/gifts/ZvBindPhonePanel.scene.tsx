/*
 * Lays out the phone dialog with its three endings one below the other: the input fields, the
 * claim button and the mark for a taken reward. The panel shows exactly one of them. The phone
 * field admits 11 digits, but whether they form a number is checked on tapping.
 */
import { scene } from '#scene';

export default scene(
  'platform/zv/ZVBindPhoneView',
  <dialog title="绑定手机" width={700} gap={18}>
    <picture src="channel/phone.jpg" width={628} height={260} />
    <text text="绑定手机，保护账号安全，还有好礼相赠" size={26} width={588} lines={2} align="center" valign="middle" shrink />
    <rewards name="rewards" width={588} size={104} align="center" />
    <column name="boxInput" gap={14}>
      <input name="txtPhone" prompt="请输入手机号" width={560} maxChars={11} restrict="0-9" type="tel" />
      <row width={560} gap={14}>
        <input name="txtYzm" prompt="请输入验证码" fill maxChars={8} />
        <button name="btnYzm" kind="wood" label="获取验证码" width={220} />
      </row>
      <button name="btnBind" kind="red" label="立即绑定" width={300} />
    </column>
    <button name="btnGet" kind="red" label="领取奖励" width={300} />
    <picture name="imgGet" src="cn/common/img_yilingqu.png" />
  </dialog>,
);
