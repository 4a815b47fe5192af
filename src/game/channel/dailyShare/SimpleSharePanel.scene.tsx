/*
 * Lays out the daily share dialog. The panel fills rewards and txtCount from the server's answer;
 * the sample count only stands in the layout.
 */
import { scene } from '#scene';

export default scene(
  'platform/wx/SimpleSharePanel',
  <dialog title="每日分享" gap={20}>
    <picture src="wxshare/bg_fenxiang.png" width={580} height={260} />
    <text text="邀请好友同游，即得厚礼" size={26} />
    <rewards name="rewards" align="center" width={580} height={100} />
    <text name="txtCount" color="soft" sample="分享次数：0/3" />
    <actions>
      <button name="btnShare" label="分享" />
    </actions>
  </dialog>,
);
