/*
 * Lays out the download dialog. Both buttons are centred in one box and so cover each other; the
 * panel has to make no more than one of them visible.
 */
import { scene } from '#scene';

export default scene(
  'platform/vellumor/H5DownloadPanel',
  <dialog title="下载有礼" gap={20}>
    <picture src="platform/vellumor/download/bg_weiduan.png" width={580} height={260} />
    <text text="下载客户端，游戏更流畅，还有好礼相送" size={24} width={580} align="center" shrink />
    <rewards name="rewards" align="center" width={580} height={100} />
    <box height={76}>
      <button name="btnDownload" label="下载" centerX={0} centerY={0} />
      <button name="btnGet" kind="jade" label="领取" centerX={0} centerY={0} />
    </box>
  </dialog>,
);
