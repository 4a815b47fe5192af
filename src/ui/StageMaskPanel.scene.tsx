/*
 * Describes a page with nothing but one box that takes the mouse.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/StageMaskPanel',
  <page>
    <box name="overbg" fill width={720} mouseEnabled />
  </page>,
);
