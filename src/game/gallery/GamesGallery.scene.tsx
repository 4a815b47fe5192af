/*
 * Places four buttons and hands them to a SubGame_LoadingUI component through refs. Each ref has
 * to repeat the name of a button below it, so the two must be renamed together.
 */
import { ref, scene } from '#scene';

export default scene(
  'gallery/GamesGallery',
  <fullscreen title="小游戏">
    <column name="games" ground="sheet" fill gap={30} justify="center" align="center">
      <component
        type="SubGame_LoadingUI"
        jumpBtn={ref('jumpBtn')}
        archeryBtn={ref('archeryBtn')}
        jumpJumpBtn={ref('jumpJumpBtn')}
        rpsBtn={ref('rpsBtn')}
      />
      <button name="jumpBtn" label="泡泡" kind="jade" />
      <button name="archeryBtn" label="射箭" kind="jade" />
      <button name="jumpJumpBtn" label="跳跃" kind="jade" />
      <button name="rpsBtn" label="猜拳" kind="jade" />
    </column>
  </fullscreen>,
);
