/*
 * Maps string keys to functions that open the tower's panels. Those that lie over the tower first
 * await climb(), which shows it and resolves once it is open.
 */
import { opened, PanelManager } from '../../ui';
import { HuangjingRewardPanel } from './HuangjingRewardPanel';
import { HuanjingInfoPanel } from './HuanjingInfoPanel';
import { HuanjingMainPanel } from './HuanjingMainPanel';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';
import { HuanjingVideoPanel } from './HuanjingVideoPanel';

const climb = async (camp = 0): Promise<void> => {
  const panel = HuanjingTowerPanel.instance;
  panel.show(camp);
  // The panel has already been told to show with its camp, so the opening step handed over here is
  // empty and just the wait remains.
  await opened(panel, () => {});
};

export default {
  HuanjingMainPanel: () => HuanjingMainPanel.instance.show(),
  HuanjingTowerPanel: () => climb(),
  'HuanjingTowerPanel:camp': () => PanelManager.open(8053, [2]),
  // Going through climb() without an argument means camp 0 lies beneath.
  HuanjingInfoPanel: async () => {
    await climb();
    HuanjingInfoPanel.instance.show(313);
  },
  HuanjingVideoPanel: async () => {
    await climb();
    HuanjingVideoPanel.instance.show(313);
  },
  HuangjingRewardPanel: async () => {
    await climb();
    HuangjingRewardPanel.instance.show(0);
  },
};
