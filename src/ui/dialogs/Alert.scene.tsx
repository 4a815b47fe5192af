/*
 * Describes one dialog for both layouts of an alert: `boxButtons` holds the single button and the
 * pair, and `Alert` shows one of them. The pair's labels are text nodes, filled at each showing.
 */
import { scene } from '#scene';

export default scene(
  'alert/Alert',
  <dialog name="box" title="提示" close={false} width={600} gap={24}>
    <rich name="txtContent" align="center" valign="middle" size={26} lines={3} leading={6} />
    <check name="btnLogin" label="本次登录不再提示" />
    <box name="boxButtons">
      <button name="btnConfirmOne" label="确认" />
      <actions name="boxTwo">
        <button name="btnCancel" kind="wood">
          <text name="txtCancel" text="取消" width={190} align="center" shrink />
        </button>
        <button name="btnConfirm">
          <text name="txtConfirm" text="确认" width={190} align="center" shrink />
        </button>
      </actions>
    </box>
  </dialog>,
);
