/*
 * Lays out the small dialog in which a channel is chosen: a message above two buttons, which the
 * panel's code finds by name.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/HeroSharePanel',
  <dialog title="分享">
    <text name="txtMsg" width={480} align="center" lines={2} valign="middle" />
    <actions>
      <button name="btnWorld" label="世界" />
      <button name="btnGonghui" kind="jade" label="联盟" />
    </actions>
  </dialog>,
);
