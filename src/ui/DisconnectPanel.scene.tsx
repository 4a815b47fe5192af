/*
 * Lays out two views in the middle of one page: `box` with a message and a button, and
 * `boxLoading` with a picture and text. The panel's tests expect `box` hidden while it reconnects.
 */
import { scene } from '#scene';

export default scene(
  'disconnect/DisconnectPanel',
  <page>
    <frame name="box" title="连接中断" close={false} width={600} gap={24}>
      <box width={516} height={110}>
        <text name="txtContent" size={28} align="center" lines={2} leading={10} centerY={0} width={516} />
      </box>
      <button name="btnConfirm" label="确认" />
    </frame>
    <column name="boxLoading" ground="plate" centerX={0} centerY={0} padding={[26, 34]} gap={18}>
      <picture name="imgLoading" src="common/image_diandiandian.png" anchorX={0.5} anchorY={0.5} />
      <text name="txtLoading" align="center" width={420} lines={2} />
    </column>
  </page>,
);
