/*
 * Lays out the club dialog; its btnClub is the button whose place and size the app's own button
 * copies.
 */
import { scene } from '#scene';

export default scene(
  'platform/GameClubPanel',
  <dialog title="游戏圈" gap={20}>
    <picture src="gameClub/club.png" width={580} height={300} />
    <text text="与各路主公交流心得，共话天下" size={26} />
    <actions>
      <button name="btnClub" label="进入游戏圈" />
    </actions>
  </dialog>,
);
