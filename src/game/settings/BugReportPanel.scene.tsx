/*
 * Lays out the report dialog: a description, an input for up to 150 characters and the button that
 * sends.
 */
import { scene } from '#scene';

export default scene(
  'roleInfo/BugReportPanel',
  <dialog title="问题反馈">
    <text name="txtDesc" lines={2} width={576} color="soft" />
    <input name="txtInput" prompt="请输入文字" lines={8} maxChars={150} />
    <actions>
      <button name="btnReport" label="提交" />
    </actions>
  </dialog>,
);
