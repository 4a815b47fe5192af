/*
 * Lays out the writing window; the limit of 150 in the input and the counter repeats LONGEST in
 * MailWritePanel.ts.
 */
import { scene } from '#scene';

export default scene(
  'mail/MailWritePanel',
  <dialog title="写邮件">
    <row ground="inset" gap={12}>
      <text text="收件人" color="soft" />
      <text name="txtID" bold fill />
    </row>
    <input name="txtContent" prompt="请输入文字" lines={9} maxChars={150} />
    <text name="txtCnt" kind="note" text="0/150" align="right" />
    <actions>
      <button name="btnSend" label="发送" />
    </actions>
  </dialog>,
);
