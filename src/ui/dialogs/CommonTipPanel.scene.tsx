/*
 * Lays out a titled dialog with a single rich text for the description.
 */
import { scene } from '#scene';

export default scene(
  'tip/CommonTipPanel',
  <dialog name="box" title="提示" close={false} padding={[64, 42, 58, 42]} width={600}>
    <rich name="txtDesc" valign="middle" lines={3} leading={6} />
  </dialog>,
);
