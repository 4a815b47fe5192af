/*
 * Lays out the reward preview: a description, hidden when empty, above a scroll that the class
 * resizes.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/RewardPanel',
  <dialog name="box" title="奖励预览" gap={14} padding={[64, 30, 40, 30]}>
    <text name="txtDesc" align="center" lines={1} color="soft" />
    <scroll name="gridPanel" height={404} />
  </dialog>,
);
