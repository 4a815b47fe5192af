/*
 * Lays out the help dialog: one rich text in a scroll, whose heights the class sets from the
 * content.
 */
import { scene } from '#scene';

export default scene(
  'tip/CommonHelpPanel',
  <dialog name="box" title="帮助" close={false} padding={[64, 42, 58, 42]}>
    <scroll name="panel" height={300}>
      <rich name="txtHtml" lines={8} leading={8} />
    </scroll>
  </dialog>,
);
