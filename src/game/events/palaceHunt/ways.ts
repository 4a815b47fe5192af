/*
 * Gives named ways to bring up the palace's screens, each going through the palace page first.
 */
import { Msg } from '../../../net';
import { opened, PanelManager } from '../../../ui';
import { SGSelectReward } from './SGSelectReward';
import { ShenGongPanel } from './ShenGongPanel';

const palace = () => opened(ShenGongPanel.instance, () => PanelManager.open(201));

export default {
  ShenGongPanel: palace,
  async 'ShenGongPanel:cards'() {
    await palace();
    // Must precede the turns, which the server ignores while no treasure is chosen.
    Msg.CG_ABS_ACT_SHENGONG_SET_REWARD_BIG(201_001, 102);
    for (const card of [3, 9, 12, 18, 25]) Msg.CG_ABS_ACT_GET(201_001, card, 0, 0);
  },
  async SGSelectReward() {
    await palace();
    SGSelectReward.instance.show(201_001);
  },
};
