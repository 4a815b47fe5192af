/*
 * Lays out a small dialog with a question above a row of three equal buttons, whose names the
 * dialog's class uses to attach their clicks.
 */
import { scene } from '#scene';

export default scene(
  'battle/BattleShareDialog',
  <dialog title="分享战斗" close="btnClose">
    <text text="让谁看看这场战斗？" />
    <row gap={16}>
      <button name="btnYes" kind="jade" label="世界" width={170} />
      <button name="btnNo" kind="jade" label="联盟" width={170} />
      <button name="btnKuafu" kind="jade" label="跨服" width={170} />
    </row>
  </dialog>,
);
