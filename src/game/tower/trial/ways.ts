import { opened } from '../../../ui';
import { ShilianBoxPanel } from './ShilianBoxPanel';
import { ShilianInfoPanel } from './ShilianInfoPanel';
import { ShilianRewardPanel } from './ShilianRewardPanel';
import { ShilianSelectStarPanel } from './ShilianSelectStarPanel';
import { ShilianTowerPanel } from './ShilianTowerPanel';

const TRIAL = 65;
const tower = () => opened(ShilianTowerPanel.instance);

export default {
  ShilianTowerPanel: () => ShilianTowerPanel.instance.open(),
  ShilianSelectStarPanel: async () => {
    await tower();
    ShilianSelectStarPanel.instance.show(TRIAL);
  },
  ShilianInfoPanel: async () => {
    await tower();
    ShilianInfoPanel.instance.show(48, false, TRIAL);
  },
  'ShilianInfoPanel:again': async () => {
    await tower();
    ShilianInfoPanel.instance.show(45, true, TRIAL);
  },
  ShilianBoxPanel: async () => {
    await tower();
    ShilianBoxPanel.instance.open();
  },
  ShilianRewardPanel: async () => {
    await tower();
    ShilianRewardPanel.instance.open();
  },
  'ShilianRewardPanel:record': async () => {
    await tower();
    await opened(ShilianRewardPanel.instance);
    ShilianRewardPanel.instance.ui.btnTab.selectedIndex = 1;
  },
};
