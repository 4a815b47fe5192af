/*
 * Maps string keys to functions that bring up the trial tower's panels. Except for the first
 * entry, each waits for the tower panel through tower() before it touches its own panel.
 */
import { opened } from '../../../ui';
import { ShilianBoxPanel } from './ShilianBoxPanel';
import { ShilianInfoPanel } from './ShilianInfoPanel';
import { ShilianRewardPanel } from './ShilianRewardPanel';
import { ShilianSelectStarPanel } from './ShilianSelectStarPanel';
import { ShilianTowerPanel } from './ShilianTowerPanel';

const tower = () => opened(ShilianTowerPanel.instance);

export default {
  ShilianTowerPanel: () => ShilianTowerPanel.instance.open(),
  ShilianSelectStarPanel: async () => {
    await tower();
    ShilianSelectStarPanel.instance.open();
  },
  ShilianInfoPanel: async () => {
    await tower();
    // The same panel serves two entries: the flag is false here and true under the ":again" key,
    // with another number.
    ShilianInfoPanel.instance.show(48, false);
  },
  'ShilianInfoPanel:again': async () => {
    await tower();
    ShilianInfoPanel.instance.show(45, true);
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
    // The record view needs a second wait, since the tab belongs to the reward panel's own ui and
    // not to the tower's.
    await opened(ShilianRewardPanel.instance);
    ShilianRewardPanel.instance.ui.btnTab.selectedIndex = 1;
  },
};
