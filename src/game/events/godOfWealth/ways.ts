/*
 * Brings up the god-of-wealth screens by name. The two dialogs wait for the prayer page and then
 * show entry 8083001; the underscore only groups digits.
 */
import { opened, PanelManager } from '../../../ui';
import { CaishenMainPanel } from './CaishenMainPanel';
import { CaishenTaskPanel } from './CaishenTaskPanel';
import { CaishenRewardPanel, CaishenSelectPanel } from './dialogs';

const prayer = () => opened(CaishenMainPanel.instance, () => PanelManager.open(8083));
const tasks = () => opened(CaishenTaskPanel.instance, () => PanelManager.open(8084));

export default {
  CaishenMainPanel: prayer,
  async CaishenSelectPanel() {
    await prayer();
    CaishenSelectPanel.instance.show(8083_001);
  },
  async CaishenRewardPanel() {
    await prayer();
    CaishenRewardPanel.instance.show(8083_001);
  },
  CaishenTaskPanel: tasks,
  async 'CaishenTaskPanel:tasks'() {
    await tasks();
    // Picking the first tab needs the page's ui, hence the wait for tasks before it.
    CaishenTaskPanel.instance.ui.btnTab.selectedIndex = 0;
  },
};
