/*
 * Lays out the alert: a centred message, a check box with its label, and one box that holds both
 * the single confirm button and the pair in `boxTwo`.
 */
import { scene } from '#scene';

export default scene(
  'alert/Alert',
  <dialog title="提示" close={false}>
    <rich name="txtContent" align="center" lines={4} />
    <row gap={4}>
      <check name="btnLogin" />
      <text name="labLogin" text="本次登录不再提示" />
    </row>
    <box>
      <button name="btnConfirmOne" label="确认" />
      <actions name="boxTwo">
        <button name="btnCancel" kind="wood">
          <text name="txtCancel" text="取消" />
        </button>
        <button name="btnConfirm" label="确认" />
      </actions>
    </box>
  </dialog>,
);
