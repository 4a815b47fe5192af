/*
 * Lays out the dialog as a banner over a grid of five columns, where the one box in the list is
 * the pattern for each reward: its cell and, below, its time.
 */
import { scene } from '#scene';

export default scene(
  'onlineReward/OnlineRewardPanel',
  <dialog title="在线奖励" close="btnClose" width={700} gap={16}>
    <picture src="onlineReward/imageBg.png" width={616} height={180}>
      <text text="在城中逗留愈久，所得愈丰" x={24} y={72} width={420} size={26} bold outlined shrink />
    </picture>
    <list name="list" columns={5} gap={10} width={616} height={470} empty="今日奖励已领完">
      <box width={115} height={150}>
        <cell name="grid" x={2} y={4} />
        <text name="txtTime" size={20} bold y={120} width={115} align="center" color="jade" shrink sample="00:00:00" />
      </box>
    </list>
  </dialog>,
);
