/*
 * Holds a single log that fills the page.
 */
import { scene } from '#scene';

export default scene(
  'gallery/LogGallery',
  <page width={672} height={960}>
    <log name="panelLog" fill empty="暂无战报" />
  </page>,
);
