/*
 * Lays out a dialog with a picture, a text and five tabs that carry icons in place of words, hence
 * the blank labels.
 */
import { scene } from '#scene';

export default scene(
  'resourceLB/ResourceLBPanel',
  <dialog title="资源" gap={0}>
    <tabs name="btnMainType" width={576} gap={4} labels=",,,,">
      <picture name="imgIcon" width={44} height={44} />
    </tabs>
    <picture name="imgItem" width={576} height={400} />
    <column height={110} justify="center">
      <text name="txtDesc" width={540} lines={2} align="center" />
    </column>
  </dialog>,
);
