/*
 * Maps panel names to functions that open them. A reward panel is reached through its parent,
 * which is opened and awaited first.
 */
import { opened, PanelManager } from '../../../ui';
import { OpenActRankRewardPanel1, OpenActZLBPPanel1 } from './OpenActZLBPPanel1';
import { YDRankPanel, YDRankRewardPanel } from './RankPage';

const flowers = () => opened(YDRankPanel.instance, () => PanelManager.open(403));
const power = () => opened(OpenActZLBPPanel1.instance, () => PanelManager.open(8086));

export default {
  YDRankPanel: flowers,
  async YDRankRewardPanel() {
    await flowers();
    // The button belongs to the parent page, so its click is emitted only after that page's wait
    // has ended.
    YDRankPanel.instance.ui.btnReward.emit('click');
    await opened(YDRankRewardPanel.instance);
  },
  QunXiongRank: () => PanelManager.open(8085),
  OpenActZLBPPanel1: power,
  async OpenActRankRewardPanel1() {
    await power();
    OpenActZLBPPanel1.instance.ui.btnBox.emit('click');
    await opened(OpenActRankRewardPanel1.instance);
  },
};
