/*
 * Lays out a banner with the free mark, a line of text and one button that leads on; the dialog
 * has no close button.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/tactics/TacticsUnlockSuccess',
  <dialog title="解锁成功" close={false} gap={24}>
    <picture src="tactics/banner.png">
      <picture src="tactics/free.png" x={46} y={78} />
    </picture>
    <text text="战法位已解锁，快去领悟战法吧" width={560} align="center" shrink />
    <button name="btnGrasp" kind="red" label="领悟战法" width={300} />
  </dialog>,
);
