import { opened } from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import { CaishenMainPanel } from './CaishenMainPanel';
import { CaishenTaskPanel } from './CaishenTaskPanel';
import { CaishenRewardPanel, CaishenSelectPanel } from './dialogs';

const prayer = () => opened(CaishenMainPanel.instance, () => AbsActiviytPanel.instance.show(501, 8083));
const tasks = () => opened(CaishenTaskPanel.instance, () => AbsActiviytPanel.instance.show(501, 8084));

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
    CaishenTaskPanel.instance.ui.btnTab.selectedIndex = 0;
  },
};
